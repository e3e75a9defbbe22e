namespace Velmor.Server;

/// <summary>
/// Secrets that a device keeps in place of the password. Each opens the account until its time is over or the password
/// changes.
/// </summary>
sealed class Tickets(AccountBook accounts, TimeProvider clock)
{
    /// <summary>A device that was not started for so long asks for the password again.</summary>
    public static readonly TimeSpan LongValidity = TimeSpan.FromDays(180);
    /// <summary>The device keeps the new ticket only after the reply, which may be lost.</summary>
    static readonly TimeSpan validityAfterUse = TimeSpan.FromMinutes(10);
    const int MostOfEachUse = 10;

    public string Issue(Account account, TicketUse use, TimeSpan validity, string token = "")
    {
        var now = clock.GetUtcNow();
        account.Tickets.RemoveAll(known => known.Until < now);
        // First those that were used already: another device may still need the others.
        if (account.Tickets.FindAll(known => known.Use == use) is { Count: >= MostOfEachUse } alike)
            account.Tickets.Remove(alike.MinBy(known => known.Until)!);
        var ticket = Secret.New(account.Id);
        account.Tickets.Add(new Ticket(use, Secret.HashOf(ticket), Secret.HashOf(token), now + validity));
        accounts.Keep(account);
        return ticket;
    }

    /// <summary>The account that the ticket opens, if it is valid.</summary>
    public Account? Find(string? ticket, TicketUse use) => Find(ticket, use, out _);

    /// <summary>The same for the last time: whoever uses it gets a new one.</summary>
    public Account? Redeem(string? ticket, TicketUse use)
    {
        if (Find(ticket, use, out var place) is not { } account)
            return null;
        if (!WasUsed(account.Tickets[place]))
            account.Tickets[place] = account.Tickets[place] with { Until = clock.GetUtcNow() + validityAfterUse };
        return account;
    }

    public bool WasUsed(Ticket ticket) => ticket.Until <= clock.GetUtcNow() + validityAfterUse;

    /// <param name="place">among the tickets of the account</param>
    public Account? Find(string? ticket, TicketUse use, out int place)
    {
        place = -1;
        if (ticket == null || Secret.AccountIn(ticket) is not { } id || accounts.Find(id) is not { } account)
            return null;
        var hash = Secret.HashOf(ticket);
        place = account.Tickets.FindIndex(known => known.Use == use && known.Hash == hash && known.Until >= clock.GetUtcNow());
        return place < 0 ? null : account;
    }
}
