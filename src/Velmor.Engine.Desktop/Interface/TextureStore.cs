using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using StbImageSharp;

namespace Velmor.Engine.Desktop;

/// <summary>Makes textures out of sprites when they are first drawn.</summary>
sealed class TextureStore(GraphicsDevice device)
{
    /// <summary>Reading more pixels than this would be felt as a pause.</summary>
    const int Large = 200 * 200;
    /// <summary>Milliseconds, so that a panel with many pictures does not hand all of them over in one frame.</summary>
    const double BetweenLarge = 8;

    readonly record struct Pixels(byte[][] Levels, int Width, int Height);

    readonly Texture2D missing = Single(device, 0x80FF00FF), none = Single(device, 0);
    readonly Dictionary<Sprite, Task<Pixels>> reading = [];
    long lastLarge;

    /// <param name="mayWait">the picture is asked for in every frame: a large one is read beside the game and appears a little later</param>
    public Texture2D Of(Sprite sprite, bool mayWait = false)
    {
        if (sprite.Texture is Texture2D { IsDisposed: false } texture) return texture;
        if (mayWait && sprite.PixelWidth * sprite.PixelHeight > Large)
        {
            if (!reading.TryGetValue(sprite, out Task<Pixels>? pixels)) reading[sprite] = pixels = Task.Run(() => Read(sprite));
            if (!pixels.IsCompleted || Stopwatch.GetElapsedTime(lastLarge).TotalMilliseconds < BetweenLarge) return none;
            lastLarge = Stopwatch.GetTimestamp();
        }
        texture = Load(sprite);
        ForgetBindings(device);
        sprite.Texture = texture;
        sprite.Released -= Release;
        sprite.Released += Release;
        return texture;
    }

    /// <summary>A new texture stays bound without the framework noticing. Call after making one, before the next thing is drawn.</summary>
    public static void ForgetBindings(GraphicsDevice device)
    {
        for (int slot = 0; slot < 4; slot++) device.Textures[slot] = null;
    }

    void Release(Sprite sprite)
    {
        if (sprite.Texture is Texture2D texture && texture != missing) texture.Dispose();
    }

    Texture2D Load(Sprite sprite)
    {
        try
        {
            return Make(device, reading.Remove(sprite, out Task<Pixels>? read) ? read.GetAwaiter().GetResult() : Read(sprite));
        }
        catch (Exception error)
        {
            Log.Warning($"The picture \"{sprite.Name}\" cannot be shown: {error.Message}");
            return missing;
        }
    }

    static Pixels Read(Sprite sprite)
    {
        ImageResult image = ImageResult.FromMemory(sprite.ReadBytes(), ColorComponents.RedGreenBlueAlpha);
        MultiplyByAlpha(image.Data);
        return AddSmallerVersions(image.Data, image.Width, image.Height);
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

    /// <summary>With its versions of half the size each, a big picture shown small does not flicker.</summary>
    public static Texture2D WithSmallerVersions(GraphicsDevice device, byte[] pixels, int width, int height) => Make(device, AddSmallerVersions(pixels, width, height));

    static Pixels AddSmallerVersions(byte[] pixels, int width, int height)
    {
        var levels = new List<byte[]> { pixels };
        for ((int w, int h) = (width, height); w > 1 || h > 1; (w, h) = (Math.Max(1, w / 2), Math.Max(1, h / 2))) levels.Add(Halve(levels[^1], w, h));
        return new([.. levels], width, height);
    }

    static Texture2D Make(GraphicsDevice device, Pixels pixels)
    {
        var texture = new Texture2D(device, pixels.Width, pixels.Height, mipmap: true, SurfaceFormat.Color);
        for (int level = 0; level < Math.Min(texture.LevelCount, pixels.Levels.Length); level++) texture.SetData(level, null, pixels.Levels[level], 0, pixels.Levels[level].Length);
        return texture;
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

    public static Texture2D Single(GraphicsDevice device, uint color)
    {
        var texture = new Texture2D(device, 1, 1);
        texture.SetData([color]);
        return texture;
    }
}
