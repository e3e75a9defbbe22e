using Assets.Scripts.LocalStore;
using Assets.Scripts.LocalStore.Model;
using Assets.Scripts.Utilities;
using Multiplayer.AuthApi;
using Newtonsoft.Json;
using PentrixNet.Utils;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer;

/// <summary>
/// Signs the player in, first to the account service and then to the game server, and manages the account. Every outcome
/// is told by an event, except that of a try which a later one has replaced.
/// </summary>
public sealed partial class LoginController : Singleton<LoginController>
{
    readonly IKeyValueStorage _prefsStorage = new PlayerPrefsStorage();

    /// <summary>By which messages reach this device while the game is closed; empty where there are none.</summary>
    string pushToken = "";

    Action<LoginResponse>? onLoginSuccess;

    /// <summary>The latest try to open the account.</summary>
    HttpCall? latestLogin;

    public event Action? OnLoginAttempt;

    /// <summary>The account is open, and the game server has answered too, whatever it said. Whoever subscribes twice is told once.</summary>
    public event Action<LoginResponse> OnLoginSuccess
    {
        add => onLoginSuccess = onLoginSuccess - value + value;
        remove => onLoginSuccess -= value;
    }

    /// <summary>The account is open, and somebody waits for the game server.</summary>
    public event Action? OnConnecting;
    public event Action<FailureResponse>? OnLoginFailure;
    /// <summary>Tells the message to show.</summary>
    public event Action<string>? OnLoginError;
    /// <summary>The account must be confirmed, or taken over from the older system, before anybody can sign in to it.</summary>
    public event Action? OnActivationNeeded, OnMigrationNeeded;
    /// <summary>The game server has let the player in too.</summary>
    public event Action<LoginResponse>? OnAuthenticationSuccess;
    /// <summary>The same, also when nobody has asked for it.</summary>
    public event Action<LoginResponse>? OnPlayerIdChangeSuccess;
    public event Action? OnLogoutSuccess, OnLogoutError;
    /// <summary>For services that ask for a form by themselves; today's never do.</summary>
    public event Action? OnConnectionError, ShowChangePasswordPanel, ShowResetPasswordPanel;

    public bool IsPlayerLoggedIn { get; private set; }

    /// <summary>The player has logged out in this run, so nothing logs in by itself. Belongs to the menu.</summary>
    public bool IsPlayerLoggedOut { get; set; }

    /// <summary>The account of this device's store or game service opens this account too.</summary>
    public bool IsAccountLinked { get; private set; }

    /// <summary>Told by <see cref="OnLoginError"/> when name or password are missing.</summary>
    public const string NothingTyped = "Login and/or password is empty!";

    public static string ConnectionError => Texts.Get("MainMenu/ConnectionError");

    public void Login(string login, string password)
    {
        BeginAttempt();
        if (login == "" || password == "")
        {
            OnLoginError?.Invoke(NothingTyped);
            return;
        }
        loginSended = login;
        latestLogin = AuthRestAPI.LoginUser(login, password, AuthRestAPI_OnLoginSuccess, AuthRestAPI_OnLoginFailure, AuthRestAPI_OnLoginError);
    }

    public void LoginWithTicket(AuthGrantType grant, object ticket)
    {
        BeginAttempt();
        latestLogin = AuthRestAPI.LoginUserWithTicket(grant, ticket, AuthRestAPI_OnLoginSuccess, AuthRestAPI_OnLoginFailure, AuthRestAPI_OnLoginError);
    }

    public void LoginWithVerificationSignature(AuthGrantType grant, object signature)
    {
        BeginAttempt();
        latestLogin = AuthRestAPI.LoginUserWithVerificationSignature(
            grant, signature, AuthRestAPI_OnLoginSuccess, AuthRestAPI_OnLoginFailure, AuthRestAPI_OnLoginError);
    }

    void BeginAttempt()
    {
        latestLogin?.Abort();   // nobody waits for it any more, and its token would take the place of the next one
        OnLoginAttempt?.Invoke();
    }

    /// <summary>Signs in without a password, by what this device knows of the player.</summary>
    /// <param name="force">also when the player is signed in already</param>
    public void TryToAutoLogin(bool force)
    {
        if (IsPlayerLoggedOut) return;
        if (!AuthRestAPI.IsSetUp) OnLoginFailure?.Invoke(new() { Error = Error.LoginErrorValidationFailed });
        // An earlier try that is still on its way may end the token.
        else if (IsPlayerLoggedIn && !force && latestLogin is not { IsDone: false })
            SignInToGameServer(PlatformPlayerId, LoginPlatformManager.GetLoginPlatform(), null, () => TryToAutoLogin(true));
        else if (StoredSignIn() is { Ticket: not "" } stored) LoginWithTicket(AuthGrantType.RefreshToken, stored.Ticket);
        else GetIdentityVerificationSignature(signature =>
            LoginWithVerificationSignature(LoginPlatformManager.GetLoginPlatform().ToAuthGrantType(), signature));
    }

    /// <summary>Shows the ticket again when nobody has answered. No form hears what comes of it.</summary>
    public void TryAgainUnasked()
    {
        if (!IsUndecided || StoredSignIn() is not { Ticket: not "" } stored) return;
        latestLogin = AuthRestAPI.LoginUserWithTicket(AuthGrantType.RefreshToken, stored.Ticket, reply =>
        {
            OpenAccount(reply);
            SignInWithSameToken(static () => { });
        }, null, null);
    }

    /// <summary>Whom this device can sign in without a password; empty for nobody.</summary>
    public string KnownPlayer => StoredSignIn() is { Ticket: not "" } stored ? stored.Name : "";

    /// <summary>What cannot be read any more, after a new version of the game for instance, counts as missing.</summary>
    (string Name, string Ticket) StoredSignIn()
    {
        try
        {
            LocalLoggedUserData? stored = _prefsStorage.GetValue<LocalLoggedUserData>(PlayerPrefsStorageKeys.Auth_LocalLoggedUserDataObj);
            return string.IsNullOrEmpty(stored?.RefreshToken) ? ("", "") : (stored.Login ?? "", DecryptToken(stored.RefreshToken));
        }
        catch (Exception error) when (error is JsonException or System.Security.Cryptography.CryptographicException)
        {
            Log.Info($"The stored sign-in cannot be used ({error.GetType().Name}). The password is needed again.");
            return ("", "");
        }
    }

    void AuthRestAPI_OnLoginSuccess(LoginResponse reply)
    {
        OnServerCallWaitPanelHide?.Invoke();
        OpenAccount(reply);
        justOpened = reply;
        PerformLogin(PlatformPlayerId, LoginPlatformManager.GetLoginPlatform());
    }

    void OpenAccount(LoginResponse reply)
    {
        string login = reply.Login ?? "", email = reply.Email ?? "", token = reply.Token ?? "";
        _prefsStorage.SetValue(PlayerPrefsStorageKeys.Auth_LocalLoggedUserDataObj,
            new LocalLoggedUserData(reply.Id ?? Guid.Empty, EncryptToken(token), email, login, EncryptToken(reply.RefreshToken ?? "")));
        PlayerInfo.me.Token = token;
        (PlayerInfo.me.PlayerStats.Id, PlayerInfo.me.PlayerStats.Name) = (reply.Id ?? Guid.Empty, login);
        AuthRestAPI.SetUser(login, email);
        LoginPlatform platform = LoginPlatformManager.GetLoginPlatform();
        IsAccountLinked = reply.LinkedAccounts?.Exists(account => account.Platform == platform) == true;
        if (!IsAccountLinked) LinkAccount();
        IsPlayerLoggedIn = true;
    }

    void AuthRestAPI_OnLoginFailure(FailureResponse refused)
    {
        OnServerCallWaitPanelHide?.Invoke();
        if (refused.Error == Error.LoginErrorActivationNeeded) OnActivationNeeded?.Invoke();
        else if (refused.Error == Error.LoginErrorTransferNeeded) OnMigrationNeeded?.Invoke();
        else OnLoginFailure?.Invoke(refused);
    }

    void AuthRestAPI_OnLoginError(Exception error)
    {
        OnServerCallWaitPanelHide?.Invoke();
        DebugLogAuthApiError(error);
        OnLoginError?.Invoke(ConnectionError);
    }

    public void Logout()
    {
        if (!IsPlayerLoggedIn)
        {
            Log.Error("[LoginController Tried to logout when the player is not logged in!");
            OnLogoutError?.Invoke();
            return;
        }
        latestLogin?.Abort();
        RemoveRefreshToken();
        UnlinkAccount();
        CloseAccount();
        OnLogoutSuccess?.Invoke();
    }

    void CloseAccount()
    {
        IsPlayerLoggedIn = isAwaited = false;
        (latestSignIn, justOpened) = (null, null);   // the answer would lead him to the lobby all the same
        registration = null;
    }

    /// <summary>From now on accounts are those of this server. Whoever was signed in to another one is so again when that one is used.</summary>
    /// <param name="former">to which a sign-in belongs that an earlier version has stored</param>
    public void UseServer(string server, string former)
    {
        if (!SignInOfServer.ChangeTo(server, former)) return;
        PlayerInfo.me.Token = "";
        CloseAccount();
        IsPlayerLoggedOut = false;   // that was at the former one
    }

    public void RemoveRefreshToken() => _prefsStorage.DeleteKey(PlayerPrefsStorageKeys.Auth_LocalLoggedUserDataObj);

    public string EncryptToken(string token) => StringCipher.Encrypt(token, global::Utils.UniqueId.GetUniqueId());
    public string DecryptToken(string token) => StringCipher.Decrypt(token, global::Utils.UniqueId.GetUniqueId());

    static void DebugLogAuthApiError(Exception error) => Log.Error($"AuthRestAPI exception:\n{error.Message}\n{error.StackTrace}");
}
