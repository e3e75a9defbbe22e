/*
 * Plays the talk between a device and the game server without a network. GameServerLine catches
 * the calls and answers them by path; an answer of null leaves a call open, to be answered, failed
 * or given up later. RequestController.AddAction numbers messages and posts them to Velmor/Action
 * in batches, while polls of Velmor/Update bring the server's numbered messages. StartMatch sets
 * up a match of two seats, and app.Run moves the time, often a little past a whole tick. The
 * controllers keep static state, so the order of calls within a test matters.
 */
using System.Xml.Linq;
using Velmor.GameLogic.Tests;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using static Velmor.Tests.Online.GameServerLine;

namespace Velmor.Tests.Online;

/// <summary>The numbered messages of a device. Timers tick every 1.5 s.</summary>
public sealed class ProtocolTests : IDisposable
{
    const float Tick = 1.5f;

    readonly TestApp app = new();
    readonly GameServerLine line = new();

    static MultiplayerController Online => MultiplayerController.Instance;

    public ProtocolTests()
    {
        // The token comes back as "Bearer secret" in the headers of the calls.
        PlayerInfo.me.Token = "secret";
        // Tests that do not call StartMatch stay in this state, which is that of the lobby.
        Online.InitMultiplayer();
    }

    public void Dispose() => app.Dispose();

    /// <summary>A match that two people play, one of them here.</summary>
    static GameManager StartMatch(bool watches = false)
    {
        GameController.Game.CreateNewGameManager();
        GameManager match = GameController.GameManager;
        // A watcher has no faction of his own, hence null, and further down no owner to adjust.
        match.StartOnline(watches ? null : Faction.Varuza, [Faction.Varuza, Faction.Rovuzu]);
        if (watches) match.StartSpectatorMode();
        // The seats have to be known to the controller before StartMultiplayer. Their ids are
        // random, so a test that needs its own id reads it from GetOwnerPlayer.
        foreach (Player player in match.players) Online.AddPlayer(new(player.Name, Guid.NewGuid(), (int)player.matFaction.faction, 1));
        Online.StartMultiplayer(match);
        if (!watches) Online.AdjustOwnerPlayer();
        // No scene is loaded here, so the flag is set by hand.
        PlayerInfo.me.MapLoaded = true;
        return match;
    }

    /// <summary>
    /// A batch is XML whose strings hold one JSON message each. The numbers are read in the order
    /// in which they travel.
    /// </summary>
    static List<int> NumbersIn(HttpCall batch) =>
        [.. XElement.Parse(BodyOf(batch)).Element("Actions")!
            .Elements("string")
            .Select(text => GameSerializer.JsonMessageDeserializer<Message>(text.Value)!.GetCounter())];

    static void Say(int times)
    {
        // The text has characters that XML must escape, so a batch that can be parsed also shows
        // that they were.
        for (int i = 0; i < times; i++) RequestController.AddAction(new ChatMessage("<b>&"));
    }

    [Fact]
    public void The_log_does_not_tell_what_only_one_player_knows()
    {
        string log = "";
        Log.Written += (_, text, _) => log += text;
        // Each secret has a number of its own between 81 and 93, so one search of the log finds
        // any that slips through.
        var dealt = new Multiplayer.Data.GameInit { Players = [new() { CombatCards = [81, 82], ObjectiveCards = [83] }] };
        GameHex hex = StartMatch().gameBoard.hexMap[1, 1];
        RequestController.ProcessResponse(Document(
            (1, new StartMessage(GameSerializer.Serialize(dealt))),
            (2, new GameStateMessage("<Match Hand=\"84\" />")),
            (3, new CombatCardsMessage(["85", "86"], 20, 2, 0)),
            (4, new StealCardMessage(87, 1, 2)),
            (5, new PayCombatCardMessage([new(88)])),
            (6, new PayResourceMessage(89, [])),
            (7, new AddPowerMessage(1, 90, 91, [new(92)])),
            (8, new TrapTokenPlacedMessage(hex, (PayType)93))));
        RequestController.AddAction(new AddPowerMessage(1, 90, 91, [new(92)]));
        Assert.Contains("Added message", log, StringComparison.Ordinal);
        // What everybody may know is still logged, such as the player who loses a card.
        Assert.Contains("\"playerLosing\":2", log, StringComparison.Ordinal);
        // The word boundaries let longer numbers pass that merely contain one of these, such as
        // 1850.
        Assert.DoesNotMatch("\\b(8[1-9]|9[0-3])\\b", log);
    }

    [Fact]
    public void Messages_travel_together_until_each_is_acknowledged()
    {
        // The server acknowledges number 1 and nothing else. The first batch is 0, 1, 2; the
        // second repeats 0 and 2 and adds the new 3.
        line.Answer = static path => path == "Velmor/Action" ? (200, Document((1, new ExecutedMessage(1)))) : (200, "<Messages></Messages>");
        Say(3);
        app.Run(Tick + 0.1f);
        Say(1);
        app.Run(2 * Tick);
        List<HttpCall> posts = line.To("Velmor/Action");
        Assert.Equal([0, 1, 2], NumbersIn(posts[0]));
        Assert.Equal([0, 2, 3], NumbersIn(posts[1]));
        Assert.Equal("Bearer secret", posts[0].Headers["Authorization"]);
        Assert.StartsWith("<Action><RoomId>00</RoomId><Asynchronous>false</Asynchronous><Ranked>false</Ranked>"
            + "<Actions><string>{\"$type\":\"Velmor.Multiplayer.Messages.ChatMessage, VelmorWebRole\"", BodyOf(posts[0]));
        // The last line was never sent, and belongs to what is over.
        Say(1);
        // Reset drops what is waiting and begins the count anew, so the last batch holds one
        // message with the number 0.
        RequestController.Reset();
        Say(1);
        app.Run(Tick);
        Assert.Equal([0], NumbersIn(line.To("Velmor/Action")[^1]));
    }

    [Fact]
    public void Only_the_very_next_message_is_taken_and_the_poll_says_which_that_was()
    {
        // After 1 and 2 the next number must be 3. The second 2 is a repetition and 4 leaves a
        // gap, so both are passed over.
        line.Answer = static _ => (200, Document((1, new ChatMessage("a")), (2, new ChatMessage("b")),
            (2, new ChatMessage("again")), (4, new ChatMessage("too early"))));
        // Two ticks are needed: the first poll brings the messages, the second one reports the
        // last number taken.
        app.Run(2 * Tick + 0.1f);
        Assert.Equal(["a", "b"], RequestController.serverUpdates.Cast<ChatMessage>().Select(message => message.GetMessage()));
        Assert.EndsWith($"Update?playerId={Guid.Empty}&lastExecutedMessage=2", line.Calls[^1].Address);
    }

    [Fact]
    public void A_match_takes_a_message_in_the_frame_in_which_it_arrives()
    {
        StartMatch();
        Online.MyMapLoaded();
        List<IExecutableMessage> taken = [];
        MessageExecutor.MessageAccepted += taken.Add;
        line.Answer = static _ => (200, Document((1, new ChatMessage("a"))));
        app.Run(0.15f);
        // The poll is made by hand and answered at once, which leaves the single frame after it
        // for the message to reach MessageExecutor.
        RequestController.GetUpdate();
        app.Frame();
        MessageExecutor.MessageAccepted -= taken.Add;
        Assert.Single(taken);
    }

    [Fact]
    public void A_call_without_answer_is_given_up_and_made_again()
    {
        line.Answer = static _ => null;
        Say(1);
        // At 12.1 s the open poll has been given up and made again, the post has not. One tick
        // later, at 13.6 s, the post has followed.
        app.Run(8 * Tick + 0.1f);
        Assert.Equal((1, 2), (line.To("Velmor/Action").Count, line.To("Velmor/Update").Count));
        app.Run(Tick);
        Assert.Equal(2, line.To("Velmor/Action").Count);
    }

    [Fact]
    public void Signing_in_begins_a_new_stream_in_which_late_replies_mean_nothing()
    {
        line.Answer = static _ => null;
        app.Run(Tick + 0.1f);
        HttpCall late = line.Calls.Single();
        // Signing in raises the stream number from 0 to 1. As long as this call is open, no poll
        // goes out.
        HttpCall signIn = RequestController.RequestPostCall("Login/SimpleLogin", "{}", asJson: true, static _ => { }, null);
        app.Run(2 * Tick);
        Assert.Equal(2, line.Calls.Count);   // nothing else, as long as it is on its way
        signIn.Answer(200, []);
        // Number 1 would be the next one expected, but the reply belongs to a poll of stream 0 and
        // is dropped.
        late.Answer(200, System.Text.Encoding.UTF8.GetBytes(Document((1, new ChatMessage("old")))));
        app.Run(Tick);
        Assert.Empty(RequestController.serverUpdates);
        Assert.Equal(("0", "1", "1"), (late.Headers["Velmor-Stream"], signIn.Headers["Velmor-Stream"], line.Calls[^1].Headers["Velmor-Stream"]));
    }

    /// <summary>The third failed poll in a row counts. A reply that nobody can read is one, too.</summary>
    [Theory]
    [InlineData(503, "no JSON")]
    [InlineData(200, "<Messages><string>{\"$type\":\"System.Diagnostics.Process, System\"}</string></Messages>")]
    public void The_lobby_is_told_once_that_nobody_answers(int status, string body)
    {
        int polls = 0;
        // The good third reply ends the first row of failures. Polls 4 and 5 fail, and with the
        // sixth there are three in a row again.
        line.Answer = _ => ++polls == 3 ? (200, "<Messages></Messages>") : (status, body);
        app.Run(5 * Tick + 0.1f);
        Assert.Empty(RequestController.serverUpdates);
        app.Run(Tick);
        Assert.IsType<GetUpdateExceptionMessage>(Assert.Single(RequestController.serverUpdates));
        Assert.True(Online.Disconnected);
        // Five of the six polls were answered with 503, and each logs an error. An unreadable
        // reply with status 200 logs none of these.
        for (int i = 0; status != 200 && i < 5; i++) app.TakeError("Server error: no JSON");
    }

    [Fact]
    public void Who_watches_sends_nothing()
    {
        StartMatch(watches: true);
        Say(1);
        Online.MyMapLoaded();
        app.Run(2 * Tick);
        Assert.Empty(line.To("Velmor/Action"));
    }

    [Fact]
    public void The_end_of_a_turn_travels_at_once_and_ahead_of_its_player()
    {
        StartMatch();
        line.Answer = static _ => null;
        // The end of a turn does not wait for the tick, so its post is there without any time
        // having passed.
        RequestController.AddAction(new EndTurnMessage(null!));
        Assert.Single(line.To("Velmor/Action"));
        Online.ReturnToLobby();
        // By way of the menu. The server takes no steps from people who are elsewhere.
        RequestController.GetNotifications(static () => { }, static _ => { });
        // Number 0 is the end of the turn. LeaveGame is held back until it has been acknowledged,
        // since the server would not take the step from somebody who has left.
        line.Answer = static path => path == "Velmor/Action" ? (200, Document((1, new ExecutedMessage(0)))) : null;
        line.Calls[^1].Fail(HttpOutcome.NoReply, "");
        app.Frame();
        Assert.Equal(["Velmor/Action", "Velmor/Action", "Velmor/Action"], line.Calls.Select(PathOf));
        app.Frame();
        Assert.Equal("Velmor/LeaveGame", PathOf(line.Calls[^1]));
    }

    [Fact]
    public void Whoever_comes_back_at_once_is_not_led_out_again_by_his_leaving()
    {
        StartMatch();
        line.Answer = static _ => null;
        RequestController.AddAction(new EndTurnMessage(null!));
        Online.ReturnToLobby();
        // The leaving is still waiting behind the unanswered turn when the player asks to come
        // back. That has to call it off, or he would be taken out of the match he has just
        // entered.
        RequestController.RequestPostCall("Game/Reconnect", "", asJson: false, static _ => { }, static _ => { });
        // Each failure and the frame after it give a waiting LeaveGame a chance to go out.
        for (int tries = 0; tries < 3; tries++)
        {
            line.To("Velmor/Action")[^1].Fail(HttpOutcome.NoReply, "");
            app.Frame();
        }
        Assert.Empty(line.To("Velmor/LeaveGame"));
    }

    [Theory, InlineData(false, false), InlineData(true, false), InlineData(false, true)]
    public void A_lost_connection_is_waited_for_however_long_it_takes(bool watches, bool overDays)
    {
        StartMatch(watches).IsAsynchronous = overDays;
        Online.ForceStart();
        Clock.UtcNow = new(2030, 1, 1);
        Online.SetCurrentPlayer(Online.playersInGame[0].Faction);
        line.Answer = static _ => (200, Silence);
        // Three silent ticks are enough to show the problem.
        app.Run(3 * Tick + 0.1f);
        Assert.True(ConnectionProblem.ErrorShown);
        // However long the silence lasts, no time limit for the connection runs and the player's
        // own clock does not end his match.
        app.Run(1000);
        Assert.Equal((0, false), (ConnectionProblem.TimeLeft, Online.RunOutOfTime));
        // The server may have been away, and its clocks with it. It tells how much time is left, but not at once.
        line.Answer = static _ => (200, "");
        app.Run(5);
        Assert.Equal((false, false, false), (ConnectionProblem.ErrorShown, Online.Disconnected, Online.RunOutOfTime));
        // The time is asked for once, and without "late": nobody is reported as having run out.
        Assert.EndsWith("UpdateTime", Assert.Single(line.To("Velmor/UpdateTime")).Address);
    }

    /// <summary>The server hears of it only when the connection is back. It has counted on until then, or slept while this device counted.</summary>
    [Theory]
    [InlineData(false, 30, 30)]
    [InlineData(true, 30, 50)]
    [InlineData(true, 70, 70)]
    public void The_time_of_a_turn_that_is_over_here_does_not_shrink(bool isOver, int told, int left)
    {
        StartMatch();
        PlayerData own = Online.GetOwnerPlayer()!;
        Online.SetCurrentPlayer(own.Faction);
        // The clock stands at 50. During the turn the told 30 replaces it. Once the turn is over
        // here, 30 would take time away and is ignored, while 70 gives some back and is taken.
        own.PlayerClock = 50;
        if (isOver) Online.NextTurn();
        new TimeLeftMessage(told, own.Faction).Execute(GameController.GameManager);
        Assert.Equal(left, own.PlayerClock);
    }

    [Fact]
    public void What_was_done_just_before_the_game_falls_asleep_goes_out()
    {
        StartMatch();
        app.Load(SceneController.SCENE_MAIN_NAME);
        Say(1);
        Assert.Empty(line.To("Velmor/Action"));
        // No frame runs after this, so it is the pause and not the timer that sends the waiting
        // message.
        Engine.App.SetPaused(true);
        Assert.Single(line.To("Velmor/Action"));
    }

    [Theory]
    [InlineData("this one", true)]
    [InlineData("another one", false)]
    public void Who_leaves_without_a_connection_is_told_of_his_lost_step_when_he_comes_back(string returnsTo, bool isTold)
    {
        GameManager match = StartMatch();
        PlayerInfo.me.RoomId = "this one";
        while (!match.IsMyTurn()) match.NextTurn();
        PlayerInfo.me.PlayerStats.Id = Online.GetOwnerPlayer()!.Id;
        // The record is taken before the step below, so it is the match as the server knows it if
        // the step never arrives.
        Multiplayer.Data.GameData record = new() { GameState = GameSerializer.Serialize(match), Players = [.. Online.playersInGame] };
        line.Answer = static _ => null;
        // This is the step that gets lost: its post stays unanswered, and then the connection is
        // given up.
        match.NextTurn();
        Online.GiveConnectionUp();
        Online.Clear();
        Online.InitMultiplayer();
        // The loss is told when the player returns to the room in which it happened, and taking up
        // the match once uses the notice up.
        RunningMatch.TakeUp(record, returnsTo);
        Assert.Equal(isTold, ReconnectManager.HasLostStep);
        Online.Clear();
        Online.InitMultiplayer();
        RunningMatch.TakeUp(record, "this one");
        Assert.False(ReconnectManager.HasLostStep);   // that is no news any more
    }

    [Fact]
    public void A_computer_does_not_fall_asleep_as_long_as_a_seat_depends_on_it()
    {
        Assert.Equal(-1, Display.SleepTimeout);
        GameManager match = StartMatch();
        Assert.Equal(-1, Display.SleepTimeout);
        // The flag alone is set first; StartMultiplayer is run again before the changed value is
        // expected.
        match.IsAsynchronous = true;
        Online.StartMultiplayer(match);
        Assert.Equal(-2, Display.SleepTimeout);
        Online.InitMultiplayer();
        Online.ClearInLobby();
        Assert.Equal(-2, Display.SleepTimeout);
    }

    [Fact]
    public void Who_was_replaced_by_a_bot_comes_back_by_himself()
    {
        StartMatch();
        Online.MyMapLoaded();
        PlayerInfo.me.Faction = Online.GetOwnerPlayer()!.Faction;
        // The server says that this device's own seat has been left. The device takes that as a
        // reason to reconnect, not as the end of its match.
        line.Answer = path => path == "Velmor/Update" ? (200, Document((1, new PlayerLeftMessage(Guid.Empty, Online.OwnFaction, Departure.Silent)))) : null;
        app.Run(Tick + 0.1f);
        Assert.Equal((true, false), (ReconnectManager.IsActive, Online.Disconnected));
    }

    [Theory]
    [InlineData(2, true)]    // signed in elsewhere
    [InlineData(1, false)]   // forgotten: the device signs in again
    [InlineData(0, false)]
    public void A_refused_token_ends_the_match_or_brings_the_player_back(int status, bool ends)
    {
        StartMatch();
        // The error status is JSON inside the text of Message, so its quotes are escaped twice
        // here.
        line.Answer = path => path == "Velmor/Update" ? (401, $"{{\"Message\":\"{{\\\"ErrorStatus\\\":{status}}}\"}}") : null;
        app.Run(3 * Tick + 0.1f);
        Assert.Equal((ends, !ends), (Online.Disconnected, ReconnectManager.IsActive));
        Assert.Equal(ends, ConnectionProblem.currentError == ConnectionProblem.SignedInElsewhereInfo);
        // Three ticks bring three refused polls, and each logs an error.
        for (int i = 0; i < 3; i++) app.TakeError("Server error");
        if (ends) return;
        // Without a stored sign-in the platform is asked, which knows nobody here.
        line.Calls.Find(call => call.Address.EndsWith("/Account/Login"))?.Answer(400,
            "{\"result\":\"Error\",\"error\":\"LoginError_AuthenticationFailed\"}"u8.ToArray());
        bool failed = false;
        // The answer to the login is worked off when frames run, so it is early enough to listen
        // from here on.
        ReconnectManager.ShowReconnectError += () => failed = true;
        app.Run(0.1f);
        Assert.True(failed);
        Assert.Equal("", PlayerInfo.me.Token);
        app.TakeError("Reconnect error on trying to login");
    }

    [Fact]
    public void A_server_that_begins_anew_after_the_end_takes_nobody_away_from_the_scores()
    {
        // Showing the points makes the match over for this player, which is what separates this
        // case from one that merely looks finished.
        StartMatch().OnShowPoints([]);
        bool disturbed = false;
        ReconnectManager.ShowReconnectPanel += () => disturbed = true;
        ReconnectManager.ShowReconnectError += () => disturbed = true;
        // First the server is silent, as if it were down. Then it is back but no longer knows the
        // token, and the device signs in again without showing anything or asking for its seat.
        line.Answer = static _ => (200, Silence);
        app.Run(4 * Tick);
        line.Answer = static path => path.EndsWith("/Account/Login")
            ? (200, """{"result":"Success","login":"Ann","token":"new"}""")
            : path is "Velmor/Update" ? (401, """{"Message":"{\"ErrorStatus\":1}"}""") : (200, "{}");
        app.Run(4 * Tick);
        Assert.False(disturbed || ConnectionProblem.ErrorShown || ReconnectManager.IsActive);
        Assert.Equal("new", PlayerInfo.me.Token);
        Assert.Empty(line.To("Reconnect/Reconnect"));
        for (int i = 0; i < 2; i++) app.TakeError("Server error");
    }

    /// <summary>Its own last step may be lost with the server.</summary>
    [Fact]
    public void Who_has_no_scores_yet_comes_back_to_a_match_that_looks_finished()
    {
        // The match is marked as finished, but no points have been shown, so a refused token still
        // leads to Reconnect.
        StartMatch().GameFinishedState(true);
        line.Answer = static path => path.EndsWith("/Account/Login")
            ? (200, """{"result":"Success","login":"Ann","token":"new"}""")
            : path is "Velmor/Update" ? (401, """{"Message":"{\"ErrorStatus\":1}"}""") : path == "Reconnect/Reconnect" ? null : (200, "{}");
        app.Run(4 * Tick);
        Assert.Single(line.To("Reconnect/Reconnect"));
        for (int i = 0; i < 3; i++) app.TakeError("Server error");
    }

    /// <summary>It may end between the two calls that bring a player back, or be looked after. Only its own word ends it.</summary>
    [Fact]
    public void The_way_back_is_tried_until_the_server_says_that_the_seat_is_gone()
    {
        StartMatch();
        int errors = 0;
        ReconnectManager.ShowReconnectError += () => errors++;
        // The answer below reads this variable at the time of a call, so changing it later changes
        // what the server says.
        int status = 401;
        line.Answer = path => path.EndsWith("/Account/Login") ? (200, """{"result":"Success","login":"Ann","token":"new"}""")
            : path == "Velmor/Update" ? (401, """{"Message":"{\"ErrorStatus\":1}"}""")
            : path == "Reconnect/Reconnect" ? (status, """{"Message":"{\"ErrorStatus\":1}"}""") : (200, "{}");
        // In 14.5 s three tries are refused with 401. None of them counts as final, so no error is
        // shown.
        app.Run(3 * Tick + 10);
        Assert.Equal((3, 0), (line.To("Reconnect/Reconnect").Count, errors));
        Assert.Equal("Bearer new", line.To("Reconnect/Reconnect")[^1].Headers["Authorization"]);
        // 410 is the server's own word that the seat is gone. The fourth try gets it, and in the
        // minute that follows there is no fifth.
        status = 410;
        app.Run(60);
        Assert.Equal((4, 1, "GameScene/SeatIsGone"), (line.To("Reconnect/Reconnect").Count, errors, ReconnectManager.Failure));
        // Four of these are the refused Reconnect calls, the other three the refused polls.
        for (int i = 0; i < 7; i++) app.TakeError("Server error");
    }

    [Fact]
    public void Who_watches_is_not_told_of_a_seat_when_the_server_has_forgotten_him()
    {
        StartMatch(watches: true);
        // A watcher comes back by way of Game/Spectate. The same 410 gives the general error
        // there, because he has no seat that could be gone.
        line.Answer = path => path.EndsWith("/Account/Login") ? (200, """{"result":"Success","login":"Ann","token":"new"}""")
            : path == "Velmor/Update" ? (401, """{"Message":"{\"ErrorStatus\":1}"}""")
            : path == "Game/Spectate" ? (410, """{"Message":"No such match"}""") : (200, "{}");
        app.Run(3 * Tick + 1);
        Assert.Equal("GameScene/ReconnectError", ReconnectManager.Failure);
        for (int i = 0; i < 4; i++) app.TakeError("Server error");
    }

    [Fact]
    public void A_match_of_the_server_that_cannot_be_read_is_asked_for_anew()
    {
        GameManager match = StartMatch();
        // The document breaks off in its first tag. The match on the device must stay the same
        // object while the server's is asked for again.
        new GameStateMessage("<GameManager").Execute(match);
        Assert.True(ReconnectManager.IsActive);
        Assert.Same(match, GameController.GameManager);
        app.TakeError("The server's match cannot be read");
    }

    /// <summary>Right after a start, for instance, when everybody comes back at once.</summary>
    [Theory]
    [InlineData(429, "Too many calls.", "")]
    [InlineData(503, "<html>Bad gateway</html>", "")]
    [InlineData(400, """{"result":"Error","error":"LoginErrorAuthenticationFailed"}""", "GameScene/SignInAgain")]
    public void A_busy_account_service_is_asked_again_but_its_refusal_ends_the_way_back(int status, string answer, string failure)
    {
        StartMatch();
        line.Answer = path => path.EndsWith("/Account/Login") ? (status, answer)
            : path == "Velmor/Update" ? (401, """{"Message":"{\"ErrorStatus\":1}"}""") : (200, "{}");
        // These 10.5 s leave time for a second login. A busy or unreadable answer leads to one; a
        // refusal in the service's own words stops after the first and names its failure.
        app.Run(3 * Tick + 6);
        Assert.Equal((failure, failure == "" ? 2 : 1), (ReconnectManager.Failure, line.Calls.Count(call => call.Address.EndsWith("/Account/Login"))));
        if (failure != "") app.TakeError("Reconnect error on trying to login");
        for (int i = 0; i < 3; i++) app.TakeError("Server error");
    }

    [Fact]
    public void What_was_said_stays_when_the_servers_match_takes_the_place_of_this_one()
    {
        GameManager match = StartMatch();
        Online.ReceivedChatMessage(new("Hello"));
        List<ChatMessage> restored = [];
        MultiplayerController.OnChatMessageRestored += restored.AddRange;
        // The server's state replaces the match, and what was said before is handed to the chat
        // again through OnChatMessageRestored.
        new GameStateMessage(GameSerializer.Serialize(match)).Execute(match);
        Assert.Equal("Hello", Assert.Single(restored).GetMessage());
        Assert.True(Online.ReturningToStartedGame);
        Online.MyMapLoaded();
        Assert.False(Online.ReturningToStartedGame);   // what is said from now on is new

        // A match begun with StartMessage has no talk yet. Lines of the previous one must not be
        // restored into it.
        restored.Clear();
        static Multiplayer.Data.PlayerInit Seat(int number) => new() { Faction = number, Mat = number, CombatCards = [1], ObjectiveCards = [1] };
        StartMessage.InitGame(new() { Players = [Seat(0), Seat(1)], NumberOfPlayers = 2, StructureBonusCard = 1 });   // the next match
        match = GameController.GameManager;
        new GameStateMessage(GameSerializer.Serialize(match)).Execute(match);
        Assert.Empty(restored);
    }

    [Fact]
    public void A_device_that_sees_another_match_asks_for_the_servers_once_each_time()
    {
        GameManager match = StartMatch();
        for (int time = 1; time <= 2; time++)
        {
            // Two differing hashes in a row make one request. The match that then arrives clears
            // the way for the next, so the counter stands at 1 and then at 2.
            for (int turn = 0; turn < 2; turn++) new GameStateHashMessage("another").Execute(match);
            Assert.Equal(time, RequestController.messageCounter);
            new GameStateMessage(GameSerializer.Serialize(match)).Execute(match);
            // Executing the state puts a new GameManager in place, and the next round has to work
            // on that one.
            match = GameController.GameManager;
        }
    }

    [Fact]
    public void Whoever_comes_back_to_a_damaged_match_is_told()
    {
        // The match itself can be read, but the chat is broken JSON. That is enough to make the
        // return fail with a message.
        Multiplayer.Data.GameData damaged = new() { GameState = GameSerializer.Serialize(StartMatch()), ChatInJsonFormat = "[{", Players = [] };
        line.Answer = path => path.EndsWith("/Account/Login") ? (200, """{"result":"Success","login":"Ann","token":"new"}""")
            : path == "Reconnect/Reconnect" ? (200, GameSerializer.Serialize(new Multiplayer.Data.ReconnectResponse { GameData = damaged })) : (200, "{}");
        Online.TryToReconnect();
        app.Run(1);
        Assert.Equal("GameScene/ReconnectError", ReconnectManager.Failure);
        app.TakeError("Error while reconnecting to the game");
    }

    /// <summary>In the second case the server has counted on while his line was dead, and tells him that nothing is left.</summary>
    [Theory, InlineData(1), InlineData(0)]
    public void The_server_hears_at_once_whose_time_is_over_here(int left)
    {
        StartMatch();
        Online.ForceStart();
        PlayerData own = Online.GetOwnerPlayer()!;
        Online.SetCurrentPlayer(own.Faction);
        // With 1 the clock still counts down to zero here. With 0 there is no second left to
        // count, and the end has to be noticed all the same.
        Online.UpdatePlayerTimeLeft(own.Faction, left);
        app.Run(3.1f);
        Assert.True(Online.RunOutOfTime);
        Assert.EndsWith($"UpdateTime?late={own.Faction}", Assert.Single(line.To("Velmor/UpdateTime")).Address);
    }

    [Fact]
    public void The_clock_runs_for_whoever_acts_and_ends_the_match_of_its_owner()
    {
        GameManager match = StartMatch();
        Online.ForceStart();
        Online.StartMultiplayer(match);   // the server's match has taken its place: there is still one clock
        Online.ReturningToStartedGame = true;
        // The start is gone through twice, as after a return. A second clock running beside the
        // first would take off two seconds at a time.
        Online.ForceStart();
        PlayerData own = Online.GetOwnerPlayer()!, other = Online.playersInGame.Find(seat => seat != own)!;
        Online.SetCurrentPlayer(other.Faction);
        (own.PlayerClock, other.PlayerClock) = (60, 7);
        // Five whole seconds pass: the active player goes from 7 to 2, and the other stays at 60.
        app.Run(5.1f);
        Assert.Equal((60, 2), (own.PlayerClock, other.PlayerClock));
        // Three seconds are more than the two that are left. The clock stops at 0, and this device
        // reports the other player as late.
        app.Run(3);
        Assert.Equal((60, 0), (own.PlayerClock, other.PlayerClock));
        Assert.EndsWith($"UpdateTime?late={other.Faction}", Assert.Single(line.To("Velmor/UpdateTime")).Address);

        // The clock of a second active player runs too. When the owner's own runs out, he leaves
        // the match, while the match object stays started.
        Online.SetSecondActivePlayer(own.Faction);
        own.PlayerClock = 1;
        app.Run(1.1f);
        Assert.Equal((true, true), (Online.RunOutOfTime, ConnectionProblem.ErrorShown));
        Assert.Single(line.To("Velmor/LeaveGame"));
        Assert.True(match.GameStarted);
    }

    /// <summary>The server has stopped his clock long before the calls have failed and he reads of it.</summary>
    [Fact]
    public void Nobody_runs_out_of_time_here_while_the_server_does_not_hear_him()
    {
        StartMatch();
        Online.ForceStart();
        PlayerData own = Online.GetOwnerPlayer()!;
        Online.SetCurrentPlayer(own.Faction);
        own.PlayerClock = 20;
        app.Run(2 * Tick);
        line.Answer = static _ => null;
        // The clock went from 20 to 17 before the silence. Counting on for 29 s would use it up,
        // but it stops after 8 to 12 s, which leaves between 5 and 9.
        app.Run(29);
        Assert.Equal((false, false), (Online.RunOutOfTime, ConnectionProblem.ErrorShown));
        Assert.InRange(own.PlayerClock, 5, 9);
        line.Answer = static _ => (200, "");
        // Once replies arrive again the clock goes on, and 20 s are more than what was left.
        app.Run(20);
        Assert.True(Online.RunOutOfTime);
    }

    /// <summary>He would read that it costs him nothing to go, and nothing of a lost connection.</summary>
    [Fact]
    public void Who_was_the_last_one_in_a_match_and_late_is_not_so_in_the_next()
    {
        StartMatch();
        // Being alone and being late are both set up here, and opening the lobby has to clear them
        // before the next match.
        Online.StayAlone(afterOutage: false);
        ConnectionProblem.ShowOutOfTimePanel();
        Online.InitMultiplayer();   // the lobby opens
        StartMatch();
        Assert.Equal((false, false, false), (Online.IsAlone, Online.RunOutOfTime, ConnectionProblem.ErrorShown));
    }

    [Fact]
    public void Whoever_is_out_is_elsewhere_only_when_he_has_left_the_match()
    {
        StartMatch();
        ConnectionProblem.ShowOutOfTimePanel();
        RequestController.GetNotifications(static () => { }, static _ => { });
        // Running out of time alone does not count as having left. After Clear the poll carries
        // "elsewhere".
        Online.Clear();
        RequestController.GetNotifications(static () => { }, static _ => { });
        Assert.Equal([false, true], line.To("Velmor/Update").Select(static poll => poll.Address.Contains("elsewhere")));
    }

    [Fact]
    public void A_match_over_days_does_not_wait_for_all_boards()
    {
        GameManager match = StartMatch();
        match.IsAsynchronous = true;
        // The test executes the accepted messages itself, so a start that the device orders takes
        // effect on this match.
        MessageExecutor.MessageAccepted += Run;
        Online.MyMapLoaded();
        // After 14.9 s the match still waits for the other board. By 16.9 s the device has sent
        // the forced start itself.
        app.Run(14.9f);
        Assert.False(match.GameStarted);
        app.Run(2);
        MessageExecutor.MessageAccepted -= Run;
        Assert.True(match.GameStarted);
        Assert.Contains("ForceStartMessage", BodyOf(line.To("Velmor/Action")[^1]));
        void Run(IExecutableMessage message) => message.Execute(match);
    }

    [Fact]
    public void A_match_begins_when_every_board_stands()
    {
        GameManager match = StartMatch();
        (PlayerData first, PlayerData second) = (Online.playersInGame[0], Online.playersInGame[1]);
        // The seat has a random id from StartMatch, so the local player is given the same one
        // before his board is reported.
        PlayerInfo.me.PlayerStats.Id = Online.GetOwnerPlayer()!.Id;
        Online.MyMapLoaded();
        Assert.False(match.GameStarted);
        // The other one leaves before his board stands.
        PlayerData other = first == Online.GetOwnerPlayer() ? second : first;
        // A seat taken over by the AI is not waited for, so the match starts within this call. The
        // seat gets the id of a leaver and no time.
        Online.OverridePlayerWithAi(other.Faction);
        Assert.Equal((true, PlayerData.LeaverId, 0), (match.GameStarted, other.Id, other.PlayerClock));
    }
}
