namespace Velmor.UI;

/// <summary>A notice that covers the menu until it has been read.</summary>
public sealed class MenuDialog : Component
{
    Label text = null!;
    Action? onRead;
    long shownIn;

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

    /// <param name="read">called when the player has closed it</param>
    public void Show(string term, Action? read = null) => ShowText(Texts.Get(term), read);

    public void ShowText(string message, Action? read = null)
    {
        (text.Text, onRead, shownIn) = (message, read, Clock.FrameCount);
        Object.SetActive(true);
    }

    protected override void OnFrame()
    {
        // The key that opened it does not close it at once.
        if (Input.LineHasEnded && Clock.FrameCount > shownIn) Hide();
    }

    public void Hide()
    {
        Object.SetActive(false);
        onRead?.Invoke();
    }
}
