namespace Velmor.Server;

/// <summary>So many at once and so many a second for each key; who has used them up has to wait.</summary>
sealed class RateLimit(double perSecond, double atOnce, TimeProvider clock)
{
    const int ManyKeys = 10_000;

    readonly Lock gate = new();
    readonly Dictionary<string, (double Left, DateTimeOffset At)> keys = [];

    public bool Allows(string key)
    {
        lock (gate)
        {
            var now = clock.GetUtcNow();
            if (keys.Count >= ManyKeys)
                foreach (var (other, _) in keys.Where(entry => LeftOf(entry.Value, now) >= atOnce).ToList())
                    keys.Remove(other);
            var left = keys.TryGetValue(key, out var before) ? LeftOf(before, now) : atOnce;
            keys[key] = (Math.Max(left - 1, 0), now);
            return left >= 1;
        }
    }

    /// <summary>The last one was harmless and does not count.</summary>
    public void GiveBack(string key)
    {
        lock (gate)
            if (keys.TryGetValue(key, out var known))
                keys[key] = (Math.Min(known.Left + 1, atOnce), known.At);
    }

    double LeftOf((double Left, DateTimeOffset At) known, DateTimeOffset now) => Math.Min(atOnce, known.Left + (now - known.At).TotalSeconds * perSecond);
}
