/*
 * Fills the tab of the remaining counts: three numbers on top, and below them two plates for what
 * was built and what was owned. AddGroup draws both plates from signs and counts, with a bar that
 * compares each part with the largest of its group, and the sum at the right.
 */
using Velmor.Multiplayer.Data;

namespace Velmor.UI;

sealed class OtherStatsPresenter() : StatsWindow("Others")
{
    public override void Show(SceneObject room, PlayerStats record, IReadOnlyList<GameTotals> games)
    {
        GameTotals sum = Sum(games);
        ShowNumbers(room,
            ("WorkersChased", Whole(sum.CombatWorkersChased)),
            ("Objectives", Whole(sum.TotalObjectivesDone)),
            ("Distance", Whole(sum.TotalDistanceTravelled)));
        SceneObject groups = Skin.Group(room, "Groups").Fill(top: 98);
        AddGroup(groups, "Built", 0.5f, ("Mill", sum.TotalMills), ("Mine", sum.TotalMines), ("Armory", sum.TotalArmories), ("Monument", sum.TotalMonuments));
        AddGroup(groups, "Owned", 0, ("Food", sum.TotalFood), ("Metal", sum.TotalMetal), ("Wood", sum.TotalWood), ("Oil", sum.TotalOil));
    }

    /// <summary>
    /// The lower edge comes in as a share of the height: 0.5 gives the upper half, 0 the lower, and
    /// each gives up half a Gap where they meet.
    /// </summary>
    static void AddGroup(SceneObject groups, string name, float from, params (string Sign, int Count)[] parts)
    {
        SceneObject plate = Skin.DarkPlate(groups, name);
        (plate.Rect.AnchorMin, plate.Rect.AnchorMax) = (new(0, from), new(1, from + 0.5f));
        (plate.Rect.OffsetMin, plate.Rect.OffsetMax) = (new(0, from > 0 ? Gap / 2 : 0), new(0, from > 0 ? 0 : -Gap / 2));
        AddHeading(plate, name);
        SceneObject row = Skin.Group(plate, "Row").Place(new(0, 0.5f), new(698, 80), new(349, -14));
        // At least 1, so a group of zeros is not divided by 0 and shows empty bars; counts of 3,
        // 1, 0 and 4 give shares of 0.75, 0.25, 0 and 1.
        int most = Math.Max(1, parts.Max(static part => part.Count));
        foreach ((int i, (string sign, int count)) in parts.Index())
        {
            // Four parts fit: the last begins at 414 and ends at 526, before the sum at 558.
            float x = 18 + i * 132;
            Skin.Picture(row, sign, sign).At(x, 4, 40, 40);
            Headline(row, sign + "Count", Whole(count), 30).At(x + 48, 4, 72, 40);
            Skin.Progress(row, sign + "Share").At(x, 56, 112, 8).Share = count / (float)most;
        }
        SceneObject all = Skin.LitPlate(row, "All").At(558, 0, 124, 74);
        Label together = Skin.Text(all, "Name", "Statistics/Together", 13).At(4, 6, 116, 20);
        together.Align = Alignment.MiddleCenter;
        Headline(all, "Value", Whole(parts.Sum(static part => part.Count)), 32, Alignment.MiddleCenter).At(4, 24, 116, 44);
    }
}
