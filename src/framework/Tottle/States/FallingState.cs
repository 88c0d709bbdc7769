namespace Mobbi.Tottle.States;

/// <summary>State in which a figure falls to the ground, turning to a target rotation.</summary>
/// <param name="targetRotation">Target rotation. Only reached if the fall is long enough.</param>
public class FallingState(Quaternion targetRotation) : AbstractTottleState
{
    const float smoothRotationRate = .5f;

    /// <summary>Vertical acceleration of the falling figure, in world units per second squared. Negative values point down.</summary>
    protected float g = -30;

    float yVelocity;
    float rotationVelocity;

    protected internal override bool IsAirborne => true;

    protected override void HandleEnter()
    {
        tottle.CanLookAround = false;
        if (!tottle.IsHoldingProp) animator.Fall();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        yVelocity += g * deltaTime;
        var body = tottle.Transform;
        var position = body.Position.Add(y: yVelocity * deltaTime);
        bool hasLanded = position.Y <= tottle.groundLevel;
        if (hasLanded) position.Y = tottle.groundLevel;
        body.SetPose(position,
            GeometryClasses.SmoothDampRotation(body.Rotation, targetRotation, ref rotationVelocity, smoothRotationRate));
        if (hasLanded) Land();
    }

    protected override void HandleExit() { }

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(new DraggingState());

    /// <summary>Called when the figure hits the ground, to set the next state.</summary>
    protected virtual void HandleGroundHit() =>
        returnState = tottle.IsHoldingProp ? CreateTurnToCameraState(isHolding: true) : new LandingState();

    void Land()
    {
        // The figure may have fallen from a seat.
        animator.IsSitting = false;
        animator.IsInAir = false;
        HandleGroundHit();
    }
}
