namespace Velmor.UI;

/// <summary>Takes parts of the screen out of view while something else needs their room, and brings them back.</summary>
public sealed class Aside
{
    const float Seconds = 0.3f;

    readonly List<UiGroup> hidden = [];

    public void Take(params IEnumerable<SceneObject?> things)
    {
        foreach (SceneObject? thing in things)
        {
            if (thing == null) continue;
            var group = thing.Add<UiGroup>();
            group.TakesPointerHits = false;
            group.TweenAlpha(0, Seconds);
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
