namespace Velmor.Engine;

public enum ImageKind
{
    Simple,
    /// <summary>Stretched between its borders.</summary>
    Sliced,
    Tiled,
    /// <summary>Shows a share of the picture.</summary>
    Filled,
    /// <summary>The blurred board behind the interface.</summary>
    Backdrop,
}

public enum FillDirection { Right, Left, Up, Down }

/// <summary>A picture, or a plain rectangle without one.</summary>
public class Image : Graphic, ILayoutInput
{
    Sprite? sprite;

    public Sprite? Sprite { get => sprite; set => Layout.Set(Rect, ref sprite, value); }

    /// <summary>Shown in place of <see cref="Sprite"/> while a control is in some state.</summary>
    internal Sprite? StateSprite;

    public ImageKind Kind { get; set; }
    /// <summary>From 0 to 1, for the kind <see cref="ImageKind.Filled"/>.</summary>
    public float FillAmount { get; set; } = 1;
    public FillDirection FillDirection { get; set; }
    public bool KeepAspect { get; set; }

    void ILayoutInput.CalculateLayoutInputHorizontal() { }
    void ILayoutInput.CalculateLayoutInputVertical() { }

    LayoutSize ILayoutInput.Wanted(int axis)
    {
        if (sprite == null) return new(0, 0);
        Margins border = sprite.Border;
        return Kind is ImageKind.Sliced or ImageKind.Tiled
            ? new(0, axis == 0 ? border.Horizontal : border.Vertical)
            : new(0, axis == 0 ? sprite.Size.X : sprite.Size.Y);
    }

    public override void Draw(QuadList quads) => ImageShapes.Draw(this, StateSprite ?? sprite, quads);
}
