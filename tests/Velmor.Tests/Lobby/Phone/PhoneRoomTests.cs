/*
 * Plays a phone's room panel against a server that the test itself acts out. Open catches outgoing
 * requests in a list, makes person 1 the owner of the device and enters a room; Enter may follow
 * later to move the same panel into another room. A test then clicks, reads the newest request
 * with Sent and replies to the oldest with Answer, while news of other people comes from calling
 * the room's methods directly. Reply and news are thus separate steps, and several tests swap
 * their order on purpose. The last test works without Open and walks through the lobby scene
 * instead.
 */
using System.Text;
using Velmor.Multiplayer;
using Bot = Velmor.Multiplayer.Data.Bot;
using LobbyGame = Velmor.Multiplayer.Data.LobbyGame;
using LobbyRoom = Velmor.Multiplayer.Data.LobbyRoom;
using MatAndFactionChoosen = Velmor.Multiplayer.Data.MatAndFactionChoosen;
using StartingOrder = Velmor.Multiplayer.Data.StartingOrder;

namespace Velmor.Tests.Rooms;

/// <summary>Opening and filling a game on a phone; the test is the server.</summary>
public sealed class PhoneRoomTests : IDisposable
{
    readonly TestApp app = new(phone: true);
    /// <summary>
    /// Requests wait here in the order they were sent. Answer takes from the front and Sent looks
    /// at the end, so with two of them waiting they do not speak of the same one.
    /// </summary>
    readonly List<HttpCall> calls = [];
    /// <summary>
    /// Filled by the first Enter and kept by later ones, so whatever one room leaves behind in the
    /// panel would show in the next.
    /// </summary>
    GameRoomMobile room = null!;

    /// <summary>
    /// xUnit makes a new instance for each test and disposes it afterwards, so app, calls and room
    /// are not shared between tests.
    /// </summary>
    public void Dispose() => app.Dispose();

    /// <summary>
    /// The number alone fills the Guid, so Id(2) equals the id of any Person(2, ...) made elsewhere
    /// in the test.
    /// </summary>
    static Guid Id(int person) => new(person, 0, 0, new byte[8]);
    static PlayerInfo Person(int number, int seat, bool ready = false) =>
        new() { Slot = seat, IsReady = ready, PlayerStats = { Id = Id(number), Name = $"Person {number}", ELO = 1000 } };

    /// <summary>The first person sits at this device.</summary>
    void Open(int admin, int seats, bool choose, Bot[] bots, params PlayerInfo[] people)
    {
        // Catching a request does not reply to it: the panel stays in the state between click and
        // reply until the test calls Answer.
        HttpCall.Carrier = calls.Add;
        // Only the statistics are taken over, so the seat 0 given here has no effect; the seat
        // comes from the list handed to Enter.
        PlayerInfo.me.PlayerStats = Person(1, 0).PlayerStats;
        Enter(admin, seats, choose, bots, people);
    }

    void Enter(int admin, int seats, bool choose, Bot[] bots, params PlayerInfo[] people)
    {
        // The switch is turned round: choose true means AllRandom false, which leads to the
        // SelectMats button. Players counts people and bots together, so one person and one bot
        // give 2.
        var game = new LobbyGame
        {
            Name = "Round",
            MaxPlayers = seats,
            AdminId = Id(admin),
            AllRandom = !choose,
            PlayersList = [.. people],
            BotsList = [.. bots],
            Players = people.Length + bots.Length,
        };
        PlayerInfo.me.CurrentLobbyRoom = game;
        // Made once only; a second Enter runs Init and Show on the panel that has already held
        // another room.
        room ??= new Template<GameRoomMobile>(static canvas => GameRoomMobile.Make(canvas, null!)).Make(app.Canvas);
        room.Init(game);
        room.Show();
        app.Frames(2);
    }

    void Answer(int status = 200)
    {
        // Indexing an empty list throws, so Answer also proves that a request went out. The call
        // is removed before it is answered, so that a request sent in response keeps its place in
        // the list.
        HttpCall call = calls[0];
        calls.RemoveAt(0);
        call.Answer(status, Encoding.UTF8.GetBytes(status == 200 ? "" : """{"Message":"no"}"""));
        app.Frames(2);
        // A refusal is expected to surface as an error with the server's message, and it is
        // collected here.
        if (status != 200) app.TakeError("no");
    }

    /// <summary>
    /// Reads without removing, so it can be asked several times about one request, but it must come
    /// before the Answer that takes that request away.
    /// </summary>
    T Sent<T>() where T : class => GameSerializer.DeserializeObject<T>(Encoding.UTF8.GetString(calls[^1].Body!))!;
    /// <summary>
    /// A path that is not found counts as not shown, just like an object that is inactive itself or
    /// through a parent.
    /// </summary>
    bool IsShown(string path) => app.Find("GameRoom/Sheet").Find(path) is { ActiveInHierarchy: true };
    string Status => app.TextOf("Status");

    [Fact]
    public void The_host_fills_the_seats_and_a_refusal_takes_it_back()
    {
        Open(admin: 1, seats: 3, choose: false, [], Person(1, 0, ready: true));
        app.Click("Seat2/Card/Invitation/AddBot");
        // Seats are counted from 1 on the screen and from 0 in the data: Seat2 is slot 1.
        Assert.Equal((1, 1), (Sent<Bot>().Slot, Sent<Bot>().Difficulty));
        Answer(status: 409);
        Assert.True(IsShown("Seats/Seat2/Card/Invitation"));
        app.Click("Seat2/Card/Invitation/AddBot");
        Answer();
        room.AddBot(new Bot(1, 1) { Name = "Bot 1 Easy" }, false);   // told again
        app.Frame();
        // One person and one bot make 2 of 3. The repeated news of slot 1 must not raise this to
        // 3.
        Assert.Equal("2/3", app.TextOf("Setting2/Value"));
        Assert.False(app.Get<Button>("Seat3/Card/Invitation/AddBot").Interactable);   // kept for a person
        app.Click("Seat2/Card/Bot/Field");
        // The click asks for the next difficulty, 2; the refusal that follows must bring back the
        // bot's former name.
        Assert.Equal(2, Sent<Bot>().Difficulty);
        Answer(status: 409);
        Assert.Equal("Bot 1 Easy", app.TextOf("Seat2/Card/Bot/Name"));

        room.AddPlayer(Person(2, 2), false);
        room.SetReadyPlayer(Id(2), true);
        app.Frame();
        Assert.True(app.Get<Button>("Next/Start").Interactable);
        app.Click("Seat3/Card/Player/Kick");
        Answer();
        // A person's seat is cleared by the room's news after the reply, whereas for the bot
        // kicked next the reply alone is enough to bring the count down to 1/3.
        room.RemovePlayer(Id(2));
        app.Click("Seat2/Card/Bot/Kick");
        Answer();
        Assert.Equal(("1/3", "Wait for a second person, or invite one"), (app.TextOf("Setting2/Value"), Status));

        // He was silent for long, and somebody else leads now.
        room.AddPlayer(Person(2, 1), false);
        room.PromoteNewAdmin(Id(2));
        app.Frame();
        Assert.Equal(("The host starts the game", true), (Status, app.Get<Button>("Next/Ready").Interactable));
        // Without the lead he may neither fill the empty seat nor send anybody away.
        Assert.False(IsShown("Seats/Seat3/Card/Invitation") || IsShown("Seats/Seat2/Card/Player/Kick"));

        Enter(admin: 2, seats: 2, choose: false, [], Person(2, 0, ready: true), Person(1, 1));   // the next room is smaller
        // Seat3 was in use in the former room and must vanish, as this one has only two seats.
        Assert.Equal((false, true), (IsShown("Seats/Seat3"), IsShown("Seats/Seat2/Card/Player")));
        app.Click("Next/Ready");
        Assert.False(app.Get<Button>("Next/Ready").Interactable);   // a second press would be taken for the opposite
        Answer(status: 409);
        Assert.Equal((false, true), (PlayerInfo.me.IsReady, app.Get<Button>("Next/Ready").Interactable));
        app.Click("Next/Ready");
        Answer();
        // Counted after the reply and before the news, so that an echo of his own press would show
        // up as an additional line.
        int lines = LinesOfLog();
        room.SetReadyPlayer(Id(1), true);   // the room tells him, too
        Assert.Equal((true, lines), (PlayerInfo.me.IsReady, LinesOfLog()));

        int LinesOfLog() => room.Object.GetAllInChildren<Label>().Count(static label => label.Object.Name == "Message");
    }

    /// <summary>
    /// The three presses make him ready, not ready and ready, while the news of each lags one press
    /// behind. News of the first press, true, comes after the second and must not undo its false.
    /// </summary>
    [Fact]
    public void Who_has_pressed_again_is_not_confused_by_late_news_of_his_own_readiness()
    {
        Open(admin: 2, seats: 2, choose: false, [], Person(2, 0, ready: true), Person(1, 1));
        foreach (bool isReady in (ReadOnlySpan<bool>)[true, false, true])
        {
            app.Click("Next/Ready");
            Answer();
            if (!isReady) room.SetReadyPlayer(Id(1), true);
            Assert.Equal(isReady, PlayerInfo.me.IsReady);
        }
        // This is the late news of the second press; the third has made him ready since, so it
        // changes nothing.
        room.SetReadyPlayer(Id(1), false);
        Assert.True(PlayerInfo.me.IsReady);
        // Only the true of the third press could still be on its way, so a false cannot be an echo
        // and has to count.
        room.SetReadyPlayer(Id(1), false);   // he had led the room meanwhile
        Assert.False(PlayerInfo.me.IsReady);
    }

    /// <summary>
    /// Between the click on Kick and its reply, the kicked person leaves and person 3 takes slot 1.
    /// A reply that cleared the seat by its number would throw out the newcomer, and the order sent
    /// would lack Id(3).
    /// </summary>
    [Fact]
    public void Who_sits_down_before_the_host_has_his_answer_keeps_the_seat()
    {
        Open(admin: 1, seats: 3, choose: true, [], Person(1, 0, ready: true), Person(2, 1));
        app.Click("Seat2/Card/Player/Kick");
        room.RemovePlayer(Id(2));
        room.AddPlayer(Person(3, 1, ready: true), false);
        Answer();
        app.Click("Next/SelectMats");
        Assert.Equal([Id(1), Id(3)], Sent<StartingOrder>().Ids);
    }

    /// <summary>
    /// The news of person 2 passing through slot 1 arrives either after or before the reply to the
    /// host's own request. Both orders must end alike: the bot seated with 2/3, then gone with 1/3.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Bots_come_and_go_although_the_host_hears_late_of_people_in_their_seat(bool answerComesFirst)
    {
        Open(admin: 1, seats: 3, choose: false, [], Person(1, 0, ready: true));
        app.Click("Seat2/Card/Invitation/AddBot");
        if (answerComesFirst) Answer();
        room.AddPlayer(Person(2, 1), false);
        room.RemovePlayer(Id(2));
        if (!answerComesFirst) Answer();
        Assert.Equal((true, "2/3"), (IsShown("Seats/Seat2/Card/Bot/Kick"), app.TextOf("Setting2/Value")));

        app.Click("Seat2/Card/Bot/Kick");
        if (answerComesFirst) Answer();
        room.AddPlayer(Person(2, 1), false);
        room.RemovePlayer(Id(2));
        if (!answerComesFirst) Answer();
        Assert.Equal((false, "1/3"), (IsShown("Seats/Seat2/Card/Bot/Kick"), app.TextOf("Setting2/Value")));
    }

    [Fact]
    public void No_seat_changes_while_the_choice_begins()
    {
        Open(admin: 1, seats: 3, choose: true, [new Bot(1, 2)], Person(1, 0, ready: true), Person(2, 2, ready: true));
        app.Click("Next/SelectMats");
        // The order of seats is already on its way to the server, so a kick now would contradict
        // it. The refusal lets the host change seats again.
        Assert.False(app.Get<Button>("Seat2/Card/Bot/Kick").IsUsable);
        Answer(status: 409);
        Assert.True(app.Get<Button>("Seat2/Card/Bot/Kick").IsUsable);
    }

    [Fact]
    public void The_host_invites_whom_he_has_marked()
    {
        Open(admin: 1, seats: 3, choose: false, [], Person(1, 0, ready: true));
        LobbyLogic.Instance.PlayersListLogic.AddNewPlayer(Person(4, -1));
        LobbyLogic.Instance.PlayersListLogic.AddNewPlayer(Person(5, 2));
        room.AddPlayer(Person(5, 2), false);   // stands in the list although he sits here
        app.Click("Seat2/Card/Invitation/Invite");
        app.Frames(2);
        // Nobody is marked yet, and an empty invitation must not be sent.
        Assert.False(app.Get<Button>("InvitePlayers/Window/Invite").Interactable);
        Assert.Equal(["Person 4", "Person 5"],
            app.Find("InvitePlayers").GetAllInChildren<InviteBuddiesListEntryMobile>().Select(static entry => entry.PlayerData.PlayerStats.Name));
        app.Click("InvitePlayers/Window/List/Viewport/Content/Player");
        app.Frames(2);
        app.Click("InvitePlayers/Window/Invite");
        // The id may travel in the body or in the address, so both are searched as one text.
        Assert.Contains($"{Id(4)}", Encoding.UTF8.GetString(calls[^1].Body ?? []) + calls[^1].Address);
        Answer();
        Assert.Contains(app.Find("GameRoom/Sheet").GetAllInChildren<Label>(), static line => line.Text.Contains("Person 4 is invited."));
    }

    [Fact]
    public void Each_seat_chooses_in_turn_and_silent_ones_are_chosen_for()
    {
        Open(admin: 1, seats: 4, choose: true, [new Bot(2, 2) { Name = "Robot" }], Person(1, 0, ready: true), Person(2, 1, ready: true));
        app.Click("Next/SelectMats");
        // The new seats are drawn by chance, so they are sorted before comparing; the fourth,
        // empty seat takes no part.
        Assert.Equal([0, 1, 2], Sent<StartingOrder>().NewSlots.Order());
        Answer(status: 409);
        // Pairs old and new slots by position: the own player goes from 0 to 2, person 2 from 1 to
        // 0 and the bot from 2 to 1. The turns therefore run person 2, bot, own player.
        room.SetSlotsOrder([0, 1, 2], [2, 0, 1], []);
        room.ShowSelection();
        room.StartChoosing();
        app.Frame();
        Assert.Equal(("Person 2 is choosing", 2, false), (Status, PlayerInfo.me.Slot, app.Get<Button>("Next/Choose").Interactable));
        // After 65 seconds nothing may have been sent; 6 more pass the limit, and the host's
        // device chooses for slot 0.
        app.Run(65);
        Assert.Empty(calls);
        app.Run(6);
        var pick = Sent<MatAndFactionChoosen>();   // for somebody who has been silent for 70 seconds
        Assert.Equal(0, pick.Slot);
        // The turn moves on with this news; the requests themselves stay unanswered here.
        room.FactionAndMatChoosen(pick.Faction, pick.PlayerMat, 0);
        app.Run(3.5f);
        Assert.Equal(1, Sent<MatAndFactionChoosen>().Slot);   // the bot
        pick = Sent<MatAndFactionChoosen>();
        room.FactionAndMatChoosen(pick.Faction, pick.PlayerMat, 1);
        app.Frame();
        Assert.Equal("Your turn: choose faction and mat", Status);
        app.Click("Carousel/Mat/Next");
        string mat = app.TextOf("Carousel/Mat/Name");
        app.Click("Next/Choose");
        pick = Sent<MatAndFactionChoosen>();
        // The mat sent must be the one the carousel shows after turning, compared by its displayed
        // name.
        Assert.Equal((2, mat), (pick.Slot, Texts.Get("PlayerMat/" + (PlayerMatType)pick.PlayerMat)));
        room.FactionAndMatChoosen(pick.Faction, pick.PlayerMat, 2);
        app.Frame();
        Assert.True(app.Get<Button>("Next/Start").Interactable);

        room.RemovePlayer(Id(2));
        app.Frame();
        // One person and a bot are left, so the finished choice is dropped and the room waits for
        // people again.
        Assert.Equal((GameRoomMobile.GameRoomStateType.ADD_PLAYER, "Wait for a second person, or invite one"), (room.CurrentGameRoomStateType, Status));

        room.AddPlayer(Person(3, 0, ready: true), false);
        // Now the own player moves from slot 2 to 0 and begins. His choice of the first round must
        // not keep the button locked.
        room.SetSlotsOrder([0, 1, 2], [1, 2, 0], []);
        room.ShowSelection();
        room.StartChoosing();
        app.Frame();
        Assert.Equal(("Your turn: choose faction and mat", true), (Status, app.Get<Button>("Next/Choose").Interactable));
    }

    [Fact]
    public void A_leaver_passes_the_turn_on_and_whoever_is_sent_away_hears_of_it()
    {
        Open(admin: 2, seats: 3, choose: true, [], Person(2, 0), Person(3, 1), Person(1, 2));
        room.SetSlotsOrder([0, 1, 2], [0, 1, 2], []);
        room.ShowSelection();
        room.StartChoosing();
        // Person 2 has slot 0 and thus the turn, and he is the host as well. His going must hand
        // the turn to slot 1 without any choice made.
        room.RemovePlayer(Id(2));
        room.PromoteNewAdmin(Id(3));
        app.Frame();
        Assert.Equal("Person 3 is choosing", Status);
        int kicked = 0;
        room.PlayerKicked += () => kicked++;
        room.RemovePlayer(Id(1));
        // The same news twice must raise the event once only.
        room.RemovePlayer(Id(1));
        Assert.Equal((1, false, null), (kicked, room.Object.ActiveSelf, PlayerInfo.me.CurrentLobbyRoom));
    }

    [Fact]
    public void A_game_is_opened_in_three_steps()
    {
        HttpCall.Carrier = calls.Add;
        app.Load(SceneController.SCENE_LOBBY_NAME);
        app.Run(0.5f);
        PlayerInfo.me.PlayerStats = new() { Id = Id(1), Name = "Ann", ELO = 1000 };   // the server's answer
        var lobby = Scenes.FindFirst<Multiplayer.Lobby>()!;
        lobby.waitingPanel.Deactivate();
        lobby.mainLobby.CreateGame_OnClick();
        app.Run(0.5f);
        Assert.False(app.Get<Button>("CreateGame/Sheet/Main").Interactable);
        app.Click("Step1/Asynchronous");
        app.Click("CreateGame/Sheet/Main");
        Assert.Equal(Texts.Get("OpenGame/RankedInfo"), app.TextOf("ResultInfo"));
        Assert.Contains("1000", app.TextOf("Range/Own"));
        app.Click("Step2/Panel/Ranked/ForFun");
        app.Click("CreateGame/Sheet/Main");
        Assert.Equal(Texts.Get("OpenGame/DaysInfo"), app.TextOf("Step3/Panel/TimeInfo"));
        app.Click("Step3/Panel/Time");
        app.Run(0.5f);
        var hours = app.Get<PlayerTimeScroll>("Window/Hours");
        // The wheel has 23 steps from hour 0 at the top, position 1, to hour 23 at position 0.
        // Letting go at 5.3 steps must settle on 5.
        app.Get<ScrollView>("Window/Hours").Position = new(0, 1 - 5.3f / 23);   // let go between two hours
        app.Run(1);
        Assert.Equal(5, hours.Value);
        app.Click("Window/Ok");
        app.Run(0.3f);
        app.Click("Figure4");
        // With the earlier requests gone, Sent fails if the last click sends nothing, instead of
        // reading an old one.
        calls.Clear();
        app.Click("CreateGame/Sheet/Main");
        LobbyRoom opened = Sent<LobbyRoom>();
        // One day of 1440 minutes, left as it was, and the 5 hours from the wheel make 1740
        // minutes. The range reaches 50 to either side of the own 1000.
        Assert.Equal((4, 1440 + 300, 950, 1050), (opened.MaxPlayers, opened.PlayerClockTime, opened.MinELO, opened.MaxELO));
        Assert.True(opened is { IsAsynchronous: true, IsRanked: false, AllRandom: false, PromoCardsEnabled: true });
        var time = app.Get<PlayerTimeMobile>("Step3/Panel/Time");
        time.Init(isAsynchronous: false);
        Assert.Equal(30, time.GetTimeInMinutes());
    }
}
