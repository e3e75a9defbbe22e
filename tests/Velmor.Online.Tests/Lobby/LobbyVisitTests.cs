/*
 * Plays scenes between two or more people in the lobby and checks what Annabel's device shows and
 * what the server holds. Annabel acts through the real screens of a LobbyVisit, while Benjamin and
 * sometimes Carl are Guests who call the same server directly. Time passes only when a test lets
 * it: Run and Click move device and server together, Server.Pass moves the server alone, and a
 * button's Press moves neither. Most scenes disturb the traffic between two such steps, by losing
 * an answer, cutting the line or holding a call back. So the order of the lines is what is tested,
 * and an extra Run can take the point from a scene.
 */
using Velmor.Multiplayer;
using Velmor.Server.Tests.Rooms;
using LobbyRoom = Velmor.Multiplayer.Data.LobbyRoom;

namespace Velmor.Online.Tests.Rooms;

/// <summary>
/// xUnit makes a new instance for each case and disposes it afterwards, so every case has its own
/// server, app and guest. The visit also writes to static places such as HttpCall.Carrier and
/// PlayerInfo.me, so two visits at the same time would take each other's calls.
/// </summary>
public sealed class LobbyVisitTests : IDisposable
{
    readonly LobbyVisit ann = new("Annabel");
    /// <summary>
    /// Set in the constructor, because a field initializer cannot read ann, and he has to be on her
    /// server.
    /// </summary>
    readonly Guest ben;

    public LobbyVisitTests() => ben = new(ann.Server, "Benjamin");

    /// <summary>
    /// The visit closes the app first and then the server, which Benjamin uses too.
    /// </summary>
    public void Dispose() => ann.Dispose();

    /// <summary>
    /// The last argument is the opposite of hasChoice. A table without the choice goes straight to
    /// StartGame; one with it passes through StartSelectingMats first. Tests that need other
    /// settings, such as limits for the rating, call the constructor themselves.
    /// </summary>
    static LobbyRoom Table(string name, int seats = 3, bool hasChoice = false) =>
        new(name, seats, 45, false, 0, 0, true, false, false, true, !hasChoice);

    /// <summary>She leads, and he is ready.</summary>
    void OpenWithBen(LobbyRoom table)
    {
        ann.Open();
        ann.Lobby.CreateRoom(table);
        // Benjamin needs the id of the room, and PlayerInfo.me has it only once the answer has
        // come back to her.
        ann.Run(2);
        ben.Join(PlayerInfo.me.RoomId);
        Guest.Ok(ben.Call("SetReady"));
        // Lets her device hear that he has come and is ready, before a test presses anything for
        // the host.
        ann.Run(2);
    }

    [Fact]
    public void Whoever_joins_a_room_of_the_list_plays_in_it()
    {
        // Created before she opens the lobby, so the room has to come with the first list and not
        // as later news.
        ben.Create(Table("Ben's table"));
        ann.Open();
        // The visit itself fills in only token, id and name. Rating and karma are not set by it.
        Assert.Equal(("Annabel", 1000, 50), (PlayerInfo.me.PlayerStats.Name, PlayerInfo.me.PlayerStats.ELO, PlayerInfo.me.PlayerStats.Karma));
        // Sorted, because the values of a dictionary have no order to rely on.
        Assert.Equal(["Annabel", "Benjamin"], LobbyLogic.Instance.PlayersListLogic.Players.Values.Select(player => player.PlayerStats.Name).Order());
        ann.Click($"{ben.Room}/Plate/Do");
        Assert.Equal("Ben's table", ann.App.TextOf("GameRoom/Sheet/Title"));
        ann.Click("GameRoom/Sheet/Main");
        Assert.EndsWith("Ready", ben.News());
        Guest.Ok(ben.AddBot(2));
        ann.Run(2);
        // Benjamin, Annabel and the bot make 3. Her device has to learn of the bot from the
        // server, as it was added by Benjamin's call.
        Assert.Equal(3, PlayerInfo.me.CurrentLobbyRoom!.Players);
        Guest.Ok(ben.Call("StartGame"));
        ann.Run(4);
        Assert.Equal((SceneController.SCENE_MAIN_NAME, 3), (Scenes.Active.Name, GameController.GameManager.players.Count));
        Assert.Empty(ann.Refusals);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_leaves_just_when_the_host_starts_is_asked_back(bool newsIsOnItsWay)
    {
        ben.Create(Table("Ben's table"));
        ann.Open();
        ann.Click($"{ben.Room}/Plate/Do");
        ann.Click("GameRoom/Sheet/Main");
        // No time is run between this and LeaveRoom, so she leaves without having acted on the
        // start. In the second case a request for news is already out when she goes.
        Guest.Ok(ben.Call("StartGame"));
        if (newsIsOnItsWay) RequestController.GetUpdate();
        ann.Lobby.LeaveRoom();
        ann.Run(4);
        // The start must not pull her out of the lobby after she has left; only the window may
        // lead her into the match.
        Assert.Equal(SceneController.SCENE_LOBBY_NAME, Scenes.Active.Name);
        ann.Click("PlayAndStayReconnect/Window/Answers/Reconnect");
        ann.Run(4);
        Assert.Equal(SceneController.SCENE_MAIN_NAME, Scenes.Active.Name);
        Assert.Empty(ann.Refusals);
    }

    [Fact]
    public void Every_match_that_waits_is_offered_or_found_whatever_is_answered_before()
    {
        Deal("Days", overDays: true);
        ann.Server.Pass(250);   // it begins by itself
        // Dealt after the wait, so that only the match over days has those 250 seconds behind it.
        // The two kinds are offered in different windows.
        Deal("Evening", overDays: false);
        ann.Open();
        // The way back fails once, and nobody knows how far the call got.
        ann.LosesAnswerTo = "Game/Reconnect";
        // Press and not Click, because Click would run two seconds before Carl comes.
        ann.App.Get<Engine.Button>("PlayAndStayReconnect/Window/Answers/Reconnect").Press();
        _ = new Guest(ann.Server, "Carl");   // comes while she is in the match for the server
        ann.Run(2);
        // The news of Carl went out while the server had her in the match, so her list has him
        // only if she catches up after the failure.
        Assert.Contains(LobbyLogic.Instance.PlayersListLogic.Players.Values, static player => player.PlayerStats.Name == "Carl");
        ann.Click("JoinRoomError/Window/Answers/Ok");
        ann.Click("PlayAndStayReconnect/Window/Answers/Quit");
        ann.Click("PlayAndGoReconnect/Window/Answers/Quit");
        // Quitting the offer does not give up a match over days: it stays in the list and can be
        // opened from there.
        ann.Click("Days/Plate/Do");
        ann.Run(2);
        Assert.Equal((SceneController.SCENE_MAIN_NAME, "Days"), (Scenes.Active.Name, PlayerInfo.me.RoomId));
        Assert.Empty(ann.Refusals);
    }

    /// <summary>Else friends could not invite her, and she would hear nothing.</summary>
    [Fact]
    public void Whoever_could_not_watch_is_in_the_lobby_for_all_others()
    {
        // Benjamin has the seat, so Annabel can only watch this match.
        Deal("Match", overDays: true, ben.Id);
        ann.Server.Pass(250);   // it begins by itself
        ann.Open();
        ann.LosesAnswerTo = "Game/Spectate";
        ann.Lobby.SpectateGame(-1, "Match");
        // He comes after the server has taken her as a spectator and before her device has run on,
        // which is when she could miss him.
        var carl = new Guest(ann.Server, "Carl");
        ann.Run(4);
        // The device must have told the server that she is back, since the server had already done
        // what Spectate asks.
        Assert.Equal(Velmor.Server.Place.Lobby, ann.Server.Core.Sessions.Find(PlayerInfo.me.PlayerStats.Id)!.Place);
        Assert.Contains(carl.Id, LobbyLogic.Instance.PlayersListLogic.Players.Keys);
        Assert.Empty(ann.Refusals);
    }

    [Theory, InlineData("Spectate"), InlineData("Reconnect")]
    public void Whoever_gave_up_his_seat_for_a_match_that_did_not_open_is_in_the_lobby(string call)
    {
        // To watch, the match must be somebody else's; to reconnect, it must be her own, and null
        // stands for her in Deal.
        Deal("Match", overDays: true, call == "Spectate" ? ben.Id : null);
        ann.Server.Pass(250);   // it begins by itself
        ann.Open();
        ann.Lobby.CreateRoom(Table("Ann's table"));
        ann.Run(2);
        ann.LosesAnswerTo = "Game/" + call;
        if (call == "Spectate") ann.Lobby.SpectateGame(-1, "Match");
        else ann.Lobby.Reconnect("Match", -1, false, Multiplayer.Data.GameType.Asynchronous);
        ann.Run(1);
        // She has a seat in her own room, so she is asked first. Only this answer gives the seat
        // up and sends the call whose answer gets lost.
        ann.Click("LeaveSeat/Window/Answers/Leave");
        ann.Run(4);
        // Both sides are compared, because the device could show the lobby while the server still
        // has her in the match.
        Assert.Equal((null, Velmor.Server.Place.Lobby),
            (PlayerInfo.me.CurrentLobbyRoom, ann.Server.Core.Sessions.Find(PlayerInfo.me.PlayerStats.Id)!.Place));
    }

    /// <summary>A match of Annabel or somebody else, and a bot if nobody is named.</summary>
    void Deal(string name, bool overDays, Guid? player = null, Guid? other = null) => ann.Server.Core.Alone(() =>
    {
        // The name serves as the room's id too, so a test can write "Days/Plate/Do" or
        // Reconnect("Days", ...) without looking anything up.
        LobbyRoom settings = new(name, 2, 30, false, 0, 0, true, overDays, false, true, true) { RoomId = name };
        // Deal("Evening", false, other: ben.Id) gives two people, Deal("Evening", false) one
        // person and a bot.
        Velmor.Server.MatchSeat second = other is { } id ? new(id, "Another", 0, 7, 7) : new(Multiplayer.Data.PlayerData.BotId, "Bot", 1, 7, 7);
        // Without a player the first seat goes to Annabel's id, whatever name stands in the seat.
        ann.Server.Core.Matches.Start(settings, [new(player ?? PlayerInfo.me.PlayerStats.Id, "Somebody", 0, 7, 7), second]);
        return true;
    });

    [Fact]
    public void An_admin_leads_his_room_through_the_choice()
    {
        OpenWithBen(Table("Choice", hasChoice: true));
        ann.Click("GameRoom/Sheet/Main");
        // Both let their time pass: hers picks at her device, his at the server.
        for (int i = 0; i < 8; i++)
        {
            // Reading shows the server that he is still there. The loop takes 8 times 20, that is
            // 160 seconds, long enough for a silent guest to lose his seat.
            ben.Read();
            ann.Run(20);
        }
        // The same button as before the choice; now that both have their mats it starts the match.
        ann.Click("GameRoom/Sheet/Main");
        ann.Run(4);
        Assert.Empty(ann.Refusals);
        Assert.Equal(SceneController.SCENE_MAIN_NAME, Scenes.Active.Name);
        Assert.Equal(2, GameController.GameManager.players.Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_happens_in_the_choice_counts_although_the_host_hears_late_that_it_has_begun(bool leaves)
    {
        OpenWithBen(Table("Choice", seats: 2, hasChoice: true));
        // The server begins the choice, but the host's device is not told so by the answer.
        ann.LosesAnswerTo = "StartSelectingMats";
        ann.App.Get<Engine.Button>("GameRoom/Sheet/Main").Press();
        // Either way only the server moves on. If her device ran too, it could learn of the
        // beginning before anything has happened in the choice.
        if (leaves) ben.ReturnToLobby();
        else ann.Server.Pass(76);   // the server picks for whoever is first
        RequestController.GetUpdate();
        ann.Run(4);
        // If he leaves, the choice is over and she is back to waiting. If he stays, it goes on,
        // and the one pick made by the server has to show on one seat.
        Assert.Equal(!leaves, ann.Lobby.gameRoomPanel!.ChoosingMats);
        Assert.Equal(leaves ? 0 : 1, ann.App.Find("GameRoom/Sheet/Seats").GetAllInChildren<PlayerSlot>().Count(static seat => seat.HasChosen));
        Assert.Empty(ann.Refusals);
    }

    [Fact]
    public void Whoever_went_to_the_menu_without_a_connection_is_not_ready_when_it_is_back()
    {
        ben.Create(Table("Ben's table", seats: 2));
        ann.Open();
        ann.Click($"{ben.Room}/Plate/Do");
        ann.IsCutOff = true;
        // With the line cut this call does not reach the server, so her seat there is still not
        // ready.
        ann.App.Get<Engine.Button>("GameRoom/Sheet/Main").Press();
        ann.Run(1);
        // Goes to the menu with the call still undone. It must be forgotten together with the room
        // and not be made up for later.
        Scenes.Unload(Scenes.Active);
        ann.Run(1);
        ann.IsCutOff = false;
        ann.Run(4);
        ben.Read();
        // The start is turned down because her seat is not ready. A late SetReady from her device
        // would let it through.
        Assert.NotEqual(200, ben.Call("StartGame").Status);
    }

    [Fact]
    public void What_was_done_in_a_room_holds_although_the_answer_got_lost()
    {
        OpenWithBen(Table("Choice", seats: 4, hasChoice: true));
        ann.LosesAnswerTo = "Room/Bot";
        ann.App.Get<Engine.Button>("Seat3/AddBot/EasyBot").Press();
        // The bot already sits at the server, and now the device cannot ask about it for ten
        // seconds.
        ann.IsCutOff = true;
        ann.Run(10);
        ann.IsCutOff = false;
        ben.Read();
        ann.Run(3);
        // Annabel, Benjamin and one bot. A device that simply added the bot again could end with
        // 4, as the table has a seat left.
        Assert.Equal(3, PlayerInfo.me.CurrentLobbyRoom!.Players);
        ann.LosesAnswerTo = "StartSelectingMats";
        ann.Click("GameRoom/Sheet/Main");
        // The two seconds within Click have to be enough for the device to find out that the
        // choice has begun.
        Assert.True(ann.Lobby.gameRoomPanel!.ChoosingMats);
        Assert.Empty(ann.Refusals);
    }

    /// <summary>The call turns the mark over. Who shows the opposite would be waited for without end.</summary>
    [Theory, InlineData(HttpOutcome.Failed), InlineData(HttpOutcome.Unproven)]
    public void Whose_line_dies_when_he_says_that_he_is_ready_is_ready_when_it_is_back(HttpOutcome noticed)
    {
        ann.CutOff = noticed;
        ben.Create(Table("Ben's table", seats: 2));
        ann.Open();
        ann.Click($"{ben.Room}/Plate/Do");
        ann.LosesAnswerTo = "SetReady";
        ann.App.Get<Engine.Button>("GameRoom/Sheet/Main").Press();
        // Cut only after the press. Carry looks at IsCutOff first, so the other way round the
        // server would not have marked her ready at all.
        ann.IsCutOff = true;
        // 20 times 5 is 100 seconds, which stays below the two minutes after which the server
        // gives a seat away.
        for (int i = 0; i < 20; i++)
        {
            ben.Read();
            ann.Run(5);
            // Checked in each round, so the window may not vanish between two tries while the line
            // is still dead.
            Assert.NotNull(Scenes.FindObject("ConnectionProblem"));
        }
        ann.IsCutOff = false;
        ann.Run(4);
        Assert.True(PlayerInfo.me.IsReady);
        // The server agrees that she is ready, or it would not start.
        Guest.Ok(ben.Call("StartGame"));
        Assert.Empty(ann.Refusals);
    }

    /// <summary>She led the room for a while, and was ready by that, before somebody else took over.</summary>
    [Fact]
    public void Who_led_the_room_only_while_her_line_was_dead_sees_afterwards_whether_she_is_ready()
    {
        var carl = new Guest(ann.Server, "Carl");
        ben.Create(Table("Ben's table", seats: 3));
        ann.Open();
        ann.Click($"{ben.Room}/Plate/Do");
        carl.Join(ben.Room);
        ann.IsCutOff = true;
        // Lost on the way out: the server does not hear that she wants to be ready.
        ann.App.Get<Engine.Button>("GameRoom/Sheet/Main").Press();
        ann.Run(1);
        ben.ReturnToLobby();
        // 40 seconds in which Carl is heard and Annabel is not, so the lead passes on from her,
        // but her seat is kept.
        for (int i = 0; i < 8; i++)
        {
            carl.Read();
            ann.Run(5);
        }
        Velmor.Server.Room room = ann.Server.Core.Rooms.Lobby.Rooms.Single();
        Assert.Equal("Carl", room.Admin.Name);
        ann.IsCutOff = false;
        ann.Run(4);
        // Seat, device and hint have to say the same. If the device believed itself ready, her
        // next press would do the opposite of what she sees.
        Assert.Equal((false, false, "Press “Ready” when you want to play"),
            (room.Seats[room.SlotOf(PlayerInfo.me.PlayerStats.Id)].IsReady, PlayerInfo.me.IsReady, ann.App.TextOf("GameRoom/Sheet/Hint")));
        ann.Click("GameRoom/Sheet/Main");
        carl.Read();
        Guest.Ok(carl.Call("StartGame"));
    }

    [Fact]
    public void A_host_whose_line_was_dead_for_long_comes_back_as_a_guest()
    {
        // Here the press on the main button is the host's start, not a mark of readiness.
        OpenWithBen(Table("Ann's table"));
        ann.IsCutOff = true;
        ann.App.Get<Engine.Button>("GameRoom/Sheet/Main").Press();
        for (int i = 0; i < 8; i++)
        {
            ben.Read();
            ann.Run(5);
        }
        Guest.Refused(ben.Call("StartGame"));   // she is not heard
        ann.IsCutOff = false;
        ann.Run(4);
        // The lead has gone to Benjamin, but she still counts as ready, so he can start without
        // another press from her.
        Assert.Equal((false, true, "The host starts the game"), (PlayerInfo.me.IsAdmin, PlayerInfo.me.IsReady, ann.App.TextOf("GameRoom/Sheet/Hint")));
        Guest.Ok(ben.Call("StartGame"));
        ann.Run(4);
        Assert.Equal(SceneController.SCENE_MAIN_NAME, Scenes.Active.Name);
        ann.App.TakeError("Only the room's admin may do this");   // her own click came too late
    }

    [Fact]
    public void A_device_that_falls_asleep_asks_later_what_has_become_of_its_call()
    {
        ann.Open();
        ann.Lobby.CreateRoom(Table("Ann's table", seats: 4));
        ann.Run(2);
        Action<HttpCall> send = HttpCall.Carrier!;
        HttpCall? lost = null;
        // Keeps the first call and swallows the later ones without an answer, as on a device that
        // sleeps.
        HttpCall.Carrier = call => lost ??= call;
        ann.App.Get<Engine.Button>("Seat2/AddBot/EasyBot").Press();
        // One single frame of 100 seconds, in place of many short ones, is how waking up looks to
        // the app.
        ann.App.Frame(100);
        HttpCall.Carrier = send;
        lost!.Fail(HttpOutcome.NoReply, "");
        ann.Run(3);
        // The held call was not delivered to the server, so the bot can only be there because the
        // device asked and then sent it again.
        Assert.Equal(2, PlayerInfo.me.CurrentLobbyRoom!.Players);
    }

    [Fact]
    public void Who_looks_at_the_lists_is_called_back_to_choose()
    {
        ben.Create(Table("Ben's table", hasChoice: true));
        ann.Open();
        ann.Click($"{ben.Room}/Plate/Do");
        ann.Click("GameRoom/Sheet/Main");
        // She goes back to the lists but keeps her seat, so the beginning of the choice still
        // concerns her.
        ann.Click("GameRoom/Sheet/Back");
        ann.App.Find("MainLobby/Sheet/Games");
        Guest.Ok(ben.Call("StartSelectingMats", new Multiplayer.Data.StartingOrder([0, 1], [1, 0], []) { RoomId = ben.Room }));
        ann.Run(4);
        // Nothing was clicked since the lists: the news alone has to bring the room back to the
        // front.
        Assert.Equal("Choose your faction and mat", ann.App.TextOf("GameRoom/Sheet/Hint"));
        ann.Click("GameRoom/Sheet/Main");
        Assert.Equal("Somebody else is choosing", ann.App.TextOf("GameRoom/Sheet/Hint"));
        Assert.Empty(ann.Refusals);
    }

    [Fact]
    public void Whoever_is_sent_away_is_told_and_finds_the_lists_again()
    {
        ben.Create(Table("Ben's table"));
        ann.Open();
        ann.Click($"{ben.Room}/Plate/Do");
        Guest.Ok(ben.Call("RemovePlayer", new Multiplayer.Data.RemovePlayer { Id = PlayerInfo.me.PlayerStats.Id }));
        ann.Run(4);
        Assert.Null(PlayerInfo.me.CurrentLobbyRoom);
        // The reason is told in a window over the lists, and Benjamin's room is among them again,
        // still open.
        Assert.Equal("The host has removed you from this game. The list shows what is open now.", ann.App.TextOf("JoinRoomError/Window/Text"));
        Assert.Equal("Ben's table", ann.App.TextOf($"{ben.Room}/Plate/Name"));
        Assert.Empty(ann.Refusals);
    }

    [Fact]
    public void Whoever_comes_too_late_for_an_invitation_keeps_the_own_room()
    {
        ann.Open();
        ann.Lobby.CreateRoom(Table("Ann's table"));
        ann.Run(2);
        // There is no such room, so the server refuses, but only after she has agreed to leave her
        // own.
        ann.Lobby.JoinRoom("a room that is closed");
        ann.Run(2);
        ann.Click("LeaveSeat/Window/Answers/Leave");
        ann.App.TakeError("Server error");
        ann.Click("JoinRoomError/Window/Answers/Ok");
        Assert.Equal("Ann's table", ann.App.TextOf("GameRoom/Sheet/Title"));
        // He can still come in, so the room lives on at the server and not just on her screen.
        ben.Join(PlayerInfo.me.RoomId);
    }

    [Fact]
    public void Who_stays_because_the_next_room_is_closed_is_ready_also_for_himself_although_the_answer_got_lost()
    {
        ben.Create(Table("Ben's table"));
        ann.Open();
        ann.Click($"{ben.Room}/Plate/Do");
        ann.LosesAnswerTo = "SetReady";
        ann.App.Get<Engine.Button>("GameRoom/Sheet/Main").Press();
        ann.Lobby.JoinRoom("a room that is closed");
        // One step of the visit, enough for the window to open, with little time for the device to
        // clear up the lost answer first.
        ann.Run(0.5f);
        ann.Click("LeaveSeat/Window/Answers/Leave");
        ann.App.TakeError("Server error");
        ann.Run(2);
        // The failed move leaves her where she was, and the device has to take over the mark that
        // the server already holds.
        Assert.True(PlayerInfo.me.IsReady);
        Guest.Ok(ben.Call("StartGame"));
    }

    [Fact]
    public void Whoever_left_while_he_said_that_he_is_ready_can_say_so_in_the_next_room()
    {
        ben.Create(Table("Ben's table"));
        ann.Open();
        ann.Click($"{ben.Room}/Plate/Do");
        // Called one after the other with no time between, so she leaves while the answer about
        // her readiness is still open.
        ann.Lobby.gameRoomPanel!.ChangeReadyState();
        ann.Lobby.gameRoomPanel.LeaveRoom();
        ann.Run(4);
        ann.Click($"{ben.Room}/Plate/Do");
        ann.Click("GameRoom/Sheet/Main");
        // Exactly one Ready may follow her return. One left over from the first visit would make
        // the end "Ready Ready" and turn her mark back.
        Assert.EndsWith("NewRoom Ready", ben.News());
    }

    [Fact]
    public void Ranked_games_are_listed_although_the_own_rating_comes_late()
    {
        // The limits 900 and 1100 enclose her rating of 1000, so the room is for her as soon as
        // the device knows that rating.
        ben.Create(new("Ben's table", 3, 45, true, 900, 1100, true, false, false, true, true));
        // Set before Open, because the rating is asked for while the lobby loads.
        ann.LosesAnswerTo = "Lobby/Stats";
        ann.Open();
        ann.Run(6);
        ann.Click($"{ben.Room}/Plate/Do");
        Assert.Equal("Ben's table", ann.App.TextOf("GameRoom/Sheet/Title"));
    }

    [Fact]
    public void The_list_of_games_comes_although_its_answer_got_lost()
    {
        ben.Create(Table("Ben's table"));
        ann.Open();
        // An answer is lost just once, so the next try gets through. That is why it is set again
        // below for the other list.
        ann.LosesAnswerTo = "Lobby/RoomList";
        ann.Lobby.RefreshGameList();
        ann.Run(12);
        ann.Click("MainLobby/Sheet/Watch");
        ann.LosesAnswerTo = "Lobby/GameList";
        ann.Lobby.RefreshGameList();
        ann.Run(12);
        // The sign for loading has to go when the second try brings the list, even if the list is
        // empty.
        Assert.Null(Scenes.FindObject("SpectateLoading"));
        ann.Click("MainLobby/Sheet/JoinOrResume");
        ann.Click($"{ben.Room}/Plate/Do");
        Assert.Equal("Ben's table", ann.App.TextOf("GameRoom/Sheet/Title"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_has_gone_is_not_listed_although_the_answer_with_the_list_comes_late(bool isAskedAgain)
    {
        ben.Create(Table("Ben's table"));
        ann.LateLists = [];
        ann.App.Load(SceneController.SCENE_LOBBY_NAME);
        // One second, shorter than Open: the lists are made while Benjamin is still there, and
        // wait in LateLists.
        ann.Run(1);
        Guest.Ok(ben.Device.Send("PUT", "Lobby/ExitGame"));
        ann.Run(3);
        // This list is held back too, so an old and a new one arrive together.
        if (isAskedAgain) ann.Lobby.RefreshGameList();
        List<Action> lists = ann.LateLists;
        // Cleared before the answers are given. A new request for a list would otherwise be added
        // to the very list that ForEach runs through, which throws.
        ann.LateLists = null;
        lists.ForEach(static answer => answer());
        ann.Run(3);
        // The old list still names Benjamin. The news of his going, which she heard earlier, has
        // to win over it.
        Assert.Equal(["Annabel"], LobbyLogic.Instance.PlayersListLogic.Players.Values.Select(static player => player.PlayerStats.Name));
        Assert.Null(Scenes.FindObject(ben.Room));
        Assert.Null(Scenes.FindFirst<WaitingPanel>());
    }

    [Fact]
    public void What_happened_in_one_room_does_not_reach_the_next_one()
    {
        ben.Create(Table("Ben's table", hasChoice: true));
        var carl = new Guest(ann.Server, "Carl");
        carl.Create(Table("Carl's table"));
        ann.Open();
        ann.Click($"{ben.Room}/Plate/Do");
        ann.Click("GameRoom/Sheet/Main");
        // She has a seat, so this only opens the window that asks whether she will leave it.
        ann.Lobby.JoinRoom(carl.Room);
        ann.Run(2);
        Guest.Ok(ben.Call("StartSelectingMats", new Multiplayer.Data.StartingOrder([0, 1], [1, 0], []) { RoomId = ben.Room }));
        RequestController.GetUpdate();   // it brings the news while she changes her place
        ann.App.Get<Engine.Button>("LeaveSeat/Window/Answers/Leave").Press();
        ann.Run(4);
        // The choice began in Benjamin's room and she now sits in Carl's, so it must not show
        // there.
        Assert.Equal(("Carl's table", false), (ann.App.TextOf("GameRoom/Sheet/Title"), ann.Lobby.gameRoomPanel!.ChoosingMats));
        Assert.Empty(ann.Refusals);
    }

    [Fact]
    public void An_invitation_ends_with_its_room()
    {
        ben.Create(new("Ben's table", 3, 45, false, 0, 0, true, false, true, true, true));
        ann.Open();
        Guest.Ok(ben.Call("InvitePlayer", new Multiplayer.Data.InviteSend { FriendId = PlayerInfo.me.PlayerStats.Id }));
        ann.Run(2);
        // Makes sure that the invitation was there; without this its absence at the end would
        // prove nothing.
        ann.App.Find("Invitation/Accept");
        ben.ReturnToLobby();
        ann.Run(2);
        Assert.Null(Scenes.FindObject("Invitation"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_changes_his_room_just_when_the_host_starts_finds_the_match(bool newsHaveArrived)
    {
        ben.Create(Table("Ben's table"));
        var carl = new Guest(ann.Server, "Carl");
        carl.Create(Table("Carl's table"));
        ann.Open();
        ann.Click($"{ben.Room}/Plate/Do");
        ann.Click("GameRoom/Sheet/Main");
        ann.Lobby.JoinRoom(carl.Room);
        ann.Run(2);
        Guest.Ok(ben.Call("StartGame"));
        if (newsHaveArrived)
        {
            RequestController.GetUpdate();
            // Stops as soon as the news lies in the queue, before the app has gone on to act on
            // it. That is the moment in which she presses Leave.
            ann.App.RunUntil(() => RequestController.serverUpdates.Count > 0);
        }
        ann.App.Get<Engine.Button>("LeaveSeat/Window/Answers/Leave").Press();
        ann.Run(4);
        // Without the news she gets the seat at Carl's table and is then asked back. As she sits
        // there, going back means giving up that seat too.
        if (!newsHaveArrived)
        {
            Assert.Equal("Carl's table", ann.App.TextOf("GameRoom/Sheet/Title"));
            ann.Click("PlayAndStayReconnect/Window/Answers/Reconnect");
            ann.Click("LeaveSeat/Window/Answers/Leave");
            ann.Run(4);
        }
        // Both ways end at the same place, for the device and for the server.
        Assert.Equal((SceneController.SCENE_MAIN_NAME, Velmor.Server.Place.Match),
            (Scenes.Active.Name, ann.Server.Core.Sessions.Find(PlayerInfo.me.PlayerStats.Id)!.Place));
        Assert.Empty(ann.Refusals);
    }

    [Fact]
    public void Nobody_is_invited_to_where_he_sits()
    {
        ben.Create(Table("Ben's table"));
        ann.Open();
        Guest.Ok(ben.Call("InvitePlayer", new Multiplayer.Data.InviteSend { FriendId = PlayerInfo.me.PlayerStats.Id }));
        // She goes in by herself before her device has heard of the invitation, so it arrives when
        // she is already there.
        ann.Lobby.JoinRoom(ben.Room);
        ann.Run(3);
        Assert.Equal("Ben's table", ann.App.TextOf("GameRoom/Sheet/Title"));
        Assert.Null(Scenes.FindObject("Invitation"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_call_that_arrives_when_it_was_given_up_takes_no_seat(bool opens)
    {
        ben.Create(Table("Ben's table"));
        ann.Open();
        Action<HttpCall> send = HttpCall.Carrier!;
        HttpCall? late = null;
        // The call is held and does not reach the server, while the device waits for its answer.
        HttpCall.Carrier = call => late = call;
        if (opens) ann.Lobby.CreateRoom(Table("Ann's table"));
        else ann.Lobby.JoinRoom(ben.Room);
        HttpCall.Carrier = send;
        late!.Fail(HttpOutcome.NoReply, "");
        // Time for the device to give the call up and settle in the lobby again.
        ann.Run(4);
        // Only now the server gets the first call. It must see that the call is out of date, or
        // she would hold a seat she knows nothing of.
        send(late);
        Assert.Equal((null, Velmor.Server.Place.Lobby), (PlayerInfo.me.CurrentLobbyRoom, ann.Server.Core.Sessions.Find(PlayerInfo.me.PlayerStats.Id)!.Place));
    }

    [Fact]
    public void Whose_account_is_used_on_another_device_reads_so()
    {
        ann.Open();
        // Signs the same name in once more, which takes the account away from the device of the
        // visit.
        ann.Server.Player("Annabel");
        ann.Run(10);
        Assert.Equal("Signed in elsewhere", ann.App.TextOf("ConnectionProblem/Window/Head/Title"));
        Assert.StartsWith("Your account is now in use on another device.", ann.App.TextOf("ConnectionProblem/Window/Text"), StringComparison.Ordinal);
        for (int i = 0; i < 3; i++) ann.App.TakeError("Server error");
    }

    /// <summary>Nobody came too late for it, and it counts for nobody.</summary>
    [Fact]
    public void When_all_give_up_an_interrupted_match_they_read_that_it_has_ended()
    {
        // With Benjamin in the second seat no bot is left to play on, and the match ends when both
        // have given it up.
        Deal("Evening", overDays: false, other: ben.Id);
        ann.Server.Pass(400);
        ann.Open();
        ann.Run(10);
        ann.Click("PlayAndStayReconnect/Window/Answers/Quit");
        Guest.Ok(ben.Device.Send("DELETE", "Game/Reconnect?gameId=Evening"));
        ann.Run(2);
        // She leaves and comes back, since the end is told when the lobby is opened.
        Scenes.Unload(Scenes.Active);
        ann.Open();
        Assert.Equal("The game has ended", ann.App.TextOf("GameInterrupted/Window/Head/Title"));
        Assert.EndsWith("neither won nor lost it.", ann.App.TextOf("GameInterrupted/Window/Text"), StringComparison.Ordinal);
    }

    /// <summary>He would look ready without having said so, and take it back when he says it.</summary>
    [Fact]
    public void What_was_lost_in_a_room_is_not_said_again_at_the_next_visit()
    {
        ben.Create(Table("Ben's table"));
        ann.Open();
        ann.Click($"{ben.Room}/Plate/Do");
        Action<HttpCall> send = HttpCall.Carrier!;
        HttpCall? lost = null;
        // The call about her readiness is caught here and fails only during her next visit.
        HttpCall.Carrier = call => lost = call;
        ann.App.Get<Engine.Button>("GameRoom/Sheet/Main").Press();
        HttpCall.Carrier = send;
        ann.Lobby.LeaveRoom();
        ann.Run(2);
        // The same room on purpose: its id alone cannot tell the device that the lost call belongs
        // to an earlier visit.
        ann.Lobby.JoinRoom(ben.Room);
        ann.Run(2);
        lost!.Fail(HttpOutcome.NoReply, "");
        ann.Run(4);
        ann.App.TakeError("earlier visit");
        Assert.False(PlayerInfo.me.IsReady);
        Assert.NotEqual(200, ben.Call("StartGame").Status);
    }

    /// <summary>Else he could sit at one board, and for the server in another game.</summary>
    [Theory]
    [InlineData("open"), InlineData("join"), InlineData("quick"), InlineData("return"), InlineData("sent away")]
    public void Nobody_can_take_a_second_seat_while_his_game_opens(string way)
    {
        ben.Create(Table("Ben's table"));
        Deal("Days", overDays: true);
        ann.Open();
        if (way == "open") ann.Lobby.CreateRoom(Table("Ann's table"));
        else if (way == "join")
        {
            // These fill the queue of news, so that whatever comes with the join has to wait
            // behind a hundred messages.
            for (int i = 0; i < 100; i++) RequestController.serverUpdates.Enqueue(new Multiplayer.Messages.ChatMessage("These are read first"));
            ann.Lobby.JoinRoom(ben.Room);
        }
        else if (way == "quick") ann.Lobby.QuickPlay(new() { NumberOfPlayers = 3, IncludeDLC = true });
        else if (way == "return") ann.Lobby.Reconnect("Days", -1, false, Multiplayer.Data.GameType.Asynchronous);
        else ann.Lobby.OnPlayerKicked();
        // A list that arrives in between is acted out by hand. It must not take away the panel
        // that keeps her from pressing anything.
        ann.Lobby.OnGameListDownloaded();
        Assert.NotNull(Scenes.FindFirst<WaitingPanel>());
        ann.Run(4);
        // The panel has to go in the end, or she could do nothing more.
        Assert.Null(Scenes.FindFirst<WaitingPanel>());
        Assert.Empty(ann.Refusals);
    }

    /// <summary>Else it ends more than the line that somebody was writing.</summary>
    [Fact]
    public void The_escape_key_leads_out_only_until_the_lobby_has_loaded()
    {
        ann.Open();
        // Holds the lists that the lobby asks for after LeaveRoom, so she is waiting again
        // although the lobby had loaded before.
        ann.LateLists = [];
        ann.Lobby.LeaveRoom();
        ann.Run(1);
        ann.App.KeyPress(Key.Escape);
        ann.Run(1);
        Assert.Equal(SceneController.SCENE_LOBBY_NAME, Scenes.Active.Name);
    }

    [Fact]
    public void A_moment_without_network_does_not_cost_the_room()
    {
        ann.Open();
        ann.Lobby.CreateRoom(Table("Ann's table"));
        ann.Run(2);
        ann.IsCutOff = true;
        ann.Run(60);
        Assert.StartsWith("The connection to the game server was lost.", ann.App.TextOf("ConnectionProblem/Window/Text"), StringComparison.Ordinal);
        // He joins while she is cut off, which shows that a minute of silence has not closed her
        // room.
        ben.Join(PlayerInfo.me.RoomId);
        ann.IsCutOff = false;
        ann.Run(4);
        Assert.Null(Scenes.FindObject("ConnectionProblem"));
        Assert.Equal(2, PlayerInfo.me.CurrentLobbyRoom!.Players);

        // After two minutes the server has given the seat away, but it is still free.
        ann.IsCutOff = true;
        // 13 times 10 is 130 seconds, just over the two minutes. Benjamin reads in each round, so
        // only her seat is lost.
        for (int i = 0; i < 13; i++)
        {
            ben.Read();
            ann.Run(10);
        }
        Assert.Single(ann.Server.Core.Rooms.Lobby.Rooms.Single().People);
        ann.IsCutOff = false;
        ann.Run(12);
        Assert.Null(Scenes.FindObject("ConnectionProblem"));
        // The device has taken the free seat again by itself; nobody pressed anything.
        Assert.Equal(("Ann's table", 2), (ann.App.TextOf("GameRoom/Sheet/Title"), PlayerInfo.me.CurrentLobbyRoom!.Players));
        ann.App.TakeError("Server error");
    }

    [Fact]
    public void A_match_that_waits_is_offered_again_after_a_new_start_of_the_server()
    {
        Deal("Evening", overDays: false);
        ann.Open();
        // The device's session with the server is broken by this, so it has to find its way back
        // before the match can be offered.
        ann.Server.Restart();
        ann.Run(12);
        ann.Click("PlayAndStayReconnect/Window/Answers/Reconnect");
        ann.Run(4);
        Assert.Equal((SceneController.SCENE_MAIN_NAME, "Evening"), (Scenes.Active.Name, PlayerInfo.me.RoomId));
        while (ann.App.HasErrors) ann.App.TakeError("Server error");
    }

    [Fact]
    public void What_the_device_sends_by_the_clock_does_not_overtake_the_way_into_a_match()
    {
        Deal("Days", overDays: true);
        ann.Open();
        Action<HttpCall> send = HttpCall.Carrier!;
        HttpCall? slow = null;
        // Holds the Reconnect back, as a slow line would.
        HttpCall.Carrier = call => slow = call;
        ann.Lobby.Reconnect("Days", -1, false, Multiplayer.Data.GameType.Asynchronous);
        HttpCall.Carrier = send;
        // Called by hand in place of the clock. What it sends must not reach the server before the
        // Reconnect that is still on its way.
        MultiplayerController.Instance.CheckForLeaversInLobby!();
        send(slow!);
        ann.Run(4);
        Assert.Equal((SceneController.SCENE_MAIN_NAME, 0), (Scenes.Active.Name, ann.Refusals.Count));
    }

    [Fact]
    public void Whoever_goes_away_while_a_room_opens_meets_no_error()
    {
        ann.Open();
        ann.Lobby.CreateRoom(Table("Ann's table"));
        Scenes.Unload(Scenes.Active);
        // There is no assertion: it is enough that nothing throws when the answer finds the lobby
        // gone.
        ann.Run(1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_that_opens_too_late_does_not_take_the_place_of_another_one(bool isWatched)
    {
        Deal("Days", overDays: true, isWatched ? ben.Id : null);
        ann.Server.Pass(250);   // it begins by itself
        ann.Open();
        Enter();
        // Leaves before any time has run, so the match has no lobby left to open from.
        Scenes.Unload(Scenes.Active);
        GameManager local = BotMatch.SetUp(2);
        ann.Run(1);
        // The very same object, not just a similar match: the late one must not have put its own
        // manager there.
        Assert.Same(local, GameController.GameManager);

        // Nor does one that fails too late stop the next try.
        ann.Open();
        Action<HttpCall>? carrier = HttpCall.Carrier;
        HttpCall slow = null!;
        HttpCall.Carrier = call => slow = call;
        Enter();
        HttpCall.Carrier = carrier;
        Scenes.Unload(Scenes.Active);
        ann.Open();
        // The first try fails only when she is in a new lobby, where it must not be taken for the
        // failure of the next one.
        slow.Fail(HttpOutcome.NoReply, "");
        Enter();
        ann.Run(4);
        Assert.Equal((SceneController.SCENE_MAIN_NAME, "Days"), (Scenes.Active.Name, PlayerInfo.me.RoomId));

        void Enter()
        {
            if (isWatched) ann.Lobby.SpectateGame(-1, "Days");
            else ann.Lobby.Reconnect("Days", -1, false, Multiplayer.Data.GameType.Asynchronous);
        }
    }

    [Fact]
    public void The_results_of_players_open_from_their_list()
    {
        ann.Open();
        const int seeStatistics = 1;
        // Looks for the entry by the name on its label. If Benjamin were missing, Find would give
        // null and the next statement would throw.
        PlayerListEntry benjamin = ann.Lobby.playerListPanel.Object.GetAllInChildren<PlayerListEntry>()
            .Find(entry => entry.Object.GetAllInChildren<Label>().Exists(label => label.Text == "Benjamin"))!;
        benjamin.OnOptionChose(seeStatistics);
        ann.Run(2);
        Assert.Equal(("Benjamin", "1000"), (ann.App.TextOf("PlayedLast/Name/Name"), ann.App.TextOf("Numbers/RatingValue")));
        // From the short results the main button leads to the full page. The two steps back then
        // have to end at the lists.
        ann.Click("PlayerStats/Sheet/Main");
        Assert.Equal("Benjamin", ann.App.TextOf("StatisticsPage/Sheet/Player"));
        ann.Click("StatisticsPage/Sheet/Back");
        ann.Click("PlayerStats/Sheet/Back");
        ann.App.Find("MainLobby/Sheet/Games");
        Assert.Empty(ann.Refusals);
    }
}
