using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>The names of the seats: what the game calls them by itself, and what may stand in a name that somebody typed.</summary>
public static partial class PlayerNames
{
    public const int MaxLength = 18;

    public static string Human(int seat) => Human(seat, Texts.Get);

    /// <param name="difficulty">1 to 3; others leave the level out</param>
    public static string Bot(int seat, int difficulty) => Bot(seat, difficulty, Texts.Get);

    /// <summary>What all devices of an online match call a bot among themselves. Each shows it in its own language.</summary>
    public static string SharedBot(int seat, int difficulty) => Bot(seat, difficulty, InEnglish);

    /// <summary>The bot's name in the player's language.</summary>
    public static string OfSharedBot(string name)
    {
        if (!int.TryParse(Digits().Match(name).Value, out int seat)) return name;
        int level = Array.FindIndex([0, 1, 2, 3], level => name == Bot(seat, level, InEnglish));
        return level < 0 ? name : Bot(seat, level);
    }

    static string InEnglish(string term) => Texts.GetIn("en", term);

    internal static string WithLevel(string name, int difficulty) => WithLevel(name, difficulty, Texts.Get);

    static string Human(int seat, Func<string, string> text) => string.Format(text("Common/PlayerNumber"), seat + 1);
    static string Bot(int seat, int difficulty, Func<string, string> text) => WithLevel(string.Format(text("Common/BotNumber"), seat), difficulty, text);
    static string WithLevel(string name, int difficulty, Func<string, string> text) =>
        difficulty is >= 1 and <= 3 ? string.Format(text("Common/BotWithLevel"), name, text("Common/" + (AIDifficulty)(difficulty - 1))) : name;

    public static string For(int seat, int type) => type == 0 ? Human(seat) : Bot(seat, type);

    /// <summary>
    /// Nobody has chosen this name: it is empty, a number, or what the game calls a seat, whatever its number. It may have been
    /// stored in English.
    /// </summary>
    public static bool IsGeneric(string name, int seat)
    {
        string rest = WithoutDigits(name);
        return string.IsNullOrWhiteSpace(rest) || IsGiven(Texts.Get) || IsGiven(InEnglish);

        bool IsGiven(Func<string, string> text) =>
            rest == WithoutDigits(Human(seat, text)) || Enumerable.Range(1, 3).Any(level => rest == WithoutDigits(Bot(seat, level, text)));
    }

    /// <summary>What the game calls a seat is kept in English: the player may have chosen another language when it is read again.</summary>
    internal static string ToKeep(string name, int seat, int type) =>
        !IsGeneric(name, seat) ? name : type == 0 ? Human(seat, InEnglish) : SharedBot(seat, type);

    /// <summary>Names stand in texts with tags, in saves and in files: brackets, control signs and signs that turn the writing round are left out.</summary>
    public static string Clean(string typed)
    {
        string clean = string.Concat(typed.EnumerateRunes().Where(IsAllowed)).TrimStart();
        return clean.Length <= MaxLength ? clean : clean[..(char.IsHighSurrogate(clean[MaxLength - 1]) ? MaxLength - 1 : MaxLength)];
    }

    static bool IsAllowed(System.Text.Rune sign) => sign.Value is not ('<' or '>' or (>= 0x202A and <= 0x202E) or (>= 0x2066 and <= 0x2069) or 0xFFFD)
        && System.Text.Rune.GetUnicodeCategory(sign) is not (UnicodeCategory.Control or UnicodeCategory.LineSeparator
            or UnicodeCategory.ParagraphSeparator or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned);

    static string WithoutDigits(string name) => Digits().Replace(name, "");

    [GeneratedRegex(@"\d")]
    private static partial Regex Digits();
}
