/*
 * Clips a shape at one edge of the area after the other: Cut calls Keep four times, and each pass
 * reads the corners that the last one left in one buffer and writes its own into the other.
 */
namespace Velmor.Engine.Desktop;

/// <summary>Cuts a four-cornered shape down to an upright rectangle, with colours and picture places in step.</summary>
sealed class QuadClipper
{
    public struct Corner
    {
        public Vector3 Position;
        public Vector4 Color;
        public Vector2 Place;

        public static Corner Between(in Corner a, in Corner b, float share) => new()
        {
            Position = Vector3.Lerp(a.Position, b.Position, share),
            Color = Vector4.Lerp(a.Color, b.Color, share),
            Place = Vector2.Lerp(a.Place, b.Place, share),
        };
    }

    /// <summary>
    /// Each of the four passes adds at most one corner to a convex shape, so a quad ends with eight
    /// at most and fits.
    /// </summary>
    readonly Corner[] first = new Corner[12], second = new Corner[12];

    /// <summary>Takes a convex shape and returns what lies inside the area: up to eight corners.</summary>
    public ReadOnlySpan<Corner> Cut(ReadOnlySpan<Corner> corners, Area area)
    {
        corners.CopyTo(first);
        int count = Keep(first, corners.Length, second, axis: 0, sign: 1, area.X);
        count = Keep(second, count, first, axis: 0, sign: -1, -area.Right);
        count = Keep(first, count, second, axis: 1, sign: 1, area.Y);
        count = Keep(second, count, first, axis: 1, sign: -1, -area.Top);
        // Points into the clipper's own buffer, so it must be read before the next Cut.
        return first.AsSpan(0, count);
    }

    static int Keep(Corner[] from, int count, Corner[] to, int axis, float sign, float limit)
    {
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            ref readonly Corner a = ref from[i], b = ref from[(i + 1) % count];
            float insideA = a.Position[axis] * sign - limit, insideB = b.Position[axis] * sign - limit;
            if (insideA >= 0) to[kept++] = a;
            // One end is inside and the other is not, so the divisor cannot be zero: with a 3
            // inside and b 1 outside, the share is 3 / 4 of the way from a.
            if (insideA >= 0 != insideB >= 0) to[kept++] = Corner.Between(a, b, insideA / (insideA - insideB));
        }
        return kept;
    }
}
