namespace Toybox;

/// <summary>
/// Triangle mesh, ready for upload to the GPU. Only a <see cref="DynamicMesh"/> can modify it. While no scene needs the mesh, its data is
/// swapped out to the <see cref="MeshSwapFile"/>, and is reloaded automatically.
/// </summary>
public sealed class Mesh : IUploadable, ISharedOnCopy
{
    volatile MeshData? data;
    MeshChunks? chunks;

    /// <summary>Creates a mesh whose data can be swapped out to the <see cref="MeshSwapFile"/>.</summary>
    /// <param name="bodyIndexCount">See <see cref="BodyIndexCount"/>. Null means all indices.</param>
    /// <param name="textureCoordinates">Texture coordinates of the vertices from the upper left corner, or null. Areas outside the range
    /// from 0 to 1 are not drawn.</param>
    public Mesh(Vertex[] vertices, uint[] indices, int? bodyIndexCount = null, Vector2[]? textureCoordinates = null)
        : this(new(vertices, indices, textureCoordinates), bodyIndexCount) => MeshSwapFile.Register(this);

    Mesh(MeshData data, int? bodyIndexCount)
    {
        this.data = data;
        BodyIndexCount = bodyIndexCount ?? data.Indices.Length;
        TriangleCount = data.Indices.Length / 3;
        Bounds = Bounds.FromPoints(data.Vertices.Select(vertex => vertex.Position));
    }

    public Vertex[] Vertices => Data.Vertices;

    public uint[] Indices => Data.Indices;

    public Vector2[]? TextureCoordinates => Data.TextureCoordinates;

    /// <summary>Number of indices that belong to the body of the mesh. The rest belong to small details, which cast no shadows.</summary>
    public int BodyIndexCount { get; }

    public Bounds Bounds { get; private set; }

    public int TriangleCount { get; }

    /// <summary>Version number of the vertices, which increases with every update.</summary>
    internal int Version { get; private set; }

    /// <summary>Location of the data in the swap file, or null if it has never been swapped out.</summary>
    internal MeshSwapSlot? SwapSlot { get; set; }

    /// <summary>Mesh data in memory, or null while it is swapped out.</summary>
    internal MeshData? LoadedData
    {
        get => data;
        set => data = value;
    }

    MeshData Data => data ?? MeshSwapFile.SwapIn(this);

    /// <summary>Creates a mesh that is never swapped out, because its data changes often.</summary>
    internal static Mesh CreateInMemory(MeshData data) => new(data, bodyIndexCount: null);

    /// <summary>
    /// Returns the distance along a ray to the nearest triangle, or null if the ray misses the mesh. Both sides of triangles can be hit.
    /// </summary>
    /// <param name="matrix">Local-to-world matrix of the mesh.</param>
    internal float? Intersect(Ray ray, in Matrix4x4 matrix)
    {
        if (!Matrix4x4.Invert(matrix, out var inverse)) return null;
        Vector3 from = Vector3.Transform(ray.Origin, inverse);
        // The local direction is not normalised, so that the distances are in world units.
        Vector3 direction = Vector3.TransformNormal(ray.Direction, inverse);
        if (Bounds.GetRayEntryDistance(from, direction) is null) return null;
        chunks ??= new(Data);
        float distance = chunks.RayCast(this, from, direction);
        return float.IsPositiveInfinity(distance) ? null : distance;
    }

    void IUploadable.Preload(RenderResources resources) => resources.Meshes.Preload(this);

    internal void MarkUpdated(int version, Bounds bounds)
    {
        Version = version;
        Bounds = bounds;
        chunks = null;
    }
}
