using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Swap file for meshes that remain in use after their scene has been unloaded, because a static field or a cache refers to them. Reading a
/// mesh from the file is much faster than building it again. The operating system deletes the file when the program ends, even after a
/// crash.
/// </summary>
static class MeshSwapFile
{
    static readonly Lock fileLock = new();

    // Held while a thread searches for gaps in the file and writes to them.
    static readonly Lock swapOutLock = new();
    static readonly ConditionalWeakTable<Mesh, object?> meshes = [];
    static readonly Lazy<FileStream> file = new(Open, LazyThreadSafetyMode.PublicationOnly);
    static bool hasFailed;

    public static void Register(Mesh mesh) => meshes.Add(mesh, null);

    /// <summary>
    /// Moves the data of all meshes from memory to the file. Can be called on any thread. If the file cannot be written, the meshes stay in
    /// memory.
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
            file.Value.Position = slot.Start;
            var vertices = Read<Vertex>(slot.VertexCount);
            uint[] indices = Read<uint>(slot.IndexCount);
            var textureCoordinates = slot.TextureCoordinateCount is { } count ? Read<Vector2>(count) : null;
            var data = new MeshData(vertices, indices, textureCoordinates);
            mesh.LoadedData = data;
            return data;
        }
    }

    static void SwapOutMesh(Mesh mesh, SwapFileSpace freeSpace)
    {
        lock (fileLock)
        {
            if (mesh.LoadedData is not { } data) return;
            mesh.SwapSlot ??= Write(data, freeSpace);
            mesh.LoadedData = null;
        }
    }

    /// <summary>Writes mesh data to the first free range of the swap file that is large enough.</summary>
    static MeshSwapSlot Write(MeshData data, SwapFileSpace freeSpace)
    {
        var slot = new MeshSwapSlot(0, data.Vertices.Length, data.Indices.Length, data.TextureCoordinates?.Length);
        long start = freeSpace.Allocate(slot.ByteLength);
        file.Value.Position = start;
        file.Value.Write(MemoryMarshal.AsBytes(data.Vertices.AsSpan()));
        file.Value.Write(MemoryMarshal.AsBytes(data.Indices.AsSpan()));
        file.Value.Write(MemoryMarshal.AsBytes(data.TextureCoordinates.AsSpan()));
        return slot with { Start = start };
    }

    static T[] Read<T>(int count) where T : unmanaged
    {
        var values = GC.AllocateUninitializedArray<T>(count);
        file.Value.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }

    // The folder for temporary files is not used, since on many systems it is kept in memory.
    static FileStream Open()
    {
        string path = Path.Combine(Files.DataFolder, $"meshes-{Guid.NewGuid():N}");
        var opened = new FileStream(path, FileMode.CreateNew, FileAccess.ReadWrite, FileShare.Delete, bufferSize: 0);
        File.Delete(path);
        return opened;
    }
}
