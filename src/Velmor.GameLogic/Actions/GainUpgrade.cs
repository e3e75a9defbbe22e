/*
 * Carries out an upgrade, which always pairs a gain of a top action with a cost of a bottom
 * action. SetPayAndGainActions checks and stores the pair, and Execute upgrades both halves, tells
 * the other players and the replay, and raises the mat's counter. Messages and XML can't hold the
 * objects themselves, so FindOnMat turns them into section ids and an index, and ReadXml goes the
 * other way.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

/// <summary>An upgrade: one gain of the upper row grows by 1 and one cost of the lower row falls by 1.</summary>
public class GainUpgrade : GainAction
{
    public GainAction? GainToUpgrade { get; private set; }
    public PayAction? PayToUpgrade { get; private set; }

    public GainUpgrade() : this(null) { }

    public GainUpgrade(GameManager? gameManager) : this(gameManager, 0, 0, false) { }

    public GainUpgrade(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter)
        : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.Upgrade;

    public override bool GainAvaliable() => !IsMaxReached();

    /// <summary>
    /// The limit is tested by equality with the counter that Execute raises by one for each
    /// upgrade.
    /// </summary>
    public override bool IsMaxReached() => player.matPlayer.UpgradesDone == MatPlayer.AllUpgrades;

    /// <summary>
    /// Both halves need room for a further upgrade; a gain at its limit blocks the pair even if the
    /// cost could still fall.
    /// </summary>
    public bool CheckLogic(GainAction? gain, PayAction? pay)
        => GainAvaliable() && gain != null && pay != null && gain.CanUpgrade() && pay.CanUpgrade();

    public bool SetPayAndGainActions(GainAction? gain, PayAction? pay)
    {
        if (!CheckLogic(gain, pay))
            return false;
        GainToUpgrade = gain;
        PayToUpgrade = pay;
        ActionSelected = true;
        return true;
    }

    public override bool CanExecute() => CheckLogic(GainToUpgrade, PayToUpgrade);

    public override void Execute()
    {
        if (GainToUpgrade == null || PayToUpgrade == null)
            return;
        Gained = true;
        GainToUpgrade.Upgrade();
        PayToUpgrade.Upgrade();
        if (gameManager.ReportsStepsOf(player))
        {
            var (topId, downId, index) = FindOnMat();
            gameManager.OnActionSent(new GainUpgradeMessage(topId, downId, index, IsEncounter));
        }
        if (gameManager.ReplaysSteps())
        {
            // DownResource has a meaning only when the cost is a PayResource; for other costs it
            // is the enum's default, and DownAction tells the kinds apart.
            gameManager.EnemyUpgradeMat(new UpgradeEnemyActionInfo
            {
                actionOwner = player.matFaction.faction,
                actionType = LogInfoType.Upgrade,
                fromEncounter = IsEncounter,
                TopAction = GainToUpgrade.GetGainType(),
                DownAction = PayToUpgrade.GetPayType(),
                DownResource = (PayToUpgrade as PayResource)?.ResourceToPay ?? default,
            });
        }
        // Raised only after both halves are upgraded. IsMaxReached reads this counter, so the
        // upgrade that reaches AllUpgrades makes the gain unavailable afterwards.
        player.matPlayer.IncreaseUpgradeCounter();
    }

    public override void Clear()
    {
        base.Clear();
        GainToUpgrade = null;
        PayToUpgrade = null;
    }

    public override LogInfo GetLogInfo()
    {
        var record = new UpgradeLogInfo(gameManager)
        {
            Type = LogInfoType.Upgrade,
            IsEncounter = IsEncounter,
            PlayerAssigned = player.matFaction.faction,
        };
        if (GainToUpgrade != null && PayToUpgrade != null)
        {
            record.TopAction = GainToUpgrade.GetGainType();
            record.DownAction = PayToUpgrade.GetPayType();
            if (PayToUpgrade is PayResource resource)
                record.Resource = resource.ResourceToPay;
        }
        return record;
    }

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        if (!reader.Has("TopId"))
            return;
        // The ids are resolved on the player's own mat, so the player and the mat must be in place
        // before reading. A missing section or action leaves null, and then CanExecute is false
        // and Execute does nothing.
        GainToUpgrade = player.matPlayer.GetPlayerMatSection(reader.GetNumber("TopId"))?.ActionTop?.GetGainAction(reader.GetNumber("Index"));
        PayToUpgrade = player.matPlayer.GetPlayerMatSection(reader.GetNumber("DownId"))?.ActionDown?.GetPayAction(0);
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        // Without "TopId" ReadXml returns early, so a gain with no choice reads back without one.
        if (GainToUpgrade == null)
            return;
        var (topId, downId, index) = FindOnMat();
        writer.WriteNumber("TopId", topId);
        writer.WriteNumber("DownId", downId);
        writer.WriteNumber("Index", index);
    }

    /// <summary>The mat sections of the gain and of the cost, and the gain's place in its action; 0 for what is not found.</summary>
    (int TopId, int DownId, int Index) FindOnMat()
    {
        // A gain that is second in the top action of section 2, paired with the cost of section 3,
        // gives (2, 3, 1).
        int topId = 0, downId = 0, index = 0;
        for (var id = 0; id < MatPlayer.Columns; id++)
        {
            if (player.matPlayer.GetPlayerMatSection(id) is not { } section)
                continue;
            // A place of -1 fails the pattern and leaves an earlier find alone. The loop goes on
            // after a match, since the cost may sit in a later column than the gain.
            if (PlaceOfGain(section.ActionTop) is >= 0 and var place)
            {
                topId = id;
                index = place;
            }
            // The count is tested first so that the first cost is asked for only where there is
            // one. ReadXml likewise takes cost 0, so the two must change together.
            if (section.ActionDown.GetNumberOfPayActions() > 0 && section.ActionDown.GetPayAction(0) == PayToUpgrade)
                downId = id;
        }
        return (topId, downId, index);
    }

    /// <summary>-1 where the gain belongs to another action.</summary>
    int PlaceOfGain(TopAction action)
    {
        for (var place = 0; place < action.GetNumberOfGainActions(); place++)
        {
            if (action.GetGainAction(place) == GainToUpgrade)
                return place;
        }
        return -1;
    }
}
