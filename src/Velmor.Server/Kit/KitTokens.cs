/*
 * Hands out the tokens that the kit's calls carry and recognises them again. Register routes the
 * token request to Grant, which checks the game's own id and secret before it looks at the kind of
 * grant. Signing in by password and renewing by refresh token both end in Accept, which answers
 * with a new pair of tickets or a refusal. Knows is the other end: it finds the person behind an
 * access ticket, or accepts the public token.
 */
using System.Collections.Specialized;
using System.Security.Cryptography;
using System.Text;
using System.Web;

namespace Velmor.Server;

/// <summary>
/// The kit's two kinds of tokens: the public one belongs to every copy of the game, a private one to a signed-in person.
/// </summary>
sealed class KitTokens(ServerCore server)
{
    static readonly TimeSpan validity = TimeSpan.FromHours(1);

    /// <summary>
    /// Derived from the client secret alone, so it needs no storage and is the same after a
    /// restart; a changed secret gives another token.
    /// </summary>
    readonly string publicToken = Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(server.Settings.KitClientSecret), "public"u8));

    public void Register(Routes routes) => routes.Slow("POST", KitService.Base + "v2/oauth/token", Grant);

    /// <summary>Whether the call carries any valid token, and whose it is.</summary>
    public bool Knows(ServerRequest request, out Account? caller)
    {
        var token = Sessions.BearerOf(request).ToString();
        caller = server.Accounts.Tickets.Find(token, TicketUse.KitCalls);
        // With the public token the caller stays null, so a true result does not mean that
        // somebody is signed in.
        return caller != null || Same(token, publicToken);
    }

    ServerReply Grant(ServerRequest request)
    {
        var form = HttpUtility.ParseQueryString(request.Text);
        if (!Same(form["client_id"], server.Settings.KitClientId) || !Same(form["client_secret"], server.Settings.KitClientSecret))
            return Refuse("invalid_client", "This game is not known here.");
        switch (form["grant_type"])
        {
            case "client_credentials":
                return ServerReply.Json(new { access_token = publicToken, expires_in = (int)validity.TotalSeconds, scope = "public" });
            case "password":
                return WithPassword(form, request);
            case "refresh_token":
                return server.Alone(() => Accept(server.Accounts.Tickets.Redeem(form["refresh_token"], TicketUse.Kit), "Please sign in again."));
            default:
                // The proofs of stores and game services can only be checked with them.
                return Refuse("unsupported_grant_type", "Accounts of stores and game services cannot be checked here.");
        }
    }

    ServerReply WithPassword(NameValueCollection form, ServerRequest request)
    {
        var signIn = server.Accounts.SignIn;
        if (!signIn.MayTry(form["username"], request))
            return Refuse("too_many_attempts", "Please wait a minute.", 429);
        // Checked before the server's turn is taken. A failed proof is null, gives a null holder,
        // and becomes the refusal in Accept.
        var proof = signIn.WithPassword(form["username"], form["password"], request);
        return server.Alone(() => Accept(proof?.Holder, "The name or the password is wrong."));
    }

    ServerReply Accept(Account? account, string otherwise)
    {
        if (account == null)
            return Refuse("invalid_grant", otherwise);
        // Asked only after the proof held, so nobody learns from a wrong password that an account
        // is unconfirmed.
        if (!account.IsActive)
            return Refuse("activation_needed", "The account has not been confirmed yet.", 403);
        var tickets = server.Accounts.Tickets;
        return ServerReply.Json(new
        {
            access_token = tickets.Issue(account, TicketUse.KitCalls, validity),
            refresh_token = tickets.Issue(account, TicketUse.Kit, Tickets.LongValidity),
            expires_in = (int)validity.TotalSeconds,
            scope = "public private",
        });
    }

    // The kit reads the status in the body.
    static ServerReply Refuse(string error, string description, int status = 401) =>
        ServerReply.Json(new { error, error_description = description, status }, status);

    /// <summary>
    /// A missing text counts as empty, and an empty secret matches nothing, so a game without a
    /// configured id or secret gets no token. Both sides are hashed because FixedTimeEquals returns
    /// at once when the lengths differ; hashes are 32 bytes each.
    /// </summary>
    static bool Same(string? text, string secret) =>
        secret != "" && CryptographicOperations.FixedTimeEquals(HashOf(text ?? ""), HashOf(secret));

    static byte[] HashOf(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text));
}
