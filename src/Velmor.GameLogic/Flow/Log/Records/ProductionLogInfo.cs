/*
 * Keeps the amount produced on each hex and whether the mill took part. Each hex becomes a child
 * element with its amount, and the mill is an attribute.
 */
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>What was produced on which hex.</summary>
public class ProductionLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    public OrderedDictionary<GameHex, int> Hexes = [];
    public bool MillUsed;

    public override int? RecordCode => LogInfoCodes.Production;

    protected override void ReadAttributes(XmlReader reader)
    {
        Type = LogInfoType.Produce;
        MillUsed = reader.Has("MillUsed");
    }

    protected override void ReadChild(XmlReader child)
    {
        // Setting through the indexer lets a hex that occurs twice keep its last amount, where Add
        // would throw.
        if (child.Name == "Hex")
            Hexes[gameManager.ReadHex(child)] = child.GetNumber("Amount");
    }

    /// <summary>
    /// Attributes are read by name, so standing first makes no difference to ReadAttributes, which
    /// asks only whether MillUsed is there.
    /// </summary>
    protected override void WriteLeadingAttributes(XmlWriter writer)
    {
        if (MillUsed)
            writer.WriteAttributeString("MillUsed", "'");
    }

    protected override void WriteChildren(XmlWriter writer)
    {
        foreach (var (hex, amount) in Hexes)
        {
            writer.WriteStartElement("Hex");
            writer.WriteHex(hex);
            writer.WriteNumber("Amount", amount);
            writer.WriteEndElement();
        }
    }
}
