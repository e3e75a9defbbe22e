/*
 * Draws the logo as layers from back to front: a dark edge, the wooden plate with its grain, a
 * brass inlay and ring, and eight needles on top. Hexagon and Needle both measure from Middle,
 * which is the centre of the square canvas and half its side. Needle draws one upright needle and
 * turns the canvas to point it.
 */
using Velmor.Content.Pictures.Drawing;
using static Velmor.Content.Pictures.Drawing.Brushes;

namespace Velmor.Content.Pictures;

/// <summary>Stands at the beginning of the program: a compass rose let into a hexagon of walnut.</summary>
static class StudioSign
{
    /// <summary>
    /// Changing this moves the centre and resizes the canvas, but the radii and the gradient's
    /// ends, 6 and 154 for a plate of radius 74, are plain numbers that have to follow.
    /// </summary>
    const float Middle = 80;

    public static Picture Picture => new("StudioLogo", 2 * Middle, 2 * Middle, canvas =>
    {
        using SKPath plate = Hexagon(74), inlay = Hexagon(65);
        using SKPaint wood = Gradient(6, 154, Hex("#6A4630"), Hex("#2C1A11")), edge = Line(Hex("#160C07"), 5);
        using SKPaint brass = Line(Hex("#E2AD5C"), 2.2f);
        // The stroke comes before the fill, which covers its inner half, so 2.5 of the 5 remain
        // visible.
        canvas.DrawPath(plate, edge);
        canvas.DrawPath(plate, wood);
        canvas.Save();
        canvas.ClipPath(plate, SKClipOperation.Intersect, antialias: true);
        Materials.Grain(canvas, new(0, 0, 2 * Middle, 2 * Middle), 0.006f, 0.12f, 5, 0.5f);
        canvas.Restore();
        canvas.DrawPath(inlay, brass);
        canvas.DrawCircle(Middle, Middle, 40, brass);
        // The short diagonal needles end inside the ring of 40. The long ones come second so that
        // they lie over them at the centre and reach past the ring.
        for (int i = 0; i < 4; i++) Needle(canvas, 45 + i * 90, 34, 8);
        for (int i = 0; i < 4; i++) Needle(canvas, i * 90, 56, 11);
    });

    /// <summary>One half lies in the light.</summary>
    static void Needle(SKCanvas canvas, float degrees, float length, float width)
    {
        canvas.Save();
        canvas.RotateDegrees(degrees, Middle, Middle);
        // The width is used sideways and upwards: for length 56 and width 11 the corners are (80,
        // 24), (91, 69) and the centre. The light half is its mirror image and turns along with
        // the needle.
        Symbols.Body(canvas, Emblems.Polygon([(Middle, Middle - length), (Middle + width, Middle - width), (Middle, Middle)]), "#C98A3C", "#8A5A22", 1);
        Symbols.Body(canvas, Emblems.Polygon([(Middle, Middle - length), (Middle - width, Middle - width), (Middle, Middle)]), "#FFE9B8", "#E9B968", 1);
        canvas.Restore();
    }

    /// <summary>
    /// Corner 0 has sine 0 and cosine 1, so it lies straight below the centre, at (80, 154) for
    /// radius 74. The hexagon therefore stands on a point.
    /// </summary>
    static SKPath Hexagon(float radius) => Emblems.Polygon(Enumerable.Range(0, 6).Select(corner =>
        (Middle + radius * MathF.Sin(corner * MathF.PI / 3), Middle + radius * MathF.Cos(corner * MathF.PI / 3))));
}
