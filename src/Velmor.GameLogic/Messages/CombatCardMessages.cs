/*
 * Changes hands of combat cards as messages tell, and resumes the card gain that waits for them. A
 * request holds only an amount, while the server's answer brings the card ids. Both end in
 * ContinueCardGain, which sets the count on the pending GainCombatCard step and prepares the next
 * action. If there are no cards to deal, only the number left and the waiting seats are updated.
 */
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;

namespace Velmor.Multiplayer.Messages;

/// <summary>A trap took combat cards out of a player's hand.</summary>
public class CardsRemovedMessage(IEnumerable<CombatCard> combatCards, Player player) : Message, IExecutableMessage
{
    public List<int>? cards = [.. combatCards.Select(card => card.CardId)];
    public int playerFaction = (int)player.matFaction.faction;

    public void Execute(GameManager gameManager)
    {
        var player = gameManager.PlayerOf(playerFaction);
        // Without such a player, or if CardsInHand gives null, the loop is empty and no card
        // reaches the used ones.
        foreach (var card in player?.CardsInHand(cards) ?? [])
        {
            player!.RemoveCombatCard(card);
            gameManager.AddUsedCombatCard(card);
        }
    }
}

/// <summary>Asks the server for combat cards.</summary>
public class GetCombatCardsMessage(int faction, short amount, int type) : Message, IExecutableMessage
{
    public int faction = faction;
    public short amount = amount;
    public int type = type;
    /// <summary>Filled by nobody, but part of the message.</summary>
    public List<int>? combatCards;

    public void Execute(GameManager gameManager) => ContinueCardGain(gameManager, amount);

    /// <summary>The player may have taken fewer cards than the step offers.</summary>
    internal static void ContinueCardGain(GameManager gameManager, short amount)
    {
        if (gameManager.PendingGain<GainCombatCard>() is not { } step)
            return;
        // For a step that offers 2 cards, an amount of 1 stays 1, 5 becomes 2 and -1 becomes 0.
        step.SetCards(Math.Clamp(amount, (short)0, step.Amount));
        gameManager.actionManager.PrepareNextAction();
    }
}

/// <summary>The server deals combat cards to a player.</summary>
public class CombatCardsMessage(List<string> cardsIds, int cardsLeft, int faction, int type) : Message, IExecutableMessage
{
    public List<string>? cardsIds = cardsIds;
    public int cardsLeft = cardsLeft;
    public int faction = faction;
    public int type = type;

    public void Execute(GameManager gameManager)
    {
        var player = gameManager.PlayerOf(faction);
        var ids = (cardsIds ?? []).ConvertAll(MatchLookup.CardId);
        // All ids are read before the first card is added, so one unreadable id refuses the whole
        // deal and the hand is never half filled.
        if (player == null || ids.Contains(null))
            return;
        player.ExpectsCombatCards = false;
        foreach (var id in ids)
            player.AddCombatCard(new CombatCard(id!.Value));
        gameManager.InformAboutCombatCardsAmount(cardsLeft);
        // The log entry is for those who watch: spectators, and devices whose own player is not
        // the one receiving the cards.
        if ((GainCombatCard.CombatCardGainType)type == GainCombatCard.CombatCardGainType.Combat
            && (gameManager.SpectatorMode || player != gameManager.PlayerOwner))
            ReportConsolation(gameManager, ids.Count);
        // The highest short is cut to what the step offers, so a step of 2 takes 2.
        GetCombatCardsMessage.ContinueCardGain(gameManager, short.MaxValue);
        gameManager.OnActionFinished();
        OnlineSeats.Current.CombatCardsReceived();
    }

    void ReportConsolation(GameManager gameManager, int amount)
    {
        var record = new GainNonboardResourceLogInfo(gameManager)
        {
            Type = LogInfoType.GainCombatCard,
            ActionPlacement = ActionPositionType.Combat,
            IsEncounter = gameManager.EncounterIsBeignResolved(),
            PlayerAssigned = (Faction)faction,
            Gained = GainType.CombatCard,
            Amount = amount,
        };
        gameManager.ReportLog(record, false, ActionPositionType.Other);
    }
}

public class NoCombatCardsMessage : Message, IExecutableMessage
{
    public void Execute(GameManager gameManager)
    {
        gameManager.InformAboutCombatCardsAmount(0);
        OnlineSeats.Current.CombatCardsReceived();
    }
}
