/*
 * Takes the program from the boot scene to the menu through a chain of callbacks. When the boot
 * scene becomes active, the platform login starts; whatever its result, the account login follows,
 * and each of its results ends in OnLoginFinished, which loads the menu beside the boot scene.
 * OnFrame watches the time limit and unloads the boot scene once menu, splash and login are all
 * done. currentState ties these together: it blocks a second login during the first and lets late
 * answers be ignored.
 */
using Multiplayer.AuthApi;
using Utils;
using Velmor.Analytics;
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi.Models;

/// <summary>
/// From the splash to the menu: signs in to the platform and to the game account, then opens the menu whatever came of
/// it. A desktop without store, account and network is the usual case.
/// </summary>
public sealed class BootController : SingletonMono<BootController>
{
    /// <summary>
    /// Connecting covers both logins, platform and account; the last two values are the finished
    /// ones that OnFrame waits for.
    /// </summary>
    public enum ConnectionWithGameServiceState { NotConnected = 0, Connecting = 1, ConnectFailed = 2, ConnectSuccessful = 3 }

    /// <summary>An answer that takes longer in seconds is not waited for: a server that is switched off must not hold up the menu behind the splash.</summary>
    const float LongestConnecting = 5;

    ConnectionWithGameServiceState currentState = ConnectionWithGameServiceState.NotConnected;
    /// <summary>
    /// Null until the first login has finished; after that it is kept, so the menu is loaded only
    /// once.
    /// </summary>
    SceneLoad? menuSceneLoading;
    /// <summary>
    /// Set once per attempt, so both logins share the limit: if the platform answers after 4
    /// seconds, the account has 1 left.
    /// </summary>
    double connectingSince;

    public SplashscreenController splashscreenController = null!;

    protected override void OnCreated() => Scenes.ActiveChanged += ActiveSceneChanged;

    /// <summary>
    /// The login events belong to another object, which would otherwise go on calling this one
    /// after its end.
    /// </summary>
    protected override void OnDestroyed()
    {
        Scenes.ActiveChanged -= ActiveSceneChanged;
        DetachLoginEvents();
    }

    protected override void OnFirstRun()
    {
        CreateAnalyticsEventLogger();
        KeyValueStore.Instance = new PlayerPrefsKeyValueStore();
    }

    static void CreateAnalyticsEventLogger() => AnalyticsEventLogger.Create();

    /// <summary>
    /// Reacts only when the boot scene becomes active, not when the menu does.
    /// </summary>
    void ActiveSceneChanged(Scene current, Scene next)
    {
        if (next.Name == SceneController.SCENE_BOOT_NAME) LogInToGameServices();
    }

    void LogInToGameServices()
    {
        // An attempt under way keeps its callbacks and its start time.
        if (currentState == ConnectionWithGameServiceState.Connecting) return;
        currentState = ConnectionWithGameServiceState.Connecting;
        connectingSince = Clock.UnscaledTime;
        GameServiceController.Instance.ConnectWithGameServiceAccount(
            GameServiceController_OnPlatformLoginSuccess, GameServiceController_OnPlatformLoginFailure, GameServiceController_OnPlatformLoginError);
    }

    void GameServiceController_OnPlatformLoginSuccess()
    {
        Log.Info("GameServiceController_OnPlatformLoginSuccess Login Successful. Attempting to login using the normal account.");
        LogInToAccount();
    }

    /// <summary>
    /// A failed platform login is no end: the account login is tried just as after a success.
    /// </summary>
    void GameServiceController_OnPlatformLoginFailure(string exception)
    {
        Log.Warning($"GameServiceController_OnPlatformLoginFailure {exception}. Attempting to login using the normal account.");
        LogInToAccount();
    }

    void GameServiceController_OnPlatformLoginError(string exception)
    {
        Log.Error($"GameServiceController_OnPlatformLoginError {exception}. Login error! Attempting to use normal account.");
        LogInToAccount();
    }

    void LogInToAccount()
    {
        GameServiceController.Instance.ClearCallbacks();
        // GiveUpConnecting has set ConnectFailed by then, and a login started now would report a
        // second result.
        if (IsDestroyed || currentState != ConnectionWithGameServiceState.Connecting) return;   // it answered after its time was over
        AttachLoginEvents();
        LoginController.Instance.TryToAutoLogin(false);
    }

    void AttachLoginEvents()
    {
        // Removing first keeps a repeated attempt from subscribing twice and handling one answer
        // twice; removing a handler that is not there does nothing.
        DetachLoginEvents();
        LoginController.Instance.OnLoginSuccess += LoginController_OnLoginSuccess;
        LoginController.Instance.OnLoginFailure += LoginController_OnLoginFailure;
        LoginController.Instance.OnLoginError += LoginController_OnLoginError;
        LoginController.Instance.OnActivationNeeded += LoginController_OnAccountNotOpen;
        LoginController.Instance.OnMigrationNeeded += LoginController_OnAccountNotOpen;
    }

    void DetachLoginEvents()
    {
        LoginController.Instance.OnLoginSuccess -= LoginController_OnLoginSuccess;
        LoginController.Instance.OnLoginFailure -= LoginController_OnLoginFailure;
        LoginController.Instance.OnLoginError -= LoginController_OnLoginError;
        LoginController.Instance.OnActivationNeeded -= LoginController_OnAccountNotOpen;
        LoginController.Instance.OnMigrationNeeded -= LoginController_OnAccountNotOpen;
    }

    /// <summary>
    /// Like the other account handlers, it detaches all five events first, so one attempt gives one
    /// result.
    /// </summary>
    void LoginController_OnLoginSuccess(LoginResponse dto)
    {
        DetachLoginEvents();
        Log.Info($"LoginController_OnLoginSuccess {dto.Result}. login successful");
        OnLoginFinished(ConnectionWithGameServiceState.ConnectSuccessful);
    }

    void LoginController_OnLoginFailure(FailureResponse response)
    {
        DetachLoginEvents();
        Log.Warning($"LoginController_OnLoginFailure {response.GetErrorsString()}. Failed to log in.");
        OnLoginFinished(ConnectionWithGameServiceState.ConnectFailed);
    }

    void LoginController_OnLoginError(string message)
    {
        DetachLoginEvents();
        Log.Error($"LoginController_OnLoginError {message}. Login error!");
        OnLoginFinished(ConnectionWithGameServiceState.ConnectFailed);
    }

    /// <summary>The player has to do something first. The menu says what, when he wants to play online.</summary>
    void LoginController_OnAccountNotOpen()
    {
        DetachLoginEvents();
        OnLoginFinished(ConnectionWithGameServiceState.ConnectFailed);
    }

    /// <summary>
    /// Success and failure both open the menu; the state only records which it was.
    /// </summary>
    void OnLoginFinished(ConnectionWithGameServiceState nextState)
    {
        currentState = nextState;
        // A login tried again on returning to the program finds the menu on its way.
        menuSceneLoading ??= Scenes.Load(SceneController.SCENE_MENU_NAME, additive: true);
    }

    protected override void OnFrame()
    {
        // Checked before the rest, so an overdue login is given up in this frame and starts
        // loading the menu.
        if (currentState == ConnectionWithGameServiceState.Connecting && Clock.UnscaledTime - connectingSince > LongestConnecting) GiveUpConnecting();
        // The menu may be ready before the splash is over; the boot scene stays until both are.
        if (menuSceneLoading is not { IsDone: true } || !splashscreenController.HasEnded()) return;
        // A login tried again sets Connecting while the menu is already loaded; the boot scene
        // then waits for that result too, at most until the time limit.
        if (currentState is not (ConnectionWithGameServiceState.ConnectFailed or ConnectionWithGameServiceState.ConnectSuccessful)) return;
        // The menu was loaded additively and stays. This counts on the boot scene still being the
        // active one.
        Scenes.Unload(Scenes.Active);
        // This scene and all of its routines are gone: the bundle is read on its own.
        Bundle.LoadAsync(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS);
    }

    void GiveUpConnecting()
    {
        // Both logins are cut off, since either may be the one that is silent.
        GameServiceController.Instance.ClearCallbacks();
        DetachLoginEvents();
        Log.Warning($"The login did not answer within {LongestConnecting} seconds. The menu opens without it.");
        OnLoginFinished(ConnectionWithGameServiceState.ConnectFailed);
    }

    /// <summary>
    /// Gives a player who comes back to the program another attempt, with a new time limit.
    /// </summary>
    protected override void OnApplicationFocus(bool hasFocus)
    {
        // Only after a failure, on Android, with the platform account not signed in but its
        // service available; otherwise a new attempt has nothing to gain.
        if (hasFocus && PlatformManager.IsAndroid && currentState == ConnectionWithGameServiceState.ConnectFailed
            && !GameServiceController.Instance.IsPlayerSignedIn() && GameServiceController.Instance.IsAndroidGoogleGamesAvailable())
            LogInToGameServices();
    }
}
