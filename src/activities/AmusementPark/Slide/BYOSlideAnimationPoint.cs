namespace Mobbi.AmusementPark;

/// <summary>Point on the path of a child down a slide, with the settings of the movement to this point.</summary>
sealed class BYOSlideAnimationPoint : Component
{
    /// <summary>Progress of the movement over the relative time from 0 to 1. For a jump, the height of the child, in units.</summary>
    public KeyframeCurve movementCurve = KeyframeCurve.Linear((0, 0), (1, 1));

    /// <summary>Duration of the movement in seconds.</summary>
    public float animationTime = 1;

    /// <summary>Whether the child jumps to this point instead of sliding.</summary>
    public bool isJumpingPoint;
}
