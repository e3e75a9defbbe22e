/*
 * Places a label's text, draws it and answers where a text cursor belongs. PlaceLetters fills the
 * layout when the text or the room has changed, and drawing and cursor queries go through it
 * first. Normally Draw makes quads straight from the layout; once an effect has asked for Glyphs,
 * it draws that changed copy instead, until the letters are placed anew. Letter pictures depend on
 * the pixels per unit, so both ways renew them when the scale changes.
 */
using System.Runtime.InteropServices;

namespace Velmor.Engine;

/// <summary>A letter that effects may move and colour. Corners are measured from the label's pivot.</summary>
public struct LabelGlyph
{
    /// <summary>Lower left first, clockwise.</summary>
    public Vector2 A, B, C, D;
    /// <summary>
    /// Height of the letter's foot line above the pivot, which stays put when the picture reaches
    /// below it.
    /// </summary>
    public float Baseline;
    public Color ColorA, ColorB, ColorC, ColorD;
    internal object? Source;
    /// <summary>Of the letter, in units.</summary>
    internal float Size;

    /// <summary>The point at these shares of its width and height, however it has been bent.</summary>
    internal readonly Vector2 At(float x, float y) => Vector2.Lerp(Vector2.Lerp(A, D, x), Vector2.Lerp(B, C, x), y);
}

public partial class Label
{
    /// <summary>
    /// Slack in units, so that rounding in the layout does not make a text that just fits count as
    /// too large.
    /// </summary>
    const float Tolerance = 0.01f;

    /// <summary>
    /// One scratch layout shared by all labels: read its result before anything else calls Set on
    /// it.
    /// </summary>
    static readonly TextLayout measure = new();

    readonly TextLayout layout = new();
    readonly List<LabelGlyph> glyphs = [];
    Vector2 placedSize;
    /// <summary>
    /// Preferred sizes below 0 are unknown. pixelsPerUnit is the scale of the last drawing,
    /// glyphsPerUnit the one the pictures in glyphs were made for; they may differ until
    /// ExchangePictures runs.
    /// </summary>
    float foundSize, preferredWidth = -1, preferredHeight = -1, heightForWidth, pixelsPerUnit = 1, glyphsPerUnit = 1;
    /// <summary>
    /// While placed is set, the layout holds for a room of placedSize. With hasEffects, glyphs is
    /// drawn in place of the layout's letters.
    /// </summary>
    bool placed, hasEffects;

    /// <summary>Without line breaks of its own.</summary>
    public float PreferredWidth
    {
        get
        {
            FollowLanguage();
            if (preferredWidth >= 0) return preferredWidth;
            measure.Set(text, Style(LargestSize) with { Wrap = false });
            return preferredWidth = measure.Width;
        }
    }

    /// <summary>At the present width.</summary>
    public float PreferredHeight
    {
        get
        {
            FollowLanguage();
            float width = Rect.Width;
            // A text that does not wrap has the same height at any width, so only a wrapping one
            // must be measured again when the width changes.
            if (preferredHeight >= 0 && (!wrap || heightForWidth == width)) return preferredHeight;
            heightForWidth = width;
            measure.Set(text, Style(LargestSize), width);
            return preferredHeight = measure.Height;
        }
    }

    /// <summary>The visible letters and pictures, for effects. What they change stays until the letters are placed anew.</summary>
    public Span<LabelGlyph> Glyphs
    {
        get
        {
            // Placing comes first, because it resets hasEffects when the layout is renewed; only
            // then is the list filled again. Otherwise further effects build on the earlier
            // changes. The span must not be kept beyond the next filling.
            PlaceLetters();
            if (!hasEffects) FillGlyphs();
            hasEffects = true;
            return CollectionsMarshal.AsSpan(glyphs);
        }
    }

    /// <summary>Places the letters at once and drops what effects have changed.</summary>
    public void LayoutNow()
    {
        placed = false;
        PlaceLetters();
    }

    float LargestSize => autoSize?.Largest ?? size;

    TextStyle Style(float size) => new(font, size, rich, upperCase, align, wrap);

    void PlaceLetters()
    {
        FollowLanguage();
        Vector2 room = Rect.Size;
        // Returning here is what preserves the changes of effects.
        if (placed && room == placedSize) return;
        (placed, placedSize, hasEffects) = (true, room, false);
        foundSize = autoSize is { } limits ? FindSize(limits.Smallest, limits.Largest, room) : size;
        layout.Set(text, Style(foundSize), room.X);
        // Needs the full text laid out first to know its width. Rich text is left alone, since a
        // cut could fall inside its markup.
        if (shortens && !wrap && !rich && layout.Width > room.X + Tolerance) layout.Set(Shortened(room.X), Style(foundSize), room.X);
    }

    /// <summary>As much of the text as there is room for.</summary>
    string Shortened(float room)
    {
        // Bisects between a length taken to fit and one known to be too long, starting with the
        // whole text. Ten characters are tried at 5, then at 2 or 7, and so on.
        int fits = 0, tooLong = text.Length;
        while (tooLong - fits > 1)
        {
            int middle = (fits + tooLong) / 2;
            measure.Set(Beginning(middle), Style(foundSize));
            if (measure.Width <= room) fits = middle;
            else tooLong = middle;
        }
        // If not even one character fits, this is the ellipsis alone, whatever its width.
        return Beginning(fits);

        // Letters outside the usual plane have two halves.
        string Beginning(int length) => text[..(char.IsLowSurrogate(text[length]) ? length - 1 : length)].TrimEnd() + "…";
    }

    float FindSize(float smallest, float largest, Vector2 room)
    {
        const float step = 0.25f;
        // Counts steps of 0.25 above the smallest size: from 10 to 20 the last step is 40 and
        // tooLarge starts at 41. The search relies on larger letters needing more room.
        int fits = 0, tooLarge = (int)MathF.Ceiling((largest - smallest) / step) + 1;
        if (Fits(largest, room)) return largest;
        while (tooLarge - fits > 1)
        {
            int middle = (fits + tooLarge) / 2;
            if (Fits(smallest + middle * step, room)) fits = middle;
            else tooLarge = middle;
        }
        // The smallest size is never tested, so it is also the answer when nothing fits.
        return smallest + fits * step;
    }

    /// <summary>
    /// Leaves its trial in measure, not in layout. A broken word counts as not fitting, or a long
    /// word split over lines would pass at too large a size.
    /// </summary>
    bool Fits(float size, Vector2 room)
    {
        measure.Set(text, Style(size), room.X);
        return measure.Width <= room.X + Tolerance && measure.Height <= room.Y + Tolerance && !measure.HasBrokenWords;
    }

    /// <summary>The upper left corner of the text's room.</summary>
    Vector2 TextCorner
    {
        get
        {
            Area area = Rect.Area;
            // The alignment divided by 3 is the row: 0 top, 1 middle, 2 bottom. A text of 40 in a
            // height of 100 starts 30 below the top in the middle row. A text too tall gives a
            // negative rest and sticks out above.
            return new(area.X, area.Top - (area.Height - layout.Height) * ((int)align / 3) / 2);
        }
    }

    public override void Draw(QuadList quads)
    {
        PlaceLetters();
        if (Color.A <= 0 || layout.Letters.Length == 0) return;
        // Kept for FillGlyphs, which may run outside of drawing, when no quad list is at hand.
        pixelsPerUnit = quads.Pixels.PerUnit;
        // Drawn first so that it lies behind the letters. It follows the layout, not the changes
        // of effects; a glow above 1 adds no opacity.
        if (Glow > 0) DrawLetters(quads, Color with { A = Color.A * Math.Min(Glow, 1) }, glow: true);
        if (!hasEffects)
        {
            DrawLetters(quads, Color, glow: false);
            return;
        }
        if (glyphsPerUnit != pixelsPerUnit) ExchangePictures();
        DrawChanged(quads);
    }

    void DrawLetters(QuadList quads, Color color, bool glow)
    {
        Vector2 corner = TextCorner;
        // By reference, so that GlyphFor can keep the picture it finds in the layout's own letter.
        foreach (ref Letter letter in layout.Letters)
        {
            if (!letter.IsSeen) continue;
            if (letter.Picture != null)
            {
                // Pictures within the text have no glow and keep their own colours; only the
                // opacity is applied.
                Area area = TextReader.PictureArea(letter);
                if (!glow)
                    quads.Add(area with { X = area.X + corner.X, Y = area.Y + corner.Y },
                        Color.White with { A = color.A * (letter.Color?.A ?? 1) }, letter.Picture);
                continue;
            }
            Glyph? glyph = GlyphFor(ref letter, corner, quads.Pixels, glow, out Vector2 place);
            if (glyph is not { Width: > 0 }) continue;
            float unit = 1 / quads.Pixels.PerUnit;
            quads.Add(new(place.X, place.Y, glyph.Width * unit, glyph.Height * unit), ColorOf(letter, color), glyph);
        }
    }

    /// <summary>
    /// A letter's own colour replaces the label's, but the opacities multiply: 0.5 and 0.5 give
    /// 0.25.
    /// </summary>
    static Color ColorOf(in Letter letter, Color color) => letter.Color is { } own ? own with { A = own.A * color.A } : color;

    /// <summary>The letter's picture and where its lower left lies; on whole pixels where the canvas allows it.</summary>
    static Glyph? GlyphFor(ref Letter letter, Vector2 corner, in TextPixels pixels, bool glow, out Vector2 place)
    {
        place = corner + new Vector2(letter.X, letter.Y);
        if (letter.Face == null) return null;
        float size = PixelSize(letter.Size, pixels.PerUnit);
        int shift = 0;
        if (pixels.Snaps)
        {
            // Snapping is done in window pixels, hence the origin is added here and taken off
            // again below.
            Vector2 pen = place * pixels.PerUnit + pixels.Origin;
            // Across, the pen goes to quarter pixels: 10.3 becomes column 10 with shift 1. Floor
            // keeps the shift from 0 to 3 left of zero too: -0.3 becomes column -1 with shift 3.
            // Upwards only whole pixels count.
            float quarters = MathF.Round(pen.X * 4);
            float column = MathF.Floor(quarters / 4);
            shift = (int)(quarters - column * 4);
            place = (new Vector2(column, MathF.Round(pen.Y)) - pixels.Origin) / pixels.PerUnit;
        }
        Glyph? glyph = letter.Shown;
        // A fifth of the letter's size in pixels, at least 2; 40 gives 8. Sharp letters have 0.
        int blur = glow ? Math.Max(2, (int)(size / 5)) : 0;
        if (glyph == null || glyph.Size != size || glyph.Shift != shift || glyph.Blur != blur)
        {
            glyph = letter.Face.Picture(letter.Glyph, size, shift, blur);
            // A glow picture is not kept, or it and the sharp one would push each other out at
            // every drawing.
            if (!glow) letter.Shown = glyph;
        }
        place += new Vector2(glyph.OffsetX, glyph.OffsetY) / pixels.PerUnit;
        return glyph;
    }

    /// <summary>
    /// Rounded to quarter pixels, so that tiny changes of scale share a picture: 13.3 units at 1.5
    /// pixels give 19.95, rounded to 20.
    /// </summary>
    static float PixelSize(float size, float perUnit) => MathF.Max(1, MathF.Round(size * perUnit * 4) / 4);

    void FillGlyphs()
    {
        glyphs.Clear();
        glyphsPerUnit = pixelsPerUnit;
        Vector2 corner = TextCorner;
        // Without snapping, since effects move the letters off whole pixels anyway; Draw exchanges
        // the pictures if this scale turns out to be outdated.
        var pixels = new TextPixels(pixelsPerUnit, false, default);
        foreach (ref Letter letter in layout.Letters)
        {
            if (!letter.IsSeen) continue;
            if (letter.Picture != null)
            {
                Area area = TextReader.PictureArea(letter);
                glyphs.Add(GlyphAt(new Vector2(area.X, area.Y) + corner, area.Size, corner.Y + letter.Y,
                Color.White with { A = Color.A * (letter.Color?.A ?? 1) }, letter.Picture));
            }
            else if (GlyphFor(ref letter, corner, pixels, false, out Vector2 place) is { Width: > 0 } glyph)
                glyphs.Add(GlyphAt(place, new Vector2(glyph.Width, glyph.Height) / pixelsPerUnit, corner.Y + letter.Y, ColorOf(letter, Color), glyph)
                with { Size = letter.Size });
        }
    }

    /// <summary>The window has another size than when effects placed the letters: new pictures keep them sharp.</summary>
    void ExchangePictures()
    {
        float growth = pixelsPerUnit / glyphsPerUnit;
        foreach (ref LabelGlyph glyph in CollectionsMarshal.AsSpan(glyphs))
        {
            // Pictures within the text are no glyphs and stay as they are; so does a letter
            // without a usable new picture.
            if (glyph.Source is not Glyph old || old.InSize(PixelSize(glyph.Size, pixelsPerUnit)) is not { Width: > 0 } fresh) continue;
            // Pictures end at whole pixels, so the new one covers a slightly different part of the letter's surroundings.
            float left = (fresh.OffsetX / growth - old.OffsetX) / old.Width, right = left + fresh.Width / growth / old.Width;
            // Shares of the old picture's box, and they may lie outside 0 to 1. At growth 2, an
            // offset of 1 and a width of 10 replaced by 1 and 19 run from -0.05 to 0.9.
            float bottom = (fresh.OffsetY / growth - old.OffsetY) / old.Height, top = bottom + fresh.Height / growth / old.Height;
            // A copy, because At needs the old corners while the new ones are being written. Lerp
            // does not clamp, so it carries bends on past the edges.
            LabelGlyph before = glyph;
            glyph.A = before.At(left, bottom);
            glyph.B = before.At(left, top);
            glyph.C = before.At(right, top);
            glyph.D = before.At(right, bottom);
            glyph.Source = fresh;
        }
        glyphsPerUnit = pixelsPerUnit;
    }

    static LabelGlyph GlyphAt(Vector2 place, Vector2 size, float baseline, Color color, object source) => new()
    {
        A = place,
        B = place + new Vector2(0, size.Y),
        C = place + size,
        D = place + new Vector2(size.X, 0),
        Baseline = baseline,
        ColorA = color, ColorB = color, ColorC = color, ColorD = color,
        Source = source,
    };

    void DrawChanged(QuadList quads)
    {
        foreach (ref LabelGlyph glyph in CollectionsMarshal.AsSpan(glyphs))
        {
            // This Add returns a bare quad, so the cut must be set here too; its default would be
            // an empty area.
            ref Quad quad = ref quads.Add();
            quad.A = new(glyph.A, 0);
            quad.B = new(glyph.B, 0);
            quad.C = new(glyph.C, 0);
            quad.D = new(glyph.D, 0);
            quad.ColorA = glyph.ColorA;
            quad.ColorB = glyph.ColorB;
            quad.ColorC = glyph.ColorC;
            quad.ColorD = glyph.ColorD;
            (quad.Source, quad.Cut) = (glyph.Source, Area.Whole);
        }
    }

    /// <summary>Where a text cursor before this character stands: its foot, and its height.</summary>
    internal (Vector2 Foot, float Height) CursorAt(int index)
    {
        PlaceLetters();
        Vector2 corner = TextCorner;
        ReadOnlySpan<Letter> all = layout.Letters;
        // Ends at the letter count if the index lies behind the last letter, which LineOf and the
        // cases below allow for.
        int letter = 0;
        while (letter < all.Length && all[letter].Index < index) letter++;
        TextLine line = layout.Lines[LineOf(letter)];
        // Before a letter it is that letter's left edge, at a line's end the right edge of its
        // last letter. An empty line goes by the alignment's column: in a width of 200, column 1
        // gives 100.
        float x = letter < line.End && letter < all.Length ? all[letter].X
            : line.End > line.First ? all[line.End - 1].X + all[line.End - 1].Advance
            : Rect.Width * ((int)align % 3) / 2;
        // Lines are measured downwards from the corner, so the foot is subtracted.
        return (new(corner.X + x, corner.Y - line.Bottom), line.Bottom - line.Top);
    }

    int LineOf(int letter)
    {
        // Finds the last line that starts at or before the letter; of lines with the same start
        // the lower one wins.
        int line = 0;
        while (line + 1 < layout.Lines.Count && layout.Lines[line + 1].First <= letter) line++;
        return line;
    }

    /// <summary>The character whose front edge is nearest to a point, measured from the pivot.</summary>
    internal int IndexAt(Vector2 point)
    {
        PlaceLetters();
        Vector2 place = point - TextCorner;
        // Points above the text fall into the first line, points below it into the last. The
        // height is negated because lines count downwards.
        int at = 0;
        while (at + 1 < layout.Lines.Count && -place.Y > layout.Lines[at].Bottom) at++;
        TextLine line = layout.Lines[at];
        ReadOnlySpan<Letter> all = layout.Letters;
        // The middle of a letter divides: with X 10 and advance 8, places left of 14 give its
        // index. A break ends the search, which keeps the cursor on its line.
        for (int i = line.First; i < line.End; i++)
            if (all[i].IsBreak || place.X < all[i].X + all[i].Advance / 2) return all[i].Index;
        // To the right of a wrapped line the last letter's index is given, since the one after it
        // belongs to the next line. Max covers an empty line; on the last line the cursor goes
        // behind the text.
        return line.End < all.Length ? all[Math.Max(line.First, line.End - 1)].Index : text.Length;
    }
}
