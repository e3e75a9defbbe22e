using System.Globalization;

namespace Velmor.Engine;

public enum Severity { Info, Warning, Error, Exception }

/// <summary>The program's log. May be called from any thread. Tokens, passwords and keys never go in.</summary>
public static class Log
{
    const int KeptBeforeOpen = 200;

    static readonly Lock guard = new();
    static readonly List<string> early = [];
    static StreamWriter? file;
    static string last = "";
    static int repeats;

    /// <summary>Severity, text and the place it came from (empty except for exceptions). Raised on the thread that wrote.</summary>
    public static event Action<Severity, string, string>? Written;

    public static void Info(string text) => Write(Severity.Info, text, "");
    public static void Warning(string text) => Write(Severity.Warning, text, "");
    public static void Error(string text) => Write(Severity.Error, text, "");
    public static void Exception(Exception error) => Write(Severity.Exception, $"{error.GetType().Name}: {error.Message}", error.ToString());

    static void Write(Severity severity, string text, string stack)
    {
        string content = stack == "" ? text : stack;
        lock (guard)
        {
            // A hook that fails in every frame must not fill the disk.
            if (content == last) repeats++;
            else
            {
                if (repeats > 0) Keep(Severity.Info, $"(the same {repeats} more times)");
                (last, repeats) = (content, 0);
                Keep(severity, content);
            }
        }
        Written?.Invoke(severity, text, stack);
    }

    static void Keep(Severity severity, string content)
    {
        string line = string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:HH:mm:ss.fff} {severity}: {content}");
        if (file != null) WriteLine(line);
        else if (early.Count < KeptBeforeOpen) early.Add(line);
    }

    static void WriteLine(string line)
    {
        try
        {
            file?.WriteLine(line);
        }
        catch (IOException)
        {
            file = null;   // the disk is full or gone: the game goes on without its log
        }
    }

    /// <summary>From now on the log also goes to this file; the last one is kept beside it.</summary>
    internal static void Open(string path)
    {
        lock (guard)
        {
            Close();
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                if (File.Exists(path)) File.Move(path, Path.ChangeExtension(path, ".last.log"), overwrite: true);
                file = new StreamWriter(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete)) { AutoFlush = true };
                foreach (string line in early) WriteLine(line);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Error($"No log can be written to {path}: {error.Message}");
            }
            early.Clear();
        }
    }

    internal static void Close()
    {
        lock (guard)
        {
            file?.Dispose();
            file = null;
        }
    }
}
