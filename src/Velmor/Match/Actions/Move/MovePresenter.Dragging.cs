/*
 * Carries a piece or a good from the pointer to a move or a load. While the panel is open and
 * dragging is on, this presenter is registered with Hooks, which calls back with what lies under
 * the cursor. A held piece ends in one of three ways: DropAt sets it down after an accepted move,
 * PutBack returns it to its hex, or CursorHitUnit puts a worker into a mech. The selected unit,
 * the exchange panel and the load bar must stay in step throughout.
 */
namespace Velmor.UI;

/// <summary>The other way to move: pieces and goods are picked up and carried to where they shall go.</summary>
public sealed partial class MovePresenter : IHooksUnitControllerUser, IHooksResourceControllerUser
{
    void StartDragging()
    {
        Hooks.StartWorkWithUser(this);
        Hooks.StartWorkWithUnits(this);
        Hooks.StartWorkWithResources(this);
        Hooks.SetMovingActive(true);
        Hooks.SetResourceFocusDetectorEnabled(true);
    }

    void StopDragging()
    {
        // Comes before the bar is emptied, because PutBack ends in TakeBar, which can fill the bar
        // again.
        PutBack();
        Hooks.SetResourceFocusDetectorEnabled(false);
        // It may have kept the load of another unit than the one chosen last.
        if (Hub.dragAndDropPanel.AnythingLoaded()) Hub.dragAndDropPanel.UnloadEverything();
        Hub.dragAndDropPanel.Clear();
    }

    public void OnDragAndDropStateChanged(bool enabled)
    {
        if (!isOpen) return;
        // The mode may change while a piece is still walking, so the walk ends before either way
        // of input takes over.
        FinishWalk();
        rings.Hide(forced: true);
        SayWhatToDo();
        if (enabled)
        {
            StartDragging();
            return;
        }
        Hooks.FinishWork();
        if (Rules.selectedUnit is { MovesLeft: > 0 } && Rules.CanSelectedUnitMove()) ShowPossibleMoves(forced: false);
    }

    void PickUpUnit(UnitPresenter piece)
    {
        Hooks.Attach(piece.Object, piece);
        if (Hub.dragAndDropPanel.PreviousUnitEqualsUnit(piece.UnitLogic!)) Hub.dragAndDropPanel.SetActive(false, force: true);
    }

    void DropAt(Vector3 place, Unit unit)
    {
        // When the bar holds another unit's load, only the display and the chosen amounts are
        // reset; nothing is unloaded.
        if (!Hub.dragAndDropPanel.PreviousUnitEqualsUnit(unit)) exchangePanel.ClearPreviousUnit(unload: false);
        Hooks.Detach(place, loadingToUnit: false);
    }

    /// <summary>The piece in the hand returns to its hex.</summary>
    void PutBack()
    {
        // Does nothing unless a piece is held and the selected unit stands on a hex, so callers
        // need not check the mode first.
        if (!Hooks.IsUnitDragged() || Rules.selectedUnit is not { position: { } hex } unit) return;
        rings.Hide(forced: false);
        Hooks.Detach(Hub.GetGameHexPresenter(hex).GetUnitPosition(unit), loadingToUnit: false);
        exchangePanel.TakeBar();
    }

    public Unit? GetSelectedUnit() => Rules.selectedUnit;
    public ExchangePanelPresenter GetExchangePanel() => exchangePanel;
    /// <summary>
    /// A worker is let through even when it cannot move by itself.
    /// </summary>
    public bool CursorRaycastBlocked() => !Rules.CanSelectedUnitMove() && Rules.selectedUnit is not Worker;
    public void CursorNoHit() => PutBack();

    public void CursorHitHex() => exchangePanel.TakeBar();

    public void OnConnectionBroken()
    {
        CameraControler.Instance.HooverReset();
        path.Hide();
        PutBack();
    }

    bool IHooksUnitControllerUser.UnitUnderTheCursorIsCorrect(UnitPresenter unitUnderTheCursor) =>
        unitUnderTheCursor.UnitLogic is Mech { MovesLeft: > 0 } mech && Rules.CanUnitMove(mech)
        && mech.position == Rules.selectedUnit?.position && mech.Owner == Rules.selectedUnit?.Owner;

    /// <summary>A worker was dropped into a mech.</summary>
    public void CursorHitUnit(UnitPresenter unitUnderTheCursor)
    {
        if (Rules.selectedUnit is not Worker worker) return;
        GameController.GetUnitPresenter(worker)?.ForceFinishMoveAnimation();
        // From here the selection is the mech, so the worker is kept in a local. LoadingWorker
        // tells the panel to restore amounts chosen earlier.
        SelectUnit(unitUnderTheCursor, SelectMethod.LoadingWorker);
        Hooks.Detach(unitUnderTheCursor.Transform.Position, loadingToUnit: true);
        exchangePanel.UpdateHexWorkers(worker.position!);
        exchangePanel.LoadWorker(worker);
    }

    bool IHooksResourceControllerUser.UnitUnderTheCursorIsCorrect(UnitPresenter unitUnderTheCursor) =>
        unitUnderTheCursor.UnitLogic is { MovesLeft: > 0 } unit && unit.Owner == action?.GetPlayer() && Rules.CanUnitMove(unit);

    /// <summary>A good was dropped onto a unit.</summary>
    public void CursorHitUnit(ResourcePresenter resourcePresenter, UnitPresenter unitPresenter)
    {
        // Selecting only on a change leaves the plan of the unit already shown untouched.
        if (unitPresenter.UnitLogic != exchangePanel.GetContext().containerUnit) SelectUnit(unitPresenter, SelectMethod.LoadingResource);
        exchangePanel.PassOneResourceToUnitOnDrop(resourcePresenter.resourceType);
        Hooks.Detach(unitPresenter.Transform.Position, loadingToUnit: true);
    }
}
