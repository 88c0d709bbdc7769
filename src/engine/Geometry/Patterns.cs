namespace Toybox;

/// <summary>Repeating patterns for the fur or skin of animals, for use in a <see cref="PaintRegion"/>.</summary>
public static class Patterns
{
    /// <summary>Returns parallel bands across the body.</summary>
    /// <param name="spacing">Distance between the centres of two bands.</param>
    /// <param name="fraction">Width of a band, as a fraction of the spacing.</param>
    /// <param name="start">Offset of the bands along the body.</param>
    public static Shape Bands(float spacing, float fraction = .45f, float start = 0) => point =>
        MathF.Abs(MathF.IEEERemainder(point.Z + start, spacing)) - spacing * fraction / 2;

    /// <summary>Returns stripes that curve around the belly.</summary>
    /// <param name="spacing">Distance between the centres of two stripes.</param>
    /// <param name="fraction">Width of a stripe, as a fraction of the spacing.</param>
    public static Shape Stripes(float spacing, float fraction = .45f) => point =>
        MathF.Abs(MathF.IEEERemainder(point.Z + .12f * point.Y * point.Y, spacing)) - spacing * fraction / 2;

    /// <summary>Returns irregular patches with even gaps, as on a giraffe. The patches are the cells of a Voronoi diagram.</summary>
    public static Shape Patches(float size, float gap) => point =>
    {
        var (nearest, secondNearest) = FindTwoNearestCentres(new Vector3(MathF.Abs(point.X), point.Y, point.Z) / size);
        return (gap - (secondNearest - nearest)) * size;
    };

    /// <summary>Returns the distances from a point to the nearest two cell centres of the Voronoi diagram.</summary>
    static (float Nearest, float SecondNearest) FindTwoNearestCentres(Vector3 point)
    {
        float nearest = float.MaxValue;
        float secondNearest = float.MaxValue;
        int cellX = (int)MathF.Floor(point.X);
        int cellY = (int)MathF.Floor(point.Y);
        int cellZ = (int)MathF.Floor(point.Z);
        for (int x = cellX - 1; x <= cellX + 1; x++)
            for (int y = cellY - 1; y <= cellY + 1; y++)
                for (int z = cellZ - 1; z <= cellZ + 1; z++)
                {
                    float distance = Vector3.Distance(point, new Vector3(x, y, z) + CellOffset(x, y, z));
                    if (distance < nearest)
                    {
                        secondNearest = nearest;
                        nearest = distance;
                    }
                    else if (distance < secondNearest) secondNearest = distance;
                }
        return (nearest, secondNearest);
    }

    /// <summary>Returns a pattern of round dots, which appear where the given spheres intersect the surface.</summary>
    /// <param name="dots">Centre (x, y, z) and radius (w) of the sphere for each dot.</param>
    public static Shape Dots(params Vector4[] dots) =>
        Sdf.SmoothUnion(.02f, [.. dots.Select(dot => Sdf.Sphere(dot.W).At(dot.X, dot.Y, dot.Z))]);

    /// <summary>
    /// Returns the feature point of a cell for cellular noise, relative to the cell. It is pseudo-random, but always the same for a cell.
    /// </summary>
    static Vector3 CellOffset(int x, int y, int z)
    {
        uint seed = (uint)(x * 73856093 ^ y * 19349663 ^ z * 83492791);
        float Next()
        {
            seed = seed * 1664525 + 1013904223;
            return (seed >> 8) / (float)(1 << 24) * .7f + .15f;
        }
        return new(Next(), Next(), Next());
    }
}
