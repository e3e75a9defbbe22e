namespace Velmor.Multiplayer;

/// <summary>Counts down the time that a player has left.</summary>
public static class PlayerClock
{
    public static void StopTimer() { }
}
