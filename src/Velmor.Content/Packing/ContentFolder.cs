using System.Collections.Concurrent;

namespace Velmor.Content.Packing;

/// <summary>The folder that a job writes into. It remembers the files, so that those of a job that is gone can be removed.</summary>
public sealed class ContentFolder(string root)
{
    readonly ConcurrentBag<string> written = [];

    public IEnumerable<string> Written => written.Order(StringComparer.Ordinal);

    /// <param name="path">below Data, with forward slashes</param>
    public void Write(string path, byte[] content)
    {
        string file = Path.Combine(root, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        string draft = file + ".new";
        File.WriteAllBytes(draft, content);
        File.Move(draft, file, overwrite: true);
        written.Add(path);
    }

    public void Write(string path, Action<Stream> write)
    {
        using var memory = new MemoryStream();
        write(memory);
        Write(path, memory.ToArray());
    }
}
