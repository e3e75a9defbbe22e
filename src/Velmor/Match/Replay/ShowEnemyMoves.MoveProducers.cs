/*
 * Turns reported moves, retreats, loads and unloads into queued steps, often with a camera flight
 * in front. Workers that board are not queued at once: they wait in loadToMechAnimations until
 * their mech moves, retreats or unloads, and QueueLoadsOf then makes one step of them. The rules
 * run ahead of what is shown, so flights start from where the piece stands on the screen.
 */
namespace Velmor.UI;

/// <summary>The steps of a move: pieces that walk, retreat, board and leave mechs, and what they carry.</summary>
public partial class ShowEnemyMoves
{
    /// <summary>Workers board in one step, just before their mech sets off.</summary>
    readonly List<OneLoadWorkerAnimation> loadToMechAnimations = [];

    public void OnEnemyUnitMoveAnim(MoveEnemyActionInfo info)
    {
        // Must come first, or the mech would set off before its workers are aboard. It also
        // changes lastAnimation when it queues something, so the move below then gets a flight of
        // its own.
        QueueLoadsOf(info.unit, info);
        // Units that take their places after a battle report one by one. Only the first of such a
        // run gets a flight, so that they can go together.
        bool follows = info.takingOwnerPosition && lastAnimation is MoveUnitAnimation { takingOwnerPosition: true };
        if (!follows) QueueFlightOver([PieceHexOf(info.unit), info.takingOwnerPosition ? info.unit.position : info.toHex], info.actionOwner, info.actionType);
        Queue(info, new MoveUnitAnimation
        {
            unitToAnimate = info.unit,
            possibleMoves = info.possibleMoves,
            destinationIsBattlefield = info.destinationIsBattlefield,
            takingOwnerPosition = info.takingOwnerPosition,
            moveFromPosition = info.moveFromPosition,
            from = info.fromHex,
            to = info.toHex,
            positionAfterFight = info.positionAfterFight,
        });
    }

    public void OnEnemyRetreatUnitsMoveAnim(MoveRetreatEnemyActionInfo info)
    {
        // The first unit stands for the whole group in loads and flight, so the list must not be
        // empty.
        QueueLoadsOf(info.units[0], info);
        QueueFlightOver([PieceHexOf(info.units[0]), info.units[0].position], info.actionOwner, info.actionType);
        Queue(info, new MoveRetreatUnitAnimation
        {
            allUnitsToRetreat = info.units,
            positionBase = info.withdrawPositionHex,
        });
    }

    public void OnEnemyLoadResourcesAnim(LoadResourcesEnemyActionInfo info)
    {
        if (!info.isUnload && PieceHexOf(info.unit) is { } hex) Queue(info, FlightTo(Hub.GetGameHexPresenter(hex).GetWorldPosition()));
        Queue(info, new LoadResourcesAnimation
        {
            resources = info.resources,
            unit = info.unit,
            hex = info.hex!,
        });
    }

    public void OnEnemyLoadWorkerAnim(LoadWorkerActionInfo info)
    {
        // Several loads in a row share one flight, because each leaves itself in lastAnimation
        // although it is not in the queue yet.
        if (lastAnimation is not (OneLoadWorkerAnimation or CameraToHexAnimation)
            && OptionsManager.IsCameraAnimationsActive && PieceHexOf(info.mech) is { } hex)
            Queue(FlightTo(Hub.GetGameHexPresenter(hex).GetWorldPosition()), info.actionOwner, info.actionType, remember: false);
        var load = new OneLoadWorkerAnimation { actionOwner = info.actionOwner, actionType = info.actionType, worker = info.worker, mech = info.mech };
        loadToMechAnimations.Add(load);
        lastAnimation = load;
    }

    public void OnEnemyUnloadWorkerAnim(UnloadWorkerActionInfo info)
    {
        // Workers still waiting to board this mech must be shown aboard before one can leave it.
        QueueLoadsOf(info.mech, info);
        Queue(info, new UnloadWorkerAnimation
        {
            worker = info.worker,
            mech = info.mech,
            positionToUnload = info.positionToUnload,
            unloadOnBattlefield = info.unloadOnBattlefield,
        });
    }

    void QueueLoadsOf(Unit mech, EnemyActionInfo info)
    {
        List<Unit> workers = [.. loadToMechAnimations.Where(load => load.mech == mech).Select(load => load.worker)];
        if (workers.Count == 0) return;
        // Removed so that the next move of this mech does not load them again. Two workers waiting
        // for it give one step with both, and those of other mechs stay in the list.
        loadToMechAnimations.RemoveAll(load => load.mech == mech);
        Queue(info, new LoadWorkerAnimation { allWorkersToLoad = workers, mech = mech });
    }

    /// <summary>Where the piece stands on the screen, while the rules have already moved its unit.</summary>
    static GameHex? PieceHexOf(Unit unit) => GameController.GetUnitPresenter(unit)?.hex?.GetGameHexLogic() ?? unit.position;
}
