/*
 * Plays one evening from a seed: three or four people press buttons in the menu and the lobby
 * while lines lose calls and the server goes into maintenance. The constructor prepares accounts,
 * matches and devices. Pass then alternates a stretch of trouble with a quiet recovery, after
 * which Judge compares what each device shows with what the server knows, and every person has to
 * reach the lobby. The other overrides steer what is pressed and when maintenance holds. What
 * Judge finds goes through Blame, and a round begins only while Wrongs is empty.
 */
using Velmor.Server;

namespace Velmor.Online.Tests.Menus;

/// <summary>
/// People press whatever the menu, its forms and the lobby offer, also with the accounts of the others. Each time when lines and server are fine
/// again, everything that they see has to be true, and all of them have to find into the lobby.
/// </summary>
sealed class MenuEvening : OnlineEvening<DeviceOwner>
{
    const int Rounds = 4, Recovery = 100, LongestWay = 120;
    const string OtherPassword = "battery staple";

    /// <summary>Before those of the lobby.</summary>
    static readonly (string Part, double Weight)[] attractions =
    [
        ("Entries/Online", 6), ("Entries/Options", 6), ("Entries", 0), ("OptionsPanel/Window/Account", 8), ("OptionsPanel/Window/Close", 3),
        ("OptionsPanel", 0.3), ("AccountSettings/Window/Answers/Back", 20), ("Login/Window/Answers/Main", 30), ("More/Delete", 20), ("Policy/Privacy", 5),
        ("Support", 0.5), ("Forms/", 5), ("MainLobby/Sheet/Back", 60), ("GameRoom/Sheet/Leave", 8),
    ];

    /// <summary>
    /// The particular paths stand before the general ones: "Answers/" is also part of
    /// "Login/Window/Answers/Main", so at the front it would cover the answers that are meant to be
    /// preferred.
    /// </summary>
    static readonly string[] waysToLobby =
        ["Login/Window/Answers/Main", "Entries/Online", "AccountSettings/Window/Answers/Main", "Answers/Back", "Answers/", "Close", "Back"];

    /// <summary>
    /// Measured on the clock of now. Maintenance holds while now is smaller, so 0 ends it at the
    /// next step.
    /// </summary>
    double maintenanceEnds;

    public MenuEvening(int seed) : base(seed)
    {
        net.Delay(Of(0.1f, 0.5f, 3f));
        pauses = [0.5, 1, 2, 4, 12];
        waysBack = [.. waysBack, "ConnectionProblem/Window/Answers/Menu"];
        people = [.. Enumerable.Range(0, Of(3, 4)).Select(static number => new DeviceOwner(number))];
        // Accounts come first, because BeginMatchOverDays looks each player up by name and relies
        // on finding him.
        people.ForEach(RestoreAccount);
        // Everybody opens a table with the next person, and the modulo leads the last one back to
        // the first. With three people the pairs are 0-1, 1-2 and 2-0, so each sits at two tables.
        foreach (DeviceOwner person in people) BeginMatchOverDays(person, people[(person.Number + 1) % people.Count]);
        server.Pass(400);   // the first turns begin without them
        people.ForEach(Start);
    }

    /// <summary>He knows his name and his password again, whatever was done with them.</summary>
    void RestoreAccount(DeviceOwner person) => server.Core.Alone(() =>
    {
        AccountService accounts = server.Core.Accounts;
        Account account = accounts.Book.ByLogin(person.Name) ?? accounts.Register(person.Name, $"{person.Name}@example.org", "");
        // Set on both paths, for an account just registered as well as for one whose password was
        // changed during the evening.
        account.Password = accounts.Passwords.Hash(DeviceSide.Password);
        return true;
    });

    void BeginMatchOverDays(params DeviceOwner[] players) => server.Core.Alone(() =>
    {
        server.Core.Matches.Start(new("Long table", 2, 1440, false, 0, 0, false, true, false, true, true) { RoomId = $"of {players[0].Name}" },
            [.. players.Select(player => new MatchSeat(server.Core.Accounts.Book.ByLogin(player.Name)!.Id, player.Name, 0, 7, 7))]);
        return true;
    });

    protected override void Pass()
    {
        for (int round = 0; round < Rounds && Wrongs.Count == 0; round++)
        {
            net.Lose(Of(0, 0, 2, 10));
            PlayUntil(now + Of(60, 200));
            Note("The trouble ends");
            EndAllTrouble();
            net.Lose(0);
            // A maintenance begun late in the trouble could otherwise reach into the recovery, and
            // people would be judged while the server still turns them away.
            maintenanceEnds = 0;
            Pass(Recovery);
            people.ForEach(Judge);
            // One after another: some have signed in to the same account.
            foreach (DeviceOwner person in people) PassUntil(() => FindsTheLobby(person), LongestWay, "Somebody cannot play online");
        }
    }

    protected override void PassStep()
    {
        // Set anew before each step, so the server enters and leaves maintenance by the clock
        // alone.
        server.Core.Faults.Maintenance = now < maintenanceEnds;
        base.PassStep();
    }

    protected override void BringOtherTrouble(DeviceOwner person, Device device, int length) => maintenanceEnds = now + length;

    protected override void ActInMenu(DeviceOwner person, Device device)
    {
        // The other password makes some sign-ins fail and some changes of password succeed, which
        // is why RestoreAccount is needed later.
        string password = Of(DeviceSide.Password, DeviceSide.Password, OtherPassword), next = Of(DeviceSide.Password, OtherPassword);
        if (Happens(80)) device.Do(nameof(DeviceSide.FillIn), Of([.. people]).Name, password, next);
        if (device.Ask<string[]>(nameof(DeviceSide.Buttons)) is { Length: > 0 } buttons) PressAny(person, device, buttons);
    }

    /// <summary>
    /// The first part contained in the path wins: "Entries/Online" gets 6, while another button
    /// under "Entries" falls through to 0. Without a hit Array.Find gives a default tuple, whose
    /// Part is null, and the base decides.
    /// </summary>
    protected override double Attraction(string path) =>
        Array.Find(attractions, one => path.Contains(one.Part)) is { Part: not null } own ? own.Weight : base.Attraction(path);

    protected override void GoOnline(DeviceOwner person, Device device)
    {
        person.NextAct = now + 3;
        // Somebody may have changed the password or the account may be gone, and then the form
        // filled in below would not let him in.
        RestoreAccount(person);
        device.Do(nameof(DeviceSide.FillIn), person.Name, DeviceSide.Password, DeviceSide.Password);
        PressFirst(person, waysToLobby);
    }

    void Judge(DeviceOwner person)
    {
        Device device = person.Device!;
        // A token that the server does not know leads to the empty Guid. A session that is null
        // below means that he is not signed in.
        Guid account = server.Core.Sessions.AccountOf(device.Ask<string>(nameof(DeviceSide.Token)), out _) ?? Guid.Empty;
        Session? session = server.Core.Sessions.Find(account);
        string stand = $"{person.Name} sees {person.Sees}, and for the server {session?.Name ?? "nobody"} is at {session?.Place}";
        Note(stand);
        bool isInMenu = person.Sees == "menu", isInLobby = person.Sees == "lobby";
        bool isTold = device.Ask<string>(nameof(DeviceSide.Notices)).Contains("ConnectionProblem");
        // Connecting is wrong by now in any case. Other waiting is excused if the notice about the
        // connection is open.
        if (device.Ask<bool>(nameof(DeviceSide.IsConnecting)) || device.Ask<bool>(nameof(DeviceSide.Waits)) && !isTold)
            Blame("Somebody waits before a turning wheel", stand);
        if (isInLobby && isTold != (session == null)) Blame("The lobby does not say whether somebody is signed in", stand);
        if (session != null && (isInMenu && session.Place != Place.Nowhere || isInLobby && session.Place is not (Place.Lobby or Place.Room)))
            Blame("The server takes somebody for elsewhere", stand);
        // A negative mark is not compared. Otherwise it has to equal the number of his games in
        // which it is his turn.
        int marked = device.Ask<int>(nameof(DeviceSide.WaitingTurns)), waiting = server.Core.Matches.GamesOf(account).Count(static game => game.IsPlayerTurn);
        if (isInMenu && marked >= 0 && marked != waiting) Blame("The menu marks other turns than wait", $"{marked} instead of {waiting}: {stand}");
        // People with even numbers sit at computers. These have to stay awake at the board of a
        // match that is not over days, or in the lobby without a connection notice, and may sleep
        // everywhere else.
        bool plays = person.Sees == "board" && !device.Ask<bool>(nameof(DeviceSide.IsOverDays));
        // Phones do as their player chose.
        if (person.Number % 2 == 0 && device.Ask<bool>(nameof(DeviceSide.StaysAwake)) != (plays || isInLobby && !isTold))
            Blame("A computer falls asleep, or never does", stand);
    }
}
