/*
 * An encounter card is followed here through its whole life: turning it, paying or failing to pay,
 * putting it aside, giving it up, and saving, loading or leaving in between. Meet starts the
 * tests: it makes the match, sets coins and popularity to known values, notes the camera, brings
 * the character to an unused encounter and swaps the drawn card for a known one. The tests then
 * work the card by clicks and keys and compare the rules, the popup, the darkness over the map and
 * the camera with what should remain.
 */
using Common.GameSaves;
using static Velmor.Tests.Cards.PersonsTurn;

namespace Velmor.Tests.Cards;

public sealed class EncounterTests : IDisposable
{
    // Costs nothing and gives 2 coins and 1 popularity; 3 coins for an upgrade; 2 popularity for oil and food.
    const int Card = 29, Free = 0, Dear = 1;

    PersonsTurn turn = null!;
    TestApp app => turn.App;

    public void Dispose() => turn.Dispose();

    static GameHex Place => Person.character.position!;
    static SceneObject Popup => Hub.encounterCardPresenter.Object;

    /// <summary>
    /// The camera as it was before the encounter, set by Meet, so that a test can tell whether the
    /// view moved and came back.
    /// </summary>
    Vector3 standBefore;

    /// <summary>The person's character has just come to an encounter and drawn this card.</summary>
    void Meet(Faction faction = Faction.Varuza, bool phone = false, int card = Card)
    {
        // The match has to stand before the person's values can be set, and the camera is noted
        // before Arrive, which moves it to show the place.
        turn = new(faction, phone);
        Person.Coins = 2;
        Person.Popularity = 5;
        standBefore = CameraControler.Instance.Serialize();
        turn.Arrive(Rules.gameBoard.hexMap.Cast<GameHex>().First(hex => hex is { hasEncounter: true, encounterUsed: false }));
        Assert.True(Popup.ActiveInHierarchy);
        // The drawn card depends on the deck, so a known one takes its place and the presenter is
        // told to show its options.
        Rules.LastEncounterCard = new EncounterCard(card, Rules);
        Rules.LastEncounterCard.SetPlayer(Person);
        Hub.encounterCardPresenter.SetOptions(Rules.LastEncounterCard);
        app.Run(0.5f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_option_that_can_be_paid_ends_the_encounter_and_takes_its_sign_off_the_board(bool phone)
    {
        Meet(phone: phone);
        GameHexPresenter hex = Hub.GetGameHexPresenter(Place);
        // Coins cannot be passed while the card is open; the block is lifted when the encounter
        // ends.
        Assert.True(Hub.playersFactions.blockPassCoins);
        app.Click("Encounter/Frame/Card/Sheet/Back");
        app.Run(2);
        Assert.NotEqual(standBefore, CameraControler.Instance.Serialize());   // the place is seen beside the card

        // Costs 3 coins where the person has only 2, so the card stays open and nothing is taken.
        app.Click("Encounter/Frame/Card/Sheet/Face/Option2");
        Assert.True(Popup.ActiveInHierarchy);
        Assert.Equal((2, 5), (Person.Coins, Person.Popularity));
        // Even a direct request to enable the button has to be refused while the card is open.
        Hub.EndTurnButtonEnable();
        Assert.False(Hub.endTurnButton.Interactable);   // the encounter would be lost

        // 2 + 2 = 4 coins and 5 + 1 = 6 popularity.
        app.Click("Encounter/Frame/Card/Sheet/Face/Option1");
        Assert.Equal((4, 6), (Person.Coins, Person.Popularity));
        Assert.False(Popup.ActiveInHierarchy);
        Assert.True(Place.encounterTaken);
        Assert.Null(Rules.LastEncounterCard);
        Assert.False(Hub.playersFactions.blockPassCoins);
        Assert.True(Hub.endTurnButton.Interactable);
        app.Run(2);
        Assert.False(hex.encounter!.Transform.GetChild(0).Object.ActiveInHierarchy);
        Assert.False(MapDarkness.Instance.pools.IsActive);
        // A distance of up to 0.05 still counts as the old view.
        Assert.Equal(0, Vector3.Distance(standBefore, CameraControler.Instance.Serialize()), 0.05f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_clicks_at_once_turn_the_card_and_take_nothing(bool phone)
    {
        Meet(phone: phone);
        // Taken while the card still shows its back, so the same point is clicked before and after
        // the turn. The second click must not count as a choice; the third, half a second later,
        // does.
        Vector2 place = TestApp.CentreOf(app.Find("Encounter/Frame/Card/Sheet").Find("Face/Option1")!);
        app.Click(place);
        app.Click(place);
        Assert.Equal((2, 5), (Person.Coins, Person.Popularity));
        app.Run(0.5f);
        app.Click(place);
        Assert.Equal((4, 6), (Person.Coins, Person.Popularity));
    }

    [Theory]
    [InlineData(false, 1280, 720)]
    [InlineData(true, 1280, 720)]
    [InlineData(true, 1280, 590)]
    public void Every_encounter_is_seen_beside_its_card(bool phone, int width, int height)
    {
        Meet(phone: phone);
        Display.Size = new(width, height);
        foreach (GameHex place in Rules.gameBoard.hexMap.Cast<GameHex>().Where(hex => hex is { hasEncounter: true, encounterUsed: false }).ToList())
        {
            // Hidden first, so that SetOptions has to open the card afresh and aim the camera at
            // the new place.
            Popup.SetActive(false);
            Person.character.position = place;
            Hub.encounterCardPresenter.SetOptions(Rules.LastEncounterCard!);
            app.Run(1.5f);
            Vector3[] card = app.Find("Encounter/Frame/Card").Rect.GetWorldCorners();
            Vector2 seen = TestApp.PixelOf(VectorUtils.Vector2To3D(Hub.GetGameHexPresenter(place).GetWorldPosition()));
            // Corner 0 holds the left edge of the card and corner 2 the right one. The place has
            // to lie between an edge of the window and the card, so a place behind the card or
            // outside the window fails.
            bool isBeside = seen.X > 0 && seen.X < card[0].X || seen.X > card[2].X && seen.X < width;
            Assert.True(isBeside, $"{place.posX} {place.posY} is at {seen}, the card from {card[0]} to {card[2]}");
            Assert.InRange(seen.Y, 0, height);
        }
    }

    [Fact]
    public void The_faction_that_meanders_takes_a_second_option_of_the_same_card()
    {
        Meet(Faction.Dezevez);
        app.Click("Encounter/Frame/Card/Sheet/Back");
        app.Run(0.5f);
        app.Click("Encounter/Frame/Card/Sheet/Face/Option1");
        app.Run(1);
        // 2 + 2 = 4 coins; the encounter stays open for a second option, so the hex is not marked
        // as taken yet.
        Assert.Equal(4, Person.Coins);
        Assert.True(Popup.ActiveInHierarchy);
        Assert.False(Place.encounterTaken);

        app.Click("Encounter/Frame/Card/Sheet/Face/Option1");   // has been taken
        Assert.Equal(4, Person.Coins);
        app.KeyPress(Key.D2);
        // The key stands for the second option: 4 - 3 = 1 coin is left, whereas the spent first
        // option changed nothing when clicked again.
        Assert.Equal(1, Person.Coins);
        app.Run(1);
        Assert.IsType<GainUpgrade>(Rules.actionManager.lastSelectedGainAction);
        Person.downActionFinished = true;   // the move of a factory card led here
        HumanInputHandler.Instance.EndStepByKey();
        app.Run(0.5f);
        app.Click("EndActionWarning/Content/Answers/Yes");
        Assert.False(Popup.ActiveInHierarchy);
        Assert.True(Place.encounterTaken);
        Assert.True(Person.IsHuman);   // the turn goes on
    }

    [Fact]
    public void The_last_star_ends_the_encounter_before_a_second_option()
    {
        Meet(Faction.Dezevez);
        // The option's single point reaches the maximum and brings the sixth star, which ends the
        // match although this faction could take another option.
        Person.Popularity = Player.MaxPopularity - 1;
        foreach (StarType star in (StarType[])[StarType.Mechs, StarType.Upgrades, StarType.Workers, StarType.Power, StarType.Structures])
            Person.stars[star] = 1;
        app.Click("Encounter/Frame/Card/Sheet/Back");
        app.Run(0.5f);
        app.Click("Encounter/Frame/Card/Sheet/Face/Option1");
        Assert.True(Hub.endGameSequencePresenter.playedSequence);
        Assert.Null(Rules.LastEncounterCard);
    }

    [Fact]
    public void The_card_can_be_put_aside_and_given_up()
    {
        Meet();
        app.Click("Encounter/Frame/Card/Sheet/Back/Hint");   // the words below the card will do
        app.Run(0.5f);
        app.Click("Encounter/Frame/Card/Sheet/Face/Minimize");
        app.Run(1);
        // The darkness over the map goes away with the card that is put aside, and the slip brings
        // the card back.
        Assert.False(MapDarkness.Instance.pools.IsActive);
        app.Click("Slips/Encounter/Button");
        app.Run(1);
        app.Click("Encounter/Frame/Card/Sheet/Face/Minimize");
        app.Run(1);
        app.Click("Encounter/Frame/Card/Maximize");
        app.Run(1);

        app.Click("Encounter/Frame/Card/Sheet/Face/Close");
        app.Run(0.1f);
        // A "no" has to leave the card open, so the same way is walked a second time with "yes".
        app.Click("EndEncounter/Content/Answers/No");
        app.Run(0.1f);
        Assert.True(Popup.ActiveInHierarchy);
        app.Click("Encounter/Frame/Card/Sheet/Face/Close");
        app.Run(0.1f);
        app.Click("EndEncounter/Content/Answers/Yes");
        Assert.False(Popup.ActiveInHierarchy);
        Assert.True(Place.encounterTaken);
        Assert.Equal((2, 5), (Person.Coins, Person.Popularity));
        // The newest undo state already knows that the encounter is over.
        Assert.Equal(GameController.Game.SaveToString(), Hub.undoController.NewestState);   // what comes next is taken back without it
    }

    [Fact]
    public void Who_gives_an_option_up_before_it_is_paid_is_asked_for_nothing_more()
    {
        Meet(card: 38);
        // Two different goods lie on a worker's hex, so the option can be paid and the payment is
        // really asked for before it is given up.
        GameHex field = Person.matPlayer.workers[0].position!;
        field.resources[ResourceType.oil] = field.resources[ResourceType.metal] = 1;
        app.Click("Encounter/Frame/Card/Sheet/Back");
        app.Run(0.5f);
        app.Click("Encounter/Frame/Card/Sheet/Face/Option2");
        app.Run(0.5f);
        Assert.IsType<PayResourcePresenter>(HumanInputHandler.Instance.GetSelectedPresenter());
        app.Click("Encounter/Frame/Card/Maximize");
        app.Run(1);
        app.Click("Encounter/Frame/Card/Sheet/Face/Close");
        app.Run(0.1f);
        app.Click("EndEncounter/Content/Answers/Yes");
        Assert.Null(HumanInputHandler.Instance.GetSelectedPresenter());
        Assert.False(Rules.actionManager.SectionActionSelected());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_that_was_left_in_an_encounter_shows_its_place_beside_the_card_again(bool phone)
    {
        Meet(phone: phone);
        app.Run(1);
        // Noted only after the camera has had a second to reach the place, as the view after
        // loading is compared with it.
        Vector3 view = CameraControler.Instance.Serialize();
        Hub.SaveGame();
        Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
        app.Run(3);
        Assert.True(Popup.ActiveInHierarchy);
        Assert.Equal(0, Vector3.Distance(view, CameraControler.Instance.Serialize()), 0.05f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Loading_or_leaving_in_the_middle_of_an_encounter_leaves_nothing_behind(bool leave)
    {
        Meet();
        app.Click("Encounter/Frame/Card/Sheet/Back");
        app.Run(0.5f);
        // With Meet's 2 coins the option at 3 would be refused and no upgrade would be waiting.
        Person.Coins = 5;
        app.Click("Encounter/Frame/Card/Sheet/Face/Option2");   // waits for the choice of an upgrade
        app.Run(0.3f);
        if (leave)
        {
            Hub.ExitGame();
            app.RunUntil(() => Scenes.FindFirst<MainMenu>() != null);
            return;
        }
        // The test saves nothing during the encounter, and the automatic save brings back a match
        // in which no encounter is open or taken.
        Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
        app.RunUntil(() => !Hub.GameIsLoaded);
        app.Run(1);
        Assert.False(Popup.ActiveInHierarchy);
        Assert.False(MapDarkness.Instance.pools.IsActive);
        Assert.Null(Rules.LastEncounterCard);
        Assert.DoesNotContain(Rules.gameBoard.hexMap.Cast<GameHex>(), hex => hex is { encounterTaken: true });
    }
}
