namespace Toybox;

/// <summary>Extension methods that add spheres, ellipsoids and other round shapes to a mesh, as subdivided icosahedra.</summary>
public static class Spheres
{
    public static void AddSphere(this MeshBuilder mesh, Vector3 centre, float radius, int detail = 6) =>
        mesh.AddGeodesic(mesh.GetStepCount(detail), direction => (centre + direction * radius, direction));

    /// <summary>Adds an ellipsoid.</summary>
    /// <param name="radii">Radius along each axis.</param>
    public static void AddSphere(this MeshBuilder mesh, Vector3 centre, Vector3 radii, int detail = 6) =>
        mesh.AddGeodesic(mesh.GetStepCount(detail), direction => (centre + direction * radii, direction / radii));

    /// <summary>Adds a subdivided icosahedron, with its vertices projected onto a surface.</summary>
    /// <param name="surface">Returns the position and normal of the surface in a direction from its centre.</param>
    internal static void AddGeodesic(this MeshBuilder mesh, int detail, Func<Vector3, (Vector3 Position, Vector3 Normal)> surface)
    {
        int vertexCount = 10 * detail * detail + 2;
        var indexOf = new Dictionary<PositionKey, uint>(vertexCount);
        foreach (var (a, b, c) in Icosahedron.Faces) AddFace(a, b, c);

        void AddFace(Vector3 a, Vector3 b, Vector3 c)
        {
            for (int i = 0; i < detail; i++)
            {
                for (int j = 0; j < detail - i; j++)
                {
                    mesh.AddTriangle(VertexAt(i, j), VertexAt(i + 1, j), VertexAt(i, j + 1));
                    if (i + j < detail - 1) mesh.AddTriangle(VertexAt(i + 1, j), VertexAt(i + 1, j + 1), VertexAt(i, j + 1));
                }
            }

            uint VertexAt(int u, int v) => GetOrAddVertex(a + (b - a) * u / detail + (c - a) * v / detail);
        }

        uint GetOrAddVertex(Vector3 direction)
        {
            const int KeysPerUnit = 4096;
            direction = Vector3.Normalize(direction);
            var key = PositionKey.Of(direction, KeysPerUnit);
            if (indexOf.TryGetValue(key, out uint index)) return index;
            var (position, normal) = surface(direction);
            index = mesh.AddVertex(position, normal);
            indexOf[key] = index;
            return index;
        }
    }
}
