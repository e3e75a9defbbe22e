namespace Velmor.UI;

/// <summary>A notice that covers the menu until it has been read.</summary>
public sealed class MenuDialog : Component
{
    Label text = null!;

    public static readonly Template<MenuDialog> Notice = new(parent =>
    {
        SceneObject shade = Skin.Shade(parent, "Notice");
        var dialog = shade.Add<MenuDialog>();
        SceneObject window = Skin.Dialog(shade, "Window", 380);
        dialog.text = Skin.Message(window, "Text");
        Button ok = Skin.Answer(Skin.Answers(window), "Ok", "Common/Ok", ButtonKind.Main);
        ok.Click.Bind(dialog.Hide);
        ok.Object.Add<InvokeButtonOnAndroidBack>();
        return dialog;
    });

    public void Show(string term)
    {
        text.Term = term;
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);
}
