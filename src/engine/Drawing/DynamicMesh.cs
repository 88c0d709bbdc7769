namespace Toybox;

/// <summary>A shape that code writes, each frame if it likes. Fill its lists, then say <see cref="Upload"/>.</summary>
public sealed class DynamicMesh
{
    Mesh? solidMesh;

    public List<Vector3> Vertices { get; } = [];

    /// <summary>Where each point falls in the picture, from the lower left; may be missing.</summary>
    public List<Vector2> TextureCoordinates { get; } = [];

    /// <summary>One for each point, or none at all.</summary>
    public List<Tint> Colours { get; } = [];

    /// <summary>One for each point; for those that are lit. Missing ones are worked out from the triangles.</summary>
    public List<Vector3> Normals { get; } = [];

    /// <summary>Three points each. Seen from the front they run clockwise.</summary>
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

    /// <summary>Works out the bounds, and has it sent anew.</summary>
    public void Upload()
    {
        Vector3 low = new(float.MaxValue);
        Vector3 high = new(float.MinValue);
        foreach (var point in Vertices)
        {
            low = Vector3.Min(low, point);
            high = Vector3.Max(high, point);
        }
        Bounds = Vertices.Count == 0 ? default : new(low, high);
        Version++;
    }

    /// <summary>The same shape for the toys' shader.</summary>
    internal Mesh ToMesh()
    {
        if (solidMesh is not null && solidMesh.Version == Version) return solidMesh;
        if (solidMesh is null || solidMesh.Vertices.Length != Vertices.Count || solidMesh.Indices.Length != Triangles.Count)
            solidMesh = new(new MeshData(new Vertex[Vertices.Count], new uint[Triangles.Count],
                TextureCoordinates.Count == Vertices.Count ? new Vector2[Vertices.Count] : null));
        for (int i = 0; i + 2 < Triangles.Count; i += 3)
            (solidMesh.Indices[i], solidMesh.Indices[i + 1], solidMesh.Indices[i + 2]) =
                ((uint)Triangles[i], (uint)Triangles[i + 2], (uint)Triangles[i + 1]);
        for (int i = 0; i < Vertices.Count; i++)
        {
            var paint = Colours.Count == Vertices.Count ? (Paint)(Colour)Colours[i] : Paint.Tinted;
            solidMesh.Vertices[i] = new(Vertices[i], Normals.Count == Vertices.Count ? Normals[i] : default, paint);
            if (solidMesh.TextureCoordinates is { } spots) spots[i] = new(TextureCoordinates[i].X, 1 - TextureCoordinates[i].Y);
        }
        if (Normals.Count != Vertices.Count) ComputeNormals(solidMesh);
        solidMesh.MarkUpdated(Version, Bounds);
        return solidMesh;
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
            var front = Vector3.Cross(vertices[c].Position - vertices[a].Position, vertices[b].Position - vertices[a].Position);
            foreach (uint at in (ReadOnlySpan<uint>)[a, b, c]) vertices[at] = vertices[at] with { Normal = vertices[at].Normal + front };
        }
        for (int i = 0; i < vertices.Length; i++)
            if (vertices[i].Normal.LengthSquared() > 1e-12f)
                vertices[i] = vertices[i] with { Normal = Vector3.Normalize(vertices[i].Normal) };
    }
}
