namespace Mobbi.FireRescue;

/// <summary>Measurement of the speed of a drag, up to the moment when the finger is lifted.</summary>
struct Flick
{
    // Time without movement after which the finger counts as resting, in seconds.
    const float RestSeconds = .1f;

    float lastMovement;
    double lastMoveTime;

    /// <summary>Horizontal speed of the last movement, in pixels per frame. 0 if the finger rests.</summary>
    public readonly float Speed => Time.Now - lastMoveTime < RestSeconds ? lastMovement : 0;

    /// <summary>Records the pointer's movement. Called in each frame in which the pointer is dragged.</summary>
    /// <returns>Horizontal movement in pixels. Positive values are to the right.</returns>
    public float Follow(PointerEvent pointer)
    {
        lastMoveTime = Time.Now;
        lastMovement = pointer.Delta.X;
        return lastMovement;
    }
}
