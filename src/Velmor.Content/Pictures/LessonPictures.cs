/*
 * Draws the glowing frames and the arrow of the lessons, which reach the interface bundle by way
 * of MenuPictures. Both frames come from Highlight and differ in area, radius and border.
 */
using Velmor.Content.Pictures.Drawing;
using static Velmor.Content.Pictures.Drawing.Brushes;
using static Velmor.Content.Pictures.Drawing.Materials;

namespace Velmor.Content.Pictures;

/// <summary>What points at things in a lesson.</summary>
static class LessonPictures
{
    public static IEnumerable<Picture> All =>
    [
        new("HighlightRectangle", 64, 64, canvas => Highlight(canvas, new(14, 14, 50, 50), 7), new Border(24)),
        // Stretched as a whole, so its line runs nearer to the edge.
        new("HighlightCircle", 64, 64, canvas => Highlight(canvas, new(9, 9, 55, 55), 23)),
        new("Pointer", 44, 44, Pointer),
    ];

    static void Highlight(SKCanvas canvas, SKRect area, float radius)
    {
        // The stroke is 6 wide and blurred on both sides, so area has to stay well clear of the
        // canvas edge.
        using var glow = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 6,
            Color = Hex("#FFB52E", 0.85f),
            ImageFilter = SKImageFilter.CreateBlur(4.2f, 4.2f),
        };
        canvas.DrawRoundRect(area, radius, radius, glow);
        // The second pass lies over the first and makes the blurred glow denser.
        canvas.DrawRoundRect(area, radius, radius, glow);
        Outline(canvas, area, radius, Hex("#3A2216", 0.8f), 3.2f);
        // Narrower than the dark line below it, so 0.65 of dark remains on both sides.
        Outline(canvas, area, radius, Hex("#FFE9B8"), 1.9f);
    }

    static void Pointer(SKCanvas canvas)
    {
        using SKPath arrow = SKPath.ParseSvgPathData("M16 4 H28 V20 H37 L22 38 L7 20 H16 Z");
        using var shadow = new SKPaint { IsAntialias = true, ImageFilter = SKImageFilter.CreateDropShadowOnly(0, 1.5f, 1.8f, 1.8f, SKColors.Black) };
        using SKPaint body = Gradient(4, 38, Hex("#E8584A"), Hex("#A3201F")), rim = Line(Hex("#FFE2A6"), 2.2f), edge = Line(Hex("#3A1410"), 4.6f);
        // The order matters: the body covers the inner half of the wide dark edge, and the rim
        // then runs along the outline. Outside the rim 1.2 of dark remains, half of 4.6 less half
        // of 2.2.
        canvas.DrawPath(arrow, shadow);
        canvas.DrawPath(arrow, edge);
        canvas.DrawPath(arrow, body);
        canvas.DrawPath(arrow, rim);
    }
}
