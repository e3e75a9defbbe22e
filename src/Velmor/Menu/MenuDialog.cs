/*
 * Builds a shaded window with a text and one or two answers, from the templates Question and
 * Notice. The dialog is switched on and off, not made anew, so Show can be called again and
 * replaces the text. Every answer hides it, and the first one also raises Confirmed.
 */
namespace Velmor.UI;

/// <summary>A question or a notice that covers the menu until it is answered.</summary>
public sealed class MenuDialog : Component
{
    Label text = null!;

    /// <summary>
    /// "No" does not raise this; it just closes. Nothing here unbinds a handler between two
    /// showings.
    /// </summary>
    public UiEvent Confirmed { get; } = new();

    public static readonly Template<MenuDialog> Question = new(parent => Build(parent, "Question", [("Yes", "Common/Yes"), ("No", "Common/No")]));
    public static readonly Template<MenuDialog> Notice = new(parent => Build(parent, "Notice", [("Ok", "Common/Ok")]));

    static MenuDialog Build(SceneObject parent, string name, (string Name, string Term)[] answers)
    {
        SceneObject shade = Skin.Shade(parent, name);
        var dialog = shade.Add<MenuDialog>();
        SceneObject window = Skin.Window(shade, "Window", 330, 140);
        dialog.text = Skin.Text(window, "Text", size: 14).Fill(24, 60, 24, 20);
        dialog.text.Align = Alignment.MiddleCenter;
        for (int i = 0; i < answers.Length; i++)
        {
            Button button = Skin.Button(window, answers[i].Name, answers[i].Term, i == 0 ? ButtonKind.Main : ButtonKind.Plain);
            // Spread evenly about the middle: two answers stand at -65 and 65, a single one at 0.
            button.Place(new(0.5f, 0), new(110, i == 0 ? 36 : 30), new((i - (answers.Length - 1) / 2f) * 130, 38));
            if (i == 0) button.Click.Bind(dialog.Confirmed.Raise);
            button.Click.Bind(dialog.Hide);
        }
        return dialog;
    }

    public void Show(string term)
    {
        text.Term = term;
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);
}
