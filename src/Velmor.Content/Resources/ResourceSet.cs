using System.Text;
using Velmor.Content.Packing;

namespace Velmor.Content.Resources;

/// <summary>Text files that the game reads, or opens in the browser, as they are.</summary>
public static class ResourceSet
{
    const string WordList = "CensorBlacklist.txt";

    public static IEnumerable<ContentJob> Jobs =>
    [
        // The chat filter wants its lines ended by both characters, whatever the repository gives them.
        Copy("CensorBlacklist", "\r\n", WordList),
        Copy("MissionsDescriptions", "\n", "MissionsDescriptions.xml"),
        Copy("Rulebooks", "\n", "Rulebook.html", "RulebookExpansion.html", "Rulebook.css"),
    ];

    static ContentJob Copy(string name, string lineEnd, params string[] files) => new("Resources", name, [.. files.Select(file => "Resources/" + file)], folder =>
    {
        foreach (string file in files)
        {
            string text = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Resources", file));
            folder.Write("Resources/" + file, Encoding.UTF8.GetBytes(text.ReplaceLineEndings(lineEnd)));
        }
    });
}
