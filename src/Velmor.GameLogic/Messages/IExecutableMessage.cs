using Velmor.GameLogic;

namespace Velmor.Multiplayer.Messages;

/// <summary>A message that repeats another device's step on the running match.</summary>
public interface IExecutableMessage
{
    void Execute(GameManager gameManager);
}

/// <summary>A message that changes what the lobby shows. The lobby has one of the two rooms.</summary>
public interface IExecutableLobbyMessage
{
    void Execute(ILobby lobby, IPlayerList playerList, IGameList gameList, IGameRoom gameRoom);
    void Execute(ILobby lobby, IPlayerList playerList, IGameList gameList, IGameRoomMobile gameRoom);
}
