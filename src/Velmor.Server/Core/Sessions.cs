using System.Security.Cryptography;
using System.Text;

namespace Velmor.Server;

/// <summary>Why a token opens nothing; the numbers are those that devices read.</summary>
public enum TokenProblem { Unknown = 0, NotSignedIn = 1, SignedInElsewhere = 2 }

/// <summary>
/// Who is signed in, and whose a token is. Tokens are kept only as hashes. They outlive the server, sessions do not: a
/// device with a token from before its start is told to sign in again.
/// </summary>
public sealed class Sessions(Documents documents, TimeProvider clock)
{
    const string Kind = "token";
    const string Ended = "ended";

    readonly Dictionary<Guid, Session> sessions = [];

    /// <summary>All players that were here since the server started.</summary>
    public IEnumerable<Session> All => sessions.Values;

    /// <summary>The player, if he is signed in.</summary>
    public Session? Find(Guid id) => sessions.GetValueOrDefault(id) is { IsSignedIn: true } session ? session : null;

    /// <summary>A new token for the account. The one before ends, and with it whatever device used it.</summary>
    public string NewToken(Guid account)
    {
        var token = Convert.ToHexString(RandomNumberGenerator.GetBytes(32)).ToLowerInvariant();
        var list = documents.Read("tokens", account.ToString())?.Split(' ') ?? [];
        // The one before is remembered, so that its device can be told why it is out.
        if (list.Length > 1)
            documents.Delete(Kind, list[1]);
        if (list.Length > 0)
            documents.Write(Kind, list[0], Ended);
        var hash = HashOf(token);
        documents.Write("tokens", account.ToString(), string.Join(' ', list.Take(1).Prepend(hash)));
        documents.Write(Kind, hash, account.ToString());
        sessions.GetValueOrDefault(account)?.SignOut();
        return token;
    }

    /// <summary>The account of a token; null and the reason if there is none.</summary>
    public Guid? AccountOf(string token, out TokenProblem problem)
    {
        var account = token == "" ? null : documents.Read(Kind, HashOf(token));
        problem = account == Ended ? TokenProblem.SignedInElsewhere : TokenProblem.Unknown;
        return Guid.TryParse(account, out var id) ? id : null;
    }

    /// <summary>The signed-in player whose call this is.</summary>
    public Session? Caller(ServerRequest request, out TokenProblem problem)
    {
        if (AccountOf(BearerOf(request), out problem) is not { } id)
            return null;
        problem = TokenProblem.NotSignedIn;
        if (Find(id) is not { } session)
            return null;
        session.LastHeard = clock.GetUtcNow();
        return session;
    }

    /// <summary>Opens the player's session on the game server.</summary>
    public Session Open(Guid account, string name)
    {
        if (!sessions.TryGetValue(account, out var session))
            sessions[account] = session = new Session(account, name);
        session.Name = name;
        session.LastHeard = clock.GetUtcNow();
        session.SignIn();
        return session;
    }

    /// <summary>The server no longer knows the player; his device signs in again by itself.</summary>
    public void Forget(Session session) => session.SignOut();

    public static string BearerOf(ServerRequest request) =>
        request.Header("Authorization") is { } header && header.StartsWith("Bearer ", StringComparison.OrdinalIgnoreCase) ? header[7..].Trim() : "";

    public static string HashOf(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}
