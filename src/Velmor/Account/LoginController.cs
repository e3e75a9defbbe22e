using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer;

/// <summary>Signs the player in and out, and manages the account. Every outcome is told by an event.</summary>
public sealed partial class LoginController : Singleton<LoginController>
{
    public event Action? OnLoginAttempt;

    /// <summary>Whoever subscribes twice is told once.</summary>
    public event Action<LoginResponse> OnLoginSuccess
    {
        add => onLoginSuccess = onLoginSuccess - value + value;
        remove => onLoginSuccess -= value;
    }

    public event Action<FailureResponse>? OnLoginFailure;
    /// <summary>Tells the message to show.</summary>
    public event Action<string>? OnLoginError;
    /// <summary>The account must be confirmed, or taken over from the older system, before anybody can sign in to it.</summary>
    public event Action? OnActivationNeeded, OnMigrationNeeded;
    /// <summary>The game server has let the player in too.</summary>
    public event Action<LoginResponse>? OnAuthenticationSuccess;
    public event Action? OnLogoutSuccess, OnLogoutError;
    public event Action? OnConnectionError;

    Action<LoginResponse>? onLoginSuccess;

    public bool IsPlayerLoggedIn { get; private set; }

    /// <summary>The player has logged out in this run, so nothing logs in by itself. Belongs to the menu.</summary>
    public bool IsPlayerLoggedOut { get; set; }

    static string ConnectionError => Texts.Get("MainMenu/ConnectionError");

    public void Login(string login, string password)
    {
        OnLoginAttempt?.Invoke();
        if (login == "" || password == "")
        {
            OnLoginError?.Invoke("Login and/or password is empty!");
            return;
        }
        loginSended = login;
        SignIn(new { login, password });
    }

    /// <summary>Signs in without a password, by what is known of the player.</summary>
    /// <param name="force">also when the player is signed in already</param>
    public void TryToAutoLogin(bool force)
    {
        if (IsPlayerLoggedOut) return;
        if (!AuthRestAPI.IsSetUp)
        {
            var refused = new FailureResponse();
            refused.Errors.Add("There is no account service");
            OnLoginFailure?.Invoke(refused);
        }
        else if (IsPlayerLoggedIn && !force) OnAuthenticationSuccess?.Invoke(new());
        else
        {
            OnLoginAttempt?.Invoke();
            SignIn(new { ticket = "" });
        }
    }

    void SignIn(object who) => AuthRestAPI.Post<LoginResponse>("/Account/Login", who, OnSignedIn, OnSignInRefused, error =>
    {
        OnServerCallWaitPanelHide?.Invoke();
        LogTransportError(error);
        OnLoginError?.Invoke(ConnectionError);
    });

    void OnSignedIn(LoginResponse reply)
    {
        OnServerCallWaitPanelHide?.Invoke();
        PlayerInfo.me.PlayerStats.Name = reply.Login;
        AuthRestAPI.SetUser(reply.Login ?? "", reply.Email ?? "");
        IsPlayerLoggedIn = true;
        onLoginSuccess?.Invoke(reply);
        OnAuthenticationSuccess?.Invoke(reply);
    }

    void OnSignInRefused(FailureResponse refused)
    {
        OnServerCallWaitPanelHide?.Invoke();
        if (refused.Error == Error.LoginErrorActivationNeeded) OnActivationNeeded?.Invoke();
        else if (refused.Error == Error.LoginErrorTransferNeeded) OnMigrationNeeded?.Invoke();
        else OnLoginFailure?.Invoke(refused);
    }

    public void Logout()
    {
        if (!IsPlayerLoggedIn)
        {
            Log.Error("Tried to log out when the player is not logged in");
            OnLogoutError?.Invoke();
            return;
        }
        IsPlayerLoggedIn = false;
        OnLogoutSuccess?.Invoke();
    }

    static void LogTransportError(Exception error) => Log.Error($"The account service cannot be reached: {error.Message}");
}
