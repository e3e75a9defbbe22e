/*
 * Chooses a language and answers keys with texts from the .xlf files in the data folder. Init
 * picks the language and raises the events; before it, lookups return the key itself. Setting
 * CurrentLanguage stores the choice and marks the texts as stale, and the next lookup loads them
 * through _LoadLanguage. File contents are read once and kept until the next Init. If no file has
 * the chosen language, the default language's files are used.
 */
using PentrixNet.Utils;
using PentrixNet.Utils.Extensions;

namespace PentrixNet.Foundation.Localization;

/// <summary>The kit's own texts, in a language of its own choice.</summary>
public sealed class LocalizationManager(List<LocalizationManager.Language>? supportedLanguages)
{
    /// <summary>
    /// The names are data too: with '-' for '_' they must equal the files' target-language, they
    /// are stored as the preference, and their first two letters are the short code. Renaming one
    /// breaks these matches.
    /// </summary>
    public enum Language { unknown, zh_CN, zh_CHS, zh_CHT, nl_NL, en_US, fr_FR, de_DE, it_IT, ja_JP, ko_KR, pt_PT, ru_RU, es_ES, sv_SE }

    public delegate void LocalizationManagerInitialized();

    const string _kModuleName = "LocalizationManager";
    const string _kCurrentLanguagePreferenceKey = "CurrentLanguage";
    const Language _kDefaultLanguage = Language.en_US;

    /// <summary>The system's languages by the beginnings of their codes, the longer ones first.</summary>
    static readonly (string Code, Language Language)[] _systemLanguageToIsoLanguage =
    [
        ("zh-TW", Language.zh_CHT), ("zh-HK", Language.zh_CHT), ("zh-MO", Language.zh_CHT), ("zh-Hant", Language.zh_CHT),
        ("zh-", Language.zh_CHS), ("zh", Language.zh_CN),
        ("nl", Language.nl_NL), ("en", Language.en_US), ("fr", Language.fr_FR), ("de", Language.de_DE), ("it", Language.it_IT),
        ("ja", Language.ja_JP), ("ko", Language.ko_KR), ("pt", Language.pt_PT), ("ru", Language.ru_RU), ("es", Language.es_ES), ("sv", Language.sv_SE),
    ];

    /// <summary>
    /// A null list becomes an empty one, and then whatever language is set falls back to the
    /// default.
    /// </summary>
    readonly List<Language> _supportedLanguages = supportedLanguages ?? [];
    Language? _currentLanguage;
    /// <summary>
    /// Set by _LoadLanguage when the current language has no file; only meaningful after a load.
    /// </summary>
    bool _useDefaultLanguage;
    /// <summary>Null until somebody needs a text: most runs of a game open none of the kit's screens.</summary>
    string[]? xliffFiles;
    Dictionary<string, string?>? _keyToLocalizedText;
    bool _initialized, _loaded;

    public event Action<LocalizationManager>? OnLanguageChanged;
    public event LocalizationManagerInitialized? LocalizationManagerInitializedEvent;

    public static Language DefaultLanguage => _kDefaultLanguage;
    public static string DefaultLanguageCode => ShortCode(_kDefaultLanguage);
    public string CurrentLanguageCode => ShortCode(CurrentLanguage);

    /// <summary>Setting it stores the choice and loads the texts, also when it is the same again.</summary>
    public Language CurrentLanguage
    {
        get => _currentLanguage ?? _kDefaultLanguage;
        set
        {
            // The default itself is not checked, so it is used even if the list lacks it.
            if (!_supportedLanguages.Contains(value))
            {
                QuorLogger.Warning(_kModuleName,
                    $"{value} is not part of supported languages (Check CoreApplication > Supported Languages). Fall back to default: {_kDefaultLanguage}");
                value = _kDefaultLanguage;
            }
            _currentLanguage = value;
            _WritePreferredLanguage();
            // Must come before the event: listeners such as LocalizedText ask for their text at
            // once, and that lookup triggers the load.
            _loaded = false;
            OnLanguageChanged?.Invoke(this);
        }
    }

    /// <summary>Those that there are texts in, in the order of their files.</summary>
    public Language[] AvailableLanguages => [.. XliffFiles.Select(XliffUtility.GetXliffTargetLangFromXml).Distinct()];

    /// <summary>
    /// Before Init the answer is empty and not remembered, so an early question does not block the
    /// later reading of the files.
    /// </summary>
    string[] XliffFiles => _initialized ? xliffFiles ??= _LoadXliffFiles() : [];

    /// <summary>Null where there are none.</summary>
    Dictionary<string, string?>? LocalizedTexts
    {
        get
        {
            if (_initialized && !_loaded) _LoadLanguage();
            return _keyToLocalizedText;
        }
    }

    public void Init()
    {
        (_initialized, xliffFiles) = (true, null);
        // Comes after _initialized is set, because the setter inside already raises
        // OnLanguageChanged and its listeners ask for texts. The event is raised again below, so
        // listeners must bear being called twice.
        _InitLanguage();
        LocalizationManagerInitializedEvent?.Invoke();
        OnLanguageChanged?.Invoke(this);
    }

    /// <summary>The key itself where there is no text.</summary>
    public string GetLocalizedText(string key)
    {
        if (LocalizedTexts is not { } texts) return key;
        if (!texts.TryGetValue(key, out string? text))
            QuorLogger.Warning(_kModuleName, $"The key: \"{key}\" is not defined in the .xliff file and therefore doesn't have any localization");
        else if (text == null)
            QuorLogger.Warning(_kModuleName, $"The key: \"{key}\" is defined but has no translation available");
        // Covers both warnings above: a missing key leaves text null too.
        return text ?? key;
    }

    /// <summary>
    /// LocalizedTexts has to be asked first, since it may run the load that sets
    /// _useDefaultLanguage. A text borrowed from the default language does not count.
    /// </summary>
    public bool HasTranslationInCurrentLanguage(string key) => LocalizedTexts is { } texts && !_useDefaultLanguage && texts.ContainsKey(key);

    /// <summary>
    /// The Chinese variants all give "zh", so this code cannot tell them apart.
    /// </summary>
    static string ShortCode(Language language) => language.ToString()[..2];

    static string[] _LoadXliffFiles()
    {
        string folder = Path.Combine(Folders.Data, "Resources", "Localization");
        if (!Directory.Exists(folder)) return [];
        var files = new List<string>();
        // The fixed order decides which file wins when two hold the same key. A file that cannot
        // be read is logged and skipped, and the rest still load.
        foreach (string file in Directory.GetFiles(folder, "*.xlf").Order(StringComparer.Ordinal))
        {
            try
            {
                files.Add(File.ReadAllText(file));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                QuorLogger.Error(_kModuleName, $"{Path.GetFileName(file)} cannot be read: {error.Message}");
            }
        }
        return [.. files];
    }

    void _InitLanguage()
    {
        // The order of preference is a language set earlier on this object, the stored one, then
        // the system's. The setter stores the result, so with a store installed a detected system
        // language is found as the saved one at the next start.
        Language? chosen = _currentLanguage ?? _ReadPreferredLanguage() ?? _GetSystemLanguage();
        if (chosen == null) QuorLogger.Warning(_kModuleName, "Couldn't detect language, falling back on default: " + _kDefaultLanguage);
        CurrentLanguage = chosen ?? _kDefaultLanguage;
    }

    static Language? _ReadPreferredLanguage()
    {
        string stored = KeyValueStore.GetString(_kCurrentLanguagePreferenceKey, "");
        if (stored == "")
        {
            QuorLogger.Warning(_kModuleName, "No saved language was found in the preferences store");
            return null;
        }
        QuorLogger.Info(_kModuleName, "Using saved language preference: " + stored);
        // A stored name that is no language gives the default, not null, so the system's language
        // is not tried in that case.
        return LanguageHelper.Parse(stored) ?? _kDefaultLanguage;
    }

    void _WritePreferredLanguage()
    {
        QuorLogger.Info(_kModuleName, "Save language preference: " + CurrentLanguage);
        // Reads CurrentLanguage, so the setter must assign the field before calling this.
        KeyValueStore.SetString(_kCurrentLanguagePreferenceKey, CurrentLanguage.ToString());
        KeyValueStore.Save();
    }

    static Language? _GetSystemLanguage()
    {
        // The first match wins, so longer codes must stand before shorter ones: "zh-TW" gives
        // zh_CHT, "zh-CN" falls to "zh-" and gives zh_CHS, and a bare "zh" gives zh_CN.
        foreach ((string code, Language language) in _systemLanguageToIsoLanguage)
        {
            if (!Device.Language.StartsWith(code, StringComparison.OrdinalIgnoreCase)) continue;
            QuorLogger.Info(_kModuleName, "Using system language: " + language);
            return language;
        }
        QuorLogger.Warning(_kModuleName, "System language is not supported: " + Device.Language);
        return null;
    }

    void _LoadLanguage()
    {
        (_loaded, _keyToLocalizedText) = (true, null);
        // _loaded is already true here, so a load that finds nothing is not repeated at each
        // lookup; the texts stay null and keys are shown instead.
        string[] selected = FilesOf(CurrentLanguage);
        _useDefaultLanguage = selected.Length == 0;
        if (_useDefaultLanguage)
        {
            selected = FilesOf(_kDefaultLanguage);
            QuorLogger.Warning(_kModuleName, $"No translation file for the language: {CurrentLanguage} has been found, English (en-US) will be used instead");
        }
        // Several files may share a language and are merged in file order. One that cannot be used
        // gives a null model and is passed over.
        foreach (string file in selected)
            if (LocalizationDataModel.CreateModelFromTextAsset(file)?.KeyToTranslation is { } texts) Add(texts);
    }

    string[] FilesOf(Language language) => Array.FindAll(XliffFiles, file => XliffUtility.GetXliffTargetLangFromXml(file) == language);

    /// <summary>A key that stands in two files keeps the text of the first.</summary>
    void Add(Dictionary<string, string?> texts)
    {
        Dictionary<string, string?> known = _keyToLocalizedText ?? [];
        List<string> doubled = [.. texts.Keys.Where(known.ContainsKey)];
        if (doubled.Count > 0) QuorLogger.Warning(_kModuleName, "2 files managing the same \"target-language\" have duplicated keys. Keys are");
        foreach (string key in doubled) QuorLogger.Warning(_kModuleName, key);
        // Union lists the known pairs first, so where the comparer finds two alike the earlier one
        // stays. The result must have unique keys, or the dictionary's constructor throws.
        _keyToLocalizedText = new(known.Union(texts, new CustomDictionnaryComparer()));
    }
}
