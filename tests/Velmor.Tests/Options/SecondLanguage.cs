/*
 * Points Folders.Data at a copy of the data that also holds a language "xx", whose texts carry a
 * mark, for as long as an instance lives. The copy is made once, when the first instance asks for
 * it, and shared by later ones; Dispose only puts the former path back. Leftovers then searches
 * the active labels for text with three letters in a row and no mark.
 */
namespace Velmor.Tests;

/// <summary>A language whose every text bears a mark, so that what stayed in English is found.</summary>
sealed class SecondLanguage : IDisposable
{
    public const string Code = "xx";
    const char Mark = '¤';

    // Sounds remember where they were read, so the folder stays until the program ends.
    static readonly Lazy<string> data = new(MakeData);
    /// <summary>
    /// Field initializers run before the constructor's body, so this still holds the path from
    /// before the switch.
    /// </summary>
    readonly string englishData = Folders.Data;

    public SecondLanguage() => Folders.Data = data.Value;

    static string MakeData()
    {
        string english = Folders.Data;
        string folder = Path.Combine(Path.GetTempPath(), "velmor-texts-" + Guid.NewGuid().ToString("N"));
        string texts = Path.Combine(folder, "Texts");
        Directory.CreateDirectory(Path.Combine(texts, Code));
        List<string> links = [];
        foreach (string part in Directory.GetDirectories(english).Where(part => Path.GetFileName(part) != "Texts"))
            Link(part, Path.Combine(folder, Path.GetFileName(part)));
        Link(Path.Combine(english, "Texts", "en"), Path.Combine(texts, "en"));
        // A line of Key, tab, one|two becomes Key, tab, ¤one|¤two, as the mark goes in after each
        // tab and each bar.
        foreach (string file in Directory.GetFiles(Path.Combine(english, "Texts", "en")))
            File.WriteAllLines(Path.Combine(texts, Code, Path.GetFileName(file)),
                File.ReadLines(file).Select(line => line.Replace("\t", "\t" + Mark, StringComparison.Ordinal)
                .Replace("|", "|" + Mark, StringComparison.Ordinal)));
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            // Deleting a link without recursion removes the link and leaves its target, so the
            // recursive call finds only the folder's own files.
            foreach (string link in links) Directory.Delete(link);
            Directory.Delete(folder, recursive: true);
        };
        return folder;

        void Link(string target, string link)
        {
            Directory.CreateSymbolicLink(link, target);
            links.Add(link);
        }
    }

    /// <summary>Shown words without the mark. Names of people and of the game stay as they are.</summary>
    public static string[] Leftovers(params string[] names) =>
    [
        .. Scenes.FindAll<Label>().Where(label => label.Object.ActiveInHierarchy && label.Enabled).Select(label => (label.Object, Text: Plain(label.Text)))
            .Where(label => System.Text.RegularExpressions.Regex.IsMatch(label.Text, @"\p{L}{3}") && !label.Text.Contains(Mark) && !names.Contains(label.Text))
            .Select(label => $"{label.Object.Parent?.Parent?.Name}/{label.Object.Parent?.Name}/{label.Object.Name}: {label.Text}"),
    ];

    static string Plain(string text) => System.Text.RegularExpressions.Regex.Replace(text, "<[^>]*>", "").Trim();

    public void Dispose() => Folders.Data = englishData;
}
