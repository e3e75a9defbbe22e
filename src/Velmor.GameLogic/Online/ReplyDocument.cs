using System.Text;
using System.Xml;
using Velmor.Utilities;

namespace Velmor.Multiplayer;

/// <summary>The messages that a reply of the game server carries, one element for each.</summary>
public static class ReplyDocument
{
    static readonly XmlWriterSettings Settings = new() { OmitXmlDeclaration = true };

    public static string Write(IEnumerable<string> texts)
    {
        var document = new StringBuilder();
        using (var writer = XmlWriter.Create(document, Settings))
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
