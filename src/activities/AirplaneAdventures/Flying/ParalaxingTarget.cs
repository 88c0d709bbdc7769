namespace Mobbi.AirplaneAdventures;

/// <summary>Speed and direction of the plane, which determine how the parallax layers scroll.</summary>
public sealed class ParalaxingTarget : Component, FH_SceneController.ITransitionHandler
{
    bool isScrolling;

    public float MovementSpeed { get; private set; }

    /// <summary>Horizontal flight direction: 1 to the right, -1 to the left.</summary>
    public float Direction { get; private set; } = 1;

    /// <summary>
    /// Horizontal velocity of the plane, in units per second. Positive to the right, and 0 while the player is in another scene.
    /// </summary>
    public float Velocity => isScrolling ? MovementSpeed * Direction : 0;

    public void SetMovementSpeed(float value) => MovementSpeed = value;

    public void SetDirection(float value) => Direction = value;

    public void OnTransitionAway() => isScrolling = false;

    public void OnTransitionIn() => isScrolling = true;

    public void OnTransitionInComplete() => isScrolling = true;
}
