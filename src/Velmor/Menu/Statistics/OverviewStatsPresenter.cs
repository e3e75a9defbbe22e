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
        if (record.ELOList.Count < 2) ShowNothing(plate);
        else
            Skin.Group(plate, "Chart").Fill(top: 40).Add<RatingChart>().Show(
                [.. record.ELOList.Zip(record.GamesList, static (rating, game) => new RatingChart.Point(game + 1, rating)).TakeLast(MostPoints)]);
    }

    /// <summary>Nobody has one before his first ranked game.</summary>
    public static string PlaceOf(PlayerStats record) => record.RankingPosition > 0 ? record.RankingPosition.ToString(CultureInfo.InvariantCulture) : "–";

    static void ShowNothing(SceneObject plate)
    {
        SceneObject notice = Skin.Group(plate, "Nothing").Place(new(0.5f), new(500, 130), new(0, 4));
        Skin.MedalSign(Skin.Group(notice, "Sign").At(220, 0, 60, 60), "Medal", 60, "Chart");
        Label title = Skin.Title(notice, "Title", "Statistics/NothingYet").At(0, 68, 500, 32);
        (title.Size, title.Align) = (22, Alignment.MiddleCenter);
        Label text = Skin.Text(notice, "Text", "Statistics/NothingYetHint", 15).At(0, 102, 500, 26);
        (text.Color, text.Align) = (Palette.Faded, Alignment.MiddleCenter);
    }
}
