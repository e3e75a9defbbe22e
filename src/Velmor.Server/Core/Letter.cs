using System.Globalization;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server;

/// <summary>The text of a message. It is made once for all who get it; only the number is different for each.</summary>
public sealed class Letter
{
    const string Number = "\"counter\":";

    readonly string text;
    /// <summary>Of the one digit that stands there now.</summary>
    readonly int place;

    public Letter(Message message)
    {
        message.SetCounter(0);
        text = GameSerializer.JsonMessageSerializer(message);
        place = text.LastIndexOf(Number, StringComparison.Ordinal) + Number.Length;
    }

    public int Length => text.Length;

    public string Numbered(int number) =>
        string.Concat(text.AsSpan(0, place), number.ToString(CultureInfo.InvariantCulture), text.AsSpan(place + 1));
}
