namespace Mobbi.AmusementPark;

/// <summary>Waypoint on a kid's path down a slide, with the animation settings for the movement towards it.</summary>
sealed class BYOSlideAnimationPoint : Component
{
    /// <summary>
    /// Progress of the movement to this waypoint, from 0 to 1, over normalised time (0 to 1). For a jump, height above the straight line to
    /// the waypoint, in units.
    /// </summary>
    public KeyframeCurve movementCurve = KeyframeCurve.Linear((0, 0), (1, 1));

    /// <summary>Duration of the kid's movement to this waypoint, in seconds.</summary>
    public float animationTime = 1;

    /// <summary>Whether the kid jumps to this waypoint instead of sliding.</summary>
    public bool isJumpingPoint;
}
