/*
 * Builds one row of the score list: a laurel cell, the emblem, the names and a number for each
 * column. The given ScoreColumns decide the layout, and a column of width 0 gets no label at all.
 * Each label is kept together with its ScoreColumn, so that UpdateEntry can later ask the column
 * for visibility and text.
 */
namespace Velmor.UI;

public sealed partial class TopMenuScoreEntry
{
    SceneObject laurelCell = null!;
    Image laurelImage = null!, factionLogo = null!;
    /// <summary>Only where there is room.</summary>
    Label? factionNameText;
    Label nicknameText = null!;
    (ScoreColumn Column, Label Text)[] numbers = [];

    public static TopMenuScoreEntry Make(SceneObject parent, ScoreColumns columns, Player player, Color background)
    {
        SceneObject row = MakeRow(parent, $"{player.matFaction.faction}", columns, columns.Height);
        row.Add<Image>().Color = background;
        var entry = row.Add<TopMenuScoreEntry>();
        entry.player = player;
        // The cell holds its width even when the laurel inside is hidden, so rows with and without
        // a laurel stay aligned.
        entry.laurelCell = Skin.Group(row, "Place");
        entry.laurelCell.KeepWidth(columns.Logo, columns.Logo);
        entry.laurelImage = Skin.Picture(entry.laurelCell, "Laurel");
        entry.factionLogo = Skin.Picture(row, "Logo");
        entry.factionLogo.Object.KeepWidth(columns.Logo, columns.Logo);
        entry.MakeNames(row, columns);
        // Chosen by width alone. Whether the match needs a column is asked at each UpdateEntry, so
        // a label may exist and stay hidden.
        entry.numbers = [.. ScoreColumn.In(columns).Select(column => (column, MakeNumber(row, column, columns)))];
        return entry;
    }

    static Label MakeNumber(SceneObject row, ScoreColumn column, ScoreColumns columns)
    {
        Label number = Skin.Text(row, column.Name);
        (number.Align, number.Wrap, number.AutoSize) = (Alignment.MiddleCenter, false, (6.5f, columns.Text));
        number.Object.KeepWidth(column.Width(columns), columns.Height);
        // The sum overrides what was set above, with a largest size of 1.35 times the text: 17
        // becomes 22.95.
        if (!column.IsSum) return number;
        (number.Font, number.Color, number.AutoSize) = ("BodyBold", Palette.Brass, (8, columns.Text * 1.35f));
        return number;
    }

    void MakeNames(SceneObject row, ScoreColumns columns)
    {
        SceneObject names = Skin.Column(row, "Names", 0);
        names.Get<VerticalLayoutGroup>()!.ChildAlignment = Alignment.MiddleLeft;
        names.KeepWidth(columns.Name, takesRest: true);
        // A list without a tier column counts as too narrow for the faction's name; the nickname
        // then gets the full row height and text size.
        if (columns.Tier > 0)
        {
            factionNameText = Skin.Title(names, "Faction");
            (factionNameText.Align, factionNameText.Wrap, factionNameText.Size) = (Alignment.MiddleLeft, false, columns.Text);
        }
        // Rich text is off so that markup in a nickname is shown as typed.
        nicknameText = Skin.Text(names, "Player");
        (nicknameText.Rich, nicknameText.Wrap, nicknameText.Shortens) = (false, false, true);
        nicknameText.AutoSize = (7, columns.Tier > 0 ? columns.Text * 0.75f : columns.Text);
        nicknameText.Object.KeepWidth(columns.Name, columns.Tier > 0 ? columns.Text : columns.Height, takesRest: true);
    }

    internal static SceneObject MakeRow(SceneObject parent, string name, ScoreColumns columns, float height)
    {
        SceneObject row = Skin.Row(parent, name, columns.Gap);
        // The 5 on each side are the 10 that ScoreColumns.FitInto subtracts as Edges; change both
        // together.
        row.Get<HorizontalLayoutGroup>()!.Padding = new(5, 5, 0, 0);
        return row.Sized(-1, height);
    }
}
