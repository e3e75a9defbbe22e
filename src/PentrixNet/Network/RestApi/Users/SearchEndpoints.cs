/*
 * Finds users by email, id, partner account or login, a page at a time. Each constructor checks
 * its arguments, throws ArgumentException for bad ones, and otherwise sets _URL to /main/v1/users
 * with its search key and the common tail from Rest. Once Execute has brought a reply,
 * ProcessResponse wraps the users, the total and the links to other pages in a PaginatedResult.
 * Fetching another page goes through the same endpoint object, whose request and response are
 * cleared first.
 */
using System.Globalization;
using System.Net;
using PentrixNet.Utils;

namespace PentrixNet.Network.RestApi;

/// <summary>Looks for users. A search needs nobody to be signed in.</summary>
public abstract class UserSearchEndpoint : EndpointWithPaginatedResponse<UserSearchResult>
{
    sealed class Reply
    {
        public Data? data;
        public sealed class Data
        {
            public int total;
            public Links? _links;
            public ApiUser[]? users;
        }
    }

    private protected UserSearchEndpoint(OAuthGate? oauthGate) : base(oauthGate, mustUsePrivateScope: false) => DebugModuleName += ".User.Search";

    /// <summary>
    /// No data means a failure, while data without users is an empty page that still has its total.
    /// Missing links leave the page fetchers null.
    /// </summary>
    protected override void ProcessResponse(Action<PaginatedResult<UserSearchResult>?, WebError?>? onCompletion) => Complete<Reply>(onCompletion, reply =>
        reply.data is { } data ? Page(data.total, ApiText.List(data.users, user => new UserSearchResult(user)), data._links) : null);

    /// <summary>
    /// Makes a value fit for a query: a space becomes + and @ becomes %40.
    /// </summary>
    private protected static string Escape(string value) => WebUtility.UrlEncode(value);

    /// <summary>
    /// Starts with &amp;, so the address must have its first query parameter already. The avatar is
    /// asked for in every search, and an offset or limit below 1 is left out: with no other extras,
    /// offset 20 and limit 0 give &amp;extras=avatar&amp;offset=20.
    /// </summary>
    private protected static string Rest(Extras extras, int offset = 0, int limit = 0)
    {
        string words = ExtrasText.Of(extras, Extras.Boardgames, Extras.Onlinegames, Extras.Features);
        string text = "&extras=avatar" + (words == "" ? "" : "," + words);
        if (offset >= 1) text += string.Create(CultureInfo.InvariantCulture, $"&offset={offset}");
        if (limit >= 1) text += string.Create(CultureInfo.InvariantCulture, $"&limit={limit}");
        return text;
    }
}

public sealed class SearchByEmailEndpoint : UserSearchEndpoint
{
    public SearchByEmailEndpoint(string? email, Extras extras = Extras.None, OAuthGate? oauthGate = null) : base(oauthGate)
    {
        if (!EmailFormatValidator.IsValidEmail(email))
            throw new ArgumentException("'email' parameter cannot be null or empty, and it must have a valid email format");
        _URL = "/main/v1/users?email=" + Escape(email!) + Rest(extras);
    }
}

public sealed class SearchByIdEndpoint : UserSearchEndpoint
{
    public SearchByIdEndpoint(int[]? ids, Extras extras = Extras.None, int offset = -1, int limit = -1, OAuthGate? oauthGate = null) : base(oauthGate)
    {
        if (ids is not { Length: > 0 }) throw new ArgumentException("'ids' parameter cannot be null or empty");
        // Ids 3 and 7 give ids=3,7; the invariant culture keeps the sign of a number the same on
        // any machine.
        _URL = "/main/v1/users?ids=" + string.Join(",", ids.Select(id => id.ToString(CultureInfo.InvariantCulture))) + Rest(extras, offset, limit);
    }
}

public sealed class SearchByPartnerEndpoint : UserSearchEndpoint
{
    public SearchByPartnerEndpoint(int partnerId, string? partnerUser, Extras extras = Extras.None, OAuthGate? oauthGate = null) : base(oauthGate)
    {
        if (string.IsNullOrEmpty(partnerUser)) throw new ArgumentException("'partnerUser' cannot be null or empty");
        _URL = string.Create(CultureInfo.InvariantCulture, $"/main/v1/users?partner={partnerId}&partner_user={Escape(partnerUser)}{Rest(extras)}");
    }
}

/// <summary>Its messages are for the player, so they are the game's own texts.</summary>
public abstract class BaseSearchByLoginEndpoint : UserSearchEndpoint
{
    private protected BaseSearchByLoginEndpoint(OAuthGate? oauthGate) : base(oauthGate) { }

    private protected void Search(string escapedLogins, Extras extras, int offset, int limit) =>
        _URL = "/main/v1/users?login=" + escapedLogins + Rest(extras, offset, limit);

    private protected static ArgumentException EmptyList() =>
        Refusal("EmptyLoginArrayException", "Logins array cannot be null and must at least contain one item.");

    private protected static void CheckLogins(IReadOnlyCollection<string?> logins, int shortest)
    {
        // This test must come first, because the next one reads the length of each login.
        if (logins.Any(string.IsNullOrEmpty)) throw Refusal("NullOrEmptyLoginException", "A login cannot be null or empty.");
        if (logins.Any(login => login!.Length < shortest)) throw Refusal("LoginToShortException", "A login must be {0} characters long minimum.", shortest);
    }

    /// <summary>
    /// Prefers the game's text under MainMenu/ and falls back to the English one. Either is
    /// formatted with the number, so {0} becomes 4 for whole logins; a text without {0} ignores it.
    /// </summary>
    static ArgumentException Refusal(string term, string english, int number = 0) =>
        new(string.Format(CultureInfo.InvariantCulture, Texts.TryGet("MainMenu/" + term, out string text) ? text : english, number));
}

/// <summary>By whole logins.</summary>
public sealed class SearchByLoginEndpoint : BaseSearchByLoginEndpoint
{
    const int Shortest = 4;

    public SearchByLoginEndpoint(string? login, Extras extras, int offset = -1, int limit = -1, OAuthGate? oauthGate = null) : base(oauthGate)
    {
        CheckLogins([login], Shortest);
        Search(Escape(login!), extras, offset, limit);
    }

    public SearchByLoginEndpoint(string[]? logins, Extras extras, int offset = -1, int limit = -1, OAuthGate? oauthGate = null) : base(oauthGate)
    {
        if (logins is not { Length: > 0 }) throw EmptyList();
        CheckLogins(logins, Shortest);
        // Each login is escaped before joining, so a comma inside one turns into %2C and differs
        // from the separators. Escaping the joined text would encode those as well.
        Search(string.Join(",", logins.Select(Escape)), extras, offset, limit);
    }
}

public sealed class SearchLoginsStartingWithEndpoint : BaseSearchByLoginEndpoint
{
    const int Shortest = 2;

    public SearchLoginsStartingWithEndpoint(string? loginStart, Extras extras, int offset = -1, int limit = -1, OAuthGate? oauthGate = null) : base(oauthGate)
    {
        // The length is checked before the % is added, so a is refused and ab passes.
        CheckLogins([loginStart], Shortest);
        // The added % is escaped with the rest: ab is sent as ab%25.
        Search(Escape(loginStart + "%"), extras, offset, limit);
    }
}
