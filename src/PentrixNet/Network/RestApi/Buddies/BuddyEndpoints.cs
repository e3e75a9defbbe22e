/*
 * Reads and edits the signed-in user's buddy and ignore lists, with one base class for reading and
 * one for changing. The concrete classes just pass on a path segment, a log module and either a
 * selector for their array or an HTTP method with a body key; the bases build the URL from these
 * in their constructors. On a reply, the reading base applies the selector, turns the entries into
 * BuddyOrIgnored objects and returns them as a page with its total and links. The changing base
 * handles no reply itself and leaves that to Endpoint.
 */
using System.Globalization;

namespace PentrixNet.Network.RestApi;

/// <summary>Reads one of the two lists.</summary>
public abstract class BuddyListEndpoint : EndpointWithPaginatedResponse<BuddyOrIgnored>
{
    private protected sealed class Data
    {
        public int total;
        public Links? _links;
        public Entry[]? buddies, ignored;
    }

    private protected sealed class Entry
    {
        public int id;
        public string? login_name;
    }

    sealed class Reply { public Data? data; }

    /// <summary>
    /// Picks data.buddies or data.ignored. It gives null when the reply lacks that array, and the
    /// null goes on to ApiText.List.
    /// </summary>
    readonly Func<Data, Entry[]?> list;

    private protected BuddyListEndpoint(string name, string module, Func<Data, Entry[]?> list, int offset, int limit, OAuthGate? oauthGate)
        : base(oauthGate, mustUsePrivateScope: true)
    {
        this.list = list;
        DebugModuleName += module;
        // An offset or limit below 1 is left out, so the default of -1 and also 0 leave the choice
        // to the services. Offset 20 with limit 10 gives "?offset=20&limit=10", limit 10 alone
        // gives "?limit=10", and neither gives no question mark.
        var query = new List<string>();
        if (offset >= 1) query.Add("offset=" + offset.ToString(CultureInfo.InvariantCulture));
        if (limit >= 1) query.Add("limit=" + limit.ToString(CultureInfo.InvariantCulture));
        _URL = $"/main/v1/user/me/{name}{(query.Count > 0 ? "?" : "")}{string.Join("&", query)}";
    }

    protected override void ProcessResponse(Action<PaginatedResult<BuddyOrIgnored>?, WebError?>? onCompletion) => Complete<Reply>(onCompletion, reply =>
        reply.data is { } data ? Page(data.total, ApiText.List(list(data), entry => new BuddyOrIgnored(entry.id, entry.login_name)), data._links) : null);
}

/// <summary>Puts somebody on one of the two lists, or takes him off it.</summary>
public abstract class BuddyChangeEndpoint : Endpoint
{
    private protected BuddyChangeEndpoint(string method, string list, string module, string idName, int id, OAuthGate? oauthGate) : base(true, oauthGate)
    {
        DebugModuleName += module;
        (_HttpMethod, _URL) = (method, string.Create(CultureInfo.InvariantCulture, $"/main/v1/user/me/{list}/{id}"));
        // The id travels in the path and again in the body; BaseEndpoint writes a body for DELETE
        // too. Adding buddy 7 posts {"buddyId":7} to /main/v1/user/me/buddies/7.
        _Parameters = new() { [idName] = id };
    }
}

public sealed class GetBuddyEndpoint(int offset = -1, int limit = -1, OAuthGate? oauthGate = null)
    : BuddyListEndpoint("buddies", ".User.Buddies", data => data.buddies, offset, limit, oauthGate);
public sealed class AddBuddyEndpoint(int buddyId, OAuthGate? oauthGate = null)
    : BuddyChangeEndpoint("POST", "buddies", ".User.Buddies", "buddyId", buddyId, oauthGate);
public sealed class RemoveBuddyEndpoint(int buddyId, OAuthGate? oauthGate = null)
    : BuddyChangeEndpoint("DELETE", "buddies", ".User.Buddies", "buddyId", buddyId, oauthGate);

/// <summary>
/// The path says "ignore" but the reply's array is "ignored"; the two names must stay different.
/// </summary>
public sealed class GetIgnoredEndpoint(int offset = -1, int limit = -1, OAuthGate? oauthGate = null)
    : BuddyListEndpoint("ignore", ".User.Ignore", data => data.ignored, offset, limit, oauthGate);
public sealed class AddIgnoredEndpoint(int ignoredId, OAuthGate? oauthGate = null)
    : BuddyChangeEndpoint("POST", "ignore", ".User.Ignore", "ignoredId", ignoredId, oauthGate);
public sealed class RemoveIgnoredEndpoint(int ignoredId, OAuthGate? oauthGate = null)
    : BuddyChangeEndpoint("DELETE", "ignore", ".User.Ignore", "ignoredId", ignoredId, oauthGate);
