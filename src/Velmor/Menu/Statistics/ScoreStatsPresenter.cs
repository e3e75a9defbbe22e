/*
 * Fills the score tab with the number of games, the average and best score, and a chart of the
 * stars. Parts without an average above 0 are left out, so 60, 80 and 0 give 70; if none remains,
 * the average is 0.
 */
using Velmor.Multiplayer.Data;

namespace Velmor.UI;

sealed class ScoreStatsPresenter() : StatsWindow("Score")
{
    /// <summary>By <see cref="StarType"/>.</summary>
    static readonly string[] starSigns = ["Upgrade", "Mech", "Building", "Recruit", "Worker", "Objective", "CombatVictory", "Popularity", "Power"];

    public override void Show(SceneObject room, PlayerStats record, IReadOnlyList<GameTotals> games)
    {
        GameTotals sum = Sum(games);
        // Every faction with every mat counts alike, however often it was played.
        double average = games.Where(static part => part.AverageScore > 0).Select(static part => part.AverageScore).DefaultIfEmpty().Average();
        ShowNumbers(room, ("Games", Whole(sum.GamesAmount)), ("Average", Whole(average)), ("Best", Whole(sum.TopScore)));
        SceneObject plate = AddPlate(room, "Stars", "GainedStars");
        // Signs are matched by position, so TotalStars may hold no more entries than starSigns.
        Skin.Group(plate, "Bars").Add<BarChart>().Show([.. sum.TotalStars.Select(static (count, i) => new BarChart.Bar(starSigns[i], starSigns[i], count))]);
    }
}
