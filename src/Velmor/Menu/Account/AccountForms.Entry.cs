using Velmor.Analytics;
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.UI;

/// <summary>The ways to the lobby and to the settings of the account. Both lead over signing in.</summary>
public sealed partial class AccountForms
{
    /// <summary>
    /// From where the player signs in: the menu itself on the way to the lobby, the options on the way to the account. None when
    /// nobody is signing in.
    /// </summary>
    SceneObject? LoginMenuParent;

    /// <summary>As soon as the player is signed in, he comes there.</summary>
    public bool LeadsToLobby => LoginMenuParent == menu.Object;

    /// <summary>The last attempt was made with what the device knows of the player, not with what he typed.</summary>
    bool signsInByItself;

    static LoginController Account => LoginController.Instance;

    public void MultiplayerMenu()
    {
        MainMenu.Play(SoundEnum.MenuHotSeatButton);
        MainMenu.Note(ScreenPreviousNavActions.click_online_button);
        WithServer(() =>
        {
            LoginMenuParent = menu.Object;
            OnEnterToMultiplayerMenu();
        });
    }

    void OnEnterToMultiplayerMenu()
    {
        if (Account.IsPlayerLoggedOut) ShowDefaultMultiplayerMenu();
        else
        {
            signsInByItself = true;
            ShowAuthenticatingWindow();
            Account.TryToAutoLogin(false);
        }
    }

    public void ShowLoginSettings()
    {
        MainMenu.Play(SoundEnum.CommonBgGreenButton);
        WithServer(() =>
        {
            LoginMenuParent = optionsMenu.Object;
            if (Account.IsPlayerLoggedIn) EnterLoginSettings();
            else OnEnterToMultiplayerMenu();
        });
    }

    /// <summary>As long as none is known, the player is asked for its address first.</summary>
    void WithServer(Action goOn)
    {
        if (!AuthRestAPI.IsSetUp)
        {
            serverPanel.Open(goOn);
            return;
        }
        ServerEndpoints.Ask();
        goOn();
    }

    /// <summary>From the form for signing in, whose account may belong to another one.</summary>
    public void ChangeServer()
    {
        MainMenu.Play(SoundEnum.GuiChatButton);
        serverPanel.Open(() =>
        {
            multiplayerMenu.Hide();
            OnEnterToMultiplayerMenu();
        });
    }

    void EnterLoginSettings()
    {
        LoginMenuParent = null;
        optionsMenu.OptionsPanel.SetActive(false);
        multiplayerMenu.Hide();
        ConnectingPanel.HideConnectionWindow();
        loginSettings.Object.SetActive(true);
    }

    /// <summary>The account was opened from the options.</summary>
    public void ShowOptionsAgain() => optionsMenu.ShowOptionsPanel();

    /// <summary>Shows the form for signing in.</summary>
    public void ShowDefaultMultiplayerMenu()
    {
        LoginMenuParent ??= menu.Object;   // an answer for which he did not wait led him here
        MainMenu.Report(Screens.login);
        menu.HideFirstScreen();
        optionsMenu.OptionsPanel.SetActive(false);
        if (multiplayerMenu.Object.ActiveSelf) multiplayerMenu.Prepare();
        else multiplayerMenu.Object.SetActive(true);
    }

    public void ShowMultiplayerMenuForMigration() => ShowDefaultMultiplayerMenu();
    public void ActivateLoginPanelButtons() => multiplayerMenu.SetButtonsUsable(true);
    public void EnableLoginPanel(bool enabled) => multiplayerMenu.Object.SetActive(enabled);
    public bool RegisterMenuActive() => PlatformManager.IsStandalone && registerPanel.Object.ActiveSelf;

    public void OnPlayOnlineClick()
    {
        MainMenu.Play(SoundEnum.CommonBgGreenButton);
        MainMenu.Note(ScreenPreviousNavActions.click_login_button);
        multiplayerMenu.SetButtonsUsable(false);
        if (multiplayerMenu.NeedsNoPassword) OnEnterToMultiplayerMenu();
        else SignIn(multiplayerMenu.Name, multiplayerMenu.Password);
    }

    void SignIn(string name, string password)
    {
        signsInByItself = false;
        PlayerInfo.me.PlayerStats.Name = name;
        Prefs.SetText(LoginPanel.PLAYER_NAME_KEY, name);
        Account.Login(name, password);
    }

    public void OnLoginPanelBackClicked()
    {
        MainMenu.Play(SoundEnum.GuiChatButton);
        MainMenu.Note(ScreenPreviousNavActions.click_back_button);
        multiplayerMenu.Hide();
        if (LoginMenuParent == optionsMenu.Object) optionsMenu.ShowOptionsPanel();
        else
        {
            menu.LaunchMobileOrPCMenu();
            MainMenu.Report(Screens.title);
        }
        LoginMenuParent = null;
    }

    public void OnRegisterMenuStateButtonClicked(bool enabled)
    {
        MainMenu.Play(SoundEnum.GuiChatButton);
        MainMenu.Note(enabled ? ScreenPreviousNavActions.click_new_account_button : ScreenPreviousNavActions.click_x_button);
        RegisterMenu(enabled);
    }

    public void RegisterMenu(bool show)
    {
        MainMenu.Report(show ? Screens.register_menu : Screens.login);
        multiplayerMenu.Hide();
        registerPanel.Object.SetActive(show);
    }

    public void ResetPasswordMenu(bool show)
    {
        MainMenu.Play(SoundEnum.GuiChatButton);
        MainMenu.Note(show ? ScreenPreviousNavActions.click_reset_password_button : ScreenPreviousNavActions.click_x_button);
        MainMenu.Report(show ? Screens.reset_password : Screens.login);
        multiplayerMenu.Object.SetActive(!show);
        resetPasswordPanel.Object.SetActive(show);
    }

    public void OnResetPasswordSuccessBackClicked()
    {
        ShowDefaultMultiplayerMenu();
        resetPasswordPanel.Hide();
    }

    public void OnPrivacyPolicyCliked()
    {
        MainMenu.Play(SoundEnum.GuiChatButton);
        menu.ShowError("MainMenu/PrivacyPolicyContent");
    }

    public void ShowEditProfilePanel() => ShowForm(editProfilePanel);
    public void ShowChangePasswordPanel() => ShowForm(changePasswordPanel);
    public void ShowDeleteAccountPanel() => ShowForm(deleteAccountPanel);

    static void ShowForm(AccountPanel form)
    {
        MainMenu.Play(SoundEnum.CommonBgGreenButton);
        form.Object.SetActive(true);
    }
}
