using PentrixNet.Analytics;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;
using LoginState = PentrixNet.UserInterface.SSO.SSOChooseALoginNamePanel.LoginState;

namespace PentrixNet.UserInterface.SSO;

/// <summary>For those who have no account yet: an address, then a name and a password.</summary>
public sealed partial class SSOManager
{
    const float delayBetweenChecks = 0.25f;
    /// <summary>Longer passwords are strong, and weighing them would hold up the game.</summary>
    const int LongestWeighed = 40;

    SearchByEmailEndpoint? emailSearch;
    SearchByLoginEndpoint? loginNameSearch;
    UserSignUpEndpoint? signUp;
    Routine? delayedCheck;

    public void WelcomePanel_Yes()
    {
        SSOWelcomePanel panel = ui.WelcomePanel;
        if (panel.IsWaiting || !EmailFormatValidator.IsValidEmail(panel.Email)) return;
        panel.SwitchWaitingPanelMode(true, SSOBasePanel.ConfirmButton);
        emailSearch = new SearchByEmailEndpoint(panel.Email);
        emailSearch.Execute((page, error) =>
        {
            emailSearch = null;
            panel.SwitchWaitingPanelMode(false);
            if (error != null) DisplayFailure(error, () => DisplayWelcomePanel(resetEmail: false));
            else if (page is { TotalElement: > 0, Elements: [var found, ..] }) WelcomePanelEmailFound(found);
            else WelcomePanelContinueAccountCreation();
        });
    }

    /// <summary>The address has an account already.</summary>
    public void WelcomePanelEmailFound(UserSearchResult user)
    {
        ui.LoginPanel.Text = ui.WelcomePanel.Email;
        LoginOrMailFound(user);
    }

    public void WelcomePanelContinueAccountCreation() => DisplayChooseALoginNamePanel();

    public void WelcomePanel_No()
    {
        Cancel(ref emailSearch, ui.WelcomePanel);
        user = null;
        DisplayDoYouHaveAnAccountPanel();
    }

    public void ChooseALoginNamePanel_OnLoginNameInputChange(string value)
    {
        delayedCheck?.Stop();
        bool isLongEnough = value.Length >= SSOChooseALoginNamePanel.ShortestLogin;
        ui.ChooseALoginNamePanel.ShowLoginNameState(isLongEnough ? LoginState.Searching : LoginState.Unavailable);
        if (isLongEnough) delayedCheck = StartRoutine(CheckLater(value));
    }

    IEnumerator CheckLater(string value)
    {
        yield return Wait.RealSeconds(delayBetweenChecks);
        Check(value);
    }

    void Check(string value)
    {
        try
        {
            loginNameSearch = new SearchByLoginEndpoint(value, Extras.None);
        }
        catch (ArgumentException error)
        {
            DisplayError(error.Message, DisplayChooseALoginNamePanel);
            return;
        }
        loginNameSearch.Execute((page, error) =>
        {
            // An answer about another name says nothing about this one.
            if (ui.ChooseALoginNamePanel.LoginName != value || !ui.ChooseALoginNamePanel.IsActive || ui.ChooseALoginNamePanel.IsWaiting) return;
            if (error != null) DisplayFailure(error, DisplayChooseALoginNamePanel);
            else ui.ChooseALoginNamePanel.ShowLoginNameState(page is { TotalElement: > 0 } ? LoginState.Unavailable : LoginState.Available);
        });
    }

    public void ChooseALoginNamePanel_OnPasswordInputChange(string value) => ui.ChooseALoginNamePanel.ShowPasswordStrength(
        Zxcvbn.Zxcvbn.MatchPassword(value[..Math.Min(value.Length, LongestWeighed)]).Score);

    public void ChooseALoginNamePanel_Yes()
    {
        SSOChooseALoginNamePanel panel = ui.ChooseALoginNamePanel;
        if (!panel.MayGoOn) return;
        (string login, string password) = (panel.LoginName, panel.Password);
        try
        {
            signUp = new UserSignUpEndpoint(login, password, ui.WelcomePanel.Email, ui.WelcomePanel.SubscribeToNewsletter);
        }
        catch (ArgumentException error)
        {
            DisplayError(error.Message, DisplayChooseALoginNamePanel);
            return;
        }
        panel.SwitchWaitingPanelMode(true, SSOBasePanel.ConfirmButton);
        signUp.Execute((_, error) =>
        {
            signUp = null;
            if (error == null)
            {
                SignInToNewAccount(login, password);
                return;
            }
            panel.SwitchWaitingPanelMode(false);
            DisplayFailure(error, error is ApiResponseError ? () => DisplayWelcomePanel(resetEmail: true) : DisplayChooseALoginNamePanel);
        });
    }

    void SignInToNewAccount(string login, string password) => authenticate(login, password, error =>
    {
        if (hasEnded) return;
        ui.ChooseALoginNamePanel.SwitchWaitingPanelMode(false);
        string message = error switch
        {
            null => KitLook.Text("SSO.AccountCreationSuccess.Message"),
            { error: Refusal.ActivationNeeded } => Refusal.TextOf(error),
            _ => KitLook.Text("SSO.AccountCreationSuccess.LoginErrorMessage"),
        };
        DisplayOkPanel(KitLook.Text("SSO.AccountCreationSuccess.Title"), message, () =>
        {
            if (error != null)
            {
                DisplayDoYouHaveAnAccountPanel();
                return;
            }
            AnalyticsEvents.LogCreatePentrixNetAccountEvent(ui.WelcomePanel.SubscribeToNewsletter);
            Succeed();
        }, SSOOKPanel.MessageType.Standard);
    });

    public void ChooseALoginNamePanel_No()
    {
        CancelNameAndSignUp();
        DisplayWelcomePanel(resetEmail: true);
    }

    void CancelNewAccount()
    {
        Cancel(ref emailSearch, ui.WelcomePanel);
        CancelNameAndSignUp();
    }

    void CancelNameAndSignUp()
    {
        delayedCheck?.Stop();
        Cancel(ref loginNameSearch, ui.ChooseALoginNamePanel);
        Cancel(ref signUp, ui.ChooseALoginNamePanel);
    }
}
