/*
 * Holds a colour as four floats, reads it from hex digits and writes it back. The arithmetic does
 * not clamp, so sums, differences and mixes may leave the range from 0 to 1; ToHex brings the
 * parts back into it.
 */
using System.Globalization;

namespace Velmor.Engine;

/// <summary>A colour with parts from 0 to 1, not multiplied by its opacity.</summary>
public record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);
    public static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);
    public static readonly Color Yellow = new(1, 0.92f, 0.016f), Grey = new(0.5f, 0.5f, 0.5f);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color Hex(string text) =>
        TryHex(text, out Color color) ? color : throw new FormatException($"\"{text}\" is no colour.");

    /// <summary>
    /// The "#" may be missing. On failure the result is false and the colour is white, not clear.
    /// </summary>
    public static bool TryHex(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.StartsWith("#")) text = text[1..];
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint bits)) return false;
        // Six digits become opaque: "FF8000" turns into FF8000FF, which gives 1, 0.502, 0 and 1.
        if (text.Length == 6) bits = bits << 8 | 0xFF;
        color = new((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
        return true;
    }

    /// <summary>
    /// The share is not clamped: 1.5 goes half the way again beyond the second colour.
    /// </summary>
    public static Color Lerp(Color from, Color to, float share) => from + (to - from) * share;

    public static Color operator +(Color a, Color b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);
    public static Color operator -(Color a, Color b) => new(a.R - b.R, a.G - b.G, a.B - b.B, a.A - b.A);
    public static Color operator *(Color a, float factor) => new(a.R * factor, a.G * factor, a.B * factor, a.A * factor);
    /// <summary>Tints: every part times the other's.</summary>
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public readonly string ToHex() => string.Create(CultureInfo.InvariantCulture, $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}");

    /// <summary>
    /// Clamping comes first so that the result fits two hex digits; 0.5 gives 127.5, rounded to
    /// 128, which is 80 in hex.
    /// </summary>
    static int Byte(float part) => (int)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}
