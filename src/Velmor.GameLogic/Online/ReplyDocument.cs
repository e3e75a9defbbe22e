using System.Text;
using System.Xml;
using Velmor.Utilities;

namespace Velmor.Multiplayer;

/// <summary>The messages that a reply of the game server carries, one element for each.</summary>
public static class ReplyDocument
{
    public static string Write(IEnumerable<string> texts)
    {
        var document = new StringBuilder();
        // The usual writer begins with a buffer longer than most replies.
        using (var writer = new XmlTextWriter(new StringWriter(document)))
        {
            writer.WriteStartElement("Messages");
            foreach (var text in texts)
                writer.WriteElementString("string", text);
            // An element that closes itself looks like none to some readers.
            writer.WriteFullEndElement();
        }
        return document.ToString();
    }

    /// <summary>Fails with an <see cref="XmlException"/> when the document is damaged.</summary>
    public static IEnumerable<string> Read(string document) =>
        [.. SafeXml.Parse(document).FirstChild!.ChildNodes.OfType<XmlElement>().Select(message => message.InnerText)];
}
