using Velmor.GameLogic;

namespace Velmor.Multiplayer.Messages;

/// <summary>The board of that player stands.</summary>
public class MapLoadedMessage(int playerFaction) : Message, IExecutableMessage
{
    public int playerFaction = playerFaction;

    public void Execute(GameManager gameManager) => OnlineSeats.Current.PlayerMapLoadedByFaction(playerFaction);
}

/// <summary>An asynchronous match begins without those who are still loading.</summary>
public class ForceStartMessage : Message, IExecutableMessage
{
    public void Execute(GameManager gameManager) => OnlineSeats.Current.ForceStart();
}

public class TimeLeftMessage(int timeLeft, int faction, bool hasCommitted = false) : Message, IExecutableMessage
{
    /// <summary>Seconds.</summary>
    public int timeLeft = timeLeft;
    public int faction = faction;
    /// <summary>The clock stands: see <see cref="Data.PlayerData.HasCommitted"/>.</summary>
    public bool hasCommitted = hasCommitted;

    public void Execute(GameManager gameManager)
    {
        var seats = OnlineSeats.Current;
        seats.UpdatePlayerTimeLeft(faction, timeLeft);
        if (seats.GetPlayerData(faction) is { } seat)
            seat.HasCommitted = hasCommitted;
    }
}

/// <summary>The receiver's time is over.</summary>
public class OutOfTimeMessage : Message, IExecutableMessage
{
    public void Execute(GameManager gameManager)
    {
        OnlineSeats.Current.StopPlayerClock();
        OnlineSeats.Current.ShowOutOfTimePanel();
    }
}
