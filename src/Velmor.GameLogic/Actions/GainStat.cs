namespace Velmor.GameLogic.Actions;

/// <summary>A gain that is no more than a number: coins, popularity, power or combat cards, up to the offered amount.</summary>
public abstract class GainStat : GainAction
{
    readonly LogInfoType recordType;

    protected short AmountToGain { get; set; }

    /// <summary>How much more the player can have of it: tracks and decks end.</summary>
    protected virtual int Room => int.MaxValue;

    /// <summary>What the player will have more of it.</summary>
    protected int Growth => Math.Min(AmountToGain, Room);

    protected GainStat(GainType gainType, LogInfoType recordType,
        GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter, bool isRecruit, bool isBonusAction)
        : base(gameManager, amount, maxLevelUpgrade, isEncounter, isRecruit, isBonusAction)
    {
        this.gainType = gainType;
        this.recordType = recordType;
        AmountToGain = amount;
    }

    /// <summary>The gain of one of the four kinds; none for any other kind.</summary>
    public static GainStat? Create(GainType type, GameManager? gameManager, short amount, bool isRecruit = false, bool isBonusAction = false)
        => type switch
        {
            GainType.Coin => new GainCoin(gameManager, amount, 0, false, isRecruit, isBonusAction),
            GainType.Popularity => new GainPopularity(gameManager, amount, 0, false, isRecruit, isBonusAction),
            GainType.Power => new GainPower(gameManager, amount, 0, false, isRecruit, isBonusAction),
            GainType.CombatCard => new GainCombatCard(gameManager, amount, 0, false, isRecruit, isBonusAction),
            _ => null,
        };

    public bool CheckLogic(short amount) => amount <= Amount;

    public override bool CanExecute() => CheckLogic(AmountToGain);

    public override void Clear()
    {
        base.Clear();
        AmountToGain = Amount;
    }

    public override LogInfo GetLogInfo() => new GainNonboardResourceLogInfo(gameManager)
    {
        Type = recordType,
        IsEncounter = IsEncounter,
        PlayerAssigned = player.matFaction.faction,
        Gained = gainType,
        Amount = Growth,
    };

    public bool ChooseAmount(short amount)
    {
        if (!CheckLogic(amount))
            return false;
        AmountToGain = amount;
        ActionSelected = true;
        return true;
    }

    /// <summary>Bonuses of recruits and structures follow from the step that earned them, so nobody is told of them.</summary>
    protected bool IsReported => !IsRecruit && !IsBonusAction && gameManager.ReportsStepsOf(player);

    protected void RaiseForReplay(int amount) => gameManager.EnemyGainTopStat(new GainTopStatsEnemyActionInfo
    {
        actionOwner = player.matFaction.faction,
        actionType = LogInfoType,
        fromEncounter = IsEncounter,
        gainType = gainType,
        resourcesToGainAmount = amount,
    });
}
