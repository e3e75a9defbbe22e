/*
 * Checks the layout components by the places they give to plain 40 by 30 children. Group builds a
 * sized parent with its children and adds the layout last; PlaceOf turns a child's rectangle into
 * whole numbers counted from the parent's upper left corner. Most tests set the layout's fields,
 * run a frame so that it is applied, and compare places; the adjuster test reads its result
 * without a frame.
 */
namespace Velmor.Tests.Ui;

public sealed class LayoutHelperTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    T Group<T>(float width, float height, int children) where T : Component, new()
    {
        // The children are made before the layout component is added, so it finds them in place
        // when it starts.
        SceneObject group = new SceneObject("Group", app.Canvas).Place(new(0.5f), new(width, height));
        for (int i = 0; i < children; i++) new SceneObject($"Child{i}", group).Place(new(0.5f), new(40, 30));
        return group.Add<T>();
    }

    /// <summary>Left edge, upper edge and size, measured from the group's upper left corner.</summary>
    static (int, int, int, int) PlaceOf(Component group, int child)
    {
        var rect = (RectTransform)group.Transform.GetChild(child);
        // Local positions run between pivots, so the distance between the two rectangles' edges is
        // added to get from corner to corner. With pivots in the middle, a 230 by 115 child at
        // (125, 142.5) in a 500 by 400 group gives x = 125 - 115 + 250 = 260 and y = 142.5 + 57.5
        // - 200 = 0. Y grows upwards here, hence the minus sign in the result.
        Vector2 corner = new Vector2(rect.LocalPosition.X, rect.LocalPosition.Y)
            + new Vector2(rect.Area.X - group.Rect.Area.X, rect.Area.Top - group.Rect.Area.Top);
        return ((int)MathF.Round(corner.X), (int)MathF.Round(-corner.Y), (int)MathF.Round(rect.Width), (int)MathF.Round(rect.Height));
    }

    [Fact]
    public void A_stretchy_grid_fills_its_width_and_its_cells_keep_their_shape()
    {
        var grid = Group<StretchyGridLayout>(500, 400, 3);
        (grid.Padding, grid.spacing, grid.cellSize) = (new(10, 10, 0, 0), new(20), new(100, 50));
        app.Frame();
        // Two columns share what padding and spacing leave: (500 - 20 - 20) / 2 = 230. The height
        // follows the 100 by 50 shape, so it is 115, and the second row starts at 115 + 20 = 135.
        Assert.Equal(new Vector2(230, 115), grid.cellSize);
        Assert.Equal([(10, 0, 230, 115), (260, 0, 230, 115), (10, 135, 230, 115)], Enumerable.Range(0, 3).Select(i => PlaceOf(grid, i)));

        // Counts below one are raised to one. The single column then gets 120 - 20 = 100, and a
        // height of 50 shows that the shape outlived the frame with zero width.
        grid.constraintCount = -3;
        Assert.Equal(1, grid.constraintCount);
        grid.Rect.SizeDelta = new(0, 400);   // no room for a while
        app.Frame();
        grid.Rect.SizeDelta = new(120, 400);
        app.Frame();
        Assert.Equal(new Vector2(100, 50), grid.cellSize);
    }

    /// <summary>
    /// Seven children in three columns need three rows of 100, so the lower corners start at 200.
    /// The second child shows the direction: sideways for the horizontal axis, up or down for the
    /// vertical one, and away from the starting corner.
    /// </summary>
    [Theory]
    [InlineData(StretchyGridLayout.Corner.UpperLeft, StretchyGridLayout.Axis.Horizontal, 0, 0, 100, 0)]
    [InlineData(StretchyGridLayout.Corner.UpperRight, StretchyGridLayout.Axis.Horizontal, 200, 0, 100, 0)]
    [InlineData(StretchyGridLayout.Corner.LowerRight, StretchyGridLayout.Axis.Horizontal, 200, 200, 100, 200)]
    [InlineData(StretchyGridLayout.Corner.LowerLeft, StretchyGridLayout.Axis.Vertical, 0, 200, 0, 100)]
    public void The_first_child_sits_in_the_chosen_corner(StretchyGridLayout.Corner corner, StretchyGridLayout.Axis axis, int x0, int y0, int x1, int y1)
    {
        var grid = Group<StretchyGridLayout>(300, 300, 7);
        (grid.constraintCount, grid.startCorner, grid.startAxis) = (3, corner, axis);
        app.Frame();
        Assert.Equal([(x0, y0, 100, 100), (x1, y1, 100, 100)], [PlaceOf(grid, 0), PlaceOf(grid, 1)]);
    }

    [Fact]
    public void Rows_and_columns_share_out_their_own_size()
    {
        var row = Group<HorizontalPercentageLayoutGroup>(1000, 100, 3);
        row.expandHeight = true;
        row.Transform.GetChild(1).Object.SetActive(false);
        app.Frame();
        // Each child takes 30 percent of the width and each gap 5, so 1000 gives 300 and 50. The
        // inactive child leaves no hole: the third one moves up to 350.
        Assert.Equal([(0, 0, 300, 100), (350, 0, 300, 100)], [PlaceOf(row, 0), PlaceOf(row, 2)]);
        row.Transform.GetChild(1).Object.SetActive(true);
        row.Rect.SizeDelta = new(500, 80);
        app.Frame();
        Assert.Equal([(0, 0, 150, 80), (175, 0, 150, 80), (350, 0, 150, 80)], Enumerable.Range(0, 3).Select(i => PlaceOf(row, i)));

        var column = Group<VerticalPercentageLayoutGroup>(100, 200, 2);
        app.Frame();
        // The same shares apply to the height: 60 for a child and 10 for a gap out of 200. The
        // width stays at the children's own 40, since this group isn't told to expand it.
        Assert.Equal([(0, 0, 40, 60), (0, 70, 40, 60)], [PlaceOf(column, 0), PlaceOf(column, 1)]);
    }

    [Fact]
    public void A_grid_is_adjusted_once_unless_it_is_too_small()
    {
        var grid = Group<GridLayoutGroup>(320, 110, 4);
        var adjuster = new Template<GridLayoutAdjuster>(_ =>
        {
            var made = grid.Object.Add<GridLayoutAdjuster>();
            (made.cellsCount, made.padding, made.spacing) = ((3, 2), (5, 5, 0, 0), (5, 10));
            return made;
        }).Make();
        // The width is (320 - 10 - 2 * 5) / 3 = 100 and the height (110 - 10) / 2 = 50. The fourth
        // child opens the second row, at 5 from the left and 50 + 10 = 60 down.
        Assert.Equal(new Vector2(100, 50), grid.CellSize);
        Assert.Equal((5, 60, 100, 50), PlaceOf(grid, 3));
        // Padding of 600 in a width of 320 leaves no room for cells. This call and the one with
        // zero columns must log an error and keep the earlier cell size, which the last line
        // checks.
        adjuster.padding = (300, 300, 0, 0);
        adjuster.AdjustGridLayout();
        app.TakeError("Too little size of grid layout");
        adjuster.cellsCount = (0, 2);
        adjuster.AdjustGridLayout();
        app.TakeError("Cells count can't be less then 1");
        Assert.Equal(new Vector2(100, 50), grid.CellSize);
    }
}
