using Velmor.Analytics;
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>Joining, opening, watching and leaving games.</summary>
public sealed partial class Lobby
{
    const int SecondsInMinute = 60;

    /// <summary>The answer with the room or match is on its way. News about the room may come before it, and have to wait.</summary>
    bool isEnteringRoom;
    /// <summary>He wants another seat, and the news about the one before are read first.</summary>
    bool isLeavingSeat;

    /// <summary>Whoever has a seat is asked first whether he gives it up for what he wants now.</summary>
    void LeaveSeat(Action goOn)
    {
        if (PlayerInfo.me.CurrentLobbyRoom is { } room) leaveSeatPanel.Ask(room, goOn);
        else goOn();
    }

    public void JoinRoom(string roomId) => LeaveSeat(() => StartRoutine(TakeSeat(roomId)));

    /// <param name="refusal">the title under which a refusal is explained</param>
    IEnumerator TakeSeat(string roomId, string refusal = JoinRoomErrorPanel.DidNotWork)
    {
        Wait();
        // What has arrived is about the seat before, and may be the start of its match.
        Data.LobbyGame? seat = PlayerInfo.me.CurrentLobbyRoom;
        isLeavingSeat = true;
        while (RequestController.serverUpdates.Count > 0) yield return null;
        isLeavingSeat = false;
        if (Logic.GameStarted || Online.Disconnected) yield break;
        if (PlayerInfo.me.CurrentLobbyRoom != seat)
        {
            HideWaitingScreenWhenLoaded();
            yield break;
        }
        isEnteringRoom = true;
        Logic.JoinRoom(roomId, WhileHere<string>(_ =>
        {
            CloseStatistics();
            EnterRoom();
        }), WhileHere<Data.JoinRoomErrorStatus>(status =>
        {
            isEnteringRoom = false;
            if (connectionProblemPanel.IsActive && !ConnectionProblem.ErrorShown) return;
            // Whose match has begun meanwhile is led there by the lobby.
            if (status != Data.JoinRoomErrorStatus.YouAreAlreadyInThisRoom || IsInRoom) joinRoomErrorPanel.Open(status, refusal);
            // Without an answer nobody knows where one is, and the call may still arrive.
            if (status == Data.JoinRoomErrorStatus.UnknownError) LeaveRoom();
            else GoBack();
        }));
    }

    public void CreateRoom(Data.LobbyRoom roomData)
    {
        Wait();
        isEnteringRoom = true;
        Logic.CreateAndJoinRoom(roomData, WhileHere<string>(_ => EnterRoom()), WhileHere<Data.JoinRoomErrorStatus>(_ =>
        {
            isEnteringRoom = false;
            Explain("Lobby/CannotOpen");
            EnterLobby(Logic.LeaveRoomAndJoinLobby);   // the call may still arrive
        }));
    }

    /// <summary>Who has left the lobby meanwhile gets no room any more.</summary>
    Action<T> WhileHere<T>(Action<T> answered) => answer =>
    {
        if (this.Alive() != null) answered(answer);
    };

    /// <summary>A room or a match refused this player, who still has the seat from before.</summary>
    void GoBack()
    {
        if (IsInRoom) HideWaitingScreenWhenLoaded();
        else JoinToLobby();
    }

    void EnterRoom()
    {
        isEnteringRoom = false;
        Data.LobbyGame room = PlayerInfo.me.CurrentLobbyRoom!;
        Prefs.SetInt(ReconnectPanel.PlayerClock, room.PlayerClockTime * SecondsInMinute);
        mainLobby.Deactivate();
        invitationPanel.Close();   // it may be to this very room
        Room.Init(room);
        gameRoomPanelMobile?.Show();
        HideWaitingScreenWhenLoaded();
    }

    /// <summary>Any game with free seats, else a new one.</summary>
    public void QuickPlay(Data.Preferences preferences)
    {
        Wait();
        isEnteringRoom = true;
        Logic.QuickPlay(preferences, WhileHere<string>(found =>
        {
            isEnteringRoom = false;
            JoinRoom(found);
        }), WhileHere<Data.QuickPlayErrorStatus>(status =>
        {
            isEnteringRoom = false;
            if (status == Data.QuickPlayErrorStatus.NoGameFound) CreateRoom(CreateRoomHelper.CreateRoomWithPreferences(preferences));
            else
            {
                HideWaitingScreenWhenLoaded();
                Explain(status == Data.QuickPlayErrorStatus.YouAreNotInLobby && IsInRoom ? "Lobby/LeaveSeatFirst" : null);
            }
        }));
    }

    /// <param name="faction">whose side to watch; -1 for anybody's</param>
    public void SpectateGame(int faction, string roomId) => LeaveSeat(() => Watch(faction, roomId));

    void Watch(int faction, string roomId)
    {
        AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.join;
        Note(ScreenPreviousNavActions.click_spectate_button);
        Wait();
        isEnteringRoom = true;
        Logic.SpectateGame(faction, roomId, _ => LoadGameScene(), error =>
        {
            isEnteringRoom = false;
            Log.Warning("The game cannot be watched: " + error.Message);
            gameListPanel.RemoveRoom(roomId);
            Explain("Lobby/CannotWatch");
            LeaveRoom();
        });
    }

    /// <summary>Back to a running game. While another return is asked for, it fails, and the caller goes no further.</summary>
    public void Reconnect(string gameId, int timeLeft, bool ranked, Data.GameType gameType)
    {
        if (Logic.ReconnectingInProgress) throw new InvalidOperationException("Reconnecting in progress");
        LeaveSeat(() => Return(gameId, timeLeft, ranked, gameType));
    }

    void Return(string gameId, int timeLeft, bool ranked, Data.GameType gameType)
    {
        CloseOffers();
        Wait();
        isEnteringRoom = true;
        if (gameType == Data.GameType.Asynchronous) AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.playAndGoReturn;
        string platformId = GameServiceController.Instance?.PlayerId() ?? "";
        Logic.Reconnect(gameId, timeLeft, ranked, gameType, platformId, _ => LoadGameScene(), error =>
        {
            isEnteringRoom = false;
            Log.Warning("The game cannot be taken up again: " + error.Message);
            Explain("Lobby/CannotReturn");
            // If it still waits, the lobby asks again: a game at one sitting stands in no list.
            LeaveRoom();
        });
    }

    /// <summary>The lobby asks again when he comes back to it.</summary>
    void CloseOffers()
    {
        playAndStayReconnectPanel.Close();
        playAndGoReconnectPanel.Close();
    }

    /// <summary>Nobody is left alone with something that did not work.</summary>
    /// <param name="term">null when nobody knows the reason</param>
    void Explain(string? term)
    {
        if (connectionProblemPanel.IsActive) return;
        if (term == null) joinRoomErrorPanel.Open(Data.JoinRoomErrorStatus.UnknownError);
        else joinRoomErrorPanel.Open(term);
    }

    /// <summary>Also for somebody who gave up his seat for a match that does not open: nobody knows how far his call got.</summary>
    public void LeaveRoom()
    {
        Room.Leave();
        Wait();
        ShowMainScreen();
        EnterLobby(Logic.LeaveRoomAndJoinLobby);
    }

    public void JoinToLobby() => EnterLobby(Logic.JoinToLobby);

    void EnterLobby(Action<Action<string>, Action<GameServerError>> call)
    {
        isEnteringRoom = true;   // else the answer could come behind that of the next room, and lead out of it
        call(WhileHere<string>(_ =>
        {
            isEnteringRoom = false;
            LoadLists();
            HideWaitingScreenWhenLoaded();
        }), WhileHere<GameServerError>(error =>
        {
            isEnteringRoom = false;
            PlayerInfo.me.CurrentLobbyRoom = null;   // he wants to go, whatever the server knows
            GetUpdateException(error);
        }));
    }

    public void OnPlayerKicked()
    {
        leaveSeatPanel.Close();
        Wait();
        ShowMainScreen();
        JoinToLobby();
        joinRoomErrorPanel.Open("Lobby/SeatLost", "Lobby/RemovedByHost");
    }

    public void OnGameStarted() => Logic.OnGameStarted();

    public void LoadGameScene()
    {
        SceneController.gameFromSave = false;
        Online.IsLoading = true;
        Object.SetActive(false);
        SceneController.Instance.LoadScene(SceneController.SCENE_MAIN_NAME);
    }

    // ---- one's room and the results of players cover the lobby ----------------------------------------------------

    static bool IsInRoom => PlayerInfo.me.CurrentLobbyRoom != null;

    public void MinimizeGameRoom()
    {
        Room.Hide();
        mainLobby.Activate();
        // On phones every tab does that when it opens.
        if (gameRoomPanel != null) RefreshGameList();
    }

    public void ReturnToGameRoom()
    {
        CloseStatistics();
        Room.Restore();
        mainLobby.Deactivate();
    }

    void CloseStatistics()
    {
        playerStatsScreen.Deactivate();
        playerStatsScreen.DeactivatePlayerStatsPresenter();
    }

    public void ShowStats(Data.PlayerStats stats)
    {
        if (IsInRoom) Room.Hide();
        else mainLobby.Deactivate();
        playerStatsScreen.Activate(stats, this);
    }

    public void ShowCurrentPlayerStats()
    {
        Play(SoundEnum.GuiChatButton);
        Note(ScreenPreviousNavActions.click_player_name);
        mainLobby.Deactivate();
        Room.Hide();
        playerStatsScreen.Activate(PlayerInfo.me.PlayerStats, this);
    }

    public void ReturnedToMainLobbyFromPlayerStats()
    {
        if (IsInRoom) Room.Restore();
        else mainLobby.Activate();
    }
}
