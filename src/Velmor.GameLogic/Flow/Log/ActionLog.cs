using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>
/// The ordered history of what the players did in a match. A reported record becomes an entry of its own or is folded
/// into an earlier one; payments wait until the entry of the action they paid for exists.
/// </summary>
public partial class ActionLog : IXmlSerializable
{
    const int EntriesKeptByServer = 20;

    int lastTurn;
    readonly Queue<LogInfo> newestLogInfos = [];
    readonly List<LogInfo> logInfoHistory = [];
    readonly List<LogInfo> awaitingPayActions = [];
    /// <summary>The star for the last worker, shown behind the production that brought the worker.</summary>
    LogInfo? workersStarLog;
    readonly GameManager gameManager;

    /// <summary>Told of every new entry and its index. One event for all matches, so that listeners outlive a load or an undo.</summary>
    public static event Action<LogInfo, int>? LogInfoCreated;

    public ActionLog(GameManager gameManager) => this.gameManager = gameManager;

    public void LogInfoReported(LogInfo logInfo)
    {
        if (logInfo is PayResourceLogInfo or PayNonboardResourceLogInfo)
        {
            if (gameManager.actionManager.GetLastSelectedGainAction() == null)
                awaitingPayActions.Add(logInfo);
            return;
        }
        if (logInfo is StarLogInfo { Type: LogInfoType.GainStar, GainedStar: StarType.Workers })
        {
            workersStarLog = logInfo;
            return;
        }
        newestLogInfos.Enqueue(logInfo);
        if (logInfo.Type == LogInfoType.Produce && workersStarLog != null)
        {
            newestLogInfos.Enqueue(workersStarLog);
            workersStarLog = null;
        }
        while (newestLogInfos.TryDequeue(out var record))
        {
            if (LogCanBeMerged(record))
                MergeLog(record);
            else
                CreateNewLog(record);
        }
    }

    public void CreateNewLog(LogInfo logInfo)
    {
        AddPayLogs(logInfo);
        logInfoHistory.Add(logInfo);
        lastTurn = gameManager.TurnCount;
        if (gameManager.IsServer && logInfoHistory.Count > EntriesKeptByServer)
            logInfoHistory.RemoveAt(0);
        LogInfoCreated?.Invoke(logInfo, logInfoHistory.Count - 1);
    }

    /// <summary>Gives payments on another player's turn an entry of their own when no gain followed them.</summary>
    public void FlushAwaitingPayActions()
    {
        if (awaitingPayActions.Count == 0 || gameManager.IsMyTurn())
            return;
        var payment = awaitingPayActions[0];
        if (gameManager.GetPlayerByFaction(payment.PlayerAssigned) is { } player && EmptyEntryFor(payment.ActionPlacement, player) is { } entry)
            CreateNewLog(entry);
        awaitingPayActions.Clear();
    }

    public void ClearAwaitingPayActions()
    {
        awaitingPayActions.Clear();
        newestLogInfos.Clear();
    }

    public void Clear()
    {
        lastTurn = 0;
        workersStarLog = null;
        newestLogInfos.Clear();
        logInfoHistory.Clear();
        awaitingPayActions.Clear();
    }

    public LogInfo GetLogInfo(int id) => logInfoHistory[id];
    public int GetLogAmount() => logInfoHistory.Count;
    public List<LogInfo> GetLogHistory() => logInfoHistory;

    public void RemoveLastLog()
    {
        if (logInfoHistory.Count > 0)
            logInfoHistory.RemoveAt(logInfoHistory.Count - 1);
    }

    public XmlSchema? GetSchema() => null;

    public void ReadXml(XmlReader reader)
    {
        Clear();
        foreach (var element in reader.ReadChildren())
        {
            if (LogInfoCodes.CodeOf(element.Name) is not { } code)
                break;
            var record = LogInfoCodes.CreateRecord(code, gameManager);
            record.ReadXml(element);
            logInfoHistory.Add(record);
        }
        lastTurn = gameManager.TurnCount;
    }

    /// <summary>Writes the entries into the element that the caller has opened.</summary>
    public void WriteXml(XmlWriter writer)
    {
        foreach (var logInfo in logInfoHistory)
            logInfo.WriteXml(writer);
    }

    /// <summary>Payments whose gain never came wait on; they must not end up with another player's entry.</summary>
    void AddPayLogs(LogInfo target)
    {
        var payments = awaitingPayActions.FindAll(payment => payment.PlayerAssigned == target.PlayerAssigned);
        if (payments.Count == 0 || target.ActionPlacement != payments[0].ActionPlacement)
            return;
        target.PayLogInfos.AddRange(payments);
        awaitingPayActions.RemoveAll(payments.Contains);
    }

    LogInfo? EmptyEntryFor(ActionPositionType placement, Player player)
    {
        var faction = player.matFaction.faction;
        if (placement == ActionPositionType.Other)
            return CreateEmptyEncounterActionLog(faction);
        var section = player.matPlayer.GetPlayerMatSection(player.PlayerMatSectionSelected() ? player.currentMatSection : player.lastMatSection);
        return placement switch
        {
            ActionPositionType.Down when section != null => CreateEmptyDownActionLog(faction, section.ActionDown.Type),
            ActionPositionType.Top when section != null => CreateEmptyTopActionLog(faction, section.ActionTop.Type),
            _ => null,
        };
    }
}
