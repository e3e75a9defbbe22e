using System.Xml;

namespace Velmor.GameLogic;

/// <summary>References to units: their hex, their number and their kind.</summary>
static class XmlUnits
{
    public static void WriteUnit(this XmlWriter writer, string element, Unit unit)
    {
        writer.WriteStartElement(element);
        writer.WriteHex(unit.position);
        writer.WriteNumber("Id", unit.Id);
        writer.WriteNumber("Type", (int)unit.UnitType);
        writer.WriteEndElement();
    }

    /// <summary>None when the player has no such unit there.</summary>
    public static Unit? ReadUnit(this XmlReader reader, GameManager gameManager, Player? player)
        => player == null ? null : gameManager.moveManager.GetUnit(
            (UnitType)reader.GetNumber("Type"), reader.GetNumber("X"), reader.GetNumber("Y"), reader.GetNumber("Id"), player);
}
