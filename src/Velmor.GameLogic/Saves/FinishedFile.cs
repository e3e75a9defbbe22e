namespace Velmor;

/// <summary>The last step of writing a file beside the old one. The engine compiles this file, too.</summary>
static class FinishedFile
{
    const int Tries = 5;
    static readonly TimeSpan pause = TimeSpan.FromMilliseconds(20);

    /// <summary>Puts the new file in the place of the old one. On Windows nobody can while a virus scanner or a backup looks into one of them.</summary>
    public static void Replace(string unfinished, string path)
    {
        for (int tried = 1; ; tried++)
            try
            {
                File.Move(unfinished, path, overwrite: true);
                return;
            }
            catch (Exception error) when (tried < Tries && error is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(pause);
            }
    }
}
