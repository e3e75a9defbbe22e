using System.Globalization;
using PentrixNet.Utils;

namespace PentrixNet.Network.RestApi;

/// <summary>Gives awards to the signed-in user or takes them away.</summary>
public abstract class ChangeAwardsEndpoint : Endpoint
{
    private protected ChangeAwardsEndpoint(string method, Award[]? achievements, OAuthGate? oauthGate) : base(true, oauthGate)
    {
        DebugModuleName += ".User.Award";
        if (achievements == null) throw new ArgumentException("The \"achievements\" parameter (Achievements[] achievements) must not be null");
        if (achievements.Length == 0)
            throw new ArgumentException("The \"achievements\" parameter (Achievements[] achievements) must at least contain one item");
        (_URL, _HttpMethod) = ("/main/v1/user/me/awards", method);
        _Parameters = new() { ["achievements"] = Array.ConvertAll(achievements, Entry) };
    }

    static Dictionary<string, object?> Entry(Award award)
    {
        if (award.Id == -1 && string.IsNullOrEmpty(award.Tag))
            throw new ArgumentException("An instance of Achievement has neither an Id nor a Tag, and thus can not be used.");
        var entry = new Dictionary<string, object?> { ["achievement"] = award.Id != -1 ? award.Id : award.Tag };
        if (award.TableId != -1) entry["table_id"] = award.TableId;
        if (award.InfoId != -1) entry["info_id"] = award.InfoId;
        return entry;
    }
}

public sealed class AddAwardsEndpoint(Award[]? achievements, OAuthGate? oauthGate = null) : ChangeAwardsEndpoint("POST", achievements, oauthGate);

public sealed class RemoveAwardsEndpoint(Award[]? achievements, OAuthGate? oauthGate = null) : ChangeAwardsEndpoint("DELETE", achievements, oauthGate)
{
    protected override ApiResponseError? _ParseError() => Json.Read<ApiResponseRemoveAwardError>(_HTTPResponse!.Text);
}

/// <summary>Names the awards that could not be taken away.</summary>
public sealed class ApiResponseRemoveAwardError : ApiResponseError
{
    public sealed class Details
    {
        public string[]? not_owned_awards, invalid_awards;
    }

    public Details? error_details;
}

public sealed class GetAwardsEndpoint : EndpointWithPaginatedResponse<Award>
{
    sealed class Entry
    {
        public int id = -1, table_id = -1, info_id = -1;
        public string? tag, awarded_utc;
    }

    sealed class Reply
    {
        public Data? data;
        public sealed class Data
        {
            public int total;
            public Links? _links;
            public Entry[]? awards;
        }
    }

    public GetAwardsEndpoint(int userId, string? game = null, string? type = null,
        int category = -1, int offset = -1, int limit = -1, OAuthGate? oauthGate = null)
        : this(false, userId.ToString(CultureInfo.InvariantCulture), game, type, category, offset, limit, oauthGate) { }

    public GetAwardsEndpoint(string? game = null, string? type = null, int category = -1, int offset = -1, int limit = -1, OAuthGate? oauthGate = null)
        : this(true, "me", game, type, category, offset, limit, oauthGate) { }

    GetAwardsEndpoint(bool isPrivate, string who, string? game, string? type, int category, int offset, int limit, OAuthGate? oauthGate)
        : base(oauthGate, isPrivate)
    {
        DebugModuleName += ".User.Award";
        if (game == "" || type == "") throw new ArgumentException("\"game\" and \"type\" parameters can not be empty if specified");
        var query = new List<string>();
        if (game != null) query.Add("game=" + game);
        if (type != null) query.Add("type=" + type);
        foreach ((string name, int value) in new[] { ("category", category), ("offset", offset), ("limit", limit) })
            if (value >= 0) query.Add(name + "=" + value.ToString(CultureInfo.InvariantCulture));
        _URL = $"/main/v1/user/{who}/awards{(query.Count > 0 ? "?" : "")}{string.Join("&", query)}";
    }

    protected override void ProcessResponse(Action<PaginatedResult<Award>?, WebError?>? onCompletion) => Complete<Reply>(onCompletion, reply =>
        reply.data is { } data ? Page(data.total, ApiText.List(data.awards, Read), data._links) : null);

    static Award Read(Entry entry)
    {
        // A tag of digits, which no award may have, would otherwise hide the whole page.
        string? tag = entry.tag?.All(char.IsDigit) == true ? null : entry.tag;
        return new(entry.id, tag, entry.table_id, entry.info_id, ApiText.Date(entry.awarded_utc));
    }
}

/// <summary>Reads one achievement of a game.</summary>
public abstract class GetAchievementEndpoint : Endpoint<Achievement>
{
    sealed class Reply
    {
        public Data? data;
        public sealed class Data { public JsonAchievement? achievement; }
    }

    private protected GetAchievementEndpoint(string? game, string name, OAuthGate? oauthGate) : base(false, oauthGate)
    {
        if (string.IsNullOrEmpty(game)) throw new ArgumentException("'game' argument cannot be null or empty");
        if (name == "") throw new ArgumentException("'tag' argument cannot be null or empty");
        DebugModuleName += ".User.Achievement";
        _URL = $"/main/v1/game/{game}/achievement/{name}";
    }

    protected override void ProcessResponse(Action<Achievement?, WebError?>? onCompletion) =>
        Complete<Reply>(onCompletion, reply => reply.data?.achievement is { } achievement ? new Achievement(achievement) : null);
}

public sealed class GetAchievementByIdEndpoint(string? game, int id, OAuthGate? oauthGate = null)
    : GetAchievementEndpoint(game, id.ToString(CultureInfo.InvariantCulture), oauthGate);
public sealed class GetAchievementByTagEndpoint(string? game, string? tag, OAuthGate? oauthGate = null) : GetAchievementEndpoint(game, tag ?? "", oauthGate);

/// <summary>Reads the achievements of a game, all or by type and category.</summary>
public sealed class GetAchievementListEndpoint : EndpointWithPaginatedResponse<Achievement>
{
    sealed class Reply
    {
        public Data? data;
        public sealed class Data
        {
            public int total;
            public Links? _links;
            public JsonAchievement[]? achievements;
        }
    }

    public GetAchievementListEndpoint(string? game, int offset = 0, int limit = 20, OAuthGate? oauthGate = null) : this(game, "", offset, limit, oauthGate) { }

    public GetAchievementListEndpoint(int category, string? game, int offset = 0, int limit = 20, OAuthGate? oauthGate = null)
        : this(game, Of(category), offset, limit, oauthGate) { }

    public GetAchievementListEndpoint(string? game, AchievementType type, int offset = 0, int limit = 20, OAuthGate? oauthGate = null)
        : this(game, Of(type), offset, limit, oauthGate) { }

    public GetAchievementListEndpoint(int category, string? game, AchievementType type, int offset = 0, int limit = 20, OAuthGate? oauthGate = null)
        : this(game, Of(type) + Of(category), offset, limit, oauthGate) { }

    GetAchievementListEndpoint(string? game, string filter, int offset, int limit, OAuthGate? oauthGate) : base(oauthGate, mustUsePrivateScope: false)
    {
        if (string.IsNullOrEmpty(game)) throw new ArgumentException("'game' parameter cannot be null or empty");
        DebugModuleName += ".User.Achievement";
        _URL = string.Create(CultureInfo.InvariantCulture, $"/main/v1/game/{game}/achievements?{filter}offset={offset}&limit={limit}");
    }

    static string Of(int category) => string.Create(CultureInfo.InvariantCulture, $"category={category}&");

    static string Of(AchievementType type) =>
        type != AchievementType.Null ? $"type={type.ToString().ToLowerInvariant()}&" : throw new ArgumentException("'type' parameter value cannot be 'Null'");

    protected override void ProcessResponse(Action<PaginatedResult<Achievement>?, WebError?>? onCompletion) => Complete<Reply>(onCompletion, reply =>
        reply.data is { } data ? Page(data.total, ApiText.List(data.achievements, entry => new Achievement(entry)), data._links) : null);
}
