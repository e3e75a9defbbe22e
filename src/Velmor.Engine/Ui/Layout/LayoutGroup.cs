namespace Velmor.Engine;

/// <summary>Nine ways to put something that does not fill its space.</summary>
public enum Alignment { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight }

/// <summary>Base of everything that places its children. Positions are measured from the upper left corner.</summary>
public abstract class LayoutGroup : Component, ILayoutInput, ILayoutControl
{
    readonly List<RectTransform> children = [];
    readonly LayoutSize[] wanted = [LayoutSize.None, LayoutSize.None];
    Margins padding;
    Alignment childAlignment;

    public Margins Padding { get => padding; set => Set(ref padding, value); }
    public Alignment ChildAlignment { get => childAlignment; set => Set(ref childAlignment, value); }

    /// <summary>The children to place: without hidden ones and those that ignore the layout.</summary>
    protected IReadOnlyList<RectTransform> Children => children;

    /// <summary>Call it first when overriding: it collects <see cref="Children"/>.</summary>
    public virtual void CalculateLayoutInputHorizontal()
    {
        children.Clear();
        foreach (Transform child in Rect.ChildList)
            if (child is RectTransform rect && child.Object.ActiveSelf && !(child.Object.Get<LayoutElement>() is { Ignore: true, Enabled: true }))
                children.Add(rect);
    }

    public abstract void CalculateLayoutInputVertical();
    public abstract void SetLayoutHorizontal();
    public abstract void SetLayoutVertical();

    public LayoutSize Wanted(int axis) => wanted[axis];

    /// <param name="axis">0 horizontal, 1 vertical</param>
    protected void SetInput(int axis, float minimum, float preferred, float flexible) => wanted[axis] = new(minimum, preferred, flexible);

    protected void PlaceChild(RectTransform child, int axis, float position, float size)
    {
        if (axis == 0)
        {
            (child.AnchorMin, child.AnchorMax) = (child.AnchorMin with { X = 0 }, child.AnchorMax with { X = 0 });
            child.SizeDelta = child.SizeDelta with { X = size };
            child.AnchoredPosition = child.AnchoredPosition with { X = position + size * child.Pivot.X };
            child.LaidOutSize.X = size;
        }
        else
        {
            (child.AnchorMin, child.AnchorMax) = (child.AnchorMin with { Y = 1 }, child.AnchorMax with { Y = 1 });
            child.SizeDelta = child.SizeDelta with { Y = size };
            child.AnchoredPosition = child.AnchoredPosition with { Y = -position - size * (1 - child.Pivot.Y) };
            child.LaidOutSize.Y = size;
        }
    }

    /// <summary>Where something of this length begins under the padding and alignment.</summary>
    protected float StartOf(int axis, float length)
    {
        float spare = SizeOf(Rect, axis) - length - PaddingOf(axis);
        return (axis == 0 ? padding.Left : padding.Top) + spare * AlignmentOf(axis);
    }

    /// <summary>0 for left or top, 1 for right or bottom.</summary>
    protected float AlignmentOf(int axis) => (axis == 0 ? (int)childAlignment % 3 : (int)childAlignment / 3) * 0.5f;

    protected float PaddingOf(int axis) => axis == 0 ? padding.Horizontal : padding.Vertical;

    protected static float SizeOf(RectTransform rect, int axis) => axis == 0 ? rect.Width : rect.Height;

    protected void Set<T>(ref T field, T value) => Layout.Set(Rect, ref field, value);

    protected internal override void OnEnabled() => Layout.Mark(Rect);
}
