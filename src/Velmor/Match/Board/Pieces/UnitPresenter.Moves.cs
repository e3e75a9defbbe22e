namespace Velmor.UI;

/// <summary>How a piece walks: one hop from hex to hex.</summary>
public partial class UnitPresenter
{
    /// <summary>Workers jump out of a mech from the ground, wherever they were when they were hidden.</summary>
    const float GroundHeight = -0.06f;
    /// <summary>Seconds. A hop into a mech beside would be over before anybody sees it.</summary>
    const float ShortestHop = 0.3f;

    readonly List<GameHex> path = [];
    readonly List<Vector3> positionPath = [];
    int positionPathIterator;
    GameHex? actualDestination;
    Vector3 moveToPosition;
    Sequence? moveSequence;
    /// <summary>The rest of the way is not shown.</summary>
    bool skipMove;
    /// <summary>The view was turned while it was on its way: its place is another one now.</summary>
    bool placeHasTurned;

    public bool IsOnItsWay => moveSequence is { IsRunning: true };

    /// <param name="rawPathData">each hex with the one from which it is entered</param>
    public void RunTheMoveAnimation(IReadOnlyDictionary<GameHex, GameHex?> rawPathData, bool isEnemyAction,
        bool isRetreat, bool isBotBattlefieldMove, GameHex start, GameHex end)
    {
        ForceFinishMoveAnimation();
        UpdateUnitState(UnitState.PreparingToMove);
        // In the rules a replayed unit may have gone further since.
        FindPath(rawPathData, hex?.GetGameHexLogic() ?? start, isEnemyAction ? end : UnitLogic!.position ?? end, isBotBattlefieldMove);
        TakeNextStep();
        UpdateUnitState(UnitState.Moving);
        StartStep(isEnemyAction, isRetreat, takeOwnerPosition: false);
    }

    /// <summary>The rules have moved the unit already, so the way is followed back from where it is now.</summary>
    void FindPath(IReadOnlyDictionary<GameHex, GameHex?> entries, GameHex start, GameHex end, bool isBotBattlefieldMove)
    {
        ForgetPath();
        path.Add(end);
        while (entries.GetValueOrDefault(path[^1]) is { } before && before != start && !path.Contains(before)) path.Add(before);
        path.Reverse();
        foreach (GameHex step in path)
            positionPath.Add(step != end ? HexCoordinates.HexToWorld3D(HexCoordinates.BoardToHexesPosition(step.posX, step.posY))
                : isBotBattlefieldMove ? Hub.GetGameHexPresenter(step).GetEnemyUnitPosition(UnitLogic!)
                : Hub.GetGameHexPresenter(step).GetUnitPosition(UnitLogic!));
    }

    void ForgetPath()
    {
        path.Clear();
        positionPath.Clear();
        positionPathIterator = 0;
    }

    void TakeNextStep()
    {
        if (positionPathIterator < positionPath.Count) (moveToPosition, actualDestination) = (positionPath[positionPathIterator], path[positionPathIterator]);
        positionPathIterator++;
    }

    /// <summary>One step to the piece's own place on a hex, after a battle or when others leave.</summary>
    public void RunMoveToOwnerPosition(GameHex position, bool isEnemyRunToOwner)
    {
        ForceFinishMoveAnimation();
        actualDestination = UnitLogic!.position;
        UnitLogic.IncreaseMoveAnimationAmount();
        MoveOnce(Hub.GetGameHexPresenter(position).GetUnitPosition(UnitLogic), UnitState.Moving, isEnemyRunToOwner, takeOwnerPosition: true);
    }

    void MoveOnce(Vector3 point, UnitState state, bool isEnemyAction, bool takeOwnerPosition)
    {
        moveToPosition = point;
        UpdateUnitState(state);
        StartStep(isEnemyAction, isRetreat: false, takeOwnerPosition);
    }

    /// <summary>Puts the piece at the end of its way, with everything that happens there.</summary>
    public void ForceFinishMoveAnimation()
    {
        skipMove = true;
        while (moveSequence is { IsRunning: true } running) running.Complete();
        moveSequence = null;
        skipMove = false;
    }

    public void UpdateUnitState(UnitState state)
    {
        actualState = state;
        UnitStatusChanged?.Invoke(state, this);
    }

    void StartStep(bool isEnemyAction, bool isRetreat, bool takeOwnerPosition)
    {
        if (moveSequence is { IsRunning: true } last) last.Complete();
        Vector3 from = Transform.Position, to = moveToPosition;
        if (actualState == UnitState.MovingFromMech) from.Y = GroundHeight;
        float dx = to.X - from.X, dz = to.Z - from.Z;
        if (UnitLogic!.UnitType != UnitType.Worker) FaceTowards(dx, dz);

        GameController hub = Hub;
        float seconds = Math.Max(ShortestHop, (to - from).Length() / hub.unitsMoveSpeed);
        UnitState state = actualState;
        moveSequence = Tweens.Sequence(this)
            .Append(Transform.TweenPositionX(to.X, seconds).Ease(hub.unitsHorizontalEase).Id("Tween_LastUnit_MoveX"))
            .Join(Transform.TweenPositionZ(to.Z, seconds).Ease(hub.unitsHorizontalEase).Id("Tween_LastUnit_MoveZ"))
            .Join(Tweens.To(() => 0f, share => Rise(from.Y, to.Y, share), 1, seconds, Transform).Ease(EaseKind.Linear).Id("Tween_LastUnit_MoveY"))
            .Join(Transform.TweenRotation(new Vector3(-dz, 0, dx) * hub.maxRotation, seconds, Turn.AddWorld)
                .Ease(hub.unitsRotationEase).Id("Tween_LastUnit_Rotate"))
            .Done(() => FinishStep(isEnemyAction, isRetreat, state, takeOwnerPosition));
        MoveStart?.Invoke(this, state);
        if (skipMove && PlatformManager.IsMobile) moveSequence.Complete();
    }

    /// <summary>The height curve ends at 0, so the piece lands where the way ends, however high it started.</summary>
    void Rise(float from, float to, float share) =>
        Transform.Position = Transform.Position with { Y = float.Lerp(from, to, share) + Hub.jumpHeight * Hub.unitsVerticalEase.At(share) };

    /// <summary>A piece looks to its left side.</summary>
    void FaceTowards(float dx, float dz)
    {
        var way = new Vector3(dx, 0, dz);
        if (way.Length() < 0.00001f) return;
        Vector3 looks = -Transform.Right;
        float turn = (MathF.Atan2(way.X, way.Z) - MathF.Atan2(looks.X, looks.Z)) * 180 / MathF.PI;
        Transform.Rotate(new(0, turn, 0), Space.World);
        UnitLogic!.rotation = Transform.EulerAngles.Y;
    }

    void FinishStep(bool isEnemyAction, bool isRetreat, UnitState before, bool takeOwnerPosition)
    {
        PlayMoveSound(before);
        EnterHex();
        if (before == UnitState.MovingToMech) SetActive(false);
        TakeNextStep();
        if (positionPathIterator > positionPath.Count) EndMove(isRetreat);
        if (actualState == UnitState.Moving) StartStep(isEnemyAction: false, isRetreat: false, takeOwnerPosition: false);
        hex?.UpdateTokenState(UnitLogic);
        MoveStop?.Invoke(this, takeOwnerPosition);
        if (!isEnemyAction) return;
        BoardReports.TellArrival(before, takeOwnerPosition);
        if (before is not (UnitState.MovingToMech or UnitState.MovingFromMech)) hex?.UpdateOwnership();
        // The rules are past this step: where they say that the encounter was taken, it is now seen.
        if (UnitLogic is Character && !Match.IsMultiplayer && hex is { hasEncounter: true } && hex.GetGameHexLogic().encounterTaken)
            hex.ActivateEncounterEndAnimation();
    }

    void PlayMoveSound(UnitState before)
    {
        SoundEnum? sound = UnitLogic!.UnitType switch
        {
            UnitType.Character => SoundEnum.MovePlayer,
            UnitType.Mech => SoundEnum.MechMove,
            _ => before is UnitState.MovingToMech or UnitState.MovingFromMech ? null : SoundEnum.MoveWorker,
        };
        if (sound is { } heard) WorldSFXManager.PlaySound(heard, AudioSourceType.WorldSfx);
    }

    void EnterHex()
    {
        GameHexPresenter? previous = hex;
        if (actualDestination != null) hex = Hub.GetGameHexPresenter(actualDestination);
        previous?.UpdateOwnership();
        hex?.UpdateOwnership();
        hex?.UpdateTokenState(UnitLogic);
        if (UnitLogic is Mech) MakeRoom(UnitLogic.Owner);
    }

    void EndMove(bool isRetreat)
    {
        moveSequence = null;
        ForgetPath();
        if (UnitLogic is Mech mech && (isRetreat || mech.MovesLeft == 0 && mech.Owner == Match.PlayerMaster))
        {
            UnloadAllWorkers(immediate: false);
            Moves?.UpdateWorkerButtons(mech);
        }
        TakeTurnedPlace();
        UnitLogic!.DecreaseMoveAnimationAmount();
        UpdateUnitState(UnitState.Standing);
    }

    /// <summary>Puts it back to its place, which has turned with the view. On its way it goes there at the end.</summary>
    public void FaceCamera()
    {
        if (!Object.ActiveInHierarchy || UnitLogic == null || hex == null) return;
        placeHasTurned = true;
        if (actualState == UnitState.Standing && moveSequence == null && Hub.hook.ObjectToMove != Object) TakeTurnedPlace();
    }

    void TakeTurnedPlace()
    {
        if (placeHasTurned && hex != null)
        {
            Transform.Position = hex.GetUnitPosition(UnitLogic!);
            if (UnitLogic is Worker) ReadRotationFromLogicUnit();
        }
        placeHasTurned = false;
    }
}
