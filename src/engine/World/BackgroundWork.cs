using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Runs background work at low priority, such as loading scenes and building meshes. With software rendering, each frame needs all cores,
/// so background work only gets the remaining time.
/// </summary>
public static partial class BackgroundWork
{
    /// <summary>Thread ID that stands for the calling thread in the functions of the Linux kernel.</summary>
    const int CurrentThread = 0;

    /// <summary>Whether the priority of the current thread has been lowered on Linux, where it cannot be raised again.</summary>
    [ThreadStatic]
    static bool hasPermanentLowPriority;

    /// <summary>Runs a function on the thread pool, at low priority.</summary>
    public static Task<T> Run<T>(Func<T> work) => Task.Run(() =>
    {
        LowerPriority();
        return work();
    });

    /// <summary>
    /// Runs a function that the player waits for, such as loading a scene, on its own thread. The thread gets processor time even if all
    /// cores are busy.
    /// </summary>
    internal static Task<T> RunOnOwnThread<T>(Func<T> work) => Task.Factory.StartNew(() =>
    {
        LowerPrioritySlightly();
        return work();
    }, default, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    /// <summary>
    /// Lowers the priority of the current thread if it belongs to the thread pool. On Linux, it stays low for all later work on the thread,
    /// because only a privileged process may raise it again. On other systems, the thread pool restores it after each piece of work. Has no
    /// effect without a window, where frames have no deadline.
    /// </summary>
    public static void LowerPriority()
    {
        if (hasPermanentLowPriority || Scenes.LoadsImmediately || !Thread.CurrentThread.IsThreadPoolThread) return;
        hasPermanentLowPriority = OperatingSystem.IsLinux();
        bool isIdle = OperatingSystem.IsLinux() && TrySetIdlePolicy();
        if (!isIdle) LowerPrioritySlightly();
    }

    // On Linux, the managed thread priority has no effect. A nice value only shortens the time slices of the thread.
    static void LowerPrioritySlightly()
    {
        const int ProcessOrThread = 0;
        const int Niceness = 10;
        if (OperatingSystem.IsLinux()) _ = setpriority(ProcessOrThread, CurrentThread, Niceness);
        else Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
    }

    // A thread with the idle scheduling policy yields to rendering immediately, but hardly ever runs if all cores are always busy.
    static bool TrySetIdlePolicy()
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
