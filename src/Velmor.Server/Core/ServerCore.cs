namespace Velmor.Server;

/// <summary>
/// All services behind one function. It has no sockets, threads and clock of its own: the door calls it, or a test does.
/// </summary>
public sealed class ServerCore
{
    readonly Lock gate = new();
    readonly Routes routes = new();
    readonly IService[] services;
    int calls;

    public ServerCore(ServerSettings settings, TimeProvider clock, IStore store)
    {
        Settings = settings;
        Clock = clock;
        Documents = new Documents(store);
        Sessions = new Sessions(Documents, clock);
        services = [new Streams(this), Accounts = new AccountService(this), Rooms = new RoomService(this), Matches = new MatchService(this), Kit = new KitService(this)];
        foreach (var service in services)
            service.Register(routes);
    }

    public ServerSettings Settings { get; }
    public TimeProvider Clock { get; }
    public Documents Documents { get; }
    public Sessions Sessions { get; }
    public Faults Faults { get; } = new();

    public AccountService Accounts { get; }
    public RoomService Rooms { get; }
    public MatchService Matches { get; }
    public KitService Kit { get; }

    /// <summary>Takes the lines of the console: "mails", warnings, errors. Secrets never go here.</summary>
    public Action<string> Log { get; set; } = _ => { };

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
                Routes.OpenRoute route => Alone(() => route.Answer(request)),
                Routes.SlowRoute route => route.Answer(request),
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

    /// <summary>Once a second: silent players, clocks.</summary>
    public void Tick()
    {
        foreach (var service in services)
            Alone(() =>
            {
                service.Tick();
                return true;
            });
    }

    /// <summary>Works on the server's state while nobody else does, and stores what it changed.</summary>
    public T Alone<T>(Func<T> work)
    {
        lock (gate)
        {
            var result = work();
            Documents.Commit();
            return result;
        }
    }

    ServerReply AnswerPlayer(PlayerAnswer answer, ServerRequest request) =>
        Sessions.Caller(request, out var problem) is { } player ? answer(player, request) : ServerReply.Refusal((int)problem, 401);
}
