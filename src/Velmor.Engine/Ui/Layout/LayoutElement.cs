namespace Velmor.Engine;

/// <summary>Says for its object which sizes a group should give it. Negative values leave the question to the object's graphic.</summary>
public sealed class LayoutElement : Component, ILayoutInput
{
    float minWidth = -1, minHeight = -1, preferredWidth = -1, preferredHeight = -1, flexibleWidth = -1, flexibleHeight = -1;
    bool ignore;

    public float MinWidth { get => minWidth; set => Set(ref minWidth, value); }
    public float MinHeight { get => minHeight; set => Set(ref minHeight, value); }
    public float PreferredWidth { get => preferredWidth; set => Set(ref preferredWidth, value); }
    public float PreferredHeight { get => preferredHeight; set => Set(ref preferredHeight, value); }
    /// <summary>Share of the spare room, in proportion to the neighbours'.</summary>
    public float FlexibleWidth { get => flexibleWidth; set => Set(ref flexibleWidth, value); }
    public float FlexibleHeight { get => flexibleHeight; set => Set(ref flexibleHeight, value); }
    /// <summary>The group above leaves this object alone.</summary>
    public bool Ignore { get => ignore; set => Set(ref ignore, value); }

    int ILayoutInput.LayoutPriority => 1;

    void ILayoutInput.CalculateLayoutInputHorizontal() { }
    void ILayoutInput.CalculateLayoutInputVertical() { }

    LayoutSize ILayoutInput.Wanted(int axis) =>
        axis == 0 ? new(minWidth, preferredWidth, flexibleWidth) : new(minHeight, preferredHeight, flexibleHeight);

    // The group above has to look again, even when this object itself has left it.
    RectTransform Group => Object.Transform.Parent as RectTransform ?? Rect;

    void Set<T>(ref T field, T value) => Layout.Set(Group, ref field, value);

    protected internal override void OnEnabled() => Layout.Mark(Group);
    protected internal override void OnDisabled() => Layout.Mark(Group);
}
