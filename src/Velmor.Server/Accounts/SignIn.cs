using Velmor.Multiplayer.AuthApi.Models;
using static Velmor.Server.AccountCalls;

namespace Velmor.Server;

/// <summary>Somebody knew the password of this account. To find that out took long, and its owner may have changed it meanwhile.</summary>
sealed record Proof(Account Account, string Password)
{
    /// <summary>To be asked within the server's turn; null when the password is another one now.</summary>
    public Account? Holder => Account.Password == Password ? Account : null;
}

/// <summary>Signing in: first to the account, then with its token to the game server.</summary>
sealed class SignIn(ServerCore server, AccountBook accounts, Passwords passwords, Tickets tickets)
{
    readonly RateLimit<string> ofSender = new(10 / 60.0, 10, server.Clock);
    /// <summary>More than one sender has, so that nobody can shut somebody else out alone.</summary>
    readonly RateLimit<string> atAccount = new(30 / 60.0, 30, server.Clock);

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
    public Proof? WithPassword(string? login, string? password, ServerRequest request)
    {
        var (account, stored) = server.Alone(() => accounts.ByLogin(Clean(login)) is { } found ? (found, found.Password) : (null, passwords.OfNobody));
        if (!Passwords.Fits(password ?? "", stored))
            return null;
        ofSender.GiveBack(request.Sender);
        atAccount.GiveBack(KeyOf(login));
        return account == null ? null : new Proof(account, stored);
    }

    /// <summary>Whether a password may be tried now; guessing is slow for every account and for every sender.</summary>
    public bool MayTry(string? login, ServerRequest request) => ofSender.Allows(request.Sender) && atAccount.Allows(KeyOf(login));

    static string KeyOf(string? login) => AccountBook.Key(Clean(login));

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
                var known = WithPassword(proof.Login, proof.Password, request);
                return server.Alone(() => known?.Holder is { } account ? Accept(account) : Refuse(Error.LoginErrorAuthenticationFailed));
            case AuthGrantType.RefreshToken:
                return server.Alone(() => !ThrowsOut(proof.Ticket) && tickets.Redeem(proof.Ticket, TicketUse.Game) is { } known
                    ? Accept(known) : Refuse(Error.LoginErrorAuthenticationFailed));
            default:
                // The proofs of stores and game services can only be checked with them.
                return Refuse(Error.LoginErrorAuthenticationFailed);
        }
    }

    // Devices show their tickets as soon as the game starts there, whatever it is started for. Whoever wants to end a match elsewhere types his password.
    // And they show one again when the answer got lost. If somebody has come in since, it did not: then this call was only late.
    bool ThrowsOut(string? ticket) => tickets.Find(ticket, TicketUse.Game, out var place) is { } account
        && (tickets.WasUsed(account.Tickets[place]) ? server.Sessions.Find(account.Id) != null
            : !server.Sessions.IsCurrent(account.Id, account.Tickets[place].Session) && server.Matches.IsSittingIn(account.Id));

    ServerReply Accept(Account account)
    {
        if (!account.IsActive)
            return Refuse(Error.LoginErrorActivationNeeded);
        // His former device shows it no longer. A game could begin with him, and what he has not read there would be lost.
        if (server.Sessions.Find(account.Id) is { } player)
            server.Rooms.LeaveLobby(player);
        var token = server.Sessions.NewToken(account.Id);
        return Reply(Answer(account, token, tickets.Issue(account, TicketUse.Game, Tickets.LongValidity, token)));
    }

    // The kit sends only name and password, beside its own sign-in; that must not end the player's game.
    ServerReply LoginForKit(ServerRequest request)
    {
        var proof = Record<LoginParams>(request);
        if (!MayTry(proof.Login, request))
            return TooOften;
        var known = WithPassword(proof.Login, proof.Password, request);
        return server.Alone(() => known?.Holder is { IsActive: true } account
            ? Reply(Answer(account, server.Sessions.NewSideToken(account.Id), null))
            : Refuse(Error.LoginErrorAuthenticationFailed));
    }

    /// <summary>Whose account it is, without anything that opens it.</summary>
    public static ServerReply Describe(Account account) => Reply(Answer(account, null, null));

    static LoginResponse Answer(Account account, string? token, string? ticket) => new(Result.Success, account.Id, account.Login, account.Email,
        transferNeeded: false, activationNeeded: false, token: token, accessToken: token, refreshToken: ticket, linkedAccounts: []);

    ServerReply Validate(ServerRequest request)
    {
        var known = server.Sessions.AccountOf(request.Value("token"), out _) != null;
        return ServerReply.Json(new { IsSuccesful = known, Message = known ? "" : "The token is not valid." });
    }

    ServerReply OpenSession(ServerRequest request)
    {
        var known = server.Sessions.AccountOf(Sessions.BearerOf(request), out var problem);
        // Whoever has only lost his connection would lose his match with it.
        if (server.Faults.Maintenance && (known == null || !server.Matches.WaitsFor(known.Value)))
            return ServerReply.Markup("The server is being worked on.", 503);
        if (known is not { } id || accounts.Find(id) is not { } account)
            return ServerReply.Refusal((int)problem, 401);
        // A late call would lead him out of the match to which he has come back.
        if (server.Sessions.Find(id)?.HasBegun(request) == true)
            return Describe(account);
        var player = server.Sessions.Open(id, account.Login);
        player.BeginStream(request, 0, forgetWaiting: true);
        return Describe(account);
    }
}
