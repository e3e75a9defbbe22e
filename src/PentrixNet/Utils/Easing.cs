/*
 * Supplies the common animation loop, Run, and routines and functions built on the frame clock.
 * The routines are iterators: their bodies do nothing until they are first advanced, and then go
 * on one frame at a time. Run gets its work as delegates, one that reads the start and returns the
 * setter for a share, and one that sets the exact end. Loop and Wave are no routines; they compute
 * a value from the present time and have to be called again for each frame.
 */
namespace PentrixNet.Utils;

/// <summary>Routines that animate something. The exact target follows one frame after the last step of the curve.</summary>
public static partial class Easing
{
    /// <param name="begin">runs at the first step and gives what shows a share of the way</param>
    static IEnumerator Run(float duration, Easer easer, Func<Action<float>> begin, Action finish, Action? after = null)
    {
        // Called even when the duration is 0 or less. The loop is then skipped, so nothing is
        // divided by 0, and the target is set at the first step.
        Action<float> show = begin();
        for (float elapsed = 0; elapsed < duration;)
        {
            // Time is added before showing and cut at the duration, so the last share is exactly
            // 1. With a duration of 0.25 and frames of 0.1, the shares are 0.4, 0.8 and 1.
            elapsed = Math.Min(duration, elapsed + Clock.DeltaTime);
            show(easer(elapsed / duration));
            yield return null;
        }
        // Needed because a curve may not end exactly at 1, as with ExpoOut. A routine that is
        // stopped early gets neither this nor after.
        finish();
        after?.Invoke();
    }

    public static IEnumerator EaseFromTo(float from, float to, float duration, Easer easer, Action<float> setter, Action? after = null) =>
        Run(duration, easer, () => e => setter(from + (to - from) * e), () => setter(to), after);

    public static IEnumerator EaseFromTo(Vector2 from, Vector2 to, float duration, Easer easer, Action<Vector2> setter, Action? after = null) =>
        Run(duration, easer, () => e => setter(from + (to - from) * e), () => setter(to), after);

    public static IEnumerator ScaleLayoutTo(LayoutElement element, float minWidth, float minHeight, float duration, Easer easer, Action? after = null)
    {
        var target = new Vector2(minWidth, minHeight);
        return Run(duration, easer, () =>
        {
            var start = new Vector2(element.MinWidth, element.MinHeight);
            return e => Set(start + (target - start) * e);
        }, () => Set(target), after);

        void Set(Vector2 size) => (element.MinWidth, element.MinHeight) = (size.X, size.Y);
    }

    public static IEnumerator ScaleRectransformTo(RectTransform rect, float width, float height, float duration, Easer easer, Action? after = null)
    {
        var target = new Vector2(width, height);
        return Run(duration, easer, () =>
        {
            Vector2 start = rect.Size;
            return e => Set(start + (target - start) * e);
        }, () => Set(target), after);

        // SizeDelta is not the size itself when the anchors lie apart, so the missing difference
        // is added: 100 wide with 120 wanted adds 20.
        void Set(Vector2 size) => rect.SizeDelta += size - rect.Size;
    }

    public static IEnumerator Shake(Transform transform, float amount, float duration) => Shake(transform, new Vector3(amount), duration);

    public static IEnumerator Shake(Transform transform, Vector3 amount, float duration)
    {
        // Each offset is taken from this place and not from the last one, so the object does not
        // drift away. It returns here only if the routine runs to its end.
        Vector3 start = transform.LocalPosition;
        while (duration > 0)
        {
            duration -= Clock.DeltaTime;
            transform.LocalPosition = start + amount * new Vector3(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f), Chance.Range(-1f, 1f));
            yield return null;
        }
        transform.LocalPosition = start;
    }

    public static IEnumerator Wait(float duration)
    {
        // A duration of 0 or less ends at the first step, without waiting a frame.
        while (duration > 0)
        {
            duration -= Clock.DeltaTime;
            yield return null;
        }
    }

    public static IEnumerator WaitUntil(Func<bool> predicate)
    {
        while (!predicate()) yield return null;
    }

    /// <summary>Rises from one value to the other again and again.</summary>
    /// <param name="offsetPercent">how much of the duration it is ahead</param>
    public static float Loop(float duration, float from, float to, float offsetPercent = 0)
    {
        // The whole rounds are dropped while the time is still a double, which keeps the fraction
        // precise after a long run.
        float rounds = (float)(Clock.Time / duration % 1) + offsetPercent;
        // Floor brings the sum back below 1, also for a negative offset: 0.25 - 0.5 gives -0.25
        // and then 0.75. Between 10 and 20 that is 17.5.
        return from + (to - from) * (rounds - MathF.Floor(rounds));
    }

    public static Vector3 Loop(float duration, Vector3 from, Vector3 to, float offsetPercent = 0) =>
        Vector3.Lerp(from, to, Loop(duration, 0, 1, offsetPercent));
    public static Quaternion Loop(float duration, Quaternion from, Quaternion to, float offsetPercent = 0) =>
        Quaternion.Lerp(from, to, Loop(duration, 0, 1, offsetPercent));

    /// <summary>Swings between the two values, from the middle upwards first.</summary>
    public static float Wave(float duration, float from, float to, float offsetPercent = 0)
    {
        float half = (to - from) / 2;
        // From 10 to 20 it starts at 15, reaches 20 after a quarter of the duration and 10 after
        // three quarters.
        return from + half + half * (float)Math.Sin((Clock.Time / duration + offsetPercent) * Math.Tau);
    }

    /// <summary>
    /// The number version supplies a share between 0 and 1, which then places the vector between
    /// both ends.
    /// </summary>
    public static Vector3 Wave(float duration, Vector3 from, Vector3 to, float offsetPercent = 0) =>
        Vector3.Lerp(from, to, Wave(duration, 0, 1, offsetPercent));
    public static Quaternion Wave(float duration, Quaternion from, Quaternion to, float offsetPercent = 0) =>
        Quaternion.Lerp(from, to, Wave(duration, 0, 1, offsetPercent));
}
