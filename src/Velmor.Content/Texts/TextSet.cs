/*
 * Reads, checks and copies the texts, which stand in the files as a term, a tab and a text on each
 * line. JobsFrom makes a job for each language folder that exists; its Copy leaves out what is
 * broken, writes the remaining lines and hands a full set to KitTexts. The rules for lines come
 * first: Read applies them to each file, and TermOf counts on the tab that they demand.
 */
using System.Text;
using Velmor.Content.Packing;

namespace Velmor.Content.Texts;

/// <summary>The game's texts: one folder a language, one file a family of terms.</summary>
public static class TextSet
{
    public const string English = "en";

    public static readonly string[] Languages = [English, "fr", "it", "de", "es", "pl", "ru", "ja", "zh-CN", "zh-TW", "pt-BR", "nl", "tr"];

    /// <summary>The terms of a language whose texts are rightly the same as in English, one a line.</summary>
    const string SameFile = "Same.list";

    /// <param name="folder">holds a folder for each language</param>
    public static IEnumerable<ContentJob> JobsFrom(string folder) =>
        Languages.Where(language => Directory.Exists(Path.Combine(folder, language)))
            .Select(language => new ContentJob("Texts", language, ["Texts"], target => Copy(folder, language, target)));

    /// <summary>What is missing or broken appears in English, so that a new sentence can be seen before it is translated. The tests want all of them.</summary>
    static void Copy(string sources, string language, ContentFolder target)
    {
        // A text that is too long can still be shown, so it stays in and is not told here.
        TextFinding[] faults = [.. Check(sources, language).Where(finding => finding.Fault != TextFault.TooLong)];
        if (faults.Length > 0)
        {
            const int Named = 10;
            string named = string.Join(", ", faults.Take(Named).Select(fault => $"{fault.Term} is {fault.Fault} ({fault.Message})"));
            string message = $"{faults.Length} to mend: {named}";
            // Other languages fall back on English, but English has nothing to fall back on.
            if (language == English) throw new InvalidDataException(message);
            Console.WriteLine($"Texts {language}: {message}");
        }
        HashSet<string> broken = [.. faults.Select(fault => fault.Term)];
        foreach (string file in FilesOf(sources, language))
        {
            // Blank lines go too. The lines have passed through Read within Check above, so TermOf
            // finds its tab.
            IEnumerable<string> lines = File.ReadLines(file).Where(line => line != "" && !broken.Contains(TermOf(line)));
            target.Write($"Texts/{language}/{Path.GetFileName(file)}", Encoding.UTF8.GetBytes(string.Join('\n', lines) + '\n'));
        }
        OrderedDictionary<string, string> texts = Read(sources, language);
        // Goes by the English terms, so that each has a text: the translation if it is there and
        // whole, else the English one. Terms that only the language has, such as those with "Few",
        // do not get here.
        IEnumerable<KeyValuePair<string, string>> shown = Read(sources, English).Select(english =>
            KeyValuePair.Create(english.Key, broken.Contains(english.Key) ? english.Value : texts.GetValueOrDefault(english.Key, english.Value)));
        KitTexts.Write(language, shown, target);
    }

    static string TermOf(string line) => line[..line.IndexOf('\t')];

    /// <param name="folder">holds a folder for each language</param>
    public static List<TextFinding> Check(string folder, string language) =>
        new TextCheck(language, Read(folder, English), Read(folder, language),
            new HashSet<string>(SameIn(folder, English).Concat(SameIn(folder, language)))).Run();

    /// <summary>
    /// Check joins the English list with the language's own, so a term named in the English one
    /// counts for every language.
    /// </summary>
    static IEnumerable<string> SameIn(string folder, string language)
    {
        string file = Path.Combine(folder, language, SameFile);
        return File.Exists(file) ? File.ReadLines(file).Select(line => line.Trim()) : [];
    }

    static OrderedDictionary<string, string> Read(string folder, string language)
    {
        var texts = new OrderedDictionary<string, string>();
        foreach (string file in FilesOf(folder, language))
        {
            string[] lines = File.ReadAllLines(file);
            Check(Path.GetFileName(file), lines);
            // Only the first tab divides; further ones belong to the text. Add throws on a term
            // that is there already, but each file holds only its own family, so two files cannot
            // clash.
            foreach (string line in lines.Where(line => line != "")) texts.Add(TermOf(line), line[(line.IndexOf('\t') + 1)..]);
        }
        return texts;
    }

    static IEnumerable<string> FilesOf(string folder, string language)
    {
        string path = Path.Combine(folder, language);
        // Ordinal order does not depend on the machine's culture, so the terms come in the same
        // order everywhere.
        return Directory.Exists(path) ? Directory.GetFiles(path, "*.txt").Order(StringComparer.Ordinal) : [];
    }

    public static void Check(string name, IReadOnlyList<string> lines)
    {
        string family = Path.GetFileNameWithoutExtension(name) + "/";
        var seen = new HashSet<string>();
        for (int i = 0; i < lines.Count; i++)
        {
            if (lines[i] == "") continue;
            int tab = lines[i].IndexOf('\t');
            // Below 1 covers both no tab (-1) and an empty term (0).
            if (tab < 1) throw new InvalidDataException($"{name} line {i + 1}: a term, a tab and a text are wanted.");
            string term = lines[i][..tab];
            if (!term.StartsWith(family, StringComparison.Ordinal)) throw new InvalidDataException($"{name} line {i + 1}: {term} belongs into another file.");
            if (!seen.Add(term)) throw new InvalidDataException($"{name} line {i + 1}: {term} stands twice.");
        }
    }
}
