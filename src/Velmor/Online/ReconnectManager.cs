using System.Xml;
using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;
using Velmor.Utilities;

namespace Velmor.Multiplayer;

/// <summary>
/// Signs the player in again in the midst of a match and takes the match up as the server has it. Without an answer it tries
/// again and again.
/// </summary>
public static class ReconnectManager
{
    public const string RECONNECT_ENDPOINT = "Reconnect";
    /// <summary>In milliseconds.</summary>
    const int PauseBetweenTries = 4000;

    static readonly RealTimeTimer nextTry = new(PauseBetweenTries, repeating: false, SignIn);

    /// <summary>Also after a failure, until the match is left.</summary>
    public static bool IsActive { get; private set; }

    /// <summary>The term that tells why the player cannot come back.</summary>
    public static string Failure { get; private set; } = "";

    /// <summary>What the player did last never reached the server. Stays until somebody has told him.</summary>
    public static bool HasLostStep { get; set; }

    /// <summary>A match, and its board as it was here, if the server may not have all of it.</summary>
    static (string Match, string Board)? unheard;

    public static event Action? ShowReconnectPanel, HideReconnectPanel, ShowReconnectError;

    static ReconnectManager() => App.Resetting += () =>
    {
        Init();
        HasLostStep = false;
        unheard = null;
        ShowReconnectPanel = null;
        HideReconnectPanel = null;
        ShowReconnectError = null;
    };

    static MultiplayerController Online => MultiplayerController.Instance;

    public static void Init()
    {
        IsActive = false;
        Failure = "";
        nextTry.Stop();
    }

    /// <param name="unsent">the match with steps that the server may not have; none if it has all of them</param>
    public static void TryToReconnect(GameManager? unsent)
    {
        if (IsActive) return;
        IsActive = true;
        unheard = null;
        if (unsent != null) NoteUnsent(unsent);
        if (!Online.MatchIsOver) ShowReconnectPanel?.Invoke();
        SignIn();
    }

    public static void NoteUnsent(GameManager match) => unheard = (PlayerInfo.me.RoomId, MatchDigest.Of(match));

    /// <summary>The player goes on in the server's match.</summary>
    public static void LookForLostStep(GameManager match, string matchId)
    {
        // Others may have gone on meanwhile; then it is no news that the board is another one.
        HasLostStep = unheard is { } before && before.Match == matchId && match.IsMyTurn() && MatchDigest.Of(match) != before.Board;
        unheard = null;
    }

    static void SignIn()
    {
        LoginController login = LoginController.Instance;
        login.OnLoginSuccess += OnLoginSuccess;
        login.OnLoginError += OnNoAnswer;
        // Any other refusal ends it, too.
        login.OnLoginFailure += OnLoginFailure;
        login.OnActivationNeeded += OnLoginRefused;
        login.OnMigrationNeeded += OnLoginRefused;
        login.TryToAutoLogin(true);
    }

    static void StopListening()
    {
        LoginController login = LoginController.Instance;
        login.OnLoginSuccess -= OnLoginSuccess;
        login.OnLoginError -= OnNoAnswer;
        login.OnLoginFailure -= OnLoginFailure;
        login.OnActivationNeeded -= OnLoginRefused;
        login.OnMigrationNeeded -= OnLoginRefused;
    }

    static void OnNoAnswer(string _)
    {
        StopListening();
        TryAgainLater();
    }

    static void TryAgainLater()
    {
        if (Online.MatchIsOver) IsActive = false;
        else if (IsActive) nextTry.Start();
    }

    static void OnLoginFailure(FailureResponse refused)
    {
        if (refused.IsPassing) OnNoAnswer("");
        else OnLoginRefused();
    }

    static void OnLoginRefused()
    {
        Log.Error("Reconnect error on trying to login");
        PlayerInfo.me.Token = "";
        PlayerInfo.me.PlayerStats.Id = Guid.Empty;
        StopListening();
        if (Online.MatchIsOver) IsActive = false;
        else Fail("GameScene/SignInAgain");
    }

    static void OnLoginSuccess(LoginResponse _)
    {
        StopListening();
        if (Online.MatchIsOver) IsActive = false;   // the way to the lobby is open again, and the scores stay
        if (!IsActive) return;   // the player has left meanwhile
        if (Online.SpectatorMode)
        {
            // No seat waits for whoever only watches.
            var match = new Data.SpectateGame(Online.WatchedFaction, PlayerInfo.me.RoomId);
            RequestController.SendMessage(MultiplayerController.GAME_SERVICE + "Spectate", match, OnWatchSuccess, OnReconnectError);
            return;
        }
        Data.GameType kind = Online.Asynchronous ? Data.GameType.Asynchronous : Data.GameType.Synchronous;
        string platformId = GameServiceController.Instance is { } service ? service.PlayerId() : "";
        var request = new Data.ReconnectData(PlayerInfo.me.RoomId, Online.OwnTimeLeft, Online.Ranked, kind, platformId);
        RequestController.RequestPostCall(MultiplayerController.RECONNECT_SERVICE + RECONNECT_ENDPOINT,
            RequestController.GenerateStringFromMessage(request), asJson: false, OnReconnectSuccess, OnReconnectError);
    }

    static void OnReconnectSuccess(string reply) =>
        Open(() => GameSerializer.DeserializeObject<Data.ReconnectResponse>(reply)?.GameData, RunningMatch.TakeUp);

    static void OnWatchSuccess(string reply) => Open(() => GameSerializer.DeserializeObject<Data.GameData>(reply), RunningMatch.Watch);

    static void Open(Func<Data.GameData?> read, Action<Data.GameData, string> open)
    {
        if (!IsActive) return;
        string room = PlayerInfo.me.RoomId;
        try
        {
            Data.GameData record = read() ?? throw new XmlException("The server sends no match");
            Online.InitMultiplayer();
            RequestController.Reset();
            MessageExecutor.ResetLastMessageCounter();
            open(record, room);
        }
        catch (Exception error)   // a damaged document can fail anywhere in the rules
        {
            Log.Error($"Error while reconnecting to the game: {error.Message}");
            IsActive = true;
            Fail("GameScene/ReconnectError");
            return;
        }
        HideReconnectPanel?.Invoke();
        MultiplayerController.OpenMatch();
    }

    static void OnReconnectError(GameServerError error)
    {
        if (!IsActive) return;
        MessageExecutor.ResetLastMessageCounter();
        if (error.Kind == GameServerErrorKind.Gone) Fail(Online.SpectatorMode ? "GameScene/ReconnectError" : "GameScene/SeatIsGone");
        else TryAgainLater();
    }

    static void Fail(string reason)
    {
        Failure = reason;
        ShowReconnectError?.Invoke();
    }
}
