namespace Velmor.Multiplayer.Messages;

/// <summary>What the messages ask of the online game controller: its seats, their clocks and the cards it waits for.</summary>
public interface IOnlineSeats
{
    /// <summary>The faction of the signed-in user.</summary>
    int OwnFaction { get; }
    /// <summary>The seconds left on the clock of this device's own seat.</summary>
    int OwnTimeLeft { get; }
    /// <summary>The seat of the match's current player becomes the active one.</summary>
    void SetCurrentPlayer();
    void SetCurrentPlayer(int faction);
    void DisableActivePlayer(int faction);
    void NextTurn();
    void UpdatePlayerTimeLeft(int faction, int timeLeft);
    void StopPlayerClock();
    void StartPlayerClock();
    void CombatCardsReceived();
}

/// <summary>Where the online game controller puts itself for the messages to find it. Without one, no seat follows them.</summary>
public static class OnlineSeats
{
    public static IOnlineSeats Current { get; set; } = new NoSeats();

    sealed class NoSeats : IOnlineSeats
    {
        public int OwnFaction => 0;
        public int OwnTimeLeft => 0;
        public void SetCurrentPlayer() { }
        public void SetCurrentPlayer(int faction) { }
        public void DisableActivePlayer(int faction) { }
        public void NextTurn() { }
        public void UpdatePlayerTimeLeft(int faction, int timeLeft) { }
        public void StopPlayerClock() { }
        public void StartPlayerClock() { }
        public void CombatCardsReceived() { }
    }
}
