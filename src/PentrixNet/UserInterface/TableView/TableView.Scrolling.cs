/*
 * Keeps the list's scroll offset in step with the scroll view and moves it to a chosen cell. The
 * offset counts down from the top, while the scroll view's Position.Y runs from 1 at the top to 0
 * at the bottom, and the code converts both ways. OnFrame calls WatchScrolling, which picks up
 * movement and starts the wait for rest. A new offset sets _requiresRefresh, and the rows follow
 * in OnLateFrame.
 */
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

public sealed partial class TableView
{
    const float _stabilizationDelay = 0.15f, FocusDuration = 1;

    /// <summary>Brings the list to where a move is leading.</summary>
    Action? _scrollPositionSetter;
    /// <summary>How far the upper edge of the view lies below that of the content.</summary>
    float _scrollY;
    Routine? _focusRoutine, _stabilizationRoutine;
    Vector2 _previousPos = new(0, 1);

    float _ScrollableHeight => ContentHeight - Rect.Height;

    float _ScrollY
    {
        get => _scrollY;
        set
        {
            if (IsEmpty || _rowHeights.Count == 0) return;
            float wanted = Math.Clamp(value, 0, HeightOfRows(_rowHeights.Count - 1) + _verticalLayoutGroup!.Padding.Top);
            if (wanted == _scrollY) return;
            (_scrollY, _requiresRefresh) = (wanted, true);
            // With 400 to scroll, an offset of 100 gives 0.75, and _ScrollViewValueChanged turns
            // 0.75 back into 100. _scrollY is already set here, so a change reported by this move
            // finds nothing new.
            if (_ScrollableHeight > 0) _scrollRect!.Position = _scrollRect.Position with { Y = 1 - wanted / _ScrollableHeight };
        }
    }

    void _ScrollViewValueChanged(Vector2 position)
    {
        float y = (1 - position.Y) * MathF.Max(_ScrollableHeight, 0);
        if (MathUtils.Approximately(y, _scrollY)) return;
        _ScrollY = y;
        // Needed when the clamped value equals the old one, since the setter then returns without
        // setting the flag.
        _requiresRefresh = true;
    }

    void WatchScrolling()
    {
        Vector2 position = _scrollRect!.Position;
        // The view also shows other rows when the content has grown.
        if (!IsEmpty) _ScrollViewValueChanged(position);
        if (MathUtils.Approximately(position.Y, _previousPos.Y)) return;
        _previousPos = position;
        // Each movement starts the wait afresh, so OnScrollOver comes only after 0.15 seconds
        // without one.
        _stabilizationRoutine?.Stop();
        _stabilizationRoutine = StartRoutine(WaitForRest());
    }

    IEnumerator WaitForRest()
    {
        yield return Wait.Seconds(_stabilizationDelay);
        OnScrollOver?.Invoke();
    }

    /// <param name="cellAnchor">where in the view the cell comes to stand</param>
    public void FocusOnCellAtIndex(int index, CellAnchor cellAnchor, bool animated)
    {
        if (_scrollRect == null || index < 0 || index >= Count) return;
        if (_requiresReload) ReloadData();
        float target = HeightOfRows(_RowFromCellIndex(index)) + _verticalLayoutGroup!.Padding.Top + Spacing;
        _focusRoutine?.Stop();
        // An unfinished animated move jumps to its end first, and the new one starts from there.
        _scrollPositionSetter?.Invoke();
        float room = Rect.Height - _dataSource!.GetHeightForCellIndexInTableView(this, index);
        // With a view 600 high, a cell of 100 and a target of 1000, Top keeps 1000, Middle gives
        // 750 and Bottom 500.
        target -= cellAnchor switch { CellAnchor.Bottom => room, CellAnchor.Middle => room / 2, _ => 0 };
        target = Math.Clamp(target, 0, MathF.Max(_ScrollableHeight, 0));
        _scrollPositionSetter = () =>
        {
            _ScrollY = target;
            _scrollPositionSetter = null;
        };
        if (animated) _focusRoutine = StartRoutine(_FocusOnRowAnimation(target));
        else _scrollPositionSetter();
    }

    IEnumerator _FocusOnRowAnimation(float target)
    {
        double start = Clock.Time;
        float startY = _scrollY;
        while (Clock.Time < start + FocusDuration)
        {
            _ScrollY = startY + (float)((Clock.Time - start) / FocusDuration) * (target - startY);
            yield return Wait.EndOfFrame;
        }
        // The loop stops short of the target; this sets it exactly and clears the setter.
        _scrollPositionSetter?.Invoke();
    }
}
