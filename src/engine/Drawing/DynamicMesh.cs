namespace Toybox;

/// <summary>Mesh that is built by code and may change every frame. Fill the lists, then call <see cref="Upload"/>.</summary>
public sealed class DynamicMesh
{
    Mesh? litMesh;

    public List<Vector3> Vertices { get; } = [];

    /// <summary>Texture coordinate of each vertex, from the lower left. May be empty.</summary>
    public List<Vector2> TextureCoordinates { get; } = [];

    /// <summary>Colour of each vertex. May be empty.</summary>
    public List<Tint> Colours { get; } = [];

    /// <summary>Normal of each vertex, for lit meshes. If empty, the normals are calculated from the triangles.</summary>
    public List<Vector3> Normals { get; } = [];

    /// <summary>Vertex indices, three for each triangle, in clockwise order as seen from the front.</summary>
    public List<int> Triangles { get; } = [];

    public Bounds Bounds { get; private set; }

    internal int Version { get; private set; }

    public void Clear()
    {
        Vertices.Clear();
        TextureCoordinates.Clear();
        Colours.Clear();
        Normals.Clear();
        Triangles.Clear();
    }

    /// <summary>Updates the bounds and uploads the mesh again before it is next drawn. Call it after changing the lists.</summary>
    public void Upload()
    {
        Vector3 min = new(float.MaxValue);
        Vector3 max = new(float.MinValue);
        foreach (var point in Vertices)
        {
            min = Vector3.Min(min, point);
            max = Vector3.Max(max, point);
        }
        Bounds = Vertices.Count == 0 ? default : new(min, max);
        Version++;
    }

    /// <summary>
    /// Returns the mesh in the format of models, for lit rendering. The result is cached until the next <see cref="Upload"/>.
    /// </summary>
    internal Mesh ToMesh()
    {
        if (litMesh is not null && litMesh.Version == Version) return litMesh;
        if (litMesh is null || litMesh.Vertices.Length != Vertices.Count || litMesh.Indices.Length != Triangles.Count)
            litMesh = new(new MeshData(new Vertex[Vertices.Count], new uint[Triangles.Count],
                TextureCoordinates.Count == Vertices.Count ? new Vector2[Vertices.Count] : null));
        // Models have their triangles in counterclockwise order.
        for (int i = 0; i + 2 < Triangles.Count; i += 3)
        {
            litMesh.Indices[i] = (uint)Triangles[i];
            litMesh.Indices[i + 1] = (uint)Triangles[i + 2];
            litMesh.Indices[i + 2] = (uint)Triangles[i + 1];
        }
        for (int i = 0; i < Vertices.Count; i++)
        {
            var paint = Colours.Count == Vertices.Count ? (Paint)(Colour)Colours[i] : Paint.Tinted;
            litMesh.Vertices[i] = new(Vertices[i], Normals.Count == Vertices.Count ? Normals[i] : default, paint);
            if (litMesh.TextureCoordinates is { } coordinates) coordinates[i] = new(TextureCoordinates[i].X, 1 - TextureCoordinates[i].Y);
        }
        if (Normals.Count != Vertices.Count) ComputeNormals(litMesh);
        litMesh.MarkUpdated(Version, Bounds);
        return litMesh;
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
            // Not normalised, so that large triangles count more.
            var normal = Vector3.Cross(vertices[c].Position - vertices[a].Position, vertices[b].Position - vertices[a].Position);
            foreach (uint index in (ReadOnlySpan<uint>)[a, b, c])
                vertices[index] = vertices[index] with { Normal = vertices[index].Normal + normal };
        }
        for (int i = 0; i < vertices.Length; i++)
            if (vertices[i].Normal.LengthSquared() > 1e-12f)
                vertices[i] = vertices[i] with { Normal = Vector3.Normalize(vertices[i].Normal) };
    }
}
