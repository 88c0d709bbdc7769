using static Quillmark.PermissionManager.AndroidPermissionManager;
using Quillmark.PermissionManager;

namespace Toybox.Core.Tests;

public sealed class PermissionTests
{
    readonly List<(string Result, int ThreadId)> calls = [];

    [Fact]
    public void Callbacks_from_other_threads_run_on_the_main_thread_in_their_order()
    {
        World.Start();
        var queue = MainThreadQueue.Instance;
        var disk = new PermissionRequest("disk", requestID: 2, onGrantedCallback: () => AddCall("granted"));
        var camera = new PermissionRequest("camera", requestID: 1, onDeniedCallback: () =>
        {
            AddCall("denied");
            // Nested request, made in a callback of another request. Its result is handled in the same frame.
            new PermissionRequest("camera", requestID: 3, onGrantedCallback: () => AddCall("granted later")).onGranted();
        });

        RunOnOtherThread(() =>
        {
            disk.onGranted();
            camera.onDenied();
            camera.onGranted();
        });
        Assert.Empty(calls);

        World.Step();
        int mainThread = Environment.CurrentManagedThreadId;
        Assert.Equal([("granted", mainThread), ("denied", mainThread), ("granted later", mainThread)], calls);
        Assert.Same(queue, MainThreadQueue.Instance);
    }

    void AddCall(string result) => calls.Add((result, Environment.CurrentManagedThreadId));

    static void RunOnOtherThread(ThreadStart action)
    {
        var thread = new Thread(action);
        thread.Start();
        thread.Join();
    }
}
