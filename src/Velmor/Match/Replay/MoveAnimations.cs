/*
 * Carries the data of replay steps in which units move or retreat and workers or resources are
 * loaded and unloaded. The fields are filled before ActionAnimationInterpreter reads them; for a
 * MoveUnitAnimation two flags choose among three ways of showing it.
 */
namespace Velmor.UI;

public class MoveUnitAnimation() : EnemyActionAnimation(EnemyActionAnimationType.MoveUnitAnimation)
{
    public Unit unitToAnimate = null!;
    /// <summary>Each hex with the one from which it is entered.</summary>
    public OrderedDictionary<GameHex, GameHex?> possibleMoves = [];
    public GameHex? moveFromPosition;
    public GameHex from = null!, to = null!;
    /// <summary>
    /// The battlefield is tested first and wins if both are set. With neither, the unit simply
    /// moves from one hex to the other.
    /// </summary>
    public bool destinationIsBattlefield, takingOwnerPosition;
    /// <summary>
    /// Read only with takingOwnerPosition; if it is null, the unit takes its place on the hex in
    /// "to".
    /// </summary>
    public GameHex? positionAfterFight;
}

public class MoveRetreatUnitAnimation() : EnemyActionAnimation(EnemyActionAnimationType.MoveRetreatUnitsAnimation)
{
    public List<Unit> allUnitsToRetreat = [];
    public GameHex positionBase = null!;
}

public class LoadWorkerAnimation() : EnemyActionAnimation(EnemyActionAnimationType.LoadWorkerAnimation)
{
    public List<Unit> allWorkersToLoad = [];
    public Unit mech = null!;
}

/// <summary>Waits until the mech moves, then becomes part of a <see cref="LoadWorkerAnimation"/>.</summary>
public class OneLoadWorkerAnimation() : EnemyActionAnimation(EnemyActionAnimationType.LoadWorkerAnimation)
{
    /// <summary>
    /// The animationType is the same as that of the merged step, so only the class tells them
    /// apart. The interpreter has a case for the merged one alone.
    /// </summary>
    public Unit worker = null!, mech = null!;
}

public class UnloadWorkerAnimation() : EnemyActionAnimation(EnemyActionAnimationType.UnloadWorkerAnimation)
{
    public Unit worker = null!, mech = null!;
    public GameHex? positionToUnload;
    public bool unloadOnBattlefield;
}

public class LoadResourcesAnimation() : EnemyActionAnimation(EnemyActionAnimationType.LoadResourcesAnimation)
{
    /// <summary>
    /// The sign gives the direction: food 2 and wood -1 put two food onto the unit and one wood
    /// onto the hex. The four keys stand from the start, so a count can be changed without asking
    /// whether it exists.
    /// </summary>
    public OrderedDictionary<ResourceType, int> resources = new()
    {
        [ResourceType.food] = 0,
        [ResourceType.metal] = 0,
        [ResourceType.oil] = 0,
        [ResourceType.wood] = 0,
    };
    public Unit unit = null!;
    public GameHex hex = null!;
}
