/// <summary>Leads to the online game from every scene, for instance from a notification.</summary>
public sealed class LoadLobby : GenericSingletonClass<LoadLobby>
{
    /// <summary>The way leads over the menu, which is still loading.</summary>
    bool loadedFromNotification;

    static bool IsInMenu => Scenes.Active.Name == SceneController.SCENE_MENU_NAME;

    protected override void OnEnabled() => Scenes.Loaded += OnSceneLoaded;
    protected override void OnDisabled() => Scenes.Loaded -= OnSceneLoaded;

    protected override void OnFrame()
    {
        // Only in the menu: anywhere else a space belongs to the game or to a text being written.
        if (Input.KeyDown(Key.Space) && IsInMenu && Form.Front == null && Ui.Selected is not InputField { IsFocused: true }) RedirectToLobby();
    }

    public void RedirectToLobby()
    {
        if (IsInMenu) MainMenu.Instance.MultiplayerMenu();
        else LoadMenuScene();
    }

    public void LoadMenuScene()
    {
        loadedFromNotification = true;
        SceneController.Instance.LoadScene(SceneController.SCENE_MENU_NAME);
    }

    void OnSceneLoaded(Scene scene)
    {
        if (IsInMenu && loadedFromNotification) LoadLobbyScene();
    }

    public void LoadLobbyScene()
    {
        loadedFromNotification = false;
        MainMenu.Instance.MultiplayerMenu();
    }
}
