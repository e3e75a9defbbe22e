/*
 * Drives the whole lobby scene on a phone against a made-up server. The constructor loads the
 * scene and waits for its lists, so a test begins in a filled lobby; those that need the back key
 * load the menu first and then call Open again. Tests alter the server's lists or make it refuse,
 * act through clicks or the lobby's own methods, and let frames or seconds pass until the result
 * shows. The last one puts a SleepingRoom in place of the room panel and moves the clock to
 * imitate a phone that was asleep.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Data = Velmor.Multiplayer.Data;

namespace Velmor.Tests.Lobby;

public sealed class PhoneLobbyTests : IDisposable
{
    readonly TestApp app = new(phone: true);
    /// <summary>
    /// Field initialisers run before the constructor's body, so the server exists before Open loads
    /// the lobby.
    /// </summary>
    readonly MadeUpLobby server = MadeUpLobby.Evening();

    public PhoneLobbyTests() => Open();

    void Open()
    {
        app.Load(SceneController.SCENE_LOBBY_NAME);
        // Lobby and list of players arrive separately, and both are needed: many tests look for
        // rows or cards right after this.
        app.RunUntil(static () => LobbyLogic.Instance.LobbyLoaded() && LobbyLogic.Instance.PlayersListDownloaded());
        app.Run(0.3f);
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Read anew at each use, so that it follows the current LobbyLogic instance after a second
    /// Open.
    /// </summary>
    static FriendsLogic Friends => LobbyLogic.Instance.FriendsLogic;

    /// <summary>
    /// Gives the names in the order of the rows on the screen and skips hidden rows. A visible row
    /// without a PlayerListEntry makes it throw.
    /// </summary>
    string[] NamesIn(string list) =>
    [
        .. from row in app.Find(list).Transform.Children
           where row.Object.ActiveSelf
           select row.Object.GetInChildren<PlayerListEntry>()!.PlayerName,
    ];

    [Fact]
    public void Tabs_lead_to_games_and_people()
    {
        // Counts the own games in which it is the player's turn, not all of them.
        Assert.Equal("1", app.TextOf("Resume/Tab/Badge"));
        // Those with the expansion come last.
        IEnumerable<string> cards = app.Find("JoinTab/Cards/Viewport/Content/Grid").Transform.Children.Select(static card => card.Object.Name);
        // Both groups keep their own order: first r1 to r9 without r2, r4 and r7, then these
        // three.
        Assert.Equal("r1 r3 r5 r6 r8 r9 r2 r4 r7", string.Join(' ', cards));
        app.Click("Tabs/Resume/Tab");
        app.Frames(5);
        Assert.Equal("Bartek's long winter", app.TextOf("o1/Plate/Name"));
        app.Click("Tabs/People/Tab");
        app.Frames(3);
        app.Click("Players/Viewport/Content/Player/Plate/Head");   // oneself cannot be opened
        Assert.Null(Scenes.FindObject("Actions"));
        app.Click("Tabs/Join/Tab");
        app.Frames(5);
        app.Click("r1/Plate/Do");
        app.Frames(6);
        Assert.Equal("r1", PlayerInfo.me.RoomId);
    }

    [Fact]
    public void The_back_key_closes_what_lies_over_the_lobby_but_not_the_lobby()
    {
        app.Load(SceneController.SCENE_MENU_NAME);   // it brings what listens to the key
        Open();
        Scenes.FindFirst<Multiplayer.Lobby>()!.ShowStats(PlayerInfo.me.PlayerStats);
        app.Frame();
        // The first press closes the statistics. The other two find nothing left to close and must
        // not lead out of the lobby scene.
        for (int i = 0; i < 3; i++)
        {
            app.KeyPress(Key.Escape);
            app.Run(0.5f);
            Assert.Null(Scenes.FindObject("PlayerStats"));
            Assert.Equal(SceneController.SCENE_LOBBY_NAME, Scenes.Active.Name);
        }
    }

    /// <summary>As the host of a new room.</summary>
    Multiplayer.Lobby OpenInvitations()
    {
        Multiplayer.Lobby lobby = Scenes.FindFirst<Multiplayer.Lobby>()!;
        lobby.CreateRoom(new("Round", 3, 45, false, 0, 0, true, false, false, true, true));
        app.Frames(6);
        // Only a host is offered invitations, so the news of his lead is given by hand before the
        // button is clicked.
        lobby.gameRoomPanelMobile!.PromoteNewAdmin(PlayerInfo.me.PlayerStats.Id);
        app.Frame();
        app.Click("Card/Invitation/Invite");
        return lobby;
    }

    [Fact]
    public void The_window_for_invitations_waits_behind_a_question()
    {
        app.Load(SceneController.SCENE_MENU_NAME);   // it brings what listens to the back key
        Open();
        Multiplayer.Lobby lobby = OpenInvitations();
        lobby.ShowPlayAndGoReconnectPanel("game 1", 7200, Data.GameType.Asynchronous, rankedGame: false);
        app.Frame();
        // The window gives way while the question is open; its rows must be found again once the
        // question is answered.
        Assert.Null(Scenes.FindFirst<InviteBuddiesListEntryMobile>());
        app.KeyPress(Key.Escape);   // would lead out of the room behind it
        app.Run(0.5f);
        // The click also shows that the question outlived the back key, as there would be no Quit
        // to press otherwise.
        app.Click("PlayAndGoReconnect/Window/Answers/Quit");
        Assert.NotNull(Scenes.FindFirst<InviteBuddiesListEntryMobile>());
    }

    [Fact]
    public void The_window_for_invitations_stays_behind_with_its_room()
    {
        Multiplayer.Lobby lobby = OpenInvitations();
        lobby.ShowInvite(new() { Name = "Ilse", RoomId = "r1", RoomName = "r1" });
        // Accepting the letter is not enough while he holds a seat: a second question asks whether
        // to leave it. Each needs a moment to appear before it can be clicked.
        foreach (string answer in (string[])["Invitation/Accept", "LeaveSeat/Window/Answers/Leave"])
        {
            app.Run(1);
            app.Click(answer);
        }
        app.Run(0.5f);
        Assert.Equal("r1", PlayerInfo.me.RoomId);
        // The window belonged to the room he has left and must not lie over r1.
        Assert.Null(Scenes.FindObject("InvitePlayers"));
    }

    /// <summary>Such as that of a letter that lies over the question.</summary>
    [Fact]
    public void The_back_key_leaves_no_room_that_opened_behind_a_question()
    {
        app.Load(SceneController.SCENE_MENU_NAME);
        Open();
        var lobby = Scenes.FindFirst<Multiplayer.Lobby>()!;
        lobby.ShowPlayAndGoReconnectPanel("game 1", 7200, Data.GameType.Asynchronous, rankedGame: false);
        // The room opens after the question and therefore beneath it, the reverse of the usual
        // order. The key may concern only what lies on top, so the room must still be there
        // afterwards.
        lobby.JoinRoom("r1");
        app.Frames(6);
        app.KeyPress(Key.Escape);
        app.Run(0.5f);
        Assert.NotNull(Scenes.FindObject("GameRoom"));
    }

    [Fact]
    public void Notices_lie_over_all_pages_and_the_wheels_close_with_theirs()
    {
        var lobby = Scenes.FindFirst<Multiplayer.Lobby>()!;
        // Leads to the third step of opening a game, where the last click opens the wheels for the
        // time.
        foreach (string button in (string[])["Tabs/Open/Tab", "Step1/Synchronous", "CreateGame/Sheet/Main", "CreateGame/Sheet/Main", "Panel/Time"])
        {
            app.Click(button);
            app.Frames(3);
        }
        app.Run(0.5f);
        ReadNotice();
        // The notice only hid the wheels; with their page still open they come back.
        Assert.NotNull(Scenes.FindFirst<PlayerTimeScroll>());
        // Now the page itself is replaced while its wheels are open. They may reappear neither
        // after the second notice nor on returning to the page.
        lobby.JoinRoom("r1");   // by a letter
        app.Frames(6);
        lobby.ShowStats(PlayerInfo.me.PlayerStats);
        ReadNotice();
        lobby.playerStatsScreen.OnBackToLobbyClicked();
        lobby.LeaveRoom();
        app.Frames(6);
        app.Click("Tabs/Open/Tab");
        Assert.Null(Scenes.FindFirst<PlayerTimeScroll>());

        // Shows a notice and closes it again. No wheel may be visible beneath it, whether it is
        // merely hidden, as in the first call, or closed with its page, as in the second.
        void ReadNotice()
        {
            ((PlayerListPanelMobile)lobby.playerListPanel).ShowPopup("", "Nobody has this name.");
            app.Frame();
            Assert.Null(Scenes.FindFirst<PlayerTimeScroll>());
            app.Click("Popup/Window/Answers/Button0");
            app.Run(0.5f);
        }
    }

    [Fact]
    public void Whoever_has_looked_at_results_finds_the_games_to_join()
    {
        app.Click("Tabs/People/Tab");
        app.Frames(3);
        var lobby = Scenes.FindFirst<Multiplayer.Lobby>()!;
        lobby.ShowStats(PlayerInfo.me.PlayerStats);
        app.Frames(3);
        lobby.playerStatsScreen.OnBackToLobbyClicked();
        app.Frames(3);
        // He came from the People tab, yet closing the results leads to Join.
        Assert.True(app.Get<Toggle>("Tabs/Join/Tab").IsOn);
    }

    [Fact]
    public void The_way_back_to_a_private_game_stands_in_the_list()
    {
        server.Rooms.Add(new("secret", 3, 45, false, 0, 0, true, false, true, false, false) { RoomId = "secret", Players = 1 });
        Scenes.FindFirst<Multiplayer.Lobby>()!.JoinRoom("secret");
        app.Frames(6);
        // Leaves the view of the room but not the seat, which is why the card then offers the way
        // back.
        app.Click("GameRoom/Sheet/Back");
        app.Frames(6);
        Assert.Equal("Back", app.TextOf("secret/Plate/Do"));
        app.Click("Tabs/Open/Tab");   // a second game would cost the seat
        Assert.Equal(("You have a seat in secret.", "Back to my seat"), (app.TextOf("BackToRoom/Text"), app.TextOf("CreateGame/Sheet/Main")));
        // The same button that otherwise opens a game now leads to the seat; the card in the list,
        // tried next, is the second way.
        app.Click("CreateGame/Sheet/Main");
        app.Click("GameRoom/Sheet/Back");
        app.Frames(6);
        app.Click("secret/Plate/Do");
        Assert.Equal("secret", app.TextOf("GameRoom/Sheet/Title"));
    }

    [Fact]
    public void A_turn_that_begins_is_counted_at_once()
    {
        // The server's record is changed before the message is sent, so that a list fetched
        // because of it already holds the new turn. The badge goes from 1 to 2.
        server.OwnGames[0].IsPlayerTurn = true;
        const string type = "Velmor.Multiplayer.Notifications.YourTurnNotification, Velmor.GameLogic";
        // With two dollar signs only doubled braces insert a value, so the single braces of the
        // JSON stay as they are. The type entry tells the serializer which class to build.
        PushMessage.Receiver($$"""{"$type":"{{type}}","GameId":"o2","GameName":"Langsam, aber stetig"}""");
        app.Frames(5);
        Assert.Equal("2", app.TextOf("Resume/Tab/Badge"));
    }

    [Fact]
    public void Friends_come_and_go_in_their_order()
    {
        app.Click("Tabs/People/Tab");
        app.Click("People/Tabs/Friends");
        // Hands over a complete list as if the server had sent it. Whoever is missing from it must
        // lose his row, as Noor does in the second list.
        void Answer(params PlayerInfo[] friends)
        {
            Friends.LobbyRestAPI_OnGetFriendDataSuccess(GameSerializer.Serialize(friends.ToList()));
            app.Frames(4);
        }
        PlayerInfo ilse = MadeUpLobby.Person(8, Data.PlayerStatus.InLobby);
        PlayerInfo noor = MadeUpLobby.Person(13, Data.PlayerStatus.Offline);
        PlayerInfo anna = MadeUpLobby.Person(0, Data.PlayerStatus.InGame);
        Answer(noor, ilse);
        // The list named Noor first, so the order on the screen is the panel's own.
        Assert.Equal(["Ilse", "Noor"], NamesIn("Friends/Viewport/Content"));
        Answer(ilse, anna);
        Assert.Equal(["Aleksandra", "Ilse"], NamesIn("Friends/Viewport/Content"));
        Answer();
        app.Find("Friends/Nothing");
    }

    [Theory, InlineData("Accept"), InlineData("Reject")]
    public void Requests_are_counted_and_come_back_when_the_server_refuses(string answer)
    {
        // These two are put straight into the client's list and the server does not know them,
        // which matters for the count at the end.
        Friends.InvitationsReceived.AddRange([MadeUpLobby.Person(4, Data.PlayerStatus.InLobby), MadeUpLobby.Person(5, Data.PlayerStatus.InLobby)]);
        var people = (PlayerListPanelMobile)Scenes.FindFirst<Multiplayer.Lobby>()!.playerListPanel;
        people.RefreshInvitationsReceived(Friends.InvitationsReceived);
        Assert.Equal("2", app.TextOf("People/Tab/Badge"));
        server.Answers["RelationshipService"] = (400, "no");
        app.Click("Tabs/People/Tab");
        app.Frames(2);
        app.Click($"Received/Invitation/{answer}");
        // The request leaves the list with the click, before any reply; the refusal then has to
        // put it back.
        Assert.Equal("1", app.TextOf("People/Tab/Badge"));
        app.Frames(4);
        app.TakeError("no");
        Assert.Equal("2", app.TextOf("People/Tab/Badge"));
        Assert.Equal("That did not work", app.TextOf("Popup/Window/Title"));

        PlayerInfo noor = MadeUpLobby.Person(13, Data.PlayerStatus.Offline);
        noor.RelationshipType = Data.RelationshipType.InvitationReceived;
        server.Requests.Add(noor);
        server.Answers.Clear();
        // Long enough for the lobby to ask again by itself. The server knows only Noor's request,
        // so its list replaces the two local ones and the badge shows 1 instead of 3.
        app.Run(6);
        Assert.Equal("1", app.TextOf("People/Tab/Badge"));   // the server is asked again what there is
    }

    [Fact]
    public void A_refused_invitation_can_be_sent_again()
    {
        server.Answers["Room/InvitePlayer"] = (400, """{"Message":"no"}""");
        // The player needs a room to invite to.
        PlayerInfo.me.CurrentLobbyRoom = new() { MaxPlayers = 3 };
        app.Click("Tabs/People/Tab");
        app.Frames(3);
        // The first row is the player himself and does not open, so the second is taken.
        SceneObject row = app.Find("People/Players/Viewport/Content").Transform.GetChild(1).Object;
        app.Click(row.Find("Plate/Head")!);
        app.Click(row.Find("Plate/Actions/Invite")!);
        app.Frames(4);
        app.TakeError("no");
        Assert.Equal("That did not work", app.TextOf("Popup/Window/Title"));
        // Without this a single refusal would block the invitation to this person for good.
        Assert.True(row.Find("Plate/Actions/Invite")!.Get<Button>()!.Interactable);
    }

    [Fact]
    public void Who_asks_is_found_and_becomes_a_friend()
    {
        PlayerInfo ilse = MadeUpLobby.Person(8, Data.PlayerStatus.Offline), noor = MadeUpLobby.Person(13, Data.PlayerStatus.Offline);
        (ilse.RelationshipType, noor.RelationshipType) = (Data.RelationshipType.InvitationReceived, Data.RelationshipType.InvitationSent);
        server.Requests.AddRange([ilse, noor]);
        app.Run(6);
        // Only the request received counts; the one sent to Noor waits for her and not for the
        // player.
        Assert.Equal("1", app.TextOf("People/Tab/Badge"));
        app.Click("Tabs/People/Tab");
        app.Frames(3);
        Assert.Equal(("Ilse", "Noor"), (app.TextOf("Received/Invitation/Name"), app.TextOf("Sent/Invitation/Name")));
        // Cleared so that the PUT found below can only stem from the click.
        server.Calls.Clear();
        // The outcome is entered on the server before the click, so that what the lobby fetches
        // after accepting already names Ilse as a friend.
        server.Requests.Remove(ilse);
        server.Friends.Add(ilse);
        app.Click("Received/Invitation/Accept");
        app.Frames(6);
        // The space at the end closes the address, so that a longer one does not match.
        Assert.Contains(server.Calls, static call => call.StartsWith("PUT RelationshipService.svc/Invitation ", StringComparison.Ordinal));
        Assert.Contains(Friends.Friends, friend => friend.PlayerStats.Id == ilse.PlayerStats.Id);
        // At zero the badge disappears instead of showing 0.
        Assert.Null(Scenes.FindObject("People/Tab/Badge"));
    }

    /// <summary>
    /// Before the sleep seat 2 is choosing with 40 seconds left. If it still is, the sleep is taken
    /// off: 40 - 25 = 15, and 90 seconds give 0, not -50. If the turn has passed to the own seat 1,
    /// the sleep is taken off a full turn: 60 - 25 = 35. If it has passed to another seat, 3, that
    /// one gets the full 60.
    /// </summary>
    [Theory]
    [InlineData(2, 25, 15), InlineData(2, 90, 0), InlineData(1, 25, 35), InlineData(3, 25, 60)]
    public void The_choice_went_on_while_the_phone_slept(int choosingNow, int seconds, int timeLeft)
    {
        var room = new SleepingRoom { SlotChoosing = 2, ChoiceTimeLeft = 40 };
        Scenes.FindFirst<Multiplayer.Lobby>()!.gameRoomPanelMobile = room;
        DateTime now = Clock.UtcNow;
        Clock.UtcNow = now;
        Engine.App.SetPaused(true);
        // Sleep and waking are reckoned from the same now, so exactly the given seconds lie
        // between them.
        Clock.UtcNow = now.AddSeconds(seconds);
        Engine.App.SetPaused(false);
        // Whose turn it is becomes known only after waking, as news that was missed.
        room.SlotChoosing = choosingNow;
        app.Frames(3);
        // Until the news has had time to come in, the old 40 must stand and the waiting sign must
        // cover the room; a correction now could be reckoned for the wrong seat.
        Assert.Equal(40, room.ChoiceTimeLeft);   // nothing has been heard yet
        Assert.NotNull(Scenes.FindObject("Waiting"));
        app.Run(2);
        Assert.Equal(timeLeft, room.ChoiceTimeLeft);
        Assert.Null(Scenes.FindObject("Waiting"));
    }

    /// <summary>Its own player has seat 1.</summary>
    sealed class SleepingRoom : IPhoneRoom
    {
        public event Action? PlayerKicked;
        public bool IsOrderOnItsWay => false;
        public int SlotChoosing { get; set; }
        /// <summary>
        /// Nothing in this class counts it down, so the value read by the test is the one set from
        /// outside.
        /// </summary>
        public int? ChoiceTimeLeft { get; set; }
        public IInviteBuddiesPanel? InviteBuddiesPanel => null;
        /// <summary>
        /// Sets the case of seat 1 apart from that of seat 3 in the test above.
        /// </summary>
        public bool IsOwnSlot(int slot) => slot == 1;
        public void Init(Data.LobbyGame room) => PlayerKicked?.Invoke();
        /// <summary>
        /// The methods from here on do nothing, so no call made by the lobby can disturb the seat
        /// and time under test.
        /// </summary>
        public void Show() { }
        public void Hide() { }
        public void Restore() { }
        public void Leave() { }
        public void AddPlayer(PlayerInfo player, bool onInit) { }
        public void RemovePlayer(Guid id) { }
        public void AddBot(Data.Bot bot, bool onInit) { }
        public void RemoveBot(int slot) { }
        public void PromoteNewAdmin(Guid id) { }
        public void TellOfRefusedGuest(string name, Data.JoinRoomErrorStatus reason) { }
        public void SetSlotsOrder(List<int> oldSlots, List<int> newSlots, List<Guid> ids) { }
        public void FactionAndMatChoosen(int faction, int playerMat, int slot) { }
        public void SetReadyPlayer(Guid id, bool isReady) { }
        public void ShowSelection() { }
        public void StartChoosing() { }
    }
}
