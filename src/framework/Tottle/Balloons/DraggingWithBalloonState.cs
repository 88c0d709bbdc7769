using Mobbi.AttachPoints;

namespace Mobbi.Tottle.States;

/// <summary>State of a figure with balloons that is dragged. When released, it floats or falls slowly.</summary>
public class DraggingWithBalloonState : DraggingState
{
    BalloonHoldingBehavior? balloonHolder;
    bool isInAir;

    protected override void HandleEnter()
    {
        balloonHolder = Balloons.RequireBalloonHolder<BalloonHoldingBehavior>(tottle);
        isInAir = tottle.IsInAir;
        base.HandleEnter();
    }

    protected override void HandleItemDraggedOn(PointerEvent? pointer, float eventValue) => LiftArm(GetHand(eventValue), 1);

    protected override void UpdateInAir()
    {
        transformRotation = tottle.GetInAirDragRotation();
        isInAir = true;
        animator.WalkingSpeed = 0;
        animator.IsIdle = true;
        tottle.CanLookAround = true;
    }

    protected override void UpdateOnGround()
    {
        base.UpdateOnGround();
        isInAir = false;
    }

    protected override void UpdateAnimatorWhileDraggingUnattached()
    {
        isInAir = true;
        animator.IsIdle = false;
        animator.IsSitting = false;
    }

    protected override void UpdateAnimatorWhileDraggingAttached(AttachPoint attachedTo)
    {
        isInAir = false;
        animator.IsIdle = true;
        animator.IsSitting = attachedTo.shouldTriggerSit;
    }

    protected override void HandleDragEnd(PointerEvent? pointer)
    {
        int balloonCount = balloonHolder.CountBalloons();
        bool isAttached = tottle.IsAttached;
        if (!isAttached) PutDown();
        else if (balloonCount >= Balloons.CountToFloat) tottle.AttachPoint?.Detach(tottle);
        returnState = balloonCount switch
        {
            >= Balloons.CountToFloat => new FloatWithBalloonState(),
            1 => CreateStateWithOneBalloon(isAttached),
            _ => CreateStateWithoutBalloons(isAttached),
        };
    }

    void PutDown()
    {
        if (!isInAir) dragPosition.Y = tottle.groundLevel;
        tottle.Transform.Position = tottle.ModifyDragPositionAndRotation(dragPosition, Quaternion.Identity).Position;
    }

    ITottleState CreateStateWithOneBalloon(bool isAttached)
    {
        if (isAttached) return new IdleWithBalloonState();
        if (!isInAir && mainCam.IsAlive()) return new TurnToObjectWithBalloonState(mainCam.Transform);
        return new FallingWithBalloonState(MobbiTottle.FacingCamera);
    }

    ITottleState CreateStateWithoutBalloons(bool isAttached)
    {
        if (isAttached) return new IdleState();
        return isInAir ? new FallingState(MobbiTottle.FacingCamera) : TurnToCamera(whileHolding: false);
    }
}
