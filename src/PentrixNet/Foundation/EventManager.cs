namespace PentrixNet.Foundation;

/// <summary>The way for other threads to get something done by the kit.</summary>
public interface IEventManager
{
    void QueueEvent(Action action);
    void QueueEvent<T>(Action<T> action, T parameter);
    void QueueEvent<T1, T2>(Action<T1, T2> action, T1 parameter1, T2 parameter2);
}

public sealed class EventManager : Component, IEventManager
{
    readonly Lock _queueLock = new();
    readonly List<Action> _queuedEvents = [];
    readonly Queue<Action> _executingEvents = [];

    static EventManager() => App.Resetting += () => Instance = null;

    /// <summary>The first one that was enabled.</summary>
    public static IEventManager? Instance { get; private set; }

    protected override void OnEnabled() => Instance ??= this;

    public void QueueEvent(Action action)
    {
        lock (_queueLock) _queuedEvents.Add(action);
    }

    public void QueueEvent<T>(Action<T> action, T parameter) => QueueEvent(() => action(parameter));
    public void QueueEvent<T1, T2>(Action<T1, T2> action, T1 parameter1, T2 parameter2) => QueueEvent(() => action(parameter1, parameter2));

    /// <summary>An action that fails ends this frame's run; the engine logs it, and the others follow in the next frame.</summary>
    protected override void OnFrame()
    {
        lock (_queueLock)
        {
            foreach (Action action in _queuedEvents) _executingEvents.Enqueue(action);
            _queuedEvents.Clear();
        }
        while (_executingEvents.TryDequeue(out Action? action)) action();
    }
}
