using Velmor.Multiplayer.Data;

namespace Velmor.Server;

/// <summary>Accounts, signing in, friends, maintenance.</summary>
public sealed class AccountService(ServerCore server) : IService
{
    /// <summary>All accounts; a player's <see cref="Session.Id"/> is the id of his.</summary>
    public AccountBook Book { get; } = new(server.Documents);

    // Made when the calls are entered.
    internal Passwords Passwords { get; private set; } = null!;
    internal SignIn SignIn { get; private set; } = null!;
    internal AccountForms Forms { get; private set; } = null!;
    internal Tickets Tickets { get; private set; } = null!;
    internal Mails Mails { get; private set; } = null!;

    public void Register(Routes routes)
    {
        Passwords = new Passwords(server.Settings.PasswordRounds);
        Tickets = new Tickets(Book, server.Clock);
        SignIn = new SignIn(server, Book, Passwords, Tickets);
        Mails = new Mails(server, Book, Passwords);
        Forms = new AccountForms(server, Book, Passwords, SignIn, Mails);
        SignIn.Register(routes);
        Mails.Register(routes);
        Forms.Register(routes);
        new Buddies(Book, Forms).Register(routes);

        routes.Open("GET", "/functions/api/Maintenance", _ => ServerReply.Json(new ServerMaintenance { InMaintenance = server.Faults.Maintenance }));
        routes.Open("GET", "/functions/api/MaintenancePlanned", _ => ServerReply.Json(new ServerMaintenancePlan
        {
            IsPlanned = server.Faults.PlannedMaintenance != null,
            StartDateTime = server.Faults.PlannedMaintenance?.Start ?? default,
            EndDateTime = server.Faults.PlannedMaintenance?.End ?? default,
        }));
    }

    public void Tick() { }

    /// <summary>A new account, whose name and address are free. It may have to wait for the link in its mail.</summary>
    internal Account Register(string login, string email, string passwordHash)
    {
        var account = Book.Add(login, email, passwordHash, !server.Settings.ConfirmAccounts, server.Clock.GetUtcNow());
        if (!account.IsActive)
            Mails.Send(account, MailKind.Activation);
        return account;
    }
}
