namespace Toybox;

/// <summary>
/// Interpolation methods for numbers, vectors, rotations and colours. <c>Lerp</c> clamps the progress to the range from 0 to 1.
/// <c>LerpUnclamped</c> also extrapolates.
/// </summary>
public static class Blend
{
    public static float Lerp(float from, float to, float progress) => LerpUnclamped(from, to, Clamp(progress));

    public static float LerpUnclamped(float from, float to, float progress) => from + (to - from) * progress;

    /// <summary>Returns the smoothstep of a progress from 0 to 1, which eases in and out.</summary>
    public static float SmoothStep(float progress) => progress * progress * (3 - 2 * progress);

    public static Vector2 Lerp(Vector2 from, Vector2 to, float progress) => LerpUnclamped(from, to, Clamp(progress));

    public static Vector2 LerpUnclamped(Vector2 from, Vector2 to, float progress) => from + (to - from) * progress;

    public static Vector3 Lerp(Vector3 from, Vector3 to, float progress) => LerpUnclamped(from, to, Clamp(progress));

    public static Vector3 LerpUnclamped(Vector3 from, Vector3 to, float progress) => from + (to - from) * progress;

    /// <summary>Interpolates between two rotations (slerp), the shorter way round and at constant speed.</summary>
    public static Quaternion Lerp(Quaternion from, Quaternion to, float progress) => LerpUnclamped(from, to, Clamp(progress));

    public static Quaternion LerpUnclamped(Quaternion from, Quaternion to, float progress) =>
        Quaternion.Normalize(Quaternion.Slerp(from, to, progress));

    /// <summary>Interpolates between two colours. The progress is always clamped to the range from 0 to 1.</summary>
    public static Colour Lerp(Colour from, Colour to, float progress) => from.Mix(to, Clamp(progress));

    /// <summary>Interpolates between two angles in degrees, the shorter way round.</summary>
    public static float LerpAngle(float from, float to, float progress) => from + Angle.Difference(from, to) * Clamp(progress);

    /// <summary>
    /// Spherically interpolates between two vectors: the direction rotates at constant speed, and the length changes linearly.
    /// </summary>
    public static Vector3 Slerp(Vector3 from, Vector3 to, float progress) => SlerpUnclamped(from, to, Clamp(progress));

    public static Vector3 SlerpUnclamped(Vector3 from, Vector3 to, float progress)
    {
        Vector3 start = from.Normalized();
        Vector3 end = to.Normalized();
        if (start == Vector3.Zero || end == Vector3.Zero) return LerpUnclamped(from, to, progress);
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(start, end), -1, 1));
        var rotation = Quaternion.CreateFromAxisAngle(GetRotationAxis(start, end), angle * progress);
        return Vector3.Transform(start, rotation) * LerpUnclamped(from.Length(), to.Length(), progress);
    }

    // Returns the axis for a rotation from one direction to another.
    static Vector3 GetRotationAxis(Vector3 start, Vector3 end)
    {
        const float MaxSlope = .9f;
        var axis = Vector3.Cross(start, end);
        // Opposite directions have no common plane, so any perpendicular axis will do.
        if (axis.Length() < Numbers.Epsilon) axis = Vector3.Cross(start, MathF.Abs(start.Y) < MaxSlope ? Vector3.UnitY : Vector3.UnitX);
        return Vector3.Normalize(axis);
    }

    static float Clamp(float progress) => Math.Clamp(progress, 0, 1);
}
