/*
 * Shows a message box through a fixed order of calls: InstantiateAlertController makes it and sets
 * the texts, AddAction is then called for each answer, and a click on an answer or Dismiss closes
 * it. Init hides the buttons, and AddAction shows them one by one, with the length of _actions as
 * the index of the next free one.
 */
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>A short message with at most two answers. There is one at a time.</summary>
public sealed partial class AlertController : Component
{
    public enum ButtonStyle { Default, Cancel, Destructive }

    public readonly record struct ButtonAction(string title, ButtonStyle style, Action? action);

    public sealed class UI
    {
        public SceneObject header = null!, content = null!;
        public Label titleLabel = null!, messageLabel = null!;
        public Button[] buttons = [];
    }

    const string _kModuleName = "AlertController";
    const int MostActions = 2;

    readonly List<ButtonAction> _actions = [];
    ResponsivePopUp? _responsivePopUp;
    public UI _ui = null!;

    /// <returns>the one that is shown already, if there is one</returns>
    public static AlertController InstantiateAlertController(string title, string message)
    {
        // With an alert already there, the new title and message are dropped and the caller gets
        // that one with the answers it has; they count towards the limit in AddAction.
        if (!SingleScreen.TryMake(skin => skin.AlertController, _kModuleName, "Try to InstantiateAlertController twice", out AlertController alert))
            return alert;
        alert.Object.SurviveSceneChanges();
        alert.Init(title, message);
        return alert;
    }

    protected override void OnCreated()
    {
        _responsivePopUp = Object.Get<ResponsivePopUp>();
        if (_responsivePopUp == null) QuorLogger.Error(_kModuleName, "Missing ResponsivePopUp behavior");
    }

    void Init(string title, string message)
    {
        _ui.header.SetActive(!string.IsNullOrEmpty(title));
        _ui.content.SetActive(!string.IsNullOrEmpty(message));
        (_ui.titleLabel.Text, _ui.messageLabel.Text) = (title, message);
        foreach (Button button in _ui.buttons) button.Object.SetActive(false);
    }

    public void AddAction(string title, ButtonStyle style, Action? action)
    {
        // Checked before anything changes, so a third action throws and leaves the first two as
        // they were.
        if (_actions.Count >= MostActions) throw new ArgumentOutOfRangeException(nameof(title), "An alert has two actions at most");
        Button button = _ui.buttons[_actions.Count];
        _actions.Add(new(title, style, action));
        button.Object.SetActive(true);
        button.Label.Text = title;
        if (button.Object.Get<AlertControllerButton>() is { } look) look.Style = style;
        // The button is switched off first, so that it cannot be clicked again during the fade.
        // Dismiss comes before the action, so the alert also closes when the action is null or
        // throws.
        button.Click.Add(() =>
        {
            button.Interactable = false;
            Dismiss();
            action?.Invoke();
        });
    }

    /// <summary>
    /// Destroying is left to the callback given to FadeOut; without a ResponsivePopUp, whose
    /// absence OnCreated only logs, the object goes at once.
    /// </summary>
    public void Dismiss()
    {
        if (_responsivePopUp != null) _responsivePopUp.FadeOut(Object.Destroy);
        else Object.Destroy();
    }
}
