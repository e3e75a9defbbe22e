/*
 * Turns the events of the LoginController into changes of panels. OnEnabled passes each handler to
 * Hear, which enters it in accountAnswers, and OnDisabled disposes of them together. Several
 * handlers look at LoginMenuParent first: when it is null nobody is signing in, and a late login
 * answer is dropped; the options lead on to the account, the menu to the lobby. A successful login
 * does not load the lobby by itself, that is left to OnAuthenticationSuccess.
 */
using Multiplayer.AuthApi;
using Velmor.Analytics;
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.UI;

/// <summary>Where the answers to the forms lead. They are heard while the menu is shown.</summary>
public sealed partial class AccountForms
{
    readonly Subscriptions accountAnswers = new();

    /// <summary>
    /// Each event is named twice, once to add the handler and once to remove it. Both must name the
    /// same event, or the handler would stay attached after OnDisabled. The menu hears nothing that
    /// is missing from this list.
    /// </summary>
    protected override void OnEnabled()
    {
        Hear(h => Account.OnLoginAttempt += h, h => Account.OnLoginAttempt -= h, ShowAuthenticatingWindow);
        Hear(h => Account.OnConnecting += h, h => Account.OnConnecting -= h, LoginController_OnConnecting);
        Hear<LoginResponse>(h => Account.OnLoginSuccess += h, h => Account.OnLoginSuccess -= h, LoginController_OnLoginSuccess);
        Hear<FailureResponse>(h => Account.OnLoginFailure += h, h => Account.OnLoginFailure -= h, LoginController_OnLoginFailure);
        Hear<string>(h => Account.OnLoginError += h, h => Account.OnLoginError -= h, LoginController_OnLoginError);
        Hear(h => Account.OnLogoutSuccess += h, h => Account.OnLogoutSuccess -= h, LoginController_OnLogoutSuccess);
        Hear(h => Account.OnMigrationNeeded += h, h => Account.OnMigrationNeeded -= h, LoginController_OnMigrationNeeded);
        Hear<RegisterResponse>(h => Account.OnAccountMigrationSuccess += h, h => Account.OnAccountMigrationSuccess -= h, _ => OnMigrationSuccess());
        Hear<FailureResponse>(h => Account.OnAccountMigrationFailure += h, h => Account.OnAccountMigrationFailure -= h,
            refused => migrationPanel.ShowError(AccountPanel.ReasonOf(refused)));
        Hear<string>(h => Account.OnAccountMigrationError += h, h => Account.OnAccountMigrationError -= h, migrationPanel.ShowError);
        Hear<RegisterResponse>(h => Account.OnRegisterSuccess += h, h => Account.OnRegisterSuccess -= h, LoginController_OnRegisterSuccess);
        Hear<FailureResponse>(h => Account.OnRegisterFailure += h, h => Account.OnRegisterFailure -= h, LoginController_OnRegisterFailure);
        Hear<string>(h => Account.OnRegisterError += h, h => Account.OnRegisterError -= h, registerPanel.ShowError);
        Hear(h => Account.OnConnectionError += h, h => Account.OnConnectionError -= h, ShowConnectionErrorWindow);
        Hear<LoginResponse>(h => Account.OnAuthenticationSuccess += h, h => Account.OnAuthenticationSuccess -= h, LoginController_OnAuthenticationCompleted);
        Hear(h => Account.PasswordChangedEvent += h, h => Account.PasswordChangedEvent -= h, OnChangePasswordSuccess);
        Hear<string>(h => Account.OnPasswordChangeErrorEvent += h, h => Account.OnPasswordChangeErrorEvent -= h, changePasswordPanel.ShowError);
        Hear<ChangeEmailResponse>(h => Account.OnEmailChangeSuccess += h, h => Account.OnEmailChangeSuccess -= h, LoginController_OnEmailChangeSuccess);
        Hear(h => Account.OnDeleteAccountSuccess += h, h => Account.OnDeleteAccountSuccess -= h, LoginController_OnDeleteAccountSuccess);
        Hear(h => Account.OnPasswordResetEvent += h, h => Account.OnPasswordResetEvent -= h, LoginController_OnResetPasswordSuccess);
        Hear<string>(h => Account.OnPasswordResetErrorEvent += h, h => Account.OnPasswordResetErrorEvent -= h, resetPasswordPanel.ShowError);
        Hear(h => Account.OnServerCallWaitPanel += h, h => Account.OnServerCallWaitPanel -= h, ShowAuthenticatingWindow);
        Hear(h => Account.OnServerCallWaitPanelHide += h, h => Account.OnServerCallWaitPanelHide -= h, HideAuthenticatingWindow);
        Hear(h => Account.OnActivationNeeded += h, h => Account.OnActivationNeeded -= h, LoginController_OnActivationNeeded);
        Hear(h => Account.OnRegisterEmailAlreadyInUse += h, h => Account.OnRegisterEmailAlreadyInUse -= h, LoginController_OnRegisterFailureEmailInUse);
    }

    /// <summary>
    /// The two forms differ only in whether the event carries a value; both enter the handler in
    /// accountAnswers, so OnDisabled needs no list of its own.
    /// </summary>
    void Hear(Action<Action> add, Action<Action> remove, Action handler) => accountAnswers.Follow(add, remove, handler);
    void Hear<T>(Action<Action<T>> add, Action<Action<T>> remove, Action<T> handler) => accountAnswers.Follow(add, remove, handler);

    protected override void OnDisabled() => accountAnswers.Dispose();

    void LoginController_OnConnecting()
    {
        if (LoginMenuParent != null) ConnectingPanel.ShowConnectingWindow();
    }

    /// <summary>
    /// Goes on only when signing in began at the options. On the way to the lobby nothing opens
    /// here, because LoginController_OnAuthenticationCompleted takes that step.
    /// </summary>
    void LoginController_OnLoginSuccess(LoginResponse reply)
    {
        Account.IsPlayerLoggedOut = false;
        if (LoginMenuParent == optionsMenu.Object) EnterLoginSettings();
    }

    /// <summary>An answer that comes after the player has gone elsewhere opens nothing.</summary>
    void LoginController_OnLoginFailure(FailureResponse refused)
    {
        if (LoginMenuParent != null) ShowLoginRefusal(refused);
    }

    void LoginController_OnLoginError(string error)
    {
        if (LoginMenuParent != null) ShowLoginError(error);
    }

    /// <summary>Who signs in again now wants to see the account.</summary>
    void LoginController_OnLogoutSuccess()
    {
        // Must come before the form is shown: ShowDefaultMultiplayerMenu fills an empty
        // LoginMenuParent with the menu, and the next sign-in would then lead to the lobby instead
        // of the account.
        LoginMenuParent = optionsMenu.Object;
        ShowDefaultMultiplayerMenu();
        // While this is set, OnEnterToMultiplayerMenu shows the form instead of trying to sign in
        // by itself. A successful login or Leave clears it.
        Account.IsPlayerLoggedOut = true;
    }

    void LoginController_OnAuthenticationCompleted(LoginResponse reply)
    {
        Account.IsPlayerLoggedOut = false;
        // With the options as parent, or none at all, the player stays in the menu although he is
        // now signed in.
        if (LeadsToLobby) SceneController.Instance.LoadScene(SceneController.SCENE_LOBBY_NAME);
    }

    void LoginController_OnActivationNeeded()
    {
        // Covers the form for signing in, which was added to the group earlier.
        if (LoginMenuParent != null) inactiveAccountPanel.Object.SetActive(true);
    }

    void LoginController_OnMigrationNeeded()
    {
        if (LoginMenuParent != null) migrationPanel.Object.SetActive(true);
    }

    public void OnMigrationSuccess()
    {
        migrationPanel.RegisterMigrationAccountSuccess();
        migrationSuccessPanel.Object.SetActive(true);
    }

    /// <summary>
    /// Does nothing on platforms that are not standalone.
    /// </summary>
    public void OnAccountAlreadyLinkedError()
    {
        if (PlatformManager.IsStandalone) accountAlreadyLinked.Object.SetActive(true);
    }

    /// <summary>Without a mail to confirm the account nothing keeps the player from using it.</summary>
    void LoginController_OnRegisterSuccess(RegisterResponse reply)
    {
        // Name and Password are read from the panel after this call, so it must leave both in
        // place.
        registerPanel.RegisterAccountSuccess();
        // Only null means that no confirmation is needed; an empty token would still lead to the
        // notice about the mail. With null the player is signed in at once with what he has just
        // typed, and SignIn stores the name itself.
        if (reply.ActivationToken == null)
        {
            SignIn(registerPanel.Name, registerPanel.Password);
            return;
        }
        // No sign-in follows on this way, so the name is stored here under the same key that
        // SignIn uses.
        Prefs.SetText(LoginPanel.PLAYER_NAME_KEY, registerPanel.Name);
        accountCreatedSuccess.Object.SetActive(true);
    }

    /// <summary>
    /// The form stays open and shows the reason, unlike the case of an address in use, where a
    /// notice takes its place.
    /// </summary>
    void LoginController_OnRegisterFailure(FailureResponse refused)
    {
        LogErrorBasedOnSignupPath();
        registerPanel.ShowError(AccountPanel.ReasonOf(refused));
    }

    /// <summary>
    /// Anything but the options counts as the way to the lobby, even when LoginMenuParent is null.
    /// </summary>
    void LogErrorBasedOnSignupPath() =>
        Log.Error($"{(LoginMenuParent == optionsMenu.Object ? SingupPaths.through_options : SingupPaths.through_joining_lobby)}");

    void LoginController_OnRegisterFailureEmailInUse()
    {
        // The notice replaces the form for registering instead of lying over it.
        emailInUsePanel.Object.SetActive(true);
        registerPanel.Hide();
    }

    void OnChangePasswordSuccess()
    {
        changePasswordPanel.ChangePasswordSuccess();
        changePasswordSuccessPanel.Object.SetActive(true);
    }

    void LoginController_OnEmailChangeSuccess(ChangeEmailResponse reply)
    {
        editProfilePanel.Hide();
        emailChangedPanel.Object.SetActive(true);
    }

    void LoginController_OnDeleteAccountSuccess()
    {
        editProfilePanel.Hide();
        deleteAccountPanel.Hide();
        accountDeletedPanel.Object.SetActive(true);
        // Comes last, with the notice already up. When OnLogoutSuccess follows, it opens the form
        // for signing in, which lies behind the notice because it was added to the group earlier.
        Account.Logout();
    }

    void LoginController_OnResetPasswordSuccess()
    {
        resetPasswordPanel.ResetPasswordSuccess();
        resetPasswordSuccess.Object.SetActive(true);
    }
}
