namespace Velmor.Multiplayer.Data;

public enum GameType
{
    /// <summary>Everybody stays until the end.</summary>
    Synchronous = 0,
    /// <summary>Players come and go, each for the own turns.</summary>
    Asynchronous = 1,
}

public class ReconnectData : Data
{
    public ReconnectData() { }
    public ReconnectData(string gameId, int timeLeft, bool ranked, GameType gameType, string thirdPartyPlayerId) : base(gameId)
        => (TimeLeft, RankedGame, GameType, ThirdPartyPlayerId) = (timeLeft, ranked, gameType, thirdPartyPlayerId);

    /// <summary>Seconds on the own clock.</summary>
    public int TimeLeft { get; set; }
    public bool RankedGame { get; set; }
    public GameType GameType { get; set; }
    /// <summary>Who the player is at the platform's game service.</summary>
    public string ThirdPartyPlayerId { get; set; } = "";
}

public class ReconnectResponse
{
    public GameData? GameData { get; set; }
}

/// <summary>A running match as one player takes it up.</summary>
public class GameData
{
    /// <summary>The document of the match.</summary>
    public string GameState { get; set; } = "";
    /// <summary>The number that the device's next message takes.</summary>
    public int MessageCounter { get; set; }
    /// <summary>What every clock began with, in minutes.</summary>
    public int PlayerClock { get; set; }
    /// <summary>The seats of people.</summary>
    public List<PlayerData> Players { get; set; } = [];
    /// <summary>The numbers of the factions that bots took over, with blanks between them.</summary>
    public string LeaversFactions { get; set; } = "";
    /// <summary>A list of chat messages.</summary>
    public string ChatInJsonFormat { get; set; } = "";
}

public class SpectateGame : Data
{
    public SpectateGame() { }
    public SpectateGame(int faction, string roomId) : base(roomId) => FactionToSpectate = faction;

    /// <summary>-1 for anybody's.</summary>
    public int FactionToSpectate { get; set; }
}

/// <summary>A match that can be watched, in a list of them.</summary>
public class GameToSpectate
{
    public string Name { get; set; } = "";
    public string Id { get; set; } = "";
    public string PlayersAmount { get; set; } = "";
    public string Turn { get; set; } = "";
    public string StartTime { get; set; } = "";
    public string Type { get; set; } = "";
    public bool Ranked { get; set; }
    public bool Drovenfall { get; set; }
}

/// <summary>A running asynchronous match of the player, in a list of them.</summary>
public class AsynchronousGame
{
    public string GameId = "";
    public bool IsRanked;
    public bool IsPlayerTurn;
    public int PlayerClock;
    public int Players;
    public string Name = "";
    public int PlayerFaction;
    public int CurrentFaction;
    public bool Drovenfall;
    public int PlayerMatType;
    /// <summary>All others have left for good: whoever ends it now has won.</summary>
    public bool IsLastPlayer;
}
