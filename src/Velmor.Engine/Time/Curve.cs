/*
 * Gives a value for any time by joining sorted keys with cubic pieces that share a slope at each
 * key, so the curve has no kinks. The slopes are worked out once in the constructor, and At only
 * finds the right piece and blends its two ends.
 */
namespace Velmor.Engine;

/// <summary>A smooth curve through its keys. It may overshoot between them and holds its end values outside.</summary>
public sealed class Curve
{
    readonly (float Time, float Value)[] keys;
    readonly float[] slopes;

    public Curve(params (float Time, float Value)[] keys)
    {
        if (keys.Length == 0) throw new ArgumentException("A curve needs a key", nameof(keys));
        // The copy keeps the sorting away from the caller's array.
        this.keys = [.. keys];
        Array.Sort(this.keys, static (a, b) => a.Time.CompareTo(b.Time));
        slopes = FindSlopes(this.keys);
    }

    public IReadOnlyList<(float Time, float Value)> Keys => keys;

    public float At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;
        // The two returns above leave only times strictly between the first and last key, so the
        // search stops inside the array.
        int next = 1;
        while (keys[next].Time < time) next++;
        (float Time, float Value) a = keys[next - 1], b = keys[next];
        float length = b.Time - a.Time;
        if (length <= 0) return b.Value;
        float t = (time - a.Time) / length, t2 = t * t, t3 = t2 * t;
        // Slopes are per unit of time while t runs from 0 to 1, hence the factor length.
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * slopes[next - 1]
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * length * slopes[next];
    }

    /// <summary>Through three keys this gives the parabola, so a jump flies like a thrown thing.</summary>
    static float[] FindSlopes((float Time, float Value)[] keys)
    {
        var slopes = new float[keys.Length];
        if (keys.Length < 2) return slopes;
        for (int i = 1; i < keys.Length - 1; i++)
        {
            float before = keys[i].Time - keys[i - 1].Time, after = keys[i + 1].Time - keys[i].Time;
            // Each side's rise is weighted with the other side's length, so the nearer key counts
            // more.
            if (before + after > 0) slopes[i] = (Rise(keys, i - 1) * after + Rise(keys, i) * before) / (before + after);
        }
        // Keys (0,0), (1,1), (2,0) rise by 1 and -1, so the slopes are 2, 0 and -2, and At(0.5)
        // gives 0.75, as 2t - t² does. Two keys give a straight line.
        slopes[0] = keys.Length == 2 ? Rise(keys, 0) : 2 * Rise(keys, 0) - slopes[1];
        slopes[^1] = keys.Length == 2 ? Rise(keys, 0) : 2 * Rise(keys, keys.Length - 2) - slopes[^2];
        return slopes;
    }

    static float Rise((float Time, float Value)[] keys, int from)
    {
        float length = keys[from + 1].Time - keys[from].Time;
        return length <= 0 ? 0 : (keys[from + 1].Value - keys[from].Value) / length;
    }
}
