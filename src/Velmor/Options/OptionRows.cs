/// <summary>The lines of an options sheet: two columns of things to switch, each with a word of explanation.</summary>
static class OptionRows
{
    public const float Pitch = 64, TightPitch = 53;
    const float Left = 20, ColumnWidth = 328, LineWidth = 310, BoxWidth = 24;

    /// <param name="line">0 to 3 in the left column, 4 to 7 in the right one</param>
    public static Toggle Switch(SceneObject sheet, string name, int line, float pitch = Pitch)
    {
        (float x, float y) = Place(line, pitch);
        Toggle toggle = Skin.Toggle(sheet, name, "Options/" + name).At(x, y, LineWidth, 26);
        Label label = toggle.Object.GetInChildren<Label>()!;
        (label.Wrap, label.AutoSize) = (false, (9, 13));
        Explain(sheet, name, x + BoxWidth, y);
        return toggle;
    }

    /// <summary>A line with a list or slider of its own at the right.</summary>
    public static T Labelled<T>(SceneObject sheet, string name, int line, Func<SceneObject, T> control, float width = 150) where T : Component
    {
        (float x, float y) = Place(line, Pitch);
        Label label = Skin.Text(sheet, name + "Name", "Options/" + name, 13).At(x, y, LineWidth - width - 12, 26);
        (label.Wrap, label.AutoSize) = (false, (9, 13));
        Explain(sheet, name, x, y);
        return control(sheet).At(x + LineWidth - width - 14, y, width, 26);
    }

    static (float X, float Y) Place(int line, float pitch) => (Left + line / 4 * ColumnWidth, (pitch < Pitch ? 12 : 20) + line % 4 * pitch);

    static void Explain(SceneObject sheet, string name, float x, float y)
    {
        if (!Texts.TryGet($"Options/{name}Info", out _)) return;
        Label info = Skin.Text(sheet, name + "Info", $"Options/{name}Info").At(x, y + 23, LineWidth - BoxWidth, 16);
        (info.Color, info.Wrap, info.AutoSize) = (Palette.Faded, false, (7.5f, 10.5f));
    }
}
