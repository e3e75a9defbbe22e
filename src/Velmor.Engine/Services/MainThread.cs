namespace Velmor.Engine;

/// <summary>The way for other threads to get something done by the game.</summary>
public static class MainThread
{
    static readonly Lock guard = new();
    static List<Action> posted = [], running = [];

    static MainThread() => App.Resetting += () => { lock (guard) posted.Clear(); };

    /// <summary>Runs the action at the beginning of the next frame, in order of posting.</summary>
    public static void Post(Action action)
    {
        lock (guard) posted.Add(action);
    }

    internal static void RunPosted()
    {
        lock (guard) (running, posted) = (posted, running);
        foreach (Action action in running) Guarded.Call(action);
        running.Clear();
    }
}
