using System.Diagnostics;

namespace Velmor.Engine;

public readonly record struct DisplayMode(int Width, int Height, int RefreshRate = 60);

/// <summary>The window and what it shows on. Without a back end the values are only stored.</summary>
public static class Display
{
    static Area? safeArea;
    static bool vSync = true;
    static int frameRate, sleepTimeout;
    static bool handPointer;
    static string clipboard = "";

    static Display()
    {
        App.Resetting += Reset;
        Reset();
    }

    /// <summary>Of the window, in pixels.</summary>
    public static Vector2 Size { get; set; }
    public static float Width => Size.X;
    public static float Height => Size.Y;
    public static bool FullScreen { get; set; }
    /// <summary>The player has given the window its present size by hand.</summary>
    public static bool IsPulled { get; set; }

    /// <summary>The part that no notch or rounded corner covers: on the desktop the whole window.</summary>
    public static Area SafeArea
    {
        get => safeArea ?? new Area(0, 0, Size.X, Size.Y);
        set => safeArea = value;
    }

    /// <summary>0 when it is not known.</summary>
    public static float Dpi { get; set; }
    /// <summary>From small to large.</summary>
    public static IReadOnlyList<DisplayMode> Modes { get; set; } = [];

    /// <summary>From 0 (lowest) to 5 (ultra).</summary>
    public static int Quality { get; set; }
    public static IReadOnlyList<string> QualityNames { get; } = ["Lowest", "Low", "Medium", "High", "VeryHigh", "Ultra"];
    /// <summary>The board picture's size as a share of the window's.</summary>
    public static float RenderScale { get; set; }
    /// <summary>−1: the screen never gets dark by itself; −2: as the device is set.</summary>
    public static int SleepTimeout
    {
        get => sleepTimeout;
        set
        {
            sleepTimeout = value;
            App.BackEnd?.LetScreenSleep(value != -1);
        }
    }

    /// <summary>The address opened last, for tests.</summary>
    public static string LastAddress { get; private set; } = "";

    public static bool VSync
    {
        get => vSync;
        set
        {
            if (vSync == value) return;
            vSync = value;
            App.BackEnd?.SetVSync(value);
        }
    }

    /// <summary>Frames per second at most; 0 has no limit.</summary>
    public static int FrameRate
    {
        get => frameRate;
        set
        {
            if (frameRate == value) return;
            frameRate = value;
            App.BackEnd?.SetFrameRate(value);
        }
    }

    /// <summary>The pointer is a hand instead of an arrow.</summary>
    public static bool HandPointer
    {
        get => handPointer;
        set
        {
            if (handPointer == value) return;
            handPointer = value;
            App.BackEnd?.SetHandPointer(value);
        }
    }

    public static string Clipboard
    {
        get => App.BackEnd?.GetClipboard() ?? clipboard;
        set
        {
            clipboard = value;
            App.BackEnd?.SetClipboard(value);
        }
    }

    public static void Apply(int width, int height, bool fullScreen)
    {
        FullScreen = fullScreen;
        IsPulled = false;
        if (App.BackEnd == null) Size = new Vector2(width, height);
        else App.BackEnd.ApplyDisplay(width, height, fullScreen);
    }

    /// <summary>Saves the picture of this frame as a PNG file.</summary>
    public static void SavePicture(string file) => App.BackEnd?.SavePicture(file);

    /// <summary>Opens a web page, a mail or a shipped document in the system's own program. Never throws.</summary>
    /// <param name="failed">called in a later frame when no program opens it</param>
    public static void OpenAddress(string url, Action? failed = null)
    {
        LastAddress = url;
        if (!MayOpen(url, out Uri? address))
        {
            Log.Warning("An address that is no web page, mail or shipped document was not opened");
            return;
        }
        if (App.BackEnd == null) return;
        try
        {
            if (OperatingSystem.IsLinux()) Watch(Process.Start("xdg-open", [address!.AbsoluteUri]), failed);
            else if (OperatingSystem.IsMacOS()) Watch(Process.Start("open", [address!.AbsoluteUri]), failed);
            else Watch(Process.Start(ForWindows(address!)), failed);
        }
        catch (Exception error)
        {
            Log.Warning($"No program opens {address!.GetLeftPart(UriPartial.Path)}: {error.Message}");
            if (failed != null) MainThread.Post(failed);
        }
    }

    /// <summary>A document goes by its path: Windows misreads the letters outside English in the address of a file.</summary>
    static ProcessStartInfo ForWindows(Uri address) => new(address.IsFile ? address.LocalPath : address.AbsoluteUri) { UseShellExecute = true };

    /// <summary>The opener ends at once when it finds no program. Later its end only means that the program was closed.</summary>
    /// <param name="opener">none when a program that already runs took the address</param>
    static void Watch(Process? opener, Action? failed)
    {
        if (opener == null) return;
        const int LongestSearch = 5;
        long begun = Stopwatch.GetTimestamp();
        opener.Exited += (_, _) =>
        {
            if (opener.ExitCode != 0 && Stopwatch.GetElapsedTime(begun).TotalSeconds < LongestSearch && failed != null) MainThread.Post(failed);
            opener.Dispose();
        };
        opener.EnableRaisingEvents = true;
    }

    /// <summary>Addresses may come from a server: nothing that would start a program gets through.</summary>
    static bool MayOpen(string url, out Uri? address)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out address)) return false;
        if (address.Scheme is "http" or "https" or "mailto") return true;
        return address.IsFile && !address.IsUnc
            && Path.GetFullPath(address.LocalPath).StartsWith(Path.GetFullPath(Folders.Data) + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            && Path.GetExtension(address.LocalPath) is ".html" or ".pdf" or ".txt";
    }

    static void Reset()
    {
        Size = new Vector2(1280, 720);
        safeArea = null;
        Dpi = 96;
        Modes = [new DisplayMode(1280, 720)];
        FullScreen = IsPulled = false;
        vSync = true;
        frameRate = 0;
        Quality = 5;
        RenderScale = 1;
        sleepTimeout = -2;
        clipboard = "";
        LastAddress = "";
        handPointer = false;
    }
}
