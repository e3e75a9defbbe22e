namespace Velmor.Engine;

/// <summary>Where the program reads its shipped files and keeps its own.</summary>
public static class Folders
{
    const string Program = "Velmor";
    static string? persistent, data;

    /// <summary>Saves, preferences, caches and the log.</summary>
    public static string Persistent
    {
        get => persistent ??= OfProfile("");
        set => persistent = value;
    }

    /// <summary>Shipped files: the first folder "Data" at or above the program's own.</summary>
    public static string Data
    {
        get => data ??= FindData();
        set => data = value;
    }

    /// <summary>Gives this run a folder of its own, so that several clients work side by side. Called before anything is read.</summary>
    public static void UseProfile(string name)
    {
        if (name.AsSpan().IndexOfAny(Path.GetInvalidFileNameChars()) >= 0 || name.AsSpan().IndexOfAny('/', '\\') >= 0)
            throw new ArgumentException("A profile's name is a plain name, no path", nameof(name));
        Persistent = OfProfile(name);
        Prefs.UseFile();
    }

    /// <summary>
    /// Keeps other programs out of the persistent folder until the claim is disposed or this program has ended, however that
    /// happens. Each would write over what the other has kept since it started.
    /// </summary>
    /// <param name="patience">for one that is just ending</param>
    /// <returns>null when another program has the folder</returns>
    public static Stream? Claim(TimeSpan patience)
    {
        string file = Path.Combine(Persistent, "in-use");
        for (long start = Environment.TickCount64; ; Thread.Sleep(50))
            try
            {
                SafeFile.MakePrivateFolder(Persistent);
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (Exception error) when (error is UnauthorizedAccessException || error is IOException && (!File.Exists(file) || IsWriteProtected(error)))
            {
                return Stream.Null;   // where nothing can be kept, nothing can be lost
            }
            catch (IOException)
            {
                if (Environment.TickCount64 - start >= patience.TotalMilliseconds) return null;
            }
    }

    /// <summary>The whole disk, as some systems do with a damaged one. The numbers are those of Linux and macOS, and of Windows.</summary>
    static bool IsWriteProtected(Exception error) => error.HResult is 30 or unchecked((int)0x80070013);

    static string OfProfile(string name)
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        if (home == "") home = Path.GetTempPath();
        return Path.Combine(home, Program, name == "" ? "Default" : "Profile-" + name);
    }

    static string FindData()
    {
        for (DirectoryInfo? at = new(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            string found = Path.Combine(at.FullName, "Data");
            if (Directory.Exists(found)) return found;
        }
        return Path.Combine(AppContext.BaseDirectory, "Data");
    }
}
