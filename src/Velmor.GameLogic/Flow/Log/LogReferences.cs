/*
 * Turns the hexes, players, units and resources of log records into attributes and elements, and
 * finds the live objects again on reading. Players and units are stored as numbers and looked up
 * through the GameManager, so the players and their mats must be in place before the log is read.
 * A hex or player that cannot be found throws XmlException, while a missing unit gives null and
 * leaves the decision to the record.
 */
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>How log records name hexes, players, units and resources in the game's document.</summary>
static class LogReferences
{
    public static GameHex ReadHex(this GameManager gameManager, XmlReader element)
        => element.ReadHex(gameManager) ?? throw new XmlException($"{element.Name} names no hex");

    public static Player ReadPlayer(this GameManager gameManager, XmlReader reader, string attribute)
        => gameManager.LoggedPlayer((Faction)reader.GetNumber(attribute));

    public static Player LoggedPlayer(this GameManager gameManager, Faction faction)
        => gameManager.GetPlayerByFaction(faction) ?? throw new XmlException($"Nobody plays {faction}");

    /// <summary>
    /// Leave the owner out only where the reader knows it otherwise, as HexUnitResourceLogInfo does
    /// from PlayerAssigned.
    /// </summary>
    public static void WriteUnit(this XmlWriter writer, Unit unit, bool withOwner)
    {
        writer.WriteStartElement("Unit");
        if (withOwner)
            writer.WriteNumber("Owner", (int)unit.Owner.matFaction.faction);
        writer.WriteNumber("Id", unit.Id);
        writer.WriteNumber("Type", (int)unit.UnitType);
        writer.WriteEndElement();
    }

    /// <summary>The player's unit that the element names; none when there is no such unit.</summary>
    public static Unit? ReadUnit(this XmlReader element, Player owner)
    {
        var id = element.GetNumber("Id");
        // The character is found by type alone; Id decides only among mechs and workers.
        return (UnitType)element.GetNumber("Type") switch
        {
            UnitType.Character => owner.character,
            UnitType.Mech => owner.matFaction.mechs.Find(mech => mech.Id == id),
            UnitType.Worker => owner.matPlayer.workers.Find(worker => worker.Id == id),
            _ => null,
        };
    }

    /// <summary>
    /// Each kind becomes one attribute: 3 of the resource with value 2 is R2="3". An element cannot
    /// hold the same attribute twice, so a kind may occur only once in the sequence.
    /// </summary>
    public static void WriteResourcesElement(this XmlWriter writer, IEnumerable<KeyValuePair<ResourceType, int>> resources)
    {
        writer.WriteStartElement("Resources");
        foreach (var (resource, amount) in resources)
            writer.WriteNumber("R" + (int)resource, amount);
        writer.WriteEndElement();
    }
}
