/*
 * Gives the lobby a room, two windows, a room factory and a seat count that it can build and call.
 * The room and both windows are hidden by their Make, and their other methods do nothing, so
 * calling them neither shows anything nor keeps what is passed.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer;

/// <summary>Room and opening of games are on their way: delete this file with them.</summary>
public sealed class GameRoom : Component, IGameRoom, ILobbyRoom
{
    /// <summary>
    /// Not raised in this class, so a subscribed handler does not run.
    /// </summary>
    public event Action? PlayerKicked;
    public static GameRoom Make(SceneObject canvas, Lobby lobby)
    {
        var room = Skin.Group(canvas, "Room").Add<GameRoom>();
        room.Object.SetActive(false);
        return room;
    }
    public void Init(Data.LobbyGame room) { }
    public void Hide() { }
    public void Restore() { }
    public void AddPlayer(PlayerInfo player, bool onInit) { }
    public void RemovePlayer(Guid id) { }
    public void AddBot(Data.Bot bot, bool onInit) { }
    public void RemoveBot(int slot) { }
    public void PromoteNewAdmin(Guid id) { }
    public void SetSlotsOrder(List<int> oldSlots, List<int> newSlots, List<Guid> ids) { }
    public void FactionAndMatChoosen(int faction, int playerMat, int slot) { }
    public void ChangeReadyState(Guid id, bool isReady) { }
}

public class CreateGamePanel : Component
{
    /// <summary>
    /// Deactivate does not raise it; whoever waits for Closed gets no signal from that call.
    /// </summary>
    public UiEvent Closed { get; } = new();
    public static CreateGamePanel Make(SceneObject canvas, Lobby lobby)
    {
        var panel = Skin.Group(canvas, "CreateGame").Add<CreateGamePanel>();
        panel.Object.SetActive(false);
        return panel;
    }
    public void Activate() { }
    public void Deactivate() { }
}

public sealed class ForfeitGamePanel : Component
{
    public static ForfeitGamePanel Make(SceneObject canvas)
    {
        var panel = Skin.Group(canvas, "Forfeit").Add<ForfeitGamePanel>();
        panel.Object.SetActive(false);
        return panel;
    }
    public void Activate(string gameId, string gameName, bool isRanked, Lobby lobby) { }
}

public static class CreateRoomHelper
{
    /// <summary>
    /// The result is a new room with its default values, whatever the preferences say.
    /// </summary>
    public static Data.LobbyRoom CreateRoomWithPreferences(Data.Preferences preferences) => new();
}

public sealed class PlayersAmount : Component
{
    public static PlayersAmount Make(SceneObject parent, float size, float step) => Skin.Group(parent, "Seats").Add<PlayersAmount>();
    public void Init(bool expansion) { }
    /// <summary>
    /// QuickPlay sends this number as NumberOfPlayers; the flag given to Init has no influence on
    /// it.
    /// </summary>
    public int GetPlayersAmount() => 5;
}
