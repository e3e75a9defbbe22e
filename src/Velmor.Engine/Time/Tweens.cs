/*
 * Keeps the list of started tweens and drives them. Start puts a tween on the list; each Advance
 * lets the listed ones pass time and show their values, and at the end sweeps out those whose
 * IsListed has become false. The order of the list is the order of writing, so of two tweens on
 * one value the later entry wins. Complete, Kill and IsRunning pick tweens by owner or id through
 * Tween.Answers.
 */
namespace Velmor.Engine;

/// <summary>Makes tweens and acts on all of them, or on those of an owner or an id.</summary>
public static class Tweens
{
    static readonly List<Tween> running = [], beginning = [];

    public static Tween To(Func<float> get, Action<float> set, float target, float seconds, object? owner = null) =>
        Start(new ValueTween<float>(get, set, target, seconds, static (a, b, share) => a + (b - a) * share), owner);

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 target, float seconds, object? owner = null) =>
        Start(new ValueTween<Vector2>(get, set, target, seconds, static (a, b, share) => a + (b - a) * share), owner);

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 target, float seconds, object? owner = null) =>
        Start(new ValueTween<Vector3>(get, set, target, seconds, static (a, b, share) => a + (b - a) * share), owner);

    public static Tween To(Func<Color> get, Action<Color> set, Color target, float seconds, object? owner = null) =>
        Start(new ValueTween<Color>(get, set, target, seconds, static (a, b, share) => a + (b - a) * share), owner);

    /// <summary>
    /// The cast holds because Start hands back the very object it was given.
    /// </summary>
    public static Sequence Sequence(object? owner = null) => (Sequence)Start(new Sequence(), owner);

    /// <summary>One call later on.</summary>
    /// <param name="realTime">True also counts while the game is paused.</param>
    public static Tween After(float seconds, Action action, bool realTime = false, object? owner = null)
    {
        Tween call = Start(new PauseTween(seconds), owner).Done(action);
        return realTime ? call.Unscaled() : call;
    }

    /// <param name="ownerOrId">A scene object also stands for its transform and its components.</param>
    public static void Complete(object ownerOrId)
    {
        foreach (Tween tween in Matching(ownerOrId)) tween.Complete();
    }

    public static void Kill(object ownerOrId)
    {
        foreach (Tween tween in Matching(ownerOrId)) tween.Kill();
    }

    public static bool IsRunning(object ownerOrId)
    {
        foreach (Tween tween in running)
            if (tween.IsRunning && tween.Answers(ownerOrId)) return true;
        return false;
    }

    /// <summary>Completes what has an end; endless ones go on.</summary>
    public static void CompleteAll()
    {
        // Callbacks may start or end tweens, so it walks a copy and asks IsListed again before
        // each one.
        foreach (Tween tween in running.ToArray())
            if (tween.IsListed && !tween.IsEndless) tween.Complete();
    }

    /// <param name="complete">True first completes what has an end, callbacks included.</param>
    public static void KillAll(bool complete = false)
    {
        foreach (Tween tween in running.ToArray())
        {
            if (!tween.IsListed) continue;
            if (complete) tween.Complete();
            else tween.Kill();
        }
    }

    /// <summary>
    /// FindAll makes a new list, so callbacks of Complete or Kill can change running while the
    /// caller walks the result.
    /// </summary>
    static List<Tween> Matching(object ownerOrId) => running.FindAll(tween => tween.IsRunning && tween.Answers(ownerOrId));

    internal static Tween Start(Tween tween, object? owner)
    {
        tween.Owner = owner;
        tween.IsListed = true;
        running.Add(tween);
        return tween;
    }

    internal static void Advance()
    {
        // The count is taken once: a tween started by a callback during the loop waits for the
        // next Advance. Entries are removed only after the loop, so the indexes hold.
        for (int i = 0, count = running.Count; i < count; i++)
        {
            Tween tween = running[i];
            if (!tween.IsListed) continue;
            if (tween.OwnerIsGone) tween.Kill();
            else if (tween.Pass())
            {
                // A delayed tween that is due for the first time is put off, then moved to the end
                // of the list. If it was started before an undelayed one on the same value, it
                // still writes last once its delay is over.
                if (tween.HasBegun || tween.DelaySeconds == 0) tween.Show();
                else beginning.Add(tween);
            }
        }
        // Who begins later also writes later, from now on.
        foreach (Tween tween in beginning)
        {
            // The Show of an earlier one may have ended it.
            if (!tween.IsListed) continue;
            running.Remove(tween);
            running.Add(tween);
            tween.Show();
        }
        beginning.Clear();
        running.RemoveAll(static tween => !tween.IsListed);
    }
}
