using System.Globalization;
using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>A card of the game: a number within its kind.</summary>
public class Card : IXmlSerializable
{
    /// <summary>-1 until the card has its number.</summary>
    protected int cardId = -1;

    public int CardId => cardId;

    public string Serialize() => cardId.ToString(CultureInfo.InvariantCulture);

    public XmlSchema? GetSchema() => null;

    /// <summary>Reads the number that is the content of the element.</summary>
    public virtual void ReadXml(XmlReader reader)
    {
        reader.Read();
        cardId = int.Parse(reader.Value, CultureInfo.InvariantCulture);
    }

    /// <summary>Cards in a row are numbers in a text, each with a blank behind it.</summary>
    public virtual void WriteXml(XmlWriter writer) => writer.WriteNumberInText(cardId);
}
