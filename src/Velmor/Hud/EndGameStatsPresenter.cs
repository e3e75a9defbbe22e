/*
 * Builds the table of points and fills it. Make creates the screen once, hidden, with a fixed set
 * of rows that are reused afterwards. ShowStats and ShowPreviewStats both end in Fill, which
 * writes the heading, the bonus column and the rows and then shows the screen. The order of the
 * list is the ranking, so callers must pass the entries sorted with the winner first. Minimize and
 * Maximize swap the table for a small button, while TurnOff hides both.
 */
namespace Velmor.UI;

/// <summary>The table of points, the winner first. It can be put aside to look at the board.</summary>
public class EndGameStatsPresenter : Component
{
    /// <summary>
    /// Make builds this many rows and Fill walks only these, so an entry beyond the seventh would
    /// not appear.
    /// </summary>
    const int MostPlayers = 7;
    const float NameWidth = 130, CellWidth = 54, TotalWidth = 62, RowHeight = 30;
    /// <summary>Popularity, which multiplies the next three, then the points: stars, territories, resources, structures, coins.</summary>
    static readonly string[] signs = ["Popularity", "StarUnlocked", "FlagFront", "AnyResource", "Building", "Coin"];

    SceneObject table = null!, maximize = null!, bonusSign = null!;
    Label title = null!, winnerLine = null!;
    readonly List<ScoreRow> rows = [];

    /// <summary>
    /// Handles to the parts of one line, kept so that Fill can rewrite them. Points holds one label
    /// for each entry of signs, in the same order.
    /// </summary>
    sealed record ScoreRow(SceneObject Line, Image Logo, Label Name, Label[] Points, Label Bonus, Label Total);

    public static EndGameStatsPresenter Make(SceneObject parent, string name)
    {
        SceneObject screen = Skin.Group(parent, name);
        var scores = screen.Add<EndGameStatsPresenter>();
        scores.table = Skin.Shade(screen, "Table");
        SceneObject window = Skin.Dialog(scores.table, "Window", 670);
        if (PlatformManager.IsMobile) window.Transform.LocalScale = new(0.85f);   // seven players are higher than the screen
        scores.title = Skin.Title(window, "Title");
        scores.title.Size = 24;
        scores.winnerLine = Skin.Message(window, "WinnerLine");
        scores.MakeHead(Skin.Row(window, "Head", 0));
        for (int i = 0; i < MostPlayers; i++) scores.rows.Add(MakeRow(window));
        SceneObject answers = Skin.Answers(window);
        Skin.Answer(answers, "Board", "GameScene/LookAtBoard").Click.Bind(scores.Minimize);
        Skin.Answer(answers, "Menu", "GameScene/ExitToMenu", ButtonKind.Main).Click.Bind(() => GameController.Instance.ExitGame());
        foreach (LayoutElement button in answers.GetAllInChildren<LayoutElement>()) button.PreferredWidth = 190;

        Button back = Skin.Button(screen, "Maximize", "GameScene/ShowScores", ButtonKind.Main).Place(new(0.5f, 0), new(190, 42), new(0, 34));
        back.Click.Bind(scores.Maximize);
        scores.maximize = back.Object;
        // The screen stays hidden until Fill has something to show.
        screen.SetActive(false);
        return scores;
    }

    void MakeHead(SceneObject head)
    {
        Skin.Text(head, "Player", "Common/Player").Object.KeepWidth(NameWidth + RowHeight, takesRest: true);
        foreach (string sign in signs) Skin.Picture(head, sign, sign).Object.KeepWidth(CellWidth, 20);
        Image bonus = Skin.Picture(head, "Bonus");
        // The enum value serves as an index, so FactionLooks.All must keep the order of Faction.
        bonus.Sprite = FactionLooks.All[(int)Faction.Dezevez].logo;
        bonusSign = bonus.Object;
        bonusSign.KeepWidth(CellWidth, 20);
        Label score = Skin.Text(head, "Total", "Common/Score");
        score.Align = Alignment.MiddleCenter;
        score.Object.KeepWidth(TotalWidth);
    }

    static ScoreRow MakeRow(SceneObject window)
    {
        SceneObject line = Skin.Row(window, "Row", 0);
        Image logo = Skin.Picture(line, "Logo");
        logo.Object.KeepWidth(RowHeight, RowHeight - 4);
        Label name = Skin.Text(line, "Name", size: 14);
        (name.Font, name.Wrap, name.AutoSize) = ("BodyBold", false, (9, 14));
        name.Object.KeepWidth(NameWidth, takesRest: true);
        // One label per sign, left to right; FillRow writes its values by the same index, so a new
        // sign needs a new value at the same position there.
        Label[] points = [.. signs.Select(sign => Number(line, sign, CellWidth))];
        points[0].Color = Palette.Faded;   // no points itself
        Label bonus = Number(line, "Bonus", CellWidth), total = Number(line, "Total", TotalWidth);
        (total.Font, total.Color, total.Size) = ("BodyBold", Palette.Brass, 18);
        return new(line, logo, name, points, bonus, total);
    }

    static Label Number(SceneObject line, string name, float width)
    {
        Label number = Skin.Text(line, name, size: 14);
        number.Align = Alignment.MiddleCenter;
        number.Object.KeepWidth(width);
        return number;
    }

    public void ShowStats(List<PlayerEndGameStats> stats)
    {
        // Without entries there is no winner to name, and stats[0] would throw.
        if (stats.Count == 0) return;
        GameController.Instance.turnInfoPanel.DisableEnemyActionInfo();
        Faction winner = FactionOf(stats[0]);
        // The second text key ends in the enum name, for example GameScene/VictoryDovida, so each
        // faction that can win needs its own text.
        Fill(stats, $"{Texts.Get("GameScene/Victory")}: {NameOf(stats[0])} ({GameController.GetFactionName(winner)})", Texts.Get($"GameScene/Victory{winner}"));
    }

    /// <summary>How the match would end now.</summary>
    public void ShowPreviewStats(List<PlayerEndGameStats> stats) => Fill(stats, Texts.Get("Common/Score"), "");

    /// <summary>
    /// Switches off the whole screen, including the button that brings the table back; Minimize
    /// leaves that button on.
    /// </summary>
    public void TurnOff() => Object.SetActive(false);

    public void Minimize() => Show(large: false);
    public void Maximize() => Show(large: true);

    /// <summary>
    /// One of the two is active at a time, so the player can get back to the table after looking at
    /// the board.
    /// </summary>
    void Show(bool large)
    {
        table.SetActive(large);
        maximize.SetActive(!large);
    }

    void Fill(List<PlayerEndGameStats> stats, string heading, string line)
    {
        (title.Text, winnerLine.Text) = (heading, line);
        // The preview passes an empty line, which would otherwise leave a gap under the heading.
        winnerLine.Object.SetActive(line != "");
        // One entry with a bonus is enough to show the column for all. This must come before the
        // rows are filled, because FillRow reads the state of this sign.
        bonusSign.SetActive(stats.Any(entry => BonusOf(entry) > 0));
        for (int i = 0; i < rows.Count; i++)
        {
            // With three entries rows 0 to 2 are shown and rows 3 to 6 hidden, which also clears
            // what a longer list left behind.
            rows[i].Line.SetActive(i < stats.Count);
            if (i < stats.Count) FillRow(rows[i], stats[i], place: i + 1);
        }
        // New figures open large, even if the table was put aside before.
        Show(large: true);
        Object.SetActive(true);
    }

    void FillRow(ScoreRow row, PlayerEndGameStats entry, int place)
    {
        row.Logo.Sprite = GameController.factionInfo[FactionOf(entry)].logo;
        row.Name.Text = $"{place}. {NameOf(entry)}";
        // The order must match signs. Popularity comes from the player if the entry has one,
        // otherwise from the number stored in the entry.
        int[] points = [entry.player?.Popularity ?? entry.popularity, entry.starPoints, entry.territoryPoints, entry.resourcePoints, entry.structurePoints, entry.coinPoints];
        for (int column = 0; column < points.Length; column++) row.Points[column].Text = $"{points[column]}";
        row.Bonus.Object.SetActive(bonusSign.ActiveSelf);
        // A total of 70 over partial points of 20, 18, 12, 9 and 6, which make 65, leaves 5 and
        // shows +5. Zero or less leaves the cell empty.
        row.Bonus.Text = BonusOf(entry) is > 0 and var bonus ? $"+{bonus}" : "";
        row.Total.Text = $"{entry.totalPoints}";
    }

    /// <summary>What one faction gains for its encounters in a large match; the total holds it already.</summary>
    static int BonusOf(PlayerEndGameStats entry) =>
        entry.totalPoints - entry.starPoints - entry.territoryPoints - entry.resourcePoints - entry.structurePoints - entry.coinPoints;

    /// <summary>
    /// An entry without a player carries its faction as a number, which is cast to the enum.
    /// </summary>
    static Faction FactionOf(PlayerEndGameStats stats) => stats.player?.matFaction.faction ?? (Faction)stats.faction;
    static string NameOf(PlayerEndGameStats stats) => stats.player?.Name ?? stats.name;
}
