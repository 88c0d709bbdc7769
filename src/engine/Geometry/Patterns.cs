namespace Toybox;

/// <summary>Repeating patterns for the fur or skin of animals, for use as the shape of a <see cref="PaintRegion"/>.</summary>
public static class Patterns
{
    /// <summary>Returns parallel bands across the body.</summary>
    /// <param name="spacing">Distance between the centres of two bands.</param>
    /// <param name="fraction">Width of a band, as a fraction of the spacing.</param>
    /// <param name="start">Offset of the bands along the body.</param>
    public static Shape Bands(float spacing, float fraction = .45f, float start = 0) => point =>
        GetBandDistance(point.Z + start, spacing, fraction);

    /// <summary>Returns stripes that curve around the belly.</summary>
    /// <param name="spacing">Distance between the centres of two stripes.</param>
    /// <param name="fraction">Width of a stripe, as a fraction of the spacing.</param>
    public static Shape Stripes(float spacing, float fraction = .45f) => point =>
    {
        const float Curvature = .12f;
        return GetBandDistance(point.Z + Curvature * point.Y * point.Y, spacing, fraction);
    };

    /// <summary>Returns irregular patches with even gaps, as on a giraffe. The patches are the cells of a Voronoi diagram.</summary>
    /// <param name="size">Approximate size of a patch, in units.</param>
    /// <param name="gap">Approximate width of the gaps, as a fraction of the patch size.</param>
    public static Shape Patches(float size, float gap) => point =>
    {
        var (nearest, secondNearest) = FindTwoNearestCentres(new Vector3(MathF.Abs(point.X), point.Y, point.Z) / size);
        return (gap - (secondNearest - nearest)) * size;
    };

    /// <summary>Returns round dots, which appear where the given spheres intersect the surface.</summary>
    /// <param name="dots">Centre (x, y, z) and radius (w) of the sphere for each dot.</param>
    public static Shape Dots(params Vector4[] dots) =>
        Sdf.SmoothUnion(.02f, [.. dots.Select(dot => Sdf.Sphere(dot.W).At(dot.X, dot.Y, dot.Z))]);

    /// <summary>Returns the signed distance from a position along the body to the nearest band.</summary>
    static float GetBandDistance(float z, float spacing, float fraction) =>
        MathF.Abs(MathF.IEEERemainder(z, spacing)) - spacing * fraction / 2;

    /// <summary>Returns the distances from a point to the two nearest cell centres of the Voronoi diagram.</summary>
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
                    float distance = Vector3.Distance(point, new Vector3(x, y, z) + GetCellOffset(x, y, z));
                    if (distance < nearest)
                    {
                        secondNearest = nearest;
                        nearest = distance;
                    }
                    else if (distance < secondNearest) secondNearest = distance;
                }
        return (nearest, secondNearest);
    }

    /// <summary>
    /// Returns the feature point of a cell for cellular noise, relative to the cell. It is pseudo-random, but always the same for a cell.
    /// </summary>
    static Vector3 GetCellOffset(int x, int y, int z)
    {
        // Large primes, which give neighbouring cells very different seeds.
        const int PrimeX = 73856093;
        const int PrimeY = 19349663;
        const int PrimeZ = 83492791;
        uint seed = (uint)(x * PrimeX ^ y * PrimeY ^ z * PrimeZ);
        return new(Next(), Next(), Next());

        // Linear congruential generator. The results stay away from the borders of the cell.
        float Next()
        {
            const uint Multiplier = 1664525;
            const uint Increment = 1013904223;
            const float Margin = .15f;
            const float Range = .7f;
            seed = seed * Multiplier + Increment;
            return (seed >> 8) / (float)(1 << 24) * Range + Margin;
        }
    }
}
