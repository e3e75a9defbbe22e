using Velmor.Multiplayer.Data;

namespace Velmor.Server;

/// <summary>Accounts, signing in, friends, maintenance.</summary>
public sealed class AccountService(ServerCore server) : IService
{
    /// <summary>All accounts; a player's <see cref="Session.Id"/> is the id of his.</summary>
    public AccountBook Book { get; } = new(server.Documents);

    internal SignIn SignIn { get; private set; } = null!;

    public void Register(Routes routes)
    {
        var passwords = new Passwords(server.Settings.PasswordRounds);
        SignIn = new SignIn(server, Book, passwords);
        var mails = new Mails(server, Book);
        var forms = new AccountForms(server, Book, passwords, SignIn, mails);
        SignIn.Register(routes);
        mails.Register(routes);
        forms.Register(routes);
        new Buddies(Book, forms).Register(routes);

        routes.Open("GET", "/functions/api/Maintenance", _ => ServerReply.Json(new ServerMaintenance { InMaintenance = server.Faults.Maintenance }));
        routes.Open("GET", "/functions/api/MaintenancePlanned", _ => ServerReply.Json(new ServerMaintenancePlan
        {
            IsPlanned = server.Faults.PlannedMaintenance != null,
            StartDateTime = server.Faults.PlannedMaintenance?.Start ?? default,
            EndDateTime = server.Faults.PlannedMaintenance?.End ?? default,
        }));
    }

    public void Tick() { }
}
