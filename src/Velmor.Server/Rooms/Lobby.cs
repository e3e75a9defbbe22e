using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Message = Velmor.Multiplayer.Messages.Message;

namespace Velmor.Server;

/// <summary>The rooms, and everybody who is in one or looks for one. All of them are told what changes.</summary>
sealed class Lobby(ServerCore server, PlayerRecords records)
{
    /// <summary>Marks the news that somebody has to leave his room.</summary>
    const string SentAway = "sent away";
    /// <summary>A phone does not poll while its game is paused, and comes back to its room after 90 seconds.</summary>
    static readonly TimeSpan longestSilence = TimeSpan.FromSeconds(120);

    readonly OrderedDictionary<string, Room> rooms = [];

    public IEnumerable<Session> Visitors => server.Sessions.All.Where(player => player is { IsSignedIn: true, Place: Place.Lobby or Place.Room });
    public IEnumerable<Room> Rooms => rooms.Values;

    DateTimeOffset Now => server.Clock.GetUtcNow();

    public Room? Find(string id) => rooms.GetValueOrDefault(id);
    public Room? RoomOf(Session player) => player.Place == Place.Room ? Find(player.RoomId) : null;

    /// <summary>He comes from outside, from a match or from a room.</summary>
    public void Enter(Session player)
    {
        server.Matches.Leave(player);
        TakeFromRoom(player);
        // Also if he was there before: whoever came while he signed in anew did not find him.
        MoveTo(player, Place.Lobby, "");
    }

    public void Leave(Session player)
    {
        TakeFromRoom(player);
        if (player.Place is not (Place.Lobby or Place.Room))
            return;
        // Only the lobby shows it, and his next sign-in clears what waits for him.
        if (player.UnreadDefeat is { } news)
            server.Matches.TellLater(player.Id, news);
        player.GoTo(Place.Nowhere);
        Tell(new PlayerInLobbyLeftMessage(player.Id));
    }

    public void Open(Room room)
    {
        server.Matches.Leave(room.Admin);
        TakeFromRoom(room.Admin);
        rooms.Add(room.Id, room);
        MoveTo(room.Admin, Place.Room, room.Id);
        Show(room);
    }

    public void Join(Session player, Room room)
    {
        server.Matches.Leave(player);
        TakeFromRoom(player);
        // First, because the members are shown where he is.
        player.GoTo(Place.Room, room.Id);
        room.Add(player, Describe);
        MoveTo(player, Place.Room, room.Id);
        Show(room);
    }

    /// <summary>His device closes the room when it reads this, and joins the lobby again.</summary>
    public void SendAway(Session player)
    {
        var room = RoomOf(player)!;
        room.Ban(player.Id);
        TakeFromRoom(player);
        if (room.Settings.IsPrivate)
            player.Send(new RoomClosedMessage(room.Id));
        MoveTo(player, Place.Lobby, "");
        player.Send(new PlayerInRoomLeftMessage(player.Id), SentAway);
    }

    public void Start(Room room)
    {
        room.CheckCanStart(Now);
        // While all of them still hear of the lobby: one may just be leaving the room, and stays there.
        foreach (var player in room.People)
            Tell(new PlayerInLobbyLeftMessage(player.Id), player);
        server.Matches.Start(room.ForList(), [.. room.Seats.Where(seat => !seat.IsFree).Select(seat => seat.ForMatch())]);
        Close(room);
    }

    public void DropSilent()
    {
        var silent = server.Sessions.All.Where(player => player.Place is Place.Lobby or Place.Room && Now - player.LastHeard >= longestSilence);
        foreach (var player in silent.ToList())
        {
            Leave(player);
            // His device is told so when it calls again.
            server.Sessions.Forget(player);
        }
    }

    /// <summary>The lists show the room as it is now.</summary>
    public void Show(Room room)
    {
        if (room.IsListed)
            Tell(new NewRoomMessage(GameSerializer.Serialize(room.ForList())), about: ListingOf(room));
    }

    /// <summary>Lists keep a room that begins to choose, unless they are told that it is closed. Who has a seat there needs the way back.</summary>
    public void Hide(Room room)
    {
        foreach (var player in Visitors)
            if (room.IsKnownTo(player.Id) && RoomOf(player) != room)
            {
                // Whoever was away reads his news one after the other, and could press a room that has long gone.
                player.Outbox.Withdraw(ListingOf(room));
                player.Send(new RoomClosedMessage(room.Id));
            }
    }

    static string ListingOf(Room room) => "listing " + room.Id;

    /// <param name="about">see <see cref="Outbox.Withdraw"/></param>
    public void Tell(Message message, Session? except = null, string? about = null)
    {
        var letter = new Letter(message);
        foreach (var player in Visitors)
            if (player != except)
                player.Send(letter, about);
    }

    /// <summary>The player as others see him.</summary>
    public PlayerInfo Describe(Session player)
    {
        var standing = records.StandingOf(player.Id);
        var room = RoomOf(player);
        var slot = room?.SlotOf(player.Id) ?? -1;
        return new PlayerInfo
        {
            PlayerStats = new PlayerStats
            {
                Id = player.Id,
                Name = player.Name,
                ELO = standing.Rating,
                Karma = standing.Karma,
                RankedGames = standing.RankedGames,
            },
            PlayerStatus = !player.IsSignedIn ? PlayerStatus.Offline : player.Place switch
            {
                Place.Lobby => PlayerStatus.InLobby,
                Place.Room => PlayerStatus.InRoom,
                Place.Match => PlayerStatus.InGame,
                _ => PlayerStatus.Offline,
            },
            RoomId = player.RoomId,
            Slot = slot,
            Faction = -1,
            PlayerMat = -1,
            IsAdmin = room?.Admin == player,
            IsReady = slot >= 0 && room!.Seats[slot] is { IsReady: true, IsSilent: false },
        };
    }

    /// <summary>What has not reached him of the room stays away from him: he would take it for news of the next one.</summary>
    void TakeFromRoom(Session player)
    {
        player.Outbox.Withdraw(SentAway);
        if (RoomOf(player) is not { } room)
            return;
        player.Outbox.Withdraw(room.Id);
        room.Remove(player, Now);
        if (!room.People.Any())
            Close(room);
        else
            Show(room);
    }

    void MoveTo(Session player, Place place, string roomId)
    {
        player.GoTo(place, roomId);
        Tell(new LobbyPlayerMessage(GameSerializer.Serialize(Describe(player))), player);
    }

    void Close(Room room)
    {
        rooms.Remove(room.Id);
        Hide(room);
    }
}
