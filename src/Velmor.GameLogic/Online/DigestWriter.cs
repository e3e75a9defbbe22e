using System.Text;
using System.Xml;
using Velmor.Utilities;

namespace Velmor.Multiplayer;

/// <summary>
/// Takes down a match that writes itself, without what each side rightly sees in its own way. What it writes is compared and
/// never read, so nothing is escaped.
/// </summary>
sealed class DigestWriter(StringBuilder text) : ElementWriter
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
    readonly List<string> cards = [];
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
            cards.Sort(StringComparer.Ordinal);
            foreach (var card in cards)
                text.Append(' ').Append(card);
            cards.Clear();
            hasText = true;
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
            if (value is not (null or " "))
                cards.Add(value);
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
}
