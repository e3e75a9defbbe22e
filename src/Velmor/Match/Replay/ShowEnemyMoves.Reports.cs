namespace Velmor.UI;

/// <summary>Waits for the pieces that move in one step.</summary>
public partial class ShowEnemyMoves
{
    /// <summary>Pieces that walk a path. They report after their first hex, but the step lasts until they stand.</summary>
    readonly HashSet<UnitPresenter> walking = [];
    int workersToLoad, workersToLoadReported, workersToUnload, workersToUnloadReported, unitsToChangePositions, unitsToChangePositionsReported;

    void OnPieceArrived(UnitState did, bool amongOwners)
    {
        if (did == UnitState.MovingToMech) WorkerLoadedReport();
        else if (did == UnitState.MovingFromMech) WorkerUnloadedReport();
        else MoveEndedReport(amongOwners);
    }

    public void WorkerLoadedReport()
    {
        if (++workersToLoadReported < workersToLoad) return;
        workersToLoad = workersToLoadReported = 0;
        EndStep();
    }

    public void WorkerUnloadedReport()
    {
        if (++workersToUnloadReported < workersToUnload) return;
        workersToUnload = workersToUnloadReported = 0;
        EndStep();
    }

    public void MoveEndedReport(bool takeOwnerPosition)
    {
        if (takeOwnerPosition)
        {
            if (++unitsToChangePositionsReported < unitsToChangePositions) return;
            unitsToChangePositions = unitsToChangePositionsReported = 0;
        }
        if (walking.Count == 0) EndStep();
        else EndMovesWhenAllStand();
    }

    /// <summary>False while another piece is about to take its place in the same step.</summary>
    public bool LastMoveToTakeOwnerPositionAnimation()
    {
        unitsToChangePositionsReported++;
        return !enemyActionAnimations.TryPeek(out EnemyActionAnimation? next) || next is not MoveUnitAnimation { takingOwnerPosition: true };
    }

    public void ClearAnimationReportCounters() =>
        workersToLoad = workersToLoadReported = workersToUnload = workersToUnloadReported = unitsToChangePositions = unitsToChangePositionsReported = 0;

    void EndMovesWhenAllStand()
    {
        if (walking.Count == 0 || walking.Any(piece => piece.actualState != UnitState.Standing)) return;
        walking.Clear();
        EndStep();
    }
}
