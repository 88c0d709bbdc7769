namespace Mobbi.Tottle.States;

/// <summary>State of a flying figure that turns towards an object and then glides back to where the player dropped the figure.</summary>
public class FlyingTurnToObjectState : TurnToObjectState
{
    const float DriftTime = .3f;
    const float FlightAngleTolerance = 10;

    readonly Vector3 targetPosition;
    Vector3 positionVelocity;

    /// <summary>Creates a state in which a flying figure turns towards an object and glides to a position.</summary>
    /// <param name="positionVelocity">Initial velocity, in units per second.</param>
    /// <param name="doAlways">Not used.</param>
    public FlyingTurnToObjectState(Transform targetObject, Vector3 targetPosition, Vector3 positionVelocity, Action? doOnComplete = null,
        Action? doAlways = null) : base(targetObject, doOnComplete)
    {
        this.targetPosition = targetPosition;
        this.positionVelocity = positionVelocity;
    }

    protected override void HandleEnter()
    {
        tottle.CanLookAround = false;
        duration = GetDuration(AnimationId.HopState);
        if (!tottle.IsInAir && AngleToTarget < FlightAngleTolerance)
        {
            Complete();
            return;
        }
        animator.IsIdle = tottle.IsInAir;
        if (!animator.IsInAir) animator.Hop();
        SetStartAndTargetRotation();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        base.HandleUpdate(deltaTime);
        tottle.Transform.Position = Smooth.Damp(tottle.Transform.Position, targetPosition, ref positionVelocity, DriftTime);
    }
}
