namespace Velmor.Engine;

/// <summary>
/// Runs its action on the main thread by real time, also while the game is paused.
/// After a slow frame it ticks once, not once for each missed tick.
/// </summary>
public sealed class RealTimeTimer(int milliseconds, bool repeating, Action action) : IDisposable
{
    static readonly List<RealTimeTimer> running = [], due = [];

    static RealTimeTimer() => App.Resetting += running.Clear;

    readonly double seconds = Math.Max(1, milliseconds) / 1000.0;
    double next;

    /// <summary>Started again, it counts from the beginning.</summary>
    public void Start()
    {
        next = Clock.RealTime + seconds;
        if (!running.Contains(this)) running.Add(this);
    }

    public void Stop() => running.Remove(this);

    public void Dispose() => Stop();

    /// <summary>Step 1 of a frame.</summary>
    internal static void RunDue()
    {
        double now = Clock.RealTime + Clock.Tolerance;
        foreach (RealTimeTimer timer in running)
            if (timer.next <= now) due.Add(timer);
        foreach (RealTimeTimer timer in due)
            if (running.Contains(timer) && timer.next <= now) timer.Tick(now);   // an earlier one may have stopped it
        due.Clear();
    }

    void Tick(double now)
    {
        if (!repeating) Stop();
        next += seconds;
        if (next <= now) next = now + seconds;
        Guarded.Call(action);
    }
}
