/*
 * Plays one player's device, Annabel's, against a server in the same process, breaks the server or
 * the line between them, and checks that the lobby comes back by itself. A test opens the lobby,
 * causes its trouble, lets time pass with Run, mostly for Return seconds, and then compares what
 * the device shows with what the server holds. Other people are Guests, who call the server
 * directly and have no device that would sign them in again. AssertLobbyWorks is the usual ending.
 * It brings in a Benjamin of its own, so it only fits where nobody but Annabel is left on the
 * server.
 */
using Velmor.Multiplayer;
using Velmor.Server;
using Velmor.Server.Tests.Rooms;
using LobbyRoom = Velmor.Multiplayer.Data.LobbyRoom;

namespace Velmor.Online.Tests.Rooms;

/// <summary>The server is started anew, or is away, while somebody is in the lobby.</summary>
public sealed class LobbyReturnTests : IDisposable
{
    /// <summary>In seconds: three refused polls, a moment to read, the way back.</summary>
    const float Return = 12;

    /// <summary>
    /// Set at the start of each test, by Open or directly, because the helpers and Dispose use it
    /// without asking. xUnit makes a new instance for each case, so no visit is shared.
    /// </summary>
    LobbyVisit ann = null!;

    /// <summary>
    /// Takes the server errors that the troubles of a test have left behind, one by one until none
    /// remain, before the visit is closed.
    /// </summary>
    public void Dispose()
    {
        while (ann.App.HasErrors) ann.App.TakeError("Server error");
        ann.Dispose();
    }

    void Open(bool phone = false)
    {
        ann = new("Annabel", phone);
        ann.Open();
    }

    /// <summary>
    /// The two seconds let the answer arrive, so that the device has its room before a test goes
    /// on.
    /// </summary>
    void OpenRoom()
    {
        ann.Lobby.CreateRoom(new LobbyRoom("Ann's table", 3, 45, false, 0, 0, true, false, false, false, true));
        ann.Run(2);
    }

    static Guid Me => PlayerInfo.me.PlayerStats.Id;
    static bool IsOut => Scenes.FindObject("ConnectionProblem") != null;
    /// <summary>
    /// Joins both sides: the id comes from the device, the session from the server. Without a
    /// session the answer is Nowhere, so tests need not tell a missing session from null.
    /// </summary>
    Place PlaceOnServer => ann.Server.Core.Sessions.Find(Me)?.Place ?? Place.Nowhere;

    /// <summary>What is there now is listed, and can be joined.</summary>
    void AssertLobbyWorks()
    {
        Assert.Equal((false, Place.Lobby), (IsOut, PlaceOnServer));
        var ben = new Guest(ann.Server, "Benjamin");
        ben.Create(new("Ben's table", 3, 45, false, 0, 0, true, false, false, false, true));
        ann.Run(3);
        // The list has to match exactly, so a name left over from before the trouble fails here as
        // much as a missing one. It is sorted because the order of a dictionary means nothing.
        Assert.Equal(["Annabel", "Benjamin"], LobbyLogic.Instance.PlayersListLogic.Players.Values.Select(static player => player.PlayerStats.Name).Order());
        Assert.Null(Scenes.FindFirst<WaitingPanel>());
        ann.Click($"{ben.Room}/Plate/Do");
        Assert.Equal((ben.Room, Place.Room), (PlayerInfo.me.RoomId, PlaceOnServer));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void After_a_new_start_of_the_server_the_lobby_opens_again_by_itself(bool phone)
    {
        Open(phone);
        // Known only to the server's memory. If the device kept its old list after the new start,
        // Carl would be a third name in AssertLobbyWorks.
        _ = new Guest(ann.Server, "Carl");   // does not come back
        ann.Run(2);
        ann.Lobby.mainLobby.CreateGame_OnClick();
        ann.Server.Restart();
        ann.Run(Return);
        // The window was opened before the server went down and must still be there: coming back
        // may not close what somebody is busy with.
        Assert.NotNull(Scenes.FindObject("CreateGame"));
        ann.Lobby.mainLobby.CloseCreateGame_OnClick();
        AssertLobbyWorks();
    }

    /// <summary>She has signed in for the server, which numbers its news anew.</summary>
    [Fact]
    public void News_arrive_in_the_lobby_although_the_answer_to_the_new_sign_in_got_lost()
    {
        Open();
        // Puts the count of news well above what follows the new start. A device that went on from
        // its old count would take the few new ones for news it has already read.
        for (int i = 0; i < 9; i++) _ = new Guest(ann.Server, $"Guest {i}");   // more news than come later
        ann.Run(2);
        ann.Server.Restart();
        ann.LosesAnswerTo = "SimpleLogin";
        ann.Run(Return);
        AssertLobbyWorks();
    }

    [Fact]
    public void News_arrive_in_the_lobby_also_behind_the_late_answer_to_an_earlier_sign_in()
    {
        // Does without Open, because both sign-ins have to be under way before the lobby is there.
        ann = new("Annabel");
        Action<HttpCall> send = HttpCall.Carrier!;
        HttpCall? late = null;
        // Holds the first sign-in back instead of sending it. This relies on the call reaching the
        // carrier before SignInWithSameToken returns, otherwise late would still be null below.
        // The second sign-in then goes out through the usual carrier.
        HttpCall.Carrier = call => late = call;
        LoginController.Instance.SignInWithSameToken(static () => { });
        HttpCall.Carrier = send;
        LoginController.Instance.SignInWithSameToken(static () => { });
        ann.Open();
        _ = new Guest(ann.Server, "Benjamin");
        ann.Run(4);   // the server knows that she has read of him
        // Now the older sign-in reaches the server after the newer one and after news have been
        // read. Carl comes only afterwards, so he is seen only if the device and the server still
        // agree on what is new.
        send(late!);
        ann.Run(2);
        var carl = new Guest(ann.Server, "Carl");
        ann.Run(2);
        Assert.Contains(carl.Id, LobbyLogic.Instance.PlayersListLogic.Players.Keys);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_had_a_seat_reads_that_his_game_is_gone(bool phone)
    {
        Open(phone);
        OpenRoom();
        ann.Server.Restart();
        ann.Run(Return);
        Assert.Equal(("Seat lost", "This game is gone. The list shows what is open now."),
            (ann.App.TextOf("JoinRoomError/Window/Head/Title"), ann.App.TextOf("JoinRoomError/Window/Text")));
        ann.Click("JoinRoomError/Window/Answers/Ok");
        AssertLobbyWorks();
    }

    /// <summary>
    /// After 130 seconds of silence the server has no place for her any more, as the test of the
    /// private room shows. So 150 seconds need a new sign-in even though the server was never
    /// started anew.
    /// </summary>
    [Theory, InlineData(20, false), InlineData(20, true), InlineData(150, false)]
    public void The_lobby_waits_for_a_server_that_is_away(float seconds, bool startsAnew)
    {
        Open();
        ann.IsCutOff = true;
        ann.Run(seconds);
        Assert.True(IsOut);
        if (startsAnew) ann.Server.Restart();
        ann.IsCutOff = false;
        ann.Run(Return);
        AssertLobbyWorks();
    }

    /// <summary>Else both devices would throw each other out for ever.</summary>
    [Theory, InlineData(false, false), InlineData(false, true), InlineData(true, false), InlineData(true, true)]
    public void Whoever_signed_in_on_another_device_stays_there(bool lineIsLost, bool serverStartsAnew)
    {
        Open();
        ann.IsCutOff = lineIsLost;
        ann.Run(lineIsLost ? 10 : 0);
        // Signs the same account in elsewhere. The token is kept because it must still lead to her
        // account at the end, which it would not if the first device had signed in again and
        // pushed the other out.
        string token = ann.Server.Player("Annabel").Token;
        if (serverStartsAnew) ann.Server.Restart();
        ann.IsCutOff = false;
        // Five times Return, so a device that wrongly tries to come back has ample time to do so.
        ann.Run(60);
        Assert.True(IsOut);
        Assert.Equal(Me, ann.Server.Core.Sessions.AccountOf(token, out _));
        Assert.DoesNotContain(ann.Refusals, static refusal => refusal.Contains("SimpleLogin"));
    }

    /// <summary>The console signs somebody out, or another server stands at this address.</summary>
    [Fact]
    public void Whom_the_server_does_not_know_it_does_not_let_in()
    {
        Open();
        ann.Server.Core.Sessions.End(Me);
        ann.Run(30);
        Assert.Equal((true, Place.Nowhere), (IsOut, PlaceOnServer));
        Assert.DoesNotContain(ann.Refusals, static refusal => refusal.Contains("SimpleLogin"));
        ann.Click("ConnectionProblem/Window/Answers/Menu");
    }

    [Fact]
    public void While_the_server_is_being_looked_after_the_lobby_waits()
    {
        Open();
        ann.Server.Restart();
        ann.Server.Core.Faults.Maintenance = true;
        ann.Run(30);
        Assert.Equal((true, Place.Nowhere), (IsOut, PlaceOnServer));
        ann.Server.Core.Faults.Maintenance = false;
        ann.Run(Return);
        AssertLobbyWorks();
    }

    /// <summary>He is told that it did not work, but not of a seat that he was giving up.</summary>
    [Theory, InlineData("join"), InlineData("open"), InlineData("quick"), InlineData("leave"), InlineData("watch"), InlineData("return")]
    public void A_click_just_after_the_new_start_does_no_harm(string click)
    {
        // No time passes between the new start and the click, so the device still believes in the
        // old lobby. To leave, she needs a room first, hence OpenRoom comes before the restart in
        // that case.
        Open();
        if (click == "leave") OpenRoom();
        ann.Server.Restart();
        if (click == "join") ann.Lobby.JoinRoom("a room of before");
        else if (click == "open") OpenRoom();
        else if (click == "quick") ann.Lobby.QuickPlay(new() { NumberOfPlayers = 3 });
        else if (click == "watch") ann.Lobby.SpectateGame(-1, "a match of before");
        else if (click == "return") ann.Lobby.Reconnect("a match of before", -1, false, Multiplayer.Data.GameType.Asynchronous);
        else ann.Lobby.gameRoomPanel!.LeaveRoom();
        ann.Run(Return);
        Assert.Equal(click != "leave", Scenes.FindObject("JoinRoomError") != null);
        if (click != "leave") ann.Click("JoinRoomError/Window/Answers/Ok");
        AssertLobbyWorks();
    }

    [Fact]
    public void Whoever_left_his_room_by_the_menu_does_not_sit_there_again()
    {
        Open();
        var ben = new Guest(ann.Server, "Benjamin");
        ben.Create(new("Ben's table", 3, 45, false, 0, 0, true, false, false, false, true));
        ann.Lobby.JoinRoom(ben.Room);
        ann.Run(2);
        // Goes without LeaveRoom, so the seat is still hers on the server when the lobby opens
        // again. The lost answer then makes the device come back a second time, and it must not
        // take its last room for one to return to.
        Scenes.Unload(Scenes.Active);
        ann.LosesAnswerTo = "Lobby/JoinLobby";
        ann.Open();
        ann.Run(Return);
        Assert.Equal((null, Place.Lobby), (PlayerInfo.me.CurrentLobbyRoom, PlaceOnServer));
    }

    /// <summary>No list shows him the room, and nobody has invited him to his own.</summary>
    [Fact]
    public void Who_opened_a_private_room_and_was_away_for_long_is_back_with_his_friends()
    {
        Open();
        var ben = new Guest(ann.Server, "Benjamin");
        // The ninth argument makes the room private, so Benjamin needs the invitation to get in.
        ann.Lobby.CreateRoom(new LobbyRoom("Ann's table", 3, 45, false, 0, 0, true, false, true, false, true));
        ann.Run(2);
        LobbyRestAPI.InvitePlayer(ben.Id, static _ => { });
        ann.Run(1);
        ben.Join(PlayerInfo.me.RoomId);
        ann.IsCutOff = true;
        // Thirteen steps of ten seconds are 130 seconds without a word from her. Benjamin reads in
        // each step, so he stays and the room stays with him.
        for (int i = 0; i < 13; i++)
        {
            ben.Read();
            ann.Run(10);
        }
        Assert.Equal(Place.Nowhere, PlaceOnServer);
        ann.IsCutOff = false;
        ann.Run(Return);
        Assert.Equal((ben.Room, Place.Room, false), (PlayerInfo.me.RoomId, PlaceOnServer, Scenes.FindObject("JoinRoomError") != null));
    }

    /// <summary>A line that comes back for a moment first.</summary>
    [Fact]
    public void The_lobby_goes_on_loading_when_the_line_breaks_once_more()
    {
        Open();
        OpenRoom();
        var ben = new Guest(ann.Server, "Benjamin");
        ben.Join(PlayerInfo.me.RoomId);
        Pass(130, isCutOff: true);
        // The loop below stops as soon as the server has seated her again, while the device still
        // lacks an answer. The next cut therefore falls into the middle of loading, and at the end
        // no waiting panel may be left over.
        ann.LosesAnswerTo = "Lobby/Stats";
        while (PlaceOnServer != Place.Room) Pass(1, isCutOff: false);
        Pass(15, isCutOff: true);
        Pass(20, isCutOff: false);
        Assert.Equal((ben.Room, null), (PlayerInfo.me.RoomId, Scenes.FindFirst<WaitingPanel>()));

        // Goes in steps of five seconds at most, so that Benjamin never falls silent: 13 seconds
        // would be 5, 5 and 3, and a single second is one short step.
        void Pass(int seconds, bool isCutOff)
        {
            ann.IsCutOff = isCutOff;
            for (; seconds > 0; seconds -= 5)
            {
                ben.Read();
                ann.Run(Math.Min(seconds, 5));
            }
        }
    }

    /// <summary>He has a seat there, so he must not read that it is lost.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whose_match_began_just_before_the_new_start_finds_it(bool overDays)
    {
        Open();
        var ben = new Guest(ann.Server, "Benjamin");
        ben.Create(new("Ben's table", 2, 45, false, 0, 0, true, overDays, false, true, true));
        ann.Run(2);
        ann.Click($"{ben.Room}/Plate/Do");
        ann.Click("GameRoom/Sheet/Main");
        Guest.Ok(ben.Call("StartGame"));
        // Follows the start of the match at once, so the device has to learn of the match from the
        // server that comes back.
        ann.Server.Restart();
        ann.Run(Return);
        Assert.Null(Scenes.FindObject("JoinRoomError"));
        // A match over days is entered by its plate in the list, any other by the window that asks
        // whether to reconnect.
        ann.Click(overDays ? $"{ben.Room}/Plate/Do" : "PlayAndStayReconnect/Window/Answers/Reconnect");
        ann.Run(4);
        Assert.Equal((SceneController.SCENE_MAIN_NAME, ben.Room), (Scenes.Active.Name, PlayerInfo.me.RoomId));
    }

    [Fact]
    public void On_phones_the_invitations_close_with_their_room()
    {
        Open(phone: true);
        OpenRoom();
        Scenes.FindObject("Invite")!.Get<Engine.Button>()!.Press();
        ann.Server.Restart();
        ann.Run(Return);
        ann.Click("JoinRoomError/Window/Answers/Ok");
        AssertLobbyWorks();
        // Looked at only now, when she sits in Benjamin's room: the old invitations must not show
        // up in the new room either.
        Assert.Null(Scenes.FindObject("InvitePlayers"));
    }

    /// <summary>A private room stands in no list.</summary>
    [Fact]
    public void An_invitation_outlasts_a_moment_without_a_line()
    {
        Open();
        var ben = new Guest(ann.Server, "Benjamin");
        ben.Create(new("Ben's table", 2, 45, false, 0, 0, true, false, true, true, true));
        Guest.Ok(ben.Call("InvitePlayer", new Multiplayer.Data.InviteSend { FriendId = Me }));
        // The invitation has to be on her screen before the line breaks. The server keeps running
        // here, so the room is still open when she accepts.
        ann.Run(3);
        ann.IsCutOff = true;
        ann.Run(10);
        Assert.True(IsOut);
        ann.IsCutOff = false;
        ann.Run(Return);
        ann.Click("Invitation/Accept");
        Assert.Equal((ben.Room, Place.Room), (PlayerInfo.me.RoomId, PlaceOnServer));
    }
}
