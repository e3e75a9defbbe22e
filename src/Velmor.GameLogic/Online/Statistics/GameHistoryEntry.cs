using Velmor.GameLogic;

namespace Velmor.Multiplayer.Data;

/// <summary>A finished online game as one of its players remembers it.</summary>
public sealed class GameHistoryEntry
{
    public string GameId { get; set; } = "";
    public int Faction { get; set; }
    public int PlayerMat { get; set; }
    /// <summary>1 for the winner.</summary>
    public int Place { get; set; }
    public int Points { get; set; }
    public bool Asynchronous { get; set; }
    public bool Ranked { get; set; }
    /// <summary>With the factions and mats of the expansion.</summary>
    public bool DVF { get; set; }
    /// <summary>Seconds of the clock.</summary>
    public int UsedTime { get; set; }
    public int PlayerClock { get; set; }
    /// <summary>The player gave the game up.</summary>
    public bool Leaver { get; set; }
    public int StructureBonus { get; set; }
    /// <summary>A line for each player, the winner first.</summary>
    public List<string> PlayersStats { get; set; } = [];

    public List<PlayerEndGameStats> GetEndGameStats() => PlayersStats.ConvertAll(PlayerEndGameStats.Deserialize);
}
