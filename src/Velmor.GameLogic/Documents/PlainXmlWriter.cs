using System.Buffers;
using System.Text;
using System.Xml;

namespace Velmor.Utilities;

/// <summary>
/// Writes a document in a fraction of the time of the usual writer, which knows and checks everything there is, and begins
/// with a buffer longer than most documents.
/// </summary>
sealed class PlainXmlWriter(StringBuilder text) : ElementWriter
{
    /// <summary>These stand for themselves everywhere.</summary>
    static readonly SearchValues<char> plain =
        SearchValues.Create(string.Concat(Enumerable.Range(' ', '~' - ' ' + 1).Select(letter => (char)letter).Except("<>&\"")));

    readonly Stack<string> open = [];
    bool isTagOpen, isAttribute;

    public override WriteState WriteState => isAttribute ? WriteState.Attribute : isTagOpen ? WriteState.Element : WriteState.Content;

    public override void WriteStartElement(string? prefix, string localName, string? ns)
    {
        CloseTag();
        text.Append('<').Append(localName);
        open.Push(localName);
        isTagOpen = true;
    }

    public override void WriteEndElement()
    {
        if (!isTagOpen)
        {
            WriteFullEndElement();
            return;
        }
        open.Pop();
        text.Append(" />");
        isTagOpen = false;
    }

    public override void WriteFullEndElement()
    {
        CloseTag();
        text.Append("</").Append(open.Pop()).Append('>');
    }

    public override void WriteStartAttribute(string? prefix, string localName, string? ns)
    {
        text.Append(' ').Append(localName).Append("=\"");
        isAttribute = true;
    }

    public override void WriteEndAttribute()
    {
        text.Append('"');
        isAttribute = false;
    }

    public override void WriteString(string? value)
    {
        if (!isAttribute)
            CloseTag();
        if (value.AsSpan().ContainsAnyExcept(plain))
            WriteEscaped(value!);
        else
            text.Append(value);
    }

    /// <summary>Fails with an <see cref="XmlException"/> at letters that no document can hold.</summary>
    void WriteEscaped(string value)
    {
        foreach (var letter in XmlConvert.VerifyXmlChars(value))
            _ = letter switch
            {
                '<' => text.Append("&lt;"),
                '>' => text.Append("&gt;"),
                '&' => text.Append("&amp;"),
                '"' when isAttribute => text.Append("&quot;"),
                // Readers make something else of them.
                '\r' => text.Append("&#xD;"),
                '\n' when isAttribute => text.Append("&#xA;"),
                '\t' when isAttribute => text.Append("&#x9;"),
                _ => text.Append(letter),
            };
    }

    void CloseTag()
    {
        if (isTagOpen)
            text.Append('>');
        isTagOpen = false;
    }
}
