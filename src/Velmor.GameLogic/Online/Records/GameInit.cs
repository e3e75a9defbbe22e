/*
 * Carries the opening deal of a match, with the settings common to all and a PlayerInit for each
 * player's faction, mat and cards; nothing here ties NumberOfPlayers to the length of Players.
 */
namespace Velmor.Multiplayer.Data;

/// <summary>A new match as the server dealt it.</summary>
public class GameInit
{
    public List<PlayerInit> Players { get; set; } = [];
    public int NumberOfPlayers { get; set; }
    public int StructureBonusCard { get; set; }
    /// <summary>Minutes.</summary>
    public int PlayerClockTime { get; set; }
    public bool IsRanked { get; set; }
    public bool IsAsynchronous { get; set; }
}

public class PlayerInit
{
    public int Faction { get; set; }
    public int Mat { get; set; }
    public List<int> CombatCards { get; set; } = [];
    public List<int> ObjectiveCards { get; set; } = [];
    public string Name { get; set; } = "";
    public Guid Id { get; set; }
}
