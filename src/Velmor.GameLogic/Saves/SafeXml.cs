using System.Xml;

namespace Velmor.Utilities;

/// <summary>Readers for documents from outside: no definitions, nothing fetched from elsewhere, no bottomless nesting.</summary>
static class SafeXml
{
    /// <summary>Far more levels than any match writes, and few enough for readers that call themselves.</summary>
    const int DeepestLevel = 64;

    static readonly XmlReaderSettings Settings = new()
    {
        DtdProcessing = DtdProcessing.Prohibit,
        XmlResolver = null,
    };

    public static XmlReader ReadText(string document) => XmlReader.Create(new StringReader(document), Settings);

    public static string? RootAttribute(string document, string name)
    {
        using var reader = ReadText(document);
        reader.MoveToContent();
        return reader.GetAttribute(name);
    }

    public static XmlDocument Parse(string document)
    {
        CheckNesting(document);
        var parsed = new XmlDocument { XmlResolver = null };
        using var reader = ReadText(document);
        parsed.Load(reader);
        return parsed;
    }

    public static void CheckNesting(string document)
    {
        // Most are too short for that.
        if (document.AsSpan().Count('<') <= DeepestLevel)
            return;
        using var reader = ReadText(document);
        while (reader.Read())
        {
            if (reader.Depth > DeepestLevel)
                throw new XmlException($"The document is nested deeper than {DeepestLevel} levels");
        }
    }
}
