/// <summary>Leads to the online game from every scene. Whoever has been in the lobby is led back to it by a space on the menu's first screen.</summary>
public sealed class LoadLobby : GenericSingletonClass<LoadLobby>
{
    /// <summary>The way leads over the menu, which is still loading.</summary>
    bool loadedFromNotification;

    static bool IsInMenu => Scenes.Active.Name == SceneController.SCENE_MENU_NAME;

    protected override void OnEnabled() => Scenes.Loaded += OnSceneLoaded;
    protected override void OnDisabled() => Scenes.Loaded -= OnSceneLoaded;

    protected override void OnFrame()
    {
        // Anywhere else a space belongs to the game or to a text being written.
        if (Input.KeyDown(Key.Space) && IsInMenu && MainMenu.Instance.IsOnFirstScreen && Ui.Selected is not InputField { IsFocused: true }) RedirectToLobby();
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
