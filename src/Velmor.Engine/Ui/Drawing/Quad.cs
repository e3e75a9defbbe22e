namespace Velmor.Engine;

/// <summary>How a graphic's colours are changed as a whole.</summary>
public enum Look { Normal, Grey, Sepia, Dimmed }

/// <summary>Four corners in world space (lower left first, clockwise), as they go to the back end.</summary>
public struct Quad
{
    public Vector3 A, B, C, D;
    public Color ColorA, ColorB, ColorC, ColorD;
    /// <summary>A <see cref="Sprite"/>, a <see cref="Glyph"/>, <see cref="BoardBlur"/>, or null for plain colour.</summary>
    public object? Source;
    /// <summary>The part of the source to show, in shares; its lower left belongs to corner A.</summary>
    public Area Cut;
    public Look Look;
    /// <summary>In pixels from the bottom left of the window.</summary>
    public Area? Clip;
}

/// <summary>The source of quads that show the blurred board behind them.</summary>
public sealed class BoardBlur
{
    public static readonly BoardBlur Source = new();

    BoardBlur() { }
}
