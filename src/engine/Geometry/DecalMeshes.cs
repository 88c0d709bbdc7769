namespace Toybox;

/// <summary>Creates the surfaces on which decals are drawn.</summary>
static class DecalMeshes
{
    // Distance between a decal and the surface below it, in units.
    const float Lift = .008f;

    /// <summary>
    /// Returns the front of a mesh, which faces the negative z axis, with texture coordinates. Excludes small details such as pegs.
    /// </summary>
    public static Mesh ExtractFront(Mesh mesh)
    {
        const float MaxNormalSum = -1.2f;
        var body = mesh.Indices.AsSpan(0, mesh.BodyIndexCount);
        Vector2 min = new(float.MaxValue);
        Vector2 max = new(float.MinValue);
        foreach (uint i in body)
        {
            var position = mesh.Vertices[i].Position;
            min = Vector2.Min(min, new(position.X, position.Y));
            max = Vector2.Max(max, new(position.X, position.Y));
        }
        // The decal is square and centred on the front.
        float size = MathF.Max(MathF.Min(max.X - min.X, max.Y - min.Y), 1e-3f);
        var upperLeft = (min + max) / 2 + new Vector2(-size, size) / 2;
        var indices = new List<uint>();
        for (int i = 0; i + 2 < body.Length; i += 3)
        {
            float normalSum = mesh.Vertices[body[i]].Normal.Z + mesh.Vertices[body[i + 1]].Normal.Z + mesh.Vertices[body[i + 2]].Normal.Z;
            if (normalSum < MaxNormalSum) indices.AddRange(body.Slice(i, 3));
        }
        return new([.. mesh.Vertices.Select(v => v with { Position = v.Position + v.Normal * Lift })], [.. indices],
            spots: [.. mesh.Vertices.Select(v => new Vector2(v.Position.X - upperLeft.X, upperLeft.Y - v.Position.Y) / size)]);
    }
}
