using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server;

/// <summary>
/// The numbered messages to one player: from 1, without gaps, never renumbered. Each reply carries all that he has not
/// confirmed yet.
/// </summary>
public sealed class Outbox
{
    readonly record struct Waiting(int Number, string Text, string? About);

    const int MostWaiting = 10_000;
    /// <summary>Devices refuse longer replies, so whoever has more waiting could never fetch it.</summary>
    const int LongestReply = 2 << 20;

    readonly List<Waiting> waiting = [];
    int last, length;

    public int Count => waiting.Count;
    public bool IsTooFull => waiting.Count > MostWaiting || length > LongestReply;

    /// <param name="about">The room or match that the message is about; see <see cref="Withdraw"/>.</param>
    public void Add(Message message, string? about = null)
    {
        var added = Numbered(message, ++last, about);
        waiting.Add(added);
        length += added.Text.Length;
    }

    /// <summary>What has not arrived yet about a room or match that the player has left says nothing any more.</summary>
    public void Withdraw(string about)
    {
        for (var i = 0; i < waiting.Count; i++)
            if (waiting[i].About == about)
                waiting[i] = Numbered(new TokenMessage(), waiting[i].Number, null);
        Measure();
    }

    /// <summary>The player has everything up to this number. One that was never sent belongs to an earlier stream.</summary>
    public void Confirm(int number)
    {
        if (number <= last && waiting.RemoveAll(message => message.Number <= number) > 0)
            Measure();
    }

    public void Clear()
    {
        waiting.Clear();
        (last, length) = (0, 0);
    }

    /// <summary>The reply document with everything that is not confirmed.</summary>
    public string Document() => ReplyDocument.Write(waiting.Select(message => message.Text));

    void Measure() => length = waiting.Sum(message => message.Text.Length);

    static Waiting Numbered(Message message, int number, string? about)
    {
        message.SetCounter(number);
        return new Waiting(number, GameSerializer.JsonMessageSerializer(message), about);
    }
}
