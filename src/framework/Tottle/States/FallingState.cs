namespace Mobbi.Tottle.States;

/// <summary>State in which a figure falls to the ground and rotates towards a target rotation.</summary>
/// <param name="targetRotation">Final rotation. Only reached if the fall is long enough.</param>
public class FallingState(Quaternion targetRotation) : AbstractTottleState
{
    const float smoothRotationRate = .5f;

    /// <summary>Vertical acceleration of the falling figure, in units per second squared.</summary>
    protected float g = -30;

    float yVelocity;
    float rotationVelocity;

    protected internal override bool IsInProgress => true;

    protected override void HandleEnter()
    {
        tottle.head.CanLookAround = false;
        if (!tottle.IsHoldingProp) animator.Fall();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        yVelocity += g * deltaTime;
        var position = tottle.Transform.Position.Add(y: yVelocity * deltaTime);
        bool hasLanded = position.Y <= tottle.groundLevel;
        if (hasLanded) position.Y = tottle.groundLevel;
        var rotation = tottle.Transform.Rotation;
        rotation = GeometryClasses.SmoothDampRotation(rotation, targetRotation, ref rotationVelocity, smoothRotationRate);
        tottle.Transform.SetPose(position, rotation);
        if (hasLanded) Land();
    }

    protected override void HandleExit() { }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());

    void Land()
    {
        // The figure may have fallen from a seat.
        animator.IsSitting = false;
        animator.IsInAir = false;
        HandleGroundHit();
    }

    protected virtual void HandleGroundHit() => returnState = tottle.IsHoldingProp ? TurnToCamera(whileHolding: true) : new LandingState();
}
