namespace Velmor.UI;

/// <summary>The table of points, the winner first.</summary>
public class EndGameStatsPresenter : Component
{
    const int MostPlayers = 7;
    const float NameWidth = 150, CellWidth = 58, RowHeight = 30;
    /// <summary>Stars, territories, resources, structures, coins and popularity.</summary>
    static readonly string[] signs = ["StarUnlocked", "FlagFront", "AnyResource", "Building", "Coin", "Popularity"];

    Label title = null!, winnerLine = null!;
    readonly List<ScoreRow> rows = [];

    sealed record ScoreRow(SceneObject Line, Image Logo, Label Name, Label[] Points, Label Total);

    public static EndGameStatsPresenter Make(SceneObject parent, string name)
    {
        SceneObject window = Skin.Dialog(parent, name, 670);
        var table = window.Add<EndGameStatsPresenter>();
        table.title = Skin.Title(window, "Title");
        table.title.Size = 24;
        table.winnerLine = Skin.Message(window, "WinnerLine");
        SceneObject head = Skin.Row(window, "Head", 0);
        Size(Skin.Text(head, "Player", "Common/Player").Object, NameWidth + RowHeight + 8);
        foreach (string sign in signs)
        {
            Image picture = Skin.Picture(head, sign, sign);
            Size(picture.Object, CellWidth, 20);
        }
        Label score = Skin.Text(head, "Total", "Common/Score");
        score.Align = Alignment.MiddleCenter;
        Size(score.Object, CellWidth + 10);
        for (int i = 0; i < MostPlayers; i++) table.rows.Add(MakeRow(window));
        SceneObject answers = Skin.Answers(window);
        Skin.Answer(answers, "Board", "GameScene/LookAtBoard").Click.Bind(table.TurnOff);
        Skin.Answer(answers, "Menu", "GameScene/ExitToMenu", ButtonKind.Main).Click.Bind(() => GameController.Instance.ExitGame());
        foreach (LayoutElement button in answers.GetAllInChildren<LayoutElement>()) button.PreferredWidth = 190;
        window.SetActive(false);
        return table;
    }

    static ScoreRow MakeRow(SceneObject window)
    {
        SceneObject line = Skin.Row(window, "Row", 0);
        Image logo = Skin.Picture(line, "Logo");
        Size(logo.Object, RowHeight, RowHeight - 4);
        Label name = Skin.Text(line, "Name", size: 14);
        (name.Font, name.Wrap, name.AutoSize) = ("BodyBold", false, (9, 14));
        Size(name.Object, NameWidth + 8);
        Label[] points = [.. signs.Select(sign => Number(line, sign, CellWidth))];
        Label total = Number(line, "Total", CellWidth + 10);
        (total.Font, total.Color, total.Size) = ("BodyBold", Palette.Brass, 18);
        return new(line, logo, name, points, total);
    }

    static Label Number(SceneObject line, string name, float width)
    {
        Label number = Skin.Text(line, name, size: 14);
        number.Align = Alignment.MiddleCenter;
        Size(number.Object, width);
        return number;
    }

    static void Size(SceneObject cell, float width, float height = -1)
    {
        var size = cell.Add<LayoutElement>();
        (size.MinWidth, size.PreferredWidth, size.PreferredHeight) = (width, width, height);
    }

    public void ShowStats(List<PlayerEndGameStats> stats)
    {
        if (stats.Count == 0) return;
        Faction winner = FactionOf(stats[0]);
        Fill(stats, $"{Texts.Get("GameScene/Victory")}: {NameOf(stats[0])} ({Texts.Get($"FactionMat/{winner}")})", Texts.Get($"GameScene/Victory{winner}"));
    }

    /// <summary>How the match would end now.</summary>
    public void ShowPreviewStats(List<PlayerEndGameStats> stats) => Fill(stats, Texts.Get("Common/Score"), "");

    public void TurnOff() => Object.SetActive(false);

    void Fill(List<PlayerEndGameStats> stats, string heading, string line)
    {
        (title.Text, winnerLine.Text) = (heading, line);
        winnerLine.Object.SetActive(line != "");
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].Line.SetActive(i < stats.Count);
            if (i >= stats.Count) continue;
            PlayerEndGameStats entry = stats[i];
            rows[i].Logo.Sprite = GameController.factionInfo[FactionOf(entry)].logo;
            rows[i].Name.Text = $"{i + 1}. {NameOf(entry)}";
            int[] points = [entry.starPoints, entry.territoryPoints, entry.resourcePoints, entry.structurePoints, entry.coinPoints, entry.player?.Popularity ?? entry.popularity];
            for (int column = 0; column < points.Length; column++) rows[i].Points[column].Text = $"{points[column]}";
            rows[i].Total.Text = $"{entry.totalPoints}";
        }
        Object.SetActive(true);
    }

    static Faction FactionOf(PlayerEndGameStats stats) => stats.player?.matFaction.faction ?? (Faction)stats.faction;
    static string NameOf(PlayerEndGameStats stats) => stats.player?.Name ?? stats.name;
}
