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

    private readonly GameManager gameManager;

    public GameHex(GameManager gameManager)
    {
        this.gameManager = gameManager;
        resources = new OrderedDictionary<ResourceType, int>(4)
        {
            [ResourceType.food] = 0,
            [ResourceType.metal] = 0,
            [ResourceType.oil] = 0,
            [ResourceType.wood] = 0,
        };
    }

    public GameHex? GetNeighbour(EdgeMask direction) => throw new NotImplementedException();
    public List<GameHex> GetNeighboursAll() => throw new NotImplementedException();
    public bool IsRiverBetween(GameHex? hex) => throw new NotImplementedException();
    public bool HasTunnelAccess(Unit unit) => throw new NotImplementedException();
    public bool CanMoveThroughTunnels(GameHex hex, Unit unit) => throw new NotImplementedException();
    public int GetResourceCount() => throw new NotImplementedException();
    public bool OneResourceAvaliable() => throw new NotImplementedException();
    public ResourceType GetFirstAvaliableResource() => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public bool NeedSerialization() => throw new NotImplementedException();
    public XmlSchema? GetSchema() => null;
    public void ReadXml(XmlReader reader) => throw new NotImplementedException();
    public void WriteXml(XmlWriter writer) => throw new NotImplementedException();
}
