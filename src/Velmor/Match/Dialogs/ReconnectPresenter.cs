/*
 * Covers the screen while a lost match is being joined again, or shows a final reason why that
 * failed. Activate and ShowError both go through Show, which swaps the text and leaves one button
 * visible: Leave during the attempt, Ok after a failure. Either button ends in MatchExit.ToMenu.
 */
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Tells that the game is being joined again, or why that is not possible.</summary>
public sealed class ReconnectPresenter : Component
{
    const string RECONNECT_CONTENT_TERM = "GameScene/ReconnectContent";

    Label content = null!;
    Button okButton = null!, leaveButton = null!;

    public static readonly Template<ReconnectPresenter> Template = new(parent =>
    {
        SceneObject screen = Skin.Shade(parent, "Reconnect");
        var overlay = screen.Add<ReconnectPresenter>();
        SceneObject window = Skin.Dialog(screen, "Content", 400);
        overlay.content = Skin.Message(window, "Text");
        SceneObject answers = Skin.Answers(window);
        overlay.leaveButton = Skin.Answer(answers, "Leave", "GameScene/ExitToMenu");
        overlay.leaveButton.Click.Bind(MatchExit.ToMenu);
        overlay.okButton = Skin.Answer(answers, "Ok", "Common/Ok", ButtonKind.Main);
        overlay.okButton.Click.Bind(MatchExit.ToMenu);
        screen.SetActive(false);
        return overlay;
    });

    public void ChangeActiveState()
    {
        // While reconnecting goes on, a window that is already open is left alone, so a reason
        // written by ShowError is not replaced by the waiting text.
        if (!ReconnectManager.IsActive) Deactivate();
        else if (!Object.ActiveSelf) Activate();
    }

    public void Activate() => Show(RECONNECT_CONTENT_TERM, isFinal: false);

    /// <param name="reason">a term</param>
    public void ShowError(string reason) => Show(reason, isFinal: true);

    void Show(string term, bool isFinal)
    {
        Object.SetActive(true);
        content.Term = term;
        okButton.Object.SetActive(isFinal);
        leaveButton.Object.SetActive(!isFinal);
    }

    public void Deactivate() => Object.SetActive(false);
}
