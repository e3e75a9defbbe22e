/*
 * Keeps what the game scene needs to show another player's trade, resource payment, production or
 * new workers later; the classes only add data to the shared base record.
 */
namespace Velmor.GameLogic;

public class TradeEnemyActionInfo : EnemyActionInfo
{
    /// <summary>
    /// Runs parallel to the list of gains: the entry at index 0 there belongs to the hex at index 0
    /// here, so fill both together.
    /// </summary>
    public List<GameHex> hexes = [];
    /// <summary>What was gained on each of the hexes.</summary>
    public List<OrderedDictionary<ResourceType, int>> resourcesToTrade = [];
}

public class EnemyPayResourceFromHexInfo : EnemyActionInfo
{
    public OrderedSet<GameHex> allHexes = [];
    public bool showAllHexes;
    /// <summary>
    /// Null until the step sets it, despite its type.
    /// </summary>
    public GameHex gameHex = null!;
    public ResourceType resourceType;
    public int amount;
}

public class ProduceEnemyActionInfo : EnemyActionInfo
{
    public bool payPower;
    public bool payPopularity;
    public bool payCoin;
    public OrderedDictionary<GameHex, int> Hexes = [];
    public GameHex hex = null!;
    public ResourceType resourceType;
    public int amount;
}

/// <summary>New workers; the record is raised again with each further one.</summary>
public class GainWorkerEnemyActionInfo : EnemyActionInfo
{
    public List<Worker> workers = [];
}

public class GainWorkersEndEnemyActionInfo : EnemyActionInfo
{
    public GameHex deployPosition = null!;
}
