namespace Velmor.Multiplayer;

/// <summary>The online game of this device; idle in a local game.</summary>
public class MultiplayerController : Singleton<MultiplayerController>
{
    public bool IsMultiplayer, SpectatorMode, Asynchronous, Disconnected, RunOutOfTime, ReturningToStartedGame;
    /// <summary>The opening flight is on; the menu stays closed.</summary>
    public bool IsFactionPresentationInProgress;
    /// <summary>Asked for, but not dealt yet.</summary>
    public bool WaitingForCombatCards;
    public List<PlayerData> playersInGame = [];
    public bool AllPlayersLoaded => playersInGame.TrueForAll(seat => seat.MapLoaded);

    public PlayerData? GetOwnerPlayer() => null;
    public void CloseMultiplayer() { }
    public void ReturnToLobby() { }
    public void Forfeit() { }
    public void LeaveTimeoutedSyncGame() { }
    public void MyMapLoaded() { }
}
