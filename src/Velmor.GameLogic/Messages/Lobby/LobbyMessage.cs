using System.Xml;
using Velmor.GameLogic.Services;
using Velmor.Utilities;

namespace Velmor.Multiplayer.Messages;

/// <summary>A lobby message that does the same whichever room the lobby shows.</summary>
public abstract class AnyRoomMessage : Message, IExecutableLobbyMessage
{
    public void Execute(ILobby lobby, IPlayerList playerList, IGameList gameList, IGameRoom gameRoom)
        => ExecuteLogic(lobby, playerList, gameList, gameRoom);
    public void Execute(ILobby lobby, IPlayerList playerList, IGameList gameList, IGameRoomMobile gameRoom)
        => ExecuteLogic(lobby, playerList, gameList, gameRoom);

    protected abstract void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom);

    /// <summary>The record that a message carries as a document; none when it is damaged, and the message then has no effect.</summary>
    protected T? Read<T>(string? document) where T : class
    {
        try
        {
            return GameSerializer.DeserializeObject<T>(document ?? "");
        }
        // The reader wraps what it finds.
        catch (Exception error) when (error is InvalidOperationException or XmlException)
        {
            GameServices.Log.Warning($"{GetType().Name} cannot be read: {error.Message}");
            return null;
        }
    }
}
