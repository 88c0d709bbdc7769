namespace Mobbi.Tottle.States;

/// <summary>State in which a flying figure turns to face an object while gliding to a position, such as where it was dropped.</summary>
public class FlyingTurnToObjectState : TurnToObjectState
{
    // Smoothing time for the movement of the figure to its position, in seconds.
    const float GlideTime = .3f;

    // Minimum angle to the object at which a figure on the ground turns, in degrees.
    const float FlightAngleTolerance = 10;

    readonly Vector3 targetPosition;
    Vector3 positionVelocity;

    /// <summary>Creates a state in which a flying figure turns to face an object while gliding to a position.</summary>
    /// <param name="positionVelocity">Initial velocity, in world units per second.</param>
    /// <param name="doAlways">Not used.</param>
    public FlyingTurnToObjectState(Transform targetObject, Vector3 targetPosition, Vector3 positionVelocity, Action? doOnComplete = null,
        Action? doAlways = null) : base(targetObject, doOnComplete)
    {
        this.targetPosition = targetPosition;
        this.positionVelocity = positionVelocity;
    }

    // In the air, the figure always stays in this state, because it still has to glide to its position.
    protected override bool IsFacingTarget => !tottle.IsInAir && AngleToTarget < FlightAngleTolerance;

    // The figure only hops from the ground.
    protected override void Hop()
    {
        animator.IsIdle = tottle.IsInAir;
        if (!animator.IsInAir) animator.Hop();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        base.HandleUpdate(deltaTime);
        tottle.Transform.Position = Smooth.Damp(tottle.Transform.Position, targetPosition, ref positionVelocity, GlideTime);
    }
}
