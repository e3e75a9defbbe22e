/*
 * Copies the back buffer into memory, makes it opaque and encodes it as a PNG through a temporary
 * texture on the same device.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

static class PictureFile
{
    /// <summary>Writes what the window shows as a PNG file.</summary>
    public static void Save(GraphicsDevice device, string file)
    {
        int width = device.PresentationParameters.BackBufferWidth, height = device.PresentationParameters.BackBufferHeight;
        // Four bytes a pixel, opacity last: 1280 by 720 needs 3,686,400 bytes.
        var pixels = new byte[width * height * 4];
        device.GetBackBufferData(pixels);
        for (int i = 3; i < pixels.Length; i += 4) pixels[i] = 255;   // the window's own opacity means nothing
        using var texture = new Texture2D(device, width, height);
        texture.SetData(pixels);
        string full = Path.GetFullPath(file);
        // A bare name like "a.png" has no folder part; the full path supplies one, and File.Create
        // would fail in a missing folder.
        Directory.CreateDirectory(Path.GetDirectoryName(full)!);
        using FileStream stream = File.Create(full);
        texture.SaveAsPng(stream, width, height);
    }
}
