/*
 * Tells the lobby about people: who comes, who leaves, who invites and which guest was refused.
 * Arrivals and invitations carry their record as document text, which Read turns into an object
 * when the message runs; if that fails, nothing is shown. Departures need only the id. The lobby's
 * player list and the joined room are separate, so entering or leaving one of them has its own
 * message.
 */
using Velmor.Multiplayer.Data;

namespace Velmor.Multiplayer.Messages;

/// <summary>Somebody came into the lobby, or does something else there now.</summary>
public class LobbyPlayerMessage(string playerInfo) : AnyRoomMessage
{
    /// <summary>
    /// Stays text until the message runs, so that ExecuteLogic can read it twice and give each list
    /// a separate object.
    /// </summary>
    public string? playerInfo = playerInfo;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom)
    {
        if (Read<PlayerInfo>(playerInfo) is not { } player)
            return;
        playerList.AddNewPlayer(player);
        // Each list changes its own record.
        if (gameRoom is IGameRoomMobile { InviteBuddiesPanel: { } invitable })
            invitable.AddPlayer(Read<PlayerInfo>(playerInfo)!);
    }
}

public class PlayerInLobbyLeftMessage(Guid id) : AnyRoomMessage
{
    public Guid id = id;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom)
    {
        playerList.RemovePlayer(id);
        // Matches only a mobile room whose panel is not null; otherwise there is no list of
        // invitable people to update.
        if (gameRoom is IGameRoomMobile { InviteBuddiesPanel: { } invitable })
            invitable.RemovePlayer(id);
    }
}

/// <summary>Somebody came into the own room.</summary>
public class NewPlayerMessage(string playerInfo) : AnyRoomMessage
{
    public string? playerInfo = playerInfo;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom)
    {
        // The false says that the room is already filled and this player joins later.
        if (Read<PlayerInfo>(playerInfo) is { } player)
            gameRoom.AddPlayer(player, false);
    }
}

/// <summary>
/// Somebody left the own room. The lobby's player list stays as it is, since leaving the room is
/// not leaving the lobby.
/// </summary>
public class PlayerInRoomLeftMessage(Guid id) : AnyRoomMessage
{
    public Guid id = id;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom) => gameRoom.RemovePlayer(id);
}

public class InviteMessage(string inviteData) : AnyRoomMessage
{
    public string? inviteData = inviteData;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom)
    {
        if (Read<InvitationReceived>(inviteData) is { } invitation)
            lobby.ShowInvite(invitation);
    }
}

/// <summary>Somebody whom the own room has invited wanted to come and could not.</summary>
public class GuestRefusedMessage(string name, JoinRoomErrorStatus reason) : AnyRoomMessage
{
    /// <summary>
    /// Null when the received text had no name, because the constructor does not run then;
    /// ExecuteLogic passes an empty name instead.
    /// </summary>
    public string? name = name;
    public JoinRoomErrorStatus reason = reason;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom)
        => gameRoom.TellOfRefusedGuest(name ?? "", reason);
}
