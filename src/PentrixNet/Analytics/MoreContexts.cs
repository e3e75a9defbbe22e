/*
 * Contexts for sign-in, downloads, lobby, shop, screens, matches and tables, to be held by
 * AnalyticsManager while the thing they describe goes on. Values given to a constructor are mostly
 * handed out unchanged. Those derived from TimedAnalyticsContext count from a start of their own,
 * while the match and table contexts use the LifeTime they inherit. ScreenDisplayAnalyticsContext
 * also keeps a history of one step, which moves on whenever its screen is set.
 */
namespace PentrixNet.Analytics;

public sealed class ConnectPentrixNetAnalyticsContext(string connectPath) : AnalyticsContext
{
    public string SigninSessionId { get; } = NewSessionId();
    public string ConnectPath => connectPath;
}

/// <summary>A context with a start of its own, from which its time is told in whole seconds.</summary>
public abstract class TimedAnalyticsContext : AnalyticsContext
{
    /// <summary>
    /// Kept apart from the inherited LifeTime, so that Restart can begin a new count without
    /// touching that.
    /// </summary>
    double start = Clock.UnscaledTime;

    /// <summary>
    /// Cut, not rounded: 12.9 seconds give 12.
    /// </summary>
    private protected int Passed => (int)(Clock.UnscaledTime - start);
    private protected void Restart() => start = Clock.UnscaledTime;
    /// <summary>
    /// Leaves a pause out of the count: with a start at 100 and a pause of 30, the start becomes
    /// 130, and at 140 Passed is 10.
    /// </summary>
    private protected override void ShiftStart(double paused) => start += paused;
}

public sealed class ContentDlAnalyticsContext(string contentId) : TimedAnalyticsContext
{
    /// <summary>
    /// Made once with the object, so another download needs a new context to get an id of its own.
    /// </summary>
    public string DlSessionId { get; } = NewSessionId();
    public string DlContentId => contentId;
    public int DlTime => Passed;
}

public sealed class LobbyAnalyticsContext : TimedAnalyticsContext
{
    public string LobbySessionId { get; } = NewSessionId();
    public int TimeActiveSec => Passed;
}

public sealed class ShopAnalyticsContext(string entryPoint, string defaultItemId) : TimedAnalyticsContext
{
    public string ShopSessionId { get; } = NewSessionId();
    public string EntryPoint => entryPoint;
    public string DefaultItemId => defaultItemId;
    public int TimeActiveSec => Passed;
}

/// <summary>
/// The first screen comes with the constructor, so the count begins at 1 and the previous screen
/// and its time are null until the first change.
/// </summary>
public sealed class ScreenDisplayAnalyticsContext(string firstScreen) : TimedAnalyticsContext
{
    string _screenCurrent = firstScreen;

    public int ScreenCount { get; private set; } = 1;
    public string? ScreenPrevious { get; private set; }
    public int? ScreenPreviousTime { get; private set; }
    public string? Context { get; set; }

    public string ScreenCurrent
    {
        get => _screenCurrent;
        // The right side is read in full before anything is assigned, so ScreenPrevious gets the
        // old name. With "list" entered at 100 and "detail" set at 107.8, the previous screen is
        // "list" with 7 seconds and the count is 2. Setting the same name again counts as a change
        // too.
        set
        {
            (ScreenPrevious, ScreenPreviousTime, _screenCurrent) = (_screenCurrent, Passed, value);
            ScreenCount++;
            // Must come after Passed was read above, or the previous screen's time would be 0.
            Restart();
        }
    }
}

/// <summary>
/// The session id comes from the caller, whereas the lobby and shop contexts make their own.
/// Nullable values are handed on as null, without a default put in their place.
/// </summary>
public sealed class MatchAnalyticsContext(string matchSessionId, string mode, string mapId, string activatedDlc,
    int? playerPlayOrder, int? playerClockSec, string difficulty, bool isOnline, bool isTutorial,
    bool? isAsynchronous, bool? isPrivate, bool? isRanked, bool? isObservable, string? obsAccess, bool? obsShowHiddenInfo) : AnalyticsContext
{
    public string MatchSessionId => matchSessionId;
    public string Mode => mode;
    public string MapId => mapId;
    public string ActivatedDlc => activatedDlc;
    public int? PlayerPlayOrder => playerPlayOrder;
    public int? PlayerClockSec => playerClockSec;
    public string Difficulty => difficulty;
    public bool IsOnline => isOnline;
    public bool IsTutorial => isTutorial;
    public bool? IsAsynchronous => isAsynchronous;
    public bool? IsPrivate => isPrivate;
    public bool? IsRanked => isRanked;
    public bool? IsObservable => isObservable;
    public string? ObsAccess => obsAccess;
    public bool? ObsShowHiddenInfo => obsShowHiddenInfo;
    public int TimeActiveSec => (int)LifeTime;
}

/// <summary>
/// Unlike in the match context, the clock and the flags are required here, so a caller must know
/// them before making the context.
/// </summary>
public sealed class TableAnalyticsContext(string matchSessionId, int playerClockSec,
    bool isAsynchronous, bool isPrivate, bool isRanked, bool isObservable, string obsAccess, bool obsShowHiddenInfo) : AnalyticsContext
{
    public string MatchSessionId => matchSessionId;
    public int PlayerClockSec => playerClockSec;
    public bool IsAsynchronous => isAsynchronous;
    public bool IsPrivate => isPrivate;
    public bool IsRanked => isRanked;
    public bool IsObservable => isObservable;
    public string ObsAccess => obsAccess;
    public bool ObsShowHiddenInfo => obsShowHiddenInfo;
    public int TimeActiveSec => (int)LifeTime;
}
