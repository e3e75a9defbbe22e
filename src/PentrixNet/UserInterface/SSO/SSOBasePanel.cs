using PentrixNet.Foundation;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface.SSO;

/// <summary>One step of signing on that waits for an answer.</summary>
public class SSOBasePanel : Component
{
    public const int ConfirmButton = 1, ResetPasswordButton = 2;

    /// <summary>Set where the object is built: back, confirm, reset the password.</summary>
    public List<Button> buttons = [];

    /// <summary>A request is under way: nothing can be pressed meanwhile.</summary>
    public bool IsWaiting { get; private set; }
    /// <summary>What was entered is enough to go on.</summary>
    protected virtual bool CanConfirm => true;
    /// <summary>Where one writes first.</summary>
    protected virtual InputField? FirstField => null;

    public virtual void Show()
    {
        SwitchWaitingPanelMode(false);
        Object.SetActive(true);
        // On other devices it would bring up their keyboard.
        if (Preferences.IsDesktop) FirstField?.Activate();
    }

    public virtual void Hide() => Object.SetActive(false);

    /// <param name="waitingButtonIndex">shows that it works</param>
    public void SwitchWaitingPanelMode(bool isWaiting, int waitingButtonIndex = -1)
    {
        IsWaiting = isWaiting;
        for (int i = 0; i < buttons.Count; i++)
        {
            buttons[i].Interactable = !isWaiting;
            if (buttons[i].Object.Get<ActivityIndicatorButton>() is { } indicator) indicator.Waiting = isWaiting && i == waitingButtonIndex;
        }
        UpdateConfirmButton();
    }

    protected void UpdateConfirmButton() => buttons[ConfirmButton].Interactable = !IsWaiting && CanConfirm;

    /// <summary>Only the return key sends a text; leaving its field does not.</summary>
    protected static void SendByReturnOnly(params InputField[] fields)
    {
        foreach (InputField field in fields) ModifyInputFieldOnEndEditBehaviour.ModifyBehaviour(field);
    }

    /// <summary>The eye of a password field: on while the text is masked.</summary>
    protected static void ToggleInputFieldContentType(InputField field, bool isMasked) => field.ShowsPassword = !isMasked;
}
