using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Velmor.Engine.Desktop;

/// <summary>
/// Without a graphics card the board is drawn roughly while the view moves. Once it stands still, this picture of everything
/// at rest is drawn beside the running game, at the best quality and in pieces small enough that no frame waits for it.
/// Afterwards only what changes is drawn again.
/// </summary>
sealed class FinePicture(GraphicsDevice device, BoardTools tools, ScreenQuad screen) : IDisposable
{
    /// <summary>Drawn larger than it is shown, so that edges are smooth.</summary>
    const int Larger = 2;
    const int PieceWidth = 320, PieceHeight = 180;
    /// <summary>What has changed is drawn in one go if it is no larger than this.</summary>
    const int MostWidth = 2 * PieceWidth, MostHeight = 2 * PieceHeight;
    const double RestBefore = 0.2;
    /// <summary>Seconds without anything to draw, after which the memory for it is given back.</summary>
    const double IdleAfter = 2;
    /// <summary>What a frame may take while there are pieces to draw, in seconds.</summary>
    const double ShortFrame = 0.018, LongFrame = 0.028;
    const int FewestPixels = 20_000, MostPixels = 200_000;

    readonly Effect shrink = Shaders.ShrinkWithDepth(device);
    readonly List<Rectangle> open = [];
    readonly Stopwatch watch = Stopwatch.StartNew();
    /// <summary>One piece in the larger size.</summary>
    BoardTarget? large;
    BoardTarget? fine, withMoving;
    double changedAt, workedAt;
    int pixelsAFrame = 100_000;
    bool isWhole;

    /// <summary>There is more to draw, or to tidy up.</summary>
    public bool IsBusy => !isWhole || open.Count > 0 || large != null && watch.Elapsed.TotalSeconds - workedAt >= IdleAfter;
    /// <summary>Nothing has changed for a while.</summary>
    public bool IsIdle => isWhole && large == null;
    /// <summary>The picture is about to begin, or is there.</summary>
    public bool ViewRests => watch.Elapsed.TotalSeconds - changedAt >= RestBefore / 2;

    Rectangle Bounds => fine!.Picture.Bounds;

    /// <summary>Everything has to be drawn anew, once the view rests.</summary>
    public void Forget()
    {
        open.Clear();
        isWhole = false;
        changedAt = watch.Elapsed.TotalSeconds;
    }

    /// <summary>Goes on drawing; call it once a frame, after the tools have been told the view.</summary>
    /// <param name="hasTime">false in a frame that has drawn shadows already: the pieces wait for the next one</param>
    /// <returns>whether the picture can be shown</returns>
    public bool Continue(BoardScene scene, Camera camera, int width, int height, bool hasTime)
    {
        double now = watch.Elapsed.TotalSeconds;
        if (fine == null || fine.Picture.Width != width || fine.Picture.Height != height) MakeTargets(width, height);
        if (!isWhole && open.Count == 0)
        {
            if (now - changedAt < RestBefore) return false;
            AddPieces();
        }
        else AddChanges(scene);
        if (open.Count > 0 && hasTime) DrawPieces(scene, camera, now);
        isWhole |= open.Count == 0;
        if (isWhole && open.Count == 0 && now - workedAt >= IdleAfter) FreeLarge();
        return isWhole;
    }

    /// <summary>A copy to draw over whatever does not rest.</summary>
    public BoardTarget BeginMoving()
    {
        withMoving!.Begin(device);
        tools.Restore(fine!);
        return withMoving;
    }

    void AddPieces()
    {
        AddPieces(Bounds, PieceWidth, PieceHeight);
        // The middle is looked at first.
        open.Sort((a, b) => FromMiddle(b).CompareTo(FromMiddle(a)));
    }

    void AddPieces(Rectangle area, int width, int height)
    {
        for (int y = area.Top; y < area.Bottom; y += height)
            for (int x = area.Left; x < area.Right; x += width)
                open.Add(Rectangle.Intersect(area, new(x, y, width, height)));
    }

    int FromMiddle(Rectangle piece) => Math.Abs(piece.Center.X - Bounds.Center.X) + Math.Abs(piece.Center.Y - Bounds.Center.Y);

    void AddChanges(BoardScene scene)
    {
        foreach (Ball thing in scene.Touched) Add(tools.AreaOf(thing, withShadow: true, Bounds));
        foreach (Ball thing in scene.TouchedResting) Add(tools.AreaOf(thing, withShadow: false, Bounds));
    }

    void Add(Rectangle area)
    {
        if (area.IsEmpty) return;
        foreach (Rectangle known in open)
            if (known.Contains(area)) return;
        AddPieces(area, MostWidth, MostHeight);
    }

    /// <summary>As many pieces as the last frames left time for, the newest first.</summary>
    void DrawPieces(BoardScene scene, Camera camera, double now)
    {
        double frame = now - workedAt;
        if (frame > LongFrame) pixelsAFrame = Math.Max(FewestPixels, pixelsAFrame * 2 / 3);
        else if (frame < ShortFrame) pixelsAFrame = Math.Min(MostPixels, pixelsAFrame * 5 / 4);
        workedAt = now;
        int left = pixelsAFrame;
        do
        {
            Rectangle area = open[^1];
            open.RemoveAt(open.Count - 1);
            Draw(scene, camera, area);
            left -= area.Width * area.Height;
        }
        while (open.Count > 0 && left > 0);
    }

    void Draw(BoardScene scene, Camera camera, Rectangle area)
    {
        large ??= new(device, MostWidth * Larger, MostHeight * Larger, 0);
        large.Begin(device);
        screen.Begin(new(0, 0, area.Width * Larger, area.Height * Larger), default);
        device.Viewport = new(-area.X * Larger, -area.Y * Larger, Bounds.Width * Larger, Bounds.Height * Larger);
        tools.Draw(scene.Land, camera, BoardQuality.Fine, null);
        tools.Draw(scene.Resting, camera, BoardQuality.Fine, null);
        tools.DrawOutlined(scene.Resting, camera, BoardQuality.Fine);

        fine!.Begin(device);
        Viewport whole = device.Viewport;
        device.Viewport = new(area);
        shrink.Parameters["Picture"].SetValue(large.Picture);
        shrink.Parameters["Depths"].SetValue(large.Depths);
        shrink.Parameters["Part"].SetValue(new Vector4(0, 0, (float)area.Width / MostWidth, (float)area.Height / MostHeight));
        shrink.Parameters["Step"].SetValue(new Vector2(0.5f / large.Picture.Width, 0.5f / large.Picture.Height));
        screen.Draw(shrink, SamplerState.PointClamp, ScreenQuad.WriteDepthOnly);
        device.Viewport = whole;
    }

    void MakeTargets(int width, int height)
    {
        Dispose();
        (fine, withMoving) = (new(device, width, height, 0, onlyKept: true), new(device, width, height, 0));
        Forget();
    }

    void FreeLarge()
    {
        large?.Dispose();
        large = null;
    }

    public void Dispose()
    {
        FreeLarge();
        fine?.Dispose();
        withMoving?.Dispose();
        (fine, withMoving) = (null, null);
    }
}
