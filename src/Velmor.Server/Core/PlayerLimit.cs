namespace Velmor.Server;

/// <summary>
/// A limit for each signed-in player, and a wider one for all players of the same sender together: accounts cost nothing, so
/// somebody can have hundreds of them.
/// </summary>
sealed class PlayerLimit(double perSecond, double atOnce, TimeProvider clock)
{
    /// <summary>Behind one address there may be a whole household.</summary>
    const int Household = 5;

    readonly RateLimit<Guid> ofPlayer = new(perSecond, atOnce, clock);
    readonly RateLimit<string> ofSender = new(Household * perSecond, Household * atOnce, clock);

    public bool Allows(Session player) => Allows(player.Id, player.Sender);

    public bool Allows(Guid player, string sender) => ofPlayer.Allows(player) && (IsThisMachine(sender) || ofSender.Allows(sender));

    /// <summary>Whoever is in front of the server's own machine, or behind a gate on it, may be everybody.</summary>
    static bool IsThisMachine(string sender) => sender is "" or "::" || sender.StartsWith("127.", StringComparison.Ordinal);
}
