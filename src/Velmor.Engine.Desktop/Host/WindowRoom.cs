namespace Velmor.Engine.Desktop;

/// <summary>Keeps the window in a size in which all of it can be reached.</summary>
static class WindowRoom
{
    const int SmallestWidth = 640, SmallestHeight = 360;
    /// <summary>What a title bar takes at most. The desktop tells only while the window has one.</summary>
    const int TitleBar = 40;
    /// <summary>
    /// Windows removes the frame for a full screen only if the size changes with it. A window that fills the display, frame included,
    /// would keep its old place for the picture and take no more clicks.
    /// </summary>
    const int Spare = 1;

    public static void SetSmallest(nint window) => Sdl.SetSmallestSize(window, SmallestWidth, SmallestHeight);

    /// <summary>A window as large as the display would hide its edges behind the desktop's own bars.</summary>
    public static (int Width, int Height) Fit(nint window, int width, int height) =>
        Sdl.FindRoom(window, out (int Width, int Height) free, out (int Width, int Height) frame) ? Fit(width, height, free, frame) : (width, height);

    /// <param name="free">what the desktop's bars leave of the display</param>
    /// <param name="frame">what the window's own frame takes; nothing while it is not known</param>
    internal static (int Width, int Height) Fit(int width, int height, (int Width, int Height) free, (int Width, int Height) frame)
    {
        if (frame == default) frame = (0, TitleBar);
        return (Math.Clamp(width, SmallestWidth, Math.Max(SmallestWidth, free.Width - frame.Width)),
            Math.Clamp(height, SmallestHeight, Math.Max(SmallestHeight, free.Height - frame.Height - Spare)));
    }
}
