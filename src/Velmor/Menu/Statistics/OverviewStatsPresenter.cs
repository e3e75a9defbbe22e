using System.Globalization;
using Velmor.Multiplayer.Data;

namespace Velmor.UI;

/// <summary>The rating, and how it has come about. Only online games have one.</summary>
sealed class OverviewStatsPresenter() : StatsWindow("Overview")
{
    const int MostPoints = 20;

    public override void Show(SceneObject room, PlayerStats record, IReadOnlyList<GameTotals> games)
    {
        string played = Sum(games).PlayTime.ToString("c", CultureInfo.InvariantCulture);
        ShowNumbers(room, ("Rating", Whole(record.ELO)), ("RankingPlace", PlaceOf(record)), ("TimePlayed", played));
        SceneObject plate = AddPlate(room, "Progress", "EloPointsProgress");
        Skin.Group(plate, "Chart").Fill(top: 40).Add<RatingChart>().Show(
            [.. record.ELOList.Zip(record.GamesList, static (rating, game) => new RatingChart.Point(game + 1, rating)).TakeLast(MostPoints)]);
    }

    /// <summary>Nobody has one before his first ranked game.</summary>
    public static string PlaceOf(PlayerStats record) => record.RankingPosition > 0 ? record.RankingPosition.ToString(CultureInfo.InvariantCulture) : "–";
}
