/*
 * Drives one turn against a bot through clicks and keys: a mech is moved onto land where the bot's
 * character stands, the move is ended, and the battle that follows is played out. MoveToOpponent
 * arranges the board and makes the move; MoveAndFight calls it, confirms the end of the move and
 * answers the battle's questions until the stage is CombatResovled. The tests then check camera,
 * undo, factory cards, encounter and turn state. MoveToOpponent also stores viewBefore, so it has
 * to run before a test compares the camera with it.
 */
using System.Text.RegularExpressions;
using Velmor.Tests.ActionInput;

namespace Velmor.Tests.Combat;

/// <summary>A turn with a battle in it, from the click on the mat to the end of the turn.</summary>
public sealed class BattleTurnTests : InputTest
{
    Vector3 viewBefore;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_move_leads_into_battle_and_the_turn_goes_on_after_it(bool phone)
    {
        MoveAndFight(phone);
        BattleAtScreen.AssertClean();
        AssertNothingLeftOpen();
        Assert.True(Person.topActionFinished);
        app.RunUntil(() => ShowEnemyMoves.Instance.AllAnimationsFinished());   // the loser is still on the way home
        app.Run(1.5f);
        Assert.Equal(0, Vector3.Distance(viewBefore, CameraControler.Instance.Serialize()), 0.05f);
        Assert.False(Hub.turnInfoPanel.Object.ActiveSelf);   // it is still the same turn
        Assert.True(Hub.endTurnButton.Interactable);
        // A mat without a UiGroup counts as fully opaque, so only a group left faded fails here.
        Assert.Equal(1, Hub.matPlayer.Object.Get<UiGroup>()?.Alpha ?? 1);
        Hub.NextTurn();
        app.RunUntil(() => Match.TurnCount == 1 && Match.PlayerCurrent == Person, 60);
        app.Run(3);
        Assert.True(Hub.turnInfoPanel.WaitsForKey);
    }

    [Fact]
    public void The_key_that_ends_turns_ends_a_move_that_led_into_a_battle()
    {
        // Return and Space take the place of the two clicks in MoveAndFight, the one on the move's
        // button and the one on Yes in the warning.
        GameHex land = MoveToOpponent(phone: false);
        app.KeyPress(Key.Return);
        app.Run(1);
        app.KeyPress(Key.Space);
        app.Run(1.5f);
        Assert.Same(land, Match.combatManager.selectedBattlefield);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_follows_a_battle_is_taken_back_without_it_and_the_battle_with_its_move(bool phone)
    {
        MoveAndFight(phone);
        // Set only after the fight, because MoveAndFight expects the undo button to be dead during
        // the battle; the controller then has to be told of the new type.
        Match.UndoType = UndoTypes.Unlimited;
        Hub.undoController.UpdateUndoType();
        string afterBattle = StateOfMatch();
        // Any change will do here: the extra coin makes the state differ from afterBattle, and
        // pushing it makes it a step of its own. The first undo removes just the coin, the second
        // skips over the battle to before the section was chosen.
        Person.Coins++;
        Hub.undoController.PushToStack();
        app.Click("Undo");
        app.Run(2);
        Assert.Equal(afterBattle, StateOfMatch());
        Assert.False(Match.combatManager.IsPlayerInCombat());
        app.Click("Undo");
        app.Run(2);
        Assert.False(Person.PlayerMatSectionSelected() || Match.combatManager.IsPlayerInCombat());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_step_takes_back_a_battle_after_which_factory_cards_are_offered(bool phone)
    {
        MoveAndFight(phone, whenItBegins: static () =>
        {
            Person.character.position = Match.gameBoard.factory;
            Match.actionManager.SetActionProxy(Hub.matPlayer);   // which opens the cards when the move is over
        });
        Assert.True(Match.FactoryCardsShown);
        app.Click("Undo");
        app.Run(2);
        Assert.False(Person.PlayerMatSectionSelected());
    }

    /// <summary>The losers walk home behind the card, but the camera does not follow them.</summary>
    [Fact]
    public void An_encounter_that_waits_behind_a_battle_is_seen_beside_its_card()
    {
        GameHex place = null!;
        MoveAndFight(phone: false, whenItIsOver: () =>
        {
            place = Match.gameBoard.hexMap.Cast<GameHex>().Where(hex => hex is { hasEncounter: true }).MaxBy(hex => PixelOf(hex).X)!;
            Person.character.position = place;
            Hub.UpdateStats(true, true);
            ShowEnemyMoves.Instance.CamToBaseOnTurnStart(Faction.Rovuzu);   // such as a card that the loser gets
        });
        Assert.True(Hub.encounterCardPresenter.IsBeingChosen);
        app.RunUntil(() => ShowEnemyMoves.Instance.AllAnimationsFinished());
        app.Run(2);
        // Corner 2 is the upper right one, so the hex must lie right of the card and leave a tenth
        // of the display free: on a width of 1000 it may be at 900 at most.
        Assert.InRange(PixelOf(place).X, app.Find("Encounter/Frame/Card").Rect.GetWorldCorners()[2].X, Display.Width * 0.9f);
    }

    /// <summary>Pieces that have left the battlefield still turn on their way.</summary>
    static string StateOfMatch() => Regex.Replace(GameController.Game.SaveToString(), "UnitRotation=\"[^\"]*\"", "");

    /// <summary>The opponent's character stands there, and another move is left.</summary>
    GameHex MoveToOpponent(bool phone)
    {
        Begin(phone);
        var mech = new Mech(Match, Person, 1) { position = Farm };
        Person.matFaction.mechs.Add(mech);
        // The mech was added to the model only; the board has to be updated before
        // GetUnitPresenter can find something to click.
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        Take(TopActionType.MoveGain);
        app.Run(0.5f);

        // The farthest land from the mat belongs to the opponent's character.
        app.Click(TestApp.PixelOf(GameController.GetUnitPresenter(mech)!.Transform.Position + new Vector3(0, 0.3f, 0)));
        // The mech's own hex is left out, so that the click below is a real move.
        GameHex land = Match.moveManager.possibleMoves.Keys.Where(hex => hex != mech.position).MaxBy(hex => PixelOf(hex).Y)!;
        Player bot = Match.players.Single(player => !player.IsHuman);
        (bot.character.position, land.Owner) = (land, bot);
        // Character and owner were changed directly in the model, so the board is brought up to
        // date before the land is clicked.
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        app.Run(0.5f);
        app.Click(PixelOf(land));
        app.Run(1);
        Assert.Same(land, mech.position);
        viewBefore = CameraControler.Instance.Serialize();
        return land;
    }

    /// <summary>
    /// Runs whenItBegins once the battlefield is selected and before any question is answered, and
    /// whenItIsOver as soon as the stage is CombatResovled, before the last two seconds let the
    /// screen settle. A test that needs a special position sets it up in one of these two gaps.
    /// </summary>
    void MoveAndFight(bool phone, Action? whenItBegins = null, Action? whenItIsOver = null)
    {
        GameHex land = MoveToOpponent(phone);
        app.Click("Slips/Move/Button");
        app.Click("EndActionWarning/Content/Answers/Yes");
        app.Run(1.5f);
        Assert.Same(land, Match.combatManager.selectedBattlefield);
        Assert.False(Hub.undoController.undoButton.Interactable);

        whenItBegins?.Invoke();
        var screen = new BattleAtScreen(app);
        // A fixed seed gives the same sequence of random numbers on each run.
        var chance = new Random(2);
        app.RunUntil(() =>
        {
            screen.AnswerWhatIsAsked(chance);
            return Match.combatManager.stage == CombatStage.CombatResovled;
        }, 60);
        whenItIsOver?.Invoke();
        app.Run(2);
    }

    static Vector2 PixelOf(GameHex hex)
    {
        Vector2 place = Hub.GetGameHexPresenter(hex).GetWorldPosition();
        // The presenter's position is flat, so its Y becomes the depth on the board at height
        // zero: (3, 5) turns into (3, 0, 5).
        return TestApp.PixelOf(new(place.X, 0, place.Y));
    }
}
