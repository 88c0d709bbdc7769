namespace Toybox;

/// <summary>
/// Runs background work, such as loading scenes and building meshes, at low priority. With software rendering, each frame needs all cores,
/// so background work only gets the remaining time.
/// </summary>
public static class BackgroundWork
{
    // On a core that another program keeps busy, the work still gets a quarter of the time. With 19 or the idle scheduling policy, it would
    // hardly ever run, and neither would a garbage collection that it starts, for which the whole app waits.
    const int LinuxNiceness = 5;

    /// <summary>Whether the current thread has a permanently low priority, because it cannot be raised again on Linux.</summary>
    [ThreadStatic]
    static bool hasPermanentLowPriority;

    /// <summary>Runs a function on the thread pool, at low priority.</summary>
    public static Task<T> Run<T>(Func<T> work) => Task.Run(() =>
    {
        LowerPriority();
        return work();
    });

    /// <summary>
    /// Runs a function that the player is waiting for, such as loading a scene, on a dedicated thread, so that it does not wait for other
    /// background work.
    /// </summary>
    internal static Task<T> RunOnOwnThread<T>(Func<T> work) => Task.Factory.StartNew(() =>
    {
        SetLowPriority();
        return work();
    }, default, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    /// <summary>
    /// Lowers the priority of the current thread if it belongs to the thread pool. On Linux, it stays low for all later work on the thread,
    /// because only a privileged process may raise it again. On other systems, the thread pool restores it after each work item. Has no
    /// effect in headless mode, where frames have no deadline.
    /// </summary>
    public static void LowerPriority()
    {
        if (hasPermanentLowPriority || Scenes.LoadsImmediately || !Thread.CurrentThread.IsThreadPoolThread) return;
        hasPermanentLowPriority = OperatingSystem.IsLinux();
        SetLowPriority();
    }

    static void SetLowPriority()
    {
        if (OperatingSystem.IsLinux()) LinuxThread.SetNiceness(LinuxNiceness);
        else Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
    }
}
