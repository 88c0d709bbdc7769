namespace Toybox.Engine.Tests;

static class FinishedCleanup
{
    /// <summary>Frees the memory of unused textures and meshes, and waits until the cleanup is complete.</summary>
    public static void Run()
    {
        MemoryCleanup.CleanUp();
        MemoryCleanup.CompletionTask.Wait();
    }
}
