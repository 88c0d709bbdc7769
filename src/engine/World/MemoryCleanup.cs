namespace Toybox;

/// <summary>
/// Gives memory back between two scenes, so that the hundredth visit takes no more than the second. Static fields and caches may go on
/// holding models and pictures: what is large in them is let go here, and comes back when it is needed.
/// </summary>
public static class MemoryCleanup
{
    /// <summary>The time for caches to drop what only the last scene needed.</summary>
    public static event Action? CleaningUp;

    /// <summary>The part of the work that goes on beside the play.</summary>
    public static Task Finishing { get; private set; } = Task.CompletedTask;

    /// <summary>Called when all scenes have made way for a new one, if anything draws. It holds up that frame.</summary>
    internal static void CleanUp()
    {
        WorldRenderer.Current?.Forget();
        Texture.ForgetPixels();
        SpriteSheet.ForgetPixels();
        Assets.ReleaseUnused();
        CleaningUp?.Invoke();
        // First, so that the meshes of the old scene's own are not stowed.
        Collect();
        Finishing = Task.Run(static () =>
        {
            MeshSwapFile.SwapOut();
            // Pictures give their pixels back when they are finalised.
            GC.WaitForPendingFinalizers();
            NativeHeap.Trim();
        });
    }

    /// <summary>Hands back what the building of a scene has used and let go. Call it before the scene is unveiled.</summary>
    public static void SweepUp()
    {
        if (WorldRenderer.Current is null) return;
        Finishing = Finishing.ContinueWith(static _ =>
        {
            GC.WaitForPendingFinalizers();
            NativeHeap.Trim();
        }, TaskScheduler.Default);
    }

    // Only this kind of collection hands what is free back to the system.
    static void Collect() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
}
