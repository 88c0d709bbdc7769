using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Settings of the C library's memory allocator, which native libraries use.</summary>
static unsafe class NativeHeap
{
    /// <summary>
    /// Keeps freed native memory in the process instead of returning it to the system. With software rendering, where the driver allocates
    /// a lot of memory every frame, this saves up to a third of the frame time. Does nothing on systems without the GNU C library.
    /// </summary>
    public static void RetainFreedMemory()
    {
        // Parameters of mallopt.
        const int TrimThreshold = -1;
        const int TopPad = -2;
        const int MapThreshold = -3;
        const int MegaByte = 1 << 20;
        nint mallopt = FindFunction("mallopt");
        if (mallopt == 0) return;
        var set = (delegate* unmanaged<int, int, int>)mallopt;
        set(TrimThreshold, 1024 * MegaByte);
        set(TopPad, 64 * MegaByte);
        set(MapThreshold, 32 * MegaByte);
    }

    /// <summary>Returns free native memory to the system.</summary>
    public static void Trim()
    {
        nint trim = FindFunction("malloc_trim");
        if (trim != 0) ((delegate* unmanaged<nuint, int>)trim)(0);
    }

    // Returns the address of a function in the C library, or 0.
    static nint FindFunction(string name)
    {
        if (!NativeLibrary.TryLoad("libc.so.6", out nint library)) return 0;
        return NativeLibrary.TryGetExport(library, name, out nint address) ? address : 0;
    }
}
