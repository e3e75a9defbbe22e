/*
 * Fetches rankings for a game or one of its variants: a page of players with established or
 * provisional ratings, or the standing of one user. Both endpoints use the public token, put their
 * arguments into the URL and read the reply through the shared ApiRank. Each then copies the
 * values into its own public record.
 */
using System.Globalization;

namespace PentrixNet.Network.RestApi;

/// <summary>Whether a player has played enough for his rating to count.</summary>
public enum RankingType { established, provisional }

/// <summary>A player among those of a game or one of its variants.</summary>
public sealed record FetchGameRank(int Id, string? Name, int NbGames, int Karma, int Score, int Rank);

/// <summary>
/// Lists its numbers in another order than FetchGameRank, with Rank ahead of Karma and Score. As
/// they are all ints, swapped arguments would still compile. Ranking stays the services' text and
/// is not turned into a RankingType.
/// </summary>
public sealed record FetchRank(int Id, string? Name, int NbGames, int Rank, int Karma, int Score, string? Ranking);

/// <summary>
/// Serves both replies. A number missing from the reply reads as 0, not as -1 like in ApiScore.
/// </summary>
sealed class ApiRank
{
    public int id, nbgames, karma, score, rank;
    public string? name, ranking;
}

public sealed class FetchGameRankEndpoint : EndpointWithPaginatedResponse<FetchGameRank>
{
    sealed class Reply
    {
        public Data? data;
        public sealed class Data
        {
            public int total;
            public Links? _links;
            public ApiRank[]? ranks;
        }
    }

    public FetchGameRankEndpoint(string? gameVariant, RankingType rankingType, int offset = 0, int limit = 20, OAuthGate? oauthGate = null)
        : base(oauthGate, mustUsePrivateScope: false)
    {
        if (string.IsNullOrEmpty(gameVariant)) throw new ArgumentException("'gameVariant' argument cannot be null or empty");
        DebugModuleName += ".Game.FetchRank";
        // The rating type is written by its member name, so renaming one changes the path. Variant
        // "chess" with the defaults gives /main/v1/game/chess/rank/established?offset=0&limit=20
        // for established.
        _URL = string.Create(CultureInfo.InvariantCulture, $"/main/v1/game/{gameVariant}/rank/{rankingType}?offset={offset}&limit={limit}");
    }

    /// <summary>
    /// A reply without "data" gives null and not an empty page.
    /// </summary>
    protected override void ProcessResponse(Action<PaginatedResult<FetchGameRank>?, WebError?>? onCompletion) =>
        Complete<Reply>(onCompletion, reply => reply.data is { } data ? Page(data.total, ApiText.List(data.ranks, Read), data._links) : null);

    static FetchGameRank Read(ApiRank rank) => new(rank.id, rank.name, rank.nbgames, rank.karma, rank.score, rank.rank);
}

public sealed class FetchRankEndpoint : Endpoint<FetchRank>
{
    sealed class Reply
    {
        public Data? data;
        public sealed class Data { public ApiRank? user; }
    }

    public FetchRankEndpoint(int user, string? gameNameOrVariant, OAuthGate? oauthGate = null) : base(false, oauthGate)
    {
        if (string.IsNullOrEmpty(gameNameOrVariant)) throw new ArgumentException("'gameNameOrVariant' argument cannot be null or empty");
        DebugModuleName += ".User.FetchRank";
        // User 42 and "chess" give /main/v1/user/42/rank/chess.
        _URL = string.Create(CultureInfo.InvariantCulture, $"/main/v1/user/{user}/rank/{gameNameOrVariant}");
    }

    /// <summary>
    /// The single rank arrives under "user". If that or "data" is missing, the result is null and
    /// not a record full of zeros.
    /// </summary>
    protected override void ProcessResponse(Action<FetchRank?, WebError?>? onCompletion) => Complete<Reply>(onCompletion, reply => reply.data?.user is { } rank
        ? new FetchRank(rank.id, rank.name, rank.nbgames, rank.rank, rank.karma, rank.score, rank.ranking) : null);
}
