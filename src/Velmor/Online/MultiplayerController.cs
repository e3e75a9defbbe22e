using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer;

/// <summary>The online game of this device, from the lobby to the end of the match; idle in a local game.</summary>
public sealed partial class MultiplayerController : Singleton<MultiplayerController>, IOnlineSeats
{
    public const string
        LOGIN_SERIVCE = "Login/",
        LOBBY_SERVICE = "Lobby/",
        ROOM_SERVICE = "Room/",
        VELMOR_SERVICE = "Velmor/",
        GAME_SERVICE = "Game/",
        RECONNECT_SERVICE = "Reconnect/",
        FRIENDS_SERVICE = "Friends/",
        RELATIONSHIP_SERVICE = "RelationshipService.svc/",
        REVIEW_SERVICE = "Reviews/",
        STRESS_TEST_SERVICE = "StressTest/";

    GameManager? gameManager;

    /// <summary>The match is lost for this player, or the lobby gets no answers.</summary>
    public bool Disconnected;
    public bool RunOutOfTime;
    /// <summary>The match that is being loaded has begun already.</summary>
    public bool ReturningToStartedGame;
    /// <summary>The board is being built. What arrives waits for it.</summary>
    public bool IsLoading;
    /// <summary>The opening flight is on: the menu stays closed, and what arrives waits.</summary>
    public bool IsFactionPresentationInProgress;
    /// <summary>Asked for, but not dealt yet.</summary>
    public bool WaitingForCombatCards;
    /// <summary>Minutes with which every clock began.</summary>
    public int StartingPlayerClock { get; set; }

    public static event Action<ChatMessage>? OnChatMessageReceived;
    /// <summary>The lines that were written before this player came back; none in a new match.</summary>
    public static event Action<List<ChatMessage>>? OnChatMessageRestored;
    /// <summary>Somebody took back a seat that a bot had looked after.</summary>
    public static event Action? OnPlayerReconnected;
    /// <summary>All others have left for good.</summary>
    public static event Action? OnAlone;

    /// <summary>Opens the scene of the match, also from itself. Set by the program's start, because scenes stand above online games.</summary>
    public static Action OpenMatch { get; set; } = static () => { };

    static MultiplayerController() => App.Resetting += () =>
    {
        OnChatMessageReceived = null;
        OnChatMessageRestored = null;
        OnPlayerReconnected = null;
        OnAlone = null;
        PlayerInfo.me = PlayerInfo.Nobody();
        OnlineSeats.Current = new NoSeats();
        MessageExecutor.ResetLastMessageCounter();
    };

    public bool IsMultiplayer => gameManager is { IsMultiplayer: true };
    public bool SpectatorMode => gameManager is { SpectatorMode: true };
    public bool Asynchronous => gameManager is { IsAsynchronous: true };
    public bool Ranked => gameManager is { IsRanked: true };
    public bool InLobby => gameManager == null;
    /// <summary>The server has sent the scores. Before that it may still wait for a step of this player, also when the match looks finished here.</summary>
    public bool MatchIsOver { get; private set; }
    /// <summary>All others have left for good, or not come back after an outage: whoever goes now loses nothing.</summary>
    public bool IsAlone { get; private set; }
    /// <summary>It was an outage.</summary>
    public bool OthersMayReturn { get; private set; }
    public int NumberOfPeople => gameManager?.GetPlayersWithoutAICount() ?? 0;

    public void ReceivedChatMessage(ChatMessage message) => OnChatMessageReceived?.Invoke(message);
    public void RestoredChatMessages(List<ChatMessage> messages) => OnChatMessageRestored?.Invoke(messages);

    /// <summary>Before the visit has begun nobody could hear it.</summary>
    public void SendMessageToOtherPlayers(ChatMessage message)
    {
        if (sendMessageTimer != null) RequestController.AddAction(message);
    }
}
