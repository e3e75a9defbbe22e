namespace Velmor.Server;

/// <summary>So many at once and so many a second for each key; who has used them up has to wait.</summary>
sealed class RateLimit<TKey>(double perSecond, double atOnce, TimeProvider clock) where TKey : notnull
{
    const int ManyKeys = 10_000;

    readonly Lock gate = new();
    readonly Dictionary<TKey, (double Left, DateTimeOffset At)> keys = [];
    /// <summary>With so many keys those are looked for that need no longer be known.</summary>
    int tidiedAt = ManyKeys;

    public bool Allows(TKey key)
    {
        lock (gate)
        {
            var now = clock.GetUtcNow();
            if (keys.Count >= tidiedAt)
                Tidy(now);
            var left = keys.TryGetValue(key, out var before) ? LeftOf(before, now) : atOnce;
            // Refused calls cost nothing: whoever keeps trying gets in as soon as it is his turn.
            keys[key] = (left >= 1 ? left - 1 : left, now);
            return left >= 1;
        }
    }

    /// <summary>The last one was harmless and does not count.</summary>
    public void GiveBack(TKey key)
    {
        lock (gate)
            if (keys.TryGetValue(key, out var known))
                keys[key] = (Math.Min(known.Left + 1, atOnce), known.At);
    }

    void Tidy(DateTimeOffset now)
    {
        foreach (var (key, known) in keys)
            if (LeftOf(known, now) >= atOnce)
                keys.Remove(key);
        // Somebody who comes with ever new keys must not make each call slow.
        tidiedAt = Math.Max(ManyKeys, 2 * keys.Count);
    }

    double LeftOf((double Left, DateTimeOffset At) known, DateTimeOffset now) => Math.Min(atOnce, known.Left + (now - known.At).TotalSeconds * perSecond);
}
