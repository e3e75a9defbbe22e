/*
 * Hides scene objects by fading them or sinking them, and later restores them all together. Take,
 * TakeAtOnce and Sink pass each thing through Hold, which adds a group, turns off its pointer hits
 * and records it. Several calls may pile up before one GiveBack, which completes the sinks, fades
 * the groups in and destroys them.
 */
namespace Velmor.UI;

/// <summary>Takes parts of the screen out of view while something else needs their room, and brings them back.</summary>
public sealed class Aside
{
    const float Seconds = 0.3f;

    readonly List<UiGroup> hidden = [];
    readonly List<Tween> sinking = [];

    /// <summary>
    /// Turns false as soon as GiveBack is called, while the things are still fading in.
    /// </summary>
    public bool HasTaken => hidden.Count > 0;

    public void Take(params IEnumerable<SceneObject?> things) => Take(things, Seconds);
    public void TakeAtOnce(IEnumerable<SceneObject?> things) => Take(things, 0);

    void Take(IEnumerable<SceneObject?> things, float seconds)
    {
        foreach (SceneObject? thing in things)
        {
            if (thing == null) continue;
            UiGroup group = Hold(thing);
            if (seconds > 0) group.TweenAlpha(0, seconds);
            else group.Alpha = 0;
        }
    }

    /// <summary>Downwards out of the window. Once unseen, the things are back in their places.</summary>
    public void Sink(IEnumerable<SceneObject> things, float wait, float way, float seconds)
    {
        foreach (SceneObject thing in things)
        {
            UiGroup group = Hold(thing);
            float place = 0;
            // The tween runs over the distance sunk, not the position: from place 100 with a way
            // of 300, Y goes from 100 to −200, and End then puts it back to 100 with the group
            // transparent.
            sinking.Add(Tweens.To(Begin, sunk => MoveTo(place - sunk), way, seconds, group).Ease(EaseKind.CubicInOut).Delay(wait).Done(End));

            float Begin()
            {
                place = thing.Rect.AnchoredPosition.Y;
                return 0;
            }

            void MoveTo(float y) => thing.Rect.AnchoredPosition = thing.Rect.AnchoredPosition with { Y = y };

            void End()
            {
                group.Alpha = 0;
                MoveTo(place);
            }
        }
    }

    UiGroup Hold(SceneObject thing)
    {
        var group = thing.Add<UiGroup>();
        group.TakesPointerHits = false;
        hidden.Add(group);
        return group;
    }

    public void GiveBack()
    {
        foreach (Tween way in sinking) way.Complete();
        sinking.Clear();
        foreach (UiGroup group in hidden)
        {
            // A group may have been destroyed together with its thing in the meantime.
            if (group.Alive() == null) continue;
            // Stops a fade-out that is still running, which would fight the fade-in over the same
            // alpha.
            Tweens.Kill(group);
            group.TweenAlpha(1, Seconds).Done(group.Destroy);
        }
        hidden.Clear();
    }
}
