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

    /// <summary>Every cell by column and row, playable or not.</summary>
    public GameHex[,] hexMap = new GameHex[BOARD_SIZE_X, BOARD_SIZE_Y];
    public GameHex factory = null!;
    public List<GameHex> tunnels = [];
    public List<GameHex> lakes = [];
    public List<GameHex> villages = [];
    public List<GameHex> mountains = [];
    public List<GameHex> farms = [];
    public List<GameHex> tundras = [];
    public List<GameHex> forest = [];
    public OrderedDictionary<Faction, GameHex> bases = [];

    private readonly GameManager gameManager;

    public GameBoard(GameManager gameManager) => this.gameManager = gameManager;

    public void InitMap() => throw new NotImplementedException();

    /// <summary>Puts the encounters back where the layout has them.</summary>
    public void RestoreEncounters() => throw new NotImplementedException();

    public void UpdateHexOwnerships() => throw new NotImplementedException();

    /// <summary>False when a hex of the list is controlled by somebody else.</summary>
    public bool validateOwnership(IEnumerable<GameHex> hexList, Player owner) => throw new NotImplementedException();

    public XmlSchema? GetSchema() => null;

    public void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public void WriteXml(XmlWriter writer) => throw new NotImplementedException();
}
