using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Velmor.Server;

/// <summary>What is typed at the server. It may run in the background of its terminal, outlive it, or never have had one.</summary>
static class Terminal
{
    /// <summary>They end without a console. Then the server simply goes on.</summary>
    public static IEnumerable<string> Lines()
    {
        if (!OperatingSystem.IsWindows())
            StayInBackground();
        // The system itself edits what is typed. The console of .NET would change the terminal for that, also while others are in front.
        var typed = OperatingSystem.IsWindows() ? Console.In : new StreamReader(new FileStream(new SafeFileHandle(0, ownsHandle: false), FileAccess.Read));
        while (NextLine(typed) is { } line)
            yield return line;
    }

    static string? NextLine(TextReader typed)
    {
        while (true)
            try
            {
                return typed.ReadLine();
            }
            catch (IOException) when (IsInBackground)
            {
                while (IsInBackground)
                    Thread.Sleep(500);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return null;
            }
    }

    /// <summary>A terminal stops a program in its background that wants to read from it, unless that program ignores it.</summary>
    static void StayInBackground()
    {
        const int WantsToRead = 21, WantsToSet = 22, Ignore = 1;
        Signal(WantsToRead, Ignore);
        Signal(WantsToSet, Ignore);
    }

    /// <summary>The terminal can bring it to the front again.</summary>
    static bool IsInBackground => !OperatingSystem.IsWindows() && GroupInFront(0) is > 0 and var front && front != OwnGroup();

    [DllImport("libc", EntryPoint = "signal")]
    static extern nint Signal(int number, nint answer);

    [DllImport("libc", EntryPoint = "tcgetpgrp")]
    static extern int GroupInFront(int terminal);

    [DllImport("libc", EntryPoint = "getpgrp")]
    static extern int OwnGroup();
}
