using System.Text.Json;
using Velmor.Multiplayer;

namespace Velmor.Server;

/// <summary>
/// All services behind one function. It has no sockets, threads and clock of its own: the door calls it, or a test does.
/// </summary>
public sealed class ServerCore
{
    /// <summary>A device makes two.</summary>
    const int CallsPerSecond = 40;

    readonly PlayerLimit callsOfPlayer;
    readonly RateLimit<string> callsOfSender;
    readonly Lock gate = new(), storing = new();
    readonly Routes routes = new();
    readonly IService[] services;
    int calls;
    DateTimeOffset nextWriting, nextWarning;

    public ServerCore(ServerSettings settings, TimeProvider clock, IStore store, Action<string>? log = null)
    {
        Log = log ?? (_ => { });
        Settings = settings;
        Clock = Calendar = clock;
        Documents = new Documents(store);
        Sessions = new Sessions(Documents, clock);
        callsOfPlayer = new PlayerLimit(CallsPerSecond, 2 * CallsPerSecond, clock);
        // Behind one address there may be a whole household.
        callsOfSender = new RateLimit<string>(5 * CallsPerSecond, 10 * CallsPerSecond, clock);
        routes.Open("GET", "/settings", _ => ServerReply.JsonText(JsonSerializer.Serialize(AddressBook)));
        services =
        [
            new Streams(this),
            Accounts = new AccountService(this),
            Rooms = new RoomService(this),
            Matches = new MatchService(this),
            Kit = new KitService(this),
        ];
        foreach (var service in services)
            service.Register(routes);
    }

    public ServerSettings Settings { get; }
    public TimeProvider Clock { get; }
    /// <summary>For dates that devices compare with their own: the clock may be behind it.</summary>
    public TimeProvider Calendar { get; init; }
    /// <summary>Links in mails begin so. With other machines let in, it is one that they can open.</summary>
    public string Address { get; set; } = "http://127.0.0.1:5080";
    public Documents Documents { get; }
    public Sessions Sessions { get; }
    public Faults Faults { get; } = new();

    public AccountService Accounts { get; }
    public RoomService Rooms { get; }
    public MatchService Matches { get; }
    public KitService Kit { get; }

    /// <summary>Takes the lines of the console: "mails", warnings, errors. Secrets never go here.</summary>
    public Action<string> Log { get; set; }

    /// <summary>What a game has to know. These secrets are none here: every copy of the game has them.</summary>
    AddressBook AddressBook => new()
    {
        KitClientId = Settings.KitClientId,
        KitClientSecret = Settings.KitClientSecret,
        KitPinnedKeys = Settings.Certificate == null ? null : [OwnCertificate.PinOf(Settings.Certificate)],
        TelemetryKey = Settings.TelemetryKey,
    };

    /// <summary>Answers one call. It never throws, and what the call changed is stored when the answer is given.</summary>
    public ServerReply Handle(ServerRequest request)
    {
        try
        {
            if (Faults.DropEvery > 0 && Interlocked.Increment(ref calls) % Faults.DropEvery == 0)
                return ServerReply.Refusal("Dropped on purpose.", 503);
            return routes.Find(request.Verb, request.Path) switch
            {
                Routes.PlayerRoute route => Alone(() => AnswerPlayer(route.Answer, request)),
                Routes.OpenRoute route => Alone(() => MayCall(request) ? route.Answer(request) : TooMany),
                Routes.SlowRoute route => callsOfSender.Allows(request.Sender) ? route.Answer(request) : TooMany,
                _ => new ServerReply(404, ServerReply.TextType, []),
            };
        }
        catch (UnreadableRequestException e)
        {
            return ServerReply.Refusal(e.Message);
        }
        catch (Exception e)
        {
            Log($"{request.Verb} {request.Path} failed: {e}");
            return ServerReply.Refusal("The server failed at this call.", 500);
        }
    }

    /// <summary>Whether the call computes for long beside the others, so that nobody has to wait for it.</summary>
    public bool TakesLong(ServerRequest request) => routes.Find(request.Verb, request.Path) is Routes.SlowRoute;

    public bool IsAnybodyHere => Alone(() => Sessions.All.Any());

    /// <summary>Once a second: silent players, clocks. It never throws.</summary>
    public void Tick()
    {
        foreach (var service in services)
            try
            {
                Alone(() =>
                {
                    service.Tick();
                    return true;
                });
                while (Alone(service.GoOnTicking))
                    // Without it this thread would often be the next one, too.
                    Thread.Sleep(1);
            }
            catch (Exception e)
            {
                Log($"{service.GetType().Name} failed: {e}");
            }
    }

    /// <summary>
    /// Works on the server's state while nobody else does, and stores what it changed. Within such work it can be called
    /// again; then all is stored at the end.
    /// </summary>
    public T Alone<T>(Func<T> work)
    {
        if (gate.IsHeldByCurrentThread)
            return work();
        try
        {
            return AloneUnstored(work);
        }
        finally
        {
            Store();
        }
    }

    /// <summary>
    /// The same for somebody who calls <see cref="Store"/> himself, before anybody learns what the work has brought.
    /// </summary>
    internal T AloneUnstored<T>(Func<T> work)
    {
        lock (gate)
        {
            try
            {
                return work();
            }
            finally
            {
                Documents.Finish();
            }
        }
    }

    /// <summary>
    /// When it returns, all work that was done before is on disk. With a full disk the server goes on in memory, and says so
    /// until the disk takes everything again.
    /// </summary>
    internal void Store()
    {
        lock (storing)
        {
            var now = Clock.GetUtcNow();
            if (now < nextWriting)
                return;
            try
            {
                Documents.Commit();
                nextWriting = default;
            }
            catch (Exception e)
            {
                nextWriting = now.AddSeconds(1);
                if (now < nextWarning)
                    return;
                nextWarning = now.AddMinutes(1);
                Log($"Nothing can be stored. If the server ends now, the latest steps are lost: {e.Message}");
            }
        }
    }

    /// <summary>The server ends, and does not wait until it would try again.</summary>
    internal void StoreAtEnd()
    {
        lock (storing)
            nextWriting = nextWarning = default;
        Store();
    }

    ServerReply AnswerPlayer(PlayerAnswer answer, ServerRequest request)
    {
        if (Sessions.Caller(request, out var problem) is not { } player)
            return callsOfSender.Allows(request.Sender) ? ServerReply.Refusal((int)problem, 401) : TooMany;
        return callsOfPlayer.Allows(player) ? answer(player, request) : TooMany;
    }

    bool MayCall(ServerRequest request) =>
        Sessions.AccountOf(Sessions.BearerOf(request), out _) is { } id ? callsOfPlayer.Allows(id, request.Sender) : callsOfSender.Allows(request.Sender);

    static ServerReply TooMany => ServerReply.Refusal("Too many calls.", 429);
}
