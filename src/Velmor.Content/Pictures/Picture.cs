namespace Velmor.Content.Pictures;

/// <summary>A picture by name. It is drawn in interface units and written at double size, so that it stays sharp.</summary>
/// <param name="Border">widths that a stretched picture keeps: left, top, right, bottom, in interface units</param>
public sealed record Picture(string Name, float Width, float Height, Action<SKCanvas> Draw, Border? Border = null, float Scale = 2)
{
    public byte[] ToPng()
    {
        var info = new SKImageInfo((int)MathF.Ceiling(Width * Scale), (int)MathF.Ceiling(Height * Scale), SKColorType.Rgba8888, SKAlphaType.Premul);
        using SKSurface surface = SKSurface.Create(info) ?? throw new InvalidDataException($"The picture {Name} has no size.");
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.Scale(Scale);
        Draw(surface.Canvas);
        using SKImage image = surface.Snapshot();
        using SKData data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}

public readonly record struct Border(float Left, float Top, float Right, float Bottom)
{
    public Border(float all) : this(all, all, all, all) { }
}
