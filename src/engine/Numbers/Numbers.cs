namespace Toybox;

/// <summary>Extension methods for numbers and vectors.</summary>
public static class Numbers
{
    /// <summary>Tolerance for floating-point comparisons. Smaller differences count as rounding errors.</summary>
    public const float Epsilon = 1e-5f;

    public static bool NearlyEquals(this float value, float other) => MathF.Abs(value - other) <= Epsilon;

    public static bool NearlyEquals(this Vector3 point, Vector3 other) => Vector3.DistanceSquared(point, other) <= Epsilon * Epsilon;

    /// <summary>Returns the normalised vector, or zero if the vector is too short.</summary>
    public static Vector3 Normalized(this Vector3 direction)
    {
        float length = direction.Length();
        return length > Epsilon ? direction / length : Vector3.Zero;
    }

    /// <inheritdoc cref="Normalized(Vector3)"/>
    public static Vector2 Normalized(this Vector2 direction)
    {
        float length = direction.Length();
        return length > Epsilon ? direction / length : Vector2.Zero;
    }

    /// <summary>Returns the vector with all components below an absolute minimum set to 0, because they are rounding errors.</summary>
    public static Vector3 WithoutNoise(this Vector3 vector, float minimum)
    {
        return new(RemoveNoise(vector.X), RemoveNoise(vector.Y), RemoveNoise(vector.Z));

        float RemoveNoise(float component) => MathF.Abs(component) < minimum ? 0 : component;
    }

    /// <summary>Rounds to the nearest integer. Halves are rounded to the nearest even integer (banker's rounding).</summary>
    public static int Rounded(this float value) => (int)MathF.Round(value, MidpointRounding.ToEven);

    /// <summary>Wraps a value to the range from 0 to <paramref name="length"/>. Also works for negative values.</summary>
    public static float Wrapped(this float value, float length) => value - MathF.Floor(value / length) * length;

    /// <summary>
    /// Converts an increasing value to a triangle wave, which moves back and forth between 0 and <paramref name="length"/>.
    /// </summary>
    public static float PingPong(this float value, float length) =>
        length <= 0 ? 0 : length - MathF.Abs(value.Wrapped(2 * length) - length);

    /// <summary>Moves a value towards a target by at most <paramref name="maxDelta"/>, without overshooting.</summary>
    public static float MoveToward(this float from, float to, float maxDelta) =>
        MathF.Abs(to - from) <= maxDelta ? to : from + MathF.Sign(to - from) * maxDelta;

    /// <inheritdoc cref="MoveToward(float, float, float)"/>
    public static Vector3 MoveToward(this Vector3 from, Vector3 to, float maxDistance)
    {
        float distance = Vector3.Distance(from, to);
        return distance <= maxDistance || distance == 0 ? to : from + (to - from) * (maxDistance / distance);
    }

    /// <summary>Rotates towards a target by at most the given angle in degrees, without overshooting.</summary>
    public static Quaternion MoveToward(this Quaternion from, Quaternion to, float maxDegrees)
    {
        float angle = Angle.Between(from, to);
        return angle <= maxDegrees || angle == 0 ? to : Blend.LerpUnclamped(from, to, maxDegrees / angle);
    }
}
