namespace Toybox;

/// <summary>
/// Critically damped spring smoothing: moves a value gradually towards a target without overshooting. The caller stores the velocity
/// between frames.
/// </summary>
public static class Smooth
{
    // Shorter times are treated as 0, since the spring would become too stiff.
    const float MinSeconds = 1e-4f;

    /// <summary>Smoothly moves a value towards a target and returns the new value. Call this once per frame.</summary>
    /// <param name="velocity">Current velocity, updated by each call. Initially 0.</param>
    /// <param name="smoothTime">Approximate time to reach the target, in seconds. If 0, the value jumps to the target.</param>
    /// <param name="deltaTime">Elapsed time in seconds, or null for <see cref="Time.Delta"/>.</param>
    public static float Damp(float from, float to, ref float velocity, float smoothTime, float? deltaTime = null)
    {
        if (smoothTime < MinSeconds) return Arrive(to, out velocity);
        float seconds = deltaTime ?? Time.Delta;
        var (stiffness, decay) = GetSpring(smoothTime, seconds);
        float offset = from - to;
        float change = (velocity + stiffness * offset) * seconds;
        velocity = (velocity - stiffness * change) * decay;
        float newOffset = (offset + change) * decay;
        bool overshoots = newOffset * offset < 0;
        return overshoots ? Arrive(to, out velocity) : to + newOffset;
    }

    /// <summary>Smoothly moves a value towards a target at a limited speed, and returns the new value.</summary>
    /// <param name="maxSpeed">Maximum speed, in units per second.</param>
    public static float DampWithMaxSpeed(float maxSpeed, float from, float to, ref float velocity, float smoothTime) =>
        Damp(from, from + Math.Clamp(to - from, -maxSpeed * smoothTime, maxSpeed * smoothTime), ref velocity, smoothTime);

    /// <summary>
    /// Smoothly rotates an angle towards a target, the shorter way round, and returns the new angle. Angles are in degrees.
    /// </summary>
    public static float DampAngle(float from, float to, ref float velocity, float smoothTime, float? deltaTime = null) =>
        Damp(from, from + Angle.Difference(from, to), ref velocity, smoothTime, deltaTime);

    /// <inheritdoc cref="Damp(float, float, ref float, float, float?)"/>
    public static Vector3 Damp(Vector3 from, Vector3 to, ref Vector3 velocity, float smoothTime, float? deltaTime = null)
    {
        if (smoothTime < MinSeconds) return Arrive(to, out velocity);
        float seconds = deltaTime ?? Time.Delta;
        var (stiffness, decay) = GetSpring(smoothTime, seconds);
        Vector3 offset = from - to;
        Vector3 change = (velocity + stiffness * offset) * seconds;
        velocity = (velocity - stiffness * change) * decay;
        Vector3 newOffset = (offset + change) * decay;
        bool overshoots = Vector3.Dot(newOffset, offset) < 0;
        return overshoots ? Arrive(to, out velocity) : to + newOffset;
    }

    // Returns the coefficients of the exact solution for a critically damped spring.
    static (float Stiffness, float Decay) GetSpring(float smoothTime, float seconds)
    {
        float stiffness = 2 / smoothTime;
        return (stiffness, MathF.Exp(-stiffness * seconds));
    }

    static T Arrive<T>(T to, out T velocity) where T : struct
    {
        velocity = default;
        return to;
    }
}
