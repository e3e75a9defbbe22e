namespace Velmor.Server;

/// <summary>Keeps changed devices from flooding the chat. An honest one never sends more than 5 lines in 2 seconds.</summary>
sealed class ChatLimit
{
    const int MostLines = 15;
    static readonly TimeSpan span = TimeSpan.FromSeconds(5);

    readonly Dictionary<Guid, Queue<DateTimeOffset>> lines = [];

    public bool Allows(Guid player, DateTimeOffset now)
    {
        if (!lines.TryGetValue(player, out var times))
            lines[player] = times = [];
        while (times.TryPeek(out var oldest) && now - oldest >= span)
            times.Dequeue();
        if (times.Count >= MostLines)
            return false;
        times.Enqueue(now);
        return true;
    }
}
