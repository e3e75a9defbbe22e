namespace Velmor.UI;

/// <summary>How the seconds that a player has left are written.</summary>
public static class ClockTexts
{
    const int Day = 86400, Hour = 3600, Minute = 60;

    /// <summary>For games that go on for days.</summary>
    public static string PlayAndGo(int seconds) => $"{seconds / Day}d {PlayAndStay(seconds)}";

    /// <summary>Without days: nobody has that long.</summary>
    public static string PlayAndStay(int seconds) => $"{seconds % Day / Hour:00}:{seconds % Hour / Minute:00}:<size=60%>{seconds % Minute:00}";

    /// <summary>In a list: with days where there are any.</summary>
    public static string Plain(int seconds)
    {
        string days = seconds >= Day ? $"{seconds / Day}d " : "";
        return $"{days}{seconds % Day / Hour:00}:{seconds % Hour / Minute:00}:{seconds % Minute:00}";
    }

    /// <summary>For some minutes.</summary>
    public static string Short(int seconds) => $"{seconds / Minute}:{seconds % Minute:00}";
}
