using System.Globalization;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Message = Velmor.Multiplayer.Messages.Message;

namespace Velmor.Server;

/// <summary>The running matches, and all calls about them.</summary>
public sealed class MatchService(ServerCore server) : IService
{
    const int LongestReport = 4000;
    /// <summary>Documents with what somebody has yet to learn of a match that is over.</summary>
    const string Missed = "missed";
    /// <summary>As long as a turn.</summary>
    const int TicksAtOnce = 200;
    /// <summary>Devices in a match call every second or two.</summary>
    static readonly TimeSpan aMoment = TimeSpan.FromSeconds(10);

    readonly ServerCore server = server;
    /// <summary>A device reports each fault once.</summary>
    readonly RateLimit<string> reports = new(perSecond: 0.1, atOnce: 10, server.Clock);
    Dictionary<string, MatchHost>? matches;
    /// <summary>Those whose silent players and clocks have yet to be looked at in this second.</summary>
    Queue<MatchHost> due = [];

    /// <summary>Makes each match its own source of chance; tests make repeatable ones.</summary>
    internal Func<Random> NewChance { get; set; } = static () => new Random();

    Dictionary<string, MatchHost> Matches => matches ??= ReadAll();

    public int Count => Matches.Values.Count(match => !match.IsOver);

    public bool IsRunning(string matchId) => Find(matchId) is { IsOver: false };

    internal MatchHost? Find(string matchId) => Matches.GetValueOrDefault(matchId);

    public void Register(Routes routes)
    {
        routes.Player("GET", "Velmor/AmountOfOngoingGames", (_, _) => ServerReply.Plain(Count.ToString(CultureInfo.InvariantCulture)));
        routes.Player("POST", "Velmor/UpdateTime", (player, request) =>
            About((match, asker) => match.CheckClocks(asker, request.Value("late")))(player, request));
        routes.Player("POST", "Velmor/CheckForLeavers", About((match, _) => match.Tick()));
        routes.Player("POST", "Velmor/LeaveGame", About((match, player) => Leave(match, player)));
        routes.Player("POST", "Velmor/ExitGame", About((match, player) => Leave(match, player)));
        routes.Player("POST", "Velmor/LeaveTimeoutedSyncGame", About((match, player) => Leave(match, player)));
        routes.Player("POST", "Velmor/ForfeitGame", About((match, player) => Leave(match, player, forGood: true)));
        routes.Player("POST", "Velmor/SendErrorLog", TakeErrorLog);
        routes.Player("POST", "Reconnect/Reconnect", (player, request) => ComeBack(player, request, signedInAnew: true));
        routes.Player("POST", "Game/Reconnect", (player, request) => ComeBack(player, request, signedInAnew: false));
        routes.Player("DELETE", "Game/Reconnect", Abandon);
        routes.Player("POST", "Game/Spectate", Watch);
        routes.Player("DELETE", "Game/Spectator", (player, request) =>
        {
            if (player.IsOfThisStream(request) && Find(request.Value("gameId")) is { } match)
                Leave(match, player);
            return ServerReply.Done;
        });
    }

    public void Tick() => due = new Queue<MatchHost>(Matches.Values);

    public bool GoOnTicking()
    {
        for (var number = 0; number < TicksAtOnce && due.TryDequeue(out var match); number++)
            Tick(match);
        return due.Count > 0;
    }

    void Tick(MatchHost match)
    {
        try
        {
            match.Tick();
            if (!match.IsNeeded)
                match.EndWithoutPeople();
            // Whoever watches looks at the result for a while.
            if (match.IsNeeded)
                return;
            match.DeleteStored();
        }
        catch (Exception error)
        {
            // Its board cannot be set up. What is stored stays, perhaps a later version can.
            server.Log($"Match {match.Id} cannot go on and is left out: {error}");
        }
        Matches.Remove(match.Id);
    }

    /// <summary>A room has started: deals the match, moves its people there and sends them the start message.</summary>
    /// <param name="settings">Its room id becomes the match's.</param>
    public void Start(LobbyRoom settings, IReadOnlyList<MatchSeat> seats)
    {
        var match = Matches[settings.RoomId] = MatchHost.Deal(server, settings, seats);
        var start = GameSerializer.Serialize(match.Start());
        foreach (var player in match.Seats.Where(seat => seat.IsPerson).Select(seat => server.Sessions.Find(seat.Id)).OfType<Session>())
        {
            player.GoTo(Place.Match, match.Id);
            player.NextExpected = 0;
            player.Send(new StartMessage(start), match.Id);
        }
    }

    /// <summary>
    /// What the player is asked and told right after he came into the lobby. The screen has one place for each kind of match,
    /// with the one at one sitting in front; the other matches over days stand in his list.
    /// </summary>
    public List<Message> OffersFor(Guid player)
    {
        var seats = Matches.Values.Where(match => !match.IsOver).Select(match => (match, seat: match.SeatOf(player)!))
            .Where(his => his.seat != null).ToLookup(his => his.match.MayReturn(his.seat));
        List<Message> offers = [.. seats[true].Select(his => his.match.OfferFor(his.seat)).OfType<GameInProgressMessage>()
            .DistinctBy(offer => offer.gameType)];
        // A notice would cover the question that has only minutes. It comes with the next visit.
        var mayTell = !offers.Exists(offer => offer is GameInProgressMessage { gameType: GameType.Synchronous });
        if (!mayTell)
            return offers;
        if (seats[false].FirstOrDefault(his => his.seat.HasToLearnIt) is ({ } lost, { } seat))
            offers.Add(lost.TellTooLate(seat));
        else if (server.Documents.Read(Missed, player.ToString()) is { } news)
        {
            server.Documents.Delete(Missed, player.ToString());
            offers.Add(GameSerializer.JsonMessageDeserializer<Message>(news)!);
        }
        return offers;
    }

    /// <summary>When the player comes into the lobby next. There is place for one.</summary>
    internal void TellLater(Guid player, Message news)
    {
        // Of a deleted account nothing is kept.
        if (server.Accounts.Book.Find(player) != null)
            server.Documents.Write(Missed, player.ToString(), GameSerializer.JsonMessageSerializer(news));
    }

    /// <summary>Others wait for him in a match at one sitting, and he was heard a moment ago.</summary>
    public bool IsSittingIn(Guid id) => server.Sessions.Find(id) is { Place: Place.Match } player
        && server.Clock.GetUtcNow() - player.LastHeard < aMoment
        && Find(player.RoomId) is { IsOver: false, Settings.IsAsynchronous: false } match && match.SeatOf(id) is { IsPerson: true };

    /// <summary>He has a seat in a match at one sitting, which he would lose within minutes.</summary>
    public bool WaitsFor(Guid player) => Matches.Values.Any(match => match is { IsOver: false, Settings.IsAsynchronous: false }
        && match.SeatOf(player) is { } seat && match.MayReturn(seat));

    /// <summary>The asynchronous matches of a player.</summary>
    public List<AsynchronousGame> GamesOf(Guid player) =>
        [.. Matches.Values.Where(match => match is { IsOver: false, Settings.IsAsynchronous: true }).Select(match => (match, seat: match.SeatOf(player)))
            .Where(entry => entry.seat is { IsPerson: true }).Select(entry => entry.match.DescribeFor(entry.seat!))];

    /// <summary>Those that he may watch.</summary>
    public List<GameToSpectate> GamesToWatch(Guid viewer) => [.. Matches.Values.Where(match => match.MayBeWatchedBy(viewer)).Select(match => match.Describe())];

    /// <summary>
    /// The next numbered text of a player, which the streams deliver once and in order. False refuses it, also when there
    /// is no such match any more.
    /// </summary>
    public bool Take(Session player, string matchId, string text) => Find(matchId)?.Take(player, text) == true;

    /// <summary>A call about the match that the player is in. One that comes too late for it changes nothing.</summary>
    PlayerAnswer About(Action<MatchHost, Session> change) => (player, request) =>
    {
        if (!player.IsOfThisStream(request))
            return Session.NothingWaits;
        if (Find(request.Xml<Game>().RoomId) is { } match)
            change(match, player);
        return player.Waiting();
    };

    /// <summary>What an earlier run of the server has left. A match that this one cannot read stays in the store for people to look at.</summary>
    Dictionary<string, MatchHost> ReadAll()
    {
        var read = new Dictionary<string, MatchHost>();
        foreach (var id in server.Documents.Ids(MatchHost.StoredAs))
        {
            try
            {
                read[id] = MatchHost.Load(server, server.Documents.Read(MatchHost.StoredAs, id)!);
            }
            catch (Exception error)
            {
                server.Log($"Match {id} cannot be read and is left out: {error}");
            }
        }
        return read;
    }

    /// <summary>The player is elsewhere: he left his room when its match had just begun, and his device has not heard of it.</summary>
    public void Leave(Session player)
    {
        if (player.Place == Place.Match && Find(player.RoomId) is { } match)
            Leave(match, player);
    }

    /// <summary>Nobody will come back to his account. Over days the others would wait until his time has run out.</summary>
    public void GiveUpAll(Guid player)
    {
        foreach (var match in Matches.Values)
            match.Leave(player, forGood: true);
    }

    static void Leave(MatchHost match, Session player, bool forGood = false)
    {
        match.Leave(player.Id, forGood);
        if (player.RoomId == match.Id)
            player.PutMatchAside();
    }

    ServerReply ComeBack(Session player, ServerRequest request, bool signedInAnew)
    {
        var data = request.Xml<ReconnectData>();
        if (Find(data.RoomId) is not { } match || match.SeatOf(player.Id) is not { } seat || !match.MayReturn(seat))
            return ServerReply.Refusal("No such match waits for the player.", status: 410);
        return TakeUp(match, player, request, signedInAnew, () => match.ComeBack(player));
    }

    ServerReply Watch(Session player, ServerRequest request)
    {
        var data = request.Xml<SpectateGame>();
        return Find(data.RoomId) is { MayBeWatched: true } match
            ? TakeUp(match, player, request, signedInAnew: false, () => match.Watch(player, data.FactionToSpectate))
            : ServerReply.Refusal("This match cannot be watched.", status: 410);
    }

    ServerReply TakeUp(MatchHost match, Session player, ServerRequest request, bool signedInAnew, Func<GameData?> join)
    {
        if (!player.BeginStream(request, nextExpected: 0, forgetWaiting: signedInAnew))
            return ServerReply.Refusal("This call is late.");
        // What still waits about the match is in its document already.
        player.Outbox.Withdraw(match.Id);
        if (join() is not { } data)
            return ServerReply.Refusal("The match cannot be joined.");
        server.Rooms.LeaveLobby(player);
        player.GoTo(Place.Match, match.Id);
        return signedInAnew ? ServerReply.Xml(new ReconnectResponse { GameData = data }) : ServerReply.Xml(data);
    }

    ServerReply Abandon(Session player, ServerRequest request)
    {
        if (player.IsOfThisStream(request) && Find(request.Value("gameId")) is { } match)
            Leave(match, player, forGood: true);
        return ServerReply.Done;
    }

    /// <summary>A device reports a fault of its own. It is text for people to read, and nothing else.</summary>
    ServerReply TakeErrorLog(Session player, ServerRequest request)
    {
        var report = request.Xml<ErrorLogData>();
        if (reports.Allows(player.Id.ToString()))
        {
            var line = $"{player.Name} reports with version {report.GameVersion}: {report.LogType} {report.LogString} {report.StackTrace}";
            server.Log(CleanText.Line(line, LongestReport));
        }
        return player.Waiting();
    }
}
