namespace Velmor.Engine;

/// <summary>What a canvas shows, in drawing order. Effects may change quads in place.</summary>
public sealed class QuadList
{
    Quad[] quads = new Quad[256];

    public int Count { get; private set; }
    public ref Quad this[int index] => ref quads[index];
    public ReadOnlySpan<Quad> All => quads.AsSpan(0, Count);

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
}

/// <summary>One canvas of a frame, as it goes to the back end.</summary>
public sealed class CanvasPicture
{
    public QuadList Quads { get; } = new();
    /// <summary>The corners are points of the scene, seen through the main camera; otherwise they are pixels.</summary>
    public bool InWorld { get; internal set; }
}
