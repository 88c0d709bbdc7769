namespace Toybox;

/// <summary>Helper methods for angles, directions and rotations. All angles are in degrees.</summary>
public static class Angle
{
    /// <summary>Returns the unit vector at an angle, in degrees: 0 points right, 90 up.</summary>
    public static Vector2 Direction(float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new(cos, sin);
    }

    /// <summary>Returns evenly spaced unit vectors around a full circle.</summary>
    /// <param name="startAngle">Angle of the first vector, in degrees. 0 is right.</param>
    public static IEnumerable<Vector2> Directions(int count, float startAngle = 0) =>
        Enumerable.Range(0, count).Select(i => Direction(startAngle + i * 360f / count));

    /// <summary>Returns evenly spaced unit vectors from one angle to another, including both ends. Angles are in degrees.</summary>
    public static IEnumerable<Vector2> DirectionsBetween(float from, float to, int steps) =>
        Enumerable.Range(0, steps + 1).Select(i => Direction(from + (to - from) * i / steps));

    /// <summary>Returns the outline of a ring sector, along its outer arc and back along its inner arc. Angles are in degrees.</summary>
    /// <param name="inner">Inner radius.</param>
    /// <param name="outer">Outer radius.</param>
    /// <param name="steps">Number of segments per arc.</param>
    public static Vector2[] RingSector(float inner, float outer, float from, float to, int steps) =>
    [
        .. DirectionsBetween(from, to, steps).Select(direction => direction * outer),
        .. DirectionsBetween(to, from, steps).Select(direction => direction * inner),
    ];

    /// <summary>
    /// Creates a rotation from Euler angles in degrees, which are applied in the order z, x, y. A positive x nods forward, a positive y
    /// turns right, and a positive z tilts left.
    /// </summary>
    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(y), float.DegreesToRadians(x), float.DegreesToRadians(z));

    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.X, degrees.Y, degrees.Z);

    /// <summary>
    /// Converts a rotation to Euler angles from 0 to 360 degrees, in the convention of <see cref="Euler(Vector3)"/>. The x angle never goes
    /// beyond straight up or down.
    /// </summary>
    public static Vector3 ToEuler(this Quaternion rotation)
    {
        const float GimbalLockSine = .99999f;
        float sin = Math.Clamp(2 * (rotation.W * rotation.X - rotation.Y * rotation.Z), -1, 1);
        float x = MathF.Asin(sin);
        float y;
        float z;
        if (MathF.Abs(sin) > GimbalLockSine)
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
        return new(ToPositiveDegrees(x), ToPositiveDegrees(y), ToPositiveDegrees(z));

        static float ToPositiveDegrees(float radians)
        {
            float degrees = float.RadiansToDegrees(radians);
            return degrees < 0 ? degrees + 360 : degrees;
        }
    }

    /// <summary>Returns the shortest signed difference between two angles, in degrees: greater than -180 and at most 180.</summary>
    public static float Difference(float from, float to) => 180 - (180 - to + from).Wrapped(360);

    /// <summary>Returns the angle between two directions, from 0 to 180 degrees, or 0 if one of the vectors is zero.</summary>
    public static float Between(Vector3 first, Vector3 second)
    {
        Vector3 a = first.Normalized();
        Vector3 b = second.Normalized();
        return float.RadiansToDegrees(MathF.Atan2(Vector3.Cross(a, b).Length(), Vector3.Dot(a, b)));
    }

    /// <summary>Returns the angle between two rotations, from 0 to 180 degrees.</summary>
    public static float Between(Quaternion first, Quaternion second)
    {
        var difference = Quaternion.Concatenate(Quaternion.Inverse(first), second);
        float sin = new Vector3(difference.X, difference.Y, difference.Z).Length();
        return float.RadiansToDegrees(2 * MathF.Atan2(sin, MathF.Abs(difference.W)));
    }

    /// <summary>
    /// Returns the rotation that turns the z axis towards a direction, and the y axis as close to <paramref name="up"/> as possible.
    /// Returns the identity if the direction is zero.
    /// </summary>
    public static Quaternion LookRotation(Vector3 direction, Vector3? up = null)
    {
        const float MinSquaredLength = 1e-10f;
        if (direction.LengthSquared() < MinSquaredLength) return Quaternion.Identity;
        var forward = Vector3.Normalize(direction);
        var right = Vector3.Cross(up ?? Vector3.UnitY, forward);
        bool isParallelToUp = right.LengthSquared() < MinSquaredLength;
        if (isParallelToUp)
        {
            var otherUp = MathF.Abs(forward.Y) > .9f ? -Vector3.UnitZ * forward.Y : Vector3.UnitY;
            right = Vector3.Cross(otherUp, forward);
        }
        right = Vector3.Normalize(right);
        var above = Vector3.Cross(forward, right);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(new(
            right.X, right.Y, right.Z, 0,
            above.X, above.Y, above.Z, 0,
            forward.X, forward.Y, forward.Z, 0,
            0, 0, 0, 1)));
    }
}
