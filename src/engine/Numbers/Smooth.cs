namespace Toybox;

/// <summary>
/// Smoothly moves a value toward a target, without overshooting. The value arrives after approximately the given time, or immediately if
/// the time is 0. The caller stores the speed between frames.
/// </summary>
public static class Smooth
{
    // Shorter times are treated as 0, since the spring would become too stiff.
    const float MinSeconds = 1e-4f;

    /// <summary>Returns the next value of a smooth movement toward a target.</summary>
    /// <param name="speed">Current speed, which is updated. Initially 0.</param>
    /// <param name="seconds">Approximate time to reach the target, in seconds.</param>
    /// <param name="delta">Elapsed time in seconds, or null for <see cref="Time.Delta"/>.</param>
    public static float Damp(float from, float to, ref float speed, float seconds, float? delta = null)
    {
        // Exact solution of a critically damped spring.
        float step = delta ?? Time.Delta;
        if (seconds < MinSeconds) return Arrive(to, out speed);
        float stiffness = 2 / seconds;
        float decay = MathF.Exp(-stiffness * step);
        float offset = from - to;
        float drift = (speed + stiffness * offset) * step;
        speed = (speed - stiffness * drift) * decay;
        float newOffset = (offset + drift) * decay;
        bool overshoots = newOffset * offset < 0;
        return overshoots ? Arrive(to, out speed) : to + newOffset;
    }

    /// <summary>Returns the next value of a smooth movement toward a target, with limited speed.</summary>
    /// <param name="fastest">Maximum speed, in units per second.</param>
    public static float DampWithMaxSpeed(float fastest, float from, float to, ref float speed, float seconds) =>
        Damp(from, from + Math.Clamp(to - from, -fastest * seconds, fastest * seconds), ref speed, seconds);

    /// <summary>Returns the next angle of a smooth rotation toward a target, the shorter way round. Angles are in degrees.</summary>
    public static float DampAngle(float from, float to, ref float speed, float seconds, float? delta = null) =>
        Damp(from, from + Angle.Difference(from, to), ref speed, seconds, delta);

    /// <inheritdoc cref="Damp(float, float, ref float, float, float?)"/>
    public static Vector3 Damp(Vector3 from, Vector3 to, ref Vector3 speed, float seconds, float? delta = null)
    {
        float step = delta ?? Time.Delta;
        if (seconds < MinSeconds) return Arrive(to, out speed);
        float stiffness = 2 / seconds;
        float decay = MathF.Exp(-stiffness * step);
        Vector3 offset = from - to;
        Vector3 drift = (speed + stiffness * offset) * step;
        speed = (speed - stiffness * drift) * decay;
        var newOffset = (offset + drift) * decay;
        bool overshoots = Vector3.Dot(newOffset, offset) < 0;
        return overshoots ? Arrive(to, out speed) : to + newOffset;
    }

    static T Arrive<T>(T to, out T speed) where T : struct
    {
        speed = default;
        return to;
    }
}
