using Velmor.GameLogic;
using Velmor.GameLogic.Services;

namespace Velmor.Multiplayer.Messages;

/// <summary>Matches are stored with these numbers, so new ones go to the end.</summary>
public enum Departure
{
    /// <summary>By himself, and he may come back.</summary>
    Left,
    /// <summary>Nothing is heard from his device; he may come back.</summary>
    Silent,
    GaveUp,
    OutOfTime,
    /// <summary>He left before, and the match has waited long enough.</summary>
    StayedAway,
    /// <summary>From a match over days, which waits for him.</summary>
    ForNow,
    /// <summary>He was the last, and has won. The scores follow at once.</summary>
    Won,
}

/// <summary>Somebody left the match: a bot goes on.</summary>
public class PlayerLeftMessage(Guid id, int faction, Departure departure = Departure.Left) : Message, IExecutableMessage
{
    public Guid id = id;
    public int faction = faction;
    public Departure departure = departure;

    public void Execute(GameManager gameManager)
    {
        var seats = OnlineSeats.Current;
        gameManager.OverridePlayerWithAI((Faction)faction);
        seats.OverridePlayerWithAi(faction);
        if (!gameManager.GameStarted)
            seats.PlayerMapLoaded(id);
        SeatNotice.Left(faction, seats.GetPlayerData(faction)?.Name ?? " ", departure);
    }
}

/// <summary>Somebody whose bot plays already cannot come back any more.</summary>
public class SeatLostMessage(string name, int faction, Departure departure) : Message, IExecutableMessage
{
    public string? name = name;
    public int faction = faction;
    public Departure departure = departure;

    public void Execute(GameManager gameManager) => SeatNotice.Left(faction, name ?? "", departure);
}

/// <summary>Nobody else plays, and the receiver loses nothing by going: he has won against all people who have left.</summary>
/// <param name="afterOutage">Others may still come back, or he has won against nobody.</param>
public class LastPlayerMessage(bool afterOutage) : Message, IExecutableMessage
{
    public bool afterOutage = afterOutage;

    public void Execute(GameManager gameManager) => OnlineSeats.Current.StayAlone(afterOutage);
}

/// <summary>Nothing was heard from somebody for some seconds, or he is heard again.</summary>
public class PlayerSilentMessage(int faction, bool isSilent) : Message, IExecutableMessage
{
    public int faction = faction;
    public bool isSilent = isSilent;

    public void Execute(GameManager gameManager)
    {
        if (OnlineSeats.Current.GetPlayerData(faction) is { } seat)
            seat.IsSilent = isSilent;
    }
}

/// <summary>Somebody left an asynchronous match, and keeps the seat.</summary>
public class PlayerLeftAsyncMessage(Guid id) : Message, IExecutableMessage
{
    public Guid id = id;

    public void Execute(GameManager gameManager)
    {
        if (OnlineSeats.Current.GetPlayerDataById(id) is not { IsOnline: true } seat)
            return;
        seat.IsOnline = false;
        SeatNotice.Left(seat.Faction, seat.Name, Departure.ForNow);
    }
}

/// <summary>Somebody takes the seat back from the bot.</summary>
public class PlayerReconnectedMessage(string name, Guid id, int faction, int playerClock) : Message, IExecutableMessage
{
    public string? name = name;
    public Guid id = id;
    public int faction = faction;
    /// <summary>Seconds.</summary>
    public int playerClock = playerClock;

    public void Execute(GameManager gameManager)
    {
        gameManager.OverrideAIWithPlayer((Faction)faction);
        OnlineSeats.Current.OverrideAiWithPlayer(name ?? "", id, faction, playerClock);
        SeatNotice.Returned(faction, name ?? "");
    }
}

/// <summary>To that player himself. The others have read already that a bot had taken over.</summary>
public class SeatReturnedMessage(string name, int faction) : Message, IExecutableMessage
{
    public string? name = name;
    public int faction = faction;

    public void Execute(GameManager gameManager) => SeatNotice.Returned(faction, name ?? "", "GameScene/PlayerReturnedFromBot");
}

public class PlayerReconnectedAsyncMessage(Guid id) : Message, IExecutableMessage
{
    public Guid id = id;

    public void Execute(GameManager gameManager)
    {
        if (OnlineSeats.Current.GetPlayerDataById(id) is not { } seat)
            return;
        (seat.IsOnline, seat.IsSilent) = (true, false);
        SeatNotice.Returned(seat.Faction, seat.Name);
    }
}

/// <summary>All players have left for good. Whoever watches sees the result after this.</summary>
/// <param name="faction">that of the winner; -1 after an outage, when nobody has won</param>
public class EverybodyLeftMessage(Guid winner, int faction) : Message, IExecutableMessage
{
    public Guid winner = winner;
    public int faction = faction;

    public void Execute(GameManager gameManager)
    {
        // It is he who has won, not the bot that took over when he left.
        if (OnlineSeats.Current.GetPlayerData(faction) is { } seat)
            seat.Id = winner;
        OnlineSeats.Current.ReceivedChatMessage(ChatMessage.Notice(-1, "", GameServices.Texts.Get("GameScene/EverybodyLeft")));
    }
}

/// <summary>Lines in the chat about who comes and goes.</summary>
static class SeatNotice
{
    public static void Left(int faction, string name, Departure departure)
    {
        if (departure == Departure.Won)
            return;
        Say(faction, name, "red", departure switch
        {
            Departure.Silent => "GameScene/PlayerSilent",
            Departure.GaveUp => "GameScene/PlayerGaveUp",
            Departure.OutOfTime => "GameScene/PlayerOutOfTime",
            Departure.StayedAway => "GameScene/PlayerStayedAway",
            Departure.ForNow => "GameScene/PlayerLeftForNow",
            _ => "GameScene/PlayerLeft",
        });
    }

    public static void Returned(int faction, string name, string term = "GameScene/PlayerReturned") => Say(faction, name, "green", term);

    static void Say(int faction, string name, string colour, string term)
        => OnlineSeats.Current.ReceivedChatMessage(ChatMessage.Notice(faction, name, $"<color={colour}>{GameServices.Texts.Get(term)}</color>"));
}
