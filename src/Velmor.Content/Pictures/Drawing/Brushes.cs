namespace Velmor.Content.Pictures.Drawing;

/// <summary>Short forms for the paints that every picture needs.</summary>
public static class Brushes
{
    public static SKColor Hex(string color, float alpha = 1) => SKColor.Parse(color).WithAlpha((byte)(alpha * 255));

    public static SKPaint Fill(SKColor color) => new() { Color = color, IsAntialias = true };

    public static SKPaint Line(SKColor color, float width) => new()
    {
        Color = color,
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    /// <summary>A fill that runs from the first colour at <paramref name="top"/> to the last at <paramref name="bottom"/>.</summary>
    public static SKPaint Gradient(float top, float bottom, params SKColor[] colors) => new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, bottom), colors, null, SKShaderTileMode.Clamp),
    };
}
