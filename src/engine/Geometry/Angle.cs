namespace Toybox;

/// <summary>Directions and turns, told in degrees.</summary>
public static class Angle
{
    /// <summary>One unit along an angle in the plane: 0 is right, 90 is up.</summary>
    public static Vector2 Direction(float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new(cos, sin);
    }

    /// <summary>That many directions, evenly spread around, the first to the right.</summary>
    public static IEnumerable<Vector2> Directions(int count, float from = 0) =>
        Enumerable.Range(0, count).Select(i => Direction(from + i * 360f / count));

    /// <summary>The ways from one angle to another in so many steps, with both ends.</summary>
    public static IEnumerable<Vector2> DirectionsBetween(float from, float to, int steps) =>
        Enumerable.Range(0, steps + 1).Select(i => Direction(from + (to - from) * i / steps));

    /// <summary>The rim of a part of a ring: there along the outer circle, back along the inner one.</summary>
    public static Vector2[] RingSector(float inner, float outer, float from, float to, int steps) =>
        [.. DirectionsBetween(from, to, steps).Select(direction => direction * outer),
        .. DirectionsBetween(to, from, steps).Select(direction => direction * inner)];

    /// <summary>Applied z, x, y. Positive x nods forward, positive y turns to the right, positive z tips to the left.</summary>
    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(y), float.DegreesToRadians(x), float.DegreesToRadians(z));

    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.X, degrees.Y, degrees.Z);

    /// <summary>
    /// The angles that <see cref="Euler(Vector3)"/> makes this turn from: within 0..360, x never beyond straight up or down.
    /// </summary>
    public static Vector3 ToEuler(this Quaternion rotation)
    {
        float sin = Math.Clamp(2 * (rotation.W * rotation.X - rotation.Y * rotation.Z), -1, 1);
        float x = MathF.Asin(sin);
        float y;
        float z;
        if (MathF.Abs(sin) > .99999f)
        {
            y = 2 * MathF.Atan2(rotation.Y, rotation.W);
            z = 0;
        }
        else
        {
            y = MathF.Atan2(2 * (rotation.W * rotation.Y + rotation.X * rotation.Z),
                1 - 2 * (rotation.X * rotation.X + rotation.Y * rotation.Y));
            z = MathF.Atan2(2 * (rotation.W * rotation.Z + rotation.X * rotation.Y),
                1 - 2 * (rotation.X * rotation.X + rotation.Z * rotation.Z));
        }
        return new(Round(x), Round(y), Round(z));

        static float Round(float radians)
        {
            float degrees = float.RadiansToDegrees(radians);
            return degrees < 0 ? degrees + 360 : degrees;
        }
    }

    /// <summary>The shortest way from one angle to another: above -180, up to 180.</summary>
    public static float Difference(float from, float to) => 180 - (180 - to + from).Wrapped(360);

    /// <summary>How far two ways point apart, 0 to 180. A way of no length is no turn away.</summary>
    public static float Between(Vector3 one, Vector3 other)
    {
        Vector3 a = one.Normalized();
        Vector3 b = other.Normalized();
        return float.RadiansToDegrees(MathF.Atan2(Vector3.Cross(a, b).Length(), Vector3.Dot(a, b)));
    }

    /// <summary>How far one rotation has to turn to become the other, 0 to 180.</summary>
    public static float Between(Quaternion one, Quaternion other)
    {
        var way = Quaternion.Concatenate(Quaternion.Inverse(one), other);
        return float.RadiansToDegrees(2 * MathF.Atan2(new Vector3(way.X, way.Y, way.Z).Length(), MathF.Abs(way.W)));
    }

    /// <summary>Turns z toward a way and y as near to up as that allows. No way at all is no turn.</summary>
    public static Quaternion LookRotation(Vector3 direction, Vector3? up = null)
    {
        if (direction.LengthSquared() < 1e-10f) return Quaternion.Identity;
        var forward = Vector3.Normalize(direction);
        var right = Vector3.Cross(up ?? Vector3.UnitY, forward);
        if (right.LengthSquared() < 1e-10f)
            right = Vector3.Cross(MathF.Abs(forward.Y) > .9f ? -Vector3.UnitZ * forward.Y : Vector3.UnitY, forward);
        right = Vector3.Normalize(right);
        var above = Vector3.Cross(forward, right);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(new(right.X, right.Y, right.Z, 0, above.X, above.Y, above.Z, 0,
            forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1)));
    }
}
