/*
 * Keeps steps that are told by lists of hexes, units and resources, with Type saying which step it
 * was. Every list entry becomes a child element, and reading appends the children in document
 * order, so each list keeps its order.
 */
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>A trade, a resource gain or a move: hexes, the units on them and resources.</summary>
public class HexUnitResourceLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    public List<GameHex> Hexes = [];
    public List<Unit> Units = [];
    public List<OrderedDictionary<ResourceType, int>> Resources = [];

    public override int? RecordCode => LogInfoCodes.HexUnitResource;

    protected override void ReadAttributes(XmlReader reader)
        => Type = (LogInfoType)reader.GetNumber("Type", (int)LogInfoType.TradeResources);

    protected override void ReadChild(XmlReader child)
    {
        switch (child.Name)
        {
            case "Hex":
                Hexes.Add(gameManager.ReadHex(child));
                break;
            case "Unit":
                // PlayerAssigned is already set, since LogInfo reads the attributes before the
                // children. A unit the player does not have is dropped, and those after it move up
                // one index.
                if (child.ReadUnit(gameManager.LoggedPlayer(PlayerAssigned)) is { } unit)
                    Units.Add(unit);
                break;
            case "Resources":
                Resources.Add(child.ReadResources());
                break;
        }
    }

    protected override void WriteAttributes(XmlWriter writer)
    {
        if (Type != LogInfoType.TradeResources)
            writer.WriteNumber("Type", (int)Type);
    }

    protected override void WriteChildren(XmlWriter writer)
    {
        foreach (var hex in Hexes)
        {
            writer.WriteStartElement("Hex");
            writer.WriteHex(hex);
            writer.WriteEndElement();
        }
        // No owner is written, so the units must belong to PlayerAssigned; another player's unit
        // would be searched for among the wrong ones.
        foreach (var unit in Units)
            writer.WriteUnit(unit, withOwner: false);
        // An empty dictionary still gets its element, so the others keep their index.
        foreach (var resources in Resources)
            writer.WriteResourcesElement(resources);
    }
}
