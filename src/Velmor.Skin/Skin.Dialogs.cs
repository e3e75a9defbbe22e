namespace Velmor;

public static partial class Skin
{
    /// <summary>Darkens what is behind it and keeps the pointer off it, until something is answered or done.</summary>
    public static SceneObject Shade(SceneObject parent, string name)
    {
        SceneObject shade = Group(parent, name);
        shade.Add<Image>().Color = Palette.Shade;
        return shade;
    }

    /// <summary>A window in the middle of its parent that is as high as the texts and controls in it.</summary>
    public static SceneObject Dialog(SceneObject parent, string name, float width)
    {
        SceneObject window = Window(parent, name, width, 100);
        var column = window.Add<VerticalLayoutGroup>();
        (column.Padding, column.Spacing, column.ChildAlignment) = (new(30, 30, 26, 26), 10, Alignment.UpperCenter);
        column.ControlWidth = column.ControlHeight = column.ExpandWidth = true;
        window.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        window.Add<FittedWindow>();
        return window;
    }

    /// <summary>The buttons at the end of a dialog, side by side in its middle.</summary>
    public static SceneObject Answers(SceneObject dialog) => Row(dialog, "Answers", 16, Alignment.MiddleCenter);

    public static Button Answer(SceneObject answers, string name, string term, ButtonKind kind = ButtonKind.Plain)
    {
        Button button = Button(answers, name, term, kind);
        button.Object.Get<LayoutElement>()!.PreferredWidth = 120;
        return button;
    }

    /// <summary>Text in the middle of a dialog.</summary>
    public static Label Message(SceneObject dialog, string name, string term = "", float size = 14)
    {
        Label text = Text(dialog, name, term, size);
        text.Align = Alignment.MiddleCenter;
        return text;
    }

    /// <summary>A line of a list that can be chosen; give all lines the same <see cref="ToggleGroup"/>.</summary>
    public static Toggle ListRow(SceneObject parent, string name, ToggleGroup? group = null)
    {
        Toggle row = Control<Toggle>(parent, name, "ListRow");
        Prefer(row.Object, height: 36);
        (row.Mark, row.Group) = (Stretched(row.Object, "Mark", "ListRowPressed").Object, group);
        return row;
    }
}
