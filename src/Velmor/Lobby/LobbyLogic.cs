using System.Xml;
using PentrixNet.Network;
using PentrixNet.Network.RestApi;

namespace Velmor.Multiplayer;

/// <summary>The player's visit to the lobby: what has arrived, and what each request makes of the player.</summary>
public sealed partial class LobbyLogic : Singleton<LobbyLogic>
{
    static PlayerInfo Me => PlayerInfo.me;

    int visit;

    public FriendsLogic FriendsLogic { get; } = new();
    public PlayerListLogic PlayersListLogic { get; } = new();
    /// <summary>The own statistics are there.</summary>
    public bool PlayerStatsDownloaded { get; set; }
    public bool GameListDownloaded { get; set; }
    /// <summary>A match begins or goes on: the lobby takes no more messages.</summary>
    public bool GameStarted { get; set; }
    public bool ReconnectingInProgress { get; set; }

    public event Action? CurrentPlayerStatsLoaded;

    /// <summary>Lists of people need not be complete for that.</summary>
    public bool LobbyLoaded() => PlayerStatsDownloaded && GameListDownloaded;
    public bool PlayersListDownloaded() => PlayersListLogic.IsPlayersListDownloaded();
    public void OnGameStarted() => GameStarted = true;
    public void OnGameListDownloaded() => GameListDownloaded = true;

    /// <summary>The lobby closes.</summary>
    public void Clear()
    {
        visit++;
        Me.CurrentLobbyRoom = null;   // else the next visit would look for it when the line breaks
        PlayerStatsDownloaded = GameListDownloaded = GameStarted = ReconnectingInProgress = false;
        FriendsLogic.Clear();
        PlayersListLogic.Clear();
    }

    public void FirstJoinToLobby(Action<string> onSuccess, Action<GameServerError> onError) => LobbyRestAPI.JoinLobby(Reading(FirstText, id =>
    {
        EnterLobby(id);
        GetCurrentPlayerStats();
    }, onSuccess, onError), onError);

    public void JoinToLobby(Action<string> onSuccess, Action<GameServerError> onError) =>
        LobbyRestAPI.JoinLobby(Reading(FirstText, EnterLobby, onSuccess, onError), onError);

    public void LeaveRoomAndJoinLobby(Action<string> onSuccess, Action<GameServerError> onError) =>
        LobbyRestAPI.LeaveRoomAndJoinLobby(Reading(FirstText, EnterLobby, onSuccess, onError), onError);

    public void LeaveRoom(Action<string> onSuccess, Action<GameServerError> onError) => LobbyRestAPI.LeaveRoom(reply =>
    {
        EnterLobby("");
        onSuccess(reply);
    }, onError);

    /// <param name="roomId">a place in the lobby is a room, too</param>
    static void EnterLobby(string roomId) => (Me.CurrentLobbyRoom, Me.RoomId, Me.IsReady, Me.IsAdmin) = (null, roomId, false, false);

    public void JoinRoom(string roomId, Action<string> onSuccess, Action<Data.JoinRoomErrorStatus> onError)
    {
        LobbyRestAPI.JoinRoom(roomId, Reading(Record<Data.LobbyGame>, game =>
        {
            (Me.CurrentLobbyRoom, Me.RoomId) = (game, roomId);
            // The host need not say that he is ready.
            Me.IsAdmin = Me.IsReady = game.AdminId == Me.PlayerStats.Id;
        }, onSuccess, Refused), Refused);

        void Refused(GameServerError error) => onError(GetErrorStatusFromResponse(error.Message, Data.JoinRoomErrorStatus.UnknownError));
    }

    public void CreateAndJoinRoom(Data.LobbyRoom roomData, Action<string> onSuccess, Action<Data.JoinRoomErrorStatus> onError)
    {
        LobbyRestAPI.CreateAndJoinRoom(roomData, Reading(Record<Data.LobbyGame>, Enter, onSuccess, Refused), Refused);

        static void Enter(Data.LobbyGame game) => (Me.CurrentLobbyRoom, Me.RoomId) = (game, game.RoomId);

        void Refused(GameServerError error) => onError(GetErrorStatusFromResponse(error.Message, Data.JoinRoomErrorStatus.UnknownError));
    }

    /// <param name="onSuccess">gets the id of the room</param>
    public void QuickPlay(Data.Preferences preferences, Action<string> onSuccess, Action<Data.QuickPlayErrorStatus> onError)
    {
        LobbyRestAPI.QuickPlay(preferences, Reading(FirstText, use: onSuccess, onSuccess: static _ => { }, Refused), Refused);

        void Refused(GameServerError error) => onError(GetErrorStatusFromResponse(error.Message, Data.QuickPlayErrorStatus.UnknownError));
    }

    /// <summary>The reason in the message of a refusal.</summary>
    public static T GetErrorStatusFromResponse<T>(string response, T defaultStatus) where T : struct, Enum => Refusal.StatusIn(response, defaultStatus);

    public void RefreshPlayerStats()
    {
        PlayerStatsDownloaded = false;
        GetCurrentPlayerStats();
    }

    public void GetCurrentPlayerStats() => LobbyRestAPI.GetPlayerStats(Me.PlayerStats.Id, reply =>
    {
        Data.PlayerStats own = Data.PlayerStats.FromJson(reply);
        if (own.Id != Me.PlayerStats.Id) return;   // he has signed in to another account since
        own.Name = Me.PlayerStats.Name;
        Me.PlayerStats = own;
        Me.IsLoaded = PlayerStatsDownloaded = true;
        AchievementManager.CheckMultiplayerAchievements();
        CurrentPlayerStatsLoaded?.Invoke();
    });

    /// <summary>Who the accounts of a ranking belong to.</summary>
    public static void GetPlayersDataForRanking(int[] rankingIds, Action<UserSearchResult[]> onSuccess, Action<WebError> onError) =>
        new SearchByIdEndpoint(rankingIds, Extras.None, -1, -1).Execute((page, error) =>
        {
            if (error != null) onError(error);
            else onSuccess(page is { TotalElement: > 0 } ? page.Elements : []);
        });

    /// <summary>Who asked waits for an outcome: a reply that cannot be read counts as a failed request.</summary>
    static Action<string> Reading<T>(Func<string, T> read, Action<T> use, Action<string> onSuccess, Action<GameServerError> onError) => reply =>
    {
        T value;
        try
        {
            value = read(reply);
        }
        catch (Exception error) when (error is XmlException or InvalidOperationException)
        {
            Log.Error($"A reply of the game server cannot be read: {error.Message}");
            onError(new(GameServerErrorKind.Failed, error.Message));
            return;
        }
        use(value);
        onSuccess(reply);
    };

    static string FirstText(string reply) => GameSerializer.GetInnerTextFromXmlDocument(reply);
    static T Record<T>(string reply) where T : class => GameSerializer.DeserializeObject<T>(reply) ?? throw new XmlException("The record is empty");
}
