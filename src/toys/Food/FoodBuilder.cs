namespace Toybox.Toys.Food;

/// <summary>
/// Soft food out of a mould, about two wide and standing on its place. Mouthfuls may be taken out of it: then its inside shows.
/// </summary>
static class FoodBuilder
{
    // From the side that looks at the viewer; the third leaves little more than the core.
    static readonly Vector3[] biteDirections = [new(.58f, .3f, -.78f), new(-.62f, .02f, -.8f), new(.12f, -.42f, -.9f)];

    static readonly float[] rimBiteAngles = [-38, -100, 22];

    /// <summary>All parts are bitten together.</summary>
    /// <param name="trim">What is drawn around them.</param>
    public static Model BuildFood(Shape? bites, Action<MeshBuilder>? trim, params FoodPart[] parts)
    {
        Model[] cast = [.. parts.Select(part => bites is null
            ? ShapeMesher.Build(part.Shape, part.Skin, part.PaintRegions, part.Grain)
            : ShapeMesher.Build(part.Shape.Subtract(.08f, bites), part.Skin, [.. part.PaintRegions ?? [],
                new(bites.Inflated(.03f), part.InnerPaint ?? part.Skin)], part.Grain ?? .06f))];
        return Model.Create(mesh =>
        {
            Parallel.ForEach(cast, static part => _ = part[DetailLevel.Far]);
            for (int i = 0; i < cast.Length; i++)
                if (mesh.Level != DetailLevel.Far || !parts[i].IsDetail) mesh.Put(cast[i]);
            trim?.Invoke(mesh);
        });
    }

    /// <summary>Out of something round.</summary>
    public static Shape? Bites(int count, Vector3 centre, Vector3 half)
    {
        if (count == 0) return null;
        float size = .46f * MathF.Min(half.X, MathF.Min(half.Y, half.Z));
        return Sdf.Join(0, [.. biteDirections.Take(count).SelectMany(direction =>
        {
            var side = Vector3.Normalize(Vector3.Cross(direction, Vector3.UnitY));
            return Enumerable.Range(-1, 3).Select(i => Sdf.Sphere(i == 0 ? size * 1.1f : size * .85f)
                .At(centre + direction * half * (i == 0 ? 1 : 1.08f) + side * i * size * .85f));
        })]);
    }

    /// <summary>Out of the rim of something flat.</summary>
    public static Shape? RimBites(int count, float radius, float depth = 1)
    {
        if (count == 0) return null;
        float size = .3f * radius * depth;
        return Sdf.Join(0, [.. rimBiteAngles.Take(count).SelectMany(angle => Enumerable.Range(-1, 3).Select(i =>
        {
            var position = Angle.Direction(angle + i * 17 * depth) * radius * (i == 0 ? .9f : .98f);
            return Sdf.Cylinder(size, 4, .02f).At(position.X, 0, position.Y);
        }))]);
    }

    /// <summary>From one side on, row by row, as a child eats a bar.</summary>
    /// <param name="direction">Into the food.</param>
    /// <param name="from">Where it begins along that way, and how much goes with each bite.</param>
    /// <param name="half">From the middle to the side.</param>
    public static Shape? RowBites(int bites, Vector3 direction, float from, float each, float half)
    {
        if (bites == 0) return null;
        float edge = from + bites * each;
        float tooth = half / 2.2f;
        var side = direction.X == 0 ? Vector3.UnitX : Vector3.UnitZ;
        bool standing = direction.Y != 0;
        return Sdf.Join(0, [Sdf.HalfSpace(direction, edge - tooth * .5f), .. Enumerable.Range(-2, 5).Select(i =>
        {
            var disc = Sdf.Cylinder(tooth * .62f, 4, .02f);
            return (standing ? disc.Rotated(x: 90) : disc).At(direction * (edge - tooth * .4f) + side * i * tooth);
        })]);
    }

    /// <summary>Cuts a piece out of something round, with its point at the middle and its rim behind.</summary>
    public static Shape Wedge(this Shape cake, float half, float inset = 0, float soft = .05f)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(half));
        return cake.Intersect(soft, Sdf.HalfSpace(new(cos, 0, -sin), -inset)).Intersect(soft, Sdf.HalfSpace(new(-cos, 0, -sin), -inset));
    }
}
