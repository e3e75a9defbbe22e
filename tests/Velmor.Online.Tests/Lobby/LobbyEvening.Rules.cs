using System.Text;
using System.Text.RegularExpressions;
using Velmor.Multiplayer.Data;
using Velmor.Server;

namespace Velmor.Online.Tests.Rooms;

/// <summary>What is right.</summary>
sealed partial class LobbyEvening
{
    /// <summary>For a poll, a slow way there and back, and what is read one after the other.</summary>
    const int WayOfNews = 8;
    /// <summary>When its answer got lost, a list is asked for again.</summary>
    const int WayOfLists = 15;
    const int LongestWait = 25, LongestSilence = 130, LongestInMenu = 40;

    /// <summary>When rooms were last seen to change, and how they looked.</summary>
    readonly Dictionary<string, (double At, string Looks)> rooms = [];
    readonly HashSet<string> started = [];

    /// <param name="what">is wrong just now; it may be for as long as news are on their way</param>
    void Doubt(Visitor person, string rule, string? what, double patience = WayOfNews)
    {
        if (what == null) person.Doubts.Remove(rule);
        else if (!person.Doubts.TryGetValue(rule, out var doubt) || doubt.What != what) person.Doubts[rule] = (now, what);
        else if (now - doubt.Since > patience) Blame(rule, $"{person.Name}: {what}");
    }

    /// <summary>What a device offers works, unless somebody else was quicker.</summary>
    protected override void JudgeCall(Visitor person, string call, string body, ServerReply reply)
    {
        if (!Regex.IsMatch(call, "/(Lobby|Room|Game)/") || call.EndsWith("CheckForLeavers")) return;
        string answer = reply.Status == 200 ? "done" : $"refused: {reply.Status} {Encoding.UTF8.GetString(reply.Body)}";
        Note($"{person.Name}'s {call} is {answer}");
        if (reply.Status == 200 && call.EndsWith("InvitePlayer"))
        {
            Visitor friend = people.Find(other => SessionOf(other) is { } session && body.Contains($"{session.Id}"))!;
            friend.Invited ??= now;
            friend.InvitedTo = person.Device!.RoomId;
        }
        // Somebody else signed in, no game is free, or the friend is busy: the lobby knows what to say.
        if (reply.Status is 200 or 401 || call.EndsWith("QuickPlay") || call.EndsWith("InvitePlayer")) return;
        // Whose match has begun meanwhile is led there by the lobby.
        if (call.EndsWith("JoinRoom") && !answer.Contains("ErrorStatus\\\":3")) person.Refused ??= now;
        // A match that has just ended has changed his rating. The list is judged by itself.
        if (call.EndsWith("JoinRoom") && Regex.IsMatch(answer, "ErrorStatus\\\\\":[56]")) return;
        // Nobody has pressed anything: whoever comes back to the lobby looks for his room.
        if (call.EndsWith("JoinRoom") && person.LastRoom != "" && body.Contains(person.LastRoom)) return;
        NoteChanges();
        bool isNews = rooms.Any(room => now - room.Value.At < WayOfNews && (body.Contains(room.Key) || person.Room.Id == room.Key));
        // Questions and letters may have been open for long.
        bool wasAsked = person.LastPress.Contains("Answers/") || person.LastPress.Contains("Invitation/");
        bool wasAway = now - person.Reached > 1 || now - person.ReachedSince < WayOfNews || now - serverBack < LongestWait;
        bool hasEnded = call.EndsWith("Spectate") && rooms.Keys.Any(id => body.Contains(id) && server.Core.Matches.Find(id) is not { IsOver: false });
        if (!isNews && !wasAsked && !wasAway && !hasEnded) Blame("Something that can be pressed does not work", $"{person.Name}'s {call} is {answer}");
    }

    void NoteChanges()
    {
        foreach (string id in rooms.Keys.Concat(Lobby.Rooms.Select(static room => room.Id)).Distinct().ToArray())
            if ((Lobby.Find(id) is { } room ? LooksOf(room) : "closed") is var looks && rooms.GetValueOrDefault(id).Looks != looks) rooms[id] = (now, looks);
    }

    /// <summary>After each step.</summary>
    void Watch()
    {
        foreach (Visitor person in people)
        {
            if (person.Device != null && Reaches(person)) (person.ReachedSince, person.Reached) = (now - person.Reached > 1 ? now : person.ReachedSince, now);
            if (person.Other == null || now - person.OtherSince < LongestInMenu) continue;
            // Until he has signed in at the new device, the other one may come back.
            if (person.Sees == "lobby" && now - person.SeesSince > WayOfNews && person.Other.Ask<string>(nameof(DeviceSide.Scene)) == "lobby"
                && !person.Other.Ask<string>(nameof(DeviceSide.Notices)).Contains("ConnectionProblem"))
                Blame("Somebody does not read that he plays elsewhere", person.Name);
            End(person, person.Other);
            person.Other = null;
        }
        if (serverIsOff) return;
        NoteChanges();
        foreach (Visitor person in people)
        {
            JudgeStart(person);
            JudgeSeat(person);
            if (person.Sees == "lobby" && Reaches(person) && now - person.ReachedSince > 3) JudgeView(person, person.Device!);
            else
            {
                person.Doubts.Clear();
                person.Invited = person.Refused = null;
            }
        }
    }

    /// <summary>Nobody's seat is taken by a ghost.</summary>
    void JudgeSeat(Visitor person)
    {
        if (SessionOf(person) is not { } session || Lobby.RoomOf(session) == null) return;
        if (person.SaidGoodbye && now - person.SeesSince > WayOfNews) Blame("The seat of somebody who has gone is not free", person.Name);
        if (now - person.Reached > LongestSilence) Blame("The seat of somebody who is silent is not free", person.Name);
        if (person.Sees is "menu" or "board" && Reaches(person) && now - Math.Max(person.SeesSince, person.ReachedSince) > LongestInMenu)
            Blame("The seat of somebody who is elsewhere is not free", $"{person.Name} sees {person.Sees}");
    }

    /// <summary>All devices show what there is, and nobody waits for nothing.</summary>
    void JudgeView(Visitor person, Device device)
    {
        string notices = device.Ask<string>(nameof(DeviceSide.Notices));
        bool waits = device.Ask<bool>(nameof(DeviceSide.Waits)), knows = notices.Contains("ConnectionProblem");
        if (notices != "") person.Refused = null;
        if (now - person.Refused > WayOfNews) Blame("Somebody is refused without a word", person.Name);
        Session? session = SessionOf(person);
        Doubt(person, "The lobby does not come back by itself", knows ? "" : null, LongestWait);
        Doubt(person, "Somebody waits before a turning wheel", waits && !knows ? "" : null, LongestWait);
        Doubt(person, "Somebody is not told that he is signed out", session is not { IsSignedIn: true } && !knows ? "" : null, LongestWait);
        bool isOpen = !waits && !knows && session != null;
        Room? room = isOpen ? Lobby.RoomOf(session!) : null;
        string shown = device.Ask<string>(nameof(DeviceSide.Room)), looks = room == null ? "" : LooksOf(room, session);
        person.Room = (device.RoomId, shown);
        if (device.RoomId != "") person.LastRoom = device.RoomId;
        Doubt(person, "A device shows another room than it is", !isOpen || shown == looks ? null : $"\"{shown}\" instead of \"{looks}\"");

        string offers = device.Ask<string>(nameof(DeviceSide.Offers)), joinable = isOpen ? JoinableFor(session!, room) : "";
        bool isRight = !isOpen || offers == "-" || offers == joinable;
        Doubt(person, "A list shows other games than one can join", isRight ? null : $"\"{offers}\" instead of \"{joinable}\"", WayOfLists);
        string seen = device.Ask<string>(nameof(DeviceSide.People));
        string here = string.Join(' ', Lobby.Visitors.Where(visitor => visitor != session && !ComesIn(visitor))
            .Select(static visitor => $"{visitor.Name}:{(visitor.Place == Place.Room ? PlayerStatus.InRoom : PlayerStatus.InLobby)}").Order());
        Doubt(person, "A list shows other people than are there", !isOpen || seen == here ? null : $"\"{seen}\" instead of \"{here}\"");

        // Whoever starts his game anew while a list is made is missing there until he comes into the lobby.
        bool ComesIn(Session visitor) => !seen.Contains(visitor.Name) && people.Exists(other => other.Name == visitor.Name && other.Sees == "menu");

        bool isElsewhere = room != null && now - rooms[room.Id].At < WayOfNews;
        if (device.Ask<bool>(nameof(DeviceSide.IsInvited)) || Lobby.Find(person.InvitedTo) == null || isElsewhere) person.Invited = null;
        if (isOpen && now - person.Invited > WayOfNews) Blame("An invitation does not arrive", person.Name);
    }

    string JoinableFor(Session player, Room? own)
    {
        int rating = server.Core.Rooms.Records.StandingOf(player.Id).Rating;
        return string.Join(' ', Lobby.Rooms.Where(room => room == own || room is { IsListed: true, IsFull: false }
            && (!room.Settings.IsRanked || rating >= room.Settings.MinELO && rating <= room.Settings.MaxELO)).Select(static room => room.Id).Order());
    }

    /// <param name="viewer">knows best himself whether he is ready</param>
    string LooksOf(Room room, Session? viewer = null)
    {
        bool chooses = room.Choice != null;
        return $"{room.Settings.Name} {room.Seats.Count(static seat => !seat.IsFree)}/{room.Seats.Length}{(chooses ? " chooses" : "")}: "
            + string.Join(", ", room.Seats.Select(seat => Holder(seat) + (seat.HasPicked ? $" {seat.Faction}/{seat.PlayerMat}" : "")));

        string Holder(RoomSeat seat) => seat.Person is not { } person ? seat.Bot is { } bot ? $"bot {bot.Difficulty}" : "free"
            : person.Name + (person == room.Admin ? " leads" : !chooses && (person == viewer ? seat.IsReady : Lobby.Describe(person).IsReady) ? " ready" : "");
    }

    /// <summary>Nobody sits in a match that he has not agreed to, with another faction than he saw, or with somebody who has long gone.</summary>
    void JudgeStart(Visitor person)
    {
        foreach (string id in rooms.Keys)
        {
            if (server.Core.Matches.Find(id)?.Seats.Find(seat => seat.Name == person.Name) is not { } seat || !started.Add(id + person.Name)) continue;
            // Where factions are chosen, it begins without asking who is still there: a bot soon plays for him.
            int longest = server.Core.Matches.Find(id)!.Settings is { AllRandom: true, IsAsynchronous: false } ? 12 : LongestSilence;
            if (now - person.Reached > longest) Blame("A match begins with somebody who is gone", $"{person.Name} for {now - person.Reached} s");
            // What he pressed without a line is seen here only when it is back.
            if (person.Room.Id != id || now - Math.Max(person.Pressed, person.ReachedSince) < 4) continue;
            string own = Regex.Match(person.Room.Looks, $"(?<=[:,] ){person.Name}[^,]*").Value;
            if (!Regex.IsMatch(own, "leads|ready") && !person.Room.Looks.Contains(" chooses"))
                Blame("Somebody is in a match that he has not agreed to", $"{person.Name}: {person.Room.Looks}");
            if (own.Contains('/') && !own.Contains($" {seat.Faction}/")) Blame("Somebody has another faction than he saw", $"{person.Name}: {own}");
        }
    }

    // ---- at the end -------------------------------------------------------------------------------------------------

    /// <summary>Each room with two people gets its match, and the others come together in a last one.</summary>
    void Agree()
    {
        EndAllTrouble();
        for (int i = 0; i < 2; i++)
        {
            PassUntil(() => people.TrueForAll(FindsTheLobby), 120, "Somebody does not find into the lobby");
            Pass(WayOfNews);   // whoever slept too long only learns it now
        }
        string[] agreed = [.. Lobby.Rooms.Where(static room => room.People.Count() > 1).Select(static room => room.Id)];
        PassUntil(() =>
        {
            people.ForEach(LeadOn);
            return Array.TrueForAll(agreed, id => Lobby.Find(id) == null);
        }, 600, "A room never gets its match");
        Pass(12);   // on the way to the board
        Visitor[] others = [.. people.Where(static person => person.Sees == "lobby").Take(7)];
        if (others.Length < 2) return;
        PassUntil(() => others.All(LeavesRoom), 40, "Somebody cannot leave his room");
        Device host = others[0].Device!;
        host.Do(nameof(DeviceSide.OpenTable), others.Length, "expansion");
        PassUntil(() => host.RoomId != "", 20, "Somebody cannot open a room");
        string last = host.RoomId;
        PassUntil(() =>
        {
            foreach (Visitor guest in others.Where(static guest => guest.Device!.RoomId == "")) PressFirst(guest, [$"{last}/Plate/Do", .. waysBack]);
            return Lobby.Find(last) is not { IsFull: false };
        }, 40, "Somebody does not find the room of his friends");
        PassUntil(() =>
        {
            people.ForEach(LeadOn);
            return server.Core.Matches.IsRunning(last);
        }, 40, "The last room never gets its match");
    }

    /// <summary>One click towards the match.</summary>
    void LeadOn(Visitor person)
    {
        if (person.Sees != "lobby" || person.Device!.RoomId is not { Length: > 0 } room || now < person.NextAct) return;
        person.NextAct = now + 2;
        if (!Array.Exists(person.Device.Ask<string[]>(nameof(DeviceSide.Buttons)), static path => path.Contains("GameRoom/Sheet")))
            PressFirst(person, [$"{room}/Plate/Do", .. waysBack]);
        else if (Lobby.Find(room)?.Choice != null || !person.Device.Ask<bool>(nameof(DeviceSide.IsReady)))
            PressFirst(person, "TalkWindow/Close", "GameRoom/Sheet/Main", "GameRoom/Sheet/Next/");
    }

    bool LeavesRoom(Visitor person)
    {
        if (person.Device!.RoomId is not { Length: > 0 } room) return !person.Device.Ask<bool>(nameof(DeviceSide.Waits));
        PressFirst(person, ["GameRoom/Sheet/Leave", $"{room}/Plate/Do", .. waysBack]);
        return false;
    }

    void JudgeEmptyServer()
    {
        string left = string.Join(", ", Lobby.Rooms.Select(room => LooksOf(room)).Concat(server.Core.Sessions.All.Select(static session => session.Name)));
        if (left != "") Blame("Something is left on the server", left);
    }
}
