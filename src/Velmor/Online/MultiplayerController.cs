using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer;

/// <summary>The online game of this device; idle in a local game.</summary>
public partial class MultiplayerController : Singleton<MultiplayerController>
{
    public bool IsMultiplayer, SpectatorMode, Asynchronous, Disconnected, RunOutOfTime, ReturningToStartedGame;
    /// <summary>The opening flight is on; the menu stays closed.</summary>
    public bool IsFactionPresentationInProgress;
    /// <summary>Asked for, but not dealt yet.</summary>
    public bool WaitingForCombatCards;
    public List<PlayerData> playersInGame = [];
    public bool AllPlayersLoaded => playersInGame.TrueForAll(seat => seat.MapLoaded);

    /// <summary>Somebody took back a seat that a bot had looked after.</summary>
    public static event Action? OnPlayerReconnected;

    static MultiplayerController() => App.Resetting += () =>
    {
        OnPlayerReconnected = null;
        PlayerInfo.me = PlayerInfo.Nobody();
        OnlineSeats.Current = new NoSeats();
    };

    public static void TellPlayerReconnected() => OnPlayerReconnected?.Invoke();

    int OwnSeat => SpectatorMode ? -1 : playersInGame.FindIndex(seat => seat.Faction == PlayerInfo.me.Faction);

    /// <summary>None for a spectator.</summary>
    public PlayerData? GetOwnerPlayer() => OwnSeat is >= 0 and var seat ? playersInGame[seat] : null;

    /// <summary>The seat so many places after the own one, or after the first one for a spectator.</summary>
    public PlayerData? GetPlayerAtOffsetFromOwner(int offset) =>
        offset < playersInGame.Count ? playersInGame[(Math.Max(0, OwnSeat) + offset) % playersInGame.Count] : null;

    public void CloseMultiplayer() { }
    public void ReturnToLobby() { }
    public void Forfeit() { }
    public void LeaveTimeoutedSyncGame() { }
    public void MyMapLoaded() { }
}
