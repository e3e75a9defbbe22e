using System.Globalization;

namespace PentrixNet.Utils;

public static class MathUtils
{
    public static bool Approximately(float a, float b, float epsilon) => a - b >= -epsilon && a - b <= epsilon;
    public static bool Approximately(Vector2 a, Vector2 b, float epsilon) => Approximately(a.X, b.X, epsilon) && Approximately(a.Y, b.Y, epsilon);

    /// <summary>Equal but for what rounding leaves.</summary>
    internal static bool Approximately(float a, float b) =>
        Math.Abs(a - b) < Math.Max(1e-6f * Math.Max(Math.Abs(a), Math.Abs(b)), 8 * float.Epsilon);
}

public static class Format
{
    public static string HexStringFromUInt64(ulong number) => number.ToString("x", CultureInfo.InvariantCulture);
    /// <exception cref="FormatException">The text is no whole decimal number.</exception>
    public static string HexStringFromString(string text) => HexStringFromUInt64(ulong.Parse(text, CultureInfo.InvariantCulture));
}
