/*
 * Holds whole-number grid positions with the arithmetic, comparison and rounding that go with
 * them. Both operators and the object overload pass through the typed Equals, so equality and hash
 * rest on the same three fields. Float positions come in through Convert, which rounds each axis
 * by Nearest, and go back out through the implicit conversion to Vector3.
 */
namespace Cellwork;

/// <summary>The cube coordinates of a hex: x + y + z = 0.</summary>
[Serializable]
public struct Vector3i(int x, int y, int z = 0) : IEquatable<Vector3i>
{
    public int x = x, y = y, z = z;

    public static readonly Vector3i zero = new(0, 0, 0), one = new(1, 1, 1);
    public static readonly Vector3i forward = new(0, 0, 1), back = new(0, 0, -1);
    public static readonly Vector3i up = new(0, 1, 0), down = new(0, -1, 0);
    public static readonly Vector3i left = new(-1, 0, 0), right = new(1, 0, 0);
    /// <summary>
    /// Opposite directions sit side by side, at 0 and 1, 2 and 3, 4 and 5. Static fields are set
    /// from top to bottom, so this one has to stay below the vectors it copies.
    /// </summary>
    public static readonly Vector3i[] directions = [left, right, back, forward, down, up];

    public static Vector3i operator +(Vector3i a, Vector3i b) => new(a.x + b.x, a.y + b.y, a.z + b.z);
    public static Vector3i operator -(Vector3i a, Vector3i b) => new(a.x - b.x, a.y - b.y, a.z - b.z);
    public static bool operator ==(Vector3i a, Vector3i b) => a.Equals(b);
    public static bool operator !=(Vector3i a, Vector3i b) => !a.Equals(b);
    public static implicit operator Vector3(Vector3i v) => new(v.x, v.y, v.z);

    public static Vector3i Min(Vector3i a, Vector3i b) => new(Math.Min(a.x, b.x), Math.Min(a.y, b.y), Math.Min(a.z, b.z));
    public static Vector3i Max(Vector3i a, Vector3i b) => new(Math.Max(a.x, b.x), Math.Max(a.y, b.y), Math.Max(a.z, b.z));

    public static int DistanceSquared(Vector3i a, Vector3i b) => a.DistanceSquared(b);
    public readonly int DistanceSquared(Vector3i v) => (x - v.x) * (x - v.x) + (y - v.y) * (y - v.y) + (z - v.z) * (z - v.z);

    /// <summary>The nearest whole numbers; halves go away from zero.</summary>
    public static Vector3i Convert(Vector3 v) => Convert(v.X, v.Y, v.Z);
    public static Vector3i Convert(float x, float y, float z) => new(Nearest(x), Nearest(y), Nearest(z));
    /// <summary>
    /// The cast cuts towards zero, so a half is added away from zero first: 2.5 becomes 3, -2.5
    /// becomes -3, and 0 passes through -0.5 back to 0.
    /// </summary>
    static int Nearest(float value) => (int)(value > 0 ? value + 0.5f : value - 0.5f);

    public readonly bool Equals(Vector3i other) => x == other.x && y == other.y && z == other.z;
    public override readonly bool Equals(object? other) => other is Vector3i v && Equals(v);
    public override readonly int GetHashCode() => x ^ (y << 2) ^ (z >> 2);
    public override readonly string ToString() => $"Vector3i({x} {y} {z})";
}
