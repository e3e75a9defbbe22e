/// <summary>The languages that there are texts in, and the one that the player chose.</summary>
public static class PlayerLanguage
{
    public const string PREFS_LANGUAGE = "Language";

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
    public static string EnglishNameOf(string code) => code switch
    {
        "fr" => "French",
        "it" => "Italian",
        "de" => "German",
        "es" => "Spanish",
        "pl" => "Polish",
        "ru" => "Russian",
        "ja" => "Japanese",
        "zh-CN" => "Simplified Chinese",
        "zh-TW" => "Traditional Chinese",
        "pt-BR" => "Brazilian Portuguese",
        "nl" => "Dutch",
        "tr" => "Turkish",
        _ => "English",
    };

    /// <summary>Before the first text is shown.</summary>
    public static void Load()
    {
        string stored = Prefs.GetText(PREFS_LANGUAGE);
        if (Codes.Contains(stored)) Texts.Language = stored;
    }

    public static void Choose(string code)
    {
        Prefs.SetText(PREFS_LANGUAGE, code);
        Prefs.Save();
        Texts.Language = code;
    }
}
