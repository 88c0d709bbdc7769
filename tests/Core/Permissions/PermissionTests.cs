using Quillmark.PermissionManager;

namespace Toybox.Core.Tests;

public sealed class PermissionTests
{
    [Fact]
    public void Callbacks_from_other_threads_run_on_the_main_thread_in_their_order()
    {
        World.Start();
        var queue = MainThreadQueue.Instance;
        var calls = new List<(string Result, int ThreadId)>();
        void AddCall(string result) => calls.Add((result, Environment.CurrentManagedThreadId));

        var camera = new AndroidPermissionManager.PermissionRequest("camera", 1, onDeniedCallback: () =>
        {
            AddCall("denied");
            // The result of a request that is made in a callback is handled in the same frame.
            new AndroidPermissionManager.PermissionRequest("camera", 3, () => AddCall("granted later")).onGranted();
        });
        var disk = new AndroidPermissionManager.PermissionRequest("disk", 2, () => AddCall("granted"));
        var thread = new Thread(() =>
        {
            disk.onGranted();
            camera.onDenied();
            camera.onGranted();
        });
        thread.Start();
        thread.Join();
        Assert.Empty(calls);

        World.Step();
        int mainThread = Environment.CurrentManagedThreadId;
        Assert.Equal([("granted", mainThread), ("denied", mainThread), ("granted later", mainThread)], calls);
        Assert.Same(queue, MainThreadQueue.Instance);
    }
}
