using System.Buffers.Binary;
using static StbTrueTypeSharp.StbTrueType;

namespace Velmor.Engine;

/// <summary>One font file. Measures are shares of the size, so that a text breaks the same at every window size.</summary>
sealed unsafe class FontFace
{
    const int QuickGlyphs = 0x500;
    const int HeadBytes = 12, TableBytes = 16;

    readonly stbtt_fontinfo info;
    readonly (int Glyph, float Advance)[] quick = new (int, float)[QuickGlyphs];
    readonly Dictionary<int, (int Glyph, float Advance)> others = [];
    readonly Dictionary<(int Glyph, float Size, int Shift, int Blur), Glyph> pictures = [];
    readonly float unit;

    FontFace(stbtt_fontinfo info, (float Ascent, float Descent)? height)
    {
        this.info = info;
        unit = stbtt_ScaleForMappingEmToPixels(info, 1);
        int ascent, descent, gap;
        stbtt_GetFontVMetrics(info, &ascent, &descent, &gap);
        (Ascent, Descent) = height ?? (ascent * unit, -descent * unit);
        for (int i = 0; i < quick.Length; i++) quick[i] = Measure(i);
    }

    /// <summary>Above and below the baseline, both positive.</summary>
    public float Ascent { get; }
    public float Descent { get; }

    /// <exception cref="InvalidDataException">The file is no font or a damaged one.</exception>
    /// <param name="index">in a file with several faces</param>
    /// <param name="height">of its lines, in place of what the file says</param>
    public static FontFace Read(string path, int index = 0, (float Ascent, float Descent)? height = null)
    {
        byte[] file = File.ReadAllBytes(path);
        int start = -1;
        if (file.Length > HeadBytes)
            fixed (byte* bytes = file) start = stbtt_GetFontOffsetForIndex(bytes, index);
        if (start < 0 || !HasAllTables(file, start) || CreateFont(file, start) is not { } info) throw new InvalidDataException("it is no font or damaged");
        return new FontFace(info, height);
    }

    /// <summary>Which face of a file bears this word in its name: "SC" in "Noto Sans CJK SC". The first if none does.</summary>
    public static int IndexOf(string path, string word)
    {
        const int Microsoft = 3, Unicode = 1, English = 0x409, Family = 1;
        if (!path.EndsWith(".ttc", StringComparison.OrdinalIgnoreCase)) return 0;
        byte[] file = File.ReadAllBytes(path);
        if (file.Length <= HeadBytes) return 0;
        fixed (byte* bytes = file)
        {
            int faces = stbtt_GetNumberOfFonts(bytes);
            for (int i = 0; i < faces; i++)
            {
                int start = stbtt_GetFontOffsetForIndex(bytes, i), length;
                if (start < 0 || !HasAllTables(file, start) || CreateFont(file, start) is not { } info) continue;
                sbyte* name = stbtt_GetFontNameString(info, &length, Microsoft, Unicode, English, Family);
                if (name != null && System.Text.Encoding.BigEndianUnicode.GetString((byte*)name, length).Split(' ').Contains(word)) return i;
            }
        }
        return 0;
    }

    /// <summary>The font library trusts the places that the file names: beyond its end it would read foreign memory.</summary>
    static bool HasAllTables(ReadOnlySpan<byte> file, int start)
    {
        if (start + HeadBytes > file.Length) return false;
        int tables = BinaryPrimitives.ReadUInt16BigEndian(file[(start + 4)..]);
        if (start + HeadBytes + tables * TableBytes > file.Length) return false;
        for (int i = 0; i < tables; i++)
        {
            ReadOnlySpan<byte> table = file.Slice(start + HeadBytes + i * TableBytes, TableBytes);
            if (BinaryPrimitives.ReadUInt32BigEndian(table[8..]) + (long)BinaryPrimitives.ReadUInt32BigEndian(table[12..]) > file.Length) return false;
        }
        return true;
    }

    (int, float) Measure(int codePoint)
    {
        int glyph = stbtt_FindGlyphIndex(info, codePoint), advance, bearing;
        if (glyph == 0) return default;
        stbtt_GetGlyphHMetrics(info, glyph, &advance, &bearing);
        return (glyph, advance * unit);
    }

    /// <summary>The letter's number in this file, 0 if it has none, and how far the pen moves on.</summary>
    public (int Glyph, float Advance) Find(int codePoint)
    {
        if ((uint)codePoint < QuickGlyphs) return quick[codePoint];
        if (!others.TryGetValue(codePoint, out (int, float) found)) others[codePoint] = found = Measure(codePoint);
        return found;
    }

    /// <param name="size">in pixels</param>
    /// <param name="shift">how far the pen stands to the right of its pixel, in quarters</param>
    public Glyph Picture(int glyph, float size, int shift, int blur)
    {
        if (pictures.TryGetValue((glyph, size, shift, blur), out Glyph? known)) return known;
        int left, top, right, bottom;
        float scale = unit * size;
        stbtt_GetGlyphBitmapBoxSubpixel(info, glyph, scale, scale, shift / 4f, 0, &left, &top, &right, &bottom);
        var picture = new Glyph(this, glyph, size, shift, blur);
        if (right > left && bottom > top)
        {
            // An empty edge keeps neighbours in the atlas out of letters that are turned or stretched.
            int edge = 1 + blur;
            (picture.Width, picture.Height) = (right - left + 2 * edge, bottom - top + 2 * edge);
            (picture.OffsetX, picture.OffsetY) = (left - edge, -bottom - edge);
        }
        return pictures[(glyph, size, shift, blur)] = picture;
    }

    public void Rasterize(Glyph picture, Span<byte> coverage)
    {
        int edge = 1 + picture.Blur, width = picture.Width;
        float scale = unit * picture.Size;
        fixed (byte* pixels = coverage)
        {
            stbtt_MakeGlyphBitmapSubpixel(info, pixels + edge * width + edge, width - 2 * edge, picture.Height - 2 * edge, width,
                scale, scale, picture.Shift / 4f, 0, picture.Index);
        }
    }
}
