namespace Toybox;

/// <summary>Small questions to numbers and vectors.</summary>
public static class Numbers
{
    /// <summary>Differences up to here count as none.</summary>
    public const float Epsilon = 1e-5f;

    public static bool IsNear(this float value, float other) => MathF.Abs(value - other) <= Epsilon;

    public static bool IsNear(this Vector3 point, Vector3 other) => Vector3.DistanceSquared(point, other) <= Epsilon * Epsilon;

    /// <summary>The same way with length 1. What is too short to have a way gives zero.</summary>
    public static Vector3 Normalized(this Vector3 way) => way.Length() is var length && length > Epsilon ? way / length : Vector3.Zero;

    /// <inheritdoc cref="Normalized(Vector3)"/>
    public static Vector2 Normalized(this Vector2 way) => way.Length() is var length && length > Epsilon ? way / length : Vector2.Zero;

    /// <summary>The nearest whole number; halves go to the even one.</summary>
    public static int Rounded(this float value) => (int)MathF.Round(value, MidpointRounding.ToEven);

    /// <summary>Begins again at 0 whenever it reaches the length, also from below.</summary>
    public static float Wrapped(this float value, float length) => value - MathF.Floor(value / length) * length;

    /// <summary>Goes up to the length and back to 0, over and over.</summary>
    public static float PingPong(this float value, float length) =>
        length <= 0 ? 0 : length - MathF.Abs(value.Wrapped(2 * length) - length);

    /// <summary>Moves toward another value by no more than a step, and stops there.</summary>
    public static float MoveToward(this float from, float to, float step) =>
        MathF.Abs(to - from) <= step ? to : from + MathF.Sign(to - from) * step;

    /// <inheritdoc cref="MoveToward(float, float, float)"/>
    public static Vector3 MoveToward(this Vector3 from, Vector3 to, float step) =>
        Vector3.Distance(from, to) is var way && way <= step || way == 0 ? to : from + (to - from) * (step / way);

    /// <summary>Turns toward another rotation by no more than so many degrees.</summary>
    public static Quaternion MoveToward(this Quaternion from, Quaternion to, float degrees) =>
        Angle.Between(from, to) is var way && way <= degrees || way == 0 ? to : Blend.LerpUnclamped(from, to, degrees / way);
}
