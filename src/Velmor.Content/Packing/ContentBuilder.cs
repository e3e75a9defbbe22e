using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Velmor.Content.Packing;

/// <summary>Runs the jobs whose sources changed, all cores at once, and keeps a stamp for each.</summary>
public sealed class ContentBuilder(string sources, string target)
{
    readonly string stamps = Path.Combine(target, ".stamps");
    readonly ConcurrentDictionary<string, byte[]> hashes = new();
    readonly ConcurrentQueue<string> errors = new();

    public IReadOnlyCollection<string> Errors => errors;

    public int Build(IReadOnlyList<ContentJob> jobs, bool force)
    {
        int made = 0;
        Directory.CreateDirectory(stamps);
        Parallel.ForEach(Partitioner.Create(jobs.ToList(), loadBalance: true), job =>
        {
            string stamp = Path.Combine(stamps, $"{job.Kind}.{job.Name}");
            string state = StateOf(job);
            if (!force && IsFresh(stamp, state)) return;
            var folder = new ContentFolder(target);
            try
            {
                job.Make(folder);
                File.WriteAllLines(stamp, [state, .. folder.Written]);
                Interlocked.Increment(ref made);
            }
            catch (Exception error)
            {
                errors.Enqueue($"{job.Kind} {job.Name}: {error.Message}");
                if (error is not InvalidDataException) Console.Error.WriteLine(error);
            }
        });
        return made;
    }

    /// <summary>After a whole build: removes what no job makes any more and marks the folder as up to date.</summary>
    public void Finish(IReadOnlyList<ContentJob> all)
    {
        var current = all.Select(job => $"{job.Kind}.{job.Name}").ToHashSet();
        var kept = new HashSet<string>();
        var stale = new List<string>();
        foreach (string stamp in Directory.GetFiles(stamps))
        {
            string name = Path.GetFileName(stamp);
            if (name == "all") continue;
            IEnumerable<string> files = File.ReadLines(stamp).Skip(1);
            if (current.Contains(name)) kept.UnionWith(files);
            else
            {
                stale.AddRange(files);
                File.Delete(stamp);
            }
        }
        foreach (string file in stale.Where(file => !kept.Contains(file)).Select(file => Path.Combine(target, file)).Where(File.Exists)) File.Delete(file);
        File.WriteAllText(Path.Combine(stamps, "all"), "");
    }

    bool IsFresh(string stamp, string state)
    {
        if (!File.Exists(stamp)) return false;
        string[] lines = File.ReadAllLines(stamp);
        return lines.Length > 0 && lines[0] == state && lines.Skip(1).All(file => File.Exists(Path.Combine(target, file)));
    }

    string StateOf(ContentJob job)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string source in job.Sources.Prepend("Packing")) hash.AppendData(hashes.GetOrAdd(source, HashOf));
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    byte[] HashOf(string source)
    {
        string path = Path.Combine(sources, source);
        string[] files = Directory.Exists(path) ? Directory.GetFiles(path, "*", SearchOption.AllDirectories)
            : File.Exists(path) ? [path]
            : throw new FileNotFoundException($"The content source {source} does not exist.");
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string file in files.Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(sources, file).Replace('\\', '/')));
            hash.AppendData(File.ReadAllBytes(file));
        }
        return hash.GetHashAndReset();
    }
}
