namespace Toybox;

/// <summary>
/// Frees memory between two scenes, so that memory use does not grow with each visit. Static fields and caches can keep their models and
/// pictures: their large data is released here and restored when needed.
/// </summary>
public static class MemoryCleanup
{
    /// <summary>Raised between two scenes, for caches to drop what only the last scene needed.</summary>
    public static event Action? CleaningUp;

    /// <summary>The part of the cleanup that runs in the background.</summary>
    public static Task Finishing { get; private set; } = Task.CompletedTask;

    /// <summary>
    /// Frees the memory of the last scene before the next one is added. Blocks that frame. Only called if there is a renderer.
    /// </summary>
    internal static void CleanUp()
    {
        WorldRenderer.Current?.ReleaseResources();
        Texture.ReleasePixels();
        SpriteSheet.ReleasePixels();
        Assets.ReleaseUnused();
        CleaningUp?.Invoke();
        // Collects garbage first, so that the meshes of the old scene are freed and not moved to disk.
        Collect();
        Finishing = Task.Run(static () =>
        {
            MeshSwapFile.SwapOut();
            // Pictures free their pixels in their finalisers.
            GC.WaitForPendingFinalizers();
            NativeHeap.Trim();
        });
    }

    /// <summary>Frees memory that was only needed to build a scene, in the background. Call it before the scene is shown.</summary>
    public static void CleanUpAfterBuild()
    {
        if (WorldRenderer.Current is null) return;
        Finishing = Finishing.ContinueWith(static _ =>
        {
            GC.WaitForPendingFinalizers();
            NativeHeap.Trim();
        }, TaskScheduler.Default);
    }

    // Only an aggressive collection returns free memory to the system.
    static void Collect() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
}
