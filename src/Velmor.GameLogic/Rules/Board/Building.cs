using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>One structure of a player, on the board or still on the player's mat.</summary>
public class Building : IXmlSerializable
{
    public BuildingType buildingType;
    /// <summary>None while the structure is not built.</summary>
    public GameHex? position;
    public Player? player;
    /// <summary>The board drops the piece the way it shows other players' structures.</summary>
    public bool enemySpawnAnimation;

    readonly GameManager gameManager;

    public Building(GameManager? gameManager) : this(BuildingType.Armory, gameManager) { }

    public Building(BuildingType type, GameManager? gameManager)
    {
        buildingType = type;
        this.gameManager = gameManager!;
    }

    public bool IsOnMap() => position != null;

    /// <summary>What the structure gives each time the top action of its column is taken; a mill joins the production instead, once.</summary>
    public GainAction? GetBonus(Player player)
    {
        switch (buildingType)
        {
            case BuildingType.Armory:
                return ForPlayer(new GainPower(gameManager, 1, 0, false, false, true), player);
            case BuildingType.Monument:
                return ForPlayer(new GainPopularity(gameManager, 1, 0, false, false, true), player);
            case BuildingType.Mill when !IsOnMap():
                if (player.matPlayer.GetTopAction(TopActionType.Produce)?.GetGainAction(0) is GainProduce produce)
                    produce.MillProduce = true;
                return null;
            default:
                return null;
        }
    }

    static GainAction ForPlayer(GainAction bonus, Player player)
    {
        bonus.SetPlayer(player);
        return bonus;
    }

    public XmlSchema? GetSchema() => null;

    public void ReadXml(XmlReader reader)
    {
        reader.MoveToContent();
        buildingType = (BuildingType)reader.GetNumber("Type");
        if (reader.ReadHex(gameManager) is not { } hex)
            return;
        position = hex;
        hex.Building = this;
    }

    public void WriteXml(XmlWriter writer)
    {
        writer.WriteNumber("Type", (int)buildingType);
        writer.WriteHex(position);
    }
}
