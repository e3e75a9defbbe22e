using System.Collections.Concurrent;
using System.Globalization;
using System.IO.Compression;

namespace Velmor.Engine;

/// <summary>A file of pictures that are loaded by name.</summary>
public sealed class Bundle
{
    /// <summary>Pictures are written at double size.</summary>
    const float PixelsPerUnit = 2;
    const string Borders = "borders.txt";

    static readonly List<Bundle> all = [];
    static readonly ConcurrentDictionary<string, bool> unreadable = [];

    static Bundle() => App.Resetting += () =>
    {
        all.Clear();
        unreadable.Clear();
    };

    readonly OrderedDictionary<string, Sprite> sprites = [];

    Bundle(string path)
    {
        Name = Path.GetFileName(path);
        using ZipArchive zip = ZipFile.OpenRead(path);
        Dictionary<string, Margins> borders = ReadBorders(zip.GetEntry(Borders));
        foreach (ZipArchiveEntry entry in zip.Entries)
        {
            string file = entry.FullName, name = Path.GetFileNameWithoutExtension(file);
            if (Path.GetExtension(file) is not (".png" or ".jpg")) continue;
            sprites[name] = new Sprite(name, () => ReadEntry(path, file), PixelsPerUnit, borders.GetValueOrDefault(name));
        }
    }

    /// <summary>The loaded bundles, the oldest first.</summary>
    public static IReadOnlyList<Bundle> All => all;

    public string Name { get; }
    /// <summary>In the order of the file.</summary>
    public IReadOnlyList<Sprite> Sprites => sprites.Values;

    public Sprite? Sprite(string name) => sprites.GetValueOrDefault(name);

    /// <summary>The loaded bundle of this name, else the one from its file; null and an error in the log if it cannot be read.</summary>
    public static Bundle? Load(string file) => Loaded(file) ?? Take(Read(PathOf(file)));

    public static BundleLoad LoadAsync(string file) => new(file, Loaded(file));

    internal static Bundle? Loaded(string name) => all.Find(bundle => bundle.Name == name);

    /// <summary>Gets the pictures ready beside the running game. Otherwise a screen waits for each when it is shown for the first time.</summary>
    public void Prepare(Func<Sprite, bool>? wanted = null) => App.BackEnd?.Prepare(wanted == null ? Sprites : [.. Sprites.Where(wanted)]);

    /// <param name="releaseSprites">Also lets go of the pictures in use. One that is still shown loads itself again.</param>
    public void Unload(bool releaseSprites)
    {
        all.Remove(this);
        if (!releaseSprites) return;
        foreach (Sprite sprite in Sprites) sprite.Release();
    }

    internal static string PathOf(string file) => Path.Combine(Folders.Data, "AssetBundles", file);

    internal static Bundle? Read(string path)
    {
        try
        {
            return new Bundle(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException or FormatException)
        {
            // Screens ask for their pictures again and again; the log needs to know it once.
            if (unreadable.TryAdd(path, true)) Log.Error($"The bundle {Path.GetFileName(path)} cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Lists a bundle that was just read. If it came from the background, somebody may have loaded the same one meanwhile.</summary>
    internal static Bundle? Take(Bundle? fresh)
    {
        if (fresh == null) return null;
        if (Loaded(fresh.Name) is { } loaded) return loaded;
        all.Add(fresh);
        return fresh;
    }

    static byte[] ReadEntry(string path, string file)
    {
        using ZipArchive zip = ZipFile.OpenRead(path);
        ZipArchiveEntry entry = zip.GetEntry(file) ?? throw new FileNotFoundException($"{file} is gone from its bundle");
        using Stream stream = entry.Open();
        byte[] content = new byte[entry.Length];
        stream.ReadExactly(content);
        return content;
    }

    static Dictionary<string, Margins> ReadBorders(ZipArchiveEntry? entry)
    {
        var borders = new Dictionary<string, Margins>();
        if (entry == null) return borders;
        using var reader = new StreamReader(entry.Open());
        while (reader.ReadLine() is { } line)
        {
            string[] parts = line.Split('\t');
            if (parts.Length != 5) continue;
            float[] sides = [.. parts.Skip(1).Select(part => float.Parse(part, CultureInfo.InvariantCulture))];
            borders[parts[0]] = new Margins(Left: sides[0], Right: sides[2], Top: sides[1], Bottom: sides[3]);
        }
        return borders;
    }
}

/// <summary>A bundle that is being read in the background. A routine may wait for it.</summary>
public sealed class BundleLoad : IAwaited
{
    internal BundleLoad(string file, Bundle? loaded)
    {
        (Bundle, IsDone) = (loaded, loaded != null);
        if (loaded != null) return;
        string path = Engine.Bundle.PathOf(file);
        Task.Run(() =>
        {
            Bundle? fresh = Engine.Bundle.Read(path);
            MainThread.Post(() => (Bundle, IsDone) = (Engine.Bundle.Take(fresh), true));
        });
    }

    public bool IsDone { get; private set; }
    /// <summary>Null before it is done, and when its file cannot be read.</summary>
    public Bundle? Bundle { get; private set; }
}
