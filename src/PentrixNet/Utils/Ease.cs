/*
 * Holds the easing curves and finds them by EaseType. Many are derived: Backwards turns a curve
 * round, and Halves joins two into an InOut curve. Static fields are initialised from top to
 * bottom and a derived curve captures what it is given, so its source has to stand above it.
 */
namespace PentrixNet.Utils;

/// <summary>Turns the share of the time that has passed into the share of the way.</summary>
public delegate float Easer(float t);

/// <summary>
/// The numbers serve as positions in Ease.all, so both lists must keep the same order.
/// </summary>
public enum EaseType
{
    Linear, QuadIn, QuadOut, QuadInOut, CubeIn, CubeOut, CubeInOut, BackIn, BackOut, BackInOut,
    ExpoIn, ExpoOut, ExpoInOut, SineIn, SineOut, SineInOut, ElasticIn, ElasticOut, ElasticInOut,
}

public static class Ease
{
    const float Overshoot = 1.70158f, Period = 0.3f;

    public static readonly Easer Linear = t => t;
    public static readonly Easer QuadIn = t => t * t;
    public static readonly Easer QuadOut = Backwards(QuadIn);
    public static readonly Easer QuadInOut = Halves(QuadIn, QuadOut);
    public static readonly Easer CubeIn = t => t * t * t;
    public static readonly Easer CubeOut = Backwards(CubeIn);
    public static readonly Easer CubeInOut = Halves(CubeIn, CubeOut);
    /// <summary>
    /// Goes back before it advances: at 0.5 it gives about -0.088.
    /// </summary>
    public static readonly Easer BackIn = t => t * t * ((Overshoot + 1) * t - Overshoot);
    public static readonly Easer BackOut = Backwards(BackIn);
    public static readonly Easer BackInOut = Halves(BackIn, BackOut);
    /// <summary>
    /// Starts at about 0.001 rather than 0, so ExpoOut ends at about 0.999.
    /// </summary>
    public static readonly Easer ExpoIn = t => MathF.Pow(2, 10 * (t - 1));
    public static readonly Easer ExpoOut = Backwards(ExpoIn);
    public static readonly Easer ExpoInOut = Halves(ExpoIn, ExpoOut);
    public static readonly Easer SineIn = t => 1 - MathF.Cos(t * MathF.PI / 2);
    public static readonly Easer SineOut = t => MathF.Sin(t * MathF.PI / 2);
    public static readonly Easer SineInOut = t => 0.5f - MathF.Cos(MathF.PI * t) / 2;
    /// <summary>
    /// Swings past the end, to about 1.35 at 0.15, and settles near 1.
    /// </summary>
    public static readonly Easer ElasticOut = t => MathF.Pow(2, -10 * t) * MathF.Sin((t - Period / 4) * MathF.Tau / Period) + 1;
    public static readonly Easer ElasticIn = Backwards(ElasticOut);
    public static readonly Easer ElasticInOut = Halves(ElasticIn, ElasticOut);

    /// <summary>
    /// Stands below the curves, as it would otherwise be filled with nulls.
    /// </summary>
    static readonly Easer[] all =
    [
        Linear, QuadIn, QuadOut, QuadInOut, CubeIn, CubeOut, CubeInOut, BackIn, BackOut, BackInOut,
        ExpoIn, ExpoOut, ExpoInOut, SineIn, SineOut, SineInOut, ElasticIn, ElasticOut, ElasticInOut,
    ];

    /// <summary>An unknown one is linear.</summary>
    public static Easer FromType(EaseType type) => (uint)type < all.Length ? all[(int)type] : Linear;

    /// <summary>
    /// QuadOut at 0.25 is 1 - 0.75 * 0.75 = 0.4375.
    /// </summary>
    static Easer Backwards(Easer curve) => t => 1 - curve(1 - t);
    /// <summary>
    /// QuadInOut at 0.25 is 0.5 * 0.5 / 2 = 0.125, and at 0.75 it is 0.75 / 2 + 0.5 = 0.875.
    /// </summary>
    static Easer Halves(Easer first, Easer second) => t => t <= 0.5f ? first(2 * t) / 2 : second(2 * t - 1) / 2 + 0.5f;
}
