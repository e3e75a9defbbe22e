/*
 * Checks how a deck deals out, looks up, shuffles and writes its cards, above all when it is empty
 * or is asked for too much.
 */
namespace Velmor.GameLogic.Tests.Cards;

public class CardDeckTests
{
    /// <summary>
    /// xUnit creates the class anew for each test, so every test starts with an empty deck.
    /// </summary>
    readonly CardDeck<CombatCard> deck = new(new GameManager());

    [Fact]
    public void ADeckGivesWhatItHas()
    {
        Assert.Null(deck.GetCard());
        Assert.Empty(deck.GetCards(3));

        deck.AddCards([new(5), new(2), new(3)]);
        Assert.Equal("<Item>5 2 3 </Item>", XmlText.Write(deck));
        Assert.Null(deck.LookupCard(-1));
        // Three cards have the indexes 0 to 2, so 3 is just past the end.
        Assert.Null(deck.LookupCard(3));
        Assert.Empty(deck.GetCards(-1));
        Assert.Equal(5, deck.GetCard()!.CombatBonus);
        // Three are asked for, but only the two that are left come.
        Assert.Equal([2, 3], deck.GetCards(3).Select(card => card.CombatBonus));
        Assert.Equal(0, deck.CardsLeft());
    }

    [Fact]
    public void ShufflingKeepsEveryCard()
    {
        deck.AddCards(Enumerable.Range(0, 200).Select(value => new CombatCard(value)));
        deck.ShuffleDeck();
        var shuffled = deck.GetCards(200).ConvertAll(card => card.CombatBonus);
        Assert.NotEqual(Enumerable.Range(0, 200), shuffled);
        Assert.Equal(Enumerable.Range(0, 200), shuffled.Order());
    }

    [Fact]
    public void ACardReadsItsNumberWithTheBlankBehindIt()
        => Assert.Equal(17, XmlText.Read("<Item>17 </Item>", new CombatCard()).CardId);
}
