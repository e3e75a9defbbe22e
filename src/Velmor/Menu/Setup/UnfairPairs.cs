/// <summary>The factions that are too strong with one of the player mats.</summary>
static class UnfairPairs
{
    static readonly (int Faction, int Mat)[] pairs =
        [((int)Faction.Dudaror, (int)PlayerMatType.Industrial), ((int)Faction.Varuza, (int)PlayerMatType.Patriotic)];

    /// <summary>Also when what is random can only become such a pair, because all else is taken.</summary>
    public static bool Contain(int faction, int mat, TakenValues factions, TakenValues mats) =>
        Array.Exists(pairs, pair => CanOnlyBe(faction, pair.Faction, factions) && CanOnlyBe(mat, pair.Mat, mats));

    /// <summary>Of each pair, somebody has one half without the other.</summary>
    public static bool AreParted((int Faction, int Mat)[] seats) =>
        Array.TrueForAll(pairs, pair => Array.Exists(seats, seat => (seat.Faction == pair.Faction) != (seat.Mat == pair.Mat)));

    static bool CanOnlyBe(int chosen, int value, TakenValues taken) => chosen == value || chosen == TakenValues.Random && taken.IsLastFree(value);
}
