/*
 * Drives a whole match through GameController: starting, ending turns, saving, loading, undoing,
 * server messages and clicks on hexes. The scene is loaded without a prepared match, which gives
 * one person against two bots. Hub, Match and Person look up the current objects at each use, so
 * after a load they mean the new match, and a test that needs the old one keeps its own reference.
 * PlayTopAction does the least that allows a turn to end.
 */
using Common.GameSaves;
using Velmor.Multiplayer.Messages;

namespace Velmor.Tests.Match;

public sealed class GameControllerTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    /// <summary>
    /// Single throws unless exactly one player is human, so this cannot be used in a match of bots
    /// alone.
    /// </summary>
    static Player Person => Match.players.Single(player => player.IsHuman);

    [Fact]
    public void A_scene_opened_without_a_match_starts_one_against_two_bots()
    {
        app.Load("main_mobile");
        // The person is sorted to the front and the bots by name, so the comparison does not
        // depend on the seating.
        Assert.Equal(["Tarnwick", "Bot 1", "Bot 2"],
            Match.players.OrderByDescending(player => player.IsHuman).ThenBy(player => player.Name).Select(player => player.Name));
        Assert.Equal((Faction.Varuza, PlayerMatType.Industrial), (Match.PlayerCurrent!.matFaction.faction, Match.PlayerCurrent.matPlayer.matType));
        Assert.Equal("Round 1", app.TextOf("TurnCounter"));
    }

    [Fact]
    public void A_running_match_is_marked_until_it_is_left()
    {
        app.Load("main_mobile");
        // The default given here is the opposite of the expected value, and likewise in the last
        // line, so a key that was never written fails the test.
        Assert.Equal(0, Prefs.GetInt("GameClosedCorrect", 1));
        Assert.Equal(GameController.Game.GetGameId(), Prefs.GetText("OfflineGameId", ""));
        Assert.True(GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE));
        app.Load("loading");
        Assert.Equal(1, Prefs.GetInt("GameClosedCorrect", 0));
    }

    [Fact]
    public void Ending_a_turn_lets_the_bots_play_and_comes_back_to_the_person()
    {
        app.Load("main_mobile");
        int turns = 0;
        GameController.AfterEndTurnAIAndPlayer += () => turns++;
        // Before a section is chosen this call must not end the turn, which the count of 0
        // confirms.
        Hub.PopupWindowsBeforeNextTurn();   // nothing was chosen yet
        Assert.Equal(0, turns);

        PlayTopAction();
        Hub.NextTurn();
        app.RunUntil(() => Match.TurnCount == 1 && Match.PlayerCurrent == Person, 60);
        // One for the person and one for each of the two bots. TurnCount starts at 0, so 1 is
        // displayed as round 2.
        Assert.Equal(3, turns);
        Assert.Equal("Round 2", app.TextOf("TurnCounter"));
        Assert.False(Hub.endTurnButton.Interactable);
        // The value -1 stands for no section, so anything else shows that the bot really acted.
        Assert.All(Match.players.Where(player => !player.IsHuman), bot => Assert.NotEqual(-1, bot.lastMatSection));
    }

    [Fact]
    public void The_automatic_save_brings_the_turn_back_and_goes_on_being_offered()
    {
        app.Load("main_mobile");
        GameManager first = Match;
        int coins = Person.Coins;
        PlayTopAction();
        // The running match is moved away from the saved one in two ways, by a played action and
        // by extra coins, so that a load without effect would be noticed.
        Person.Coins += 5;
        Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
        app.Frame();
        Assert.NotSame(first, Match);
        Assert.Equal(coins, Person.Coins);
        Assert.Equal(-1, Person.currentMatSection);
        Assert.False(Hub.GameIsLoaded);
        // Loading must not count as leaving the match: the mark stays at 0, as it is while a match
        // runs.
        Assert.Equal(0, Prefs.GetInt("GameClosedCorrect", 1));

        // The new match is followed, the old one no longer.
        Hub.NextTurn();
        // A turn played to its end shows that the controller listens to the loaded match. The
        // count of the first match staying at 0 shows that it was let go.
        app.RunUntil(() => Match.TurnCount == 1 && Match.PlayerCurrent == Person, 60);
        Assert.Equal(0, first.TurnCount);
    }

    [Fact]
    public void An_earlier_state_takes_the_place_of_the_match()
    {
        app.Load("main_mobile");
        string earlier = GameController.Game.SaveToString();
        PlayTopAction();
        // The state is exchanged between the two Hub calls: the first prepares for the change, and
        // the second follows the match that has taken its place. A full turn afterwards shows that
        // play goes on.
        Hub.PrepareBeforeUndo();
        GameController.Game.LoadFromString(earlier);
        Hub.AfterUndo();
        app.Frame();
        Assert.Equal(-1, Person.currentMatSection);
        Assert.False(Hub.GameIsLoaded);
        PlayTopAction();
        Hub.NextTurn();
        app.RunUntil(() => Match.TurnCount == 1, 60);
    }

    [Fact]
    public void A_damaged_or_missing_save_leaves_the_running_match_alone()
    {
        app.Load("main_mobile");
        GameManager running = Match;
        // Slot 1 holds XML that breaks off in the middle and slot 0 has no file. Both loads return
        // false, but only the broken one logs an error, which TakeError takes off the record.
        File.WriteAllText(Path.Combine(Folders.Persistent, "Saves", GameSavesManager.GetSaveSlotName(1)), "<GameSave><GameMan");
        Assert.False(Hub.LoadGame(GameSavesManager.GetSaveSlotName(1)));
        app.TakeError("XmlException");
        Assert.False(Hub.LoadGame(GameSavesManager.GetSaveSlotName(0)));
        Assert.Same(running, Match);
        Assert.False(Hub.GameIsLoaded);
        PlayTopAction();
        Hub.NextTurn();
        app.RunUntil(() => Match.TurnCount == 1, 60);
    }

    [Fact]
    public void Messages_of_the_server_are_executed_one_a_frame_in_their_order()
    {
        app.Load("main_mobile");
        // Animations from the start of the match are waited out, so that they cannot hold the
        // messages back and upset the count of frames.
        app.RunUntil(ShowEnemyMoves.Instance.AllAnimationsFinished);
        var executed = new List<int>();
        for (int i = 0; i < 3; i++) Hub.AddMessageToExecute(new Note(i, executed));
        app.Frame();
        Assert.Equal([0], executed);
        app.Frames(2);
        Assert.Equal([0, 1, 2], executed);
    }

    [Fact]
    public void Clicks_on_the_board_reach_only_who_asked_for_them()
    {
        app.Load("main_mobile");
        var clicked = new List<GameHexPresenter>();
        GameController.HexGetFocused += clicked.Add;
        GameHexPresenter home = Hub.GetGameHexPresenter(Person.GetCapital()!);
        GameController.SetFocusHex(home);
        Assert.Empty(clicked);
        // The same hex is focused before and after this line. Only the mode differs, so it is the
        // mode that decides whether the event is raised.
        GameController.HexSelectionMode = GameController.SelectionMode.Deploy;
        GameController.SetFocusHex(home);
        Assert.Equal([home], clicked);
    }

    [Fact]
    public void An_empty_deck_of_combat_cards_is_told_once()
    {
        app.Load("main_mobile");
        Match.InformAboutCombatCardsAmount(0);
        Assert.NotNull(Scenes.FindObject("NoMoreCombatCards"));
        // Six seconds are enough for the first notice to vanish. Finding none after the second
        // call therefore means that no new one was made.
        app.Run(6);
        Match.InformAboutCombatCardsAmount(0);
        Assert.Null(Scenes.FindObject("NoMoreCombatCards"));
    }

    /// <summary>Takes a coin, or whatever the first section offers first.</summary>
    static void PlayTopAction()
    {
        // The section has to be chosen before its action is set. The action goes straight to the
        // action manager, so no input from the person is awaited.
        Match.ChooseSection(0);
        Match.actionManager.SetSectionAction(Person.matPlayer.GetPlayerMatSection(0)!.ActionTop, null, 0);
    }

    /// <summary>
    /// Writes its number down when it is executed, so the list shows both how many messages have
    /// run and in which order.
    /// </summary>
    sealed class Note(int number, List<int> notes) : IExecutableMessage
    {
        public void Execute(GameManager gameManager) => notes.Add(number);
    }
}
