namespace Velmor.UI;

/// <summary>Shows pieces that walk, retreat, board and leave mechs.</summary>
public partial class ShowEnemyMoves
{
    /// <summary>How long pieces take to close up after the last step of a turn.</summary>
    const float ClosingUpTime = 0.25f;

    void MoveUnitAnimation(Unit unitToAnimation, OrderedDictionary<GameHex, GameHex?> possibleMoves, GameHex start, GameHex end) =>
        Walk(unitToAnimation, PathBetween(start, end, possibleMoves), start, end, toBattlefield: false);

    void MoveToBattlefieldAnimation(Unit unit, OrderedDictionary<GameHex, GameHex?> possibleMoves, GameHex start, GameHex end) =>
        Walk(unit, PathBetween(start, end, possibleMoves), start, end, toBattlefield: true);

    void Walk(Unit unit, OrderedDictionary<GameHex, GameHex?> path, GameHex start, GameHex end, bool toBattlefield)
    {
        animationInProgress = true;
        if (GameController.GetUnitPresenter(unit) is not { } piece)
        {
            EndStep();
            return;
        }
        walking.Add(piece);
        piece.RunTheMoveAnimation(path, true, false, toBattlefield, start, end);
    }

    /// <summary>The reach was measured from the end of the move, so that its links lead there from wherever the unit began.</summary>
    static OrderedDictionary<GameHex, GameHex?> PathBetween(GameHex start, GameHex end, OrderedDictionary<GameHex, GameHex?> reach)
    {
        var path = new OrderedDictionary<GameHex, GameHex?> { [start] = null };
        GameHex at = start;
        while (at != end && reach.GetValueOrDefault(at) is { } next && path.TryAdd(next, at)) at = next;
        return at == end ? path : new() { [start] = null, [end] = start };
    }

    /// <summary>Pieces that take their places after a battle go together.</summary>
    void TakePositionUnitAnimation(Unit unitToAnimation, GameHex positionToTake)
    {
        if (GameController.GetUnitPresenter(unitToAnimation) is { } piece)
        {
            animationInProgress = !(enemyActionAnimations.TryPeek(out EnemyActionAnimation? next) && next is MoveUnitAnimation { takingOwnerPosition: true });
            unitsToChangePositions++;
            piece.RunMoveToOwnerPosition(positionToTake, true);
        }
        GetNextAnimation();
    }

    void MoveRetreatAnimation(List<Unit> units, GameHex positionBase)
    {
        animationInProgress = true;
        List<UnitPresenter> pieces = [.. units.Select(GameController.GetUnitPresenter).OfType<UnitPresenter>().Where(piece => piece.hex != null)];
        walking.UnionWith(pieces);
        foreach (UnitPresenter piece in pieces)
        {
            GameHex from = piece.hex!.GetGameHexLogic();
            var path = new OrderedDictionary<GameHex, GameHex?> { [from] = null };
            path.TryAdd(positionBase, from);
            piece.RunTheMoveAnimation(path, true, piece != pieces[^1], false, from, positionBase);
        }
        if (pieces.Count == 0) EndStep();
    }

    void LoadWorkerAnimation(List<Unit> workers, Unit mech)
    {
        animationInProgress = true;
        workersToLoad = workers.Count;
        if (GameController.GetUnitPresenter(mech) is not { } carrier)
        {
            ClearAnimationReportCounters();
            EndStep();
            return;
        }
        foreach (Unit worker in workers) carrier.LoadWorker(worker, true);
    }

    /// <summary>Workers that leave one after the other in the rules start together here.</summary>
    void UnloadWorkerAnimation(UnloadWorkerAnimation step)
    {
        animationInProgress = !IsNextAnimationTypeOf(typeof(UnloadWorkerAnimation));
        workersToUnload++;
        if (GameController.GetUnitPresenter(step.mech)?.UnloadWorkerByUnitId(step.worker.Id, true) == null) WorkerUnloadedReport();
    }

    void EnemyEndTurnAnimation(EndTurnAnimation step)
    {
        animationInProgress = true;
        if (PutPiecesInPlace(ClosingUpTime)) Tweens.After(ClosingUpTime, EndStep, owner: this);
        else EndStep();
    }

    /// <summary>All steps are shown: whoever still stands where a unit was that has left closes up.</summary>
    /// <returns>whether any piece has to move</returns>
    static bool PutPiecesInPlace(float seconds = 0)
    {
        const float Near = 0.001f;
        bool any = false;
        foreach (Unit unit in Match.GetPlayers().SelectMany(player => player.GetAllUnits()))
        {
            if (GameController.GetUnitPresenter(unit) is not { IsOnItsWay: true }) unit.moveAnimationLeft = 0;   // a person's piece may still run home
            unit.spawnAnimation = unit.enemySpawnAnimation = false;
        }
        Hub.gameBoardPresenter.UpdateUnits(false);
        foreach (Unit unit in Match.GetPlayers().SelectMany(player => player.GetAllUnits()))
        {
            if (unit.IsMoving() || unit is Worker { OnMech: true } || GameController.GetUnitPresenter(unit) is not { hex: { } hex } piece) continue;
            piece.SetActive(true);
            Vector3 place = hex.GetUnitPosition(unit);
            if (Vector3.DistanceSquared(piece.Transform.Position, place) < Near * Near) continue;
            any = true;
            if (seconds == 0) piece.Transform.Position = place;
            else piece.Transform.TweenPosition(place, seconds);
        }
        return any;
    }
}
