using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;

namespace Velmor.Engine.Desktop;

/// <summary>The few calls of the window library that the framework does not pass on.</summary>
static unsafe class Sdl
{
    static readonly nint library = Load();
    static readonly delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, byte*, int>, nint, void> addEventWatch =
        (delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, byte*, int>, nint, void>)Find("SDL_AddEventWatch");
    static readonly delegate* unmanaged[Cdecl]<byte*> getClipboardText = (delegate* unmanaged[Cdecl]<byte*>)Find("SDL_GetClipboardText");
    static readonly delegate* unmanaged[Cdecl]<byte*, int> setClipboardText = (delegate* unmanaged[Cdecl]<byte*, int>)Find("SDL_SetClipboardText");
    static readonly delegate* unmanaged[Cdecl]<void*, void> free = (delegate* unmanaged[Cdecl]<void*, void>)Find("SDL_free");
    static readonly delegate* unmanaged[Cdecl]<void> startTextInput = (delegate* unmanaged[Cdecl]<void>)Find("SDL_StartTextInput");
    static readonly delegate* unmanaged[Cdecl]<void> stopTextInput = (delegate* unmanaged[Cdecl]<void>)Find("SDL_StopTextInput");
    static readonly delegate* unmanaged[Cdecl]<uint, int, byte> eventState = (delegate* unmanaged[Cdecl]<uint, int, byte>)Find("SDL_EventState");
    static readonly delegate* unmanaged[Cdecl]<int> getModState = (delegate* unmanaged[Cdecl]<int>)Find("SDL_GetModState");
    static readonly delegate* unmanaged[Cdecl]<int, void> setModState = (delegate* unmanaged[Cdecl]<int, void>)Find("SDL_SetModState");
    static readonly delegate* unmanaged[Cdecl]<int*, void> setTextInputRect = (delegate* unmanaged[Cdecl]<int*, void>)Find("SDL_SetTextInputRect");

    static readonly delegate* unmanaged[Cdecl]<byte*, int> pushEvent = (delegate* unmanaged[Cdecl]<byte*, int>)Find("SDL_PushEvent");
    static readonly delegate* unmanaged[Cdecl]<byte*> getCurrentVideoDriver = (delegate* unmanaged[Cdecl]<byte*>)Find("SDL_GetCurrentVideoDriver");

    static readonly delegate* unmanaged[Cdecl]<void*, int, int, int, int, uint, uint, uint, uint, nint> createSurface =
        (delegate* unmanaged[Cdecl]<void*, int, int, int, int, uint, uint, uint, uint, nint>)Find("SDL_CreateRGBSurfaceFrom");
    static readonly delegate* unmanaged[Cdecl]<nint, nint, void> setWindowIcon = (delegate* unmanaged[Cdecl]<nint, nint, void>)Find("SDL_SetWindowIcon");
    static readonly delegate* unmanaged[Cdecl]<nint, void> freeSurface = (delegate* unmanaged[Cdecl]<nint, void>)Find("SDL_FreeSurface");

    static readonly delegate* unmanaged[Cdecl]<nint, int, int, void> setWindowMinimumSize =
        (delegate* unmanaged[Cdecl]<nint, int, int, void>)Find("SDL_SetWindowMinimumSize");
    static readonly delegate* unmanaged[Cdecl]<nint, uint> getWindowFlags = (delegate* unmanaged[Cdecl]<nint, uint>)Find("SDL_GetWindowFlags");
    static readonly delegate* unmanaged[Cdecl]<nint, byte*, int> getWindowSystem = (delegate* unmanaged[Cdecl]<nint, byte*, int>)Find("SDL_GetWindowWMInfo");
    static readonly delegate* unmanaged[Cdecl]<nint, int> getWindowDisplayIndex = (delegate* unmanaged[Cdecl]<nint, int>)Find("SDL_GetWindowDisplayIndex");
    static readonly delegate* unmanaged[Cdecl]<int, int*, int> getDisplayUsableBounds =
        (delegate* unmanaged[Cdecl]<int, int*, int>)Find("SDL_GetDisplayUsableBounds");
    static readonly delegate* unmanaged[Cdecl]<nint, int*, int*, int*, int*, int> getWindowBordersSize =
        (delegate* unmanaged[Cdecl]<nint, int*, int*, int*, int*, int>)Find("SDL_GetWindowBordersSize");

    static readonly delegate* unmanaged[Cdecl]<byte*, byte*, int> setHint = (delegate* unmanaged[Cdecl]<byte*, byte*, int>)Find("SDL_SetHint");

    static readonly delegate* unmanaged[Cdecl]<void> enableScreenSaver = (delegate* unmanaged[Cdecl]<void>)Find("SDL_EnableScreenSaver");
    static readonly delegate* unmanaged[Cdecl]<void> disableScreenSaver = (delegate* unmanaged[Cdecl]<void>)Find("SDL_DisableScreenSaver");

    static readonly delegate* unmanaged[Cdecl]<byte*, nint> getDriverFunction = (delegate* unmanaged[Cdecl]<byte*, nint>)Find("SDL_GL_GetProcAddress");

    /// <summary>Lets the graphics driver forget what only the making of shaders needs. The next shader brings it back.</summary>
    public static void ReleaseShaderCompiler()
    {
        fixed (byte* name = "glReleaseShaderCompiler\0"u8)
            if (getDriverFunction(name) is var release and not 0) ((delegate* unmanaged[Cdecl]<void>)release)();
    }

    /// <summary>
    /// Windows would otherwise blow up the picture on screens with fine pixels, and texts would be blurred.
    /// Call it before the window library starts.
    /// </summary>
    public static void UseRealPixels()
    {
        fixed (byte* name = "SDL_WINDOWS_DPI_AWARENESS\0"u8, value = "permonitorv2\0"u8) setHint(name, value);
    }

    /// <summary>The click that brings the window to the front is meant for what it hits, too. On a Mac nobody expects that.</summary>
    public static void TakeFirstClick()
    {
        if (OperatingSystem.IsMacOS()) return;
        fixed (byte* name = "SDL_MOUSE_FOCUS_CLICKTHROUGH\0"u8, value = "1\0"u8) setHint(name, value);
    }

    /// <summary>
    /// Windows would otherwise hide what an input method offers, and long texts that one works on would arrive in pieces.
    /// Call it before the window opens.
    /// </summary>
    public static void ShowInputMethods()
    {
        fixed (byte* shown = "SDL_IME_SHOW_UI\0"u8, whole = "SDL_IME_SUPPORT_EXTENDED_TEXT\0"u8, value = "1\0"u8)
        {
            setHint(shown, value);
            setHint(whole, value);
        }
    }

    /// <summary>Desktops tell by it who keeps the screen awake. Call it before the window opens.</summary>
    public static void SetName(string title)
    {
        fixed (byte* name = "SDL_APP_NAME\0"u8, value = Encoding.UTF8.GetBytes(title + '\0')) setHint(name, value);
    }

    public static void LetScreenSleep(bool allowed)
    {
        if (allowed) enableScreenSaver();
        else disableScreenSaver();
    }

    /// <summary>What the window library itself talks to; 0 if it is not of the X Window System.</summary>
    public static nint XDisplayOf(nint window)
    {
        const int X11 = 2;
        byte* about = stackalloc byte[128];
        about[0] = 2;   // the version that is asked for
        return getWindowSystem(window, about) != 0 && *(int*)(about + 4) == X11 ? *(nint*)(about + 8) : 0;
    }

    public static void SetSmallestSize(nint window, int width, int height) => setWindowMinimumSize(window, width, height);

    /// <summary>The window is neither maximised nor minimised and fills no screen: its size is its own.</summary>
    public static bool HasOwnSize(nint window)
    {
        const uint FullScreen = 0x1, Minimised = 0x40, Maximised = 0x80;
        return (getWindowFlags(window) & (FullScreen | Minimised | Maximised)) == 0;
    }

    /// <summary>What the desktop's bars leave of the window's display, and what the window's own frame takes (nothing while it is not known).</summary>
    public static bool FindRoom(nint window, out (int Width, int Height) free, out (int Width, int Height) frame)
    {
        int* usable = stackalloc int[4], borders = stackalloc int[4];
        int index = getWindowDisplayIndex(window);
        bool known = index >= 0 && getDisplayUsableBounds(index, usable) == 0;
        bool framed = getWindowBordersSize(window, &borders[0], &borders[1], &borders[2], &borders[3]) == 0;   // top, left, bottom, right
        free = (usable[2], usable[3]);
        frame = framed ? (borders[1] + borders[3], borders[0] + borders[2]) : default;
        return known;
    }

    /// <param name="pixels">four bytes each: red, green, blue, opacity</param>
    public static void SetIcon(nint window, byte[] pixels, int size)
    {
        fixed (byte* first = pixels)
        {
            nint surface = createSurface(first, size, size, 32, size * 4, 0x000000FF, 0x0000FF00, 0x00FF0000, 0xFF000000);
            if (surface == 0) return;
            setWindowIcon(window, surface);   // takes a copy
            freeSurface(surface);
        }
    }

    /// <summary>Without a display the library falls back to drawing into nowhere. That is fine only for somebody who asked for it.</summary>
    public static bool HasDisplay =>
        Driver is not (null or "offscreen" or "dummy")
            || Environment.GetEnvironmentVariable("SDL_VIDEODRIVER") is { Length: > 0 };

    /// <summary>How the library talks to the system: "windows", "cocoa", "x11", "wayland".</summary>
    public static string? Driver => Marshal.PtrToStringUTF8((nint)getCurrentVideoDriver());

    public static void AddEventWatch(delegate* unmanaged[Cdecl]<nint, byte*, int> watch) => addEventWatch(watch, 0);

    /// <summary>Puts an event of 56 bytes into the queue, as if a device had sent it.</summary>
    public static void Push(ReadOnlySpan<byte> message)
    {
        fixed (byte* bytes = message) pushEvent(bytes);
    }

    /// <summary>Without it keys are only keys: no letters arrive, and no input method takes them.</summary>
    public static void StartTextInput() => startTextInput();
    public static void StopTextInput() => stopTextInput();

    /// <summary>Whether the library tells of events of a type at all.</summary>
    public static void Report(uint type, bool on) => eventState(type, on ? 1 : 0);
    public static bool Reports(uint type) => eventState(type, -1) != 0;

    /// <summary>What the library believes to be held together with other keys.</summary>
    public static int HeldWithOthers
    {
        get => getModState();
        set => setModState(value);
    }

    /// <param name="y">from the top</param>
    public static void SetTextInputPlace(int x, int y, int width, int height)
    {
        int* place = stackalloc int[] { x, y, width, height };
        setTextInputRect(place);
    }

    /// <summary>A text that the library gives away.</summary>
    public static string Take(byte* text)
    {
        if (text == null) return "";
        string result = Marshal.PtrToStringUTF8((nint)text) ?? "";
        free(text);
        return result;
    }

    public static string Clipboard
    {
        get => Take(getClipboardText());
        set
        {
            nint text = Marshal.StringToCoTaskMemUTF8(value);
            int result = setClipboardText((byte*)text);
            Marshal.FreeCoTaskMem(text);
            if (result != 0) Log.Warning("The clipboard does not take the text.");
        }
    }

    public static nint Find(string name) => NativeLibrary.GetExport(library, name);

    /// <summary>The same file that the framework has opened, so that both talk to one window.</summary>
    static nint Load()
    {
        string[] names = OperatingSystem.IsWindows() ? ["SDL2.dll"]
            : OperatingSystem.IsMacOS() ? ["libSDL2.dylib", "libSDL2-2.0.0.dylib"]
            : ["libSDL2-2.0.so.0", "libSDL2.so"];
        foreach (string name in names)
            if (LoadShipped(name) is var shipped and not 0) return shipped;
        foreach (string name in names)
            if (NativeLibrary.TryLoad(name, Assembly.GetExecutingAssembly(), null, out nint found)) return found;
        throw new DllNotFoundException($"{names[0]} is missing beside the program.");
    }

    /// <summary>A library that comes with the framework; 0 if it is not there.</summary>
    public static nint LoadShipped(string name)
    {
        string system = OperatingSystem.IsWindows() ? "win" : OperatingSystem.IsMacOS() ? "osx" : "linux";
        string processor = RuntimeInformation.ProcessArchitecture.ToString().ToLowerInvariant();
        string folder = AppContext.BaseDirectory;
        string[] places = [Path.Combine(folder, "runtimes", $"{system}-{processor}", "native"), Path.Combine(folder, "runtimes", system, "native"), folder];
        foreach (string place in places)
            if (Path.Combine(place, name) is var file && File.Exists(file) && NativeLibrary.TryLoad(file, out nint found)) return found;
        return 0;
    }
}
