/*
 * Turns a chosen hex into a move and brings the view in line with it. OnGameHexSelected filters
 * the input and may ask a question first; MoveUnit then lets Rules decide, and only an accepted
 * move reaches CheckMovesLeftCases and UpdateViewsAndStateAfterMove. The logic is thus settled
 * while the piece may still be walking. The walker field links the two: ChangePresenterInputState
 * finishes the visual side when that piece stands, and FinishWalk forces this when something else
 * must happen first.
 */
namespace Velmor.UI;

/// <summary>The step to another hex, and what it leaves behind.</summary>
public sealed partial class MovePresenter
{
    /// <summary>The piece that is on its way.</summary>
    UnitPresenter? walker;

    void OnGameHexSelected(GameHexPresenter target)
    {
        FinishWalk();
        // The last condition binds tighter than the others: with dragging on, a hex counts only
        // while a piece is held.
        if (!isOpen || battleGoesOn || Rules.selectedUnit is not { } unit || Hub.DragAndDrop && !Hooks.IsUnitDragged()) return;
        if (PlatformManager.IsMobile && AnimateCamera.Instance.camAnim) return;   // the board moves away under the finger
        if (!Rules.CanSelectedUnitMove() || unit.MovesLeft == 0 || SelectedWorkerIsStranded) PutBack();
        else if (OptionsManager.IsWarningsActive && LeavingUnattendedResources(unit, target.GetGameHexLogic())) AskBeforeLeaving(unit, target);
        else MoveUnit(unit, target);
        path.Hide();
        CameraControler.Instance.HooverReset();
    }

    /// <summary>The last to leave a hex forgets something there. Nothing can be left on a lake at all.</summary>
    bool LeavingUnattendedResources(Unit unit, GameHex target) =>
        unit.position is { hexType: not HexType.lake } hex && hex != target && IsMovePossible(target) && !exchangePanel.AllResourcesLoaded()
        && hex.Building?.player != unit.Owner && hex.GetOwnerUnitCount() - exchangePanel.GetContext().LoadedWorkers.Count == 1;

    /// <summary>
    /// Movement, hooks and camera stay held until an answer comes, so both answers go through
    /// StopAsking before anything else. In drag mode the piece remains in the hand meanwhile.
    /// </summary>
    void AskBeforeLeaving(Unit unit, GameHexPresenter target)
    {
        Hooks.SetMovingActive(false);
        Hooks.PauseWork(true);
        Hub.cameraControler.Hold(this);
        WorldSFXManager.PlaySound(SoundEnum.Alert, AudioSourceType.Buttons);
        unattendedResources.Ask(Texts.Get("GameScene/UnattendedResources")).Show(GameController.factionInfo[unit.Owner.matFaction.faction].logo, () =>
        {
            StopAsking();
            MoveUnit(unit, target);
        }, () =>
        {
            StopAsking();
            PutBack();
        });
    }

    void StopAsking()
    {
        Hub.cameraControler.Release(this);
        Hooks.SetMovingActive(true);
        Hooks.PauseWork(false);
        unattendedResources.Hide();
    }

    void MoveUnit(Unit unit, GameHexPresenter target)
    {
        // Read before the rules run, since an accepted move gives the unit a new position and the
        // starting hex could no longer be found from it.
        GameHexPresenter start = Hub.GetGameHexPresenter(unit.position!);
        UnitPresenter piece = GameController.GetUnitPresenter(unit)!;
        Unit? movedBefore = Rules.movedUnit;
        OrderedDictionary<GameHex, GameHex?> entries = Rules.possibleMoves;
        // The panel may still show another unit; then null is passed, so that unit's plan is not
        // carried along.
        bool loads = exchangePanel.GetContext().containerUnit == unit;
        OrderedDictionary<ResourceType, int>? goods = loads ? exchangePanel.GetResources() : null;
        Unit[]? passengers = loads ? [.. exchangePanel.GetContext().LoadedWorkers] : null;
        // The rules have the last word. On refusal no view has been changed yet, so putting the
        // piece back is enough.
        if (!Rules.MoveSelectedUnit(target.GetGameHexLogic(), goods, passengers))
        {
            if (Rules.DoesUnitCannotMoveBecauseOfTheLakeCase()) ShowLakeInfo(unit);
            PutBack();
            return;
        }
        // A unit that had stopped halfway forfeits its remaining steps once another one moves, so
        // it no longer looks movable.
        if (movedBefore != null && movedBefore != unit && GameController.GetUnitPresenter(movedBefore) is { } other) Unhighlight([other]);
        walker = piece;
        // A dragged piece is simply set down on its place, while a clicked one walks along the
        // entries. Workers still on their way to it are brought to their end first.
        if (Hub.DragAndDrop) DropAt(target.GetUnitPosition(unit), unit);
        else
        {
            foreach (Unit worker in exchangePanel.GetContext().LoadedWorkers) GameController.GetUnitPresenter(worker)?.ForceFinishMoveAnimation();
            unit.IncreaseMoveAnimationAmount();
            piece.RunTheMoveAnimation(entries, false, false, false, start.GetGameHexLogic(), target.GetGameHexLogic());
        }
        // Leaving can change the owner of the first hex just as arriving can change the second.
        foreach (GameHexPresenter hex in (GameHexPresenter[])[start, target])
        {
            hex.UpdateOwnership();
            hex.hexStrategicView?.UpdateFromLogic(hex.GetGameHexLogic());
        }
        CheckMovesLeftCases(unit, target);
        UpdateViewsAndStateAfterMove(unit, target.GetGameHexLogic());
    }

    void CheckMovesLeftCases(Unit unit, GameHexPresenter hex)
    {
        UnitPresenter piece = GameController.GetUnitPresenter(unit)!;
        bool goesOn = unit.MovesLeft > 0;
        rings.Hide(forced: false);
        // A unit with steps left has not yet used up its move in the action's count, so one is
        // taken off here. With 2 moves left and a unit halfway, the tile shows 1; when that unit
        // is done, the count is shown as it is.
        UpdateMoveTile(goesOn ? action!.MovesLeft - 1 : action!.MovesLeft);
        if (!goesOn)
        {
            exchangePanel.SetActive(false);
            Unhighlight([piece]);
            if (Rules.CombatOnTheHex(hex.GetGameHexLogic())) hex.SetFocus(true, HexMarkers.MarkerType.Battle);
        }
        // With no moves left no unit stays lit. If the only one left belongs to the piece halfway,
        // just that piece does. If this piece is done but moves remain, the others keep their
        // light.
        if (action.MovesLeft == 0) Unhighlight(unitsHighlight);
        else if (goesOn)
        {
            if (action.MovesLeft == 1) Unhighlight(unitsHighlight.Where(other => other != piece));
            exchangePanel.UpdateResourceInfo();
            exchangePanel.UpdateHexWorkers(unit.position!);
            // The reachable hexes are worked out again from the new position; when dragging they
            // are not shown at this point.
            if (!Hub.DragAndDrop) ShowPossibleMoves(unit, isMoveAction: true, forced: false);
        }
        SayWhatToDo();
        if (action.MovesLeft > 0) MakeRoom();   // above the slip as it is by now
    }

    void UpdateViewsAndStateAfterMove(Unit unit, GameHex hex)
    {
        // The mover may be the owner of the hex or the enemy on it, and its workers are in the
        // matching list.
        List<Worker> companions = unit.Owner == hex.Enemy ? hex.GetEnemyWorkers() : hex.GetOwnerWorkers();
        if (Match.combatManager.IsPlayerInCombat())
            Unhighlight(companions.Where(worker => hex.Conflict(worker)).Select(GameController.GetUnitPresenter).OfType<UnitPresenter>());
        Hub.UpdateStatsPresenter();
        // The turn cannot end while a battlefield is open; OnCombatEnded enables the button again
        // when none is left.
        if (Match.combatManager.GetBattlefields().Count > 0) Hub.EndTurnButtonDisable();
        // A factory card is found only by a player whose mat has no factory section yet. Like an
        // encounter not yet taken, it counts only for a Character; a battle counts for any unit.
        bool findsCard = hex.hexType == HexType.factory && unit.Owner.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection) == null;
        bool meetsSomething = findsCard || hex is { hasEncounter: true, encounterTaken: false };
        if (Match.combatManager.IsPlayerInCombat() || unit is Character && meetsSomething) Hub.Tabs.DisableEndTurnObjectives();
    }

    /// <summary>Puts the piece that is on its way to where it is going.</summary>
    void FinishWalk()
    {
        // The field is cleared after the forced end, because ChangePresenterInputState ignores a
        // piece that is not the walker.
        if (walker is { } piece) piece.ForceFinishMoveAnimation();
        walker = null;
    }

    void ChangePresenterInputState(UnitState unitStatus, UnitPresenter unitPresenter)
    {
        if (unitStatus != UnitState.Standing || unitPresenter != walker) return;
        walker = null;
        Unit unit = unitPresenter.UnitLogic!;
        // A unit with steps left keeps its load for the next one. When it is done, the panel is
        // refreshed and workers get off before the amounts are reset. The container is cleared
        // last, since SetPanelParameters skips a unit it already holds.
        if (unit.MovesLeft == 0 && exchangePanel.GetContext().containerUnit == unit)
        {
            exchangePanel.UpdateUnitInfo(unit);   // what it carried goes to the piles
            unitPresenter.UnloadAllWorkers(immediate: false);
            exchangePanel.ClearPreviousUnit(unload: false);
            exchangePanel.ClearOnUnitsWithdraw();
        }
        // The camera's stand is noted before the battle can move it, so that ReturnView can lead
        // back to it.
        Vector3 view = Hub.cameraControler.Serialize();
        if (isOpen && Rules.selectedHex is { } hex && Rules.DoesWorkersNeedToRetreat(hex)) StartRoutine(ReturnView(view));
    }

    /// <summary>A token ended the move of the unit that placed it.</summary>
    public void OnTokenPlaced(Unit? unit)
    {
        // The unit has not walked, so its own hex serves as the target and the usual steps after a
        // move run from there.
        if (!isOpen || unit == null || unit != Rules.selectedUnit || unit.position is not { } hex) return;
        CheckMovesLeftCases(unit, Hub.GetGameHexPresenter(hex));
        UpdateViewsAndStateAfterMove(unit, hex);
    }
}
