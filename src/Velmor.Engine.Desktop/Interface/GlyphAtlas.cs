using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>Packs letter pictures into a few big textures, in rows, so that a whole page of text is one draw call.</summary>
sealed class GlyphAtlas
{
    const int PageSize = 1024, MostPages = 6;

    readonly GraphicsDevice device;
    readonly List<Page> pages = [];
    readonly List<Glyph> kept = [];
    int age;

    public GlyphAtlas(GraphicsDevice device)
    {
        this.device = device;
        pages.Add(new(device));
    }

    /// <summary>A texture whose first pixel is white: plain rectangles share it with the text.</summary>
    public Texture2D Plain => pages[0].Texture;
    public Vector2 PlainPlace => new(0.5f / PageSize);

    /// <summary>Null for letters without a picture.</summary>
    public Place? Find(Glyph glyph)
    {
        if (glyph.Texture is Place place && place.Age == age) return place;
        if (glyph.Width <= 0 || glyph.Height <= 0) return null;
        if (glyph.Width + 2 > PageSize || glyph.Height + 2 > PageSize) return null;
        place = Add(glyph);
        glyph.Texture = place;
        kept.Add(glyph);
        return place;
    }

    /// <summary>Call before a frame: when the text of many window sizes has filled the pages, they start anew.</summary>
    public void MakeRoom()
    {
        if (pages.Count <= MostPages) return;
        age++;
        foreach (Glyph glyph in kept) glyph.Texture = null;
        kept.Clear();
        foreach (Page page in pages) page.Texture.Dispose();
        pages.Clear();
        pages.Add(new(device));
    }

    Place Add(Glyph glyph)
    {
        if (!pages[^1].TryPlace(glyph.Width, glyph.Height, out int x, out int y))
        {
            pages.Add(new(device));
            pages[^1].TryPlace(glyph.Width, glyph.Height, out x, out y);
        }
        byte[] coverage = glyph.Rasterize();
        var pixels = new uint[glyph.Width * glyph.Height];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = coverage[i] * 0x01010101u;
        Texture2D texture = pages[^1].Texture;
        texture.SetData(0, new Microsoft.Xna.Framework.Rectangle(x, y, glyph.Width, glyph.Height), pixels, 0, pixels.Length);
        const float Share = 1f / PageSize;
        // Cuts count from the lower left, textures from the upper left.
        return new(texture, new(x * Share, y * Share), new((x + glyph.Width) * Share, (y + glyph.Height) * Share), age);
    }

    public sealed record Place(Texture2D Texture, Vector2 UpperLeft, Vector2 LowerRight, int Age);

    sealed class Page
    {
        int x = 3, y, rowHeight = 3;

        public Page(GraphicsDevice device)
        {
            Texture = new(device, PageSize, PageSize);
            // Filled at once: what the driver leaves in there would shine through at the letters' edges.
            var empty = new uint[PageSize * PageSize];
            empty[0] = uint.MaxValue;
            Texture.SetData(empty);
        }

        public Texture2D Texture { get; }

        public bool TryPlace(int width, int height, out int left, out int top)
        {
            if (x + width + 1 > PageSize) (x, y, rowHeight) = (0, y + rowHeight, 0);
            (left, top) = (x, y);
            if (y + height + 1 > PageSize) return false;
            x += width + 1;
            rowHeight = Math.Max(rowHeight, height + 1);
            return true;
        }
    }
}
