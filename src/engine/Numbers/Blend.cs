namespace Toybox;

/// <summary>
/// Interpolates between two values. <c>Between</c> limits the share to the range from 0 to 1. <c>Beyond</c> also extrapolates, like the
/// Lerp and Slerp of the platform.
/// </summary>
public static class Blend
{
    public static float Lerp(float from, float to, float share) => LerpUnclamped(from, to, Within(share));

    public static float LerpUnclamped(float from, float to, float share) => from + (to - from) * share;

    public static Vector2 Lerp(Vector2 from, Vector2 to, float share) => LerpUnclamped(from, to, Within(share));

    public static Vector2 LerpUnclamped(Vector2 from, Vector2 to, float share) => from + (to - from) * share;

    public static Vector3 Lerp(Vector3 from, Vector3 to, float share) => LerpUnclamped(from, to, Within(share));

    public static Vector3 LerpUnclamped(Vector3 from, Vector3 to, float share) => from + (to - from) * share;

    /// <summary>Interpolates along the shortest rotation, at constant speed.</summary>
    public static Quaternion Lerp(Quaternion from, Quaternion to, float share) => LerpUnclamped(from, to, Within(share));

    public static Quaternion LerpUnclamped(Quaternion from, Quaternion to, float share) =>
        Quaternion.Normalize(Quaternion.Slerp(from, to, share));

    /// <summary>Interpolates between two colours. Always clamped, since there is no colour beyond black and white.</summary>
    public static Colour Lerp(Colour from, Colour to, float share) => from.Mix(to, Within(share));

    /// <summary>Interpolates between two angles in degrees, the shorter way round.</summary>
    public static float LerpAngle(float from, float to, float share) => from + Angle.Difference(from, to) * Within(share);

    /// <summary>Interpolates between two vectors along an arc around the origin. The length changes linearly.</summary>
    public static Vector3 Slerp(Vector3 from, Vector3 to, float share) => SlerpUnclamped(from, to, Within(share));

    public static Vector3 SlerpUnclamped(Vector3 from, Vector3 to, float share)
    {
        Vector3 start = from.Normalized(), end = to.Normalized();
        if (start == Vector3.Zero || end == Vector3.Zero) return LerpUnclamped(from, to, share);
        var axis = Vector3.Cross(start, end);
        // Opposite directions have no common plane, so any perpendicular axis will do.
        if (axis.Length() < Numbers.Epsilon) axis = Vector3.Cross(start, MathF.Abs(start.Y) < .9f ? Vector3.UnitY : Vector3.UnitX);
        float turn = MathF.Acos(Math.Clamp(Vector3.Dot(start, end), -1, 1));
        return Vector3.Transform(start, Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), turn * share))
            * LerpUnclamped(from.Length(), to.Length(), share);
    }

    static float Within(float share) => Math.Clamp(share, 0, 1);
}
