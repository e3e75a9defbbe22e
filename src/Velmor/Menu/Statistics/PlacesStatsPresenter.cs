/*
 * Shows how often places were reached, in a row of tiles for all games and below it in a grid with
 * a chart for each number of players. Both rest on PlacesOf of the summed games: CountOf adds its
 * arrays up by place, while AddChart hands one array to a BarChart.
 */
using Velmor.Multiplayer.Data;

namespace Velmor.UI;

/// <summary>How often each place was reached: in all games, and by the number of players.</summary>
sealed class PlacesStatsPresenter() : StatsWindow("Places")
{
    const int Columns = 3, Rows = 2;
    const float TilesHeight = 70;

    public override void Show(SceneObject room, PlayerStats record, IReadOnlyList<GameTotals> games)
    {
        GameTotals sum = Sum(games);
        // Each tile is a Gap narrower than the pitch; adding one Gap before the division makes the
        // last tile end at the right edge of the room.
        float pitch = (room.Rect.Width + Gap) / GameTotals.MostPlayers;
        for (int place = 0; place < GameTotals.MostPlayers; place++) AddPlace(room, place, place * pitch, pitch - Gap, CountOf(sum, place));

        SceneObject charts = Skin.Group(room, "Charts").Fill(top: TilesHeight + Gap);
        // Fills the grid row by row: the fourth chart has index 3 and gets column 0, row 1. There
        // are 3 · 2 = 6 cells, so a wider range of players needs other Columns or Rows.
        for (int players = GameTotals.FewestPlayers; players <= GameTotals.MostPlayers; players++)
            AddChart(charts, players, (players - GameTotals.FewestPlayers) % Columns, (players - GameTotals.FewestPlayers) / Columns, sum.PlacesOf(players));
    }

    /// <summary>
    /// Arrays too short to have this place are left out, or the index would run past their end.
    /// </summary>
    static int CountOf(GameTotals sum, int place) => Enumerable.Range(GameTotals.FewestPlayers, GameTotals.MostPlayers - GameTotals.FewestPlayers + 1)
        .Select(sum.PlacesOf).Where(places => place < places.Length).Sum(places => places[place]);

    static void AddPlace(SceneObject room, int place, float x, float width, int count)
    {
        SceneObject tile = Skin.DarkPlate(room, $"Place{place + 1}").At(x, 0, width, TilesHeight);
        Label name = Skin.Text(tile, "Name", $"Statistics/Place{place + 1}", 14).At(0, 6, width, 18);
        (name.Color, name.Align) = (Palette.Faded, Alignment.MiddleCenter);
        Label value = Headline(tile, "Value", Whole(count), 32, Alignment.MiddleCenter).At(4, 24, width - 8, 42);
        if (place == 0) value.Color = Palette.Brass;
    }

    static void AddChart(SceneObject charts, int players, int column, int row, int[] places)
    {
        SceneObject plate = Skin.DarkPlate(charts, $"Players{players}");
        // Anchors count from below but rows from above, so row 0 reaches from 0.5 to 1.
        plate.Rect.AnchorMin = new((float)column / Columns, 1 - (row + 1f) / Rows);
        plate.Rect.AnchorMax = new((column + 1f) / Columns, 1 - (float)row / Rows);
        // Half of the gap belongs to each neighbour.
        plate.Rect.OffsetMin = new(column == 0 ? 0 : Gap / 2, row == Rows - 1 ? 0 : Gap / 2);
        plate.Rect.OffsetMax = new(column == Columns - 1 ? 0 : -Gap / 2, row == 0 ? 0 : -Gap / 2);
        Label name = Skin.Text(plate, "Name", size: 14).At(12, 6, 200, 20);
        (name.Text, name.Color, name.Font) = (string.Format(Texts.Get("Statistics/OfPlayers"), players), Palette.Brass, "BodyBold");
        // The empty sign makes the chart write the name, such as #1, below the bar.
        Skin.Group(plate, "Bars").Add<BarChart>().Show([.. places.Select(static (count, i) => new BarChart.Bar("", $"#{i + 1}", count))], isSmall: true);
    }
}
