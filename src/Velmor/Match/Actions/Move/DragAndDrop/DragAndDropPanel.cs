/*
 * Follows the chosen unit on the board and shows how many of each resource, and how many workers
 * with and without a move, it is to take along. OnDragAndDropEnabled and OnUnitChanged bind a unit
 * through ChangeUnit, while SetResourceAmount and SetWorkersAmount write the numbers. The button
 * labels are themselves the state: AnythingLoaded reads them, and its answer opens or closes the
 * panel through SetActive. Clicks and loading go on to the exchange panel, which must be attached
 * first; only unloading can also be done here, when that panel serves another unit.
 */
namespace Velmor.UI;

/// <summary>Follows the unit being moved and shows what it carries. The exchange panel does the loading.</summary>
public partial class DragAndDropPanel : Component
{
    /// <summary>
    /// Maxmimizing already counts as shown and Minimizing as not shown, so an order to open that
    /// arrives during closing is obeyed.
    /// </summary>
    public enum State { Visible, Hidden, Maxmimizing, Minimizing }

    /// <summary>The buttons after the four resources.</summary>
    const int WorkersWithMove = 4, WorkersWithoutMove = 5, LoadAll = 6, UnloadAll = 7;
    /// <summary>
    /// WorkersWidth is the room for the worker buttons: the frame grows by it and the last two
    /// buttons shift by it.
    /// </summary>
    const float WorkersWidth = 26, AnimationTime = 0.5f;

    public SceneObject buttonsList = null!;
    public ExchangePanelPresenter? exchangePanel;
    public RotateTowardsCamera rotateTowardsCamera = null!;
    public UnitPresenter? targetUnit;
    public Unit? targetUnitLogic;
    /// <summary>
    /// Held still while the panel shrinks, so that it closes where it was even if the piece walks
    /// on.
    /// </summary>
    public Vector3 attachedToPosition;
    public State state = State.Hidden;
    /// <summary>
    /// The amounts last set, needed by UnloadEverything when the exchange panel no longer serves
    /// this unit.
    /// </summary>
    readonly OrderedDictionary<ResourceType, int> previouslyLoadedResources = new()
        { [ResourceType.oil] = 0, [ResourceType.metal] = 0, [ResourceType.food] = 0, [ResourceType.wood] = 0 };
    readonly Vector3 panelMaximizedScale = Vector3.One, panelMinimizedScale = new(0.01f, 0.01f, 1);

    /// <summary>
    /// Decides who unloads: the exchange panel if it serves this very unit, otherwise this panel
    /// from its own numbers.
    /// </summary>
    bool TargetIsContainer => targetUnitLogic != null && exchangePanel?.GetContext().containerUnit == targetUnitLogic;

    public void AttachExchangePanel(ExchangePanelPresenter exchangePanel) => this.exchangePanel = exchangePanel;
    public bool PreviousUnitEqualsUnit(Unit unit) => unit == targetUnitLogic;
    public UnitPresenter? GetUnit() => targetUnit.Alive();
    /// <summary>
    /// Still false while the opening animation runs.
    /// </summary>
    public bool IsPanelVisible() => state == State.Visible;
    public void EnableRotationTowardsCamera(bool enabled) => rotateTowardsCamera.Enabled = enabled;

    protected override void OnFrame()
    {
        if (GetUnit() is not { } piece) return;
        if (state != State.Minimizing) attachedToPosition = piece.Transform.Position;
        Transform.Position = attachedToPosition;
    }

    public void OnDragAndDropStateChanged(bool enabled)
    {
        // With no exchange panel or no container unit nothing happens, not even on disabling.
        if (exchangePanel?.GetContext() is not { containerUnit: { } unit } context) return;
        if (enabled)
        {
            if (GameController.GetUnitPresenter(unit) is { } piece) OnDragAndDropEnabled(piece, exchangePanel.GetPreviusSliderValues(), context.LoadedWorkers);
            return;
        }
        // Clear forces the closing just begun to its end. Without a target unit it returns early,
        // and the closing plays out.
        SetActive(false);
        Clear();
    }

    public void OnDragAndDropEnabled(UnitPresenter unitPresenter, IReadOnlyDictionary<ResourceType, int> loadedResources, List<Unit> loadedUnits)
    {
        // Numbers come before the unit, because ChangeUnit opens the panel only if a label shows
        // something.
        foreach ((ResourceType resource, int amount) in loadedResources) SetResourceAmount(resource, amount);
        SetWorkersAmount(true, loadedUnits.Count(unit => unit.NotMoved()));
        SetWorkersAmount(false, loadedUnits.Count(unit => !unit.NotMoved()));
        ChangeUnit(unitPresenter);
    }

    /// <summary>Another unit was chosen. False when its load begins anew, or when the present one keeps the panel.</summary>
    public bool OnUnitChanged(Unit newUnit, SelectMethod selectMethod)
    {
        if (newUnit == targetUnitLogic) return true;
        // By a default selection a loaded unit is not displaced: the panel stays with it and the
        // new unit is not bound.
        if (selectMethod == SelectMethod.Default && targetUnitLogic != null && AnythingLoaded()) return false;
        bool keepsLoad = selectMethod == SelectMethod.LoadingWorker;
        if (!keepsLoad)
        {
            // Must precede Clear, which drops the target and zeroes the amounts that unloading
            // reads.
            if (targetUnitLogic != null) UnloadEverything();
            Clear();
        }
        if (selectMethod != SelectMethod.Default) Tweens.Complete(Transform);
        if (GameController.GetUnitPresenter(newUnit) is { } piece) ChangeUnit(piece);
        return keepsLoad;
    }

    void ChangeUnit(UnitPresenter unitPresenter)
    {
        (targetUnit, targetUnitLogic) = (unitPresenter, unitPresenter.UnitLogic);
        // Pulses begun for the former unit end here, before the worker buttons are shown or
        // hidden.
        foreach (Transform child in buttonsList.Transform.Children) child.Object.Get<DragAndDropPanelButton>()!.ForceToFinishAnimation();
        ShowWorkers(unitPresenter.UnitIsMech());
        // Only opens. Closing is left to the setters of the amounts and to Clear.
        if (AnythingLoaded()) SetActive(true);
    }

    /// <summary>Only mechs carry workers; the other buttons make room for them.</summary>
    void ShowWorkers(bool show)
    {
        // The shifts below are relative, so this check keeps them from adding up: from one mech to
        // another nothing moves, from a mech to another kind everything moves back by 26.
        if (GetButton(WorkersWithMove) is not { } first || first.Object.ActiveSelf == show) return;
        DragAndDropPanelButton second = GetButton(WorkersWithoutMove)!;
        foreach (int id in (int[])[UnloadAll, LoadAll]) GetButton(id)!.MoveByDistance(show ? WorkersWidth : -WorkersWidth);
        frame.SizeDelta += new Vector2(show ? WorkersWidth : -WorkersWidth, 0);
        first.SetActive(show);
        second.SetActive(show);
        if (show) return;
        // A hidden button stays active until its tween ends. Ending it now lets the check above
        // read the right state next time.
        first.ForceToFinishAnimation();
        second.ForceToFinishAnimation();
    }

    public void SetResourceAmount(ResourceType resource, int amount)
    {
        // The label is written first, since AnythingLoaded reads it below; when the last number
        // falls to 0 the panel closes.
        SetAmount((int)resource, amount);
        previouslyLoadedResources[resource] = amount;
        SetActive(AnythingLoaded());
    }

    public void SetWorkersAmount(bool workerWithMove, int amount)
    {
        SetAmount(workerWithMove ? WorkersWithMove : WorkersWithoutMove, amount);
        SetActive(AnythingLoaded());
    }

    /// <summary>
    /// A button can be pressed only while its number is not 0. A missing button is passed over.
    /// </summary>
    void SetAmount(int id, int amount)
    {
        if (GetButton(id) is not { } button) return;
        button.SetNumberOfObjects(amount);
        button.SetInteractable(amount != 0);
    }

    /// <summary>
    /// Looks at the four resources and both worker buttons, not at the two for everything. Labels
    /// 0, 0, 0, 2, 0, 0 give true at id 3; a missing button counts as empty.
    /// </summary>
    public bool AnythingLoaded()
    {
        for (int id = 0; id <= WorkersWithoutMove; id++)
            if (GetButton(id) is { } button && button.GetText() != "0") return true;
        return false;
    }

    /// <summary>
    /// Does nothing if the panel is already shown or hidden as asked. With force a running tween is
    /// finished at once, and so is a closing begun here.
    /// </summary>
    public void SetActive(bool active, bool force = false)
    {
        if (force) Tweens.Complete(Transform);
        bool isShown = Object.ActiveSelf && state != State.Minimizing;
        if (active == isShown) return;
        // An earlier tween must end before the new state is set, or its last step could later hide
        // a panel that was just opened.
        Tweens.Complete(Transform);
        if (active)
        {
            Object.SetActive(true);
            state = State.Maxmimizing;
            Transform.LocalScale = panelMinimizedScale;
            Transform.TweenScale(panelMaximizedScale, AnimationTime).Ease(EaseKind.BounceOut).Done(() => state = State.Visible);
            return;
        }
        state = State.Minimizing;
        Transform.TweenScale(panelMinimizedScale, AnimationTime).Ease(EaseKind.ExpoOut).Done(() =>
        {
            Object.SetActive(false);
            state = State.Hidden;
            // OnFrame did not follow the piece during closing, so the position is caught up here.
            if (GetUnit() is { } piece) attachedToPosition = piece.Transform.Position;
        });
        if (force) Tweens.Complete(Transform);
    }

    public void Clear()
    {
        if (targetUnitLogic == null) return;
        for (int id = 0; id <= WorkersWithoutMove; id++) SetAmount(id, 0);
        // The keys are copied because the loop writes to the dictionary it walks through.
        foreach (ResourceType resource in previouslyLoadedResources.Keys.ToArray()) previouslyLoadedResources[resource] = 0;
        (targetUnit, targetUnitLogic) = (null, null);
        SetActive(false, force: true);
    }

    public void OnButtonClicked(int id)
    {
        // Ids 0 to 3 are cast to the resource; 4 puts back a worker that has not moved, and 5 one
        // that has.
        if (id < WorkersWithMove) exchangePanel?.PassOneResourceToField((ResourceType)id);
        else exchangePanel?.PassOneWorkerToField(notMoved: id == WorkersWithMove);
    }

    public void LoadEverything()
    {
        if (TargetIsContainer) exchangePanel!.LoadEverything();
        else if (targetUnitLogic != null) Log.Warning("Should not be called");
    }

    public void UnloadEverything()
    {
        if (targetUnitLogic == null) return;
        if (TargetIsContainer)
        {
            // The resources go back silently, as one sound for the whole unloading follows at the
            // end.
            exchangePanel!.PassAllToField(withoutSound: true);
            exchangePanel.UnloadAllWorkersFromMech();
        }
        else if (GetUnit() is { } piece)
        {
            // Walks over a copy, because SetResourceAmount changes the dictionary. An amount of 3
            // sends three back to the hex and sets the label to 0.
            foreach ((ResourceType resource, int amount) in previouslyLoadedResources.ToArray())
            {
                if (amount == 0) continue;
                piece.hex?.ExchangeShowResourceMove(resource, piece.Transform.Position, fromUnit: true, amount, lastAnimation: false);
                SetResourceAmount(resource, 0);
            }
            piece.UnloadAllWorkers(immediate: false);
        }
        WorldSFXManager.PlaySound(SoundEnum.TransportUnload, AudioSourceType.Buttons);
    }

    public DragAndDropPanelButton GetLoadAllButton() => GetButton(LoadAll)!;
    public DragAndDropPanelButton GetUnloadAllButton() => GetButton(UnloadAll)!;

    /// <summary>
    /// The id is the place among the children of buttonsList, so their order must match the
    /// constants above. An id out of range, or a child without the component, is logged and gives
    /// null.
    /// </summary>
    public DragAndDropPanelButton? GetButton(int id)
    {
        if (id < 0 || id >= buttonsList.Transform.ChildCount)
        {
            Log.Error($"Context button (id: {id}) is empty!");
            return null;
        }
        var button = buttonsList.Transform.GetChild(id).Object.Get<DragAndDropPanelButton>();
        if (button == null) Log.Error($"Context button (id: {id}) logic not found!");
        return button;
    }
}
