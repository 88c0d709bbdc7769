namespace Mobbi.AmusementPark;

/// <summary>Waypoint on a child's path down a slide, with the settings for the movement towards it.</summary>
sealed class BYOSlideAnimationPoint : Component
{
    /// <summary>Progress of the movement to this point, over normalised time. For a jump, the height of the child, in units.</summary>
    public KeyframeCurve movementCurve = KeyframeCurve.Linear((0, 0), (1, 1));

    /// <summary>Duration of the child's movement to this point, in seconds.</summary>
    public float animationTime = 1;

    /// <summary>Whether the child jumps to this point instead of sliding.</summary>
    public bool isJumpingPoint;
}
