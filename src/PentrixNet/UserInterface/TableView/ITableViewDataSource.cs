namespace PentrixNet.UserInterface;

/// <summary>Tells a table what it shows.</summary>
public interface ITableViewDataSource
{
    int GetNumberOfCellsInTableView(TableView tableView);
    float GetHeightForCellIndexInTableView(TableView tableView, int index);
    /// <summary>A cell from <see cref="TableView.GetReusableCell"/> if there is one, else a new one.</summary>
    TableViewCell GetCellForIndexInTableView(TableView tableView, int index);
}

/// <summary>One line of a table. It is used again for others when it leaves the view.</summary>
public class TableViewCell : Component, IPointerClick
{
    internal Action<TableViewCell>? OnSelection;

    public virtual void OnPointerClick(PointerEvent eventData) => OnSelection?.Invoke(this);
    /// <summary>Cells with the same name can take each other's place. Without one a cell is not kept.</summary>
    public virtual string ReuseIdentifier => GetType().Name;
    /// <summary>It has left the view.</summary>
    public virtual void Clean() { }
}

/// <summary>Consecutive rows.</summary>
readonly record struct RowRange(int from, int count);

static class RangeExtensions
{
    public static int Last(this RowRange range) =>
        range.count > 0 ? range.from + range.count - 1 : throw new InvalidOperationException("Empty range has no to()");
    public static bool Contains(this RowRange range, int row) => row >= range.from && row < range.from + range.count;
}
