namespace Velmor.Engine;

/// <summary>Files and folders of the player.</summary>
public static class SafeFile
{
    /// <summary>A killed program leaves either the old file or the new one whole.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        WholeFile.Write(path, content);
    }

    /// <summary>Keeps other users of the machine out of a folder, also when it is there already. On Windows they are not let in anyway.</summary>
    internal static void MakePrivateFolder(string path)
    {
        Directory.CreateDirectory(path);
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }
}
