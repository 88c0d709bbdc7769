using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>
/// Swap file for meshes that outlive their scene, because a static field or a cache refers to them. Reading a mesh from the file is much
/// faster than rebuilding it.
/// </summary>
static class MeshSwapFile
{
    static readonly Lock fileLock = new();

    // Held while a thread searches for gaps in the file and writes to them.
    static readonly Lock swapOutLock = new();
    static readonly ConditionalWeakTable<Mesh, object?> meshes = [];
    static readonly Lazy<MeshFileStream> file = new(static () => new(), LazyThreadSafetyMode.PublicationOnly);
    static bool hasFailed;

    public static void Register(Mesh mesh) => meshes.Add(mesh, null);

    /// <summary>
    /// Swaps out the data of all meshes from memory to the file. Thread-safe. If the file cannot be written, the meshes stay in memory.
    /// </summary>
    public static void SwapOutAll()
    {
        lock (swapOutLock)
        {
            Mesh[] all = [.. meshes.Select(static entry => entry.Key)];
            var freeSpace = new SwapFileSpace(all.Select(static mesh => mesh.SwapSlot).OfType<MeshSwapSlot>());
            try
            {
                foreach (var mesh in all) SwapOutMesh(mesh, freeSpace);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                if (!hasFailed) Log.Warning($"[{nameof(MeshSwapFile)}] Meshes stay in memory: {error.Message}");
                hasFailed = true;
            }
        }
    }

    /// <summary>Loads the data of a mesh back into memory.</summary>
    public static MeshData SwapIn(Mesh mesh)
    {
        lock (fileLock)
        {
            if (mesh.LoadedData is { } loaded) return loaded;
            var slot = mesh.SwapSlot ?? throw new InvalidOperationException("The mesh has never been written to the swap file.");
            var data = file.Value.Read(slot);
            mesh.LoadedData = data;
            return data;
        }
    }

    static void SwapOutMesh(Mesh mesh, SwapFileSpace freeSpace)
    {
        lock (fileLock)
        {
            if (mesh.LoadedData is not { } data) return;
            mesh.SwapSlot ??= file.Value.Write(data, freeSpace);
            mesh.LoadedData = null;
        }
    }
}
