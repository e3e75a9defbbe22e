/*
 * Carries the whole course of a payment from a single number of the player's, with subclasses
 * supplying only that number through Held and the network message through CreateMessage.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

/// <summary>A cost that needs no choice: coins, popularity or power.</summary>
public abstract class PayStat : PayAction
{
    readonly LogInfoType recordType;

    /// <summary>What the player has of it.</summary>
    protected abstract int Held { get; set; }

    protected PayStat(PayType payType, LogInfoType recordType,
        GameManager? gameManager, short amount, short maxUpgradeLevel, bool payed, bool isEncounter)
        : base(gameManager, amount, maxUpgradeLevel, payed, isEncounter)
    {
        this.payType = payType;
        this.recordType = recordType;
    }

    /// <summary>
    /// Holding 2 of 5 gives 3 missing; holding more than enough gives 0, not a negative count.
    /// </summary>
    public override int GetMissingResourceCount() => Math.Max(0, Amount - Held);

    public override bool CanExecute() => Held >= Amount;

    /// <summary>
    /// Subtracts without checking, so CanExecute has to be asked first or Held can drop below zero.
    /// </summary>
    public override void Execute()
    {
        Held -= Amount;
        Payed = true;
        if (gameManager.ReportsStepsOf(player))
            gameManager.OnActionSent(CreateMessage());
    }

    public override LogInfo GetLogInfo() => new PayNonboardResourceLogInfo(gameManager)
    {
        Type = recordType,
        IsEncounter = IsEncounter,
        PlayerAssigned = player.matFaction.faction,
        Resource = payType,
        Amount = Amount,
    };

    protected abstract Message CreateMessage();
}
