/*
 * Counts the seconds of the running session and of the play within it, and keeps totals over
 * earlier sessions in KeyValueStore. Pause and Quit store the session's times under the "previous"
 * keys, and the constructor of the next session adds them to the "finished" totals. The lifetime
 * figures are those totals plus the running session.
 */
using PentrixNet.Foundation;

namespace PentrixNet.Analytics;

/// <summary>How long the program has been used, in this session and in all.</summary>
public sealed class ApplicationAnalyticsContext : AnalyticsContext
{
    const string TimePrevious = "TimePreviousSession", TimeFinished = "CumulatedTimeFinishedSession";
    const string GameplayPrevious = "TimeGameplayPreviousSession", GameplayFinished = "CumulatedTimeGameplayFinishedSession";

    double? _startGameplayTime;
    double _finishedGameplayTime;

    public ApplicationAnalyticsContext()
    {
        AddPrevious(TimePrevious, TimeFinished);
        AddPrevious(GameplayPrevious, GameplayFinished);
    }

    public string AppBootSessionId { get; } = NewSessionId();
    public int TimeSession => (int)LifeTime;
    /// <summary>
    /// Closed stretches plus the running one, cut to whole seconds: 40 finished and a start at 100
    /// give 52 when the clock stands at 112.5.
    /// </summary>
    public int TimeSessionGameplay => (int)(_finishedGameplayTime + (_startGameplayTime is { } start ? Clock.UnscaledTime - start : 0));
    public int LifeToDateTime => KeyValueStore.GetInt(TimeFinished, 0) + TimeSession;
    public int LifeToDateTimeGameplay => KeyValueStore.GetInt(GameplayFinished, 0) + TimeSessionGameplay;

    /// <summary>
    /// Call StopGameplay before starting again: a new start replaces the old one, and only
    /// StopGameplay adds a stretch to the sum.
    /// </summary>
    public void StartGameplay() => _startGameplayTime = Clock.UnscaledTime;

    public void StopGameplay()
    {
        if (_startGameplayTime is { } start) _finishedGameplayTime += Clock.UnscaledTime - start;
        _startGameplayTime = null;
    }

    /// <summary>
    /// Storing here too means that a program ended while paused still leaves its times for the next
    /// start.
    /// </summary>
    public override void Pause()
    {
        base.Pause();
        Keep();
    }

    public override void Quit() => Keep();

    /// <summary>
    /// Moving the start forward leaves the pause out of the count. When no play is running the
    /// start is null and stays null.
    /// </summary>
    private protected override void ShiftStart(double paused) => _startGameplayTime += paused;

    void Keep()
    {
        KeyValueStore.SetInt(TimePrevious, TimeSession);
        KeyValueStore.SetInt(GameplayPrevious, TimeSessionGameplay);
    }

    /// <summary>
    /// With 500 finished and 60 previous, the total becomes 560 and previous 0.
    /// </summary>
    static void AddPrevious(string previous, string finished)
    {
        KeyValueStore.SetInt(finished, KeyValueStore.GetInt(finished, 0) + KeyValueStore.GetInt(previous, 0));
        KeyValueStore.SetInt(previous, 0);   // else it would count again if this session ends without a word
    }
}
