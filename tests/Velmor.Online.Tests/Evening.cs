using Velmor.Server;
using Velmor.Server.Tests;

namespace Velmor.Online.Tests;

enum Trouble { Cut, Sleep, Kill, Close, Leave, NewServer, ServerOff, ServerSleeps }

/// <param name="At">in seconds, like everything here</param>
/// <param name="Who">the number of the person</param>
/// <param name="Length">until the line, the device, the program or the server is back</param>
/// <param name="Patience">so long he looks at a lost connection before he leaves by that panel</param>
/// <param name="InMenu">so long he stays in the menu then, or with a program that was started anew</param>
/// <param name="Answer">so long he looks at the offer to return before he accepts it</param>
sealed record Event(int At, int Who, Trouble What, int Length = 0, int Patience = Event.Never, int InMenu = 2, int Answer = 2)
{
    public const int Never = 1_000_000, GivesUp = -1;
}

/// <summary>A ranked match and what happens to it. In most of them nobody plays after the first turns: it goes faster.</summary>
sealed record Plan(int People, int Bots, bool OverDays, int ClockMinutes, Event[] Events, bool Plays = false)
{
    public static Plan Draw(Random chance)
    {
        int people = Of(2, 2, 3, 4), at = chance.Next(20, 200);
        var events = new Event[chance.Next(1, 6)];
        for (int i = 0; i < events.Length; i++)
        {
            int length = Of(chance.Next(3, 60), chance.Next(60, 400), chance.Next(400, 11_000));
            events[i] = new(at, chance.Next(people), (Trouble)chance.Next(8), length,
                Patience: Of(5, 20, 50, Event.Never), InMenu: Of(2, 30, 200, 900, Event.Never), Answer: Of(1, 20, 120, Event.Never, Event.GivesUp));
            at += Of(0, chance.Next(15), chance.Next(70), chance.Next(400), chance.Next(1500));
        }
        return new(people, Bots: Of(0, 1), OverDays: Of(0, 0, 0, 1) > 0, ClockMinutes: Of(10, 20, 60), events, Plays: Of(0, 0, 0, 1) > 0);

        int Of(params int[] values) => values[chance.Next(values.Length)];
    }

    public override string ToString() => $"{People} people, {Bots} bots, over days {OverDays}, {ClockMinutes} minutes\n{string.Join('\n', (object[])Events)}";
}

/// <summary>Somebody at his device, and what is true of him, whatever the server thinks.</summary>
sealed class Person(int number)
{
    public string Name { get; } = new[] { "Anna", "Benno", "Clara", "David" }[number];
    public Device? Device { get; set; }
    public Event Last { get; set; } = new(0, number, Trouble.Leave);
    public double CutUntil { get; set; }
    public double? AsleepSince { get; set; }
    public double Returns { get; set; } = double.MaxValue;
    public string Sees { get; set; } = "";
    public double SeesSince { get; set; }
    public double ThinksUntil { get; set; }
    public double NextTry { get; set; }

    public bool HasGivenUp { get; set; }
    public bool HasLostByTime { get; set; }
    public double? SeatLost { get; set; }
    /// <summary>The server was away for so long that he need not have come back.</summary>
    public bool IsExcused { get; set; }
    public int TimesTold { get; set; }
    public bool KnowsItDoesNotCount { get; set; }
    public bool IsReached { get; set; }
    /// <summary>Sits before the board, and the server hears him.</summary>
    public double? HereSince { get; set; }
    public double LastHere { get; set; }
    /// <summary>Others are there, and his seat still waits for him.</summary>
    public int Awaited { get; set; }
    public int Absent { get; set; }
    /// <summary>In all his absences since his turn began.</summary>
    public int AwayInTurn { get; set; }
    /// <summary>The last time that he was the only one there.</summary>
    public int Alone { get; set; }
    /// <summary>His clock may have counted so many seconds.</summary>
    public int Used { get; set; }
    public bool SaidGoodbye { get; set; }
}

/// <summary>
/// Real devices and a real server on one clock. The people do what they see. <see cref="Wrongs"/> gets a line for each rule that was broken.
/// </summary>
sealed partial class Evening : IDisposable
{
    const string Address = "http://127.0.0.1:5080/";
    const float Step = 0.5f, LongStep = 1;
    const int SignIn = 10, LongestEvening = 1500, Day = 24 * 60 * 60;

    readonly Plan plan;
    readonly TestServer server = new();
    readonly TestNet net = new(seed: 1);
    readonly Random chance = new(1);
    readonly List<Person> people;
    readonly Queue<Event> events;
    readonly string matchId;
    double now, began, serverBack, serverWentOff;
    bool serverIsOff, serverSleeps;
    float unspent;

    public Evening(Plan plan)
    {
        this.plan = plan;
        people = [.. Enumerable.Range(0, plan.People).Select(number => new Person(number))];
        events = new(plan.Events.OrderBy(one => one.At));
        PrepareServer();
        server.Core.Faults.ClockMinutes = plan.ClockMinutes;
        people.ForEach(Start);
        PassUntil(() => people.TrueForAll(person => person.Sees == "lobby"));
        Device host = people[0].Device!;
        host.Do(nameof(DeviceSide.OpenRankedRoom), plan.People + plan.Bots, plan.OverDays);
        PassUntil(() => host.RoomId != "");
        matchId = host.RoomId;
        foreach (Person guest in people.Skip(1)) guest.Device!.JoinRoom(matchId);
        PassUntil(() => people.TrueForAll(person => person.Device!.RoomId == matchId));
        for (int bot = 0; bot < plan.Bots; bot++) host.AddBot(plan.People + bot, 1);
        Pass(3);
        host.StartMatch();
        PassUntil(() => people.TrueForAll(person => person.Sees == "board"));
        began = now;
    }

    public List<string> Diary { get; } = [];

    MatchHost? Match => server.Core.Matches.Find(matchId);
    bool Reaches(Person person) => !serverIsOff && now >= person.CutUntil && person.AsleepSince == null;
    void Note(string what) => Diary.Add($"{now - began,6:0} {what}");

    void PrepareServer()
    {
        server.Core.Log = Note;
        server.Core.Matches.NewChance = static () => new(1);
    }

    Carrier CarrierOf(Person person) => (verb, address, headers, body, timeLimit, answer) => net.Carry(isRepeated: false, timeLimit, () =>
    {
        if (!Reaches(person)) return (0, []);
        ServerReply reply = server.Take(verb, address, headers, body, person.Name);
        return (reply.Status, reply.Body);
    }, (status, reply) => answer(Reaches(person) ? status : 0, reply));

    // ---- time ------------------------------------------------------------------------------------------------------

    /// <summary>The whole evening, and the next day.</summary>
    public void Pass()
    {
        double end = plan.Events.Max(one => one.At + Math.Min(one.Length, LongestEvening)) + 400;
        // While nobody is there it costs little to wait for those who come back late.
        double late = plan.Events.Max(one => one.Length == Event.Never ? 0 : one.At + one.Length) + 400;
        while (Match is { IsOver: false } && now - began < (people.Exists(person => person.HereSince != null) ? end : late)) PassSecond();
        Pass(5);
        Note("They all go home");
        events.Clear();
        foreach (Person person in people)
        {
            person.Last = person.Last with { Answer = Event.Never };
            if (person.Sees == "board") Leave(person);
            Pass(20);
            // Nobody goes while something is just opening.
            while (now - person.SeesSince < SignIn) PassSecond();
            if (person.Device != null) End(person, Event.Never);
        }
        serverBack = now;
        Pass(1);
        for (int minutes = 0; Match != null && minutes < 2 * Day / 60; minutes++)
        {
            Watch(seconds: 60);
            server.Pass(60);
            now += 60;
        }
        JudgeResults();
        people.ForEach(LookInNextDay);
        JudgeStore();
    }

    void Pass(double seconds)
    {
        for (double end = now + seconds; now < end;) PassSecond();
    }

    void PassUntil(Func<bool> isTrue)
    {
        for (int waited = 0; !isTrue(); waited++)
        {
            Assert.True(waited < 200, $"It does not begin: {string.Join("; ", people.Select(person => person.Device!.Stand()))}");
            PassSecond();
        }
    }

    void PassSecond()
    {
        if (serverIsOff && now >= serverBack) SwitchServerOn();
        while (began > 0 && events.TryPeek(out Event? next) && next.At <= now - began) Happen(events.Dequeue());
        people.ForEach(React);
        Watch();
        if (people.Exists(person => person.Sees == "nothing" || MayAct(person))) Advance(Step, times: 2);
        else Advance(LongStep, times: 1);
    }

    void Advance(float seconds, int times)
    {
        for (; times > 0; times--)
        {
            foreach (Person person in people.Where(person => person is { Device: not null, AsleepSince: null }))
            {
                bool acts = MayAct(person);
                person.Device!.Do(nameof(DeviceSide.Live), seconds, acts);
                if (acts && !HasToAct(person)) person.ThinksUntil = now + chance.Next(20, 160);
            }
            net.Advance(seconds);
            now += seconds;
            for (unspent += seconds; unspent >= 1; unspent--)
                if (!serverIsOff) server.Pass(1);
        }
    }

    bool MayAct(Person person) =>
        began > 0 && (plan.Plays || now - began < 20) && person.Sees == "board" && now >= person.ThinksUntil && HasToAct(person);

    static bool HasToAct(Person person) => person.Device!.Ask<bool>(nameof(DeviceSide.HasToAct));

    // ---- what happens ------------------------------------------------------------------------------------------------

    void Happen(Event one)
    {
        Note($"{one}");
        Person person = people[one.Who];
        if (one.What >= Trouble.NewServer)
        {
            // Who said goodbye in the last moment may not have been heard.
            people.ForEach(leaver => leaver.SaidGoodbye &= now - leaver.LastHere > 3);
            if (serverIsOff) return;
            (serverIsOff, serverSleeps, serverBack) = (true, one.What == Trouble.ServerSleeps, now + (one.What == Trouble.NewServer ? 0 : one.Length));
            serverWentOff = now;
            if (one.What == Trouble.NewServer) SwitchServerOn();
            return;
        }
        if (person is not { Device: { } device, AsleepSince: null }) return;
        person.Last = one;
        switch (one.What)
        {
            case Trouble.Cut:
                person.CutUntil = now + one.Length;
                break;
            case Trouble.Sleep:
                device.Do(nameof(DeviceSide.FallAsleep));
                (person.AsleepSince, person.Returns) = (now, now + one.Length);
                break;
            case Trouble.Kill:
                End(person, one.Length);
                break;
            case Trouble.Close:
                // A goodbye behind a last step needs a line that answers while the program ends. This one does not.
                bool isHeard = device.IsQuiet();
                device.Do(nameof(DeviceSide.CloseWindow));
                SayGoodbye(person);
                person.SaidGoodbye &= isHeard;
                End(person, one.Length);
                break;
            case Trouble.Leave when person.Sees == "board":
                Leave(person);
                break;
        }
    }

    void Leave(Person person)
    {
        person.Device!.Leave();
        SayGoodbye(person);
    }

    void SayGoodbye(Person person)
    {
        person.SaidGoodbye = person.HereSince != null && Reaches(person) && now - serverBack > SignIn;
        net.Advance(0.2f);   // before anything else happens
    }

    void SwitchServerOn()
    {
        double away = now - serverWentOff;
        if (serverSleeps)
        {
            server.Sleep(away);
        }
        else
        {
            server.Restart(off: away);
            PrepareServer();
        }
        foreach (Person person in people) person.IsExcused |= !plan.OverDays && away > LongOutage && person.SeatLost == null;
        (serverIsOff, serverBack) = (false, now);
        people.ForEach(person => (person.HereSince, person.IsReached) = (null, false));
        Note("The server is there again");
    }

    void Start(Person person)
    {
        int number = people.IndexOf(person);
        person.Device = new(person.Name, seed: number, phone: number % 2 == 1, CarrierOf(person));
        person.Device.Do(nameof(DeviceSide.StartInMenu), Address, person.Name);
        (person.Returns, person.NextTry) = (double.MaxValue, now + SignIn);
    }

    void End(Person person, double length)
    {
        person.Device!.End(true);
        (person.Device, person.AsleepSince, person.Returns) = (null, null, now + length);
        See(person, "nothing at all");
    }

    void See(Person person, string what)
    {
        if (what == person.Sees) return;
        (person.Sees, person.SeesSince) = (what, now);
        if (began > 0) Note($"{person.Name} sees {what}");
        if (what == "too late") person.TimesTold++;
        person.KnowsItDoesNotCount |= what == "no result";
        // One that a sleeping device still shows is none.
        if (what == "offer" && person.SeatLost == null) person.TimesTold = 0;
    }

    void React(Person person)
    {
        if (now >= person.Returns)
        {
            person.Returns = double.MaxValue;
            if (person.Device == null) Start(person);
            else
            {
                // Every other device counts the time of its sleep.
                person.Device.Do(nameof(DeviceSide.WakeUp), people.IndexOf(person) % 2 == 0 ? (float)(now - person.AsleepSince!.Value) : 0);
                person.AsleepSince = null;
            }
        }
        if (person is not { Device: { } device, AsleepSince: null }) return;
        See(person, device.Ask<string>(nameof(DeviceSide.Sees)));
        double seen = now - person.SeesSince;
        switch (person.Sees)
        {
            case "menu" when seen >= person.Last.InMenu && now >= person.NextTry:
                device.Do(nameof(DeviceSide.GoOnline));
                person.NextTry = now + SignIn;
                break;
            case "offer" when person.Last.Answer == Event.GivesUp:
                person.HasGivenUp |= !plan.OverDays;
                device.Do(nameof(DeviceSide.GiveUp));
                break;
            case "offer" when seen >= person.Last.Answer:
                device.Do(nameof(DeviceSide.GoBack));
                person.SaidGoodbye = false;   // the server may hear it, and its answer be lost
                break;
            case "no connection" when seen >= person.Last.Patience:
            case "no match" or "no lobby" or "out of time" or "too late" or "no result" when seen >= 3:
                device.Do(nameof(DeviceSide.GoOut));
                break;
            case "scores" when seen >= 20:
                device.Leave();
                break;
        }
    }

    void LookInNextDay(Person person)
    {
        (person.CutUntil, person.Last) = (0, new(0, 0, Trouble.Kill, Answer: Event.Never));
        Start(person);
        for (int waited = 0; waited < 60 && person.Sees is not ("lobby" or "too late" or "no result"); waited++) PassSecond();
        Pass(10);
        JudgeNews(person);
        End(person, Event.Never);
    }

    public void Dispose()
    {
        foreach (Person person in people.Where(person => person.Device != null)) person.Device!.End(true);
        server.Dispose();
    }
}
