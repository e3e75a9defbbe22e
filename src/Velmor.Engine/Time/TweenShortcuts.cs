/*
 * Turns one-line calls on transforms, rectangles, graphics, sprites and sound into tweens started
 * through Tweens. They hand over a getter, a setter, a target and the object itself as owner, so
 * Tweens.Kill and Tweens.Complete can find the tween by that object. The getter is not read at the
 * call but when the tween begins, so a delayed tween starts from the value of that moment.
 * AddTurn, TweenJump and TweenShake run a share from 0 to 1 instead: their getter notes the
 * starting state and returns 0, and their setter computes the pose from that state.
 */
namespace Velmor.Engine;

/// <summary>How a rotation gets to its angles.</summary>
public enum Turn
{
    /// <summary>
    /// Slerp takes the shorter way round: from 350 to 10 degrees about one axis it turns 20
    /// degrees, not 340.
    /// </summary>
    Shortest,
    /// <summary>The three angles move as plain numbers, so 360 is a full extra turn.</summary>
    Numbers,
    /// <summary>The angles are a turn about the world's axes, added to the rotation.</summary>
    AddWorld,
}

/// <summary>Tweens of places, rotations and scales. Their owner is the transform.</summary>
public static class TransformTweens
{
    public static Tween TweenPosition(this Transform t, Vector3 to, float seconds) => Tweens.To(() => t.Position, v => t.Position = v, to, seconds, t);
    /// <summary>
    /// The setter reads the whole position anew and replaces X alone, so tweens of X, Y and Z can
    /// run side by side with different lengths, each keeping what the others wrote.
    /// </summary>
    public static Tween TweenPositionX(this Transform t, float to, float seconds) =>
        Tweens.To(() => t.Position.X, v => t.Position = t.Position with { X = v }, to, seconds, t);
    public static Tween TweenPositionY(this Transform t, float to, float seconds) =>
        Tweens.To(() => t.Position.Y, v => t.Position = t.Position with { Y = v }, to, seconds, t);
    public static Tween TweenPositionZ(this Transform t, float to, float seconds) =>
        Tweens.To(() => t.Position.Z, v => t.Position = t.Position with { Z = v }, to, seconds, t);

    public static Tween TweenLocalPosition(this Transform t, Vector3 to, float seconds) =>
        Tweens.To(() => t.LocalPosition, v => t.LocalPosition = v, to, seconds, t);
    public static Tween TweenLocalPositionY(this Transform t, float to, float seconds) =>
        Tweens.To(() => t.LocalPosition.Y, v => t.LocalPosition = t.LocalPosition with { Y = v }, to, seconds, t);

    public static Tween TweenScale(this Transform t, Vector3 to, float seconds) => Tweens.To(() => t.LocalScale, v => t.LocalScale = v, to, seconds, t);
    public static Tween TweenScale(this Transform t, float to, float seconds) => t.TweenScale(new Vector3(to), seconds);
    public static Tween TweenScaleX(this Transform t, float to, float seconds) =>
        Tweens.To(() => t.LocalScale.X, v => t.LocalScale = t.LocalScale with { X = v }, to, seconds, t);
    public static Tween TweenScaleY(this Transform t, float to, float seconds) =>
        Tweens.To(() => t.LocalScale.Y, v => t.LocalScale = t.LocalScale with { Y = v }, to, seconds, t);

    /// <param name="euler">World angles.</param>
    public static Tween TweenRotation(this Transform t, Vector3 euler, float seconds, Turn turn = Turn.Shortest) => turn switch
    {
        Turn.Numbers => Tweens.To(() => t.EulerAngles, v => t.EulerAngles = v, euler, seconds, t),
        Turn.AddWorld => AddTurn(t, euler, seconds),
        _ => Tweens.Start(new ValueTween<Quaternion>(() => t.Rotation, q => t.Rotation = q, Angles.Euler(euler), seconds, Quaternion.Slerp), t),
    };

    /// <summary>
    /// Scales the angles before making a quaternion of them, so 720 degrees gives two full turns,
    /// where a Slerp to the end rotation would show none. Each step is computed from the noted
    /// start and not from the last frame, so rounding does not add up.
    /// </summary>
    static Tween AddTurn(Transform t, Vector3 euler, float seconds)
    {
        Quaternion start = default;
        return Tweens.To(() => { start = t.Rotation; return 0f; },
            share => t.Rotation = Quaternion.Normalize(Angles.Euler(euler * share) * start), 1, seconds, t);
    }

    /// <summary>Hops on the spot; only the height changes.</summary>
    public static Tween TweenJump(this Transform t, float power, int jumps, float seconds)
    {
        // Filled by the getter as the tween begins; taking the height at the call would make a
        // delayed jump start from an old one.
        float ground = 0;
        // Linear replaces the default QuadOut, under which the first hops would be quicker than
        // the last.
        return Tweens.To(() => { ground = t.Position.Y; return 0f; }, Rise, 1, seconds, t).Ease(EaseKind.Linear);

        void Rise(float share)
        {
            // With 2 jumps, share 0.25 gives 0.5, the top of the first hop, and 0.75 gives 1.5 % 1
            // = 0.5, the top of the second. Share 1 gives 0, so the last step lands on the ground.
            // Zero or negative jumps count as one.
            float jump = share * Math.Max(1, jumps) % 1;
            // The parabola is 0 at both ends of a hop and 1 in its middle, so power is the height
            // of the hop. X and Z come from the current position, so a sideways tween can run
            // along.
            t.Position = t.Position with { Y = ground + power * 4 * jump * (1 - jump) };
        }
    }

    /// <summary>Shakes the angles, weaker and weaker; ends where it began.</summary>
    /// <param name="strength">The largest turn about each axis in degrees.</param>
    /// <param name="vibrations">Changes of direction per second.</param>
    public static Tween TweenShake(this Transform t, Vector3 strength, float seconds, int vibrations = 10)
    {
        Vector3 start = default;
        // Corner points of the shake; the first and last stay zero, so it starts and ends at the
        // noted angles. 10 vibrations over 0.5 seconds give 5 stretches and 6 points. At least 2
        // stretches are kept, so even the shortest shake has a point between the ends.
        Vector3[] turns = new Vector3[Math.Max(2, (int)(vibrations * seconds)) + 1];
        return Tweens.To(Prepare, Shake, 1, seconds, t).Ease(EaseKind.Linear);

        float Prepare()
        {
            start = t.LocalEulerAngles;
            for (int i = 1; i < turns.Length - 1; i++)
            {
                // With 6 points the sides go -1, 1, -1, 1 and the fading 0.8, 0.6, 0.4, 0.2.
                float side = i % 2 == 0 ? 1 : -1, fading = 1 - (float)i / (turns.Length - 1);
                turns[i] = strength * side * fading * new Vector3(Part(), Part(), Part());
            }
            return 0;
        }

        void Shake(float share)
        {
            float at = share * (turns.Length - 1);
            // With 6 points, share 1 makes at 5; the limit of 4 keeps from + 1 inside the array,
            // and the blend lands on the last point.
            int from = Math.Min((int)at, turns.Length - 2);
            t.LocalEulerAngles = start + Vector3.Lerp(turns[from], turns[from + 1], at - from);
        }

        // A Chance.Value from 0 to 1 becomes 0.5 to 1, so a turn keeps at least half of its faded
        // strength.
        static float Part() => 0.5f + Chance.Value / 2;
    }
}

/// <summary>Tweens of rectangles. Their owner is the rectangle.</summary>
public static class RectTweens
{
    public static Tween TweenAnchoredPosition(this RectTransform r, Vector2 to, float seconds) =>
        Tweens.To(() => r.AnchoredPosition, v => r.AnchoredPosition = v, to, seconds, r);
    /// <summary>
    /// Leaves Y as it is at that moment, so it can run beside TweenAnchoredY; TweenAnchoredPosition
    /// writes both and would compete with either.
    /// </summary>
    public static Tween TweenAnchoredX(this RectTransform r, float to, float seconds) =>
        Tweens.To(() => r.AnchoredPosition.X, v => r.AnchoredPosition = r.AnchoredPosition with { X = v }, to, seconds, r);
    public static Tween TweenAnchoredY(this RectTransform r, float to, float seconds) =>
        Tweens.To(() => r.AnchoredPosition.Y, v => r.AnchoredPosition = r.AnchoredPosition with { Y = v }, to, seconds, r);

    public static Tween TweenSizeDelta(this RectTransform r, Vector2 to, float seconds) => Tweens.To(() => r.SizeDelta, v => r.SizeDelta = v, to, seconds, r);
    public static Tween TweenSizeDeltaX(this RectTransform r, float to, float seconds) =>
        Tweens.To(() => r.SizeDelta.X, v => r.SizeDelta = r.SizeDelta with { X = v }, to, seconds, r);
    public static Tween TweenSizeDeltaY(this RectTransform r, float to, float seconds) =>
        Tweens.To(() => r.SizeDelta.Y, v => r.SizeDelta = r.SizeDelta with { Y = v }, to, seconds, r);

    public static Tween TweenAnchorMin(this RectTransform r, Vector2 to, float seconds) => Tweens.To(() => r.AnchorMin, v => r.AnchorMin = v, to, seconds, r);
    public static Tween TweenAnchorMax(this RectTransform r, Vector2 to, float seconds) => Tweens.To(() => r.AnchorMax, v => r.AnchorMax = v, to, seconds, r);
    public static Tween TweenPivot(this RectTransform r, Vector2 to, float seconds) => Tweens.To(() => r.Pivot, v => r.Pivot = v, to, seconds, r);

    public static Tween TweenOffsetMinX(this RectTransform r, float to, float seconds) =>
        Tweens.To(() => r.OffsetMin.X, v => r.OffsetMin = r.OffsetMin with { X = v }, to, seconds, r);
    public static Tween TweenOffsetMinY(this RectTransform r, float to, float seconds) =>
        Tweens.To(() => r.OffsetMin.Y, v => r.OffsetMin = r.OffsetMin with { Y = v }, to, seconds, r);

    public static Tween TweenOffsetMaxX(this RectTransform r, float to, float seconds) =>
        Tweens.To(() => r.OffsetMax.X, v => r.OffsetMax = r.OffsetMax with { X = v }, to, seconds, r);
    public static Tween TweenOffsetMaxY(this RectTransform r, float to, float seconds) =>
        Tweens.To(() => r.OffsetMax.Y, v => r.OffsetMax = r.OffsetMax with { Y = v }, to, seconds, r);
}

/// <summary>Tweens of what is seen and heard. Their owner is the component.</summary>
public static class ViewTweens
{
    /// <summary>
    /// Writes the whole colour, alpha included. With a TweenAlpha on the same graphic, the one that
    /// writes later in the frame decides the alpha.
    /// </summary>
    public static Tween TweenColor(this Graphic g, Color to, float seconds) => Tweens.To(() => g.Color, v => g.Color = v, to, seconds, g);
    public static Tween TweenAlpha(this Graphic g, float to, float seconds) =>
        Tweens.To(() => g.Color.A, v => g.Color = g.Color with { A = v }, to, seconds, g);
    public static Tween TweenColor(this SpriteView s, Color to, float seconds) => Tweens.To(() => s.Color, v => s.Color = v, to, seconds, s);
    public static Tween TweenAlpha(this SpriteView s, float to, float seconds) =>
        Tweens.To(() => s.Color.A, v => s.Color = s.Color with { A = v }, to, seconds, s);
    public static Tween TweenAlpha(this UiGroup g, float to, float seconds) => Tweens.To(() => g.Alpha, v => g.Alpha = v, to, seconds, g);
    public static Tween TweenVolume(this AudioSource s, float to, float seconds) => Tweens.To(() => s.Volume, v => s.Volume = v, to, seconds, s);
}
