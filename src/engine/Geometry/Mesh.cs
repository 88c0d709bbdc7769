namespace Toybox;

/// <summary>
/// A finished shape, ready for upload. Only a <see cref="DynamicMesh"/> ever changes one. While no scene needs it, its content lies in the
/// <see cref="MeshSwapFile"/>; it comes back by itself.
/// </summary>
public sealed class Mesh : IShared
{
    // Indices of triangles that follow each other lie close together: a ray that passes the box around so many passes them all.
    const int ChunkLength = 96;

    volatile MeshData? content;
    Bounds[]? chunkBounds;

    /// <param name="body">How many of the first indices give the shape; the rest are trimmings whose shadows nobody misses.</param>
    /// <param name="spots">Where each vertex falls in a printed picture, from the upper left; what lies outside 0..1 is not drawn.</param>
    public Mesh(Vertex[] vertices, uint[] indices, int? body = null, Vector2[]? spots = null) : this(new(vertices, indices, spots), body) =>
        MeshSwapFile.Register(this);

    /// <summary>One that is written again and again, and so stays in memory.</summary>
    internal Mesh(MeshData content, int? body = null)
    {
        this.content = content;
        Body = body ?? content.Indices.Length;
        TriangleCount = content.Indices.Length / 3;
        Bounds = Bounds.FromPoints(content.Vertices.Select(vertex => vertex.Position));
    }

    public Vertex[] Vertices => Content.Vertices;

    public uint[] Indices => Content.Indices;

    public Vector2[]? TextureCoordinates => Content.TextureCoordinates;

    public int Body { get; }

    public Bounds Bounds { get; private set; }

    public int TriangleCount { get; }

    /// <summary>Grows when the vertices have been written anew.</summary>
    internal int Version { get; private set; }

    /// <summary>Where its content has been written, once it has.</summary>
    internal MeshSwapFile.SwapSlot? SwapSlot { get; set; }

    /// <summary>None while it is in the attic.</summary>
    internal MeshData? LoadedData
    {
        get => content;
        set => content = value;
    }

    MeshData Content => content ?? MeshSwapFile.SwapIn(this);

    /// <summary>How far away a ray meets its skin, from whichever side; none if it passes.</summary>
    internal float? Intersect(Ray ray, in Matrix4x4 place)
    {
        if (!Matrix4x4.Invert(place, out var inside)) return null;
        // Not of length one any more, so that distances stay those of the world.
        Vector3 from = Vector3.Transform(ray.Origin, inside);
        Vector3 direction = Vector3.TransformNormal(ray.Direction, inside);
        if (Bounds.Intersect(from, direction) is null) return null;
        chunkBounds ??= [.. Indices.Chunk(ChunkLength).Select(bunch => Bounds.FromPoints(bunch.Select(index => Vertices[index].Position)))];
        float nearest = float.PositiveInfinity;
        for (int i = 0; i < chunkBounds.Length; i++)
            if (chunkBounds[i].Intersect(from, direction) < nearest)
                Intersect(Indices.AsSpan(i * ChunkLength, Math.Min(ChunkLength, Indices.Length - i * ChunkLength)), from,
                    direction, ref nearest);
        return nearest < float.PositiveInfinity ? nearest : null;
    }

    void Intersect(ReadOnlySpan<uint> bunch, Vector3 from, Vector3 direction, ref float nearest)
    {
        var vertices = Vertices;
        for (int i = 0; i < bunch.Length; i += 3)
        {
            var corner = vertices[bunch[i]].Position;
            Vector3 one = vertices[bunch[i + 1]].Position - corner;
            Vector3 other = vertices[bunch[i + 2]].Position - corner;
            Vector3 off = from - corner;
            Vector3 across = Vector3.Cross(direction, other);
            Vector3 up = Vector3.Cross(off, one);
            float area = Vector3.Dot(one, across);
            if (area == 0) continue;
            // The shares of both sides that lead from the corner to where the ray meets the triangle's plane.
            float ofOne = Vector3.Dot(off, across) / area;
            float ofOther = Vector3.Dot(direction, up) / area;
            float distance = Vector3.Dot(other, up) / area;
            if (ofOne >= 0 && ofOther >= 0 && ofOne + ofOther <= 1 && distance > 0) nearest = MathF.Min(nearest, distance);
        }
    }

    internal void MarkUpdated(int version, Bounds bounds) => (Version, Bounds, chunkBounds) = (version, bounds, null);
}
