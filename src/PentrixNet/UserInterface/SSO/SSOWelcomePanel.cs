using PentrixNet.Utils;

namespace PentrixNet.UserInterface.SSO;

/// <summary>Asks whoever is new for an address.</summary>
public sealed class SSOWelcomePanel : SSOBasePanel
{
    // Set where the object is built.
    public InputField emailInputField = null!;
    public ToggleButton subscribeToNewsletterButton = null!;

    public string Email => emailInputField.Text;
    public bool SubscribeToNewsletter { get => subscribeToNewsletterButton.IsOn; set => subscribeToNewsletterButton.IsOn = value; }
    protected override bool CanConfirm => EmailFormatValidator.IsValidEmail(Email);
    protected override InputField? FirstField => emailInputField;

    protected override void OnCreated() => SendByReturnOnly(emailInputField);

    public void Show(bool resetEmail)
    {
        if (resetEmail) emailInputField.Text = "";
        Show();
    }

    public void OnValueChanged(string _) => UpdateConfirmButton();
}
