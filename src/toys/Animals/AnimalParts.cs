namespace Toybox.Toys.Animals;

/// <summary>What several kinds wear, each in its own size and colour.</summary>
static class AnimalParts
{
    public static Model Moved(this Model model, Vector3 by) => by == default ? model
        : model.With(mesh => new([.. mesh.Vertices.Select(v => v with { Position = v.Position + by })], mesh.Indices, mesh.Body),
            bounds => new(bounds.Min + by, bounds.Max + by));

    /// <summary>An egg of curls.</summary>
    public static Shape Wool(Vector3 size, int count, float curl) => Sdf.Ellipsoid(size.X * .9f, size.Y * .9f, size.Z * .9f)
        .With(.06f, Sdf.SphereCluster(curl, .06f, [.. Sdf.PointsOnSphere(count).Select(p => p * (size - new Vector3(curl * .5f)))]));

    /// <summary>A mane like petals around the face.</summary>
    public static Shape Ruff(int petals, float radius, float petal) => Sdf.Ellipsoid(radius, radius, .60f).At(0, 0, -.34f)
        .With(.12f,
            [.. Angle.Directions(petals,
            from: 90).Select(direction => Sdf.Ellipsoid(petal, petal, .46f).At(new(direction * radius, -.14f)))]);

    /// <summary>A crest down the neck, and a forelock.</summary>
    public static Add[] Mane(Colour colour, float neck = .50f) =>
    [
        new(Joint.Neck, Sdf.CapsuleChain(.20f, .18f, new(0, .06f, -.46f), new(0, neck * .8f, -.26f), new(0, neck + .24f, -.06f)), colour),
        new(Joint.Head,
            Sdf.CapsuleChain(.27f, .18f, new(0, .20f, -.86f), new(0, .84f, -.50f), new(0, .98f, .14f), new(.04f, .66f, .66f)), colour),
    ];

    /// <summary>A cock's comb and wattle.</summary>
    public static Add[] Comb(float size) =>
    [
        new(Joint.Head, Sdf.Join(.08f, Sdf.Sphere(.30f * size).At(0, .88f, .38f), Sdf.Sphere(.36f * size).At(0, .92f + .14f * size, .02f),
            Sdf.Sphere(.30f * size).At(0, .86f, -.34f)).Scaled(.62f, 1, 1), Palette.Poppy),
        new(Joint.Head, Sdf.Ellipsoid(.13f, .22f * size, .13f).At(0, -.54f, .94f), Palette.Poppy),
    ];

    /// <summary>A row of soft teeth or plates along a back, from the front to the end.</summary>
    public static Shape Ridge(int count, Vector3 from, Vector3 to, Vector3 size, float last = 1) => Sdf.Join(.03f,
        [.. Enumerable.Range(0, count).Select(i => i / MathF.Max(count - 1f, 1)).Select(progress =>
        {
            var half = size * float.Lerp(1, last, progress);
            return Sdf.Ellipsoid(half.X, half.Y, half.Z).At(Vector3.Lerp(from, to, progress));
        })]);

    /// <summary>A pair of horns, tusks or feelers: the right one's line, from thick to thin.</summary>
    public static Add Horns(Paint paint, float thickness, float thin, params Vector3[] line) => new(Joint.Head, mesh =>
    {
        mesh.Paint = paint;
        foreach (float side in stackalloc[] { -1f, 1f })
            mesh.AddTube(8, t => float.Lerp(thickness, thin, t), [.. line.Select(position => position with { X = position.X * side })]);
    });

    /// <summary>A right wing of skin between fingers: it reaches out to x, its hem is scalloped.</summary>
    public static Action<MeshBuilder> Membrane(float size, Colour skin, Colour bones) => mesh =>
    {
        using var _ = mesh.At(default, scale: size);
        Vector2 wrist = new(.34f, .50f);
        Vector2[] tips = [new(1.12f, .44f), new(1.0f, .02f), new(.70f, -.26f), new(.30f, -.34f)];
        List<Vector2> rim = [new(0, -.12f), new(0, .10f), wrist, tips[0]];
        // Between two fingers the hem swings in.
        for (int i = 1; i < tips.Length; i++)
        {
            Vector2 centre = (tips[i - 1] + tips[i]) / 2;
            Vector2 inward = centre + (wrist * .7f - centre) * .24f;
            rim.Add(Vector2.Lerp(Vector2.Lerp(tips[i - 1], inward, .6f), inward, .4f));
            rim.Add(Vector2.Lerp(Vector2.Lerp(tips[i], inward, .6f), inward, .4f));
            rim.Add(tips[i]);
        }
        mesh.Paint = skin.Shine(.35f);
        mesh.Extrude(mesh.Closed(.05f, [.. rim]), .09f, .035f);
        mesh.Paint = bones.Shine(.35f);
        mesh.AddTube(.07f, 6, new(0, -.04f, 0), new(.14f, .30f, 0), new(wrist, 0));
        foreach (var tip in tips[..3]) mesh.AddTube(6, t => .06f - .035f * t, new(wrist, 0), new(tip * .97f, 0));
    };

    /// <summary>Spots here and there, about as far apart as told.</summary>
    public static Shape Speckles(float apart, float radius) => p =>
    {
        p = new Vector3(MathF.Abs(p.X), p.Y, p.Z) / apart;
        float nearest = 9;
        int x0 = (int)MathF.Floor(p.X);
        int y0 = (int)MathF.Floor(p.Y);
        int z0 = (int)MathF.Floor(p.Z);
        for (int x = x0 - 1; x <= x0 + 1; x++)
            for (int y = y0 - 1; y <= y0 + 1; y++)
                for (int z = z0 - 1; z <= z0 + 1; z++)
                {
                    uint seed = (uint)(x * 73856093 ^ y * 19349663 ^ z * 83492791) * 2654435761;
                    var off = new Vector3(seed >> 24, seed >> 16 & 255, seed >> 8 & 255) / 255;
                    var position = new Vector3(x, y, z) + off * .5f + new Vector3(.25f);
                    nearest = MathF.Min(nearest, Vector3.DistanceSquared(p, position));
                }
        return MathF.Sqrt(nearest) * apart - radius;
    };

    /// <summary>Quills that lie to the back, on an egg.</summary>
    public static Action<MeshBuilder> Quills(Vector3 size, int count, float length, Paint paint, float thickness = .085f) => mesh =>
    {
        const int Sides = 5;
        mesh.Paint = paint;
        int now = mesh.Level == DetailLevel.Far ? count / 3 : count;
        if (now < count) thickness *= 1.5f;
        foreach (var p in Sdf.PointsOnSphere(now))
        {
            if (p.Y < -.35f || p.Z > .62f) continue;
            Vector3 direction = Vector3.Normalize(p / size + new Vector3(0, .1f, -.9f));
            Vector3 foot = p * size - direction * thickness;
            Vector3 side = Vector3.Normalize(Vector3.Cross(direction, Vector3.UnitY));
            Vector3 up = Vector3.Cross(direction, side);
            uint tip = mesh.Add(foot + direction * (length + thickness), direction);
            uint[] ring = [.. Angle.Directions(Sides).Select(position => side * position.X + up * position.Y)
                .Select(off => mesh.Add(foot + off * thickness, off))];
            for (int i = 0; i < Sides; i++) mesh.AddTriangle(ring[i], ring[(i + 1) % Sides], tip);
        }
    };

    /// <summary>The plates of a tortoise's shell, as round fields with gaps.</summary>
    public static Shape Plates(float size) => p =>
    {
        float around = MathF.Atan2(p.Z, p.X);
        float up = MathF.Atan2(p.Y, new Vector2(p.X, p.Z).Length());
        if (p.Y < .12f) return .1f;
        // One on top, six around it.
        if (up > 1.02f) return new Vector2(p.X, p.Z).Length() - size * .62f;
        float near = MathF.IEEERemainder(around, MathF.Tau / 6);
        return new Vector2(near * 1.1f, (up - .56f) * 1.05f).Length() * .7f - size * .62f;
    };
}
