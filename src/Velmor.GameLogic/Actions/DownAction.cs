/*
 * Builds and carries out the lower action of a mat section or factory card. The constructors fill
 * the step lists of the base class, with the main gain first and coins behind it; IsMaxReached,
 * the log and the saved form rely on that order. PrepareForActionCheckAndExecution has to run
 * before ExecuteGainActions, which logs the action and then carries out the chosen gains.
 */
using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic.Actions;

/// <summary>The lower action of a mat section, which costs resources, or the move of one unit that every factory card has.</summary>
public class DownAction : SectionAction, IXmlSerializable
{
    public DownActionType Type { get; private set; }

    /// <summary>From now on the recruit earns its bonus whenever a neighbour or the player takes this kind of action.</summary>
    public bool IsRecruitEnlisted { get; set; }

    /// <summary>Whether the recruit was there before the gains were carried out: one enlisted by this very action earns nothing yet.</summary>
    public bool OldRecruitValue { get; set; }

    public DownAction(GameManager? gameManager, DownActionType downActionType, short payAmount, short payUpgradeLevel, short gainCoinsAmount)
        : base(gameManager)
    {
        Type = downActionType;
        // Compose replaces this, so that coins are logged under the action they belong to; a type
        // without a case below keeps GainCoin and gets no cost.
        var kind = LogInfoType.GainCoin;
        switch (downActionType)
        {
            case DownActionType.Upgrade:
                Compose(LogInfoType.Upgrade, ResourceType.oil, new GainUpgrade(gameManager, 1, 0, false));
                break;
            case DownActionType.Deploy:
                Compose(LogInfoType.Deploy, ResourceType.metal, new GainMech(gameManager, 1, 0, false));
                break;
            case DownActionType.Build:
                Compose(LogInfoType.Build, ResourceType.wood, new GainBuilding(gameManager, 1, 0, false));
                break;
            case DownActionType.Enlist:
                Compose(LogInfoType.Enlist, ResourceType.food, new GainRecruit(gameManager, 1, 0, false));
                break;
        }
        // Has to follow the switch: it needs the kind set there, and coins must not become gain 0.
        // An amount below 1 adds no step.
        if (gainCoinsAmount >= 1)
            AddGainAction(LoggedAs(kind, new GainCoin(gameManager, gainCoinsAmount, 0, false, false, false)));

        void Compose(LogInfoType type, ResourceType resource, GainAction gain)
        {
            kind = type;
            AddPayAction(LoggedAs(type, new PayResource(gameManager, resource, payAmount, payUpgradeLevel, false, false)));
            AddGainAction(gain);
        }
    }

    /// <summary>The bottom action of a factory card.</summary>
    public DownAction(GameManager? gameManager, DownActionType type) : base(gameManager)
    {
        Type = type;
        if (type == DownActionType.Factory)
            AddGainAction(new GainMove(gameManager, 1, 0));
    }

    public void EnlistRecruit() => IsRecruitEnlisted = true;

    public bool RecruitEnlisted() => IsRecruitEnlisted;

    public bool IsMaxReached() => gainActions[0].IsMaxReached();

    /// <summary>
    /// Gives each unit of the player one more move, but only for id 0 of a factory action that
    /// already has its player.
    /// </summary>
    public override void UpdateIfFactoryMove(int actionId)
    {
        if (actionId != 0 || Type != DownActionType.Factory || player == null)
            return;
        foreach (var unit in player.GetAllUnits())
            unit.MovesLeft++;
    }

    public override void PrepareForActionCheckAndExecution() => OldRecruitValue = IsRecruitEnlisted;

    public override void ExecuteGainActions()
    {
        if (Type != DownActionType.Factory)
        {
            // The main gain's record carries the rest: the costs from DescribeGain and the further
            // gains, where those not chosen go through WithoutGain. It is reported before any gain
            // runs.
            var record = DescribeGain(gainActions[0]);
            record.AdditionalGain.AddRange(gainActions.Skip(1).Select(gain => IsChosen(gain) ? gain.GetLogInfo() : WithoutGain(gain.GetLogInfo())));
            ReportLog(record);
        }
        // Where is lazy: each gain is checked just before its turn, after the earlier ones have
        // run.
        foreach (var gain in gainActions.Where(IsChosen))
            gain.Execute();
    }

    public XmlSchema? GetSchema() => null;

    /// <summary>Reads from the element of the whole mat section; steps are matched by position.</summary>
    public void ReadXml(XmlReader reader)
    {
        reader.MoveToContent();
        // Elements DownGain, Pay, DownGain fill the main gain, the cost and the coins. Surplus
        // elements and those of other names are passed over, and steps without an element keep
        // their values, so the same steps must have been constructed beforehand.
        var gains = new Queue<GainAction>(gainActions);
        var costs = new Queue<PayAction>(payActions);
        foreach (var step in reader.ReadChildren())
        {
            if (step.Name == "DownGain" && gains.TryDequeue(out var gain))
                gain.ReadXml(step);
            else if (step.Name == "Pay" && costs.TryDequeue(out var cost))
                cost.ReadXml(step);
        }
    }

    /// <summary>
    /// The order within each kind matters, because ReadXml matches by position. Type and the
    /// recruit flags are not written here.
    /// </summary>
    public void WriteXml(XmlWriter writer)
    {
        foreach (var gain in gainActions)
            writer.WriteElement("DownGain", gain);
        foreach (var cost in payActions)
            writer.WriteElement("Pay", cost);
    }

    protected override LogInfo DescribeGain(GainAction gain)
    {
        var record = gain.GetLogInfo();
        record.ActionPlacement = ActionPositionType.Down;
        // The gain's own type gives way to that of the action; a factory action keeps it.
        record.Type = Type switch
        {
            DownActionType.Upgrade => LogInfoType.Upgrade,
            DownActionType.Deploy => LogInfoType.Deploy,
            DownActionType.Build => LogInfoType.Build,
            DownActionType.Enlist => LogInfoType.Enlist,
            _ => record.Type,
        };
        AttachPayRecords(record);
        return record;
    }
}
