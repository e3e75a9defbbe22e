/*
 * Turns one typed line into a change or a question to the running core and returns the text to
 * show. Run splits the line and matches its words; a command that fits no pattern, or whose number
 * or times cannot be read, ends at the help text. Whatever reads players or accounts or sets a
 * fault switch goes through core.Alone, while the words are parsed before that.
 */
using System.Globalization;

namespace Velmor.Server;

/// <summary>What can be typed while the server runs, for trials by hand. There is no other way to these switches.</summary>
sealed class ServerConsole(ServerCore core)
{
    const string Help = "players | maintenance on|off | planned HOUR:MINUTE HOUR:MINUTE|off (GMT) | forget NAME | signout NAME | "
        + "clock MINUTES|off | drop EVERY (0: none) | hash wrong|right | stop";

    /// <returns>the answer; null when the server is to stop</returns>
    public string? Run(string line)
    {
        // At most two parts, so a name with spaces or both times of "planned 22:00 23:30" stay
        // together in words[1].
        var words = line.Split(' ', 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        return words switch
        {
            [] => "",
            ["stop"] => null,
            ["players"] => core.Alone(Players),
            ["maintenance", "on" or "off"] => Set(() => core.Faults.Maintenance = words[1] == "on"),
            ["planned", "off"] => Set(() => core.Faults.PlannedMaintenance = null),
            ["planned", var text] when Times(text) is { } times => Set(() => core.Faults.PlannedMaintenance = times),
            ["hash", "wrong" or "right"] => Set(() => core.Faults.WrongDigest = words[1] == "wrong"),
            ["clock", "off"] => Set(() => core.Faults.ClockMinutes = null),
            ["clock", var text] when Number(text) is > 0 and { } minutes => Set(() => core.Faults.ClockMinutes = minutes),
            ["drop", var text] when Number(text) is { } every => Set(() => core.Faults.DropEvery = every),
            ["forget", var name] => core.Alone(() => Forget(name)),
            ["signout", var name] => core.Alone(() => SignOut(name)),
            _ => Help,
        };
    }

    string Players()
    {
        var lines = core.Sessions.All.Where(player => player.IsSignedIn).OrderBy(player => player.Name, StringComparer.OrdinalIgnoreCase)
            .Select(player => $"{player.Name}: {player.Place} {player.RoomId}".TrimEnd()).ToList();
        return lines.Count == 0 ? "Nobody is signed in." : string.Join(Environment.NewLine, lines);
    }

    /// <summary>
    /// Looks among signed-in players only and takes the first of that name. The token is kept,
    /// unlike with SignOut, which goes by the login and also finds accounts without a session.
    /// </summary>
    string Forget(string name)
    {
        if (core.Sessions.All.FirstOrDefault(player => player.IsSignedIn && player.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is not { } player)
            return $"{name} is not signed in.";
        core.Sessions.Forget(player);
        return "Done. The device will sign in again.";
    }

    string SignOut(string name)
    {
        if (core.Accounts.Book.ByLogin(name) is not { } account)
            return $"There is no account {name}.";
        core.Accounts.SignOut(account);
        return "Done. Its devices will ask for the password.";
    }

    string Set(Action change) => core.Alone(() =>
    {
        change();
        return "Done.";
    });

    /// <summary>The next time that it is so late, and the end after it.</summary>
    (DateTime, DateTime)? Times(string text)
    {
        if (text.Split(' ') is not [var first, var second]
            || !TimeOnly.TryParse(first, CultureInfo.InvariantCulture, out var start)
            || !TimeOnly.TryParse(second, CultureInfo.InvariantCulture, out var end))
            return null;
        var now = core.Clock.GetUtcNow().UtcDateTime;
        var begin = now.Date + start.ToTimeSpan();
        // At 22:30 a start of 22:00 means tomorrow.
        if (begin < now)
            begin = begin.AddDays(1);
        // The difference of two TimeOnly values wraps at midnight and is never negative: 23:00 to
        // 01:00 gives two hours, so the end falls on the next day.
        return (begin, begin + (end - start));
    }

    /// <summary>
    /// Digits only: a sign, a space or an overflow gives null. Zero passes here, which drop accepts
    /// and clock refuses.
    /// </summary>
    static int? Number(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
}
