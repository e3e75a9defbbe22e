/*
 * Plays matches on one device that is handed from person to person, and checks that nobody sees or
 * does anything before having taken it. The first test plays to the end: frame by frame it answers
 * battles through AnswerBattle, takes turns through PlayTurn and now and then loads the automatic
 * save through TakeBack. Many others start from OpenForTwo, where the banner of turnInfoPanel asks
 * the first person to take the device. CanOpen, which reads whether the tab of the objectives can
 * be used, tells if that has happened.
 */
using Common.GameSaves;

namespace Velmor.Tests.Match;

/// <summary>Whole matches in which people play, too. Each of them answers as the bot of the seat would, but only when asked.</summary>
public sealed class PeopleMatchTests : IDisposable
{
    const float Step = 0.05f;

    /// <summary>
    /// Set at the start of each test, directly or through OpenForTwo, since some want a phone and
    /// some do not. Dispose fails if a test leaves it null.
    /// </summary>
    TestApp app = null!;

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    [Theory]
    [InlineData(1, 4, 7, false)]
    [InlineData(3, 2, 6, true)]
    public void People_and_bots_play_to_the_end_though_turns_and_battles_are_taken_back(int people, int bots, int seed, bool phone)
    {
        app = new(phone);
        SetUp(people, bots, seed);
        app.Load("main_mobile");
        var chance = new Random(seed);
        int takenBack = 0;
        (int, int, CombatStage) before = default;
        // Counts the match time since the turn, the player or the battle stage last changed; 60
        // seconds, or 1200 frames of 0.05, without a change fail the test rather than let it run
        // forever.
        for (float still = 0; !Hub.endGameSequencePresenter.playedSequence; still += Step)
        {
            app.Frame(Step);
            (int, int, CombatStage) now = (Match.TurnCount, Match.playerCurrentId, Match.combatManager.stage);
            if (now != before) (before, still) = (now, 0);
            Assert.True(still < 60, $"Round {Match.TurnCount + 1} stands still in the turn of {Match.PlayerCurrent!.Name}");

            bool isFight = Match.combatManager.battlefields.Count > 0;
            // Comes up in about one of 10 frames of a battle but in one of 400 otherwise, or every
            // 20 seconds of match time, so that battles are hit as well. The limit of 15 lets the
            // match come to its end.
            if (takenBack < 15 && !Match.GameFinished && chance.Next(isFight ? 10 : 400) == 0
                && GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE))
            {
                // The count goes up first, so the 1st and 3rd time load through the Hub, the 2nd
                // and 4th undo. The frame ends here because isFight was read before the load and
                // may no longer hold.
                TakeBack(undo: ++takenBack % 2 == 0);
                continue;
            }
            // Answers wait until what the others did has been shown and no change of turn is under
            // way.
            if (ShowEnemyMoves.Instance.LeadsToNextTurn || !ShowEnemyMoves.Instance.AllAnimationsFinished()) continue;
            if (isFight) AnswerBattle();
            else if (!Match.GameFinished) PlayTurn();
        }
        Assert.True(takenBack > 0);
        Assert.Equal(people + bots, Hub.endGameSequencePresenter.EndGameStats.Count);
        Engine.App.End();
        Assert.False(GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Objectives_are_opened_only_by_whom_the_device_was_handed_to(bool phone)
    {
        app = new(phone);
        SetUp(people: 2, bots: 1, seed: 3);
        Match.UndoType = UndoTypes.Unlimited;
        app.Load("main_mobile");
        TakeDevice();
        Player first = Match.PlayerCurrent!;
        Assert.True(CanOpen());
        Match.ChooseSection(0);
        first.topActionFinished = first.downActionFinished = true;
        Hub.undoController.PushToStack();
        Hub.ShowScorePreview();
        Hub.NextTurn();
        Assert.False(CanOpen() || Hub.endGamePreviewStats.IsActive);
        TakeDevice();
        Assert.NotSame(first, Match.PlayerCurrent);
        Assert.True(CanOpen());
        // Goes back step by step from the second person's turn into the first one's. A step that
        // changes the person asks for the device again. The loop ends before five steps when
        // nothing is left to take back.
        for (int steps = 0; steps < 5 && Hub.undoController.undoButton.Interactable; steps++)
        {
            app.Click("Undo");
            app.Run(2);
            if (Hub.turnInfoPanel.WaitsForKey) TakeDevice();
            Assert.True(CanOpen());
        }
        Assert.Equal(first.Name, Match.PlayerCurrent!.Name);

        // Waits for the banner of a person, through the turns of bots if need be, confirms it and
        // checks that the darkening is gone.
        void TakeDevice()
        {
            app.RunUntil(() => Hub.turnInfoPanel.WaitsForKey && Match.PlayerCurrent!.IsHuman && ShowEnemyMoves.Instance.AllAnimationsFinished(), 90);
            Hub.turnInfoPanel.ConfirmButton_OnClick();
            app.Run(1);
            Assert.Equal(ShowEnemyMoves.Instance.vinietteIntensityDefault, Camera.Main!.Vignette);   // it is darker while bots act
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_of_one_person_that_is_loaded_before_anybody_has_the_device_hides_nothing(bool phone)
    {
        app = new(phone);
        SetUp(people: 1, bots: 1, seed: 3);
        // This match is loaded below while one of two people is being handed over. With a single
        // person there is nobody to hide anything from.
        GameSavesManager.SaveGame(0, "Alone", GameController.Game.GetGameId());
        SetUp(people: 2, bots: 0, seed: 3);
        app.Load("main_mobile");
        app.RunUntil(() => Hub.turnInfoPanel.IsHandingOver, 30);
        Assert.True(Hub.LoadGame(GameSavesManager.GetSaveSlotName(0)));
        app.Run(1);
        Assert.True(CanOpen());
    }

    /// <summary>Whoever resumes it may be another one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_that_was_closed_in_the_midst_of_a_turn_waits_until_its_person_has_the_device(bool phone)
    {
        OpenForTwo(phone);
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        Match.ChooseSection(0);
        Hub.undoController.PushToStack();
        Hub.KeepTurn();
        // Set between saving and loading, so the scale of 3 below shows that a load applies the
        // stored option.
        Prefs.SetInt(OptionsManager.PREFS_KEY_FAST_FORWARD, 1);
        Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
        Assert.Equal(3, Clock.TimeScale);
        app.Run(5);
        Assert.True(Match.PlayerCurrent!.PlayerMatSectionSelected());
        Assert.True(Hub.turnInfoPanel.IsHandingOver && !CanOpen());
    }

    [Fact]
    public void The_encounter_of_a_resumed_match_does_not_hide_who_is_asked_to_take_the_device()
    {
        OpenForTwo();
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        Player person = Match.PlayerCurrent!;
        person.character.position = Match.gameBoard.hexMap.Cast<GameHex>().First(static hex => hex.hasEncounter);
        Match.ChooseSection(0);
        person.topActionFinished = true;
        Match.CheckEncounter(true);
        Hub.undoController.PushToStack();
        Hub.KeepTurn();
        Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
        app.Run(2);
        Assert.True(Hub.turnInfoPanel.IsHandingOver && Hub.encounterCardPresenter.IsActive);
        Assert.True(OrderOf(Hub.turnInfoPanel.turnInfo) > OrderOf(Hub.encounterCardPresenter));
        app.Click(TestApp.CentreOf(Hub.encounterCardPresenter.Object) + new Vector2(0, 130));   // beside the banner
        app.Run(1);
        // The click must not have called up the choices of the encounter, which belong to the
        // person who has not taken the device yet.
        Assert.Null(Hub.encounterCardPresenter.ButtonOf(0));

        static int OrderOf(Component shown) => Canvas.Of(shown.Transform)!.Order;
    }

    [Fact]
    public void Whoever_takes_back_the_end_of_a_match_after_all_have_seen_the_scores_is_asked_to_take_the_device()
    {
        OpenForTwo();
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        Player winner = Match.PlayerCurrent!;
        // Five stars are given by hand; full power leaves one more for CheckStars to give, which
        // ends the match.
        StarType[] won = [StarType.Mechs, StarType.Workers, StarType.Upgrades, StarType.Recruits, StarType.Structures];
        foreach (StarType star in won) winner.stars[star] = 1;
        winner.Power = Player.MaxPower;
        Match.CheckStars();
        app.RunUntil(() => Hub.endGameSequencePresenter.playedSequence, 10);
        Hub.undoController.Undo();
        app.Run(1);
        Assert.False(Match.GameFinished);
        Assert.True(Hub.turnInfoPanel.IsHandingOver && !CanOpen());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_takes_back_the_end_of_his_turn_sees_nothing_of_the_next_person(bool byKey)
    {
        OpenForTwo();
        Match.UndoType = UndoTypes.Unlimited;
        Hub.undoController.UpdateUndoType();
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        Player person = Match.PlayerCurrent!;
        Match.ChooseSection(0);
        person.topActionFinished = person.downActionFinished = true;
        Hub.undoController.PushToStack();
        Hub.NextTurn();
        app.RunUntil(() => Hub.turnInfoPanel.IsHandingOver, 10);
        app.Run(1);
        if (byKey) app.KeyPress(Key.Backspace);
        else app.Click(Hub.undoController.Object);
        app.Run(1);
        // Tries to end the turn that was just taken back, which must fail until the person has the
        // device again.
        app.Click(TestApp.CentreOf(Hub.endTurnButton.Object));
        app.Run(1);
        Assert.Equal(person.Name, Match.PlayerCurrent!.Name);
        Assert.True(Hub.turnInfoPanel.IsHandingOver && !CanOpen());
    }

    [Fact]
    public void While_pieces_still_walk_home_nobody_chooses_for_the_next_person()
    {
        OpenForTwo();
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        Character loser = Match.players.First(player => player != Match.PlayerCurrent).character;
        // The character already stands at home. The move from a neighbouring hex is only told, so
        // that its walk is still being shown when the turn ends.
        GameHex home = loser.position!, from = home.GetNeighboursAll()[0];
        Match.EnemyMoveUnit(new() { unit = loser, actionOwner = loser.Owner.matFaction.faction, actionType = LogInfoType.Move, fromHex = from, toHex = home });
        app.Frame();
        Hub.NextTurn();
        Assert.False(Hub.turnInfoPanel.IsHandingOver);
        // Clicks every 0.2 seconds until the banner comes, for about 10 seconds at most. None of
        // the clicks may reach the mat of the next person.
        for (int clicks = 0; !Hub.turnInfoPanel.IsHandingOver; clicks++)
        {
            Assert.InRange(clicks, 0, 50);
            ClickOnMat();
            Assert.False(Hub.matPlayer.AwaitsConfirmation);
            app.Run(0.2f);
        }
    }

    /// <summary>The next turn's flight takes the place of one that has not arrived.</summary>
    [Fact]
    public void Whoever_ends_a_turn_during_its_first_flight_keeps_nobody_waiting()
    {
        OpenForTwo();
        for (int turn = 0; turn < 4; turn++)
        {
            Hub.turnInfoPanel.ConfirmButton_OnClick();
            // Gives 0, 0, 1, 1: the two people take turns, so each chooses another section the
            // second time.
            Match.ChooseSection(turn / 2);
            Match.PlayerCurrent!.topActionFinished = Match.PlayerCurrent.downActionFinished = true;
            Hub.NextTurn();
            app.Run(0.2f);
        }
        app.RunUntil(ShowEnemyMoves.Instance.AllAnimationsFinished, 3);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_meant_for_the_turn_before_does_nothing_in_the_next_however_often_it_is_pressed(bool byKey)
    {
        OpenForTwo();
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        Hub.NextTurn();
        app.RunUntil(() => Hub.turnInfoPanel.IsHandingOver, 10);
        // Presses for more than a second, longer than the wait that suffices in other tests here.
        // So a press that comes too early must put off the moment from which the banner listens.
        for (int i = 0; i < 12; i++)
        {
            if (byKey) app.KeyPress(Key.Return);
            else app.Click(TestApp.CentreOf(Hub.turnInfoPanel.mobileConfirmButton.Object));
            app.Run(0.1f);
        }
        Assert.True(Hub.turnInfoPanel.IsHandingOver && !CanOpen());
        app.Run(0.6f);
        app.KeyPress(Key.Return);
        app.Run(0.6f);
        Assert.False(CanOpen());   // it ends turns
        app.KeyPress(Key.Space);
        Assert.True(CanOpen());
    }

    /// <summary>The first of them is asked to take the device.</summary>
    void OpenForTwo(bool phone = false)
    {
        app = new(phone);
        SetUp(people: 2, bots: 0, seed: 3);
        app.Load("main_mobile");
        app.RunUntil(() => Hub.turnInfoPanel.WaitsForKey && ShowEnemyMoves.Instance.AllAnimationsFinished(), 30);
    }

    /// <summary>
    /// A click on the mat asks for a confirmation once the person has the device and does nothing
    /// before, which makes it a probe for that.
    /// </summary>
    void ClickOnMat() => app.Click(TestApp.CentreOf(Hub.matPlayer.matSection[1].topActionPresenter.gainActionButton[0].Object));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_opens_the_menu_has_not_taken_the_device(bool byKey)
    {
        OpenForTwo();
        app.Run(1);
        if (byKey) app.KeyPress(Key.Escape);
        else app.Click("OpenMenu");
        app.Run(1);
        Assert.Null(Scenes.FindObject("Gains"));   // how the next one wants his is no matter of others
        if (byKey) app.Click("GameMenu/Buttons/Resume");
        else app.KeyPress(Key.Escape);   // the pointer stays on the button that opens the menu
        app.Run(1);
        Assert.True(Hub.turnInfoPanel.IsHandingOver && !CanOpen());
        app.KeyPress(Key.Space);
        Assert.False(Hub.turnInfoPanel.IsHandingOver || !CanOpen());
    }

    /// <summary>What is pressed then was meant for what lay there before.</summary>
    [Theory]
    [InlineData("menu")]
    [InlineData("everything hidden")]
    [InlineData("another window")]
    public void Nobody_takes_the_device_in_the_moment_in_which_the_banner_comes_back_into_view(string before)
    {
        OpenForTwo();
        app.Run(1);
        if (before == "menu") app.KeyPress(Key.Escape);
        else if (before == "everything hidden") app.KeyPress(Key.F11);
        else Engine.App.SetFocus(false);
        app.Run(1);
        if (before == "menu") app.Click("GameMenu/Buttons/Resume");
        else if (before == "everything hidden") app.KeyPress(Key.F11);
        else Engine.App.SetFocus(true);
        // No time was run since the banner came back, so this press is too early; the same key
        // works a second later.
        app.KeyPress(Key.Space);
        Assert.True(Hub.turnInfoPanel.IsHandingOver && !CanOpen());
        app.Run(1);
        app.KeyPress(Key.Space);
        Assert.True(CanOpen());
    }

    [Fact]
    public void Only_the_button_takes_the_device_and_all_may_look_round_before()
    {
        OpenForTwo();
        app.Run(1);
        for (int i = 0; i < 20; i++) Match.actionLog.CreateNewLog(new GainNonboardResourceLogInfo(Match) { Type = LogInfoType.GainCoin, Amount = 1 });
        app.Frame();
        foreach (string place in (string[])["Column/Older", "TabLog", "PlayerOrder/Logo1"]) app.Click(place);
        // Fed as a bare press, since the dashboard is looked at while the key is held.
        Input.Feed(InputEvent.Key(Key.D2, true));
        app.Run(0.5f);
        Assert.True(Hub.playersFactions.dashboard!.IsActive);
        Input.Feed(InputEvent.Key(Key.D2, false));
        Vector3 view = CameraControler.Instance.Serialize();
        app.Drag(new(1000, 250), new(900, 250));
        Assert.NotEqual(view, CameraControler.Instance.Serialize());
        // These three are left out because they do something here: Space takes the device, Escape
        // opens the menu and F11 hides everything.
        foreach (Key key in Enum.GetValues<Key>().Except([Key.Space, Key.Escape, Key.F11])) app.KeyPress(key);
        ClickOnMat();
        Assert.True(Hub.turnInfoPanel.IsHandingOver && !CanOpen() && !Hub.matPlayer.AwaitsConfirmation);
        Input.Feed(InputEvent.Key(Key.LeftAlt, true));
        app.Frame();
        Assert.Equal("Confirm", Assert.Single(Scenes.FindAll<LayoutElement>(), static part => part.Object.Name == "KeyHint").Object.Parent!.Name);
        Input.Feed(InputEvent.Key(Key.LeftAlt, false));
        Engine.App.SetFocus(false);
        app.Run(1);
        Engine.App.SetFocus(true);
        app.Click(TestApp.CentreOf(Hub.turnInfoPanel.mobileConfirmButton.Object));   // brings the window to the front
        Assert.True(Hub.turnInfoPanel.IsHandingOver);
        app.Run(1);
        app.Click("HandOver/Confirm");
        // The same click did nothing above, which shows that it was refused there and had not
        // simply missed the mat.
        ClickOnMat();
        Assert.True(CanOpen() && Hub.matPlayer.AwaitsConfirmation);
    }

    [Fact]
    public void Whoever_saves_the_match_with_Return_has_not_taken_the_device()
    {
        OpenForTwo();
        app.Run(1);
        app.Click("OpenMenu");
        app.Click("GameMenu/Buttons/Save");
        app.Click(Scenes.FindFirst<SaveSlotRow>()!.Object);
        // One press confirms the save and closes the menu, which uncovers the banner; it must not
        // count for that as well.
        app.KeyPress(Key.Return);
        Assert.False(Hub.menu.IsMenuElementVisible());
        Assert.True(Hub.turnInfoPanel.IsHandingOver && !CanOpen());
    }

    /// <summary>The own objectives.</summary>
    static bool CanOpen() => Hub.Object.Scene.Roots.SelectMany(static root => root.GetAllInChildren<Toggle>())
        .Single(static tab => tab.Object.Name is "TabObjectives").Interactable;

    /// <summary>
    /// Replaces the match of BotMatch.SetUp by one with mixed seats, people first: with people 1
    /// and bots 2, seat 0 is a person and seats 1 and 2 are Hard bots. A second call puts another
    /// match in place of the first.
    /// </summary>
    internal static void SetUp(int people, int bots, int seed)
    {
        const int Random = 7, Hard = 3;
        BotMatch.SetUp(people + bots, seed: seed);
        Match.Init([.. Enumerable.Range(0, people + bots).Select(seat => new MatAndFactionSelection.PlayerEntry(
            $"Seat {seat}", seat < people ? 0 : Hard, true, Random, Random, Guid.Empty))], false, true, true);
    }

    /// <summary>
    /// Both ways read the same automatic save. The undo wraps the bare load in PrepareBeforeUndo
    /// and AfterUndo, while Hub.LoadGame is a single call that tells whether it worked.
    /// </summary>
    static void TakeBack(bool undo)
    {
        if (undo)
        {
            Hub.PrepareBeforeUndo();
            GameSavesManager.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
            Hub.AfterUndo();
        }
        else Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
    }

    /// <summary>The board shows the match as it is when a person may act.</summary>
    static void PlayTurn()
    {
        Player person = Match.PlayerCurrent!;
        // A section is already chosen when a battle interrupted the turn or a match was loaded in
        // its midst; then only the end of the turn is left to do.
        if (!person.PlayerMatSectionSelected())
        {
            Assert.Empty(BoardAgreement.Differences());
            Assert.False(CameraControler.CameraMovementBlocked);
            person.aiPlayer!.PlayTurn();
            // The loop of the test answers the battle first; a later call then finds the section
            // chosen and ends the turn.
            if (Match.combatManager.IsPlayerInCombat()) return;
        }
        Match.CheckStars();
        if (!Match.GameFinished) Hub.NextTurn();
    }

    /// <summary>One step of the battle.</summary>
    internal static void AnswerBattle()
    {
        CombatManager battle = Match.combatManager;
        // In the preparation both fighters set their power, the attacker being asked first if
        // human; null means that no person is left to ask. In the other stages it is actualPlayer
        // or, without one, whoever's turn it is.
        Player? asked = battle.stage == CombatStage.Preparation
            ? new[] { battle.attacker, battle.defender }.FirstOrDefault(fighter => fighter is { IsHuman: true } && !battle.IsPowerSet(fighter))
            : battle.actualPlayer ?? Match.PlayerCurrent;
        // A person's answer comes from the bot of the seat. Bots, and the stage in which the
        // winner is determined, need none and are just moved on.
        if (asked is { IsHuman: true } && battle.stage != CombatStage.DeterminatingTheWinner) asked.aiPlayer!.PerformCombatStage(battle.stage);
        else battle.SwitchToNextStage();
    }
}
