namespace Velmor.UI;

/// <summary>Keeps the way back of everything that was subscribed to, so that nothing is left over.</summary>
public sealed class Subscriptions : IDisposable
{
    readonly List<Action> unfollow = [];

    public void Follow<T>(Action<T> add, Action<T> remove, T handler)
    {
        add(handler);
        unfollow.Add(() => remove(handler));
    }

    public void Dispose()
    {
        foreach (Action letGo in unfollow) letGo();
        unfollow.Clear();
    }
}
