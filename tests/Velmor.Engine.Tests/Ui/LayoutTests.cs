/*
 * Checks how rows, columns, grids and fitters place and size their children. Group, Child and
 * Wishing build small trees under the test canvas; a frame or Layout.RebuildNow then does the
 * layout. Results are compared as sizes or through PlaceOf, which measures from the upper left
 * corner of the parent, so the expected numbers can be worked out by hand.
 */
namespace Velmor.Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    T Group<T>(float width, float height, SceneObject? parent = null) where T : LayoutGroup, new()
    {
        var group = new SceneObject("Group", parent ?? app.Canvas).Add<T>();
        group.Rect.SizeDelta = new(width, height);
        return group;
    }

    static RectTransform Child(Component group, float width, float height)
    {
        RectTransform rect = new SceneObject("Child", group.Object).Rect;
        rect.SizeDelta = new(width, height);
        return rect;
    }

    /// <summary>
    /// The starting size of 1 by 1 is of no account once the group controls the width; the wishes
    /// decide then. A flexible value of -1 leaves that wish unset.
    /// </summary>
    static RectTransform Wishing(Component group, float minimum, float preferred, float flexible = -1)
    {
        RectTransform rect = Child(group, 1, 1);
        var wish = rect.Object.Add<LayoutElement>();
        (wish.MinWidth, wish.PreferredWidth, wish.FlexibleWidth) = (minimum, preferred, flexible);
        return rect;
    }

    /// <summary>Left, top, width and height, from the upper left corner of the parent.</summary>
    static (float, float, float, float) PlaceOf(RectTransform rect)
    {
        Area parent = ((RectTransform)rect.Parent!).Area, own = rect.Area;
        Vector3 at = rect.LocalPosition;
        // Rounding to tenths lets the tuples be compared exactly, despite small errors in the
        // float sums.
        static float Round(float value) => MathF.Round(value * 10) / 10;
        // Y grows upwards in the scene, so the distance from the top is the parent's top edge
        // minus the child's.
        return (Round(at.X + own.X - parent.X), Round(parent.Top - at.Y - own.Top), Round(own.Width), Round(own.Height));
    }

    /// <summary>
    /// Right-aligned, the row ends at 200 - 5 = 195. The second child, 40 wide, starts at 155 and
    /// the first at 155 - 10 - 30 = 115. In height they are centred: (60 - 20) / 2 = 20. Inactive
    /// and ignored children take no room.
    /// </summary>
    [Fact]
    public void A_row_places_children_that_keep_their_size()
    {
        var row = Group<HorizontalLayoutGroup>(200, 60);
        (row.Spacing, row.Padding, row.ChildAlignment) = (10, new(5, 5, 4, 4), Alignment.MiddleRight);
        RectTransform a = Child(row, 30, 20), b = Child(row, 40, 30), hidden = Child(row, 50, 50), left = Child(row, 50, 50);
        hidden.Object.SetActive(false);
        left.Object.Add<LayoutElement>().Ignore = true;
        app.Frame();
        Assert.Equal((115, 20, 30, 20), PlaceOf(a));
        Assert.Equal((155, 15, 40, 30), PlaceOf(b));

        hidden.Object.SetActive(true);   // the group notices by itself
        app.Frame();
        // The third child now takes its 50 and another gap of 10, which moves the first from 115
        // to 55.
        Assert.Equal((55, 20, 30, 20), PlaceOf(a));
    }

    /// <summary>
    /// The minimum widths add up to 40 and the preferred ones to 160. At 300 the spare 140 is
    /// shared as 50 and 90. At 100 the row is 60 of the 120 between both sums, so each child gets
    /// half of its own span: 20 + 20 and 20 + 40. At 20 the children overflow the row.
    /// </summary>
    [Theory]
    [InlineData(300, 110, 190)]   // spare room goes to the flexible one
    [InlineData(160, 60, 100)]    // exactly the preferred sizes
    [InlineData(100, 40, 60)]     // half way between minimum and preferred
    [InlineData(20, 20, 20)]      // never below the minimum
    public void A_row_shares_its_width_by_wishes(float width, float first, float second)
    {
        var row = Group<HorizontalLayoutGroup>(width, 20);
        row.ControlWidth = true;
        // The flexible shares add up to 1 and are set only for the wide row, so the other cases
        // test minimum and preferred widths alone.
        RectTransform a = Wishing(row, 20, 60, width > 250 ? 50f / 140 : -1), b = Wishing(row, 20, 100, width > 250 ? 90f / 140 : -1);
        app.Frame();
        Assert.Equal(first, MathF.Round(a.Width));
        Assert.Equal(second, MathF.Round(b.Width));
    }

    [Fact]
    public void Groups_nest_and_a_rebuild_works_at_once()
    {
        var column = Group<VerticalLayoutGroup>(200, 10);
        column.ControlWidth = true;
        column.ControlHeight = true;
        column.ExpandWidth = true;
        column.Spacing = 5;
        column.Object.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        var row = Group<HorizontalLayoutGroup>(1, 1, column.Object);
        row.ControlHeight = true;
        var text = new SceneObject("Text", row.Object).Add<Label>();
        text.Rect.SizeDelta = new(200, 0);
        text.Text = "one";
        Child(column, 1, 1).Object.Add<LayoutElement>().PreferredHeight = 30;

        // No frame has run yet, so the sizes below come from this call alone. The column is as
        // high as the label, the gap of 5 and the child that wishes for 30, hence 35 plus the
        // text.
        Layout.RebuildNow(column.Rect);
        float one = column.Rect.Height;
        Assert.Equal(35 + text.PreferredHeight, one, 0.01f);
        Assert.Equal(200, row.Rect.Width);
        // Changing the text is enough: by the next frame the new height must have passed through
        // the row to the column. Three lines are three times the single line, which is one - 35.
        text.Text = "one\ntwo\nthree";
        app.Frame();
        Assert.Equal(35 + 3 * (one - 35), column.Rect.Height, 0.01f);
    }

    /// <summary>
    /// Three cells with two gaps fill 3 * 30 + 2 * 5 = 100 exactly, so the fourth starts the second
    /// row at 20 + 5 = 25. With two columns it is the second in that row, at 35. Two rows for five
    /// cells need three columns, which brings it back to 0.
    /// </summary>
    [Fact]
    public void A_grid_wraps_by_width_or_by_count()
    {
        var grid = Group<GridLayoutGroup>(100, 100);
        (grid.CellSize, grid.Spacing) = (new(30, 20), new(5, 5));
        RectTransform[] cells = [.. Enumerable.Range(0, 5).Select(_ => Child(grid, 1, 1))];
        app.Frame();
        Assert.Equal((0, 25, 30, 20), PlaceOf(cells[3]));
        (grid.Constraint, grid.ConstraintCount) = (GridConstraint.FixedColumnCount, 2);
        app.Frame();
        Assert.Equal((35, 25, 30, 20), PlaceOf(cells[3]));
        grid.Constraint = GridConstraint.FixedRowCount;
        app.Frame();
        Assert.Equal((0, 25, 30, 20), PlaceOf(cells[3]));
        // Counts below 1 are raised to 1 on setting, without waiting for a layout.
        grid.ConstraintCount = -3;
        Assert.Equal(1, grid.ConstraintCount);
    }

    /// <summary>
    /// For a ratio of 1 in a parent of 200 by 100, fitting goes by the shorter side and gives 100
    /// by 100. Enveloping goes by the longer one and gives 200 by 200, which reaches beyond the
    /// parent.
    /// </summary>
    [Fact]
    public void A_picture_keeps_its_proportions_in_its_parent()
    {
        SceneObject frame = new SceneObject("Frame", app.Canvas).Place(new(0.5f), new(200, 100));
        var fitter = new SceneObject("Picture", frame).Add<AspectFitter>();
        (fitter.Mode, fitter.Ratio) = (AspectMode.FitInParent, 1);
        app.Frame();
        Assert.Equal(new(100, 100), fitter.Rect.Size);
        fitter.Mode = AspectMode.EnvelopeParent;
        app.Frame();
        Assert.Equal(new(200, 200), fitter.Rect.Size);
    }
}
