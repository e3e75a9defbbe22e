/*
 * Holds the unit being moved, its presenter, the exchange panel and a display state that starts as
 * hidden. The queries on unit and visibility read these fields directly, so they are only as fresh
 * as the last write.
 */
namespace Velmor.UI;

/// <summary>Follows the unit being moved and shows what it carries.</summary>
public class DragAndDropPanel : Component
{
    public enum State { Visible, Hidden, Maxmimizing, Minimizing }

    public ExchangePanelPresenter? exchangePanel;
    public UnitPresenter? targetUnit;
    public Unit? targetUnitLogic;
    public State state = State.Hidden;

    public void AttachExchangePanel(ExchangePanelPresenter exchangePanel) => this.exchangePanel = exchangePanel;
    public void OnDragAndDropStateChanged(bool enabled) { }
    public bool OnUnitChanged(UnitPresenter? newUnit, SelectMethod selectMethod) => false;
    public void SetResourceAmount(ResourceType resource, int amount) { }
    public void SetWorkersAmount(bool workerWithMove, int amount) { }
    public void SetActive(bool active, bool force = false) { }
    public void Clear() { }
    public bool AnythingLoaded() => false;
    /// <summary>
    /// False for a real unit while none is held, since targetUnitLogic is then null.
    /// </summary>
    public bool PreviousUnitEqualsUnit(Unit unit) => unit == targetUnitLogic;
    public UnitPresenter? GetUnit() => targetUnit;
    public void UnloadEverything() { }
    public void LoadEverything() { }
    public void OnButtonClicked(int id) { }
    /// <summary>
    /// Counts only the settled state: during Maxmimizing or Minimizing the answer is false, as when
    /// hidden.
    /// </summary>
    public bool IsPanelVisible() => state == State.Visible;
    public void EnableRotationTowardsCamera(bool enabled) { }
}
