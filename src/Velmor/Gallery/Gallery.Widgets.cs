namespace Velmor;

public static partial class Gallery
{
    static partial void AddWidgets()
    {
        Add("Widgets", canvas =>
        {
            SceneObject window = Skin.Window(canvas, "Window", 620, 380);
            Skin.Title(window, "Title").Place(new(0.5f, 1), new(580, 26), new(0, -28)).Text = "Every widget at once";
            SceneObject left = Skin.Column(window, "Left").Place(new(0, 1), new(270, 290), new(155, -195));
            Skin.Button(left, "Main", "Common/Yes", ButtonKind.Main);
            Skin.Button(left, "Plain", "Common/No");
            Skin.Button(left, "Off", "Common/No").Interactable = false;
            Skin.Button(left, "Small", "Common/Yes", ButtonKind.Small);
            Skin.Toggle(left, "Toggle", "Common/Yes").IsOn = true;
            Skin.Slider(left, "Slider", 0, 10, wholeNumbers: false).Value = 4;
            Dropdown dropdown = Skin.Dropdown(left, "Dropdown");
            dropdown.Options.AddRange([new("First"), new("Second"), new("Third")]);
            Skin.Input(left, "Input", "Common/Yes");

            Label rich = Skin.Text(window, "Rich").Place(new(1, 1), new(270, 120), new(-155, -110));
            (rich.Wrap, rich.Text) = (true, "Text with <b>bold</b>, <color=#F0C67C>coloured</color> and <size=18>large</size> words, which goes on for long enough that it has to be broken into several lines.");
            SceneObject list = Skin.List(window, "List").Place(new(1, 1), new(270, 150), new(-155, -265)).Content;
            for (int i = 1; i <= 20; i++) Skin.Text(list, $"Row{i}").Text = $"Row number {i} of a list";
        });
    }
}
