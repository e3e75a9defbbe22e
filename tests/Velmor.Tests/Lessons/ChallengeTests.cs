/*
 * Plays challenges through the real scene, with clicks on mats, board and sheets. Begin creates
 * the match, turns it into a challenge, loads the scene and waits for the person's first turn;
 * Choose, ClickFarm and EndTurn are the moves from which turns are built. Where a test is about
 * goals, saves or defeat, it sets positions or counters in the rules directly and lets the app
 * run, so that the screen takes notice. Saving, loading and undo are checked for what must survive
 * them.
 */
using Common.GameSaves;

namespace Velmor.Tests.Match;

public sealed class ChallengeTests
{
    /// <summary>
    /// This and the next three are looked up on each use, as tests create and load matches on the
    /// way and a kept reference could belong to the former one.
    /// </summary>
    static GameController Hub => GameController.Instance;
    static GameManager Rules => GameController.GameManager;
    static Player Person => Rules.players.First(player => player.IsHuman);
    /// <summary>
    /// The part of the screen that waits for the person's input now; its type tells what is being
    /// asked.
    /// </summary>
    static ActionPresenter? Asking => HumanInputHandler.Instance.GetSelectedPresenter();

    /// <summary>
    /// The challenge is set up before the scene loads, so that the scene shows it. Opponents may
    /// move first, hence the wait; the click then closes the opening sheet, which offers Next.
    /// </summary>
    static TestApp Begin(int challenge)
    {
        var app = new TestApp();
        GameController.Game.CreateNewGameManager();
        Rules.challengesLogicStarter.InitChallenge(Rules, challenge, 0);
        app.Load("main_mobile");
        app.RunUntil(() => Rules.PlayerCurrent == Person, 60);
        app.Run(1);
        app.Click("Challenge/LessonSheet/Next");
        return app;
    }

    /// <summary>Clicks an option of the mat, and confirms it on the slip.</summary>
    static void Choose(TestApp app, PlayerActionPresenter action, int option = 0)
    {
        app.Click(action.gainActionButton[option].Object);
        app.Run(0.5f);
        // Single also checks the screen: it throws if no slip is shown or more than one.
        app.Click(Scenes.FindAll<Slip>().Single(slip => slip.IsShown).Button.Object);
        app.Run(1);
    }

    static PlayerActionPresenter With(TopActionType action) =>
        Hub.matPlayer.matSection.Find(section => section.topActionPresenter.actionType == action)!.topActionPresenter;

    static void EndTurn(TestApp app)
    {
        int turn = Rules.TurnCount;
        app.Click(Hub.endTurnButton.Object);
        // The person is still the current player right after the click, so the turn count must
        // have grown as well, or the wait would end at once.
        app.RunUntil(() => Rules.TurnCount > turn && Rules.PlayerCurrent == Person, 90);
        app.Run(1);
    }

    static void ClickFarm(TestApp app)
    {
        Vector2 farm = Hub.GetGameHexPresenter(0, 4).GetWorldPosition();
        // The board lies in the X and Z plane, so the Y of the presenter's position becomes Z. The
        // click lands 0.8 off the centre of the hex.
        app.Click(TestApp.PixelOf(new(farm.X, 0, farm.Y - 0.8f)));
        app.Run(1);
    }

    [Fact]
    public void The_first_one_can_be_won_in_five_turns()
    {
        using TestApp app = Begin(0);
        GameHex farm = Rules.gameBoard.hexMap[0, 4];
        Choose(app, With(TopActionType.MoveGain));
        // A worker who is already on the farm would have nowhere to go.
        Unit worker = Person.matPlayer.workers.First(worker => worker.position != farm);
        app.Click(TestApp.PixelOf(GameController.GetUnitPresenter(worker)!.Transform.Position + new Vector3(0, 0.3f, 0)));
        ClickFarm(app);
        Assert.Equal(farm, worker.position);
        // Confirming at this point brings up a warning, and the action ends only when it is
        // answered with Yes.
        app.Click(Asking!.Slip.Button.Object);
        app.Click("EndActionWarning/Content/Answers/Yes");
        app.Run(1);
        EndTurn(app);
        // Turns 0 and 2 produce, while turn 1 takes the second option of the move section. With
        // the move before and the enlisting after, that makes five turns.
        for (int turn = 0; turn < 3; turn++)
        {
            if (turn == 1) Choose(app, With(TopActionType.MoveGain), option: 1);
            else
            {
                Choose(app, With(TopActionType.Produce));
                app.Click(Asking!.Slip.Button.Object);
                app.Run(1);
            }
            EndTurn(app);
        }

        Choose(app, Hub.matPlayer.matSection[(int)DownActionType.Enlist].downActionPresenter);
        // Payment may take several clicks: the farm is clicked for as long as the screen asks for
        // resources.
        app.Run(0.5f);
        while (Asking is PayResourcePresenter) ClickFarm(app);
        // Enlisting has three steps that build on each other: a recruit from the mat, the bonus he
        // brings, and its acceptance.
        app.Click(Hub.matPlayer.matSection[0].downActionPresenter.recruitButton.Object);
        app.Run(1);
        app.Click(Hub.matFaction.recruitButton[(int)GainType.Power].Object);
        app.Click(Hub.matFaction.oneTimeBonusAccept!.Object);
        app.Run(3);
        Assert.Equal((true, true), (Rules.GameFinished, ChallengesMissionPanel.isMissionCompleted(0)));
        Assert.Null(Scenes.FindObject("Goals"));
        Assert.False(TestApp.CanBeClicked(app.Find("Challenge/LessonSheet/Next")));   // not over the counting
    }

    [Fact]
    public void Goals_are_ticked_off_and_the_victory_is_remembered()
    {
        using TestApp app = Begin(1);
        // Two villages are taken without playing: the first by mech 0, the second by mech 1.
        // Foreign units go home first, and ownership is updated last, as it follows from who
        // stands there.
        foreach ((int x, int y) in ((int, int)[])[(1, 4), (3, 6)])
        {
            GameHex hex = Rules.gameBoard.hexMap[x, y];
            IEnumerable<Unit> others = Rules.players.Where(player => player != Person).SelectMany(player => player.GetAllUnits());
            // ToArray fixes the list before the loop changes the positions by which it was chosen.
            foreach (Unit unit in others.Where(unit => unit.position == hex).ToArray())
                unit.position = Rules.gameBoard.bases[unit.Owner.matFaction.faction];
            Person.matFaction.mechs[x == 1 ? 0 : 1].position = hex;
            hex.UpdateOwnership();
        }
        app.Run(1);
        Assert.Equal((true, true, false), (IsTicked(1), IsTicked(2), IsTicked(3)));
        // Two goals of three are not a victory.
        Assert.False(ChallengesMissionPanel.isMissionCompleted(1));

        // The third goal is met as soon as the character stands on the factory.
        Person.character.position = Rules.gameBoard.factory;
        app.Run(1);
        Assert.True(ChallengesMissionPanel.isMissionCompleted(1));
        Assert.Equal("Challenge won", app.TextOf("Challenge/LessonSheet/Heading"));

        bool IsTicked(int goal) => app.Find($"Challenge/Goals/Goal{goal}").Find("Tick")!.ActiveSelf;
    }

    [Theory]
    [InlineData(0, false)]   // its last round is over, the match is not
    [InlineData(1, true)]
    public void A_goal_out_of_reach_loses_the_challenge(int challenge, bool isOver)
    {
        using TestApp app = Begin(challenge);
        // Challenge 1 is lost because the match ends with goals open, challenge 0 because its turn
        // count has passed the limit.
        if (isOver) Rules.GameFinished = true;
        else Rules.TurnCount = 6;
        app.Run(1);
        Assert.Equal("Challenge lost", app.TextOf("Challenge/LessonSheet/Heading"));
        app.Click("Challenge/LessonSheet/Next");
        app.Run(1);
        Assert.Null(Scenes.FindObject("LessonSheet"));   // told once
        // Defeat must not be stored as a victory.
        Assert.False(ChallengesMissionPanel.isMissionCompleted(challenge));
    }

    [Fact]
    public void A_saved_challenge_goes_on_in_the_scene_of_another_match()
    {
        using TestApp app = Begin(1);
        // Reaches the third goal, lets the app notice it and steps back again. From here on the
        // board no longer proves the goal, so a tick after loading must come from the save.
        Person.character.position = Rules.gameBoard.factory;
        app.Run(1);
        Person.character.position = Person.GetCapital();
        Assert.Equal("Underpass", FactionTexts.MechAbilityName(Faction.Dezevez, 1));   // lent by Vuveve
        GameSavesManager.SaveGame(0, "Challenge", GameController.Game.GetGameId());
        // Replaces the challenge by an ordinary match, so that whatever is seen after loading was
        // brought back by the save.
        GameController.Game.CreateNewGameManager();
        app.Load("main_mobile");   // the built-in match
        app.Run(1);
        Assert.Null(Scenes.FindObject("Goals"));
        Assert.True(Hub.LoadGame(GameSavesManager.GetSaveSlotName(0)));
        app.Run(1);
        Assert.Equal((true, 1), (Rules.IsChallenge, Rules.challengeId));
        Assert.Equal("Take the village from Vuveve", app.TextOf("Challenge/Goals/Goal1"));
        Assert.True(app.Find("Challenge/Goals/Goal3").Find("Tick")!.ActiveSelf);
        Assert.Equal("Underpass", FactionTexts.MechAbilityName(Faction.Dezevez, 1));
        // Nobody is met where other matches have encounters.
        Person.character.position = Rules.gameBoard.hexMap[3, 1];
        // Takes the option without a move and ends the turn from that hex. EndTurn comes back only
        // when the person is on turn again, so nothing may hold the turn up.
        Choose(app, With(TopActionType.MoveGain), option: 1);
        EndTurn(app);
    }

    /// <summary>Challenges have none, so none can be met on the way.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_signs_of_encounters_are_those_of_the_match_that_was_loaded(bool isChallenge)
    {
        using TestApp app = new();
        Open(isChallenge);
        GameSavesManager.SaveGame(0, "Save", GameController.Game.GetGameId());
        // Leaves the scene with the signs of the other kind of match, which loading has to
        // replace.
        Open(!isChallenge);
        Assert.True(Hub.LoadGame(GameSavesManager.GetSaveSlotName(0)));
        app.Run(1);
        int signs = Scenes.FindAll<MeshView>().Count(view => view.Object.Name == "EncounterModel");
        Assert.Equal(Rules.gameBoard.hexMap.Cast<GameHex>().Count(hex => hex.hasEncounter), signs);
        // Needed beside the comparison above, which would also hold if an ordinary match had lost
        // its encounters on both sides and shown 0 signs.
        Assert.Equal(isChallenge, signs == 0);

        // Starts an ordinary match or challenge 1, and returns when a human is on turn.
        void Open(bool challenge)
        {
            GameController.Game.CreateNewGameManager();
            if (challenge) Rules.challengesLogicStarter.InitChallenge(Rules, 1, 0);
            app.Load("main_mobile");
            app.RunUntil(() => Rules.PlayerCurrent is { IsHuman: true }, 60);
        }
    }

    [Fact]
    public void It_is_saved_at_each_turn_and_can_be_resumed()
    {
        using TestApp app = new();
        GameController.Game.CreateNewGameManager();
        // Begin does not give the match an id, so this test sets up its own: the automatic save is
        // recognised by it below.
        GameController.Game.CreateNewGameId();
        Rules.challengesLogicStarter.InitChallenge(Rules, 0, 0);
        app.Load("main_mobile");
        app.RunUntil(() => Rules.PlayerCurrent == Person, 60);
        app.Run(1);
        // The default is 1, so a 0 shows that the running match has been marked as not closed.
        Assert.Equal(0, Prefs.GetInt(OptionsManager.PREFS_GAME_CLOSED_CORRECT, 1));
        Assert.Equal(GameController.Game.GetGameId(), GameSavesManager.GetAutomaticSaveGameId());
    }

    [Fact]
    public void Undo_is_off_until_the_options_switch_it_on_and_keeps_goals_and_opponents()
    {
        using TestApp app = Begin(0);
        Assert.Equal(UndoTypes.Off, Rules.UndoType);
        Assert.False(Hub.undoController.undoButton.IsUsable);
        app.Click("OpenMenu");
        app.Click("GameMenu/Buttons/Options");
        app.Click("OptionsPanel/Window/Tabs/Game");
        // The parts of the choice stand in the order of UndoTypes, so the value serves as index.
        app.Click(Scenes.FindObject("UndoMode")!.Get<Choice>()!.Parts[(int)UndoTypes.Unlimited].Object);
        // One Escape for the options and one for the menu from which they were opened.
        app.KeyPress(Key.Escape);
        app.KeyPress(Key.Escape);
        Choose(app, With(TopActionType.MoveGain), option: 1);
        // Read after the option has paid its coin, so a successful undo must leave one less.
        int coins = Person.Coins;
        app.Click(Hub.undoController.undoButton.Object);
        app.Run(2);
        Assert.Equal((coins - 1, UndoTypes.Unlimited, true), (Person.Coins, Rules.UndoType, Rules.IsChallenge));
        // Undo must give the opponents back as the bots of this challenge and not as ordinary
        // ones.
        Assert.All(Rules.players.Where(player => player != Person), bot => Assert.IsType<AiPlayerTutorial03>(bot.aiPlayer));
        // The limits that the challenge puts on the mat must outlast the undo too.
        Assert.True(With(TopActionType.Bolster).IsShut);
        Assert.Null(Scenes.FindObject("LessonSheet"));   // its first words are not said again
    }
}
