using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>Hands a picture over to the graphics card in portions: a large one as a whole would be felt as a pause.</summary>
sealed class TextureUpload(GraphicsDevice device, PicturePixels pixels)
{
    const int PortionBytes = 256 << 10;

    int level, row;

    public Texture2D Texture { get; } = new(device, pixels.Width, pixels.Height, mipmap: true, SurfaceFormat.Color);

    public static Texture2D Whole(GraphicsDevice device, PicturePixels pixels)
    {
        var upload = new TextureUpload(device, pixels);
        while (!upload.Continue()) { }
        return upload.Texture;
    }

    /// <returns>whether all of it is there</returns>
    public bool Continue()
    {
        int width = Math.Max(1, pixels.Width >> level), height = Math.Max(1, pixels.Height >> level);
        int rows = Math.Clamp(PortionBytes / (width * 4), 1, height - row);
        Texture.SetData(level, new(0, row, width, rows), pixels.Levels[level], row * width * 4, rows * width * 4);
        row += rows;
        if (row == height) (level, row) = (level + 1, 0);
        return level == pixels.Levels.Length;
    }
}
