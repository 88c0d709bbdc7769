namespace Mobbi.AmusementPark;

/// <summary>A point of the way down a slide.</summary>
sealed class BYOSlideAnimationPoint : Component
{
    /// <summary>How fast it is when; of a jump, how high.</summary>
    public KeyCurve movementCurve = KeyCurve.Linear((0, 0), (1, 1));

    public float animationTime = 1;

    public bool isJumpingPoint;
}
