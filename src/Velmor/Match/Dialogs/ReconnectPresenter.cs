using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Tells that the game is being joined again, or that this failed.</summary>
public sealed class ReconnectPresenter : Component
{
    const string RECONNECT_CONTENT_TERM = "GameScene/ReconnectContent";
    const string RECONNECT_ERROR_TERM = "GameScene/ReconnectError";

    Label content = null!;
    Button okButton = null!;

    public static readonly Template<ReconnectPresenter> Template = new(parent =>
    {
        SceneObject screen = Skin.Shade(parent, "Reconnect");
        var overlay = screen.Add<ReconnectPresenter>();
        SceneObject window = Skin.Dialog(screen, "Content", 380);
        overlay.content = Skin.Message(window, "Text");
        overlay.okButton = Skin.Answer(Skin.Answers(window), "Ok", "Common/Ok", ButtonKind.Main);
        overlay.okButton.Click.Bind(overlay.OnOkButtonClicked);
        screen.SetActive(false);
        return overlay;
    });

    public void ChangeActiveState()
    {
        if (!ReconnectManager.IsActive) Deactivate();
        else if (!Object.ActiveSelf) Activate();
    }

    public void Activate()
    {
        Object.SetActive(true);
        content.Term = RECONNECT_CONTENT_TERM;
        okButton.Object.SetActive(false);
    }

    public void ShowError()
    {
        content.Term = RECONNECT_ERROR_TERM;
        okButton.Object.SetActive(true);
    }

    public void Deactivate() => Object.SetActive(false);

    void OnOkButtonClicked()
    {
        GameController.Instance.ExitGame();
        Deactivate();
    }
}
