using System.Text;
using Microsoft.AspNetCore.Http;
using Velmor.Multiplayer.Data;
using Velmor.Server;
using Velmor.Server.Tests;

namespace Velmor.Online.Tests.Rooms;

/// <summary>Somebody at his device, and what is true of him, whatever the server thinks.</summary>
sealed class Visitor(int number)
{
    public int Number => number;
    public string Name { get; } = new[] { "Anna", "Benno", "Clara", "David", "Emma", "Fritz", "Greta", "Hans" }[number];
    public Device? Device { get; set; }
    /// <summary>With the same account; he has forgotten it there.</summary>
    public Device? Other { get; set; }
    public double OtherSince { get; set; }
    public double CutUntil { get; set; }
    public double? AsleepSince { get; set; }
    public double Returns { get; set; } = double.MaxValue;
    public double NextAct { get; set; }
    public string LastPress { get; set; } = "";
    public double Pressed { get; set; }
    public string Sees { get; set; } = "";
    public double SeesSince { get; set; }

    public double Reached { get; set; }
    public double ReachedSince { get; set; }
    public bool SaidGoodbye { get; set; }
    /// <summary>Asked into a room or refused by one at this time, and has not read it yet.</summary>
    public double? Invited { get; set; }
    public string InvitedTo { get; set; } = "";
    public double? Refused { get; set; }
    /// <summary>The room that his device showed last.</summary>
    public (string Id, string Looks) Room { get; set; } = ("", "");
    /// <summary>In which he had a seat last.</summary>
    public string LastRoom { get; set; } = "";
    /// <summary>By its rule, what is wrong for him, and since when.</summary>
    public Dictionary<string, (double Since, string What)> Doubts { get; } = [];
}

/// <summary>
/// Real devices and a real server on one clock. For some minutes people do in the lobby whatever they can. Then they agree on games, which has to
/// work whatever has happened. <see cref="Wrongs"/> gets a line for each rule that was broken.
/// </summary>
sealed partial class LobbyEvening : IDisposable
{
    const string Address = "http://127.0.0.1:5080/";
    const float Step = 0.5f;
    const int SignIn = 10, Length = 300;

    readonly TestServer server = new();
    readonly TestNet net;
    readonly Random chance;
    readonly List<Visitor> people;
    readonly double[] pauses;
    double now, serverBack;
    bool serverIsOff;
    float unspent;

    public LobbyEvening(int seed)
    {
        chance = new(seed);
        net = new TestNet(seed).Delay(Of(0.1f, 0.5f, 1.5f));
        pauses = Of<double[]>([0.5, 1, 2], [0.5, 1, 2, 4, 8, 15, 30]);
        people = [.. Enumerable.Range(0, Of(3, 4, 5, 6, 8)).Select(static number => new Visitor(number))];
        PrepareServer();
        people.ForEach(Start);
        PassUntil(() => people.TrueForAll(person => person.Sees == "menu" && SessionOf(person) != null), 60, "Somebody cannot sign in");
        foreach (Visitor person in people)
        {
            PlayerStats record = server.Core.Rooms.Records.Read(SessionOf(person)!.Id);
            record.ELO = Of(1000, 1000, 1000, 950, 800, 1200);
            server.Core.Alone(() =>
            {
                server.Core.Rooms.Records.Write(record);
                return true;
            });
            person.NextAct = now + chance.Next(8);
        }
    }

    public List<string> Diary { get; } = [];

    T Of<T>(params T[] values) => values[chance.Next(values.Length)];
    bool Happens(int percent) => chance.Next(100) < percent;
    void Note(string what) => Diary.Add($"{now,6:0.0} {what}");

    Server.Lobby Lobby => server.Core.Rooms.Lobby;
    Session? SessionOf(Visitor person) => server.Core.Sessions.All.FirstOrDefault(session => session.Name == person.Name);
    bool Reaches(Visitor person) => !serverIsOff && now >= person.CutUntil && person.AsleepSince == null;

    void PrepareServer()
    {
        server.Core.Log = Note;
        server.Core.Matches.NewChance = static () => new(1);
    }

    Carrier CarrierOf(Visitor person) => (verb, address, headers, body, timeLimit, answer) => net.Carry(isRepeated: true, timeLimit, () =>
    {
        if (!Reaches(person)) return (0, []);
        var target = new Uri(address);
        var read = new HeaderDictionary();
        foreach (string header in headers) read[header[..header.IndexOf(':')]] = header[(header.IndexOf(':') + 2)..];
        ServerReply reply = server.Core.Handle(new(verb, target.AbsolutePath, target.Query, read, body, person.Name));
        if (verb != "GET") JudgeCall(person, target.AbsolutePath, Encoding.UTF8.GetString(body), reply);
        return (reply.Status, reply.Body);
    }, (status, reply) => answer(Reaches(person) ? status : 0, reply));

    // ---- time ------------------------------------------------------------------------------------------------------

    public void Pass()
    {
        while (now < Length)
        {
            foreach (Visitor person in people.Where(person => now >= person.NextAct && person is { Device: not null, AsleepSince: null }))
            {
                person.NextAct = now + Of(pauses);
                if (Happens(2)) BringTrouble(person, person.Device!);
                else Act(person, person.Device!);
            }
            PassStep();
        }
        Note("They agree on games");
        Agree();
        Note("They all go home");
        foreach (Visitor person in people.Where(static person => person.Device != null)) End(person, saysGoodbye: true, double.MaxValue);
        server.Pass(15 * 60);
        JudgeEmptyServer();
    }

    void Pass(double seconds)
    {
        for (double end = now + seconds; now < end;) PassStep();
    }

    void PassUntil(Func<bool> isTrue, double seconds, string wrong)
    {
        for (double end = now + seconds; !isTrue(); PassStep())
        {
            if (now < end) continue;
            Blame(wrong, string.Join(", ", people.Select(person => $"{person.Name}: {person.Sees} {person.Device?.Ask<string>(nameof(DeviceSide.Notices))}")));
            return;
        }
    }

    void PassStep()
    {
        if (serverIsOff && now >= serverBack)
        {
            serverIsOff = false;
            server.Restart();
            PrepareServer();
        }
        people.ForEach(ComeBack);
        foreach (Visitor person in people)
        {
            if (person.AsleepSince == null) person.Device?.Do(nameof(DeviceSide.Live), Step, false);
            person.Other?.Do(nameof(DeviceSide.Live), Step, false);
        }
        net.Advance(Step);
        now += Step;
        for (unspent += Step; unspent >= 1; unspent--)
            if (!serverIsOff) server.Pass(1);
        foreach (Visitor person in people.Where(static person => person is { Device: not null, AsleepSince: null }))
            See(person, person.Device!.Ask<string>(nameof(DeviceSide.Scene)));
        Watch();
    }

    // ---- coming and going --------------------------------------------------------------------------------------------

    void Start(Visitor person)
    {
        person.Device = new(person.Name, seed: person.Number, phone: person.Number % 2 == 1, CarrierOf(person));
        person.Device.Do(nameof(DeviceSide.StartInMenu), Address, person.Name);
        (person.Returns, person.NextAct, person.CutUntil, person.SaidGoodbye) = (double.MaxValue, now + SignIn, 0, false);
    }

    void End(Visitor person, bool saysGoodbye, double length)
    {
        if (saysGoodbye)
        {
            person.Device!.Do(nameof(DeviceSide.CloseWindow));
            person.SaidGoodbye = Reaches(person) && person.Sees == "lobby";
            net.Advance(0.2f);
        }
        End(person, person.Device!);
        (person.Device, person.AsleepSince, person.Returns) = (null, null, now + length);
        See(person, "nothing at all");
    }

    /// <summary>The error of a device is of a class of its own copy.</summary>
    void End(Visitor person, Device device)
    {
        try
        {
            device.End(true);
        }
        catch (Exception error) when (error.GetType().Name == nameof(TestFailure))
        {
            Blame("A device logs an error", $"{person.Name}: {error.Message}");
        }
    }

    void ComeBack(Visitor person)
    {
        if (now < person.Returns) return;
        person.Returns = double.MaxValue;
        if (person.Device == null) Start(person);
        else
        {
            // Every other device counts the time of its sleep.
            person.Device.Do(nameof(DeviceSide.WakeUp), person.Number % 2 == 0 ? (float)(now - person.AsleepSince!.Value) : 0);
            person.AsleepSince = null;
        }
    }

    void See(Visitor person, string what)
    {
        if (what == person.Sees) return;
        (person.Sees, person.SeesSince) = (what, now);
        Note($"{person.Name} sees {what}");
    }

    void BringTrouble(Visitor person, Device device)
    {
        int length = Of(chance.Next(2, 20), chance.Next(20, 100), chance.Next(100, 200)), trouble = chance.Next(7);
        Note($"{person.Name} has trouble {trouble} for {length} s");
        switch (trouble)
        {
            case 0 or 1:
                person.CutUntil = now + length;
                break;
            case 2:
                device.Do(nameof(DeviceSide.FallAsleep));
                (person.AsleepSince, person.Returns) = (now, now + length);
                break;
            case 3 or 4:
                End(person, saysGoodbye: trouble == 3, length);
                break;
            case 5 when person.Other == null:
                (person.Other, person.OtherSince) = (device, now);
                Start(person);
                break;
            case 6 when !serverIsOff && Happens(50):
                (serverIsOff, serverBack) = (true, now + Of(1, 5, 40));
                break;
        }
    }

    // ---- what people do ----------------------------------------------------------------------------------------------

    /// <summary>How much they like to press what has this in its path; the first one counts.</summary>
    static readonly (string Part, double Weight)[] attractions =
    [
        ("StatisticsPage/Sheet/Back", 5), ("StatisticsPage", 0.01), ("Options", 0), ("Chat", 0.02), ("Invitation/", 20), ("Window/Answers/", 30),
        ("Plate/Do", 8), ("GameRoom/Sheet/Main", 15), ("Sheet/Next/", 15), ("Sheet/Leave", 0.8), ("MainLobby/Sheet/Back", 0.3), ("Close", 5),
        ("AddBot", 1.5), ("Back", 1), ("Details/", 0.7), ("Seats/", 0.7), ("Tabs", 0.5), ("", 0.2),
    ];

    void Act(Visitor person, Device device)
    {
        if (person.Sees == "menu")
        {
            device.Do(nameof(DeviceSide.GoOnline));
            person.NextAct = now + SignIn;
        }
        else if (person.Sees == "board" && now - person.SeesSince > 5) device.Leave();
        else if (person.Sees == "nothing") device.Do(nameof(DeviceSide.GoOut));
        if (person.Sees != "lobby") return;
        string[] buttons = device.Ask<string[]>(nameof(DeviceSide.Buttons));
        // Most people read that the lobby comes back by itself.
        if (buttons.Length == 0 || Array.Exists(buttons, static path => path.Contains("ConnectionProblem")) && Happens(90)) return;
        bool hasRoom = device.RoomId != "", isReady = device.Ask<bool>(nameof(DeviceSide.IsReady));
        if (Happens(20) && Array.Exists(buttons, static path => path.Contains("MainLobby/Sheet") || path.Contains("GameRoom/Sheet")))
        {
            if (hasRoom) device.Do(nameof(DeviceSide.Invite), Of([.. people]).Name);
            else OpenRoom(person, device);
            return;
        }
        double drawn = chance.NextDouble() * buttons.Sum(Weight);
        string button = person.LastPress = buttons[Math.Max(0, Array.FindIndex(buttons, path => (drawn -= Weight(path)) <= 0))];
        person.Pressed = now;
        int times = Happens(10) ? 2 : 1;
        Note($"{person.Name} presses {button} {times} times");
        for (; times > 0; times--) device.Do(nameof(DeviceSide.Press), button);

        double Weight(string path) => isReady && path.Contains("GameRoom/Sheet/Main") || path.Contains("Next/Ready") && isReady ? 1
            : attractions.First(one => path.Contains(one.Part)).Weight;
    }

    void OpenRoom(Visitor person, Device device)
    {
        string rules = string.Join(' ', new[] { "choice", "ranked", "days", "private", "expansion" }.Where(rule => Happens(rule == "choice" ? 60 : 30)));
        int seats = chance.Next(2, rules.Contains("expansion") ? 8 : 6);
        Note($"{person.Name} opens a room of {seats}: {rules}");
        device.Do(nameof(DeviceSide.OpenTable), seats, rules);
    }

    public void Dispose()
    {
        foreach (Visitor person in people)
        {
            if (person.Device != null) End(person, person.Device);
            if (person.Other != null) End(person, person.Other);
        }
        server.Dispose();
    }
}
