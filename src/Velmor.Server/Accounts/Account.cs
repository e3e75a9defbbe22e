namespace Velmor.Server;

/// <summary>What is kept of an account. Whatever opens it is kept as a hash.</summary>
public sealed class Account
{
    public Guid Id { get; init; }
    /// <summary>The number by which the account-services kit knows it.</summary>
    public int Number { get; init; }
    public string Login { get; init; } = "";
    public string Email { get; set; } = "";
    public string Password { get; set; } = "";
    public bool IsActive { get; set; }
    public DateTimeOffset Created { get; init; }
    public List<Guid> Friends { get; init; } = [];
    /// <summary>The oldest first.</summary>
    public List<FriendRequest> Requests { get; init; } = [];
    public List<Ticket> Tickets { get; init; } = [];
    /// <summary>Links in mails that have not been opened yet, one of each kind.</summary>
    public Dictionary<MailKind, MailedLink> Links { get; init; } = [];

    /// <summary>
    /// Whoever knew only the one before may have asked for an address of his own, by which he would get the account back. And a password that was
    /// asked for before would take the place of this one.
    /// </summary>
    public void ChangePassword(string hash)
    {
        Password = hash;
        Links.Remove(MailKind.Email);
        Links.Remove(MailKind.Password);
    }
}

/// <summary>Somebody has the player in his list and waits to be in the player's.</summary>
public sealed record FriendRequest(Guid From, DateTimeOffset Since, bool IsSeen);

/// <summary>What a device shows instead of the password.</summary>
/// <param name="Session">the hash of the token that came with it</param>
public sealed record Ticket(TicketUse Use, string Hash, string Session, DateTimeOffset Until);

/// <summary>Signing in to the game again; signing in to the account-services kit again; the kit's calls themselves.</summary>
public enum TicketUse { Game, Kit, KitCalls }

public enum MailKind { Activation, Password, Email }

/// <param name="Value">what counts as soon as the link is opened: the new password's hash, the new address</param>
/// <param name="Asker">from where a new password was asked for: anybody can do that</param>
/// <param name="Earlier">the same link as it was sent before; whichever is opened, it does the same</param>
public sealed record MailedLink(string Hash, string Value, DateTimeOffset Until, string Asker = "", string[]? Earlier = null)
{
    public bool IsOpenedBy(string hash) => Hash == hash || Earlier?.Contains(hash) == true;
}
