/*
 * Keeps the list of units that a mech carries and shows them stepping on and off. Loading adds the
 * worker to loadedUnits and then moves its piece to the mech's place; unloading takes it off the
 * list first and then moves it from the mech to its own place on the hex. Moves of the player on
 * this device are also passed to the rules, while enemy actions are only shown.
 */
namespace Velmor.UI;

/// <summary>A mech and the workers that it carries.</summary>
public partial class UnitPresenter
{
    /// <summary>Some mech carries it, though perhaps only until its move begins.</summary>
    public bool RidesOnMech =>
        UnitLogic is Worker worker && GameController.factionUnits[worker.Owner.matFaction.faction].mechObjects.Any(mech => mech.loadedUnits.Contains(worker));

    public void LoadWorker(Unit worker, bool isEnemyAction)
    {
        AddWorker(worker);
        ForceFinishMoveAnimation();
        if (Ground(isEnemyAction) is { } ground) GameController.GetUnitPresenter(worker)?.LoadToMechMove(ground.GetUnitPosition(UnitLogic!), isEnemyAction);
    }

    /// <summary>
    /// The worker leaves the list before anything is shown, so it stays off even when Unload
    /// returns null for want of a piece or a hex.
    /// </summary>
    public UnitPresenter? UnloadWorker(int index, bool isEnemyAction) => Unload(PopWorker(index), isEnemyAction);
    public UnitPresenter? UnloadWorkerByUnitId(int id, bool isEnemyAction) => Unload(PopWorkerByUnitID(id), isEnemyAction);

    public void UnloadAllWorkers(bool immediate)
    {
        // Takes index 0 each time because the list shrinks. Without the mech check the loop would
        // not end for other pieces, since PopWorker gives them null and removes nothing.
        while (UnitIsMech() && loadedUnits.Count > 0)
            if (UnloadWorker(0, false) is { } worker && immediate) worker.ForceFinishMoveAnimation();
    }

    UnitPresenter? Unload(Unit? unit, bool isEnemyAction)
    {
        if (unit == null) return null;
        if (!isEnemyAction) Moves?.UnloadWorker(unit);
        if (GameController.GetUnitPresenter(unit) is not { } worker || Ground(isEnemyAction) is not { } ground) return null;
        ForceFinishMoveAnimation();
        worker.ForceFinishMoveAnimation();
        // Starts at the mech's place, wherever the piece was left, so that the worker is seen
        // stepping out of it.
        worker.Transform.Position = ground.GetUnitPosition(UnitLogic!);
        worker.UnloadFromMechMove(ground.GetUnitPosition(unit), isEnemyAction);
        worker.hex = ground;
        if (!isEnemyAction && CanWalkOn(unit)) worker.SetFocus(true, 0);
        return worker;
    }

    /// <summary>Where the mech stands. While others' steps are shown, the rules may have it elsewhere already.</summary>
    GameHexPresenter? Ground(bool isEnemyAction) =>
        isEnemyAction && hex != null ? hex : UnitLogic?.position is { } place ? Hub.GetGameHexPresenter(place) : null;

    /// <summary>A mech that has gone a part of its way still needs one of the moves.</summary>
    bool CanWalkOn(Unit worker) =>
        worker.MovesLeft > 0 && Match.moveManager.action is { MovesLeft: var moves }
            && (moves >= 2 || moves == 1 && (UnitLogic!.MovesLeft == 0 || UnitLogic.NotMoved()));

    public void LoadToMechMove(Vector3 point, bool isEnemyAction) => StepAside(point, UnitState.MovingToMech, isEnemyAction);

    public void UnloadFromMechMove(Vector3 point, bool isEnemyAction)
    {
        // A worker that was dropped onto the mech was hidden when it landed, so it has to be shown
        // before it moves.
        SetActive(true);
        StepAside(point, UnitState.MovingFromMech, isEnemyAction);
    }

    void StepAside(Vector3 point, UnitState state, bool isEnemyAction)
    {
        // Any move still running is finished first, so that the side step starts from where that
        // move ends.
        ForceFinishMoveAnimation();
        actualDestination = null;
        MoveOnce(point, state, isEnemyAction, takeOwnerPosition: false);
    }

    public void AddWorker(Unit? unit)
    {
        // Null and units already on the list are passed over, so adding twice does no harm.
        if (unit != null && CanLoadUnit(unit)) loadedUnits.Add(unit);
    }

    public void AddWorkers(List<Unit> units) => units.ForEach(AddWorker);
    public void RemoveWorker(Unit unit) => loadedUnits.Remove(unit);

    public Unit? PopWorker(int index) => Pop(GetWorker(index));
    public Unit? PopWorkerByUnitID(int id) => Pop(GetWorkerByUnitId(id));

    Unit? Pop(Unit? unit)
    {
        if (unit != null) loadedUnits.Remove(unit);
        return unit;
    }

    /// <summary>
    /// Null for a bad index or a piece that is no mech, which Pop and Unload pass on as nothing to
    /// do.
    /// </summary>
    public Unit? GetWorker(int index) => UnitIsMech() && index >= 0 && index < loadedUnits.Count ? loadedUnits[index] : null;
    public Unit? GetWorkerByUnitId(int id) => UnitIsMech() ? loadedUnits.Find(unit => unit.Id == id) : null;
    /// <summary>
    /// This is the list itself, not a copy: changes by the caller change the load, and loading or
    /// unloading while looping over it throws.
    /// </summary>
    public List<Unit> GetWorkersList() => loadedUnits;
    /// <summary>
    /// A mech takes any unit that it doesn't hold yet, other pieces only workers. No limit on the
    /// number is checked here.
    /// </summary>
    public bool CanLoadUnit(Unit unit) => !loadedUnits.Contains(unit) && (UnitIsMech() || unit.UnitType == UnitType.Worker);
    public bool UnitIsMech() => UnitLogic?.UnitType == UnitType.Mech;
}
