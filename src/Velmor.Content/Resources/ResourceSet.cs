using System.Text;
using Velmor.Content.Packing;

namespace Velmor.Content.Resources;

/// <summary>Text files that the game reads, or opens in the browser, as they are.</summary>
public static class ResourceSet
{
    const string WordList = "CensorBlacklist.txt";

    static readonly string folder = Path.Combine(AppContext.BaseDirectory, "Resources");

    public static IEnumerable<ContentJob> Jobs =>
    [
        // The chat filter wants its lines ended by both characters, whatever the repository gives them.
        Copy("CensorBlacklist", "\r\n", WordList),
        Copy("MissionsDescriptions", "\n", "MissionsDescriptions.xml"),
        Copy("Rulebooks", "\n", [.. Directory.GetFiles(folder, "Rulebook*").Select(file => Path.GetFileName(file)).Order(StringComparer.Ordinal)]),
    ];

    static ContentJob Copy(string name, string lineEnd, params string[] files) =>
        new("Resources", name, [.. files.Select(file => "Resources/" + file)], target =>
    {
        foreach (string file in files)
        {
            string text = File.ReadAllText(Path.Combine(folder, file));
            target.Write("Resources/" + file, Encoding.UTF8.GetBytes(text.ReplaceLineEndings(lineEnd)));
        }
    });
}
