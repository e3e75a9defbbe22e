namespace Velmor;

/// <summary>
/// Writes files so that a killed program leaves either the old or the new one whole. Only their owner can read them. The engine
/// compiles this file, too, because neither of the two references the other.
/// </summary>
static class WholeFile
{
    /// <summary>Half a second: without its preferences the game would take itself for a new one.</summary>
    const int Tries = 25;
    static readonly TimeSpan pause = TimeSpan.FromMilliseconds(20);

    /// <summary>Tests let something happen meanwhile.</summary>
    internal static Action<TimeSpan> Wait { get; set; } = Thread.Sleep;

    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        string unfinished = path + ".new";
        File.Delete(unfinished);   // one that was left over would keep its rights
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(unfinished, options))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        WhenFree(() =>
        {
            File.Move(unfinished, path, overwrite: true);
            return true;
        });
    }

    public static string ReadText(string path) => WhenFree(() => File.ReadAllText(path));

    /// <summary>On Windows a virus scanner or a backup that looks into a file may keep everybody else from it for a moment.</summary>
    static T WhenFree<T>(Func<T> work)
    {
        for (int tried = 1; ; tried++)
            try
            {
                return work();
            }
            catch (Exception error) when (tried < Tries && error is IOException or UnauthorizedAccessException)
            {
                Wait(pause);
            }
    }
}
