/*
 * Turns a number of seconds into a short localized text for lists, in days, hours or minutes.
 */
namespace Assets.Scripts.Utilities;

/// <summary>Tells a time in one unit, rounded up.</summary>
public static class DateConverter
{
    const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>
    /// The largest unit that fits wins: 5400 seconds give 5400 / 3600 + 1 = 2 hours.
    /// </summary>
    public static string SecondsToMMHHmmssFormat(int total) => total switch
    {
        >= Day => $"{total / Day + 1} {Texts.Get("Lobby/Days")}",
        >= Hour => $"{total / Hour + 1} {Texts.Get("Lobby/Hours")}",
        >= Minute => $"{total / Minute + 1} {Texts.Get("Lobby/MinutesAbbreviation")}",
        _ => $"<1 {Texts.Get("Lobby/MinutesAbbreviation")}",
    };
}
