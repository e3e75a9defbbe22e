using System.Globalization;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server;

/// <summary>The text of a message. It is made once for all who get it; only the number is different for each.</summary>
public sealed class Letter
{
    const string Number = "\"counter\":";

    readonly string before, after;

    public Letter(Message message)
    {
        message.SetCounter(0);
        var text = GameSerializer.JsonMessageSerializer(message);
        var place = text.LastIndexOf(Number, StringComparison.Ordinal) + Number.Length;
        (before, after) = (text[..place], text[(place + 1)..]);
    }

    public int Length => before.Length + after.Length;

    public string Numbered(int number) => string.Concat(before, number.ToString(CultureInfo.InvariantCulture), after);
}
