namespace Toybox;

/// <summary>Repeating patterns for the fur or skin of animals, for use in a <see cref="PaintRegion"/>.</summary>
public static class Patterns
{
    /// <summary>Returns parallel bands across the body.</summary>
    /// <param name="spacing">Distance between the centres of two bands.</param>
    /// <param name="fraction">Width of a band, as a fraction of the spacing.</param>
    /// <param name="start">Offset of the bands along the body.</param>
    public static Shape Bands(float spacing, float fraction = .45f, float start = 0) => p =>
        MathF.Abs(MathF.IEEERemainder(p.Z + start, spacing)) - spacing * fraction / 2;

    /// <summary>Returns stripes that curve around the belly.</summary>
    /// <param name="spacing">Distance between the centres of two stripes.</param>
    /// <param name="fraction">Width of a stripe, as a fraction of the spacing.</param>
    public static Shape Stripes(float spacing, float fraction = .45f) => p =>
        MathF.Abs(MathF.IEEERemainder(p.Z + .12f * p.Y * p.Y, spacing)) - spacing * fraction / 2;

    /// <summary>Returns irregular patches with even gaps, as on a giraffe. The patches are the cells of a Voronoi diagram.</summary>
    public static Shape Patches(float size, float gap) => p =>
    {
        p = new Vector3(MathF.Abs(p.X), p.Y, p.Z) / size;
        float nearest = 9;
        float secondNearest = 9;
        int x0 = (int)MathF.Floor(p.X);
        int y0 = (int)MathF.Floor(p.Y);
        int z0 = (int)MathF.Floor(p.Z);
        for (int x = x0 - 1; x <= x0 + 1; x++)
            for (int y = y0 - 1; y <= y0 + 1; y++)
                for (int z = z0 - 1; z <= z0 + 1; z++)
                {
                    float distance = Vector3.Distance(p, new Vector3(x, y, z) + CellOffset(x, y, z));
                    if (distance < nearest)
                    {
                        secondNearest = nearest;
                        nearest = distance;
                    }
                    else if (distance < secondNearest) secondNearest = distance;
                }
        return (gap - (secondNearest - nearest)) * size;
    };

    /// <summary>Returns round dots.</summary>
    /// <param name="dots">Centre (x, y, z) and radius (w) of each dot.</param>
    public static Shape Dots(params Vector4[] dots) =>
        Sdf.SmoothUnion(.02f, [.. dots.Select(dot => Sdf.Sphere(dot.W).At(dot.X, dot.Y, dot.Z))]);

    /// <summary>Returns the position of a cell's centre within the cell. It is pseudo-random, but always the same for a cell.</summary>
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
