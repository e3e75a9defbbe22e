/*
 * Fetches the games that the signed-in user has played lately, or the opponents met in them,
 * optionally narrowed to one game, one status or both. The public constructors hand a path from
 * RecentPath to a private one, so the filters live entirely in the URL. A reply is read into
 * private classes shaped like the JSON, and Read then maps these to the public records. RecentGame
 * and RecentOpponent replace the generated equality, which would compare their arrays by
 * reference.
 */
using PentrixNet.Utils.Extensions;

namespace PentrixNet.Network.RestApi;

/// <summary>
/// The member names go into the query as they stand, so renaming one changes the request. Status
/// texts in replies are turned into this type through ApiText.Name.
/// </summary>
public enum GameStatus { reserved, ended, disconnected, proposed, scheduled }

/// <summary>A game that the signed-in user has played lately. Its date is as the services write it.</summary>
public sealed record RecentGame(string? TableId, string? Date, string? Game, string? Options,
    GameStatus? Status, string? Variant, int Score, RecentGame.OtherPlayer[]? OtherPlayers)
{
    public sealed record OtherPlayer(int Id, string? LoginName, string? Avatar, int Score);

    /// <summary>The order of the others plays no part.</summary>
    public bool Equals(RecentGame? other) => other != null && Members == other.Members
        && OtherPlayers == null == (other.OtherPlayers == null) && !(OtherPlayers ?? []).Diff(other.OtherPlayers ?? []).Any();

    /// <summary>
    /// Leaves out OtherPlayers, as Equals ignores their order and a hash of the array would follow
    /// its reference. Equal records still have equal hashes, because Equals requires equal Members;
    /// records that differ only in their players merely collide.
    /// </summary>
    public override int GetHashCode() => Members.GetHashCode();
    (string?, string?, string?, string?, GameStatus?, string?, int) Members => (TableId, Date, Game, Options, Status, Variant, Score);
}

/// <summary>Somebody against whom the signed-in user has played lately.</summary>
public sealed record RecentOpponent(int Id, string? LoginName, string? Avatar, string? LastGameDate, RecentOpponent.Game[] Games)
{
    public sealed record Game(string? TableId, string? GameName, string? Date, GameStatus? Status, int OtherScore, int Score);

    /// <summary>The order of the games plays no part.</summary>
    public bool Equals(RecentOpponent? other) => other != null && Members == other.Members && !Games.Diff(other.Games).Any();
    /// <summary>
    /// Games stays out of the hash for the same reason as OtherPlayers in RecentGame: two equal
    /// opponents may hold different arrays in a different order.
    /// </summary>
    public override int GetHashCode() => Members.GetHashCode();
    (int, string?, string?, string?) Members => (Id, LoginName, Avatar, LastGameDate);
}

/// <summary>
/// Builds the paths for both endpoints, so that they treat the filters alike.
/// </summary>
static class RecentPath
{
    /// <summary>
    /// A null game or status means no filter, but an empty game throws. "lastgames" with game
    /// "chess" and status ended gives /main/v1/user/me/lastgames/chess?status=ended; with two nulls
    /// it gives /main/v1/user/me/lastgames.
    /// </summary>
    internal static string Of(string list, string? game, GameStatus? status) =>
        "/main/v1/user/me/" + list + (game == null ? "" : "/" + Checked(game)) + (status == null ? "" : "?status=" + status);

    /// <summary>For the forms that name a game.</summary>
    internal static string Checked(string? game) =>
        !string.IsNullOrEmpty(game) ? game : throw new ArgumentException("'game' parameter cannot be null or empty");
}

public sealed class RecentGamesEndpoint : Endpoint<RecentGame[]>
{
    /// <summary>
    /// Fields carry the names of the JSON keys, so they do not follow C# naming. The status stays
    /// text here and becomes a GameStatus in Read.
    /// </summary>
    sealed class Reply
    {
        public Data? data;
        public sealed class Data { public Entry[]? games; }

        public sealed class Entry
        {
            public string? table_id, date, game, options, status, variant;
            public int score;
            public Player[]? other_players;
        }

        public sealed class Player
        {
            public int id, score;
            public string? login_name, avatar;
        }
    }

    public RecentGamesEndpoint(OAuthGate? oauthGate = null) : this(oauthGate, RecentPath.Of("lastgames", null, null)) { }
    /// <summary>
    /// Checked has to run before Of, which takes null for "no filter": without it, a null game
    /// would quietly ask for the games of all kinds instead of throwing.
    /// </summary>
    public RecentGamesEndpoint(string? game, OAuthGate? oauthGate = null) : this(oauthGate, RecentPath.Of("lastgames", RecentPath.Checked(game), null)) { }
    public RecentGamesEndpoint(GameStatus gameStatus, OAuthGate? oauthGate = null) : this(oauthGate, RecentPath.Of("lastgames", null, gameStatus)) { }
    public RecentGamesEndpoint(string? game, GameStatus gameStatus, OAuthGate? oauthGate = null)
        : this(oauthGate, RecentPath.Of("lastgames", RecentPath.Checked(game), gameStatus)) { }

    /// <summary>
    /// Takes the gate before the path, which keeps its signature apart from the public constructor
    /// with a game and a gate. Swapping the two would make them clash.
    /// </summary>
    RecentGamesEndpoint(OAuthGate? oauthGate, string path) : base(true, oauthGate)
    {
        DebugModuleName += ".User.RecentGames";
        _URL = path;
    }

    /// <summary>
    /// A reply without "data" gives null, which is not the same as a user with no recent games.
    /// </summary>
    protected override void ProcessResponse(Action<RecentGame[]?, WebError?>? onCompletion) =>
        Complete<Reply>(onCompletion, reply => reply.data is { } data ? ApiText.List(data.games, Read) : null);

    static RecentGame Read(Reply.Entry entry)
    {
        // A missing list stays null instead of becoming empty, because RecentGame.Equals tells the
        // two apart.
        RecentGame.OtherPlayer[]? others = entry.other_players == null
            ? null
            : ApiText.List(entry.other_players, player => new RecentGame.OtherPlayer(player.id, player.login_name, player.avatar, player.score));
        return new(entry.table_id, entry.date, entry.game, entry.options, ApiText.Name<GameStatus>(entry.status), entry.variant, entry.score, others);
    }
}

public sealed class RecentOpponentsEndpoint : Endpoint<RecentOpponent[]>
{
    /// <summary>
    /// The same nesting as for recent games, but the entries are people, each with the games played
    /// against them.
    /// </summary>
    sealed class Reply
    {
        public Data? data;
        public sealed class Data { public Entry[]? opponents; }

        public sealed class Entry
        {
            public int id;
            public string? login_name, avatar, last_game_date;
            public Game[]? games;
        }

        public sealed class Game
        {
            public string? table_id, game, date, status;
            public int other_score, score;
        }
    }

    public RecentOpponentsEndpoint(OAuthGate? oauthGate = null) : this(oauthGate, RecentPath.Of("lastopponents", null, null)) { }
    /// <summary>
    /// As for recent games, a null game must throw here and not pass as a missing filter.
    /// </summary>
    public RecentOpponentsEndpoint(string? game, OAuthGate? oauthGate = null)
        : this(oauthGate, RecentPath.Of("lastopponents", RecentPath.Checked(game), null)) { }
    public RecentOpponentsEndpoint(GameStatus gameStatus, OAuthGate? oauthGate = null) : this(oauthGate, RecentPath.Of("lastopponents", null, gameStatus)) { }
    public RecentOpponentsEndpoint(string? game, GameStatus gameStatus, OAuthGate? oauthGate = null)
        : this(oauthGate, RecentPath.Of("lastopponents", RecentPath.Checked(game), gameStatus)) { }

    /// <summary>
    /// The gate comes first for the same reason as in RecentGamesEndpoint: the order tells this
    /// constructor from the public one with a game.
    /// </summary>
    RecentOpponentsEndpoint(OAuthGate? oauthGate, string path) : base(true, oauthGate)
    {
        DebugModuleName += ".User.RecentOpponents";
        _URL = path;
    }

    protected override void ProcessResponse(Action<RecentOpponent[]?, WebError?>? onCompletion) =>
        Complete<Reply>(onCompletion, reply => reply.data is { } data ? ApiText.List(data.opponents, Read) : null);

    /// <summary>
    /// The games are mapped without a separate null case, unlike the players of a recent game,
    /// because Games is declared non-null and Equals calls Diff on it unchecked. The reply's "game"
    /// becomes GameName.
    /// </summary>
    static RecentOpponent Read(Reply.Entry entry) => new(entry.id, entry.login_name, entry.avatar, entry.last_game_date, ApiText.List(entry.games, game =>
        new RecentOpponent.Game(game.table_id, game.game, game.date, ApiText.Name<GameStatus>(game.status), game.other_score, game.score)));
}
