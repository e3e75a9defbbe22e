using System.Text;
using System.Xml;

namespace Velmor.Multiplayer;

/// <summary>
/// Takes down a match that writes itself, without what each side rightly sees in its own way. A match is made of elements,
/// attributes and plain text; the usual writer, which knows and checks everything there is, takes several times as long.
/// </summary>
sealed class DigestWriter(StringBuilder text) : XmlWriter
{
    /// <summary>What each side sees in its own way, or only its screens change.</summary>
    static readonly HashSet<string> ownViews =
    [
        "OwnerId", "Name", "AiDifficulty", "DVF", "LastX", "LastY", "UnitRotation",
        "StatsCalculated", "FactoryShown", "EndGamePerformed", "GameLength",
    ];
    /// <summary>Of a step: choices that were dropped again.</summary>
    static readonly HashSet<string> droppedChoices = ["Bonus", "DownType"];
    /// <summary>Each side holds them in an order of its own.</summary>
    const string CardsInHand = "CombatCards";

    readonly Stack<string> open = [];
    string cards = "";
    bool isTagOpen, isAttribute, isLeftOut, hasText;

    public override WriteState WriteState => isAttribute ? WriteState.Attribute : isTagOpen ? WriteState.Element : WriteState.Content;

    public override void WriteStartElement(string? prefix, string localName, string? ns)
    {
        CloseTag();
        NewLine();
        text.Append('<').Append(localName);
        open.Push(localName);
        (isTagOpen, hasText) = (true, false);
    }

    public override void WriteEndElement()
    {
        var name = open.Pop();
        if (name == CardsInHand)
        {
            CloseTag();
            text.AppendJoin(' ', cards.Split(' ').Order(StringComparer.Ordinal));
            (cards, hasText) = ("", true);
        }
        if (isTagOpen)
        {
            text.Append(" />");
        }
        else
        {
            if (!hasText)
                NewLine();
            text.Append("</").Append(name).Append('>');
        }
        (isTagOpen, hasText) = (false, false);
    }

    public override void WriteStartAttribute(string? prefix, string localName, string? ns)
    {
        isAttribute = true;
        isLeftOut = ownViews.Contains(localName) || (open.Peek() is "Gain" or "DownGain" && droppedChoices.Contains(localName));
        if (!isLeftOut)
            text.Append(' ').Append(localName).Append("=\"");
    }

    public override void WriteEndAttribute()
    {
        if (!isLeftOut)
            text.Append('"');
        isAttribute = isLeftOut = false;
    }

    public override void WriteString(string? value)
    {
        if (isLeftOut)
            return;
        if (isAttribute)
        {
            text.Append(value);
        }
        else if (open.Peek() == CardsInHand)
        {
            cards += value;
        }
        else
        {
            CloseTag();
            text.Append(value);
            hasText = true;
        }
    }

    void CloseTag()
    {
        if (isTagOpen)
            text.Append('>');
        isTagOpen = false;
    }

    void NewLine()
    {
        if (text.Length > 0)
            text.Append('\n').Append(' ', 2 * open.Count);
    }

    public override void Flush() { }

    // No match writes any of these.

    public override string? LookupPrefix(string ns) => throw new NotSupportedException();
    public override void WriteBase64(byte[] buffer, int index, int count) => throw new NotSupportedException();
    public override void WriteCData(string? text) => throw new NotSupportedException();
    public override void WriteCharEntity(char ch) => throw new NotSupportedException();
    public override void WriteChars(char[] buffer, int index, int count) => throw new NotSupportedException();
    public override void WriteComment(string? text) => throw new NotSupportedException();
    public override void WriteDocType(string name, string? pubid, string? sysid, string? subset) => throw new NotSupportedException();
    public override void WriteEndDocument() => throw new NotSupportedException();
    public override void WriteEntityRef(string name) => throw new NotSupportedException();
    public override void WriteFullEndElement() => throw new NotSupportedException();
    public override void WriteProcessingInstruction(string name, string? text) => throw new NotSupportedException();
    public override void WriteRaw(char[] buffer, int index, int count) => throw new NotSupportedException();
    public override void WriteRaw(string data) => throw new NotSupportedException();
    public override void WriteStartDocument() => throw new NotSupportedException();
    public override void WriteStartDocument(bool standalone) => throw new NotSupportedException();
    public override void WriteSurrogateCharEntity(char lowChar, char highChar) => throw new NotSupportedException();
    public override void WriteWhitespace(string? ws) => throw new NotSupportedException();
}
