namespace Toybox;

/// <summary>
/// Extension methods that add metaballs to a mesh: spheres that blend into one smooth shape, for example for leaves, clouds, stones or
/// wool.
/// </summary>
public static class Metaballs
{
    /// <summary>Adds spheres that blend into one smooth shape.</summary>
    /// <param name="balls">Centre (x, y, z) and radius (w) of each sphere. The whole surface must be visible from the centre of the
    /// shape.</param>
    /// <param name="blendDistance">Distance over which two spheres blend.</param>
    /// <param name="floor">Height at which the shape is cut off flat, or null.</param>
    /// <param name="detail">Number of segments along each edge of an icosahedron. The number of triangles is twenty times its
    /// square.</param>
    public static void AddMetaballs(this MeshBuilder mesh, ReadOnlySpan<Vector4> balls, float blendDistance, int detail = 8,
        float? floor = null)
    {
        const int MaxSteps = 40;
        const float Tolerance = .001f;

        // Blended distances are not exact, so each step is shorter than the distance.
        const float StepFactor = .9f;
        var centre = WeightedCentreOf(balls);
        if (floor is { } minHeight) centre.Y = MathF.Max(centre.Y, minHeight + .05f);
        float outerRadius = 0;
        foreach (var ball in balls) outerRadius = MathF.Max(outerRadius, Vector3.Distance(centre, CentreOf(ball)) + ball.W + blendDistance);

        var shape = Sdf.SmoothUnion(blendDistance, [.. balls.ToArray().Select(ball => Sdf.Sphere(ball.W).At(CentreOf(ball)))]);
        if (floor is { } ground) shape = shape.IntersectedWith(.12f, Sdf.Above(ground));
        AddGeodesic(mesh, mesh.GetStepCount(detail, min: 2), FindSurface);

        // Searches for the surface from the outside inwards.
        (Vector3 Position, Vector3 Normal) FindSurface(Vector3 direction)
        {
            float distance = outerRadius;
            for (int i = 0; i < MaxSteps; i++)
            {
                float distanceToSurface = shape(centre + direction * distance);
                if (distanceToSurface < Tolerance) break;
                distance -= distanceToSurface * StepFactor;
            }
            var position = centre + direction * MathF.Max(distance, 0);
            return (position, shape.NormalAt(position));
        }
    }

    public static void AddSphere(this MeshBuilder mesh, Vector3 centre, float radius, int detail = 6) =>
        AddGeodesic(mesh, mesh.GetStepCount(detail), direction => (centre + direction * radius, direction));

    /// <summary>Adds an ellipsoid.</summary>
    /// <param name="radii">Radius along each axis.</param>
    public static void AddSphere(this MeshBuilder mesh, Vector3 centre, Vector3 radii, int detail = 6) =>
        AddGeodesic(mesh, mesh.GetStepCount(detail), direction => (centre + direction * radii, direction / radii));

    static Vector3 WeightedCentreOf(ReadOnlySpan<Vector4> balls)
    {
        var sum = Vector3.Zero;
        float totalRadius = 0;
        foreach (var ball in balls)
        {
            sum += CentreOf(ball) * ball.W;
            totalRadius += ball.W;
        }
        return sum / totalRadius;
    }

    static Vector3 CentreOf(Vector4 ball) => new(ball.X, ball.Y, ball.Z);

    /// <summary>Adds a subdivided icosahedron whose vertices are projected onto a surface.</summary>
    /// <param name="surface">Returns the position and normal of the surface for a direction from its centre.</param>
    static void AddGeodesic(MeshBuilder mesh, int detail, Func<Vector3, (Vector3 Position, Vector3 Normal)> surface)
    {
        int vertexCount = 10 * detail * detail + 2;
        var indexOf = new Dictionary<(int, int, int), uint>(vertexCount);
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
            var scaled = direction * KeysPerUnit;
            var key = ((int)MathF.Round(scaled.X), (int)MathF.Round(scaled.Y), (int)MathF.Round(scaled.Z));
            if (indexOf.TryGetValue(key, out uint index)) return index;
            var (position, normal) = surface(direction);
            index = mesh.AddVertex(position, normal);
            indexOf[key] = index;
            return index;
        }
    }
}
