using System.Text;
using System.Xml;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server;

/// <summary>
/// The numbered messages to one player: from 1, without gaps, never renumbered. Each reply carries all that he has not
/// confirmed yet.
/// </summary>
public sealed class Outbox
{
    /// <summary>The reply document without messages. Devices take an empty body for no answer.</summary>
    public const string Nothing = "<Messages></Messages>";

    readonly record struct Waiting(int Number, string Text, string? About);

    readonly List<Waiting> waiting = [];
    int last;

    public int Count => waiting.Count;

    /// <param name="about">The room or match that the message is about; see <see cref="Withdraw"/>.</param>
    public void Add(Message message, string? about = null)
    {
        message.SetCounter(++last);
        waiting.Add(new Waiting(last, GameSerializer.JsonMessageSerializer(message), about));
    }

    /// <summary>The player's own message of that number was carried out, or refused.</summary>
    public void Acknowledge(int messageCounter, bool executed)
    {
        last++;
        waiting.Add(new Waiting(last, Text(executed ? "ExecutedMessage" : "BadMessage", last, $"\"messageCounter\":{messageCounter},"), null));
    }

    // The shortest messages are sent most often, so they are written without the serializer.
    static string Text(string type, int number, string members = "") =>
        $"{{\"$type\":\"Velmor.Multiplayer.Messages.{type}, {MessageTypes.Module}\",{members}\"counter\":{number}}}";

    /// <summary>What has not arrived yet about a room or match that the player has left says nothing any more.</summary>
    public void Withdraw(string about)
    {
        for (var i = 0; i < waiting.Count; i++)
            if (waiting[i].About == about)
                waiting[i] = new Waiting(waiting[i].Number, Text("TokenMessage", waiting[i].Number), null);
    }

    /// <summary>The player has everything up to this number. One that was never sent belongs to an earlier stream.</summary>
    public void Confirm(int number)
    {
        if (number <= last)
            waiting.RemoveAll(message => message.Number <= number);
    }

    public void Clear()
    {
        waiting.Clear();
        last = 0;
    }

    /// <summary>The reply document with everything that is not confirmed.</summary>
    public string Document()
    {
        var text = new StringBuilder();
        using (var writer = XmlWriter.Create(text, new XmlWriterSettings { OmitXmlDeclaration = true, ConformanceLevel = ConformanceLevel.Fragment }))
        {
            writer.WriteStartElement("Messages");
            foreach (var message in waiting)
                writer.WriteElementString("string", message.Text);
            writer.WriteFullEndElement();
        }
        return text.ToString();
    }
}
