/*
 * Moves workers between the hex and a mech. Each waits either in HexWorkers or in the loadedUnits
 * of the mech's piece, and loading or unloading takes it from one list to the other. Commands for
 * one kind look up an index and pass it to LoadWorkerToMech or Unload, which end in
 * UpdateWorkersButtons, where the plates and the bar get the new counts. Only a mech can be the
 * container here.
 */
namespace Velmor.UI;

/// <summary>Workers, who ride on mechs. Those that have not moved yet are kept apart from the others.</summary>
public sealed partial class ExchangePanelPresenter
{
    List<Unit> HexWorkers => context.HexWorkers;
    List<Unit> LoadedWorkers => context.LoadedWorkers;

    /// <summary>Finds out who could come along.</summary>
    public void UpdateHexWorkers(GameHex hex)
    {
        // After a battle the losers are the ones who leave: the owner's workers if the attacker
        // won, otherwise the enemy's.
        bool ofOwner = !context.battleMode || GameController.GameManager.combatManager.attackerIsWinner;
        // Those already on the mech are left out, so that nobody stands in both lists and is
        // counted twice.
        context.HexWorkers = [.. (ofOwner ? hex.GetOwnerWorkers() : hex.GetEnemyWorkers()).Except(LoadedWorkers)];
        UpdateWorkersButtons();
    }

    public void LoadWorkerToMech(int index)
    {
        WorldSFXManager.PlaySound(SoundEnum.MechLoad, AudioSourceType.WorldSfx);
        if (context.containerUnit is not Mech || context.Piece is not { } mech || index < 0 || index >= HexWorkers.Count) return;
        mech.ForceFinishMoveAnimation();   // a mech that lands looks round for workers
        // Read before RemoveAt, after which the index points to another worker or past the end.
        Unit worker = HexWorkers[index];
        mech.LoadWorker(worker, false);
        HexWorkers.RemoveAt(index);
        UpdateWorkersButtons();
        OnWorkerLoaded?.Invoke(worker);
    }

    public void UnloadWorkerFromMech(int index)
    {
        WorldSFXManager.PlaySound(SoundEnum.MechUnload, AudioSourceType.WorldSfx);
        Unload(index);
    }

    /// <summary>
    /// Plays no sound of its own, so callers choose one. An index out of range changes nothing.
    /// </summary>
    void Unload(int index)
    {
        if (context.containerUnit is not Mech || context.Piece is not { } mech || index < 0 || index >= mech.loadedUnits.Count) return;
        mech.ForceFinishMoveAnimation();
        Unit worker = mech.loadedUnits[index];
        // Listeners are told while the worker is still on the mech.
        OnWorkerButtonClicked?.Invoke(worker);
        mech.UnloadWorker(index, false);
        // Joins the end of the list, where LoadOne looks first: the worker put down last is the
        // first of its kind to be taken up again.
        HexWorkers.Add(worker);
        UpdateWorkersButtons();
    }

    /// <summary>
    /// Each round takes the first worker off the hex list, which brings the loop to its end. The
    /// order of the list becomes the order of loading.
    /// </summary>
    public void LoadAllWorkersToMech()
    {
        while (context.containerUnit is Mech && HexWorkers.Count > 0) LoadWorkerToMech(0);
    }

    public void UnloadAllWorkersFromMech()
    {
        while (context.containerUnit is Mech && LoadedWorkers.Count > 0) UnloadWorkerFromMech(0);
    }

    public void LoadFirstWorkerWithMove() => LoadOne(notMoved: true);
    public void LoadFirstWorkerWithoutMove() => LoadOne(notMoved: false);
    public void UnloadFirstWorkerWithMove() => UnloadOne(notMoved: true);
    public void UnloadFirstWorkerWithoutMove() => UnloadOne(notMoved: false);
    public void LoadFirstWorkerWithMoveMaxUnload() => LoadOneOrUnloadAll(notMoved: true);
    public void LoadFirstWorkerWithoutMoveMaxUnload() => LoadOneOrUnloadAll(notMoved: false);

    public void PassOneWorkerToField(bool notMoved)
    {
        UnloadOne(notMoved);
        WorldSFXManager.PlaySound(SoundEnum.WorkerUnload, AudioSourceType.Buttons);
    }

    /// <summary>The last in the list: whoever came first stays longest.</summary>
    void LoadOne(bool notMoved)
    {
        // With a moved worker at 0 and unmoved ones at 1 and 2, asking for an unmoved one takes
        // index 2. If there is none, the index is -1 and nothing happens.
        if (HexWorkers.FindLastIndex(worker => worker.NotMoved() == notMoved) is >= 0 and var index) LoadWorkerToMech(index);
    }

    void UnloadOne(bool notMoved)
    {
        // Takes the one of this kind that was loaded earliest.
        if (LoadedWorkers.FindIndex(worker => worker.NotMoved() == notMoved) is >= 0 and var index) Unload(index);
    }

    void LoadOneOrUnloadAll(bool notMoved)
    {
        if (Count(HexWorkers, notMoved) > 0)
        {
            LoadOne(notMoved);
            return;
        }
        // The number is taken once, before the list shrinks. With one on the hex and one on the
        // mech, the first click loads the second and the next click puts both back.
        for (int left = GetNumberOfLoadedWorkers(notMoved); left > 0; left--) UnloadOne(notMoved);
    }

    /// <summary>Its piece was put into the mech by hand.</summary>
    public void LoadWorker(Unit worker)
    {
        // A worker who is not waiting on the hex is ignored, so none is added twice.
        if (!HexWorkers.Remove(worker)) return;
        context.Piece?.AddWorker(worker);
        UpdateWorkersButtons();
    }

    public void UpdateWorkersButtons()
    {
        bool isMech = context.containerUnit is Mech;
        int active = GetNumberOfLoadedWorkers(true), inactive = GetNumberOfLoadedWorkers(false);
        // A plate gets the number loaded and the number there is in all; for any unit but a mech
        // the latter is 0.
        activeWorkers.Show(active, isMech ? CountWorkersWithMove() : 0);
        inactiveWorkers.Show(inactive, isMech ? CountWorkersWithoutMove() : 0);
        ShowAllButton();
        // The bar is told only while it shows this mech, or another unit would get its numbers.
        if (!isMech || !DragAndDrop || !BarShowsUnit) return;
        DragAndDropBar.SetWorkersAmount(true, active);
        DragAndDropBar.SetWorkersAmount(false, inactive);
    }

    static int Count(List<Unit> workers, bool notMoved) => workers.Count(worker => worker.NotMoved() == notMoved);
    public int CountWorkersWithMoveOnHex() => Count(HexWorkers, true);
    public int CountWorkersWithoutMoveOnHex() => Count(HexWorkers, false);
    /// <summary>
    /// Loading does not change this sum: two on the hex and one on the mech make 3, and so do one
    /// and two.
    /// </summary>
    public int CountWorkersWithMove() => CountWorkersWithMoveOnHex() + GetNumberOfLoadedWorkers(true);
    public int CountWorkersWithoutMove() => CountWorkersWithoutMoveOnHex() + GetNumberOfLoadedWorkers(false);
    public int GetNumberOfLoadedWorkers(bool notMoved) => Count(LoadedWorkers, notMoved);
}
