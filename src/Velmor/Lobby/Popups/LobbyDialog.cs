namespace Velmor.Multiplayer;

/// <summary>What all notices and questions of the lobby look like: a sign beside the title, the text, the answers.</summary>
static class LobbyDialog
{
    /// <returns>the shade over the lobby, and the window for text and answers</returns>
    public static (SceneObject Screen, SceneObject Window, Label Title) Make(SceneObject parent, string name, string sign, string titleTerm)
    {
        SceneObject screen = Skin.Shade(parent, name), window = Skin.Dialog(screen, "Window", 380), head = Skin.Row(window, "Head", 10, Alignment.MiddleCenter);
        screen.Add<OneAtATime>();
        window.Add<InvokeButtonOnAndroidBack>();   // without a button: the page behind it does nothing
        Skin.Picture(head, "Sign", sign).Sized(26, 26);
        Label title = Skin.Title(head, "Title", titleTerm);
        title.Size = 20;
        return (screen, window, title);
    }

    public static Label Text(SceneObject window, string name = "Text") => Skin.Message(window, name, size: 13.5f);

    public static Button Answer(SceneObject answers, string name, string term, Action clicked, ButtonKind kind = ButtonKind.Plain)
    {
        Button button = Skin.Answer(answers, name, term, kind);
        button.Click.Bind(clicked);
        return button;
    }

    /// <summary>A text that a server may ask for; a missing one shows its term.</summary>
    public static string Known(string term) => Texts.TryGet(term, out string text) && text != "" ? text : $"[LOC KEY NOT FOUND: {term}]";
}
