using System.Globalization;
using System.Xml;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>The few things every class needs to write itself into the game's document and to read itself back.</summary>
static class XmlElements
{
    /// <summary>The number of a required attribute; without it, or with anything else in it, the document cannot be read.</summary>
    public static int GetNumber(this XmlReader reader, string attribute)
        => int.Parse(reader.GetAttribute(attribute) ?? throw new XmlException($"{reader.Name} has no {attribute}"), CultureInfo.InvariantCulture);

    /// <summary>The value that a required attribute names by its number; it has to exist.</summary>
    public static T GetValue<T>(this XmlReader reader, string attribute) where T : struct, Enum
    {
        var number = reader.GetNumber(attribute);
        var value = (T)Enum.ToObject(typeof(T), number);
        return Enum.IsDefined(value) ? value : throw new XmlException($"There is no {typeof(T).Name} {number}");
    }

    public static short GetShort(this XmlReader reader, string attribute) => checked((short)reader.GetNumber(attribute));

    public static int GetNumber(this XmlReader reader, string attribute, int valueIfAbsent)
        => reader.Has(attribute) ? reader.GetNumber(attribute) : valueIfAbsent;

    public static bool Has(this XmlReader reader, string attribute) => reader.GetAttribute(attribute) != null;

    /// <summary>
    /// Stands on each child element in turn. How far a child is read does not matter to the next one, as long as nobody
    /// reads beyond its end; afterwards the reader stands at the end of the element that it was given on. Anything else
    /// between them means damage, which must not pass for a shorter list.
    /// </summary>
    /// <param name="required">children without which the element makes no sense</param>
    public static IEnumerable<XmlReader> ReadChildren(this XmlReader reader, params string[] required)
    {
        reader.MoveToContent();
        var depth = reader.Depth + 1;
        var missing = required.ToList();
        if (reader.IsEmptyElement)
        {
            Demand(missing);
            yield break;
        }
        reader.Read();
        while (reader.MoveToContent() == XmlNodeType.Element)
        {
            missing.Remove(reader.Name);
            yield return reader;
            reader.MoveToElement();
            while (reader.Depth > depth || reader is { NodeType: XmlNodeType.Element, IsEmptyElement: false })
                reader.Read();
            reader.Read();
        }
        if (reader.NodeType != XmlNodeType.EndElement)
            throw new XmlException($"There is a {reader.NodeType} among elements: {reader.Value}");
        Demand(missing);
    }

    static void Demand(List<string> missing)
    {
        if (missing.Count > 0)
            throw new XmlException($"There is no {missing[0]}");
    }

    /// <summary>The text of the element; the reader stays at its end.</summary>
    public static string ReadText(this XmlReader reader)
    {
        var text = "";
        if (reader.IsEmptyElement)
            return text;
        while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType == XmlNodeType.Element)
                throw new XmlException($"There is a {reader.Name} in place of text");
            text += reader.Value;
        }
        return text;
    }

    /// <summary>Writes one child element with whatever writes itself into it.</summary>
    public static void WriteElement(this XmlWriter writer, string element, IXmlSerializable? content)
    {
        writer.WriteStartElement(element);
        content?.WriteXml(writer);
        writer.WriteEndElement();
    }

    /// <summary>The same for what is no element elsewhere.</summary>
    public static void WriteElement(this XmlWriter writer, string element, Action<XmlWriter>? writeContent)
    {
        writer.WriteStartElement(element);
        writeContent?.Invoke(writer);
        writer.WriteEndElement();
    }

    public static void WriteNumber(this XmlWriter writer, string attribute, int value)
        => writer.WriteAttributeString(attribute, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>The numbers that are the content of the element, each with a blank behind it.</summary>
    public static List<int> ReadNumbers(this XmlReader reader) => SplitNumbers(reader.ReadText());

    /// <summary>The same from an attribute; none without it.</summary>
    public static List<int> GetNumbers(this XmlReader reader, string attribute) => SplitNumbers(reader.GetAttribute(attribute) ?? "");

    public static void WriteNumbers(this XmlWriter writer, string element, IEnumerable<int> numbers)
    {
        writer.WriteStartElement(element);
        foreach (var number in numbers)
            writer.WriteNumberInText(number);
        writer.WriteEndElement();
    }

    /// <summary>One of several numbers that are the content of an element.</summary>
    public static void WriteNumberInText(this XmlWriter writer, int number)
    {
        writer.WriteString(number.ToString(CultureInfo.InvariantCulture));
        writer.WriteString(" ");
    }

    /// <summary>The hex that the attributes "X" and "Y" name; none without them.</summary>
    public static GameHex? ReadHex(this XmlReader reader, GameManager gameManager)
        => reader.Has("X") ? gameManager.gameBoard.hexMap[reader.GetNumber("X"), reader.GetNumber("Y")] : null;

    public static void WriteHex(this XmlWriter writer, GameHex? hex)
    {
        if (hex == null)
            return;
        writer.WriteNumber("X", hex.posX);
        writer.WriteNumber("Y", hex.posY);
    }

    /// <summary>Flags are written only while they are set, as an attribute without content.</summary>
    public static void WriteFlag(this XmlWriter writer, string attribute, bool value)
    {
        if (value)
            writer.WriteAttributeString(attribute, "");
    }

    static List<int> SplitNumbers(string text)
        => [.. text.Split(' ').TakeWhile(number => number != "").Select(number => int.Parse(number, CultureInfo.InvariantCulture))];
}
