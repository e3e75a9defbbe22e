/*
 * Runs the list's life cycle, its selection and its edits. Changes are gathered in flags: OnFrame
 * reloads if asked and then watches the scrolling, and OnLateFrame refreshes the visible rows.
 * Callers speak of cell indexes, while heights, visible cells and the selection are stored by row;
 * Mirrored converts between the two. The source must already have changed when InsertCellAtIndex
 * or RemoveCellAtIndex is called, because they take the new count from it and the old one from
 * _rowHeights.
 */
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>
/// A long list of which only the cells in view exist. It stands beside a scroll view whose content has a vertical layout group.
/// Rows count from the top; the cells' own indexes may begin at the bottom.
/// </summary>
public sealed partial class TableView : Component
{
    public enum ScrollAnchor { Top, Bottom }
    public enum CellAnchor { Top, Bottom, Middle }

    const string ModuleName = "TableView";

    ITableViewDataSource? _dataSource;
    /// <summary>
    /// Held as a row, so with the Bottom order it has to be worked out again when the number of
    /// cells changes.
    /// </summary>
    int? _SelectedRow;
    ScrollAnchor _scrollingStartingOrder;
    bool _requiresReload, _requiresRefresh;
    /// <summary>Rows came or went: which cell stands in which row is no longer known.</summary>
    bool rowsHaveMoved;
    VerticalLayoutGroup? _verticalLayoutGroup;
    ScrollView? _scrollRect;

    public event Action<int, bool>? OnCellVisibilityChanged;
    /// <summary>The list has come to rest.</summary>
    public event Action? OnScrollOver;
    public event Action<int>? OnCellSelected, OnCellDeselected;

    public ITableViewDataSource? DataSource
    {
        get => _dataSource;
        // Nothing is read yet; the next OnFrame or FocusOnCellAtIndex does the reload.
        set => (_dataSource, _requiresReload) = (value, true);
    }

    /// <summary>Where the cell with the index 0 stands.</summary>
    public ScrollAnchor ScrollingStartingOrder
    {
        get => _scrollingStartingOrder;
        set
        {
            _scrollingStartingOrder = value;
            _UpdateScrollAnchor();
            _requiresReload = true;
        }
    }

    /// <summary>-1 without a selection. Setting it tells nobody.</summary>
    public int SelectedCellIndex
    {
        get => _SelectedRow is { } row ? _CellIndexFromRow(row) : -1;
        set => _SelectedRow = _RowFromCellIndex(value);
    }

    public bool HasSelection => _SelectedRow != null;
    /// <summary>
    /// False without a source, although Count is 0 then.
    /// </summary>
    public bool IsEmpty => _dataSource != null && Count == 0;
    int Count => _dataSource?.GetNumberOfCellsInTableView(this) ?? 0;

    protected override void OnCreated()
    {
        _scrollRect = Object.Get<ScrollView>();
        _verticalLayoutGroup = Object.GetInChildren<VerticalLayoutGroup>();
        if (_scrollRect == null || _verticalLayoutGroup == null)
        {
            QuorLogger.Error(ModuleName, _scrollRect == null ? "Missing ScrollView component" : "Missing VerticalLayoutGroup component");
            // Cleared even if only the layout group is missing, so that one null test elsewhere
            // covers both parts.
            _scrollRect = null;
            return;
        }
        // An order chosen before this point could not reach the layout, as both parts were still
        // unknown.
        _UpdateScrollAnchor();
        _topContentPlaceholder = Placeholder("TopContentPlaceholder");
        _bottomContentPlaceholder = Placeholder("BottomContentPlaceholder");
        _reusableCellContainer = new SceneObject("ReusableCells", Object);
        _reusableCellContainer.SetActive(false);

        LayoutElement Placeholder(string name) => new SceneObject(name, _scrollRect.Content).Add<LayoutElement>();
    }

    /// <summary>
    /// Added and removed in pairs, so the handler is not registered twice and a disabled table does
    /// not follow the view.
    /// </summary>
    protected override void OnEnabled() => _scrollRect?.Changed.Add(_ScrollViewValueChanged);
    protected override void OnDisabled() => _scrollRect?.Changed.Remove(_ScrollViewValueChanged);

    protected override void OnFrame()
    {
        if (_scrollRect == null || _dataSource == null) return;
        // Comes first so that the scrolling is measured against the reloaded list.
        if (_requiresReload) ReloadData();
        WatchScrolling();
    }

    protected override void OnLateFrame()
    {
        // Late in the frame, so that several changes in one frame can share one refresh.
        if (_scrollRect != null && _requiresRefresh) _RefreshVisibleRows();
    }

    void _UpdateScrollAnchor()
    {
        if (_scrollRect == null || _verticalLayoutGroup == null) return;
        bool isTop = _scrollingStartingOrder == ScrollAnchor.Top;
        _verticalLayoutGroup.ChildAlignment = isTop ? Alignment.UpperCenter : Alignment.LowerCenter;
        RectTransform content = _scrollRect.Content.Rect;
        // The content spans the full width and is pinned to this edge, so a change of height moves
        // the opposite edge.
        float edge = isTop ? 1 : 0;
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new(0, edge), new(1, edge), new(0.5f, edge));
    }

    int _CellIndexFromRow(int row) => Mirrored(row, Count);
    int _RowFromCellIndex(int index) => Mirrored(index, Count);
    /// <summary>
    /// Its own inverse, so it serves both directions: with Bottom and 5 cells, index 0 is row 4 and
    /// row 4 is index 0. The count is a parameter because edits also need the old one.
    /// </summary>
    int Mirrored(int place, int count) => _scrollingStartingOrder == ScrollAnchor.Top ? place : count - 1 - place;

    /// <summary>One cell is new; the source knows it already.</summary>
    public bool InsertCellAtIndex(int index)
    {
        if (_scrollRect == null || index < 0 || index >= Count) return false;
        if (_requiresReload) return true;
        // _rowHeights lacks the new cell, so its count still fits the stored row. With Bottom, 3
        // cells and row 0 selected, this gives index 2; inserting at 1 makes it index 3, which is
        // row 0 of 4.
        int selected = _SelectedRow is { } selectedRow ? Mirrored(selectedRow, _rowHeights.Count) : -1;
        _rowHeights.Insert(_RowFromCellIndex(index), HeightOf(index));
        // Puts the old index under the new count first, so a handler of OnCellDeselected reads the
        // same index it is told.
        if (selected >= 0) SelectedCellIndex = selected;
        if (selected >= index) MoveSelection(selected, selected + 1);
        RowsHaveMoved();
        return true;
    }

    public void InsertCellAtIndexAndFocusOnIt(int index, CellAnchor cellAnchor, bool animated)
    {
        InsertCellAtIndex(index);
        FocusOnCellAtIndex(index, cellAnchor, animated);
    }

    /// <summary>One cell is gone; the source no longer has it.</summary>
    public bool RemoveCellAtIndex(int index)
    {
        // The source is already one cell shorter, so the old count has to come from here.
        int before = _rowHeights.Count;
        if (_scrollRect == null || index < 0 || index >= before) return false;
        int selected = _SelectedRow is { } selectedRow ? Mirrored(selectedRow, before) : -1;
        _rowHeights.RemoveAt(Mirrored(index, before));
        // A selection with a higher index moves down by one. One with a lower index keeps it, but
        // its row is worked out again: with Bottom, index 0 goes from row 3 of 4 to row 2 of 3.
        if (selected == index)
        {
            OnCellDeselected?.Invoke(index);
            _SelectedRow = null;
        }
        else if (selected > index) MoveSelection(selected, selected - 1);
        else if (selected >= 0) SelectedCellIndex = selected;
        RowsHaveMoved();
        return true;
    }

    void MoveSelection(int from, int to)
    {
        // The same cell stays selected, but listeners know it by its index, so they hear the old
        // one go and then the new one come.
        OnCellDeselected?.Invoke(from);
        SelectedCellIndex = to;
        OnCellSelected?.Invoke(to);
    }

    void RowsHaveMoved()
    {
        ContentHeight = HeightOfRows(_rowHeights.Count) + VerticalPadding;
        rowsHaveMoved = _requiresRefresh = true;
    }

    public void NotifyCellDimensionsChangedAtIndex(int index)
    {
        if (_scrollRect == null || index < 0 || index >= Count || index >= _rowHeights.Count) return;
        int row = _RowFromCellIndex(index);
        float before = _rowHeights[row];
        _rowHeights[row] = HeightOf(index);
        if (_rowToVisibleCells.TryGetValue(row, out TableViewCell? cell)) cell.Object.GetOrAdd<LayoutElement>().PreferredHeight = CellHeight(row);
        // The difference is enough here: a row that grows from 80 to 120 adds 40.
        ContentHeight += _rowHeights[row] - before;
        _requiresRefresh = true;
    }

    void OnCellClicked(TableViewCell cell)
    {
        // A click on the cell that is already selected raises both events too.
        if (_SelectedRow != null) OnCellDeselected?.Invoke(SelectedCellIndex);
        _SelectedRow = _GetRowOfCell(cell);
        OnCellSelected?.Invoke(SelectedCellIndex);
    }

    int? _GetRowOfCell(TableViewCell cell)
    {
        // Searches the visible cells alone, which is why a cell out of view has no row.
        foreach ((int row, TableViewCell shown) in _rowToVisibleCells)
            if (shown == cell) return row;
        return null;
    }

    /// <summary>
    /// Null for a cell out of view, even when the index is valid.
    /// </summary>
    public TableViewCell? GetCellAtIndex(int index) => _rowToVisibleCells.GetValueOrDefault(_RowFromCellIndex(index));
    public bool IsCellVisibleAtIndex(int index) => _rowToVisibleCells.ContainsKey(_RowFromCellIndex(index));
    /// <summary>-1 for a cell that is out of view.</summary>
    public int GetIndexOfCell(TableViewCell cell) => _GetRowOfCell(cell) is { } row ? _CellIndexFromRow(row) : -1;
}
