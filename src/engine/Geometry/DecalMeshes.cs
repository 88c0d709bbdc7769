namespace Toybox;

/// <summary>Makes the skins on which pictures are printed.</summary>
static class DecalMeshes
{
    // A hair's breadth above the part.
    const float Lift = .008f;

    /// <summary>The triangles that look along -z, without pegs and other trimmings.</summary>
    public static Mesh ExtractFront(Mesh mesh)
    {
        var body = mesh.Indices.AsSpan(0, mesh.Body);
        Vector2 low = new(float.MaxValue);
        Vector2 high = new(float.MinValue);
        foreach (uint i in body)
        {
            var position = mesh.Vertices[i].Position;
            low = Vector2.Min(low, new(position.X, position.Y));
            high = Vector2.Max(high, new(position.X, position.Y));
        }
        float side = MathF.Max(MathF.Min(high.X - low.X, high.Y - low.Y), 1e-3f);
        var corner = (low + high) / 2 + new Vector2(-side, side) / 2;
        var indices = new List<uint>();
        for (int i = 0; i + 2 < body.Length; i += 3)
            if (mesh.Vertices[body[i]].Normal.Z + mesh.Vertices[body[i + 1]].Normal.Z + mesh.Vertices[body[i + 2]].Normal.Z < -1.2f)
                indices.AddRange(body.Slice(i, 3));
        return new([.. mesh.Vertices.Select(v => v with { Position = v.Position + v.Normal * Lift })], [.. indices],
            spots: [.. mesh.Vertices.Select(v => new Vector2(v.Position.X - corner.X, corner.Y - v.Position.Y) / side)]);
    }
}
