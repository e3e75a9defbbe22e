namespace Velmor.GameLogic;

/// <summary>What a star is awarded for.</summary>
public enum StarType
{
    Upgrades = 0,
    Mechs = 1,
    Structures = 2,
    Recruits = 3,
    Workers = 4,
    Objective = 5,
    Combat = 6,
    Popularity = 7,
    Power = 8,
}
