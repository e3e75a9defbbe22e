namespace Velmor.Multiplayer;

/// <summary>The way back when the server was away, was started anew or has forgotten the player.</summary>
public sealed partial class Lobby
{
    /// <summary>In seconds. One can read what has happened, and a server that is away is not called all the time.</summary>
    const float TimeBeforeReturn = 2;

    Routine? comingBack;

    /// <summary>While somebody has a seat, the game goes on trying: then he is back by himself.</summary>
    void OnConnectionChanged()
    {
        if (ConnectionProblem.ErrorShown) connectionProblemPanel.Activate(ConnectionProblem.currentError);
        else connectionProblemPanel.Deactivate();
    }

    /// <summary>An earlier try to sign in has arrived late. For the server he comes from another device, and is no longer in the lobby.</summary>
    void OnSignedInOnceMore(AuthApi.Models.LoginResponse _) => GetUpdateException(new(GameServerErrorKind.Failed, "signed in once more"));

    /// <summary>The connection is lost.</summary>
    public void GetUpdateException(GameServerError error)
    {
        // What fails so late must not end the visit or match that has begun since.
        if (this.Alive() == null || Logic.GameStarted) return;
        bool isForgotten = RequestController.IsPlayerTimedOut(error);
        // Otherwise his account is in use on another device, or this is another server.
        bool comesBack = isForgotten || !RequestController.IsAuthorizationError(error);
        ConnectionProblem.Init();
        Online.ClearInLobby(comesBack);
        StopDownloadRoutines();
        // Nobody renews them now.
        CloseOffers();
        ShowConnectionProblemPanel(error);
        comingBack?.Stop();
        if (comesBack) comingBack = StartRoutine(ComeBack(isForgotten));
    }

    public void ShowConnectionProblemPanel(GameServerError error)
    {
        waitingPanel.Deactivate();
        connectionProblemPanel.Activate(error);
    }

    public void StopDownloadRoutines() => playerListPanel.StopDownloadRoutines();

    IEnumerator ComeBack(bool isForgotten)
    {
        yield return Engine.Wait.RealSeconds(TimeBeforeReturn);
        if (isForgotten) LoginController.Instance.SignInWithSameToken(EnterAgain);
        else EnterAgain();
    }

    /// <summary>As long as that fails, it begins anew.</summary>
    void EnterAgain()
    {
        if (this.Alive() == null) return;
        Data.LobbyGame? room = PlayerInfo.me.CurrentLobbyRoom;
        // This call begins a new stream. So nothing late leads out of the lobby again.
        Logic.LeaveRoomAndJoinLobby(WhileHere<string>(_ =>
        {
            Online.InitMultiplayer();
            connectionProblemPanel.Deactivate();
            Wait();
            Logic.RefreshPlayerStats();
            LoadLists();
            if (room != null) LookForRoom(room.RoomId);
        }), GetUpdateException);
    }

    /// <summary>Others may have kept it open. If not, the server says what has become of it.</summary>
    void LookForRoom(string id)
    {
        Room.Leave();
        leaveSeatPanel.Close();
        ShowMainScreen();
        StartRoutine(TakeSeat(id, "Lobby/SeatLost"));
    }
}
