namespace Velmor.Engine;

/// <summary>
/// An event of a control. Build code binds its handlers; they run first and stay when the listeners of run time are removed.
/// Each handler that fails is logged and does not stop the others.
/// </summary>
public abstract class UiEventBase<THandler> where THandler : Delegate
{
    // Lists are replaced, never changed: a running raise keeps its own.
    THandler[] bound = [], added = [];

    public void Bind(THandler handler) => bound = [.. bound, handler];
    public void ClearBound() => bound = [];
    public void Add(THandler handler) => added = [.. added, handler];
    /// <summary>Takes away every copy of the handler.</summary>
    public void Remove(THandler handler) => added = Array.FindAll(added, other => !other.Equals(handler));
    /// <summary>Takes away every listener of run time, but no bound handler.</summary>
    public void RemoveAll() => added = [];

    /// <summary>What build code has bound.</summary>
    public IReadOnlyList<THandler> Bound => bound;
    public bool HasHandlers => bound.Length + added.Length > 0;

    private protected (THandler[] Bound, THandler[] Added) Handlers => (bound, added);
}

public sealed class UiEvent : UiEventBase<Action>
{
    public void Raise()
    {
        (Action[] bound, Action[] added) = Handlers;
        foreach (Action handler in bound) Guarded.Call(handler);
        foreach (Action handler in added) Guarded.Call(handler);
    }
}

public sealed class UiEvent<T> : UiEventBase<Action<T>>
{
    public void Raise(T value)
    {
        (Action<T>[] bound, Action<T>[] added) = Handlers;
        foreach (Action<T> handler in bound) Guarded.Call(handler, value);
        foreach (Action<T> handler in added) Guarded.Call(handler, value);
    }
}
