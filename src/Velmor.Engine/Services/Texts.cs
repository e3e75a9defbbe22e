using System.Globalization;

namespace Velmor.Engine;

/// <summary>The game's texts by term, in the language of the player.</summary>
public static class Texts
{
    const string Fallback = "en";

    static readonly Dictionary<(string Folder, string Code), OrderedDictionary<string, string>> languages = [];
    static readonly HashSet<string> reported = [];
    static string language = Fallback;
    static CultureInfo? culture;

    static Texts() => App.Resetting += () =>
    {
        (language, culture, LanguageChanged) = (Fallback, null, null);
        reported.Clear();
    };

    public static event Action? LanguageChanged;

    /// <summary>A code such as "en" or "zh-CN".</summary>
    public static string Language
    {
        get => language;
        set
        {
            if (language == value) return;
            language = value;
            culture = null;
            LanguageChanged?.Invoke();
        }
    }

    /// <summary>How dates, numbers and capital letters are written for the player. What is stored or sent uses the invariant culture.</summary>
    public static CultureInfo Culture => culture ??= CultureOf(language);

    static CultureInfo CultureOf(string code)
    {
        try
        {
            return CultureInfo.GetCultureInfo(code == Fallback ? "en-GB" : code);
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.InvariantCulture;
        }
    }

    /// <summary>The text in the player's language, else in English, else an empty one.</summary>
    public static string Get(string term)
    {
        if (TryGet(term, out string text)) return text;
        if (reported.Add(term)) Log.Warning($"There is no text for {term}");
        return "";
    }

    public static bool TryGet(string term, out string text)
    {
        if (Load(language).TryGetValue(term, out text!) || Load(Fallback).TryGetValue(term, out text!)) return true;
        text = "";
        return false;
    }

    /// <summary>
    /// A text with a number of things in it.
    /// One thing has a term of its own that ends with "One";
    /// some languages have another for a few, "Few".
    /// </summary>
    public static string Count(string term, int number)
    {
        string text = GetIn(language, term + PluralForm(language, number));
        return string.Format(Culture, text != "" ? text : Get(number == 1 ? term + "One" : term), number);
    }

    static string PluralForm(string language, int number) => (language, number % 10, number % 100) switch
    {
        (_, 1, _) when number == 1 => "One",
        ("ru", 1, not 11) => "One",
        ("ru" or "pl", >= 2 and <= 4, not (>= 12 and <= 14)) => "Few",
        _ => "",
    };

    /// <summary>The text in one language, empty if it has none. For a language that is not in use only the term's own file is read.</summary>
    public static string GetIn(string language, string term)
    {
        if (language == Texts.language || languages.ContainsKey((Folders.Data, language))) return Load(language).GetValueOrDefault(term, "");
        var texts = new OrderedDictionary<string, string>();
        if (FolderOf(language) is { } folder && Path.Combine(folder, term.Split('/')[0] + ".txt") is var file && File.Exists(file)) Read(file, texts);
        return texts.GetValueOrDefault(term, "");
    }

    /// <summary>The terms before whose slash this category stands, in the order of their file.</summary>
    public static List<string> Terms(string category)
    {
        string start = category + "/";
        return [.. Load(Fallback).Keys.Where(term => term.StartsWith(start, StringComparison.Ordinal))];
    }

    static OrderedDictionary<string, string> Load(string code)
    {
        (string Folder, string Code) key = (Folders.Data, code);
        if (languages.TryGetValue(key, out OrderedDictionary<string, string>? known)) return known;
        OrderedDictionary<string, string> texts = languages[key] = [];
        if (FolderOf(code) is not { } folder || !Directory.Exists(folder)) return texts;
        foreach (string file in Directory.GetFiles(folder, "*.txt").Order(StringComparer.Ordinal)) Read(file, texts);
        return texts;
    }

    /// <summary>The code may come from a stored option: it must not lead out of the folder.</summary>
    static string? FolderOf(string code) =>
        code != "" && code.All(c => char.IsAsciiLetterOrDigit(c) || c == '-') ? Path.Combine(Folders.Data, "Texts", code) : null;

    static void Read(string file, OrderedDictionary<string, string> texts)
    {
        try
        {
            foreach (string line in File.ReadLines(file))
            {
                int tab = line.IndexOf('\t');
                if (tab > 0) texts[line[..tab]] = line[(tab + 1)..].Replace("\\n", "\n");
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The texts in {Path.GetFileName(file)} cannot be read: {error.Message}");
        }
    }
}
