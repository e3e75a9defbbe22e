using Velmor.Multiplayer.Data;
using Message = Velmor.Multiplayer.Messages.Message;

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

    public int Count => 0;

    public bool IsRunning(string matchId) => false;

    /// <summary>A room has started: deals the match, moves its people there and sends them the start message.</summary>
    /// <param name="settings">Its room id becomes the match's.</param>
    public void Start(LobbyRoom settings, IReadOnlyList<MatchSeat> seats) => throw new NotImplementedException();

    /// <summary>The match that waits for the player, or the notice that it has waited long enough; to be sent right after he came into the lobby.</summary>
    public Message? OfferFor(Guid player) => null;

    /// <summary>The asynchronous matches of a player.</summary>
    public List<AsynchronousGame> GamesOf(Guid player) => [];

    /// <summary>Those that anybody may watch.</summary>
    public List<GameToSpectate> GamesToWatch() => [];

    /// <summary>
    /// The next numbered text of a player, which the streams deliver once and in order. False refuses it, also when there
    /// is no such match any more.
    /// </summary>
    public bool Take(Session player, string matchId, string text) => false;
}
