namespace Mobbi.AmusementPark;

/// <summary>Point on the path of a child down a slide, with the movement that leads to it.</summary>
sealed class BYOSlideAnimationPoint : Component
{
    /// <summary>Progress of the movement over time. For a jump, its height over time in units.</summary>
    public KeyCurve movementCurve = KeyCurve.Linear((0, 0), (1, 1));

    /// <summary>Duration of the movement in seconds.</summary>
    public float animationTime = 1;

    /// <summary>Whether the child jumps to this point instead of sliding.</summary>
    public bool isJumpingPoint;
}
