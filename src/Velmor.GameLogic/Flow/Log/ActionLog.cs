using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>The ordered history of what the players did in a match.</summary>
public class ActionLog : IXmlSerializable
{
    /// <summary>Told of every new entry and its index. One event for all matches, so that listeners outlive a load or an undo.</summary>
    public static event Action<LogInfo, int>? LogInfoCreated;

    public ActionLog(GameManager gameManager) => throw new NotImplementedException();

    public void LogInfoReported(LogInfo logInfo) => throw new NotImplementedException();
    public void CreateNewLog(LogInfo logInfo) => LogInfoCreated?.Invoke(logInfo, 0);
    public void FlushAwaitingPayActions() => throw new NotImplementedException();
    public void ClearAwaitingPayActions() => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public LogInfo GetLogInfo(int id) => throw new NotImplementedException();
    public int GetLogAmount() => throw new NotImplementedException();
    public List<LogInfo> GetLogHistory() => throw new NotImplementedException();
    public void RemoveLastLog() => throw new NotImplementedException();

    public XmlSchema? GetSchema() => null;
    public void ReadXml(XmlReader reader) => throw new NotImplementedException();
    public void WriteXml(XmlWriter writer) => throw new NotImplementedException();
}
