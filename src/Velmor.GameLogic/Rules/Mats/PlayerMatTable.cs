using static Velmor.GameLogic.PlayerMatType;
using static Velmor.GameLogic.TopActionType;

namespace Velmor.GameLogic;

/// <summary>What is printed on the player mats.</summary>
static class PlayerMatTable
{
    /// <summary>What a player starts with; the set-up seats the players by <paramref name="Order"/>.</summary>
    internal readonly record struct Start(int ObjectiveCards, int Popularity, int Coins, int Order);

    /// <summary>
    /// A column of a mat: the top action; what the bottom action costs, how often upgrades can lower that, and the coins it brings.
    /// </summary>
    internal readonly record struct Section(TopActionType Top, short Cost, short CostUpgrades, short Coins);

    /// <summary>All zero for a mat that does not exist.</summary>
    public static Start GetStart(PlayerMatType type) => type switch
    {
        Industrial => new(2, 2, 4, 1),
        Engineering => new(2, 2, 5, 2),
        Patriotic => new(2, 2, 6, 4),
        Mechanical => new(2, 3, 6, 6),
        Agricultural => new(2, 4, 7, 7),
        Militant => new(2, 3, 4, 3),
        Innovative => new(2, 3, 5, 5),
        Campaign00 => new(2, 0, 0, 8),
        Campaign01 => new(2, 1, 0, 0),
        Tutorial01 => new(2, 0, 1, 8),
        Tutorial02Varuza => new(0, 0, 0, 0),
        Tutorial02Vuveve => new(0, 0, 0, 0),
        Tutorial02Dezevez => new(0, 0, 0, 0),
        Tutorial03 => new(2, 0, 0, 8),
        Tutorial04 => new(2, 0, 0, 8),
        Tutorial01Varuza => new(2, 0, 1, 1),
        Tutorial01Vuveve => new(2, 0, 1, 2),
        Tutorial01StarsA => new(0, 3, 7, 2),
        Tutorial01StarsB => new(0, 3, 4, 2),
        Tutorial02Stars => new(0, 4, 2, 2),
        Tutorial03Player => new(0, 3, 3, 2),
        Tutorial03Enemy => new(0, 2, 6, 2),
        Tutorial04Player => new(0, 0, 6, 2),
        Tutorial05Player => new(0, 5, 5, 2),
        Tutorial06Player => new(0, 3, 5, 2),
        Tutorial07Player => new(0, 4, 4, 2),
        Tutorial08Player => new(2, 2, 6, 1),
        Tutorial09Player => new(0, 4, 6, 2),
        Tutorial09AIRovuzu => new(0, 3, 8, 2),
        Tutorial09AIVuveve => new(0, 2, 6, 2),
        Tutorial10Player => new(2, 8, 2, 2),
        Tutorial11Player => new(2, 2, 9, 1),
        Tutorial11Enemy => new(2, 18, 12, 2),
        Challenge1 => new(0, 15, 0, 0),
        _ => default,
    };

    /// <summary>None for a section that does not exist.</summary>
    public static Section? GetSection(PlayerMatType type, int sectionId)
        => GetSections(type) is var sections && sectionId >= 0 && sectionId < sections.Length ? sections[sectionId] : null;

    /// <summary>The columns in mat order; their bottom actions are always upgrade, deploy, build and enlist.</summary>
    static Section[] GetSections(PlayerMatType type) => type switch
    {
        Industrial => [new(Bolster, 3, 1, 3), new(Produce, 3, 2, 2), new(MoveGain, 3, 1, 1), new(Trade, 4, 2, 0)],
        Engineering => [new(Produce, 3, 1, 2), new(Trade, 4, 2, 0), new(Bolster, 3, 2, 3), new(MoveGain, 3, 1, 1)],
        Patriotic => [new(MoveGain, 2, 0, 1), new(Bolster, 4, 3, 3), new(Trade, 4, 2, 0), new(Produce, 3, 1, 2)],
        Mechanical or Tutorial11Player or Challenge1
            => [new(Trade, 3, 1, 0), new(Bolster, 3, 2, 2), new(MoveGain, 3, 1, 2), new(Produce, 4, 2, 2)],
        Agricultural or Tutorial11Enemy => [new(MoveGain, 2, 0, 1), new(Trade, 4, 2, 0), new(Produce, 4, 2, 2), new(Bolster, 3, 2, 3)],
        Militant => [new(Bolster, 3, 2, 0), new(MoveGain, 3, 1, 3), new(Produce, 4, 1, 1), new(Trade, 3, 2, 2)],
        Innovative => [new(Trade, 3, 0, 3), new(Produce, 3, 1, 1), new(Bolster, 4, 3, 2), new(MoveGain, 3, 2, 0)],
        Campaign00 or Tutorial01 or Tutorial03 or Tutorial04
            => [new(Trade, 2, 0, 2), new(MoveGain, 4, 0, 0), new(Produce, 1, 0, 0), new(Bolster, 3, 2, 3)],
        Campaign01 => [new(Trade, 1, 0, 2), new(MoveGain, 1, 0, 3), new(Produce, 1, 0, 3), new(Bolster, 1, 1, 3)],
        Tutorial02Varuza => [new(Bolster, 4, 0, 1), new(Produce, 4, 0, 1), new(MoveGain, 2, 0, 3), new(Trade, 4, 0, 1)],
        Tutorial02Vuveve => [new(Produce, 4, 0, 1), new(Trade, 4, 0, 1), new(MoveGain, 4, 0, 1), new(Bolster, 4, 0, 1)],
        Tutorial02Dezevez => [new(MoveGain, 4, 0, 0), new(Trade, 4, 0, 0), new(Produce, 4, 0, 0), new(Bolster, 4, 0, 0)],
        Tutorial01Varuza => [new(Produce, 2, 0, 2), new(Trade, 4, 0, 0), new(MoveGain, 3, 0, 0), new(Bolster, 3, 2, 3)],
        Tutorial01Vuveve => [new(Produce, 2, 0, 2), new(MoveGain, 4, 0, 0), new(Trade, 3, 0, 0), new(Bolster, 3, 2, 3)],
        Tutorial01StarsA => [new(Produce, 3, 1, 2), new(Trade, 4, 2, 2), new(Bolster, 4, 2, 3), new(MoveGain, 4, 2, 2)],
        Tutorial01StarsB => [new(Bolster, 3, 1, 3), new(Produce, 3, 2, 2), new(MoveGain, 3, 1, 1), new(Trade, 4, 2, 2)],
        Tutorial02Stars or Tutorial04Player or Tutorial09Player or Tutorial09AIRovuzu or Tutorial09AIVuveve
            => [new(MoveGain, 2, 2, 2), new(Trade, 4, 2, 0), new(Produce, 4, 2, 2), new(Bolster, 3, 1, 3)],
        Tutorial03Player or Tutorial03Enemy => [new(Trade, 3, 2, 0), new(Bolster, 3, 1, 0), new(MoveGain, 3, 2, 2), new(Produce, 4, 2, 3)],
        Tutorial05Player => [new(MoveGain, 2, 2, 2), new(Trade, 4, 2, 0), new(Produce, 4, 2, 2), new(Bolster, 3, 1, 3)],
        Tutorial06Player or Tutorial07Player => [new(Trade, 3, 1, 0), new(Bolster, 3, 1, 0), new(MoveGain, 3, 2, 2), new(Produce, 4, 2, 3)],
        Tutorial08Player => [new(MoveGain, 2, 2, 0), new(Bolster, 4, 1, 3), new(Trade, 4, 2, 0), new(Produce, 3, 2, 2)],
        Tutorial10Player => [new(Trade, 3, 2, 2), new(Bolster, 3, 1, 2), new(MoveGain, 3, 2, 2), new(Produce, 4, 2, 2)],
        _ => [],
    };
}
