using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Work beside the play, such as loading and moulding. Where processors paint, a frame needs every core, and the slowest one decides; so
/// this work takes only what frames leave over.
/// </summary>
public static partial class Backstage
{
    const int Niceness = 10;

    [ThreadStatic]
    static bool givesWay;

    public static Task<T> Run<T>(Func<T> work) => Task.Run(() =>
    {
        GiveWay();
        return work();
    });

    /// <summary>From now on this thread of the pool steps back. Where nobody watches, there are no frames to step back for.</summary>
    public static void GiveWay()
    {
        if (givesWay || Scenes.LoadsAtOnce || !Thread.CurrentThread.IsThreadPoolThread) return;
        givesWay = true;
        // On Linux a thread's priority does nothing, but each thread has a niceness of its own.
        if (OperatingSystem.IsLinux()) _ = setpriority(0, 0, Niceness);
        else Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
    }

    [LibraryImport("libc")]
    private static partial int setpriority(int which, int who, int priority);
}
