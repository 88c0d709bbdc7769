using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>
/// Location of a mesh in the <see cref="MeshSwapFile"/>: start offset in bytes, and length of each array. <c>TextureCoordinateCount</c> is
/// null for a mesh without texture coordinates.
/// </summary>
sealed record MeshSwapSlot(long Start, int VertexCount, int IndexCount, int? TextureCoordinateCount)
{
    public long ByteLength => (long)VertexCount * Unsafe.SizeOf<Vertex>() + IndexCount * sizeof(uint)
        + (TextureCoordinateCount ?? 0) * Unsafe.SizeOf<Vector2>();
}
