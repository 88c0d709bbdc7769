namespace Toybox;

/// <summary>Makes and joins shapes. Sizes are radii or half lengths, angles are degrees.</summary>
public static class Sdf
{
    static readonly Vector3[] tetrahedron = [new(1, -1, -1), new(-1, -1, 1), new(-1, 1, -1), new(1, 1, 1)];

    public static Shape Sphere(float radius) => p => p.Length() - radius;

    /// <summary>Many balls of one size that melt into each other: curls, wool, berries.</summary>
    public static Shape SphereCluster(float radius, float soft, params Vector3[] middles) => p =>
    {
        float sum = float.MaxValue;
        foreach (var centre in middles)
        {
            // Far ones are left out before their root is drawn.
            float square = Vector3.DistanceSquared(p, centre);
            float reach = sum + soft + radius;
            if (reach > 0 && square < reach * reach) sum = SmoothMin(sum, MathF.Sqrt(square) - radius, soft);
        }
        return sum;
    };

    public static Shape Ellipsoid(float x, float y, float z)
    {
        var r = new Vector3(x, y, z);
        float core = MathF.Min(x, MathF.Min(y, z));
        return p =>
        {
            float near = (p / r).Length();
            float slope = (p / (r * r)).Length();
            return slope < 1e-5f ? -core : near * (near - 1) / slope;
        };
    }

    /// <summary>A box whose edges are rounded away; a round of the smallest half length gives a pebble.</summary>
    public static Shape Box(float x, float y, float z, float round)
    {
        var core = new Vector3(x - round, y - round, z - round);
        return p =>
        {
            var q = Vector3.Abs(p) - core;
            return Vector3.Max(q, Vector3.Zero).Length() + MathF.Min(MathF.Max(q.X, MathF.Max(q.Y, q.Z)), 0) - round;
        };
    }

    /// <summary>A rod with round ends that may be thicker at one of them.</summary>
    public static Shape Capsule(Vector3 from, Vector3 to, float thickness, float thickTo)
    {
        var along = to - from;
        float length2 = along.LengthSquared();
        return p =>
        {
            float h = Math.Clamp(Vector3.Dot(p - from, along) / length2, 0, 1);
            return (p - from - along * h).Length() - float.Lerp(thickness, thickTo, h);
        };
    }

    /// <summary>A rod through several points.</summary>
    public static Shape CapsuleChain(float thickness, float thickTo, params Vector3[] through)
    {
        int last = through.Length - 1;
        float Thick(int i) => float.Lerp(thickness, thickTo, i / (float)last);
        return Join(.04f, [.. Enumerable.Range(0, last).Select(i => Capsule(through[i], through[i + 1], Thick(i), Thick(i + 1)))]);
    }

    /// <summary>A coin standing on its flat side.</summary>
    public static Shape Cylinder(float radius, float halfHeight, float round) => p =>
    {
        var q = new Vector2(new Vector2(p.X, p.Z).Length() - radius + round, MathF.Abs(p.Y) - halfHeight + round);
        return Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0) - round;
    };

    /// <summary>A ring lying flat.</summary>
    public static Shape Torus(float radius, float thickness) => p =>
        new Vector2(new Vector2(p.X, p.Z).Length() - radius, p.Y).Length() - thickness;

    /// <summary>Everything on one side of a plane; the normal points out.</summary>
    public static Shape HalfSpace(Vector3 normal, float height)
    {
        normal = Vector3.Normalize(normal);
        return p => Vector3.Dot(p, normal) - height;
    }

    public static Shape At(this Shape shape, float x, float y, float z) => shape.At(new Vector3(x, y, z));
    public static Shape At(this Shape shape, Vector3 position) => p => shape(p - position);

    public static Shape Rotated(this Shape shape, float x = 0, float y = 0, float z = 0)
    {
        var back = Quaternion.Inverse(Angle.Euler(x, y, z));
        return p => shape(Vector3.Transform(p, back));
    }

    public static Shape Scaled(this Shape shape, float size) => p => shape(p / size) * size;

    public static Shape Scaled(this Shape shape, float x, float y, float z)
    {
        var scale = new Vector3(x, y, z);
        float min = MathF.Min(x, MathF.Min(y, z));
        return p => shape(p / scale) * min;
    }

    /// <summary>The same on the left and on the right: give the right half.</summary>
    public static Shape Mirrored(this Shape shape) => p => shape(new Vector3(MathF.Abs(p.X), p.Y, p.Z));

    public static Shape Inflated(this Shape shape, float by) => p => shape(p) - by;

    /// <summary>Narrower (or wider) from bottom to top.</summary>
    public static Shape Tapered(this Shape shape, float bottom, float scaleBottom, float top, float scaleTop) => p =>
    {
        float s = float.Lerp(scaleBottom, scaleTop, Math.Clamp((p.Y - bottom) / (top - bottom), 0, 1));
        return shape(new Vector3(p.X / s, p.Y, p.Z / s)) * MathF.Min(s, 1);
    };

    /// <summary>Melts shapes into one; the softness is the size of the fillet between them.</summary>
    public static Shape Join(float soft, params Shape[] shapes) => p =>
    {
        float d = shapes[0](p);
        for (int i = 1; i < shapes.Length; i++) d = SmoothMin(d, shapes[i](p), soft);
        return d;
    };

    public static Shape With(this Shape shape, float soft, params Shape[] others) => Join(soft, [shape, .. others]);
    public static Shape Subtract(this Shape shape, float soft, Shape other) => p => -SmoothMin(-shape(p), other(p), soft);
    public static Shape Intersect(this Shape shape, float soft, Shape other) => p => -SmoothMin(-shape(p), -other(p), soft);

    static float SmoothMin(float a, float b, float soft)
    {
        if (soft <= 0) return MathF.Min(a, b);
        float h = MathF.Max(soft - MathF.Abs(a - b), 0) / soft;
        return MathF.Min(a, b) - h * h * soft * .25f;
    }

    /// <summary>Points spread evenly over a ball of radius 1, from the top down to a height.</summary>
    public static IEnumerable<Vector3> PointsOnSphere(int count, float min = -1)
    {
        for (int i = 0; i < count; i++)
        {
            float y = 1 - (i + .5f) * (1 - min) / count;
            float around = MathF.Sqrt(1 - y * y);
            var (sin, cos) = MathF.SinCos(i * 2.3999632f);
            yield return new(around * cos, y, around * sin);
        }
    }

    /// <summary>Which way is out, at a point near the skin.</summary>
    public static Vector3 NormalAt(this Shape shape, Vector3 p) => shape.NormalAt(p, out _);

    /// <param name="distance">From the skin, for no further cost.</param>
    public static Vector3 NormalAt(this Shape shape, Vector3 p, out float distance)
    {
        const float Step = .004f;
        var sum = Vector3.Zero;
        distance = 0;
        foreach (var corner in tetrahedron)
        {
            float d = shape(p + corner * Step);
            sum = sum + corner * d;
            distance = distance + d / 4;
        }
        float length = sum.Length();
        return length < 1e-9f ? Vector3.UnitY : sum / length;
    }

    /// <summary>The point of the skin that is seen when one looks at the shape from outside, toward a point within.</summary>
    public static Vector3 SurfacePoint(this Shape shape, Vector3 toward, Vector3 direction)
    {
        direction = Vector3.Normalize(direction);
        var p = toward + direction * 6;
        for (int i = 0; i < 80; i++)
        {
            float d = shape(p);
            if (d < .001f) break;
            p -= direction * d * .8f;
        }
        return p;
    }
}
