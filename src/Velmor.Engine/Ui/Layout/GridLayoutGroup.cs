/*
 * Arranges children in equal cells, with the columns or rows fixed or the columns drawn from the
 * width. The wanted width comes from the child count and the settings, before the group's own
 * width is settled. Only then can flexible columns be counted, and from them the rows, the wanted
 * height and the final places.
 */
namespace Velmor.Engine;

public enum GridConstraint { Flexible, FixedColumnCount, FixedRowCount }

/// <summary>Places its children in cells of one size, row by row from the upper left.</summary>
public class GridLayoutGroup : LayoutGroup
{
    // Guards sums of cell sizes against rounding.
    const float Tolerance = 0.001f;

    Vector2 cellSize = new(100), spacing;
    GridConstraint constraint;
    int constraintCount = 2;

    public Vector2 CellSize { get => cellSize; set => Set(ref cellSize, value); }
    public Vector2 Spacing { get => spacing; set => Set(ref spacing, value); }
    public GridConstraint Constraint { get => constraint; set => Set(ref constraint, value); }
    public int ConstraintCount { get => constraintCount; set => Set(ref constraintCount, Math.Max(1, value)); }

    public override void CalculateLayoutInputHorizontal()
    {
        base.CalculateLayoutInputHorizontal();
        int fewest = 1, columns;
        // A flexible grid prefers to be about square, 4 columns for 10 children, but can do with
        // one.
        if (constraint == GridConstraint.Flexible) columns = (int)MathF.Ceiling(MathF.Sqrt(Children.Count));
        else fewest = columns = constraint == GridConstraint.FixedColumnCount ? constraintCount : Lines(constraintCount);
        SetInput(0, Length(0, fewest), Length(0, columns), -1);
    }

    public override void CalculateLayoutInputVertical()
    {
        float height = Length(1, constraint == GridConstraint.FixedRowCount ? constraintCount : Lines(Columns()));
        SetInput(1, height, height, -1);
    }

    /// <summary>
    /// The cell width is set already here because nested groups lay out their own width right after
    /// this step.
    /// </summary>
    public override void SetLayoutHorizontal()
    {
        // Places follow with the second axis, when the number of columns is known for sure.
        foreach (RectTransform child in Children) PlaceChild(child, 0, 0, cellSize.X);
    }

    public override void SetLayoutVertical()
    {
        // The lower bound keeps Lines from dividing by zero without children; the upper one aligns
        // by columns that can be filled, as Columns may return int.MaxValue.
        int columns = Math.Clamp(Columns(), 1, Math.Max(1, Children.Count));
        float left = StartOf(0, Length(0, columns) - PaddingOf(0)), top = StartOf(1, Length(1, Lines(columns)) - PaddingOf(1));
        for (int i = 0; i < Children.Count; i++)
        {
            PlaceChild(Children[i], 0, left + (cellSize.X + spacing.X) * (i % columns), cellSize.X);
            PlaceChild(Children[i], 1, top + (cellSize.Y + spacing.Y) * (i / columns), cellSize.Y);
        }
    }

    /// <summary>
    /// The last column has no spacing after it, so one is added to the room: width 320 without
    /// padding, cells of 100 and spacing 10 give 330 / 110, 3 columns.
    /// </summary>
    int Columns() => constraint switch
    {
        GridConstraint.FixedColumnCount => constraintCount,
        GridConstraint.FixedRowCount => Lines(constraintCount),
        _ when cellSize.X + spacing.X <= 0 => int.MaxValue,
        _ => Math.Max(1, (int)((Rect.Width - PaddingOf(0) + spacing.X + Tolerance) / (cellSize.X + spacing.X))),
    };

    /// <summary>
    /// Rounds up: 7 children at 3 per line take 3 lines. The sum is a long because perLine may be
    /// int.MaxValue.
    /// </summary>
    int Lines(int perLine) => (int)(((long)Children.Count + perLine - 1) / perLine);

    float Length(int axis, int cells) => axis == 0
        ? PaddingOf(0) + (cellSize.X + spacing.X) * cells - spacing.X
        : PaddingOf(1) + (cellSize.Y + spacing.Y) * cells - spacing.Y;
}
