using PentrixNet.Network.RestApi;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface.SSO;

/// <summary>For those who have an account: who they are, then the password.</summary>
public sealed partial class SSOManager
{
    UserSearchEndpoint? loginSearch;
    ResetPasswordEndpoint? passwordReset;

    public void LoginPanel_Yes()
    {
        SSOLoginAndPasswordPanel panel = ui.LoginPanel;
        string text = panel.Text;
        if (text == "" || panel.IsWaiting) return;
        panel.SwitchWaitingPanelMode(true, SSOBasePanel.ConfirmButton);
        try
        {
            loginSearch = EmailFormatValidator.IsValidEmail(text) ? new SearchByEmailEndpoint(text) : new SearchByLoginEndpoint(text, Extras.None);
        }
        catch (ArgumentException error)
        {
            panel.SwitchWaitingPanelMode(false);
            LoginOrMailNotFound(KitLook.Text("SSO.LoginPanel.LoginEmailInvalidMessage"));
            QuorLogger.Error(ModuleName, error.Message);
            return;
        }
        loginSearch.Execute((page, error) =>
        {
            loginSearch = null;
            panel.SwitchWaitingPanelMode(false);
            if (error != null) DisplayFailure(error, () => DisplayLoginPanel(resetLogin: false));
            else if (page is { TotalElement: > 0, Elements: [var found, ..] }) LoginOrMailFound(found);
            else LoginOrMailNotFound(KitLook.Text("SSO.Error.LoginOrEmailNotFound"));
        });
    }

    public void LoginPanel_No()
    {
        Cancel(ref loginSearch, ui.LoginPanel);
        DisplayDoYouHaveAnAccountPanel();
    }

    public void LoginOrMailFound(UserSearchResult user)
    {
        this.user = user;
        DisplayPasswordPanel();
    }

    public void LoginOrMailNotFound(string message)
    {
        ui.LoginPanel.DisplayErrorMessage(message);
        ui.LoginPanel.SelectInputFieldContent();
    }

    public void PasswordPanel_Yes()
    {
        SSOLoginAndPasswordPanel panel = ui.PasswordPanel;
        if (panel.Text == "" || panel.IsWaiting || user?.LoginName == null) return;
        panel.SwitchWaitingPanelMode(true, SSOBasePanel.ConfirmButton);
        authenticate(user.LoginName, panel.Text, error =>
        {
            if (hasEnded) return;
            panel.SwitchWaitingPanelMode(false);
            if (error == null) Succeed();
            else if (error.status is >= 400 and < 500)
            {
                lastError = error.ToString();
                panel.DisplayErrorMessage(Refusal.TextOf(error));
                panel.SelectInputFieldContent();
            }
            else DisplayFailure(error, DisplayPasswordPanel);
        });
    }

    public void PasswordPanel_No()
    {
        Cancel(ref passwordReset, ui.PasswordPanel);
        user = null;
        DisplayLoginPanel(resetLogin: false);
    }

    public void PasswordPanel_ResetPassword()
    {
        if (user == null || ui.PasswordPanel.IsWaiting) return;
        ui.PasswordPanel.SwitchWaitingPanelMode(true, SSOBasePanel.ResetPasswordButton);
        passwordReset = new ResetPasswordEndpoint(user.UserId);
        passwordReset.Execute(error =>
        {
            passwordReset = null;
            if (error != null)
            {
                DisplayFailure(error, DisplayPasswordPanel);
                return;
            }
            didResetPassword = true;
            DisplayOkPanel(KitLook.Text("SSO.PasswordReset.Title"), KitLook.Text("SSO.PasswordReset.Message"),
                DisplayPasswordPanel, SSOOKPanel.MessageType.Standard);
        });
    }

    void CancelSignIn()
    {
        Cancel(ref loginSearch, ui.LoginPanel);
        Cancel(ref passwordReset, ui.PasswordPanel);
    }
}
