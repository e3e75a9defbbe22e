using System.Text;
using Velmor.Content.Packing;

namespace Velmor.Content.Texts;

/// <summary>The game's texts: one folder a language, one file a family of terms. What would break a screen fails the build.</summary>
public static class TextSet
{
    public const string English = "en";

    public static readonly string[] Languages = [English, "fr", "it", "de", "es", "pl", "ru", "ja", "zh-CN", "zh-TW", "pt-BR", "nl", "tr"];

    /// <summary>Of these, no text may be missing any more. The others show English where they have none.</summary>
    public static readonly string[] Complete = [English];

    /// <summary>The terms of a language whose texts are rightly the same as in English, one a line.</summary>
    const string SameFile = "Same.list";

    static readonly string copied = Path.Combine(AppContext.BaseDirectory, "Texts");

    public static IEnumerable<ContentJob> Jobs =>
        Languages.Where(language => Directory.Exists(Path.Combine(copied, language)))
            .Select(language => new ContentJob("Texts", language, ["Texts"], folder => Copy(language, folder)));

    static void Copy(string language, ContentFolder folder)
    {
        FailOn(Check(copied, language).Where(finding => finding.Fault == TextFault.Broken || (finding.Fault != TextFault.TooLong && Complete.Contains(language))));
        foreach (string file in FilesOf(copied, language))
        {
            string name = Path.GetFileName(file);
            if (name == KitTexts.File) KitTexts.Write(language, File.ReadAllLines(file), folder);
            folder.Write($"Texts/{language}/{name}", Encoding.UTF8.GetBytes(File.ReadAllText(file).ReplaceLineEndings("\n")));
        }
    }

    static void FailOn(IEnumerable<TextFinding> findings)
    {
        const int Named = 10;
        string[] lines = [.. findings.Select(finding => $"{finding.Term} is {finding.Fault}: {finding.Message}")];
        if (lines.Length > 0) throw new InvalidDataException($"{lines.Length} texts to mend\n" + string.Join('\n', lines.Take(Named)));
    }

    /// <param name="folder">holds a folder for each language</param>
    public static List<TextFinding> Check(string folder, string language) =>
        new TextCheck(language, Read(folder, English), Read(folder, language), new HashSet<string>(SameIn(folder, English).Concat(SameIn(folder, language)))).Run();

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
            foreach (string line in lines.Where(line => line != "")) texts.Add(line[..line.IndexOf('\t')], line[(line.IndexOf('\t') + 1)..]);
        }
        return texts;
    }

    static IEnumerable<string> FilesOf(string folder, string language)
    {
        string path = Path.Combine(folder, language);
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
            if (tab < 1) throw new InvalidDataException($"{name} line {i + 1}: a term, a tab and a text are wanted.");
            string term = lines[i][..tab];
            if (!term.StartsWith(family, StringComparison.Ordinal)) throw new InvalidDataException($"{name} line {i + 1}: {term} belongs into another file.");
            if (!seen.Add(term)) throw new InvalidDataException($"{name} line {i + 1}: {term} stands twice.");
        }
    }
}
