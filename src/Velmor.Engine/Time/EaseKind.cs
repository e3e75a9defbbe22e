/*
 * Turns a share of time into a share of the way. At picks a family and a direction from the enum's
 * number, and In holds only the inward form of each family; the outward and two-sided forms are
 * mirrored from it. Linear and Flash stand outside this scheme and are handled first.
 */
namespace Velmor.Engine;

/// <summary>How a tween speeds up and slows down.</summary>
public enum EaseKind
{
    /// <summary>
    /// The order is part of the arithmetic in At: from SineIn on, each family needs its In, Out and
    /// InOut side by side, in the order of the cases in In.
    /// </summary>
    Linear,
    SineIn, SineOut, SineInOut,
    QuadIn, QuadOut, QuadInOut,
    CubicIn, CubicOut, CubicInOut,
    QuartIn, QuartOut, QuartInOut,
    QuintIn, QuintOut, QuintInOut,
    ExpoIn, ExpoOut, ExpoInOut,
    BackIn, BackOut, BackInOut,
    ElasticIn, ElasticOut, ElasticInOut,
    BounceIn, BounceOut, BounceInOut,
    /// <summary>Out and back twice, the second time weaker: ends at the start value.</summary>
    Flash,
}

public static class Easing
{
    /// <summary>The share of the way (0 to 1, some kinds overshoot) at this share of the time.</summary>
    public static float At(EaseKind kind, float time)
    {
        if (kind == EaseKind.Linear) return time;
        // Must come before the return of 1 below, because Flash ends at 0.
        if (kind == EaseKind.Flash) return Flash(time);
        if (time <= 0) return 0;
        if (time >= 1) return 1;
        // CubicOut is 7 places after SineIn: 7 / 3 = 2 is the cubic family, and the rest 1 means
        // Out.
        int index = (int)kind - (int)EaseKind.SineIn;
        int family = index / 3;
        return (index % 3) switch
        {
            0 => In(family, time),
            1 => 1 - In(family, 1 - time),
            _ => time < 0.5f ? In(family, time * 2) / 2 : 1 - In(family, 2 - time * 2) / 2,
        };
    }

    /// <summary>
    /// Called with t from 0 to 1. The exponential case is shifted and stretched to begin at exactly
    /// 0; the elastic one does not, so At answers the ends itself.
    /// </summary>
    static float In(int family, float t) => family switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => (MathF.Pow(2, 10 * (t - 1)) - 1f / 1024) * 1024 / 1023,
        6 => t * t * (2.70158f * t - 1.70158f),
        7 => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f),
        _ => 1 - Bounce(1 - t),
    };

    static float Bounce(float t)
    {
        // Strength * Part * Part is 1, so the first arc reaches 1 at Part, and the later, flatter
        // arcs meet there too.
        const float Strength = 7.5625f, Part = 1 / 2.75f;
        if (t < Part) return Strength * t * t;
        (float middle, float height) = t < 2 * Part ? (1.5f * Part, 0.75f) : t < 2.5f * Part ? (2.25f * Part, 0.9375f) : (2.625f * Part, 0.984375f);
        return Strength * (t - middle) * (t - middle) + height;
    }

    static float Flash(float t)
    {
        // The peaks are 1 at a quarter and 0.5 at three quarters of the time; at 0, half and the
        // end it is 0.
        float move = Math.Clamp(t, 0, 1) * 4 % 2;
        return (move <= 1 ? move : 2 - move) * (t < 0.5f ? 1 : 0.5f);
    }
}
