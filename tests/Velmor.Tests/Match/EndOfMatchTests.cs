/*
 * Follows a match from its last turn through the counting of points to the scores, and from there
 * back to the board, the menu or an earlier save. PlayToTheEnd lets bots finish a match before the
 * scene is loaded; Begin and TakeLastStar let a person end one on the screen, so that it can be
 * undone and ended again. Each test creates the app through one of these or by itself, since the
 * choice of phone or desktop comes first. The checks look for what an ending could leave behind: a
 * blocked camera, hidden pieces, a changed speed or a result counted twice.
 */
using Common.GameSaves;

namespace Velmor.Tests.Match;

public sealed class EndOfMatchTests : IDisposable
{
    /// <summary>
    /// Null until a test has created it; Dispose relies on that having happened.
    /// </summary>
    TestApp app = null!;

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Looked up at every use, so that after a scene or a match is loaded they lead to the current
    /// objects.
    /// </summary>
    static GameController Hub => GameController.Instance;
    static EndGameSequencePresenter End => Hub.endGameSequencePresenter;
    static List<PlayerEndGameStats> Stats => End.EndGameStats;

    /// <summary>Bots have played a match, and its last turn has been shown.</summary>
    void PlayToTheEnd(int seats, bool phone = false)
    {
        // The match is played out before the scene exists, and fast forward is set before the
        // scene loads. The last turn is then shown at triple speed, while the ending has to fall
        // back to normal speed.
        app = new(phone);
        BotMatch.SetUp(seats, seed: 3);
        BotMatch.PlayUntil(100);
        Prefs.SetInt(OptionsManager.PREFS_KEY_FAST_FORWARD, 1);
        app.Load("main_mobile");
        RunUntil(() => ShowEnemyMoves.Instance.LeadsToNextTurn);
        Assert.Equal(3, Clock.TimeScale);
        RunUntil(() => End.playedSequence);
        Assert.Equal(1, Clock.TimeScale);
    }

    /// <summary>In large steps: a count takes half a minute.</summary>
    void RunUntil(Func<bool> isTrue)
    {
        // Gives up after 120 seconds of app time, 2400 frames at most, so that a condition that
        // never comes true fails the test instead of hanging it.
        const float Step = 0.05f, Longest = 120;
        for (float passed = 0; !isTrue(); passed += Step)
        {
            Assert.True(passed < Longest);
            app.Frame(Step);
        }
    }

    [Fact]
    public void The_points_are_counted_to_their_sum_before_the_scores_come()
    {
        PlayToTheEnd(3);
        SceneObject counting = End.Object.Find("PointsCounting")!;
        RunUntil(() => counting.ActiveSelf);
        RunUntil(() => counting.Find("Victory")!.ActiveSelf);
        // The number each logo counts towards must be the player's total before the table of
        // scores appears.
        foreach (PlayerEndGameStats entry in Stats)
        {
            var logo = counting.Find($"Row/{entry.player!.matFaction.faction}")!.Get<EndPointsCountingElement>()!;
            Assert.Equal(entry.totalPoints, logo.ScoreTarget);
        }
        Player winner = Stats[0].player!;
        // A worker is put on the very spot of the winning character, to see that its model is
        // hidden for the scores and comes back with the board.
        UnitPresenter companion = GameController.GetUnitPresenter(winner.matPlayer.workers[0])!;
        companion.Transform.Position = GameController.GetUnitPresenter(winner.character)!.Transform.Position;
        RunUntil(() => End.statsPresenter.Object.ActiveSelf);
        app.Run(0.35f);
        // Pressed just after the table has appeared, Escape opens the menu and does not leave the
        // match. The same key leads out at the end of this test.
        app.KeyPress(Key.Escape);   // nobody has read the scores yet
        Assert.True(Hub.menu.IsMenuElementVisible());
        app.KeyPress(Key.Escape);
        Assert.False(companion.Object.Find("Model")!.ActiveSelf);   // it would stand before the winner
        Assert.False(counting.ActiveSelf);
        app.Run(1);
        Assert.Equal($"{Stats[0].totalPoints}", app.TextOf("ScoreTable/Table/Window/Row1/Total"));
        // Three players need three rows. A fourth may exist if it is not visible; a visible one is
        // handed to the assertion and fails it.
        Assert.Null(End.statsPresenter.Object.Find("Table/Window/Row4") is { ActiveInHierarchy: true } spare ? spare : null);
        Assert.True(CameraControler.CameraMovementBlocked);

        app.Click("ScoreTable/Table/Window/Foot/Answers/Board");
        app.Run(1);
        Assert.False(CameraControler.CameraMovementBlocked);
        Assert.True(companion.Object.Find("Model")!.ActiveSelf);
        Display.Size = new(2560, 1080);
        app.Frame();
        app.Click("ScoreTable/Maximize");
        app.Run(1);
        Display.Size = new(1280, 720);   // the table stays in a window that gets narrower
        app.Frame();
        app.Click("ScoreTable/Table/Window/Foot/Details");
        Assert.Matches(@"^\(\d+ \* .*\)$", app.TextOf("ScoreTable/Table/Window/Row1/Stars"));
        app.KeyPress(Key.Escape);   // presses the button that leads out
        app.RunUntil(() => Scenes.FindFirst<MainMenu>() != null);
    }

    /// <summary>
    /// The moments fall at different stages of the ending. Whichever is cut short, six seconds
    /// later the desktop must show the table and the phone the panel with the winner.
    /// </summary>
    [Theory]
    [InlineData(false, 1.3f)]
    [InlineData(false, 6)]
    [InlineData(true, 3)]
    public void The_counting_can_be_skipped_at_any_moment(bool phone, float moment)
    {
        PlayToTheEnd(7, phone);
        app.Run(moment);
        app.Click("EndGame/Skip");
        app.Run(6);
        Assert.False(End.Object.Find("PointsCounting")!.ActiveSelf);
        if (!phone)
        {
            Assert.True(End.statsPresenter.Object.ActiveSelf);
            return;
        }
        Assert.Equal($"{Stats[0].totalPoints}", app.TextOf("WinnerPanel/Window/Podium/Place1/Score"));
        app.Click("WinnerPanel/Window/ToScores");
        app.Frame();
        app.Click("WinnerPanel/Window/Board");
        app.Run(0.5f);
        Assert.False(CameraControler.CameraMovementBlocked);
        app.Click("WinnerPanel/Maximize");
        app.Run(0.5f);
        app.Click("WinnerPanel/Window/Leave");
        app.RunUntil(() => Scenes.FindFirst<MainMenu>() != null);
    }

    /// <summary>
    /// The field has to gain focus from a real click, which fails if the scores lie over the chat
    /// and catch it.
    /// </summary>
    [Fact]
    public void On_phones_one_can_write_while_the_scores_are_there()
    {
        PlayToTheEnd(2, phone: true);
        app.Run(2);
        app.Click("EndGame/Skip");
        app.Run(6);
        Hub.chat!.ChangeChatState(true);
        app.Frame();
        app.Click("OpenChat");
        InputField field = app.Find("Chat/Window").GetInChildren<InputField>()!;
        app.Click(field.Object);
        Assert.True(field.IsFocused);
    }

    /// <summary>
    /// The three cases load the save at different depths of the ending: after 1 second, after 3 + 5
    /// = 8, and after 14 + 5 = 19 with the winner shown.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(14)]
    public void A_match_that_is_loaded_after_the_end_begins_with_everything_in_its_place(float moment)
    {
        app = new();
        app.Load("main_mobile");
        // The automatic save is what gets loaded later, so it has to exist before the ending
        // starts.
        app.RunUntil(() => GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE), 60);
        SceneObject[] lowerEdge = [Hub.matPlayer.Stand, Hub.endTurnCorner, Hub.playerStats.Object];
        // Remembered before the ending moves or fades these parts; the last check compares against
        // them.
        Vector2[] places = [.. lowerEdge.Select(part => part.Rect.AnchoredPosition)];
        GameManager match = GameController.GameManager;
        End.EndGameStats = match.CalculateStats();
        Hub.ShowScorePreview();
        End.StartEndGameSequence();
        // Started twice on purpose: a second call must leave nothing behind that the load does not
        // clear.
        End.StartEndGameSequence();
        Assert.False(Hub.endGamePreviewStats.IsActive);
        app.Run(moment);
        if (moment > 10) End.ShowWinner();
        if (moment > 2) app.Run(5);
        Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
        app.RunUntil(() => !Hub.GameIsLoaded);
        app.Run(2);
        Assert.False(End.playedSequence);
        Assert.False(End.Object.ActiveSelf || End.statsPresenter.Object.ActiveSelf);
        Assert.False(MapDarkness.Instance.pools.IsActive);
        Assert.False(CameraControler.CameraMovementBlocked);
        Assert.Null(Scenes.FindObject("Fireworks"));
        Assert.Equal(9, Hub.cameraControler.stickMinZoom);
        Assert.All(lowerEdge.Append(Hub.playersFactions.Object).SelectMany(part => part.GetAll<UiGroup>()), group => Assert.Equal(1, group.Alpha));
        Assert.Equal(places, lowerEdge.Select(part => part.Rect.AnchoredPosition));
    }

    /// <summary>A person's turn.</summary>
    void Begin(bool phone = false)
    {
        app = new(phone);
        app.Load("main_mobile");
        app.RunUntil(() => GameController.GameManager.PlayerCurrent!.IsHuman && GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE), 60);
        app.Run(1);
    }

    /// <summary>The person takes the last star, and the match ends.</summary>
    Player TakeLastStar(int coins)
    {
        const int TwentyCoins = 12;
        GameManager match = GameController.GameManager;
        Player person = match.PlayerCurrent!;
        person.Coins = coins;
        foreach (StarType star in (StarType[])[StarType.Mechs, StarType.Upgrades, StarType.Workers, StarType.Power, StarType.Structures])
            person.stars[star] = 1;
        person.objectiveCards[0] = new(match, TwentyCoins);
        person.objectiveCards[0].SetPlayer(person);
        match.ChooseSection(0);
        Hub.ShowObjectiveCurrentPlayer(0);
        app.Click("Objective/Card/Sheet/Claim");
        app.Run(0.2f);
        // The claim may bring up a question or may not, so it is answered only if it is there.
        if (YesNoDialog.IsAnyShown) app.Click("Content/Answers/Yes");
        RunUntil(() => End.playedSequence);
        return person;
    }

    /// <summary>
    /// Ends the same match three times, with undo between. The coins go from 60 down to 20 and up
    /// to 30 so that a best score that merely keeps its maximum would be noticed.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_person_who_takes_the_last_star_can_take_it_back_and_end_the_match_again(bool phone)
    {
        Begin(phone);
        Prefs.SetInt(OptionsManager.PREFS_KEY_FAST_FORWARD, 1);
        int[] coins = [60, 20, 30];
        for (int time = 0; time < coins.Length; time++)
        {
            Player person = TakeLastStar(coins[time]);
            Assert.True(AchievementManager.WasUnlockedHere(Achievements.WinGame));   // whoever closes the program now has it, too
            app.Run(2);
            app.Click("EndGame/Skip");
            app.Run(6);
            SceneObject scores = phone ? End.mobileWinnerPanel!.Object : End.statsPresenter.Object;
            Assert.True(scores.ActiveInHierarchy);
            Assert.Equal(person, Stats[0].player);
            if (!phone) app.Click("ScoreTable/Table/Window/Foot/Answers/Board");
            // On the desktop the table was just left for the board, so the camera is free; on the
            // phone the panel is still open and blocks it.
            Assert.Equal(phone, CameraControler.CameraMovementBlocked);   // one can look round each time

            app.Click(Hub.undoController.undoButton.Object);
            app.RunUntil(() => !Hub.GameIsLoaded, 20);
            app.Run(3);
            Assert.False(scores.ActiveSelf || End.Object.ActiveSelf || GameController.GameManager.GameFinished);
            Assert.True(GameController.GameManager.PlayerCurrent!.IsHuman);
            Assert.False(CameraControler.CameraMovementBlocked);
            Assert.Equal(3, Clock.TimeScale);   // the scores came at their own speed
            // Each new ending replaces the one taken back: still one game, and a top score equal
            // to the latest total even when that is lower than before.
            Assert.Equal((1, Stats[0].totalPoints), (LocalStats.GetLocalPlayerStats().RankedGames, LocalStats.GetLocalPlayerStats().RankedTopScore));
            // After the second ending the match is left and loaded from the menu, so the third
            // shows that the replacement also works after such a return.
            if (time != 1) continue;
            Hub.ExitGame();
            app.RunUntil(() => Scenes.FindFirst<MainMenu>() != null);
            MainMenu.Instance.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
            SceneObject start = SceneController.Instance.MatchScreen.StartButton.Object;
            app.RunUntil(() => start.ActiveInHierarchy, 60);
            app.Click(start);
            app.RunUntil(() => !Hub.GameIsLoaded);
            app.Run(1);
        }
    }

    [Fact]
    public void A_match_whose_result_a_full_disk_refuses_can_be_ended_again()
    {
        Begin();
        Prefs.UseFile();
        // A folder with the name of the file to be written makes the writing fail, as a full disk
        // would.
        string inTheWay = Path.Combine(Folders.Persistent, "preferences.txt.new");
        foreach (bool isFull in (bool[])[true, false])
        {
            if (isFull) Directory.CreateDirectory(inTheWay);
            else Directory.Delete(inTheWay);
            TakeLastStar(20);
            // The automatic save must outlast an ending whose result could not be written, for it
            // is the way to end the match again. Once the result is stored, the save is gone.
            Assert.Equal(isFull, GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE));
            if (isFull) Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
            app.RunUntil(() => !Hub.GameIsLoaded);
            app.Run(1);
        }
        while (app.HasErrors) app.TakeError("The preferences cannot be written");
        Prefs.UseFile();
        // The refused ending and the repeated one must count as a single game.
        Assert.Equal(1, LocalStats.GetLocalPlayerStats().RankedGames);
    }
}
