using StbImageSharp;

namespace Velmor.Engine.Desktop;

/// <summary>
/// A picture as the graphics card takes it: colours multiplied by their opacity, and with versions of half the size each,
/// so that a big picture shown small does not flicker.
/// </summary>
sealed record PicturePixels(byte[][] Levels, int Width, int Height)
{
    /// <summary>May be called from any thread.</summary>
    public static PicturePixels Read(Sprite sprite)
    {
        ImageResult image = ImageResult.FromMemory(sprite.ReadBytes(), ColorComponents.RedGreenBlueAlpha);
        MultiplyByAlpha(image.Data);
        return WithSmallerVersions(image.Data, image.Width, image.Height);
    }

    public static PicturePixels WithSmallerVersions(byte[] pixels, int width, int height)
    {
        var levels = new List<byte[]> { pixels };
        for ((int w, int h) = (width, height); w > 1 || h > 1; (w, h) = (Math.Max(1, w / 2), Math.Max(1, h / 2))) levels.Add(Halve(levels[^1], w, h));
        return new([.. levels], width, height);
    }

    static void MultiplyByAlpha(byte[] pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            if (alpha == 255) continue;
            pixels[i] = (byte)((pixels[i] * alpha + 127) / 255);
            pixels[i + 1] = (byte)((pixels[i + 1] * alpha + 127) / 255);
            pixels[i + 2] = (byte)((pixels[i + 2] * alpha + 127) / 255);
        }
    }

    static byte[] Halve(byte[] pixels, int width, int height)
    {
        int newWidth = Math.Max(1, width / 2), newHeight = Math.Max(1, height / 2);
        int right = width > 1 ? 4 : 0, below = height > 1 ? width * 4 : 0;
        var half = new byte[newWidth * newHeight * 4];
        int to = 0;
        for (int y = 0; y < newHeight; y++)
        {
            int from = y * 2 * width * 4;
            for (int x = 0; x < newWidth; x++, from += 8)
                for (int part = from; part < from + 4; part++)
                    half[to++] = (byte)((pixels[part] + pixels[part + right] + pixels[part + below] + pixels[part + right + below] + 2) / 4);
        }
        return half;
    }
}
