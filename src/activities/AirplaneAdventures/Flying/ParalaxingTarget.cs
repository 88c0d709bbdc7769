namespace Mobbi.AirplaneAdventures;

/// <summary>The speed and direction of the plane, by which the world goes past it.</summary>
public sealed class ParalaxingTarget : Component, FH_SceneController.ITransitionHandler
{
    bool isScrolling;

    public float MovementSpeed { get; private set; }

    /// <summary>1 to the right, -1 to the left.</summary>
    public float Direction { get; private set; } = 1;

    /// <summary>Units a second to the right; the world stands still while the child is elsewhere.</summary>
    public float Velocity => isScrolling ? MovementSpeed * Direction : 0;

    public void SetMovementSpeed(float value) => MovementSpeed = value;

    public void SetDirection(float value) => Direction = value;

    public void OnTransitionAway() => isScrolling = false;

    public void OnTransitionIn() => isScrolling = true;

    public void OnTransitionInComplete() => isScrolling = true;
}
