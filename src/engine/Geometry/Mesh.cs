namespace Toybox;

/// <summary>
/// A finished shape, ready for upload. Only a <see cref="LiveMesh"/> ever changes one. While no scene needs it, its content lies in the
/// <see cref="Attic"/>; it comes back by itself.
/// </summary>
public sealed class Mesh : IShared
{
    volatile MeshContent? content;

    /// <param name="body">So many indices come first and give the shape; the rest are trimmings whose shadows nobody misses.</param>
    /// <param name="spots">Where each vertex falls in a printed picture, from the upper left; what lies outside 0..1 is not drawn.</param>
    public Mesh(Vertex[] vertices, uint[] indices, int? body = null, Vector2[]? spots = null) : this(new(vertices, indices, spots), body) =>
        Attic.Know(this);

    /// <summary>One that is written again and again, and so stays in memory.</summary>
    internal Mesh(MeshContent content, int? body = null)
    {
        this.content = content;
        Body = body ?? content.Indices.Length;
        Triangles = content.Indices.Length / 3;
        Bounds = Bounds.Of(content.Vertices.Select(vertex => vertex.Position));
    }

    public Vertex[] Vertices => Content.Vertices;

    public uint[] Indices => Content.Indices;

    public Vector2[]? Spots => Content.Spots;

    public int Body { get; }

    public Bounds Bounds { get; private set; }

    public int Triangles { get; }

    /// <summary>Grows when the vertices have been written anew.</summary>
    internal int Version { get; private set; }

    /// <summary>Where its content has been written, once it has.</summary>
    internal Attic.Box? Box { get; set; }

    /// <summary>None while it is in the attic.</summary>
    internal MeshContent? AtHand
    {
        get => content;
        set => content = value;
    }

    MeshContent Content => content ?? Attic.Fetch(this);

    internal void Renew(int version, Bounds bounds) => (Version, Bounds) = (version, bounds);
}
