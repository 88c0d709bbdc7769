namespace Toybox.Toys.Food;

/// <summary>
/// Builds models of food from distance fields, with bites that show the inside of the food. The models are about two units wide, with the
/// origin at the bottom.
/// </summary>
static class FoodBuilder
{
    // Directions from the centre of the food to its bites, all on the side of the camera. After the third bite, little more than the core
    // is left.
    static readonly Vector3[] biteDirections = [new(.58f, .3f, -.78f), new(-.62f, .02f, -.8f), new(.12f, -.42f, -.9f)];

    static readonly float[] rimBiteAngles = [-38, -100, 22];

    /// <summary>Builds a food model from several parts, and cuts the bites out of all of them.</summary>
    /// <param name="bites">Volume that has been eaten, or null for none.</param>
    /// <param name="trim">Draws additional details, which no bite removes. Null for no details.</param>
    public static Model BuildFood(Shape? bites, Action<MeshBuilder>? trim, params FoodPart[] parts)
    {
        Model[] models = [.. parts.Select(part => bites is null ? BuildWhole(part) : BuildBitten(part, bites))];
        return Model.Create(mesh =>
        {
            BuildMeshesInParallel(models);
            for (int i = 0; i < models.Length; i++)
                if (mesh.Level != DetailLevel.Far || !parts[i].IsDetail) mesh.AddModel(models[i]);
            trim?.Invoke(mesh);
        });
    }

    // A mesh is built when it is read for the first time.
    static void BuildMeshesInParallel(Model[] models) => Parallel.ForEach(models, static model => _ = model[DetailLevel.Far]);

    static Model BuildWhole(FoodPart part) => ShapeMesher.Build(part.Shape, part.Skin, part.PaintRegions, part.CellSize);

    static Model BuildBitten(FoodPart part, Shape bites)
    {
        PaintRegion inside = new(bites.Inflated(.03f), part.InnerPaint ?? part.Skin);
        return ShapeMesher.Build(part.Shape.SubtractedBy(.08f, bites), part.Skin, [.. part.PaintRegions ?? [], inside],
            part.CellSize ?? .06f);
    }

    /// <summary>Creates the shape to subtract from a round piece of food for the bites taken out of it, or null for no bites.</summary>
    /// <param name="halfSize">Half extents of the food.</param>
    public static Shape? CreateBites(int count, Vector3 centre, Vector3 halfSize)
    {
        if (count == 0) return null;
        float size = .46f * MathF.Min(halfSize.X, MathF.Min(halfSize.Y, halfSize.Z));
        List<Shape> toothMarks = [];
        foreach (var direction in biteDirections.Take(count))
        {
            var side = Vector3.Normalize(Vector3.Cross(direction, Vector3.UnitY));
            for (int tooth = -1; tooth <= 1; tooth++)
            {
                bool isMiddle = tooth == 0;
                float radius = isMiddle ? size * 1.1f : size * .85f;
                float distance = isMiddle ? 1 : 1.08f;
                var position = centre + direction * halfSize * distance + side * tooth * size * .85f;
                toothMarks.Add(Sdf.Sphere(radius).At(position));
            }
        }
        return Sdf.SmoothUnion(0, [.. toothMarks]);
    }

    /// <summary>Creates the shape to subtract from a flat piece of food for the bites taken out of its rim, or null for no bites.</summary>
    /// <param name="depth">Scale of the bites, relative to the usual size.</param>
    public static Shape? CreateRimBites(int count, float radius, float depth = 1)
    {
        if (count == 0) return null;
        float size = .3f * radius * depth;
        List<Shape> toothMarks = [];
        foreach (float angle in rimBiteAngles.Take(count))
            for (int tooth = -1; tooth <= 1; tooth++)
            {
                float distance = tooth == 0 ? .9f : .98f;
                var position = Angle.Direction(angle + tooth * 17 * depth) * radius * distance;
                toothMarks.Add(Sdf.Cylinder(size, halfHeight: 4, cornerRadius: .02f).At(position.X, 0, position.Y));
            }
        return Sdf.SmoothUnion(0, [.. toothMarks]);
    }

    /// <summary>
    /// Creates the shape to subtract from a long piece of food for the bites taken out of it, starting from one end, or null for no bites.
    /// </summary>
    /// <param name="direction">Direction from the bitten end into the food.</param>
    /// <param name="start">Position of the bitten end along the direction.</param>
    /// <param name="biteLength">Length that each bite removes.</param>
    /// <param name="halfWidth">Half the width of the food.</param>
    public static Shape? CreateRowBites(int bites, Vector3 direction, float start, float biteLength, float halfWidth)
    {
        if (bites == 0) return null;
        float edge = start + bites * biteLength;
        float toothWidth = halfWidth / 2.2f;
        var side = direction.X == 0 ? Vector3.UnitX : Vector3.UnitZ;
        bool isUpright = direction.Y != 0;
        var toothMark = Sdf.Cylinder(toothWidth * .62f, halfHeight: 4, cornerRadius: .02f);
        if (isUpright) toothMark = toothMark.Rotated(x: 90);
        var middle = direction * (edge - toothWidth * .4f);
        List<Shape> eaten = [Sdf.HalfSpace(direction, edge - toothWidth * .5f)];
        for (int tooth = -2; tooth <= 2; tooth++) eaten.Add(toothMark.At(middle + side * tooth * toothWidth));
        return Sdf.SmoothUnion(0, [.. eaten]);
    }

    /// <summary>
    /// Returns a wedge of a round shape, such as a slice of cake. The tip of the wedge is at the centre of the shape, and its rim at the
    /// back.
    /// </summary>
    /// <param name="halfAngle">Half the angle at the tip of the wedge, in degrees.</param>
    /// <param name="inset">Distance by which the cut faces are moved inward.</param>
    /// <param name="rounding">Radius of the edges along the cut.</param>
    public static Shape CutWedge(this Shape cake, float halfAngle, float inset = 0, float rounding = .05f)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(halfAngle));
        return cake.IntersectedWith(rounding, Sdf.HalfSpace(new(cos, 0, -sin), -inset))
            .IntersectedWith(rounding, Sdf.HalfSpace(new(-cos, 0, -sin), -inset));
    }
}
