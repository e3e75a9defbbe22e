/*
 * Builds the upper action with its costs, gains and structure, carries out the chosen gains and
 * saves their state. The constructor fixes the steps and their order, and both the log types and
 * the saved form depend on that order staying the same. Costs are executed first, by the base
 * class, which leaves their records waiting; ExecuteGainActions then attaches them to the record
 * of the gain. A factory card differs in that one record covers all its gains and is written
 * before they run.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic.Actions;

/// <summary>The upper action of a mat section or factory card.</summary>
public class TopAction : SectionAction, IXmlSerializable
{
    public TopActionType Type { get; private set; }

    /// <summary>The gains are alternatives: the player takes one.</summary>
    public bool DifferentGain { get; private set; }

    /// <summary>Pays its bonus after every use of the action once it stands on the board.</summary>
    public Building? Structure { get; set; }

    public TopAction(GameManager? gameManager, TopActionType actionType) : base(gameManager)
    {
        Type = actionType;
        // A production has a single gain, so there is nothing to choose between.
        DifferentGain = actionType is TopActionType.Bolster or TopActionType.Trade or TopActionType.MoveGain;
        Structure = CreateStructure();
        switch (actionType)
        {
            case TopActionType.Bolster:
                AddPayAction(LoggedAs(LogInfoType.Bolster, new PayCoin(gameManager, 1, 0, false, false)));
                AddGainAction(LoggedAs(LogInfoType.BolsterPower, new GainPower(gameManager, 2, 1, false, false, false)));
                AddGainAction(LoggedAs(LogInfoType.BolsterCombatCard, new GainCombatCard(gameManager, 1, 1, false, false, false)));
                break;
            case TopActionType.Trade:
                AddPayAction(LoggedAs(LogInfoType.Trade, new PayCoin(gameManager, 1, 0, false, false)));
                AddGainAction(LoggedAs(LogInfoType.TradeResources, new GainAnyResource(gameManager, 2, 0, false)));
                AddGainAction(LoggedAs(LogInfoType.TradePopularity, new GainPopularity(gameManager, 1, 1, false, false, false)));
                break;
            case TopActionType.Produce:
                AddGainAction(LoggedAs(LogInfoType.Produce, new GainProduce(gameManager, 2, 1, false, false)));
                break;
            case TopActionType.MoveGain:
                AddGainAction(LoggedAs(LogInfoType.Move, new GainMove(gameManager, 2, 1)));
                AddGainAction(LoggedAs(LogInfoType.MoveCoins, new GainCoin(gameManager, 1, 1, false, false, false)));
                break;
        }
    }

    /// <summary>The top action of a factory card.</summary>
    public TopAction(GameManager? gameManager, PayAction[] payActions, GainAction[] gainActions, bool differentGain)
        : base(gameManager, payActions, gainActions)
    {
        // Structure stays null here, since a factory card has none to build.
        Type = TopActionType.Factory;
        DifferentGain = differentGain;
        // Costs and gains are joined through their common base type so that one loop can mark them
        // all.
        foreach (var step in payActions.Concat<BaseAction>(gainActions))
            step.LogInfoType = LogInfoType.FactoryTopAction;
    }

    public TopAction(TopActionType actionType, List<PayAction> payActions, List<GainAction> gainActions, bool differentGain)
        : base(payActions, gainActions)
    {
        Type = actionType;
        DifferentGain = differentGain;
        Structure = CreateStructure();
    }

    /// <summary>
    /// The base class asks every gain, which would let an alternative the player did not take block
    /// the one taken. With nothing selected this is true as well, so it does not tell whether a
    /// choice was made.
    /// </summary>
    public override bool CanExecuteGainActions() => gainActions.Where(gain => gain.ActionSelected).All(gain => gain.CanExecute());

    public override void ExecuteGainActions()
    {
        // Comes before the loop, so the record describes the gains as they stood before any was
        // carried out.
        if (Type == TopActionType.Factory)
            ReportFactoryAction();
        LogInfo? record = null;
        // The filter runs as the loop advances, so whether a later gain is available is judged
        // after the earlier ones have taken effect.
        foreach (var gain in gainActions.Where(IsChosen))
        {
            // Moves write their own records, and the factory card has written its one.
            if (Type != TopActionType.Factory && gain.GetGainType() != GainType.Move)
            {
                var gainRecord = DescribeGain(gain);
                // The first gain logged becomes the main record and takes the waiting payments;
                // further ones hang below it. A bolster for power thus gives one BolsterPower
                // record with the paid coin inside.
                if (record == null)
                    AttachPayRecords(record = gainRecord);
                else
                    record.AdditionalGain.Add(gainRecord);
            }
            gain.Execute();
        }
        // Reported only after all gains have run; a lone move leaves nothing to report here.
        if (record != null)
            ReportLog(record);
    }

    public XmlSchema? GetSchema() => null;

    /// <summary>Reads from the element of the whole mat section; steps are matched by position.</summary>
    public void ReadXml(XmlReader reader)
    {
        reader.MoveToContent();
        // Has to come before ReadChildren, which moves the reader on from the section's own
        // element. A missing mark means unpaid.
        for (var i = 0; i < payActions.Count; i++)
            payActions[i].SetPayed(reader.Has(PaidAttribute(i)));
        // Zip stops at the shorter side, so surplus elements are ignored and gains without an
        // element keep their state.
        foreach (var (step, gain) in reader.ReadChildren().Where(child => child.Name == "Gain").Zip(gainActions))
            gain.ReadXml(step);
    }

    public void WriteXml(XmlWriter writer)
    {
        for (var i = 0; i < payActions.Count; i++)
        {
            if (payActions[i].Payed)
                writer.WriteFlag(PaidAttribute(i), true);
        }
        // Gains not chosen are written too, because leaving one out would shift the later ones to
        // the wrong step on reading.
        foreach (var gain in gainActions)
            writer.WriteElement("Gain", gain);
    }

    /// <summary>
    /// Also used by the base class for actions that end without their gain, so both kinds of record
    /// get the same placement and type.
    /// </summary>
    protected override LogInfo DescribeGain(GainAction gain)
    {
        var record = gain.GetLogInfo();
        record.ActionPlacement = ActionPositionType.Top;
        record.Type = Type switch
        {
            TopActionType.Bolster => gain.GetGainType() == GainType.CombatCard ? LogInfoType.BolsterCombatCard : LogInfoType.BolsterPower,
            TopActionType.Trade => gain.GetGainType() == GainType.AnyResource ? LogInfoType.TradeResources : LogInfoType.TradePopularity,
            TopActionType.Produce => LogInfoType.Produce,
            TopActionType.MoveGain => gain.GetGainType() == GainType.Coin ? LogInfoType.MoveCoins : LogInfoType.Move,
            _ => LogInfoType.FactoryTopAction,
        };
        return record;
    }

    /// <summary>
    /// Shared by reader and writer so that the names match: the first cost is P0, the second P1.
    /// </summary>
    static string PaidAttribute(int index) => "P" + index.ToString(CultureInfo.InvariantCulture);

    void ReportFactoryAction()
    {
        var record = new FactoryLogInfo(gameManager)
        {
            Type = LogInfoType.FactoryTopAction,
            PlayerAssigned = player.matFaction.faction,
            AdditionalGain = [.. gainActions.Where(IsChosen).Select(gain => gain.GetLogInfo())],
        };
        AttachPayRecords(record);
        ReportLog(record);
    }

    /// <summary>
    /// Reads Type, so the constructors have to set that first.
    /// </summary>
    Building? CreateStructure() => Type switch
    {
        TopActionType.Bolster => new Building(BuildingType.Monument, gameManager),
        TopActionType.Trade => new Building(BuildingType.Armory, gameManager),
        TopActionType.Produce => new Building(BuildingType.Mill, gameManager),
        TopActionType.MoveGain => new Building(BuildingType.Mine, gameManager),
        _ => null,
    };
}
