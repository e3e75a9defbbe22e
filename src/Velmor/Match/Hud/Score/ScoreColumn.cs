namespace Velmor.UI;

/// <summary>A column of a score list behind the names. The signs above them and the numbers of all players follow the list.</summary>
/// <param name="Sign">none above the last ones</param>
/// <param name="Text">of a player; the switch tells that only the points are shown, and not how they come about</param>
sealed record ScoreColumn(string Name, string? Sign, Func<ScoreColumns, float> Width, Func<PlayerEndGameStats, bool, string> Text)
{
    static readonly ScoreColumn[] all =
    [
        new("Bonus", "Encounter", columns => columns.Coins, (entry, _) => Bonus(entry.player!)) { IsNeeded = () => TopMenuScoreLegend.ShowsBonus },
        new("Tier", "Popularity", columns => columns.Tier, (entry, basic) => Tier(entry.player!.Popularity, basic)),
        new("Stars", "StarUnlocked", columns => columns.Points, (entry, basic) => Points(entry, entry.starPoints, PopularityTrack.StarsMultiplier, basic)),
        new("Territories", "FlagFront", columns => columns.Points,
            (entry, basic) => Points(entry, entry.territoryPoints, PopularityTrack.TerritoryMultiplier, basic)),
        new("Resources", "AnyResource", columns => columns.Points,
            (entry, basic) => Points(entry, entry.resourcePoints, PopularityTrack.ResourceMultiplier, basic)),
        new("Coins", "Coin", columns => columns.Coins, (entry, _) => $"{entry.coinPoints}"),
        new("Structures", "Building", columns => columns.Coins, (entry, _) => $"{entry.structurePoints}"),
        new("Total", null, columns => columns.Total, (entry, _) => $"{entry.totalPoints}") { IsSum = true },
        new("Rating", null, columns => columns.Rating,
            (entry, _) => entry.player!.IsHuman ? TopMenuScoreEntry.GetELOString(entry.oldRating, entry.rating) : "")
        {
            IsNeeded = () => TopMenuScoreLegend.ShowsRating,
        },
    ];

    /// <summary>Larger than the others.</summary>
    public bool IsSum { get; private init; }
    /// <summary>Not every match has ratings or the bonus of one faction.</summary>
    public Func<bool> IsNeeded { get; private init; } = static () => true;

    /// <summary>Some lists have no room for all.</summary>
    public static IEnumerable<ScoreColumn> In(ScoreColumns columns) => all.Where(column => column.Width(columns) > 0);

    static string Bonus(Player player) => player.matFaction.faction == Faction.Dezevez
        ? $"+{new FindWinner(player.gameManager).CalculateDezevezBonusPoints(player, player.gameManager.PlayerCount)}"
        : "";

    static string Tier(int popularity, bool basic)
    {
        string tier = TopMenuScoreEntry.GetTierString(PopularityTrack.PopularityTier(popularity));
        return basic ? tier : TopMenuScoreEntry.GetColorizedString($"{popularity} {tier}", TopMenuScoreEntry.GetPopularityRichTextColor(popularity));
    }

    static string Points(PlayerEndGameStats entry, int points, Func<int, int> multiplierOf, bool basic)
    {
        int popularity = entry.player!.Popularity;
        return basic ? $"{points}" : TopMenuScoreEntry.GetEquation(points, multiplierOf(popularity), TopMenuScoreEntry.GetPopularityRichTextColor(popularity));
    }
}
