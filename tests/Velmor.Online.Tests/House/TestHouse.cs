using Velmor.Server;
using Velmor.Server.Tests;
using Velmor.Server.Tests.Matches;

namespace Velmor.Online.Tests;

/// <summary>A server and a device for each person, all on one thread and one clock. The people play by clicking what they see.</summary>
sealed class TestHouse : IDisposable
{
    const string Address = "http://127.0.0.1:5080/";
    const float Turn = 0.2f;
    /// <summary>In steps of 0.2 s.</summary>
    const int LongestStill = 600, LongestRest = 600;

    readonly TestServer server = new();
    readonly List<string> problems = [];
    readonly List<Device> gone = [];
    readonly string matchId;
    readonly int seed;
    double unspent;

    public TestHouse(int seed, int bots, params string[] people) : this(seed, bots, overDays: false, clock: null, people) { }

    /// <param name="clock">Minutes that each player has; otherwise an hour or, over days, a day.</param>
    public TestHouse(int seed, int bots, bool overDays, int? clock, params string[] people)
    {
        Net = new(seed);
        this.seed = seed;
        PrepareServer();
        Faults.ClockMinutes = clock;
        Devices = [.. people.Select((name, i) => new Device(name, seed + i, phone: i % 2 == 1, CarrierOf(name)))];
        foreach (Device device in Devices) device.SignIn(Address);
        Run(5);

        Devices[0].OpenRoom(people.Length + bots, overDays);
        RunUntil(() => Devices[0].RoomId != "");
        matchId = Devices[0].RoomId;
        foreach (Device guest in Devices.Skip(1)) guest.JoinRoom(matchId);
        RunUntil(() => Devices.TrueForAll(device => device.RoomId == matchId));
        for (int bot = 0; bot < bots; bot++) Devices[0].AddBot(people.Length + bot, 1 + bot % 3);
        Run(2);
        Devices[0].StartMatch();
        RunUntil(() => server.Core.Matches.IsRunning(matchId));
    }

    public TestNet Net { get; }
    public List<Device> Devices { get; }
    public Faults Faults => server.Core.Faults;
    /// <summary>Or nobody plays it any more.</summary>
    public bool IsOver => Devices.Count == 0 || server.Core.Matches.Find(matchId) is not { IsOver: false };
    public bool IsFighting => !IsOver && Host.Match.combatManager.battlefields.Count > 0;
    /// <summary>People may lose the match, and who has lost it for good is not waited for. Elsewhere that is a fault.</summary>
    public bool LetsPeopleGo { get; init; }
    /// <summary>The game server is too busy for new sign-ins.</summary>
    public bool LetsNobodyIn { get; set; }
    /// <summary>Whose turn it is for the server.</summary>
    public string NameAtTurn => Host.Match.PlayerCurrent!.Name;
    public bool HasBot(string name) => Host.Seats.Exists(seat => seat.Name == name && seat.IsTakenOver);
    MatchHost Host => server.Core.Matches.Find(matchId)!;

    Carrier CarrierOf(string sender) => (verb, address, headers, body, timeLimit, answer) => Net.Carry(address.Contains("/Velmor/"), timeLimit, () =>
    {
        if (LetsNobodyIn && address.EndsWith("SimpleLogin", StringComparison.Ordinal)) return (503, []);
        ServerReply reply = server.Take(verb, address, headers, body, sender);
        return (reply.Status, reply.Body);
    }, answer);

    /// <summary>0.2 s for everybody.</summary>
    bool Step(bool acts)
    {
        bool acted = false;
        foreach (Device device in Devices) acted |= device.Play(acts);
        Net.Advance(Turn);
        for (unspent += Turn; unspent >= 1; unspent--) server.Pass(1);
        if (LetsPeopleGo) LetGo();
        return acted;
    }

    void LetGo()
    {
        // Whose time ran out while nobody else was there sees the scores, although somebody may come back and play on.
        gone.AddRange(Devices.Where(device => device.IsOutside() ? !IsAwaited(device) : !IsOver && device.Scores() != ""));
        Devices.RemoveAll(gone.Contains);
    }

    bool IsAwaited(Device device) => !IsOver && (Host.Seats.Find(seat => seat.Name == device.Name) is not { } seat || Host.MayReturn(seat));

    public bool HasGone(Device device) => gone.Contains(device);

    void Run(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Turn) Step(acts: false);
    }

    public void RunUntil(Func<bool> isTrue, bool acts = false)
    {
        for (int waited = 0; !isTrue(); waited++)
        {
            Assert.True(waited < (acts ? 5 : 1) * LongestRest, $"It does not happen: {Stands}\n{string.Join('\n', problems)}");
            Step(acts);
        }
    }

    /// <summary>One more person comes to the lobby and watches the match.</summary>
    public Device Watch(string name)
    {
        var watcher = new Device(name, seed: 1, phone: false, CarrierOf(name));
        Devices.Add(watcher);
        watcher.SignIn(Address);
        Run(5);
        watcher.Watch(matchId);
        RunUntil(watcher.IsPlaying, acts: true);
        return watcher;
    }

    /// <summary>While everybody is away: whoever comes back takes the match up as it is then.</summary>
    public void GoFar() => Host.Match.GoFar(new(seed));

    public void PlayUntil(int round)
    {
        (int, int, int) stand = default;
        for (int still = 0; !IsOver && Host.Match.TurnCount + 1 < round; still++)
        {
            bool acted = Step(acts: true);
            if (IsOver) return;
            AssertRightClocksRun();
            (int, int, int) now = (Host.Match.TurnCount, Host.Match.PlayerCurrentId, Host.Match.PlayerCurrent!.currentMatSection);
            if (acted || now != stand) still = 0;
            stand = now;
            if (still > LongestStill) Fail("Nobody has anything to do");
        }
    }

    /// <summary>Until everybody has seen the scores.</summary>
    public void PlayToTheEnd()
    {
        PlayUntil(int.MaxValue);
        RunUntil(() => Devices.TrueForAll(device => device.Scores() != ""));
        if (Devices.Count == 0) return;
        Assert.Single(Devices.Select(device => device.Scores()).Distinct());
        RunUntil(() => Devices.TrueForAll(device => device.HasRightAward()));
    }

    /// <summary>The server ends at this moment, and another one begins with what was stored.</summary>
    public void RestartServer()
    {
        server.Restart();
        PrepareServer();
    }

    /// <summary>The game of that player ends without a word, and he starts it again.</summary>
    public Device StartAnew(Device device)
    {
        int place = Devices.IndexOf(device);
        device.End(LetsPeopleGo);
        Devices[place] = new(device.Name, seed + place, phone: place % 2 == 1, CarrierOf(device.Name));
        Devices[place].SignIn(Address);
        return Devices[place];
    }

    void PrepareServer()
    {
        server.Core.Log = problems.Add;
        server.Core.Matches.NewChance = () => new(seed);
    }

    /// <summary>Everything has arrived on both sides, and has been shown.</summary>
    bool IsQuiet => Devices.TrueForAll(device => device.IsQuiet())
        && server.Core.Sessions.All.All(player => player.Outbox.Count == 0 || gone.Exists(device => device.Name == player.Name));

    /// <summary>After each turn every device compared its match with the server's. Once all is shown, the boards show it, too.</summary>
    public void AssertAllAgree()
    {
        AssertBoardsAreRight();
        foreach (Device device in Devices) Assert.Equal((device.Name, 0), (device.Name, device.Differences()));
    }

    public void AssertBoardsAreRight()
    {
        bool isChoosing = false;
        for (int rest = 0, waited = 0; rest < 20; rest = IsQuiet && !isChoosing ? rest + 1 : 0, waited++)
        {
            if (LetsPeopleGo && IsOver) return;
            // Several people on a bad network often hear that somebody is silent, or back.
            if (waited > 5 * LongestRest) Fail("It does not become quiet");
            isChoosing = Devices.Exists(device => device.IsChoosing());
            Step(acts: isChoosing);
        }
        foreach (Device device in Devices)
            if (device.BoardFaults() is not "" and var faults) Fail($"{device.Name} shows {faults}");
        if (!IsOver) AssertRightClocksRun();
    }

    /// <summary>On all devices that have shown everything, exactly the time of those runs whom the match asks.</summary>
    void AssertRightClocksRun()
    {
        string asked = string.Join(' ', Host.Seats.Where(Host.IsTurnOf).Select(seat => seat.Name).Order());
        foreach (Device device in Devices.Where(HasAllNews))
            if (device.WhoseTimeRuns() is var shown && shown != asked)
                Fail($"At {device.Name}'s device the time of '{shown}' runs instead of '{asked}'");
    }

    /// <summary>A device may not have noticed yet that the server was started anew.</summary>
    bool HasAllNews(Device device) => device.IsPlaying() && device.IsQuiet()
        && server.Core.Sessions.All.Any(player => player.Name == device.Name && player is { Place: Place.Match, Outbox.Count: 0 });

    string Stands => string.Join('\n', Devices.Select(device => $"{device.Name}: {device.Stand()}"));

    void Fail(string what)
    {
        string turn = $"in round {Host.Match.TurnCount + 1} in the turn of {Host.Match.PlayerCurrent!.matFaction.faction}";
        Assert.Fail($"{what} {turn}\n{Stands}\n{string.Join('\n', problems)}");
    }

    public void Dispose()
    {
        foreach (Device device in Devices.Concat(gone)) device.End(LetsPeopleGo);
        server.Dispose();
    }
}
