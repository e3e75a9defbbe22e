namespace Velmor.GameLogic;

/// <summary>The terrain of a hex. The first five have the bit values of the riverwalk abilities that lead to them.</summary>
public enum HexType
{
    mountain = 1,
    forest = 2,
    farm = 4,
    tundra = 8,
    village = 16,
    capital = 17,
    lake = 18,
    factory = 19,
    /// <summary>A cell of the grid outside the board.</summary>
    forbidden = 20,
}

/// <summary>The edges of a hex, in the order in which its neighbours are visited.</summary>
[Flags]
public enum EdgeMask
{
    NW = 1,
    W = 2,
    SW = 4,
    NE = 8,
    E = 16,
    SE = 32,
}

public enum ResourceType
{
    oil = 0,
    metal = 1,
    food = 2,
    wood = 3,
    /// <summary>A combat card that stands in for one resource of a payment.</summary>
    combatCard = 4,
    worker = 5,
}

public enum BuildingType
{
    Mine = 0,
    Monument = 1,
    Armory = 2,
    Mill = 3,
}
