namespace Velmor.Server;

/// <summary>Answers a call that needs no signed-in player, or finds out by itself who calls.</summary>
public delegate ServerReply OpenAnswer(ServerRequest request);

/// <summary>Answers a player, who is the one of the token; ids in bodies and addresses are only compared with his.</summary>
public delegate ServerReply PlayerAnswer(Session player, ServerRequest request);

/// <summary>Which function answers which call. Each service enters its own when the server is made.</summary>
public sealed class Routes
{
    public const string GameBase = "/game/api/";

    internal abstract record Route;
    internal sealed record OpenRoute(OpenAnswer Answer) : Route;
    internal sealed record SlowRoute(OpenAnswer Answer) : Route;
    internal sealed record PlayerRoute(PlayerAnswer Answer) : Route;

    readonly Dictionary<(string, string), Route> routes = [];
    readonly List<(string Start, Route Route)> families = [];

    /// <summary>A call of the game server, by the path after its base: "Lobby/JoinLobby".</summary>
    public void Player(string verb, string path, PlayerAnswer answer) => routes.Add((verb, GameBase + path), new PlayerRoute(answer));

    /// <summary>A call that anybody may make, by its whole path.</summary>
    public void Open(string verb, string path, OpenAnswer answer) => routes.Add((verb, path), new OpenRoute(answer));

    /// <summary>All calls whose path begins so and that are not entered by themselves.</summary>
    public void Family(string start, OpenAnswer answer) => families.Add((start, new OpenRoute(answer)));

    /// <summary>
    /// The same for one that computes for long, such as a password's hash. It runs beside all others, so it reaches the
    /// server's state only inside <see cref="ServerCore.Alone{T}"/>.
    /// </summary>
    public void Slow(string verb, string path, OpenAnswer answer) => routes.Add((verb, path), new SlowRoute(answer));

    internal Route? Find(string verb, string path) =>
        routes.GetValueOrDefault((verb, path.Replace("%2F", "/", StringComparison.OrdinalIgnoreCase)))
        ?? families.Find(family => path.StartsWith(family.Start, StringComparison.Ordinal)).Route;
}
