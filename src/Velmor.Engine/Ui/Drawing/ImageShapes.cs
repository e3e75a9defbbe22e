/*
 * Turns an image into quads in the units of its own rectangle. Draw picks one way by the image's
 * kind and by whether there is a sprite, and the helpers add the quads to the list they are given.
 * Placing, tinting by groups and clipping happen later, in QuadList.Finish.
 */
namespace Velmor.Engine;

/// <summary>The quads of pictures: plain, stretched between borders, tiled, partly filled.</summary>
static class ImageShapes
{
    /// <summary>
    /// Compared with the area in tiles, fractions included, so tiles cut at the edges can bring the
    /// real count a little above it.
    /// </summary>
    const int MostTiles = 2000;

    public static void Draw(Image image, Sprite? sprite, QuadList quads)
    {
        Area area = image.Rect.Area;
        if (image.Color.A <= 0 || area.Width <= 0 || area.Height <= 0) return;
        // The order of the cases matters. A backdrop ignores its sprite, and after the second case
        // only a filled image can lack one, so slicing and tiling use it unchecked. A sliced image
        // without borders ends up in the last case, as a plain one.
        if (image.Kind == ImageKind.Backdrop) quads.Add(area, image.Color, BoardBlur.Source);
        else if (sprite == null && image.Kind != ImageKind.Filled) quads.Add(area, image.Color);
        else if (image.Kind == ImageKind.Sliced && sprite!.Border != default) DrawSliced(area, image.Color, sprite, quads);
        else if (image.Kind == ImageKind.Tiled) DrawTiled(area, image.Color, sprite!, quads);
        else
        {
            // Fitted before filling, so the fill amount is a share of the picture as shown, not of
            // the whole rectangle.
            if (image.KeepAspect && sprite != null) area = FitInside(area, sprite.Size);
            if (image.Kind == ImageKind.Filled) DrawFilled(area, image, sprite, quads);
            else quads.Add(area, image.Color, sprite);
        }
    }

    static Area FitInside(Area area, Vector2 size)
    {
        // A picture that cannot be read has the size 0 by 0; it keeps the area instead of dividing
        // by zero.
        if (size.X <= 0 || size.Y <= 0) return area;
        // The tighter side decides: a 50 by 50 sprite in 200 by 100 gets the scale 2 and is
        // centred at 100 by 100.
        float scale = Math.Min(area.Width / size.X, area.Height / size.Y);
        Vector2 shown = size * scale, center = area.Center;
        return new(center.X - shown.X / 2, center.Y - shown.Y / 2, shown.X, shown.Y);
    }

    static void DrawSliced(Area area, Color color, Sprite sprite, QuadList quads)
    {
        Margins border = sprite.Border;
        Vector2 size = sprite.Size;
        // Borders of something smaller than they are shrink together.
        float shrink = Math.Min(1, Math.Min(area.Width / Math.Max(border.Horizontal, 1e-3f), area.Height / Math.Max(border.Vertical, 1e-3f)));
        // With borders of 10 left and right in a width of 15, the shrink is 0.75 and the edges are
        // 0, 7.5, 7.5 and 15; the empty middle column is skipped below.
        ReadOnlySpan<float> x = [area.X, area.X + border.Left * shrink, area.Right - border.Right * shrink, area.Right];
        ReadOnlySpan<float> y = [area.Y, area.Y + border.Bottom * shrink, area.Top - border.Top * shrink, area.Top];
        // The cuts do not shrink, so narrow borders show their whole part of the picture,
        // squeezed.
        ReadOnlySpan<float> u = [0, border.Left / size.X, 1 - border.Right / size.X, 1];
        ReadOnlySpan<float> v = [0, border.Bottom / size.Y, 1 - border.Top / size.Y, 1];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    quads.Add(Area.Between(x[column], y[row], x[column + 1], y[row + 1]), color, sprite,
                        Area.Between(u[column], v[row], u[column + 1], v[row + 1]));
    }

    static void DrawTiled(Area area, Color color, Sprite sprite, QuadList quads)
    {
        Vector2 size = sprite.Size;
        // Too many tiles become one stretched quad: 100 by 100 with tiles of 2 by 2 would need
        // 2500.
        if (size.X <= 0 || size.Y <= 0 || area.Width / size.X * (area.Height / size.Y) > MostTiles)
        {
            quads.Add(area, color, sprite);
            return;
        }
        for (float y = area.Y; y < area.Top; y += size.Y)
        {
            for (float x = area.X; x < area.Right; x += size.X)
            {
                // The last tile of a row or column is cut, not squeezed: a width of 25 with tiles
                // of 10 gives 10, 10 and 5, the last showing half the picture.
                float width = Math.Min(size.X, area.Right - x), height = Math.Min(size.Y, area.Top - y);
                quads.Add(new(x, y, width, height), color, sprite, new(0, 0, width / size.X, height / size.Y));
            }
        }
    }

    static void DrawFilled(Area area, Image image, Sprite? sprite, QuadList quads)
    {
        float amount = Math.Clamp(image.FillAmount, 0, 1);
        if (amount <= 0) return;
        // One part serves as the share of the area and of the source, so the picture is uncovered
        // rather than stretched. Left with 0.25 shows the rightmost quarter.
        Area part = image.FillDirection switch
        {
            FillDirection.Left => new(1 - amount, 0, amount, 1),
            FillDirection.Up => new(0, 0, 1, amount),
            FillDirection.Down => new(0, 1 - amount, 1, amount),
            _ => new(0, 0, amount, 1),
        };
        quads.Add(new(area.X + part.X * area.Width, area.Y + part.Y * area.Height, part.Width * area.Width, part.Height * area.Height),
            image.Color, sprite, part);
    }
}
