using System.Globalization;
using Velmor.GameLogic.Services;

namespace Velmor.Analytics;

/// <summary>How long the game is used: in this session, in its matches, and in all. Sessions and totals outlive the program.</summary>
public static partial class AnalyticsEventData
{
    const string TIME_SESSION_START_KEY = "TimeSessionStart", TIME_SESSION_GAMEPLAY_START_KEY = "TimeSessionGameplayStart",
        TIME_SESSION_GAMEPLAY_KEY = "TimeSessionGameplay", TIME_LTD_KEY = "TimeLTD", TIME_LTD_GAMEPLAY_KEY = "TimeLTDGameplay";

    /// <summary>Seconds of the session that the totals hold already.</summary>
    static long timeSessionTimestamp, timeSessionGameplayTimestamp;
    /// <summary>Of the present match.</summary>
    static long timeGameplaySeconds;
    /// <summary>The match rests since the player looked away.</summary>
    static DateTime? timeStopDate;

    /// <summary>When the session began, in milliseconds since 1970.</summary>
    public static long sessionStart { get; private set; }

    static void ForgetTimes() => (timeSessionTimestamp, timeSessionGameplayTimestamp, timeGameplaySeconds, timeStopDate, sessionStart) = (0, 0, 0, null, 0);

    public static void SessionTimeStart()
    {
        sessionStart = (long)(Clock.UtcNow - DateTime.UnixEpoch).TotalMilliseconds;
        timeSessionTimestamp = 0;
        Prefs.SetInPassing(TIME_SESSION_START_KEY, Write(Clock.UtcNow));
    }

    /// <param name="inGameplay">a match is on the screen</param>
    public static void SessionTimeEnd(bool inGameplay)
    {
        TimeLTD();
        if (inGameplay) TimeLTDGameplay();
        CleanSessionTimes();
    }

    /// <summary>The marks of what was counted go with the times that they belong to: otherwise the next session would begin below zero.</summary>
    public static void CleanSessionTimes()
    {
        timeStopDate = null;
        timeGameplaySeconds = 0;
        timeSessionTimestamp = 0;
        timeSessionGameplayTimestamp = 0;
        foreach (string key in (string[])[TIME_SESSION_START_KEY, TIME_SESSION_GAMEPLAY_START_KEY, TIME_SESSION_GAMEPLAY_KEY]) Prefs.SetInPassing(key, "");
    }

    public static long TimeSession() => SecondsSince(TIME_SESSION_START_KEY);
    public static long TimeSessionGameplay() => Number(TIME_SESSION_GAMEPLAY_KEY) + SecondsSince(TIME_SESSION_GAMEPLAY_START_KEY);

    /// <summary>In all, until now.</summary>
    public static long TimeLTD() => AddTo(TIME_LTD_KEY, TimeSession(), ref timeSessionTimestamp);
    public static long TimeLTDGameplay() => AddTo(TIME_LTD_GAMEPLAY_KEY, TimeSessionGameplay(), ref timeSessionGameplayTimestamp);

    static long AddTo(string key, long session, ref long counted)
    {
        long total = Number(key) + session - counted;
        counted = session;
        Prefs.SetInPassing(key, total.ToString(CultureInfo.InvariantCulture));
        return total;
    }

    public static void SessionGamePlayTimeStart()
    {
        UpdateGamePlayTime();
        Prefs.SetInPassing(TIME_SESSION_GAMEPLAY_KEY, TimeSessionGameplay().ToString(CultureInfo.InvariantCulture));   // of a match whose end nobody reported
        Prefs.SetInPassing(TIME_SESSION_GAMEPLAY_START_KEY, Write(Clock.UtcNow));
    }

    static void UpdateGamePlayTime()
    {
        if (ReadTime(TIME_SESSION_GAMEPLAY_START_KEY) is { } start) timeGameplaySeconds += (long)((timeStopDate ?? Clock.UtcNow) - start).TotalSeconds;
        timeStopDate = null;
    }

    /// <summary>Seconds played in this match, to be asked at its end. They count until the player first looked away.</summary>
    public static long TimeActiveSec()
    {
        UpdateGamePlayTime();
        return timeGameplaySeconds;
    }

    public static void SessionGameplayTimeEnd()
    {
        Prefs.SetInPassing(TIME_SESSION_GAMEPLAY_KEY, TimeSessionGameplay().ToString(CultureInfo.InvariantCulture));
        Prefs.SetInPassing(TIME_SESSION_GAMEPLAY_START_KEY, "");
        TimeLTDGameplay();
        timeGameplaySeconds = 0;
    }

    /// <param name="newSession">the player was away for long</param>
    public static void ApplicationFocusChanged(bool hasFocus, bool newSession)
    {
        if (!hasFocus)
        {
            timeStopDate = Clock.UtcNow;
            HideScreens();
            return;
        }
        ShowScreensAgain();
        if (!newSession) return;
        SessionTimeStart();
        if (IsInGameplay) SessionGamePlayTimeStart();
    }

    /// <summary>A match that is not over is on the screen.</summary>
    public static bool IsInGameplay => Game.IsInMatchScene && GameServices.CurrentGame?.GameManager is { GameFinished: false };

    static long SecondsSince(string key) => ReadTime(key) is { } start ? (long)(Clock.UtcNow - start).TotalSeconds : 0;

    static long Number(string key) =>
        long.TryParse(Prefs.GetText(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long number) ? number : 0;
}
