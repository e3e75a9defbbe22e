namespace Velmor.Engine;

/// <summary>For letters, which are drawn in a size in pixels.</summary>
/// <param name="Snaps">upright and at the canvas's own scale: letters lie on whole pixels</param>
/// <param name="Origin">the pixel of the graphic's pivot</param>
readonly record struct TextPixels(float PerUnit, bool Snaps, Vector2 Origin);

/// <summary>What a canvas shows, in drawing order. Effects may change quads in place.</summary>
public sealed class QuadList
{
    Quad[] quads = new Quad[8];   // a match has hundreds of small canvases

    public int Count { get; private set; }
    public ref Quad this[int index] => ref quads[index];
    public ReadOnlySpan<Quad> All => quads.AsSpan(0, Count);
    /// <summary>How the graphic that draws at the moment lies on the window's pixels.</summary>
    internal TextPixels Pixels = new(1, false, default);

    public void Clear()
    {
        Array.Clear(quads, 0, Count);   // lets go of pictures that are no longer shown
        Count = 0;
    }

    public ref Quad Add()
    {
        if (Count == quads.Length) Array.Resize(ref quads, Count * 2);
        return ref quads[Count++];
    }

    /// <summary>Adds an upright rectangle.</summary>
    /// <param name="cut">the part of the source to show, in shares</param>
    public void Add(Area area, Color color, object? source = null, Area? cut = null)
    {
        ref Quad quad = ref Add();
        quad.A = new(area.X, area.Y, 0);
        quad.B = new(area.X, area.Top, 0);
        quad.C = new(area.Right, area.Top, 0);
        quad.D = new(area.Right, area.Y, 0);
        quad.ColorA = quad.ColorB = quad.ColorC = quad.ColorD = color;
        quad.Source = source;
        quad.Cut = cut ?? Area.Whole;
    }

    /// <summary>Brings what a graphic has drawn to its place on the window or in the world, and drops what is clipped away.</summary>
    internal void Finish(int first, in Matrix4x4 toWorld, Color tint, Look look, Area? clip)
    {
        int kept = first;
        for (int i = first; i < Count; i++)
        {
            ref Quad quad = ref quads[i];
            quad.A = Vector3.Transform(quad.A, toWorld);
            quad.B = Vector3.Transform(quad.B, toWorld);
            quad.C = Vector3.Transform(quad.C, toWorld);
            quad.D = Vector3.Transform(quad.D, toWorld);
            if (clip is { } area && LiesOutside(quad, area)) continue;
            quad.ColorA *= tint;
            quad.ColorB *= tint;
            quad.ColorC *= tint;
            quad.ColorD *= tint;
            (quad.Look, quad.Clip) = (look, clip);
            if (kept != i) quads[kept] = quad;
            kept++;
        }
        Array.Clear(quads, kept, Count - kept);
        Count = kept;
    }

    static bool LiesOutside(in Quad quad, Area area)
    {
        Vector3 least = Vector3.Min(Vector3.Min(quad.A, quad.B), Vector3.Min(quad.C, quad.D));
        Vector3 most = Vector3.Max(Vector3.Max(quad.A, quad.B), Vector3.Max(quad.C, quad.D));
        return most.X <= area.X || least.X >= area.Right || most.Y <= area.Y || least.Y >= area.Top;
    }
}

/// <summary>One canvas of a frame, as it goes to the back end.</summary>
public sealed class CanvasPicture
{
    public QuadList Quads { get; } = new();
    /// <summary>The corners are points of the scene, seen through the main camera; otherwise they are pixels.</summary>
    public bool InWorld { get; internal set; }
}
