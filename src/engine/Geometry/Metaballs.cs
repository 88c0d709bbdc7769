namespace Toybox;

/// <summary>Balls that melt into one soft shape, as if poured into one mould: leaves, clouds, stones, wool.</summary>
public static class Metaballs
{
    /// <param name="balls">Centre and radius. Every spot of the surface must be visible from the middle.</param>
    /// <param name="melt">How far two balls reach out for each other.</param>
    /// <param name="floor">Cuts the underside flat at this height.</param>
    /// <param name="detail">Twenty times its square is the number of triangles.</param>
    public static void Blob(this MeshBuilder builder, ReadOnlySpan<Vector4> balls, float melt, int detail = 8, float? floor = null)
    {
        var middle = Vector3.Zero;
        float weight = 0, reach = 0;
        foreach (var ball in balls) (middle, weight) = (middle + Centre(ball) * ball.W, weight + ball.W);
        middle /= weight;
        if (floor is { } lowest) middle.Y = MathF.Max(middle.Y, lowest + .05f);
        foreach (var ball in balls) reach = MathF.Max(reach, Vector3.Distance(middle, Centre(ball)) + ball.W + melt);

        var skin = Sdf.Join(melt, [.. balls.ToArray().Select(ball => Sdf.Ball(ball.W).At(Centre(ball)))]);
        if (floor is { } ground) skin = skin.Within(.12f, Sdf.HalfSpace(-Vector3.UnitY, -ground));
        Geodesic(builder, builder.Steps(detail, 2), way =>
        {
            float distance = reach;
            for (int i = 0; i < 40; i++)
            {
                float gap = skin(middle + way * distance);
                if (gap < .001f) break;
                distance -= gap * .9f;
            }
            var spot = middle + way * MathF.Max(distance, 0);
            return (spot, skin.NormalAt(spot));
        });
    }

    public static void Ball(this MeshBuilder builder, Vector3 centre, float radius, int detail = 6) =>
        Geodesic(builder, builder.Steps(detail), way => (centre + way * radius, way));

    /// <summary>An egg or a pebble: a ball with its own size along each axis.</summary>
    public static void Ball(this MeshBuilder builder, Vector3 centre, Vector3 radii, int detail = 6) =>
        Geodesic(builder, builder.Steps(detail), way => (centre + way * radii, way / radii));

    static Vector3 Centre(Vector4 ball) => new(ball.X, ball.Y, ball.Z);

    static void Geodesic(MeshBuilder builder, int detail, Func<Vector3, (Vector3 Position, Vector3 Normal)> surface)
    {
        var known = new Dictionary<(int, int, int), uint>(10 * detail * detail + 2);
        uint At(Vector3 way)
        {
            way = Vector3.Normalize(way);
            var key = ((int)MathF.Round(way.X * 4096), (int)MathF.Round(way.Y * 4096), (int)MathF.Round(way.Z * 4096));
            if (known.TryGetValue(key, out uint index)) return index;
            var (position, normal) = surface(way);
            return known[key] = builder.Add(position, normal);
        }

        foreach (var (a, b, c) in Icosahedron.Faces)
            for (int i = 0; i < detail; i++)
                for (int j = 0; j < detail - i; j++)
                {
                    Vector3 Spot(int u, int v) => a + (b - a) * u / detail + (c - a) * v / detail;
                    builder.Triangle(At(Spot(i, j)), At(Spot(i + 1, j)), At(Spot(i, j + 1)));
                    if (i + j < detail - 1) builder.Triangle(At(Spot(i + 1, j)), At(Spot(i + 1, j + 1)), At(Spot(i, j + 1)));
                }
    }
}
