using System.Globalization;

namespace Velmor.UI;

/// <summary>One player's line in the final table.</summary>
sealed class EndGameRow : Component
{
    static readonly Color gold = Color.Hex("#FFD06A"), greyName = Color.Hex("#B5AAA0");
    static readonly string[] cellNames = ["Popularity", "Stars", "Territories", "Resources", "Structures", "Coins", "Rating", "Bonus"];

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
        row.cells = [.. cellNames.Select(name => Cell(line, name))];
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

    /// <summary>Makes room for the cells that this match needs.</summary>
    public void Arrange(ScoreCells columns)
    {
        float nameWidth = columns.First - 18 - 70;
        faction.At(68, 1, nameWidth, 18);
        player.At(68, 17, nameWidth, 16);
        for (int i = 0; i < cells.Length; i++)
        {
            (float left, float width) = columns.PlaceOf(i);
            cells[i].Object.SetActive(width > 0);
            if (width > 0) cells[i].At(left - 18, 0, width, EndGameStatsPresenter.RowHeight);
        }
    }

    /// <param name="detailed">how the points come about</param>
    public void Fill(PlayerEndGameStats entry, bool isOwn, bool detailed)
    {
        GameManager match = GameController.GameManager;
        Faction shown = PointsCountingPresenter.FactionOf(entry);
        int popularity = entry.player?.Popularity ?? entry.popularity;
        highlight.SetActive(isOwn);
        logo.Sprite = GameController.factionInfo[shown].logo;
        faction.Text = GameController.GetFactionName(shown);
        player.Text = EndGameStatsPresenter.NameOf(entry);

        string tier = ScoreColors.OfPopularity(popularity);
        int structureTier = match.StructureBonus!.structureBonus.TierForValue(entry.structurePoints);
        string structures = ScoreColors.OfStructures(structureTier, match.StructureBonus!.structureBonus.NumberOfTiers());
        string[] texts =
        [
            detailed ? Colored(tier, new('I', PopularityTrack.PopularityTier(popularity))) : $"{popularity}",
            Product(entry.starPoints, PopularityTrack.StarsMultiplier(popularity)),
            Product(entry.territoryPoints, PopularityTrack.TerritoryMultiplier(popularity)),
            Product(entry.resourcePoints, PopularityTrack.ResourceMultiplier(popularity)),
            Colored(structures, detailed ? string.Format(Texts.Get("Statistics/Tier"), structureTier) : $"{entry.structurePoints}"),
            $"{entry.coinPoints}",
            entry.rating == 0 ? "" : $"{entry.rating} ({(entry.rating - entry.oldRating).ToString("+0;–0;±0", CultureInfo.InvariantCulture)})",
            shown == Faction.Dezevez && entry.player != null ? $"+{new FindWinner(match).CalculateDezevezBonusPoints(entry.player, match.PlayerCount)}" : "",
        ];
        for (int i = 0; i < texts.Length; i++) cells[i].Text = texts[i];
        total.Text = $"{entry.totalPoints}";

        string Product(int points, int multiplier) =>
            detailed ? $"{points / Math.Max(1, multiplier)} × {Colored(tier, $"{multiplier}")}" : Colored(tier, $"{points}");
    }

    static string Colored(string color, string text) => TopMenuScoreEntry.GetColorizedString(text, color);
}

/// <summary>Where the cells of a row lie: not every match has ratings or the bonus of one faction.</summary>
sealed record ScoreCells(bool ShowsRating, bool ShowsBonus)
{
    const int Always = 6;
    const float Right = 534, RoomPerExtra = 40, FullName = 196;
    /// <summary>A rating and its change need so many cells.</summary>
    const float Rating = 1.7f;

    public float First => FullName - (ShowsRating || ShowsBonus ? RoomPerExtra : 0);
    float Width => (Right - First) / (Always + (ShowsRating ? Rating : 0) + (ShowsBonus ? 1 : 0));

    /// <summary>Without a width for a cell that is not shown.</summary>
    public (float Left, float Width) PlaceOf(int cell) => cell switch
    {
        Always => (First + Always * Width, ShowsRating ? Rating * Width : 0),
        Always + 1 => (Right - Width, ShowsBonus ? Width : 0),
        _ => (First + cell * Width, Width),
    };
}

/// <summary>Red, orange, yellow and green tell how well points were multiplied.</summary>
static class ScoreColors
{
    const string Low = "#F82424FF", Second = "#F66110FF", Middle = "#F6C010FF", High = "#0BFF2BFF", None = "white";

    public static string OfPopularity(int popularity) => PopularityTrack.PopularityTier(popularity) switch
    {
        1 => Low,
        2 => Middle,
        3 => High,
        _ => None,
    };

    public static string OfStructures(int tier, int tiers) => tier switch
    {
        1 => Low,
        2 when tiers == 4 => Second,
        2 when tiers == 3 => Middle,
        3 when tiers == 4 => Middle,
        _ when tier > 0 && tier == tiers => High,
        _ => None,
    };
}
