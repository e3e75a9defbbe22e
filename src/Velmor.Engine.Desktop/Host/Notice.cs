using System.Runtime.InteropServices;

namespace Velmor.Engine.Desktop;

/// <summary>What there is to say while no window of the game can say it.</summary>
public static partial class Notice
{
    public static void ShowError(string text)
    {
        TellTerminal(text);
        ShowWithoutTerminal(text);
    }

    /// <summary>The terminal may have been closed since, or its words go to a file on a full disk: the game goes on all the same.</summary>
    internal static void TellTerminal(string text)
    {
        try
        {
            Console.Error.WriteLine(text);
        }
        catch (IOException)
        {
        }
    }

    /// <summary>On Windows no terminal belongs to the game, and without a word it would seem that nothing has happened.</summary>
    public static void ShowWithoutTerminal(string text)
    {
        const uint Front = 0x10000;
        if (OperatingSystem.IsWindows()) MessageBox(0, text, AppDomain.CurrentDomain.FriendlyName, Front);
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
