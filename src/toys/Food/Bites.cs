namespace Toybox.Toys.Food;

/// <summary>Creates bite shapes with tooth marks, to be cut out of food models. All methods return null if there are no bites.</summary>
static class Bites
{
    // Directions from the centre of the food to its bites, all facing the camera. Three bites leave little more than the core.
    static readonly Vector3[] directions = [new(.58f, .3f, -.78f), new(-.62f, .02f, -.8f), new(.12f, -.42f, -.9f)];

    static readonly float[] rimAngles = [-38, -100, 22];

    /// <summary>Creates bites for round food, such as an apple.</summary>
    /// <param name="halfSize">Half extents of the food.</param>
    public static Shape? FromBall(int count, Vector3 centre, Vector3 halfSize)
    {
        // Radii of the tooth marks, relative to the size of a bite, and the relative distance of the outer ones from the centre of the
        // food.
        const float MiddleRadius = 1.1f, OuterRadius = .85f, OuterDistance = 1.08f;
        float biteSize = .46f * MathF.Min(halfSize.X, MathF.Min(halfSize.Y, halfSize.Z));
        var middleTooth = Sdf.Sphere(biteSize * MiddleRadius);
        var outerTooth = Sdf.Sphere(biteSize * OuterRadius);
        return Combine(directions.Take(count).SelectMany(CreateToothMarks));

        IEnumerable<Shape> CreateToothMarks(Vector3 direction)
        {
            var side = Vector3.Normalize(Vector3.Cross(direction, Vector3.UnitY)) * biteSize * OuterRadius;
            var middle = centre + direction * halfSize;
            var outer = centre + direction * halfSize * OuterDistance;
            return [outerTooth.At(outer - side), middleTooth.At(middle), outerTooth.At(outer + side)];
        }
    }

    /// <summary>Creates bites around the edge of flat food, such as a biscuit.</summary>
    /// <param name="depth">Size multiplier for the bites.</param>
    public static Shape? FromRim(int count, float radius, float depth = 1)
    {
        // Distances of the tooth marks from the centre of the food, relative to its radius.
        const float MiddleDistance = .9f, OuterDistance = .98f;
        float toothAngle = 17 * depth;
        var tooth = CreateToothMark(.3f * radius * depth);
        return Combine(rimAngles.Take(count).SelectMany(CreateToothMarks));

        IEnumerable<Shape> CreateToothMarks(float angle) =>
            [MarkAt(angle - toothAngle, OuterDistance), MarkAt(angle, MiddleDistance), MarkAt(angle + toothAngle, OuterDistance)];

        Shape MarkAt(float angle, float distance) => tooth.At((Angle.Direction(angle) * radius * distance).AtHeight(0));
    }

    /// <summary>Creates bites at one end of long food, such as a carrot.</summary>
    /// <param name="direction">Unit vector along the food, pointing away from the bitten end.</param>
    /// <param name="start">Position of the bitten end along <paramref name="direction"/>.</param>
    /// <param name="length">Length that each bite removes.</param>
    /// <param name="halfWidth">Half the width of the food.</param>
    public static Shape? FromEnd(int count, Vector3 direction, float start, float length, float halfWidth)
    {
        if (count == 0) return null;
        float edge = start + count * length;
        float toothWidth = halfWidth / 2.2f;
        var tooth = AlignWith(direction, CreateToothMark(toothWidth * .62f));
        var middle = direction * (edge - toothWidth * .4f);
        var side = GetSide(direction);
        var toothMarks = Enumerable.Range(-2, 5).Select(i => tooth.At(middle + side * i * toothWidth));
        return Combine([Sdf.HalfSpace(direction, edge - toothWidth * .5f), .. toothMarks]);
    }

    // Returns the direction in which the tooth marks at the end of a long piece of food are lined up.
    static Vector3 GetSide(Vector3 direction) => direction.X == 0 ? Vector3.UnitX : Vector3.UnitZ;

    // Rotates an upright tooth mark, so that it cuts across a long piece of food in any direction.
    static Shape AlignWith(Vector3 direction, Shape toothMark)
    {
        bool isUpright = direction.Y != 0;
        return isUpright ? toothMark.Rotated(x: 90) : toothMark;
    }

    /// <summary>Merges several bites into one shape. Returns null if there are none.</summary>
    public static Shape? Combine(IEnumerable<Shape> bites)
    {
        Shape[] shapes = [.. bites];
        return shapes.Length == 0 ? null : Sdf.SmoothUnion(blendDistance: 0, shapes);
    }

    // Creates a tooth mark: a cylinder that is long enough to cut through a flat piece of food.
    static Shape CreateToothMark(float radius) => Sdf.Cylinder(radius, halfHeight: 4, cornerRadius: .02f);
}
