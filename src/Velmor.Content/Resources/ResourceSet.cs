using System.Text;
using Velmor.Content.Packing;

namespace Velmor.Content.Resources;

/// <summary>Plain text files that the game reads as a whole.</summary>
public static class ResourceSet
{
    const string WordList = "CensorBlacklist.txt";

    public static IEnumerable<ContentJob> Jobs =>
    [
        new("Resources", "CensorBlacklist", ["Resources/" + WordList], CopyWordList),
    ];

    /// <summary>The chat filter wants its lines ended by both characters, whatever the repository gives them.</summary>
    static void CopyWordList(ContentFolder folder)
    {
        string words = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Resources", WordList));
        folder.Write("Resources/" + WordList, Encoding.UTF8.GetBytes(words.ReplaceLineEndings("\r\n")));
    }
}
