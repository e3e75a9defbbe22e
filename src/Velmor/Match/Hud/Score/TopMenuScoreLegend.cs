namespace Velmor.UI;

/// <summary>The signs above the columns of a score list.</summary>
public sealed class TopMenuScoreLegend : Component
{
    SceneObject laurelCell = null!, dezevezBonusCell = null!, eloCell = null!;

    static GameManager Match => GameController.GameManager;
    internal static bool ShowsLaurels => Match.GameFinished;
    internal static bool ShowsBonus => Match.PlayerCount > 5 && Match.GetPlayerByFaction(Faction.Dezevez) != null;
    internal static bool ShowsRating => Match is { GameFinished: true, IsRanked: true, IsMultiplayer: true };

    public static TopMenuScoreLegend Make(SceneObject parent, ScoreColumns columns)
    {
        SceneObject row = TopMenuScoreEntry.MakeRow(parent, "Legend", columns, 18);
        var legend = row.Add<TopMenuScoreLegend>();
        legend.laurelCell = Cell("Place", columns.Logo);
        Cell("Logo", columns.Logo);
        Cell("Name", columns.Name, takesRest: true);
        legend.dezevezBonusCell = Sign("Encounter", columns.Coins);
        if (columns.Tier > 0) Sign("Popularity", columns.Tier);
        foreach (string sign in (string[])["StarUnlocked", "FlagFront", "AnyResource"]) Sign(sign, columns.Points);
        foreach (string sign in (string[])["Coin", "Building"]) Sign(sign, columns.Coins);
        Cell("Total", columns.Total);
        legend.eloCell = Cell("Rating", columns.Rating);
        return legend;

        SceneObject Cell(string name, float width, bool takesRest = false)
        {
            SceneObject cell = Skin.Group(row, name);
            cell.KeepWidth(width, 16, takesRest);
            return cell;
        }

        SceneObject Sign(string sign, float width)
        {
            Image picture = Skin.Picture(row, sign, sign);
            picture.Object.KeepWidth(width, 15);
            return picture.Object;
        }
    }

    public void UpdateLegend()
    {
        laurelCell.SetActive(ShowsLaurels);
        dezevezBonusCell.SetActive(ShowsBonus);
        eloCell.SetActive(ShowsRating);
    }
}
