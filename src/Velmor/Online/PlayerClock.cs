namespace Velmor.Multiplayer;

/// <summary>Counts down the time of whoever acts. The server corrects it with each turn.</summary>
public static class PlayerClock
{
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
        // The server may be away, and its clocks with it. It tells how much is left when the connection is back.
        if (ConnectionProblem.ErrorShown) return;
        Online.Awaited.ForEach(Decrease);
        if (Online.SpectatorMode || Online.GetOwnerPlayer() is not { PlayerClock: <= 0 } own) return;
        StopTimer();
        Online.UpdatePlayerClockOnServer(own);   // also when the server's count left him nothing after a dead line
        ConnectionProblem.ShowOutOfTimePanel();
    }

    static void Decrease(PlayerData seat)
    {
        // Nor does the server count the time of somebody whom it does not hear. Days pass for everybody.
        if (IsUnheard(seat) && !Online.Asynchronous) return;
        if (seat.PlayerClock > 0 && --seat.PlayerClock == 0 && seat != Online.GetOwnerPlayer()) Online.UpdatePlayerClockOnServer(seat);
    }

    static bool IsUnheard(PlayerData seat) => seat.IsSilent || seat == Online.GetOwnerPlayer() && RequestController.IsLineSilent;
}
