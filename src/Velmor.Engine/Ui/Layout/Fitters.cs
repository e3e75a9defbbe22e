/*
 * Sizes a rectangle from what its content wants or from a fixed proportion. Layout runs these
 * controls ahead of the others on the same object, the horizontal step first and the vertical one
 * later, so that a height can follow from a width already settled. A setter marks the rectangle
 * only if the value differs; enabling marks it regardless.
 */
namespace Velmor.Engine;

public enum FitMode { Off, Minimum, Preferred }

/// <summary>Makes its rectangle as large as its content wants.</summary>
public sealed class ContentSizeFitter : Component, ILayoutControl
{
    FitMode width, height;
    float widestWidth = float.PositiveInfinity;

    public FitMode Width { get => width; set => Layout.Set(Rect, ref width, value); }
    public FitMode Height { get => height; set => Layout.Set(Rect, ref height, value); }
    public float WidestWidth { get => widestWidth; set => Layout.Set(Rect, ref widestWidth, value); }

    bool ILayoutControl.ControlsItself => true;

    public void SetLayoutHorizontal()
    {
        if (width == FitMode.Off) return;
        // With both anchors at one X the parent's width adds nothing, so SizeDelta.X is the width
        // itself.
        Rect.AnchorMax = Rect.AnchorMax with { X = Rect.AnchorMin.X };
        Rect.SizeDelta = Rect.SizeDelta with { X = Math.Min(Wanted(0, width), widestWidth) };
    }

    public void SetLayoutVertical()
    {
        if (height == FitMode.Off) return;
        Rect.AnchorMax = Rect.AnchorMax with { Y = Rect.AnchorMin.Y };
        Rect.SizeDelta = Rect.SizeDelta with { Y = Wanted(1, height) };
    }

    float Wanted(int axis, FitMode mode)
    {
        LayoutSize size = Layout.WantedBy(Rect, axis);
        return mode == FitMode.Minimum ? size.Minimum : size.Preferred;
    }

    protected internal override void OnEnabled() => Layout.Mark(Rect);
}

public enum AspectMode { WidthControlsHeight, HeightControlsWidth, FitInParent, EnvelopeParent }

/// <summary>Keeps its rectangle's width in proportion to its height.</summary>
public sealed class AspectFitter : Component, ILayoutControl
{
    AspectMode mode;
    float ratio = 1;

    public AspectMode Mode { get => mode; set => Layout.Set(Rect, ref mode, value); }
    /// <summary>Width divided by height.</summary>
    public float Ratio { get => ratio; set => Layout.Set(Rect, ref ratio, Math.Max(0.001f, value)); }

    bool ILayoutControl.ControlsItself => true;

    public void SetLayoutHorizontal()
    {
        if (mode == AspectMode.HeightControlsWidth) SetSize(Rect.Height * ratio, Rect.Height);
        else if (mode != AspectMode.WidthControlsHeight) FitToParent();
    }

    /// <summary>
    /// The modes that do not start from the width run a second time, because the height they
    /// measure may have changed since the horizontal step.
    /// </summary>
    public void SetLayoutVertical()
    {
        if (mode == AspectMode.WidthControlsHeight) SetSize(Rect.Width, Rect.Width / ratio);
        else SetLayoutHorizontal();
    }

    /// <summary>
    /// In a room of 200 by 100 with ratio 1, FitInParent goes by the height and gives 100 by 100,
    /// EnvelopeParent by the width and gives 200 by 200.
    /// </summary>
    void FitToParent()
    {
        Vector2 room = Rect.Parent is RectTransform parent ? parent.Size : default;
        bool byWidth = room.X < room.Y * ratio == (mode == AspectMode.FitInParent);
        (Rect.AnchorMin, Rect.AnchorMax) = (Vector2.Zero, Vector2.One);
        Rect.AnchoredPosition = default;
        SetSize(byWidth ? room.X : room.Y * ratio, byWidth ? room.X / ratio : room.Y);
    }

    /// <summary>
    /// Adds only the difference, which also works with stretched anchors: width 80 at SizeDelta.X
    /// -20 becomes 100 at SizeDelta.X 0.
    /// </summary>
    void SetSize(float width, float height)
    {
        Vector2 size = Rect.Size;
        Rect.SizeDelta += new Vector2(width, height) - size;
    }

    protected internal override void OnEnabled() => Layout.Mark(Rect);
}
