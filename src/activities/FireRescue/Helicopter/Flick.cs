namespace Mobbi.FireRescue;

/// <summary>Tracks the speed of a drag, to detect a flick when the pointer is released.</summary>
struct Flick
{
    // Time without movement after which the pointer counts as resting, in seconds.
    const float RestSeconds = .1f;

    float lastMovement;
    double lastMoveTime;

    /// <summary>Horizontal speed of the pointer's latest movement, in pixels per frame. 0 once the pointer rests.</summary>
    public readonly float Speed => Time.Now - lastMoveTime < RestSeconds ? lastMovement : 0;

    /// <summary>Records the pointer's movement. Call in every frame of a drag.</summary>
    /// <returns>The horizontal movement in pixels, positive to the right.</returns>
    public float Track(PointerEvent pointer)
    {
        lastMoveTime = Time.Now;
        lastMovement = pointer.Delta.X;
        return lastMovement;
    }
}
