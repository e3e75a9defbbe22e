/// <summary>
/// The names of the scenes and the only way from one to another. Every switch leads through the small scene "loading",
/// behind a screen that fits the target.
/// </summary>
public sealed partial class SceneController : Component
{
    public const string SCENE_MAIN_NAME = "main_mobile";
    public const string SCENE_MENU_NAME = "menu_mobile";
    public const string SCENE_LOBBY_NAME = "lobby_mobile";
    public const string SCENE_SHOWROOM_NAME = "showroom_mobile";
    public const string SCENE_BOOT_NAME = "boot";
    public const string SCENE_LOADING_NAME = "loading";
    public const string SCENE_ANDROID_LOADER = "android_loader";
    /// <summary>The preference that holds the scene left by the last switch.</summary>
    public const string PREFS_LAST_SCENE_NAME = "LastScene";

    public delegate void GameSceneLoaded(string sceneName);

    static SceneController? instance;

    static SceneController() => App.Resetting += () => (OnGameSceneLoaded, loadGameFile, gameFromSave) = (null, "", false);

    public static SceneController Instance => instance.Alive()!;

    /// <summary>Tells the name of each scene loaded by a switch: "loading", then the target.</summary>
    public static event GameSceneLoaded? OnGameSceneLoaded;

    SceneObject loadingScreenMainHierarchy = null!, night = null!;
    LoadingScreenPresenter loadingScreenPresenter = null!;
    LoadingScreenPresenterMobile loadingScreenPresenterMobile = null!;
    ExitScreenPresenter exitingScreen = null!;

    string previousScene = "", sceneToLoad = "";
    SceneLoad? sceneLoadingOperation;

    /// <summary>The last switch was meant to open a saved match and led to the menu instead.</summary>
    public bool SaveWasUnreadable { get; private set; }

    /// <summary>The window that tells that something is being connected.</summary>
    public ConnectionPanel loadingScreenLobby { get; private set; } = null!;

    /// <summary>Where the running switch leads; empty when there is none.</summary>
    public string GetSceneToLoad() => sceneToLoad;
    public ConnectionPanel GetConnectionPanel() => loadingScreenLobby;
    public LoadingScreenPresenterMobile GetLoadingScreenPresenterMobile() => loadingScreenPresenterMobile;
    public LoadingScreenPresenter GetLoadingScreenPresenterPC() => loadingScreenPresenter;
    internal MatchLoadingScreen MatchScreen => PlatformManager.IsMobile ? loadingScreenPresenterMobile : loadingScreenPresenter;

    /// <summary>Between scenes there is only the night behind it; otherwise one sees what was there before.</summary>
    public void EnableCanvas(bool active)
    {
        night.SetActive(sceneToLoad != "");
        loadingScreenMainHierarchy.SetActive(active);
    }

    /// <summary>Nothing is being connected any more. A switch between scenes keeps its screen.</summary>
    public void EndWaiting()
    {
        if (sceneToLoad == "") DisableLoadingScreenCanvas();
    }

    public void DisableLoadingScreenCanvas() => loadingScreenMainHierarchy.SetActive(false);
    public void DisableLoadingScreenPresenter() => loadingScreenPresenter.Object.SetActive(false);
    public void ShowAuthenticatingWindow() => loadingScreenLobby.ShowCallApiWindow();

    protected override void OnCreated()
    {
        if (Instance != null)
        {
            Object.Destroy();
            return;
        }
        instance = this;
        Object.SurviveSceneChanges();
    }

    protected override void OnDestroyed() => Scenes.Loaded -= OnSceneLoaded;

    /// <summary>Called during a switch, it leads to the new target instead.</summary>
    public void LoadScene(string sceneName)
    {
        SaveWasUnreadable = false;
        previousScene = Scenes.Active.Name;
        Prefs.SetText(PREFS_LAST_SCENE_NAME, previousScene);
        sceneToLoad = sceneName;
        EnableCanvas(true);
        Scenes.Loaded -= OnSceneLoaded;
        Scenes.Loaded += OnSceneLoaded;
        sceneLoadingOperation = Scenes.Load(SCENE_LOADING_NAME);
    }

    void OnSceneLoaded(Scene scene)
    {
        if (scene.Name != sceneToLoad) LeaveForTarget();
        else Arrive();
        OnGameSceneLoaded?.Invoke(scene.Name);
    }

    void LeaveForTarget()
    {
        if (sceneToLoad.Contains("main") && !LoadPendingGame())
        {
            // Without its match the game scene would be an empty table.
            SaveWasUnreadable = true;
            sceneToLoad = SCENE_MENU_NAME;
        }
        sceneLoadingOperation = Scenes.Load(sceneToLoad);
        EnableCanvas(true);
        // A switch that this one replaced may have left its screen in front.
        exitingScreen.Hide();
        loadingScreenLobby.HideConnectionWindow();
        MatchScreen.Close();
        if (sceneToLoad.Contains("main")) MatchScreen.SetLoadingAsyncOperation(sceneLoadingOperation);
        else if (LeadsToMenu(sceneToLoad)) exitingScreen.Show(leavingMainScene: previousScene.Contains(SCENE_MAIN_NAME));
        else if (sceneToLoad.Contains("lobby")) loadingScreenLobby.ShowCallApiWindow();
    }

    void Arrive()
    {
        if (LeadsToMenu(sceneToLoad))
        {
            exitingScreen.Hide();
            DisableLoadingScreenCanvas();
        }
        else if (sceneToLoad.Contains("lobby"))
        {
            loadingScreenLobby.HideConnectionWindow();
            DisableLoadingScreenCanvas();
        }
        // The screen in front of a match stays until the player presses start.
        (sceneToLoad, sceneLoadingOperation) = ("", null);
        Scenes.Loaded -= OnSceneLoaded;
    }

    static bool LeadsToMenu(string scene) => scene.Contains("menu") || scene.Contains("showroom");
}
