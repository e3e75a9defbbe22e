/*
 * Answers the calls by which people register, change or delete their account, have mails sent
 * again and write to support. Register ties each call to its handler. The slow handlers work in
 * two stages: texts, number of tries and passwords are dealt with first, then server.Alone runs
 * the part that decides and changes something. Whatever was looked up before that turn may be
 * outdated within it and is checked again there. Changes that need the password once more share
 * WithPassword, which keeps this order for them.
 */
using System.Globalization;
using Velmor.Multiplayer.AuthApi.Models;
using Velmor.Multiplayer.Data;
using static Velmor.Server.AccountCalls;

namespace Velmor.Server;

/// <summary>What people do with the forms of their account.</summary>
sealed class AccountForms(ServerCore server, AccountBook accounts, Passwords passwords, SignIn signIn, Mails mails)
{
    const int LongestTicket = 20_000;
    const string Letters = "support";

    /// <summary>
    /// One letter in ten minutes, after up to five at once. The decimal point matters: 1 / 600 in
    /// whole numbers would be 0.
    /// </summary>
    readonly RateLimit<string> tickets = new(perSecond: 1 / 600.0, atOnce: 5, server.Clock);

    public void Register(Routes routes)
    {
        void Open(string name, OpenAnswer answer) => routes.Open("POST", $"{Base}/Account/{name}", answer);
        // For handlers that hash or check a password. They call server.Alone themselves, around
        // the change only.
        void Slow(string name, OpenAnswer answer) => routes.Slow("POST", $"{Base}/Account/{name}", answer);

        Slow("Register", Register);
        // There are no accounts from earlier days.
        Open("RegisterLegacyPlayer", _ => Refuse(Error.RegisterLegacyErrorUserNotFound));
        Slow("ResetPassword", ResetPassword);
        Slow("ChangePassword", ChangePassword);
        Slow("ChangeEmail", ChangeEmail);
        Slow("DeleteAccount", DeleteAccount);
        Open("ResendActivationEmail", ResendActivation);
        Open("ResendPasswordResetEmail", ResendPasswordReset);
        Open("ResendEmailChangeEmail", ResendEmailChange);
        Open("ResendLoginReminderEmail", ResendLoginReminder);
        // The proofs of stores and game services can only be checked with them.
        Open("LinkAccount", request => Caller(request) == null ? NotSignedIn : Refuse(Error.LinkAccountErrorUnsupportedPlatform));
        Open("UnlinkAccount", request => Caller(request) == null ? NotSignedIn : Refuse(Error.UnlinkAccountErrorNotLinked));
        Open("SendSupportTicket", SendSupportTicket);
        routes.Open("GET", $"{Base}/Account/Profile", request => Caller(request) is { } account ? SignIn.Describe(account) : NotSignedIn);
    }

    /// <summary>
    /// Null both when the token leads to no account id and when the account itself is gone, so one
    /// test covers both.
    /// </summary>
    public Account? Caller(ServerRequest request) => server.Sessions.AccountOf(request.Header("AuthToken"), out _) is { } id ? accounts.Find(id) : null;

    ServerReply Register(ServerRequest request)
    {
        var record = Record<RegisterRequest>(request);
        var login = Clean(record.Login);
        var email = Clean(record.Email);
        if (Check(Login(login), Password(record.Password), Email(email)) is { } refusal)
            return refusal;
        if (!signIn.MayTry(login, request))
            return TooOften;
        // Check has already refused a missing password, hence the exclamation mark. The hash is
        // made before the server's turn, which would otherwise last as long as the hashing.
        var password = passwords.Hash(record.Password!);
        // Looking for the name and the address and adding the account happen in one turn.
        // Otherwise two devices could both find the same name free.
        return server.Alone(() =>
        {
            server.Accounts.MakeRoomFor(login, email);
            if (accounts.ByLogin(login) != null)
                return Refuse(Error.RegisterErrorLoginAlreadyInUse);
            if (accounts.ByEmail(email) != null)
                return Refuse(Error.RegisterErrorEmailAlreadyInUse);
            var account = server.Accounts.Register(login, email, password);
            // The token itself is only in the mail; the device learns whether there is one.
            return Reply(new RegisterResponse(activationToken: account.IsActive ? null : ""));
        });
    }

    // Nobody has proved who he is here: the new password waits for the link, and nothing tells whether it equals the old one.
    ServerReply ResetPassword(ServerRequest request)
    {
        var record = Record<ResetPasswordRequest>(request);
        if (Check(LoginOrEmail(record.LoginOrEmail), Password(record.NewPassword)) is { } refusal)
            return refusal;
        // Asked before the account is looked up, so names that do not exist are limited too.
        if (!signIn.MayTry(record.LoginOrEmail, request))
            return TooOften;
        var password = passwords.Hash(record.NewPassword!);
        return server.Alone(() =>
        {
            if (accounts.ByLoginOrEmail(Clean(record.LoginOrEmail)) is not { } account)
                return Refuse(Error.ResetPasswordErrorUserNotFound);
            // Only the hash is handed on, and account.Password stays as it is, so the old password
            // still works.
            mails.Send(account, MailKind.Password, password, request.Sender);
            return Reply(new ResetPasswordResponse());
        });
    }

    ServerReply ChangePassword(ServerRequest request)
    {
        var record = Record<ChangePasswordRequest>(request);
        if (Check(Password(record.NewPassword)) is { } refusal)
            return refusal;
        return WithPassword(request, record.OldPassword, Error.ChangePasswordErrorInvalidOldPassword, account =>
        {
            // WithPassword has already proved the old password, so comparing the two typed texts
            // is enough and needs no second hash.
            if (record.NewPassword == record.OldPassword)
                return () => Refuse(Error.ChangePasswordErrorSamePassword);
            var password = passwords.Hash(record.NewPassword!);
            // The hash is ready by now. WithPassword runs this inner part within the server's
            // turn, and only if the proof still holds.
            return () =>
            {
                account.ChangePassword(password);
                // Other devices have to ask for the new password.
                var own = request.Header("AuthToken");
                // A ticket knows its session only by the token's hash, so the caller's token is
                // hashed for the comparison. The tickets of this session stay and all others go.
                account.Tickets.RemoveAll(ticket => ticket.Session != Secret.HashOf(own));
                server.Sessions.EndOthers(account.Id, own);
                // Comes after the password, the links and the tickets have changed, since all
                // three are part of the account and are stored by this one write.
                accounts.Keep(account);
                return Reply(new ChangePasswordResponse());
            };
        });
    }

    ServerReply ChangeEmail(ServerRequest request)
    {
        var record = Record<ChangeEmailRequest>(request);
        var email = Clean(record.NewEmail);
        if (Check(Email(email)) is { } refusal)
            return refusal;
        return WithPassword(request, record.Password, Error.ChangeEmailErrorInvalidPassword, account => () =>
        {
            // Looked up within the turn, as somebody may have taken the address while the password
            // was being checked. Finding the caller's own account means that the address is not
            // new.
            if (accounts.ByEmail(email) is { } other)
                return Refuse(other == account ? Error.ChangeEmailErrorSameEmail : Error.ChangeEmailErrorEmailAlreadyInUse);
            // The new address only goes along with the link here. account.Email does not change in
            // this call.
            mails.Send(account, MailKind.Email, email);
            return Reply(new ChangeEmailResponse());
        });
    }

    ServerReply DeleteAccount(ServerRequest request) =>
        WithPassword(request, Record<DeleteAccountRequest>(request).Password, Error.DeleteAccountErrorInvalidPassword, account => () =>
        {
            // accounts.Delete reaches only the stored documents and the account kept in memory.
            // Matches, lobby, sessions and records therefore have to be told one by one.
            server.Matches.GiveUpAll(account.Id);
            // Also if his other device was signed out and sits there silently: a match over days could begin with him.
            if (server.Sessions.All.FirstOrDefault(known => known.Id == account.Id) is { } player)
                server.Rooms.LeaveLobby(player);
            server.Sessions.End(account.Id);
            DeleteLetters(account);
            accounts.Delete(account);
            server.Rooms.Records.Forget(account.Id);
            return Reply(new DeleteAccountResponse());
        });

    /// <summary>Asks for the password of the signed-in account once more, beside the server's turn; the change itself is made within it.</summary>
    ServerReply WithPassword(ServerRequest request, string? password, Error wrong, Func<Account, Func<ServerReply>> change)
    {
        // A short turn of its own, only to find the account. It ends before the password is
        // checked.
        if (server.Alone(() => CallerWhereverHePlays(request)) is not { } account)
            return NotSignedIn;
        if (!signIn.MayTry(account.Login, request))
            return TooOften;
        // Compares the objects themselves: the proof must be for the very account that the token
        // led to, not for another that goes by this name now.
        if (signIn.WithPassword(account.Login, password, request) is not { } proof || proof.Account != account)
            return Refuse(wrong);
        // Still outside the turn, so change may do slow work such as hashing here. Whatever alters
        // accounts or sessions belongs in the function it returns.
        var confirmed = change(account);
        // The account may have changed since the password was checked, so the proof is asked again
        // within the turn. If it has no holder any more, the answer is the same as for a wrong
        // password.
        return server.Alone(() => proof.Holder == null ? Refuse(wrong) : confirmed());
    }

    /// <summary>Another device may play in this one's place by now. For what asks for the password that makes no difference.</summary>
    Account? CallerWhereverHePlays(ServerRequest request)
    {
        var token = request.Header("AuthToken");
        var id = server.Sessions.AccountOf(token, out var problem);
        // Only this problem is overlooked, and the id then comes from the token itself. Caller
        // makes no such exception, so use this method only where the password is still asked for.
        if (problem == AuthorizationErrorStatus.SomeoneElseLoggedIntoThisAccount)
            id = Secret.AccountIn(token);
        return id is { } known ? accounts.Find(known) : null;
    }

    ServerReply ResendActivation(ServerRequest request)
    {
        if (accounts.ByLogin(Clean(Record<ResendActivationEmailRequest>(request).Login)) is not { } account)
            return Refuse(Error.ResendActivationEmailErrorUserByLoginNotFound);
        if (account.IsActive)
            return Refuse(Error.ResendActivationEmailErrorUserAlreadyActivated);
        if (!signIn.MayTry(account.Login, request))
            return TooOften;
        mails.Send(account, MailKind.Activation);
        return Reply(new ResendActivationEmailResponse());
    }

    ServerReply ResendPasswordReset(ServerRequest request)
    {
        var account = accounts.ByLoginOrEmail(Clean(Record<ResendPasswordResetEmailRequest>(request).LoginOrEmail));
        // An unknown name is passed on as null, so such calls are limited as well.
        if (!signIn.MayTry(account?.Login, request))
            return TooOften;
        return account != null && mails.SendAgain(account, MailKind.Password)
            ? Reply(new ResendPasswordResetEmailResponse())
            : Refuse(Error.ResendPasswordResetEmailErrorUserNotFound);
    }

    ServerReply ResendEmailChange(ServerRequest request)
    {
        if (Caller(request) is not { } account)
            return NotSignedIn;
        return mails.SendAgain(account, MailKind.Email) ? Reply(new ResendEmailChangeEmailResponse()) : Refuse(Error.UnspecifiedError);
    }

    // The name goes to the address only: whoever asks may be anybody.
    ServerReply ResendLoginReminder(ServerRequest request)
    {
        var email = Clean(Record<ResendLoginReminderEmailRequest>(request).Email);
        if (!signIn.MayTry(email, request))
            return TooOften;
        // The reply is the same whether or not an account was found, so it does not tell if the
        // address is known.
        if (accounts.ByEmail(email) is { } account)
            mails.Write(account.Email, $"your name in the game is {account.Login}.");
        return Reply(new ResendLoginReminderEmailResponse());
    }

    // Whoever cannot sign in needs help most.
    ServerReply SendSupportTicket(ServerRequest request)
    {
        var record = Record<SendSupportTicketRequest>(request);
        var account = Caller(request);
        // Signed-in players are counted and filed by account id, so changing devices gives them no
        // further letters.
        var sender = account?.Id.ToString() ?? request.Sender;
        var text = record.MessageBody ?? "";
        // Exactly 20,000 characters still pass. A longer letter is refused before the rate limit
        // is asked.
        if (text.Length > LongestTicket)
            return Refuse(Error.ValidationError);
        if (!tickets.Allows(sender))
            return TooOften;
        var time = server.Clock.GetUtcNow().ToString("yyyy-MM-dd HH.mm.ss.fff", CultureInfo.InvariantCulture);
        var address = Clean(record.AuthorEmail);
        // DeleteLetters depends on this form: the sender stands last in the id after a space, and
        // the address alone on the first line. Change both together.
        server.Documents.Write(Letters, $"{time} {sender}", $"{address}\n{text}");
        server.Log($"{account?.Login ?? "Somebody"} ({address}) asks for help: {Clean(text)}");
        return Reply(new SendSupportTicketResponse());
    }

    /// <summary>Also those that were written before signing in, which only the address tells.</summary>
    void DeleteLetters(Account account)
    {
        // Key makes upper and lower case equal on both sides. The line break marks the end of the
        // address, so a longer one that merely begins the same does not match.
        var firstLine = AccountBook.Key(account.Email) + "\n";
        foreach (var id in server.Documents.Ids(Letters))
        {
            var letter = AccountBook.Key(server.Documents.Read(Letters, id)!);
            if (id.EndsWith($" {account.Id}", StringComparison.Ordinal) || letter.StartsWith(firstLine, StringComparison.Ordinal))
                server.Documents.Delete(Letters, id);
        }
    }
}
