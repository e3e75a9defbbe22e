using System.Runtime.InteropServices;

namespace Velmor.Engine.Desktop;

/// <summary>
/// Without a graphics card, memory is taken for each mesh that is drawn and freed right afterwards. Linux's C library would
/// return it to the system every time, which takes longer than the drawing itself.
/// </summary>
static unsafe class FreedMemory
{
    const int TrimThreshold = -1, Kept = 64 << 20;

    /// <summary>Keeps it for the next mesh. Other C libraries do not know this setting.</summary>
    public static void Keep()
    {
        if (Find("mallopt") is var set and not 0) ((delegate* unmanaged[Cdecl]<int, int, int>)set)(TrimThreshold, Kept);
    }

    /// <summary>Returns all that is kept at the moment, also between things in use.</summary>
    public static void Return()
    {
        if (Find("malloc_trim") is var trim and not 0) ((delegate* unmanaged[Cdecl]<nint, int>)trim)(0);
    }

    static nint Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library) && NativeLibrary.TryGetExport(library, function, out nint found)
            ? found
            : 0;
}
