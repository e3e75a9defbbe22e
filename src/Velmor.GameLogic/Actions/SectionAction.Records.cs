namespace Velmor.GameLogic.Actions;

/// <summary>The records by which a section action appears in the action log.</summary>
public partial class SectionAction
{
    /// <summary>The player paid, but there was nothing to gain: some do it for their recruits.</summary>
    internal bool HasUnloggedPayments => payLogInfos is { Count: > 0 };

    public void ReportLog(LogInfo logInfo) => gameManager.actionLog.LogInfoReported(logInfo);

    public void CreateLogInfo(GainAction action) => ReportLog(action.GetLogInfo());

    public void CreateLogInfo(LogInfo logInfo) => ReportLog(logInfo);

    public List<LogInfo> CreatePayLogInfo()
        => payLogInfos = [.. payActions.Where(action => action.Payed).Select(action => action.GetLogInfo())];

    /// <summary>Records what was paid for a section action that ends without its gain.</summary>
    public virtual void ReportUnfinishedAction()
    {
        if (!ActionPayed())
            return;
        var record = CreatePlainRecord();
        if (gainActions.Count > 0)
        {
            // A move writes its own records, step by step.
            if (gainActions[0] is GainMove || gainActions[0].Gained)
                return;
            // A choice that was not carried out is no gain. Only a production has made everything already, hex by hex.
            if (gainActions[0] is not GainProduce)
                gainActions[0].Clear();
            record = WithoutGain(DescribeGain(gainActions[0]));
        }
        AttachPayRecords(record);
        ReportLog(record);
    }

    /// <summary>A gain of which nothing was taken still holds the amount on offer.</summary>
    protected static LogInfo WithoutGain(LogInfo record)
    {
        if (record is GainNonboardResourceLogInfo gain)
            gain.Amount = 0;
        return record;
    }

    protected virtual LogInfo DescribeGain(GainAction gain) => gain.GetLogInfo();

    LogInfo CreatePlainRecord() => new(gameManager)
    {
        ActionPlacement = ActionPositionType.Other,
        PlayerAssigned = player.matFaction.faction,
    };

    protected void AttachPayRecords(LogInfo record)
    {
        if (payLogInfos != null)
            record.PayLogInfos = [.. payLogInfos];
        payLogInfos = null;
    }
}
