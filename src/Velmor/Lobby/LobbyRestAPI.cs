/*
 * Turns each lobby, room, friend and game request into a path plus a body or query and hands it to
 * RequestController, which gets the caller's callbacks unchanged. Post sends a message made by
 * GenerateStringFromMessage, PostJson and PutJson send a bare JSON value, and Get and Delete carry
 * their arguments in the query. Free text in a query has to pass through Escaped first. Replies
 * reach onSuccess as raw text: LobbyLogic, for one, parses them and updates PlayerInfo.me. The
 * service prefixes come from MultiplayerController through the static using.
 */
using System.Text.Json;
using static Velmor.Multiplayer.MultiplayerController;

namespace Velmor.Multiplayer;

/// <summary>The calls about lobby, rooms and friends. It keeps nothing; what a reply means is up to who asked.</summary>
public static class LobbyRestAPI
{
    /// <summary>The most records of one page of a list.</summary>
    const string PageSize = "15";

    /// <summary>
    /// A request without arguments still posts an empty Data message as its body. LobbyLogic reads
    /// the reply as the id of the place in the lobby and stores it as the player's RoomId.
    /// </summary>
    public static void JoinLobby(Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(LOBBY_SERVICE + "JoinLobby", new Data.Data(), onSuccess, onError);

    /// <summary>
    /// LobbyLogic expects a LobbyGame record in the reply and compares its AdminId with the
    /// player's own id to tell whether he is the host.
    /// </summary>
    public static void JoinRoom(string roomId, Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(LOBBY_SERVICE + "JoinRoom", new Data.Data(roomId), onSuccess, onError);

    public static void LeaveRoom(Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(LOBBY_SERVICE + "LeaveRoom", new Data.Data(), onSuccess, onError);

    /// <summary>
    /// Both steps travel in one request, so the caller gets one outcome for the pair and need not
    /// chain LeaveRoom and JoinLobby.
    /// </summary>
    public static void LeaveRoomAndJoinLobby(Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(LOBBY_SERVICE + "LeaveRoomAndJoinLobby", new Data.Data(), onSuccess, onError);

    public static void CreateAndJoinRoom(Data.LobbyRoom roomData, Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(LOBBY_SERVICE + "CreateAndJoinRoom", roomData, onSuccess, onError);

    /// <summary>
    /// The reply is the text from which LobbyLogic.QuickPlay takes the room id; it does not enter
    /// the room by itself.
    /// </summary>
    public static void QuickPlay(Data.Preferences preferences, Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(LOBBY_SERVICE + "QuickPlay", preferences, onSuccess, onError);

    /// <summary>
    /// The room is not a parameter: PlayerInfo.me.RoomId is read at the moment of the call, so it
    /// must already hold the room that is meant. It goes out as a JSON string, quotes included.
    /// </summary>
    public static void CheckForLeavers(Action<string> onSuccess, Action<GameServerError> onError) =>
        PostJson(LOBBY_SERVICE + "CheckForLeavers", PlayerInfo.me.RoomId, onSuccess, onError);

    /// <summary>
    /// There is no onError here, so RequestController gets null for it and the caller learns only
    /// of success. A Guid is written as hex digits and hyphens and needs no escaping. The answer
    /// can come after a change of account, which is why LobbyLogic compares the ids before using
    /// it.
    /// </summary>
    public static void GetPlayerStats(Guid playerId, Action<string> onSuccess) => Get($"{LOBBY_SERVICE}Stats?playerId={playerId}", onSuccess);
    public static void RefreshRoom(string roomId, Action<string> onSuccess) => Get($"{LOBBY_SERVICE}Room?roomId={Escaped(roomId)}", onSuccess);
    public static void GetOpenedRooms(Action<string> onSuccess) => Get($"{LOBBY_SERVICE}RoomList?amount={PageSize}", onSuccess);
    public static void GetGamesToSpectate(Action<string> onSuccess) => Get($"{LOBBY_SERVICE}GameList?amount={PageSize}", onSuccess);

    /// <summary>The menu says with it that the player is not at his board, unless the server has yet to take his last steps there.</summary>
    public static void GetGamesInProgress(Guid playerId, Action<string> onSuccess)
    {
        // Either condition alone is enough to keep the marker out. With both false the query ends
        // in "&elsewhere=true"; with one true it stops after the player id. The state is read when
        // the request is made, not when the answer comes.
        bool mayBeAtBoard = MultiplayerController.Instance.IsVisiting || RequestController.IsSendingLastSteps;
        Get($"{LOBBY_SERVICE}CurrentGames?playerId={playerId}{(mayBeAtBoard ? "" : "&elsewhere=true")}", onSuccess);
    }

    public static void GetPlayersInLobby(Action<string> onSuccess, Action<GameServerError> onError) =>
        Get($"{LOBBY_SERVICE}PlayerList?amount={PageSize}", onSuccess, onError);

    public static void UpdateReadyState(Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(ROOM_SERVICE + "SetReady", new Data.Data(), onSuccess, onError);

    public static void StartSelectingMats(Data.StartingOrder data, Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(ROOM_SERVICE + "StartSelectingMats", data, onSuccess, onError);

    public static void MatsSelected(Data.MatAndFactionChoosen data, Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(ROOM_SERVICE + "MatsSelected", data, onSuccess, onError);

    public static void StartGame(Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(ROOM_SERVICE + "StartGame", new Data.Data(), onSuccess, onError);

    /// <summary>
    /// ForAll swaps the bot's name before sending, so the name the caller put into data does not
    /// reach the server.
    /// </summary>
    public static void AddBot(Data.Bot data, Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(ROOM_SERVICE + "Bot", ForAll(data), onSuccess, onError);

    /// <summary>
    /// Calls RequestController directly because PutJson would send JSON, while a bot travels in the
    /// same message format as in AddBot. Path and body match AddBot; only the verb tells adding
    /// from changing.
    /// </summary>
    public static void UpdateBot(Data.Bot data, Action<string> onSuccess, Action<GameServerError> onError) =>
        RequestController.RequestPutCall(ROOM_SERVICE + "Bot", RequestController.GenerateStringFromMessage(ForAll(data)), asJson: false, onSuccess, onError);

    /// <summary>
    /// Delete passes no body, so room and slot in the query are what names the bot; difficulty and
    /// name are not sent.
    /// </summary>
    public static void RemoveBot(Data.Bot data, Action<string> onSuccess, Action<GameServerError> onError) =>
        Delete($"{ROOM_SERVICE}Bot?roomId={Escaped(data.RoomId)}&slot={data.Slot}", onSuccess, onError);

    public static void RemovePlayer(Guid playerId, Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(ROOM_SERVICE + "RemovePlayer", new Data.RemovePlayer { Id = playerId }, onSuccess, onError);

    /// <summary>
    /// The error callback may be left out; a failed invitation is then not reported to the caller.
    /// </summary>
    public static void InvitePlayer(Guid playerId, Action<string> onSuccess, Action<GameServerError>? onError = null) =>
        Post(ROOM_SERVICE + "InvitePlayer", new Data.InviteSend { FriendId = playerId }, onSuccess, onError);

    public static void Reconnect(Data.ReconnectData data, Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(GAME_SERVICE + "Reconnect", data, onSuccess, onError);

    /// <summary>
    /// Shares its path with Reconnect: POST takes the player back into the game, DELETE gives up
    /// that possibility.
    /// </summary>
    public static void AbandonGame(string gameId, Action<string> onSuccess, Action<GameServerError> onError) =>
        Delete($"{GAME_SERVICE}Reconnect?gameId={Escaped(gameId)}", onSuccess, onError);

    public static void SpectateGame(Data.SpectateGame data, Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(GAME_SERVICE + "Spectate", data, onSuccess, onError);

    /// <summary>Only games over days can be given up from the lobby.</summary>
    public static void ForfeitGame(string gameId, bool ranked, Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(VELMOR_SERVICE + "ForfeitGame", new Data.Game(gameId, ranked, asynchronous: true), onSuccess, onError);

    /// <summary>
    /// onError may be null but has no default, so the caller has to state that he does not want to
    /// hear of failures.
    /// </summary>
    public static void GetAmountOfConnectedPlayers(Action<string> onSuccess, Action<GameServerError>? onError) =>
        Get(VELMOR_SERVICE + "AmountOfConnectedPlayers", onSuccess, onError);

    public static void GetAmountOfOngoingGames(Action<string> onSuccess, Action<GameServerError>? onError) =>
        Get(VELMOR_SERVICE + "AmountOfOngoingGames", onSuccess, onError);

    /// <param name="friendsIds">a JSON array</param>
    public static void GetFriendsData(string friendsIds, Action<string> onSuccess) =>
        Get($"{FRIENDS_SERVICE}FriendsData?friendsIds={Escaped(friendsIds)}", onSuccess);

    /// <summary>
    /// Makes the JSON array the other overload expects, which then escapes its brackets and quotes
    /// for the query. An empty list becomes "[]" and is still requested.
    /// </summary>
    public static void GetFriendsData(List<Guid> friendsIds, Action<string> onSuccess) => GetFriendsData(JsonSerializer.Serialize(friendsIds), onSuccess);

    public static void FriendSetAsDisplayed(Guid playerId, Action<string> onSuccess, Action<GameServerError> onError) =>
        PutJson(RELATIONSHIP_SERVICE + "InvitationStatus", playerId, onSuccess, onError);

    public static void FriendAcceptInvitation(Guid playerId, Action<string> onSuccess, Action<GameServerError> onError) =>
        PutJson(RELATIONSHIP_SERVICE + "Invitation", playerId, onSuccess, onError);

    /// <summary>
    /// Deletes the relationship with that player in whatever state it is. Declining and cancelling
    /// an invitation come down to this same request, so a change here changes all three.
    /// </summary>
    public static void FriendRemove(Guid playerId, Action<string> onSuccess, Action<GameServerError> onError) =>
        Delete($"{RELATIONSHIP_SERVICE}Relationship?playerId={playerId}", onSuccess, onError);

    public static void FriendDeclineInvitation(Guid playerId, Action<string> onSuccess, Action<GameServerError> onError) =>
        FriendRemove(playerId, onSuccess, onError);

    public static void FriendCancelInvitation(Guid playerId, Action<string> onSuccess, Action<GameServerError> onError) =>
        FriendRemove(playerId, onSuccess, onError);

    /// <summary>
    /// The name goes into the body as a JSON string, so characters such as &amp; or a space need no
    /// escaping for a path.
    /// </summary>
    public static void FriendInvitationByName(string playerName, Action<string> onSuccess, Action<GameServerError> onError) =>
        PostJson(RELATIONSHIP_SERVICE + "InvitationByName", playerName, onSuccess, onError);

    /// <summary>
    /// Takes a number, not the Guid of the other friend calls; 42 is sent as the bare JSON value
    /// 42.
    /// </summary>
    public static void FriendInvitationById(int playerId, Action<string> onSuccess, Action<GameServerError> onError) =>
        PostJson(RELATIONSHIP_SERVICE + "InvitationById", playerId, onSuccess, onError);

    public static void GetRelationships(Action<string> onSuccess) => Get(RELATIONSHIP_SERVICE + "Relationships", onSuccess);

    /// <summary>For trying the server under load.</summary>
    public static void StartTestingMode(Action<string> onSuccess, Action<GameServerError> onError) =>
        Post(STRESS_TEST_SERVICE + "QuickPlay", new Data.Data(), onSuccess, onError);

    /// <summary>
    /// Builds a copy so that the caller's bot keeps its own name, while the one sent is derived
    /// from slot and difficulty. Only these four members are carried over: a member added to
    /// Data.Bot is lost on the way unless it is copied here too.
    /// </summary>
    static Data.Bot ForAll(Data.Bot bot) => new()
    {
        RoomId = bot.RoomId,
        Slot = bot.Slot,
        Difficulty = bot.Difficulty,
        Name = PlayerNames.SharedBot(bot.Slot, bot.Difficulty),
    };

    static void Get(string path, Action<string> onSuccess, Action<GameServerError>? onError = null) =>
        RequestController.RequestGetCall(path, onSuccess, onError);

    /// <summary>
    /// The flag asJson has to agree with how the body was written: false for
    /// GenerateStringFromMessage, true for JsonSerializer.
    /// </summary>
    static void Post<T>(string path, T body, Action<string> onSuccess, Action<GameServerError>? onError) =>
        RequestController.RequestPostCall(path, RequestController.GenerateStringFromMessage(body), asJson: false, onSuccess, onError);

    static void PostJson<T>(string path, T value, Action<string> onSuccess, Action<GameServerError> onError) =>
        RequestController.RequestPostCall(path, JsonSerializer.Serialize(value), asJson: true, onSuccess, onError);

    static void PutJson<T>(string path, T value, Action<string> onSuccess, Action<GameServerError> onError) =>
        RequestController.RequestPutCall(path, JsonSerializer.Serialize(value), asJson: true, onSuccess, onError);

    static void Delete(string path, Action<string> onSuccess, Action<GameServerError> onError) => RequestController.RequestDeleteCall(path, onSuccess, onError);

    /// <summary>
    /// Keeps text from breaking up the query: "a b&amp;c" becomes "a%20b%26c". Null throws, so ids
    /// passed to the callers must be set.
    /// </summary>
    static string Escaped(string text) => Uri.EscapeDataString(text);
}
