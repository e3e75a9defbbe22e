using System.Runtime.InteropServices;

namespace Velmor.Engine.Desktop;

/// <summary>By itself the framework keeps the screen on for as long as the program runs.</summary>
static unsafe class ScreenSaver
{
    static bool? isAllowed;

    /// <summary>Once a frame.</summary>
    public static void Allow(bool allowed, nint window)
    {
        if (allowed == isAllowed) return;
        isAllowed = allowed;
        Sdl.LetScreenSleep(allowed);
        if (allowed) Release(Sdl.XDisplayOf(window));
    }

    /// <summary>On Linux desktops without a service for it the window library asks the display to stay on, and never takes that back.</summary>
    static void Release(nint display)
    {
        if (display == 0 || !NativeLibrary.TryLoad("libXss.so.1", out nint library)) return;
        ((delegate* unmanaged[Cdecl]<nint, int, void>)NativeLibrary.GetExport(library, "XScreenSaverSuspend"))(display, 0);
    }
}
