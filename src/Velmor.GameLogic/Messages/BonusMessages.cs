/*
 * Applies bonus gains that the server announces. One message carries out a gain for whichever
 * player took it, the other hands this seat its recruit bonus. Both build the gain with
 * GainStat.Create and give it a player before passing it on. Constructors and Execute alike set
 * the current player of OnlineSeats, so merely creating a message has an effect.
 */
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;

namespace Velmor.Multiplayer.Messages;

/// <summary>The server tells that a player took a bonus gain.</summary>
public class BonusExecutedMessage : Message, IExecutableMessage
{
    public int faction;
    public int gainType;
    public short amount;

    public BonusExecutedMessage(int faction, int gainType, short amount)
    {
        this.faction = faction;
        this.gainType = gainType;
        this.amount = amount;
        OnlineSeats.Current.SetCurrentPlayer();
    }

    public void Execute(GameManager gameManager)
    {
        OnlineSeats.Current.SetCurrentPlayer();
        // The cards themselves arrive in CombatCardsMessage, so no gain is built here and only the
        // sequence of actions moves on.
        if ((GainType)gainType == GainType.CombatCard)
        {
            if (gameManager.IsMyTurn())
                gameManager.OnInputEnabled(true);
            gameManager.actionManager.PrepareNextAction();
            return;
        }
        var player = gameManager.PlayerOf(faction);
        // An unknown faction, a negative amount or a type for which Create gives null ends here,
        // before a bonus action is set.
        if (player == null || amount < 0 || GainStat.Create((GainType)gainType, gameManager, amount) is not { } gain)
            return;
        gain.ChooseAmount(amount);
        gain.SetPlayer(player);
        gameManager.actionManager.SetBonusAction(gain);
        gameManager.actionManager.PrepareNextAction();
        // Asked after the next action is prepared, so input returns only when no bonus action is
        // left.
        if (gameManager.IsMyTurn() && gameManager.actionManager.GetLastBonusAction() == null)
            gameManager.OnInputEnabled(true);
        gameManager.OnActionFinished();
    }
}

/// <summary>Another player enlisted, and this seat receives its ongoing recruit bonus.</summary>
public class RecruitBonusMessage : Message, IExecutableMessage
{
    public int fromFaction;
    public int toFaction;
    public int gainType;

    public RecruitBonusMessage(int fromFaction, int toFaction, int gainType)
    {
        this.fromFaction = fromFaction;
        this.toFaction = toFaction;
        this.gainType = gainType;
        OnlineSeats.Current.SetCurrentPlayer(toFaction);
    }

    public void Execute(GameManager gameManager)
    {
        OnlineSeats.Current.SetCurrentPlayer(toFaction);
        var owner = gameManager.PlayerOwner;
        // Only the device that plays the receiving faction goes on; spectators and other seats
        // stop here.
        if (gameManager.SpectatorMode || owner == null || (int)owner.matFaction.faction != toFaction
            || GainStat.Create((GainType)gainType, gameManager, 1, isBonusAction: true) is not { } gain)
            return;
        gain.SetPlayer(owner);
        gameManager.OnGainOngoingRecruitBonus(gain);
        gameManager.OnActionFinished();
    }
}
