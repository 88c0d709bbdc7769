namespace Toybox;

/// <summary>Regions for coats that repeat over a whole animal.</summary>
public static class Patterns
{
    /// <summary>Bands across the body, thicker than thin gaps between them when the share is above a half.</summary>
    public static Shape Bands(float every, float progress = .45f, float start = 0) => p =>
        MathF.Abs(MathF.IEEERemainder(p.Z + start, every)) - every * progress / 2;

    /// <summary>Stripes that bend with the belly.</summary>
    public static Shape Stripes(float every, float progress = .45f) => p =>
        MathF.Abs(MathF.IEEERemainder(p.Z + .12f * p.Y * p.Y, every)) - every * progress / 2;

    /// <summary>Crooked fields with even gaps, as on a giraffe.</summary>
    public static Shape Patches(float size, float gap) => p =>
    {
        p = new Vector3(MathF.Abs(p.X), p.Y, p.Z) / size;
        float nearest = 9, second = 9;
        int x0 = (int)MathF.Floor(p.X);
        int y0 = (int)MathF.Floor(p.Y);
        int z0 = (int)MathF.Floor(p.Z);
        for (int x = x0 - 1; x <= x0 + 1; x++)
            for (int y = y0 - 1; y <= y0 + 1; y++)
                for (int z = z0 - 1; z <= z0 + 1; z++)
                {
                    float d = Vector3.Distance(p, new Vector3(x, y, z) + CellOffset(x, y, z));
                    if (d < nearest) (nearest, second) = (d, nearest);
                    else if (d < second) second = d;
                }
        return (gap - (second - nearest)) * size;
    };

    /// <summary>Round dots here and there: where, and how large.</summary>
    public static Shape Dots(params Vector4[] dots) => Sdf.Join(.02f, [.. dots.Select(dot => Sdf.Sphere(dot.W).At(dot.X, dot.Y, dot.Z))]);

    static Vector3 CellOffset(int x, int y, int z)
    {
        uint seed = (uint)(x * 73856093 ^ y * 19349663 ^ z * 83492791);
        float Next() => ((seed = seed * 1664525 + 1013904223) >> 8) / (float)(1 << 24) * .7f + .15f;
        return new(Next(), Next(), Next());
    }
}
