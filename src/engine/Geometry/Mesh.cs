namespace Toybox;

/// <summary>
/// Triangle mesh that is ready for the graphics card. Only a <see cref="DynamicMesh"/> can change it. While no scene needs the mesh, its
/// data is moved to the <see cref="MeshSwapFile"/>, and is loaded again automatically.
/// </summary>
public sealed class Mesh : ISharedOnCopy
{
    // Number of indices per bounding box. Consecutive triangles are close together, so that a ray which misses their box misses all of
    // them.
    const int ChunkLength = 96;

    volatile MeshData? data;
    Bounds[]? chunkBounds;

    /// <summary>Creates a mesh whose data can be moved to the <see cref="MeshSwapFile"/>.</summary>
    /// <param name="bodyIndexCount">See <see cref="BodyIndexCount"/>. Null means all indices.</param>
    /// <param name="textureCoordinates">Texture coordinates of the vertices from the upper left corner, or null. Areas outside the range
    /// from 0 to 1 are not drawn.</param>
    public Mesh(Vertex[] vertices, uint[] indices, int? bodyIndexCount = null, Vector2[]? textureCoordinates = null)
        : this(new(vertices, indices, textureCoordinates), bodyIndexCount) => MeshSwapFile.Register(this);

    /// <summary>Creates a mesh that always stays in memory, because its data changes often.</summary>
    internal Mesh(MeshData data, int? bodyIndexCount = null)
    {
        this.data = data;
        BodyIndexCount = bodyIndexCount ?? data.Indices.Length;
        TriangleCount = data.Indices.Length / 3;
        Bounds = Bounds.FromPoints(data.Vertices.Select(vertex => vertex.Position));
    }

    public Vertex[] Vertices => Data.Vertices;

    public uint[] Indices => Data.Indices;

    public Vector2[]? TextureCoordinates => Data.TextureCoordinates;

    /// <summary>Number of indices that belong to the main shape. The rest are small details, which cast no shadows.</summary>
    public int BodyIndexCount { get; }

    public Bounds Bounds { get; private set; }

    public int TriangleCount { get; }

    /// <summary>Version of the vertices, which increases with every update.</summary>
    internal int Version { get; private set; }

    /// <summary>Location of the mesh data in the swap file, or null if it has never been written there.</summary>
    internal MeshSwapSlot? SwapSlot { get; set; }

    /// <summary>Data of the mesh, or null while it is only in the swap file.</summary>
    internal MeshData? LoadedData
    {
        get => data;
        set => data = value;
    }

    MeshData Data => data ?? MeshSwapFile.SwapIn(this);

    /// <summary>
    /// Returns the distance along a ray to the nearest triangle, or null if the ray misses the mesh. Both sides of triangles can be hit.
    /// </summary>
    /// <param name="matrix">Matrix from the mesh's local space to world space.</param>
    internal float? Intersect(Ray ray, in Matrix4x4 matrix)
    {
        if (!Matrix4x4.Invert(matrix, out var inverse)) return null;
        Vector3 from = Vector3.Transform(ray.Origin, inverse);
        // The local direction is not normalised, so that the distances are in world units.
        Vector3 direction = Vector3.TransformNormal(ray.Direction, inverse);
        if (Bounds.GetRayEntryDistance(from, direction) is null) return null;
        chunkBounds ??= ComputeChunkBounds();
        float nearest = float.PositiveInfinity;
        for (int i = 0; i < chunkBounds.Length; i++)
        {
            if (!(chunkBounds[i].GetRayEntryDistance(from, direction) < nearest)) continue;
            int start = i * ChunkLength;
            var chunk = Indices.AsSpan(start, Math.Min(ChunkLength, Indices.Length - start));
            IntersectTriangles(chunk, from, direction, ref nearest);
        }
        return nearest < float.PositiveInfinity ? nearest : null;
    }

    Bounds[] ComputeChunkBounds()
    {
        var (vertices, indices, _) = Data;
        return [.. indices.Chunk(ChunkLength).Select(chunk => Bounds.FromPoints(chunk.Select(index => vertices[index].Position)))];
    }

    /// <summary>Finds the nearest intersection between a ray and a range of triangles, with the Möller–Trumbore algorithm.</summary>
    void IntersectTriangles(ReadOnlySpan<uint> indices, Vector3 from, Vector3 direction, ref float nearest)
    {
        var vertices = Vertices;
        for (int i = 0; i < indices.Length; i += 3)
        {
            var corner = vertices[indices[i]].Position;
            Vector3 edge1 = vertices[indices[i + 1]].Position - corner;
            Vector3 edge2 = vertices[indices[i + 2]].Position - corner;
            Vector3 offset = from - corner;
            Vector3 p = Vector3.Cross(direction, edge2);
            Vector3 q = Vector3.Cross(offset, edge1);
            float determinant = Vector3.Dot(edge1, p);
            if (determinant == 0) continue;
            // Barycentric coordinates of the point where the ray meets the triangle's plane.
            float u = Vector3.Dot(offset, p) / determinant;
            float v = Vector3.Dot(direction, q) / determinant;
            float distance = Vector3.Dot(edge2, q) / determinant;
            bool isInside = u >= 0 && v >= 0 && u + v <= 1;
            if (isInside && distance > 0) nearest = MathF.Min(nearest, distance);
        }
    }

    internal void MarkUpdated(int version, Bounds bounds)
    {
        Version = version;
        Bounds = bounds;
        chunkBounds = null;
    }
}
