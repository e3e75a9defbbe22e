/*
 * Gives the lobby's calls something to bind to. Most methods here do nothing when called;
 * AddPlayer alone has an effect, as it appends the seat to playersInGame.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer;

// What the lobby calls already: delete this file with the first bodies.
public partial class MultiplayerController
{
    /// <summary>
    /// Each prefix ends with a slash, so a name can follow it directly.
    /// </summary>
    public const string LOBBY_SERVICE = "Lobby/", ROOM_SERVICE = "Room/", GAME_SERVICE = "Game/", FRIENDS_SERVICE = "Friends/",
        RELATIONSHIP_SERVICE = "RelationshipService.svc/", VELMOR_SERVICE = "Velmor/", STRESS_TEST_SERVICE = "StressTest/";

    public bool IsLoading;

    public void InitMultiplayer() { }
    public void ClearInLobby() { }
    public void InitAfterReturnToGame(GameManager gameManager, int playerClock, int messageCounter) { }
    public void InitObserverGame(GameManager gameManager, int messageCounter) { }
    public void AddPlayer(PlayerData seat) => playersInGame.Add(seat);
    public void ReceivedChatMessage(ChatMessage message) { }
    public void RestoredChatMessages(List<ChatMessage> messages) { }
}

public static partial class RequestController
{
    /// <summary>
    /// Static, so messages left in it outlast a change of scene.
    /// </summary>
    public static readonly Queue<Message> serverUpdates = [];
    public static bool getUpdateReady;
}
