/*
 * Checks what the analytics logger reports, when it leaves and when it is held back or dropped.
 * Begin installs the Reported object as the source of consent, server and key, and Carry as the
 * carrier of HTTP calls, so requests end in batches instead of on the network. Logged events wait
 * until the app runs frames; a test therefore logs, lets frames or seconds pass and then reads
 * batches. The status field decides how Carry answers and may be changed in the middle of a test.
 */
using System.Text;
using System.Web;
using Newtonsoft.Json.Linq;
using Velmor.Analytics;
using Velmor.GameLogic.Services;
using Velmor.Utilities;

namespace Velmor.Tests.Telemetry;

public sealed class AnalyticsTests : IDisposable
{
    /// <summary>
    /// A value for status with which Carry does not answer at all, as opposed to answering with an
    /// error.
    /// </summary>
    const int Silence = 0;

    /// <summary>Everything that is needed to report something.</summary>
    sealed class Reported : IReportedGame
    {
        public bool HasConsent { get; set; } = true;
        public bool IsInMatchScene { get; set; }
        public string UserID => "17";
        public string Server { get; set; } = "http://127.0.0.1:5080/telemetry/";
        public string ApiKey { get; set; } = "0123";
    }

    readonly Reported game = new();
    /// <summary>The events of each call.</summary>
    readonly List<List<JObject>> batches = [];
    TestApp app = new();
    int status = 200;

    public AnalyticsTests() => Begin();
    public void Dispose() => app.Dispose();

    /// <summary>
    /// May be called again within a test to start afresh. Game and Carrier are static and are set
    /// anew for each app, while the Reported object and status keep what the test has given them.
    /// </summary>
    void Begin(bool phone = false)
    {
        app.Dispose();
        app = new(phone);
        AnalyticsEventData.Game = game;
        HttpCall.Carrier = Carry;
        batches.Clear();
    }

    void Carry(HttpCall call)
    {
        // The question for the device's address is answered well even while status is an error,
        // and is not recorded. The line break at its end must not turn up in the events' ip.
        if (call.Verb == "GET")
        {
            call.Answer(200, "203.0.113.7\n"u8.ToArray());
            return;
        }
        var form = HttpUtility.ParseQueryString(Encoding.UTF8.GetString(call.Body!));
        // Checked for each report sent: the path is appended to the server's address, and the key
        // travels in the form beside the events.
        Assert.Equal(("http://127.0.0.1:5080/telemetry/httpapi", "0123"), (call.Address, form["api_key"]));
        // Recorded before the answer, so batches also holds calls that fail or stay unanswered.
        batches.Add([.. JArray.Parse(form["event"]!).Cast<JObject>()]);
        if (status != Silence) call.Answer(status, []);
    }

    IEnumerable<JObject> Events => batches.SelectMany(static batch => batch);
    string[] Names => [.. Events.Select(static item => (string)item["event_type"]!)];

    /// <summary>
    /// The three frames let waiting events leave first. If none of this type has been sent,
    /// Events.Last throws and the test fails.
    /// </summary>
    JObject Last(AnalyticsEventTypes type)
    {
        app.Frames(3);
        return (JObject)Events.Last(item => (string)item["event_type"]! == $"{type}")["event_properties"]!;
    }

    static void ShowScreens(int count)
    {
        for (int i = 0; i < count; i++) AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.title, Contexts.outgame);
    }

    [Fact]
    public void Events_leave_in_small_batches_with_everything_about_them()
    {
        AnalyticsEventLogger.Create();
        // Eleven screens and the start make twelve events, which leave as 5, 5 and 2.
        ShowScreens(11);
        app.Frames(3);
        Assert.Equal([5, 5, 2], batches.Select(static batch => batch.Count));
        app.Frames(3);
        ShowScreens(1);
        app.Frames(2);

        JObject boot = batches[0][0], latest = batches[^1][0];
        Assert.Equal("APP_BOOT", (string?)boot["event_type"]);
        Assert.Equal("boot", (string?)boot["event_properties"]!["launch_method"]);
        // Reading a property that is missing gives null, so this says that the first event carries
        // no session time at all.
        Assert.Null(boot["event_properties"]!["time_session"]);
        // The numbers run on without a gap only after the start: 1 does not appear among these
        // events.
        Assert.Equal([0, 2, 3, 4], Events.Take(4).Select(static item => (int)item["event_id"]!));
        // The twelfth screen was shown after the others had left, so it is alone in the last batch
        // and carries the full count.
        Assert.Equal(("17", "203.0.113.7", 12), ((string?)latest["user_id"], (string?)latest["ip"], (int)latest["event_properties"]!["screen_count"]!));
        Assert.Equal(JTokenType.Integer, latest["event_properties"]!["time_session"]!.Type);
        Assert.Equal(-1, (int)latest["user_properties"]!["elo_rating"]!);
    }

    [Fact]
    public void Nothing_is_said_without_consent_server_or_network()
    {
        // Each of the three screens is logged while exactly one condition is missing. By the time
        // frames run everything is in order again, so an event that had merely been put off would
        // show up.
        game.HasConsent = false;
        ShowScreens(1);
        game.HasConsent = true;
        game.Server = "";
        ShowScreens(1);
        game.Server = new Reported().Server;
        Device.NetworkReachable = false;
        ShowScreens(1);
        Device.NetworkReachable = true;
        app.Frames(3);
        Assert.Empty(batches);

        // The server has not told its key yet; before it does, the player changes his mind.
        game.ApiKey = "";
        // A missing key, unlike a missing server, only delays. The frames without consent must
        // clear the two waiting events, or they would leave as soon as the key is there.
        ShowScreens(2);
        app.Frames(3);
        game.HasConsent = false;
        app.Frames(3);
        (game.HasConsent, game.ApiKey) = (true, "0123");
        app.Frames(3);
        Assert.Empty(batches);
    }

    [Fact]
    public void On_phones_the_start_comes_first_and_a_notification_may_be_its_reason()
    {
        Begin(phone: true);
        AnalyticsEventLogger.Create();
        app.Run(0.5f);
        ShowScreens(1);
        // After 1.9 seconds in all nothing has left, after 2.9 both events have. A phone thus
        // holds its first report back for a while, in which the reason for the start can still
        // become known.
        app.Run(1.4f);
        Assert.Empty(batches);
        app.Run(1);
        Assert.Equal(["APP_BOOT", "SCREEN_DISPLAY"], Names);
        Engine.App.SetFocus(true);   // the window's first
        // Losing the focus and getting it back is what makes a second APP_BOOT, now with "resume"
        // as its reason.
        Engine.App.SetFocus(false);
        Engine.App.SetFocus(true);
        app.Frames(3);
        Assert.Equal("resume", (string?)Last(AnalyticsEventTypes.APP_BOOT)["launch_method"]);

        Begin(phone: true);
        // The notification is logged before the start has been reported, yet the start still
        // leaves first and names the notification as its launch method.
        AnalyticsEventLogger.Instance.LogPushNotification(PushTypes.server_side, true, "YourTurnNotification", "", "");
        app.Run(5);
        Assert.Equal(["APP_BOOT", "PUSH_NOTIFICATION"], Names);
        Assert.Equal("notification", (string?)Last(AnalyticsEventTypes.APP_BOOT)["launch_method"]);
        Assert.Equal("True", (string?)Last(AnalyticsEventTypes.PUSH_NOTIFICATION)["push_open"]);
    }

    [Fact]
    public void A_long_absence_ends_the_session_and_the_total_keeps_growing()
    {
        // A set clock, moved on by the seconds given to Frame, makes the sums below exact.
        Clock.UtcNow = new(2026, 5, 1, 12, 0, 0, DateTimeKind.Utc);
        AnalyticsEventLogger.Create();
        Engine.App.SetFocus(true);
        app.Frame(60);
        ShowScreens(1);
        Assert.Equal((60, 60), (AnalyticsEventData.TimeSession(), AnalyticsEventData.TimeLTD()));

        Engine.App.SetFocus(false);
        // 299 seconds away are still part of the session: 60 + 299 = 359.
        app.Frame(299);
        Engine.App.SetFocus(true);
        Assert.Equal(359, AnalyticsEventData.TimeSession());

        Engine.App.SetFocus(false);
        // At 300 seconds the session is over and reads 0, however long the absence goes on. The
        // total takes in these 300 but not the 1000 after them: 359 + 300 + 10 = 669.
        app.Frame(300);
        app.Frame(1000);
        Assert.Equal(0, AnalyticsEventData.TimeSession());
        Engine.App.SetFocus(true);
        app.Frame(10);
        Assert.Equal((10, 669), (AnalyticsEventData.TimeSession(), AnalyticsEventData.TimeLTD()));
    }

    [Theory]
    [InlineData(429, 29, true)]
    [InlineData(500, 14, true)]
    [InlineData(400, 14, false)]
    public void After_an_error_the_sender_rests_and_repeats_what_was_not_at_fault(int error, int rest, bool comesAgain)
    {
        status = error;
        ShowScreens(1);
        app.Frames(3);
        Assert.Single(batches);
        status = 200;
        ShowScreens(1);
        // One second short of the full rest, which is 30 seconds after a 429 and 15 after the
        // other errors. The new screen has to wait that long as well.
        app.Frame(rest);
        app.Frames(3);
        Assert.Single(batches);
        app.Frame(1);
        app.Frames(3);
        // The failed batch held the start and one screen. Sent again with the new screen that
        // makes 3; after a 400 it is dropped and the new screen goes alone.
        Assert.Equal(comesAgain ? 3 : 1, batches[^1].Count);
    }

    [Fact]
    public void Many_errors_end_the_reports_and_a_silent_server_holds_up_nothing()
    {
        status = Silence;
        // Seven events with the start, so two batches of 5 and 2. The second leaves although the
        // first was never answered.
        ShowScreens(6);
        app.Frames(5);
        Assert.Equal(2, batches.Count);

        status = 500;
        batches.Clear();
        for (int i = 0; i < 10; i++)
        {
            ShowScreens(1);
            // 20 seconds outlast the rest of 15 after a 500, so it is not the rest that stops the
            // reports. After five failed calls the other five rounds send nothing.
            app.Frame(20);
            app.Frame();
        }
        Assert.Equal(5, batches.Count);
    }

    [Fact]
    public void A_match_is_reported_from_its_start_to_its_end()
    {
        BotMatch.SetUp(3, seed: 5);
        GameManager match = GameServices.CurrentGame!.GameManager!;
        // The second seat becomes the human one, which gives play order 2, one human and two bots.
        Player own = match.players[1];
        own.IsHuman = true;
        // Some property names are built from this faction name, so they differ with the faction
        // that was dealt.
        string name = AnalyticsEvent.FactionName(own.matFaction.faction);
        AnalyticsEventLogger.Instance.LogMatchStart();
        JObject start = Last(AnalyticsEventTypes.MATCH_START);
        Assert.Equal((1, 2, 2), ((int)start["player_count_human"]!, (int)start["player_count_ai"]!, (int)start["player_playorder"]!));
        Assert.Equal(("solo", $"{own.matFaction.faction}", "human_local"),
            ((string?)start["mode"], (string?)start["player_faction"], (string?)start[$"player_faction_{name}"]));
        Assert.Null(start["is_ranked"]);

        AnalyticsEventData.IncreaseUndoCounter();
        AnalyticsEventLogger.Instance.LogMatchStop(EndReasons.quit);
        JObject stop = Last(AnalyticsEventTypes.MATCH_STOP);
        // The shared id is what ties a stop to its start.
        Assert.Equal((string?)start["match_session_id"], (string?)stop["match_session_id"]);
        Assert.Equal((",,,,,,,,,,,,,,", own.Popularity, 1, -1),
            ((string?)stop["player_stars_detail"], (int)stop["player_stat_popularity"]!, (int)stop["undo_count"]!, (int)stop["player_clock_duration"]!));
        Assert.InRange((int)stop["player_rank"]!, 1, 3);
        Assert.True((int)stop[$"player_faction_{name}_score"]! >= 0);
        // A match that was quit has no result; the completed one below must name victory or
        // defeat.
        Assert.Null(stop["player_result"]);

        AnalyticsEventLogger.Instance.LogMatchStop(EndReasons.game_completed);
        // The first stop reported 1 and set the counter back, so the second reports 0.
        Assert.Equal(0, (int)Last(AnalyticsEventTypes.MATCH_STOP)["undo_count"]!);
        Assert.Contains((string?)Last(AnalyticsEventTypes.MATCH_STOP)["player_result"], (string[])["victory", "defeat"]);
    }

    [Fact]
    public void The_id_of_a_match_travels_with_its_save_but_not_with_one_that_is_tried_out()
    {
        string first = GameServices.MatchSession.MatchSessionID();
        // While a save is only being tried out, a new id is ignored and the running match keeps
        // its own.
        GameServices.MatchSession.SaveTestLoading = true;
        GameServices.MatchSession.UpdateMatchSessionID("another");
        GameServices.MatchSession.SaveTestLoading = false;
        Assert.Equal(first, AnalyticsEventData.MatchSessionID());
        GameServices.MatchSession.UpdateMatchSessionID("another");
        Assert.Equal("another", AnalyticsEventData.MatchSessionID());
    }

    [Fact]
    public void Tabs_lie_above_the_screen_and_are_not_counted()
    {
        AnalyticsEventLogger logger = AnalyticsEventLogger.Instance;
        logger.LogScreenDisplay(Screens.in_game, Contexts.ingame);
        app.Frame(2);
        // The form with three arguments names the previous screen itself and leaves the count at
        // 1. That is how tabs are opened and closed.
        logger.LogScreenDisplay(Screens.tab_mech, Screens.in_game, Contexts.ingame);
        JObject opened = Last(AnalyticsEventTypes.SCREEN_DISPLAY);
        Assert.Equal(("in_game", "tab_mech", 1), ((string?)opened["screen_previous"], (string?)opened["screen_current"], (int)opened["screen_count"]!));
        Assert.StartsWith("2", (string?)opened["time_screen_previous_sec"]);
        app.Frame(5);
        logger.LogScreenDisplay(Screens.in_game, Screens.tab_mech, Contexts.ingame);
        JObject closed = Last(AnalyticsEventTypes.SCREEN_DISPLAY);
        Assert.Equal("tab_mech", (string?)closed["screen_previous"]);
        // The time starts anew with the tab, so the 2 seconds before it are not included.
        // Comparing only the beginning leaves room for fractions of a second.
        Assert.StartsWith("5", (string?)closed["time_screen_previous_sec"]);
        logger.LogScreenDisplay(Screens.score, Contexts.ingame);
        // The tab has left no trace: the screen before the score is in_game, and only these two
        // are counted.
        Assert.Equal(("in_game", 2), ((string?)Last(AnalyticsEventTypes.SCREEN_DISPLAY)["screen_previous"], AnalyticsEventData.screenCount));
    }

    [Fact]
    public void Each_step_of_a_lesson_is_reported_with_its_own_time()
    {
        AnalyticsEventData.TutorialStart(StepIDs.tut1_00_introduction);
        app.Frame(3);
        // Stopping fixes the step's time. The event still describes the first step with number 0,
        // while the current step has moved on to the next by the end.
        AnalyticsEventData.TutorialStepStoped();
        AnalyticsEventLogger.Instance.LogTutorialStep(StepStatuses.completed);
        JObject step = Last(AnalyticsEventTypes.TUTORIAL_STEP);
        Assert.Equal(("tut1_00_introduction", "3.000", 0), ((string?)step["step_id"], (string?)step["time_on_step"], (int)step["step_sequence_number"]!));
        Assert.Equal((StepIDs.tut1_01_end_game_coins, 1), (AnalyticsEventData.currentStep, AnalyticsEventData.currentStepSequence));
    }
}
