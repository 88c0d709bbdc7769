namespace Toybox;

/// <summary>
/// Frees memory between two scenes, so that the memory usage does not grow with each scene. The large data of models and pictures that
/// static fields or caches refer to is released too, and restored when needed.
/// </summary>
public static class MemoryCleanup
{
    /// <summary>Raised between two scenes, so that caches can remove the data of the previous scene.</summary>
    public static event Action? CleaningUp;

    /// <summary>Part of the cleanup that runs in the background.</summary>
    public static Task CompletionTask { get; private set; } = Task.CompletedTask;

    /// <summary>
    /// Frees the memory of the previous scene before the next one is added. Blocks the current frame. Only called if there is a renderer.
    /// </summary>
    internal static void CleanUp()
    {
        WorldRenderer.Current?.ReleaseResources();
        Texture.ReleasePixels();
        SpriteSheet.ReleasePixels();
        Assets.ReleaseUnused();
        CleaningUp?.Invoke();
        // Collects garbage first, so that the meshes of the old scene are freed instead of being moved to disk.
        Collect();
        CompletionTask = Task.Run(static () =>
        {
            MeshSwapFile.SwapOutAll();
            FreeNativeMemory();
        });
    }

    /// <summary>
    /// Frees, on a background thread, the memory that was only needed to build a scene. Must be called before the scene is shown.
    /// </summary>
    public static void CleanUpAfterBuild()
    {
        if (WorldRenderer.Current is null) return;
        CompletionTask = CompletionTask.ContinueWith(static _ => FreeNativeMemory(), TaskScheduler.Default);
    }

    static void FreeNativeMemory()
    {
        // The pixels of pictures are freed in finalisers.
        GC.WaitForPendingFinalizers();
        NativeHeap.Trim();
    }

    // Only an aggressive collection returns free memory to the system.
    static void Collect() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
}
