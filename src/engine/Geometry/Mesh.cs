namespace Toybox;

/// <summary>A finished shape, ready for upload. Only a <see cref="LiveMesh"/> ever changes one.</summary>
/// <param name="body">So many indices come first and give the shape; the rest are trimmings whose shadows nobody misses.</param>
/// <param name="spots">Where each vertex falls in a printed picture, from the upper left; what lies outside 0..1 is not drawn.</param>
public sealed class Mesh(Vertex[] vertices, uint[] indices, int? body = null, Vector2[]? spots = null) : IShared
{
    public Vertex[] Vertices => vertices;

    public uint[] Indices => indices;

    public int Body { get; } = body ?? indices.Length;

    public Vector2[]? Spots => spots;

    public Bounds Bounds { get; private set; } = Bounds.Of(vertices.Select(vertex => vertex.Position));

    public int Triangles => indices.Length / 3;

    /// <summary>Grows when the vertices have been written anew.</summary>
    internal int Version { get; private set; }

    internal void Renew(int version, Bounds bounds) => (Version, Bounds) = (version, bounds);
}
