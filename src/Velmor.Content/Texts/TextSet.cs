using System.Text;
using Velmor.Content.Packing;

namespace Velmor.Content.Texts;

/// <summary>The game's texts: one folder a language, one file a family of terms. A term that stands twice fails the build.</summary>
public static class TextSet
{
    public static IEnumerable<ContentJob> Jobs
    {
        get
        {
            foreach (string language in Languages)
                yield return new("Texts", language, ["Texts/" + language], folder => Copy(language, folder));
        }
    }

    static readonly string[] Languages = ["en"];

    static void Copy(string language, ContentFolder folder)
    {
        string source = Path.Combine(AppContext.BaseDirectory, "Texts", language);
        foreach (string file in Directory.GetFiles(source, "*.txt").Order(StringComparer.Ordinal))
        {
            string name = Path.GetFileName(file);
            Check(name, File.ReadAllLines(file));
            if (name == KitTexts.File) KitTexts.Write(language, File.ReadAllLines(file), folder);
            folder.Write($"Texts/{language}/{name}", Encoding.UTF8.GetBytes(File.ReadAllText(file).ReplaceLineEndings("\n")));
        }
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
