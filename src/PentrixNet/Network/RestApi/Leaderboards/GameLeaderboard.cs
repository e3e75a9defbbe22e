/*
 * Fetches one page of a game's leaderboard for a given period, using the public token. The
 * constructor checks the two names and puts the whole request into the URL. ProcessResponse turns
 * the reply's rows into players and returns a page that also carries a GameLeaderboard record with
 * the same players. Further pages are reached through the fetchers made from the reply's links.
 */
using System.Globalization;
using PentrixNet.Utils.Extensions;

namespace PentrixNet.Network.RestApi;

/// <summary>One page of a game's leaderboard.</summary>
public sealed record GameLeaderboard(string? Id, string? Game, Period Period, GameLeaderboard.Player[] Players)
{
    /// <param name="Avatar">the picture's address</param>
    public sealed record Player(int Rank, int Id, int Score, string? Context, string? Name, string? Avatar, DateTime? When);

    /// <summary>The order of the players plays no part.</summary>
    public bool Equals(GameLeaderboard? other) =>
        other != null && (Id, Game, Period) == (other.Id, other.Game, other.Period) && !Players.Diff(other.Players).Any();
    /// <summary>
    /// Players is left out: Equals ignores its order, and equal boards must hash alike even when
    /// they hold different arrays.
    /// </summary>
    public override int GetHashCode() => (Id, Game, Period).GetHashCode();
}

public sealed class LeaderboardRequestGivenGameEndpoint : EndpointWithPaginatedResponse<GameLeaderboard.Player>
{
    /// <summary>A page that also carries the whole leaderboard record.</summary>
    public sealed class GameLeaderboardPaginatedResult<T>(int totalElement, T[] elements,
        PageFetcher<T>? next, PageFetcher<T>? prev, PageFetcher<T>? first, PageFetcher<T>? last, GameLeaderboard leaderboard)
        : PaginatedResult<T>(totalElement, elements, next, prev, first, last)
    {
        /// <summary>
        /// The completion is typed as PaginatedResult, so a caller must cast the page to
        /// GameLeaderboardPaginatedResult to reach this.
        /// </summary>
        public GameLeaderboard GameLeaderboard => leaderboard;
    }

    sealed class Reply
    {
        public Data? data;
        public sealed class Data { public Leaderboard? leaderboard; }

        /// <summary>
        /// Total and links sit inside the leaderboard object, one level deeper than in the buddy
        /// lists.
        /// </summary>
        public sealed class Leaderboard
        {
            public Links? _links;
            public int total;
            public string? id, game, period;
            public Player[]? players;
        }

        public sealed class Player
        {
            public int rank, id, score;
            public string? context, name, avatar, when;
        }
    }

    public LeaderboardRequestGivenGameEndpoint(string? game, string? leaderboard, Period period, int offset = 0, int limit = 20, OAuthGate? oauthGate = null)
        : base(oauthGate, mustUsePrivateScope: false)
    {
        if (string.IsNullOrEmpty(game)) throw new ArgumentException("'game' argument cannot be null or empty");
        if (string.IsNullOrEmpty(leaderboard)) throw new ArgumentException("'leaderboard' argument cannot be null or empty");
        // Offset and limit are sent as given, even when zero or negative, whereas the buddy lists
        // drop such values. With the defaults, game "chess", board "main" and week, the path is
        // /main/v1/game/chess/leaderboards/main/week?offset=0&limit=20.
        _URL = string.Create(CultureInfo.InvariantCulture, $"/main/v1/game/{game}/leaderboards/{leaderboard}/{period}?offset={offset}&limit={limit}");
    }

    protected override void ProcessResponse(Action<PaginatedResult<GameLeaderboard.Player>?, WebError?>? onCompletion) => Complete<Reply>(onCompletion, reply =>
    {
        // Gives null when there is no leaderboard or its period matches no member of Period, as
        // the record cannot hold a missing period.
        if (reply.data?.leaderboard is not { } page || ApiText.Name<Period>(page.period) is not { } period) return null;
        GameLeaderboard.Player[] players = ApiText.List(page.players, player =>
            new GameLeaderboard.Player(player.rank, player.id, player.score, player.context, player.name, player.avatar, ApiText.Date(player.when)));
        Links? links = page._links;
        // Built by hand and not through Page, since the result has to be the derived type; each
        // link therefore goes through LinkSetter here, as null when the reply has no links. The
        // spread copies the array, so the page and the record do not share one.
        return new GameLeaderboardPaginatedResult<GameLeaderboard.Player>(page.total, [.. players],
            LinkSetter(links?.next), LinkSetter(links?.prev), LinkSetter(links?.first), LinkSetter(links?.last), new(page.id, page.game, period, players));
    });
}
