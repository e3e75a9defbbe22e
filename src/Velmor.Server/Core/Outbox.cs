using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

/// <summary>
/// The numbered messages to one player: from 1, without gaps, never renumbered. Each reply carries all that he has not
/// confirmed yet.
/// </summary>
public sealed class Outbox
{
    readonly record struct Waiting(int Number, Letter Letter, string? About);

    const int MostWaiting = 10_000;
    /// <summary>Devices refuse longer replies, so whoever has more waiting could never fetch it.</summary>
    const int LongestReply = 2 << 20;
    /// <summary>A device confirms what it has with every poll, and does little in between.</summary>
    const int MostCallsUnconfirmed = 200;

    /// <summary>Keeps the number of a message that says nothing any more.</summary>
    static readonly Letter withdrawn = new(new TokenMessage());

    readonly List<Waiting> waiting = [];
    int last, length, callsUnconfirmed;

    public int Count => waiting.Count;
    /// <summary>The player's device is out of order, or means harm.</summary>
    public bool IsNeglected => waiting.Count > MostWaiting || length > LongestReply || callsUnconfirmed > MostCallsUnconfirmed;

    /// <param name="about">The room, match or stream that the message is about; see <see cref="Withdraw"/>.</param>
    public void Add(Letter letter, string? about = null)
    {
        waiting.Add(new Waiting(++last, letter, about));
        length += letter.Length;
    }

    /// <summary>The player has not confirmed it.</summary>
    public bool Holds(Letter letter) => waiting.Exists(message => message.Letter == letter);

    /// <summary>What has not arrived yet about a room, match or stream that the player has left says nothing any more.</summary>
    public void Withdraw(string about)
    {
        for (var i = 0; i < waiting.Count; i++)
            if (waiting[i].About == about)
                waiting[i] = new Waiting(waiting[i].Number, withdrawn, null);
        Measure();
    }

    /// <summary>The player has everything up to this number. One that was never sent belongs to an earlier stream.</summary>
    public void Confirm(int number)
    {
        if (number > last || waiting.RemoveAll(message => message.Number <= number) == 0)
            return;
        callsUnconfirmed = 0;
        Measure();
    }

    /// <summary>The player calls. He can fetch what waits for him.</summary>
    internal void CountCall() => callsUnconfirmed = waiting.Count == 0 ? 0 : callsUnconfirmed + 1;

    public void Clear()
    {
        waiting.Clear();
        (last, length, callsUnconfirmed) = (0, 0, 0);
    }

    /// <summary>The reply with everything that is not confirmed.</summary>
    public ServerReply Reply() =>
        ReplyDocument.WriteFor(ServerReply.XmlText, waiting, static (writer, message) => message.Letter.Write(writer, message.Number));

    void Measure() => length = waiting.Sum(message => message.Letter.Length);
}
