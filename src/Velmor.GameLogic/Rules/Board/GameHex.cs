using System.Numerics;
using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>One hex of the board: its terrain, what lies and stands on it, and who controls it.</summary>
public partial class GameHex : IXmlSerializable
{
    public GameBoard gameBoard = null!;
    public HexType hexType = HexType.forbidden;
    /// <summary>The layout has an encounter here, resolved or not.</summary>
    public bool hasEncounter;
    public bool encounterUsed;
    public bool encounterTaken;
    /// <summary>The board has shown how the encounter token goes.</summary>
    public bool encounterAnimated;
    public bool hasTunnel;
    public Building? Building;
    public FactionAbilityToken? Token;
    /// <summary>The player who controls the hex.</summary>
    public Player? Owner { get; set; }
    /// <summary>A player who moved in against the units of the controller and has not fought yet.</summary>
    public Player? Enemy { get; set; }
    /// <summary>The edges with a river, as <see cref="EdgeMask"/> bits.</summary>
    public int riverMask;
    /// <summary>Whose capital this is; without meaning elsewhere.</summary>
    public Faction factionBase;
    public OrderedDictionary<ResourceType, int> resources;
    public int posX;
    public int posY;
    /// <summary>The board waits with the resource piles until it has shown the change of a top (or bottom) action.</summary>
    public bool skipTopActionPresentationUpdate;
    public bool skipDownActionPresentationUpdate;
    public OrderedDictionary<ResourceType, int> snapshotResourcesAfterTopAction = [];

    readonly GameManager gameManager;

    public GameHex(GameManager gameManager)
    {
        this.gameManager = gameManager;
        resources = ResourceCounts.Zero();
    }

    /// <summary>The hex across one edge; none outside the board.</summary>
    public GameHex? GetNeighbour(EdgeMask direction)
        => BitOperations.IsPow2((int)direction) && direction <= EdgeMask.SE ? Neighbours[BitOperations.TrailingZeroCount((int)direction)] : null;

    public List<GameHex> GetNeighboursAll()
    {
        var existing = new List<GameHex>(6);
        foreach (var neighbour in Neighbours)
        {
            if (neighbour != null)
                existing.Add(neighbour);
        }
        return existing;
    }

    public bool IsRiverBetween(GameHex? hex)
    {
        if (riverMask == 0 || hex == null)
            return false;
        var edge = Array.IndexOf(Neighbours, hex);
        return edge >= 0 && HasRiver(edge);
    }

    public bool HasTunnelAccess(Unit unit) => hasTunnel || HasMineOf(unit.Owner);

    public bool CanMoveThroughTunnels(GameHex hex, Unit unit) => HasTunnelAccess(unit) && hex.HasTunnelAccess(unit);

    public int GetResourceCount()
        => resources[ResourceType.food] + resources[ResourceType.metal] + resources[ResourceType.oil] + resources[ResourceType.wood];

    /// <summary>There are resources, and all are of one type.</summary>
    public bool OneResourceAvaliable() => resources.Count(resource => resource.Value > 0) == 1;

    /// <summary>The first type that lies here; oil on an empty hex.</summary>
    public ResourceType GetFirstAvaliableResource()
    {
        foreach (var type in GameBoard.Goods)
        {
            if (resources[type] > 0)
                return type;
        }
        return ResourceType.oil;
    }

    /// <summary>Forgets the match; the terrain and its encounter stay.</summary>
    public void Clear()
    {
        encounterUsed = false;
        encounterTaken = false;
        encounterAnimated = false;
        skipTopActionPresentationUpdate = false;
        skipDownActionPresentationUpdate = false;
        foreach (var type in GameBoard.Goods)
            resources[type] = 0;
        snapshotResourcesAfterTopAction.Clear();
        Building = null;
        Token = null;
        Owner = null;
        Enemy = null;
    }

    /// <summary>Whether there is anything to write: everything else on the hex belongs to the players.</summary>
    public bool NeedSerialization() => encounterUsed || encounterTaken || GetResourceCount() > 0;

    public XmlSchema? GetSchema() => null;

    public void ReadXml(XmlReader reader)
    {
        encounterUsed |= reader.Has("EncUsed");
        encounterTaken |= reader.Has("EncTaken");
        reader.AddResources(resources);
    }

    public void WriteXml(XmlWriter writer)
    {
        writer.WriteHex(this);
        if (encounterUsed)
            writer.WriteAttributeString("EncUsed", "True");
        if (encounterTaken)
            writer.WriteAttributeString("EncTaken", "True");
        writer.WriteResources(resources);
    }

    public override string ToString()
        => $"Board position: ({posX}, {posY})\nType: {hexType}, Rivermask: {riverMask}\nTunnel: {hasTunnel}, Encounter field: {hasEncounter}, "
            + $"Encounter used: {encounterUsed}, Building: {Building?.buildingType.ToString() ?? "-"}\n"
            + $"Owner: {NameOf(Owner)}, Enemy: {NameOf(Enemy)}, Encounter taken: {encounterTaken}";

    static string NameOf(Player? player) => player?.matFaction.faction.ToString() ?? "-";

    /// <summary>By edge, in the order of <see cref="EdgeMask"/>. The board never changes its cells, so they are looked up once.</summary>
    internal GameHex?[] Neighbours => field ??= FindNeighbours();

    /// <summary>The number of the cell on the grid.</summary>
    internal int Cell => posY * GameBoard.BOARD_SIZE_X + posX;

    internal bool HasRiver(int edge) => (riverMask & (1 << edge)) != 0;

    internal bool HasMineOf(Player player) => HasStructureOf(player, BuildingType.Mine);

    internal bool HasMillOf(Player player) => HasStructureOf(player, BuildingType.Mill);

    bool HasStructureOf(Player player, BuildingType type) => Building is { } building && building.buildingType == type && building.player == player;

    GameHex?[] FindNeighbours()
    {
        // Even rows lie half a hex further east than odd rows.
        var west = posX - posY % 2;
        return
        [
            gameBoard.PlayableHex(west, posY - 1),
            gameBoard.PlayableHex(posX - 1, posY),
            gameBoard.PlayableHex(west, posY + 1),
            gameBoard.PlayableHex(west + 1, posY - 1),
            gameBoard.PlayableHex(posX + 1, posY),
            gameBoard.PlayableHex(west + 1, posY + 1),
        ];
    }
}
