/*
 * Finds the control that a move leads to and gives it the focus. MoveFocus first notes that the
 * pointer no longer leads, so that the mark is shown; OnFrame calls FindAndTake directly when the
 * focused control has gone, which leaves that note alone. Next and Previous try the links between
 * controls, and position on the screen decides the rest. Positions are compared among _focusables,
 * which OnFrame refills before it reads the input.
 */
namespace PentrixNet.UserInterface;

/// <summary>Which control is next.</summary>
public sealed partial class UINavigationManager
{
    const float SameLine = 0.001f;

    /// <param name="deltaPosition">from where the move begins, in shares of the screen</param>
    readonly record struct FocusablePosition(Focusable focusable, Vector2 deltaPosition, float squaredDistance);

    public void MoveFocus(Direction direction)
    {
        isLedByPointer = false;
        CurrentFocusable?.mark?.SetActive(true);
        FindAndTake(direction);
    }

    void FindAndTake(Direction direction)
    {
        if (_focusables.Count == 0) return;
        // Without a focus the first usable firstFocusable wins, else the first usable control.
        // With one, the ?? after the switch is the fallback for all directions: nothing while a
        // field is being edited, otherwise the closest control or, failing that, the current one,
        // which is then only highlighted.
        Focusable? found = CurrentFocusable is not { } current
            ? _focusables.Find(focusable => focusable.firstFocusable && focusable.CanHaveFocus) ?? _focusables.Find(focusable => focusable.CanHaveFocus)
            : direction switch
            {
                Direction.Next => _FindLinked(current, focusable => focusable.next),
                Direction.Previous => _FindLinked(current, focusable => focusable.previous),
                _ => null,
            } ?? (_isEditingInputField ? null : _FindClosestFocusable(current, direction) ?? current);
        if (found == null) return;
        if (found != CurrentFocusable) Take(found);
        else highlightFocusable(found);
    }

    /// <summary>Passes over what cannot be used; comes back to the start when there is nothing else.</summary>
    static Focusable? _FindLinked(Focusable start, Func<Focusable, Focusable?> link)
    {
        // Ends rings that never return to the start: with B and C unusable and linked to each
        // other, the second visit to B cannot be added and gives null.
        var passed = new HashSet<Focusable>();
        Focusable? at = link(start);
        while (at != null && at != start && !at.CanHaveFocus) at = passed.Add(at) ? link(at) : null;
        return at;
    }

    Focusable? _FindClosestFocusable(Focusable origin, Direction direction) =>
        _TrimAndSortPositions(_ComputeFocusablePositions(origin), direction).FirstOrDefault().focusable;

    List<FocusablePosition> _ComputeFocusablePositions(Focusable origin)
    {
        Vector2 start = origin.ViewportPosition;
        return [.. _focusables.Where(focusable => focusable != origin && focusable.CanHaveFocus).Select(focusable =>
        {
            Vector2 way = focusable.ViewportPosition - start;
            return new FocusablePosition(focusable, way, way.LengthSquared());
        })];
    }

    /// <summary>
    /// Next and Previous count as down and up here. The squared distance grows by a factor for
    /// lying aside: with a weight of 2, a control 0.2 along and 0.2 beside scores 0.08 * 2 = 0.16,
    /// one 0.35 straight ahead 0.1225, so the farther one wins. Dropping what is not beyond
    /// SameLine also keeps the division away from zero.
    /// </summary>
    IEnumerable<FocusablePosition> _TrimAndSortPositions(List<FocusablePosition> positions, Direction direction)
    {
        bool isHorizontal = direction is Direction.Left or Direction.Right;
        int sign = direction is Direction.Right or Direction.Up or Direction.Previous ? 1 : -1;
        return positions.Where(position => sign * Along(position) > SameLine)
            .OrderBy(position => position.squaredDistance * MathF.Max(MathF.Abs(directionalWeight * Beside(position) / Along(position)), 1));

        float Along(FocusablePosition position) => isHorizontal ? position.deltaPosition.X : position.deltaPosition.Y;
        float Beside(FocusablePosition position) => isHorizontal ? position.deltaPosition.Y : position.deltaPosition.X;
    }
}
