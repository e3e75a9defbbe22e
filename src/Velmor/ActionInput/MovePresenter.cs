/*
 * Takes the calls of the unit and resource controllers while units are moved, and keeps the
 * exchange panel for loading and unloading. Its queries answer with constants: no action, no
 * selected unit, no possible move. Only OnActionEnded passes control on, to HumanInputHandler.
 */
namespace Velmor.UI;

/// <summary>Lets a person move units.</summary>
public sealed partial class MovePresenter : ActionPresenter, IHooksUnitControllerUser, IHooksResourceControllerUser
{
    /// <summary>
    /// Set by the template after the component has been added. Until then it is null despite its
    /// type, so code that runs on creation can't use it.
    /// </summary>
    public ExchangePanelPresenter exchangePanel = null!;

    public override void ChangeLayoutForAction(BaseAction action) { }
    /// <summary>
    /// Needs a HumanInputHandler that has been created, as its OnCreated sets the instance.
    /// </summary>
    public override void OnActionEnded() => HumanInputHandler.Instance.OnInputEnded();

    public bool HaveAction() => false;
    public void SetActionOnLoad(GainMove action) { }
    public void UpdateMoveTile(int moveId) { }
    public void ShowPossibleMoves(Unit selectedUnit, bool isMoveAction, bool forced) { }
    public void HideMoveHexesHighlight(Unit unit, bool force) { }
    /// <summary>
    /// The answer doesn't depend on the hex, so a caller that asks first will refuse each one.
    /// </summary>
    public bool IsMovePossible(GameHex hex) => false;
    public void ShowPath(GameHex? hex) { }
    public void ClearLastClickedUnit() { }
    public void UpdateWorkerButtons(Unit mech) { }
    /// <summary>A worker left the mech that carried it.</summary>
    public void UnloadWorker(Unit worker) { }
    public void SelectUnitToShowRange(UnitPresenter unit) { }
    public void OnDragAndDropStateChanged(bool enabled) { }
    public void OnTokenPlaced(Unit? unit) { }
    public void OnCombatBegin() { }
    public void OnCombatStageChanged(CombatStage stage) { }

    /// <summary>
    /// Null stands for no selection, and callers have to handle it.
    /// </summary>
    public Unit? GetSelectedUnit() => null;
    public bool CursorRaycastBlocked() => false;
    public void CursorHitUnit(UnitPresenter unitUnderTheCursor) { }
    public void CursorHitHex() { }
    public void CursorNoHit() { }
    public bool UnitUnderTheCursorIsCorrect(UnitPresenter unitUnderTheCursor) => false;
    /// <summary>
    /// Hands out the shared panel itself, so changes made through it are seen here too.
    /// </summary>
    public ExchangePanelPresenter GetExchangePanel() => exchangePanel;
    public void OnConnectionBroken() { }
    public void CursorHitUnit(ResourcePresenter resourcePresenter, UnitPresenter unitPresenter) { }
}
