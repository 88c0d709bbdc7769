namespace Toybox;

/// <summary>
/// Follows a target softly: it gets there in about the given time and never swings past it. The caller keeps the speed from one frame to
/// the next. A time of 0 arrives at once.
/// </summary>
public static class Smooth
{
    // With less time than that it is there at once, and no number gets too large on the way.
    const float Soonest = 1e-4f;

    /// <param name="delta">The time that has passed; play time since the last frame if none is given.</param>
    public static float Damp(float from, float to, ref float speed, float seconds, float? delta = null)
    {
        float step = delta ?? Time.Delta;
        if (seconds < Soonest) return Arrive(to, out speed);
        float pull = 2 / seconds, rest = MathF.Exp(-pull * step), away = from - to, drift = (speed + pull * away) * step;
        speed = (speed - pull * drift) * rest;
        float left = (away + drift) * rest;
        return left * away < 0 ? Arrive(to, out speed) : to + left;
    }

    /// <param name="fastest">Units a second, however far it has to go.</param>
    public static float DampWithin(float fastest, float from, float to, ref float speed, float seconds) =>
        Damp(from, from + Math.Clamp(to - from, -fastest * seconds, fastest * seconds), ref speed, seconds);

    /// <summary>Degrees, the shortest way round.</summary>
    public static float DampAngle(float from, float to, ref float speed, float seconds, float? delta = null) =>
        Damp(from, from + Angle.Difference(from, to), ref speed, seconds, delta);

    /// <inheritdoc cref="Damp(float, float, ref float, float, float?)"/>
    public static Vector3 Damp(Vector3 from, Vector3 to, ref Vector3 speed, float seconds, float? delta = null)
    {
        float step = delta ?? Time.Delta;
        if (seconds < Soonest) return Arrive(to, out speed);
        float pull = 2 / seconds, rest = MathF.Exp(-pull * step);
        Vector3 away = from - to, drift = (speed + pull * away) * step;
        speed = (speed - pull * drift) * rest;
        var left = (away + drift) * rest;
        return Vector3.Dot(left, away) < 0 ? Arrive(to, out speed) : to + left;
    }

    static T Arrive<T>(T to, out T speed) where T : struct
    {
        speed = default;
        return to;
    }
}
