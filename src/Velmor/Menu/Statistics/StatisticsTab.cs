/*
 * Describes the tabs as data: each entry joins a name with one function for its large numbers and
 * one for the bars of its chart. Both work on a GameTotals handed in, and the int given to Bars is
 * a number of players, which only the Places tab uses. Places, Whole and Rounded do the shared
 * counting and formatting.
 */
using System.Globalization;
using Velmor.Multiplayer.Data;

namespace Velmor.UI;

/// <summary>One tab of the statistics: some large numbers, and a chart of what belongs together.</summary>
sealed record StatisticsTab(string Name, Func<GameTotals, (string Term, string Value)[]> Numbers, Func<GameTotals, int, BarChart.Bar[]> Bars)
{
    /// <summary>
    /// Matched by position with TotalStars, so the order must follow that of the counts, and there
    /// must be a sign for each count.
    /// </summary>
    static readonly string[] starSigns = ["Upgrade", "Mech", "Building", "Recruit", "Worker", "Objective", "CombatVictory", "Popularity", "Power"];

    public static readonly StatisticsTab[] All =
    [
        new("Score", static all => [("Games", Whole(all.GamesAmount)), ("Average", Whole((int)all.AverageScore)), ("Best", Whole(all.TopScore))],
            static (all, _) => [.. all.TotalStars.Select(static (count, i) => new BarChart.Bar(starSigns[i], starSigns[i], count))]),
        new("Places", static all => [("Games", Whole(all.GamesAmount)), ("Won", Whole(Places(all, 0)[0])), ("WonShare", $"{Rounded(100 * Places(all, 0)[0], all.GamesAmount)} %")],
            static (all, players) => [.. Places(all, players).Select(static (count, i) => new BarChart.Bar("", $"{i + 1}.", count))]),
        new("Combat", static all => [("BattlesFought", Whole(all.Battles)), ("BattlesPerGame", Rounded(all.Battles, all.GamesAmount)), ("PowerPerBattle", Rounded(all.CombatPowerSpent, all.Battles)), ("MostPower", Whole(all.CombatMaxPowerUsed))],
            static (all, _) => [new("", Texts.Get("Statistics/Wins"), all.CombatWonAmount), new("", Texts.Get("Statistics/Losses"), all.CombatLostAmount)]),
        new("Others", static all => [("Distance", Whole(all.TotalDistanceTravelled)), ("Objectives", Whole(all.TotalObjectivesDone)), ("WorkersChased", Whole(all.CombatWorkersChased))],
            static (all, _) =>
            [
                Named("Mill", all.TotalMills), Named("Mine", all.TotalMines), Named("Armory", all.TotalArmories), Named("Monument", all.TotalMonuments),
                new("Food", "Food", all.TotalFood), new("Metal", "Metal", all.TotalMetal), new("Wood", "Wood", all.TotalWood), new("Oil", "Oil", all.TotalOil),
            ]),
    ];

    /// <summary>
    /// The index of "Places" in All; it has to change when the entries are reordered.
    /// </summary>
    public const int PlacesTab = 1;

    static BarChart.Bar Named(string building, int count) => new("", Texts.Get($"PlayerMat/{building}"), count);

    /// <param name="players">0 for games of any size</param>
    static int[] Places(GameTotals all, int players)
    {
        if (players > 0) return all.PlacesOf(players);
        // Index 0 is the first place. Smaller games fill only the front: 2 wins at one size and 1
        // at another make sums[0] 3.
        int[] sums = new int[GameTotals.MostPlayers];
        for (int size = GameTotals.FewestPlayers; size <= GameTotals.MostPlayers; size++)
            foreach ((int place, int count) in all.PlacesOf(size).Index()) sums[place] += count;
        return sums;
    }

    static string Whole(int number) => number.ToString(CultureInfo.InvariantCulture);
    /// <summary>
    /// Halves go up, so 5 over 2 gives 3, where the default rounding to even would give 2. Without
    /// any games the answer is "0" instead of a division by zero.
    /// </summary>
    static string Rounded(int sum, int count) => count == 0 ? "0" : Whole((int)Math.Round((double)sum / count, MidpointRounding.AwayFromZero));
}
