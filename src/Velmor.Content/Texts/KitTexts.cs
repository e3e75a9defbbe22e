using System.Globalization;
using System.Xml.Linq;
using Velmor.Content.Packing;

namespace Velmor.Content.Texts;

/// <summary>The account-services kit reads its texts from documents of its own, one for each language that it knows.</summary>
static class KitTexts
{
    const string Family = "Kit/";

    /// <summary>The game's languages as the kit names them. It has no Polish and no Turkish, and shows English there.</summary>
    static readonly Dictionary<string, string> languages = new()
    {
        ["en"] = "en-US", ["fr"] = "fr-FR", ["it"] = "it-IT", ["de"] = "de-DE", ["es"] = "es-ES", ["ru"] = "ru-RU", ["ja"] = "ja-JP",
        ["zh-CN"] = "zh-CHS", ["zh-TW"] = "zh-CHT", ["pt-BR"] = "pt-PT", ["nl"] = "nl-NL",
    };

    /// <param name="texts">by their terms, of all families</param>
    internal static void Write(string language, IEnumerable<KeyValuePair<string, string>> texts, ContentFolder folder)
    {
        if (!languages.TryGetValue(language, out string? code)) return;
        XNamespace xliff = "urn:oasis:names:tc:xliff:document:1.2";
        var body = new XElement(xliff + "body");
        foreach ((string term, string text) in texts.Where(text => text.Key.StartsWith(Family, StringComparison.Ordinal)))
        {
            int id = body.Elements().Count() + 1;
            body.Add(new XElement(xliff + "trans-unit", new XAttribute("id", id.ToString(CultureInfo.InvariantCulture)),
                new XElement(xliff + "source", term[Family.Length..]),
                new XElement(xliff + "target", new XAttribute(XNamespace.Xml + "lang", code), text.Replace("\\n", "\n"))));
        }
        var document = new XDocument(new XElement(xliff + "xliff", new XAttribute("version", "1.2"), new XElement(xliff + "file",
            new XAttribute("original", "kit"), new XAttribute("datatype", "plaintext"),
            new XAttribute("source-language", "en-US"), new XAttribute("target-language", code), body)));
        folder.Write($"Resources/Localization/{code}.xlf", document.Save);
    }
}
