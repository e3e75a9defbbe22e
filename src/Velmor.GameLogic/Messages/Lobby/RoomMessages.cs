/*
 * Keeps the list of rooms and the joined room in step with the server: rooms open and close, bots
 * and admins change, players get ready, and seats, factions and mats are settled. Most messages
 * make one call that both room presentations share, and so derive from AnyRoomMessage.
 * ReadyMessage and StartingOrderMessage implement IExecutableLobbyMessage themselves, because the
 * two presentations need different calls.
 */
using Velmor.Multiplayer.Data;

namespace Velmor.Multiplayer.Messages;

public class NewRoomMessage(string roomData) : AnyRoomMessage
{
    public string? roomData = roomData;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom)
    {
        // A damaged document gives no room, and the list stays unchanged.
        if (Read<LobbyRoom>(roomData) is { } room)
            gameList.AddNewRoom(room);
    }
}

public class RoomClosedMessage(string id) : AnyRoomMessage
{
    public string? id = id;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom) => gameList.RemoveRoom(id ?? "");
}

public class NewBotMessage(int slot, int difficulty, string name) : AnyRoomMessage
{
    public int slot = slot;
    public int difficulty = difficulty;
    public string? name = name;

    /// <summary>
    /// Bot is built on the receiving device from the plain fields. The false marks an addition to a
    /// room that is already filled.
    /// </summary>
    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom)
        => gameRoom.AddBot(new Bot(slot, difficulty) { Name = name ?? "" }, false);
}

public class BotRemovedMessage(int slot) : AnyRoomMessage
{
    public int slot = slot;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom) => gameRoom.RemoveBot(slot);
}

public class NewAdminMessage(Guid id) : AnyRoomMessage
{
    public Guid id = id;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom) => gameRoom.PromoteNewAdmin(id);
}

public class ReadyMessage(Guid id, bool isReady) : Message, IExecutableLobbyMessage
{
    const int Ready = 1;

    public Guid id = id;
    /// <summary>
    /// Travels as a number, 1 for ready and 0 for not; on receipt any value but 1 counts as not
    /// ready.
    /// </summary>
    public int isReady = isReady ? Ready : 0;

    public void Execute(ILobby lobby, IPlayerList playerList, IGameList gameList, IGameRoom gameRoom) => gameRoom.ChangeReadyState(id, isReady == Ready);
    public void Execute(ILobby lobby, IPlayerList playerList, IGameList gameList, IGameRoomMobile gameRoom) => gameRoom.SetReadyPlayer(id, isReady == Ready);
}

/// <summary>The seats take this order, and factions and mats are chosen one after the other.</summary>
public class StartingOrderMessage(List<int> oldSlots, List<int> newSlots, List<Guid> ids) : Message, IExecutableLobbyMessage
{
    /// <summary>
    /// The three lists may be null after receipt; SetOrder then passes empty ones.
    /// </summary>
    public List<int>? oldSlots = oldSlots;
    public List<int>? newSlots = newSlots;
    public List<Guid>? ids = ids;

    public void Execute(ILobby lobby, IPlayerList playerList, IGameList gameList, IGameRoom gameRoom) => SetOrder(gameRoom);

    public void Execute(ILobby lobby, IPlayerList playerList, IGameList gameList, IGameRoomMobile gameRoom)
    {
        // The seats are put in order before the view turns to the selection and choosing starts.
        // The other presentation needs only the first of these steps.
        SetOrder(gameRoom);
        gameRoom.ShowSelection();
        gameRoom.StartChoosing();
    }

    void SetOrder(IAnyGameRoom room) => room.SetSlotsOrder(oldSlots ?? [], newSlots ?? [], ids ?? []);
}

public class MatAndFactionChoosenMessage(int faction, int playerMat, int slot) : AnyRoomMessage
{
    public int faction = faction;
    public int playerMat = playerMat;
    public int slot = slot;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom)
        => gameRoom.FactionAndMatChoosen(faction, playerMat, slot);
}

/// <summary>Stands in for a message that no longer applies, so that no number is missing.</summary>
public class TokenMessage : AnyRoomMessage
{
    public int id;
    public string? token;

    /// <summary>
    /// Does nothing, but its number still counts. MessageExecutor accepts only the last number plus
    /// one: after 7 comes 8, and without an 8 the 9 would be refused.
    /// </summary>
    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom) { }
}
