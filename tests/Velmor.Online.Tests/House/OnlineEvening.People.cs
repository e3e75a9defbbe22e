/*
 * Chooses and carries out what a simulated person does next, going by the scene noted in Sees at
 * the end of the last time step. Act is the undirected way: out of the menu or a match, then in
 * the lobby a weighted random press or now and then a room or an invitation. FindsTheLobby is the
 * directed way: it takes one step towards a quiet lobby at each call and has to be called again as
 * time passes. Both talk to the device only by asking it and by pressing paths. The random choices
 * draw from the shared chance, so one draw more or less changes the rest of an evening with the
 * same seed.
 */
namespace Velmor.Online.Tests;

/// <summary>What people do.</summary>
abstract partial class OnlineEvening<T>
{
    /// <summary>How much they like to press what has this in its path; the first one counts.</summary>
    static readonly (string Part, double Weight)[] attractions =
    [
        ("StatisticsPage/Sheet/Back", 5), ("StatisticsPage", 0.01), ("Options", 0), ("Chat", 0.02), ("Invitation/", 20), ("Window/Answers/", 30),
        ("Plate/Do", 8), ("GameRoom/Sheet/Main", 15), ("Sheet/Next/", 15), ("Sheet/Leave", 0.8), ("MainLobby/Sheet/Back", 0.3), ("Close", 5),
        ("AddBot", 1.5), ("Back", 1), ("Details/", 0.7), ("Seats/", 0.7), ("Tabs", 0.5), ("", 0.2),
    ];

    /// <summary>These lead back to the lists or to the own room, whatever is open.</summary>
    protected string[] waysBack =
    [
        "Answers/Stay", "Answers/Ok", "Answers/Quit", "Answers/No", "Answers/Button0", "Invitation/Decline", "Window/Close", "PlayerStats/Sheet/Back",
        "PlayerStats/Phone/Back", "StatisticsPage/Sheet/Back", "CreateGame/Sheet/BackStep", "CreateGame/Sheet/Back", "Tabs/Join/Tab", "Sheet/JoinOrResume",
    ];

    void Act(T person, Device device)
    {
        if (person.Sees == "menu") ActInMenu(person, device);
        LeaveMatch(person, device);
        if (person.Sees != "lobby") return;
        string[] buttons = device.Ask<string[]>(nameof(DeviceSide.Buttons));
        // Most people read that the lobby comes back by itself.
        if (buttons.Length == 0 || Array.Exists(buttons, static path => path.Contains("ConnectionProblem")) && Happens(90)) return;
        if (Happens(20) && Array.Exists(buttons, static path => path.Contains("MainLobby/Sheet") || path.Contains("GameRoom/Sheet")))
        {
            // The invited person is drawn from all people, so it can be the one who invites.
            if (device.RoomId != "") device.Do(nameof(DeviceSide.Invite), Of([.. people]).Name);
            else OpenRoom(person, device);
            return;
        }
        PressAny(person, device, buttons);
    }

    protected virtual void ActInMenu(T person, Device device) => GoOnline(person, device);

    void LeaveMatch(T person, Device device)
    {
        if (person.Sees == "board" && now - person.SeesSince > 5) device.Leave();
        else if (person.Sees == "nothing") device.Do(nameof(DeviceSide.GoOut));
    }

    /// <summary>
    /// The order of the table decides: "StatisticsPage/Sheet/Back" gets 5, though "StatisticsPage"
    /// and "Back" fit it too. The empty part at the end fits every path, so First finds something.
    /// </summary>
    protected virtual double Attraction(string path) => attractions.First(one => path.Contains(one.Part)).Weight;

    protected void PressAny(T person, Device device, string[] buttons)
    {
        // Asked once, so that the sum and the subtraction below use the same weights.
        bool isReady = device.Ask<bool>(nameof(DeviceSide.IsReady));
        double drawn = chance.NextDouble() * buttons.Sum(Weight);
        // With weights 5, 1 and 0.2 and 5.5 drawn, 0.5 is left after the first and -0.5 after the
        // second, which is pressed. If rounding leaves a rest above zero, FindIndex gives -1 and
        // the first button is taken. The list must not be empty.
        string button = buttons[Math.Max(0, Array.FindIndex(buttons, path => (drawn -= Weight(path)) <= 0))];
        (person.LastPress, person.Pressed) = (button, now);
        int times = Happens(10) ? 2 : 1;
        Note($"{person.Name} presses {button} {times} times");
        for (; times > 0; times--) device.Do(nameof(DeviceSide.Press), button);

        double Weight(string path) => isReady && (path.Contains("GameRoom/Sheet/Main") || path.Contains("Next/Ready")) ? 1 : Attraction(path);
    }

    void OpenRoom(T person, Device device)
    {
        // Join runs the query here, so the rules are drawn before the seats, which depend on them:
        // 2 to 5, or 2 to 7 with the expansion.
        string rules = string.Join(' ', new[] { "choice", "ranked", "days", "private", "expansion" }.Where(rule => Happens(rule == "choice" ? 60 : 30)));
        int seats = chance.Next(2, rules.Contains("expansion") ? 8 : 6);
        Note($"{person.Name} opens a room of {seats}: {rules}");
        device.Do(nameof(DeviceSide.OpenTable), seats, rules);
    }

    /// <summary>The first of these that can be pressed.</summary>
    protected static void PressFirst(T person, params string[] parts)
    {
        // The order of the parts counts, not that of the buttons. If none fits, nothing is
        // pressed.
        string[] buttons = person.Device!.Ask<string[]>(nameof(DeviceSide.Buttons));
        if (parts.Select(part => Array.Find(buttons, path => path.Contains(part))).FirstOrDefault(static path => path != null) is { } button)
            person.Device.Do(nameof(DeviceSide.Press), button);
    }

    /// <summary>One step out of wherever he is.</summary>
    protected bool FindsTheLobby(T person)
    {
        if (person is not { Device: { } device, AsleepSince: null }) return false;
        if (person.Sees == "menu" && now >= person.NextAct) GoOnline(person, device);
        LeaveMatch(person, device);
        if (person.Sees != "lobby") return false;
        if (device.Ask<string>(nameof(DeviceSide.Notices)) != "") PressFirst(person, waysBack);
        // Notices are asked for again because the press above may have closed one.
        return now - person.SeesSince > 5 && !device.Ask<bool>(nameof(DeviceSide.Waits)) && device.Ask<string>(nameof(DeviceSide.Notices)) == "";
    }

    /// <summary>One step out of the menu.</summary>
    protected abstract void GoOnline(T person, Device device);
}
