namespace Velmor.GameLogic.Actions;

/// <summary>A gain that is no more than a number: coins, popularity, power or combat cards, up to the offered amount.</summary>
public abstract class GainStat : GainAction
{
    readonly LogInfoType recordType;

    protected short AmountToGain { get; set; }

    protected GainStat(GainType gainType, LogInfoType recordType, GameManager? gameManager, short amount, short maxLevelUpgrade,
        bool isEncounter, bool isRecruit, bool isBonusAction)
        : base(gameManager, amount, maxLevelUpgrade, isEncounter, isRecruit, isBonusAction)
    {
        this.gainType = gainType;
        this.recordType = recordType;
        AmountToGain = amount;
    }

    public bool CheckLogic(short amount) => amount <= Amount;

    public override bool CanExecute() => CheckLogic(AmountToGain);

    public override void Clear()
    {
        Gained = false;
        ActionSelected = false;
        AmountToGain = Amount;
    }

    public override LogInfo GetLogInfo() => new GainNonboardResourceLogInfo(gameManager)
    {
        Type = recordType,
        IsEncounter = IsEncounter,
        PlayerAssigned = player.matFaction.faction,
        Gained = gainType,
        Amount = AmountToGain,
    };

    protected bool ChooseAmount(short amount)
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
