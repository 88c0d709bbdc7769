namespace Toybox;

/// <summary>Procedural mesh that can change every frame. Fill the lists, then call <see cref="ApplyChanges"/>.</summary>
public sealed class DynamicMesh
{
    Mesh? cachedMesh;

    public List<Vector3> Vertices { get; } = [];

    /// <summary>Texture coordinates (UVs) of the vertices, with the origin in the lower left corner. May be empty.</summary>
    public List<Vector2> TextureCoordinates { get; } = [];

    /// <summary>Vertex colours. May be empty.</summary>
    public List<RgbaColour> Colours { get; } = [];

    /// <summary>Vertex normals, for lit meshes. If empty, they are calculated from the triangles.</summary>
    public List<Vector3> Normals { get; } = [];

    /// <summary>Vertex indices, three per triangle, in clockwise order as seen from the front.</summary>
    public List<int> Triangles { get; } = [];

    public Bounds Bounds { get; private set; }

    internal int Version { get; private set; }

    bool HasTextureCoordinates => TextureCoordinates.Count == Vertices.Count;

    public void Clear()
    {
        Vertices.Clear();
        TextureCoordinates.Clear();
        Colours.Clear();
        Normals.Clear();
        Triangles.Clear();
    }

    /// <summary>Applies all changes made to the lists: updates the bounds, and uploads the mesh again before it is next drawn.</summary>
    public void ApplyChanges()
    {
        var bounds = Bounds.Empty;
        foreach (var point in Vertices) bounds = bounds.Including(point);
        Bounds = Vertices.Count == 0 ? default : bounds;
        Version++;
    }

    /// <summary>
    /// Returns the current vertices as a <see cref="Mesh"/> for drawing with lighting. The result is cached until the next
    /// <see cref="ApplyChanges"/>.
    /// </summary>
    internal Mesh ToMesh()
    {
        if (cachedMesh is not null && cachedMesh.Version == Version) return cachedMesh;
        if (cachedMesh is null || !HasSameLayout(cachedMesh)) cachedMesh = CreateEmptyMesh();
        CopyTriangles(cachedMesh);
        CopyVertices(cachedMesh);
        if (Normals.Count != Vertices.Count) ComputeNormals(cachedMesh);
        cachedMesh.MarkUpdated(Version, Bounds);
        return cachedMesh;
    }

    Mesh CreateEmptyMesh()
    {
        var coordinates = HasTextureCoordinates ? new Vector2[Vertices.Count] : null;
        return Mesh.CreateInMemory(new(new Vertex[Vertices.Count], new uint[Triangles.Count], coordinates));
    }

    bool HasSameLayout(Mesh mesh)
    {
        bool hasSameCounts = mesh.Vertices.Length == Vertices.Count && mesh.Indices.Length == Triangles.Count;
        bool hadTextureCoordinates = mesh.TextureCoordinates is not null;
        return hasSameCounts && hadTextureCoordinates == HasTextureCoordinates;
    }

    // The triangles of models are in anticlockwise order.
    void CopyTriangles(Mesh mesh)
    {
        for (int i = 0; i + 2 < Triangles.Count; i += 3)
        {
            mesh.Indices[i] = (uint)Triangles[i];
            mesh.Indices[i + 1] = (uint)Triangles[i + 2];
            mesh.Indices[i + 2] = (uint)Triangles[i + 1];
        }
    }

    void CopyVertices(Mesh mesh)
    {
        bool hasColours = Colours.Count == Vertices.Count;
        bool hasNormals = Normals.Count == Vertices.Count;
        for (int i = 0; i < Vertices.Count; i++)
        {
            var paint = hasColours ? (Paint)(Colour)Colours[i] : Paint.Tinted;
            mesh.Vertices[i] = new(Vertices[i], hasNormals ? Normals[i] : default, paint);
            if (mesh.TextureCoordinates is { } coordinates) coordinates[i] = new(TextureCoordinates[i].X, 1 - TextureCoordinates[i].Y);
        }
    }

    static void ComputeNormals(Mesh mesh)
    {
        var vertices = mesh.Vertices;
        var indices = mesh.Indices;
        for (int i = 0; i + 2 < indices.Length; i += 3)
        {
            uint a = indices[i];
            uint b = indices[i + 1];
            uint c = indices[i + 2];
            // The normal is not normalised, so that large triangles have more weight.
            var normal = Vector3.Cross(vertices[c].Position - vertices[a].Position, vertices[b].Position - vertices[a].Position);
            foreach (uint index in (ReadOnlySpan<uint>)[a, b, c])
                vertices[index] = vertices[index] with { Normal = vertices[index].Normal + normal };
        }
        const float MinLengthSquared = 1e-12f;
        foreach (ref var vertex in vertices.AsSpan())
            if (vertex.Normal.LengthSquared() > MinLengthSquared) vertex = vertex with { Normal = Vector3.Normalize(vertex.Normal) };
    }
}
