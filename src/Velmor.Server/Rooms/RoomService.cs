using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server;

/// <summary>Lobby, rooms, the choice of factions and mats, what players see of each other.</summary>
public sealed class RoomService : IService
{
    readonly ServerCore server;
    /// <summary>Everybody in the lobby is told of most of them.</summary>
    readonly PlayerLimit changes;

    public RoomService(ServerCore server)
    {
        this.server = server;
        Records = new PlayerRecords(server.Documents);
        Results = new MatchResults(server, Records);
        Lobby = new Lobby(server, Records);
        changes = new PlayerLimit(perSecond: 5, atOnce: 50, server.Clock);
    }

    public PlayerRecords Records { get; }
    public MatchResults Results { get; }
    internal Lobby Lobby { get; }

    /// <summary>Whether the player has a device that shows notifications.</summary>
    public bool HasDevice(Guid player) => server.Documents.Read(PeopleCalls.DeviceKind, player.ToString()) != null;

    /// <summary>Rating or karma of somebody have changed while he is in the lobby: a match that he has left is over. He is told, too.</summary>
    public void TellStanding(Guid player)
    {
        if (server.Sessions.Find(player) is { Place: Place.Lobby or Place.Room } session)
            Lobby.Tell(new LobbyPlayerMessage(GameSerializer.Serialize(Lobby.Describe(session))));
    }

    /// <summary>He goes on with a match or watches one, and the others see him no longer.</summary>
    public void LeaveLobby(Session player) => Lobby.Leave(player);

    public void Register(Routes routes)
    {
        // A late call would lead a player out of the match to which he has come back.
        new LobbyCalls(server, Lobby, Records).Register((verb, path, answer) => Answer(verb, path, (player, request) =>
            verb == "GET" || player.Follow(request) ? answer(player, request) : Session.NothingWaits));
        new RoomCalls(server, Lobby).Register(Answer);
        new PeopleCalls(server, Lobby).Register(Answer);

        void Answer(string verb, string path, PlayerAnswer answer) => routes.Player(verb, path, (player, request) => player.Once(request, () =>
        {
            if (verb != "GET" && !changes.Allows(player))
                return ServerReply.Refusal("Too many changes at once.", 429);
            try
            {
                return answer(player, request);
            }
            catch (RefusedException refusal)
            {
                return refusal.Reply;
            }
        }));
    }

    public void Tick()
    {
        Lobby.DropSilent();
        var now = server.Clock.GetUtcNow();
        foreach (var room in Lobby.Rooms)
        {
            room.ReplaceSilentAdmin(now);
            room.MarkSilent(now);
            room.PickForSilent(Random.Shared, now);
        }
    }
}
