using Velmor.GameLogic;

namespace Velmor.Multiplayer.Messages;

/// <summary>Asks the server for an encounter card.</summary>
public class GetEncounterCardMessage(int faction) : Message
{
    public int faction = faction;
}

public class EncounterCardMessage(string cardId, int faction) : Message, IExecutableMessage
{
    public string? cardId = cardId;
    public int faction = faction;

    public void Execute(GameManager gameManager)
    {
        if (MatchLookup.CardId(cardId) is { } id && gameManager.PlayerOf(faction) != null)
            gameManager.ShowEncounterCard(id, faction);
    }
}

/// <summary>Asks the server for the factory cards on offer.</summary>
public class GetFactoryCardsMessage(int faction) : Message
{
    public int faction = faction;
}

public class FactoryCardsMessage(List<string> cardsIds) : Message, IExecutableMessage
{
    public List<string>? cardsIds = cardsIds;

    public void Execute(GameManager gameManager)
    {
        // Who came back in the midst of the move may have ended the turn without waiting for them. They are offered again.
        if (!gameManager.IsMyTurn())
            gameManager.FactoryCardsShown = false;
        else if (cardsIds != null && cardsIds.TrueForAll(text => MatchLookup.CardId(text) != null))
            gameManager.OnShowFactoryCards(cardsIds);
    }
}

/// <summary>Asks the server for the chosen factory card.</summary>
public class GetFactoryMessage(int faction, int index) : Message
{
    public int faction = faction;
    public int index = index;
}

/// <summary>A player took a factory card.</summary>
public class FactoryMessage(string factoryCard, int faction, int cardIndex) : Message, IExecutableMessage
{
    public string? factoryCard = factoryCard;
    public int faction = faction;
    /// <summary>The card's place among those on offer.</summary>
    public int cardIndex = cardIndex;

    public void Execute(GameManager gameManager)
    {
        if (MatchLookup.CardId(factoryCard) is >= 1 and <= GameManager.NUMBER_OF_PROMO_FACTORY_CARDS and var id && gameManager.PlayerOf(faction) != null)
            gameManager.AddFactoryCard(id, faction, cardIndex);
    }
}

/// <summary>Another player chooses among this many factory cards.</summary>
public class EmptyCardsMessage(int amount) : Message, IExecutableMessage
{
    public int cardsAmount = amount;

    // One for each player and one more, whatever the server says.
    public void Execute(GameManager gameManager) => gameManager.OnShowEmptyCards(Math.Clamp(cardsAmount, 0, gameManager.players.Count + 1));
}
