/*
 * Collects name, password and mail address for a new account and hands them to Account.Register.
 * The template builds the fields once; each time the panel is enabled the consent is taken back.
 * RegisterAccount first lets IsAccepted go through the general rules, then checks the length of
 * the name, and sends nothing if either finds a fault. The outcome arrives from outside through
 * RegisterAccountSuccess, which hides the panel.
 */
using Velmor.Analytics;
using Velmor.Multiplayer.AuthApi.Constants;

namespace Velmor.UI;

/// <summary>Makes a new account.</summary>
public sealed class RegisterPanel : AccountPanel
{
    InputField loginInputField = null!, passwordInputField = null!, confirmPasswordInputField = null!, emailInputField = null!;
    Toggle privacyPolicyToggle = null!;

    public static readonly Template<RegisterPanel> Template = new(parent =>
    {
        var panel = Make<RegisterPanel>(parent, "Register", "Account/NewAccount");
        Form form = panel.Form;
        panel.loginInputField = form.AddField("Login", "Account/Name", AccountRules.LongestLogin);
        // Told at once, not only when all the rest is typed, too. Setting the error would lead back into the field.
        panel.loginInputField.EndEdit.Bind(_ => panel.Form.ErrorLine.Text = panel.FaultOfName());
        panel.passwordInputField = form.AddField("Password", "Account/Password", AccountRules.LongestPassword, InputKind.Password);
        panel.confirmPasswordInputField = form.AddField("Repeat", "Account/RepeatPassword", AccountRules.LongestPassword, InputKind.Password);
        panel.emailInputField = form.AddField("Email", "Account/Email", AccountRules.LongestEmail, InputKind.Address);
        panel.privacyPolicyToggle = panel.AddPrivacyToggle();
        form.AddFoot("Common/Back", panel.ExitWindow, "Account/Create", panel.RegisterAccount);
        return panel;
    });

    public string Name => loginInputField.Text.Trim();
    public string Password => passwordInputField.Text;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Consent has to be given anew whenever the panel opens; a tick from an earlier visit does
        // not count.
        privacyPolicyToggle.IsOn = false;
    }

    /// <summary>
    /// An empty name gives no fault here, so leaving the untouched field shows no error.
    /// RegisterAccount catches that case with "FillFields". The empty result also wipes an older
    /// message from the error line.
    /// </summary>
    string FaultOfName() => Name.Length is > 0 and < Validation.LoginMinLength ? Texts.Get($"ErrorMessages/{Validation.LoginMinLengthMessage}") : "";

    public void RegisterAccount()
    {
        PlayClick();
        string login = loginInputField.Text.Trim(), email = emailInputField.Text.Trim();
        // Passwords are taken as typed, unlike name and mail address, because blanks at their ends
        // may be meant.
        string password = passwordInputField.Text, repeated = confirmPasswordInputField.Text;
        // The pairs go from missing entries to finer rules, so the later conditions matter for a
        // form that is filled in.
        if (!IsAccepted((login == "" || password == "" || repeated == "" || email == "", "FillFields"),
            (!AccountRules.IsPassword(password) || !AccountRules.IsPassword(repeated), "PasswordRequirements"),
            (password != repeated, "PasswordMatch"),
            (!AccountRules.IsEmail(email), "IncorrectEmail"),
            (!privacyPolicyToggle.IsOn, "AcceptPrivacyPolicy"))) return;
        // The check made on leaving the field merely writes a message and stops nobody, so it is
        // repeated before sending.
        if (FaultOfName() is { Length: > 0 } fault)
        {
            Form.Error = fault;
            return;
        }
        Account.Register(login, password, email);
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_register_button;
    }

    void ExitWindow()
    {
        Forms.OnRegisterMenuStateButtonClicked(false);
        Forms.ShowDefaultMultiplayerMenu();
    }

    public void RegisterAccountSuccess() => Hide();
}
