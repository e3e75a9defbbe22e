using System.Xml;
using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer;

/// <summary>Signs the player in again in the midst of a match and takes the match up as the server has it.</summary>
public static class ReconnectManager
{
    public const string RECONNECT_ENDPOINT = "Reconnect";

    /// <summary>Also after a failure, until the match is left.</summary>
    public static bool IsActive { get; private set; }

    public static event Action? ShowReconnectPanel, HideReconnectPanel, ShowReconnectError;

    static ReconnectManager() => App.Resetting += () =>
    {
        Init();
        (ShowReconnectPanel, HideReconnectPanel, ShowReconnectError) = (null, null, null);
    };

    static MultiplayerController Online => MultiplayerController.Instance;

    /// <summary>The server ended just between signing in and asking for the match.</summary>
    static bool hasSignedInAgain;

    public static void Init() => IsActive = hasSignedInAgain = false;

    public static void TryToReconnect()
    {
        if (IsActive) return;
        IsActive = true;
        if (!Online.MatchIsOver) ShowReconnectPanel?.Invoke();
        SignIn();
    }

    static void SignIn()
    {
        LoginController login = LoginController.Instance;
        login.OnLoginSuccess += OnLoginSuccess;
        login.OnLoginError += OnLoginError;
        // Any other refusal ends it, too; nobody could leave the panel otherwise.
        login.OnLoginFailure += OnLoginFailure;
        login.OnActivationNeeded += OnLoginRefused;
        login.OnMigrationNeeded += OnLoginRefused;
        login.TryToAutoLogin(true);
    }

    static void StopListening()
    {
        LoginController login = LoginController.Instance;
        login.OnLoginSuccess -= OnLoginSuccess;
        login.OnLoginError -= OnLoginError;
        login.OnLoginFailure -= OnLoginFailure;
        login.OnActivationNeeded -= OnLoginRefused;
        login.OnMigrationNeeded -= OnLoginRefused;
    }

    static void OnLoginError(string _) => OnLoginRefused();
    static void OnLoginFailure(FailureResponse _) => OnLoginRefused();

    static void OnLoginRefused()
    {
        Log.Error("Reconnect error on trying to login");
        (PlayerInfo.me.Token, PlayerInfo.me.PlayerStats.Id) = ("", Guid.Empty);
        StopListening();
        if (Online.MatchIsOver) IsActive = false;
        else ShowReconnectError?.Invoke();
    }

    static void OnLoginSuccess(LoginResponse _)
    {
        StopListening();
        if (Online.MatchIsOver) IsActive = false;   // the way to the lobby is open again, and the scores stay
        if (!IsActive) return;   // the player has left meanwhile
        var request = new Data.ReconnectData(PlayerInfo.me.RoomId, Online.OwnTimeLeft, Online.Ranked, Online.Asynchronous ? Data.GameType.Asynchronous : Data.GameType.Synchronous,
            GameServiceController.Instance is { } service ? service.PlayerId() : "");
        RequestController.RequestPostCall(MultiplayerController.RECONNECT_SERVICE + RECONNECT_ENDPOINT, RequestController.GenerateStringFromMessage(request), asJson: false, OnReconnectSuccess, OnReconnectError);
    }

    static void OnReconnectSuccess(string reply)
    {
        if (!IsActive) return;
        string room = PlayerInfo.me.RoomId;
        try
        {
            Data.GameData record = GameSerializer.DeserializeObject<Data.ReconnectResponse>(reply)?.GameData ?? throw new XmlException("The server sends no match");
            Online.InitMultiplayer();
            RequestController.Reset();
            MessageExecutor.ResetLastMessageCounter();
            RunningMatch.TakeUp(record, room);
        }
        catch (Exception error) when (error is InvalidOperationException or XmlException)
        {
            IsActive = true;
            OnReconnectError(new(GameServerErrorKind.Failed, error.Message));
            return;
        }
        HideReconnectPanel?.Invoke();
        MultiplayerController.OpenMatch();
    }

    static void OnReconnectError(GameServerError error)
    {
        if (!IsActive) return;
        if (!hasSignedInAgain && RequestController.IsPlayerTimedOut(error))
        {
            hasSignedInAgain = true;
            SignIn();
            return;
        }
        Log.Error($"Error while reconnecting to the game: {error}");
        MessageExecutor.ResetLastMessageCounter();
        ShowReconnectError?.Invoke();
    }
}
