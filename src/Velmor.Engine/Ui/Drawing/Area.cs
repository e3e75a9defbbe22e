namespace Velmor.Engine;

/// <summary>An upright rectangle; <see cref="X"/> and <see cref="Y"/> are its lower left corner.</summary>
public record struct Area(float X, float Y, float Width, float Height)
{
    /// <summary>The whole of something measured in shares from 0 to 1.</summary>
    public static readonly Area Whole = new(0, 0, 1, 1);

    public static Area Between(float left, float bottom, float right, float top) => new(left, bottom, right - left, top - bottom);

    public readonly float Right => X + Width;
    public readonly float Top => Y + Height;
    public readonly Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public readonly Vector2 Size => new(Width, Height);

    public readonly bool Contains(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Top;

    /// <summary>The common part; without one its width or height is 0.</summary>
    public readonly Area Cut(Area other)
    {
        float left = Math.Max(X, other.X), bottom = Math.Max(Y, other.Y);
        return new(left, bottom, Math.Max(0, Math.Min(Right, other.Right) - left), Math.Max(0, Math.Min(Top, other.Top) - bottom));
    }
}

/// <summary>Widths along the four edges of a rectangle.</summary>
public record struct Margins(float Left, float Right, float Top, float Bottom)
{
    public Margins(float all) : this(all, all, all, all) { }

    public readonly float Horizontal => Left + Right;
    public readonly float Vertical => Top + Bottom;
}
