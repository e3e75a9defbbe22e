/*
 * Runs the lobby's scene from its creation to its end. OnCreated subscribes to lists, statistics,
 * room and connection and covers the screen; OnFirstRun then asks to join, and the lists are
 * loaded once that succeeds. OnFrame takes one server message at a time and passes it on, but
 * holds the queue back while isEnteringRoom is set or a room order is on its way. The waiting
 * panel goes when Logic reports the lobby loaded and no seat is being changed. OnDestroyed tells
 * the server that the player has gone, unless a match has started or the connection is lost.
 */
using Velmor.Analytics;
using Velmor.Multiplayer.Messages;
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>
/// The controller of the lobby's scene. Here it opens, takes its messages and closes; what players do there stands in the other parts of this class.
/// </summary>
public sealed partial class Lobby : Component, ILobby
{
    /// <summary>What is still missing at the start is asked for again after so many seconds.</summary>
    const float SecondsBetweenTries = 5;
    const string Loading = "Lobby/Loading";

    public PlayerListPanel playerListPanel = null!;
    public GameListPanel gameListPanel = null!;
    /// <summary>The scene has this room or the one below.</summary>
    public GameRoom? gameRoomPanel;
    public IPhoneRoom? gameRoomPanelMobile;
    public MainLobbyScreen mainLobby = null!;
    public PlayerStatsScreen playerStatsScreen = null!;
    public WaitingPanel waitingPanel = null!;
    public ConnectionProblemPanel connectionProblemPanel = null!;
    public JoinRoomErrorPanel joinRoomErrorPanel = null!;
    public InvitationPanel invitationPanel = null!;
    public RemoveFriendPanel removeFriendPanel = null!;
    public LeaveSeatPanel leaveSeatPanel = null!;
    /// <summary>Offers the way back to a game at one sitting, and to one over days.</summary>
    public ReconnectPanel playAndStayReconnectPanel = null!, playAndGoReconnectPanel = null!;
    public GameInterruptedPopup gameInterruptedPopup = null!;
    public ForfeitGamePanel forfeitGamePanel = null!;

    static LobbyLogic Logic => LobbyLogic.Instance;
    static MultiplayerController Online => MultiplayerController.Instance;

    /// <summary>
    /// Lets the rest of the class treat both kinds of room alike. A scene has to supply one of
    /// them, since OnCreated already subscribes to its PlayerKicked.
    /// </summary>
    ILobbyRoom Room => gameRoomPanel ?? (ILobbyRoom)gameRoomPanelMobile!;

    /// <summary>
    /// What is subscribed here by name has its counterpart in OnDestroyed; a new subscription needs
    /// one there too, because Logic and the login controller are reached through static instances
    /// and not owned by this scene.
    /// </summary>
    protected override void OnCreated()
    {
        Logic.PlayersListLogic.PlayersListDownloaded += OnPlayerlistDownloaded;
        gameListPanel.RoomListLoaded += OnGameListDownloaded;
        Logic.CurrentPlayerStatsLoaded += OnCurrentPlayerStatsLoaded;
        Room.PlayerKicked += OnPlayerKicked;
        ConnectionProblem.ConnectionProblemOccured += OnConnectionChanged;
        LoginController.Instance.OnLoginSuccess += OnSignedInOnceMore;
        // Phones have a list of them.
        if (gameRoomPanel != null) ListenForFriendRequests();
        // The cover stays until HideWaitingScreenWhenLoaded finds everything there, which each
        // arriving list or statistic makes it check.
        Wait();
        Online.CheckForLeaversInLobby = static () => LobbyRestAPI.CheckForLeavers(static _ => { }, static _ => { });
        Online.InitMultiplayer();
        RequestController.OnAppPausedStateChanged(false);
    }

    protected override void OnFirstRun()
    {
        ShowMainScreen();
        RequestController.AfterLastSteps(() =>
        {
            // The last steps may end after the player has left the scene, and then nobody is here
            // to join.
            if (this.Alive() != null) Join();
        });
    }

    /// <summary>
    /// A failure goes the same way as a connection lost later: GetUpdateException shows the problem
    /// and, where a return is possible, tries again after a pause.
    /// </summary>
    void Join() => Logic.FirstJoinToLobby(_ =>
    {
        Report(Screens.lobby);
        LoadLists();
    }, GetUpdateException);

    /// <summary>
    /// Used after the first joining and also whenever the lobby is entered again, so it has to work
    /// on lists that were filled before.
    /// </summary>
    void LoadLists()
    {
        playerListPanel.StartDownloadRoutines();
        gameListPanel.RefreshRoomsLists();
        StartRoutine(AskAgain());
    }

    /// <summary>Neither statistics nor lists tell when they fail, and without them the lobby would stay closed.</summary>
    IEnumerator AskAgain()
    {
        while (true)
        {
            // The wait comes first, so that calls just made have five seconds to answer before
            // anything is asked for twice.
            yield return Engine.Wait.RealSeconds(SecondsBetweenTries);
            if (Logic.LobbyLoaded() || Logic.GameStarted) yield break;
            if (connectionProblemPanel.IsActive) continue;   // it may close by itself
            if (!Logic.PlayerStatsDownloaded) Logic.GetCurrentPlayerStats();
            if (!Logic.GameListDownloaded) gameListPanel.AskForMissing();
        }
    }

    /// <summary>The lobby stays closed until the own statistics are there as the server has them now.</summary>
    public void RefreshPlayerStats()
    {
        Logic.RefreshPlayerStats();
        StartRoutine(AskAgain());
    }

    /// <summary>
    /// Reached on the way to the menu as well as to a match. GameStarted tells the two apart: going
    /// to a match must not sign the player out of the server.
    /// </summary>
    protected override void OnDestroyed()
    {
        Logic.PlayersListLogic.PlayersListDownloaded -= OnPlayerlistDownloaded;
        gameListPanel.RoomListLoaded -= OnGameListDownloaded;
        Logic.CurrentPlayerStatsLoaded -= OnCurrentPlayerStatsLoaded;
        Room.PlayerKicked -= OnPlayerKicked;
        ConnectionProblem.ConnectionProblemOccured -= OnConnectionChanged;
        LoginController.Instance.OnLoginSuccess -= OnSignedInOnceMore;
        playerListPanel.RemoveDelegates();
        if (!Logic.GameStarted)
        {
            Online.ClearInLobby();
            ExitGame();
        }
        // Logic is cleared last, because its events and GameStarted are still needed above.
        Logic.Clear();
    }

    /// <summary>
    /// Nobody waits for the answer, as the scene is closing. Without a connection the call is left
    /// out.
    /// </summary>
    static void ExitGame()
    {
        if (Online.Disconnected) return;
        string place = System.Text.Json.JsonSerializer.Serialize(new Data.Data());
        RequestController.RequestPutCall(MultiplayerController.LOBBY_SERVICE + "ExitGame", place, asJson: true, static _ => { }, null);
    }

    protected override void OnFrame()
    {
        // Once a match has begun, the lobby takes nothing more from the queue, and Escape no
        // longer leads to the menu from here.
        if (Logic.GameStarted) return;
        if (Input.KeyUp(Key.Escape))
        {
            Note(ScreenPreviousNavActions.esc);
            TryBreakLoading();
        }
        // Messages stay queued meanwhile and are read in their order afterwards. A flag left set
        // would stop all news, so every answer that keeps the player in the lobby has to reset
        // isEnteringRoom.
        if (isEnteringRoom || Room.IsOrderOnItsWay) return;
        // One message a frame, and the return from a pause only when none is left: the choice
        // clock is then corrected against the slot that the news has led to. TakeSeat also relies
        // on this emptying the queue.
        if (RequestController.serverUpdates.TryDequeue(out Message? message)) Take(message);
        else if (RequestController.getUpdateReady && appUnpaused) ReturnFromPause();
    }

    /// <summary>
    /// Escape leaves only while something is still loading, and without the question about the seat
    /// that LeaveLobby asks.
    /// </summary>
    void TryBreakLoading()
    {
        if (!Logic.PlayersListDownloaded() || !Logic.LobbyLoaded()) OnBackToMainScreen();
    }

    /// <summary>The way back of the first screen.</summary>
    public void LeaveLobby() => LeaveSeat(OnBackToMainScreen);

    /// <summary>To the menu.</summary>
    public void OnBackToMainScreen()
    {
        Play(SoundEnum.GuiChatButton);
        SceneController.Instance.LoadScene(SceneController.SCENE_MENU_NAME);
    }

    void Take(Message message)
    {
        // An invitation to a closed room leads nowhere, so it is withdrawn first. The message then
        // still goes through the switch like any other.
        if (message is RoomClosedMessage closed) invitationPanel.Withdraw(closed.id);
        switch (message)
        {
            case ChatMessage line:
                Online.ReceivedChatMessage(line);
                break;
            case IExecutableLobbyMessage news when gameRoomPanel != null:
                news.Execute(this, playerListPanel, gameListPanel, gameRoomPanel);
                break;
            case IExecutableLobbyMessage news:
                news.Execute(this, playerListPanel, gameListPanel, gameRoomPanelMobile!);
                break;
            default:
                Log.Warning("Received unknown message. Message: " + RequestController.ForLog(GameSerializer.JsonMessageSerializer(message)));
                break;
        }
    }

    public void OnPlayerlistDownloaded() => HideWaitingScreenWhenLoaded();
    public void OnCurrentPlayerStatsLoaded()
    {
        gameListPanel.CheckRatings();
        HideWaitingScreenWhenLoaded();
    }

    public void OnGameListDownloaded()
    {
        // Logic has to hear of the list before the check below, which asks it whether the lobby is
        // loaded.
        Logic.OnGameListDownloaded();
        HideWaitingScreenWhenLoaded();
    }

    // ---- what covers the lobby ---------------------------------------------------------------------------------

    public void ShowWaitingScreen(string text, bool hideLobby) => waitingPanel.Activate(text, hideLobby);
    /// <summary>
    /// Skips the checks of HideWaitingScreenWhenLoaded, so it also uncovers a lobby that is still
    /// loading or waiting for a seat.
    /// </summary>
    public void ForceHideWaitingScreen() => waitingPanel.Deactivate();

    public void HideWaitingScreenWhenLoaded()
    {
        // A list that arrives meanwhile is no answer: whoever could press again would be in two games.
        if (Logic.LobbyLoaded() && !isEnteringRoom && !isLeavingSeat) waitingPanel.Deactivate();
    }

    void Wait() => ShowWaitingScreen(Texts.Get(Loading), hideLobby: true);

    void ShowMainScreen()
    {
        mainLobby.Activate();
        mainLobby.ChangeCreateGameActivity(false);
        mainLobby.ActivateResumeJoinPanel();
    }

    void ListenForFriendRequests()
    {
        FriendsLogic friends = Logic.FriendsLogic;
        friends.AcceptInvitationSuccess += friends.GetAllRelationships;
        friends.AcceptInvitationError += _ => playerListPanel.ShowMessage(Texts.Get("Lobby/UnknownErrorContent"), isGood: false);
        friends.InvitationsReceivedRefreshed += () =>
        {
            // An invitation already on screen is not replaced. With an empty list the pattern does
            // not match, and nothing opens.
            if (!invitationPanel.Object.ActiveSelf && friends.InvitationsReceived is [var first, ..]) invitationPanel.Activate(first);
        };
    }

    public void ShowInvite(Data.InvitationReceived inviteData)
    {
        // He may have found the room himself while the letter was on its way.
        if (inviteData.RoomId != PlayerInfo.me.CurrentLobbyRoom?.RoomId) invitationPanel.Activate(inviteData);
    }

    public void ShowPlayAndStayReconnectPanel(
        string roomId, int timeLeft, Data.GameType gameType, bool rankedGame, bool isLastPlayer, bool isExcused = false) =>
        playAndStayReconnectPanel.Activate(roomId, timeLeft, gameType, rankedGame, isLastPlayer, isExcused);

    public void ShowPlayAndGoReconnectPanel(string roomId, int timeLeft, Data.GameType gameType, bool rankedGame) =>
        playAndGoReconnectPanel.Activate(roomId, timeLeft, gameType, rankedGame);

    public void ShowGameInterruptedPanel(Data.GameType gameType, bool isRanked, int timeInMinutes)
    {
        gameInterruptedPopup.Activate(gameType, isRanked, timeInMinutes);
        OwnGamesHaveChanged();
    }

    public void ShowForfeitGamePanel(string gameId, string gameName, bool isRanked, bool isLastPlayer) =>
        forfeitGamePanel.Activate(gameId, gameName, isRanked, isLastPlayer, this);
    public void ShowRemoveFriendPanel(PlayerListEntry entry) => removeFriendPanel.Activate(entry);
    public void RefreshGameList() => gameListPanel.RefreshRoomsLists();

    /// <summary>It is one's turn somewhere, or a game has ended and changed one's results.</summary>
    public void OwnGamesHaveChanged()
    {
        // Before that, the first loading and AskAgain fetch the same things anyway.
        if (!Logic.LobbyLoaded()) return;
        gameListPanel.RefreshOwnGames();
        Logic.GetCurrentPlayerStats();
    }
}
