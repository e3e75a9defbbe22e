/*
 * Claiming objective cards is tested here: when the button works, what it says, and what happens
 * to the popup and the turn afterwards. Hold gives the person a known card, so its condition can
 * be met by setting coins. A claim waits for a running action or encounter to end, and the
 * objective of another player offers none.
 */
using static Velmor.Tests.Cards.PersonsTurn;

namespace Velmor.Tests.Cards;

public sealed class ObjectiveCardTests : IDisposable
{
    PersonsTurn turn = null!;

    public void Dispose() => turn.Dispose();

    static SceneObject Popup => Hub.objectiveCardPresenter.Object;

    /// <summary>
    /// Replaces whatever card lay at that index, which has to exist already, and gives the new one
    /// its player.
    /// </summary>
    static ObjectiveCard Hold(int index, int card)
    {
        var held = new ObjectiveCard(Rules, card);
        held.SetPlayer(Person);
        return Person.objectiveCards[index] = held;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_claimed_objective_gets_its_seal_and_the_turn_goes_on(bool phone)
    {
        const int TwentyCoins = 12;
        turn = new(phone: phone);
        Hold(0, TwentyCoins);
        Rules.ChooseSection(0);
        Hub.ShowObjectiveCurrentPlayer(0);
        turn.App.Click("Objective/Card/Sheet/Claim");   // not yet
        Assert.Equal(0, Person.GetNumberOfStars());

        Person.Coins = 20;
        // The condition is met with 20 coins, but a running top action still holds the claim back,
        // and the label says why.
        Person.topActionInProgress = true;
        Hub.ShowObjectiveCurrentPlayer(0);
        Assert.StartsWith("End your action first", turn.App.TextOf("Objective/Card/Sheet/Claim/Label"));
        Person.topActionInProgress = false;
        Hub.ShowObjectiveCurrentPlayer(0);
        turn.App.Run(0.4f);
        // Kept because Person follows the current player and would mean somebody else once the
        // claim has ended the turn.
        Player person = Person;
        turn.App.Click("Objective/Card/Sheet/Claim");
        if (YesNoDialog.IsAnyShown) turn.App.Click("Content/Answers/Yes");
        Assert.Equal(1, person.GetNumberOfStars());
        Assert.True(Popup.ActiveInHierarchy);
        // The popup outlasts the click so the seal can be seen, and closes within this time.
        turn.App.Run(1.5f);
        Assert.False(Popup.ActiveInHierarchy);
        Assert.NotEqual(person, Rules.PlayerCurrent);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_objective_that_ends_the_turn_waits_for_the_end_of_an_encounter(bool phone)
    {
        const int TwentyCoins = 12;
        turn = new(phone: phone);
        Player person = Person;
        Hold(0, TwentyCoins);
        person.Coins = 20;
        turn.Arrive(Rules.gameBoard.hexMap.Cast<GameHex>().First(hex => hex.hasEncounter));
        turn.App.Run(2);
        ObjectiveSheet sheet = Scenes.FindAll<ObjectiveSheet>(includeHidden: true).Single(sheet => sheet.Object.Name == "Objective0");
        Button claim = sheet.Object.Find("Claim")!.Get<Button>()!;
        Assert.Equal((false, "End your action first"), (claim.Interactable, claim.Label!.Text));

        // Closing the encounter frees the claim without another call to show the objective, and
        // the turn is still the person's.
        Hub.encounterCardPresenter.OnXButtonClicked();
        Assert.Equal((true, "Complete & End turn"), (claim.Interactable, claim.Label!.Text));
        Assert.Same(person, Person);
    }

    [Fact]
    public void The_objective_of_another_player_cannot_be_claimed_and_leaves_with_the_turn()
    {
        turn = new();
        Player other = Rules.players.First(player => !player.IsHuman);
        // Completed on purpose, so that only its belonging to another player can keep the button
        // away.
        other.objectiveCards[0].status = ObjectiveCard.ObjectiveStatus.Completed;
        Hub.objectiveCardPresenter.SetCard(other.objectiveCards[0], null);
        turn.App.Frame();
        // A button that is missing and one that is hidden both give null here.
        Assert.Null(Popup.Find("Card/Sheet/Claim") is { ActiveInHierarchy: true } button ? button : null);
        Hub.NextTurn();
        Assert.False(Popup.ActiveInHierarchy);
    }
}
