/*
 * Edits, merges, sorts, saves and exports a translation document. The XML and the list of pairs
 * hold the same texts, so an edit finds its unit by the source text, changes the XML and then
 * mirrors the change in the list. Edits stay in memory until SaveModification writes them.
 * ExportFile works on a copy and leaves this model as it was. Refusals go through Failed, which
 * logs the reason and gives the caller its false.
 */
using System.Globalization;
using System.Xml;
using PentrixNet.Utils;
using Language = PentrixNet.Foundation.Localization.LocalizationManager.Language;

namespace PentrixNet.Foundation.Localization;

/// <summary>What translators' tools do to a document. Document and pairs change together; what cannot be done is logged.</summary>
public sealed partial class LocalizationDataModel
{
    /// <summary>The imported texts, and those of the previous file that the imported one does not know.</summary>
    public static LocalizationDataModel? CreateModelByMerging2Files(string importedPath, string previousPath)
    {
        // An unreadable file or one with an unsupported language gives null here, so the merge
        // needs two usable documents.
        if (CreateModelFromTextFile(importedPath) is not { } merged || CreateModelFromTextFile(previousPath) is not { } previous) return null;
        if (merged.TargetLanguage != previous.TargetLanguage) return null;
        // The test looks for a target element, not for a pair: an imported text that Parse ignored
        // still counts as known and is not replaced from the previous file. The result is unsaved,
        // and its own path is the imported one.
        foreach ((string key, string? text) in previous._keyToTranslation)
            if (merged._GetTransUnitFromKey(key) is not { } unit || _GetTargetNodeFromTransUnit(unit) == null)
                merged.AddTranslation(merged.TargetLanguage, key, text ?? "");
        return merged;
    }

    public bool AddTranslation(Language language, string key, string text)
    {
        if (language != TargetLanguage)
            return Failed($"Unable to create the translation for the keyword: \"{key}\": the chosen _targetLang does not match with the file target lang");
        // Three cases: a unit with a target is refused, a unit without one is completed, and a key
        // without a unit gets a new one at the end of the first body.
        XmlElement? unit = _GetTransUnitFromKey(key);
        if (unit != null && _GetTargetNodeFromTransUnit(unit) != null)
            return Failed($"Unable to create the translation for the keyword : \"{key}\" : this keyword already exists");
        if (unit == null)
        {
            if (_xmlDocument.GetElementsByTagName("body").OfType<XmlElement>().FirstOrDefault() is not { } body)
                return Failed($"Unable to create the translation for the keyword : \"{key}\" : the document has no body");
            unit = NewElement("trans-unit");
            // The id is a number folded from the letters, starting at 17 and taking hash * 31 +
            // letter: "A" (65) gives 17 * 31 + 65 = 592. It may wrap to a negative number. Lookups
            // here go by the source text, not by this id.
            unit.SetAttribute("id", Hash(key));
            XmlElement source = NewElement("source");
            source.InnerText = key;
            unit.AppendChild(source);
            body.AppendChild(unit);
        }
        unit.AppendChild(_CreateTargetNode(text, language));
        _keyToTranslation.Add(new(key, text));
        KeyNeedingTranslation.Remove(key);
        return true;
    }

    public bool UpdateTargetLangTranslation(Language language, string key, string text)
    {
        if (language != TargetLanguage)
            return Failed($"Unable to update the translation for the keyword : \"{key}\" : the chosen _targetLang does not match with the file target lang");
        if (_GetTransUnitFromKey(key) is not { } unit)
            return Failed($"Unable to update the translation for the keyword : \"{key}\" : this keyword does not exist yet");
        if (_GetTargetNodeFromTransUnit(unit) is not { } target)
            return Failed($"Unable to update the translation for the keyword : \"{key}\" : this keyword has no target field and you try to update it");
        // The target is replaced whole, so an old state or foreign xml:lang goes with it and the
        // next Parse accepts the text.
        unit.RemoveChild(target);
        unit.AppendChild(_CreateTargetNode(text, language));
        // A text that Parse ignored has no pair yet and is appended; otherwise the pair keeps its
        // place in the order.
        int index = IndexOf(key);
        if (index < 0) _keyToTranslation.Add(new(key, text));
        else _keyToTranslation[index] = new(key, text);
        KeyNeedingTranslation.Remove(key);
        return true;
    }

    public bool RemoveTranslation(string key)
    {
        if (_GetTransUnitFromKey(key) is not { } unit)
            return Failed($"Unable to remove the translation associated with the keyword : \"{key}\" : this keyword does not exist");
        unit.ParentNode!.RemoveChild(unit);
        _keyToTranslation.RemoveAll(pair => pair.Key == key);
        KeyNeedingTranslation.Remove(key);
        return true;
    }

    public bool UpdateKey(string oldKey, string newKey)
    {
        if (_GetTransUnitFromKey(oldKey) is not { } unit)
            return Failed($"Unable to update the translation associated with the keyword : \"{oldKey}\" : this keyword does not exist");
        // The source is there for certain, because the unit was found by its text.
        _GetSourceNodeFromTransUnit(unit)!.InnerText = newKey;
        // The id is derived from the key and has to follow it; a unit that came without an id
        // stays without.
        if (unit.HasAttribute("id")) unit.SetAttribute("id", Hash(newKey));
        int index = IndexOf(oldKey);
        if (index >= 0) _keyToTranslation[index] = new(newKey, _keyToTranslation[index].Value);
        KeyNeedingTranslation.Remove(newKey);
        return true;
    }

    /// <summary>
    /// Moving the first key up asks for index -1, and an unknown key starts from -1; _MoveKey logs
    /// both and changes nothing.
    /// </summary>
    public void MoveKeyUp(string key) => _MoveKey(IndexOf(key), IndexOf(key) - 1);
    public void MoveKeyDown(string key) => _MoveKey(IndexOf(key), IndexOf(key) + 1);

    public void SortKeys()
    {
        string[] sorted = [.. _keyToTranslation.Select(pair => pair.Key).Order(StringComparer.OrdinalIgnoreCase)];
        // Step i brings the i-th key up to place i. The places before it are already filled, so
        // with unique keys no move goes down: B, C, A becomes A, B, C in the first step, and the
        // other two find their keys in place.
        for (int i = 0; i < sorted.Length; i++) _MoveKey(IndexOf(sorted[i]), i);
    }

    void _MoveKey(int from, int to)
    {
        if (from == to) return;
        int count = _keyToTranslation.Count;
        if (from < 0 || to < 0 || from >= count || to >= count)
        {
            Failed($"Index out of bounds sourceIdx: {from} destinationIdx: {to} [0..{count - 1}]");
            return;
        }
        KeyValuePair<string, string?> moved = _keyToTranslation[from];
        QuorLogger.Warning(_kModuleName, $"{from} {moved.Key} - {to} {_keyToTranslation[to].Key}");
        // The neighbour is looked up before the list changes, since removing the pair would shift
        // the indexes. The document is left alone unless both units are found.
        if (_GetTransUnitFromKey(moved.Key) is { } unit && _GetTransUnitFromKey(_keyToTranslation[to].Key) is { } other)
        {
            unit.ParentNode!.RemoveChild(unit);
            other.ParentNode!.InsertBefore(unit, other);
        }
        // After the removal, inserting at the same number puts the pair at index to in either
        // direction: in A, B, C, moving 0 to 2 gives B, C, A, and moving 2 to 0 gives C, A, B.
        _keyToTranslation.RemoveAt(from);
        _keyToTranslation.Insert(to, moved);
    }

    /// <param name="path">left out: the file that the document came from</param>
    public void SaveModification(string path = "")
    {
        if (TargetLanguage == Language.unknown) return;
        // Without a path the document's own file is overwritten; its address is a URI and has to
        // be turned back into a local path.
        if (path == "" && GetUri == "") Failed("The document was no file: say where to save it");
        else Write(_xmlDocument, path != "" ? path : new Uri(GetUri).LocalPath);
    }

    /// <summary>Writes a copy for the translators of another language, with what is known of it.</summary>
    public void ExportFile(string path, Language language, IReadOnlyDictionary<string, string> translated)
    {
        var copy = new LocalizationDataModel { TargetLanguage = language };
        // Going through the XML text makes an independent copy. Its pairs are not filled, as only
        // its document is written.
        copy._xmlDocument.LoadXml(_xmlDocument.OuterXml);
        string code = LanguageHelper.ToXsdLanguage(language);
        copy.FirstFile?.SetAttribute("target-language", code);
        foreach (XmlElement unit in copy.Units)
        {
            // A unit without a source has no key to look up and is copied unchanged.
            if (_GetSourceNodeFromTransUnit(unit)?.InnerText is not { } key) continue;
            XmlElement target = _GetTargetNodeFromTransUnit(unit) ?? (XmlElement)unit.AppendChild(copy._CreateTargetNode("", language))!;
            target.SetAttribute("xml:lang", code);
            // A text missing from translated keeps what the target held, or stays empty if the
            // target is new, and is marked as waiting for its translation.
            if (translated.TryGetValue(key, out string? text)) target.InnerText = text;
            else target.SetAttribute("state", "needs-translation");
        }
        Write(copy._xmlDocument, path);
    }

    static void Write(XmlDocument document, string path)
    {
        // The document is turned into bytes in memory first, so an error while doing so comes
        // before the file is touched.
        using var bytes = new MemoryStream();
        document.Save(bytes);
        SafeFile.Write(path, bytes.ToArray());
    }

    /// <summary>
    /// New elements take the root's namespace; without it they would be saved with an empty xmlns
    /// of their own. The document must have a root.
    /// </summary>
    XmlElement NewElement(string name) => _xmlDocument.CreateElement(name, _xmlDocument.DocumentElement!.NamespaceURI);

    XmlElement _CreateTargetNode(string text, Language language)
    {
        XmlElement target = NewElement("target");
        target.InnerText = text;
        // IsUsable rejects a target without xml:lang, so a new one needs it to survive the next
        // Parse.
        target.SetAttribute("xml:lang", LanguageHelper.ToXsdLanguage(language));
        return target;
    }

    int IndexOf(string key) => _keyToTranslation.FindIndex(pair => pair.Key == key);

    /// <summary>The same for a key on every machine.</summary>
    static string Hash(string key) => key.Aggregate(17, (hash, letter) => unchecked(hash * 31 + letter)).ToString(CultureInfo.InvariantCulture);

    static bool Failed(string why)
    {
        QuorLogger.Warning(_kModuleName, why);
        return false;
    }
}
