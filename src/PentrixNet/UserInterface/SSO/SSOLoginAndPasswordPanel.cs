/*
 * Asks for a single text and shows an error with it; the eye and the user name exist only where
 * the builder adds them. Callers open it with Show(bool) and report a refusal through
 * DisplayErrorMessage. The next change of the text hides the error and works out the confirm
 * button anew.
 */
namespace PentrixNet.UserInterface.SSO;

/// <summary>Asks for one text: who somebody is, or his password.</summary>
public sealed class SSOLoginAndPasswordPanel : SSOBasePanel
{
    // Set where the object is built.
    public InputField inputField = null!;
    public Toggle? showPasswordToggle;
    public SceneObject errorIndicator = null!;
    public Label errorMessage = null!;
    /// <summary>Above a password: whose it is.</summary>
    public Label? userName;

    public string Text { get => inputField.Text; set => inputField.Text = value; }
    protected override bool CanConfirm => Text != "";
    protected override InputField? FirstField => inputField;

    protected override void OnCreated() => SendByReturnOnly(inputField);

    public void Show(bool resetLogin)
    {
        // Otherwise the earlier text stays, and the confirm button, updated by Show below, is
        // enabled from the start if there is one.
        if (resetLogin) Text = "";
        errorIndicator.SetActive(false);
        if (showPasswordToggle != null) showPasswordToggle.IsOn = !inputField.ShowsPassword;
        Show();
    }

    public void OnValueChanged(string _)
    {
        errorIndicator.SetActive(false);
        UpdateConfirmButton();
    }

    public void ToggleInputFieldContentType(bool isMasked) => ToggleInputFieldContentType(inputField, isMasked);

    public void DisplayErrorMessage(string message)
    {
        // An empty or null message takes the error away.
        errorIndicator.SetActive(!string.IsNullOrEmpty(message));
        errorMessage.Text = message;
    }

    public void SelectInputFieldContent() => inputField.Activate();
}
