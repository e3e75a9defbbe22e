namespace Velmor.Engine;

/// <summary>Ticks on a worker thread, also while frames are slow, and runs its action on the main thread.</summary>
public sealed class WorkerTimer : IDisposable
{
    readonly int milliseconds;
    readonly bool repeating;
    readonly Action action;
    readonly Timer timer;
    int waiting, round;
    bool isRunning;

    public WorkerTimer(int milliseconds, bool repeating, Action action)
    {
        (this.milliseconds, this.repeating, this.action) = (Math.Max(1, milliseconds), repeating, action);
        timer = new Timer(_ => Tick());
    }

    public void Start()
    {
        isRunning = true;
        Interlocked.Increment(ref round);
        timer.Change(milliseconds, repeating ? milliseconds : Timeout.Infinite);
    }

    /// <summary>A tick that still waits for the main thread is dropped.</summary>
    public void Stop()
    {
        isRunning = false;
        timer.Change(Timeout.Infinite, Timeout.Infinite);
    }

    public void Dispose()
    {
        isRunning = false;
        timer.Dispose();
    }

    void Tick()
    {
        if (Interlocked.Exchange(ref waiting, 1) == 1) return;
        int tickOf = Volatile.Read(ref round);
        MainThread.Post(() =>
        {
            Volatile.Write(ref waiting, 0);
            if (isRunning && tickOf == Volatile.Read(ref round)) action();
        });
    }
}
