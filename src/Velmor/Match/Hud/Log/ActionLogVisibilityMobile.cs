/*
 * Holds the phone's log and the two buttons that open and close it. Both go through
 * ActionLogActive, which shows either the log or its opening button and hides the chat button
 * meanwhile.
 */
namespace Velmor.UI;

/// <summary>On phones the log is opened and closed with a button.</summary>
public sealed class ActionLogVisibilityMobile : SingletonMono<ActionLogVisibilityMobile>
{
    Button openActionLogButton = null!;
    ActionLogPresenter actionLogUI = null!;

    public static ActionLogVisibilityMobile Make(SceneObject parent)
    {
        var log = Skin.Group(parent, "LogButtons").Add<ActionLogVisibilityMobile>();
        log.actionLogUI = ActionLogPresenter.Template.Make(log.Object);
        log.openActionLogButton = Skin.IconButton(log.Object, "OpenLog", "List").Place(default, new(36), new(26, 131));
        log.openActionLogButton.Click.Bind(() => log.ActionLogActive(true));
        // Hangs on the log's own object, so it appears and disappears with it.
        Button close = Skin.IconButton(log.actionLogUI.Object, "CloseLog", "Close").Place(default, new(34), new(30, 134));
        close.Click.Bind(() => log.ActionLogActive(false));
        // Set directly, since ActionLogActive(false) would also play the sound and switch the chat
        // button.
        log.actionLogUI.Object.SetActive(false);
        return log;
    }

    /// <summary>
    /// A request to show the button has no effect while the log is open.
    /// </summary>
    public void OpenActionLogButtonActive(bool active) => openActionLogButton.Object.SetActive(active && !actionLogUI.Object.ActiveSelf);

    public void ActionLogActive(bool active)
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiChatButton, AudioSourceType.Buttons);
        openActionLogButton.Object.SetActive(!active);
        // In other matches and for spectators the chat button is left alone, so closing the log
        // does not bring it up there.
        if (GameController.GameManager is { IsMultiplayer: true, SpectatorMode: false }) GameController.Instance.chatButton?.SetActive(!active);
        actionLogUI.SetActive(active);
    }
}
