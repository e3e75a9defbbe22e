using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>One thing a player did, as the action log keeps it.</summary>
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

    public virtual XmlSchema? GetSchema() => null;
    public virtual void ReadXml(XmlReader reader) => throw new NotImplementedException();
    public virtual void WriteXml(XmlWriter writer) => throw new NotImplementedException();
    public virtual void WriteAdditionalLogs(XmlWriter writer) => throw new NotImplementedException();
}
