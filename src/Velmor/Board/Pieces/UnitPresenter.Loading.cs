/*
 * Covers the load of a mech, kept in loadedUnits, and tells by the linked unit's type whether a
 * piece is a mech.
 */
namespace Velmor.UI;

/// <summary>A mech and the workers that it carries.</summary>
public partial class UnitPresenter
{
    public void LoadWorker(Unit worker, bool isEnemyAction) { }
    /// <summary>
    /// The result may be null, so callers must check it before they use the piece.
    /// </summary>
    public UnitPresenter? UnloadWorker(int index, bool isEnemyAction) => null;
    public UnitPresenter? UnloadWorkerByUnitId(int id, bool isEnemyAction) => null;
    public void UnloadAllWorkers(bool immediate) { }
    public void LoadToMechMove(Vector3 point, bool isEnemyAction) { }
    public void UnloadFromMechMove(Vector3 point, bool isEnemyAction) { }
    public void AddWorker(Unit unit) { }
    public void AddWorkers(List<Unit> units) { }
    public void RemoveWorker(Unit unit) { }
    public Unit? PopWorker(int index) => null;
    public Unit? PopWorkerByUnitID(int id) => null;
    public Unit? GetWorker(int index) => null;
    public Unit? GetWorkerByUnitId(int id) => null;
    /// <summary>
    /// Hands out the list itself, not a copy, so a change by the caller changes the load.
    /// </summary>
    public List<Unit> GetWorkersList() => loadedUnits;
    public bool CanLoadUnit(Unit unit) => false;
    /// <summary>
    /// False also while no unit is linked.
    /// </summary>
    public bool UnitIsMech() => UnitLogic?.UnitType == UnitType.Mech;
}
