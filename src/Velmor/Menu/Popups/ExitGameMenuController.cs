/// <summary>Asks whether the player really wants to leave the program.</summary>
public sealed class ExitGameMenuController : Component
{
    public static readonly Template<ExitGameMenuController> Template = new(parent =>
    {
        SceneObject shade = Skin.Shade(parent, "ExitGame");
        var dialog = shade.Add<ExitGameMenuController>();
        SceneObject window = Skin.Dialog(shade, "Window", 340), answers;
        Skin.Message(window, "Text", "MainMenu/ExitQuestion", 16);
        answers = Skin.Answers(window);
        Skin.Answer(answers, "Yes", "Common/Yes", ButtonKind.Main).Click.Bind(dialog.YesButtonClicked);
        Button no = Skin.Answer(answers, "No", "Common/No");
        no.Click.Bind(dialog.NoButtonClicked);
        // The back key of Android presses this button, so it declines just as a click on No does.
        no.Object.Add<InvokeButtonOnAndroidBack>();
        return dialog;
    });

    public void YesButtonClicked()
    {
        // Both answers play the same sound.
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        App.Quit();
    }

    public void NoButtonClicked()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        // Object is the shade that carries the component, so the window vanishes with it. Nothing
        // is destroyed, and the same dialog can be shown again.
        Object.SetActive(false);
    }
}
