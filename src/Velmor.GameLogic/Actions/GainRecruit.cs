/*
 * Enlists one recruit: it marks a bottom action of the player's mat, pays out the chosen one-time
 * bonus and raises the count of enlisted recruits. SetSectionAndBonus tests the chosen pair with
 * CheckLogic and stores it, CanExecute repeats the test on the stored pair, and Execute carries it
 * out. Execute itself looks only at whether a choice was made, so it relies on the check having
 * passed before. The XML methods save the bonus by its gain type and find it again through the
 * player's faction.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

/// <summary>The recruit of one bottom action enlists and brings a one-time bonus along.</summary>
public class GainRecruit : GainAction
{
    public DownActionType TypeOfDownAction { get; private set; }
    public GainAction? Bonus { get; private set; }

    public GainRecruit() : this(null) { }

    public GainRecruit(GameManager? gameManager) : this(gameManager, 0, 0, false) { }

    public GainRecruit(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter)
        : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.Recruit;

    public override bool GainAvaliable() => !IsMaxReached();

    public override bool IsMaxReached() => player.matPlayer.RecruitsEnlisted == MatPlayer.AllRecruits;

    /// <summary>
    /// The order matters: bonus is tested for null before its gain type is read, and a mat without
    /// this bottom action fails the pattern instead of being dereferenced. A pair is refused if
    /// either half is spent, be it the bottom action's recruit or the bonus type.
    /// </summary>
    public bool CheckLogic(DownActionType typeOfDownAction, GainAction? bonus)
        => GainAvaliable()
        && bonus != null
        && player.matPlayer.GetDownAction(typeOfDownAction) is { } downAction
        && !downAction.RecruitEnlisted()
        && !player.matFaction.OneTimeBonusUsed(bonus.GetGainType())
        && bonus.CanExecute();

    public bool SetSectionAndBonus(DownActionType typeOfDownAction, GainAction? bonus)
    {
        if (!CheckLogic(typeOfDownAction, bonus))
            return false;
        TypeOfDownAction = typeOfDownAction;
        Bonus = bonus;
        ActionSelected = true;
        return true;
    }

    public override bool CanExecute() => CheckLogic(TypeOfDownAction, Bonus);

    public override void Execute()
    {
        // The last choice outlives the action that it was made for.
        if (!ActionSelected || Bonus == null)
            return;
        Gained = true;
        player.matPlayer.GetDownAction(TypeOfDownAction)?.EnlistRecruit();
        // Raised before the bonus is executed, because the event's amount is worked out from the
        // combat cards still left in the deck.
        if (gameManager.ReplaysSteps())
            RaiseForReplay(Bonus.GetGainType());
        // Only the dealing of combat cards is skipped on the other devices of an online game. The
        // used bonus, the counter and the star check below still run there, which keeps the
        // player's state in step.
        if (Bonus.GetGainType() != GainType.CombatCard || DealsCardsHere())
            Bonus.Execute();
        // From here on CheckLogic refuses a second bonus of the same gain type.
        player.matFaction.OneTimeBonuses[Bonus.GetGainType()] = true;
        player.matPlayer.IncrementEnlistedRecruitsCounter();
        if (gameManager.ReportsStepsOf(player))
            gameManager.OnActionSent(new GainRecruitMessage(Bonus.GetGainType(), TypeOfDownAction, IsEncounter));
        player.matFaction.CheckRecruitStar();
    }

    public override LogInfo GetLogInfo()
    {
        var record = new EnlistLogInfo(gameManager)
        {
            Type = LogInfoType.Enlist,
            IsEncounter = IsEncounter,
            PlayerAssigned = player.matFaction.faction,
            TypeOfDownAction = DownActionType.Factory,
        };
        // The last choice outlives the action that it was made for.
        if (GainAvaliable() && Bonus != null && (ActionSelected || Gained))
        {
            record.TypeOfDownAction = TypeOfDownAction;
            record.OneTimeBonus = Bonus.GetGainType();
        }
        return record;
    }

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        if (!reader.Has("Bonus"))
            return;
        // The bonus is looked up in the faction of the player, so the player must be set before
        // reading. If the faction has none of that type, the present bonus stays.
        Bonus = player.matFaction.GetOneTimeBonus((GainType)reader.GetNumber("Bonus")) ?? Bonus;
        Bonus?.SetPlayer(player);
        TypeOfDownAction = (DownActionType)reader.GetNumber("DownType");
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        // ReadXml takes a missing "Bonus" as no choice and stops there, so "DownType" is written
        // only together with it.
        if (Bonus == null)
            return;
        writer.WriteNumber("Bonus", (int)Bonus.GetGainType());
        writer.WriteNumber("DownType", (int)TypeOfDownAction);
    }

    /// <summary>Online only the device that plays the enlisting player asks the server for the cards.</summary>
    bool DealsCardsHere() => !gameManager.IsMultiplayer || gameManager.IsPlayedHere(player);

    /// <summary>
    /// The amount is 2 for every bonus except combat cards, which the deck can limit: with 1 card
    /// left, Math.Min(2, 1) announces 1.
    /// </summary>
    void RaiseForReplay(GainType bonus) => gameManager.EnemyEnlist(new EnlistEnemyActionInfo
    {
        actionOwner = player.matFaction.faction,
        actionType = LogInfoType.Enlist,
        fromEncounter = IsEncounter,
        typeOfDownAction = TypeOfDownAction,
        oneTimeBonus = bonus,
        resourcesToGainAmount = bonus == GainType.CombatCard ? Math.Min(2, gameManager.CombatCardsLeft()) : 2,
        allHexes = gameManager.PlayerCurrent!.OwnedFields(false),
    });
}
