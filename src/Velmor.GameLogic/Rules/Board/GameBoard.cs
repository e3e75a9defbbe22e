using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>The board of one match: 8 columns by 9 rows of hexes, some of them outside the playing area.</summary>
public partial class GameBoard : IXmlSerializable
{
    public const int BOARD_SIZE_X = 8;
    public const int BOARD_SIZE_Y = 9;
    public const int XBoardCenter = 3;
    public const int YBoardCenter = 4;

    /// <summary>The resources that lie on hexes. The other values of <see cref="ResourceType"/> only stand in for them.</summary>
    public static readonly ResourceType[] Goods = [ResourceType.oil, ResourceType.metal, ResourceType.food, ResourceType.wood];

    /// <summary>Every cell by column and row, playable or not.</summary>
    public readonly GameHex[,] hexMap = new GameHex[BOARD_SIZE_X, BOARD_SIZE_Y];
    public GameHex factory = null!;
    public readonly List<GameHex> tunnels = [];
    public readonly List<GameHex> lakes = [];
    public readonly List<GameHex> villages = [];
    public readonly List<GameHex> mountains = [];
    public readonly List<GameHex> farms = [];
    public readonly List<GameHex> tundras = [];
    public readonly List<GameHex> forest = [];
    /// <summary>The capitals.</summary>
    public readonly OrderedDictionary<Faction, GameHex> bases = [];

    readonly GameManager gameManager;

    public GameBoard(GameManager gameManager) => this.gameManager = gameManager;

    public void UpdateHexOwnerships()
    {
        foreach (var hex in hexMap)
            hex.UpdateOwnership();
    }

    /// <summary>False when a hex of the list is controlled by somebody else.</summary>
    public bool validateOwnership(IEnumerable<GameHex> hexList, Player owner)
        => hexList.All(hex => hex.Owner == null || hex.Owner == owner);

    public XmlSchema? GetSchema() => null;

    public void ReadXml(XmlReader reader)
    {
        if (hexMap[0, 0] == null)
        {
            InitMap();
        }
        else
        {
            RestoreEncounters();
            foreach (var hex in hexMap)
                hex.Clear();
        }
        foreach (var element in reader.ReadChildren())
        {
            if (element.Name == "Hex")
                hexMap[element.GetNumber("X"), element.GetNumber("Y")].ReadXml(element);
        }
    }

    public void WriteXml(XmlWriter writer)
    {
        foreach (var hex in hexMap)
        {
            if (hex.NeedSerialization())
                writer.WriteElement("Hex", hex);
        }
    }

    /// <summary>None outside the grid and for the cells that are no part of the board.</summary>
    internal GameHex? PlayableHex(int x, int y)
        => (uint)x < BOARD_SIZE_X && (uint)y < BOARD_SIZE_Y && hexMap[x, y] is { hexType: not HexType.forbidden } hex ? hex : null;
}
