using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>A deck of cards of one kind, drawn from the top.</summary>
public class CardDeck<T> : IXmlSerializable where T : Card
{
    /// <summary>The first card is the top of the deck.</summary>
    readonly List<T> cards = [];
    readonly GameManager gameManager;

    public CardDeck(GameManager gameManager) => this.gameManager = gameManager;

    public void AddCard(T card) => cards.Add(card);

    public void AddCards(IEnumerable<T> cards) => this.cards.AddRange(cards);

    public void ClearDeck() => cards.Clear();

    public int CardsLeft() => cards.Count;

    public T? GetCard()
    {
        if (cards.Count == 0)
            return null;
        var card = cards[0];
        cards.RemoveAt(0);
        return card;
    }

    /// <summary>The card at a place of the deck, which stays there.</summary>
    public T? LookupCard(int id) => id >= 0 && id < cards.Count ? cards[id] : null;

    /// <summary>As many cards as there are, up to the amount, in the order in which they are drawn.</summary>
    public List<T> GetCards(int amount)
    {
        var drawn = cards.Take(amount).ToList();
        cards.RemoveRange(0, drawn.Count);
        return drawn;
    }

    /// <summary>Draws one number for every card, the last one too: all decks and choices of a match share the generator.</summary>
    public void ShuffleDeck()
    {
        for (var i = 0; i < cards.Count; i++)
        {
            var j = GameManager.random.Next(i, cards.Count);
            (cards[i], cards[j]) = (cards[j], cards[i]);
        }
    }

    public XmlSchema? GetSchema() => null;

    /// <summary>The match makes its decks anew from the numbers.</summary>
    public void ReadXml(XmlReader reader) { }

    public void WriteXml(XmlWriter writer) => cards.ForEach(card => card.WriteXml(writer));
}
