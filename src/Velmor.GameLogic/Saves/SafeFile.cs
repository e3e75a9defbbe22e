using System.Text;

namespace Velmor.Utilities;

/// <summary>The engine has one of its own: neither of the two references the other.</summary>
static class SafeFile
{
    static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    /// <summary>
    /// Replaces the whole file. The text is written beside it first, so that a crash on the way leaves the old file as it was.
    /// </summary>
    public static void WriteAllText(string path, string text)
    {
        var unfinished = path + ".new";
        using (var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(Utf8.GetBytes(text));
            file.Flush(flushToDisk: true);
        }
        FinishedFile.Replace(unfinished, path);
    }
}
