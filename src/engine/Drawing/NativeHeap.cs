using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Settings of the C library's allocator, which native code shares.</summary>
static unsafe class NativeHeap
{
    /// <summary>
    /// Without a graphics card, the driver borrows and returns much memory in every frame. Keeping it at hand saves up to a third of
    /// the time. Only the C library of most Linux systems has to be told.
    /// </summary>
    public static void RetainFreedMemory()
    {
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

    /// <summary>Hands all that is free back to the system.</summary>
    public static void Trim()
    {
        if (FindFunction("malloc_trim") is not 0 and var trim) ((delegate* unmanaged<nuint, int>)trim)(0);
    }

    static nint FindFunction(string name) =>
        NativeLibrary.TryLoad("libc.so.6", out nint library) && NativeLibrary.TryGetExport(library, name, out nint call) ? call : 0;
}
