/*
 * Arranges a group's children in one row or column, with spacing, padding, alignment and optional
 * sharing of spare room. For each axis, the calculate step turns the children's wishes into the
 * group's own minimum, preferred and flexible size, and the set step reads that back through
 * Wanted to hand out the room. So calculating must come before placing, and the horizontal
 * calculation before all else, since it gathers Children. Along names the axis of the row; on the
 * other axis each child is placed by itself.
 */
namespace Velmor.Engine;

/// <summary>Places its children from left to right.</summary>
public class HorizontalLayoutGroup : LinearLayoutGroup
{
    protected sealed override int Along => 0;
}

/// <summary>Places its children from top to bottom.</summary>
public class VerticalLayoutGroup : LinearLayoutGroup
{
    protected sealed override int Along => 1;
}

public abstract class LinearLayoutGroup : LayoutGroup
{
    float spacing;
    bool controlWidth, controlHeight, expandWidth, expandHeight;

    public float Spacing { get => spacing; set => Set(ref spacing, value); }
    /// <summary>The group sets the children's size from what they want; otherwise they keep their own.</summary>
    public bool ControlWidth { get => controlWidth; set => Set(ref controlWidth, value); }
    public bool ControlHeight { get => controlHeight; set => Set(ref controlHeight, value); }
    /// <summary>Shares spare room equally among all children.</summary>
    public bool ExpandWidth { get => expandWidth; set => Set(ref expandWidth, value); }
    public bool ExpandHeight { get => expandHeight; set => Set(ref expandHeight, value); }

    protected abstract int Along { get; }

    public override void CalculateLayoutInputHorizontal()
    {
        base.CalculateLayoutInputHorizontal();
        Calculate(0);
    }

    public override void CalculateLayoutInputVertical() => Calculate(1);
    public override void SetLayoutHorizontal() => Place(0);
    public override void SetLayoutVertical() => Place(1);

    /// <summary>
    /// Along the row the children's sizes add up; across it the largest one decides.
    /// </summary>
    void Calculate(int axis)
    {
        float minimum = 0, preferred = 0, flexible = 0;
        foreach (RectTransform child in Children)
        {
            LayoutSize size = WantedBy(child, axis);
            if (axis == Along)
            {
                minimum += size.Minimum + spacing;
                preferred += size.Preferred + spacing;
                flexible += size.Flexible;
            }
            else
            {
                minimum = Math.Max(minimum, size.Minimum);
                preferred = Math.Max(preferred, size.Preferred);
                flexible = Math.Max(flexible, size.Flexible);
            }
        }
        // The loop adds a gap after each child, which is one too many: three children of 20 with
        // spacing 5 give 75, less 5 is 70. An empty group has no gap to take back.
        if (axis == Along && Children.Count > 0) (minimum, preferred) = (minimum - spacing, preferred - spacing);
        float padding = PaddingOf(axis);
        SetInput(axis, minimum + padding, Math.Max(minimum, preferred) + padding, flexible);
    }

    /// <summary>
    /// An uncontrolled child gives its present length as both minimum and preferred, so its cell
    /// never shrinks below it. Expanding lifts the flexible share to at least 1 and keeps a larger
    /// one.
    /// </summary>
    LayoutSize WantedBy(RectTransform child, int axis)
    {
        (bool control, bool expand) = Rules(axis);
        float own = control ? 0 : SizeOf(child, axis);
        LayoutSize size = control ? Layout.WantedBy(child, axis) : new(own, own, 0);
        return expand ? size with { Flexible = Math.Max(size.Flexible, 1) } : size;
    }

    (bool Control, bool Expand) Rules(int axis) => axis == 0 ? (controlWidth, expandWidth) : (controlHeight, expandHeight);

    void Place(int axis)
    {
        if (axis == Along) PlaceInARow(axis);
        else PlaceAcross(axis);
    }

    void PlaceAcross(int axis)
    {
        float room = SizeOf(Rect, axis) - PaddingOf(axis);
        foreach (RectTransform child in Children)
        {
            LayoutSize size = WantedBy(child, axis);
            // The minimum wins over the room: with room 80 and minimum 100 the cell is 100 and
            // sticks out, to the side the alignment leaves.
            float cell = Math.Max(size.Minimum, Math.Min(room, size.Flexible > 0 ? room : size.Preferred));
            Place(child, axis, StartOf(axis, cell), cell);
        }
    }

    void PlaceInARow(int axis)
    {
        LayoutSize own = Wanted(axis);
        float room = SizeOf(Rect, axis), spare = room - own.Preferred, perFlexible = 0;
        float at = axis == 0 ? Padding.Left : Padding.Top;
        // Alignment counts only when no child takes the spare room. StartOf subtracts the padding
        // itself, so it must get the length without it.
        if (spare > 0)
        {
            if (own.Flexible > 0) perFlexible = spare / own.Flexible;
            else at = StartOf(axis, own.Preferred - PaddingOf(axis));
        }
        // Between all minimum and all preferred sizes, everybody gets the same share of the way.
        float share = own.Preferred > own.Minimum ? Math.Clamp((room - own.Minimum) / (own.Preferred - own.Minimum), 0, 1) : 0;
        foreach (RectTransform child in Children)
        {
            LayoutSize size = WantedBy(child, axis);
            // Two children of minimum 50 and preferred 100, spacing 10, room 160: the share is
            // (160 - 110) / (210 - 110) = 0.5, so both cells are 75, and 75 + 10 + 75 fills the
            // room.
            float cell = size.Minimum + (size.Preferred - size.Minimum) * share + size.Flexible * perFlexible;
            Place(child, axis, at, cell);
            at += cell + spacing;
        }
    }

    void Place(RectTransform child, int axis, float at, float cell)
    {
        if (Rules(axis).Control)
        {
            PlaceChild(child, axis, at, cell);
            return;
        }
        // Read before PlaceChild pulls the anchors together, so a stretched child keeps the length
        // it had.
        float size = SizeOf(child, axis);
        PlaceChild(child, axis, at + (cell - size) * AlignmentOf(axis), size);
    }
}
