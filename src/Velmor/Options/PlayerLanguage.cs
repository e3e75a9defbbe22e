using PentrixNet.Foundation;
using PentrixNet.Foundation.Localization;
using KitLanguage = PentrixNet.Foundation.Localization.LocalizationManager.Language;

/// <summary>The languages that there are texts in, and the one that the player chose.</summary>
public static class PlayerLanguage
{
    public const string PREFS_LANGUAGE = "Language";
    const string English = "en";

    /// <summary>What the servers call each language, and the account-services kit, which does not know all of them.</summary>
    static readonly Dictionary<string, (string English, KitLanguage Kit)> names = new()
    {
        [English] = ("English", KitLanguage.en_US),
        ["fr"] = ("French", KitLanguage.fr_FR),
        ["it"] = ("Italian", KitLanguage.it_IT),
        ["de"] = ("German", KitLanguage.de_DE),
        ["es"] = ("Spanish", KitLanguage.es_ES),
        ["pl"] = ("Polish", KitLanguage.en_US),
        ["ru"] = ("Russian", KitLanguage.ru_RU),
        ["ja"] = ("Japanese", KitLanguage.ja_JP),
        ["zh-CN"] = ("Simplified Chinese", KitLanguage.zh_CHS),
        ["zh-TW"] = ("Traditional Chinese", KitLanguage.zh_CHT),
        ["pt-BR"] = ("Brazilian Portuguese", KitLanguage.pt_PT),
        ["nl"] = ("Dutch", KitLanguage.nl_NL),
        ["tr"] = ("Turkish", KitLanguage.en_US),
    };

    public static string[] Codes
    {
        get
        {
            string folder = Path.Combine(Folders.Data, "Texts");
            return Directory.Exists(folder) ? [.. Directory.GetDirectories(folder).Select(path => Path.GetFileName(path)).Order(StringComparer.Ordinal)] : [];
        }
    }

    /// <summary>As its own speakers call it.</summary>
    public static string NameOf(string code) => Texts.GetIn(code, "Options/LanguageName") is { Length: > 0 } name ? name : code;

    /// <summary>As the servers call it, without regard to the player's language.</summary>
    public static string EnglishNameOf(string code) => names.GetValueOrDefault(code, names[English]).English;

    /// <summary>Before the first text is shown. Who has never chosen a language gets that of the system.</summary>
    public static void Load()
    {
        string stored = Prefs.GetText(PREFS_LANGUAGE), wanted = stored != "" ? stored : OfSystem(Device.Language);
        if (Codes.Contains(wanted) && Fonts.Covers(wanted)) Texts.Language = wanted;
    }

    /// <param name="culture">as systems name it: "de-AT", "zh-Hant-HK"</param>
    internal static string OfSystem(string culture)
    {
        string[] parts = culture.Split('-', '_');
        return parts[0] switch
        {
            "zh" => parts.Any(static part => part is "Hant" or "TW" or "HK" or "MO") ? "zh-TW" : "zh-CN",
            "pt" => "pt-BR",
            var language => language,
        };
    }

    public static void Choose(string code)
    {
        Prefs.SetText(PREFS_LANGUAGE, code);
        Prefs.Save();
        Texts.Language = code;
    }

    /// <summary>The kit's own screens speak the game's language, too.</summary>
    public static void TellKit()
    {
        if (!CoreApplication.HasInstance) return;
        LocalizationManager kit = CoreApplication.Instance!.LocalizationManager;
        kit.LocalizationManagerInitializedEvent += Tell;
        Texts.LanguageChanged += Tell;

        void Tell() => kit.CurrentLanguage = names.GetValueOrDefault(Texts.Language, names[English]).Kit;
    }
}
