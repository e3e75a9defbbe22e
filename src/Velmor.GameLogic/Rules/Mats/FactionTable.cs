/*
 * Maps a faction to its starting values and abilities; MatFaction copies a row when it is built
 * and compares with it when saving, to spot lent abilities.
 */
using static Velmor.GameLogic.AbilityPerk;

namespace Velmor.GameLogic;

/// <summary>What is printed on the faction mats.</summary>
static class FactionTable
{
    internal readonly record struct Row(int StartingPower, int StartingCombatCards, AbilityPerk FactionPerk, AbilityPerk[] Abilities);

    /// <summary>
    /// Gives an unlisted faction zeros and an empty ability list instead of an exception.
    /// </summary>
    static readonly Row NoFaction = new(0, 0, default, []);

    /// <summary>
    /// The place in Abilities is the index used by SkillUnlocked and by saved skill numbers, so
    /// reordering a row changes what they unlock.
    /// </summary>
    public static Row Get(Faction faction) => faction switch
    {
        Faction.Dezevez => new(2, 3, Meander, [RiverwalkToVillage | RiverwalkToMountain, Submerge, Camaraderie, Speed]),
        Faction.Raruda => new(3, 0, Exalt, [Burrow, Sword, Shield, Rally]),
        Faction.Rovuzu => new(4, 1, Swim, [RiverwalkToMountain | RiverwalkToForest, Seaworthy, Artillery, Speed]),
        Faction.Dudaror => new(3, 2, Relenteless, [RiverwalkToVillage | RiverwalkToFarm, Township, PeoplesArmy, Speed]),
        Faction.Dovida => new(0, 2, Maifuku, [Toka, Suiton, Ronin, Shinobi]),
        Faction.Varuza => new(5, 0, Coercion, [RiverwalkToFarm | RiverwalkToTundra, Wayfare, Scout, Speed]),
        Faction.Vuveve => new(1, 4, Dominate, [RiverwalkToMountain | RiverwalkToForest, Underpass, Disarm, Speed]),
        _ => NoFaction,
    };
}
