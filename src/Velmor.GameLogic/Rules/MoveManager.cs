using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

/// <summary>
/// The move action in progress, and the one way to play it: for the screen, the bots and the messages of other devices.
/// A unit's move may take several steps; it ends when the unit has no moves left or another one starts.
/// </summary>
public partial class MoveManager
{
    public delegate void UnitMoveDelegate(Unit unit);

    /// <summary>None outside a move action.</summary>
    public GainMove? action { get; private set; }
    /// <summary>The hex of the last selected unit or of the last request to move, refused or not.</summary>
    public GameHex? selectedHex { get; private set; }
    public Unit? selectedUnit { get; private set; }
    /// <summary>The unit whose move is in progress.</summary>
    public Unit? movedUnit { get; private set; }
    /// <summary>Where the selected unit can go, each hex with the one it is entered from.</summary>
    public OrderedDictionary<GameHex, GameHex?> possibleMoves { get; private set; } = [];

    /// <summary>Raised after each step that a unit made.</summary>
    public event UnitMoveDelegate? UnitMoved;

    readonly GameManager gameManager;

    public MoveManager(GameManager gameManager) => this.gameManager = gameManager;

    public void SetMoveAction(GainMove action)
    {
        gameManager.combatManager.OnCombatStageChanged -= OnCombatResolved;
        gameManager.combatManager.OnCombatStageChanged += OnCombatResolved;
        this.action = action;
        action.SelectAction();
        gameManager.tokenManager.AttachListeners();
    }

    public void Clear()
    {
        LogMoveInProgress();
        action = null;
        selectedHex = null;
        selectedUnit = null;
        possibleMoves = [];
        gameManager.combatManager.OnCombatStageChanged -= OnCombatResolved;
    }

    /// <summary>The action ends although the unit could have gone further.</summary>
    internal void LogMoveInProgress()
    {
        if (movedUnit is { MovesLeft: > 0 })
            LogMoveOf(movedUnit);
        movedUnit = null;
    }

    public OrderedDictionary<GameHex, GameHex?> SelectUnit(Unit? unit)
    {
        if (movedUnit != null && movedUnit != unit)
            UnloadEverything(movedUnit);
        selectedUnit = unit;
        selectedHex = unit?.position;
        return possibleMoves = GetPossibleMovesForSelectedUnit();
    }

    /// <summary>One step of the selected unit, with what it takes along from its hex. False when it is not allowed.</summary>
    public bool MoveSelectedUnit(GameHex? moveToPosition, IReadOnlyDictionary<ResourceType, int>? resources, IReadOnlyList<Unit>? loadedWorkers)
    {
        selectedHex = moveToPosition;
        if (selectedUnit?.position is not { } start || moveToPosition == null || moveToPosition == start
            || !possibleMoves.ContainsKey(moveToPosition) || !CanSelectedUnitMove())
            return false;

        var unit = selectedUnit;
        var distance = CalculateDistance(start, moveToPosition);
        FinishPreviousMove(false);
        if (resources != null)
            LoadResourcesToUnit(resources, unit);
        if (loadedWorkers != null && unit is Mech mech)
            LoadWorkersToMech(loadedWorkers, mech);

        var moved = MoveSelectedUnitToPosition(unit, moveToPosition, distance);
        if (!moved)
            UnloadEverything(unit);
        else if (gameManager.IsMyTurn())
            gameManager.OnActionSent(new MoveUnitMessage(moveToPosition, start, unit, distance, resources, loadedWorkers));
        possibleMoves = GetPossibleMovesForSelectedUnit();
        return moved;
    }

    public void UnloadEverything(Unit unit)
    {
        UnloadAllResources(unit);
        if (unit is Mech mech)
            UnloadAllWorkersFromMech(mech);
    }

    public bool UnloadAllResources(Unit unit)
    {
        if (unit.MovesLeft > 0 && gameManager.IsMyTurn())
            gameManager.OnActionSent(new UnloadAllResourcesMessage());
        return action != null && action.UnloadAllResources(unit);
    }

    public void UnloadAllWorkersFromMech(Mech mech)
    {
        while (mech.LoadedWorkers.Count > 0 && action != null)
        {
            var worker = mech.LoadedWorkers[0];
            if (mech.MovesLeft > 0)
                ReportUnloading(worker);
            action.UnloadWorkerFromMech(worker, mech);
        }
    }

    public bool UnloadWorkerFromSelectedMech(Unit worker)
    {
        if (selectedUnit is not Mech mech || worker is not Worker loaded || !mech.LoadedWorkers.Contains(loaded))
            return true;
        ReportUnloading(loaded);
        return action != null && action.UnloadWorkerFromMech(loaded, mech);
    }

    public bool UnloadResources() => selectedUnit == null || UnloadAllResources(selectedUnit);

    public void LoadResourcesToUnit(IReadOnlyDictionary<ResourceType, int> resources, Unit unit)
        => ExchangeResources(unit, resources[ResourceType.oil], resources[ResourceType.metal], resources[ResourceType.food], resources[ResourceType.wood]);

    public void LoadWorkersToMech(IReadOnlyList<Unit> workers, Mech mech)
    {
        foreach (var worker in workers)
            action?.LoadWorkerToMech(worker, mech);
    }

    public void ExchangeResources(Unit unit, int oil, int metal, int food, int wood) => action?.ExchangeResources(unit, oil, metal, food, wood);

    /// <summary>A token that is placed, or a trap that is armed, ends the move in progress.</summary>
    public void UnitTokenInteraction() => FinishPreviousMove(true);

    public void SelectedUnitArmedTrap()
    {
        if (movedUnit is not { MovesLeft: > 0 } unit)
            return;
        unit.MovesLeft = 0;
        CheckMovesLeftCases(unit);
    }

    bool MoveSelectedUnitToPosition(Unit unit, GameHex destination, int distance)
    {
        if (!action!.MoveUnitToPosition(unit, destination, distance))
            return false;
        selectedHex = destination;
        movedUnit = unit;
        UnitMoved?.Invoke(unit);
        CheckMovesLeftCases(unit);
        return true;
    }

    void FinishPreviousMove(bool onTokenInteraction)
    {
        if (movedUnit == null || action == null || (movedUnit == selectedUnit && !onTokenInteraction))
            return;
        movedUnit.MovesLeft = 0;
        UnloadEverything(movedUnit);
        LogMoveOf(movedUnit);
        movedUnit = null;
        action.MovesLeft--;
    }

    void CheckMovesLeftCases(Unit unit)
    {
        if (unit.MovesLeft > 0)
            return;
        if (movedUnit != null)
            LogMoveOf(movedUnit);
        movedUnit = null;
        if (selectedUnit != null)
            UnloadEverything(selectedUnit);
    }

    int CalculateDistance(GameHex start, GameHex destination)
    {
        var distance = 0;
        for (GameHex? hex = destination; hex != null && hex != start; hex = possibleMoves[hex])
            distance++;
        return distance;
    }

    void LogMoveOf(Unit unit)
    {
        if (action != null)
            gameManager.actionLog.LogInfoReported(action.GetLogInfoForUnitMove(unit));
    }

    void ReportUnloading(Worker worker)
    {
        if (gameManager.IsMyTurn())
            gameManager.OnActionSent(new UnloadWorkerMessage(worker.position!, worker.Id));
    }
}
