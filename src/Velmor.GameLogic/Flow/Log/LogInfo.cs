using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>
/// One thing a player did, as the action log keeps it. The plain class has no form in the game's document; each
/// kind of record that has one writes itself as an element of its own, "L" and the number of its kind.
/// </summary>
public class LogInfo : IXmlSerializable
{
    public LogInfoType Type;
    public ActionPositionType ActionPlacement;
    public Faction PlayerAssigned;
    /// <summary>What was paid for the step; attached by the log.</summary>
    public List<LogInfo> PayLogInfos = [];
    /// <summary>Later steps that the log folded into this entry.</summary>
    public List<LogInfo> AdditionalGain = [];
    public bool IsEncounter;
    protected readonly GameManager gameManager;

    public LogInfo(GameManager gameManager) => this.gameManager = gameManager;

    /// <summary>The number of the record's kind in the game's document; none for a record that is not stored.</summary>
    public virtual int? RecordCode => null;

    public virtual XmlSchema? GetSchema() => null;

    public void ReadXml(XmlReader reader)
    {
        ActionPlacement = (ActionPositionType)reader.GetNumber("Placement", (int)ActionPositionType.Top);
        PlayerAssigned = (Faction)reader.GetNumber("Player");
        IsEncounter = reader.Has("Encounter");
        ReadAttributes(reader);
        foreach (var child in reader.ReadChildren())
        {
            switch (child.Name)
            {
                case "PayLog":
                    ReadNested(child, PayLogInfos, LogInfoCodes.IsPayment);
                    break;
                case "GainLog":
                    ReadNested(child, AdditionalGain, LogInfoCodes.IsAdditionalGain);
                    break;
                default:
                    ReadChild(child);
                    break;
            }
        }
    }

    /// <summary>Writes the record's whole element.</summary>
    public void WriteXml(XmlWriter writer)
    {
        if (RecordCode is not { } code)
            return;
        writer.WriteStartElement(LogInfoCodes.ElementName(code));
        WriteLeadingAttributes(writer);
        if (ActionPlacement != ActionPositionType.Top)
            writer.WriteNumber("Placement", (int)ActionPlacement);
        writer.WriteNumber("Player", (int)PlayerAssigned);
        if (IsEncounter)
            writer.WriteAttributeString("Encounter", "1");
        WriteAttributes(writer);
        WriteChildren(writer);
        WriteAdditionalLogs(writer);
        writer.WriteEndElement();
    }

    protected virtual void ReadAttributes(XmlReader reader) { }
    protected virtual void ReadChild(XmlReader child) { }
    /// <summary>Attributes that stand before those every record has.</summary>
    protected virtual void WriteLeadingAttributes(XmlWriter writer) { }
    protected virtual void WriteAttributes(XmlWriter writer) { }
    protected virtual void WriteChildren(XmlWriter writer) { }

    void ReadNested(XmlReader holder, List<LogInfo> records, Func<int, bool> isAccepted)
    {
        foreach (var element in holder.ReadChildren())
        {
            if (LogInfoCodes.CodeOf(element.Name) is not { } code || !isAccepted(code))
                throw new XmlException($"{element.Name} cannot stand in {holder.Name}");
            var record = LogInfoCodes.CreateRecord(code, gameManager);
            record.ReadXml(element);
            records.Add(record);
        }
    }

    // A record that could not be read back at its place is left out: it would make the whole document unreadable.
    void WriteAdditionalLogs(XmlWriter writer)
    {
        foreach (var record in PayLogInfos.Where(record => record.RecordCode is { } code && LogInfoCodes.IsPayment(code)))
            writer.WriteElement("PayLog", record);
        foreach (var record in AdditionalGain.Where(record => record.RecordCode is { } code && LogInfoCodes.IsAdditionalGain(code)))
            writer.WriteElement("GainLog", record);
    }
}
