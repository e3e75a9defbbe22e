using Newtonsoft.Json;
using Velmor.GameLogic;
using Velmor.Utilities;
using LobbyRoom = Velmor.Multiplayer.Data.LobbyRoom;
using Message = Velmor.Multiplayer.Messages.Message;

namespace Velmor.Server;

/// <summary>
/// One running match. The server has the only decks: it deals, judges what people do, passes it on, carries it out on its
/// own board and plays the bots.
/// </summary>
sealed partial class MatchHost
{
    /// <summary>The kinds of its documents: the record, and the board with all that the rules know.</summary>
    public const string StoredAs = "match", BoardStoredAs = "board";

    readonly ServerCore server;
    readonly MatchClocks clocks;
    /// <summary>Who watches, and whose cards they see.</summary>
    readonly Dictionary<Guid, int> watchers = [];
    /// <summary>What players are told of a change, once it is done.</summary>
    readonly List<(Message Message, Session[] Players)> outgoing = [];
    MatchRecord record;
    GameManager? match;
    /// <summary>Over days a quarter of an hour costs nobody his match, and thousands may wait that nobody looks at.</summary>
    static readonly TimeSpan longestUnstored = TimeSpan.FromMinutes(1), longestUnstoredOverDays = TimeSpan.FromMinutes(15);
    DateTimeOffset storedAt;

    MatchHost(ServerCore server, MatchRecord record)
    {
        this.server = server;
        this.record = record;
        clocks = new MatchClocks(this, server.Calendar);
        lines = new RateLimit<string>(perSecond: 3, atOnce: 40, server.Clock);
    }

    /// <summary>A match that another run of the server has stored. Its board is set up again when somebody needs it.</summary>
    public static MatchHost Load(ServerCore server, string stored)
    {
        var host = new MatchHost(server, Read(stored));
        // This board is not kept: it shows whether the match can be read, and whom it asks.
        host.clocks.Follow(host.SetUp());
        // Whoever was there until the server went off stayed longer than those who had said goodbye. Nobody knows how much longer.
        if (host.Seats.FindAll(seat => seat.IsPerson && host.Now - seat.LastHere <= noticedSilence) is { Count: > 0 } present)
        {
            host.record.Time += noticedSilence;
            present.ForEach(seat => seat.LastHere = host.Now);
        }
        host.ended = host.ServerNow;
        return host;
    }

    public string Id => record.Settings.RoomId;
    public LobbyRoom Settings => record.Settings;
    public List<HostedSeat> Seats => record.Seats;
    public MatchRecord Record => record;
    /// <summary>The match's own time. It passes only while its people could play.</summary>
    public DateTimeOffset Now => clocks.Now;
    DateTimeOffset ServerNow => server.Clock.GetUtcNow();
    Random Chance => field ??= server.Matches.NewChance();
    public GameManager Match => match ??= SetUp();
    public bool IsStarted => match?.GameStarted ?? record.IsStarted;
    /// <summary>The scores are known. Those who are still here may go on talking.</summary>
    public bool IsOver => record.Scores != null;

    public HostedSeat? SeatOf(int faction) => Seats.Find(seat => seat.Faction == faction);
    public HostedSeat? SeatOf(Guid player) => Seats.Find(seat => seat.Id == player && !seat.IsBot);

    public bool MayBeWatched => !IsOver && !Settings.IsPrivate && IsStarted;
    /// <summary>Whoever still plays in it goes on with it.</summary>
    public bool MayBeWatchedBy(Guid viewer) => MayBeWatched && SeatOf(viewer) is not { IsLost: false };
    /// <summary>In a battle somebody may have to do something while it is another one's turn.</summary>
    public bool IsTurnOf(HostedSeat seat) => IsStarted && clocks.Running.Contains(seat);

    /// <summary>Whether the player is in this match now, and not in the lobby or in another one.</summary>
    bool IsHere(Session player) => player.Place == Place.Match && player.RoomId == Id;

    IEnumerable<Session> SessionsHere => Seats.Where(seat => seat.IsPerson).Select(seat => seat.Id).Concat(watchers.Keys)
        .Select(server.Sessions.Find).OfType<Session>().Where(IsHere);

    /// <summary>
    /// Does something to the match as a whole or not at all: when it fails, nobody is told and the match is as before.
    /// </summary>
    bool Change(Action work)
    {
        using var rules = new RulesOfMatch(Chance, clocks, server.Clock);
        try
        {
            clocks.Count();
            work();
            PlayBots();
            clocks.Follow(Match);
            EndWhenOver();
            NotifyAbsent();
            Store();
        }
        catch (Exception error)
        {
            server.Log($"Match {Id} takes a step back: {error}");
            outgoing.Clear();
            GoBackToStored();
            return false;
        }
        foreach (var (message, players) in outgoing)
        {
            var letter = new Letter(message);
            foreach (var player in players)
                player.Send(letter, Id);
        }
        outgoing.Clear();
        return true;
    }

    /// <summary>The board is set up again when somebody needs it.</summary>
    void GoBackToStored()
    {
        record = Read(server.Documents.Read(StoredAs, Id));
        match = null;
        botTurnIsOver = false;
    }

    void Tell(Message message, HostedSeat? except = null) =>
        outgoing.Add((message, [.. SessionsHere.Where(player => player.Id != except?.Id)]));

    /// <summary>For news that change nothing in the match, outside of any change.</summary>
    void Announce(Message message, HostedSeat? except = null)
    {
        foreach (var player in SessionsHere.Where(player => player.Id != except?.Id))
            player.Send(message, Id);
    }

    void TellOnly(HostedSeat seat, Message message)
    {
        if (server.Sessions.Find(seat.Id) is { } player && IsHere(player))
            TellOnly(player, message);
    }

    void TellOnly(Session player, Message message) => outgoing.Add((message, [player]));

    void Store()
    {
        var board = GameSerializer.SerializeFor(PackedText.Of, Match);
        record.IsStarted = Match.GameStarted;
        record.TurnCount = Match.TurnCount;
        // From now on the board is a document of its own, also in a match of an earlier version.
        record.Match = null;
        StoreRecord();
        server.Documents.Write(BoardStoredAs, Id, board);
    }

    void StoreRecord()
    {
        storedAt = ServerNow;
        server.Documents.Write(StoredAs, Id, GameSerializer.JsonFor(PackedText.Of, record));
    }

    public void DeleteStored()
    {
        server.Documents.Delete(StoredAs, Id);
        server.Documents.Delete(BoardStoredAs, Id);
    }

    static MatchRecord Read(string? stored) =>
        JsonConvert.DeserializeObject<MatchRecord>(stored ?? "") ?? throw new JsonException("The match is empty.");

    GameManager SetUp()
    {
        var board = record.Match ?? server.Documents.Read(BoardStoredAs, Id) ?? throw new InvalidDataException("The board is missing.");
        var read = GameSerializer.DeserializeObject<GameManager>(board)!;
        read.AfterLoad();
        Follow(read);
        return read;
    }

    void Follow(GameManager match)
    {
        match.ActionWasSent += message => Tell(message);
        match.SendCombatCards += DealCombatCards;
        match.BotTurnEnded += () => botTurnIsOver = true;
        match.TurnEnded += NextTurn;
        match.OnEncounterEnded += (_, _) => match.ClearLastEncounterCard();
    }
}
