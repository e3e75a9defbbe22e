using PentrixNet.Analytics;
using PentrixNet.Network;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface.SSO;

/// <summary>Signing on to the publisher's account, with an account or without one yet. One panel is shown at a time.</summary>
public sealed partial class SSOManager : Component
{
    public sealed class UI
    {
        public SSOBasePanel DoYouHaveAnAccountPanel = null!;
        public SSOLoginAndPasswordPanel LoginPanel = null!, PasswordPanel = null!;
        public SSOChooseALoginNamePanel ChooseALoginNamePanel = null!;
        public SSOWelcomePanel WelcomePanel = null!;
        public SSOOKPanel OkPanel = null!;
    }

    const string ModuleName = "SSOManager";

    /// <summary>Set where the object is built.</summary>
    public UI ui = null!;

    UserSearchResult? user;
    bool didResetPassword, hasEnded;
    string? lastError;
    SSOAuthenticate authenticate = null!;
    OnSSOSucceeded onSSOSucceeded = null!;
    AbortSSO abortSSO = null!;

    /// <summary>Can be given to <see cref="OAuthGate.SetSSOHandler"/> as it is.</summary>
    public static void InstantiateSSO(SSOAuthenticate authenticate, OnSSOSucceeded successCallback, AbortSSO abortCallback)
    {
        if (!SingleScreen.TryMake(skin => skin.SignOn, ModuleName, "Try to InstantiateSSO twice", out SSOManager manager)) return;
        manager.Object.SurviveSceneChanges();
        manager.Init(authenticate, () => Close(manager, () => successCallback()), () => Close(manager, () => abortCallback()));
    }

    static void Close(Component screen, Action next) => screen.Object.Get<ResponsivePopUp>()!.FadeOut(() =>
    {
        screen.Object.Destroy();
        next();
    });

    public void Init(SSOAuthenticate ssoAuthenticate, OnSSOSucceeded onSSOSucceeded, AbortSSO abortSSO)
    {
        (authenticate, this.onSSOSucceeded, this.abortSSO) = (ssoAuthenticate, onSSOSucceeded, abortSSO);
        AnalyticsEvents.LogConnectPentrixNetStartEvent(new() { ["connect_path"] = "automatic" });
        DisplayDoYouHaveAnAccountPanel();
    }

    public void DoYouHaveAnAccountPanel_Yes() => DisplayLoginPanel(resetLogin: true);

    public void DoYouHaveAnAccountPanel_No() => DisplayWelcomePanel(resetEmail: true);

    void HideAll()
    {
        foreach (SSOBasePanel panel in (SSOBasePanel[])[ui.DoYouHaveAnAccountPanel, ui.LoginPanel, ui.PasswordPanel, ui.WelcomePanel, ui.ChooseALoginNamePanel])
            panel.Hide();
        ui.OkPanel.Object.SetActive(false);
    }

    public void DisplayDoYouHaveAnAccountPanel()
    {
        HideAll();
        ui.DoYouHaveAnAccountPanel.Show();
    }

    public void DisplayLoginPanel(bool resetLogin)
    {
        HideAll();
        ui.LoginPanel.Show(resetLogin);
    }

    public void DisplayPasswordPanel()
    {
        HideAll();
        if (ui.PasswordPanel.userName != null) ui.PasswordPanel.userName.Text = user?.LoginName ?? "";
        ui.PasswordPanel.Show(resetLogin: true);
    }

    public void DisplayWelcomePanel(bool resetEmail)
    {
        HideAll();
        ui.WelcomePanel.Show(resetEmail);
    }

    public void DisplayChooseALoginNamePanel()
    {
        HideAll();
        ui.ChooseALoginNamePanel.Show();
    }

    public void DisplayOkPanel(string title, string message, Action onOk, SSOOKPanel.MessageType messageType)
    {
        HideAll();
        ui.OkPanel.Show(title, message, onOk, messageType);
    }

    void DisplayError(string message, Action onOk) => DisplayOkPanel(KitLook.Text("Standard.Error.Title"), message, onOk, SSOOKPanel.MessageType.Error);

    /// <param name="onOk">leads back to where it happened</param>
    void DisplayFailure(WebError error, Action onOk)
    {
        lastError = error.ToString();
        DisplayError(Refusal.TextOf(error), onOk);
    }

    /// <summary>Both ways out are taken once: whoever asked for the sign-on gets one answer.</summary>
    void Succeed()
    {
        if (hasEnded) return;
        hasEnded = true;
        AnalyticsEvents.LogConnectPentrixNetStopEvent(true, lastError, didResetPassword);
        onSSOSucceeded();
    }

    public void Abort()
    {
        if (hasEnded) return;
        hasEnded = true;
        CancelSignIn();
        CancelNewAccount();
        HideAll();
        AnalyticsEvents.LogConnectPentrixNetStopEvent(false, lastError, didResetPassword);
        abortSSO();
    }

    static void Cancel<T>(ref T? request, SSOBasePanel panel) where T : BaseEndpoint
    {
        request?.Abort();
        request = null;
        panel.SwitchWaitingPanelMode(false);
    }
}
