/*
 * Owns the ExchangePanel that tells which unit loads, on which hex and with which workers, and
 * hands it to callers through GetContext. The counting methods report zero and AllResourcesLoaded
 * reports true, whatever that panel holds.
 */
namespace Velmor.UI;

/// <summary>Loads resources and workers into a unit and unloads them.</summary>
public class ExchangePanelPresenter : Component
{
    /// <summary>
    /// Made once and never replaced, so a reference from GetContext keeps pointing at the current
    /// panel. Whoever changes it changes it for all holders.
    /// </summary>
    readonly ExchangePanel context = new();

    public ExchangePanel GetContext() => context;
    /// <summary>
    /// Each call returns a new empty dictionary, so what a caller adds isn't seen by the next one.
    /// </summary>
    public OrderedDictionary<ResourceType, int> GetPreviusSliderValues() => [];
    public void SetPanelParameters(Unit unit, bool battleMode, SelectMethod selectMethod) { }
    public void ClearPreviousUnit(bool unload) { }
    public void PassOneResourceToField(ResourceType resource) { }
    public void PassOneResourceToUnitOnDrop(ResourceType resource) { }
    public void PassAllToUnit() { }
    public void PassAllToField(bool withoutSound = false) { }
    public void LoadAllWorkersToMech() { }
    public void UnloadAllWorkersFromMech() { }
    public void LoadWorker(Unit worker) { }
    public void UnloadFirstWorkerWithMove() { }
    public void UnloadFirstWorkerWithoutMove() { }
    public int CountWorkersWithMoveOnHex() => 0;
    public int CountWorkersWithoutMoveOnHex() => 0;
    public int GetNumberOfLoadedWorkers(bool notMoved) => 0;
    public bool AllResourcesLoaded() => true;
    public void Clear() { }
    public void OnUnitMoveFinished() { }
}
