namespace Velmor.UI;

/// <summary>A table of all players on a page of the top menu: signs above, one row for each player. The row of the player at this device is amber.</summary>
sealed class PlayerTable : Component
{
    const float HeadHeight = 42, Gap = 5, TallestRow = 57, Side = 10, Emblem = 32;
    static readonly Color ground = Color.White with { A = 0.9f };

    readonly List<(Player Player, SceneObject Row)> rows = [];
    SceneObject head = null!, body = null!;
    Func<SceneObject, Player, Action> fill = null!;
    readonly List<Action> updates = [];

    /// <summary>Where the cells of the heading go.</summary>
    public SceneObject Head => head;

    /// <param name="fill">puts the cells of a player into a row, and returns what brings them up to date</param>
    public static PlayerTable Make(SceneObject page, float foot, Func<SceneObject, Player, Action> fill)
    {
        var table = Skin.Group(page, "Table").Fill(0, foot, 0, 0).Add<PlayerTable>();
        table.fill = fill;
        table.head = Line(table.Object, "Head");
        (table.head.Rect.AnchorMin, table.head.Rect.AnchorMax, table.head.Rect.Pivot) = (new(0, 1), new(1), new(0.5f, 1));
        (table.head.Rect.SizeDelta, table.head.Rect.AnchoredPosition) = (new(0, HeadHeight), default);
        Skin.Group(table.head, "Emblem").KeepWidth(Emblem);
        table.body = Skin.Column(table.Object, "Rows", Gap).Fill(0, 0, 0, HeadHeight);
        return table;
    }

    static SceneObject Line(SceneObject parent, string name)
    {
        SceneObject line = Skin.Row(parent, name, 0);
        HorizontalLayoutGroup layout = line.Get<HorizontalLayoutGroup>()!;
        (layout.Padding, layout.ExpandWidth) = (new(Side, Side, 0, 0), false);
        return line;
    }

    /// <summary>The match may have been replaced meanwhile.</summary>
    public void Refresh()
    {
        List<Player> players = GameController.GameManager.GetPlayers();
        if (!rows.Select(row => row.Player).SequenceEqual(players)) Rebuild(players);
        foreach (Action update in updates) update();
        foreach ((Player player, SceneObject row) in rows)
        {
            bool isOwn = player == GameController.PlayerShown;
            Image frame = row.Get<Image>()!;
            (frame.Sprite, frame.Color) = (SkinPictures.Get(isOwn ? "ListRowPressed" : "ListRow"), isOwn ? Color.White : ground);
        }
    }

    void Rebuild(List<Player> players)
    {
        foreach ((_, SceneObject row) in rows) row.Destroy();
        rows.Clear();
        updates.Clear();
        float height = Math.Min(TallestRow, (body.Rect.Height + Gap) / players.Count - Gap);
        foreach (Player player in players)
        {
            SceneObject row = Line(body, $"{player.matFaction.faction}").Sized(-1, height);
            row.Add<Image>().Kind = ImageKind.Sliced;
            Image emblem = Skin.Picture(row, "Emblem");
            emblem.Sprite = GameController.factionInfo[player.matFaction.faction].logo;
            emblem.Object.KeepWidth(Emblem, Math.Min(Emblem, height - 2));
            updates.Add(fill(row, player));
            rows.Add((player, row));
        }
    }

    public void ShowColumn(string name, bool isShown)
    {
        foreach (SceneObject line in rows.Select(row => row.Row).Prepend(head)) line.Find(name)!.SetActive(isShown);
    }

    /// <summary>A cell as wide as all others of its kind.</summary>
    public static SceneObject Cell(SceneObject row, string name)
    {
        SceneObject cell = Skin.Group(row, name);
        cell.KeepWidth(10, 30, takesRest: true);
        return cell;
    }

    public static Label Number(SceneObject row, string name)
    {
        Label number = Skin.Text(Cell(row, name), "Value", size: 17);
        number.Font = "BodyBold";
        number.Align = Alignment.MiddleCenter;
        number.Wrap = false;
        number.AutoSize = (9, 17);
        return number;
    }
}
