using System.Xml;
using System.Xml.Linq;
using Language = PentrixNet.Foundation.Localization.LocalizationManager.Language;

namespace PentrixNet.Foundation.Localization;

/// <summary>Between the names of the languages here ("fr_FR") and in the files ("fr-FR").</summary>
public static class LanguageHelper
{
    public static string ToXsdLanguage(Language language) => language.ToString().Replace('_', '-');

    /// <summary>Upper and lower case matter; a text that names none is unknown.</summary>
    public static Language LanguageFromXsdLanguage(string? text) => Parse(text?.Replace('-', '_')) ?? Language.unknown;

    internal static Language? Parse(string? name) => Enum.GetNames<Language>().Contains(name) ? Enum.Parse<Language>(name!) : null;
}

/// <summary>Reads a document's language without the rest of it.</summary>
public static class XliffUtility
{
    public static Language GetXliffTargetLangFromXml(string xliff)
    {
        using var text = new StringReader(xliff);
        return Read(XmlReader.Create(text, settings));
    }

    public static Language GetXliffTargetLang(string path)
    {
        using FileStream file = File.OpenRead(path);
        return Read(XmlReader.Create(file, settings));
    }

    static readonly XmlReaderSettings settings = new() { DtdProcessing = DtdProcessing.Prohibit };

    static Language Read(XmlReader reader)
    {
        try
        {
            using (reader)
                return reader.ReadToFollowing("file") ? LanguageHelper.LanguageFromXsdLanguage(reader.GetAttribute("target-language")) : Language.unknown;
        }
        catch (XmlException)
        {
            return Language.unknown;
        }
    }
}
