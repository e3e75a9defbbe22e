namespace PentrixNet.Network.RestApi;

/// <summary>What a search tells about an account.</summary>
public sealed class UserSearchResult(int userId, string? loginName, string? avatar, List<string>? features,
    List<UserSearchResult.BoardGame>? boardGames, List<UserSearchResult.OnlineGame>? onlineGames)
{
    public sealed record BoardGame(string? code, string? name, DateTime? registeredDate);
    public sealed record OnlineGame(string? game, int nbGames, int karma, float rankScore, int rank, DateTime? lastGame, string? variant);

    internal UserSearchResult(ApiUser entry) : this(entry.user_id, entry.login_name, entry.avatar, entry.features?.ToList(),
        entry.boardgames == null ? null : [.. ApiText.List(entry.boardgames, Read)],
        entry.onlinegames == null ? null : [.. ApiText.List(entry.onlinegames, Read)]) { }

    static BoardGame Read(ApiBoardGame game) => new(game.code, game.name, ApiText.Date(game.registered_date));
    static OnlineGame Read(ApiOnlineGame game) =>
        new(game.game, game.nbgames, game.karma, game.rankscore, game.rank, ApiText.Date(game.lastgame), game.variant);

    public int UserId => userId;
    public string? LoginName => loginName;
    /// <summary>The picture's address.</summary>
    public string? Avatar => avatar;
    public List<string>? Features => features;
    public List<BoardGame>? Boardgames => boardGames;
    public List<OnlineGame>? Onlinegames => onlineGames;
}
