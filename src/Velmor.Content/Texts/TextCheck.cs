/*
 * Compares one language's texts with the English ones and lists what a translator has to mend. Run
 * first goes through the English terms for missing texts, then through the language's own texts,
 * where Damages looks at placeholders, tags, parts and letters, and TextLengths at the room. One
 * text can yield several findings, and an empty list means that nothing was found.
 */
using System.Text.RegularExpressions;

namespace Velmor.Content.Texts;

public enum TextFault { Missing, Untranslated, Broken, TooLong }

/// <param name="Term">what it is about: "Common/Yes"</param>
public sealed record TextFinding(TextFault Fault, string Term, string Message);

/// <summary>Holds the texts of a language against the English ones.</summary>
public sealed partial class TextCheck(string language, IReadOnlyDictionary<string, string> english,
    IReadOnlyDictionary<string, string> texts, IReadOnlySet<string> same)
{
    /// <summary>The languages that need a text of their own for 2, 3, 4, 22 …: its term ends with "Few".</summary>
    static readonly HashSet<string> withFew = ["pl", "ru"];

    public List<TextFinding> Run()
    {
        var findings = new List<TextFinding>();
        foreach (string term in english.Keys)
        {
            if (!texts.ContainsKey(term)) findings.Add(new(TextFault.Missing, term, english[term]));
            // A term is counted if English also has it with "One" behind it. With "Common/Hex" and
            // "Common/HexOne" in English, Polish and Russian must have "Common/HexFew" too.
            if (withFew.Contains(language) && IsCounted(term) && !texts.ContainsKey(term + "Few"))
                findings.Add(new(TextFault.Missing, term + "Few", $"{english[term]}   (for 2, 3, 4)"));
        }
        foreach ((string term, string text) in texts)
        {
            // A "Few" text is held against the English one without that ending, "Common/HexFew"
            // against "Common/Hex"; any other term is looked up as it is.
            string source = term.EndsWith("Few", StringComparison.Ordinal) && withFew.Contains(language) && IsCounted(term[..^3]) ? term[..^3] : term;
            if (!english.TryGetValue(source, out string? original)) findings.Add(new(TextFault.Broken, term, "English has no such term"));
            else
            {
                findings.AddRange(Damages(term, original, text).Select(message => new TextFinding(TextFault.Broken, term, $"{message}: {text}")));
                // A text without words, such as "{0} / {1}", may equal the English one without
                // being named in the set of same terms.
                if (text == original && language != "en" && HasWords(original) && !same.Contains(term)) findings.Add(new(TextFault.Untranslated, term, text));
                if (TextLengths.Excess(term, text) is { } excess) findings.Add(new(TextFault.TooLong, term, $"{excess}: {text}"));
            }
        }
        return findings;
    }

    bool IsCounted(string term) => english.ContainsKey(term + "One");

    IEnumerable<string> Damages(string term, string original, string text)
    {
        if (text != text.Trim()) yield return "a space at an end";
        if (text == "" && original != "") yield return "no text";
        if (NamesIn(original, text) is { } difference) yield return difference;
        // Sorted, so that a translation may put its tags in another order, but must have each as
        // often as English.
        if (!Tags().Matches(text)
            .Select(tag => tag.Value)
            .Order()
            .SequenceEqual(Tags().Matches(original).Select(tag => tag.Value).Order())) yield return "other tags than in English";
        if (!term.StartsWith("FactionMat/", StringComparison.Ordinal) && !PartsOf(text).SequenceEqual(PartsOf(original)))
            yield return "other parts between | than in English";
        if (Letters.Unknown(text, language) is { Length: > 0 } letters) yield return $"letters that no font of the game has ({letters})";

        string? NamesIn(string source, string translated)
        {
            string[] wanted = [.. Placeholders().Matches(source).Select(name => name.Value).Distinct().Order()];
            string[] found = [.. Placeholders().Matches(translated).Select(name => name.Value).Distinct().Order()];
            // A brace that is left once the whole placeholders are gone belongs to a damaged one,
            // such as "{0" or "{ 0}".
            if (Placeholders().Replace(translated, "").AsSpan().ContainsAny('{', '}')) return "a damaged placeholder";
            // "1 hex left" may say "{0} hex left"; Russian must, as it says so for 21 too.
            if (term.EndsWith("One", StringComparison.Ordinal) && english.TryGetValue(term[..^3], out string? many))
            {
                // The "One" text is measured by the text for many: if that is "{0} hexes left", a
                // "{0}" passes in every language; leaving it out, as in "1 hex left", passes only
                // outside Russian and if English does so too.
                string[] number = [.. Placeholders().Matches(many).Select(name => name.Value).Distinct().Order()];
                if (found.SequenceEqual(number) || (language != "ru" && found.SequenceEqual(wanted))) return null;
                return "the placeholder {0} is wanted";
            }
            return found.SequenceEqual(wanted) ? null : $"placeholders {string.Join(' ', found)} in place of {string.Join(' ', wanted)}";
        }
    }

    /// <summary>One letter for each part: an empty one means something.</summary>
    static IEnumerable<bool> PartsOf(string text) => text.Split('|').Select(part => part != "");

    static bool HasWords(string text) => Placeholders().Replace(Tags().Replace(text, ""), "").Replace("\\n", "").Any(char.IsLetter);

    [GeneratedRegex(@"\{[0-9]+\}|\{\[[A-Z_0-9]+\]\}")]
    private static partial Regex Placeholders();

    /// <summary>
    /// The closing &gt; is optional, so that an unclosed tag is matched as well and shows up as a
    /// difference from a closed one.
    /// </summary>
    [GeneratedRegex("<[^>]*>?")]
    private static partial Regex Tags();
}
