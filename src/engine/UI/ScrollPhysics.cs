namespace Toybox;

/// <summary>Physics of a scroll view's content along one axis: inertia, resistance beyond the end, and springing back.</summary>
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

    /// <summary>Returns the movement of released content in a time step, and reduces its speed by friction.</summary>
    public static float Coast(ref float speed, float seconds)
    {
        speed *= MathF.Pow(SpeedRetention, seconds);
        if (MathF.Abs(speed) < MinSpeed) speed = 0;
        return speed * seconds;
    }

    /// <summary>Returns the movement in a time step of content that has been released beyond its edge and springs back.</summary>
    /// <param name="distance">Offset from the content to its edge.</param>
    /// <param name="springSeconds">Time that the content takes to spring back.</param>
    public static float SpringBack(float distance, ref float speed, float springSeconds, float seconds)
    {
        float movement = Smooth.Damp(0, distance, ref speed, springSeconds, seconds);
        bool isStillMoving = MathF.Abs(distance - movement) > SettledDistance || MathF.Abs(speed) > MinSpeed;
        if (isStillMoving) return movement;
        speed = 0;
        return distance;
    }

    /// <summary>
    /// Returns how far the content actually moves beyond its edge. The resistance increases with the distance of the drag.
    /// </summary>
    /// <param name="overscroll">Distance by which the pointer has dragged the content beyond its edge.</param>
    /// <param name="viewSize">Size of the visible area along the axis.</param>
    public static float Dampen(float overscroll, float viewSize) =>
        (1 - 1 / (MathF.Abs(overscroll) * Resistance / MathF.Max(viewSize, 1) + 1)) * viewSize * MathF.Sign(overscroll);
}
