/*
 * Builds the font tables in memory and joins them into one file. Write puts the glyphs in letter
 * order, and that order is the glyph number everywhere: the outlines, their offsets, the widths
 * and the character map must all follow it. Assemble then lays the tables out behind a directory
 * and patches the checksum of the whole file into the head table last. Coordinates are expected to
 * be whole numbers already, as Contours delivers them.
 */
using System.Buffers.Binary;
using System.Text;

namespace Velmor.Content.Fonts;

/// <param name="Contours">closed polygons in font units, y up</param>
public sealed record GlyphOutline(char Letter, int Advance, List<List<SKPoint>> Contours);

/// <summary>Writes a TrueType file with straight outlines: all that the game's text drawing reads.</summary>
public static class TrueTypeWriter
{
    /// <summary>
    /// Needs at least one glyph, since Metrics2 reads the first real letter at index 1.
    /// </summary>
    public static byte[] Write(string name, IReadOnlyList<GlyphOutline> glyphs, int unitsPerEm, int ascent, int descent, int lineGap)
    {
        // Glyph 0 stands for letters that the font lacks.
        GlyphOutline[] all = [new('\0', unitsPerEm / 2, []), .. glyphs.OrderBy(glyph => glyph.Letter)];
        byte[][] outlines = [.. all.Select(Outline)];
        SKRectI[] boxes = [.. all.Select(Box)];
        // With y up, a box's Top holds the lowest y and its Bottom the highest. Empty glyphs have
        // a box of zeros, so these extremes always take in 0.
        int left = boxes.Min(box => box.Left), bottom = boxes.Min(box => box.Top), right = boxes.Max(box => box.Right), top = boxes.Max(box => box.Bottom);

        // Ordinal order puts "OS/2" before the lower-case tags. The directory has to be sorted
        // this way, and Assemble relies on the same order when it looks for head.
        var tables = new SortedDictionary<string, byte[]>(StringComparer.Ordinal)
        {
            ["OS/2"] = Metrics2(all, ascent, descent, lineGap),
            ["cmap"] = Characters(all),
            ["glyf"] = [.. outlines.SelectMany(outline => outline)],
            ["head"] = Table(w =>
            {
                w.Long(0x00010000);
                w.Long(0x00010000);
                // Stays 0 while the checksums are taken; Assemble overwrites it at the end.
                w.Long(0);
                w.Long(0x5F0F3CF5);
                w.Short(0x000B);
                w.Short(unitsPerEm);
                // These four zeros fill the two dates, so equal input gives equal bytes.
                w.Long(0);
                w.Long(0);
                w.Long(0);
                w.Long(0);
                w.Short(left);
                w.Short(bottom);
                w.Short(right);
                w.Short(top);
                w.Short(0);
                w.Short(8);
                w.Short(2);
                // Announces offsets of four bytes in loca, which is why that table is written with
                // Long; change both or neither.
                w.Short(1);
                w.Short(0);
            }),
            ["hhea"] = Table(w =>
            {
                w.Long(0x00010000);
                w.Short(ascent);
                w.Short(descent);
                w.Short(lineGap);
                w.Short(all.Max(glyph => glyph.Advance));
                w.Short(left);
                w.Short(0);
                w.Short(right);
                w.Short(1);
                w.Zeros(14);
                // Has to equal the number of width and bearing pairs in hmtx, which writes one for
                // each glyph.
                w.Short(all.Length);
            }),
            ["hmtx"] = Table(w => { for (int i = 0; i < all.Length; i++) { w.Short(all[i].Advance); w.Short(boxes[i].Left); } }),
            ["loca"] = Table(w => { int offset = 0; w.Long(0); foreach (byte[] outline in outlines) w.Long(offset += outline.Length); }),
            ["maxp"] = Table(w =>
            {
                w.Long(0x00010000);
                w.Short(all.Length);
                w.Short(all.Max(glyph => glyph.Contours.Sum(contour => contour.Count)));
                w.Short(all.Max(glyph => glyph.Contours.Count));
                // Glyphs are never composed of others here and carry no instructions, so the
                // limits for those stay 0.
                w.Zeros(4);
                w.Short(2);
                w.Zeros(16);
            }),
            ["name"] = Names(name),
            ["post"] = Table(w => { w.Long(0x00030000); w.Zeros(28); }),
        };
        return Assemble(tables);
    }

    static byte[] Assemble(SortedDictionary<string, byte[]> tables)
    {
        // The search fields come from the largest power of two that fits: 10 tables give power 3,
        // then 16 << 3 = 128 and 160 - 128 = 32. Contents begin behind the directory, at 12 + 160
        // = 172.
        int power = (int)Math.Log2(tables.Count), offset = 12 + 16 * tables.Count;
        byte[] file = Table(w =>
        {
            w.Long(0x00010000);
            w.Short(tables.Count);
            w.Short(16 << power);
            w.Short(power);
            w.Short(16 * tables.Count - (16 << power));
            foreach ((string tag, byte[] content) in tables)
            {
                w.Text(tag);
                w.Long((int)Sum(content));
                w.Long(offset);
                // The directory gets the true length, while the offset moves on by the padded one,
                // so that each table starts at a multiple of four.
                w.Long(content.Length);
                offset += Padded(content.Length);
            }
            foreach (byte[] content in tables.Values)
            {
                w.Bytes(content);
                w.Zeros(Padded(content.Length) - content.Length);
            }
        });
        // Finds head by the same order and padding as the loop above. The field to patch lies 8
        // bytes in, behind two Longs.
        int head = 12 + 16 * tables.Count + tables.TakeWhile(table => table.Key != "head").Sum(table => Padded(table.Value.Length));
        // Must come last: it depends on every other byte, and any later change to the file would
        // make it wrong. The subtraction may wrap round.
        BinaryPrimitives.WriteUInt32BigEndian(file.AsSpan(head + 8), 0xB1B0AFBA - Sum(file));
        return file;
    }

    static byte[] Outline(GlyphOutline glyph)
    {
        // No bytes at all: two equal offsets in loca then mark a glyph without a shape, such as a
        // space.
        if (glyph.Contours.Count == 0) return [];
        SKRectI box = Box(glyph);
        byte[] outline = Table(w =>
        {
            w.Short(glyph.Contours.Count);
            w.Short(box.Left);
            w.Short(box.Top);
            w.Short(box.Right);
            w.Short(box.Bottom);
            // Starting at -1 gives the index of each contour's last point: contours of 4 and 3
            // points write 3 and 6.
            int last = -1;
            foreach (List<SKPoint> contour in glyph.Contours) w.Short(last += contour.Count);
            w.Short(0);
            SKPoint[] points = [.. glyph.Contours.SelectMany(contour => contour)];
            w.Bytes([.. points.Select(_ => (byte)1)]);   // every point lies on the outline, both distances are written in full
            // Distances run on across contours, so the first point of one is measured from the
            // last point of the one before. Fractions would be cut off at each step and add up to
            // a drift.
            for (int i = 0; i < points.Length; i++) w.Short((int)(points[i].X - (i > 0 ? points[i - 1].X : 0)));
            for (int i = 0; i < points.Length; i++) w.Short((int)(points[i].Y - (i > 0 ? points[i - 1].Y : 0)));
        });
        // Padding here keeps the offsets in loca at multiples of four, as they are summed from
        // these lengths.
        Array.Resize(ref outline, Padded(outline.Length));
        return outline;
    }

    static SKRectI Box(GlyphOutline glyph)
    {
        if (glyph.Contours.Count == 0) return default;
        SKPoint[] points = [.. glyph.Contours.SelectMany(contour => contour)];
        return new((int)points.Min(p => p.X), (int)points.Min(p => p.Y), (int)points.Max(p => p.X), (int)points.Max(p => p.Y));
    }

    static byte[] Characters(GlyphOutline[] glyphs) => Table(w =>
    {
        // One segment a letter: the alphabet is small, and the format wants them ordered.
        int segments = glyphs.Length, power = (int)Math.Log2(segments);
        w.Short(0);
        w.Short(1);
        w.Short(3);
        w.Short(1);
        w.Long(12);
        w.Short(4);
        // 14 bytes of header, 2 between the end and start codes, and four values of 2 bytes for
        // each segment.
        w.Short(16 + 8 * segments);
        w.Short(0);
        w.Short(2 * segments);
        w.Short(2 << power);
        w.Short(power);
        w.Short(2 * segments - (2 << power));
        foreach (GlyphOutline glyph in glyphs.Skip(1)) w.Short(glyph.Letter);
        w.Short(0xFFFF);
        w.Short(0);
        foreach (GlyphOutline glyph in glyphs.Skip(1)) w.Short(glyph.Letter);
        w.Short(0xFFFF);
        // Added to the letter modulo 65536 this gives the glyph number: 'A' (65) as glyph 1 stores
        // -64. The closing segment's 1 turns 0xFFFF into 0, the glyph for missing letters.
        for (int i = 1; i < glyphs.Length; i++) w.Short(i - glyphs[i].Letter);
        w.Short(1);
        w.Zeros(2 * segments);
    });

    static byte[] Names(string name) => Table(w =>
    {
        (int Id, string Text)[] names = [(1, name), (2, "Regular"), (4, name), (6, name.Replace(" ", ""))];
        w.Short(0);
        w.Short(names.Length);
        // Where the texts begin: behind 6 bytes of header and 12 for each record, 54 for four
        // names. Lengths and offsets count bytes, two for each UTF-16 unit, and the texts must
        // follow in record order.
        w.Short(6 + 12 * names.Length);
        int offset = 0;
        foreach ((int id, string text) in names)
        {
            w.Short(3);
            w.Short(1);
            w.Short(0x0409);
            w.Short(id);
            w.Short(2 * text.Length);
            w.Short(offset);
            offset += 2 * text.Length;
        }
        foreach ((_, string text) in names) w.Bytes(Encoding.BigEndianUnicode.GetBytes(text));
    });

    static byte[] Metrics2(GlyphOutline[] glyphs, int ascent, int descent, int lineGap) => Table(w =>
    {
        w.Short(4);
        w.Short((int)glyphs.Average(glyph => glyph.Advance));
        w.Short(400);
        w.Short(5);
        w.Zeros(2 + 20 + 2 + 10 + 16);
        w.Text("VLMR");
        w.Short(0x0040);
        w.Short(glyphs[1].Letter);
        w.Short(glyphs[^1].Letter);
        w.Short(ascent);
        w.Short(descent);
        w.Short(lineGap);
        w.Short(ascent);
        // This field counts downwards as positive, so a descent of -120 is written as 120.
        w.Short(-descent);
        w.Zeros(8);
        // Heights of small and full capitals, matching HeadlineFont: 100 steps of 7 units are 700,
        // and 0.8 of that is 560. They are fixed here and do not follow its constants.
        w.Short(560);
        w.Short(700);
        w.Zeros(6);
    });

    /// <summary>
    /// Rounds up to a multiple of four: 5 becomes 8, while 0 and 8 stay.
    /// </summary>
    static int Padded(int length) => (length + 3) & ~3;

    static uint Sum(byte[] content)
    {
        uint sum = 0;
        // Adds the bytes as big-endian words of four, wrapping round. A short last word counts as
        // filled with zeros, so padding does not change the sum.
        for (int i = 0; i < content.Length; i++) sum += (uint)content[i] << (24 - 8 * (i % 4));
        return sum;
    }

    static byte[] Table(Action<BigEndianWriter> write)
    {
        var writer = new BigEndianWriter();
        write(writer);
        return writer.ToArray();
    }

    sealed class BigEndianWriter
    {
        readonly MemoryStream stream = new();

        /// <summary>
        /// Keeps the low 16 bits, so signed and unsigned values share this method: -1 and 0xFFFF
        /// give the same bytes.
        /// </summary>
        public void Short(int value) => Bytes([(byte)(value >> 8), (byte)value]);
        public void Long(int value) { Short(value >> 16); Short(value); }
        public void Text(string text) => Bytes(Encoding.ASCII.GetBytes(text));
        public void Zeros(int count) => Bytes(new byte[count]);
        public void Bytes(byte[] bytes) => stream.Write(bytes);
        public byte[] ToArray() => stream.ToArray();
    }
}
