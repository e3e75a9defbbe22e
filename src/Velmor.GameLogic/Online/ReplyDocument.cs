using System.Text;
using System.Xml;
using Velmor.Utilities;

namespace Velmor.Multiplayer;

/// <summary>The messages that a reply of the game server carries, one element for each.</summary>
public static class ReplyDocument
{
    public static string Write(IEnumerable<string> texts) =>
        WriteFor(static text => text.ToString(), texts, static (writer, text) => writer.WriteString(text));

    /// <summary>The same for messages that write their text themselves, and for somebody who needs no string of it all.</summary>
    public static TResult WriteFor<TMessage, TResult>(
        Func<StringBuilder, TResult> use, IEnumerable<TMessage> messages, Action<XmlWriter, TMessage> writeText) =>
        SharedText.For(use, text =>
        {
            using var writer = new PlainXmlWriter(text);
            writer.WriteStartElement("Messages");
            foreach (var message in messages)
            {
                writer.WriteStartElement("string");
                writeText(writer, message);
                writer.WriteEndElement();
            }
            // An element that closes itself looks like none to some readers.
            writer.WriteFullEndElement();
        });

    /// <summary>Fails with an <see cref="XmlException"/> when the document is damaged.</summary>
    public static IEnumerable<string> Read(string document) =>
        [.. SafeXml.Parse(document).FirstChild!.ChildNodes.OfType<XmlElement>().Select(message => message.InnerText)];
}
