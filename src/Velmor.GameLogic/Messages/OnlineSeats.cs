using Velmor.GameLogic;
using Velmor.Multiplayer.Data;

namespace Velmor.Multiplayer.Messages;

/// <summary>What the messages ask of the online game controller: its seats, their clocks, its chat and its way to the server.</summary>
public interface IOnlineSeats
{
    /// <summary>The faction of the signed-in user.</summary>
    int OwnFaction { get; }
    /// <summary>The seconds left on the clock of this device's own seat.</summary>
    int OwnTimeLeft { get; }
    /// <summary>Of the running match; false without one.</summary>
    bool Asynchronous { get; }
    bool Ranked { get; }

    // The turn and its clock.

    /// <summary>The seat of the match's current player becomes the active one.</summary>
    void SetCurrentPlayer();
    void SetCurrentPlayer(int faction);
    void DisableActivePlayer(int faction);
    void NextTurn();
    void UpdatePlayerTimeLeft(int faction, int timeLeft);
    void StopPlayerClock();
    void StartPlayerClock();
    /// <summary>The own time is over.</summary>
    void ShowOutOfTimePanel();
    void CombatCardsReceived();

    // The start of a match.

    /// <summary>A new match takes the place of the old one; the seats follow.</summary>
    void AddPlayer(PlayerData seat);
    void StartMultiplayer(GameManager match);
    void AdjustOwnerPlayer();
    /// <summary>Minutes with which every clock began.</summary>
    int StartingPlayerClock { get; set; }
    void PlayerMapLoaded(Guid id);
    void PlayerMapLoadedByFaction(int faction);
    void ForceStart();

    // Who left, and who came back.

    PlayerData? GetPlayerData(int faction);
    PlayerData? GetPlayerDataById(Guid id);
    void OverridePlayerWithAi(int faction);
    void OverrideAiWithPlayer(string name, Guid id, int faction, int playerClock);
    /// <summary>All others have left for good, or not come back after an outage.</summary>
    void StayAlone(bool afterOutage);

    // Chat.

    void ReceivedChatMessage(ChatMessage message);
    void RestoredChatMessages(List<ChatMessage> messages);

    // The way to the server.

    /// <summary>The server has taken or refused the message of that number: it need not be sent again.</summary>
    void RemoveMessageFromQueue(int messageCounter);
    /// <summary>Puts a message of this device behind those that have arrived.</summary>
    void AddServerUpdate(Message message);
    /// <summary>What is still to be sent belongs to no match, and its numbers begin anew. What has arrived stays: the server does not send it again.</summary>
    void ResetOutgoingMessages();
    /// <summary>Asks for the whole match, because this device's differs.</summary>
    void GetServerGameState();
    /// <summary>The document of the whole match takes the place of the running one.</summary>
    void ReplaceMatch(string document);
}

/// <summary>Where the online game controller puts itself for the messages to find it. Without one, no seat follows them.</summary>
public static class OnlineSeats
{
    public static IOnlineSeats Current { get; set; } = new NoSeats();
}

/// <summary>No online game runs here. Whoever needs only some of the seats begins with this.</summary>
public class NoSeats : IOnlineSeats
{
    public virtual int OwnFaction => 0;
    public virtual int OwnTimeLeft => 0;
    public virtual bool Asynchronous => false;
    public virtual bool Ranked => false;
    public virtual void SetCurrentPlayer() { }
    public virtual void SetCurrentPlayer(int faction) { }
    public virtual void DisableActivePlayer(int faction) { }
    public virtual void NextTurn() { }
    public virtual void UpdatePlayerTimeLeft(int faction, int timeLeft) { }
    public virtual void StopPlayerClock() { }
    public virtual void StartPlayerClock() { }
    public virtual void ShowOutOfTimePanel() { }
    public virtual void CombatCardsReceived() { }
    public virtual void AddPlayer(PlayerData seat) { }
    public virtual void StartMultiplayer(GameManager match) { }
    public virtual void AdjustOwnerPlayer() { }
    public virtual int StartingPlayerClock { get; set; }
    public virtual void PlayerMapLoaded(Guid id) { }
    public virtual void PlayerMapLoadedByFaction(int faction) { }
    public virtual void ForceStart() { }
    public virtual PlayerData? GetPlayerData(int faction) => null;
    public virtual PlayerData? GetPlayerDataById(Guid id) => null;
    public virtual void OverridePlayerWithAi(int faction) { }
    public virtual void OverrideAiWithPlayer(string name, Guid id, int faction, int playerClock) { }
    public virtual void StayAlone(bool afterOutage) { }
    public virtual void ReceivedChatMessage(ChatMessage message) { }
    public virtual void RestoredChatMessages(List<ChatMessage> messages) { }
    public virtual void RemoveMessageFromQueue(int messageCounter) { }
    public virtual void AddServerUpdate(Message message) { }
    public virtual void ResetOutgoingMessages() { }
    public virtual void GetServerGameState() { }
    public virtual void ReplaceMatch(string document) { }
}
