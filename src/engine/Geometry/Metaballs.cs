namespace Toybox;

/// <summary>Balls that melt into one soft shape, as if poured into one mould: leaves, clouds, stones, wool.</summary>
public static class Metaballs
{
    /// <param name="balls">Centre and radius. Every spot of the surface must be visible from the middle.</param>
    /// <param name="melt">How far two balls reach out for each other.</param>
    /// <param name="floor">Cuts the underside flat at this height.</param>
    /// <param name="detail">Twenty times its square is the number of triangles.</param>
    public static void AddMetaballs(this MeshBuilder mesh, ReadOnlySpan<Vector4> balls, float melt, int detail = 8, float? floor = null)
    {
        var centre = Vector3.Zero;
        float weight = 0, reach = 0;
        foreach (var ball in balls)
        {
            centre = centre + Centre(ball) * ball.W;
            weight = weight + ball.W;
        }
        centre /= weight;
        if (floor is { } min) centre.Y = MathF.Max(centre.Y, min + .05f);
        foreach (var ball in balls) reach = MathF.Max(reach, Vector3.Distance(centre, Centre(ball)) + ball.W + melt);

        var skin = Sdf.Join(melt, [.. balls.ToArray().Select(ball => Sdf.Sphere(ball.W).At(Centre(ball)))]);
        if (floor is { } ground) skin = skin.Intersect(.12f, Sdf.HalfSpace(-Vector3.UnitY, -ground));
        AddGeodesic(mesh, mesh.Steps(detail, 2), direction =>
        {
            float distance = reach;
            for (int i = 0; i < 40; i++)
            {
                float gap = skin(centre + direction * distance);
                if (gap < .001f) break;
                distance -= gap * .9f;
            }
            var position = centre + direction * MathF.Max(distance, 0);
            return (position, skin.NormalAt(position));
        });
    }

    public static void AddSphere(this MeshBuilder mesh, Vector3 centre, float radius, int detail = 6) =>
        AddGeodesic(mesh, mesh.Steps(detail), direction => (centre + direction * radius, direction));

    /// <summary>An egg or a pebble: a ball with its own size along each axis.</summary>
    public static void AddSphere(this MeshBuilder mesh, Vector3 centre, Vector3 radii, int detail = 6) =>
        AddGeodesic(mesh, mesh.Steps(detail), direction => (centre + direction * radii, direction / radii));

    static Vector3 Centre(Vector4 ball) => new(ball.X, ball.Y, ball.Z);

    static void AddGeodesic(MeshBuilder mesh, int detail, Func<Vector3, (Vector3 Position, Vector3 Normal)> surface)
    {
        var known = new Dictionary<(int, int, int), uint>(10 * detail * detail + 2);
        uint At(Vector3 direction)
        {
            direction = Vector3.Normalize(direction);
            var key = ((int)MathF.Round(direction.X * 4096), (int)MathF.Round(direction.Y * 4096), (int)MathF.Round(direction.Z * 4096));
            if (known.TryGetValue(key, out uint index)) return index;
            var (position, normal) = surface(direction);
            return known[key] = mesh.Add(position, normal);
        }

        foreach (var (a, b, c) in Icosahedron.Faces)
            for (int i = 0; i < detail; i++)
                for (int j = 0; j < detail - i; j++)
                {
                    Vector3 Spot(int u, int v) => a + (b - a) * u / detail + (c - a) * v / detail;
                    mesh.AddTriangle(At(Spot(i, j)), At(Spot(i + 1, j)), At(Spot(i, j + 1)));
                    if (i + j < detail - 1) mesh.AddTriangle(At(Spot(i + 1, j)), At(Spot(i + 1, j + 1)), At(Spot(i, j + 1)));
                }
    }
}
