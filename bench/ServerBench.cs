/*
 * Measures a separate server process under the load of many simulated devices, which live in this
 * process. A run first starts itself again with the server's runtime settings if needed, then
 * times a server without matches, writes the matches into a folder, and starts a second server on
 * that folder. The devices then join, play for a while unmeasured, and are measured for a fixed
 * time. Both servers use the same port and the second needs the finished store, so these stages
 * cannot overlap or change places.
 */
using System.Diagnostics;
using System.Globalization;
using System.Runtime;
using System.Text;
using System.Text.RegularExpressions;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Server;
using Velmor.Utilities;
using Message = Velmor.Multiplayer.Messages.Message;

namespace Velmor.Bench;

/// <summary>
/// The real server with many players at once: half of the processors are its own, the devices have the others. Each device
/// takes up its match as after a restart, polls, and passes its turns, while the bots play.
/// </summary>
public static partial class ServerBench
{
    /// <summary>
    /// Written by the measuring task and read by devices on other threads; volatile lets them see
    /// the change without a lock.
    /// </summary>
    static volatile bool isMeasuring;

    const int People = 5, Bots = 2, Port = 5099;

    /// <summary>So much, in hexadecimal digits, that the devices never stand still to collect it while they measure.</summary>
    static readonly (string Name, string Value)[] roomForGarbage =
        [("DOTNET_GCDynamicAdaptationMode", "0"), ("DOTNET_GCgen0size", "10000000"), ("DOTNET_GCgen0MaxBudget", "10000000")];

    /// <summary>
    /// Works in two processes: the first may do no more than start the second and pass on its exit
    /// code.
    /// </summary>
    public static int Run(BenchOptions options)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Velmor.Server.dll");
        const string own = "own-garbage";
        // The kind of garbage collection is fixed when a process starts, so it takes a new process
        // to change it. The added option marks that process, and keeps it from starting yet
        // another one if its collector is still not the server's.
        if (!GCSettings.IsServerGC && !options.Has(own))
            return RunAsServer(program, options.With((own, 1)));
        // The process number keeps runs at the same time from sharing a folder.
        var folder = Path.Combine(Path.GetTempPath(), $"velmor-bench-{Environment.ProcessId}");
        Process? server = null;
        try
        {
            // The empty server gets a folder inside the other, so that one deletion at the end
            // removes both. It has to be ended before the next start, which needs its port.
            Print("empty: ready ms", Start(program, folder + "/empty", out server));
            Thread.Sleep(2000);
            Print("empty: memory MB", MemoryOf(server));
            End(server);

            // The matches must be in the store before the server starts, since the time until it
            // is ready is to include taking them up.
            var tables = Deal(folder, options.Get("matches", 1000));
            Print("with matches: ready ms", Start(program, folder, out server));
            Play(tables, options.Get("seconds", 30), options.Get("turn", 5), server).Wait();
            return 0;
        }
        finally
        {
            // Start sets its out parameter before it waits for the server, so even a server that
            // never became ready is ended here. This comes before the deletion, as a running
            // server still uses the folder.
            if (server is { HasExited: false })
                End(server);
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>The other benches collect garbage as the game does. So many devices would wait for that, and not for the server.</summary>
    static int RunAsServer(string program, IEnumerable<string> arguments)
    {
        // Runs this same assembly, but with the runtime configuration that lies beside the
        // server's program.
        var settings = Path.ChangeExtension(program, ".runtimeconfig.json");
        // The child inherits these processors. Of 8 it gets the upper four, and counts 4 as its
        // own when it starts.
        UseProcessors(first: Environment.ProcessorCount / 2, Environment.ProcessorCount / 2);
        var start = new ProcessStartInfo("dotnet", ["exec", "--runtimeconfig", settings, typeof(ServerBench).Assembly.Location, .. arguments]);
        foreach (var (name, value) in roomForGarbage)
            start.Environment[name] = value;
        using var run = Process.Start(start)!;
        run.WaitForExit();
        return run.ExitCode;
    }

    /// <summary>For whatever is started from now on: a program that runs already has threads elsewhere.</summary>
    static void UseProcessors(int first, int count)
    {
        // Builds a mask of count bits and moves it up by first: for first 4 and count 4, 1 << 4 is
        // 16, less one is 15, and moved up by four it is 0xF0. Other systems keep their own
        // distribution.
        if (OperatingSystem.IsLinux() || OperatingSystem.IsWindows())
            Process.GetCurrentProcess().ProcessorAffinity = (nint)(((1L << count) - 1) << first);
    }

    /// <summary>
    /// Writes the matches with the server's own core, in this process, and returns for each what
    /// its devices need to know: the room, the factions in turn and a token for each person.
    /// Disposing the store at the end releases it for the server process, which has to accept these
    /// tokens.
    /// </summary>
    static List<Table> Deal(string folder, int matches)
    {
        using var store = SqliteStore.In(folder);
        var core = new ServerCore(new ServerSettings(), TimeProvider.System, store);
        // The list is filled here and now; a lazy sequence would reach for the store after it was
        // disposed.
        return [.. Enumerable.Range(0, matches).Select(match => core.Alone(() =>
        {
            var id = Guid.NewGuid().ToString();
            // The number of the match is part of the name, so match 3 has the people 3-0 to 3-4
            // and no login occurs twice.
            var people = Enumerable.Range(0, People).Select(seat => $"{match}-{seat}")
                .Select(name => core.Accounts.Book.Add($"Player {name}", $"{name}@example.org", "", active: true, DateTimeOffset.UtcNow)).ToList();
            core.Matches.Start(new LobbyRoom($"Table {match}", People + Bots, 60, false, 0, 0, false, false, false, true, true) { RoomId = id },
                [
                    .. people.Select(person => new MatchSeat(person.Id, person.Login, 0, 7, 7)),
                    .. Enumerable.Range(1, Bots).Select(bot => new MatchSeat(PlayerData.BotId, $"Bot {bot}", 2, 7, 7)),
                ]);
            // The factions are read back from the started match, not from the seats handed in. A
            // faction is the key of a token, so it may occur once at a table.
            var seats = core.Matches.Find(id)!.Seats;
            var tokens = seats.Where(seat => !seat.IsBot).ToDictionary(seat => seat.Faction, seat => core.Sessions.NewToken(seat.Id));
            return new Table(id, [.. seats.Select(seat => seat.Faction)], tokens);
        }))];
    }

    /// <summary>
    /// Joins all devices, lets them play, and prints what happened between the two changes of
    /// isMeasuring. The seconds are the length of the measured part alone; turn is how long a
    /// person thinks.
    /// </summary>
    static async Task Play(List<Table> tables, int seconds, int turn, Process server)
    {
        var devices = tables.SelectMany(table => table.Tokens.Select(person => new Device(table, person.Key, person.Value, turn))).ToList();
        var watch = Stopwatch.StartNew();
        // No more than 16 join at the same time: the 5000 devices of 1000 matches would otherwise
        // all ask for their whole match at once. No device plays before the last one has joined.
        await Parallel.ForEachAsync(devices, new ParallelOptions { MaxDegreeOfParallelism = 16 }, async (device, _) => await device.Join());
        Print("all players are back in their matches s", watch.Elapsed.TotalSeconds);
        using var end = new CancellationTokenSource();
        // ConvertAll starts the devices at once; their tasks are awaited at the very end.
        var playing = devices.ConvertAll(device => device.Play(end.Token));
        // Time for the devices to spread over the poll interval and for the server to warm up,
        // before anything counts.
        await Task.Delay(TimeSpan.FromSeconds(10));
        // Until the end there is room for all that the devices leave.
        GC.Collect();
        isMeasuring = true;
        // The processor time so far, with the start and the joining, is taken off the later value.
        var worked = server.TotalProcessorTime;
        watch.Restart();
        await Task.Delay(TimeSpan.FromSeconds(seconds));
        isMeasuring = false;
        // Sorted, so that a place in the list is a percentile: of 1000 answers, number 500 is the
        // median and number 990 the 99th. At least one answer must have arrived.
        var answers = devices.SelectMany(device => device.Answers.ToArray()).Order().ToList();
        Print("answers a second", answers.Count / watch.Elapsed.TotalSeconds);
        Print("half of the answers within ms", answers[answers.Count / 2]);
        Print("99 of 100 within ms", answers[answers.Count * 99 / 100]);
        Print("the longest ms", answers[^1]);
        server.Refresh();
        // Processor time by elapsed time: 60 seconds of work within 30 seconds are 2 processors.
        Print("processors at work", (server.TotalProcessorTime - worked).TotalSeconds / watch.Elapsed.TotalSeconds);
        Print("memory MB", MemoryOf(server));
        // Turns and refused calls are counted from the beginning, not just while measuring.
        Print("turns", devices.Sum(device => device.Turns));
        Print("refused calls", devices.Sum(device => device.Refused));
        // Cancelling ends the waiting between two calls, not a call under way. Awaiting the
        // devices afterwards lets that call finish, and brings up an error that stopped one of
        // them.
        await end.CancelAsync();
        await Task.WhenAll(playing);
    }

    /// <summary>
    /// Starts a server and returns the milliseconds until it prints a line that begins with
    /// "Ready". If its output ends before that, the server has quit and this throws.
    /// </summary>
    static double Start(string program, string folder, out Process server)
    {
        var watch = Stopwatch.StartNew();
        // The devices have the second half of them.
        UseProcessors(first: 0, Environment.ProcessorCount);
        var start = new ProcessStartInfo("dotnet", [program, "--data", folder, "--port", $"{Port}"])
        {
            RedirectStandardOutput = true,
            RedirectStandardInput = true,
        };
        // The server would inherit these settings from this process and be measured with a garbage
        // collector tuned for the devices.
        foreach (var (name, _) in roomForGarbage)
            start.Environment.Remove(name);
        server = Process.Start(start)!;
        // Gives this process its upper half back, once the server has inherited the lower one. The
        // count was fixed at the start of this process, with half of the processors: of 8 it is 4,
        // so the masks are 0x0F and then 0xF0.
        UseProcessors(first: Environment.ProcessorCount, Environment.ProcessorCount);
        while (server.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith("Ready", StringComparison.Ordinal))
            {
                var elapsed = watch.Elapsed.TotalMilliseconds;
                var said = server.StandardOutput;
                // Somebody must go on reading: once the pipe is full, the server would block on
                // its next line of output.
                _ = Task.Run(() =>
                {
                    while (said.ReadLine() is { } more)
                        Console.Error.WriteLine(more);
                });
                return elapsed;
            }
        throw new InvalidOperationException("The server does not start.");
    }

    /// <summary>
    /// Asks the server to stop through its input, and kills it if it is still there after five
    /// seconds.
    /// </summary>
    static void End(Process server)
    {
        server.StandardInput.WriteLine("stop");
        if (!server.WaitForExit(5000))
            server.Kill();
    }

    static double MemoryOf(Process server)
    {
        // A Process remembers what it has read, so without this an old value could come back.
        server.Refresh();
        return server.WorkingSet64 / 1048576.0;
    }

    static void Print(string name, double value) => Console.WriteLine(FormattableString.Invariant($"{name}: {value:0.#}"));

    /// <param name="Factions">in the order of the turns</param>
    sealed record Table(string Id, List<int> Factions, Dictionary<int, string> Tokens);

    sealed partial class Device(Table table, int faction, string token, int turn)
    {
        /// <summary>
        /// The pause between two polls, and also the step in which the thinking time grows.
        /// </summary>
        static readonly TimeSpan poll = TimeSpan.FromSeconds(1.5);

        /// <summary>
        /// One connection for one device. It has a single buffer, so the calls of a device have to
        /// follow one another, as the awaits in Join and Play see to.
        /// </summary>
        readonly PlainConnection server = new(Port, token);
        /// <summary>
        /// The last message taken without a gap, the number for the next message of its own, and
        /// the place in table.Factions of whose turn it is.
        /// </summary>
        int confirmed, counter, atTurn;

        /// <summary>In milliseconds.</summary>
        public List<double> Answers { get; } = [];
        public int Turns { get; private set; }
        public int Refused { get; private set; }

        /// <summary>
        /// Must be finished before Play: the reply to the reconnect tells from which number on this
        /// device counts its own messages, and a message sent earlier would carry a wrong one.
        /// </summary>
        public async Task Join()
        {
            await Call("Login/SimpleLogin", "{}");
            var reply = await Call("Reconnect/Reconnect", GameSerializer.Serialize(new ReconnectData { RoomId = table.Id }));
            counter = GameSerializer.DeserializeObject<ReconnectResponse>(reply)!.GameData!.MessageCounter;
            atTurn = 0;
            await Send(new MapLoadedMessage(faction));
        }

        /// <summary>
        /// Polls until cancelled, and ends its turn once the thinking time is over. Cancellation is
        /// the usual way out and closes the connection.
        /// </summary>
        public async Task Play(CancellationToken end)
        {
            try
            {
                // Spreads the first polls over one interval, so that thousands of devices do not
                // ask in the same instant.
                await Task.Delay(poll * Random.Shared.NextDouble(), end);
                // Matches do not all begin in the same moment.
                for (var waited = Random.Shared.NextDouble() * TimeSpan.FromSeconds(turn); ; waited += poll)
                {
                    Take(await Call($"Velmor/Update?lastExecutedMessage={confirmed}"));
                    // Waiting starts again at zero as long as others play. With a turn of 5
                    // seconds, the polls of the own turn see 1.5, 3, 4.5 and 6, and the fourth one
                    // ends it.
                    if (table.Factions[atTurn] != faction)
                        waited = TimeSpan.Zero;
                    else if (waited.TotalSeconds >= turn)
                    {
                        await Send(new EndTurnMessage(null!) { faction = faction, timeLeft = 3000 });
                        // The device moves on by itself after its own message, while Take does so
                        // for those that arrive from the server.
                        atTurn = (atTurn + 1) % table.Factions.Count;
                        Turns++;
                    }
                    await Task.Delay(poll, end);
                }
            }
            catch (OperationCanceledException)
            {
                server.Dispose();
            }
        }

        /// <summary>
        /// Numbers the message before it is serialized, since the server gets the number inside the
        /// text. The answer can bring messages of others, just as a poll does, and goes the same
        /// way.
        /// </summary>
        async Task Send(Message message)
        {
            message.SetCounter(counter++);
            var batch = new Velmor.Multiplayer.Data.Action(GameSerializer.JsonMessageSerializer(message)) { RoomId = table.Id };
            Take(await Call("Velmor/Action", GameSerializer.Serialize(batch)));
        }

        /// <summary>
        /// Takes the messages of a reply in order. The piece before the first tag is no message and
        /// is skipped, so an empty reply changes nothing.
        /// </summary>
        void Take(string reply)
        {
            // Read as a real device does it, the replies would cost more than the server.
            foreach (var text in reply.Split("<string>").Skip(1))
            {
                var number = int.Parse(Counter().Match(text).Groups[1].Value, CultureInfo.InvariantCulture);
                // Skips what is known already and what comes after a gap. With confirmed at 4, the
                // numbers 4, 5, 6, 8 bring it to 6; the next poll names 6 and so asks again for
                // what follows.
                if (number != confirmed + 1)
                    continue;
                confirmed++;
                if (text.Contains("EndTurnMessage"))
                    atTurn = (atTurn + 1) % table.Factions.Count;
            }
        }

        /// <summary>
        /// Gives the body of a reply with status 200. Another status is counted and becomes an
        /// empty text, which Take reads as no messages; a broken connection throws instead.
        /// </summary>
        async Task<string> Call(string address, string? body = null)
        {
            var watch = Stopwatch.GetTimestamp();
            var (status, text) = await server.Call(Routes.GameBase + address, body);
            // Asked after the call, so one that began before the measuring and ended within it
            // counts with its full time. Refused calls count as answers, too.
            if (isMeasuring)
                Answers.Add(Stopwatch.GetElapsedTime(watch).TotalMilliseconds);
            if (status == 200)
                return text;
            Refused++;
            return "";
        }

        [GeneratedRegex("\"counter\":(\\d+)")]
        private static partial Regex Counter();
    }
}
