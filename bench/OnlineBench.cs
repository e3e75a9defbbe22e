/*
 * Runs a server and the game side by side in one process and measures what an online match costs
 * the game in each frame. Requests of the game go through Carry straight into the server, and the
 * time spent there is kept apart in static counters. Run deals a match, seats a Neighbour and this
 * device, and then measures turns, waiting and quiet frames. PutToSleep comes last, since it
 * switches off the online part that the other measurements need. Time moves only in Step, which
 * advances the server's clock and the game by the same frame.
 */
using System.Diagnostics;
using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Primitives;
using Velmor.Engine;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Server;
using Velmor.UI;
using Velmor.Utilities;
using Message = Velmor.Multiplayer.Messages.Message;

namespace Velmor.Bench;

/// <summary>
/// What an online match costs its device, and how soon it shows what others do. Two people and three bots play; the server is
/// in this process and answers at once, and the clock is driven by hand.
/// </summary>
public static class OnlineBench
{
    const float Frame = 1 / 60f;
    const int Bots = 3;
    /// <summary>In frames: from poll to poll, and a time in which polls and clocks come in the same places again.</summary>
    const int Poll = 90, Stretch = 2 * Poll;

    /// <summary>
    /// Has to stand above the server: static fields are set in the order of the text, and the
    /// server is handed this clock.
    /// </summary>
    static readonly HandDrivenClock clock = new();
    static readonly ServerCore server = new(new ServerSettings(), clock, new SqliteStore());
    static readonly string table = Guid.NewGuid().ToString();
    /// <summary>
    /// Stopwatch ticks spent in the server, on reading its answers and on executing steps. Each
    /// measurement sets those it uses back to zero.
    /// </summary>
    static long atServer, reading, stepping;
    /// <summary>
    /// Steps executed since the last reset; MeasureWaiting watches for it to leave zero.
    /// </summary>
    static int heard;
    /// <summary>
    /// True only while Carry sends its own marking call.
    /// </summary>
    static bool isMark;

    static MultiplayerController Online => MultiplayerController.Instance;

    public static int Run(BenchOptions options)
    {
        Folders.UseProfile("bench");
        App.Start();
        Startup.Run();
        // Set before this device joins, so that its requests reach the server in this process and
        // no network.
        HttpCall.Carrier = Carry;
        ServerEndpoints.Load(server.Address + "/");
        App.Frame(Frame);
        (Guid device, Guid other) = Deal();
        // The neighbour reports its map as loaded in its constructor. It does nothing by itself
        // later, while Join steps frames until the match has started, so it has to come first.
        var neighbour = new Neighbour(other);
        Join(device);
        // The game's own handler makes way for one that wraps each step in a TimedStep. If both
        // stayed, each step would be executed twice. This has to wait for Join, which brings up
        // the controller.
        MessageExecutor.MessageAccepted -= GameController.Instance.AddMessageToExecute;
        MessageExecutor.MessageAccepted += static step => GameController.Instance.AddMessageToExecute(new TimedStep(step));

        MeasureTurns(neighbour, options.Get("turns", 40));
        MeasureWaiting(neighbour);
        MeasureQuiet();   // running in
        double awake = MeasureQuiet();
        PutToSleep();
        // Both values hold the cost of the board itself, so the difference is what being online
        // adds.
        Print("online ms of a frame in which nothing arrives", awake - MeasureQuiet());
        return 0;
    }

    static (Guid, Guid) Deal() => server.Alone(static () =>
    {
        var people = new[] { "Anna", "Ben" }
            .Select(static name => server.Accounts.Book.Add(name, name + "@example.org", "", active: true, clock.GetUtcNow())).ToList();
        // Chance starts from a fixed seed, so that runs can be compared.
        server.Matches.NewChance = static () => new Random(1);
        server.Matches.Start(new LobbyRoom("Table", people.Count + Bots, 60, false, 0, 0, false, false, false, true, true) { RoomId = table },
            [
                .. people.Select(static person => new MatchSeat(person.Id, person.Login, 0, 7, 7)),
                .. Enumerable.Range(1, Bots).Select(static bot => new MatchSeat(PlayerData.BotId, $"Bot {bot}", 2, 7, 7)),
            ]);
        return (people[0].Id, people[1].Id);
    });

    /// <summary>This device takes its seat as after a restart of the server.</summary>
    static void Join(Guid player)
    {
        (PlayerInfo.me.PlayerStats.Id, PlayerInfo.me.Token) = (player, server.Alone(() => server.Sessions.NewToken(player)));
        GameData match = TakeSeat(PlayerInfo.me.Token);
        Online.InitMultiplayer();
        RunningMatch.TakeUp(match, table);
        MultiplayerController.OpenMatch();
        // The match starts only after the start button, which is pressed here as soon as it shows.
        while (GameController.GameManager is not { GameStarted: true })
        {
            Step();
            if (Scenes.FindFirst<MatchLoadingScreen>() is { StartButton.Object.ActiveInHierarchy: true } loading) loading.OnStartButton();
        }
        for (int i = 0; i < 20 / Frame; i++) Step();   // the flight over the homes
    }

    /// <summary>
    /// Logs in and then asks for the running match, for this device and for the neighbour alike.
    /// The reply of the login is not needed, only its effect on the server.
    /// </summary>
    static GameData TakeSeat(string token)
    {
        Post(token, "Login/SimpleLogin", "{}");
        string reply = Post(token, "Reconnect/Reconnect", GameSerializer.Serialize(new ReconnectData { RoomId = table }));
        return GameSerializer.DeserializeObject<ReconnectResponse>(reply)!.GameData!;
    }

    /// <summary>
    /// Goes to the server directly and not through Carry, so what the neighbour sends adds nothing
    /// to the counters of this device. The status of the reply is not looked at.
    /// </summary>
    static string Post(string token, string path, string body)
    {
        var headers = new HeaderDictionary { ["Authorization"] = "Bearer " + token };
        return Encoding.UTF8.GetString(server.Handle(new ServerRequest("POST", Routes.GameBase + path, "", headers, Encoding.UTF8.GetBytes(body), "")).Body);
    }

    static void Carry(HttpCall call)
    {
        // The mark never reaches the server; an empty answer is enough, as only the moment of its
        // delivery counts.
        if (isMark)
        {
            call.Answer(200, []);
            return;
        }
        var headers = new HeaderDictionary(call.Headers.ToDictionary(header => header.Key, header => new StringValues(header.Value)));
        long start = Stopwatch.GetTimestamp();
        var target = new Uri(call.Address);
        ServerReply reply = server.Handle(new ServerRequest(call.Verb, target.AbsolutePath, target.Query, headers, call.Body ?? [], ""));
        long answered = Stopwatch.GetTimestamp();
        atServer += answered - start;
        call.Answer(reply.Status, reply.Body);
        // It is delivered right behind the answer, which has been read by then.
        isMark = true;
        // This relies on Send calling Carry before it returns, so the flag is needed only around
        // it. Without the flag the mark would go to the server and send a mark of its own, on and
        // on.
        new HttpCall("GET", "").Send(_ => reading += Stopwatch.GetTimestamp() - answered);
        isMark = false;
    }

    static void Step()
    {
        // The clock goes first, so that requests made in this frame meet a server that has already
        // reached its time.
        clock.Advance(Frame);
        App.Frame(Frame);
    }

    /// <summary>From the end of a turn until the next one of a person has begun on the board.</summary>
    static void MeasureTurns(Neighbour neighbour, int turns)
    {
        List<double> costs = [];
        for (int turn = 0; turn < turns; turn++)
        {
            (reading, stepping) = (0, 0);
            int frames = 0;
            // The loop below ends only when one of the two people is at turn, so from the second
            // round on one of these branches fits.
            if (neighbour.IsAtTurn) neighbour.EndTurn();
            else GameController.Instance.NextTurn();
            for (bool isOver = false; !isOver; frames++)
            {
                Step();
                // The server may name the next person at once, while the board knows nothing of it
                // yet and has an empty queue. Two seconds are longer than the 90 frames between
                // polls, so the steps have arrived before the other conditions are trusted.
                isOver = frames > 2 / Frame && (neighbour.IsAtTurn || GameController.GameManager.IsMyTurn())
                    && GameController.Instance.HasExecutedAll && ShowEnemyMoves.Instance.AllAnimationsFinished();
            }
            // Time in the server is not in it, as reading starts only when the server has
            // answered.
            costs.Add(Milliseconds(reading + stepping) / frames);
        }
        costs.Sort();
        // The median, or the upper of the middle two; it needs at least one turn.
        Print("online ms of a frame while others play", costs[costs.Count / 2]);
    }

    /// <summary>Others do something at any moment between two polls.</summary>
    static void MeasureWaiting(Neighbour neighbour)
    {
        int longest = 0;
        // A round takes 4 * 90 + 1 = 361 frames, one more than four polls, so each message leaves
        // one frame later within the poll interval. After 90 rounds every position has had its
        // turn, including the worst.
        for (int i = 0; i < Poll; i++)
        {
            heard = 0;
            neighbour.Send(new ChatMessage("Hello"));
            int frames = 0;
            for (; heard == 0; frames++) Step();
            longest = Math.Max(longest, frames);
            for (; frames < 4 * Poll + 1; frames++) Step();   // nobody may talk too much
        }
        Print($"longest wait for a step of others in frames of 1/60 s, {Poll} of them for the poll", longest);
    }

    /// <summary>The mean of the frames of a stretch, each at its best: other programs disturb some of them.</summary>
    static double MeasureQuiet()
    {
        const int runs = 40;
        // One slot for each place in the stretch: frames 5, 185 and 365 share slot 5. As the
        // stretch is two polls long, a poll falls into the same slots each time, and the minimum
        // drops disturbances without dropping the poll.
        long[] best = new long[Stretch];
        Array.Fill(best, long.MaxValue);
        for (int i = 0; i < runs * Stretch; i++)
        {
            atServer = 0;
            long start = Stopwatch.GetTimestamp();
            Step();
            // What the server took within this frame is subtracted, since a real device would not
            // bear it.
            best[i % Stretch] = Math.Min(best[i % Stretch], Stopwatch.GetTimestamp() - start - atServer);
        }
        return Milliseconds(best.Sum()) / Stretch;
    }

    /// <summary>The same board without polls, clocks and chat.</summary>
    static void PutToSleep()
    {
        Online.ClearInLobby();
        PlayerClock.StopTimer();
        Online.Disconnected = true;
        foreach (Component shown in (Component[])[.. Scenes.FindAll<MultiplayerClocksController>(), .. Scenes.FindAll<IngameChatManager>()])
            shown.Object.SetActive(false);
    }

    /// <summary>
    /// Stopwatch ticks have a length of their own, given by Frequency, and are not those of
    /// TimeSpan.
    /// </summary>
    static double Milliseconds(long ticks) => ticks * 1000.0 / Stopwatch.Frequency;

    static void Print(string name, double value) => Console.WriteLine(FormattableString.Invariant($"{name}: {value:0.####}"));

    sealed class TimedStep(IExecutableMessage step) : IExecutableMessage
    {
        public void Execute(GameLogic.GameManager match)
        {
            long start = Stopwatch.GetTimestamp();
            step.Execute(match);
            stepping += Stopwatch.GetTimestamp() - start;
            // Counted only after the step has been executed, so a wait ends when its effect is
            // there.
            heard++;
        }
    }

    /// <summary>The other person, who only passes turns and talks.</summary>
    sealed class Neighbour
    {
        readonly string token;
        readonly int faction;
        /// <summary>
        /// The number of the next message. It starts from the server's count when the seat is taken
        /// and rises by one with each Send.
        /// </summary>
        int counter;

        public Neighbour(Guid player)
        {
            token = server.Alone(() => server.Sessions.NewToken(player));
            counter = TakeSeat(token).MessageCounter;
            faction = server.Matches.Find(table)!.SeatOf(player)!.Faction;
            Send(new MapLoadedMessage(faction));
        }

        /// <summary>
        /// Asks the server's match and not the one on this device, which learns of the turn only
        /// with a later poll.
        /// </summary>
        public bool IsAtTurn => (int)server.Matches.Find(table)!.Match.PlayerCurrent!.matFaction.faction == faction;

        public void EndTurn() => Send(new EndTurnMessage(null!) { faction = faction, timeLeft = 3000 });

        public void Send(Message message)
        {
            // The number becomes part of the text, so it has to be set before the message is
            // serialized.
            message.SetCounter(counter++);
            var batch = new Velmor.Multiplayer.Data.Action(GameSerializer.JsonMessageSerializer(message)) { RoomId = table };
            Post(token, "Velmor/Action", GameSerializer.Serialize(batch));
        }
    }

    sealed class HandDrivenClock : TimeProvider
    {
        /// <summary>
        /// Starts at the real time, then stands still between calls of Advance.
        /// </summary>
        DateTimeOffset now = DateTimeOffset.UtcNow;

        public override DateTimeOffset GetUtcNow() => now;
        public void Advance(float seconds) => now += TimeSpan.FromSeconds(seconds);
    }
}
