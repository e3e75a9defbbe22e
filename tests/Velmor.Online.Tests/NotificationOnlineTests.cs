/*
 * Tests the game client and a whole server together in one process. HttpCall.Carrier hands the
 * client's calls straight to the server, and tests exchange this static delegate to lose, hold
 * back, record or refuse calls. Most begin with SignIn, bring a match to Anna's turn with
 * PlayUntilTurnOf and then let the app run until the menu or a notice shows it. Time passes for
 * the client only through app.Run, app.RunUntil and the frames. Errors that a test provokes are
 * taken with app.TakeError.
 */
using System.Text.Json;
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.Messages;
using Velmor.Multiplayer.Notifications;
using Velmor.Server;
using Velmor.Server.Tests;
using Velmor.Utilities;
using Action = Velmor.Multiplayer.Data.Action;

namespace Velmor.Online.Tests;

/// <summary>What reaches somebody in the menu who has an account, and what the server hears of him, with a whole server.</summary>
public sealed class NotificationOnlineTests : IDisposable
{
    /// <summary>
    /// The end of the address by which the client signs in. Tests use it to pick out just this
    /// call.
    /// </summary>
    const string SimpleLogin = "SimpleLogin";

    readonly TestApp app = new();
    readonly TestServer server = new(new ServerSettings { TelemetryKey = "0123" });
    /// <summary>
    /// The opponent exists only on the server side and has no app. His moves are posted directly by
    /// Send.
    /// </summary>
    readonly TestDevice ben;

    public NotificationOnlineTests()
    {
        ben = server.Player("Benjamin");
        HttpCall.Carrier = call =>
        {
            (string, string)[] headers = [.. call.Headers.Select(header => (header.Key, header.Value))];
            // The server answers within the call itself, so a reply is there before the carrier
            // returns. A test that needs a delay has to keep the call and send it later.
            ServerReply reply = server.Send(call.Verb, new Uri(call.Address).PathAndQuery, call.Body ?? [], headers);
            call.Answer(reply.Status, reply.Body);
        };
        global::Utils.KeyValueStore.Instance = new global::Utils.PlayerPrefsKeyValueStore();
        ServerEndpoints.Load("http://127.0.0.1:5080/");
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Run(1);
    }

    public void Dispose()
    {
        app.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// Looks through the documents "0000" to "0099". One that does not exist gives null, which does
    /// not equal true and so counts as not heard.
    /// </summary>
    bool HeardOf(string text) => Enumerable.Range(0, 100).Any(place => server.Core.Documents.Read("telemetry", $"{place:0000}")?.Contains(text) == true);

    /// <summary>
    /// The text of the banner that is showing, or null if none is. Two active banners at once would
    /// make SingleOrDefault throw, so this also checks that notices do not overlap.
    /// </summary>
    string? Notice => Scenes.FindAll<NotificationUI>()
        .Select(static notice => notice.Object.Find("Banner")!)
        .SingleOrDefault(static banner => banner.ActiveSelf)?.Find("Body")!.Get<Label>()!.Text;

    [Fact]
    public void Somebody_in_the_menu_is_called_to_his_match_and_led_to_the_end_of_another()
    {
        // Makes sure that the telemetry is empty at first, so that what is found at the end comes
        // from this test.
        Assert.False(HeardOf("event_type"));
        PlayUntilTurnOf(SignIn());
        app.RunUntil(() => Notice != null, longest: 15);
        Assert.Equal("It is your turn in “Long table”.", Notice);
        FollowEnd("Clickable");
        Assert.True(HeardOf("PUSH_NOTIFICATION") && HeardOf("statistics_multiplayer"));
    }

    [Fact]
    public void The_menu_marks_a_waiting_turn_until_it_is_made()
    {
        TestDevice anna = SignIn();
        Assert.Null(TurnsInMenu);
        // The server answers the next question for the current games, but the answer gets lost.
        // The mark can therefore appear only if the menu asks again.
        LoseNext("Lobby/CurrentGames");
        PlayUntilTurnOf(anna);
        app.RunUntil(() => TurnsInMenu == "1", longest: 25);

        // The program was closed meanwhile, and its notice is gone.
        app.Load(SceneController.SCENE_MENU_NAME);
        // Read before any frame has passed: the freshly loaded menu must not show a mark until it
        // has asked.
        Assert.Null(TurnsInMenu);
        app.Frames(5);
        Assert.Equal("1", TurnsInMenu);

        MatchHost match = server.Core.Matches.Find("match")!;
        (anna.Session.Place, anna.Session.RoomId) = (Place.Match, match.Id);
        // Numbers go on from PlayUntilTurnOf. In the first seat Anna has already sent 0 for the
        // map and 1 for a turn, so 2 follows. In the second she has sent only 0, so 1 follows.
        int sent = match.Seats[0].Id == anna.Session.Id ? 2 : 1;
        Send(anna, new EndTurnMessage(null!) { faction = match.SeatOf(anna.Session.Id)!.Faction, timeLeft = 100 }, sent);
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Frames(5);
        // He is not at his board any more, also if the call that says so got lost.
        Assert.Equal((null, Place.Nowhere), (TurnsInMenu, anna.Session.Place));
    }

    /// <summary>It knows nobody then, and nobody presses "Play online" for that.</summary>
    [Fact]
    public void After_a_new_start_of_the_server_the_menu_still_marks_a_waiting_turn()
    {
        PlayUntilTurnOf(SignIn());
        app.RunUntil(() => TurnsInMenu == "1", longest: 15);
        // The server loses its sessions here. The menu has to notice this by its own questions and
        // sign Anna in again without a click.
        server.Restart();
        app.Run(25);
        app.TakeError("Server error");
        Assert.Equal(("1", SceneController.SCENE_MENU_NAME), (TurnsInMenu, Scenes.Active.Name));
        Assert.NotNull(server.Core.Sessions.Find(PlayerInfo.me.PlayerStats.Id));
    }

    /// <summary>Else it would take him for somebody who is back at his board, and he could lose a match that he has left while it was away.</summary>
    [Fact]
    public void A_server_that_was_away_first_hears_that_somebody_is_in_the_menu()
    {
        SignIn();
        Action<HttpCall> send = HttpCall.Carrier!;
        List<string> calls = [];
        HttpCall.Carrier = call =>
        {
            calls.Add(call.Address);
            // No call gets through, so the client cannot count "elsewhere" as delivered and has to
            // repeat it once the server is back.
            call.Fail(HttpOutcome.NoReply, "");
        };
        app.Load(SceneController.SCENE_MENU_NAME);
        app.RunUntil(() => calls is [.., var last] && last.Contains("elsewhere"), longest: 15);
        // Drops what was said in vain. From here on the list shows the order in which the server
        // itself hears the calls, reduced to those under "/game/".
        calls.Clear();
        HttpCall.Carrier = call =>
        {
            if (call.Address.Contains("/game/")) calls.Add(call.Address);
            send(call);
        };
        app.Run(12);
        app.TakeError("looked after");
        // The order matters: a question for the games that came first would reach the server
        // before it knows where she is.
        Assert.Contains("elsewhere", calls[0]);
        Assert.Contains("CurrentGames", calls[1]);
    }

    /// <param name="isWithTicket">and not with the token, which the server has forgotten</param>
    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_signs_out_while_the_server_is_asked_is_not_signed_in_again(bool isWithTicket)
    {
        SignIn();
        server.Restart();
        Action<HttpCall> send = HttpCall.Carrier!;
        List<HttpCall> late = [];
        // Calls are kept without an answer, so that signing out happens while they are still under
        // way.
        HttpCall.Carrier = late.Add;
        // With the ticket the sign-in is started by hand. Otherwise eleven seconds pass, in which
        // the menu asks the server by itself with its old token.
        if (isWithTicket) LoginController.Instance.TryToAutoLogin(true);
        else app.Run(11);
        LoginController.Instance.Logout();
        HttpCall.Carrier = send;
        // The held calls reach the server only after the sign-out. Neither they nor their answers
        // may leave a session behind.
        late.ForEach(send);
        app.Run(1);
        if (!isWithTicket) app.TakeError("Server error");
        Assert.Null(server.Core.Sessions.Find(PlayerInfo.me.PlayerStats.Id));
    }

    /// <summary>He may be typing another name by then.</summary>
    [Fact]
    public void The_form_for_signing_in_stays_when_the_server_is_back()
    {
        SignIn();
        Action<HttpCall> send = HttpCall.Carrier!;
        HttpCall.Carrier = static call => call.Fail(HttpOutcome.Failed, "no server");
        app.Click("Entries/Online");
        app.Run(2);
        string told = app.TextOf("Login/Window/Error");
        Assert.NotEqual("", told);
        app.TakeError("does not let the player in");
        app.TakeError("no server");
        HttpCall.Carrier = send;
        server.Restart();
        app.Run(25);
        // The error text has to be the same as before the silent sign-in. This shows that the form
        // was neither closed nor filled anew, although the session below exists again.
        Assert.Equal((told, SceneController.SCENE_MENU_NAME), (app.TextOf("Login/Window/Error"), Scenes.Active.Name));
        Assert.NotNull(server.Core.Sessions.Find(PlayerInfo.me.PlayerStats.Id));
    }

    /// <summary>He did not want to wait, has looked at his account and is in the options again.</summary>
    [Fact]
    public void A_late_failure_to_sign_in_opens_no_form_over_the_options()
    {
        SignIn();
        Action<HttpCall> send = HttpCall.Carrier!;
        HttpCall? late = null;
        HttpCall.Carrier = call =>
        {
            // Only the sign-in is held back. Other calls go through, so that she can cancel and
            // open her account as usual.
            if (call.Address.EndsWith(SimpleLogin, StringComparison.Ordinal)) late = call;
            else send(call);
        };
        foreach (string button in (string[])["Entries/Online", "ConnectionPanel/Window/Cancel", "Entries/Options", "OptionsPanel/Window/Account",
            "AccountSettings/Window/Answers/Main"])
        {
            app.Click(button);
            app.Frames(5);
        }
        // The sign-in that she cancelled fails only now, when the options are open again. Its
        // handler must not bring up the login form.
        late!.Fail(HttpOutcome.NoReply, "");
        app.Run(1);
        app.TakeError("does not let the player in");
        Assert.True(app.Find("OptionsPanel").ActiveInHierarchy);
    }

    /// <summary>Nobody knows then by which numbers news come.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Notices_arrive_although_the_way_to_the_lobby_broke_off(bool serverHasHeard)
    {
        TestDevice anna = SignIn();
        // Lets the messages of this session get well beyond their beginning before the sign-in
        // breaks off, so that a wrong starting number would show.
        for (int i = 0; i < 50; i++) anna.Session.Send(new PushMessage("{}"));
        app.Run(15);
        // With serverHasHeard the server has carried out the sign-in and only the answer is
        // missing. Without it the server knows nothing of the attempt. Notices have to arrive in
        // both cases.
        LoseNext(SimpleLogin, serverHasHeard);
        app.Click("Entries/Online");
        app.Run(15);
        app.TakeError("does not let the player in");
        PlayUntilTurnOf(anna);
        app.RunUntil(() => Notice != null, longest: 15);
        Assert.Equal("It is your turn in “Long table”.", Notice);
    }

    /// <summary>He comes to the lobby later, and for something else.</summary>
    [Fact]
    public void Whoever_turns_back_on_the_way_to_the_end_of_a_match_reads_the_next_notice_and_is_led_there_no_more()
    {
        TestDevice anna = SignIn();
        LoseNext(SimpleLogin);
        // The click wants to lead her to the results, but the sign-in on the way there fails and
        // the login form stays open.
        ClickOnEnd("Clickable");
        app.Run(15);
        app.TakeError("does not let the player in");
        PlayUntilTurnOf(anna);
        app.RunUntil(() => Notice == "It is your turn in “Long table”.", longest: 15);
        // Going back has to drop the wish to see the results. Otherwise the next entry into the
        // lobby, made for another reason, would still open them.
        app.Click("Login/Window/Answers/Back");
        app.Frame();
        app.Click("Entries/Online");
        app.RunUntil(static () => Scenes.Active.Name == SceneController.SCENE_LOBBY_NAME);
        app.Run(3);
        Assert.False(Scenes.FindFirst<PlayerStatsScreen>() is { Object.ActiveInHierarchy: true });
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Notices_arrive_although_the_line_broke_or_the_server_was_looked_after_at_the_first_sign_in(bool isLookedAfter)
    {
        if (isLookedAfter) server.Core.Faults.Maintenance = true;
        else LoseNext(SimpleLogin);
        // The device returned here is not used, because there may be no session yet. Anna is
        // looked up again below, after the client has had time to sign in.
        SignIn();
        app.Run(30);
        server.Core.Faults.Maintenance = false;
        app.Run(11);
        while (app.HasErrors) app.TakeError(isLookedAfter ? "The server is being worked on" : "does not let the player in");
        PlayUntilTurnOf(Anna);
        app.RunUntil(() => TurnsInMenu == "1", longest: 15);
    }

    /// <summary>The server tells nothing to whom it knows no device of.</summary>
    [Theory, InlineData(0), InlineData(11)]
    public void The_menu_tells_of_a_new_player_s_turns_although_his_device_was_not_registered_at_once(float secondsBeforeTurn)
    {
        // The registration of the device does not reach the server at all, so the client has to
        // repeat it.
        LoseNext("Register/Device", serverHasHeard: false);
        SignIn();
        // With 0 the turn comes before the client has had time to repeat the registration, with 11
        // after a pause. The mark must appear either way.
        app.Run(secondsBeforeTurn);
        PlayUntilTurnOf(Anna);
        app.RunUntil(() => TurnsInMenu == "1", longest: 15);
    }

    /// <summary>Whoever has started it long before may sit in the lobby on another device by then.</summary>
    [Theory, InlineData(30, "1"), InlineData(65, null)]
    public void Whoever_starts_the_game_shortly_before_the_server_hears_of_his_turns(float secondsBefore, string? turns)
    {
        PlayUntilTurnOf(SignIn());
        Action<HttpCall> send = HttpCall.Carrier!;
        StartWithoutServer();
        // The start counts for a limited time. After 30 seconds without a server the game still
        // signs in and shows the turn, after 65 it stays silent.
        app.Run(secondsBefore);
        HttpCall.Carrier = send;
        app.Run(11);
        // The first screen is expected in both cases: whether signed in or not, nobody is taken
        // away from the menu.
        Assert.Equal((turns, true), (TurnsInMenu, MainMenu.Instance.IsOnFirstScreen));
    }

    [Fact]
    public void Whoever_opens_his_account_while_the_game_tries_to_sign_in_by_itself_gets_there()
    {
        SignIn();
        Action<HttpCall> send = HttpCall.Carrier!;
        StartWithoutServer();
        List<HttpCall> late = [];
        HttpCall.Carrier = late.Add;
        app.RunUntil(() => late.Count > 0, longest: 11);
        app.Click("Entries/Options");
        app.Click("OptionsPanel/Window/Account");
        // Opening the account has to abort the silent sign-in, so that its outcome cannot disturb
        // the form that she now uses.
        Assert.Equal(HttpOutcome.Aborted, late[0].Outcome);
        // All held calls get their failure afterwards, also the aborted one, which must have no
        // more effect.
        late.ForEach(static call => call.Fail(HttpOutcome.NoReply, ""));
        app.Frames(5);
        app.TakeError("NoReply");
        HttpCall.Carrier = send;
        app.Run(25);
        app.Click("Login/Window/Answers/Main");
        app.Frames(5);
        Assert.Equal("Anna", app.TextOf("AccountSettings/Window/Person/Name"));
    }

    /// <summary>The first one may get lost, be answered late, or reach the server when he is in the lobby.</summary>
    /// <param name="isSignedIn">he comes from a match that the first one was to bring back</param>
    [Theory]
    [InlineData(false, true, false), InlineData(false, false, true), InlineData(false, false, false)]
    [InlineData(true, true, false), InlineData(true, false, true), InlineData(true, false, false)]
    public void Whoever_does_not_wait_for_a_silent_sign_in_gets_to_the_lobby_by_the_next(bool isSignedIn, bool isLost, bool isAnsweredLate)
    {
        SignIn();
        Action<HttpCall> send = HttpCall.Carrier!;
        List<HttpCall> silent = [];
        if (isSignedIn)
        {
            HttpCall.Carrier = silent.Add;
            LoginController.Instance.TryToAutoLogin(true);
            app.Frame();
        }
        else StartAgain(silent.Add);
        // Exactly one sign-in may be under way, or Single throws. The copy can be carried out by
        // the server while the first call stays open for the client.
        HttpCall first = silent.Single(static call => call.Address.EndsWith("Account/Login", StringComparison.Ordinal)), heard = first.Again();
        if (isAnsweredLate) send(heard);
        // From here on the list gathers what the second attempt sends, apart from the first call.
        silent.Clear();
        app.Click("ConnectionPanel/Window/Cancel");
        app.Frame();
        app.Click("Entries/Online");
        if (isLost) first.Fail(HttpOutcome.NoReply, "");
        app.Frames(5);
        // The failure of the first attempt must not close the panel that now belongs to the
        // second.
        Assert.True(app.Find("ConnectionPanel").ActiveInHierarchy);
        HttpCall.Carrier = send;
        silent.ForEach(send);
        app.Run(3);
        // The late answer is taken from the copy, which the server handled before the second
        // attempt. In the remaining case the server hears the first call only now, when she is
        // already in the lobby, and must not take her out of it.
        if (isAnsweredLate) first.Answer(heard.Status, heard.Bytes);
        else if (!isLost) send(first);
        app.Run(5);
        Assert.Equal((SceneController.SCENE_LOBBY_NAME, Place.Lobby), (Scenes.Active.Name, server.Core.Sessions.Find(PlayerInfo.me.PlayerStats.Id)?.Place));
    }

    void StartWithoutServer()
    {
        StartAgain(static call => call.Fail(HttpOutcome.Failed, "no server"));
        app.TakeError("no server");
    }

    /// <summary>The device has only its ticket then, and shows it.</summary>
    void StartAgain(Action<HttpCall> carrier)
    {
        // The carrier has to be in place before TryToAutoLogin, whose calls are meant for it and
        // not for the server.
        HttpCall.Carrier = carrier;
        ServerEndpoints.Load("http://127.0.0.1:5081/");
        ServerEndpoints.Load("http://127.0.0.1:5080/");
        LoginController.Instance.TryToAutoLogin(false);
        app.Frames(5);
    }

    /// <summary>It takes none from people who are elsewhere.</summary>
    [Fact]
    public void Nobody_is_signed_in_anew_before_the_server_has_the_last_steps_of_his_match()
    {
        SignIn();
        LoseNext(SimpleLogin);
        LoginController.Instance.SignInWithSameToken(static () => { });
        List<string> calls = [];
        // Nothing is ever answered here, so the last step stays outstanding. During the eleven
        // seconds the client may repeat it but not sign in.
        HttpCall.Carrier = call => calls.Add(call.Address);
        RequestController.AddAction(new EndTurnMessage(null!));
        RequestController.AfterLastSteps(static () => { });
        app.Run(11);
        Assert.All(calls, static address => Assert.EndsWith("Velmor/Action", address));
    }

    /// <summary>
    /// Lets calls pass until one address contains the path, fails that one and puts the former
    /// carrier back. If the server is to hear it, a copy is sent, so that the call itself is still
    /// without an answer when it fails. With "Lobby/Stats" a call to "Lobby/CurrentGames" passes
    /// unchanged and the trap stays set.
    /// </summary>
    static void LoseNext(string path, bool serverHasHeard = true)
    {
        Action<HttpCall> send = HttpCall.Carrier!;
        HttpCall.Carrier = call =>
        {
            bool isLost = call.Address.Contains(path);
            if (!isLost || serverHasHeard) send(isLost ? call.Again() : call);
            if (!isLost) return;
            call.Fail(HttpOutcome.NoReply, "");
            HttpCall.Carrier = send;
        };
    }

    /// <summary>Else what the lobby has asked for would come too late, and the server would take him for somebody in the menu.</summary>
    [Fact]
    public void Nothing_but_the_lobby_signs_in_from_there()
    {
        SignIn();
        app.Load(SceneController.SCENE_LOBBY_NAME);
        app.Run(3);
        server.Restart();
        Action<HttpCall> send = HttpCall.Carrier!;
        HttpCall? entering = null;
        HttpCall.Carrier = call =>
        {
            // Until the entry into the lobby is caught, each sign-in succeeds on the server but
            // loses its answer. Once it is caught, all further calls go through.
            if (entering == null && call.Address.EndsWith("LeaveRoomAndJoinLobby", StringComparison.Ordinal)) entering = call;
            else if (entering == null && call.Address.EndsWith(SimpleLogin, StringComparison.Ordinal))
            {
                send(call.Again());
                call.Fail(HttpOutcome.NoReply, "");
            }
            else send(call);
        };
        app.RunUntil(() => entering != null, longest: 30);
        // The entry is held for eleven seconds. If something else signed in meanwhile, the entry
        // sent below would come too late and she would not end up in the lobby.
        app.Run(11);
        send(entering!);
        app.Run(3);
        while (app.HasErrors) app.TakeError("Server error");
        Assert.Equal(Place.Lobby, server.Core.Sessions.Find(PlayerInfo.me.PlayerStats.Id)?.Place);
    }

    /// <summary>
    /// The number on the button for online play, as text. It is null when the menu is not there or
    /// the mark is hidden, so null means that no turn is shown.
    /// </summary>
    static string? TurnsInMenu =>
        Scenes.FindObject("Entries")?.Find("Online/Face/YourTurns") is { ActiveInHierarchy: true } mark ? mark.GetInChildren<Label>()!.Text : null;

    [Fact]
    public void The_way_from_a_local_match_leads_over_the_menu()
    {
        SignIn();
        BotMatch.SetUp(2, seed: 1);
        app.Load(SceneController.SCENE_MAIN_NAME);
        app.Run(1);
        // The banner for a running match has another name than the one in the menu. The click must
        // end the local match, which the telemetry then reports.
        FollowEnd("ClickableInMatch");
        Assert.True(HeardOf("MATCH_STOP"));
    }

    /// <summary>The lobby stays covered until his results are there.</summary>
    [Fact]
    public void Whoever_follows_the_end_of_a_match_in_the_lobby_reads_of_it_although_an_answer_got_lost()
    {
        SignIn();
        app.Load(SceneController.SCENE_LOBBY_NAME);
        app.Run(10);
        // The first answer with the results gets lost, so the screen can open only if the client
        // asks for them again.
        LoseNext("Lobby/Stats");
        NotificationLogic.Instance.NotificationClicked(new GameOverNotification());
        app.RunUntil(static () => Scenes.FindFirst<PlayerStatsScreen>() is { Object.ActiveInHierarchy: true });
    }

    /// <summary>
    /// Registers Anna, lets frames pass so that the client takes in the answer, and signs her in.
    /// Nothing here checks that it worked: tests with a broken line call it too.
    /// </summary>
    TestDevice SignIn()
    {
        AuthRestAPI.RegisterNewUser("Anna", "correct horse", "anna@example.org", null, null, null);
        app.Frames(2);
        server.Pass(30);
        LoginController.Instance.Login("Anna", "correct horse");
        app.Frames(5);
        return Anna;
    }

    /// <summary>
    /// Built anew at each use from the present token and session. A device kept from before a
    /// restart or a new sign-in still holds the old session, so ask again after either.
    /// </summary>
    TestDevice Anna => new(server, PlayerInfo.me.Token, server.Core.Sessions.Find(PlayerInfo.me.PlayerStats.Id)!);

    /// <summary>
    /// Clicks the notice about an ended match and waits until the results are open in the lobby,
    /// whatever scene the click was made in.
    /// </summary>
    void FollowEnd(string banner)
    {
        ClickOnEnd(banner);
        app.RunUntil(static () => Scenes.FindFirst<PlayerStatsScreen>() is { Object.ActiveInHierarchy: true });
        Assert.Equal(SceneController.SCENE_LOBBY_NAME, Scenes.Active.Name);
        app.Run(1);
    }

    void ClickOnEnd(string banner)
    {
        // Goes straight to the client's receiver and not through the server. The "$type" names the
        // class that the text is turned into.
        PushMessage.Receiver(JsonSerializer.Serialize(new Dictionary<string, object>
        {
            ["$type"] = "Velmor.Multiplayer.Notifications.GameOverNotification",
            ["GameName"] = "Short table",
            ["PlayerPlace"] = 1,
        }));
        // Another notice may still be showing, so this waits for the right text before the click.
        app.RunUntil(() => Notice?.StartsWith("“Short table” has ended.") == true, longest: 15);
        app.Run(2.1f);   // it slides in
        app.Click($"{banner}/Banner");
    }

    /// <summary>A match over days, which she is not looking at.</summary>
    void PlayUntilTurnOf(TestDevice anna)
    {
        // Starts a match and plays it up to Anna's turn, whichever seat she gets. In the first
        // seat she ends her turn and Ben his. In the second Ben begins, and ending his turn is
        // enough.
        TestDevice[] people = [anna, ben];
        server.Core.Alone(() =>
        {
            server.Core.Matches.Start(new("Long table", 2, 1440, false, 0, 0, false, true, false, true, true) { RoomId = "match" },
                [.. people.Select(static person => new MatchSeat(person.Session.Id, person.Session.Name, 0, 7, 7))]);
            return true;
        });
        var seats = server.Core.Matches.Find("match")!.Seats
            .Select(seat => (seat.Faction, Device: people.Single(person => person.Session.Id == seat.Id)))
            .ToList();
        // Both report a loaded map before the first turn ends. This is message 0 of each device,
        // and the turns below are number 1.
        foreach ((int faction, TestDevice device) in seats) Send(device, new MapLoadedMessage(faction), 0);
        if (seats[0].Device == anna) Send(anna, new EndTurnMessage(null!) { faction = seats[0].Faction, timeLeft = 100 }, 1);
        (anna.Session.Place, anna.Session.RoomId) = (Place.Nowhere, "");
        // She is put outside the match before Ben ends his turn, so that the server sees her as
        // somebody who is not at the board when her turn begins.
        Send(ben, new EndTurnMessage(null!) { faction = seats.Single(seat => seat.Device == ben).Faction, timeLeft = 100 }, 1);
    }

    static void Send(TestDevice device, Message message, int number)
    {
        // Each device counts its own messages without gaps, and the caller has to keep the count.
        // The number must be set before the message is serialized, or it would not be in the text
        // that is sent.
        message.SetCounter(number);
        device.PostXml("Velmor/Action", new Action(GameSerializer.JsonMessageSerializer(message)) { RoomId = "match" });
    }
}
