namespace Velmor.Multiplayer.Data;

/// <summary>The settings of a room.</summary>
public class LobbyRoom : Data
{
    public LobbyRoom() { }

    public LobbyRoom(string name, int maxPlayers, int playerClockTime, bool isRanked, int minELO, int maxELO,
        bool promoCards, bool isAsynchronous, bool isPrivate, bool drovenfall, bool allRandom)
        : base("00")
    {
        Name = name;
        MaxPlayers = maxPlayers;
        PlayerClockTime = playerClockTime;
        IsRanked = isRanked;
        MinELO = minELO;
        MaxELO = maxELO;
        PromoCardsEnabled = promoCards;
        IsAsynchronous = isAsynchronous;
        IsPrivate = isPrivate;
        Drovenfall = drovenfall;
        AllRandom = allRandom;
    }

    public int MaxPlayers { get; set; }
    public string Name { get; set; } = "";
    /// <summary>People and bots in it.</summary>
    public int Players { get; set; }
    /// <summary>Minutes for each player.</summary>
    public int PlayerClockTime { get; set; }
    public bool IsRanked { get; set; }
    public int MinELO { get; set; }
    public int MaxELO { get; set; }
    public bool PromoCardsEnabled { get; set; }
    public bool IsAsynchronous { get; set; }
    public bool IsPrivate { get; set; }
    /// <summary>With the factions and mats of the expansion.</summary>
    public bool Drovenfall { get; set; }
    /// <summary>Factions and mats are dealt at random, not chosen.</summary>
    public bool AllRandom { get; set; }
    public bool ChoosingMats { get; set; }

    /// <summary>The settings alone, as lists of rooms carry them: a list cannot be written with more.</summary>
    public LobbyRoom ToLobbyRoom() => new(Name, MaxPlayers, PlayerClockTime, IsRanked, MinELO, MaxELO,
        PromoCardsEnabled, IsAsynchronous, IsPrivate, Drovenfall, AllRandom)
    {
        RoomId = RoomId,
        Players = Players,
        ChoosingMats = ChoosingMats,
    };
}

/// <summary>A room that one has joined.</summary>
public class LobbyGame : LobbyRoom
{
    public Guid AdminId { get; set; }
    public List<Bot> BotsList { get; set; } = [];
    public List<PlayerInfo> PlayersList { get; set; } = [];
}

/// <summary>A bot in a seat of a room.</summary>
public class Bot
{
    public Bot() { }
    public Bot(int slot) => (Slot, RoomId) = (slot, PlayerInfo.me.RoomId);
    public Bot(int slot, int difficulty) : this(slot) => Difficulty = difficulty;

    /// <summary>1 to 3.</summary>
    public int Difficulty { get; set; }
    public string Name { get; set; } = "";
    public string RoomId { get; set; } = "";
    public int Slot { get; set; }
}
