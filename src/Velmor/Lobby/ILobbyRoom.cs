using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer;

/// <summary>The screen of the room that one has joined, as the lobby opens and covers it.</summary>
public interface ILobbyRoom
{
    /// <summary>The host sent this player away.</summary>
    event Action? PlayerKicked;
    /// <summary>The choice of factions has begun as soon as the server says so. What it tells the others of it may come before, and has to wait.</summary>
    bool IsOrderOnItsWay { get; }
    /// <summary>Shows a room that was just joined.</summary>
    void Init(Data.LobbyGame room);
    /// <summary>Something covers it; the seat stays.</summary>
    void Hide();
    void Restore();
    /// <summary>Forgets the room; the seat is gone.</summary>
    void Leave();
}

/// <summary>The room on phones. While a phone sleeps, the others go on choosing, so the lobby sets its clock right afterwards.</summary>
public interface IPhoneRoom : ILobbyRoom, IGameRoomMobile
{
    void Show();
    /// <summary>The seat that chooses; -1 for none.</summary>
    int SlotChoosing { get; }
    bool IsOwnSlot(int slot);
    /// <summary>Seconds; none while nobody chooses.</summary>
    int? ChoiceTimeLeft { get; set; }
}
