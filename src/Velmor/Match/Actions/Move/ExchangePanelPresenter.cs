namespace Velmor.UI;

/// <summary>
/// Lets a person choose what a unit takes along from its hex: goods and, on a mech, workers. This is only a plan: what has
/// been chosen walks to the unit on the board, and the rules are told when the unit moves.
/// </summary>
public sealed partial class ExchangePanelPresenter : Component
{
    public delegate void WorkerButtonClicked(Unit worker);
    public delegate void WorkerLoaded(Unit worker);
    public delegate void ResourceLoaded();
    /// <summary>A worker is about to leave its mech.</summary>
    public static event WorkerButtonClicked? OnWorkerButtonClicked;
    public static event WorkerLoaded? OnWorkerLoaded;
    public static event ResourceLoaded? OnResourceLoaded;

    readonly ExchangePanel context = new();
    readonly OrderedDictionary<ResourceType, ExchangeSlot> exchangePanels = [];
    /// <summary>Amounts chosen before are put back: the board shows them already.</summary>
    bool restoreData;

    static ExchangePanelPresenter() => App.Resetting += () =>
    {
        OnWorkerButtonClicked = null;
        OnWorkerLoaded = null;
        OnResourceLoaded = null;
    };

    static GameController Hub => GameController.Instance;
    static bool DragAndDrop => Hub.DragAndDrop;
    public DragAndDropPanel DragAndDropBar => Hub.dragAndDropPanel;
    bool BarShowsUnit => context.containerUnit is { } unit && DragAndDropBar.PreviousUnitEqualsUnit(unit);

    public ExchangePanel GetContext() => context;
    public OrderedDictionary<ResourceType, int> GetPreviusSliderValues() => new(context.previousStateOfSliders);

    /// <param name="battleMode">the unit leaves a lost battle, and only workers go along</param>
    public void SetPanelParameters(Unit unit, bool battleMode, SelectMethod selectMethod)
    {
        restoreData = false;
        if (DragAndDrop) restoreData = DragAndDropBar.OnUnitChanged(unit, selectMethod) || selectMethod == SelectMethod.LoadingWorker;
        if (unit == context.containerUnit)
        {
            restoreData = false;
            return;
        }
        if (!DragAndDrop)
        {
            PassAllToField(withoutSound: true);
            UnloadAllWorkersFromMech();
        }
        context.battleMode = battleMode;
        OrderedDictionary<ResourceType, int> saved = GetPreviusSliderValues();
        UpdateUnitInfo(unit);
        UpdateHexWorkers(unit.position!);
        if (restoreData) RestoreData(saved);
        SetInteractable(true);
    }

    /// <summary>While a piece is dragged, the bar keeps the load of another unit, because a worker may be on its way there. Then that load stays.</summary>
    public void TakeBar()
    {
        if (!DragAndDrop || BarShowsUnit || context.containerUnit is not { } unit) return;
        ClearPreviousUnit(unload: true);
        DragAndDropBar.OnUnitChanged(unit, SelectMethod.Default);
        UpdateUnitInfo(unit);
    }

    public void UpdateUnitInfo(Unit unit)
    {
        context.containerUnit = unit;
        UpdateResourceInfo();
        UpdateWorkersButtons();
    }

    public void SetActive(bool active) => Object.SetActive(active);

    public void SetInteractable(bool interactable)
    {
        foreach (Plate plate in Object.GetAllInChildren<Plate>()) plate.Interactable = interactable;
    }

    /// <summary>Everything goes back to the hex, and the panel belongs to nobody.</summary>
    public void Clear()
    {
        if (context.previousStateOfSliders.Values.Any(amount => amount != 0)) PassAllToField();
        UnloadAllWorkersFromMech();
        ClearPreviousSliderValues();
        ClearOnUnitsWithdraw();
    }

    /// <param name="unload">what the unit in the drag-and-drop bar was to take along stays</param>
    public void ClearPreviousUnit(bool unload)
    {
        if (unload) DragAndDropBar.UnloadEverything();
        DragAndDropBar.Clear();
        ClearPreviousSliderValues();
    }

    public void ClearPreviousSliderValues()
    {
        foreach (ResourceType good in GameBoard.Goods) context.previousStateOfSliders[good] = 0;
    }

    public void ClearOnUnitsWithdraw() => (context.containerUnit, context.field) = (null, null);

    void RestoreData(OrderedDictionary<ResourceType, int> saved)
    {
        foreach (ResourceType good in GameBoard.Goods)
            if (saved[good] != 0) OnResourceChanged(good, toUnit: true, exchangeAll: false, saved[good]);
        restoreData = false;
    }
}
