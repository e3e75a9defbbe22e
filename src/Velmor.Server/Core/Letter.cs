using System.Globalization;
using System.Xml;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server;

/// <summary>The text of a message. It is made once for all who get it; only the number is different for each.</summary>
public sealed class Letter
{
    const string Number = "\"counter\":";

    readonly string before, behind;

    public Letter(Message message)
    {
        message.SetCounter(0);
        var text = GameSerializer.JsonMessageSerializer(message);
        var place = text.LastIndexOf(Number, StringComparison.Ordinal) + Number.Length;
        (before, behind) = (text[..place], text[(place + 1)..]);
    }

    public int Length => before.Length + behind.Length;

    public void Write(XmlWriter writer, int number)
    {
        writer.WriteString(before);
        writer.WriteString(number.ToString(CultureInfo.InvariantCulture));
        writer.WriteString(behind);
    }
}
