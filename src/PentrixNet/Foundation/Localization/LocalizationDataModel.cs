/*
 * Loads a translation document and turns it into pairs of key and text. The factory methods all go
 * through Create, which reads the XML, checks the target language and calls Parse; a document that
 * fails gives null and a log entry. Parse walks the units, lets IsUsable decide which count, and
 * fills the pairs. The XML stays in memory beside them, because the editing methods work on both.
 */
using System.Xml;
using PentrixNet.Utils;
using Language = PentrixNet.Foundation.Localization.LocalizationManager.Language;

namespace PentrixNet.Foundation.Localization;

/// <summary>One document of texts in one language. The game only reads it; tools for translators also change it.</summary>
public sealed partial class LocalizationDataModel
{
    const string _kModuleName = "LocalizationDataModel";

    /// <summary>
    /// Without a resolver the document fetches no external resources.
    /// </summary>
    readonly XmlDocument _xmlDocument = new() { XmlResolver = null };
    /// <summary>In the order in which the keys first appear.</summary>
    readonly List<KeyValuePair<string, string?>> _keyToTranslation = [];

    LocalizationDataModel() { }

    /// <summary>True in tools: texts that still wait for their translation are then kept and listed.</summary>
    public static bool IsAuthoring { get; set; }

    public Language TargetLanguage { get; private set; }
    public List<string> KeyNeedingTranslation { get; } = [];
    /// <summary>
    /// Builds a new dictionary at each call, so a caller's changes do not reach the model. Keys in
    /// the list must be unique, or the constructor throws.
    /// </summary>
    public Dictionary<string, string?> KeyToTranslation => new(_keyToTranslation);

    /// <summary>Empty for a document that was no file.</summary>
    public string GetUri => _xmlDocument.BaseURI;
    public string GetFileName => GetUri == "" ? "" : Path.GetFileName(new Uri(GetUri).LocalPath);

    public static LocalizationDataModel? CreateModelFromTextAsset(string text) => CreateModelFromString(text);

    public static LocalizationDataModel? CreateModelFromString(string xliff)
    {
        using var reader = new StringReader(xliff);
        return Create(() => XmlReader.Create(reader, settings));
    }

    public static LocalizationDataModel? CreateModelFromTextFile(string path) => Create(() => XmlReader.Create(path, settings));

    static readonly XmlReaderSettings settings = new() { DtdProcessing = DtdProcessing.Prohibit };

    /// <summary>
    /// The reader is opened by a delegate so that opening happens inside the try: a missing file
    /// then gives null like broken XML does.
    /// </summary>
    static LocalizationDataModel? Create(Func<XmlReader> open)
    {
        var model = new LocalizationDataModel();
        try
        {
            using XmlReader reader = open();
            model._xmlDocument.Load(reader);
        }
        catch (Exception error) when (error is XmlException or IOException or UnauthorizedAccessException)
        {
            QuorLogger.Error(_kModuleName, $"The document cannot be read: {error.Message}");
            return null;
        }
        // A missing file element or attribute gives "", which is an unknown language. The code has
        // to match exactly: "fr-FR" is accepted, "fr" is not.
        string found = model.FirstFile?.GetAttribute("target-language") ?? "";
        model.TargetLanguage = LanguageHelper.LanguageFromXsdLanguage(found);
        if (model.TargetLanguage == Language.unknown)
        {
            QuorLogger.Error(_kModuleName, $"target-language {found} is not supported. Unable to use this file: {model.GetUri}");
            return null;
        }
        // Needs TargetLanguage to be set, since IsUsable compares each target with it.
        model.Parse();
        return model;
    }

    /// <summary>Reads the usable units. Null while the language is unknown.</summary>
    public Dictionary<string, string?>? Parse()
    {
        if (TargetLanguage == Language.unknown) return null;
        // IsUsable fills this list again during the loop; without clearing, a second Parse would
        // list keys twice.
        KeyNeedingTranslation.Clear();
        var texts = new OrderedDictionary<string, string?>();
        foreach (XmlElement unit in Units)
        {
            if (_GetSourceNodeFromTransUnit(unit)?.InnerText is not { } key || !IsUsable(key, _GetTargetNodeFromTransUnit(unit))) continue;
            if (texts.ContainsKey(key))
                QuorLogger.Warning(_kModuleName, $"The key: {key} is present more than one time in the file. The previous translation will be overridden.");
            // A repeated key takes the last text but keeps its first place: A=1, B=2, A=3 gives
            // A=3, B=2. The target is not null here, because IsUsable refuses a unit without one.
            texts[key] = _GetTargetNodeFromTransUnit(unit)!.InnerText;
        }
        _keyToTranslation.Clear();
        _keyToTranslation.AddRange(texts);
        return KeyToTranslation;
    }

    bool IsUsable(string key, XmlElement? target)
    {
        string wanted = LanguageHelper.ToXsdLanguage(TargetLanguage);
        if (target == null)
            return Ignored($"No traduction have been found for the key: '{key}' for the language: '{TargetLanguage}'. Key will be ignored at runtime.");
        if (!target.HasAttribute("xml:lang"))
            return Ignored($"The key: '{key}' has a translation but not a target language associated. Key will be ignored at runtime");
        // A matching language is enough; the state is only looked at when the language differs.
        if (target.GetAttribute("xml:lang") == wanted) return true;
        if (target.GetAttribute("state") is not ("needs-translation" or "needs-review-translation"))
            return Ignored($"The key: '{key}' is defined for the following language: '{target.GetAttribute("xml:lang")}' "
                + $"which does not match the target language of the file : '{TargetLanguage}'. Key will be ignored at runtime");
        Ignored($"The key: '{key}' is still waiting for being translated. Key will be ignored at runtime");
        // Example: in a fr-FR file, a target marked en-US with the state needs-translation still
        // holds the foreign text. The game drops it; a tool keeps it and lists its key.
        if (IsAuthoring) KeyNeedingTranslation.Add(key);
        return IsAuthoring;
    }

    bool Ignored(string why)
    {
        QuorLogger.Warning(_kModuleName, $"{why}\nFile: {GetUri}");
        return false;
    }

    XmlElement? FirstFile => _xmlDocument.GetElementsByTagName("file").OfType<XmlElement>().FirstOrDefault();
    /// <summary>
    /// Searches the document anew when enumerated, so units added or removed by edits are seen.
    /// </summary>
    IEnumerable<XmlElement> Units => _xmlDocument.GetElementsByTagName("trans-unit").OfType<XmlElement>();

    /// <summary>
    /// Scans the units in document order and takes the first whose source equals the key, case
    /// included.
    /// </summary>
    XmlElement? _GetTransUnitFromKey(string key) => Units.FirstOrDefault(unit => _GetSourceNodeFromTransUnit(unit)?.InnerText == key);
    static XmlElement? _GetSourceNodeFromTransUnit(XmlElement unit) => Child(unit, "source");
    static XmlElement? _GetTargetNodeFromTransUnit(XmlElement unit) => Child(unit, "target");
    /// <summary>
    /// Looks at direct children only, so a target nested deeper in the unit is not mistaken for its
    /// translation.
    /// </summary>
    static XmlElement? Child(XmlElement unit, string name) => unit.ChildNodes.OfType<XmlElement>().FirstOrDefault(child => child.Name == name);
}
