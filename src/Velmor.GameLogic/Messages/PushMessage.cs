using Velmor.GameLogic;

namespace Velmor.Multiplayer.Messages;

/// <summary>
/// A notification about a match that is not on the player's screen. A push service would bring it to a device that sleeps;
/// this one comes with the other messages, in the lobby and during another match.
/// </summary>
/// <param name="notification">JSON with the name of its class</param>
public class PushMessage(string notification) : AnyRoomMessage, IExecutableMessage
{
    public string? notification = notification;

    /// <summary>Takes the text of each notification on a device. The program sets it when it starts.</summary>
    public static Action<string> Receiver { get; set; } = _ => { };

    public void Execute(GameManager gameManager) => Receiver(notification ?? "");

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom) => Receiver(notification ?? "");
}
