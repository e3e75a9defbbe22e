/*
 * Checks undo against the whole saved match: a test keeps the text of SaveToString, lets something
 * happen, clicks Undo and demands the same text again. Open builds a match with people and bots
 * and runs it until a person is to act. From there PlayTurn has the person's turn played by the
 * aiPlayer and runs on to the next person, while FinishAction performs one action with no screen.
 * Where the board matters too, BoardAgreement compares it with the match. Changes made behind the
 * interface need a call of PushToStack, TriggerUndoInteractivityChange or UpdateUndoType, or the
 * undo controller does not learn of them.
 */
using Common.GameSaves;

namespace Velmor.Tests.Match;

public sealed class UndoTests : IDisposable
{
    TestApp app = null!;

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    static UndoController Undo => Hub.undoController;

    void Open(UndoTypes type, int people = 1, int bots = 2, bool phone = false)
    {
        app = new(phone);
        const int Random = 7, Hard = 3;
        BotMatch.SetUp(people + bots, seed: 5);
        // The first seats go to people, with 0 as their kind, and the rest to bots: 2 people and 1
        // bot give 0, 0, 3.
        Match.Init([.. Enumerable.Range(0, people + bots).Select(seat => new MatAndFactionSelection.PlayerEntry(
            $"Seat {seat}", seat < people ? 0 : Hard, true, Random, Random, Guid.Empty))], false, true, true);
        // Set before the scene loads, so that it starts with this mode; a later change needs
        // UpdateUndoType.
        Match.UndoType = type;
        app.Load("main_mobile");
        ReachPerson();
    }

    void ReachPerson()
    {
        // Runs at most 120 seconds of the game's time, in 2400 frames of 0.05; the assertion after
        // the loop fails if no person's turn has come by then.
        for (float waited = 0; waited < 120; waited += 0.05f)
        {
            app.Frame(0.05f);
            // The match can be ahead of what is shown. As long as moves are still being shown or
            // lead on to the next turn, a human as current player does not mean that he can act.
            if (!ShowEnemyMoves.Instance.AllAnimationsFinished() || ShowEnemyMoves.Instance.LeadsToNextTurn) continue;
            // Battles come before the question whose turn it is, because an open battle has to be
            // answered even when the current player is human.
            if (Match.combatManager.battlefields.Count > 0) PeopleMatchTests.AnswerBattle();
            else if (Match.GameFinished || Match.PlayerCurrent is { IsHuman: true }) break;
        }
        Assert.True(Match.GameFinished || Match.PlayerCurrent!.IsHuman);
        app.KeyPress(Key.Space);
    }

    void PlayTurn()
    {
        // The person has an aiPlayer as well, which acts on the match directly and needs no
        // clicks.
        Match.PlayerCurrent!.aiPlayer!.PlayTurn();
        for (int step = 0; Match.combatManager.battlefields.Count > 0; step++)
        {
            // Ends the test when a battle does not come to an end after 100 answers, where the
            // loop would otherwise run forever.
            Assert.True(step < 100);
            PeopleMatchTests.AnswerBattle();
        }
        // Has to come before NextTurn, since the count of stars can finish the match, and a
        // finished match gets no further turn.
        Match.CheckStars();
        if (!Match.GameFinished) Hub.NextTurn();
        ReachPerson();
    }

    [Fact]
    public void The_sign_of_an_encounter_that_is_given_back_while_it_leaves_stays()
    {
        Open(UndoTypes.Unlimited);
        GameHex place = Match.gameBoard.hexMap.Cast<GameHex>().First(hex => hex is { hasEncounter: true, encounterTaken: false });
        // Does by hand what an answered encounter does: mark it as taken and let its sign leave.
        // After 0.3 seconds the mark is withdrawn, and 2 seconds later the board must still show
        // the sign.
        place.encounterTaken = true;
        Hub.GetGameHexPresenter(place).ActivateEncounterEndAnimation();
        app.Run(0.3f);
        place.encounterTaken = false;
        app.Run(2);
        Assert.Empty(BoardAgreement.Differences());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_mode_chosen_in_a_turn_is_there_when_the_match_goes_on_later(bool windowWasClosed)
    {
        Open(UndoTypes.SingleTurn);
        Hub.optionsMenu!.ShowOptionsPanel();
        app.Click("OptionsPanel/Window/Tabs/Game");
        app.Click("GameSheet/Undo/UndoMode/UndoUnlimited");
        // Without KeepTurn the choice itself must have reached the automatic save; with it, the
        // state written on closing must carry the new mode too.
        if (windowWasClosed) Hub.KeepTurn();
        GameSavesManager.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
        Assert.Equal(UndoTypes.Unlimited, Match.UndoType);
    }

    [Fact]
    public void Nobody_looks_at_an_encounter_and_goes_back_by_choosing_another_mode()
    {
        Open(UndoTypes.SingleTurn);
        // Gives the controller an earlier state, so that the button is locked because of the open
        // card and not for want of steps.
        PlayTurn();
        Match.LastEncounterCard = new EncounterCard(29, Match);
        Match.LastEncounterCard.SetPlayer(Match.PlayerCurrent!);
        Hub.encounterCardPresenter.SetOptions(Match.LastEncounterCard);
        Match.UndoType = UndoTypes.Unlimited;
        Undo.UpdateUndoType();
        Assert.False(Undo.undoButton.Interactable);
        Match.GameFinished = true;   // the card has left, and the end can be taken back
        Undo.UpdateUndoType();
        Assert.True(Undo.undoButton.Interactable);
    }

    [Fact]
    public void Unlimited_goes_back_turn_by_turn_to_the_start_and_shows_each_state_as_it_was()
    {
        Open(UndoTypes.Unlimited);
        Assert.False(Undo.undoButton.Interactable);
        List<string> states = [];
        // Of this program's own work: the machine may be busy with other things.
        List<double> milliseconds = [];
        for (int turn = 0; turn < 6; turn++)
        {
            // Entry i is the match before turn i, so the way back goes through the list from its
            // end.
            states.Add(GameController.Game.SaveToString());
            PlayTurn();
        }
        for (int turn = states.Count - 1; turn >= 0; turn--)
        {
            // One turn can consist of several steps, so Undo is clicked until the text fits. The
            // check of the button ends the loop with a failure once there is nothing left to take
            // back.
            while (GameController.Game.SaveToString() != states[turn])
            {
                Assert.True(Undo.undoButton.Interactable);
                TimeSpan before = Environment.CpuUsage.TotalTime;
                app.Click("Undo");
                milliseconds.Add((Environment.CpuUsage.TotalTime - before).TotalMilliseconds);
            }
            Assert.Empty(BoardAgreement.Differences());
            app.KeyPress(Key.Space);
        }
        // Back at the start no step may be left over.
        Assert.False(Undo.undoButton.Interactable);
        // Judges the median, so a single slow click does no harm: of 13 sorted times it takes
        // index 6, the seventh.
        Assert.InRange(milliseconds.Order().ElementAt(milliseconds.Count / 2), 0, 100);
    }

    [Fact]
    public void Nothing_is_taken_back_while_a_bot_plays_even_if_undo_is_chosen_only_then()
    {
        Open(UndoTypes.SingleTurn);
        PlayTurn();
        Match.PlayerCurrent!.aiPlayer!.PlayTurn();
        Hub.NextTurn();
        // Stops in the middle of the bots' moves, since the mode has to change while a bot is the
        // current player. The state to go back to exists already, as the button shows once the
        // person's turn comes.
        app.RunUntil(() => Match.PlayerCurrent is { IsHuman: false });
        Match.UndoType = UndoTypes.Unlimited;
        Undo.UpdateUndoType();
        Assert.False(Undo.undoButton.Interactable);
        ReachPerson();
        Assert.True(Undo.undoButton.Interactable);
    }

    [Theory]
    [InlineData(2, 2, false)]
    [InlineData(1, 4, true)]
    public void Steps_taken_back_at_any_time_in_a_long_match_leave_board_and_log_as_they_were(int people, int bots, bool phone)
    {
        Open(UndoTypes.Unlimited, people, bots, phone);
        // A fixed seed makes each run take the same steps back at the same places.
        var chance = new Random(2);
        // Maps the number of states kept to the match as saved at that depth, so that after any
        // number of clicks the fitting text can be found.
        Dictionary<int, string> states = new() { [Undo.StatesKept] = GameController.Game.SaveToString() };
        for (int turn = 0; turn < 25 && !Match.GameFinished; turn++)
        {
            PlayTurn();
            states[Undo.StatesKept] = GameController.Game.SaveToString();
            // Next(4) gives 0 to 3, so only about one turn in four is followed by steps back, 1 to
            // 5 of them, or fewer if the button locks first.
            if (chance.Next(4) > 0) continue;
            for (int steps = chance.Next(1, 6); steps > 0 && Undo.undoButton.Interactable; steps--) app.Click("Undo");
            app.Run(1);
            app.KeyPress(Key.Space);
            // On the phone the sheet for passing the device covers the match until it is
            // confirmed.
            if (phone && Scenes.FindObject("HandOver") != null) app.Click("HandOver/Confirm");
            // Texts are noted only after whole turns. If the steps end between two of them, no
            // text belongs to that depth and only the checks below apply.
            if (states.TryGetValue(Undo.StatesKept, out string? before)) Assert.Equal(before, GameController.Game.SaveToString());
            // The match takes another course from here and will reach the same depths with other
            // texts, so the deeper entries must go. ToArray reads the keys before the dictionary
            // is changed.
            foreach (int later in states.Keys.Where(kept => kept > Undo.StatesKept).ToArray()) states.Remove(later);
            Assert.Empty(BoardAgreement.Differences());
            // Without a log presenter the amount is compared with itself and the check holds by
            // itself.
            Assert.Equal(Match.actionLog.GetLogAmount(), ActionLogPresenter.Instance?.LogCount() ?? Match.actionLog.GetLogAmount());
            Assert.False(CameraControler.BlockEverything || CameraControler.CameraMovementBlocked);
        }
    }

    [Fact]
    public void A_long_match_with_many_players_keeps_less_than_50_MB()
    {
        app = new();
        BotMatch.SetUp(7, seed: 3);
        long bytes = 0;
        while (!Match.GameFinished)
        {
            // No scene is loaded here: the bots play on the match alone, and each turn a frame is
            // built only to learn its packed size.
            var frame = new UndoFrame(0, GameController.Game.SaveToString(), default, []);
            // Bytes is 0 only in the first round, so a single frame is unpacked and compared,
            // which shows that packing loses nothing.
            if (bytes == 0) Assert.Equal(GameController.Game.SaveToString(), frame.State);
            bytes += 3 * frame.PackedSize;   // a state when the turn begins and one after each of its two actions
            Match.PlayerCurrent!.aiPlayer!.PlayTurn();
            Match.CheckStars();
            if (!Match.GameFinished) Match.NextTurn();
        }
        Assert.InRange(bytes, 1, 50_000_000);
    }

    [Fact]
    public void A_single_turn_is_taken_back_once_until_the_next_action()
    {
        Open(UndoTypes.SingleTurn);
        Assert.False(Undo.undoButton.Interactable);
        string start = GameController.Game.SaveToString();
        FinishAction();
        Assert.True(Undo.undoButton.Interactable);
        // Opened so that the step back has a preview to close.
        Hub.ShowScorePreview();
        app.Click("Undo");
        Assert.False(Hub.endGamePreviewStats.IsActive);   // its points are wrong now
        Assert.Equal(start, GameController.Game.SaveToString());
        // This mode offers one step only: after it the button is locked until the next action.
        Assert.False(Undo.undoButton.Interactable);
        FinishAction();
        Assert.True(Undo.undoButton.Interactable);
        string played = GameController.Game.SaveToString();
        Hub.KeepTurn();   // the window is closed
        GameSavesManager.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
        // The save must hold the action just played, not the state at the beginning of the turn.
        Assert.Equal(played, GameController.Game.SaveToString());
    }

    [Theory]
    [InlineData(UndoTypes.SingleTurn)]
    [InlineData(UndoTypes.Unlimited)]
    public void A_section_whose_action_is_left_out_is_taken_back_and_nothing_of_the_turn_before(UndoTypes type)
    {
        Open(type);
        PlayTurn();
        // Changed before the push, so the state kept as the beginning already has 0 coins. The
        // step back must end exactly there and not go on into the turn before.
        Match.PlayerCurrent!.Coins = 0;
        Undo.PushToStack();   // the turn begins
        string start = GameController.Game.SaveToString();
        MatPlayerSectionPresenter trade = Hub.matPlayer.matSection.Single(section => section.topActionPresenter.actionType == TopActionType.Trade);
        trade.topActionPresenter.StartAction(trade.sectionID, 0);
        Assert.NotEqual(start, GameController.Game.SaveToString());
        app.Click("Undo");
        Assert.Equal(start, GameController.Game.SaveToString());
    }

    /// <summary>Whoever leaves the match reads that it is kept as the turn began.</summary>
    [Fact]
    public void After_a_step_back_the_automatic_save_still_begins_the_turn()
    {
        Open(UndoTypes.Unlimited);
        PlayTurn();
        FinishAction();
        // Any change would do: together with the push it forms a second step after the action, so
        // that one click leaves the action, and with it the chosen section, in place.
        Match.PlayerCurrent!.Coins++;
        Undo.PushToStack();
        app.Click("Undo");
        Assert.True(Match.PlayerCurrent!.PlayerMatSectionSelected());
        Common.GameSaves.GameSavesManager.LoadGame(Common.GameSaves.GameSavesManager.AUTOMATIC_SAVE_FILE);
        // The step back went only to the middle of the turn, yet the save must hold its beginning,
        // where no section is chosen.
        Assert.False(Match.PlayerCurrent!.PlayerMatSectionSelected());
    }

    [Fact]
    public void A_running_action_is_taken_back_alone_and_switched_off_nothing_is()
    {
        Open(UndoTypes.Unlimited);
        FinishAction();
        string afterFirst = GameController.Game.SaveToString();
        // Begins another action that is still running, in contrast to FinishAction, which passes 1
        // as the last argument. One click must remove just this one and leave the first action for
        // a further step.
        Match.actionManager.SetSectionAction(Section.ActionTop, null, 0);
        Undo.TriggerUndoInteractivityChange(true);
        app.Click("Undo");
        Assert.Equal(afterFirst, GameController.Game.SaveToString());
        Assert.True(Undo.undoButton.Interactable);
        (Match.UndoType, Undo.undoButton.Interactable) = (UndoTypes.Off, false);
        Undo.UpdateUndoType();
        FinishAction();
        // FinishAction asks for the button to be unlocked, but with undo switched off the request
        // must have no effect.
        Assert.False(Undo.undoButton.Interactable);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_action_after_loading_can_be_taken_back(bool fromMenu)
    {
        Open(UndoTypes.Unlimited);
        PlayTurn();
        if (fromMenu)
        {
            app.Load("menu_mobile");
            MainMenu.Instance.LoadGame(Common.GameSaves.GameSavesManager.AUTOMATIC_SAVE_FILE);
            // The menu changes the scene, so Hub can be null for a while and is tested before
            // GameIsLoaded, which has to be false again before the match goes on.
            app.RunUntil(() => Scenes.Active.Name == "main_mobile" && Hub != null && !Hub.GameIsLoaded, 60);
        }
        else Hub.LoadGame(Common.GameSaves.GameSavesManager.AUTOMATIC_SAVE_FILE);
        app.Run(1);
        ReachPerson();
        // Read only now, with the person to act. Loading must have left a state to return to, or
        // the first action would have nothing before it.
        string loaded = GameController.Game.SaveToString();
        FinishAction();
        Assert.NotEqual(loaded, GameController.Game.SaveToString());
        app.Click("Undo");
        Assert.Equal(loaded, GameController.Game.SaveToString());
    }

    [Theory]
    [InlineData(UndoTypes.SingleTurn)]
    [InlineData(UndoTypes.Unlimited)]
    public void Coins_that_were_passed_come_back_alone(UndoTypes type)
    {
        Open(type);
        PlayTurn();
        // Makes sure that there are coins to pass. The push turns the gift into a step of its own,
        // so Undo may take back only the passing.
        Match.PlayerCurrent!.Coins += 3;
        Undo.PushToStack();
        string before = GameController.Game.SaveToString();
        Player receiver = Match.players.First(player => player != Match.PlayerCurrent);
        PassCoinPresenter coins = Hub.playersFactions.passCoinsPresenter!;
        coins.Show(receiver);
        coins.AddAll();
        coins.Accept();
        Assert.NotEqual(before, GameController.Game.SaveToString());
        app.Click("Undo");
        Assert.Equal(before, GameController.Game.SaveToString());
    }

    [Fact]
    public void The_device_goes_back_to_the_person_whose_turn_is_taken_back()
    {
        Open(UndoTypes.Unlimited, people: 2, bots: 1);
        string first = Match.PlayerCurrent!.Name;
        PlayTurn();
        Assert.NotEqual(first, Match.PlayerCurrent!.Name);
        app.Click("Undo");
        Assert.Equal(first, app.TextOf("HandOver/Plate/Name"));
        app.KeyPress(Key.Space);   // too early to be meant for the banner
        // The titles of the objectives stay hidden as long as the banner waits, so their absence
        // shows that the early key was ignored.
        Assert.Null(Scenes.FindObject("ObjectiveTitles"));
        app.Run(0.5f);
        app.KeyPress(Key.Space);
        Assert.False(Hub.turnInfoPanel.Object.ActiveSelf);
        Assert.NotNull(Scenes.FindObject("ObjectiveTitles"));
        // Goes back within the same person's turn, so the device does not change hands.
        app.Click("Undo");
        Assert.Null(Scenes.FindObject("HandOver"));   // still the same person
    }

    [Fact]
    public void A_phone_shows_nothing_of_the_next_person_until_that_one_has_taken_it()
    {
        Open(UndoTypes.Unlimited, people: 2, bots: 0, phone: true);
        // If the match opens without the sheet for passing the device, one turn has to be played
        // so that the other person is next.
        if (Scenes.FindObject("HandOver") == null) PlayTurn();
        Assert.NotNull(Scenes.FindObject("HandOver"));
        string[] buttons = ["OpenTopMenu", "OpenHelp", "OpenMenu", "PlayerStats/Own/CombatCard"];
        // A button that is not found counts as one that cannot be clicked. The check after Confirm
        // shows that OpenTopMenu does exist and was only blocked.
        Assert.DoesNotContain(buttons, name => Scenes.FindObject(name) is { } button && TestApp.CanBeClicked(button));
        app.Click("HandOver/Confirm");
        Assert.True(TestApp.CanBeClicked(app.Find("OpenTopMenu")));
    }

    [Fact]
    public void The_end_of_a_match_can_be_taken_back_from_its_table_of_points()
    {
        Open(UndoTypes.Unlimited);
        FinishAction();
        string before = GameController.Game.SaveToString();
        Player person = Match.PlayerCurrent!;
        // Gives a star for each goal up to Objective, relying on the order of StarType, so that
        // the next turn finds the match won.
        foreach (StarType goal in Enum.GetValues<StarType>().Where(goal => goal <= StarType.Objective)) person.GainStar(goal);
        Hub.NextTurn();
        app.RunUntil(() => Scenes.FindObject("ScoreTable") != null, 120);
        Assert.True(Match.GameFinished);
        app.Run(1);
        // Leaves the table of points for the board, where Undo can be reached.
        app.Click("ScoreTable/Table/Window/Foot/Answers/Board");
        app.Run(1);
        app.Click("Undo");
        app.Run(2);
        Assert.Null(Scenes.FindObject("ScoreTable"));
        Assert.Equal(before, GameController.Game.SaveToString());
        // The match must not only look as before but also go on: a whole turn is played after the
        // step back.
        PlayTurn();
    }

    [Fact]
    public void Whoever_takes_back_that_a_bot_has_won_is_told_that_the_turn_is_his()
    {
        Open(UndoTypes.Unlimited);
        FinishAction();
        Hub.NextTurn();
        // With one person and two bots the turn after the person's belongs to a bot, whose stars
        // then end the match in his own turn.
        Player bot = Match.PlayerCurrent!;
        foreach (StarType goal in Enum.GetValues<StarType>().Where(goal => goal <= StarType.Objective)) bot.GainStar(goal);
        Match.CheckStars();
        app.RunUntil(() => Scenes.FindObject("ScoreTable") != null, 120);
        app.Run(1);
        app.Click("ScoreTable/Table/Window/Foot/Answers/Board");
        app.Run(1);
        app.Click("Undo");
        app.Run(2);
        // The step back skips the bot's turn. The banner has to wait for a key, so that the person
        // learns that he is to act again.
        Assert.True(Match.PlayerCurrent!.IsHuman && Hub.turnInfoPanel.WaitsForKey);
    }

    /// <summary>
    /// Needs a section that has been chosen already: FinishAction chooses one first, and other
    /// tests use this only after calling it.
    /// </summary>
    static MatPlayerSection Section => Match.PlayerCurrent!.matPlayer.GetPlayerMatSection(Match.PlayerCurrent.currentMatSection)!;

    /// <summary>Takes coins for moving, without any screen that asks.</summary>
    static void FinishAction()
    {
        Player person = Match.PlayerCurrent!;
        // The four sections are searched for the one with MoveGain, so no fixed place on the mat
        // is assumed.
        int section = Enumerable.Range(0, 4).First(id => person.matPlayer.GetPlayerMatSection(id)!.ActionTop.Type == TopActionType.MoveGain);
        Match.ChooseSection(section);
        Match.actionManager.SetSectionAction(Section.ActionTop, null, 1);
        // The action ran without its presenters, so the button has to be told by hand that there
        // is something to take back.
        Undo.TriggerUndoInteractivityChange(true);
    }
}
