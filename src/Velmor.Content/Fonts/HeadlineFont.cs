namespace Velmor.Content.Fonts;

/// <summary>
/// The headline face. Its letters are single strokes; the pen runs over a squeezed copy of them that is stretched back
/// afterwards, which gives thick stems and thin bars. Small letters are small capitals.
/// </summary>
public static class HeadlineFont
{
    const float Contrast = 1.75f, Pen = 9.2f, Tracking = 13;
    /// <summary>Turkish has an i with and one without a dot; everybody else's small capital has none. The text reader asks for this one.</summary>
    const char DottedSmallI = '\uE069';
    const float UnitsPerStep = 7, SmallCapital = 0.8f;

    public static byte[] Build()
    {
        var glyphs = new List<GlyphOutline>();
        foreach ((char letter, (float width, string strokes)) in HeadlineLetters.All)
        {
            glyphs.Add(Outline(letter, width, strokes, 1));
            if (SmallOf(letter) is { } small) glyphs.Add(Outline(small, width, strokes, SmallCapital));
        }
        (float stem, string way) = HeadlineLetters.All['I'];
        glyphs.Add(Outline('ı', stem, way, SmallCapital));
        return TrueTypeWriter.Write("Velmor Headline", glyphs, unitsPerEm: 1000, ascent: 800, descent: -120, lineGap: 30);
    }

    static char? SmallOf(char letter) => letter switch
    {
        'İ' => DottedSmallI,
        'ẞ' => 'ß',
        _ when char.IsUpper(letter) => char.ToLowerInvariant(letter),
        _ => null,
    };

    static GlyphOutline Outline(char letter, float width, string strokes, float size)
    {
        float scale = UnitsPerStep * size;
        int advance = (int)MathF.Round((width + Tracking) * scale);
        if (strokes == "") return new(letter, advance, []);

        using SKPath way = SKPath.ParseSvgPathData(strokes);
        way.Transform(SKMatrix.CreateScale(1 / Contrast, 1));
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = Pen,
            StrokeCap = SKStrokeCap.Butt,
            StrokeJoin = SKStrokeJoin.Miter,
            StrokeMiter = 3,
        };
        using SKPath drawn = pen.GetFillPath(way);
        drawn.Transform(SKMatrix.CreateScale(Contrast * scale, -scale).PostConcat(SKMatrix.CreateTranslation(Tracking / 2 * scale, 100 * scale)));
        using SKPath merged = drawn.Simplify();
        return new(letter, advance, Contours.Of(merged));
    }
}
