using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer;

/// <summary>Tells the lobby that the server does not answer any more. Never travels, so no text can name it.</summary>
public class GetUpdateExceptionMessage(GameServerError error) : AnyRoomMessage
{
    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom) => lobby.GetUpdateException(error);
}
