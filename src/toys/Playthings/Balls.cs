namespace Toybox.Toys.Playthings;

/// <summary>Models of balls. The round ones have a radius of 1 around the origin, and the others lie on the ground.</summary>
static class Balls
{
    // Corners of an icosahedron. They are the centres of the dark pentagons on a football.
    static readonly Vector3[] corners = [.. new Vector2[] { new(1, 1), new(1, -1), new(-1, 1), new(-1, -1) }.SelectMany(sign =>
    {
        float unit = sign.X;
        float golden = sign.Y * 1.618f;
        return new Vector3[] { new(0, unit, golden), new(unit, golden, 0), new(golden, 0, unit) };
    }).Select(Vector3.Normalize)];

    /// <summary>Creates a football with dark pentagons.</summary>
    public static Model CreateFootball(Colour patchColour) => Create(Palette.Milk, cellSize: .08f, [new(GetPentagonDistance, patchColour)]);

    /// <summary>Creates a basketball with two crossed seams and two curved ones.</summary>
    public static Model CreateBasketball(Colour skin) =>
        Create(skin.WithGloss(.35f), cellSize: .06f, [new(GetBasketballSeamDistance, Palette.Night.WithGloss(.3f))]);

    /// <summary>Creates a tennis ball with a single winding seam.</summary>
    public static Model CreateTennisBall(Colour skin, Colour seam) =>
        Create(skin.WithGloss(.08f), cellSize: .07f, [new(GetTennisSeamDistance, seam.WithGloss(.08f))]);

    /// <summary>
    /// Creates a volleyball. Its surface is divided like the six sides of a cube, each with three stripes at right angles to those of its
    /// neighbours.
    /// </summary>
    public static Model CreateVolleyball(Colour colour, Colour secondColour)
    {
        const float HalfMiddleStripe = .36f;
        return Create(Palette.Milk, cellSize: .07f,
        [
            new(position => HalfMiddleStripe - GetOffsetFromMiddleStripe(position), colour),
            new(position => HalfMiddleStripe + GetOffsetFromMiddleStripe(position), secondColour),
        ]);
    }

    static Model Create(Paint skin, float cellSize, PaintRegion[] pattern) =>
        ShapeMesher.Build(Sdf.Sphere(1), skin, pattern, cellSize);

    // Returns the signed distance from the nearest pentagon on a football.
    static float GetPentagonDistance(Vector3 position)
    {
        // The angle between neighbouring corners of an icosahedron has a cosine of about .447.
        const float MinNeighbourCosine = .4f;
        const float MaxNeighbourCosine = .5f;

        // Distance from the centre of a pentagon to its edges, on a ball with a radius of 1.
        const float PentagonSize = .27f;
        var direction = Vector3.Normalize(position);
        var centre = corners.MaxBy(corner => Vector3.Dot(corner, direction));
        float edge = -1;
        foreach (var corner in corners)
        {
            float cosine = Vector3.Dot(corner, centre);
            bool isNeighbour = cosine is > MinNeighbourCosine and < MaxNeighbourCosine;
            if (isNeighbour)
                edge = MathF.Max(edge, Vector3.Dot(direction, Vector3.Normalize(corner - centre * cosine)));
        }
        return edge - PentagonSize;
    }

    // Returns the signed distance from the edge of the nearest seam: one of two straight seams that cross, or of two curved ones.
    static float GetBasketballSeamDistance(Vector3 position)
    {
        const float HalfSeamWidth = .035f;
        float verticalSeam = MathF.Abs(position.X);
        float horizontalSeam = MathF.Abs(position.Y);
        float curvedSeam = MathF.Abs(MathF.Abs(position.X) - .55f - .35f * position.Z * position.Z);
        return MathF.Min(MathF.Min(verticalSeam, horizontalSeam), curvedSeam) - HalfSeamWidth;
    }

    static float GetTennisSeamDistance(Vector3 position)
    {
        const float HalfSeamWidth = .1f;
        float centreLine = position.Y * position.Y - position.X * position.X + .9f * position.Z;
        return MathF.Abs(centreLine) - HalfSeamWidth;
    }

    // Returns the offset, from -1 to 1, from the middle stripe on the side of a volleyball that contains the position.
    static float GetOffsetFromMiddleStripe(Vector3 position)
    {
        var size = Vector3.Abs(position);
        if (size.X > size.Y && size.X > size.Z) return position.Y / size.X;
        if (size.Y > size.Z) return position.Z / size.Y;
        return position.X / size.Z;
    }

    public static void DrawRugbyBall(MeshBuilder mesh, Colour skin)
    {
        using (mesh.PushTransform(new Vector3(-.58f, .36f, 0), roll: -90))
        {
            mesh.SetPaint(skin.WithGloss(.4f)).AddRevolved(segments: 28, Outline.SmoothOpen(
                [.. Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(16, min: 8))
                    .Select(direction => new Vector2(MathF.Pow(MathF.Max(direction.X, 0), 1.15f) * .36f, .58f + direction.Y * .58f))]));
            mesh.SetPaint(Palette.Milk.WithGloss(.4f));
            foreach (float y in stackalloc[] { .2f, .88f })
                mesh.AddRevolved(new(0, y, 0), segments: 28, edgeRadius: .01f, new(.2f, 0), new(.262f, 0), new(.262f, .07f),
                    new(.2f, .07f));
        }
        using (mesh.PushTransform(0, .715f, -.02f)) DrawLacing(mesh.SetPaint(Palette.Milk));
    }

    static void DrawLacing(MeshBuilder mesh)
    {
        for (int i = -2; i <= 2; i++) mesh.AddBox(i * .09f, 0, 0, new(.03f, .03f, .16f), edgeRadius: .012f, steps: 1);
        mesh.AddBox(0, .007f, 0, new(.46f, .025f, .03f), edgeRadius: .01f, steps: 1);
    }

    public static void DrawBowlingBall(MeshBuilder mesh, Colour colour)
    {
        const float Radius = .5f;
        using var _ = mesh.PushTransform(0, Radius, 0);
        mesh.SetPaint(colour).AddSphere(default, Radius, detail: 9);
        mesh.SetPaint(Palette.Night);
        foreach (var fingerHole in new Vector2[] { new(-.1f, .32f), new(.09f, .34f), new(0, .18f) })
        {
            float z = -MathF.Sqrt(Radius * Radius - fingerHole.LengthSquared());
            var direction = Vector3.Normalize(new Vector3(fingerHole, z));
            mesh.AddDot(direction * .495f, direction, radius: .055f, detail: 3);
        }
    }
}
