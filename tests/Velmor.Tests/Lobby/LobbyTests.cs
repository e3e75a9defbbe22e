/*
 * Drives the lobby scene by clicks, keys and direct calls, and checks what is shown and what the
 * server was asked. MadeUpLobby stands in for the server: its lists are what the lobby downloads,
 * Answers replaces single replies, Silent holds some back, and Calls records the requests. What
 * should be there from the start is set before Open, which waits until the lobby is loaded. Later
 * news goes through the queue RequestController.serverUpdates. Answers arrive some frames after a
 * click, hence the short runs between a step and its check, and errors a test provokes are taken
 * up with TakeError.
 */
using Assets.Scripts.Utilities;
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi.Models;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Data = Velmor.Multiplayer.Data;

namespace Velmor.Tests.Lobby;

/// <summary>Clicks through the lobby, while a made-up server answers.</summary>
public sealed class LobbyTests : IDisposable
{
    readonly TestApp app = new();
    readonly MadeUpLobby server = MadeUpLobby.Evening();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Looked up at each use, because leaving the scene ends the old lobby.
    /// </summary>
    static Multiplayer.Lobby TheLobby => Scenes.FindFirst<Multiplayer.Lobby>()!;
    static bool IsShown(string name) => Scenes.FindObject(name) != null;

    void Open()
    {
        app.Load(SceneController.SCENE_LOBBY_NAME);
        app.RunUntil(static () => LobbyLogic.Instance.LobbyLoaded() && LobbyLogic.Instance.PlayersListDownloaded());
        app.Run(0.3f);
    }

    /// <summary>
    /// Matches any part of a recorded call, which holds verb, path and body. A short part such as
    /// QuickPlay may therefore count several kinds of calls.
    /// </summary>
    int CallsOf(string part) => server.Calls.Count(call => call.Contains(part, StringComparison.Ordinal));

    /// <summary>
    /// The reason is JSON within a JSON string, hence the escaped quotes. With two dollar signs
    /// only double braces are filled in: status 3 gives {"Message":"{\"ErrorStatus\":3}"}. The
    /// answer holds for matching calls until it is replaced or cleared.
    /// </summary>
    void Refuse(string call, int status) => server.Answers[call] = (400, $$"""{"Message":"{\"ErrorStatus\":{{status}}}"}""");

    [Fact]
    public void The_lobby_waits_for_statistics_and_rooms_and_tells_the_server_when_it_closes()
    {
        // Calls for the list of rooms get no answer until this is taken back, so the lobby cannot
        // finish loading.
        server.Silent = "RoomList";
        app.Load(SceneController.SCENE_LOBBY_NAME);
        app.Run(2);
        Assert.True(IsShown("Waiting"));
        server.Silent = null;
        app.Run(6);   // what did not come is asked for again
        Assert.False(IsShown("Waiting"));
        Assert.Equal("Aleksandra", PlayerInfo.me.PlayerStats.Name);

        app.KeyPress(Key.Escape);   // only while it loads
        app.Frame();
        app.Click("MainLobby/Sheet/Back");
        app.RunUntil(static () => Scenes.Active.Name == SceneController.SCENE_MENU_NAME);
        // Exactly one farewell, although Escape was pressed before Back. With the lobby loaded,
        // that key must not have left it as well.
        Assert.Equal(1, CallsOf("PUT Lobby/ExitGame {\"RoomId\":\"lobby\"}"));
        Assert.False(LobbyLogic.Instance.LobbyLoaded());
    }

    [Fact]
    public void Games_to_watch_come_and_go_by_themselves()
    {
        Open();
        app.Click("MainLobby/Sheet/Watch");
        app.Frames(3);
        // Kept before the removal, since the row that has to vanish bears this id as its name.
        string ended = server.GamesToWatch[0].Id;
        server.GamesToWatch.RemoveAt(0);
        server.GamesToWatch.Add(new() { Id = "begun", Name = "Slowly", Type = "Asynchronous" });
        // Nothing is clicked here: the list has to fetch the change by itself within this time.
        app.Run(11);
        Assert.Contains("Over days", app.TextOf("begun/Plate/Type"), StringComparison.Ordinal);
        Assert.DoesNotContain(app.Find("SpectateGames").Transform.Children, row => row.Object.Name == ended);
    }

    [Fact]
    public void Lists_show_own_games_by_turn_and_only_rooms_that_can_be_joined()
    {
        // Four rooms for four rules: one with its seats taken, two on either side of a limit (from
        // 1201 up, and exactly 1200), and a private one.
        server.Rooms.Add(new("full", 3, 45, false, 0, 0, true, false, false, false, false) { RoomId = "full", Players = 3 });
        server.Rooms.Add(new("for masters", 3, 45, true, 1201, 1500, true, false, false, false, false) { RoomId = "masters", Players = 1 });
        server.Rooms.Add(new("<size=90>exactly", 3, 45, true, 1200, 1200, true, false, false, false, false) { RoomId = "exactly", Players = 1 });
        server.Rooms.Add(new("secret", 3, 45, false, 0, 0, true, false, true, false, false) { RoomId = "secret", Players = 1 });
        Open();
        Assert.Equal(["o1", "o2", "o3"], app.Find("ResumeGames").Transform.Children.Select(static row => row.Object.Name));
        Assert.Equal("1", app.TextOf("JoinOrResume/YourTurns"));
        app.Click("MainLobby/Sheet/Refresh");
        app.Run(0.3f);
        Assert.True(app.Get<Button>("MainLobby/Sheet/Refresh").Interactable);   // once more, if one likes
        SceneObject rooms = app.Find("JoinGames");
        // Rooms that cannot be joined keep a row that is switched off, while a private room gets
        // none at all.
        Assert.False(rooms.Find("full")!.ActiveSelf);
        Assert.False(rooms.Find("masters")!.ActiveSelf);
        Assert.Null(rooms.Find("secret"));
        app.Get<ScrollView>("MainLobby/Sheet/Games").Position = default;
        app.Frames(3);
        // The room's name begins with a size tag. With Rich off it is shown as plain letters and
        // cannot blow up the row.
        Assert.False(app.Get<Label>("exactly/Plate/Name").Rich);

        app.Click("MainLobby/Sheet/Watch");
        app.Frames(3);
        Assert.Equal("14", app.TextOf("Finale du tournoi d’hiver/Plate/Settings/TurnColon/Value"));
    }

    [Fact]
    public void The_way_back_to_a_private_game_stands_in_the_list()
    {
        server.Rooms.Add(new("secret", 3, 45, false, 0, 0, true, false, true, false, false) { RoomId = "secret", Players = 1 });
        Open();
        TheLobby.JoinRoom("secret");
        app.Frames(6);
        // Back leads to the lists but keeps the seat, which is why the private room now has a row
        // although it is not listed for others.
        app.Click("GameRoom/Sheet/Back");
        app.Frames(6);
        Assert.Equal("Back", app.TextOf("secret/Plate/Do"));
        app.Click("secret/Plate/Do");
        Assert.Equal("secret", app.TextOf("GameRoom/Sheet/Title"));
    }

    [Fact]
    public void Whoever_is_called_back_to_choose_sees_the_room_and_no_statistics()
    {
        server.Rooms.Add(new("round", 3, 45, false, 0, 0, true, false, false, false, false) { RoomId = "round", Players = 1 });
        Open();
        TheLobby.JoinRoom("round");
        app.Frames(6);
        TheLobby.ShowCurrentPlayerStats();
        // Checked first, so that the statistics are known to have been open before the return
        // closes them.
        Assert.True(IsShown("PlayerStats"));
        TheLobby.ReturnToGameRoom();
        Assert.False(IsShown("PlayerStats"));
    }

    [Fact]
    public void News_come_one_a_frame_and_change_the_lists()
    {
        Open();
        PlayerInfo noor = MadeUpLobby.Person(40, Data.PlayerStatus.InLobby);
        var comes = new LobbyPlayerMessage(GameSerializer.Serialize(noor));
        // Queued together, yet taken one a frame: after the first frame there are 16 players and
        // r1 still stands, after the second r1 is gone, after the third there are 15 again.
        foreach (Message news in (Message[])[comes, new RoomClosedMessage("r1"), new PlayerInLobbyLeftMessage(noor.PlayerStats.Id)])
            RequestController.serverUpdates.Enqueue(news);
        app.Frame();
        Assert.Equal("Players 16", app.TextOf("People/Tabs/PlayersInLobby"));
        Assert.NotNull(app.Find("JoinGames").Find("r1"));
        app.Frame();
        Assert.Null(app.Find("JoinGames").Find("r1"));
        app.Frame();
        Assert.Equal("Players 15", app.TextOf("People/Tabs/PlayersInLobby"));

        int counted = CallsOf("AmountOfConnectedPlayers");
        RequestController.serverUpdates.Enqueue(new LobbyPlayerMessage(GameSerializer.Serialize(noor)));
        app.Run(3);
        // In a small lobby an arrival leads to one more question for the number of connected
        // players.
        Assert.Equal(counted + 1, CallsOf("AmountOfConnectedPlayers"));

        // In a full lobby everybody would ask at every arrival.
        for (int i = 50; i < 60; i++)
            RequestController.serverUpdates.Enqueue(new LobbyPlayerMessage(GameSerializer.Serialize(MadeUpLobby.Person(i, Data.PlayerStatus.InLobby))));
        app.Run(3);
        counted = CallsOf("AmountOfConnectedPlayers");
        RequestController.serverUpdates.Enqueue(new PlayerInLobbyLeftMessage(noor.PlayerStats.Id));
        app.Run(3);
        // Noor and ten others make 26 people, and 25 are left when she goes. At that size the
        // change is no longer followed by a question.
        Assert.Equal(counted, CallsOf("AmountOfConnectedPlayers"));
    }

    [Fact]
    public void A_refused_room_says_why_and_leads_back_to_the_lists()
    {
        Open();
        Refuse("Lobby/JoinRoom", (int)Data.JoinRoomErrorStatus.RoomIsFull);
        app.Click("r1/Plate/Do");
        app.Frames(5);
        app.TakeError("ErrorStatus");
        Assert.Equal("This game is full. The list shows what is open now.", app.TextOf("JoinRoomError/Window/Text"));
        Assert.Equal("That did not work", app.TextOf("JoinRoomError/Window/Head/Title"));   // the connection is not to blame
        // Once when the lobby opened and once more after the refusal, as the player held no other
        // seat to return to.
        Assert.Equal(2, CallsOf("Lobby/JoinLobby"));
        app.Click("JoinRoomError/Window/Answers/Ok");

        // Takes the refusal back, so the same click now succeeds.
        server.Answers.Clear();
        app.Click("r1/Plate/Do");
        RequestController.serverUpdates.Enqueue(new RoomClosedMessage("r2"));   // news may overtake the answer, and then wait for it
        // The answer is still on its way, so the player belongs to the lobby and the news about r2
        // has to wait in the queue.
        Assert.Equal("lobby", PlayerInfo.me.RoomId);
        app.Frames(5);
        Assert.Empty(RequestController.serverUpdates);
        Assert.Equal("r1", PlayerInfo.me.RoomId);
        Assert.False(PlayerInfo.me.IsAdmin);
        // The room's 45 minutes, kept in seconds: 2700.
        Assert.Equal(45 * 60, Prefs.GetInt("PlayerClock"));
        Assert.False(IsShown("MainLobby"));
    }

    [Fact]
    public void A_refused_room_does_not_cost_the_seat_in_another_one()
    {
        Open();
        TheLobby.JoinRoom("r2");
        app.Frames(6);
        // The seat in r2 is kept while the lists are shown. Trying r1 from there must not lose it
        // when r1 refuses.
        app.Click("GameRoom/Sheet/Back");
        app.Frames(3);
        Refuse("Lobby/JoinRoom", (int)Data.JoinRoomErrorStatus.RoomDoesNotExists);
        app.Click("r1/Plate/Do");
        Answer("Leave");
        app.TakeError("ErrorStatus");
        app.Click("JoinRoomError/Window/Answers/Ok");
        // Still in r2, and JoinLobby was called only at the opening: with a seat to fall back on,
        // the refusal does not send the player into the lobby anew.
        Assert.Equal(("r2", 1), (PlayerInfo.me.RoomId, CallsOf("Lobby/JoinLobby")));
        // The way back to one's own room needs no answer to a question, unlike the way into
        // another.
        app.Click("r2/Plate/Do");
        Assert.True(IsShown("GameRoom"));
    }

    /// <summary>After the moment in which the question takes none.</summary>
    void Answer(string answer)
    {
        // Clicks made sooner would be ignored and the test would wait for nothing.
        app.Run(0.6f);
        app.Click($"LeaveSeat/Window/Answers/{answer}");
        app.Frames(6);
    }

    [Fact]
    public void Whatever_leads_out_of_a_room_asks_first()
    {
        Open();
        TheLobby.JoinRoom("r2");
        app.Frames(6);
        // Counted after joining, since that join is itself such a call. From here on the number
        // must not rise while the answer is Stay.
        int before = server.Calls.Count(IsWayOut);
        // An invitation is tried apart from the others, as it is accepted inside the room and not
        // from the lists.
        TheLobby.ShowInvite(new() { Name = "Dunja", RoomId = "r1", RoomName = "Evening" });
        app.Run(0.6f);
        app.Click("Invitation/Accept");
        Answer("Stay");
        app.Click("GameRoom/Sheet/Back");
        app.Frames(3);
        Action[] ways =
        [
            () => app.Click("r1/Plate/Do"),
            () => app.Click("o1/Plate/Do"),
            () => app.Click("MainLobby/Sheet/Back"),
            () => TheLobby.SpectateGame(-1, "of a friend"),
        ];
        // Each way starts from the lists. Stay leads into the room, so the round goes back to the
        // lists for the next one.
        foreach (Action leave in ways)
        {
            leave();
            Answer("Stay");
            Assert.True(IsShown("GameRoom"));
            app.Click("GameRoom/Sheet/Back");
            app.Frames(3);
        }
        Assert.Equal(("r2", before), (PlayerInfo.me.RoomId, server.Calls.Count(IsWayOut)));
        app.Click("MainLobby/Sheet/Back");
        Answer("Leave");
        app.RunUntil(static () => Scenes.Active.Name == SceneController.SCENE_MENU_NAME);

        // The calls by which one would enter another room or a match. Leaving the lobby is a PUT
        // and is not counted.
        static bool IsWayOut(string call) => call.StartsWith("POST Lobby", StringComparison.Ordinal) || call.StartsWith("POST Game", StringComparison.Ordinal);
    }

    [Fact]
    public void Quick_game_finds_a_room_or_opens_one()
    {
        Open();
        // The first click on Main opens the choice, the second one below starts the search with
        // it.
        app.Click("MainLobby/Sheet/Main");
        app.Click("QuickPlay/Time/AsynchronousGames");
        app.Run(0.3f);
        app.Click("MainLobby/Sheet/Main");
        app.Frames(8);
        string wish = server.Calls.First(static call => call.Contains("Lobby/QuickPlay", StringComparison.Ordinal));
        Assert.Contains("<IsAsynchronous>true</IsAsynchronous>", wish, StringComparison.Ordinal);
        Assert.Equal("r1", PlayerInfo.me.RoomId);

        TheLobby.LeaveRoom();
        app.Frames(8);
        Assert.True(IsShown("MainLobby"));
        Refuse("QuickPlay", (int)Data.QuickPlayErrorStatus.NoGameFound);
        TheLobby.QuickPlay(new() { NumberOfPlayers = 3 });
        app.Frames(8);
        app.TakeError("ErrorStatus");
        // With no game found, the lobby opens a room of its own, and the player ends up in it
        // instead of seeing an error.
        Assert.Equal(1, CallsOf("CreateAndJoinRoom"));
        Assert.Equal("new", PlayerInfo.me.RoomId);

        Refuse("QuickPlay", (int)Data.QuickPlayErrorStatus.YouAreNotInLobby);
        TheLobby.QuickPlay(new() { NumberOfPlayers = 3 });
        app.Frames(8);
        app.TakeError("ErrorStatus");
        // This refusal leaves the player in the lobby. A message put in now shows whether the
        // queue is still being read.
        RequestController.serverUpdates.Enqueue(new RoomClosedMessage("r1"));
        app.Frames(2);
        Assert.Empty(RequestController.serverUpdates);   // the lobby hears on
    }

    [Fact]
    public void An_offer_to_return_counts_down_and_leaves_it_to_the_server_what_becomes_of_the_game()
    {
        Open();
        // Five seconds are held back from the time the server gives: 5 leaves nothing, so no offer
        // is shown, while 125 leaves 120 and reads 2:00.
        TheLobby.ShowPlayAndStayReconnectPanel("game 1", 5, Data.GameType.Synchronous, true, isLastPlayer: false);
        Assert.False(IsShown("PlayAndStayReconnect"));
        TheLobby.ShowPlayAndStayReconnectPanel("game 1", 125, Data.GameType.Synchronous, true, isLastPlayer: false);
        Assert.Equal("2:00", app.TextOf("PlayAndStayReconnect/Window/Time"));
        // A newer offer takes its place: one clock, one answer.
        TheLobby.ShowPlayAndStayReconnectPanel("game 2", 8, Data.GameType.Synchronous, true, isLastPlayer: true);
        Assert.Equal(Texts.Get("Lobby/OthersHaveLeft"), app.TextOf("PlayAndStayReconnect/Window/Text"));
        Assert.Null(Scenes.FindObject("Cost"));   // whoever ends it has won
        app.Run(1.5f);
        // The offer of 8 began with 3 seconds. After 1.5 of them the clock reads 0:02, so it
        // rounds up, and two seconds later the time is over.
        Assert.Equal("0:02", app.TextOf("PlayAndStayReconnect/Window/Time"));
        app.Run(2);
        Assert.False(IsShown("PlayAndStayReconnect"));
        // When the time runs out the client just closes the offer. It must not give the game up in
        // the player's name.
        Assert.Equal(0, CallsOf("DELETE Game/Reconnect"));
    }

    [Fact]
    public void An_offer_to_return_stays_open_until_the_seat_in_a_room_is_given_up_for_it()
    {
        Open();
        TheLobby.JoinRoom("r2");
        app.Frames(6);
        TheLobby.ShowPlayAndStayReconnectPanel("game 1", 125, Data.GameType.Synchronous, true, isLastPlayer: false);
        // The first round declines to leave the seat, and the offer has to be there still for the
        // second. The count is checked before each click, so it also proves that Stay sent
        // nothing.
        foreach (string answer in (string[])["Stay", "Leave"])
        {
            app.Run(0.6f);
            Assert.Equal(0, CallsOf("POST Game/Reconnect"));
            app.Click("PlayAndStayReconnect/Window/Answers/Reconnect");
            Answer(answer);
        }
        Assert.Equal(1, CallsOf("POST Game/Reconnect"));
        app.TakeError("The running match cannot be opened");   // there is none
    }

    [Fact]
    public void One_question_is_seen_at_a_time()
    {
        Open();
        TheLobby.ShowPlayAndStayReconnectPanel("game 1", 10, Data.GameType.Synchronous, true, isLastPlayer: false);
        // A second offer of another kind waits behind the first one instead of covering it.
        TheLobby.ShowPlayAndGoReconnectPanel("game 2", 7200, Data.GameType.Asynchronous, true);
        Assert.Equal(["PlayAndStayReconnect"], Questions());
        // A refusal goes before both offers, though they came earlier.
        TheLobby.joinRoomErrorPanel.Open(Data.JoinRoomErrorStatus.RoomIsFull);
        app.Frame();
        Assert.Equal(["JoinRoomError"], Questions());
        // The offer of 10 has only 5 seconds to show, so it runs out behind the error, and the
        // other one is next when that is closed.
        app.Run(6);   // the first offer ends meanwhile
        app.Click("JoinRoomError/Window/Answers/Ok");
        Assert.Equal(["PlayAndGoReconnect"], Questions());

        // A question is known by its window, and the window's parent bears the name of the panel.
        static IEnumerable<string> Questions() => Scenes.FindAll<FittedWindow>().Select(static window => window.Object.Parent!.Name);
    }

    /// <summary>The server may be away for a moment, and the match waits for it.</summary>
    [Fact]
    public void Without_a_connection_an_offer_to_return_gives_nothing_up()
    {
        Open();
        TheLobby.ShowPlayAndStayReconnectPanel("game 1", 30, Data.GameType.Synchronous, true, isLastPlayer: false);
        // The call that fetches news now fails, which is how the lobby notices that the connection
        // is gone.
        server.Answers["Velmor/Update"] = (503, "");
        app.Run(6);
        Assert.True(IsShown("ConnectionProblem"));
        server.Answers.Clear();
        // Longer than the offer had left. The connection is back, the offer has run out, and
        // neither may leave a window or a request to give up the game.
        app.Run(30);
        Assert.Equal((false, false, false), (IsShown("ConnectionProblem"), IsShown("PlayAndStayReconnect"), IsShown("GameInterrupted")));
        Assert.Equal(0, CallsOf("DELETE Game/Reconnect"));
        for (int i = 0; i < 3; i++) app.TakeError("Server error");
    }

    /// <summary>On phones a game over days can be opened for hours only.</summary>
    [Theory, InlineData(720, "minutes: 720"), InlineData(3000, "days: 2")]
    public void Whose_time_is_over_reads_how_much_he_had(int minutes, string told)
    {
        Open();
        // 720 minutes are told as minutes. 3000 are a little over two days of 1440 and are told as
        // 2 days.
        TheLobby.ShowGameInterruptedPanel(Data.GameType.Asynchronous, isRanked: false, minutes);
        Assert.Contains(told, app.TextOf("GameInterrupted/Window/Text"), StringComparison.Ordinal);
    }

    [Fact]
    public void What_people_wrote_is_never_read_as_markup()
    {
        Open();
        TheLobby.ShowInvite(new() { Name = "Dunja", RoomName = "Earlier", RoomId = "r2" });   // the next one takes its place
        TheLobby.ShowInvite(new() { Name = "<size=99>Eve</size>", RoomName = "<b>x", RoomId = "r1" });
        Assert.DoesNotContain("<size", app.TextOf("Invitation/Text"), StringComparison.Ordinal);
        app.Run(0.4f);
        app.Click("Invitation/Accept");
        app.Frames(5);
        // The player lands in the room of the second invitation, with one join: the first was
        // replaced, not queued or accepted.
        Assert.Equal(("r1", 1), (PlayerInfo.me.RoomId, CallsOf("Lobby/JoinRoom")));
    }

    [Fact]
    public void Whoever_has_a_new_friend_is_asked_whether_he_wants_one_too()
    {
        Open();
        PlayerInfo noor = MadeUpLobby.Person(13, Data.PlayerStatus.Offline);
        // A request from the other side that still waits for an answer. Asking for the
        // relationships again lets the lobby discover it.
        noor.RelationshipType = Data.RelationshipType.InvitationReceived;
        server.Requests.Add(noor);
        LobbyLogic.Instance.FriendsLogic.GetAllRelationships();
        app.Run(0.5f);
        Assert.Contains($"{noor.PlayerStats.Name}</b> has added you", app.TextOf("Invitation/Text"), StringComparison.Ordinal);
        // Taken off the server's list before accepting; otherwise the next download would bring
        // the same question back.
        server.Requests.Remove(noor);
        app.Click("Invitation/Accept");
        app.Run(0.3f);
        Assert.False(IsShown("Invitation"));
        Assert.Equal(1, CallsOf("PUT RelationshipService.svc/Invitation"));
    }

    [Fact]
    public void A_lost_connection_leaves_the_way_to_the_menu()
    {
        Open();
        (GameServerError Error, string Start, bool SeatMayWait)[] cases =
        [
            (new(GameServerErrorKind.Unauthorized, "{\"ErrorStatus\":1}"), "The game server has signed you out", true),
            (new(GameServerErrorKind.Unauthorized, "{\"ErrorStatus\":2}"), "Your account is now in use on another device", false),
            (new(GameServerErrorKind.Failed, "{\"ErrorStatus\":1}"), "The connection to the game server has ended", true),
        ];
        // The text depends on the kind of error as well as on its number: status 1 reads
        // differently for Unauthorized and for Failed.
        foreach ((GameServerError error, string start, bool seatMayWait) in cases)
        {
            TheLobby.GetUpdateException(error);
            // The timeout is -1 as long as the seat may wait for the player, and -2 where it may
            // not. The last check expects -2 in the menu too.
            Assert.Equal(seatMayWait ? -1 : -2, Display.SleepTimeout);
            Assert.StartsWith(start, app.TextOf("ConnectionProblem/Window/Text"), StringComparison.Ordinal);
        }
        app.Frame();
        app.Click("ConnectionProblem/Window/Answers/Menu");
        app.RunUntil(static () => Scenes.Active.Name == SceneController.SCENE_MENU_NAME);
        Assert.Equal(-2, Display.SleepTimeout);
    }

    /// <summary>The server names no other one.</summary>
    [Theory, InlineData("game6", 1), InlineData("", 0.3f)]
    public void Of_the_matches_of_friends_those_that_may_be_watched_are_offered(string match, float strength)
    {
        PlayerInfo friend = MadeUpLobby.Person(6, Data.PlayerStatus.InGame);
        friend.RoomId = match;
        // With the other friends gone, this one is the first row, which the click below relies on.
        server.Friends.Clear();
        server.Friends.Add(friend);
        Open();
        app.Click("People/Tabs/Friends");
        app.Frames(3);
        app.Click(app.Find("People/List/Viewport/Content").Transform.GetChild(0).Object);
        app.Run(0.3f);
        // Full strength means that the match can be watched. The option stays on the card at 0.3
        // if the friend is in no match that is named.
        Assert.Equal(strength, app.Get<Label>("PlayerCard/Options/WatchGame").Color.A, 2);
    }

    [Fact]
    public void A_click_on_somebody_tells_what_can_be_done()
    {
        server.Answers["Room/InvitePlayer"] = (400, """{"Message":"You are not in this room."}""");
        Open();
        app.Click(app.Find("People/List/Viewport/Content").Transform.GetChild(2).Object);
        app.Run(0.3f);
        Assert.Equal("corvin_77", app.TextOf("PlayerCard/Name"));
        Assert.Equal(0.3f, app.Get<Label>("PlayerCard/Options/InviteToGame").Color.A, 2);   // one is in no room
        // The faded option still takes the click and answers with a hint. The card closes at once,
        // the hint comes with the server's reply.
        app.Click("PlayerCard/Options/InviteToGame");
        app.Frames(3);
        Assert.False(IsShown("PlayerCard"));
        app.Run(0.3f);
        app.TakeError("You are not in this room.");
        Assert.StartsWith("Open or join a game first", app.TextOf("People/Message"), StringComparison.Ordinal);

        app.Click(app.Find("People/List/Viewport/Content").Transform.GetChild(2).Object);
        // Switching the lobby off and on must not bring the open card back.
        TheLobby.mainLobby.Deactivate();
        TheLobby.mainLobby.Activate();
        app.Frame();
        Assert.False(IsShown("PlayerCard"));
    }

    /// <summary>
    /// Success, a refusal whose message is no JSON and so gets the general text, and one whose
    /// status names the reason.
    /// </summary>
    [Theory]
    [InlineData(200, "{}", " is invited.")]
    [InlineData(400, """{"Message":"no"}""", "That did not work")]
    [InlineData(400, """{"Message":"{\"ErrorStatus\":1}"}""", "No seat is free")]
    public void An_invitation_counts_as_sent_when_the_server_has_taken_it(int status, string answer, string said)
    {
        server.Answers["Room/InvitePlayer"] = (status, answer);
        Open();
        // Gives the player a room with seats before looking for somebody who can be invited.
        PlayerInfo.me.CurrentLobbyRoom = new() { MaxPlayers = 3 };
        PlayerListEntry somebody = Scenes.FindAll<PlayerListEntry>().First(static entry => entry.CanInvite() && entry.Object.ActiveInHierarchy);
        somebody.InvitePlayer();
        // The request has gone out but is not answered yet, so nothing may claim success.
        Assert.False(IsShown("People/Message"));
        app.Run(0.3f);
        Assert.Contains(said, app.TextOf("People/Message"), StringComparison.Ordinal);
        if (status != 200) app.TakeError("");
    }

    [Theory]
    [InlineData(Error.AddBuddyByNameErrorBuddyUserNotFound, "No player has this name")]
    [InlineData(Error.AddBuddyByNameErrorCantAddYourself, "somebody else")]
    [InlineData(Error.AddBuddyByNameErrorAlreadyOnBuddyList, "friends already")]
    public void Who_cannot_become_a_friend_is_told_why(Error refusal, string said)
    {
        server.Answers["AddBuddyByName"] = (400, new ErrorResponse(Result.Error, refusal).ToJson());
        Open();
        // The field for adding a friend is on this tab, so it is chosen before the name is typed.
        TheLobby.playerListPanel.tabs.Chosen = 1;
        app.Get<InputField>("People/AddFriend/Name").Text = "somebody";
        app.Click("People/AddFriend/Add");
        app.Run(0.3f);
        Assert.Contains(said, app.TextOf("People/Message"), StringComparison.Ordinal);
    }

    /// <summary>
    /// The pairs mark the edges: -20 is still level 0 and -19 is 1, which lasts at least to 19.
    /// From 80 on it is 5, and higher karma adds nothing.
    /// </summary>
    [Theory]
    [InlineData(-20, 0), InlineData(-19, 1), InlineData(0, 1), InlineData(19, 1), InlineData(80, 5), InlineData(250, 5)]
    public void Conduct_has_six_levels(int karma, int level) => Assert.Equal(level, TopBar.LevelOf(karma));

    /// <summary>
    /// The number is one more than the whole units in it: 60 seconds are 1 + 1 = 2 min, 3599 are 59
    /// + 1 = 60 min, and 3600 change the unit to 2 h. Below a minute, negative times included, it
    /// is "&lt;1 min".
    /// </summary>
    [Theory]
    [InlineData(-5, "<1 min"), InlineData(59, "<1 min"), InlineData(60, "2 min"), InlineData(3599, "60 min")]
    [InlineData(3600, "2 h"), InlineData(86399, "24 h"), InlineData(86400, "2 d")]
    public void Times_are_told_in_one_unit(int seconds, string text) => Assert.Equal(text, DateConverter.SecondsToMMHHmmssFormat(seconds));

    /// <summary>
    /// A known number gives its status, and an object without one counts as InvitationAlreadySent.
    /// Empty text, null and an unknown number such as 77 give the fallback that the caller passes.
    /// </summary>
    [Theory]
    [InlineData("{\"ErrorStatus\":3}", Data.SendInvitationErrorStatus.PlayerNotFound), InlineData("{}", Data.SendInvitationErrorStatus.InvitationAlreadySent)]
    [InlineData("", Data.SendInvitationErrorStatus.UnknownError), InlineData("null", Data.SendInvitationErrorStatus.UnknownError)]
    [InlineData("{\"ErrorStatus\":77}", Data.SendInvitationErrorStatus.UnknownError)]
    public void Refusals_carry_their_reason(string message, Data.SendInvitationErrorStatus status) =>
        Assert.Equal(status, FriendsLogic.GetErrorStatusFromResponse(message, Data.SendInvitationErrorStatus.UnknownError));
}
