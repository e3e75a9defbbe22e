using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server;

// What people say.
sealed partial class MatchHost
{
    const int LinesKept = 200;
    /// <summary>A device lets 5 lines pass in 2 seconds, but sends all of them at once when it reaches the server again.</summary>
    readonly RateLimit<string> lines;

    /// <summary>Who speaks is known here; what the device says about it does not count.</summary>
    bool Say(HostedSeat seat, ChatMessage line)
    {
        var text = CleanText.Line(line.GetMessage(), ChatMessage.LongestLine);
        if (text == "" || !lines.Allows(seat.Name))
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
}
