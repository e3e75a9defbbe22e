using Velmor.Analytics;
using Velmor.Multiplayer.AuthApi;

namespace Velmor.UI;

/// <summary>The settings of the account: whose it is, and what can be done with it.</summary>
public sealed class LoginAccounts : AccountPanel
{
    const int longEmailThreshold = 40;

    Label playerName = null!, userMail = null!;

    public static readonly Template<LoginAccounts> Template = new(parent =>
    {
        var panel = Make<LoginAccounts>(parent, "AccountSettings", "MainMenu/Account");
        Form form = panel.Form;
        panel.playerName = form.AddText("Name");
        (panel.playerName.Font, panel.playerName.Size, panel.playerName.Rich) = ("BodyBold", 15, false);
        panel.userMail = form.AddText("Email");
        (panel.userMail.Color, panel.userMail.Rich) = (Palette.Faded, false);
        Skin.Button(form.Window, "EditProfile", "Account/Profile").Click.Bind(panel.EditMyProfile);
        Skin.Button(form.Window, "ChangePassword", "Account/ChangePassword").Click.Bind(panel.ChangePassword);
        form.AddFoot("Common/Back", panel.Close, "Account/SignOut", panel.Logout);
        return panel;
    });

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UpdateControls();
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.account_settings, Contexts.outgame);
    }

    /// <summary>The menu signs a deleted account out.</summary>
    protected override void FollowAnswers() => Follow<Action>(h => Account.OnLogoutSuccess += h, h => Account.OnLogoutSuccess -= h, Hide);

    void UpdateControls() => (playerName.Text, userMail.Text) = AuthRestAPI.User is { } user ? (user.Login, ValidateEmailSize(user.Email)) : ("-", "-");

    /// <summary>Long addresses are broken before the at sign.</summary>
    public static string ValidateEmailSize(string mail) => mail.Length < longEmailThreshold ? mail : string.Join("\n@", mail.Split('@'));

    void Logout()
    {
        PlayClick();
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_logout_button;
        Account.Logout();
    }

    void EditMyProfile()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_edit_profile_button;
        Forms.ShowEditProfilePanel();
    }

    void ChangePassword()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_reset_password_button;
        Forms.ShowChangePasswordPanel();
    }

    void Close()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV1);
        AnalyticsEventData.lastNavigationAction = PlatformManager.IsStandalone ? ScreenPreviousNavActions.click_ok_button : ScreenPreviousNavActions.click_back_button;
        Hide();
        Forms.ShowOptionsAgain();
    }
}
