using System.Text;
using System.Text.RegularExpressions;

/// <summary>Masks offensive words and signs in what players write. Lines may come from any thread.</summary>
public static class Censor
{
    const string WordList = "CensorBlacklist", Mask = "***";
    const string BannedSigns = "卐卍☭";

    /// <summary>A written line may not keep a pattern busy for longer.</summary>
    static readonly TimeSpan longestSearch = TimeSpan.FromMilliseconds(50);

    // Only ever replaced as a whole: a line in work keeps the list it started with.
    static volatile Regex[] blackList = [];

    static Censor() => App.Resetting += () => blackList = [];

    /// <summary>Reads the word list. Until it is there, and when there is none, the old list goes on.</summary>
    public static IEnumerator Init()
    {
        TextRead read = DataFiles.ReadTextAsync(WordList);
        while (!read.IsDone) yield return null;
        if (read.Text is { } words) blackList = MakePatterns(words);
    }

    public static string Process(string message)
    {
        foreach (Regex word in blackList) message = Replace(message, word);
        foreach (char sign in BannedSigns) message = message.Replace(sign, '*');
        return message;
    }

    /// <summary>Longer words come first, so that a phrase is masked before its parts.</summary>
    static Regex[] MakePatterns(string words) =>
        [.. words.Split("\r\n", StringSplitOptions.RemoveEmptyEntries).OrderByDescending(word => word.Length).Select(MakePattern).OfType<Regex>()];

    /// <summary>Finds the word also with spaces between its letters. The list is pattern text in which only "+" stands for itself.</summary>
    static Regex? MakePattern(string word)
    {
        var pattern = new StringBuilder();
        foreach (char letter in word) pattern.Append(letter).Append(@"\s*");
        try
        {
            return new Regex($@"\b{pattern.Replace("+", @"\+")}\b", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant, longestSearch);
        }
        catch (ArgumentException error)
        {
            Log.Warning($"An entry of the word list is no valid pattern and is left out: {error.Message}");
            return null;
        }
    }

    static string Replace(string message, Regex word)
    {
        try
        {
            return word.Replace(message, Mask);
        }
        catch (RegexMatchTimeoutException)
        {
            return message;
        }
    }
}
