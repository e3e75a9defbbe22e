/*
 * Paints the surfaces and edges of frames from rectangles with rounded corners. Walnut and
 * Parchment clip through Inside, lay a vertical gradient and then call Grain, which blends noise
 * with the pixels already there and so has to come after the fill. Shadow, BrassLine and Outline
 * each draw one rounded rectangle, and the caller's order of calls decides what covers what. The
 * grey filter is the only shared state and is not changed after it is made.
 */
using static Velmor.Content.Pictures.Drawing.Brushes;

namespace Velmor.Content.Pictures.Drawing;

/// <summary>Walnut, brass and parchment, of which all frames are made.</summary>
public static class Materials
{
    // The noise of the drawing library is coloured.
    static readonly SKColorFilter grey = SKColorFilter.CreateColorMatrix(
    [
        0.33f, 0.33f, 0.33f, 0, 0,
        0.33f, 0.33f, 0.33f, 0, 0,
        0.33f, 0.33f, 0.33f, 0, 0,
        0, 0, 0, 0, 1,
    ]);

    /// <summary>Varies what is already drawn, lighter and darker.</summary>
    public static void Grain(SKCanvas canvas, SKRect area, float alongX, float alongY, int seed, float strength)
    {
        // Soft light leaves the base as it is under middle grey, lightens it under paler noise and
        // darkens it under darker noise. The filter gives the three channels one value, so the
        // noise does not tint the base.
        using var paint = new SKPaint
        {
            Shader = SKShader.CreatePerlinNoiseFractalNoise(alongX, alongY, 4, seed),
            BlendMode = SKBlendMode.SoftLight,
            ColorFilter = grey,
            Color = SKColors.White.WithAlpha((byte)(strength * 255)),
        };
        canvas.DrawRect(area, paint);
    }

    /// <summary>Everything that <paramref name="draw"/> draws stays inside the rounded rectangle.</summary>
    public static void Inside(SKCanvas canvas, SKRect area, float radius, Action draw)
    {
        // A clip can only shrink, so without Save and Restore all later drawing would be cut to
        // this rectangle too.
        canvas.Save();
        using var shape = new SKRoundRect(area, radius);
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, antialias: true);
        draw();
        canvas.Restore();
    }

    public static void Shadow(SKCanvas canvas, SKRect area, float radius, float softness, float drop, float strength)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.Black.WithAlpha((byte)(strength * 255)),
            ImageFilter = SKImageFilter.CreateBlur(softness, softness),
        };
        // SKRect is a struct, so this moves the method's own copy and not the caller's rectangle.
        area.Offset(0, drop);
        canvas.DrawRoundRect(area, radius, radius, paint);
    }

    public static void Walnut(SKCanvas canvas, SKRect area, float radius, int seed) => Inside(canvas, area, radius, () =>
    {
        using SKPaint wood = Gradient(area.Top, area.Bottom, Hex("#4D3121"), Hex("#2C1A11"));
        canvas.DrawRect(area, wood);
        // The low frequency along x and the high one along y stretch the noise into level streaks,
        // about 125 long (1 / 0.008) and 5 high (1 / 0.21).
        Grain(canvas, area, 0.008f, 0.21f, seed, 0.6f);
    });

    public static void Parchment(SKCanvas canvas, SKRect area, float radius, string top, string bottom) => Inside(canvas, area, radius, () =>
    {
        using SKPaint paper = Gradient(area.Top, area.Bottom, Hex(top), Hex(bottom));
        canvas.DrawRect(area, paper);
        Grain(canvas, area, 0.027f, 0.04f, 3, 0.24f);
    });

    /// <summary>A brass line that catches the light here and there.</summary>
    public static void BrassLine(SKCanvas canvas, SKRect area, float radius, float width)
    {
        // The gradient slants and ends at 60% of the width; beyond that, Mirror runs the four
        // colours backwards, so bright spots come again along the line.
        using var brass = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            Shader = SKShader.CreateLinearGradient(new(area.Left, area.Top), new(area.Left + area.Width * 0.6f, area.Bottom),
                [Hex("#F0C67C"), Hex("#9A6528"), Hex("#E2AD5C"), Hex("#7D4F1F")], null, SKShaderTileMode.Mirror),
        };
        canvas.DrawRoundRect(area, radius, radius, brass);
    }

    public static void Outline(SKCanvas canvas, SKRect area, float radius, SKColor color, float width)
    {
        using SKPaint line = Line(color, width);
        canvas.DrawRoundRect(area, radius, radius, line);
    }

    /// <summary>
    /// A negative value widens the rectangle. Keep it under half of the shorter side: 6 on a width
    /// of 10 puts the left edge at 6 and the right at 4.
    /// </summary>
    public static SKRect Inset(SKRect area, float by) => new(area.Left + by, area.Top + by, area.Right - by, area.Bottom - by);
}
