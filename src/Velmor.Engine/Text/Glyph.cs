namespace Velmor.Engine;

/// <summary>One letter picture of a font at a size in pixels. The same letter is always the same object.</summary>
public sealed class Glyph
{
    readonly FontFace face;

    internal Glyph(FontFace face, int index, float size, int shift, int blur)
    {
        this.face = face;
        Index = index;
        Size = size;
        Shift = shift;
        Blur = blur;
    }

    internal int Index { get; }
    internal int Shift { get; }
    /// <summary>In pixels.</summary>
    public float Size { get; }
    /// <summary>How far the edge is blurred, in pixels; 0 for letters, more for the light behind them.</summary>
    public int Blur { get; }
    /// <summary>Size of the picture in pixels; 0 for spaces.</summary>
    public int Width { get; internal set; }
    public int Height { get; internal set; }
    /// <summary>Where the picture's lower left lies, seen from the pen on the baseline, in pixels.</summary>
    internal int OffsetX, OffsetY;

    internal Glyph InSize(float size) => face.Picture(Index, size, Shift, Blur);

    /// <summary>What the back end keeps for this letter: its place in an atlas.</summary>
    public object? Texture { get; set; }

    /// <summary>Draws the letter: one byte of coverage a pixel, top row first. Its outermost pixels are empty.</summary>
    public byte[] Rasterize()
    {
        byte[] coverage = new byte[Width * Height];
        if (coverage.Length == 0) return coverage;
        face.Rasterize(this, coverage);
        // Two rounds of averages come close to a soft round edge.
        for (int round = 0; Blur > 0 && round < 2; round++)
        {
            Soften(coverage, Width, 1, Height, Width);
            Soften(coverage, Height, Width, Width, 1);
        }
        return coverage;
    }

    /// <summary>Averages along lines of <paramref name="length"/> pixels that lie <paramref name="step"/> apart.</summary>
    void Soften(byte[] pixels, int length, int step, int lines, int lineStep)
    {
        int reach = Math.Max(1, Blur / 2);
        Span<byte> line = length <= 1024 ? stackalloc byte[length] : new byte[length];
        for (int start = 0; start < lines * lineStep; start += lineStep)
        {
            for (int i = 0; i < length; i++) line[i] = pixels[start + i * step];
            int sum = 0;
            for (int i = -reach; i < length; i++)
            {
                if (i + reach < length) sum += line[i + reach];
                if (i - reach - 1 >= 0) sum -= line[i - reach - 1];
                if (i >= 0) pixels[start + i * step] = (byte)(sum / (2 * reach + 1));
            }
        }
    }
}
