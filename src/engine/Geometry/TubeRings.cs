namespace Toybox;

/// <summary>Builds the mesh of a tube ring by ring.</summary>
/// <param name="side">Direction from the centre of the first ring to its first vertex.</param>
struct TubeRings(MeshBuilder mesh, int segments, Vector3 side)
{
    uint[]? previousRing;

    /// <summary>Adds a ring of vertices, and connects it to the previous ring.</summary>
    /// <param name="normalTilt">Component of the normals along the tangent, from -1 to 1. At 0, the normals are perpendicular to the
    /// tube.</param>
    public void Add(Vector3 centre, Vector3 tangent, float radius, float normalTilt)
    {
        side = Vector3.Normalize(side - tangent * Vector3.Dot(side, tangent));
        var up = Vector3.Cross(tangent, side);
        var ring = new uint[segments];
        for (int i = 0; i < segments; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / segments);
            var direction = side * cos + up * sin;
            var normal = direction * MathF.Sqrt(1 - normalTilt * normalTilt) + tangent * normalTilt;
            ring[i] = mesh.AddVertex(centre + direction * radius, normal);
        }
        if (previousRing is not null) mesh.ConnectRows(previousRing, ring, isClosed: true);
        previousRing = ring;
    }
}
