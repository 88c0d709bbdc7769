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
    /// <summary>
    /// Location of a mesh in the file: its start in bytes, and the lengths of its arrays. <c>TextureCoordinateCount</c> is null for a mesh
    /// without texture coordinates.
    /// </summary>
    public sealed record SwapSlot(long Start, int VertexCount, int IndexCount, int? TextureCoordinateCount)
    {
        public long ByteLength => (long)VertexCount * Unsafe.SizeOf<Vertex>() + IndexCount * sizeof(uint)
            + (TextureCoordinateCount ?? 0) * Unsafe.SizeOf<Vector2>();
    }

    /// <summary>Free range of the file, in bytes.</summary>
    readonly record struct FileGap(long Start, long End)
    {
        public long Length => End - Start;
    }

    static readonly Lock fileLock = new();

    // Held while a thread searches for gaps in the file and writes to them.
    static readonly Lock swapOutLock = new();
    static readonly ConditionalWeakTable<Mesh, object?> meshes = [];
    static FileStream? file;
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
            var gaps = FindGaps(all);
            try
            {
                foreach (var mesh in all) SwapOutMesh(mesh, gaps);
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
            var slot = mesh.SwapSlot!;
            file!.Position = slot.Start;
            var vertices = Read<Vertex>(slot.VertexCount);
            uint[] indices = Read<uint>(slot.IndexCount);
            var textureCoordinates = slot.TextureCoordinateCount is { } count ? Read<Vector2>(count) : null;
            var data = new MeshData(vertices, indices, textureCoordinates);
            mesh.LoadedData = data;
            return data;
        }
    }

    static void SwapOutMesh(Mesh mesh, List<FileGap> gaps)
    {
        lock (fileLock)
        {
            if (mesh.LoadedData is not { } data) return;
            mesh.SwapSlot ??= Write(data, gaps);
            mesh.LoadedData = null;
        }
    }

    // Returns the free ranges of the file, including the space of deleted meshes. The last range has no end.
    static List<FileGap> FindGaps(Mesh[] allMeshes)
    {
        var gaps = new List<FileGap>();
        long end = 0;
        foreach (var slot in allMeshes.Select(static mesh => mesh.SwapSlot).OfType<SwapSlot>().OrderBy(static slot => slot.Start))
        {
            if (slot.Start > end) gaps.Add(new(end, slot.Start));
            end = Math.Max(end, slot.Start + slot.ByteLength);
        }
        gaps.Add(new(end, long.MaxValue));
        return gaps;
    }

    /// <summary>Writes mesh data to the first free range of the swap file that is large enough.</summary>
    static SwapSlot Write(MeshData data, List<FileGap> gaps)
    {
        var slot = new SwapSlot(0, data.Vertices.Length, data.Indices.Length, data.TextureCoordinates?.Length);
        long byteLength = slot.ByteLength;
        int gapIndex = gaps.FindIndex(gap => gap.Length >= byteLength);
        var (start, end) = gaps[gapIndex];
        gaps[gapIndex] = new(start + byteLength, end);
        file ??= Open();
        file.Position = start;
        file.Write(MemoryMarshal.AsBytes(data.Vertices.AsSpan()));
        file.Write(MemoryMarshal.AsBytes(data.Indices.AsSpan()));
        file.Write(MemoryMarshal.AsBytes(data.TextureCoordinates.AsSpan()));
        return slot with { Start = start };
    }

    static T[] Read<T>(int count) where T : unmanaged
    {
        var values = GC.AllocateUninitializedArray<T>(count);
        file!.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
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
