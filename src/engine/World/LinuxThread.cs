using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Sets the priority of the current thread on Linux, where managed thread priorities have no effect.</summary>
static partial class LinuxThread
{
    /// <summary>Thread ID that refers to the calling thread in system calls.</summary>
    const int CurrentThread = 0;

    /// <summary>Sets the nice value of the current thread. A higher value only shortens its time slices.</summary>
    public static void SetNiceness(int niceness)
    {
        const int ProcessOrThread = 0;
        _ = setpriority(ProcessOrThread, CurrentThread, niceness);
    }

    /// <summary>
    /// Tries to set the idle scheduling policy for the current thread, so that it yields to rendering immediately. Returns false if this
    /// fails, or if the thread would hardly ever run, because there is only one core or all cores are busy.
    /// </summary>
    public static bool TrySetIdlePolicy()
    {
        const int IdlePolicy = 5;
        int noPriority = 0;
        return !WouldStarveIdleThreads() && sched_setscheduler(CurrentThread, IdlePolicy, in noPriority) == 0;
    }

    // Whether a thread with the idle policy would hardly ever run, because there is only one core or other programs keep all cores busy.
    // Rendering and loading alone cause a load of about one thread per core.
    static bool WouldStarveIdleThreads()
    {
        const double MaxLoadPerCore = 1.5;
        double loadAverage = 0;
        _ = getloadavg(ref loadAverage, count: 1);
        return Environment.ProcessorCount == 1 || loadAverage > MaxLoadPerCore * Environment.ProcessorCount;
    }

    [LibraryImport("libc")]
    private static partial int setpriority(int which, int who, int priority);

    [LibraryImport("libc")]
    private static partial int sched_setscheduler(int thread, int policy, in int priority);

    [LibraryImport("libc")]
    private static partial int getloadavg(ref double averages, int count);
}
