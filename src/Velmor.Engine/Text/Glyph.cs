namespace Velmor.Engine;

/// <summary>One letter picture of a font at a size in pixels. The same letter is always the same object.</summary>
public sealed class Glyph
{
    internal Glyph(int codePoint, float size, float blur) => (CodePoint, Size, Blur) = (codePoint, size, blur);

    public int CodePoint { get; }
    /// <summary>In pixels.</summary>
    public float Size { get; }
    /// <summary>How far the edge is blurred, in pixels; 0 for letters, more for the glow behind them.</summary>
    public float Blur { get; }
    /// <summary>Size of the picture in pixels; 0 for spaces.</summary>
    public int Width { get; internal set; }
    public int Height { get; internal set; }
    /// <summary>Where the picture's lower left lies, seen from the pen on the baseline, in pixels.</summary>
    public int OffsetX { get; internal set; }
    public int OffsetY { get; internal set; }

    /// <summary>What the back end keeps for this letter: its place in an atlas.</summary>
    public object? Texture { get; set; }

    /// <summary>Draws the letter: one byte of coverage a pixel, top row first.</summary>
    public byte[] Rasterize() => new byte[Width * Height];
}
