namespace Toybox;

/// <summary>Scroll physics along one axis: inertia, and resistance and spring-back when overscrolled.</summary>
static class ScrollPhysics
{
    // Fraction of the velocity that remains after one second of inertia.
    const float SpeedRetention = .135f;

    // Resistance when the content is dragged beyond its edge.
    const float Resistance = .55f;

    // Speed below which the content stops, in units per second.
    const float MinSpeed = 1;

    // Distance from the edge at which the content jumps to it.
    const float SettledDistance = .05f;

    /// <summary>Applies inertia: returns the movement of released content in one time step, and slows it down by friction.</summary>
    public static float Coast(ref float speed, float seconds)
    {
        speed *= MathF.Pow(SpeedRetention, seconds);
        if (MathF.Abs(speed) < MinSpeed) speed = 0;
        return speed * seconds;
    }

    /// <summary>Returns the movement of overscrolled content in one time step, as it springs back to its edge.</summary>
    /// <param name="distance">Offset from the content to its edge.</param>
    /// <param name="springSeconds">Time to spring back, in seconds.</param>
    public static float SpringBack(float distance, ref float speed, float springSeconds, float seconds)
    {
        float movement = Smooth.Damp(0, distance, ref speed, springSeconds, seconds);
        bool isStillMoving = MathF.Abs(distance - movement) > SettledDistance || MathF.Abs(speed) > MinSpeed;
        if (isStillMoving) return movement;
        speed = 0;
        return distance;
    }

    /// <summary>Applies rubber-band resistance: returns how far overscrolled content actually moves beyond its edge.</summary>
    /// <param name="overscroll">How far the pointer has dragged the content beyond its edge.</param>
    /// <param name="viewSize">Size of the viewport along the axis.</param>
    public static float Dampen(float overscroll, float viewSize) =>
        (1 - 1 / (MathF.Abs(overscroll) * Resistance / MathF.Max(viewSize, 1) + 1)) * viewSize * MathF.Sign(overscroll);
}
