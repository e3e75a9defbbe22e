/*
 * Leads the calls of the kit to the classes that do the work. Answer checks the token, splits the
 * path and picks a branch: paths under "me" go to Own, those with a user's number to Of. Own takes
 * the caller's changes and lists and hands the rest to Of, so that reading oneself and reading
 * others share one way. What matches no branch is answered with 404.
 */
using System.Globalization;

namespace Velmor.Server;

/// <summary>The calls of the account-services kit. Its accounts are those of the game, and so are its friends.</summary>
public sealed class KitService(ServerCore server) : IService
{
    public const string Base = "/kit/main/";

    readonly KitTokens tokens = new(server);
    readonly KitUsers users = new(server);
    readonly KitAwards awards = new(server);
    readonly KitGameData data = new(server);

    public void Register(Routes routes)
    {
        tokens.Register(routes);
        // Alone covers just the check of the token; SignUp runs outside it. Whose token it is does
        // not matter, so the public one is enough.
        routes.Slow("POST", Base + "v2/user", request => server.Alone(() => tokens.Knows(request, out _)) ? users.SignUp(request) : NoToken);
        routes.Family(Base, Answer);
        routes.Open("GET", "/kit/profile",
            _ => ServerReply.Plain("Your e-mail address and your password are changed in the game, in the settings of your account."));
        new TelemetrySink(server).Register(routes);
    }

    public void Tick() { }

    ServerReply Answer(ServerRequest request)
    {
        if (!tokens.Knows(request, out var caller))
            return NoToken;
        // The beginning of the links that KitCall.Page writes. If the request has a scheme they
        // lead to the host it named, otherwise to the server's own address.
        var address = request.Scheme is { Length: > 0 } scheme ? $"{scheme}://{request.Header("Host")}" : server.Address;
        var call = new KitCall(request, caller, address);
        // Split comes before unescaping, so an escaped slash stays within its part: "user/a%2Fb"
        // gives "user" and "a/b".
        var path = request.Path[Base.Length..].Split('/').Select(Uri.UnescapeDataString).ToArray();
        // The order matters: "me" must come before the branch that reads a number, and a bare user
        // without a caller is refused before Find looks for the number. Longer paths, such as
        // user/12/awards, go on to Of with the public token too.
        return path switch
        {
            ["v3", "showcase", var page, _, _] when request.Verb == "GET" => KitShowcase.Answer(server.Settings.Products, page, request.Value("tag")),
            ["v1", "users"] when request.Verb == "GET" => users.Search(call),
            ["v1", "user", "me", .. var rest] => caller == null ? NotSignedIn : Own(call, caller, rest),
            ["v1", "user", _] when request.Verb == "GET" && caller == null => NotSignedIn,
            ["v1", "user", var number, .. var rest] => Find(number) is { } user ? Of(call, user, rest) : KitCall.NotFound,
            ["v1", "game", var game, .. var rest] when request.Verb == "GET" => data.OfGame(call, game, rest),
            _ => KitCall.NotFound,
        };
    }

    ServerReply Own(KitCall call, Account caller, string[] path) => (call.Request.Verb, path) switch
    {
        ("PUT", []) => users.Change(call, caller),
        ("PUT", ["email"]) => users.ChangeEmail(call, caller),
        ("PUT", ["link"]) => users.Link(call),
        ("PATCH", ["features"]) => KitUsers.NoFeatures,
        (_, ["buddies" or "ignore", ..]) => users.People(call, caller, path),
        ("POST", ["awards"]) => awards.Add(call, caller),
        ("DELETE", ["awards"]) => awards.Remove(call, caller),
        ("POST", ["data", var game]) => data.Set(call, caller, game),
        ("DELETE", ["data", var game]) => data.Remove(call, caller, game),
        ("PUT", ["scores", var game, var board, .. var period]) => data.Publish(call, caller, game, board, period),
        ("GET", ["lastgames", ..]) => KitCall.Answer(new { games = Array.Empty<object>() }),
        ("GET", ["lastopponents", ..]) => KitCall.Answer(new { opponents = Array.Empty<object>() }),
        _ => Of(call, caller, path),
    };

    /// <summary>
    /// Data asked for without a caller falls through to the last branch, so the answer is 404 and
    /// not 401.
    /// </summary>
    ServerReply Of(KitCall call, Account user, string[] path) => (call.Request.Verb, path) switch
    {
        ("GET", []) => users.Details(call, user),
        ("DELETE", ["password"]) => users.ResetPassword(call, user),
        ("PATCH", ["features"]) => KitUsers.NoFeatures,
        ("GET", ["awards"]) => awards.List(call, user),
        ("GET", ["data", var game]) when call.Caller != null => data.Get(user, game),
        ("GET", ["scores", var game, var board, var period]) => data.Score(user, game, board, period),
        _ => KitCall.NotFound,
    };

    /// <summary>
    /// Digits only: letters, a sign or a number too large for int give null, which Answer turns
    /// into 404.
    /// </summary>
    Account? Find(string number) =>
        int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out var found) ? server.Accounts.Book.ByNumber(found) : null;

    /// <summary>
    /// For a token that is known but belongs to nobody; NoToken is for one that Knows rejects.
    /// </summary>
    static ServerReply NotSignedIn => KitCall.Refuse(401, "private_token_needed", "Please sign in.");
    static ServerReply NoToken => KitCall.Refuse(401, "invalid_token", "The token is not valid.");
}
