using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// A nameless file for the meshes that outlive their scene, because a static field or a cache holds them. Reading one back is far quicker
/// than moulding it again, and asks nothing of the code that made it. The file goes with the program, however that ends.
/// </summary>
static class MeshSwapFile
{
    /// <summary>The place of one mesh in the file, and the lengths of its arrays.</summary>
    public sealed record SwapSlot(long Start, int Vertices, int Indices, int? Spots)
    {
        public long Bytes => (long)Vertices * Unsafe.SizeOf<Vertex>() + Indices * sizeof(uint) + (Spots ?? 0) * Unsafe.SizeOf<Vector2>();
    }

    static readonly Lock gate = new();
    static readonly Lock swapLock = new();
    static readonly ConditionalWeakTable<Mesh, object?> meshes = [];
    static FileStream? file;
    static bool hasFailed;

    public static void Register(Mesh mesh) => meshes.Add(mesh, null);

    /// <summary>Takes the content of all meshes out of memory, on any thread. Without a disk to write to, they stay.</summary>
    public static void SwapOut()
    {
        lock (swapLock)
        {
            Mesh[] all = [.. meshes.Select(static entry => entry.Key)];
            var gaps = GapsBetween(all);
            try
            {
                foreach (var mesh in all) SwapOut(mesh, gaps);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                if (!hasFailed) Log.Warning($"[Attic] Meshes stay in memory: {error.Message}");
                hasFailed = true;
            }
        }
    }

    public static MeshData SwapIn(Mesh mesh)
    {
        lock (gate)
        {
            if (mesh.LoadedData is { } fetched) return fetched;
            var box = mesh.SwapSlot!;
            file!.Position = box.Start;
            return mesh.LoadedData =
                new(Read<Vertex>(box.Vertices), Read<uint>(box.Indices), box.Spots is { } spots ? Read<Vector2>(spots) : null);
        }
    }

    static void SwapOut(Mesh mesh, List<(long Start, long End)> gaps)
    {
        lock (gate)
        {
            if (mesh.LoadedData is not { } content) return;
            mesh.SwapSlot ??= Write(content, gaps);
            mesh.LoadedData = null;
        }
    }

    // The room of meshes that are gone is used again. The last gap has no end.
    static List<(long Start, long End)> GapsBetween(Mesh[] all)
    {
        var gaps = new List<(long Start, long End)>();
        long end = 0;
        foreach (var box in all.Select(static mesh => mesh.SwapSlot).OfType<SwapSlot>().OrderBy(static box => box.Start))
        {
            if (box.Start > end) gaps.Add((end, box.Start));
            end = Math.Max(end, box.Start + box.Bytes);
        }
        gaps.Add((end, long.MaxValue));
        return gaps;
    }

    static SwapSlot Write(MeshData content, List<(long Start, long End)> gaps)
    {
        var box = new SwapSlot(0, content.Vertices.Length, content.Indices.Length, content.TextureCoordinates?.Length);
        long bytes = box.Bytes;
        int first = gaps.FindIndex(gap => gap.End - gap.Start >= bytes);
        var (start, end) = gaps[first];
        gaps[first] = (start + bytes, end);
        file ??= Open();
        file.Position = start;
        file.Write(MemoryMarshal.AsBytes(content.Vertices.AsSpan()));
        file.Write(MemoryMarshal.AsBytes(content.Indices.AsSpan()));
        file.Write(MemoryMarshal.AsBytes(content.TextureCoordinates.AsSpan()));
        return box with { Start = start };
    }

    static T[] Read<T>(int count) where T : unmanaged
    {
        var values = GC.AllocateUninitializedArray<T>(count);
        file!.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }

    // Not in the folder for temporary files: on many systems that is memory too.
    static FileStream Open()
    {
        string path = Path.Combine(Files.Folder, $"meshes-{Guid.NewGuid():N}");
        var opened = new FileStream(path, FileMode.CreateNew, FileAccess.ReadWrite, FileShare.Delete, bufferSize: 0);
        File.Delete(path);
        return opened;
    }
}
