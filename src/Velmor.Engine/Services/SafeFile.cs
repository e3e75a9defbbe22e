namespace Velmor.Engine;

/// <summary>Writes files so that a killed program leaves either the old or the new one whole. Only their owner can read them.</summary>
public static class SafeFile
{
    const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        string fresh = path + ".new";
        File.Delete(fresh);   // one that was left over would keep its rights
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = Owner;
        using (var stream = new FileStream(fresh, options))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        FinishedFile.Replace(fresh, path);
    }

    /// <summary>Keeps other users of the machine out of a folder, also when it is there already. On Windows they are not let in anyway.</summary>
    internal static void MakePrivateFolder(string path)
    {
        Directory.CreateDirectory(path);
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(path, Owner | UnixFileMode.UserExecute);
    }
}
