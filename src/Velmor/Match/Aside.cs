namespace Velmor.UI;

/// <summary>Takes parts of the screen out of view while something else needs their room, and brings them back.</summary>
public sealed class Aside
{
    const float Seconds = 0.3f;

    readonly List<UiGroup> hidden = [];

    public bool HasTaken => hidden.Count > 0;

    public void Take(params IEnumerable<SceneObject?> things) => Take(things, Seconds);
    public void TakeAtOnce(IEnumerable<SceneObject?> things) => Take(things, 0);

    void Take(IEnumerable<SceneObject?> things, float seconds)
    {
        foreach (SceneObject? thing in things)
        {
            if (thing == null) continue;
            var group = thing.Add<UiGroup>();
            group.TakesPointerHits = false;
            if (seconds > 0) group.TweenAlpha(0, seconds);
            else group.Alpha = 0;
            hidden.Add(group);
        }
    }

    public void GiveBack()
    {
        foreach (UiGroup group in hidden)
        {
            if (group.Alive() == null) continue;
            Tweens.Kill(group);
            group.TweenAlpha(1, Seconds).Done(group.Destroy);
        }
        hidden.Clear();
    }
}
