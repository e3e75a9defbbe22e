namespace Velmor.GameLogic;

/// <summary>Combat cards and objectives in play.</summary>
public partial class GameManager
{
    public List<CombatCard> GetCombatCards(int amount)
    {
        if (combatCards.CardsLeft() < amount)
            RenewCombatCards();
        var cards = combatCards.GetCards(amount);
        if (!IsMultiplayer)
        {
            // The drawn cards are in nobody's hand yet.
            amountOfCombatCardsLeft = NUMBER_OF_COMBAT_CARDS - CombatCardsInPlayersHands() - cards.Count;
            CombatCardsAmountStatus?.Invoke(amountOfCombatCardsLeft);
        }
        return cards;
    }

    public void AddUsedCombatCard(CombatCard card)
    {
        usedCombatCards.AddCard(card);
        // The server counts it among those that can be dealt again, and tells its count only with the next cards.
        amountOfCombatCardsLeft++;
    }

    /// <summary>A device with a seat in an online game has no decks, only the server's count.</summary>
    public int CombatCardsLeft()
        => IsMultiplayer && PlayerOwner != null ? amountOfCombatCardsLeft : combatCards.CardsLeft() + usedCombatCards.CardsLeft();

    public void InformAboutCombatCardsAmount() => InformAboutCombatCardsAmount(combatCards.CardsLeft());

    public void InformAboutCombatCardsAmount(int cards)
    {
        amountOfCombatCardsLeft = cards;
        CombatCardsAmountStatus?.Invoke(cards);
    }

    public void RenewCombatCards()
    {
        while (usedCombatCards.GetCard() is { } card)
            combatCards.AddCard(card);
        combatCards.ShuffleDeck();
    }

    public int CombatCardsInPlayersHands() => players.Sum(player => player.GetCombatCardsCount());

    /// <summary>Every combat card that is neither in a hand nor in the deck lies on the used pile.</summary>
    public void FillUsedCombatCards()
    {
        foreach (var (value, amount) in combatDeck)
        {
            var seen = players.Sum(player => player.combatCards.Count(card => card.CombatBonus == value));
            for (var i = 0; i < combatCards.CardsLeft(); i++)
            {
                if (combatCards.LookupCard(i)!.CombatBonus == value)
                    seen++;
            }
            AddCombatCards(usedCombatCards, amount - seen, value);
        }
    }

    public List<ObjectiveCard> GetObjectiveCards(int amount) => objectiveCards.GetCards(amount);

    /// <summary>Tells the screens which open objectives the current player can complete now.</summary>
    public void CheckObjectiveCards()
    {
        if (ObjectiveCardGetHighlighted == null || !IsMyTurn() || PlayerCurrent is not { } player)
            return;
        for (var index = 0; index < player.objectiveCards.Count; index++)
        {
            var card = player.objectiveCards[index];
            if (card.status == ObjectiveCard.ObjectiveStatus.Open)
                ObjectiveCardGetHighlighted?.Invoke(index, CanBeCompletedNow(card));
        }
    }

    /// <param name="card">one of the current player's</param>
    public bool CanBeCompletedNow(ObjectiveCard card)
    {
        if (PlayerCurrent is not { ActionInProgress: false } player || actionManager.GetLastBonusAction() != null)
            return false;
        var everyCardCounts = player.PlayerMatSectionSelected() && combatManager.GetBattlefields().Count == 0 && !EncounterWaits;
        return (everyCardCounts || card.CanDoActionAfterCompletingObjective()) && card.CheckCondition();
    }

    public bool CanPlayerDoActionAfterObjective(int index) => PlayerCurrent!.objectiveCards[index].CanDoActionAfterCompletingObjective();

    public void OnObjectiveCompleted(int index)
    {
        var player = PlayerCurrent!;
        if (IsMultiplayer)
            OnActionSent(new Multiplayer.Messages.ObjectiveCompletedMessage(index, (int)player.matFaction.faction));
        player.GainStar(StarType.Objective);
        player.CompleteObjective(index);
        ObjectiveCardGetHighlighted?.Invoke(index, false);
    }

    /// <summary>A player at another device completed an objective.</summary>
    public void CompleteObjective(int index, int faction)
    {
        if (GetPlayerByFaction((Faction)faction) is not { } player)
            return;
        player.GainStar(StarType.Objective);
        player.CompleteObjective(index);
        ShowObjective?.Invoke(player.objectiveCards[index], player);
    }
}
