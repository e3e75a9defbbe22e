/*
 * Encounters are played here on a live match, mostly by clicks on the screen, and checked for what
 * the player may do before, during and after the card. A shared helper puts the character next to
 * an encounter village, starts the mat's move action and clicks the way there; one test moves by a
 * factory card instead. The tests call Begin before they touch Match, Person or Hub. Where a
 * certain card matters, it replaces the drawn one in Match.LastEncounterCard, gets its player and
 * is then handed to the presenter, in that order.
 */
using Common.GameSaves;
using Velmor.Tests.ActionInput;
using Velmor.Tests.Combat;

namespace Velmor.Tests.Cards;

/// <summary>The character walks onto an encounter, and every option that there is gets chosen.</summary>
public sealed class EncounterOptionTests : InputTest
{
    /// <summary>
    /// Ids from 1 up to and including this number are tried below, so a card with a higher id would
    /// go untested.
    /// </summary>
    const int Cards = 41;

    static SceneObject Popup => Hub.encounterCardPresenter.Object;

    /// <summary>
    /// The presenter gives a flat position, whose Y is the depth of the board: (2, 5) becomes the
    /// world point (2, 0, 5) at height 0.
    /// </summary>
    static Vector2 PixelOf(GameHex hex)
    {
        Vector2 place = Hub.GetGameHexPresenter(hex).GetWorldPosition();
        return TestApp.PixelOf(new(place.X, 0, place.Y));
    }

    /// <summary>Has the person walk from a neighbouring hex.</summary>
    /// <param name="defender">stands there already</param>
    GameHex WalkToEncounter(Player? defender = null)
    {
        // X has to lie strictly between -8 and 4. First throws when no encounter village lies in
        // that strip.
        GameHex target = Match.gameBoard.hexMap.OfType<GameHex>().First(hex => hex is { hasEncounter: true, hexType: HexType.village }
            && Hub.GetGameHexPresenter(hex).GetWorldPosition() is { X: < 4 and > -8 });
        // The start may be neither lake nor capital nor owned by anyone.
        Person.character.position = target.GetNeighboursAll().First(hex => hex.hexType is not (HexType.lake or HexType.capital) && hex.Owner == null);
        // Position and ownership are both set before UpdateBoard, so the board is refreshed with
        // the defender already in place.
        if (defender != null) (defender.character.position, target.Owner) = (target, defender);
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        CameraControler.Instance.Load(CameraAim.At([Hub.GetGameHexPresenter(target).GetWorldPosition()], 0.3f, forOwnTurn: true));
        // The range stops short of the factory section, so the move action comes from one of the
        // mat's own sections.
        int section = Enumerable.Range(0, MatPlayer.FactorySection)
            .First(id => Person.matPlayer.GetPlayerMatSection(id)!.ActionTop!.Type == TopActionType.MoveGain);
        Match.ChooseSection(section);
        Match.actionManager.SetSectionAction(Person.matPlayer.GetPlayerMatSection(section)!.ActionTop!, Hub.matPlayer, 0);
        app.Run(0.5f);
        app.Click(TestApp.PixelOf(GameController.GetUnitPresenter(Person.character)!.Transform.Position + new Vector3(0, 0.3f, 0)));
        app.Run(1);   // on phones the board makes room for all goals
        app.Click(PixelOf(target));
        app.Run(1.5f);
        // A walk that fails shows up here and not as a puzzling failure later in the calling test.
        Assert.Equal(target, Person.character.position);
        app.Click("Slips/Move/Button");   // the other moves are not needed
        if (YesNoDialog.IsAnyShown) app.Click("Content/Answers/Yes");
        app.Run(0.5f);
        return target;
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void With_the_card_in_view_the_turn_cannot_be_ended_or_taken_back(bool phone, bool isDefended)
    {
        Begin(phone);
        Player bot = Match.players.Single(player => !player.IsHuman);
        (Person.Power, bot.Power) = (16, 0);
        // With power 0 against 16 and no combat cards the bot has nothing to put into the battle
        // of the defended cases.
        bot.combatCards.Clear();
        WalkToEncounter(isDefended ? bot : null);
        var screen = new BattleAtScreen(app);
        var chance = new Random(1);
        // Each round answers what the battle asks, until the card is in view. The fixed seed of
        // Random keeps the answers the same from run to run.
        app.RunUntil(() =>
        {
            screen.AnswerWhatIsAsked(chance);
            return Popup.ActiveInHierarchy;
        }, 60);
        app.Run(2);
        // The negated "or" demands that both buttons are off; one that still works fails the test.
        Assert.False(Hub.endTurnButton.Interactable || Hub.undoController.undoButton.Interactable);
        if (!phone) return;
        app.Click("YourMat");   // it comes up where the card lay
        app.Run(2);
        Assert.All(Hub.matPlayer.matSection, section => Assert.True(TestApp.IsInFront(section.Object, TestApp.CentreOf(section.Object))));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_ends_the_turn_on_the_way_to_an_encounter_still_gets_its_card(bool phone)
    {
        Begin(phone);
        Person.objectiveCards.Clear();
        GameHex target = Match.gameBoard.hexMap.OfType<GameHex>().First(hex => hex is { hasEncounter: true, hexType: HexType.village });
        Person.character.position = target.GetNeighboursAll().First(hex => hex.hexType is not (HexType.lake or HexType.capital) && hex.Owner == null);
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        // The card goes to the mat of the rules first and is then shown by the hub, before its
        // section is selected. Setting topActionFinished by hand skips its top action, so the
        // bottom action can start at once.
        var factoryCard = new FactoryCard(1, Match);
        factoryCard.SetPlayer(Person);
        Person.matPlayer.AddFactoryCard(factoryCard);
        Hub.AddFactoryCard();
        Hub.matPlayer.MatPlayerSectionSelected(MatPlayer.FactorySection);
        Person.topActionFinished = true;
        Hub.matPlayer.StartBottomAction();
        app.Run(0.5f);

        // Nothing runs between the move and the end dialog, so the end is asked for while the
        // character is still under way.
        Match.moveManager.SelectUnit(Person.character);
        Match.moveManager.MoveSelectedUnit(target, null, null);
        Scenes.FindFirst<EndActionController>()!.ShowEndActionDialog();
        app.Run(1);
        Assert.Same(Person, Match.PlayerCurrent);
        Assert.True(Popup.ActiveInHierarchy);
    }

    [Fact]
    public void Whoever_takes_the_end_back_into_an_encounter_and_leaves_can_resume_the_match()
    {
        Begin();
        foreach (StarType star in (StarType[])[StarType.Mechs, StarType.Upgrades, StarType.Workers, StarType.Power, StarType.Structures])
            Person.stars[star] = 1;
        // One point short of 18: the option's 1 popularity makes 17 + 1 = 18 and adds the sixth
        // star to the five set above.
        Person.Popularity = 17;
        WalkToEncounter();
        Match.LastEncounterCard = new EncounterCard(29, Match);   // its first option brings the popularity for the sixth star
        Match.LastEncounterCard.SetPlayer(Person);
        Hub.encounterCardPresenter.SetOptions(Match.LastEncounterCard);
        Hub.encounterCardPresenter.RevealAnimation();
        app.Run(0.5f);
        app.Click("Encounter/Frame/Card/Sheet/Face/Option1");
        app.RunUntil(() => Hub.endGameSequencePresenter.playedSequence);
        // The automatic save is gone once the match has ended. Taking the end back has to bring a
        // valid one again, which the last assertion checks.
        Assert.False(GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE));
        app.Run(2);
        app.Click("EndGame/Skip");
        app.Run(6);
        app.Click(Hub.undoController.undoButton.Object);
        app.RunUntil(() => !Hub.GameIsLoaded);
        Assert.True(GameSavesManager.IsSaveSlotValid(GameSavesManager.GetAutomaticSaveSlotId()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_option_can_be_taken_and_ended_early(bool phone)
    {
        Begin(phone);
        GameHex place = WalkToEncounter();
        Assert.True(Popup.ActiveInHierarchy);
        // 41 cards with 3 options make 123 rounds on one match, and coins and popularity are set
        // anew in each, so no round depends on what an earlier one spent.
        for (int card = 1; card <= Cards; card++)
            for (int option = 0; option < 3; option++)
            {
                (Person.Coins, Person.Popularity) = (20, 18);
                // The card is still open when the option before could not be paid. Otherwise the
                // hex is made fresh again, as CheckEncounter is to open it once more.
                if (!Popup.ActiveInHierarchy)
                {
                    place.encounterTaken = place.encounterUsed = false;
                    Match.CheckEncounter(true);
                }
                Match.LastEncounterCard = new EncounterCard(card, Match);
                Match.LastEncounterCard.SetPlayer(Person);
                Hub.encounterCardPresenter.SetOptions(Match.LastEncounterCard);
                // Asked before the click, because taking the option changes the coins and
                // popularity that the answer depends on.
                bool canPay = Match.CanPlayerDoEncounter(option);
                Hub.encounterCardPresenter.RevealAnimation();
                app.Run(0.3f);
                app.Click($"Encounter/Frame/Card/Sheet/Face/Option{option + 1}");
                if (YesNoDialog.IsAnyShown) app.Click("EndEncounter/Content/Answers/Yes");   // more popularity than there can be
                // An option that is too dear leaves the card pending with a negative action id.
                // After one that can be paid, either the card is gone or an action with an id from
                // 0 up is running.
                Assert.Equal(!canPay, Match.LastEncounterCard is { } pending && pending.GetCurrentActionId() < 0);
                if (!canPay) continue;
                for (int steps = 0; Asking is { } asking; steps++)
                {
                    // Steps 0 to 9 pass, so ten questions may be ended early; an eleventh fails
                    // and names the card and option.
                    Assert.True(steps < 10, $"Card {card}, option {option + 1} asks for ever: {asking}");
                    app.Run(0.1f);
                    asking.OnEndActionConfirmClicked();
                }
                Assert.False(Popup.ActiveInHierarchy, $"Card {card}, option {option + 1} stays open");
                Assert.True(place.encounterTaken);
            }
        AssertNothingLeftOpen();
        Assert.True(Hub.endTurnButton.Interactable);
    }
}
