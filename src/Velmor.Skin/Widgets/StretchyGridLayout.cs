/// <summary>A grid whose cells grow until a fixed number of them fills the width, or the height; they keep their shape.</summary>
public sealed class StretchyGridLayout : LayoutGroup
{
    public enum Corner { UpperLeft, UpperRight, LowerLeft, LowerRight }
    public enum Axis { Horizontal, Vertical }
    /// <summary>Without one of these the grid chooses the counts and leaves the cells as they are.</summary>
    public enum Constraint { FixedColumnCount = 1, FixedRowCount = 2 }

    // Guards divisions against rounding.
    const float Tolerance = 0.001f;

    Corner corner;
    Axis axis;
    Vector2 cell = new(100), gap;
    Constraint fixedCount = Constraint.FixedColumnCount;
    int count = 2;

    /// <summary>Where the first child sits.</summary>
    public Corner startCorner { get => corner; set => Set(ref corner, value); }
    /// <summary>Along which the children follow each other.</summary>
    public Axis startAxis { get => axis; set => Set(ref axis, value); }
    public Vector2 cellSize { get => cell; set => Set(ref cell, value); }
    public Vector2 spacing { get => gap; set => Set(ref gap, value); }
    public Constraint constraint { get => fixedCount; set => Set(ref fixedCount, value); }
    public int constraintCount { get => count; set => Set(ref count, Math.Max(1, value)); }

    public override void CalculateLayoutInputHorizontal()
    {
        base.CalculateLayoutInputHorizontal();
        int columns = fixedCount switch
        {
            Constraint.FixedColumnCount => count,
            Constraint.FixedRowCount => Lines(count),
            _ => (int)MathF.Ceiling(MathF.Sqrt(Children.Count)),
        };
        SetInput(0, Length(0, fixedCount == 0 ? 1 : columns), Length(0, columns), -1);
    }

    public override void CalculateLayoutInputVertical()
    {
        int rows = fixedCount switch
        {
            Constraint.FixedColumnCount => Lines(count),
            Constraint.FixedRowCount => count,
            _ => (int)MathF.Ceiling((float)Children.Count / Fitting(0)),
        };
        SetInput(1, Length(1, rows), Length(1, rows), -1);
    }

    public override void SetLayoutHorizontal()
    {
        ResizeCells();
        SetCellsAlongAxis(0);
    }

    public override void SetLayoutVertical()
    {
        ResizeCells();
        SetCellsAlongAxis(1);
    }

    public void ResizeCells()
    {
        if (fixedCount == 0) return;
        int along = fixedCount == Constraint.FixedColumnCount ? 0 : 1;
        float room = SizeOf(Rect, along) - PaddingOf(along) - Along(gap, along) * (count - 1), size = room / count, now = Along(cell, along);
        // A container without room yet must not take the cells' shape away for good.
        if (size <= 0 || now <= 0) return;
        cellSize = along == 0 ? new(size, cell.Y * (size / now)) : new(cell.X * (size / now), size);
    }

    /// <summary>The first axis only gives the size; places follow with the second, when the counts are known for sure.</summary>
    public void SetCellsAlongAxis(int axis)
    {
        if (axis == 0)
        {
            foreach (RectTransform child in Children)
            {
                PlaceChild(child, 0, 0, cell.X);
                PlaceChild(child, 1, 0, cell.Y);
            }
            return;
        }
        int all = Math.Max(1, Children.Count);
        int columns = fixedCount switch { Constraint.FixedColumnCount => count, Constraint.FixedRowCount => Lines(count), _ => Fitting(0) };
        int rows = fixedCount switch { Constraint.FixedColumnCount => Lines(count), Constraint.FixedRowCount => count, _ => Fitting(1) };
        bool inRows = this.axis == Axis.Horizontal;
        int perLine = Math.Max(1, inRows ? columns : rows), used = Math.Min(perLine, all),
            lines = Math.Clamp(inRows ? rows : columns, 1, (all + perLine - 1) / perLine);
        (int usedColumns, int usedRows) = inRows ? (used, lines) : (lines, used);
        float left = StartOf(0, Length(0, usedColumns) - PaddingOf(0)), top = StartOf(1, Length(1, usedRows) - PaddingOf(1));
        for (int i = 0; i < Children.Count; i++)
        {
            (int column, int row) = inRows ? (i % perLine, i / perLine) : (i / perLine, i % perLine);
            if (corner is Corner.UpperRight or Corner.LowerRight) column = usedColumns - 1 - column;
            if (corner is Corner.LowerLeft or Corner.LowerRight) row = usedRows - 1 - row;
            PlaceChild(Children[i], 0, left + (cell.X + gap.X) * column, cell.X);
            PlaceChild(Children[i], 1, top + (cell.Y + gap.Y) * row, cell.Y);
        }
    }

    /// <summary>How many cells of the present size fit along an axis.</summary>
    int Fitting(int axis)
    {
        float step = Along(cell, axis) + Along(gap, axis);
        return step <= 0 ? int.MaxValue : Math.Max(1, (int)MathF.Floor((SizeOf(Rect, axis) - PaddingOf(axis) + Along(gap, axis) + Tolerance) / step));
    }

    int Lines(int perLine) => Math.Max(0, (int)MathF.Ceiling((float)Children.Count / perLine - Tolerance));

    float Length(int axis, int cells) => PaddingOf(axis) + (Along(cell, axis) + Along(gap, axis)) * cells - Along(gap, axis);

    static float Along(Vector2 size, int axis) => axis == 0 ? size.X : size.Y;
}
