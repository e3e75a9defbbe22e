/*
 * Builds routines that move, scale, rotate or lead a transform along a curve, in its local space.
 * The short overloads fill in Ease.Linear or look up an EaseType, and end in the one that takes an
 * Easer, which hands its work to Run. A "To" form changes nothing until the routine takes its
 * first step, and reads its start only then. A "From" form is a plain method that acts during the
 * call: it notes the present state as the target, sets the start and returns the matching "To"
 * routine. The returned routine therefore has to be run, or the object stays at the start.
 */
namespace PentrixNet.Utils;

/// <summary>The "From" forms put the object to the given place at once and lead it back to where it was.</summary>
public static partial class Easing
{
    /// <summary>
    /// The start is read at the first step, so a move created early but run after another begins
    /// where that one ended.
    /// </summary>
    public static IEnumerator MoveTo(Transform transform, Vector3 target, float duration, Easer easer, Action? after = null)
    {
        return Run(duration, easer, () =>
        {
            Vector3 start = transform.LocalPosition;
            // From 0 to 10, a share of 0.25 gives 2.5. A share above 1, as BackOut gives, carries
            // the object past the target for a while.
            return e => Set(start + (target - start) * e);
        }, () => Set(target), after);

        void Set(Vector3 position)
        {
            // A transform destroyed on the way is left alone; the routine still runs to its end
            // and calls after.
            if (!transform.IsDestroyed) transform.LocalPosition = position;
        }
    }

    public static IEnumerator MoveTo(Transform transform, Vector3 target, float duration) => MoveTo(transform, target, duration, Ease.Linear);
    public static IEnumerator MoveTo(Transform transform, Vector3 target, float duration, EaseType ease, Action? after = null) =>
        MoveTo(transform, target, duration, Ease.FromType(ease), after);

    /// <summary>
    /// The array is passed on as it is, so changes made to it during the move are seen by after.
    /// </summary>
    public static IEnumerator MoveTo(Transform transform, Vector3 target, float duration, Easer easer, Action<object[]>? after, object[] parameters) =>
        MoveTo(transform, target, duration, easer, () => after?.Invoke(parameters));

    public static IEnumerator MoveTo(Transform transform, Vector3 target, float duration, EaseType ease, Action<object[]>? after, object[] parameters) =>
        MoveTo(transform, target, duration, Ease.FromType(ease), after, parameters);

    public static IEnumerator MoveFrom(Transform transform, Vector3 start, float duration) => MoveFrom(transform, start, duration, Ease.Linear);
    public static IEnumerator MoveFrom(Transform transform, Vector3 start, float duration, EaseType ease) =>
        MoveFrom(transform, start, duration, Ease.FromType(ease));

    public static IEnumerator MoveFrom(Transform transform, Vector3 start, float duration, Easer easer)
    {
        // Read before the next line overwrites it. If another move is running, this is the place
        // reached at that moment, not where that move was heading.
        Vector3 target = transform.LocalPosition;
        transform.LocalPosition = start;
        return MoveTo(transform, target, duration, easer);
    }

    public static IEnumerator ScaleTo(Transform transform, Vector3 target, float duration, Easer easer, Action? after = null) => Run(duration, easer, () =>
    {
        // Read at the first step, so a scale set between the call and that step counts as the
        // start.
        Vector3 start = transform.LocalScale;
        return e => transform.LocalScale = start + (target - start) * e;
    }, () => transform.LocalScale = target, after);

    public static IEnumerator ScaleTo(Transform transform, Vector3 target, float duration) => ScaleTo(transform, target, duration, Ease.Linear);
    public static IEnumerator ScaleTo(Transform transform, Vector3 target, float duration, EaseType ease, Action? after = null) =>
        ScaleTo(transform, target, duration, Ease.FromType(ease), after);

    public static IEnumerator ScaleFrom(Transform transform, Vector3 start, float duration) => ScaleFrom(transform, start, duration, Ease.Linear);
    public static IEnumerator ScaleFrom(Transform transform, Vector3 start, float duration, EaseType ease) =>
        ScaleFrom(transform, start, duration, Ease.FromType(ease));

    public static IEnumerator ScaleFrom(Transform transform, Vector3 start, float duration, Easer easer)
    {
        // The present scale becomes the target, so it has to be noted before the start replaces
        // it.
        Vector3 target = transform.LocalScale;
        transform.LocalScale = start;
        return ScaleTo(transform, target, duration, easer);
    }

    public static IEnumerator RotateTo(Transform transform, Quaternion target, float duration, Easer easer) => Run(duration, easer, () =>
    {
        Quaternion start = transform.LocalRotation;
        // Clamped because the Back and Elastic curves leave the range from 0 to 1. A share of 1.35
        // counts as 1 here, so a rotation does not swing past its target.
        return e => transform.LocalRotation = Quaternion.Lerp(start, target, Math.Clamp(e, 0, 1));
    }, () => transform.LocalRotation = target);

    public static IEnumerator RotateTo(Transform transform, Quaternion target, float duration) => RotateTo(transform, target, duration, Ease.Linear);
    public static IEnumerator RotateTo(Transform transform, Quaternion target, float duration, EaseType ease) =>
        RotateTo(transform, target, duration, Ease.FromType(ease));

    public static IEnumerator RotateFrom(Transform transform, Quaternion start, float duration) => RotateFrom(transform, start, duration, Ease.Linear);
    public static IEnumerator RotateFrom(Transform transform, Quaternion start, float duration, EaseType ease) =>
        RotateFrom(transform, start, duration, Ease.FromType(ease));

    public static IEnumerator RotateFrom(Transform transform, Quaternion start, float duration, Easer easer)
    {
        // The rotation to return to; reading it after the next line would give the start, and
        // nothing would turn.
        Quaternion target = transform.LocalRotation;
        transform.LocalRotation = start;
        return RotateTo(transform, target, duration, easer);
    }

    /// <summary>Along a curve that the control point pulls to itself.</summary>
    public static IEnumerator CurveTo(Transform transform, Vector3 control, Vector3 target, float duration, Easer easer) => Run(duration, easer, () =>
    {
        Vector3 start = transform.LocalPosition;
        // The three weights add up to 1. At a share of 0.5 they are 0.25, 0.5 and 0.25, so with
        // start 0, control 10 and target 0 the object reaches 5: it is drawn towards the control
        // point without touching it.
        return e => transform.LocalPosition = start * (1 - e) * (1 - e) + control * 2 * (1 - e) * e + target * e * e;
    }, () => transform.LocalPosition = target);

    /// <summary>
    /// Linear here concerns the share e; the speed along the path still varies with the place of
    /// the control point.
    /// </summary>
    public static IEnumerator CurveTo(Transform transform, Vector3 control, Vector3 target, float duration) =>
        CurveTo(transform, control, target, duration, Ease.Linear);
    public static IEnumerator CurveTo(Transform transform, Vector3 control, Vector3 target, float duration, EaseType ease) =>
        CurveTo(transform, control, target, duration, Ease.FromType(ease));

    public static IEnumerator CurveFrom(Transform transform, Vector3 control, Vector3 start, float duration) =>
        CurveFrom(transform, control, start, duration, Ease.Linear);
    public static IEnumerator CurveFrom(Transform transform, Vector3 control, Vector3 start, float duration, EaseType ease) =>
        CurveFrom(transform, control, start, duration, Ease.FromType(ease));

    public static IEnumerator CurveFrom(Transform transform, Vector3 control, Vector3 start, float duration, Easer easer)
    {
        // The path leads from the given start, past the control point, to this place.
        Vector3 target = transform.LocalPosition;
        transform.LocalPosition = start;
        return CurveTo(transform, control, target, duration, easer);
    }
}
