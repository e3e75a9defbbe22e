/*
 * Plays through saving, loading, deleting, leaving and resuming a match by clicks and keys, then
 * checks what the windows say and what lies on the disk. Slots 0 to 4 take the saves made by hand
 * here, while slot 5 is the automatic one that the running match writes. Tests read its file as
 * text, damage it or block it with a folder. The preference GameClosedCorrect tells the main menu
 * whether the last match was cut off.
 */
using System.Reflection;
using Common.GameSaves;

namespace Velmor.Tests.Match;

/// <summary>The menu of the match, its saves, and what the main menu offers afterwards.</summary>
public sealed class SaveMenuTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static LoadSaveMenu Window => Hub.menu.LoadSaveWindow!;
    static string SlotFile(int slot) => Path.Combine(Folders.Persistent, "Saves", GameSavesManager.GetSaveSlotName(slot));
    /// <summary>Where the automatic save is written at first: a folder there is as hopeless as a full disk.</summary>
    static string InTheWay => SlotFile(5) + ".new";

    /// <summary>While the camera flies to whom the turn belongs, the menu stays closed.</summary>
    void OpenMenu()
    {
        // Both conditions are needed: the camera may have arrived while moves of others are still
        // being shown, and then Escape would bring no menu.
        app.RunUntil(() => CameraMovementEffects.Instance.presenationFinished && ShowEnemyMoves.Instance.AllAnimationsFinished());
        app.KeyPress(Key.Escape);
    }

    /// <summary>
    /// Must start with the menu closed, because Escape closes an open one. The frame after each
    /// step lets the new window come up before the next click looks for something in it.
    /// </summary>
    void Open(bool load)
    {
        OpenMenu();
        app.Frame();
        app.Click(load ? "GameMenu/Buttons/Load" : "GameMenu/Buttons/Save");
        app.Frame();
    }

    SceneObject Row(int slot) => app.Find("LoadSaveMenu/Window/Slots").Transform.GetChild(slot).Object;

    void Choose(int slot)
    {
        app.Click(TestApp.CentreOf(Row(slot).Find("Date")!));
        app.Frame();
    }

    /// <summary>
    /// Waits out a change of scene that a click has begun, then gives the new scene 0.3 seconds
    /// more before callers look or click in it.
    /// </summary>
    void Arrive()
    {
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
        app.Run(0.3f);
    }

    /// <summary>
    /// An offline match is stopped by a time scale of 0, so closing the menu must bring back 1 and
    /// release the camera, or the board would stay frozen.
    /// </summary>
    [Fact]
    public void An_offline_match_stands_still_behind_its_menu()
    {
        app.Load("main_mobile");
        OpenMenu();
        Assert.Equal(0, Clock.TimeScale);
        app.KeyPress(Key.Escape);
        Assert.Equal(1, Clock.TimeScale);
        Assert.False(CameraControler.BlockEverything);
        Assert.False(Hub.menu.Object.ActiveInHierarchy);
    }

    [Theory]
    [InlineData("Mine", "Mine")]
    [InlineData("<b>Mine</b>", "<b>Mine</b>")]
    [InlineData("", "Game 03/04/2025 14:05")]
    public void A_slot_is_saved_under_the_name_that_was_written(string written, string expected)
    {
        app.Load("main_mobile");
        // The moment is written as local time and handed to the clock as UTC, so the expected
        // default name holds in whatever time zone the test runs. That name puts the day before
        // the month and drops the seconds.
        Clock.UtcNow = new DateTime(2025, 4, 3, 14, 5, 9, DateTimeKind.Local).ToUniversalTime();
        Open(load: false);
        Assert.False(app.Get<Toggle>("LoadSaveMenu/Window/Slots").Group!.Toggles[^1].Interactable);   // the automatic save
        Choose(1);
        if (written != "") app.Type(written);
        app.KeyPress(Key.Return);
        Assert.Equal(expected, GameSavesManager.GetSaves().Single(save => save.SaveSlotId == 1).SaveName);
        // A name may contain markup, so the message must carry it in the form that RichText.Plain
        // gives, while the save holds it just as typed.
        Assert.Equal(RichText.Plain("Saved: " + expected), app.TextOf("SaveInfo"));
        Assert.False(Hub.menu.Object.ActiveInHierarchy);
        Assert.Equal(1, Clock.TimeScale);
    }

    [Fact]
    public void Escape_brings_the_old_name_back_and_a_second_one_closes_the_window()
    {
        app.Load("main_mobile");
        GameSavesManager.SaveGame(2, "Old", "id");
        Open(load: false);
        Choose(2);
        app.Type(" and new");
        app.KeyPress(Key.Escape);
        Assert.Equal("Old", Row(2).GetInChildren<InputField>()!.Text);
        Assert.True(Window.Object.ActiveSelf);
        app.KeyPress(Key.Escape);
        Assert.False(Window.Object.ActiveSelf);
        Assert.True(Hub.menu.Object.ActiveInHierarchy);
        Assert.Equal("Old", GameSavesManager.GetSaves().Single(save => save.SaveSlotId == 2).SaveName);
    }

    [Theory]
    [InlineData("LoadSaveMenu/Window/TitleSave")]
    [InlineData("LoadSaveMenu/Window/Slots/Slot/Date")]
    public void A_click_beside_a_written_name_keeps_it(string place)
    {
        app.Load("main_mobile");
        Open(load: false);
        Choose(0);
        app.Type("Long name");
        app.Click(TestApp.CentreOf(app.Find(place)));
        app.Frame();
        Assert.Equal("Long name", Row(0).GetInChildren<InputField>()!.Text);
        app.Click("LoadSaveMenu/Window/Save");
        Assert.Equal("Long name", GameSavesManager.GetSaves().Single(save => save.SaveSlotId == 0).SaveName);
    }

    [Fact]
    public void Damaged_saves_are_marked_and_can_be_deleted()
    {
        app.Load("main_mobile");
        GameSavesManager.SaveGame(0, "Whole", "id");
        File.WriteAllText(SlotFile(2), "<GameSave><SaveMet");
        Open(load: true);
        Assert.True(Row(0).Get<Toggle>()!.Interactable);
        Assert.False(Row(0).Find("Name/Damaged")!.ActiveInHierarchy);
        Assert.False(Row(2).Get<Toggle>()!.Interactable);
        Assert.True(Row(2).Find("Name/Damaged")!.ActiveInHierarchy);
        app.Click("LoadSaveMenu/Window/Back");
        app.Frame();
        app.Click("GameMenu/Buttons/Save");
        app.Frame();
        // The load window does not let a damaged row be chosen, so the way to delete it leads
        // through the save window.
        Choose(2);
        app.Click("LoadSaveMenu/Window/Delete");
        Assert.False(File.Exists(SlotFile(2)));
    }

    [Fact]
    public void A_save_becomes_the_match_again()
    {
        app.Load("main_mobile");
        GameSavesManager.SaveGame(0, "Rich", "id");
        GameManager first = GameController.GameManager;
        int coins = first.PlayerCurrent!.Coins;
        // The coins are raised after saving, so finding the old number later proves that the state
        // came from the file and not from the running match.
        first.PlayerCurrent.Coins += 50;
        Open(load: true);
        Choose(0);
        app.Click("LoadSaveMenu/Window/Load");
        Arrive();
        app.Click("LoadingScreen/Content/Start");
        app.Frame();
        Assert.NotSame(first, GameController.GameManager);
        Assert.Equal(coins, GameController.GameManager.PlayerCurrent!.Coins);
        Assert.False(Hub.GameIsLoaded);
        // The default is 1, so this holds only if 0 has been written: while the match runs, a
        // sudden end must count as cut off.
        Assert.Equal(0, Prefs.GetInt("GameClosedCorrect", 1));
    }

    [Fact]
    public void A_damaged_save_leaves_the_match_as_it_is_and_says_so()
    {
        app.Load("main_mobile");
        GameManager running = GameController.GameManager;
        File.WriteAllText(SlotFile(5), "<GameSave><GameMan");
        // Goes past the list, in which a damaged row cannot be chosen. The failure has to come
        // before the running match is replaced and before a change of scene begins, as the checks
        // below demand.
        Window.LoadGame(5, false);
        app.TakeError("XmlException");
        app.Frame();
        Assert.StartsWith("This save cannot be read", app.TextOf("SaveInfo"));
        Assert.Same(running, GameController.GameManager);
        Assert.False(Hub.GameIsLoaded);
        Assert.Equal("", SceneController.Instance.GetSceneToLoad());
    }

    [Fact]
    public void A_deleted_slot_is_free()
    {
        app.Load("main_mobile");
        GameSavesManager.SaveGame(3, "Gone", "id");
        Open(load: true);
        Choose(3);
        app.Click("LoadSaveMenu/Window/Delete");
        Assert.False(File.Exists(SlotFile(3)));
        Assert.False(Row(3).Get<Toggle>()!.Interactable);
        Assert.False(app.Get<Button>("LoadSaveMenu/Window/Load").Interactable);
    }

    /// <summary>
    /// Fails only on deletion. The rest is inherited, so the window can go on listing the slot as
    /// usual.
    /// </summary>
    sealed class WriteProtected : FileSavingManager
    {
        public override void DeleteGame(string saveSlotName) => throw new UnauthorizedAccessException("Access to the path is denied.");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_save_that_cannot_be_deleted_stays_and_the_player_is_told(bool inMainMenu)
    {
        app.Load("main_mobile");
        GameSavesManager.SaveGame(3, "Stays", "id");
        if (inMainMenu)
        {
            app.Load("menu_mobile");
            app.Click("Entries/Play");
            app.Run(0.5f);
            app.Click("PlayLocal/LoadGame");
            app.Run(0.5f);
        }
        else Open(load: true);
        Choose(3);
        // The manager in use sits in a private static field, hence the reflection. It is exchanged
        // only after the row has been chosen, and the finally block clears it, because a static
        // field would carry the failing manager into later tests.
        FieldInfo files = typeof(GameSavesManager).GetField("savingManager", BindingFlags.Static | BindingFlags.NonPublic)!;
        files.SetValue(null, new WriteProtected());   // whoever runs the tests may be allowed to delete everything
        try
        {
            app.Click("LoadSaveMenu/Window/Delete");
        }
        finally
        {
            files.SetValue(null, null);
        }
        Assert.Equal("That did not work", app.TextOf("SaveInfo"));
        Assert.True(Row(3).Get<Toggle>()!.Interactable);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_that_was_cut_off_is_offered_once(bool automaticSaveIsDamaged)
    {
        PeopleMatchTests.SetUp(people: 1, bots: 2, seed: 5);
        app.Load("main_mobile");
        app.RunUntil(() => GameController.GameManager.PlayerCurrent!.IsHuman, 300);
        string id = GameController.Game.GetGameId();
        GameSavesManager.SaveGame(4, "By hand", id);
        // With the automatic file damaged, the save in slot 4 is the only readable one with this
        // id, so the menu must fall back on it. The id after resuming is therefore the same in
        // both cases.
        if (automaticSaveIsDamaged) File.WriteAllText(SlotFile(5), "<GameSave><GameMan");
        // Leaves the match before the preference is set, so that nothing done while its scene
        // closes can replace the 0 afterwards.
        app.Load("loading");
        Prefs.SetInt("GameClosedCorrect", 0);   // as a killed program leaves it

        app.Load("menu_mobile");
        app.Frame();
        if (automaticSaveIsDamaged) app.TakeError("XmlException");
        app.Click("ResumePopup/Content/Answers/Resume");
        Arrive();
        Assert.Equal(id, GameController.Game.GetGameId());
        app.Click("LoadingScreen/Content/Start");
        app.RunUntil(() => GameController.GameManager.PlayerCurrent!.IsHuman, 300);

        app.Load("menu_mobile");
        Assert.Null(Scenes.FindObject("ResumePopup"));
    }

    [Fact]
    public void Leaving_promises_to_keep_only_a_match_that_was_saved()
    {
        // The folder has to be there before the match loads, because the first automatic save
        // comes no later than the person's first turn. Removing it and then deleting the save
        // gives the dialog its three cases: not saved, kept, nothing to promise.
        Directory.CreateDirectory(InTheWay);
        PeopleMatchTests.SetUp(people: 1, bots: 2, seed: 5);
        app.Load("main_mobile");
        app.RunUntil(() => GameController.GameManager.PlayerCurrent!.IsHuman, 300);
        Assert.StartsWith("The game could not be saved", app.TextOf("SaveInfo"));   // in time to make room
        app.Run(5);
        Assert.True(app.Get<UiGroup>("SaveInfo").Alpha > 0.5f);   // at first everybody looks at the board, which moves
        OpenMenu();
        app.Click("GameMenu/Buttons/Exit");
        Assert.StartsWith("The game could not be saved", app.TextOf("ExitGameDialog/Content/SecondLine"));
        app.Click("ExitGameDialog/Content/Answers/No");
        Directory.Delete(InTheWay);
        app.Click("GameMenu/Buttons/Exit");   // it tries once more
        Assert.StartsWith("The game is kept", app.TextOf("ExitGameDialog/Content/SecondLine"));
        app.Click("ExitGameDialog/Content/Answers/No");
        // The dialog must go by what is on the disk now, not by the success of a moment ago.
        // Without an automatic save it has no second line.
        GameSavesManager.DeleteGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
        app.Click("GameMenu/Buttons/Exit");
        Assert.Null(Scenes.FindObject("ExitGameDialog/Content/SecondLine"));
    }

    /// <summary>A window that was closed in the midst of a turn has kept it as far as it had come.</summary>
    [Fact]
    public void Whoever_leaves_in_the_turn_that_he_resumed_reads_that_it_is_kept_as_it_was_then()
    {
        PeopleMatchTests.SetUp(people: 1, bots: 2, seed: 5);
        app.Load("main_mobile");
        app.RunUntil(() => GameController.GameManager.PlayerCurrent!.IsHuman, 300);
        GameController.GameManager.ChooseSection(0);
        // The coins mark the stages of the turn. 87 is kept by KeepTurn and comes back with the
        // load; 88 is set after that and exists only in memory, so the file must still say 87.
        GameController.GameManager.PlayerCurrent!.Coins = 87;
        Hub.undoController.PushToStack();
        Assert.EndsWith("when your latest turn began. Resume it from the menu.", WhatIsKept(), StringComparison.Ordinal);
        Hub.KeepTurn();
        Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
        app.Run(1);
        GameController.GameManager.PlayerCurrent!.Coins = 88;
        Hub.undoController.PushToStack();
        // The automatic save now holds the middle of a turn, so the beginning of the turn would be
        // the wrong promise and the text has to name the loading instead.
        Assert.EndsWith("when you loaded it. Resume it from the menu.", WhatIsKept(), StringComparison.Ordinal);
        Assert.Contains("Coins=\"87\"", File.ReadAllText(SlotFile(5)));
        Hub.NextTurn();
        // TurnCount starts at 0, so 1 is the second round. The person's turn that begins there is
        // saved afresh, and the first wording is right again.
        app.RunUntil(() => GameController.GameManager is { TurnCount: 1, PlayerCurrent.IsHuman: true } && ShowEnemyMoves.Instance.AllAnimationsFinished(), 300);
        Assert.EndsWith("when your latest turn began. Resume it from the menu.", WhatIsKept(), StringComparison.Ordinal);

        string WhatIsKept()
        {
            OpenMenu();
            app.Click("GameMenu/Buttons/Exit");
            string text = app.TextOf("ExitGameDialog/Content/SecondLine");
            app.Click("ExitGameDialog/Content/Answers/No");
            Hub.menu.ShowMenu(false);
            app.Frame();
            return text;
        }
    }

    /// <param name="botsEndMatch">what they do is still shown, and nobody has seen the scores</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [InlineData(true, true)]
    public void Whoever_closes_the_window_keeps_the_turn_as_far_as_it_has_come(bool botsAct, bool botsEndMatch = false)
    {
        PeopleMatchTests.SetUp(people: 1, bots: 2, seed: 5);
        app.Load("main_mobile");
        app.RunUntil(() => GameController.GameManager.PlayerCurrent!.IsHuman && ShowEnemyMoves.Instance.AllAnimationsFinished(), 300);
        GameController.GameManager.ChooseSection(0);
        GameController.GameManager.PlayerCurrent!.Coins = 87;
        Hub.undoController.PushToStack();
        Player nextBot = GameController.GameManager.players.First(player => !player.IsHuman);
        // The first bot receives one star of each kind up to Objective, so that the match ends
        // within the second that runs below. The tuple then checks that it has ended in this case
        // only, and that a bot is the current player.
        if (botsEndMatch) foreach (StarType goal in Enum.GetValues<StarType>().Where(goal => goal <= StarType.Objective)) nextBot.stars[goal] = 1;
        if (botsAct)
        {
            Hub.NextTurn();
            app.Run(1);
            Assert.Equal((false, botsEndMatch), (GameController.GameManager.PlayerCurrent.IsHuman, GameController.GameManager.GameFinished));
        }
        // Until the window closes, the automatic save knows nothing of the 87 coins, even if the
        // bots have begun to act. Finding them after App.End shows that closing itself writes the
        // person's turn.
        Assert.DoesNotContain("Coins=\"87\"", File.ReadAllText(SlotFile(5)));
        Engine.App.End();
        Assert.Contains("Coins=\"87\"", File.ReadAllText(SlotFile(5)));
    }

    [Fact]
    public void A_match_in_which_no_person_has_acted_gives_way_without_a_question()
    {
        PeopleMatchTests.SetUp(people: 1, bots: 2, seed: 5);
        app.Load("main_mobile");
        app.RunUntil(() => GameController.GameManager.PlayerCurrent!.IsHuman, 300);
        // The person has not acted, so nothing of his would be lost. One chosen section and a save
        // turn the answer into 1, because TurnCount 0 is reported as round 1.
        Assert.Null(GameSavesManager.GetRoundSavedOnlyAutomatically());
        GameController.GameManager.ChooseSection(0);
        Hub.SaveGame();
        Assert.Equal(1, GameSavesManager.GetRoundSavedOnlyAutomatically());
    }

    [Fact]
    public void Watching_bots_leaves_the_own_match_to_be_resumed()
    {
        PeopleMatchTests.SetUp(people: 1, bots: 2, seed: 5);
        app.Load("main_mobile");
        app.RunUntil(() => GameController.GameManager.PlayerCurrent!.IsHuman, 300);
        string own = File.ReadAllText(SlotFile(5));
        BotMatch.SetUp(2, seed: 1);
        app.Load("main_mobile");
        app.RunUntil(() => GameController.GameManager.TurnCount == 2, 300);
        Assert.Equal(own, File.ReadAllText(SlotFile(5)));
    }

    /// <summary>A match of one's own that has come to round 17; its first round lies in the first slot.</summary>
    void PlayToRound17()
    {
        PeopleMatchTests.SetUp(people: 1, bots: 2, seed: 5);
        app.Load("main_mobile");
        app.RunUntil(() => GameController.GameManager.PlayerCurrent!.IsHuman, 300);
        GameSavesManager.SaveGame(0, "Round 1", GameController.Game.GetGameId());
        Clock.UtcNow += TimeSpan.FromHours(1);
        // Jumps ahead instead of playing: counted from 0, 16 stands for round 17. Slot 0 was
        // written before this and stays at round 1.
        GameController.GameManager.TurnCount = 16;
        Hub.SaveGame();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_save_of_another_match_takes_the_place_of_the_running_one_only_after_a_question(bool automaticSaveIsDeleted)
    {
        PlayToRound17();
        // The content is that of the running match; the different id alone makes it another one.
        GameSavesManager.SaveGame(1, "Another match", "another");
        Clock.UtcNow += TimeSpan.FromMinutes(1);
        GameController.GameManager.ChooseSection(0);
        GameController.GameManager.PlayerCurrent!.Coins = 87;
        Hub.undoController.PushToStack();
        GameManager running = GameController.GameManager;
        Open(load: true);
        if (automaticSaveIsDeleted)
        {
            Choose(5);
            app.Click("LoadSaveMenu/Window/Delete");
            Assert.False(File.Exists(SlotFile(5)));
        }
        Choose(1);
        app.Click("LoadSaveMenu/Window/Load");
        Assert.StartsWith("Your game in round 17 ", app.TextOf("LossQuestion/Content/FirstLine"));
        app.KeyPress(Key.Escape);
        Assert.Null(Scenes.FindObject("LossQuestion"));
        Assert.True(Window.Object.ActiveSelf);
        Assert.Same(running, GameController.GameManager);
        // If the automatic save was deleted above, this read would throw unless the file had been
        // written anew by now, and then too with the beginning of the turn.
        Assert.DoesNotContain("Coins=\"87\"", File.ReadAllText(SlotFile(5)));   // it still begins the turn again
        app.Click("LoadSaveMenu/Window/Load");
        app.Run(0.5f);
        app.Click("LossQuestion/Content/Answers/Yes");
        Arrive();
        app.Click("LoadingScreen/Content/Start");
        app.Frame();
        Assert.Equal("another", GameSavesManager.GetAutomaticSaveGameId());
        Assert.Null(GameSavesManager.GetRoundSavedOnlyAutomatically());   // saved by itself again, but in the turn that the slot holds
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_goes_back_within_his_match_is_asked_only_before_he_loses_whole_turns(bool isSameTurn)
    {
        PlayToRound17();
        // Slot 0 holds round 1 at first, so loading it would throw away 16 rounds and needs a
        // question. Overwritten with round 17 it holds the same turn, and an automatic save that
        // is a minute newer must not matter.
        if (isSameTurn)
        {
            GameSavesManager.SaveGame(0, "Round 17", GameController.Game.GetGameId());
            Clock.UtcNow += TimeSpan.FromMinutes(1);
            Hub.SaveGame();   // as after loading it
        }
        Open(load: true);
        Choose(0);
        app.Click("LoadSaveMenu/Window/Load");
        Assert.Equal(isSameTurn, Scenes.FindObject("LossQuestion") == null);
    }

    [Theory]
    [InlineData(0, false, true)]
    [InlineData(0, true, true)]
    [InlineData(5, false, true)]
    [InlineData(5, true, false)]
    public void Turns_for_which_the_disk_had_no_room_are_lost_only_after_a_question(int slot, bool hasRoomByNow, bool isAsked)
    {
        // Three stages are in play: round 1 in slot 0, round 17 in slot 1 and in the automatic
        // file, round 25 in memory only. Loading slot 0 loses turns either way. Loading slot 5
        // loses what came after round 17 while the folder blocks the file; once the folder is
        // gone, the file can be brought up to date first, so nothing is lost and nobody is asked.
        PlayToRound17();
        GameSavesManager.SaveGame(1, "Round 17", GameController.Game.GetGameId());
        Directory.CreateDirectory(InTheWay);
        GameController.GameManager.TurnCount = 24;
        Hub.SaveGame();
        if (hasRoomByNow) Directory.Delete(InTheWay);
        Open(load: true);
        Choose(slot);
        app.Click("LoadSaveMenu/Window/Load");
        Assert.Equal(isAsked, Scenes.FindObject("LossQuestion") != null);
        if (isAsked) Assert.StartsWith("Your game in round 25 ", app.TextOf("LossQuestion/Content/FirstLine"));
        else Assert.Contains("TurnCount=\"24\"", File.ReadAllText(SlotFile(5)));
    }

    [Fact]
    public void A_slot_of_the_same_round_does_not_hold_what_went_another_way()
    {
        // Two histories reach round 17: one gains 1 coin and lies in slot 1, the other starts
        // again from slot 0 and gains 2. An equal round number is not enough to call the second
        // one saved, so the answer is null for the first and 17 for the second.
        PlayToRound17();
        Gain(coins: 1);
        GameSavesManager.SaveGame(1, "Round 17", GameController.Game.GetGameId());
        Clock.UtcNow += TimeSpan.FromMinutes(1);
        Hub.SaveGame();   // as after loading it
        Assert.Null(GameSavesManager.GetRoundSavedOnlyAutomatically());
        GameSavesManager.LoadGame(GameSavesManager.GetSaveSlotName(0));
        GameController.GameManager.TurnCount = 16;
        Gain(coins: 2);
        Hub.SaveGame();
        Assert.Equal(17, GameSavesManager.GetRoundSavedOnlyAutomatically());

        static void Gain(short coins)
        {
            GameManager match = GameController.GameManager;
            match.actionLog.CreateNewLog(new GainNonboardResourceLogInfo(match) { Type = LogInfoType.GainCoin, Amount = coins });
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_match_asks_before_it_takes_the_place_of_one_that_is_in_no_slot(bool isInSlot)
    {
        PlayToRound17();
        // A match that also lies in a slot survives when the new one takes over the automatic
        // save, so here no question is due.
        if (isInSlot) GameSavesManager.SaveGame(1, "Round 17", GameController.Game.GetGameId());
        string own = File.ReadAllText(SlotFile(5));
        app.Load("menu_mobile");
        app.Frame();
        app.Click("Entries/Play");
        app.Click("PlayLocal/NewGame");
        app.Run(0.3f);
        app.Click("HotseatMenu/Sheet/Main");
        Assert.Equal(isInSlot, Scenes.FindObject("LossQuestion") == null);
        if (!isInSlot)
        {
            app.Run(0.5f);
            app.Click("LossQuestion/Content/Answers/No");
            app.Run(0.3f);
            // After No the match must be untouched: no change of scene is on its way and the
            // automatic file reads the same as before. The same button then asks again, and only
            // Yes lets the new match begin.
            Assert.Equal(("", own), (SceneController.Instance.GetSceneToLoad(), File.ReadAllText(SlotFile(5))));
            app.Click("HotseatMenu/Sheet/Main");
            app.Run(0.5f);
            app.Click("LossQuestion/Content/Answers/Yes");
        }
        Arrive();
        Assert.Equal(SceneController.SCENE_MAIN_NAME, Scenes.Active.Name);
    }

    [Fact]
    public void A_match_that_a_bot_begins_can_be_resumed_before_the_first_turn_of_a_person()
    {
        // Tries seeds from 1 upwards until the first player is a bot, so the test does not rest on
        // how one particular seed orders the players.
        int seed = 0;
        do PeopleMatchTests.SetUp(1, 3, ++seed);
        while (GameController.GameManager.players[0].IsHuman);
        app.Load("main_mobile");
        // No person has had a turn yet, so this succeeds only if an automatic save exists as soon
        // as the match begins.
        Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
        app.RunUntil(() => GameController.GameManager.PlayerCurrent!.IsHuman, 300);
        Assert.Equal(0, GameController.GameManager.TurnCount);
    }

    [Fact]
    public void Without_a_readable_save_the_menu_says_that_the_match_is_lost()
    {
        // No match has run in this test, so the folder may be missing, and writing the file would
        // then fail.
        Directory.CreateDirectory(Path.Combine(Folders.Persistent, "Saves"));
        File.WriteAllText(Path.Combine(Folders.Persistent, "Saves", GameSavesManager.AUTOMATIC_SAVE_FILE), "<Save");
        Prefs.SetInt("GameClosedCorrect", 0);
        app.Load("menu_mobile");
        app.Frame();
        app.Click("CorruptedSavePopup/Content/Answers/Ok");
        Assert.Null(Scenes.FindObject("CorruptedSavePopup"));
        Assert.True(MainMenuCrashPopups.IsGameClosedCorrect());
        app.TakeError("XmlException");
        app.Click("Entries/Play");   // looks into the save once more
        Assert.Equal("Damaged", app.TextOf("PlayLocal/Resume/Face/Info"));
        app.TakeError("XmlException");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_older_match_is_not_taken_for_one_that_was_cut_off_before_it_saved_itself(bool wasSavedByHand)
    {
        BotMatch.SetUp(2, seed: 1);
        // The automatic save belongs to the older match, while OfflineGameId names the newer one
        // as the match that was cut off. Resuming may be offered only if a save with that id
        // exists, here in slot 1; the older match must not step in for it. In both cases the mark
        // of the cut off match is cleared.
        GameSavesManager.SaveGame(GameSavesManager.GetAutomaticSaveSlotId(), "", "older");
        if (wasSavedByHand) GameSavesManager.SaveGame(1, "By hand", "newer");
        Prefs.SetInt("GameClosedCorrect", 0);
        Prefs.SetText("OfflineGameId", "newer");
        app.Load("menu_mobile");
        app.Frame();
        if (wasSavedByHand)
        {
            app.Click("ResumePopup/Content/Answers/Resume");
            Arrive();
            Assert.Equal("newer", GameController.Game.GetGameId());
        }
        Assert.Null(Scenes.FindObject("ResumePopup"));
        Assert.True(MainMenuCrashPopups.IsGameClosedCorrect());
    }
}
