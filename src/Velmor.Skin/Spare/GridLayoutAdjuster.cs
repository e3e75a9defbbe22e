/// <summary>Fits a number of cells into an ordinary grid, once.</summary>
public sealed class GridLayoutAdjuster : Component
{
    public (int left, int right, int top, int bottom) padding;
    public (int columns, int rows) cellsCount = (1, 1);
    public (int horizontal, int vertical) spacing;
    public GridLayoutGroup? gridLayoutGroup;

    /// <summary>
    /// Sets padding, cell size and spacing together, or leaves the grid as it was when a check
    /// fails. Call it again after changing a field or the size of the rectangle.
    /// </summary>
    public void AdjustGridLayout()
    {
        gridLayoutGroup ??= Object.Get<GridLayoutGroup>();
        if (gridLayoutGroup == null) return;
        if (cellsCount.columns < 1 || cellsCount.rows < 1)
        {
            Log.Error("GridLayoutAdjuster] Cells count can't be less then 1");
            return;
        }
        // Four columns have three gaps: a width of 320 with 10 padding on each side and 10 spacing
        // leaves 270, so each cell becomes 67.5 wide.
        float width = Rect.Width - padding.left - padding.right - spacing.horizontal * (cellsCount.columns - 1);
        float height = Rect.Height - padding.top - padding.bottom - spacing.vertical * (cellsCount.rows - 1);
        // Exactly zero passes and gives cells of size zero.
        if (width < 0 || height < 0)
        {
            Log.Error("[GridLayoutAdjuster] Too little size of grid layout to apply adjuster.");
            return;
        }
        gridLayoutGroup.Padding = new(Left: padding.left, Right: padding.right, Top: padding.top, Bottom: padding.bottom);
        gridLayoutGroup.CellSize = new(width / cellsCount.columns, height / cellsCount.rows);
        gridLayoutGroup.Spacing = new(spacing.horizontal, spacing.vertical);
    }

    /// <summary>For a grid whose own size comes with the layout of this frame.</summary>
    public IEnumerator DelayedAdjustGridLayout()
    {
        yield return Wait.EndOfFrame;
        AdjustGridLayout();
    }

    protected override void OnCreated()
    {
        // The cell size must be set before the rebuild, which then places the children by it.
        AdjustGridLayout();
        Layout.RebuildNow(Rect);
    }
}
