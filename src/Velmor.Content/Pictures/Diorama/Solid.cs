using System.Runtime.Intrinsics;
using static System.Runtime.Intrinsics.Vector256;

namespace Velmor.Content.Pictures.Diorama;

/// <summary>What a ray has met.</summary>
struct Hit
{
    public float Distance;
    public int Triangle;
}

/// <summary>
/// All triangles of a scene in a tree of boxes, so that a ray asks only for a few of them. A branch has eight boxes and a
/// leaf eight triangles, because a ray tries eight in the time of one.
/// </summary>
sealed partial class Solid
{
    const int Wide = 8;

    readonly Vector256<float>[] boxes;     // six for each branch: low X, high X, low Y, high Y, low Z, high Z
    readonly Vector256<float>[] corners;   // nine for each leaf: X, Y, Z of the first corner and of both edges from there
    readonly int[] below;                  // eight for each branch: another branch, or ~leaf

    public readonly Vector3[] Normals, Colors;
    public readonly Vector4[] Surfaces;   // glow, gloss, wood grain, water

    /// <summary>The nearest triangle, or none with <c>Triangle</c> −1.</summary>
    public Hit Cast(Vector3 origin, Vector3 direction) => Walk(origin, direction, float.MaxValue, any: false);

    public bool IsBlocked(Vector3 origin, Vector3 direction, float reach) => Walk(origin, direction, reach, any: true).Triangle >= 0;

    Hit Walk(Vector3 origin, Vector3 direction, float reach, bool any)
    {
        var hit = new Hit { Distance = reach, Triangle = -1 };
        Vector256<float> x = Create(origin.X), y = Create(origin.Y), z = Create(origin.Z);
        Vector256<float> inverseX = Create(1 / direction.X), inverseY = Create(1 / direction.Y), inverseZ = Create(1 / direction.Z);
        int nearX = direction.X < 0 ? 1 : 0, nearY = direction.Y < 0 ? 3 : 2, nearZ = direction.Z < 0 ? 5 : 4;
        Span<int> waiting = stackalloc int[64];
        Span<float> starts = stackalloc float[64];
        int count = 0, index = 0;
        while (true)
        {
            if (index < 0)
            {
                Vector256<float> distances = Meet(corners.AsSpan(~index * 9, 9), x, y, z, direction, hit.Distance, out uint met);
                for (; met != 0; met &= met - 1)
                {
                    int lane = BitOperations.TrailingZeroCount(met);
                    if (distances[lane] < hit.Distance) hit = new() { Distance = distances[lane], Triangle = ~index * Wide + lane };
                    if (any) return hit;
                }
            }
            else
            {
                ReadOnlySpan<Vector256<float>> box = boxes.AsSpan(index * 6, 6);
                Vector256<float> enter = MaxNative(MaxNative((box[nearX] - x) * inverseX, (box[nearY] - y) * inverseY),
                    MaxNative((box[nearZ] - z) * inverseZ, Vector256<float>.Zero));
                Vector256<float> leave = MinNative(MinNative((box[nearX ^ 1] - x) * inverseX, (box[nearY ^ 1] - y) * inverseY),
                    MinNative((box[nearZ ^ 1] - z) * inverseZ, Create(hit.Distance)));
                int first = count;
                for (uint met = LessThanOrEqual(enter, leave).ExtractMostSignificantBits(); met != 0; met &= met - 1)
                {
                    // The nearest one comes to lie on top.
                    int lane = BitOperations.TrailingZeroCount(met), at = count++;
                    float start = enter[lane];
                    for (; at > first && starts[at - 1] < start; at--) (waiting[at], starts[at]) = (waiting[at - 1], starts[at - 1]);
                    (waiting[at], starts[at]) = (below[index * Wide + lane], start);
                }
            }
            do
            {
                if (count == 0) return hit;
                index = waiting[--count];
            }
            while (starts[count] >= hit.Distance);
        }
    }

    /// <param name="met">a bit for each triangle that the ray crosses within its reach</param>
    static Vector256<float> Meet(ReadOnlySpan<Vector256<float>> c, Vector256<float> x, Vector256<float> y,
        Vector256<float> z, Vector3 direction, float reach, out uint met)
    {
        Vector256<float> alongX = Create(direction.X), alongY = Create(direction.Y), alongZ = Create(direction.Z);
        Vector256<float> px = alongY * c[8] - alongZ * c[7], py = alongZ * c[6] - alongX * c[8], pz = alongX * c[7] - alongY * c[6];
        Vector256<float> factor = Vector256<float>.One / (c[3] * px + c[4] * py + c[5] * pz);
        Vector256<float> fromX = x - c[0], fromY = y - c[1], fromZ = z - c[2];
        Vector256<float> qx = fromY * c[5] - fromZ * c[4], qy = fromZ * c[3] - fromX * c[5], qz = fromX * c[4] - fromY * c[3];
        Vector256<float> u = (fromX * px + fromY * py + fromZ * pz) * factor, v = (alongX * qx + alongY * qy + alongZ * qz) * factor;
        Vector256<float> distances = (c[6] * qx + c[7] * qy + c[8] * qz) * factor;
        met = (GreaterThanOrEqual(MinNative(u, v), Vector256<float>.Zero) & LessThanOrEqual(u + v, Vector256<float>.One)
            & GreaterThan(distances, Create(1e-5f)) & LessThan(distances, Create(reach))).ExtractMostSignificantBits();
        return distances;
    }
}
