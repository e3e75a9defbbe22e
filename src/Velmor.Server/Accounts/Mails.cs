using System.Security.Cryptography;

namespace Velmor.Server;

/// <summary>
/// The links that accounts need. There is no mail server: each "mail" is a line on the console, and whoever runs the
/// server opens the link or passes it on.
/// </summary>
sealed class Mails(ServerCore server, AccountBook accounts, Passwords passwords)
{
    const string Path = "/account/confirm";
    const int MostEarlier = 10;
    static readonly TimeSpan validity = TimeSpan.FromDays(1);

    public void Register(Routes routes) => routes.Slow("GET", Path, Open);

    /// <summary>A new link. One from before still works if it does the same; if it would do something else, it opens nothing any more.</summary>
    /// <param name="value">what is to count when it is opened; without one the link makes a new password</param>
    /// <param name="asker">the sender of a call that proved nothing</param>
    public void Send(Account account, MailKind kind, string value = "", string asker = "")
    {
        var secret = Secret.New(account.Id);
        var now = server.Clock.GetUtcNow();
        string[] earlier = account.Links.GetValueOrDefault(kind) is { } before && before.Value == value && before.Until >= now
            ? [before.Hash, .. before.Earlier ?? []]
            : [];
        account.Links[kind] = new MailedLink(Secret.HashOf(secret), value, now + validity, asker, [.. earlier.Take(MostEarlier)]);
        accounts.Keep(account);
        var subject = kind switch
        {
            MailKind.Activation => "confirms the account",
            MailKind.Password when value == "" => $"shows a new password ({asker} asked for it)",
            MailKind.Password => $"makes the new password work that {asker} has chosen",
            _ => "confirms the new address",
        };
        Write(kind == MailKind.Email ? value : account.Email, $"{account.Login}, this link {subject}: {server.Address}{Path}?code={secret}");
    }

    /// <summary>The same mail again, if its link still waits to be opened.</summary>
    public bool SendAgain(Account account, MailKind kind)
    {
        if (!account.Links.TryGetValue(kind, out var link) || link.Until < server.Clock.GetUtcNow())
            return false;
        Send(account, kind, link.Value, link.Asker);
        return true;
    }

    public void Write(string address, string text) => server.Log($"Mail to {address}: {text}");

    ServerReply Open(ServerRequest request)
    {
        var code = request.Value("code");
        if (server.Alone(() => Find(code)) is not { } found)
            return Gone;
        if (found.Kind != MailKind.Password || found.Link.Value != "")
            return server.Alone(() => Find(code) is { } still ? Confirm(still.Account, still.Kind, still.Link.Value) : Gone);
        var fresh = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(6));
        var hash = passwords.Hash(fresh);
        return server.Alone(() => Find(code) is { } still && Confirm(still.Account, still.Kind, hash).Status == 200
            ? Page($"Your new password is {fresh}. Change it when you have signed in.")
            : Gone);
    }

    (Account Account, MailKind Kind, MailedLink Link)? Find(string code)
    {
        if (Secret.AccountIn(code) is not { } id || accounts.Find(id) is not { } account)
            return null;
        var hash = Secret.HashOf(code);
        foreach (var (kind, link) in account.Links)
            if (link.IsOpenedBy(hash) && link.Until >= server.Clock.GetUtcNow())
                return (account, kind, link);
        return null;
    }

    static ServerReply Gone => Page("This link does not work any more.", 404);

    ServerReply Confirm(Account account, MailKind kind, string value)
    {
        account.Links.Remove(kind);
        switch (kind)
        {
            case MailKind.Activation:
                account.IsActive = true;
                accounts.Keep(account);
                return Page("Your account is ready. Sign in to the game now.");
            case MailKind.Password:
                account.ChangePassword(value);
                server.Accounts.SignOut(account);
                return Page("Your new password works now.");
            default:
                if (accounts.ByEmail(value) is { } other && other != account)
                    return Page("Another account has this address now.", 409);
                accounts.ChangeEmail(account, value);
                return Page("The new address belongs to your account now.");
        }
    }

    static ServerReply Page(string text, int status = 200) => ServerReply.Plain(text, status);
}
