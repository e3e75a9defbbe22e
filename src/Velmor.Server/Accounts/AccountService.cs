using Velmor.Multiplayer.Data;

namespace Velmor.Server;

/// <summary>Accounts, signing in, friends, maintenance.</summary>
public sealed class AccountService : IService
{
    static readonly TimeSpan timeBetweenTidying = TimeSpan.FromHours(1);

    readonly ServerCore server;
    DateTimeOffset tidied;

    public AccountService(ServerCore server)
    {
        this.server = server;
        Book = new AccountBook(server.Documents);
        Friendships = new Friendships(Book, server.Clock);
        Passwords = new Passwords(server.Settings.PasswordRounds);
        Tickets = new Tickets(Book, server.Clock);
        SignIn = new SignIn(server, Book, Passwords, Tickets);
        Mails = new Mails(server, Book, Passwords);
    }

    /// <summary>All accounts; a player's <see cref="Session.Id"/> is the id of his.</summary>
    public AccountBook Book { get; }
    public Friendships Friendships { get; }

    internal Passwords Passwords { get; }
    internal Tickets Tickets { get; }
    internal SignIn SignIn { get; }
    internal Mails Mails { get; }

    public void Register(Routes routes)
    {
        var forms = new AccountForms(server, Book, Passwords, SignIn, Mails);
        SignIn.Register(routes);
        Mails.Register(routes);
        forms.Register(routes);
        new Buddies(Book, Friendships, forms).Register(routes);

        routes.Open("GET", "/functions/api/Maintenance", _ => ServerReply.Json(new ServerMaintenance { InMaintenance = server.Faults.Maintenance }));
        routes.Open("GET", "/functions/api/MaintenancePlanned", _ => ServerReply.Json(new ServerMaintenancePlan
        {
            IsPlanned = server.Faults.PlannedMaintenance != null,
            StartDateTime = server.Faults.PlannedMaintenance?.Start ?? default,
            EndDateTime = server.Faults.PlannedMaintenance?.End ?? default,
        }));
    }

    public void Tick()
    {
        if (server.Clock.GetUtcNow() - tidied < timeBetweenTidying)
            return;
        tidied = server.Clock.GetUtcNow();
        Book.Age();
    }

    /// <summary>Every device of the account has to ask for the password.</summary>
    public void SignOut(Account account)
    {
        account.Tickets.Clear();
        Book.Keep(account);
        // Else his next sign-in would make him look present there.
        if (server.Sessions.Find(account.Id) is { } player)
            server.Rooms.LeaveLobby(player);
        server.Sessions.End(account.Id);
    }

    /// <summary>Whoever has mistyped his address never gets the link. When its time is over, the name and the address can be taken again.</summary>
    internal void MakeRoomFor(string login, string email)
    {
        foreach (var account in new[] { Book.ByLogin(login), Book.ByEmail(email) }.OfType<Account>().Distinct())
            if (!account.IsActive && !(account.Links.GetValueOrDefault(MailKind.Activation)?.Until >= server.Clock.GetUtcNow()))
                Book.Delete(account);
    }

    /// <summary>A new account, whose name and address are free. It may have to wait for the link in its mail.</summary>
    internal Account Register(string login, string email, string passwordHash)
    {
        var account = Book.Add(login, email, passwordHash, !server.Settings.ConfirmAccounts, server.Clock.GetUtcNow());
        if (!account.IsActive)
            Mails.Send(account, MailKind.Activation);
        return account;
    }
}
