using Velmor.Multiplayer.AuthApi.Models;
using static Velmor.Server.AccountCalls;

namespace Velmor.Server;

/// <summary>Signing in: first to the account, then with its token to the game server.</summary>
sealed class SignIn(ServerCore server, AccountBook accounts, Passwords passwords, Tickets tickets)
{
    readonly RateLimit attempts = new(10 / 60.0, 10, server.Clock);

    public void Register(Routes routes)
    {
        routes.Slow("POST", Base + "/Account/Login", Login);
        routes.Open("GET", Base + "/Account/TokenValidate", Validate);
        routes.Open("GET", Routes.GameBase + "Login/TokenValidate", Validate);
        routes.Open("POST", Routes.GameBase + "Login/SimpleLogin", OpenSession);
    }

    /// <summary>
    /// Runs outside the server's turn, since it computes for long. Null for a wrong name or password, which look the same.
    /// Ask <see cref="MayTry"/> before.
    /// </summary>
    public Account? WithPassword(string? login, string? password, ServerRequest request)
    {
        var stored = server.Alone(() => accounts.ByLogin(Clean(login)) is { } found ? (found, found.Password) : (null, passwords.OfNobody));
        if (!Passwords.Fits(password ?? "", stored.Item2))
            return null;
        foreach (var key in KeysOf(login, request))
            attempts.GiveBack(key);
        return stored.found;
    }

    /// <summary>Whether a password may be tried now; guessing is slow for every account and for every sender.</summary>
    public bool MayTry(string? login, ServerRequest request) => KeysOf(login, request).Count(attempts.Allows) == 2;

    static string[] KeysOf(string? login, ServerRequest request) => ["from " + request.Sender, "to " + AccountBook.Key(Clean(login))];

    ServerReply Login(ServerRequest request)
    {
        var record = Record<LoginRequest>(request);
        if (record.LoginParams is not { } proof)
            return LoginForKit(request);
        switch (record.AuthGrantType)
        {
            case AuthGrantType.Password:
                if (!MayTry(proof.Login, request))
                    return TooOften;
                return WithPassword(proof.Login, proof.Password, request) is { } account ? server.Alone(() => Accept(account)) : Refuse(Error.LoginErrorAuthenticationFailed);
            case AuthGrantType.RefreshToken:
                return server.Alone(() => tickets.Redeem(proof.Ticket, TicketUse.Game) is { } known ? Accept(known) : Refuse(Error.LoginErrorAuthenticationFailed));
            default:
                // The proofs of stores and game services can only be checked with them.
                return Refuse(Error.LoginErrorAuthenticationFailed);
        }
    }

    ServerReply Accept(Account account)
    {
        if (!account.IsActive)
            return Refuse(Error.LoginErrorActivationNeeded);
        var token = server.Sessions.NewToken(account.Id);
        return Reply(Answer(account, token, tickets.Issue(account, TicketUse.Game, Tickets.LongValidity, token)));
    }

    // The kit sends only name and password, beside its own sign-in; that must not end the player's game.
    ServerReply LoginForKit(ServerRequest request)
    {
        var proof = Record<LoginParams>(request);
        if (!MayTry(proof.Login, request))
            return TooOften;
        return WithPassword(proof.Login, proof.Password, request) is { IsActive: true } account
            ? server.Alone(() => Reply(Answer(account, server.Sessions.NewSideToken(account.Id), null)))
            : Refuse(Error.LoginErrorAuthenticationFailed);
    }

    static LoginResponse Answer(Account account, string? token, string? ticket) => new(Result.Success, account.Id, account.Login, account.Email,
        transferNeeded: false, activationNeeded: false, token: token, accessToken: token, refreshToken: ticket, linkedAccounts: []);

    ServerReply Validate(ServerRequest request)
    {
        var known = server.Sessions.AccountOf(request.Value("token"), out _) != null;
        return ServerReply.Json(new { IsSuccesful = known, Message = known ? "" : "The token is not valid." });
    }

    ServerReply OpenSession(ServerRequest request)
    {
        if (server.Faults.Maintenance)
            return ServerReply.Markup("The server is being worked on.", 503);
        if (server.Sessions.AccountOf(Sessions.BearerOf(request), out var problem) is not { } id || accounts.Find(id) is not { } account)
            return ServerReply.Refusal((int)problem, 401);
        var player = server.Sessions.Open(id, account.Login);
        player.BeginStream(request, 0, forgetWaiting: true);
        return Reply(Answer(account, null, null));
    }
}
