namespace Velmor.Server;

/// <summary>The running matches.</summary>
public sealed class MatchService(ServerCore server) : IService
{
    readonly ServerCore server = server;

    public void Register(Routes routes)
    {
    }

    public void Tick()
    {
    }

    /// <summary>A room has started: deals the match and sends it to its players.</summary>
    public void Start(NewMatch match) => throw new NotImplementedException();

    /// <summary>
    /// The next numbered text of a player, which the streams deliver once and in order. False refuses it, also when there
    /// is no such match any more.
    /// </summary>
    public bool Take(Session player, string matchId, string text) => false;
}
