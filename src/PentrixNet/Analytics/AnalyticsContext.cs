/*
 * Keeps the times and counts that belong to one stretch of use, such as one visit to the screens
 * of a promotion. No pause is stored: Resume moves the starting times forward by its length, and a
 * plain difference to the clock then leaves it out.
 */
namespace PentrixNet.Analytics;

/// <summary>What a sequence of events has in common. Times are in seconds and leave pauses out.</summary>
public abstract class AnalyticsContext
{
    double _startContextTime = Clock.UnscaledTime, _startPauseTime;

    public double LifeTime => Clock.UnscaledTime - _startContextTime;

    /// <summary>
    /// Resume measures from this moment, so it needs a call to this one before it.
    /// </summary>
    public virtual void Pause() => _startPauseTime = Clock.UnscaledTime;

    /// <summary>
    /// Start at 10, pause at 30, resume at 50: the start moves to 30, and the lifetime is 20 as it
    /// was before the pause.
    /// </summary>
    public virtual void Resume()
    {
        double paused = Clock.UnscaledTime - _startPauseTime;
        _startContextTime += paused;
        ShiftStart(paused);
    }

    public virtual void Quit() { }

    /// <summary>For those that measure a second time.</summary>
    private protected virtual void ShiftStart(double paused) { }

    private protected static string NewSessionId() => Guid.NewGuid().ToString();
}

/// <summary>One look at the publisher's other games.</summary>
public sealed class CrossPromoAnalyticsContext(string crossPromoType) : AnalyticsContext
{
    string? _screenCurrent;
    double _startScreenTime = Clock.UnscaledTime;

    public string CrossPromoSessionId { get; } = NewSessionId();
    public string CrossPromoType => crossPromoType;
    public string? MoreGameCategory { get; set; }
    public int ScreenCount { get; private set; }
    public string? ScreenPrevious { get; private set; }
    /// <summary>In whole seconds.</summary>
    public int ScreenPreviousTime { get; private set; }
    public bool CrossPromoOpenedEventLogged { get; set; }

    public string? ScreenCurrent
    {
        get => _screenCurrent;
        set
        {
            (ScreenPrevious, _screenCurrent) = (_screenCurrent, value);
            // Counts assignments, even of the same screen again.
            ScreenCount++;
            // The time spent on the screen just left, cut to whole seconds: 4.9 becomes 4. It must
            // be read before the start is set anew.
            ScreenPreviousTime = (int)(Clock.UnscaledTime - _startScreenTime);
            _startScreenTime = Clock.UnscaledTime;
        }
    }

    private protected override void ShiftStart(double paused) => _startScreenTime += paused;
}
