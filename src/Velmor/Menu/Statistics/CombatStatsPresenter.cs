/*
 * Fills the combat tab: it sums the games it is given, shows four numbers, and below them the
 * share of battles won as a ring of 48 marks beside a legend. AddRing runs just for a sum with
 * battles, since it divides by their number; the legend is shown either way.
 */
using Velmor.Multiplayer.Data;

namespace Velmor.UI;

sealed class CombatStatsPresenter() : StatsWindow("Combat")
{
    const int Marks = 48;
    const float Inner = 76, Outer = 106;
    static readonly Color won = ChartLine.Gold, lost = Color.Hex("#A8483A");

    public override void Show(SceneObject room, PlayerStats record, IReadOnlyList<GameTotals> games)
    {
        GameTotals sum = Sum(games);
        ShowNumbers(room, ("BattlesFought", Whole(sum.Battles)), ("BattlesPerGame", Rounded(sum.Battles, sum.GamesFinished)),
            ("PowerPerBattle", Rounded(sum.CombatPowerSpent, sum.Battles)), ("MostPower", Whole(sum.CombatMaxPowerUsed)));
        SceneObject plate = AddPlate(room, "Results", "CombatChart");
        // Without a ring, the numbers take its place in the middle.
        SceneObject chart = Skin.Group(plate, "Ring").Place(new(0.5f), new(460, 2 * Outer), new(sum.Battles > 0 ? 0 : -130, -14));
        if (sum.Battles > 0) AddRing(chart, sum.CombatWonAmount, sum.Battles);
        AddLegend(chart, "Wins", sum.CombatWonAmount, won, 50);
        AddLegend(chart, "Losses", sum.CombatLostAmount, lost, 110);
    }

    /// <summary>
    /// Of 1000 battles, 1 win comes to 0.05 marks, rounded to 0 and lifted to 1; 999 wins come to
    /// 47.95, rounded to 48 and held at 47. Without a loss all 48 are lit.
    /// </summary>
    static void AddRing(SceneObject chart, int wins, int battles)
    {
        Vector2 middle = new(Outer);
        // Whoever has won or lost a single battle sees a mark for it.
        int lit = Math.Clamp((int)Math.Round((double)Marks * wins / battles), Math.Min(1, wins), Marks - Math.Min(1, battles - wins));
        // Marks run clockwise from the top, as y grows downwards. The half step puts the first one
        // beside the vertical, not on it, and lost ones end 5 short of the outer edge.
        for (int i = 0; i < Marks; i++)
        {
            (float sine, float cosine) = MathF.SinCos((i + 0.5f) * MathF.Tau / Marks - MathF.PI / 2);
            Vector2 way = new(cosine, sine);
            ChartLine.Add(chart, middle + way * Inner, middle + way * (i < lit ? Outer : Outer - 5), 6.4f, i < lit ? won : lost);
        }
        Headline(chart, "Share", $"{Rounded(100 * wins, battles)} %", 36, Alignment.MiddleCenter).At(Outer - 60, Outer - 30, 120, 44);
        Label name = Skin.Text(chart, "ShareName", "Statistics/WonPart", 14).At(Outer - 60, Outer + 10, 120, 20);
        (name.Color, name.Align) = (Palette.Faded, Alignment.MiddleCenter);
    }

    /// <summary>
    /// Dot and number share the middle line y + 22, so y alone moves the whole row.
    /// </summary>
    static void AddLegend(SceneObject chart, string name, int count, Color color, float y)
    {
        Skin.Picture(chart, name + "Sign", "Dot").At(282, y + 13, 18, 18).Color = color;
        Headline(chart, name, Whole(count), 34).At(308, y, 66, 44);
        Skin.Text(chart, name + "Name", "Statistics/" + name, 15).At(380, y + 11, 80, 24).Color = Palette.Faded;
    }
}
