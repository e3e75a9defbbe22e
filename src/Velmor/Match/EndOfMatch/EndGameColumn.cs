namespace Velmor.UI;

/// <summary>A column of the final table. Its sign, its cells and its room follow the list.</summary>
/// <param name="Text">of a player; the switch tells how the points come about</param>
sealed record EndGameColumn(string Name, string Sign, Func<PlayerEndGameStats, bool, string> Text)
{
    /// <summary>Popularity multiplies the next three.</summary>
    public static readonly EndGameColumn[] All =
    [
        new("Popularity", "Popularity", Popularity),
        new("Stars", "StarUnlocked", (entry, detailed) => Product(entry, entry.starPoints, PopularityTrack.StarsMultiplier, detailed)),
        new("Territories", "FlagFront", (entry, detailed) => Product(entry, entry.territoryPoints, PopularityTrack.TerritoryMultiplier, detailed)),
        new("Resources", "AnyResource", (entry, detailed) => Product(entry, entry.resourcePoints, PopularityTrack.ResourceMultiplier, detailed)),
        new("Structures", "Building", Structures),
        new("Coins", "Coin", (entry, _) => $"{entry.coinPoints}"),
        new("Rating", "Trophy", (entry, _) => Rating(entry)) { Share = 1.7f, IsNeeded = match => match.HasRatings },
        new("Bonus", "EncounterStar", (entry, _) => Bonus(entry)) { IsNeeded = match => match.HasBonus },
    ];

    /// <summary>Of the width, compared with the other columns.</summary>
    public float Share { get; private init; } = 1;
    /// <summary>None for a column that is always there.</summary>
    public Func<ExtraColumns, bool>? IsNeeded { get; private init; }

    static GameManager Match => GameController.GameManager;

    static int PopularityOf(PlayerEndGameStats entry) => entry.player?.Popularity ?? entry.popularity;

    static string Popularity(PlayerEndGameStats entry, bool detailed)
    {
        int popularity = PopularityOf(entry);
        return detailed ? Colored(ScoreColors.OfPopularity(popularity), new('I', PopularityTrack.PopularityTier(popularity))) : $"{popularity}";
    }

    static string Product(PlayerEndGameStats entry, int points, Func<int, int> multiplierOf, bool detailed)
    {
        int multiplier = multiplierOf(PopularityOf(entry));
        string color = ScoreColors.OfPopularity(PopularityOf(entry));
        return detailed ? $"({points / Math.Max(1, multiplier)} * {Colored(color, $"{multiplier}")})" : Colored(color, $"{points}");
    }

    static string Structures(PlayerEndGameStats entry, bool detailed)
    {
        StructureBonus bonus = Match.StructureBonus!.structureBonus;
        int tier = bonus.TierForValue(entry.structurePoints);
        return Colored(ScoreColors.OfStructures(tier, bonus.NumberOfTiers()),
            detailed ? string.Format(Texts.Get("Statistics/Tier"), tier) : $"{entry.structurePoints}");
    }

    static string Rating(PlayerEndGameStats entry) => entry.rating == 0 ? "" : $"{entry.rating} ({entry.rating - entry.oldRating})";

    static string Bonus(PlayerEndGameStats entry) => entry.player?.matFaction.faction == Faction.Dezevez
        ? $"+{new FindWinner(Match).CalculateDezevezBonusPoints(entry.player, Match.PlayerCount)}"
        : "";

    static string Colored(string color, string text) => TopMenuScoreEntry.GetColorizedString(text, color);
}

/// <summary>Not every match has ratings or the bonus of one faction.</summary>
record struct ExtraColumns(bool HasRatings, bool HasBonus);

/// <summary>Where the columns of a match lie.</summary>
sealed class EndGameTableRoom
{
    const float Right = 534, RoomForExtra = 40, FullName = 196;

    /// <summary>Where the first one begins. The names make room for more than the usual ones.</summary>
    public float First { get; }
    /// <summary>By the list of columns; without a width for one that is not shown.</summary>
    public IReadOnlyList<(float Left, float Width)> Places { get; }

    public EndGameTableRoom(ExtraColumns extra)
    {
        float[] shares = [.. EndGameColumn.All.Select(column => column.IsNeeded?.Invoke(extra) == false ? 0 : column.Share)];
        First = FullName - (extra == default ? 0 : RoomForExtra);
        float unit = (Right - First) / shares.Sum(), left = First;
        var places = new (float, float)[shares.Length];
        for (int i = 0; i < shares.Length; i++)
        {
            places[i] = (left, shares[i] * unit);
            left += shares[i] * unit;
        }
        Places = places;
    }
}

/// <summary>Red, orange, yellow and green tell how well points were multiplied.</summary>
static class ScoreColors
{
    const string Low = "#F82424FF", Second = "#F66110FF", Middle = "#F6C010FF", High = "#0BFF2BFF", None = "white";

    public static string OfPopularity(int popularity) => PopularityTrack.PopularityTier(popularity) switch
    {
        1 => Low,
        2 => Middle,
        3 => High,
        _ => None,
    };

    public static string OfStructures(int tier, int tiers) => tier switch
    {
        1 => Low,
        2 when tiers == 4 => Second,
        2 when tiers == 3 => Middle,
        3 when tiers == 4 => Middle,
        _ when tier > 0 && tier == tiers => High,
        _ => None,
    };
}
