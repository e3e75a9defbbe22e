/*
 * Lets a player of the older system keep the login and set a new password. Template builds the
 * form and stores its fields, and OnEnabled writes the login into the label each time the panel is
 * shown. RegisterLegacyPlayer checks the input and hands it to the login controller. Leaving by
 * the back button also brings up the multiplayer menu, whereas success only hides the panel.
 */
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Takes an account of the older system over, so that its player can sign in again.</summary>
public sealed class AccountMigrationPanel : AccountPanel
{
    InputField passwordInputField = null!, confirmPasswordInputField = null!, oldEmailInputField = null!;
    Toggle privacyPolicyToggle = null!;
    Label loginText = null!;

    public static readonly Template<AccountMigrationPanel> Template = new(parent =>
    {
        var panel = Make<AccountMigrationPanel>(parent, "Migration", "Account/Transfer");
        Form form = panel.Form;
        form.AddText("Text", "Account/TransferInfo");
        // Has no term, since OnEnabled fills it; rich text is off so that a login containing tags
        // is shown as it is.
        panel.loginText = form.AddText("Login");
        (panel.loginText.Font, panel.loginText.Rich) = ("BodyBold", false);
        panel.passwordInputField = form.AddField("Password", "Account/NewPassword", AccountRules.LongestPassword, InputKind.Password);
        panel.confirmPasswordInputField = form.AddField("Repeat", "Account/RepeatPassword", AccountRules.LongestPassword, InputKind.Password);
        panel.oldEmailInputField = form.AddField("Email", "Account/OldEmail", AccountRules.LongestEmail, InputKind.Address);
        panel.privacyPolicyToggle = panel.AddPrivacyToggle();
        form.AddFoot("Common/Back", panel.ExitWindow, "Account/TransferNow", panel.RegisterLegacyPlayer);
        return panel;
    });

    protected override void OnEnabled()
    {
        base.OnEnabled();
        loginText.Text = string.Format(Texts.Get("MainMenu/YourLogin"), PlayerInfo.me.PlayerStats.Name);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Runs on either way out, so the login panel's buttons are usable again even when
        // ExitWindow was not the cause.
        Forms.ActivateLoginPanelButtons();
    }

    public void RegisterLegacyPlayer()
    {
        string password = passwordInputField.Text, repeated = confirmPasswordInputField.Text, email = oldEmailInputField.Text.Trim();
        if (IsAccepted((password == "" || repeated == "" || email == "", "EmptyEmail"),
            (password != repeated, "PasswordMatch"),
            (!AccountRules.IsEmail(email), "IncorrectEmail"),
            (!AccountRules.IsPassword(password), "PasswordRequirements"),
            (!privacyPolicyToggle.IsOn, "AcceptPrivacyPolicy"))) Account.RegisterLegacyUser(new(PlayerInfo.me.PlayerStats.Name ?? "", password, email));
    }

    public void RegisterMigrationAccountSuccess() => Hide();

    void ExitWindow()
    {
        Hide();
        Forms.ShowDefaultMultiplayerMenu();
    }
}
