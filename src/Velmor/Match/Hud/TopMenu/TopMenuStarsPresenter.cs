/*
 * Draws a table with one row for each player, one column for each goal and the total of stars at
 * the end. Make builds the head, and MakeRow builds a row and returns the action that later
 * updates it. Refresh only asks the table to update.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Which goals each player has reached.</summary>
public sealed class TopMenuStarsPresenter : TopMenuPage
{
    const float NameWidth = 92, TotalWidth = 60, StarSize = 34;
    /// <summary>
    /// The order of the columns. Head, rows and the update action all go through this array, so
    /// they stay aligned by index.
    /// </summary>
    static readonly (StarType Goal, string Sign)[] goals =
    [
        (StarType.Upgrades, "Upgrade"), (StarType.Mechs, "Mech"), (StarType.Structures, "Building"),
        (StarType.Recruits, "Recruit"), (StarType.Workers, "Worker"),
        (StarType.Objective, "Objective"), (StarType.Combat, "CombatVictory"), (StarType.Popularity, "Popularity"), (StarType.Power, "Power"),
    ];

    PlayerTable table = null!;

    protected override Screens Screen => Screens.tab_stars;

    public static TopMenuStarsPresenter Make(SceneObject page)
    {
        var stars = page.Add<TopMenuStarsPresenter>();
        stars.table = PlayerTable.Make(page, foot: 0, MakeRow);
        SceneObject head = stars.table.Head;
        // An empty space as wide as the names below it, so that the signs stand over their stars.
        Skin.Group(head, "Name").KeepWidth(NameWidth);
        for (int i = 0; i < goals.Length; i++)
        {
            (StarType goal, string sign) = goals[i];
            SceneObject cell = PlayerTable.Cell(head, $"{goal}");
            Skin.Picture(cell, "Sign", sign).Place(new(0.5f), new(22), new(0, 10));
            // By turns higher and lower, so that each has the room of two columns.
            Label name = Skin.Text(cell, "Name", $"TopMenu/{goal}").Place(new(0.5f, 0), new(82, 13), new(0, i % 2 == 0 ? 9 : -1));
            name.Color = Palette.Faded;
            name.Align = Alignment.MiddleCenter;
            name.Wrap = false;
            name.AutoSize = (8, 9.5f);
        }
        Skin.Group(head, "Total").KeepWidth(TotalWidth);
        return stars;
    }

    static Action MakeRow(SceneObject row, Player player)
    {
        Faction faction = player.matFaction.faction;
        Label name = Skin.Text(row, "Name");
        name.Object.KeepWidth(NameWidth, 30);
        // Rich text is switched off below, so tags in a name appear as plain characters. A long
        // name may shrink from 14 to 8 and be shortened.
        name.Text = $" {player.Name}";
        name.Font = "BodyBold";
        (name.Rich, name.Wrap, name.Shortens, name.AutoSize) = (false, false, true, (8, 14));
        Image[] stars = [.. goals.Select(entry => Skin.Picture(PlayerTable.Cell(row, $"{entry.Goal}"), "Star").Place(new(0.5f), new(StarSize)))];
        Label total = Skin.Title(row, "Total");
        total.Object.KeepWidth(TotalWidth, 30);
        (total.Size, total.Color, total.Wrap) = (24, Palette.Light, false);
        // Keeps hold of the pictures and the label made above, so an update changes them and
        // builds nothing new.
        return () =>
        {
            for (int i = 0; i < goals.Length; i++)
            {
                // One goal can give several stars, and the picture depends on the count. With
                // none, a locked star is shown at 0.35 opacity.
                int count = player.GetNumberOfStars(goals[i].Goal);
                stars[i].Sprite = count > 0 ? ColorFactionMarks.colorFactionMarks[faction].GetProperStarsImage(count) : SkinPictures.Get("StarLocked");
                stars[i].Color = Color.White with { A = count > 0 ? 1 : 0.35f };
            }
            // Three stars are written as a large 3 with a small /6 behind it.
            total.Text = $"{player.GetNumberOfStars()}<color=#B99A70><size=15>/6</size></color>";
        };
    }

    public override void Refresh() => table.Refresh();
}
