/// <summary>The lines of an options window: what it is on the left, the control on the right, all of one height.</summary>
static class OptionRows
{
    const float RowHeight = 26, HeadingHeight = 28;

    public static T Labelled<T>(SceneObject column, string term, Func<SceneObject, T> control) where T : Component
    {
        SceneObject row = Row(column, term[(term.IndexOf('/') + 1)..] + "Row");
        Skin.Text(row, "Label", term).Object.Add<LayoutElement>().FlexibleWidth = 1;
        return control(row);
    }

    public static Toggle Toggle(SceneObject column, string name, string term)
    {
        Toggle toggle = Skin.Toggle(column, name, term);
        toggle.Object.Add<LayoutElement>().PreferredHeight = RowHeight;
        return toggle;
    }

    /// <summary>Something to switch on, and how loud it is then.</summary>
    public static (Toggle, Slider) Volume(SceneObject column, string name, string term)
    {
        SceneObject row = Row(column, name + "Row");
        Toggle toggle = Skin.Toggle(row, name, term);
        toggle.Object.Add<LayoutElement>().FlexibleWidth = 1;
        return (toggle, Skin.Slider(row, name + "Volume", 0, 1, wholeNumbers: false));
    }

    /// <summary>Above a group of options.</summary>
    public static void Heading(SceneObject column, string name, string term)
    {
        Label heading = Skin.Title(column, name, term);
        (heading.Size, heading.Align) = (15, Alignment.LowerLeft);
        heading.Object.Add<LayoutElement>().PreferredHeight = HeadingHeight;
    }

    static SceneObject Row(SceneObject column, string name)
    {
        SceneObject row = Skin.Row(column, name, 10);
        row.Add<LayoutElement>().PreferredHeight = RowHeight;
        return row;
    }
}
