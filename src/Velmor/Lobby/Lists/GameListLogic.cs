using System.Xml;
using Newtonsoft.Json;

namespace Velmor.Multiplayer;

/// <summary>The three lists of games: rooms to join, own games over days, and games to watch.</summary>
public sealed class GameListLogic
{
    /// <summary>A page that brings fewer is the last one.</summary>
    const int FewestNew = 3;

    /// <summary>Also those that are not listed: pages bring them again and again.</summary>
    readonly HashSet<string> roomsSeen = [];
    int refreshes;

    public OrderedDictionary<string, Data.LobbyRoom> SynchronousGames { get; } = [];
    public OrderedDictionary<string, Data.LobbyRoom> AsynchronousGames { get; } = [];
    public Data.AsynchronousGame[] AsynchronousGamesInProgress { get; private set; } = [];
    public OrderedDictionary<string, Data.GameToSpectate> GamesToSpectate { get; } = [];

    public bool roomListLoaded, gamesToSpectateLoaded, gamesInProgressLoaded;

    public event Action<Data.LobbyRoom>? RoomFound, RoomRefreshed;
    public event Action<Data.GameToSpectate>? GameToSpectateFound;
    /// <summary>Tells whether there may be more.</summary>
    public event Action<bool>? RoomListLoaded, GamesToSpectateLoaded;
    public event Action? GamesInProgressLoaded, GamesToSpectateRenewed;

    public bool RoomsListsRefreshed() => roomListLoaded && gamesInProgressLoaded;
    public IEnumerable<Data.LobbyRoom> RoomsToJoin => SynchronousGames.Values.Concat(AsynchronousGames.Values);
    public int AmountOfGamesToJoin() => SynchronousGames.Count + AsynchronousGames.Count;
    /// <summary>Own games in which the player has to do something.</summary>
    public int WaitingTurns => AsynchronousGamesInProgress.Count(static game => game.IsPlayerTurn);

    public void RefreshRoomList()
    {
        roomListLoaded = gamesToSpectateLoaded = gamesInProgressLoaded = false;
        Clear();
        if (PlayerInfo.me.CurrentLobbyRoom is { } own) AddRoom(own);
        GetRoomList();
        GetGamesToSpectate();
        GetGamesInProgress(PlayerInfo.me.PlayerStats.Id);
    }

    /// <summary>Answers can get lost, and a room that is missing here is found by nobody.</summary>
    public void AskForMissing()
    {
        if (!roomListLoaded) GetRoomList();
        if (!gamesInProgressLoaded) GetGamesInProgress(PlayerInfo.me.PlayerStats.Id);
    }

    public void Clear()
    {
        refreshes++;
        SynchronousGames.Clear();
        AsynchronousGames.Clear();
        GamesToSpectate.Clear();
        AsynchronousGamesInProgress = [];
        roomsSeen.Clear();
    }

    public void AddRoom(Data.LobbyRoom room) => AddRoomToList(room.IsAsynchronous ? AsynchronousGames : SynchronousGames, room);

    public void AddRoomToList(OrderedDictionary<string, Data.LobbyRoom> list, Data.LobbyRoom room)
    {
        // Whoever has a seat there finds the way back in the list.
        bool isOwn = room.RoomId == PlayerInfo.me.CurrentLobbyRoom?.RoomId;
        if (!isOwn && (room.IsPrivate || room.ChoosingMats)) return;
        bool isKnown = list.ContainsKey(room.RoomId);
        list[room.RoomId] = room;
        (isKnown ? RoomFound : RoomRefreshed)?.Invoke(room);
    }

    public void RemoveRoom(string id)
    {
        roomsSeen.Add(id);   // a page that was asked for before may still bring it
        if (!SynchronousGames.Remove(id) && !AsynchronousGames.Remove(id)) GamesToSpectate.Remove(id);
    }

    public void RefreshRoom(string roomId) => LobbyRestAPI.RefreshRoom(roomId, reply => AddRoom(DeserializeLobbyRoom(reply)));
    public static Data.LobbyRoom DeserializeLobbyRoom(string room) =>
        GameSerializer.DeserializeObject<Data.LobbyRoom>(room) ?? throw new XmlException("The room is empty");

    public void GetRoomList() => LobbyRestAPI.GetOpenedRooms(OfThisRefresh(reply =>
    {
        if (Read(reply, GameSerializer.DeserializeObject<List<Data.LobbyRoom>>) is not { } page) return;
        int found = 0;
        foreach (Data.LobbyRoom room in page)
        {
            if (SynchronousGames.ContainsKey(room.RoomId) || AsynchronousGames.ContainsKey(room.RoomId) || !roomsSeen.Add(room.RoomId)) continue;
            AddRoom(room);
            found++;
        }
        roomListLoaded = found < FewestNew;
        RoomListLoaded?.Invoke(!roomListLoaded);
    }));

    public void GetGamesToSpectate() => LobbyRestAPI.GetGamesToSpectate(OfThisRefresh(reply =>
    {
        if (Read(reply, GameSerializer.DeserializeObject<List<Data.GameToSpectate>>) is not { } page) return;
        int found = 0;
        foreach (Data.GameToSpectate game in page)
        {
            if (!GamesToSpectate.TryAdd(game.Id, game)) continue;
            GameToSpectateFound?.Invoke(game);
            found++;
        }
        gamesToSpectateLoaded = found < FewestNew;
        GamesToSpectateLoaded?.Invoke(!gamesToSpectateLoaded);
    }));

    /// <summary>What has ended goes, what has begun comes.</summary>
    public void RenewGamesToSpectate() => LobbyRestAPI.GetGamesToSpectate(reply =>
    {
        if (Read(reply, GameSerializer.DeserializeObject<List<Data.GameToSpectate>>) is not { } running) return;
        GamesToSpectate.Clear();
        foreach (Data.GameToSpectate game in running) GamesToSpectate.TryAdd(game.Id, game);
        GamesToSpectateRenewed?.Invoke();
    });

    public void GetGamesInProgress(Guid playerId) => LobbyRestAPI.GetGamesInProgress(playerId, reply =>
    {
        if (Read(reply, GameSerializer.JsonObjectDeserializer<List<Data.AsynchronousGame>>) is not { } games) return;
        AsynchronousGamesInProgress = [.. games.OrderByDescending(static game => game.IsPlayerTurn)];
        gamesInProgressLoaded = true;
        GamesInProgressLoaded?.Invoke();
    });

    /// <summary>A page that was asked for before the lists began anew may bring what has gone since.</summary>
    Action<string> OfThisRefresh(Action<string> read)
    {
        int askedIn = refreshes;
        return reply =>
        {
            if (askedIn == refreshes) read(reply);
        };
    }

    /// <summary>None for a damaged reply: the lists stay as they are.</summary>
    static T? Read<T>(string reply, Func<string, T?> read) where T : class
    {
        try
        {
            return read(reply);
        }
        catch (Exception error) when (error is XmlException or InvalidOperationException or JsonException)
        {
            Log.Warning($"A list of games cannot be read: {error.Message}");
            return null;
        }
    }
}
