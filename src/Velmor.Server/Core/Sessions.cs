using System.Security.Cryptography;
using System.Text;
using Velmor.Multiplayer.Data;

namespace Velmor.Server;

/// <summary>
/// Who is signed in, and whose a token is. Tokens outlive the server, sessions do not: a device with a token from before
/// its start is told to sign in again.
/// </summary>
public sealed class Sessions(Documents documents, TimeProvider clock)
{
    const string Kind = "tokens";

    /// <summary>Hashes only. Whoever has the one before is told that somebody else signed in.</summary>
    sealed record Tokens(string Current, string Before, string Side);

    /// <summary>Rooms and matches have long gone on without somebody who is silent for so long.</summary>
    static readonly TimeSpan longestSilence = TimeSpan.FromMinutes(10);

    readonly Dictionary<Guid, Session> sessions = [];
    readonly Recent<Guid, Tokens?> tokens = new();
    DateTimeOffset tidied;

    /// <summary>All players that were here lately.</summary>
    public IEnumerable<Session> All => sessions.Values;

    /// <summary>The player, if he is signed in.</summary>
    public Session? Find(Guid id) => sessions.GetValueOrDefault(id) is { IsSignedIn: true } session ? session : null;

    /// <summary>A new token for the account. The one before ends, and with it whatever device used it.</summary>
    public string NewToken(Guid account)
    {
        var token = Secret.New(account);
        Keep(account, new Tokens(Secret.HashOf(token), TokensOf(account)?.Current ?? "", ""));
        sessions.GetValueOrDefault(account)?.SignOut();
        return token;
    }

    /// <summary>A token beside that of the game, which stays signed in.</summary>
    public string NewSideToken(Guid account)
    {
        var token = Secret.New(account);
        Keep(account, (TokensOf(account) ?? new Tokens("", "", "")) with { Side = Secret.HashOf(token) });
        return token;
    }

    /// <summary>Only the device with this token stays signed in.</summary>
    public void EndOthers(Guid account, string token)
    {
        if (TokensOf(account) is not { } known)
            return;
        var hash = Secret.HashOf(token);
        var isGame = known.Current == hash;
        Keep(account, isGame ? known with { Side = "" } : new Tokens("", known.Current, known.Side == hash ? hash : ""));
        if (!isGame)
            sessions.GetValueOrDefault(account)?.SignOut();
    }

    /// <summary>Nobody is signed in to the account any more.</summary>
    public void End(Guid account)
    {
        Keep(account, null);
        sessions.GetValueOrDefault(account)?.SignOut();
    }

    /// <summary>The account of a token; null and the reason if there is none.</summary>
    public Guid? AccountOf(ReadOnlySpan<char> token, out AuthorizationErrorStatus problem)
    {
        problem = AuthorizationErrorStatus.InvalidToken;
        if (Secret.AccountIn(token) is not { } account || TokensOf(account) is not { } known)
            return null;
        Span<char> hash = stackalloc char[Secret.HashLength];
        Secret.WriteHash(token, hash);
        if (hash.SequenceEqual(known.Current) || hash.SequenceEqual(known.Side))
            return account;
        if (hash.SequenceEqual(known.Before))
            problem = AuthorizationErrorStatus.SomeoneElseLoggedIntoThisAccount;
        return null;
    }

    /// <summary>Whether this is the hash of the token that the game of the account is played with.</summary>
    public bool IsCurrent(Guid account, string hash) => TokensOf(account)?.Current == hash;

    /// <summary>The signed-in player whose call this is.</summary>
    public Session? Caller(ServerRequest request, out AuthorizationErrorStatus problem)
    {
        if (AccountOf(BearerOf(request), out problem) is not { } id)
            return null;
        problem = AuthorizationErrorStatus.PlayerNotLoggedIn;
        if (Find(id) is not { } session)
            return null;
        session.Hear(clock.GetUtcNow());
        if (session.Sender != request.Sender)
            session.Sender = request.Sender;
        return session;
    }

    /// <summary>Opens the player's session on the game server.</summary>
    public Session Open(Guid account, string name)
    {
        if (!sessions.TryGetValue(account, out var session))
            sessions[account] = session = new Session(account, name);
        session.Name = name;
        session.Hear(clock.GetUtcNow());
        session.SignIn();
        return session;
    }

    /// <summary>The server no longer knows the player; his device signs in again by itself.</summary>
    public void Forget(Session session) => session.SignOut();

    /// <summary>Nothing is kept for a device that will not come for it.</summary>
    internal void ForgetSilent()
    {
        var now = clock.GetUtcNow();
        foreach (var (id, session) in sessions)
        {
            // Rooms hold on to their people and let them go sooner than this.
            if (now - session.LastHeard <= longestSilence || session.Place is Place.Lobby or Place.Room)
                continue;
            session.SignOut();
            session.GoTo(Place.Nowhere);
            sessions.Remove(id);
        }
        if (now - tidied < longestSilence)
            return;
        tidied = now;
        tokens.Age();
    }

    public static ReadOnlySpan<char> BearerOf(ServerRequest request) =>
        request.Header("Authorization") is var header && header.StartsWith("Bearer ", StringComparison.OrdinalIgnoreCase) ? header.AsSpan(7).Trim() : "";

    Tokens? TokensOf(Guid account)
    {
        if (!tokens.TryGet(account, out var known) && documents.Read(Kind, account.ToString())?.Split(' ') is [var current, var before, var side])
            tokens.Set(account, known = new Tokens(current, before, side));
        return known;
    }

    void Keep(Guid account, Tokens? known)
    {
        tokens.Set(account, known);
        if (known == null)
            documents.Delete(Kind, account.ToString());
        else
            documents.Write(Kind, account.ToString(), $"{known.Current} {known.Before} {known.Side}");
    }
}

/// <summary>A text that opens an account: its id, so that it is found at once, and 32 random bytes. Only hashes are kept.</summary>
static class Secret
{
    public const int HashLength = 2 * SHA256.HashSizeInBytes;
    const int Length = 96;

    public static string New(Guid account) => account.ToString("N") + Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));

    public static Guid? AccountIn(ReadOnlySpan<char> secret) =>
        secret.Length == Length && Guid.TryParseExact(secret[..32], "N", out var account) ? account : null;

    public static string HashOf(ReadOnlySpan<char> secret)
    {
        Span<char> hash = stackalloc char[HashLength];
        WriteHash(secret, hash);
        return hash.ToString();
    }

    /// <summary>The same for calls, of which there are thousands a second: nothing has to be collected afterwards.</summary>
    public static void WriteHash(ReadOnlySpan<char> secret, Span<char> hash)
    {
        Span<byte> bytes = secret.Length <= Length ? stackalloc byte[3 * Length] : new byte[Encoding.UTF8.GetMaxByteCount(secret.Length)];
        Span<byte> digest = stackalloc byte[SHA256.HashSizeInBytes];
        SHA256.HashData(bytes[..Encoding.UTF8.GetBytes(secret, bytes)], digest);
        Convert.TryToHexString(digest, hash, out _);
    }
}
