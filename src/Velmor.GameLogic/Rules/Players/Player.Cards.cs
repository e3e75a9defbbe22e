namespace Velmor.GameLogic;

public partial class Player
{
    /// <summary>Online: this device has asked for cards, which the server has dealt before it hears of the next step.</summary>
    internal bool ExpectsCombatCards { get; set; }

    public bool HasCombatCards => combatCards.Count > 0 || ExpectsCombatCards;

    public void AddCombatCard(CombatCard card)
    {
        combatCards.Add(card);
        combatCards.Sort();
    }

    public void RemoveCombatCard(CombatCard card) => combatCards.Remove(card);

    /// <summary>A different card of the hand for each id, in order; an id without one is passed over.</summary>
    public List<CombatCard> FindCombatCards(IEnumerable<int> ids)
    {
        var cards = new List<CombatCard>();
        foreach (var id in ids)
        {
            if (combatCards.Find(card => card.CardId == id && !cards.Contains(card)) is { } found)
                cards.Add(found);
        }
        return cards;
    }

    public int GetCombatCardsCount() => ChoosesFromPool() ? gameManager.GetTemporaryCombatCardsCount() : combatCards.Count;

    public void AddObjectiveCard(ObjectiveCard card)
    {
        card.SetPlayer(this);
        objectiveCards.Add(card);
    }

    public void CompleteObjective(int index)
    {
        ObjectivesDone++;
        objectiveCards[index].status = ObjectiveCard.ObjectiveStatus.Completed;
        if (matFaction.factionPerk == AbilityPerk.Dominate)
            return;
        foreach (var card in objectiveCards)
        {
            if (card.status == ObjectiveCard.ObjectiveStatus.Open)
                card.status = ObjectiveCard.ObjectiveStatus.Disabled;
        }
    }

    public bool CanStillDoneTheObjective() => objectiveCards.Exists(card => card.status == ObjectiveCard.ObjectiveStatus.Open);

    public bool CanCompleteObjective(int index)
        => objectiveCards[index].status == ObjectiveCard.ObjectiveStatus.Open && objectiveCards[index].CheckCondition();

    public bool CanCompleteAnyObjective() => objectiveCards.Exists(card => card.CheckCondition());

    void DrawStartingCards()
    {
        combatCards = gameManager.GetCombatCards(matFaction.StartingCombatCards);
        combatCards.Sort();
        foreach (var card in gameManager.GetObjectiveCards(matPlayer.StartingObjectiveCards))
            AddObjectiveCard(card);
    }

    /// <summary>While the player chooses what to pay or trade, the counts of that choice stand for what the player has.</summary>
    bool ChoosesFromPool() => gameManager.TemporaryResourcesEnabled() && gameManager.PlayerCurrent == this;
}
