namespace Toybox;

/// <summary>
/// Signed distance functions (SDFs) for basic shapes. Sizes are radii or half lengths. Use <see cref="ShapeOperations"/> to move and
/// combine the shapes.
/// </summary>
public static class Sdf
{
    public static Shape Sphere(float radius) => p => p.Length() - radius;

    /// <summary>Returns the smooth union of several spheres of equal radius, for example for curls, wool or berries.</summary>
    /// <param name="blendDistance">Distance over which two spheres blend.</param>
    public static Shape SphereCluster(float radius, float blendDistance, params Vector3[] centres) => p =>
    {
        float distance = float.MaxValue;
        foreach (var centre in centres)
        {
            // Avoids the square root for spheres that are too far away to have an effect.
            float squaredDistance = Vector3.DistanceSquared(p, centre);
            float reach = distance + blendDistance + radius;
            if (reach > 0 && squaredDistance < reach * reach)
                distance = SmoothMin(distance, MathF.Sqrt(squaredDistance) - radius, blendDistance);
        }
        return distance;
    };

    public static Shape Ellipsoid(float x, float y, float z)
    {
        var radii = new Vector3(x, y, z);
        float smallestRadius = MathF.Min(x, MathF.Min(y, z));
        return p =>
        {
            // This is an approximation, since the exact distance to an ellipsoid requires an iteration.
            float scaledLength = (p / radii).Length();
            float gradient = (p / (radii * radii)).Length();
            return gradient < 1e-5f ? -smallestRadius : scaledLength * (scaledLength - 1) / gradient;
        };
    }

    /// <summary>Returns a box with rounded edges.</summary>
    /// <param name="cornerRadius">Radius of the edges.</param>
    public static Shape Box(float x, float y, float z, float cornerRadius)
    {
        var core = new Vector3(x - cornerRadius, y - cornerRadius, z - cornerRadius);
        return p =>
        {
            var q = Vector3.Abs(p) - core;
            return Vector3.Max(q, Vector3.Zero).Length() + MathF.Min(MathF.Max(q.X, MathF.Max(q.Y, q.Z)), 0) - cornerRadius;
        };
    }

    /// <summary>Returns a capsule with a separate radius at each end.</summary>
    /// <param name="radius">Radius at the first end.</param>
    /// <param name="endRadius">Radius at the second end.</param>
    public static Shape Capsule(Vector3 from, Vector3 to, float radius, float endRadius)
    {
        var axis = to - from;
        float squaredLength = axis.LengthSquared();
        return p =>
        {
            float t = Math.Clamp(Vector3.Dot(p - from, axis) / squaredLength, 0, 1);
            return (p - from - axis * t).Length() - float.Lerp(radius, endRadius, t);
        };
    }

    /// <summary>Returns a chain of capsules through several points, whose radius changes evenly from the first to the last.</summary>
    /// <param name="radius">Radius at the first point.</param>
    /// <param name="endRadius">Radius at the last point.</param>
    public static Shape CapsuleChain(float radius, float endRadius, params Vector3[] points)
    {
        int last = points.Length - 1;
        float RadiusAt(int i) => float.Lerp(radius, endRadius, i / (float)last);
        Shape Segment(int i) => Capsule(points[i], points[i + 1], RadiusAt(i), RadiusAt(i + 1));
        return SmoothUnion(.04f, [.. Enumerable.Range(0, last).Select(Segment)]);
    }

    /// <summary>Returns an upright cylinder with rounded edges.</summary>
    /// <param name="cornerRadius">Radius of the edges.</param>
    public static Shape Cylinder(float radius, float halfHeight, float cornerRadius) => p =>
    {
        var q = new Vector2(new Vector2(p.X, p.Z).Length() - radius + cornerRadius, MathF.Abs(p.Y) - halfHeight + cornerRadius);
        return Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0) - cornerRadius;
    };

    /// <summary>Returns a horizontal torus (ring).</summary>
    /// <param name="tubeRadius">Radius of the ring's cross-section.</param>
    public static Shape Torus(float radius, float tubeRadius) => p =>
        new Vector2(new Vector2(p.X, p.Z).Length() - radius, p.Y).Length() - tubeRadius;

    /// <summary>Returns the half-space above a height. Intersect a shape with it to cut off everything below.</summary>
    public static Shape Above(float height) => p => height - p.Y;

    /// <summary>Returns the half-space below a height. Intersect a shape with it to cut off everything above.</summary>
    public static Shape Below(float height) => p => p.Y - height;

    /// <summary>
    /// Returns the half-space on one side of a plane. For horizontal planes, use <see cref="Above"/> or <see cref="Below"/>.
    /// </summary>
    /// <param name="normal">Normal of the plane. It points out of the solid side.</param>
    /// <param name="height">Distance from the origin to the plane, along the normal.</param>
    public static Shape HalfSpace(Vector3 normal, float height)
    {
        normal = Vector3.Normalize(normal);
        return p => Vector3.Dot(p, normal) - height;
    }

    /// <summary>Returns the smooth union of several shapes.</summary>
    /// <param name="blendDistance">Distance over which the shapes blend into each other. 0 leaves sharp edges.</param>
    public static Shape SmoothUnion(float blendDistance, params Shape[] shapes) => p =>
    {
        float distance = shapes[0](p);
        for (int i = 1; i < shapes.Length; i++) distance = SmoothMin(distance, shapes[i](p), blendDistance);
        return distance;
    };

    /// <summary>Returns evenly distributed points on a unit sphere, from the top down to the height <paramref name="minHeight"/>.</summary>
    public static IEnumerable<Vector3> PointsOnSphere(int count, float minHeight = -1)
    {
        const float GoldenAngle = 2.3999632f;
        for (int i = 0; i < count; i++)
        {
            float y = 1 - (i + .5f) * (1 - minHeight) / count;
            float radius = MathF.Sqrt(1 - y * y);
            var (sin, cos) = MathF.SinCos(i * GoldenAngle);
            yield return new(radius * cos, y, radius * sin);
        }
    }

    /// <summary>
    /// Returns the smooth minimum of two values, which are blended if they differ by less than <paramref name="blendDistance"/>.
    /// </summary>
    internal static float SmoothMin(float a, float b, float blendDistance)
    {
        if (blendDistance <= 0) return MathF.Min(a, b);
        float overlap = MathF.Max(blendDistance - MathF.Abs(a - b), 0) / blendDistance;
        return MathF.Min(a, b) - overlap * overlap * blendDistance * .25f;
    }
}
