namespace Velmor.Multiplayer;

/// <summary>Counts down the time of whoever acts. The server corrects it with each turn.</summary>
public static class PlayerClock
{
    /// <summary>In seconds. Until then the server has told how much is left, when the connection is back.</summary>
    const int KeptWithoutConnection = 10;

    static RealTimeTimer? playerClockTimer;

    static MultiplayerController Online => MultiplayerController.Instance;

    public static void InitTimer()
    {
        RemoveTimer();
        playerClockTimer = new(1000, repeating: true, DecreaseTimeLeft);
    }

    public static void StartTimer() => playerClockTimer?.Start();
    public static void StopTimer() => playerClockTimer?.Stop();

    public static void RemoveTimer()
    {
        playerClockTimer?.Dispose();
        playerClockTimer = null;
    }

    static void DecreaseTimeLeft()
    {
        Decrease(Online.GetActivePlayer());
        Decrease(Online.GetSecondActivePlayer());
        if (Online.SpectatorMode || Online.GetOwnerPlayer() is not { PlayerClock: <= 0 }) return;
        StopTimer();
        ConnectionProblem.ShowOutOfTimePanel();
    }

    static void Decrease(PlayerData? seat)
    {
        // Without a connection nobody's time can end here: the server may have been away, and its clocks with it.
        if (seat is { PlayerClock: <= KeptWithoutConnection } && ConnectionProblem.ErrorShown) return;
        if (seat is { PlayerClock: > 0 } && --seat.PlayerClock == 0) Online.UpdatePlayerClockOnServer();
    }
}
