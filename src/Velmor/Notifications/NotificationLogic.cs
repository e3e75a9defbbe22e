using PentrixNet.Foundation;

namespace Velmor.Multiplayer.Notifications;

/// <summary>Decides which notifications are shown, and leads a player who chose one to what it tells about.</summary>
public sealed class NotificationLogic : GenericSingletonClass<NotificationLogic>
{
    /// <summary>A chosen notification is being followed from scene to scene.</summary>
    bool menuLoadedFromNotification;
    /// <summary>Meanwhile no other is shown.</summary>
    bool isNotificationFlowRunning;
    Notification? lastNotification;
    NotificationsSetting currentNotificationsSetting;

    static string Scene => Scenes.Active.Name;

    protected override void OnEnabled()
    {
        LoadNotificationsSetting();
        OptionsManager.OnNotificationsSettingChanged += LoadNotificationsSetting;
        Scenes.ActiveChanged += OnActiveSceneChanged;
    }

    protected override void OnDisabled()
    {
        OptionsManager.OnNotificationsSettingChanged -= LoadNotificationsSetting;
        Scenes.ActiveChanged -= OnActiveSceneChanged;
    }

    void LoadNotificationsSetting() => currentNotificationsSetting = OptionsManager.Notifications;

    // ---- what is shown ---------------------------------------------------------------------------------------------

    /// <summary>In the menu the player may be asked for his password on the way, and take his time.</summary>
    public bool CanDisplay() =>
        Scene == SceneController.SCENE_MENU_NAME || Scene != SceneController.SCENE_BOOT_NAME && !isNotificationFlowRunning;

    public bool IsDisplayable(Notification? notification) =>
        currentNotificationsSetting == NotificationsSetting.All && notification is MatchNotification match && !IsPlayerInAGame(match.GameId);

    /// <summary>The match is on the screen.</summary>
    static bool IsPlayerInAGame(string gameId) => IsPlayerInOnlineGameScene && PlayerInfo.me.RoomId == gameId;

    static bool IsPlayerInOnlineGameScene => Scene == SceneController.SCENE_MAIN_NAME && MultiplayerController.Instance.IsMultiplayer;
    static bool IsPlayerInRoom => Scene == SceneController.SCENE_LOBBY_NAME && PlayerInfo.me.CurrentLobbyRoom != null;

    /// <summary>Nobody is led away from people who wait for him.</summary>
    public bool IsClickable(Notification? notification) =>
        notification is GameOverNotification && Scene != SceneController.SCENE_BOOT_NAME && !IsPlayerInOnlineGameScene && !IsPlayerInRoom;

    // ---- following one ---------------------------------------------------------------------------------------------

    public void NotificationClicked(Notification notification)
    {
        if (notification is GameOverNotification && GameController.Instance is { } match) match.menu.FollowOut(() => Follow(notification));
        else Follow(notification);
    }

    void Follow(Notification notification)
    {
        (lastNotification, isNotificationFlowRunning, menuLoadedFromNotification) = (notification, true, true);
        if (notification is not GameOverNotification end) return;   // the next change of scene leads on
        if (Scene == SceneController.SCENE_MENU_NAME) StartRoutine(LoadLobbyScene());
        else if (Scene == SceneController.SCENE_LOBBY_NAME) ShowEnd(end);
        else if (GameController.Instance is { } match) match.ExitGame();
        else SceneController.Instance?.LoadScene(SceneController.SCENE_MENU_NAME);
    }

    /// <summary>Whoever turns back in the menu may come to the lobby later for something else.</summary>
    IEnumerator LoadLobbyScene()
    {
        MainMenu menu = MainMenu.Instance;
        menu.MultiplayerMenu();
        while (menu.Alive() != null && menu.Forms.LeadsToLobby) yield return null;
        if (menu.Alive() != null) StopFollowing();
    }

    void OnActiveSceneChanged(Scene former, Scene present)
    {
        if (!menuLoadedFromNotification || present.Name == SceneController.SCENE_LOADING_NAME) return;
        if (present.Name == SceneController.SCENE_MENU_NAME) StartRoutine(GoOnFromMenu());
        else if (present.Name == SceneController.SCENE_LOBBY_NAME && lastNotification is GameOverNotification end) ShowEnd(end);
        else StopFollowing();
    }

    void StopFollowing() => (lastNotification, isNotificationFlowRunning, menuLoadedFromNotification) = (null, false, false);

    /// <summary>The menu is only awake, not ready.</summary>
    IEnumerator GoOnFromMenu()
    {
        yield return null;
        yield return null;
        if (Scene == SceneController.SCENE_MENU_NAME) StartRoutine(LoadLobbyScene());
    }

    void ShowEnd(GameOverNotification end)
    {
        menuLoadedFromNotification = false;
        StartRoutine(DisplayEndGameInfoInLobby(end.GameId));
    }

    /// <summary>The match stands among the player's results. What was loaded before does not have it yet.</summary>
    IEnumerator DisplayEndGameInfoInLobby(string gameId)
    {
        const float SecondsBetweenLooks = 0.1f;
        Lobby lobby = Scenes.FindFirst<Lobby>()!;
        LobbyLogic logic = LobbyLogic.Instance;
        lobby.ShowWaitingScreen(Texts.Get("Lobby/Loading"), hideLobby: true);
        if (logic.PlayerStatsDownloaded) lobby.RefreshPlayerStats();
        while (lobby.Alive() != null && !logic.LobbyLoaded()) yield return Wait.RealSeconds(SecondsBetweenLooks);
        StopFollowing();
        if (lobby.Alive() == null) yield break;   // the player did not want to wait
        lobby.HideWaitingScreenWhenLoaded();
        lobby.ShowCurrentPlayerStats();
        lobby.playerStatsScreen.ScrollToRecentGameEntry(gameId);
    }
}
