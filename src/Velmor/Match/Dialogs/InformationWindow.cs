/*
 * Shows a message in a dialog whose OK button only hides it, so the same window can be shown again
 * with another text.
 */
namespace Velmor.UI;

/// <summary>A window with one text.</summary>
public sealed class InformationWindow : Component
{
    Label text = null!;

    public static readonly Template<InformationWindow> Template = new(parent =>
    {
        SceneObject content = Skin.Dialog(parent, "InformationWindow", 420);
        var window = content.Add<InformationWindow>();
        window.text = Skin.Message(content, "Text");
        Skin.Answer(Skin.Answers(content), "Ok", "Common/Ok", ButtonKind.Main).Click.Bind(window.Close);
        return window;
    });

    /// <summary>The tag that puts a numbered picture into a text.</summary>
    public static string GetSpriteString(int spriteType) => $"<sprite={spriteType}>";

    public void ShowPanel(string message)
    {
        Object.SetActive(true);
        text.Text = message;
    }

    public void Close() => Object.SetActive(false);
    /// <summary>
    /// Empties the text but does not hide the window; ShowPanel writes the next one.
    /// </summary>
    public void Clear() => text.Text = "";
}
