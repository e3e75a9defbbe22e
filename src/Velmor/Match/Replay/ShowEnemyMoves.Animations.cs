/*
 * Turns one replay step into movement on the board: ActionAnimationInterpreter matches the class
 * of the step and its flags, and hands its fields to the method that shows it. The methods here
 * set animationInProgress before they start a presenter's animation, and the step stays open while
 * that runs. They call EndStep themselves only where there is nothing to animate, as nothing else
 * would close the step then. Camera steps go to the flight methods of the same class, which set
 * the flag on their own.
 */
namespace Velmor.UI;

/// <summary>Shows one step on the board: what arrives and what leaves.</summary>
public partial class ShowEnemyMoves
{
    public void ActionAnimationInterpreter(EnemyActionAnimation animation)
    {
        // The first match wins, so a pattern with a condition stands before the plain one of its
        // class. A step of a class that is not listed starts nothing and ends nothing.
        switch (animation)
        {
            case CameraToBaseAnimation step: AnimateCamToBase(step.faction); break;
            case CameraToHexAnimation { actionType: LogInfoType.TurnStarts } step:
                // The board point supplies x and z; the height between them comes from the camera
                // stored for the owner's faction. A point (3, 5) with a stored height of 0.4 gives
                // (3, 0.4, 5).
                AnimateCamToStand(new(step.hex.X, Hub.factionCamera[step.actionOwner].Y, step.hex.Y));
                break;
            case CameraToHexAnimation step: AnimateCamToHex(step.hex); break;
            case CameraToAllHexesAnimation step:
                // The camera position is a mere substitute: it is used only if the step names no
                // places.
                AnimateCamToShowAllHexes(new(step.cameraPosition.X, step.cameraPosition.Y), step.cameraZoom, step.places);
                break;
            case PayTopStatsAnimation step: PayTopStats(step.gainType, step.resourceStartPosition); break;
            // A recruit's bonus needs one point more, looked up by the faction that acts.
            case GainTopStatsAnimation { isRecruitBonusAnimation: true } step:
                GainTopStats(step.gainType, GetBonusMarkerPosition(step.actionOwner), step.resourceStartPosition);
                break;
            case GainTopStatsAnimation step: GainTopStats(step.gainType, step.resourceStartPosition); break;
            case PayResourceAnimation step: EnemyPayResourceAnimation(step); break;
            case ProduceResourceAnimation step: EnemyProduceAnimation(step); break;
            case ProduceWorkerAnimation step: EnemyProduceWorkerAnimation(step); break;
            case BuildSpawnAnimation step: SpawnBuilding(step); break;
            case SpawnMechAnimation step: EnemySpawnMechAnimation(step); break;
            case MechSkillAnimation step:
                // Comes from the mech's own piece if it has one, otherwise from the hex.
                MechSkillAnimation(PositionOf(step.mechToDeploy, step.mechHex), step.allPlayerBattleUnits, step.skillIndex, step.actionOwner);
                break;
            case UpgradeAnimation step: MatAnimation(step.owner, step.downAction, step.topAction, step.gainType); break;
            case EnlistMatAnimation step: MatAnimation(step.owner, step.DownAction); break;
            case MoveUnitAnimation { destinationIsBattlefield: true } step:
                MoveToBattlefieldAnimation(step.unitToAnimate, step.possibleMoves, step.from, step.to);
                break;
            case MoveUnitAnimation { takingOwnerPosition: true } step: TakePositionUnitAnimation(step.unitToAnimate, step.positionAfterFight ?? step.to); break;
            case MoveUnitAnimation step: MoveUnitAnimation(step.unitToAnimate, step.possibleMoves, step.from, step.to); break;
            case MoveRetreatUnitAnimation step: MoveRetreatAnimation(step.allUnitsToRetreat, step.positionBase); break;
            case LoadWorkerAnimation step: LoadWorkerAnimation(step.allWorkersToLoad, step.mech); break;
            case UnloadWorkerAnimation step: UnloadWorkerAnimation(step); break;
            case LoadResourcesAnimation step: LoadResourcesAnimation(step.resources, step.unit, step.hex); break;
            case EndTurnAnimation step: EnemyEndTurnAnimation(step); break;
        }
    }

    void EnemyPayResourceAnimation(PayResourceAnimation step)
    {
        animationInProgress = true;
        Hub.GetGameHexPresenter(step.hex).PayResourcesAnimation(step.amountOfResources, step.resourceType, true);
    }

    /// <summary>The hex drops one piece fewer than it is asked for.</summary>
    void EnemyProduceAnimation(ProduceResourceAnimation step)
    {
        animationInProgress = true;
        Hub.GetGameHexPresenter(step.hex).ProduceAnimation(step.amountOfResources + 1, step.resourceType, true);
    }

    void EnemyProduceWorkerAnimation(ProduceWorkerAnimation step) => DropIn(step.workersToAnimation);

    void EnemySpawnMechAnimation(SpawnMechAnimation step) => DropIn([step.mechToSpawn]);

    void DropIn(IReadOnlyList<Unit> units)
    {
        animationInProgress = true;
        // Must come before the pieces are looked up and switched on, so that this update does not
        // run over pieces already dropping in.
        Hub.gameBoardPresenter.UpdateUnits(false);
        // Units without a piece fall out here, so the last one below is the last that can really
        // be shown.
        List<UnitPresenter> pieces = [.. units.Select(GameController.GetUnitPresenter).OfType<UnitPresenter>()];
        foreach (UnitPresenter piece in pieces)
        {
            // The mark is taken off before the piece appears; from here on the unit no longer
            // counts as waiting for its entrance.
            piece.UnitLogic!.enemySpawnAnimation = false;
            piece.SetActive(true);
            // Only the last piece is told that it is the last: three workers get false, false,
            // true.
            piece.UnitSpawnAnimation(true, piece == pieces[^1]);
        }
        // Without a piece there is no animation that could finish, and the replay would wait for
        // this step.
        if (pieces.Count == 0) EndStep();
    }

    void SpawnBuilding(BuildSpawnAnimation step)
    {
        animationInProgress = true;
        Building building = step.buildingToSpawn;
        var piece = step.hex.building!.Get<BuildingPresenter>()!;
        // The piece already belongs to the hex; it gets its building and its hex before it is
        // switched on and animated.
        piece.buildingLogical = building;
        piece.hex = step.hex;
        building.enemySpawnAnimation = false;
        piece.Object.SetActive(true);
        piece.SetActive(true);
        piece.SpawnAnimation(building.buildingType, step.owner, true);
    }

    /// <param name="resources">positive counts go onto the unit, negative ones onto the hex</param>
    void LoadResourcesAnimation(OrderedDictionary<ResourceType, int> resources, Unit unit, GameHex hex)
    {
        animationInProgress = true;
        // Zero counts must go first, or the last entry might be one that never moves. From food 2,
        // metal 0, oil 0, wood -1 only food and wood remain, and wood is the last.
        List<(ResourceType Type, int Amount)> moved = [.. resources.Where(resource => resource.Value != 0).Select(resource => (resource.Key, resource.Value))];
        if (moved.Count == 0 || GameController.GetUnitPresenter(unit) is not { } piece)
        {
            EndStep();
            return;
        }
        foreach ((ResourceType type, int amount) in moved)
        {
            // What is loaded comes from the hex on which the piece stands; what is unloaded, or a
            // piece without a hex, uses the hex of the step.
            GameHexPresenter place = amount > 0 && piece.hex is { } stand ? stand : Hub.GetGameHexPresenter(hex);
            // The amount keeps its sign next to the flag for unloading: wood -1 is passed as true
            // and -1. Each type occurs once, so comparing types marks exactly one move as the
            // last.
            place.ExchangeShowResourceMove(type, piece.Transform.Position, amount < 0, amount, type == moved[^1].Type);
        }
    }

    /// <summary>
    /// Falls back on the position of the hex when the unit has no piece on the board.
    /// </summary>
    static Vector3 PositionOf(Unit unit, GameHex hex) =>
        GameController.GetUnitPresenter(unit)?.Transform.Position ?? VectorUtils.Vector2To3D(Hub.GetGameHexPresenter(hex).GetWorldPosition());
}
