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
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out nint library)) return;
        if (NativeLibrary.TryGetExport(library, "mallopt", out nint set)) ((delegate* unmanaged[Cdecl]<int, int, int>)set)(TrimThreshold, Kept);
    }
}
