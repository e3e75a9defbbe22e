namespace Velmor.Server;

/// <summary>What was needed lately of something that the store keeps: a server that runs for months does not hold everybody who was ever there.</summary>
sealed class Recent<TKey, TValue> where TKey : notnull
{
    Dictionary<TKey, TValue> now = [], before = [];

    public bool TryGet(TKey key, out TValue? value)
    {
        if (now.TryGetValue(key, out value))
            return true;
        if (!before.Remove(key, out value))
            return false;
        now[key] = value;
        return true;
    }

    public void Set(TKey key, TValue value)
    {
        before.Remove(key);
        now[key] = value;
    }

    /// <summary>Lets go of what nobody has asked for since the last time.</summary>
    public void Age() => (now, before) = ([], now);
}
