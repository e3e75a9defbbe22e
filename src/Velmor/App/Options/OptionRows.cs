/// <summary>The lines of the options screen: what it is on the left, the control on the right.</summary>
static class OptionRows
{
    public static T Labelled<T>(SceneObject column, string term, Func<SceneObject, T> control) where T : Component
    {
        SceneObject row = Skin.Row(column, term[(term.IndexOf('/') + 1)..] + "Row", 10);
        Skin.Text(row, "Label", term).Object.Add<LayoutElement>().FlexibleWidth = 1;
        return control(row);
    }

    /// <summary>A small heading above a group of options.</summary>
    public static Label Heading(SceneObject column, string name, string term)
    {
        Label heading = Skin.Title(column, name, term);
        (heading.Size, heading.Align) = (15, Alignment.MiddleLeft);
        return heading;
    }
}
