/*
 * Drives the lobby's windows for opening a game, the quick-play helper and the panel for giving a
 * game up, and checks what they would send or show. Open loads the lobby with a known player and
 * lets HttpCall.Carrier put requests on the calls list, where they wait until a test answers them.
 * Opened makes the last click and reads the room back from the recorded request, and Describe
 * turns it into a short line to compare. The tests of the rating range and the clock need no lobby
 * and build just the one control on the canvas.
 */
using System.Text;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;

namespace Velmor.Tests.Rooms;

/// <summary>Opening a game, and giving one up.</summary>
public sealed class OpeningTests : IDisposable
{
    readonly TestApp app = new();
    /// <summary>
    /// xUnit makes a new instance for each case, so this list starts empty, while HttpCall.Carrier
    /// is static and must be pointed at it again.
    /// </summary>
    readonly List<HttpCall> calls = [];

    public void Dispose() => app.Dispose();

    /// <summary>In the lobby, which has loaded.</summary>
    void Open(int rating = 1000)
    {
        // Set before the scene loads, so that requests made while the lobby starts land in the
        // list too.
        HttpCall.Carrier = calls.Add;
        PlayerInfo.me.PlayerStats = new() { Id = Guid.NewGuid(), Name = "Ann", ELO = rating };
        app.Load(SceneController.SCENE_LOBBY_NAME);
        app.Run(0.5f);
        Scenes.FindFirst<Multiplayer.Lobby>()!.waitingPanel.Deactivate();
        app.Click("OpenGame");
        app.Run(0.5f);
    }

    /// <summary>
    /// The rules sheet must already be showing, because on the sheet before it the same button only
    /// leads on. Clearing the list first makes the first call with a body the one this click
    /// caused.
    /// </summary>
    LobbyRoom Opened()
    {
        calls.Clear();
        app.Click("CreateGame/Sheet/Main");
        return GameSerializer.DeserializeObject<LobbyRoom>(Encoding.UTF8.GetString(calls.First(static call => call.Body != null).Body!))!;
    }

    /// <summary>
    /// The words at the end appear only when their flag is set: "2 2880 1000-1050 days ranked cards
    /// random" has two seats, a clock of 2880 minutes, and neither the expansion nor privacy.
    /// </summary>
    static string Describe(LobbyRoom room) =>
        $"{room.MaxPlayers} {room.PlayerClockTime} {room.MinELO}-{room.MaxELO} {(room.IsAsynchronous ? "days" : "once")} {(room.IsRanked ? "ranked" : "fun")}"
        + $"{(room.Drovenfall ? " expansion" : "")}{(room.PromoCardsEnabled ? " cards" : "")}"
        + $"{(room.AllRandom ? " random" : "")}{(room.IsPrivate ? " private" : "")}";

    /// <summary>
    /// The first list is clicked on the first sheet, the second on the rules. Five times More takes
    /// the clock from 45 to 70, so a step is 5 minutes; in an asynchronous game one step leads to
    /// 2880, which is two days.
    /// </summary>
    [Theory]
    [InlineData("", "", "5 45 0-0 once fun expansion cards random")]
    [InlineData("", "Figure7 More More More More More Rules/Normal/MatChoices Rules/Normal/Private Rules/Normal/PromoCards",
        "7 70 0-0 once fun expansion private")]
    [InlineData("Asynchronous Ranked/Ranked Minimum/Next FirstPart/MoreFactions", "Figure1 More", "2 2880 1000-1050 days ranked cards random")]
    public void Every_kind_of_game_can_be_opened(string first, string second, string expected)
    {
        Open();
        Press(first);
        app.Click("CreateGame/Sheet/Main");
        Press(second);
        Assert.Equal("Game Ann", app.Get<InputField>("GameName").Text);
        Assert.Equal(expected, Describe(Opened()));

        void Press(string controls)
        {
            foreach (string control in controls.Split(' ', StringSplitOptions.RemoveEmptyEntries)) app.Click(control == "More" ? "Details/Time/Next" : control);
        }
    }

    [Fact]
    public void What_was_chosen_for_one_game_does_not_hide_the_next()
    {
        Open();
        app.Click("CreateGame/Sheet/Main");
        app.Click("Rules/Normal/Private");
        // The first Back returns from the rules to the first sheet, the second leaves that as
        // well, so OpenGame starts afresh.
        for (int steps = 0; steps < 2; steps++) app.Click("CreateGame/Sheet/Back");
        app.Click("OpenGame");
        app.Run(0.5f);
        app.Click("CreateGame/Sheet/Main");
        Assert.Equal("5 45 0-0 once fun expansion cards random", Describe(Opened()));
    }

    [Fact]
    public void Two_clicks_at_once_lead_to_the_rules_and_open_no_game_yet()
    {
        Open();
        // The spot is measured once, so the second click hits whatever lies there after the first,
        // as a hasty double click would.
        Vector2 main = TestApp.CentreOf(app.Find("CreateGame/Sheet/Main"));
        calls.Clear();
        app.Click(main);
        app.Click(main);
        Assert.Empty(calls);
    }

    [Fact]
    public void Seven_chosen_seats_become_five_without_the_expansion_and_a_game_needs_a_name()
    {
        Open();
        app.Click("CreateGame/Sheet/Main");
        app.Click("Figure7");
        app.Click("CreateGame/Sheet/Back");
        app.Click("FirstPart/MoreFactions");
        app.Click("CreateGame/Sheet/Main");
        Assert.Equal("5", app.TextOf("Seats/Amount"));
        // Blanks and a line break do not count as a name, so the click below must not create a
        // room.
        app.Get<InputField>("GameName").Text = " \n ";
        calls.Clear();
        app.Click("CreateGame/Sheet/Main");
        Assert.DoesNotContain(calls, static call => call.Address.Contains("CreateAndJoinRoom"));
    }

    /// <summary>
    /// The range reaches 50 to either side and is cut to 100 and 2000: 120 gives 70 to 170, which
    /// becomes 100-170. From 950-1050 the first Minimum/Next reaches the own 1000, and the second
    /// changes nothing.
    /// </summary>
    [Theory]
    [InlineData(120, "", "100-170")]
    [InlineData(1990, "", "1940-2000")]
    [InlineData(1000, "Minimum/Next Minimum/Next", "1000-1050")]
    [InlineData(1000, "Maximum/Previous Maximum/Previous", "950-1000")]
    [InlineData(2300, "", "2000-2000")]
    public void The_own_rating_always_lies_in_the_range(int rating, string clicks, string expected)
    {
        PlayerInfo.me.PlayerStats = new() { ELO = rating };
        ELOAmount range = new Template<ELOAmount>(static parent => ELOAmount.Make(parent, Skin.Text(parent, "Own"), 116, 122)).Make(app.Canvas);
        range.Reset();
        app.Frame();
        foreach (string click in clicks.Split(' ', StringSplitOptions.RemoveEmptyEntries)) app.Click(click);
        Assert.Equal(expected, $"{range.GetMin()}-{range.GetMax()}");
    }

    [Fact]
    public void The_clock_can_be_typed_and_stays_within_its_bounds()
    {
        PlayerTime time = new Template<PlayerTime>(PlayerTime.Make).Make(app.Canvas);
        time.Init(asynchronous: false);
        app.Frame();
        // At 5 minutes a step, seven clicks lead from the 45 of a new game to 10, and the other
        // two must not go lower.
        for (int i = 0; i < 9; i++) app.Click("Time/Previous");
        Assert.Equal(10, time.GetTimeInMinutes());
        app.Click("Time/Number");
        app.Frame();
        Assert.Equal("10", app.Get<InputField>("Time/Number").Text);
        app.Type("300");
        app.KeyPress(Key.Return);
        // The typed 300 is cut to the upper bound of 90, and the unit, absent while typing, is
        // back.
        Assert.Equal((90, "90 min"), (time.GetTimeInMinutes(), app.Get<InputField>("Time/Number").Text));
        time.Init(asynchronous: true);
        // Text that is no number leaves the clock at 1440 minutes, one day.
        time.OnValueChanged("soon");
        Assert.Equal(1440, time.GetTimeInMinutes());
    }

    [Fact]
    public void Quick_play_opens_what_was_wished_for()
    {
        PlayerInfo.me.PlayerStats = new() { Name = "Ann", ELO = 1000 };
        LobbyRoom room = CreateRoomHelper.CreateRoomWithPreferences(new Preferences { NumberOfPlayers = 3, IsAsynchronous = true, IsRanked = true });
        Assert.Equal("3 1440 900-1100 days ranked cards random", Describe(room));
        Assert.StartsWith("Game Ann ", room.Name);
    }

    [Fact]
    public void A_game_is_given_up_only_after_a_question()
    {
        HttpCall.Carrier = calls.Add;
        ForfeitGamePanel panel = new Template<ForfeitGamePanel>(ForfeitGamePanel.Make).Make(app.Canvas);
        panel.Activate("42", "Long <b>winter", isRanked: true, isLastPlayer: false, null!);
        app.Frame();
        // The tag is part of the game's name and has to be shown as typed, not taken for
        // formatting.
        Assert.StartsWith("Give up Long <b>winter?", app.TextOf("Window/Text"));
        Assert.EndsWith("your rating falls.", app.TextOf("Window/Text"));
        app.Click("Window/Answers/No");
        Assert.Empty(calls);
        panel.Activate("42", "Long winter", isRanked: true, isLastPlayer: true, null!);
        app.Frame();
        Assert.Equal((Texts.Get("Lobby/EndGame"), Texts.Get("Lobby/OthersHaveLeft")), (app.TextOf("Window/Head/Title"), app.TextOf("Window/Text")));
        app.Click("Window/Answers/Yes");
        var game = GameSerializer.DeserializeObject<Velmor.Multiplayer.Data.Game>(Encoding.UTF8.GetString(calls[0].Body!))!;
        Assert.Equal(("42", true, true), (game.RoomId, game.Ranked, game.Asynchronous));

        // A refusal keeps the window open with the reason in it, so Yes can be clicked again and
        // sends a second request; only the 200 closes the panel.
        calls[0].Answer(400, Encoding.UTF8.GetBytes("""{"Message":"no"}"""));
        app.Frames(2);
        app.TakeError("no");
        Assert.StartsWith("The game could not be given up", app.TextOf("Window/Failure"));
        app.Click("Window/Answers/Yes");
        calls[1].Answer(200, []);
        app.Frames(2);
        Assert.False(panel.Object.ActiveSelf);
    }
}
