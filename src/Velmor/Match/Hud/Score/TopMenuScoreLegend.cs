/*
 * Builds the row of headings above a score list and shows only the headings that the state of the
 * match calls for. Make lays out one cell for each column, with widths from the same ScoreColumns
 * as the rows, and UpdateLegend then only switches cells on and off. The static conditions read
 * the current match at each call, so UpdateLegend has to run again after the match changes.
 */
namespace Velmor.UI;

/// <summary>The signs above the columns of a score list.</summary>
public sealed class TopMenuScoreLegend : Component
{
    SceneObject laurelCell = null!;
    (ScoreColumn Column, SceneObject Cell)[] cells = [];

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
        // The spread runs the query once, here, so each cell is made a single time and stays
        // paired with its column for UpdateLegend.
        legend.cells = [.. ScoreColumn.In(columns).Select(column => (column, Cell(column.Sign ?? column.Name, column.Width(columns), sign: column.Sign)))];
        return legend;

        SceneObject Cell(string name, float width, bool takesRest = false, string? sign = null)
        {
            SceneObject cell = sign == null ? Skin.Group(row, name) : Skin.Picture(row, name, sign).Object;
            cell.KeepWidth(width, sign == null ? 16 : 15, takesRest);
            return cell;
        }
    }

    public void UpdateLegend()
    {
        laurelCell.SetActive(ShowsLaurels);
        foreach ((ScoreColumn column, SceneObject cell) in cells) cell.SetActive(column.IsNeeded());
    }
}
