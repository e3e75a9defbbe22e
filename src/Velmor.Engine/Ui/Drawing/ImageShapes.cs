namespace Velmor.Engine;

/// <summary>The quads of pictures: plain, stretched between borders, tiled, partly filled.</summary>
static class ImageShapes
{
    public static void Draw(Image image, Sprite? sprite, QuadList quads)
    {
        if (image.Color.A <= 0) return;
        quads.Add(image.Rect.Area, image.Color, image.Kind == ImageKind.Backdrop ? BoardBlur.Source : sprite);
    }
}
