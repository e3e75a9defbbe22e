/*
 * Settles what a click on a piece means and shows what the chosen unit can do. OnUnitClicked asks
 * HexMeantBy first, because a piece can stand for the hex to move to; if it does not, PieceMeantBy
 * settles the piece and SelectUnit passes it to Rules, opens the load panel and draws outline and
 * rings. The targets live in rings, so IsMovePossible finds some only after ShowPossibleMoves has
 * run for the unit. unitsHighlight remembers the outlined pieces, so that EnableVisuals can take
 * the outlines away and bring them back.
 */
namespace Velmor.UI;

/// <summary>Choosing a unit: its outline, its reach and what it can take along.</summary>
public sealed partial class MovePresenter
{
    /// <summary>
    /// Outline colours for SetFocus. Moved is for the unit that equals Rules.movedUnit, MayMove for
    /// others that can still go.
    /// </summary>
    const int MayMove = 0, Selected = 1, Moved = 2;
    /// <summary>A second click so soon belongs to the first.</summary>
    const double DoubleClick = 0.5;

    /// <summary>Pieces with an outline because they can move.</summary>
    readonly HashSet<UnitPresenter> unitsHighlight = [];
    /// <summary>
    /// Also set when a range is only previewed, so it can differ from Rules.selectedUnit.
    /// </summary>
    Unit? lastClickedUnit;
    GameHex? pointedAt;
    /// <summary>
    /// Taken when the choice changes, not when the same unit is clicked again, so the time for a
    /// double click runs from the first click.
    /// </summary>
    double selectedAt;

    /// <summary>A worker on a lake waits for a mech.</summary>
    static bool SelectedWorkerIsStranded => Rules.selectedUnit is Worker && Rules.DoesUnitCannotMoveBecauseOfTheLakeCaseClick();

    void OnUnitClicked(UnitPresenter piece)
    {
        // Comes before the checks, so that even a click that chooses nothing ends the walk.
        FinishWalk();
        if (!isOpen || battleGoesOn || piece.UnitLogic == null) return;
        if (HexMeantBy(piece) is { } target)
        {
            OnGameHexSelected(target);
            return;
        }
        // The piece may be exchanged here, so its owner is checked only afterwards.
        piece = PieceMeantBy(piece);
        if (piece.UnitLogic!.Owner == action!.GetPlayer()) SelectUnit(piece, SelectMethod.Default);
    }

    /// <summary>Who has moved already may stand before somebody who still can.</summary>
    UnitPresenter PieceMeantBy(UnitPresenter piece) =>
        unitsHighlight.Contains(piece) || Hub.DragAndDrop ? piece : CameraControler.Instance.PointedPiece(among: unitsHighlight) ?? piece;

    /// <summary>Where a click on this piece sends the chosen unit; none when it chooses the piece.</summary>
    internal GameHexPresenter? HexMeantBy(UnitPresenter piece)
    {
        if (!isOpen || Hub.DragAndDrop || piece.UnitLogic is not { } unit) return null;
        bool isOwn = unit.Owner == action!.GetPlayer();
        // Counts only if the chosen unit can go there; otherwise the click has no hex behind it.
        GameHexPresenter? behind = CameraControler.Instance.HexBehindPieces() is { } land && IsMovePossible(land.GetGameHexLogic()) ? land : null;
        // The piece itself is no goal here: it is off the board, out of reach or closed by the
        // gate. An own piece is then chosen if that is new; otherwise the click goes through to
        // the hex behind, if there is one.
        if (piece.hex is not { } hex || !IsMovePossible(hex.GetGameHexLogic()) || !BoardGate.Lets(hex)) return isOwn && IsNewChoice(unit) ? null : behind;
        if (behind != null && behind != hex && PointerIsNearer(behind, piece)) return behind;
        return isOwn && unitsHighlight.Contains(piece) ? null : hex;   // who can move is chosen; everybody else stands for the goal
    }

    /// <summary>Pieces catch clicks a little beside them, too, where one sees the next hex.</summary>
    static bool PointerIsNearer(GameHexPresenter land, UnitPresenter piece)
    {
        Vector3 middle = PixelOf(VectorUtils.Vector2To3D(land.GetWorldPosition()));
        // Only the sideways distance to the piece counts, but the full distance to the middle of
        // the hex. With the pointer 40 pixels beside the piece and 30 from the middle the hex
        // wins; straight above the piece the distance is 0 and the piece wins.
        return MathF.Abs(Input.Pointer.X - PixelOf(piece.Transform.Position).X) > Vector2.Distance(Input.Pointer, new(middle.X, middle.Y));

        static Vector3 PixelOf(Vector3 place) => Camera.Main!.WorldToScreen(place);
    }

    /// <summary>
    /// A unit chosen at 10.0 and clicked again at 10.3 still counts as new, so the second click
    /// does not send it to the hex behind; at 10.6 it can.
    /// </summary>
    bool IsNewChoice(Unit unit) => unit != Rules.selectedUnit || Clock.RealTime - selectedAt < DoubleClick;

    public void SelectUnitToShowRange(UnitPresenter unit) => SelectUnit(unit, SelectMethod.Default);

    void SelectUnit(UnitPresenter piece, SelectMethod method)
    {
        Unit unit = piece.UnitLogic!;
        if (Rules.selectedUnit is { } previous && previous != unit) LeaveUnit(previous, method);
        // Must precede Rules.SelectUnit, after which the old and the new choice can no longer be
        // told apart.
        if (Rules.selectedUnit != unit) selectedAt = Clock.RealTime;
        path.Hide();
        Rules.SelectUnit(unit);
        lastClickedUnit = unit;
        bool canMove = Rules.CanSelectedUnitMove() && unit.MovesLeft > 0;
        // A stranded worker gets the load panel only with drag and drop; with clicks it gets just
        // the lake information below.
        if (canMove && (!SelectedWorkerIsStranded || Hub.DragAndDrop)) ShowLoads(unit, method);
        SayWhatToDo();
        if (canMove)
        {
            SetHighlightOnUnit(unit, Selected);
            if (SelectedWorkerIsStranded) ShowLakeInfo(unit);
            else ShowPossibleMoves(forced: false);
            // After the rings, because it reads their possible moves.
            MakeRoom();
        }
        // A unit chosen by way of loading is not picked up.
        if (Hub.DragAndDrop && method == SelectMethod.Default) PickUpUnit(piece);
    }

    /// <summary>Phones: the units that can move, or where the chosen one can go, must not lie under the bars. Lessons lead the view themselves.</summary>
    void MakeRoom()
    {
        if (PlatformManager.IsStandalone || Match.IsCampaign) return;
        bool isChosen = Rules.selectedUnit is { MovesLeft: > 0 } && Rules.CanSelectedUnitMove();
        // The keys include the unit's own hex, so that stays in view as well.
        OfferFlight.MakeRoomFor(isChosen ? rings.PossibleMoves.Keys.Select(Hub.GetGameHexPresenter) : unitsHighlight.Select(piece => piece.hex!));
    }

    void LeaveUnit(Unit previous, SelectMethod method)
    {
        rings.Hide(forced: true);
        bool hasMoved = previous == Rules.movedUnit;
        // The unit that has moved needs only moves of its own; another one also needs a move left
        // in the action. With none left there, only the moved unit gets its outline again.
        if (previous.MovesLeft > 0 && (hasMoved || action!.MovesLeft > 0)) SetHighlightOnUnit(previous, hasMoved ? Moved : MayMove);
        if (method != SelectMethod.Default) Rules.UnloadResources();
        if (!Hub.DragAndDrop) exchangePanel.Clear();
        exchangePanel.SetActive(false);
    }

    void ShowLoads(Unit unit, SelectMethod method)
    {
        exchangePanel.SetPanelParameters(unit, battleMode: false, method);
        exchangePanel.SetActive(true);
    }

    void HighlightMovableUnits()
    {
        foreach (Unit unit in Rules.GetUnitsWithMove())
        {
            GameController.GetUnitPresenter(unit)?.ForceToHideMovesHighlight();
            SetHighlightOnUnit(unit, unit == Rules.movedUnit ? Moved : MayMove);
        }
    }

    void SetHighlightOnUnit(Unit unit, int color)
    {
        // A unit that cannot move is left as it is, neither outlined nor taken out of the set.
        if (!Rules.CanUnitMove(unit) || GameController.GetUnitPresenter(unit) is not { } piece) return;
        unitsHighlight.Add(piece);
        piece.SetFocus(true, color);
    }

    void Unhighlight(IEnumerable<UnitPresenter> pieces)
    {
        // Walks over a copy, because Clear hands in unitsHighlight itself and the loop removes
        // from it.
        foreach (UnitPresenter piece in pieces.ToArray())
        {
            piece.OutlineActivation(false, 0, force: true);
            unitsHighlight.Remove(piece);
        }
    }

    public override void EnableVisuals(bool enabled)
    {
        rings.SetAside(!enabled);
        if (enabled) ShowUnitsOutline();
        else HideUnitsOutline();
    }

    void HideUnitsOutline()
    {
        // The set stays filled, since ShowUnitsOutline restores the outlines from it.
        foreach (UnitPresenter piece in unitsHighlight) piece.OutlineActivation(false, 0, force: true);
    }

    void ShowUnitsOutline()
    {
        foreach (UnitPresenter piece in unitsHighlight.ToArray())
            SetHighlightOnUnit(piece.UnitLogic!, piece.UnitLogic == lastClickedUnit ? Selected : piece.UnitLogic == Rules.movedUnit ? Moved : MayMove);
    }

    public void ClearLastClickedUnit()
    {
        if (lastClickedUnit is not { } unit) return;
        GameController.GetUnitPresenter(unit)?.ForceToHideMovesHighlight();
        lastClickedUnit = null;
    }

    public void UpdateWorkerButtons(Unit mech)
    {
        if (mech == lastClickedUnit && mech.position is { } hex && exchangePanel.GetContext().containerUnit == mech) exchangePanel.UpdateHexWorkers(hex);
    }

    /// <summary>A worker left the mech that carried it.</summary>
    public void UnloadWorker(Unit worker) => Rules.UnloadWorkerFromSelectedMech(worker);

    // The reach of a unit: as targets of a move, or only to look at between two actions.

    void ShowPossibleMoves(bool forced)
    {
        if (Rules.selectedUnit is not { } unit) return;
        WorldSFXManager.PlaySound(UnitPresenter.ClickSoundOf(unit), AudioSourceType.WorldSfx);
        ShowPossibleMoves(unit, isMoveAction: true, forced);
    }

    public void ShowPossibleMoves(Unit selectedUnit, bool isMoveAction, bool forced)
    {
        // A preview does not pass through LeaveUnit, so the highlight of the unit before is
        // removed here.
        if (!isMoveAction && lastClickedUnit is { } last && last != selectedUnit) GameController.GetUnitPresenter(last)?.ForceToHideMovesHighlight();
        lastClickedUnit = selectedUnit;
        rings.Show(selectedUnit, preview: !isMoveAction, forced);
    }

    /// <summary>Before an attack one reads what it costs.</summary>
    void PointAt(GameHex? hex)
    {
        if (hex == pointedAt) return;
        // The text is told anew only if the warning differs, not for each hex the pointer crosses.
        bool changes = WarningAt(pointedAt, Rules.selectedUnit) != WarningAt(hex, Rules.selectedUnit);
        pointedAt = hex;
        if (isOpen && changes) SayWhatToDo();
    }

    public void HideMoveHexesHighlight(Unit unit, bool force) => rings.HidePreviewOf(unit, force);
    /// <summary>
    /// The unit's own hex is a key without a value, so asking for the value rules it out as a
    /// target, too.
    /// </summary>
    public bool IsMovePossible(GameHex hex) => rings.PossibleMoves.GetValueOrDefault(hex) != null;

    public void ShowPath(GameHex? hex)
    {
        PointAt(hex);
        // With drag and drop a path is drawn only while a unit is dragged, and in neither mode
        // while a resource is.
        bool isHeld = Hooks.IsResourceDragged() || Hub.DragAndDrop && !Hooks.IsUnitDragged();
        if (hex == null || !isOpen || walker != null || isHeld || SelectedWorkerIsStranded || Rules.selectedUnit is not { position: { } own } unit) path.Hide();
        else path.Show(hex, rings.PossibleMoves, Hub.GetGameHexPresenter(own).GetUnitPosition(unit));
    }
}
