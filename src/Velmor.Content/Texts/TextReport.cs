/*
 * Prints a language's findings to the console, grouped by fault and within that by family, and
 * ends with a line of totals. Write gets them from TextSet.Check, which reads the files anew. It
 * returns true only if there are no findings at all; an unknown language or a malformed line ends
 * it early with false and a message on the error stream.
 */
namespace Velmor.Content.Texts;

/// <summary>What is left to do in a language, for its translator.</summary>
static class TextReport
{
    /// <summary>Of more, only the files are told.</summary>
    const int MostNamed = 150;

    static readonly (TextFault Fault, string Heading)[] groups =
    [
        (TextFault.Missing, "without a text (behind the term: the English one)"),
        (TextFault.Untranslated, "still in English (if that is right, name the term in Same.list)"),
        (TextFault.TooLong, "too long"),
        (TextFault.Broken, "broken: the game shows English instead"),
    ];

    /// <param name="folder">holds a folder for each language</param>
    /// <returns>whether everything is in order</returns>
    public static bool Write(string folder, string language)
    {
        // A language without a folder reads as one without texts, so a mistyped code would
        // otherwise show up as every term missing.
        if (!TextSet.Languages.Contains(language))
        {
            Console.Error.WriteLine($"{language} is none of {string.Join(' ', TextSet.Languages)}");
            return false;
        }
        List<TextFinding> findings;
        try
        {
            findings = TextSet.Check(folder, language);
        }
        catch (InvalidDataException damage)
        {
            Console.Error.WriteLine($"{language}/{damage.Message}");
            return false;
        }
        foreach ((TextFault fault, string heading) in groups)
        {
            TextFinding[] group = [.. findings.Where(finding => finding.Fault == fault)];
            if (group.Length == 0) continue;
            Console.WriteLine($"{group.Length} {heading}");
            // The part before the slash is also the file's name, as TextSet.Check refuses a term
            // in another family's file.
            foreach (IGrouping<string, TextFinding> family in group.GroupBy(finding => finding.Term[..finding.Term.IndexOf('/')]))
            {
                // The limit counts the whole group: with 151 findings, even a family with a single
                // one is told only as a number.
                if (group.Length > MostNamed) Console.WriteLine($"  {family.Key}.txt: {family.Count()}");
                else foreach (TextFinding finding in family) Console.WriteLine($"  {finding.Term}\t{finding.Message}");
            }
        }
        Console.WriteLine($"{language}: "
            + (findings.Count == 0 ? "complete" : string.Join(", ",
                groups.Select(group => $"{findings.Count(finding => finding.Fault == group.Fault)} {group.Fault}"))));
        return findings.Count == 0;
    }
}
