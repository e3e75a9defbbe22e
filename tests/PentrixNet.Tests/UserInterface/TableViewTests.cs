/*
 * Checks a scrolling table against a real scroll view that is 400 units high, with rows of 100 and
 * gaps of 10. The constructor builds the scene and records selection, deselection and scroll-end
 * events in one shared list. Each test then calls Fill, which loads the word list and lets the
 * start-up settle, and compares what is visible from top to bottom. The word list is both the data
 * source and the thing the tests edit, so it has to be changed before the table is told of an
 * insertion or removal.
 */
using System.Numerics;
using PentrixNet.UserInterface;

namespace PentrixNet.Tests.UserInterface;

public sealed class TableViewTests : IDisposable
{
    const float Room = 400, CellHeight = 100;

    sealed class Cell : TableViewCell
    {
        public string Text = "";
        public override void Clean() => Text = "";
    }

    /// <summary>A list of words.</summary>
    sealed class Words : ITableViewDataSource
    {
        public readonly List<string> All = [];
        public int Made;

        public int GetNumberOfCellsInTableView(TableView tableView) => All.Count;
        public float GetHeightForCellIndexInTableView(TableView tableView, int index) => CellHeight;

        public TableViewCell GetCellForIndexInTableView(TableView tableView, int index)
        {
            // A cell is built only when the table has none to give back, so Made counts real
            // objects and not requests.
            if (tableView.GetReusableCell(nameof(Cell)) is not Cell cell)
            {
                Made++;
                var made = new SceneObject("Cell", tableView.Object);
                made.Add<Image>();
                cell = made.Add<Cell>();
            }
            // Fresh and reused cells both pass through here, because a reused one may have stood
            // for another index.
            cell.Text = All[index];
            return cell;
        }
    }

    readonly TestApp app = new();
    readonly Words words = new();
    readonly ScrollView scroll;
    readonly TableView table;
    readonly List<string> heard = [];

    public TableViewTests()
    {
        scroll = new Template<ScrollView>(parent =>
        {
            SceneObject root = new SceneObject("Table", parent).Place(new Vector2(0.5f), new(200, Room));
            var made = root.Add<ScrollView>();
            made.Content = new SceneObject("Content", root).Place(new Vector2(0.5f, 1), new(200, 0));
            made.Content.Rect.SizeDelta = new(0, 0);
            var rows = made.Content.Add<VerticalLayoutGroup>();
            rows.ControlWidth = true;
            rows.ControlHeight = true;
            rows.ExpandWidth = true;
            rows.Spacing = 10;
            root.Add<TableView>();
            return made;
        }).Make(app.Canvas);
        // The template hands back only the scroll view, so the table is fetched from the same
        // object.
        table = scroll.Object.Get<TableView>()!;
        table.OnCellSelected += index => heard.Add("+" + index);
        table.OnCellDeselected += index => heard.Add("-" + index);
        table.OnScrollOver += () => heard.Add("rest");
    }

    /// <summary>
    /// The order is set before the data source, and events heard while the table settles are
    /// dropped, so that tests see only what they cause themselves.
    /// </summary>
    void Fill(int count, TableView.ScrollAnchor anchor = TableView.ScrollAnchor.Top)
    {
        words.All.AddRange(Enumerable.Range(0, count).Select(i => "w" + i));
        table.ScrollingStartingOrder = anchor;
        table.DataSource = words;
        app.Run(0.5f);
        heard.Clear();
    }

    /// <summary>What one sees, from above.</summary>
    string Shown => string.Join(' ', scroll.Content.GetAllInChildren<Cell>().OrderByDescending(cell => cell.Transform.Position.Y).Select(cell => cell.Text));

    [Fact]
    public void A_long_list_needs_only_the_cells_in_view()
    {
        Fill(500);
        // Rows begin at 0, 110, 220 and 330, the next one at 440, so just four of them reach into
        // the 400 units of the view.
        Assert.Equal("w0 w1 w2 w3", Shown);
        for (int i = 0; i <= 50; i++)
        {
            // Position.Y runs from 1 at the top to 0 at the bottom. The content is 54990 high, so
            // each of the fifty steps moves about 1090 units, far more than a view, and all rows
            // have to be exchanged.
            scroll.Position = new(0, 1 - i / 50f);
            app.Frames(2);
        }
        Assert.EndsWith("w498 w499", Shown);
        // Four cells are needed at the least; the upper limit proves that scrolling through 500
        // rows reuses them.
        Assert.InRange(words.Made, 4, 12);
        Assert.Equal((true, false, 499), (table.IsCellVisibleAtIndex(499), table.IsCellVisibleAtIndex(3), table.GetIndexOfCell(table.GetCellAtIndex(499)!)));
        app.Run(0.3f);
        // All those jumps end in a single rest event, once the view has been still for a while.
        Assert.Equal(["rest"], heard);
    }

    [Fact]
    public void New_and_removed_lines_are_seen_at_once_and_the_selection_stays_with_its_line()
    {
        Fill(8);
        app.Click(table.GetCellAtIndex(2)!.Object);
        words.All.Insert(1, "new");
        Assert.True(table.InsertCellAtIndex(1));
        app.Frames(2);
        Assert.Equal("w0 new w1 w2", Shown);
        words.All.RemoveAt(0);
        Assert.True(table.RemoveCellAtIndex(0));
        app.Frames(2);
        Assert.Equal("new w1 w2 w3", Shown);
        words.All.RemoveAt(2);
        table.RemoveCellAtIndex(2);
        app.Frames(2);
        // The clicked w2 moves from 2 to 3 when a line goes in above it, and back to 2 when the
        // first line goes. Each move is told as a deselection and a new selection; removing w2
        // itself leaves only the deselection.
        Assert.Equal(["+2", "-2", "+3", "-3", "+2", "-2"], heard);
        Assert.Equal((false, false, false), (table.HasSelection, table.InsertCellAtIndex(99), table.RemoveCellAtIndex(99)));
        // No frame runs between these removals, so the table must keep its count right without a
        // layout in between.
        while (words.All.Count > 0)
        {
            words.All.RemoveAt(0);
            table.RemoveCellAtIndex(0);
        }
        app.Frames(2);
        Assert.Equal("", Shown);
        words.All.Add("again");
        table.InsertCellAtIndex(0);
        app.Frames(2);
        Assert.Equal("again", Shown);
    }

    [Fact]
    public void A_list_can_begin_at_the_bottom()
    {
        Fill(6, TableView.ScrollAnchor.Bottom);
        scroll.Position = default;
        app.Frames(3);
        // With the bottom as starting point index 0 is the lowest row, so the text from above ends
        // with w0.
        Assert.EndsWith("w1 w0", Shown);
        words.All.Insert(0, "new");
        table.InsertCellAtIndexAndFocusOnIt(0, TableView.CellAnchor.Bottom, animated: false);
        app.Frames(3);
        Assert.EndsWith("w0 new", Shown);
    }

    [Theory]
    [InlineData(TableView.CellAnchor.Top, "w10")]
    [InlineData(TableView.CellAnchor.Middle, "w8 w9 w10 w11")]
    [InlineData(TableView.CellAnchor.Bottom, "w9 w10")]
    public void A_line_can_be_brought_to_a_place_in_the_view(TableView.CellAnchor anchor, string seen)
    {
        Fill(40);
        table.FocusOnCellAtIndex(30, anchor, animated: true);
        // The second call comes while the first is still under way and must replace it, or the
        // view would end at row 30.
        table.FocusOnCellAtIndex(10, anchor, animated: true);
        app.Run(1.2f);
        // Row 10 spans 1100 to 1200. In the middle the view covers 950 to 1350 and also touches
        // w12, at the bottom it covers 800 to 1200 and touches w7, so the expected words are only
        // a part of what is shown.
        Assert.Contains(seen, Shown);
        if (anchor == TableView.CellAnchor.Top) Assert.StartsWith("w10", Shown);
    }

    public void Dispose() => app.Dispose();
}
