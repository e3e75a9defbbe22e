namespace PentrixNet.UserInterface;

/// <summary>Which rows are in view, and their cells. Empty elements stand for those above and below.</summary>
public sealed partial class TableView
{
    /// <summary>With the spacing below each.</summary>
    readonly List<float> _rowHeights = [];
    readonly OrderedDictionary<int, TableViewCell> _rowToVisibleCells = [];
    readonly Dictionary<string, Queue<TableViewCell>> _reusableCells = [];
    RowRange _visibleRowRange;
    LayoutElement _topContentPlaceholder = null!, _bottomContentPlaceholder = null!;
    SceneObject _reusableCellContainer = null!;

    float Spacing => _verticalLayoutGroup!.Spacing;
    float VerticalPadding => _verticalLayoutGroup!.Padding.Vertical;

    float ContentHeight
    {
        get => _scrollRect!.Content.Rect.Height;
        set => _scrollRect!.Content.Rect.SizeDelta = _scrollRect.Content.Rect.SizeDelta with { Y = value };
    }

    float HeightOf(int index) => _dataSource!.GetHeightForCellIndexInTableView(this, index) + Spacing;
    /// <summary>Of the rows before this one.</summary>
    float HeightOfRows(int count)
    {
        float height = 0;
        for (int row = 0; row < count; row++) height += _rowHeights[row];
        return height;
    }

    float _GetCumulativeRowHeight(int row) => HeightOfRows(row + 1);
    // The first row keeps the spacing.
    float CellHeight(int row) => _rowHeights[row] - (row > 0 ? Spacing : 0);

    public void ReloadData()
    {
        if (_scrollRect == null || _dataSource == null) return;
        _ClearAllRows();
        _rowHeights.Clear();
        if (IsEmpty) return;
        int count = Count;
        for (int row = 0; row < count; row++) _rowHeights.Add(HeightOf(_CellIndexFromRow(row)));
        ContentHeight = HeightOfRows(count) + VerticalPadding;
        _SetInitialVisibleRows();
        _requiresReload = rowsHaveMoved = false;
    }

    /// <summary>The oldest of the cells that wait under this name.</summary>
    public TableViewCell? GetReusableCell(string reuseIdentifier) =>
        _reusableCells.TryGetValue(reuseIdentifier, out Queue<TableViewCell>? cells) && cells.TryDequeue(out TableViewCell? cell) ? cell : null;

    RowRange _CalculateCurrentVisibleRowRange()
    {
        float top = _verticalLayoutGroup!.Padding.Top, startY = MathF.Max(_scrollY - top, 0), gap = MathF.Max(top - _scrollY, 0);
        int from = _FindIndexOfRowAtY(startY), to = _FindIndexOfRowAtY(startY + Rect.Height - gap);
        return new(from, to - from + 1);
    }

    int _FindIndexOfRowAtY(float y)
    {
        (int low, int high) = (0, _rowHeights.Count - 1);
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (y <= _GetCumulativeRowHeight(middle)) high = middle;
            else low = middle + 1;
        }
        return low;
    }

    void _SetInitialVisibleRows()
    {
        RowRange range = _CalculateCurrentVisibleRowRange();
        for (int row = range.from; row <= range.Last(); row++) _AddRow(row);
        ShowRange(range);
    }

    void ShowRange(RowRange range)
    {
        _visibleRowRange = range;
        _UpdatePaddingElements();
        _UpdateCellsSiblingIndices();
    }

    void _AddRow(int row)
    {
        int index = _CellIndexFromRow(row);
        TableViewCell cell = _dataSource!.GetCellForIndexInTableView(this, index);
        cell.Transform.SetParent(_scrollRect!.Content.Transform, keepWorld: false);
        cell.OnSelection = OnCellClicked;
        cell.Object.GetOrAdd<LayoutElement>().PreferredHeight = CellHeight(row);
        _rowToVisibleCells[row] = cell;
        OnCellVisibilityChanged?.Invoke(index, true);
    }

    void _HideRow(bool last)
    {
        int row = last ? _visibleRowRange.Last() : _visibleRowRange.from;
        if (_rowToVisibleCells.Remove(row, out TableViewCell? cell)) _StoreCellForReuse(cell);
        _visibleRowRange = new(_visibleRowRange.from + (last ? 0 : 1), _visibleRowRange.count - 1);
        OnCellVisibilityChanged?.Invoke(_CellIndexFromRow(row), false);
    }

    void _ClearAllRows()
    {
        while (_visibleRowRange.count > 0) _HideRow(last: false);
        _visibleRowRange = default;
    }

    void _StoreCellForReuse(TableViewCell cell)
    {
        if (string.IsNullOrEmpty(cell.ReuseIdentifier))
        {
            cell.Object.Destroy();
            return;
        }
        if (!_reusableCells.TryGetValue(cell.ReuseIdentifier, out Queue<TableViewCell>? waiting)) waiting = _reusableCells[cell.ReuseIdentifier] = new();
        waiting.Enqueue(cell);
        cell.Clean();
        cell.Transform.SetParent(_reusableCellContainer.Transform, keepWorld: false);
    }

    void _UpdatePaddingElements()
    {
        float above = HeightOfRows(_visibleRowRange.from), shown = HeightOfRows(_visibleRowRange.Last() + 1);
        Show(_topContentPlaceholder, above);
        Show(_bottomContentPlaceholder, ContentHeight - shown - VerticalPadding - Spacing);

        static void Show(LayoutElement placeholder, float height)
        {
            placeholder.PreferredHeight = MathF.Max(height, 0);
            placeholder.Object.SetActive(height > 0);
        }
    }

    void _UpdateCellsSiblingIndices()
    {
        _topContentPlaceholder.Transform.SiblingIndex = 0;
        int place = 1;
        foreach (int row in _rowToVisibleCells.Keys.Order().ToArray()) _rowToVisibleCells[row].Transform.SiblingIndex = place++;
        _bottomContentPlaceholder.Transform.SetAsLastSibling();
    }

    void _RefreshVisibleRows()
    {
        _requiresRefresh = false;
        if (IsEmpty)
        {
            if (rowsHaveMoved) _ClearAllRows();
            rowsHaveMoved = false;
            return;
        }
        if (_rowHeights.Count == 0) return;
        RowRange next = _CalculateCurrentVisibleRowRange(), old = _visibleRowRange;
        if (rowsHaveMoved || old.count == 0 || old.Last() < next.from || next.Last() < old.from)
        {
            rowsHaveMoved = false;
            _ClearAllRows();
            _SetInitialVisibleRows();
            return;
        }
        for (int row = old.from; row < next.from; row++) _HideRow(last: false);
        for (int row = old.Last(); row > next.Last(); row--) _HideRow(last: true);
        for (int row = old.from - 1; row >= next.from; row--) _AddRow(row);
        for (int row = old.Last() + 1; row <= next.Last(); row++) _AddRow(row);
        ShowRange(next);
    }
}
