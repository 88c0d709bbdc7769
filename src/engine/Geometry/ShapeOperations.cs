namespace Toybox;

/// <summary>Extension methods that move, deform and combine shapes. Angles are in degrees.</summary>
public static class ShapeOperations
{
    public static Shape At(this Shape shape, float x, float y, float z) => shape.At(new Vector3(x, y, z));

    public static Shape At(this Shape shape, Vector3 position) => p => shape(p - position);

    /// <summary>Returns the shape rotated about the origin. Angles are in degrees.</summary>
    public static Shape Rotated(this Shape shape, float x = 0, float y = 0, float z = 0)
    {
        var inverse = Quaternion.Inverse(Angle.Euler(x, y, z));
        return p => shape(Vector3.Transform(p, inverse));
    }

    public static Shape Scaled(this Shape shape, float size) => p => shape(p / size) * size;

    public static Shape Scaled(this Shape shape, float x, float y, float z)
    {
        var scale = new Vector3(x, y, z);
        float smallestScale = MathF.Min(x, MathF.Min(y, z));
        return p => shape(p / scale) * smallestScale;
    }

    /// <summary>Returns a symmetrical shape: the right half of this shape (x > 0) and its mirror image on the left.</summary>
    public static Shape Mirrored(this Shape shape) => p => shape(new Vector3(MathF.Abs(p.X), p.Y, p.Z));

    /// <summary>Returns the shape with its surface offset outwards by a distance.</summary>
    public static Shape Inflated(this Shape shape, float distance) => p => shape(p) - distance;

    /// <summary>Returns a tapered shape, whose width and depth are scaled by a factor that changes linearly between two heights.</summary>
    /// <param name="bottom">Height at which <paramref name="bottomScale"/> applies.</param>
    /// <param name="top">Height at which <paramref name="topScale"/> applies.</param>
    public static Shape Tapered(this Shape shape, float bottom, float bottomScale, float top, float topScale) => p =>
    {
        float scale = float.Lerp(bottomScale, topScale, Math.Clamp((p.Y - bottom) / (top - bottom), 0, 1));
        return shape(new Vector3(p.X / scale, p.Y, p.Z / scale)) * MathF.Min(scale, 1);
    };

    public static Shape UnionWith(this Shape shape, float blendDistance, params Shape[] others) =>
        Sdf.SmoothUnion(blendDistance, [shape, .. others]);

    public static Shape SubtractedBy(this Shape shape, float blendDistance, Shape other) =>
        p => -Sdf.SmoothMin(-shape(p), other(p), blendDistance);

    public static Shape IntersectedWith(this Shape shape, float blendDistance, Shape other) =>
        p => -Sdf.SmoothMin(-shape(p), -other(p), blendDistance);
}
