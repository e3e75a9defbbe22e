/*
 * Swaps flat and world points: flat Y is world Z, height becomes 0 or is dropped.
 */
namespace Cellwork;

public static class VectorUtils
{
    public static Vector3 Vector2To3D(Vector2 v) => new(v.X, 0, v.Y);
    public static Vector2 Vector3To2D(Vector3 v) => new(v.X, v.Z);
}
