namespace Mobbi.FireRescue;

/// <summary>Tracks the speed of a drag, to detect a flick when the pointer is released.</summary>
struct Flick
{
    // Time without movement after which the pointer counts as resting, in seconds.
    const float RestSeconds = .1f;

    float lastMovement;
    double lastMoveTime;

    /// <summary>Horizontal speed of the pointer's last movement, in pixels per frame. 0 if the pointer is not moving.</summary>
    public readonly float Speed => Time.Now - lastMoveTime < RestSeconds ? lastMovement : 0;

    /// <summary>Records the pointer's movement. Called in each frame of a drag.</summary>
    /// <returns>Horizontal movement in pixels. Positive values are to the right.</returns>
    public float Track(PointerEvent pointer)
    {
        lastMoveTime = Time.Now;
        lastMovement = pointer.Delta.X;
        return lastMovement;
    }
}
