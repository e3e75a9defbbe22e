/*
 * Builds and fills one line of the final table: place, logo, names, one cell for each column, and
 * the total. Make creates the parts, Arrange sets the widths from the room shared by the table,
 * and Fill writes a player's values. Cells and columns are matched by position alone, so both must
 * follow the order of EndGameColumn.All.
 */
namespace Velmor.UI;

/// <summary>One player's line in the final table.</summary>
sealed class EndGameRow : Component
{
    static readonly Color gold = Color.Hex("#FFD06A"), greyName = Color.Hex("#999999");

    SceneObject highlight = null!;
    Label place = null!, faction = null!, player = null!, total = null!;
    Image logo = null!;
    Label[] cells = [];

    public static EndGameRow Make(SceneObject window, int index)
    {
        const float Height = EndGameStatsPresenter.RowHeight;
        SceneObject line = Skin.Group(window, $"Row{index + 1}")
            .At(18, EndGameStatsPresenter.FirstRow + index * Height, EndGameStatsPresenter.Width - 36, Height);
        var row = line.Add<EndGameRow>();
        row.highlight = Skin.DarkPlate(line, "Highlight").Fill(0, 1, 0, 1);
        Skin.Rim(row.highlight, gold);
        row.place = Skin.Title(line, "Place").At(2, 0, 28, Height);
        (row.place.Text, row.place.Color) = ($"{index + 1}.", index == 0 ? gold : Palette.Faded);
        row.logo = Skin.Picture(line, "Logo").At(32, (Height - 28) / 2, 28, 28);
        row.faction = Skin.Text(line, "Faction", size: 14);
        (row.faction.Font, row.faction.Wrap) = ("BodyBold", false);
        // People choose their names: signs that mean something in texts are shown as they are.
        row.player = Skin.Text(line, "Player", size: 11);
        (row.player.Rich, row.player.Wrap, row.player.Color) = (false, false, greyName);
        (row.player.AutoSize, row.player.Shortens) = ((9, 11), true);
        // Cells are made even for columns this match does not show; Arrange hides those.
        row.cells = [.. EndGameColumn.All.Select(column => Cell(line, column.Name))];
        row.total = Skin.Title(line, "Total").At(EndGameStatsPresenter.Width - 36 - 72, 1, 70, Height);
        (row.total.Size, row.total.Color) = (24, gold);
        return row;
    }

    static Label Cell(SceneObject line, string name)
    {
        Label cell = Skin.Text(line, name);
        (cell.Align, cell.Wrap, cell.AutoSize) = (Alignment.MiddleCenter, false, (8, 15));
        return cell;
    }

    /// <summary>
    /// Places in the room count from the edge of the window, but the row begins 18 further in,
    /// hence the 18 taken off here.
    /// </summary>
    public void Arrange(EndGameTableRoom room)
    {
        const float Gap = 4;
        // The names begin at 68. With First at 196 they get 108 and end at 176, 2 before the first
        // column; with extra columns First is 156 and 68 remain.
        float nameWidth = room.First - 18 - 70;
        faction.At(68, 1, nameWidth, 18);
        player.At(68, 17, nameWidth, 16);
        foreach ((Label cell, (float left, float width)) in cells.Zip(room.Places))
        {
            // A width of 0 marks a column that this match does not need.
            cell.Object.SetActive(width > 0);
            cell.At(left - 18 + Gap / 2, 0, width - Gap, EndGameStatsPresenter.RowHeight);
        }
    }

    /// <param name="detailed">how the points come about</param>
    public void Fill(PlayerEndGameStats entry, bool isOwn, bool detailed)
    {
        Faction shown = PointsCountingPresenter.FactionOf(entry);
        highlight.SetActive(isOwn);
        logo.Sprite = GameController.factionInfo[shown].logo;
        faction.Text = GameController.GetFactionName(shown);
        player.Text = EndGameStatsPresenter.NameOf(entry);

        // Hidden cells are written too, so the text function of a column must cope with matches
        // that do not show it.
        foreach ((Label cell, EndGameColumn column) in cells.Zip(EndGameColumn.All)) cell.Text = column.Text(entry, detailed);
        total.Text = $"{entry.totalPoints}";
    }
}
