namespace Mobbi.Tottle.States;

/// <summary>Turns to something, in the air too, and drifts to where it was let go meanwhile.</summary>
public class FlyingTurnToObjectState : TurnToObjectState
{
    const float DriftTime = .3f;
    const float FlightAngleTolerance = 10;

    readonly Vector3 targetPosition;
    Vector3 positionVelocity;

    /// <param name="positionVelocity">How it drifts already.</param>
    /// <param name="doAlways">Not used.</param>
    public FlyingTurnToObjectState(Transform targetObject, Vector3 targetPosition, Vector3 positionVelocity, Action? doOnComplete = null,
        Action? doAlways = null) : base(targetObject, doOnComplete)
    {
        this.targetPosition = targetPosition;
        this.positionVelocity = positionVelocity;
    }

    protected override void HandleEnter()
    {
        tottle.head.CanLookAround = false;
        duration = DurationOf(AnimationId.HopState);
        if (!tottle.IsInAir && AngleToTarget < FlightAngleTolerance)
        {
            Complete();
            return;
        }
        animator.IsIdle = tottle.IsInAir;
        if (!animator.IsInAir) animator.Hop();
        Aim();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        base.HandleUpdate(deltaTime);
        tottle.Transform.Position = Smooth.Damp(tottle.Transform.Position, targetPosition, ref positionVelocity, DriftTime);
    }
}
