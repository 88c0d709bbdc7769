using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Work beside the play, such as loading and moulding. Without a graphics card, a frame needs every core, and the slowest one decides; so
/// this work takes only what frames leave over.
/// </summary>
public static partial class BackgroundWork
{
    const int Niceness = 10, IdlePolicy = 5;

    [ThreadStatic]
    static bool givesWay;

    public static Task<T> Run<T>(Func<T> work) => Task.Run(() =>
    {
        LowerPriority();
        return work();
    });

    /// <summary>
    /// The same for what somebody waits for: it has a thread of its own, which gets a share also where others leave nothing over.
    /// </summary>
    internal static Task<T> RunAwaited<T>(Func<T> work) => Task.Factory.StartNew(() =>
    {
        if (OperatingSystem.IsLinux()) _ = setpriority(0, 0, Niceness);
        else Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
        return work();
    }, default, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    /// <summary>From now on this thread of the pool steps back. Where nobody watches, there are no frames to step back for.</summary>
    public static void LowerPriority()
    {
        if (givesWay || Scenes.LoadsAtOnce || !Thread.CurrentThread.IsThreadPoolThread) return;
        givesWay = true;
        if (OperatingSystem.IsLinux()) GiveWayOnLinux();
        else Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
    }

    // There a thread's priority does nothing. Idle work leaves its core at once when a frame wants it, while a nice thread only takes
    // shorter turns; but where the cores are never idle it would hardly have one.
    static void GiveWayOnLinux()
    {
        int noPriority = 0;
        if (IsCrowded() || sched_setscheduler(0, IdlePolicy, in noPriority) != 0) _ = setpriority(0, 0, Niceness);
    }

    // Drawing and loading alone keep hardly more threads busy than there are cores.
    static bool IsCrowded()
    {
        double busy = 0;
        _ = getloadavg(ref busy, 1);
        return Environment.ProcessorCount == 1 || busy > 1.5 * Environment.ProcessorCount;
    }

    [LibraryImport("libc")]
    private static partial int setpriority(int which, int who, int priority);

    [LibraryImport("libc")]
    private static partial int sched_setscheduler(int thread, int policy, in int priority);

    [LibraryImport("libc")]
    private static partial int getloadavg(ref double averages, int count);
}
