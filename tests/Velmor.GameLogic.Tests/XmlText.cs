/*
 * Runs an object's own WriteXml and ReadXml without an XmlSerializer: Write supplies the element
 * around the content, and Read hands over a reader that stands on that element's start tag.
 */
using System.Xml;
using System.Xml.Serialization;

namespace Velmor.GameLogic.Tests;

/// <summary>What an object writes into the element that its owner opens for it, and back.</summary>
static class XmlText
{
    public static string Write(IXmlSerializable item)
    {
        var text = new StringWriter();
        // Disposing flushes the writer; before that the text may be incomplete.
        using (var writer = XmlWriter.Create(text, new XmlWriterSettings { OmitXmlDeclaration = true }))
        {
            writer.WriteStartElement("Item");
            item.WriteXml(writer);
            writer.WriteEndElement();
        }
        return text.ToString();
    }

    public static T Read<T>(string text, T into) where T : IXmlSerializable
    {
        using var reader = XmlReader.Create(new StringReader(text));
        reader.MoveToContent();
        into.ReadXml(reader);
        return into;
    }
}
