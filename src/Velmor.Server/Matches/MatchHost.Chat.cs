using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server;

// What people say.
sealed partial class MatchHost
{
    const int LongestLine = 500;
    const int LinesKept = 200;
    /// <summary>A device lets no more pass; only somebody who changed it sends them.</summary>
    const int MostLines = 5;
    static readonly TimeSpan within = TimeSpan.FromSeconds(2);

    readonly Dictionary<int, Queue<DateTimeOffset>> lately = [];

    /// <summary>Who speaks is known here; what the device says about it does not count.</summary>
    bool Say(HostedSeat seat, ChatMessage line)
    {
        var text = CleanText.Line(line.GetMessage(), LongestLine);
        if (text == "" || !MaySpeak(seat))
            return false;
        var said = new ChatMessage(false, false, ChatMessage.PrefixOf(seat.Faction), seat.Name, text);
        return Change(() =>
        {
            record.Chat.Add(GameSerializer.JsonMessageSerializer(said));
            if (record.Chat.Count > LinesKept)
                record.Chat.RemoveAt(0);
            Tell(said, except: seat);
        });
    }

    bool MaySpeak(HostedSeat seat)
    {
        if (!lately.TryGetValue(seat.Faction, out var times))
            lately[seat.Faction] = times = [];
        while (times.TryPeek(out var first) && Now - first > within)
            times.Dequeue();
        if (times.Count >= MostLines)
            return false;
        times.Enqueue(Now);
        return true;
    }
}
