namespace Velmor.Engine;

/// <summary>
/// Rotations as three angles in degrees. The world is left-handed with y up; Euler(x, y, z) turns about z first, then x, then y.
/// </summary>
public static class Angles
{
    const float Radians = MathF.PI / 180;

    public static Quaternion Euler(float x, float y, float z) => Quaternion.CreateFromYawPitchRoll(y * Radians, x * Radians, z * Radians);

    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.X, degrees.Y, degrees.Z);

    /// <summary>The angles from 0 to 360 that make this rotation. At x = ±90° z is 0 and y carries the whole turn.</summary>
    public static Vector3 Of(Quaternion rotation)
    {
        Quaternion q = Quaternion.Normalize(rotation);
        float sin = 2 * (q.W * q.X - q.Y * q.Z);
        if (MathF.Abs(sin) > 0.999999f)
        {
            float x = sin > 0 ? 90 : 270;
            float turn = 2 * MathF.Atan2(q.Y, q.W) / Radians;
            return new Vector3(x, Positive(turn), 0);
        }
        return new Vector3(
            Positive(MathF.Asin(sin) / Radians),
            Positive(MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)) / Radians),
            Positive(MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)) / Radians));
    }

    /// <summary>The rotation whose forward is this direction and whose up leans towards the given one.</summary>
    public static Quaternion Look(Vector3 forward, Vector3 up)
    {
        if (forward.LengthSquared() < 1e-12f) return Quaternion.Identity;
        Vector3 z = Vector3.Normalize(forward);
        Vector3 x = Vector3.Cross(up, z);
        if (x.LengthSquared() < 1e-10f) x = Vector3.Cross(MathF.Abs(z.Y) < 0.9f ? Vector3.UnitY : -Vector3.UnitZ * MathF.Sign(z.Y), z);
        x = Vector3.Normalize(x);
        Vector3 y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The same angle from 0 (included) to 360 (excluded).</summary>
    public static float Positive(float degrees)
    {
        float rest = degrees % 360;
        if (rest < 0) rest += 360;
        return rest >= 359.9999f ? 0 : rest;
    }

    /// <summary>The shortest turn from one angle to the other, from −180 to 180.</summary>
    public static float Difference(float from, float to)
    {
        float rest = (to - from) % 360;
        return rest > 180 ? rest - 360 : rest < -180 ? rest + 360 : rest;
    }
}
