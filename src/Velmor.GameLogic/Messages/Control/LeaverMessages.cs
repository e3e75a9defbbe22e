using Velmor.GameLogic;
using Velmor.GameLogic.Services;

namespace Velmor.Multiplayer.Messages;

/// <summary>Somebody left a synchronous match: a bot goes on.</summary>
public class PlayerLeftMessage(Guid id, int faction) : Message, IExecutableMessage
{
    public Guid id = id;
    public int faction = faction;

    public void Execute(GameManager gameManager)
    {
        var seats = OnlineSeats.Current;
        SeatNotice.Left(faction, seats.GetPlayerData(faction)?.Name ?? " ");
        gameManager.OverridePlayerWithAI((Faction)faction);
        seats.OverridePlayerWithAi(faction);
        if (!gameManager.GameStarted)
            seats.PlayerMapLoaded(id);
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
        SeatNotice.Left(seat.Faction, seat.Name);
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
        SeatNotice.Returned(faction, name ?? "");
        gameManager.OverrideAIWithPlayer((Faction)faction);
        OnlineSeats.Current.OverrideAiWithPlayer(name ?? "", id, faction, playerClock);
    }
}

public class PlayerReconnectedAsyncMessage(Guid id) : Message, IExecutableMessage
{
    public Guid id = id;

    public void Execute(GameManager gameManager)
    {
        if (OnlineSeats.Current.GetPlayerDataById(id) is not { } seat)
            return;
        seat.IsOnline = true;
        SeatNotice.Returned(seat.Faction, seat.Name);
    }
}

/// <summary>Lines in the chat about who comes and goes.</summary>
static class SeatNotice
{
    public static void Left(int faction, string name) => Say(faction, name, "#FF7A66", "GameScene/PlayerLeft");
    public static void Returned(int faction, string name) => Say(faction, name, "#8FC46A", "GameScene/PlayerReturned");

    static void Say(int faction, string name, string colour, string term)
        => OnlineSeats.Current.ReceivedChatMessage(ChatMessage.Notice(faction, name, $"<color={colour}>{GameServices.Texts.Get(term)}</color>"));
}
