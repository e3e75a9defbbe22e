namespace Velmor.GameLogic;

/// <summary>The seven factions; a player is known by its faction in messages, the log and saved games.</summary>
public enum Faction
{
    Dezevez = 0,
    Raruda = 1,
    Rovuzu = 2,
    Dudaror = 3,
    Dovida = 4,
    Varuza = 5,
    Vuveve = 6,
}
