/*
 * Plays the lobby server from lists in memory. Creating an instance signs in the first made-up
 * person and sets HttpCall.Carrier, both of them static, so the newest instance receives the
 * calls. Carry records a call, then leaves it open, gives a prepared answer or lets AnswerTo build
 * one from the lists. The lists are read anew at each call, so a test can change them between
 * calls. Evening fills them with a handful of entries, and Crowd adds hundreds to those.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;
using Velmor.Multiplayer.Data;

namespace Velmor;

/// <summary>Answers the calls of the lobby without a server: for looking at its screens, and for tests.</summary>
public sealed class MadeUpLobby
{
    /// <summary>
    /// Without IncludeFields the serializer would leave out public fields and write properties
    /// only.
    /// </summary>
    static readonly JsonSerializerOptions json = new() { IncludeFields = true };
    /// <summary>
    /// Person takes names by position and starts over after the fifteenth. Evening's friends and
    /// the admin in Joined are chosen by number, so a changed order changes who they are.
    /// </summary>
    static readonly string[] names =
        [
            "Aleksandra", "Bartłomiej Wiśniewski", "corvin_77", "Dunja", "Ελένη Παπαδοπούλου", "Fiona M.", "Günther", "Hana Dvořáková",
            "Ilse", "Jean-Baptiste Desrosiers", "Владимир К.", "Łucja", "Minh Khai", "Noor", "Oskar the Patient",
        ];

    /// <summary>
    /// Also the place where StatsOf looks people up by their id.
    /// </summary>
    public List<PlayerInfo> Players { get; } = [];
    public List<PlayerInfo> Friends { get; } = [];
    /// <summary>Who asks to become a friend, and who was asked.</summary>
    public List<PlayerInfo> Requests { get; } = [];
    public List<LobbyRoom> Rooms { get; } = [];
    public List<AsynchronousGame> OwnGames { get; } = [];
    public List<GameToSpectate> GamesToWatch { get; } = [];
    /// <summary>Status and body for calls whose address contains the key; these come first.</summary>
    public Dictionary<string, (int Status, string Body)> Answers { get; } = [];
    /// <summary>Verb, address and body of all calls.</summary>
    public List<string> Calls { get; } = [];
    /// <summary>Calls whose address contains it are never answered.</summary>
    public string? Silent { get; set; }

    /// <summary>Signs somebody in and takes the place of the network.</summary>
    public MadeUpLobby()
    {
        // Number 0 is also the first of Evening's players, with the same id, so the signed-in
        // person appears in the player list.
        PlayerInfo.me = Person(0, PlayerStatus.InLobby);
        HttpCall.Carrier = Carry;
    }

    /// <summary>An evening with people and games that could really be there.</summary>
    public static MadeUpLobby Evening()
    {
        var lobby = new MadeUpLobby();
        for (int i = 0; i < names.Length; i++) lobby.Players.Add(Person(i, PlayerStatus.InLobby));
        (int Who, PlayerStatus Status)[] friends =
        [
            (3, PlayerStatus.InRoom), (4, PlayerStatus.InLobby), (6, PlayerStatus.InGame),
            (9, PlayerStatus.Offline), (11, PlayerStatus.InGame), (14, PlayerStatus.Offline),
        ];
        // Person makes a new object, so a friend has the same id and name as the player of that
        // number, but a status of his own.
        foreach ((int who, PlayerStatus status) in friends)
            lobby.Friends.Add(Person(who, status));
        // Joined finds a room by its RoomId, so the ids must differ. "r1" must exist, as it is the
        // answer to a quick play.
        lobby.Rooms.AddRange(
        [
            new("Game Dunja", 5, 45, false, 0, 0, true, false, false, false, false) { RoomId = "r1", Players = 4 },
            new("Evening round for all who have time", 7, 60, false, 0, 0, true, false, false, true, true) { RoomId = "r2", Players = 3 },
            new("Partie classée – niveau débutant", 3, 30, true, 1150, 1250, true, false, false, false, true) { RoomId = "r3", Players = 1 },
            new("Παρέα της Πέμπτης", 6, 90, false, 0, 0, false, false, false, true, false) { RoomId = "r4", Players = 2 },
            new("Kolejka po pracy", 2, 45, false, 0, 0, true, false, false, false, true) { RoomId = "r5", Players = 1 },
            new("Game Oskar 23.12.2026", 4, 45, true, 1100, 1300, true, false, false, false, true) { RoomId = "r6", Players = 2 },
            new("Two days a move", 6, 2 * 1440, false, 0, 0, true, true, false, true, false) { RoomId = "r7", Players = 3 },
            new("Vier Hände, ein Brett", 4, 12 * 60, false, 0, 0, false, true, false, false, true) { RoomId = "r8", Players = 1 },
            new("Học chơi cùng nhau", 5, 1440, false, 0, 0, true, true, false, false, true) { RoomId = "r9", Players = 2 },
        ]);
        // The ids are out of order on purpose of variety, and IsPlayerTurn is set just for the
        // game whose current faction is the player's own.
        lobby.OwnGames.AddRange(
        [
            new()
            {
                GameId = "o2", Name = "Langsam, aber stetig",
                PlayerFaction = 6, CurrentFaction = 3, Players = 4, PlayerClock = 17 * 3600, IsRanked = true,
            },
            new()
            {
                GameId = "o1", Name = "Bartek's long winter",
                PlayerFaction = 2, CurrentFaction = 2, Players = 5, PlayerClock = 2 * 86400, IsPlayerTurn = true,
            },
            new()
            {
                GameId = "o3", Name = "Вечерняя партия",
                PlayerFaction = 4, CurrentFaction = 5, Players = 7, PlayerClock = 5 * 86400, Drovenfall = true,
            },
        ]);
        (string Name, int Players, int Minutes, int Turn, bool Ranked)[] running =
        [
            ("Finale du tournoi d’hiver", 5, 57, 13, true), ("Game Łucja", 4, 20, 5, false),
            ("Günther lernt es auch noch", 2, 6, 1, false), ("Ночь длинных плугов", 7, 70, 18, false),
        ];
        // The name serves as the id too, so these names must differ from one another.
        foreach ((string name, int players, int minutes, int turn, bool ranked) in running)
            lobby.GamesToWatch.Add(new() { Id = name, Name = name, PlayersAmount = $"{players}", Turn = $"{turn}", Ranked = ranked, StartTime = Ago(minutes) });
        return lobby;
    }

    /// <summary>
    /// The start time travels as an OLE Automation date, a number of days: 6 minutes ago is about
    /// 0.0042 less than now. The invariant culture keeps the decimal point whatever the language of
    /// the system.
    /// </summary>
    static string Ago(int minutes) => Clock.UtcNow.AddMinutes(-minutes).ToOADate().ToString(CultureInfo.InvariantCulture);

    /// <summary>Hundreds of each.</summary>
    public static MadeUpLobby Crowd()
    {
        // The numbers below continue where Evening stops, so that ids do not clash.
        MadeUpLobby lobby = Evening();
        // Starts after the fifteen named players and brings the list to 500.
        for (int i = names.Length; i < 500; i++) lobby.Players.Add(Person(i, PlayerStatus.InLobby));
        // Numbers from 15 on miss Evening's friends, and the remainder by 4 runs through the
        // statuses 0 to 3.
        for (int i = 15; i < 300; i++) lobby.Friends.Add(Person(i, (PlayerStatus)(i % 4)));
        // Room ids go on from "r10", after Evening's nine. Remainders by different numbers mix the
        // flags, and the number of players runs from 1 to 6.
        for (int i = 10; i < 200; i++)
        {
            string name = $"Game {names[i % names.Length]} {i}";
            lobby.Rooms.Add(new(name, 7, 45, false, 0, 0, true, i % 2 == 0, false, i % 3 == 0, i % 4 == 0) { RoomId = $"r{i}", Players = 1 + i % 6 });
        }
        // Own games go on from "o4". The faction whose turn it is follows the player's, wrapping
        // round at 7: for game 6 they are 6 and 0.
        for (int i = 4; i < 150; i++)
        {
            lobby.OwnGames.Add(new()
            {
                GameId = $"o{i}", Name = $"Game {i}", PlayerFaction = i % 7, CurrentFaction = (i + 1) % 7, Players = 7,
                PlayerClock = i * 3600, IsPlayerTurn = i % 3 == 0,
            });
            lobby.GamesToWatch.Add(new() { Id = $"w{i}", Name = $"Game {i}", PlayersAmount = "7", Turn = $"{i}", StartTime = Ago(i) });
        }
        // Numbers from 300 on are not yet friends but are in the player list. Of the forty
        // requests, every third was sent, beginning with the first, which makes 14 sent and 26
        // received.
        for (int i = 300; i < 340; i++) lobby.Requests.Add(Asking(i, i % 3 == 0 ? RelationshipType.InvitationSent : RelationshipType.InvitationReceived));
        return lobby;
    }

    static PlayerInfo Asking(int number, RelationshipType type)
    {
        PlayerInfo player = Person(number, PlayerStatus.Offline);
        player.RelationshipType = type;
        return player;
    }

    /// <summary>
    /// Everything follows from the number, so the same number gives an equal person each time. ELO
    /// lies between 1200 and 1499: number 20 gives 340 % 300 = 40, so 1240. Karma lies between -39
    /// and 70: number 5 gives 115 % 110 = 5, so 65. Number 15 is the first to reuse a name, with
    /// the number behind it.
    /// </summary>
    public static PlayerInfo Person(int number, PlayerStatus status) => new()
    {
        PlayerStatus = status, RoomId = $"game{number}",
        PlayerStats = new()
        {
            Id = new Guid(number + 1, 0, 0, new byte[8]),
            Name = number < names.Length ? names[number] : $"{names[number % names.Length]} {number}",
            ELO = 1200 + number * 17 % 300,
            Karma = 70 - number * 23 % 110,
        },
    };

    /// <summary>
    /// Answers before it returns, so a caller has its result at once, unless the call is a silent
    /// one.
    /// </summary>
    void Carry(HttpCall call)
    {
        // Recorded before anything else, so that calls left without an answer are listed too.
        // TrimEnd takes away the space that an empty body would leave.
        Calls.Add($"{call.Verb} {call.Address} {Encoding.UTF8.GetString(call.Body ?? [])}".TrimEnd());
        // Leaves the call hanging, for screens that wait.
        if (Silent is { } silent && call.Address.Contains(silent, StringComparison.Ordinal)) return;
        // A prepared answer goes before the built one and is the way to get a status other than
        // 200.
        string? own = Answers.Keys.FirstOrDefault(key => call.Address.Contains(key, StringComparison.Ordinal));
        (int status, string body) = own != null ? Answers[own] : (200, AnswerTo(call));
        call.Answer(status, Encoding.UTF8.GetBytes(body));
    }

    string AnswerTo(HttpCall call)
    {
        string path = call.Address;
        // Tried from top to bottom, so the first part found in the address decides. An address
        // that matches nothing gets status 200 with an empty body. Joining or creating a room
        // needs a body, as the room is read from it.
        return path switch
        {
            _ when Has("Lobby/JoinLobby") || Has("LeaveRoomAndJoinLobby") => "<string>lobby</string>",
            _ when Has("Lobby/JoinRoom") || Has("CreateAndJoinRoom") => GameSerializer.Serialize(Joined(Encoding.UTF8.GetString(call.Body!))),
            _ when Has("Lobby/QuickPlay") => "<string>r1</string>",
            _ when Has("Lobby/Stats") => PlayerStats.ToJson(StatsOf(path)),
            _ when Has("Lobby/RoomList") => GameSerializer.Serialize(Rooms),
            _ when Has("Lobby/GameList") => GameSerializer.Serialize(GamesToWatch),
            _ when Has("Lobby/CurrentGames") => JsonSerializer.Serialize(OwnGames, json),
            _ when Has("Lobby/PlayerList") => GameSerializer.Serialize(Players),
            _ when Has("FriendsData") => GameSerializer.Serialize(Friends),
            _ when Has("Relationships") => GameSerializer.Serialize(Requests),
            _ when Has("AmountOfConnectedPlayers") => "214",
            _ when Has("AmountOfOngoingGames") => "38",
            _ when Has("Buddy/GetBuddies") =>
                JsonSerializer.Serialize(new { Result = 0, Buddies = Friends.Select(static friend => new { friend.PlayerStats.Id, friend.PlayerStats.Name }) }),
            _ when Has("Velmor/Update") => "<Messages></Messages>",
            _ => "",
        };

        // Upper and lower case count here.
        bool Has(string part) => path.Contains(part, StringComparison.Ordinal);
    }

    LobbyGame Joined(string body)
    {
        // The brackets make sure that the whole id matches: "r1" is not found in ">r10<". A body
        // without a known id, as when a room is being created, gets a new room.
        LobbyRoom room = Rooms.Find(other => body.Contains($">{other.RoomId}<", StringComparison.Ordinal))
            ?? new LobbyRoom("Game Aleksandra", 5, 45, false, 0, 0, true, false, false, false, false) { RoomId = "new" };
        // Players has to agree with PlayersList, which holds the admin and, in slot 1, the
        // signed-in person.
        return new()
        {
            RoomId = room.RoomId, Name = room.Name, AdminId = Person(3, default).PlayerStats.Id, MaxPlayers = room.MaxPlayers, Players = 2,
            PlayerClockTime = room.PlayerClockTime, IsAsynchronous = room.IsAsynchronous, IsPrivate = room.IsPrivate,
            PlayersList = [Person(3, PlayerStatus.InRoom), new() { PlayerStats = PlayerInfo.me.PlayerStats, Slot = 1 }],
        };
    }

    PlayerStats StatsOf(string path)
    {
        // Somebody who is not in Players, such as an unknown id, gets the statistics of the
        // signed-in person.
        PlayerInfo? player = Players.Find(player => path.Contains($"{player.PlayerStats.Id}", StringComparison.Ordinal));
        PlayerStats known = (player ?? PlayerInfo.me).PlayerStats;
        // A new object, so that the made-up rank and the lists of one entry do not end up in the
        // shared person.
        return new() { Id = known.Id, Name = known.Name, ELO = known.ELO, Karma = known.Karma, RankingPosition = 27, ELOList = [known.ELO], GamesList = [0] };
    }
}
