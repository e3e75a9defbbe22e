using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Velmor.Engine.Desktop;

/// <summary>
/// Follows the system's sound device. By itself the sound library stays with the one that it found at the start: headphones that are
/// put in later remain silent, and those that are taken off take all sound with them until the game is started anew.
/// </summary>
static unsafe class SoundDevice
{
    const int Connected = 0x313, AllDevices = 0x1013, Output = 0x19D4, DefaultChanged = 0x19D6;
    const int MillisecondsBetweenTries = 2000;

    static readonly nint library = Sdl.LoadShipped(OperatingSystem.IsWindows() ? "openal.dll" : OperatingSystem.IsMacOS() ? "libopenal.dylib" : "libopenal.so");
    static nint device;
    static delegate* unmanaged[Cdecl]<nint, nint, nint, byte> reopen;
    static delegate* unmanaged[Cdecl]<nint, int, int, int*, void> getNumber;
    static volatile bool isOther;
    static bool exists;
    static long nextTry;

    /// <summary>False while the device is gone and no other has taken its place.</summary>
    public static bool Works { get; private set; } = true;

    /// <summary>There is one to begin with. The framework looks only once, and would stay silent for good.</summary>
    public static bool Exists
    {
        get
        {
            if (exists || library == 0) return true;
            if (Environment.TickCount64 < nextTry) return false;
            nextTry = Environment.TickCount64 + MillisecondsBetweenTries;
            return exists = *((delegate* unmanaged[Cdecl]<nint, int, byte*>)Export("alcGetString"))(0, AllDevices) != 0;
        }
    }

    /// <summary>Takes the device that the system uses now, if the old one is gone or another one has come. Call it once a frame.</summary>
    public static void Follow()
    {
        if (device == 0) Begin();
        if (reopen == null) return;
        int works = 1;
        getNumber(device, Connected, 1, &works);
        Works = works != 0;
        if (Works && !isOther || Environment.TickCount64 < nextTry) return;
        nextTry = Environment.TickCount64 + MillisecondsBetweenTries;
        isOther = false;
        reopen(device, 0, 0);
    }

    /// <summary>There is no device until the first sound has been made.</summary>
    static void Begin()
    {
        if (library == 0) return;
        nint context = ((delegate* unmanaged[Cdecl]<nint>)Export("alcGetCurrentContext"))();
        if (context == 0) return;
        device = ((delegate* unmanaged[Cdecl]<nint, nint>)Export("alcGetContextsDevice"))(context);
        getNumber = (delegate* unmanaged[Cdecl]<nint, int, int, int*, void>)Export("alcGetIntegerv");
        reopen = (delegate* unmanaged[Cdecl]<nint, nint, nint, byte>)Extension("alcReopenDeviceSOFT"u8);
        nint listen = Extension("alcEventCallbackSOFT"u8), choose = Extension("alcEventControlSOFT"u8);
        if (listen == 0 || choose == 0) return;
        int kind = DefaultChanged;
        ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<int, int, nint, int, byte*, nint, void>, nint, void>)listen)(&NoteOther, 0);
        ((delegate* unmanaged[Cdecl]<int, int*, byte, byte>)choose)(1, &kind, 1);
    }

    static nint Export(string function) => NativeLibrary.GetExport(library, function);

    static nint Extension(ReadOnlySpan<byte> function)
    {
        fixed (byte* name = function) return ((delegate* unmanaged[Cdecl]<nint, byte*, nint>)Export("alcGetProcAddress"))(device, name);
    }

    /// <summary>On a thread of the library, which must not be kept waiting.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void NoteOther(int kind, int direction, nint changed, int length, byte* message, nint data)
    {
        if (direction == Output) isOther = true;
    }
}
