/*
 * An encounter option that costs goods is followed here from the choice on the card to its end,
 * once paid and once given up. Choose sets up the match, puts the goods on the hex and takes the
 * second option, so it has to run before anything else uses the turn. The tests then either pay by
 * clicks on the hex and deploy the mech, or end the step and confirm the warning.
 */
using Velmor.GameLogic.Actions;
using static Velmor.Tests.Cards.PersonsTurn;

namespace Velmor.Tests.Cards;

public sealed class EncounterPaymentTests : IDisposable
{
    // Two different goods for a mech.
    const int Card = 38;

    PersonsTurn turn = null!;

    public void Dispose() => turn.Dispose();

    /// <summary>
    /// Read anew at each use from the current player's character, so it means the encounter hex
    /// only after Choose has moved him there.
    /// </summary>
    static GameHex Place => Person.character.position!;

    void Choose(bool phone)
    {
        turn = new(Faction.Vuveve, phone);
        GameHex hex = Rules.gameBoard.hexMap.Cast<GameHex>().First(hex => hex is { hasEncounter: true, encounterUsed: false });
        turn.Arrive(hex);
        hex.UpdateOwnership();
        // One oil and one wood, 2 goods in all, are just what the option costs; paying leaves a
        // sum of 0.
        foreach (ResourceType kind in (ResourceType[])[ResourceType.oil, ResourceType.wood]) hex.resources[kind] = 1;
        Hub.gameBoardPresenter.UpdateStaticObjects();
        Rules.LastEncounterCard = new EncounterCard(Card, Rules);
        Rules.LastEncounterCard.SetPlayer(Person);
        Hub.encounterCardPresenter.SetOptions(Rules.LastEncounterCard);
        turn.App.Run(0.5f);
        turn.App.Click("Encounter/Frame/Card/Sheet/Back");
        turn.App.Run(0.5f);
        turn.App.Click("Encounter/Frame/Card/Sheet/Face/Option2");
        turn.App.Run(1.5f);
    }

    void ClickOnPlace()
    {
        Vector2 place = Hub.GetGameHexPresenter(Place).GetWorldPosition();
        turn.App.Click(TestApp.PixelOf(new(place.X, 0, place.Y)));
        turn.App.Run(0.5f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Goods_from_the_board_pay_for_a_mech_on_the_hex_of_the_encounter(bool phone)
    {
        Choose(phone);
        // The order differs: on the desktop the kind is picked and then the hex, on the phone the
        // hex is clicked before a kind can be picked for it.
        if (!phone) turn.App.Click("Kinds/Oil");
        ClickOnPlace();
        if (phone)
        {
            turn.App.Click("Kinds/Oil");
            turn.App.Run(0.3f);
            ClickOnPlace();
        }
        else
        {
            turn.App.Click("Kinds/Wood");
            ClickOnPlace();
        }
        Assert.Equal(0, Place.resources.Values.Sum());
        var deploy = Assert.IsType<DeployPresenter>(HumanInputHandler.Instance.GetSelectedPresenter());
        deploy.OnMechSelected(3);
        turn.App.Run(1);
        ClickOnPlace();
        // Comparing whole lists also proves that there is just one mech.
        Assert.Equal([Place], Person.matFaction.mechs.Select(mech => mech.position));
        Assert.True(Place.encounterTaken);
        turn.App.Run(1);
        Assert.Empty(Match.BoardAgreement.Differences());
    }

    [Fact]
    public void Who_does_not_pay_leaves_the_encounter()
    {
        Choose(phone: false);
        HumanInputHandler.Instance.AskToEnd();
        Assert.Equal("This encounter will not come back. Give it up?", turn.App.TextOf("EndActionWarning/Content/SecondLine"));
        turn.App.Run(1);
        turn.App.Click("EndActionWarning/Content/Answers/Yes");
        turn.App.Run(1);
        Assert.Null(HumanInputHandler.Instance.GetSelectedPresenter());
        // Both goods are still there, yet the encounter is used up.
        Assert.Equal((2, true), (Place.resources.Values.Sum(), Place.encounterTaken));
        Assert.False(Hub.encounterCardPresenter.Object.ActiveInHierarchy);
        Assert.True(Hub.endTurnButton.Interactable);
    }
}
