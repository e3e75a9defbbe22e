using System.Xml;
using Velmor.Utilities;

namespace Velmor.Multiplayer;

/// <summary>The messages that a reply of the game server carries, one element for each.</summary>
public static class ReplyDocument
{
    public static string Write(IEnumerable<string> texts)
    {
        var text = SharedText.Take();
        // The usual writer begins with a buffer longer than most replies.
        using (var writer = new XmlTextWriter(new StringWriter(text)))
        {
            writer.WriteStartElement("Messages");
            foreach (var message in texts)
                writer.WriteElementString("string", message);
            // An element that closes itself looks like none to some readers.
            writer.WriteFullEndElement();
        }
        var document = text.ToString();
        SharedText.GiveBack(text);
        return document;
    }

    /// <summary>Fails with an <see cref="XmlException"/> when the document is damaged.</summary>
    public static IEnumerable<string> Read(string document) =>
        [.. SafeXml.Parse(document).FirstChild!.ChildNodes.OfType<XmlElement>().Select(message => message.InnerText)];
}
