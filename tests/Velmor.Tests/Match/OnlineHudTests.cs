/*
 * Tests what the match screen shows in online games, without a server: incoming messages are built
 * by hand and executed on the match. Open sets up the match, the list of players and the own seat,
 * loads the scene and then starts the game; without an own faction it opens as a spectator. Tests
 * for phones first replace the app that the constructor made. Return saves the match to a string,
 * loads it again and reloads the scene, which stands for a player coming back to a running game.
 * BeginEncounter and MoveToFactory prepare matches that are interrupted in the middle of a turn.
 */
using Velmor.GameLogic.Tests;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.Tests.Match;

/// <summary>What only online games show: the clocks, and for spectators the choice of whom to watch.</summary>
public sealed class OnlineHudTests : IDisposable
{
    /// <summary>
    /// The order given to StartOnline. The first faction has the first turn, so Open(seats[0])
    /// begins with the own turn and Open(seats[2]) with somebody else's.
    /// </summary>
    static readonly Faction[] seats = [Faction.Varuza, Faction.Rovuzu, Faction.Vuveve, Faction.Raruda];

    /// <summary>
    /// Not readonly, because tests for phones dispose it and put another in its place before they
    /// call Open.
    /// </summary>
    TestApp app = new();

    public void Dispose() => app.Dispose();

    static GameManager Match => GameController.GameManager;
    static MultiplayerController Online => MultiplayerController.Instance;

    void Open(Faction? own, Faction[]? order = null)
    {
        GameController.Game.CreateNewGameManager();
        Match.StartOnline(own, order ?? seats);
        // Spectator mode follows StartOnline, as it is the match created there that is watched.
        if (own == null) Match.StartSpectatorMode();
        Online.StartMultiplayer(Match);
        // The players are listed in the order of Match.players, so an index means the same person
        // in both lists. The clocks start at 90061 seconds, which is one day, one hour, one minute
        // and one second, and differ by a second each.
        Online.playersInGame.AddRange(Match.players.Select((player, i) => new PlayerData($"Seat {i}", Guid.NewGuid(), (int)player.matFaction.faction, 0)
        {
            PlayerClock = 90061 + i,
            MapLoaded = true,
        }));
        if (own != null) Online.AdjustOwnerPlayer();
        // Minus one stands for no faction, as a spectator has none.
        PlayerInfo.me.Faction = (int?)own ?? -1;
        app.Load("main_mobile");
        app.Frames(3);
        // The game starts after the scene is loaded and has run a few frames, so the panels are
        // there to hear of the first turn.
        Match.StartGame();
    }

    /// <summary>
    /// Pairs each faction with both kinds of device, as the homes lie in different places and the
    /// phone has a layout of its own.
    /// </summary>
    public static IEnumerable<TheoryDataRow<Faction, bool>> Homes =>
        from faction in Enum.GetValues<Faction>() from phone in (bool[])[false, true] select new TheoryDataRow<Faction, bool>(faction, phone);

    [Theory]
    [MemberData(nameof(Homes))]
    public void At_the_start_of_a_turn_no_clock_covers_the_own_home(Faction own, bool phone)
    {
        app.Dispose();
        app = new(phone);
        // The own faction comes first so that it has the first turn; three of the others fill the
        // remaining seats.
        Open(own, [own, .. Enum.GetValues<Faction>().Where(faction => faction != own).Take(3)]);
        app.Run(4);
        Assert.True(Match.IsMyTurn());
        // The covered part of the screen as fractions, measured from the far end of both axes. On
        // a width of 1280, an X of 0.25 covers what lies beyond 960.
        Vector2 clocks = GameController.Instance.clocks.Covered;
        // Both the capital and the places of the own units have to stay free.
        foreach (GameHex? hex in (GameHex?[])[Match.PlayerOwner!.GetCapital(), .. Match.PlayerOwner.GetAllUnits().Select(unit => unit.position)])
        {
            Vector2 place = GameController.Instance.GetGameHexPresenter(hex!).GetWorldPosition();
            // Tests the middle of the hex and four points one unit around it, so that the clocks
            // do not cut into the hex either.
            foreach (Vector3 way in (Vector3[])[default, Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ])
            {
                Vector2 pixel = TestApp.PixelOf(VectorUtils.Vector2To3D(place) + way);
                Assert.False(pixel.X > Display.Width * (1 - clocks.X) && pixel.Y > Display.Height * (1 - clocks.Y), $"{hex} lies at {pixel}");
            }
        }
    }

    /// <summary>
    /// 183909 seconds are 2 days, 3 hours, 5 minutes and 9 seconds. The first form leaves the days
    /// out, the second writes them even when they are 0, and the plain one writes them from one day
    /// on.
    /// </summary>
    [Theory]
    [InlineData(59, "00:00:<size=60%>59", "0d 00:00:<size=60%>59", "00:00:59")]
    [InlineData(90061, "01:01:<size=60%>01", "1d 01:01:<size=60%>01", "1d 01:01:01")]
    [InlineData(183909, "03:05:<size=60%>09", "2d 03:05:<size=60%>09", "2d 03:05:09")]
    public void Times_are_written_with_days_where_games_take_days(int seconds, string stay, string go, string plain) =>
        Assert.Equal((stay, go, plain), (ClockTexts.PlayAndStay(seconds), ClockTexts.PlayAndGo(seconds), ClockTexts.Plain(seconds)));

    [Fact]
    public void A_key_opens_and_closes_the_chat_of_those_who_play()
    {
        Open(seats[2]);
        // The button to open the chat appears some time after the start, so the test waits for it
        // before pressing keys.
        app.RunUntil(() => Scenes.FindObject("OpenChat") != null);
        app.KeyPress(Key.Space);   // the banner
        app.Run(1);
        app.KeyPress(Key.F8);
        Assert.True(app.Find("Chat/Window").ActiveInHierarchy);
        // The open window takes the place of the button, which comes back when the window is
        // closed.
        Assert.Null(Scenes.FindObject("OpenChat"));
        app.KeyPress(Key.F8);
        Assert.NotNull(Scenes.FindObject("OpenChat"));
    }

    /// <summary>Somebody else still has to take a bonus of this turn.</summary>
    [Fact]
    public void A_turn_that_was_ended_too_early_ends_as_soon_as_it_can_and_the_next_one_does_not()
    {
        Prefs.SetInt(OptionsManager.PREFS_KEY_WARNINGS_ACTIVE, 0);
        Open(Faction.Varuza);
        EndTurnControl control = GameController.Instance.endTurn;
        // In the first turn the button is clicked while input is locked; in the second it is not.
        // The click must end the first turn as soon as input is free, and must not be remembered
        // for the second.
        for (int turn = 0; turn < 2; turn++)
        {
            while (!Match.IsMyTurn()) Match.NextTurn();
            // A different section in each turn: 0, then 1.
            Match.ChooseSection(turn);
            control.Enable();
            // Input is locked here as it is while others still have to answer.
            control.OnInputEnabled(false);
            if (turn == 0) control.OnClicked();
            app.Run(1);
            Assert.True(Match.IsMyTurn());
            control.OnInputEnabled(true);
            app.Run(1);
            // After the first turn it is somebody else's turn, after the second it is still the
            // own one.
            Assert.Equal(turn == 1, Match.IsMyTurn());
        }
    }

    [Fact]
    public void Keys_press_nothing_on_the_mat_while_others_act()
    {
        Open(seats[2]);
        app.Run(2);
        Assert.False(Match.IsMyTurn());
        app.KeyPress(Key.J);
        app.Run(1);
        // While others act, no button on the mat may be within reach of the keys, and no slip may
        // show a text.
        Assert.Equal([], GameController.Instance.matPlayer.Object.GetAllInChildren<Button>().Where(ScreenKeys.IsReachable));
        Assert.DoesNotContain(GameController.Instance.slips.GetAllInChildren<Label>(), label => label.IsActive && label.Text != "");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_returns_to_an_encounter_cannot_end_the_turn_and_lose_it(bool phone)
    {
        BeginEncounter(phone);
        Return();
        Assert.True(GameController.Instance.encounterCardPresenter.Object.ActiveInHierarchy);
        // The encounter is still open after the return, so the turn cannot be ended and its choice
        // lost.
        Assert.False(GameController.Instance.endTurnButton.Interactable);
        if (phone) Assert.Equal(BottomBar.BottomBarState.Hidden, BottomBar.Instance.State);
    }

    /// <summary>An objective has brought it meanwhile, and the match ends behind the option.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_returns_to_an_upgrade_chooses_it_on_his_mat_also_with_six_stars(bool phone)
    {
        // The position of the option on the encounter card; it is passed on as the number of the
        // action too.
        const int PaysForUpgrade = 1;
        BeginEncounter(phone);
        // Enough coins to pay for the option.
        Match.PlayerCurrent!.Coins = 10;
        Match.actionManager.SetSectionAction(Match.LastEncounterCard!.GetAction(PaysForUpgrade), null, PaysForUpgrade);
        // Gives the person one star of as many kinds as end the game, so that the match is due to
        // end while the upgrade is still to be chosen.
        foreach (StarType star in Enum.GetValues<StarType>().Take(GameManager.StarsToEndTheGame)) Match.PlayerCurrent.stars[star] = 1;
        Match.CheckStars();

        Return();
        // The upgrade has to be the open action after the return, and buttons on the mat must be
        // within reach to choose it.
        Assert.IsType<UpgradePresenter>(HumanInputHandler.Instance.GetSelectedPresenter());
        Assert.Contains(GameController.Instance.matPlayer.Object.GetAllInChildren<Button>(), ScreenKeys.IsReachable);
    }

    void BeginEncounter(bool phone)
    {
        app.Dispose();
        app = new(phone);
        Open(seats[0]);
        Player person = Match.PlayerCurrent!;
        // A section is chosen, its top action counts as finished, and the character is put on the
        // first hex with an encounter: the state a player leaves behind who goes away before
        // choosing an option.
        Match.ChooseSection(0);
        (person.topActionFinished, person.character.position) = (true, Match.gameBoard.hexMap.Cast<GameHex>().First(hex => hex.hasEncounter));
        Match.LastEncounterCard = new EncounterCard(29, Match);
        Match.LastEncounterCard.SetPlayer(person);
    }

    void MoveToFactory()
    {
        Open(seats[0]);
        Player person = Match.PlayerCurrent!;
        // The place of the move action differs from mat to mat, so the section is searched for
        // among those below FactorySection.
        int section = Enumerable.Range(0, MatPlayer.FactorySection)
            .First(id => person.matPlayer.GetPlayerMatSection(id)!.ActionTop!.Type == TopActionType.MoveGain);
        Match.ChooseSection(section);
        Match.actionManager.SetSectionAction(person.matPlayer.GetPlayerMatSection(section)!.ActionTop!, GameController.Instance.matPlayer, 0);
        // The character is put on the factory directly, while the move action is still open.
        person.character.position = Match.gameBoard.factory;
    }

    /// <summary>The bottom action might end the turn, and the card would be lost.</summary>
    [Fact]
    public void Who_ends_his_move_before_the_factory_cards_have_come_takes_one_before_he_goes_on()
    {
        MoveToFactory();
        GameController hub = GameController.Instance;
        hub.UpdateStats(true, false);   // as when workers have been driven away there
        // The move ends before the cards have come. The bottom action must stay locked now and
        // also when they lie on the table, until one is chosen.
        HumanInputHandler.Instance.GetSelectedPresenter()!.OnActionEnded();
        app.Run(1);
        Assert.False(hub.ChosenSection!.downActionPresenter.actionEnabled[0]);
        Match.OnShowFactoryCards(["1", "2", "3"]);
        app.Run(3);
        Assert.False(hub.ChosenSection.downActionPresenter.actionEnabled[0]);
        // Choosing the card is what unlocks the bottom action.
        hub.factoryCardPresenter.ChooseCard(1);
        app.Run(1);
        Assert.True(hub.ChosenSection.downActionPresenter.actionEnabled[0]);
    }

    [Fact]
    public void Who_returns_to_a_move_onto_the_factory_takes_a_card_before_the_turn_ends()
    {
        MoveToFactory();
        Return();
        // The move was open when the match was saved, so it has to be open again after the return.
        Assert.IsType<MovePresenter>(HumanInputHandler.Instance.GetSelectedPresenter());

        Match.OnShowFactoryCards(["1", "2", "3"]);
        app.Run(5);
        // Ending the move is not enough to end the turn: the button stays locked until a card has
        // been chosen.
        HumanInputHandler.Instance.OnInputEnded();
        app.Run(1);
        Assert.False(GameController.Instance.endTurnButton.Interactable);
        GameController.Instance.factoryCardPresenter.ChooseCard(1);
        app.Run(1);
        Assert.True(GameController.Instance.endTurnButton.Interactable);
    }

    /// <summary>The match is taken up as the server has it.</summary>
    void Return()
    {
        // Saving and loading again leaves just what the saved text holds, so a state that was kept
        // in the panels or in memory alone is lost here.
        GameController.Game.LoadFromString(GameController.Game.SaveToString());
        Online.StartMultiplayer(Match);
        // Set before the scene is loaded, so that the scene comes up knowing that the match is
        // under way.
        Online.ReturningToStartedGame = true;
        app.Load("main_mobile");
        app.Run(0.5f);
        Match.StartGame();
        app.Run(3);
    }

    [Fact]
    public void Whoever_opens_the_chat_by_a_click_can_write_at_once()
    {
        Open(seats[2]);
        app.RunUntil(() => Scenes.FindObject("OpenChat") != null);
        app.KeyPress(Key.Space);   // the banner
        app.Run(1);
        Toggle objectives = GameController.Instance.tabToggles[(int)PlayerTab.Objectives];
        // The objectives are opened first, to prove that the chat closes them.
        objectives.IsOn = true;
        app.Click("OpenChat");
        Assert.True(app.Find("Chat/Window").GetInChildren<InputField>()!.IsFocused);
        Assert.False(objectives.IsOn);   // it would cover the talk
    }

    [Theory]
    [InlineData(Faction.Varuza, true), InlineData(null, false)]
    public void Whoever_watches_has_no_turn(Faction? own, bool isAsked)
    {
        Open(own);
        app.RunUntil(static () => Scenes.FindFirst<TurnInfoPanel>() is { IsActive: true });
        // In both cases the side shown is the one whose turn it is; the difference is that the
        // panel waits for a key when one plays and does not when one watches.
        Assert.Equal((Match.PlayerOwner, isAsked), (Match.PlayerCurrent, Scenes.FindFirst<TurnInfoPanel>()!.WaitsForKey));
    }

    [Fact]
    public void Whoever_is_writing_when_his_turn_begins_still_reads_of_it()
    {
        Open(Faction.Varuza);
        app.Run(3);
        // An active input field takes the keys, so the letter typed next must not close the notice
        // of the turn; a click beside it does.
        Skin.Input(app.Canvas, "Line", "").Activate();
        app.KeyPress(Key.A);
        Assert.True(GameController.Instance.turnInfoPanel.WaitsForKey);
        app.Click(new Vector2(640, 300));
        Assert.False(GameController.Instance.turnInfoPanel.WaitsForKey);
    }

    [Fact]
    public void On_phones_the_mat_of_ones_own_turn_leaves_room_to_write()
    {
        app.Dispose();
        app = new(phone: true);
        Open(seats[0]);
        Assert.True(Match.IsMyTurn());
        app.RunUntil(() => Scenes.FindObject("OpenChat") != null);
        app.Run(3);
        // The own turn brings up the mat. The click on the field has to reach it, which fails if
        // the mat lies over the chat.
        app.Click("OpenChat");
        InputField field = app.Find("Chat/Window").GetInChildren<InputField>()!;
        app.Click(field.Object);
        Assert.True(field.IsFocused);
    }

    [Fact]
    public void The_own_clock_comes_first_and_pushes_the_others_away()
    {
        Open(seats[2]);
        // Looked up instead of taken from seats, as Match.players may be in another order.
        int own = Match.players.FindIndex(player => player.matFaction.faction == seats[2]);
        // Counts round the table from the own seat: with the own one at index 1, an offset of 3
        // gives (1 + 3) % 4 = 0.
        PlayerData Seat(int offset) => Online.playersInGame[(own + offset) % 4];
        // The first clock stands on its own, while the others lie in a column that can be folded
        // away, hence the two paths.
        Sprite? Emblem(int clock) => app.Get<Image>($"PlayerClocks/Clocks/{(clock == 0 ? "" : "Others/Column/")}Clock{clock}/Emblem").Sprite;
        for (int clock = 0; clock < 4; clock++) Assert.Same(GameController.factionInfo[(Faction)Seat(clock).Faction].logo, Emblem(clock));
        Assert.Null(Scenes.FindObject("Clock4"));

        Seat(0).PlayerClock = 59;
        // This Id marks a seat whose player has left, and such a seat has no clock.
        Seat(1).Id = PlayerData.LeaverId;
        // The third clock stays, since its player is merely silent; its dot shows that the
        // connection is gone.
        new PlayerSilentMessage(Seat(2).Faction, isSilent: true).Execute(Match);
        new PlayerLeftAsyncMessage(Seat(2).Id).Execute(Match);
        app.Frame();
        Assert.Equal("00:00:<size=60%>59", app.TextOf("Clock0/Time"));
        Assert.Null(Scenes.FindObject("Clock1"));
        Assert.Equal(SingleClockPresenter.STATUS_COLOR_INACTIVE, app.Get<Image>("Clock2/Dot").Color);
        new PlayerReconnectedAsyncMessage(Seat(2).Id).Execute(Match);
        app.Frame();
        Assert.Equal(SingleClockPresenter.STATUS_COLOR_ACTIVE, app.Get<Image>("Clock2/Dot").Color);
        // Somebody takes over the seat of the one who left, so its clock must come back.
        Online.OverrideAiWithPlayer("Seat", Guid.NewGuid(), Seat(1).Faction, 90062);
        Assert.NotNull(Scenes.FindObject("Clock1"));

        app.Click("PlayerClocks/Clocks/Clock0");
        // The second click comes during the movement and must be ignored: if it counted, the
        // others would be back after 0.6 seconds.
        app.Click("PlayerClocks/Clocks/Clock0");   // it is still moving
        app.Run(0.6f);
        Assert.Null(Scenes.FindObject("Clock1"));
        app.Click("PlayerClocks/Clocks/Clock0");
        app.Run(0.6f);
        Assert.NotNull(Scenes.FindObject("Clock1"));

        GameController.Instance.playerStats.ExpandDown();
        app.Frame();
        // One line for each of the four seats, the own one included.
        Assert.Equal(4, app.TextOf("AllPlayers/Clocks/Times").Split('\n').Length);
        Assert.Contains("Seat 1: 00:00:59", app.TextOf("AllPlayers/Clocks/Times"));
    }

    [Fact]
    public void Who_leaves_is_named_and_his_bot_is_called_one_until_he_is_back()
    {
        Open(seats[0]);
        Player leaver = Match.players.Find(player => player.matFaction.faction == seats[1])!;
        // Id and name are taken before the messages run, since a seat's Id may be replaced when
        // its player leaves, and the message of the return needs the old one.
        PlayerData seat = Online.GetPlayerData((int)seats[1])!;
        (Guid id, string name) = (seat.Id, seat.Name);
        // Looks the label up on each call, so it reads what is shown after the latest message.
        Label NameShown() => GameController.Instance.playersFactions.EntryOf(leaver).Object.Find("Name")!.Get<Label>()!;
        new PlayerSilentMessage(seat.Faction, isSilent: true).Execute(Match);
        new PlayerLeftMessage(id, seat.Faction, Departure.Silent).Execute(Match);
        app.Run(1);
        Assert.StartsWith($"<b>{name}</b>", app.TextOf("CompanyNews/Slip/Text"));
        Assert.Contains(Texts.Get("GameScene/PlayerSilent"), app.TextOf("CompanyNews/Slip/Text"));
        Assert.Equal($"{leaver.Name} (bot)", NameShown().Text);
        // The return has to take away the addition for bots at once, without a frame in between.
        new PlayerReconnectedMessage(name, id, seat.Faction, 100).Execute(Match);
        Assert.Equal((leaver.Name, false), (NameShown().Text, seat.IsSilent));
        // Gives the first news time to go, so that the slip can tell of the return.
        app.Run(7);
        Assert.Contains(Texts.Get("GameScene/PlayerReturned"), app.TextOf("CompanyNews/Slip/Text"));
    }

    [Fact]
    public void Whoever_surrenders_without_a_connection_meets_nobody_of_that_match_in_the_next_one()
    {
        Open(seats[0]);
        Match.IsAsynchronous = true;
        PlayerData leaver = Online.GetPlayerData((int)seats[1])!;
        // A player has given up, so that the list of this match holds a name that must not turn up
        // in the next one.
        new PlayerLeftMessage(leaver.Id, leaver.Faction, Departure.GaveUp).Execute(Match);
        app.Run(4);
        app.Click("OpenMenu");
        app.Click("GameMenu/Buttons/Forfeit");
        // The connection is lost while the question about surrendering is open; the answer still
        // has to lead to the menu.
        ConnectionProblem.ShowDisconnectedPanel();
        app.Click("SurrenderGameDialog/Content/Answers/Yes");
        app.RunUntil(static () => Scenes.Active.Name == SceneController.SCENE_MENU_NAME);
        // A match on this device with seven seats, among them the faction of the one who left. Its
        // bot must be shown under its own name.
        BotMatch.SetUp(seats: 7);
        app.Load("main_mobile");
        app.Frames(3);
        Player bot = Match.GetPlayerByFaction(seats[1])!;
        Assert.Equal(bot.Name, GameController.Instance.playersFactions.EntryOf(bot).Object.Find("Name")!.Get<Label>()!.Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_spectator_chooses_whose_side_is_shown(bool phone)
    {
        app.Dispose();
        app = new(phone);
        Open(null);
        // Watching begins with the first player.
        Assert.Equal(Match.players[0], Match.PlayerOwner);
        // Opens the panel of another player, which offers to pass coins when one plays.
        app.Click("PlayerOrder/Logo1");
        Assert.Null(Scenes.FindObject("PassCoins"));   // nobody gives away what belongs to others
        Player next = Match.players[1];
        app.Click($"WatchedFaction/Players/{next.matFaction.faction}");
        Assert.Equal(next, Match.PlayerOwner);
        // The choice changes whose side the match treats as the own one and also the statistics on
        // the screen.
        Assert.Equal(next, GameController.Instance.playerStats.header.player);
        Assert.Equal(PlateState.Chosen, app.Get<Plate>($"WatchedFaction/Players/{next.matFaction.faction}").State);
        Assert.Equal(PlateState.Plain, app.Get<Plate>($"WatchedFaction/Players/{Match.players[0].matFaction.faction}").State);
        app.Run(3);
        Assert.Null(Scenes.FindObject("OpenChat"));   // only who plays may write
    }

    [Theory]
    [InlineData("de", "Bot 3 (Leicht)")]
    [InlineData("en", "Bot 3 Easy")]
    public void Bots_are_called_in_the_language_of_who_plays_with_them(string language, string name)
    {
        GameController.Game.CreateNewGameManager();
        Match.StartOnline(seats[0], seats);
        // The language is set before StartMultiplayer, which is the call that turns the shared bot
        // name into one of this language.
        Texts.Language = language;
        (Match.players[1].IsHuman, Match.players[1].Name) = (false, PlayerNames.SharedBot(3, 1));
        (Match.players[2].IsHuman, Match.players[2].Name) = (false, "Anna 3");   // a bot plays on for her
        // Taken before the names are adapted: players of different languages share a match, so the
        // names must not change its digest.
        string digest = MatchDigest.Of(Match);
        Online.StartMultiplayer(Match);
        // The second name is left as it is although IsHuman is false, because it belongs to a
        // person and not to a shared bot.
        Assert.Equal((name, "Anna 3", digest), (Match.players[1].Name, Match.players[2].Name, MatchDigest.Of(Match)));
    }

    /// <summary>Whoever is the last one has won against those who left, whatever his points.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void Whose_time_runs_out_among_bots_sees_the_scores(bool phone)
    {
        app.Dispose();
        app = new(phone);
        Online.InitMultiplayer();
        Open(seats[0]);
        EndGameSequencePresenter end = GameController.Instance.endGameSequencePresenter;
        SceneObject card = GameController.Instance.encounterCardPresenter.Object;
        // An encounter is left open on purpose, to see that the end of the match closes it.
        card.SetActive(true);
        // All others give up, so bots hold their seats and the own player is the last person.
        foreach (PlayerData other in Online.playersInGame.Where(seat => seat != Online.GetOwnerPlayer()))
            new PlayerLeftMessage(other.Id, other.Faction, Departure.GaveUp).Execute(Match);
        new LastPlayerMessage(afterOutage: false).Execute(Match);
        ConnectionProblem.ShowOutOfTimePanel();
        // The points rise with the place: the own seat gets 0 and the last one 30. The own player
        // still has to come first, as the others have left.
        new PointsMessage([.. seats.Select((faction, place) => $"{(int)faction} 0 0 0 0 0 {10 * place} 0 0")]).Execute(Match);
        app.Run(1);
        Assert.Equal(Texts.Get("GameScene/ExitGameAlone"), app.TextOf("ConnectionProblem/Content/Error"));
        // The scores wait behind the notice that the time is up, and start when it is answered.
        Assert.False(end.playedSequence);
        app.Click("ConnectionProblem/Content/Answers/Ok");
        app.Frames(2);
        Assert.Equal((true, seats[0]), (end.playedSequence, (Faction)end.EndGameStats[0].faction));
        Assert.False(Online.IsVisiting || card.ActiveSelf);
        Assert.Null(Scenes.FindObject("InformationWindow"));   // it offers to play on
        app.Run(2);
        app.Click("EndGame/Skip");
        app.Run(6);
        string NameOf(int place) => Online.GetPlayerData((int)seats[place])!.Name;
        // Phones show the result in another window, so the names are looked up under other paths.
        Assert.Equal($"{NameOf(0)} wins", app.TextOf(phone ? "WinnerPanel/Window/Winner" : "Winner/Name"));
        Assert.Equal($"{NameOf(1)} (bot)", app.TextOf(phone ? "WinnerPanel/Window/Podium/Place2/Name" : "ScoreTable/Table/Window/Row2/Player"));
    }

    [Fact]
    public void Whoever_talks_over_the_scores_is_not_thrown_out_by_the_key_that_ends_writing()
    {
        Open(seats[0]);
        EndGameSequencePresenter end = GameController.Instance.endGameSequencePresenter;
        app.RunUntil(() => Scenes.FindObject("OpenChat") != null);
        // The scores are set by hand before the sequence starts, as no message brings them here.
        end.EndGameStats = Match.CalculateStats();
        end.StartEndGameSequence();
        app.Run(2);
        app.Click("EndGame/Skip");
        app.Run(6);
        app.Click(app.Find("Chat/Window").GetInChildren<InputField>()!.Object);
        // Escape undoes one thing at a time: the first press ends the writing and leaves the chat
        // open, the second closes the chat, and the third leaves for the lobby.
        app.KeyPress(Key.Escape);
        Assert.Null(Scenes.FindObject("OpenChat"));
        app.KeyPress(Key.Escape);
        Assert.NotNull(Scenes.FindObject("OpenChat"));
        Assert.Equal("", SceneController.Instance.GetSceneToLoad());
        app.KeyPress(Key.Escape);
        Assert.Equal(SceneController.SCENE_LOBBY_NAME, SceneController.Instance.GetSceneToLoad());
    }

    /// <summary>He went last and did not come back, and no bot has won for him.</summary>
    [Fact]
    public void Who_watches_reads_which_person_has_won()
    {
        Open(null);
        // In reverse, so that the player on the first seat is the last to go. He has left, while
        // the others have given up.
        foreach (Faction faction in seats.Reverse())
        {
            PlayerData seat = Online.GetPlayerData((int)faction)!;
            new PlayerLeftMessage(seat.Id, seat.Faction, faction == seats[0] ? Departure.Left : Departure.GaveUp).Execute(Match);
        }
        // The message names the winner's faction, which has to count more than the points below,
        // where he has the fewest.
        new EverybodyLeftMessage(Guid.NewGuid(), (int)seats[0]).Execute(Match);
        new PointsMessage([.. seats.Select((faction, place) => $"{(int)faction} 0 0 0 0 0 {10 * place} 0 0")]).Execute(Match);
        app.Run(3);
        app.Click("EndGame/Skip");
        app.Run(6);
        Assert.Equal($"{Online.GetPlayerData((int)seats[0])!.Name} wins", app.TextOf("Winner/Name"));
    }

    [Fact]
    public void Nobody_reads_that_he_may_go_when_somebody_else_is_back()
    {
        Open(seats[0]);
        // Brings up the window that tells the last person he may go; it must close when somebody
        // returns.
        new LastPlayerMessage(afterOutage: true).Execute(Match);
        app.Frames(2);
        app.Find("InformationWindow");
        new PlayerReconnectedMessage("Seat 1", Guid.NewGuid(), (int)seats[1], 100).Execute(Match);
        app.Frames(2);
        Assert.Null(Scenes.FindObject("InformationWindow"));
    }

    /// <summary>Here nobody can know who wins.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void Whose_time_runs_out_makes_room_for_whoever_has_come_back_or_still_may(bool isBack)
    {
        Open(seats[0]);
        // At first bots hold all other seats, as when nobody else is connected.
        foreach (Player other in Match.players.Where(player => player != Match.PlayerOwner)) other.IsHuman = false;
        ConnectionProblem.ShowOutOfTimePanel();
        app.Frames(3);
        Assert.Equal(Texts.Get("GameScene/OutOfTimeInfo"), app.TextOf("ConnectionProblem/Content/Error"));
        // Changed while the notice is open, so the answer must go by the state at the click and
        // not by that when the notice came up.
        Match.players.First(player => player != Match.PlayerOwner).IsHuman = isBack;
        app.Click("ConnectionProblem/Content/Answers/Ok");
        // Whether somebody is back or may still come, no scores are shown and the way leads to the
        // lobby.
        Assert.False(GameController.Instance.endGameSequencePresenter.playedSequence);
        app.RunUntil(static () => Scenes.Active.Name == SceneController.SCENE_LOBBY_NAME);
    }

    [Fact]
    public void A_spectator_compares_the_mats_until_he_folds_them()
    {
        Open(null);
        MatStage mat = GameController.Instance.matPlayer.Object.Get<MatStage>()!;
        // Each pair is the seat clicked and how far the mat is expected to be out. Choosing
        // another player keeps it out, a second click on the same one folds it, and the next
        // choice brings it back.
        foreach ((int seat, float presence) in ((int, float)[])[(0, 1), (1, 1), (1, 0), (2, 1)])
        {
            app.Click($"WatchedFaction/Players/{Match.players[seat].matFaction.faction}");
            // The pointer is moved away, so that hovering does not affect the mat.
            app.MoveTo(new(10, 10));
            app.Run(1);
            Assert.Equal(presence, mat.Presence);
        }
        Assert.Null(Scenes.FindObject("YourMat"));
    }

    [Fact]
    public void A_spectator_reads_what_the_player_at_turn_could_do()
    {
        Open(null);
        app.Run(1);
        app.Click($"WatchedFaction/Players/{Match.PlayerCurrent!.matFaction.faction}");
        app.Run(1);
        app.Click(TestApp.CentreOf(GameController.Instance.matPlayer.matSection[1].topActionPresenter.gainActionButton[0].Object));
        app.Run(0.5f);
        Assert.Contains(GameController.Instance.slips.GetAllInChildren<Label>(), label => label.IsActive && label.Text != "");
    }

    [Fact]
    public void On_phones_a_spectator_goes_from_mat_to_mat_and_sees_all_of_each()
    {
        app.Dispose();
        app = new(phone: true);
        Open(null);
        app.Click("YourMat");
        app.Run(1);
        RectTransform mat = GameController.Instance.matPlayer.Rect, choice = app.Find("WatchedFaction").Rect;
        // The lower edge of the choice must not lie below the upper edge of the mat, or it would
        // hide part of it.
        Assert.True(choice.GetWorldCorners()[0].Y >= mat.GetWorldCorners()[1].Y);
        // The place of the raised mat; changing the player must keep it there, and a click on the
        // middle of the board must lower it.
        float shownAt = mat.AnchoredPosition.Y;
        app.Click($"WatchedFaction/Players/{Match.players[1].matFaction.faction}");
        app.Run(1);
        Assert.Equal((Match.players[1], shownAt), (Match.PlayerOwner, mat.AnchoredPosition.Y));
        app.Click(new Vector2(Display.Width / 2, Display.Height / 2));
        app.Run(1);
        Assert.True(mat.AnchoredPosition.Y < shownAt);
    }

    [Fact]
    public void Games_on_one_device_show_neither()
    {
        // Loads the scene without Open, so no online match has been set up.
        app.Load("main_mobile");
        app.Run(1);
        Assert.Null(Scenes.FindObject("Clock0"));
        Assert.Null(Scenes.FindObject("WatchedFaction"));
    }
}
