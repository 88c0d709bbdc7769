namespace Toybox;

/// <summary>
/// Frees memory between scenes, so that memory usage does not grow with each scene. Also releases the large data of models and textures
/// that static fields or caches still reference. This data is restored on demand.
/// </summary>
public static class MemoryCleanup
{
    /// <summary>Raised between scenes, so that caches can discard the data of the previous scene.</summary>
    public static event Action? CleaningUp;

    /// <summary>Task for the part of the latest cleanup that runs in the background.</summary>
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
    /// Frees temporary memory that was only needed to build a scene, on a background thread. Must be called before the scene is shown.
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
