namespace Velmor.GameLogic;

/// <summary>
/// What factions and their mechs can do. The riverwalk flags have the values of the terrains they lead to;
/// a faction mat joins two of them into one ability.
/// </summary>
public enum AbilityPerk
{
    RiverwalkToMountain = 1,
    RiverwalkToForest = 2,
    RiverwalkToFarm = 4,
    RiverwalkToTundra = 8,
    RiverwalkToVillage = 16,

    Meander = 7,
    Swim = 9,
    Relenteless = 13,
    Coercion = 14,
    Dominate = 15,

    Speed = 18,
    Submerge = 19,
    Camaraderie = 21,
    Seaworthy = 22,
    Artillery = 23,
    Township = 25,
    PeoplesArmy = 26,
    Wayfare = 27,
    Scout = 28,
    Underpass = 29,
    Disarm = 30,

    Exalt = 32,
    Burrow = 33,
    Sword = 34,
    Shield = 35,
    Rally = 36,

    Maifuku = 37,
    Toka = 38,
    Suiton = 39,
    Ronin = 40,
    Shinobi = 41,
}
