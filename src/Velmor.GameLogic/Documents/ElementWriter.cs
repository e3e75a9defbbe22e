/*
 * Narrows XmlWriter to the calls a document of elements, attributes and text needs. Members left
 * abstract, such as WriteStartElement and WriteString, are for the subclass to supply; the rest
 * throw, so unexpected content fails at once instead of vanishing from the document.
 */
using System.Xml;

namespace Velmor.Utilities;

/// <summary>A writer of elements, attributes and text, which is all that matches and replies are made of.</summary>
abstract class ElementWriter : XmlWriter
{
    /// <summary>
    /// Nothing is held back here; a subclass that buffers its output has to override this.
    /// </summary>
    public override void Flush() { }

    public override string? LookupPrefix(string ns) => throw new NotSupportedException();
    public override void WriteBase64(byte[] buffer, int index, int count) => throw new NotSupportedException();
    public override void WriteCData(string? text) => throw new NotSupportedException();
    public override void WriteCharEntity(char ch) => throw new NotSupportedException();
    public override void WriteChars(char[] buffer, int index, int count) => throw new NotSupportedException();
    public override void WriteComment(string? text) => throw new NotSupportedException();
    public override void WriteDocType(string name, string? pubid, string? sysid, string? subset) => throw new NotSupportedException();
    public override void WriteEndDocument() => throw new NotSupportedException();
    public override void WriteEntityRef(string name) => throw new NotSupportedException();
    /// <summary>
    /// PlainXmlWriter overrides this, as its WriteEndElement comes here for every element whose
    /// start tag is already closed.
    /// </summary>
    public override void WriteFullEndElement() => throw new NotSupportedException();
    public override void WriteProcessingInstruction(string name, string? text) => throw new NotSupportedException();
    public override void WriteRaw(char[] buffer, int index, int count) => throw new NotSupportedException();
    /// <summary>
    /// Raw text would get past the escaping in WriteString.
    /// </summary>
    public override void WriteRaw(string data) => throw new NotSupportedException();
    /// <summary>
    /// Documents start with their root element, without an XML declaration.
    /// </summary>
    public override void WriteStartDocument() => throw new NotSupportedException();
    public override void WriteStartDocument(bool standalone) => throw new NotSupportedException();
    public override void WriteSurrogateCharEntity(char lowChar, char highChar) => throw new NotSupportedException();
    public override void WriteWhitespace(string? ws) => throw new NotSupportedException();
}
