namespace Toybox.Engine.Tests;

static class FinishedCleanup
{
    /// <summary>Frees the memory of textures and meshes, and waits until this is done.</summary>
    public static void Run()
    {
        MemoryCleanup.CleanUp();
        MemoryCleanup.CompletionTask.Wait();
    }
}
