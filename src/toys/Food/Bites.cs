namespace Toybox.Toys.Food;

/// <summary>Creates the shapes that are cut out of bitten food, with tooth marks at their edges. Null if there are no bites.</summary>
static class Bites
{
    // Directions from the centre of the food to its bites, all on the side of the camera. After the third bite, little more than the core
    // is left.
    static readonly Vector3[] directions = [new(.58f, .3f, -.78f), new(-.62f, .02f, -.8f), new(.12f, -.42f, -.9f)];

    static readonly float[] rimAngles = [-38, -100, 22];

    /// <summary>Creates the bites in a round piece of food, such as an apple.</summary>
    /// <param name="halfSize">Half the size of the food along each axis.</param>
    public static Shape? FromBall(int count, Vector3 centre, Vector3 halfSize)
    {
        float size = .46f * MathF.Min(halfSize.X, MathF.Min(halfSize.Y, halfSize.Z));
        return Combine(directions.Take(count).SelectMany(CreateBite));

        IEnumerable<Shape> CreateBite(Vector3 direction)
        {
            var side = Vector3.Normalize(Vector3.Cross(direction, Vector3.UnitY)) * size * .85f;
            return
            [
                Sdf.Sphere(size * .85f).At(centre + direction * halfSize * 1.08f - side),
                Sdf.Sphere(size * 1.1f).At(centre + direction * halfSize),
                Sdf.Sphere(size * .85f).At(centre + direction * halfSize * 1.08f + side),
            ];
        }
    }

    /// <summary>Creates the bites in the edge of a flat piece of food, such as a biscuit.</summary>
    /// <param name="depth">Scale of the bites. 1 is the normal size.</param>
    public static Shape? FromRim(int count, float radius, float depth = 1)
    {
        var toothMark = CreateToothMark(.3f * radius * depth);
        return Combine(rimAngles.Take(count).SelectMany(CreateBite));

        IEnumerable<Shape> CreateBite(float angle)
        {
            float toothAngle = 17 * depth;
            return [MarkAt(angle - toothAngle, .98f), MarkAt(angle, .9f), MarkAt(angle + toothAngle, .98f)];
        }

        Shape MarkAt(float angle, float relativeDistance) => toothMark.At((Angle.Direction(angle) * radius * relativeDistance).AtHeight(0));
    }

    /// <summary>Creates the bites at one end of a long piece of food, such as a carrot.</summary>
    /// <param name="direction">Unit vector from the bitten end along the food.</param>
    /// <param name="start">Coordinate of the bitten end along this direction.</param>
    /// <param name="length">Length of the food that each bite removes.</param>
    /// <param name="halfWidth">Half the width of the food.</param>
    public static Shape? FromEnd(int count, Vector3 direction, float start, float length, float halfWidth)
    {
        if (count == 0) return null;
        float edge = start + count * length;
        float toothWidth = halfWidth / 2.2f;
        var side = direction.X == 0 ? Vector3.UnitX : Vector3.UnitZ;
        bool isUpright = direction.Y != 0;
        var toothMark = CreateToothMark(toothWidth * .62f);
        if (isUpright) toothMark = toothMark.Rotated(x: 90);
        var middle = direction * (edge - toothWidth * .4f);
        var toothMarks = Enumerable.Range(-2, 5).Select(tooth => toothMark.At(middle + side * tooth * toothWidth));
        return Combine([Sdf.HalfSpace(direction, edge - toothWidth * .5f), .. toothMarks]);
    }

    /// <summary>Combines the shapes of several bites. Returns null if there are none.</summary>
    public static Shape? Combine(IEnumerable<Shape> bites)
    {
        Shape[] shapes = [.. bites];
        return shapes.Length == 0 ? null : Sdf.SmoothUnion(blendDistance: 0, shapes);
    }

    // Long enough to cut through a flat piece of food.
    static Shape CreateToothMark(float radius) => Sdf.Cylinder(radius, halfHeight: 4, cornerRadius: .02f);
}
