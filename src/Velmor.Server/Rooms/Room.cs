using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Message = Velmor.Multiplayer.Messages.Message;

namespace Velmor.Server;

/// <summary>
/// People and bots before their match. Whoever changes something has changed his own screen already, so the message about
/// it goes to the other members.
/// </summary>
sealed partial class Room
{
    const int LowestBotLevel = 1, HighestBotLevel = 3, LongestBotName = 50;

    /// <summary>With the reason for which each could not come, as far as the others know it.</summary>
    readonly Dictionary<Guid, JoinRoomErrorStatus?> invited = [];

    public Room(LobbyRoom settings, Session creator)
    {
        Settings = settings;
        Seats = [.. Enumerable.Range(0, settings.MaxPlayers).Select(_ => new RoomSeat())];
        Admin = creator;
        Seats[0].Person = creator;
        Seats[0].IsReady = true;
        // Whoever falls silent loses his seat, and finds the way back to those who have come.
        Invite(creator.Id);
    }

    public LobbyRoom Settings { get; }
    public string Id => Settings.RoomId;
    public RoomSeat[] Seats { get; private set; }
    public Session Admin { get; private set; }

    public IEnumerable<Session> People => Seats.Select(seat => seat.Person).OfType<Session>();
    public bool IsFull => !Array.Exists(Seats, seat => seat.IsFree);
    /// <summary>Anybody can find it.</summary>
    public bool IsListed => !Settings.IsPrivate && Choice == null;

    public int SlotOf(Guid person) => Array.FindIndex(Seats, seat => seat.Person?.Id == person);

    public void Invite(Guid person) => invited[person] = null;

    public bool HasInvited(Guid person) => invited.ContainsKey(person);

    /// <summary>Whoever keeps trying tells the others nothing new, until he is invited again.</summary>
    public void TellOfRefusal(Session guest, JoinRoomErrorStatus reason)
    {
        if (!invited.TryGetValue(guest.Id, out var known) || known == reason)
            return;
        invited[guest.Id] = reason;
        Tell(new GuestRefusedMessage(guest.Name, reason));
    }

    /// <summary>Private rooms exist only for those who were invited.</summary>
    public bool IsKnownTo(Guid person) => !Settings.IsPrivate || HasInvited(person);

    public void Add(Session person, Func<Session, PlayerInfo> describe)
    {
        Array.Find(Seats, seat => seat.IsFree)!.Person = person;
        Tell(new NewPlayerMessage(GameSerializer.Serialize(describe(person))), person);
    }

    public void Remove(Session person, DateTimeOffset now)
    {
        var slot = SlotOf(person.Id);
        Choice?.OnLeaving(slot, now);
        Seats[slot].Clear();
        Tell(new PlayerInRoomLeftMessage(person.Id));
        // For a silent one the others would wait until he is out, too.
        if (person == Admin && People.OrderBy(other => IsSilent(other, now)).FirstOrDefault() is { } next)
            MakeAdmin(next);
        if (Choice != null && People.Count() < FewestPeople)
            CancelChoice();
    }

    void MakeAdmin(Session next)
    {
        Admin = next;
        var seat = Seats[SlotOf(next.Id)];
        (seat.IsReady, seat.IsSilent) = (true, false);
        Tell(new NewAdminMessage(next.Id));
    }

    /// <summary>Whoever is sent away needs a new invitation to a private room.</summary>
    public void Ban(Guid person) => invited.Remove(person);

    public void ToggleReady(Session person)
    {
        RefusedException.Unless(person != Admin && Choice == null, "Only who waits for the start can be ready.");
        var seat = Seats[SlotOf(person.Id)];
        seat.IsReady = !seat.IsReady;
        // He may have led the room meanwhile, and been ready by that. Behind the news of it he, too, hears what holds.
        Tell(new ReadyMessage(person.Id, seat.IsReady));
    }

    /// <summary>One may sit there already: the answer got lost in an outage, and the admin does not see him.</summary>
    public void AddBot(Bot bot)
    {
        CheckBot(bot);
        var seat = Seats[bot.Slot];
        RefusedException.Unless(seat.Person == null, "This seat is taken.");
        RefusedException.Unless(seat.Bot != null || People.Count() > 1 || Seats.Count(other => other.IsFree) > 1, "The last free seat is kept for a person.");
        SeatBot(bot);
    }

    public void ChangeBot(Bot bot)
    {
        CheckBot(bot);
        RefusedException.Unless(Seats[bot.Slot].Bot != null, "No bot sits here.");
        SeatBot(bot);
    }

    public void RemoveBot(int slot)
    {
        CheckSeat(slot);
        RefusedException.Unless(Seats[slot].Bot != null, "No bot sits here.");
        Seats[slot].Clear();
        Tell(new BotRemovedMessage(slot), Admin);
    }

    /// <summary>What the lists of rooms show.</summary>
    public LobbyRoom ForList()
    {
        var room = Settings.ToLobbyRoom();
        room.Players = Seats.Count(seat => !seat.IsFree);
        room.ChoosingMats = Choice != null;
        return room;
    }

    /// <summary>What somebody sees who enters.</summary>
    public LobbyGame ForMember(Func<Session, PlayerInfo> describe) => new()
    {
        RoomId = Id,
        Name = Settings.Name,
        MaxPlayers = Settings.MaxPlayers,
        Players = Seats.Count(seat => !seat.IsFree),
        PlayerClockTime = Settings.PlayerClockTime,
        IsAsynchronous = Settings.IsAsynchronous,
        IsPrivate = Settings.IsPrivate,
        IsRanked = Settings.IsRanked,
        MinELO = Settings.MinELO,
        MaxELO = Settings.MaxELO,
        PromoCardsEnabled = Settings.PromoCardsEnabled,
        Drovenfall = Settings.Drovenfall,
        AllRandom = Settings.AllRandom,
        ChoosingMats = Choice != null,
        AdminId = Admin.Id,
        PlayersList = [.. People.Select(describe)],
        BotsList = [.. Seats.Select(seat => seat.Bot).OfType<Bot>()],
    };

    public void Tell(Message message, Session? except = null)
    {
        var letter = new Letter(message);
        foreach (var person in People)
            if (person != except)
                person.Send(letter, Id);
    }

    void CheckSeat(int slot) => RefusedException.Unless(Choice == null && slot >= 0 && slot < Seats.Length, "This seat cannot be changed.");

    void CheckBot(Bot bot)
    {
        CheckSeat(bot.Slot);
        RefusedException.Unless(bot.Difficulty is >= LowestBotLevel and <= HighestBotLevel, "There is no such bot.");
    }

    void SeatBot(Bot bot)
    {
        (bot.RoomId, bot.Name) = (Id, CleanText.Line(bot.Name, LongestBotName));
        Seats[bot.Slot].Bot = bot;
        Tell(new NewBotMessage(bot.Slot, bot.Difficulty, bot.Name), Admin);
    }
}
