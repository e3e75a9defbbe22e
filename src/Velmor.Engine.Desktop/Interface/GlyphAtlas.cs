using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>Packs letter pictures into a few big textures, in rows, so that a whole page of text is one draw call.</summary>
sealed class GlyphAtlas
{
    /// <summary>The texts of the menu fill half of a page.</summary>
    const int PageWidth = 1024, PageHeight = 512, MostPages = 12;
    /// <summary>A letter that is taller than a page gets a page of its own height.</summary>
    const int MostHeight = 2048;

    readonly GraphicsDevice device;
    readonly List<Page> pages = [];
    readonly List<Glyph> kept = [];
    int age;

    public GlyphAtlas(GraphicsDevice device)
    {
        this.device = device;
        pages.Add(new(device, PageHeight));
    }

    /// <summary>A texture whose first pixel is white: plain rectangles share it with the text.</summary>
    public Texture2D Plain => pages[0].Texture;
    public Vector2 PlainPlace => new(0.5f / PageWidth, 0.5f / PageHeight);

    /// <summary>Null for letters without a picture.</summary>
    public Place? Find(Glyph glyph)
    {
        if (glyph.Texture is Place place && place.Age == age) return place;
        if (glyph.Width <= 0 || glyph.Height <= 0) return null;
        if (glyph.Width + 2 > PageWidth || glyph.Height + 2 > MostHeight) return null;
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
        pages.Add(new(device, PageHeight));
    }

    Place Add(Glyph glyph)
    {
        if (!pages[^1].TryPlace(glyph.Width, glyph.Height, out int x, out int y))
        {
            pages.Add(new(device, Math.Max(PageHeight, glyph.Height + 4)));   // the first row begins below the white pixel
            pages[^1].TryPlace(glyph.Width, glyph.Height, out x, out y);
        }
        byte[] coverage = glyph.Rasterize();
        var pixels = new uint[glyph.Width * glyph.Height];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = coverage[i] * 0x01010101u;
        Texture2D texture = pages[^1].Texture;
        texture.SetData(0, new Microsoft.Xna.Framework.Rectangle(x, y, glyph.Width, glyph.Height), pixels, 0, pixels.Length);
        Vector2 share = new(1f / PageWidth, 1f / texture.Height);
        // Cuts count from the lower left, textures from the upper left.
        return new(texture, new Vector2(x, y) * share, new Vector2(x + glyph.Width, y + glyph.Height) * share, age);
    }

    public sealed record Place(Texture2D Texture, Vector2 UpperLeft, Vector2 LowerRight, int Age);

    sealed class Page
    {
        int x = 3, y, rowHeight = 3;

        public Page(GraphicsDevice device, int height)
        {
            Texture = new(device, PageWidth, height);
            // Filled at once: what the driver leaves in there would shine through at the letters' edges.
            var empty = new uint[PageWidth * height];
            empty[0] = uint.MaxValue;
            Texture.SetData(empty);
        }

        public Texture2D Texture { get; }

        public bool TryPlace(int width, int height, out int left, out int top)
        {
            if (x + width + 1 > PageWidth) (x, y, rowHeight) = (0, y + rowHeight, 0);
            (left, top) = (x, y);
            if (y + height + 1 > Texture.Height) return false;
            x += width + 1;
            rowHeight = Math.Max(rowHeight, height + 1);
            return true;
        }
    }
}
