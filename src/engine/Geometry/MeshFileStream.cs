using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Temporary file for mesh data, which the operating system deletes when the program ends, even after a crash.</summary>
sealed class MeshFileStream
{
    readonly FileStream file;

    public MeshFileStream()
    {
        // The folder for temporary files is not used, since on many systems it is kept in memory.
        string path = Path.Combine(Files.DataFolder, $"meshes-{Guid.NewGuid():N}");
        file = new(path, FileMode.CreateNew, FileAccess.ReadWrite, FileShare.Delete, bufferSize: 0);
        File.Delete(path);
    }

    /// <summary>Writes mesh data to the first free range of the file that is large enough.</summary>
    public MeshSwapSlot Write(MeshData data, SwapFileSpace freeSpace)
    {
        var slot = new MeshSwapSlot(0, data.Vertices.Length, data.Indices.Length, data.TextureCoordinates?.Length);
        long start = freeSpace.Allocate(slot.ByteLength);
        file.Position = start;
        file.Write(MemoryMarshal.AsBytes(data.Vertices.AsSpan()));
        file.Write(MemoryMarshal.AsBytes(data.Indices.AsSpan()));
        file.Write(MemoryMarshal.AsBytes(data.TextureCoordinates.AsSpan()));
        return slot with { Start = start };
    }

    public MeshData Read(MeshSwapSlot slot)
    {
        file.Position = slot.Start;
        var vertices = Read<Vertex>(slot.VertexCount);
        uint[] indices = Read<uint>(slot.IndexCount);
        var textureCoordinates = slot.TextureCoordinateCount is { } count ? Read<Vector2>(count) : null;
        return new(vertices, indices, textureCoordinates);
    }

    T[] Read<T>(int count) where T : unmanaged
    {
        var values = GC.AllocateUninitializedArray<T>(count);
        file.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }
}
