namespace Toybox;

/// <summary>Creates the surface meshes onto which decals are drawn.</summary>
static class DecalMeshes
{
    // Distance between a decal and the surface below it, in units.
    const float Lift = .008f;

    /// <summary>
    /// Returns the front of a mesh, which faces the negative z axis, as a separate mesh with texture coordinates for a decal. Small
    /// details, such as the pegs of a brick, are omitted.
    /// </summary>
    public static Mesh ExtractFront(Mesh mesh)
    {
        const float MaxNormalSum = -1.2f;
        var body = mesh.Indices.AsSpan(0, mesh.BodyIndexCount);
        var (upperLeft, size) = FindFrontSquare(mesh.Vertices, body);
        var indices = new List<uint>();
        for (int i = 0; i + 2 < body.Length; i += 3)
        {
            float normalSum = mesh.Vertices[body[i]].Normal.Z + mesh.Vertices[body[i + 1]].Normal.Z + mesh.Vertices[body[i + 2]].Normal.Z;
            if (normalSum < MaxNormalSum) indices.AddRange(body.Slice(i, 3));
        }
        var vertices = mesh.Vertices.Select(vertex => vertex with { Position = vertex.Position + vertex.Normal * Lift });
        var textureCoordinates = mesh.Vertices.Select(vertex => ToTextureCoordinate(vertex.Position));
        return new([.. vertices], [.. indices], textureCoordinates: [.. textureCoordinates]);

        Vector2 ToTextureCoordinate(Vector3 position) => new Vector2(position.X - upperLeft.X, upperLeft.Y - position.Y) / size;
    }

    // Returns the largest square that fits into the bounds of the front and is centred on it.
    static (Vector2 UpperLeft, float Size) FindFrontSquare(Vertex[] vertices, ReadOnlySpan<uint> indices)
    {
        Vector2 min = new(float.MaxValue);
        Vector2 max = new(float.MinValue);
        foreach (uint index in indices)
        {
            var position = vertices[index].Position;
            min = Vector2.Min(min, new(position.X, position.Y));
            max = Vector2.Max(max, new(position.X, position.Y));
        }
        float size = MathF.Max(MathF.Min(max.X - min.X, max.Y - min.Y), 1e-3f);
        return ((min + max) / 2 + new Vector2(-size, size) / 2, size);
    }
}
