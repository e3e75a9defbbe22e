namespace Velmor.GameLogic;

/// <summary>A unit moved, or took its place on the hex that it won.</summary>
public class MoveEnemyActionInfo : EnemyActionInfo
{
    /// <summary>Every hex the unit could reach, with the hex it is entered from.</summary>
    public OrderedDictionary<GameHex, GameHex?> possibleMoves = [];
    public Unit unit = null!;
    public GameHex? moveFromPosition;
    public GameHex fromHex = null!;
    public GameHex toHex = null!;
    public bool destinationIsBattlefield;
    public bool takingOwnerPosition;
    public GameHex? positionAfterFight;
}

/// <summary>A unit took resources up (positive counts) or put them down (negative ones).</summary>
public class LoadResourcesEnemyActionInfo : EnemyActionInfo
{
    public OrderedDictionary<ResourceType, int> resources = ResourceCounts.Zero();
    public Unit unit = null!;
    public GameHex? hex;
    public bool isUnload;
}

public class LoadWorkerActionInfo : EnemyActionInfo
{
    public Unit worker = null!;
    public Unit mech = null!;
}

public class UnloadWorkerActionInfo : EnemyActionInfo
{
    public Unit worker = null!;
    public Unit mech = null!;
    public GameHex? positionToUnload;
    public bool unloadOnBattlefield;
}

public class MoveRetreatEnemyActionInfo : EnemyActionInfo
{
    public GameHex withdrawPositionHex = null!;
    public List<Unit> units = [];
}
