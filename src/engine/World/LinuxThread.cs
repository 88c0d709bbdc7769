using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Sets the priority of the current thread on Linux, where managed thread priorities have no effect.</summary>
static partial class LinuxThread
{
    /// <summary>Sets the nice value of the current thread. A higher value only shortens its time slices.</summary>
    public static void SetNiceness(int niceness)
    {
        const int ProcessOrThread = 0;
        const int CurrentThread = 0;
        _ = setpriority(ProcessOrThread, CurrentThread, niceness);
    }

    [LibraryImport("libc")]
    private static partial int setpriority(int which, int who, int priority);
}
