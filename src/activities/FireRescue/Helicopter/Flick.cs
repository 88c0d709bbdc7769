namespace Mobbi.FireRescue;

/// <summary>How fast a dragging finger was when it was lifted: by then it does not move any more.</summary>
struct Flick
{
    // Seconds after which a finger has come to rest.
    const float Rest = .1f;

    float pixels;
    double movedAt;

    /// <summary>Pixels a frame to the right.</summary>
    public readonly float Speed => Time.Now - movedAt < Rest ? pixels : 0;

    /// <returns>What it has moved to the right since the last frame, in pixels.</returns>
    public float Follow(PointerEvent pointer)
    {
        movedAt = Time.Now;
        return pixels = pointer.Delta.X;
    }
}
