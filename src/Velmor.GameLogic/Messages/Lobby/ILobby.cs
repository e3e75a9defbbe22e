using Velmor.Multiplayer.Data;

namespace Velmor.Multiplayer.Messages;

/// <summary>What the messages ask of the lobby.</summary>
public interface ILobby
{
    /// <summary>The lobby takes no more messages.</summary>
    void OnGameStarted();
    void LoadGameScene();
    void ShowInvite(InvitationReceived inviteData);
    /// <summary>Offers the way back to a synchronous game.</summary>
    void ShowPlayAndStayReconnectPanel(string roomId, int timeLeft, GameType gameType, bool rankedGame, bool isLastPlayer, bool isExcused = false);
    /// <summary>Offers the way back to an asynchronous game.</summary>
    void ShowPlayAndGoReconnectPanel(string roomId, int timeLeft, GameType gameType, bool rankedGame);
    void ShowGameInterruptedPanel(GameType gameType, bool isRanked, int timeInMinutes);
    void GetUpdateException(GameServerError error);
}

/// <summary>The people in the lobby.</summary>
public interface IPlayerList
{
    void AddNewPlayer(PlayerInfo player);
    void RemovePlayer(Guid id);
}

/// <summary>The rooms that one can join.</summary>
public interface IGameList
{
    void AddNewRoom(LobbyRoom room);
    void RemoveRoom(string id);
}

/// <summary>The room that one has joined, as both presentations know it.</summary>
public interface IAnyGameRoom
{
    /// <param name="onInit">the room is just being filled</param>
    void AddPlayer(PlayerInfo player, bool onInit);
    void RemovePlayer(Guid id);
    void AddBot(Bot bot, bool onInit);
    void RemoveBot(int slot);
    void PromoteNewAdmin(Guid id);
    void TellOfRefusedGuest(string name, JoinRoomErrorStatus reason);
    void SetSlotsOrder(List<int> oldSlots, List<int> newSlots, List<Guid> ids);
    void FactionAndMatChoosen(int faction, int playerMat, int slot);
}

public interface IGameRoom : IAnyGameRoom
{
    void ChangeReadyState(Guid id, bool isReady);
}

public interface IGameRoomMobile : IAnyGameRoom
{
    /// <summary>Whom one may invite; none where nobody can be invited.</summary>
    IInviteBuddiesPanel? InviteBuddiesPanel { get; }
    void SetReadyPlayer(Guid id, bool isReady);
    /// <summary>The seats turn from those that one fills to those that choose factions and mats.</summary>
    void ShowSelection();
    void StartChoosing();
}

/// <summary>The people in the lobby whom the room's admin may invite. Both tell whether the list changed.</summary>
public interface IInviteBuddiesPanel
{
    bool AddPlayer(PlayerInfo player);
    bool RemovePlayer(Guid id);
}
