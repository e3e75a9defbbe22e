/*
 * Plays a game room on one device, from waiting for people through choosing factions to being sent
 * away. Requests of the room end up in calls, where Answer accepts or refuses the oldest and Sent
 * reads the newest. News from the server is played by calling methods of the room directly, such
 * as AddPlayer or ChangeReadyState, so a test decides whether it arrives before or after an
 * answer. Open has to come first: it sets the shared PlayerInfo.me and the lobby game, then
 * initialises the room.
 */
using System.Text;
using System.Web;
using Velmor.Multiplayer;
using Bot = Velmor.Multiplayer.Data.Bot;
using LobbyGame = Velmor.Multiplayer.Data.LobbyGame;

namespace Velmor.Tests.Rooms;

/// <summary>One device in a room; the test is the server.</summary>
public sealed class GameRoomTests : IDisposable
{
    readonly TestApp app = new();
    /// <summary>What was asked of the server, and not yet answered.</summary>
    readonly List<HttpCall> calls = [];
    /// <summary>
    /// Made by the first Open and kept for later ones, so opening twice also shows whether the
    /// screen forgets its previous game.
    /// </summary>
    GameRoom room = null!;

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The same number gives an equal Guid each time, so people can be named again without keeping
    /// their objects.
    /// </summary>
    static Guid Id(int person) => new(person, 0, 0, new byte[8]);

    static PlayerInfo Person(int number, int seat, bool ready = false) =>
        new() { Slot = seat, IsReady = ready, PlayerStats = { Id = Id(number), Name = $"Person {number}", ELO = 1000 + number } };

    /// <summary>The first person sits at this device.</summary>
    void Open(int admin, int seats, bool choose, Bot[] bots, params PlayerInfo[] people)
    {
        // Requests are only collected from here on, and stay unanswered until a test calls Answer.
        HttpCall.Carrier = calls.Add;
        // A separate object with the same id as person 1 in the list. The room has to recognise
        // this device by id and replace the outdated 900 by 1001.
        PlayerInfo.me.PlayerStats = Person(1, 0).PlayerStats;
        PlayerInfo.me.PlayerStats.ELO = 900;   // before a game that has ended meanwhile
        var game = new LobbyGame
        {
            Name = "Round", MaxPlayers = seats, AdminId = Id(admin), AllRandom = !choose, Drovenfall = seats > 5, PlayerClockTime = 45,
            PlayersList = [.. people], BotsList = [.. bots], Players = people.Length + bots.Length,
        };
        PlayerInfo.me.CurrentLobbyRoom = game;
        room ??= new Template<GameRoom>(static canvas => GameRoom.Make(canvas, null!)).Make(app.Canvas);
        room.Init(game);
        app.Frames(2);
    }

    /// <summary>Answers the oldest request and tells what it was.</summary>
    string Answer(int status = 200)
    {
        // Fails when nothing was asked, so each call of Answer also proves that a request was
        // made.
        HttpCall call = calls[0];
        calls.RemoveAt(0);
        call.Answer(status, Encoding.UTF8.GetBytes(status == 200 ? "" : """{"Message":"no"}"""));
        app.Frames(2);
        // A refusal leaves the message "no" behind as an error, which has to be taken here as
        // something expected.
        if (status != 200) app.TakeError("no");
        return $"{call.Verb} {HttpUtility.UrlDecode(call.Address)}";
    }

    /// <summary>
    /// Looks at the newest request without removing it, so it still has to be answered or cleared
    /// afterwards.
    /// </summary>
    T Sent<T>() where T : class => GameSerializer.DeserializeObject<T>(Encoding.UTF8.GetString(calls[^1].Body!))!;

    bool CanStart => app.Get<Button>("Main").Interactable;
    string Main => app.TextOf("Main");
    string Hint => app.TextOf("Hint");
    /// <summary>
    /// A missing object counts as not shown, and so does one with a hidden parent.
    /// </summary>
    bool IsShown(string path) => app.Find("GameRoom/Sheet").Find(path) is { ActiveInHierarchy: true };

    [Fact]
    public void Whoever_opened_the_game_starts_it_when_two_people_are_ready()
    {
        Open(admin: 1, seats: 4, choose: false, [new Bot(1, 2) { Name = "Robot" }], Person(1, 0, ready: true));
        // The bot does not count as the second person, so the host still has to wait.
        Assert.Equal((false, "Start", "Wait for a second person, or invite one"), (CanStart, Main, Hint));
        Assert.Equal(1001, PlayerInfo.me.PlayerStats.ELO);
        room.AddPlayer(Person(2, 2), false);
        app.Frame();
        Assert.Equal((false, "Wait until everybody is ready"), (CanStart, Hint));
        room.ChangeReadyState(Id(2), true);
        app.Frame();
        Assert.Equal((true, ""), (CanStart, Hint));
        app.Click("Main");
        // The button is locked while the request is under way, so a second click cannot start the
        // game twice; a refusal frees it again.
        Assert.False(CanStart);
        Assert.EndsWith("Room/StartGame", Answer(status: 409));
        Assert.True(CanStart);
        room.RemovePlayer(Id(2));
        app.Frame();
        Assert.Equal((false, "Wait for a second person, or invite one"), (CanStart, Hint));
    }

    [Fact]
    public void Bots_come_change_and_go_and_a_refusal_takes_it_back()
    {
        Open(admin: 1, seats: 4, choose: false, [], Person(1, 0, ready: true));
        app.Click("Seat2/AddBot/MediumBot");
        // Slots count from 0 and seats on the screen from 1, so Seat2 sends slot 1.
        Assert.Equal((1, 2), (Sent<Bot>().Slot, Sent<Bot>().Difficulty));
        Answer();
        Assert.True(IsShown("Seats/Seat3/AddBot"));
        Assert.Equal("2/4", app.TextOf("Setting2/Value"));
        app.Click("Seat2/Details/Type/Next");
        Assert.Equal(3, Sent<Bot>().Difficulty);
        Answer(status: 409);
        // Going from 2 to 3 was refused, so the bot is shown as Medium again.
        Assert.Contains("Medium", app.TextOf("Seat2/Details/Text"));
        app.Click("Seat2/Details/Remove");
        // The bot vanishes before the server has answered, and the refusal has to bring it back.
        Assert.False(IsShown("Seats/Seat2/Details"));
        Assert.StartsWith("DELETE", Answer(status: 409));
        Assert.True(IsShown("Seats/Seat2/Details"));
        app.Click("Seat2/Details/Remove");
        Answer();
        Assert.Equal("1/4", app.TextOf("Setting2/Value"));

        app.Click("Seat2/AddBot/EasyBot");
        Answer();
        app.Click("Seat3/AddBot/EasyBot");
        Answer();
        Assert.False(IsShown("Seats/Seat4/AddBot"));   // kept for a person
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Bots_come_and_go_although_the_host_hears_late_of_people_in_their_seat(bool answerComesFirst)
    {
        Open(admin: 1, seats: 3, choose: false, [], Person(1, 0, ready: true));
        app.Click("Seat2/AddBot/MediumBot");
        if (answerComesFirst) Answer();
        // Late news: person 2 had been in this seat and had left before the bot came. Neither
        // message may drive the bot out or count somebody twice, whether the answer came before or
        // after them.
        room.AddPlayer(Person(2, 1), false);
        room.RemovePlayer(Id(2));
        if (!answerComesFirst) Answer();
        Assert.Equal((true, "2/3"), (IsShown("Seats/Seat2/Details/Remove"), app.TextOf("Setting2/Value")));

        app.Click("Seat2/Details/Remove");
        if (answerComesFirst) Answer();
        // The same the other way round: the bot is gone, and a person passing through must not
        // bring it back. One of three seats stays taken.
        room.AddPlayer(Person(2, 1), false);
        room.RemovePlayer(Id(2));
        if (!answerComesFirst) Answer();
        Assert.Equal((false, "1/3"), (IsShown("Seats/Seat2/Details/Remove"), app.TextOf("Setting2/Value")));
    }

    [Fact]
    public void No_seat_changes_while_the_choice_begins()
    {
        Open(admin: 1, seats: 3, choose: true, [new Bot(1, 2)], Person(1, 0, ready: true), Person(2, 2, ready: true));
        app.Click("Main");
        // The drawn order rests on who sits where, so bots cannot be removed until the server has
        // answered.
        Assert.False(app.Get<Button>("Seat2/Details/Remove").IsUsable);
        Answer(status: 409);
        Assert.True(app.Get<Button>("Seat2/Details/Remove").IsUsable);
    }

    [Fact]
    public void Guests_say_that_they_are_ready_and_may_become_the_host()
    {
        Open(admin: 2, seats: 3, choose: true, [], Person(2, 0, ready: true), Person(1, 1));
        Assert.Equal(("Ready", "Press “Ready” when you want to play", false), (Main, Hint, IsShown("Seats/Seat3/AddBot")));
        app.Click("Main");
        Answer(status: 409);
        // A guest is ready only once the server has accepted it; the refused click leaves him as
        // he was.
        Assert.False(PlayerInfo.me.IsReady);
        app.Click("Main");
        Answer();
        Assert.Equal((true, "The host starts the game"), (PlayerInfo.me.IsReady, Hint));
        room.ChangeReadyState(Id(1), false);   // for the room he had been ready before
        Assert.False(PlayerInfo.me.IsReady || IsShown("Main/Ready"));
        room.ChangeReadyState(Id(1), true);

        room.AddPlayer(Person(3, 2, ready: true), false);
        room.RemovePlayer(Id(2));
        // Persons 1 and 3 are both ready, so the new host may go on at once, and the seat of the
        // old host is free for a bot.
        room.PromoteNewAdmin(Id(1));
        app.Frame();
        Assert.Equal(("Choose factions", true, true), (Main, CanStart, IsShown("Seats/Seat1/AddBot")));
        app.Click("Seat3/Details/Remove");
        Assert.EndsWith("Room/RemovePlayer", Answer());

        // He was silent for long, and somebody else leads now.
        room.PromoteNewAdmin(Id(3));
        app.Frame();
        // Losing the lead takes the host's buttons away but not his readiness, which the next
        // click withdraws with the same request that sets it.
        Assert.Equal(("Ready", "The host starts the game", true), (Main, Hint, IsShown("Main/Ready")));
        Assert.False(IsShown("Seats/Seat1/AddBot") || IsShown("Seats/Seat3/Details/Remove"));
        app.Click("Main");
        Assert.EndsWith("Room/SetReady", Answer());
        Assert.Equal((false, false), (PlayerInfo.me.IsReady, IsShown("Main/Ready")));
    }

    [Fact]
    public void Who_has_pressed_again_is_not_confused_by_late_news_of_his_own_readiness()
    {
        Open(admin: 2, seats: 2, choose: false, [], Person(2, 0, ready: true), Person(1, 1));
        Press();
        Press();
        // This reports the first press, while the second has already withdrawn it, so it must not
        // make him ready again.
        room.ChangeReadyState(Id(1), true);
        Assert.Equal((false, false), (PlayerInfo.me.IsReady, IsShown("Main/Ready")));
        Press();
        // The report of the second press, outdated by the third in the same way.
        room.ChangeReadyState(Id(1), false);
        Assert.Equal((true, true), (PlayerInfo.me.IsReady, IsShown("Main/Ready")));
        Press(status: 409);
        // The refused press left him ready. This news does not repeat an older press of his, so it
        // has to be believed.
        room.ChangeReadyState(Id(1), false);   // he had led the room meanwhile
        Assert.False(PlayerInfo.me.IsReady);

        void Press(int status = 200)
        {
            app.Click("Main");
            Answer(status);
        }
    }

    /// <summary>
    /// The position is the old slot and the value the new one: Choose(2, 0, 1) sends slot 0 to 2,
    /// slot 1 to 0 and slot 2 to 1.
    /// </summary>
    void Choose(params int[] newSlots) => room.SetSlotsOrder([.. Enumerable.Range(0, newSlots.Length)], [.. newSlots], []);

    [Fact]
    public void The_host_draws_the_order_and_chooses_for_bots()
    {
        Open(admin: 1, seats: 3, choose: true, [new Bot(1, 1) { Name = "Robot" }], Person(1, 0, ready: true), Person(2, 2, ready: true));
        app.Click("Main");
        var order = Sent<Velmor.Multiplayer.Data.StartingOrder>();
        Assert.Equal([0, 1, 2], order.OldSlots);
        // The new order is drawn by lot, so only its being a permutation can be checked.
        Assert.Equal([0, 1, 2], order.NewSlots.Order());
        Answer(status: 409);
        Assert.True(CanStart);

        Choose(2, 0, 1);
        app.Run(1);
        // The bot has moved from slot 1 to 0 and begins. It has no device of its own, so the host
        // sends its pick, while he himself waits in slot 2.
        Assert.Equal((0, "Somebody else is choosing", 2), (Sent<Velmor.Multiplayer.Data.MatAndFactionChoosen>().Slot, Hint, PlayerInfo.me.Slot));
        room.FactionAndMatChoosen((int)Faction.Vuveve, (int)PlayerMatType.Mechanical, 0);
        room.FactionAndMatChoosen((int)Faction.Varuza, (int)PlayerMatType.Industrial, 1);
        room.ChangeReadyState(Id(2), false);   // too late: means nothing now
        app.Frame();
        Assert.Equal("Choose your faction and mat", Hint);
        app.Click("Details/Faction/Next");
        // From Random the arrow would lead to Varuza, but that was taken by slot 1.
        Assert.Equal("Rovuzu", app.TextOf("Details/Faction/Text"));
        // The request for the bot was not answered. Without clearing it, Answer below would answer
        // that one instead of the host's own pick.
        calls.Clear();
        app.Click("Main");
        var pick = Sent<Velmor.Multiplayer.Data.MatAndFactionChoosen>();
        Assert.Equal(((int)Faction.Rovuzu, 2), (pick.Faction, pick.Slot));
        Answer(status: 500);
        Assert.True(CanStart);   // one can try again
        // A pick counts once the server tells of it; with this last one the game can start.
        room.FactionAndMatChoosen(pick.Faction, pick.PlayerMat, 2);
        app.Frame();
        Assert.Equal(("Start", true, ""), (Main, CanStart, Hint));
    }

    [Fact]
    public void Whoever_runs_out_of_time_gets_what_is_shown()
    {
        Open(admin: 2, seats: 2, choose: true, [], Person(2, 0, ready: true), Person(1, 1, ready: true));
        Choose(0, 1);
        app.Run(61);
        // The minute of somebody else has run out. This device cannot choose for him, so it asks
        // the server to look for leavers.
        Assert.EndsWith("Lobby/CheckForLeavers", Answer());
        room.FactionAndMatChoosen((int)Faction.Vuveve, (int)PlayerMatType.Mechanical, 0);
        app.Run(1);
        app.Click("Details/Faction/Next");
        app.Run(60);
        var pick = Sent<Velmor.Multiplayer.Data.MatAndFactionChoosen>();
        Assert.Equal((int)Faction.Varuza, pick.Faction);
        // Only the faction was set, so Varuza is kept and the mat, still at Random, is drawn when
        // time is up.
        Assert.InRange(pick.PlayerMat, 0, 6);
        Assert.False(CanStart);
    }

    [Fact]
    public void Leavers_pass_the_turn_on_and_give_back_what_they_had()
    {
        Bot[] bots = [new Bot(3, 1) { Name = "Robot" }, new Bot(4, 1) { Name = "Robot" }];
        Open(admin: 2, seats: 7, choose: true, bots, Person(2, 0), Person(3, 1), Person(1, 2), Person(4, 5));
        Choose(0, 1, 2, 3, 4, 5);
        room.FactionAndMatChoosen((int)Faction.Varuza, (int)PlayerMatType.Industrial, 0);
        app.Frame();
        Assert.True(IsShown("Seats/Seat1/Details/Faction/AbilityChange"));   // six take part
        // With person 3 gone five take part, so the changed ability disappears. It was also his
        // turn, which passes on to slot 2, this device.
        room.RemovePlayer(Id(3));
        app.Frame();
        Assert.False(IsShown("Seats/Seat1/Details/Faction/AbilityChange"));
        Assert.Equal("Choose your faction and mat", Hint);
        app.Click("Seat3/Details/Faction/Next");
        Assert.Equal("Rovuzu", app.TextOf("Seat3/Details/Faction/Text"));
        // Person 2 had taken Varuza with Industrial, which become free again. The loop gathers a
        // stretch of the arrow's round, so the place where Varuza reappears does not matter.
        room.RemovePlayer(Id(2));
        room.PromoteNewAdmin(Id(1));
        List<string> offered = [];
        for (int i = 0; i < 8; i++)
        {
            app.Click("Seat3/Details/Faction/Next");
            offered.Add(app.TextOf("Seat3/Details/Faction/Text"));
        }
        Assert.Contains("Varuza", offered);

        room.RemovePlayer(Id(4));
        app.Frame();
        // Only one person is left beside two bots, so the choice is called off: the room waits
        // again, and faction, timer and rim are reset.
        Assert.Equal(("Choose factions", false, "Wait for a second person, or invite one"), (Main, CanStart, Hint));
        Assert.Equal("Random", app.TextOf("Seat3/Details/Faction/Text"));
        Assert.False(IsShown("Seats/Seat3/Details/Timer") || IsShown("Seats/Seat3/Rim"));
    }

    [Fact]
    public void Whoever_chooses_is_told_what_he_looks_at_until_he_has_chosen()
    {
        Open(admin: 2, seats: 3, choose: true, [], Person(2, 0, ready: true), Person(1, 1, ready: true));
        // This device moves to slot 0 and chooses first. Its place on the screen remains Seat2,
        // since the order changes the turns and not the seats.
        Choose(1, 0);
        app.Frame();
        Assert.False(IsShown("Company/Guide/ChoiceGuide"));   // nothing to tell of what is left to chance
        app.Click("Seat2/Details/Faction");   // the field does the same as its right arrow
        Assert.Equal("Varuza", app.TextOf("ChoiceGuide/Page/Viewport/Content/Faction/Head/Name"));
        app.Click("Seat2/Details/PlayerMat/Next");
        Assert.Equal("Order 5: the lowest number at the table begins.", app.TextOf("ChoiceGuide/Page/Viewport/Content/PlayerMat/Order"));
        Assert.Equal("Good at: Enlist", app.TextOf("ChoiceGuide/Page/Viewport/Content/PlayerMat/Strength"));
        app.Click("Main");
        // The guide goes with the click, without waiting for the server's answer.
        Assert.False(IsShown("Company/Guide/ChoiceGuide"));
    }

    [Fact]
    public void Whoever_is_sent_away_leaves_the_screen()
    {
        Open(admin: 2, seats: 2, choose: false, [], Person(2, 0), Person(1, 1));
        bool kicked = false;
        room.PlayerKicked += () => kicked = true;
        room.RemovePlayer(Id(9));   // nobody here
        Assert.False(kicked);
        room.RemovePlayer(Id(1));
        Assert.Equal((true, false, null), (kicked, room.Object.ActiveSelf, PlayerInfo.me.CurrentLobbyRoom));
        // The room has no game any more, so this message and the frame after it must pass without
        // an error.
        room.AddPlayer(Person(3, 1), false);   // late news
        app.Frame();
    }

    [Fact]
    public void What_is_said_while_one_looks_at_the_lists_is_there_afterwards()
    {
        Open(admin: 2, seats: 3, choose: false, [], Person(2, 0), Person(1, 1));
        room.Hide();
        Say("Are you there?");
        room.TellOfRefusedGuest("Cid", Velmor.Multiplayer.Data.JoinRoomErrorStatus.RoomIsFull);
        // The status speaks to the guest, so the line for the people in the room has to be worded
        // about him.
        room.TellOfRefusedGuest("Dan", Velmor.Multiplayer.Data.JoinRoomErrorStatus.YourEloIsTooLow);
        room.Restore();
        app.Frames(3);
        Assert.Contains("Are you there?", Lines());
        Assert.Contains("Cid wanted to accept an invitation, but no seat is free.", Lines());
        Assert.Contains("Dan wanted to accept an invitation, but has too low a rating for this game.", Lines());

        room.Hide();
        Say("Gone.");
        room.RemovePlayer(Id(1));
        // A new game on the same screen: what was said in the old one, seen or still unseen, must
        // not show up here.
        Open(admin: 3, seats: 3, choose: false, [], Person(3, 0), Person(1, 1));
        Assert.DoesNotContain("there", Lines());
        Assert.DoesNotContain("Gone", Lines());

        void Say(string text) => MultiplayerController.Instance.ReceivedChatMessage(new(true, false, "", "Person 2", text));
        // Counts only labels that are visible, so leftover hidden lines do not matter.
        string Lines()
        {
            SceneObject chat = room.Object.Get<Page>()!.Sheet.Find("Company/Lower/Chat/Local")!;
            return string.Join('\n', from label in chat.GetAllInChildren<Label>() where label.Object.ActiveInHierarchy select label.Text);
        }
    }
}
