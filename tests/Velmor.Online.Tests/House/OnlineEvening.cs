/*
 * Runs an evening in steps of half a second and keeps the diary and the list of broken rules.
 * WrongsOf calls the Pass of the derived class, ends everything and returns the report; that Pass
 * moves time on with PlayUntil, PassUntil or Pass(seconds), which all go through PassStep. Trouble
 * is stored as points in time on the person or the server, and PassStep ends it when the clock
 * gets there. A person without a Device has no program running, and one with AsleepSince set has a
 * sleeping one; both come back at Returns. Derived classes fill the list of people.
 */
using System.Text;
using Velmor.Server;
using Velmor.Server.Tests;

namespace Velmor.Online.Tests;

/// <summary>Somebody at his device.</summary>
class DeviceOwner(int number)
{
    public int Number => number;
    /// <summary>
    /// Numbers go from 0 to 7; a higher one throws.
    /// </summary>
    public string Name { get; } = new[] { "Anna", "Benno", "Clara", "David", "Emma", "Fritz", "Greta", "Hans" }[number];
    public Device? Device { get; set; }
    /// <summary>
    /// The time on the evening's clock until which his line is dead; 0 means that it holds.
    /// </summary>
    public double CutUntil { get; set; }
    public double? AsleepSince { get; set; }
    /// <summary>
    /// When his sleeping device wakes or his ended program starts again. MaxValue means that
    /// nothing is due.
    /// </summary>
    public double Returns { get; set; } = double.MaxValue;
    public double NextAct { get; set; }
    public string LastPress { get; set; } = "";
    public double Pressed { get; set; }
    /// <summary>
    /// The scene at the end of the last step, not necessarily that of this moment; "nothing at all"
    /// once his program has ended.
    /// </summary>
    public string Sees { get; set; } = "";
    public double SeesSince { get; set; }
    /// <summary>He has closed the lobby, and the server heard it.</summary>
    public bool SaidGoodbye { get; set; }
}

/// <summary>
/// Real devices and a real server on one clock. People press whatever they see, while lines break and programs, devices and the server come and go.
/// <see cref="Wrongs"/> gets a line for each rule that was broken.
/// </summary>
abstract partial class OnlineEvening<T> : IDisposable where T : DeviceOwner
{
    const string Address = "http://127.0.0.1:5080/";
    /// <summary>
    /// A half is exact in binary, so adding it up brings no rounding errors into the clock or the
    /// server's seconds.
    /// </summary>
    const float Step = 0.5f;
    protected const int SignIn = 10;

    protected readonly TestServer server = new();
    protected readonly Random chance;
    protected readonly TestNet net;
    protected List<T> people = [];
    protected double[] pauses = [0.5, 1, 2, 4, 8, 15, 30];
    protected double now, serverBack;
    protected bool serverIsOff;
    /// <summary>
    /// Time that has passed but was not yet given to the server, which gets whole seconds.
    /// </summary>
    float unspent;

    protected OnlineEvening(int seed)
    {
        (chance, net) = (new(seed), new(seed));
        PrepareServer();
    }

    public List<string> Diary { get; } = [];
    public SortedDictionary<string, string> Wrongs { get; } = [];

    protected TValue Of<TValue>(params TValue[] values) => values[chance.Next(values.Length)];
    protected bool Happens(int percent) => chance.Next(100) < percent;
    protected void Note(string what) => Diary.Add($"{now,6:0.0} {what}");

    /// <summary>
    /// Keeps the first case of each rule; later ones leave no trace, not even in the diary.
    /// </summary>
    protected void Blame(string rule, string what)
    {
        if (Wrongs.TryAdd(rule, $"{rule} ({what})")) Note($"WRONG: {rule} ({what})");
    }

    protected bool Reaches(T person) => !serverIsOff && now >= person.CutUntil && person.AsleepSince == null;

    void PrepareServer()
    {
        // Has to be set again after each restart. Every generator handed out here starts from 1,
        // whatever the seed of the evening.
        server.Core.Log = Note;
        server.Core.Matches.NewChance = static () => new(1);
    }

    Carrier CarrierOf(T person) => (verb, address, headers, body, timeLimit, answer) => net.Carry(isRepeated: true, timeLimit, () =>
    {
        // Reach is checked twice. Here the call is lost before the server sees it; in the last
        // line the server has already acted, but the answer is lost and the device gets status 0.
        if (!Reaches(person)) return (0, []);
        ServerReply reply = server.Take(verb, address, headers, body, person.Name);
        if (verb != "GET") JudgeCall(person, new Uri(address).AbsolutePath, Encoding.UTF8.GetString(body), reply);
        return (reply.Status, reply.Body);
    }, (status, reply) => answer(Reaches(person) ? status : 0, reply));

    protected virtual void JudgeCall(T person, string call, string body, ServerReply reply) { }

    // ---- time ------------------------------------------------------------------------------------------------------

    public static string WrongsOf(OnlineEvening<T> evening)
    {
        try
        {
            evening.Pass();
        }
        catch (Exception error)
        {
            // Recorded as a wrong, so that the report still comes with the diary up to that
            // moment.
            evening.Blame("It broke off", $"{error}");
        }
        evening.Dispose();   // ends the devices, which may have logged errors
        return evening.Wrongs.Count == 0 ? "" : $"{string.Join('\n', evening.Wrongs.Values)}\n\n{string.Join('\n', evening.Diary)}";
    }

    protected abstract void Pass();

    /// <summary>People do whatever they can.</summary>
    protected void PlayUntil(double end)
    {
        while (now < end)
        {
            // The filter runs lazily, so each person is checked only when his turn comes, after
            // the others before him have acted.
            foreach (T person in people.Where(person => now >= person.NextAct && person is { Device: not null, AsleepSince: null }))
            {
                person.NextAct = now + Of(pauses);
                if (Happens(2)) BringTrouble(person, person.Device!);
                else Act(person, person.Device!);
            }
            PassStep();
        }
    }

    protected void Pass(double seconds)
    {
        // Nobody presses anything meanwhile, but devices live and people come back. Time passes in
        // whole steps: 0.7 s takes two of them.
        for (double end = now + seconds; now < end;) PassStep();
    }

    protected void PassUntil(Func<bool> isTrue, double seconds, string wrong)
    {
        // The condition is checked before the deadline, so it may still come true on the last
        // step. It is called once a step and may itself act.
        for (double end = now + seconds; !isTrue(); PassStep())
        {
            if (now < end) continue;
            Blame(wrong, string.Join(", ", people.Select(person => $"{person.Name}: {person.Sees} {person.Device?.Ask<string>(nameof(DeviceSide.Notices))}")));
            return;
        }
    }

    protected virtual void PassStep()
    {
        // The restart comes at the end of the outage; until then the old server stands still and
        // is merely out of reach.
        if (serverIsOff && now >= serverBack)
        {
            serverIsOff = false;
            server.Restart();
            PrepareServer();
        }
        // Before the devices live, so that a program just started or woken already takes part in
        // this step.
        people.ForEach(ComeBack);
        people.ForEach(Live);
        net.Advance(Step);
        now += Step;
        // The seconds are used up even while the server is off, so it does not catch up on them
        // later.
        for (unspent += Step; unspent >= 1; unspent--)
            if (!serverIsOff) server.Pass(1);
        foreach (T person in people.Where(static person => person is { Device: not null, AsleepSince: null }))
            See(person, person.Device!.Ask<string>(nameof(DeviceSide.Scene)));
    }

    protected virtual void Live(T person)
    {
        if (person.AsleepSince == null && person.Device != null) Live(person.Device);
    }

    protected static void Live(Device device) => device.Do(nameof(DeviceSide.Live), Step, false);

    void See(T person, string what)
    {
        if (what == person.Sees) return;
        (person.Sees, person.SeesSince) = (what, now);
        Note($"{person.Name} sees {what}");
    }

    // ---- coming and going --------------------------------------------------------------------------------------------

    protected void Start(T person)
    {
        // The number fixes seed and form, so a person gets the same kind of device at each start;
        // odd numbers have phones.
        person.Device = new(person.Name, seed: person.Number, phone: person.Number % 2 == 1, CarrierOf(person));
        person.Device.Do(nameof(DeviceSide.StartInMenu), Address, person.Name);
        (person.Returns, person.NextAct, person.CutUntil, person.SaidGoodbye) = (double.MaxValue, now + SignIn, 0, false);
    }

    protected void End(T person, bool saysGoodbye, double length)
    {
        if (saysGoodbye)
        {
            person.Device!.Do(nameof(DeviceSide.CloseWindow));
            // Must be judged before the device ends, because afterwards he sees nothing at all.
            person.SaidGoodbye = Reaches(person) && person.Sees == "lobby";
            // Gives the goodbye a moment on the network before its device is gone; the clock of
            // the evening does not move.
            net.Advance(0.2f);
        }
        End(person, person.Device!);
        (person.Device, person.AsleepSince, person.Returns) = (null, null, now + length);
        See(person, "nothing at all");
    }

    /// <summary>The error of a device is of a class of its own copy.</summary>
    protected void End(T person, Device device)
    {
        try
        {
            device.End(true);
        }
        catch (Exception error) when (error.GetType().Name == nameof(TestFailure))
        {
            // Any other exception goes on to the caller.
            Blame("A device logs an error", $"{person.Name}: {error.Message}");
        }
    }

    void ComeBack(T person)
    {
        // A device asleep from 100 to 130 is told 30 s if its owner's number is even, and 0 if it
        // is odd.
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

    void BringTrouble(T person, Device device)
    {
        // All three lengths are drawn before one is picked, so short (2 to 19 s), middle (20 to
        // 99) and long trouble (100 to 199) are equally likely.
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
            case 5:
                BringOtherTrouble(person, device, length);
                break;
            // The server has lengths of its own. If it is off already or the coin says no, nothing
            // happens, although the diary names the trouble.
            case 6 when !serverIsOff && Happens(50):
                (serverIsOff, serverBack) = (true, now + Of(1, 5, 40));
                break;
        }
    }

    /// <summary>What only evenings of this kind know.</summary>
    protected abstract void BringOtherTrouble(T person, Device device, int length);

    protected void EndAllTrouble()
    {
        serverBack = Math.Min(serverBack, now);
        // MaxValue has to stay: otherwise ComeBack would try to wake devices that are not asleep.
        // The returns themselves happen in the next step.
        foreach (T person in people) (person.CutUntil, person.Returns) = (0, person.Returns == double.MaxValue ? person.Returns : now);
    }

    public virtual void Dispose()
    {
        // This End leaves Device and Returns as they are.
        foreach (T person in people.Where(static person => person.Device != null)) End(person, person.Device!);
        server.Dispose();
    }
}
