/*
 * Plays the window that hands coins to another player, in a running match and by clicks. After
 * Begin a test sets both purses by hand, so that the sums do not depend on the start of the match.
 * It then opens the window from the receiver's entry, or on a phone picks the receiver in the
 * window itself, and compares both purses after the gift.
 */
namespace Velmor.Tests.ActionInput;

public sealed class PassCoinTests : InputTest
{
    static Player Other => Match.players.First(player => player != Person);
    bool IsOpen => Scenes.FindAll<PassCoinPresenter>().Any();

    void OpenFor(Player player)
    {
        app.Click(Hub.playersFactions.EntryOf(player).Object);
        app.Run(0.3f);
    }

    [Fact]
    public void Coins_change_hands_beside_the_row_of_their_receiver()
    {
        Begin();
        (Person.Coins, Other.Coins) = (7, 1);
        // One's own entry is clicked as well, and must open nothing.
        OpenFor(Person);
        Assert.False(IsOpen);
        OpenFor(Other);
        Assert.False(app.Get<Button>("PassCoins/Window/Give").Interactable);
        app.Click("PassCoins/Window/All");
        // All picks 7 and Less takes one back, so 6 are given and 1 stays.
        app.Click("PassCoins/Window/Less");
        Assert.Contains("1, Bot will have", app.TextOf("PassCoins/Window/Line"));
        Assert.Equal("Give 6", app.Get<Button>("PassCoins/Window/Give").Label.Text);
        app.Click("PassCoins/Window/Give");
        Assert.Equal((1, 7), (Person.Coins, Other.Coins));
        Assert.False(IsOpen);
        Assert.Equal(PlateState.Plain, StateOfBolster);
        // The last coin goes now, which leaves 0 for Bolster.
        OpenFor(Other);
        app.Click("PassCoins/Window/All");
        app.Click("PassCoins/Window/Give");
        Assert.Equal(PlateState.Dear, StateOfBolster);   // it costs a coin
    }

    static PlateState StateOfBolster => OnMat(TopActionType.Bolster).gainActionButton[0].State;

    [Fact]
    public void Nobody_gives_coins_that_were_spent_meanwhile()
    {
        Begin();
        (Person.Coins, Other.Coins) = (7, 1);
        OpenFor(Other);
        app.Click("PassCoins/Window/All");
        // The 7 chosen before are no longer there: nothing moves, not even the 2, and the window
        // stays open until the turn passes.
        Person.Coins = 2;
        app.Click("PassCoins/Window/Give");
        Assert.Equal((2, 1), (Person.Coins, Other.Coins));
        Assert.True(IsOpen);
        Hub.NextTurn();
        Assert.False(IsOpen);
    }

    [Fact]
    public void On_a_phone_the_receiver_is_chosen_first()
    {
        Begin(phone: true);
        (Person.Coins, Other.Coins) = (7, 1);
        Hub.playersFactions.passCoinsPresenter!.Show();
        app.Run(0.3f);
        app.Click($"Players/{Other.matFaction.faction}");
        app.Run(0.3f);
        app.Click("PassCoins/More/All");
        app.Click("PassCoins/Button");
        Assert.Equal((0, 8), (Person.Coins, Other.Coins));
    }
}
