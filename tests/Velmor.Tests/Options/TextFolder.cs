/*
 * Makes a temporary data folder at Path in which the English texts have passed through a function,
 * while the other parts are links into the given folder. The constructor leaves Folders.Data
 * alone: whoever wants the changed texts read sets it to Path, and Dispose restores what it was at
 * construction.
 */
namespace Velmor.Tests;

/// <summary>The game's data with English texts that were changed by a function; everything else is linked.
/// It stays until the program ends: sounds remember where they were read.</summary>
sealed class TextFolder : IDisposable
{
    readonly string before = Folders.Data;

    public string Path { get; } = System.IO.Path.Combine(System.IO.Path.GetTempPath(), "velmor-texts-" + Guid.NewGuid().ToString("N"));

    public TextFolder(string data, Func<string, string> change)
    {
        string texts = System.IO.Path.Combine(Path, "Texts", "en");
        Directory.CreateDirectory(texts);
        string[] links = [.. Directory.GetDirectories(data)
            .Where(part => System.IO.Path.GetFileName(part) != "Texts")
            .Select(part => Directory.CreateSymbolicLink(System.IO.Path.Combine(Path, System.IO.Path.GetFileName(part)), part).FullName)];
        foreach (string file in Directory.GetFiles(System.IO.Path.Combine(data, "Texts", "en")))
            File.WriteAllLines(System.IO.Path.Combine(texts, System.IO.Path.GetFileName(file)), File.ReadLines(file).Select(Changed));
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            foreach (string link in links) Directory.Delete(link);
            Directory.Delete(Path, recursive: true);
        };

        string Changed(string line)
        {
            // Only what follows the first tab goes through change, so the key before it stays; a
            // line without a tab is copied as it is.
            int tab = line.IndexOf('\t');
            return tab < 0 ? line : line[..(tab + 1)] + change(line[(tab + 1)..]);
        }
    }

    public void Dispose() => Folders.Data = before;
}
