using Quillmark.PermissionManager;

namespace Toybox.Core.Tests;

public sealed class PermissionTests
{
    [Fact]
    public void Answers_from_other_threads_are_heard_in_their_order_on_the_main_thread()
    {
        World.Start();
        var queue = MainThreadQueue.Instance;
        var heard = new List<(string, int)>();
        void Hear(string what) => heard.Add((what, Environment.CurrentManagedThreadId));

        var camera = new AndroidPermissionManager.PermissionRequest("camera", 1, onDeniedCallback: () =>
        {
            Hear("no");
            // Whoever asks again at once is answered in the same frame.
            new AndroidPermissionManager.PermissionRequest("camera", 3, () => Hear("after all")).onGranted();
        });
        var disk = new AndroidPermissionManager.PermissionRequest("disk", 2, () => Hear("yes"));
        var thread = new Thread(() =>
        {
            disk.onGranted();
            camera.onDenied();
            camera.onGranted();
        });
        thread.Start();
        thread.Join();
        Assert.Empty(heard);
        World.Step();
        int here = Environment.CurrentManagedThreadId;
        Assert.Equal([("yes", here), ("no", here), ("after all", here)], heard);
        Assert.Same(queue, MainThreadQueue.Instance);
    }
}
