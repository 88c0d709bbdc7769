using Mobbi.AttachPoints;

namespace Mobbi.Tottle.States;

/// <summary>State of a figure that is dragged while holding balloons. When released, it floats or falls slowly.</summary>
public class DraggingWithBalloonState : DraggingState
{
    BalloonHoldingBehavior? balloonHolder;

    // Whether the figure hung in the air when it was last moved.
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
        returnState = CreateNextState(balloonCount, isAttached);
    }

    void PutDown()
    {
        if (!isInAir) dragPosition.Y = tottle.groundLevel;
        tottle.Transform.Position = tottle.ModifyDragPositionAndRotation(dragPosition, Quaternion.Identity).Position;
    }

    ITottleState CreateNextState(int balloonCount, bool isAttached) => balloonCount switch
    {
        >= Balloons.CountToFloat => new FloatWithBalloonState(),
        1 when isAttached => new IdleWithBalloonState(),
        1 when !isInAir && mainCam.IsAlive() => new TurnToObjectWithBalloonState(mainCam.Transform),
        1 => new FallingWithBalloonState(MobbiTottle.FacingCamera),
        _ when isAttached => new IdleState(),
        _ when isInAir => new FallingState(MobbiTottle.FacingCamera),
        _ => CreateTurnToCameraState(isHolding: false),
    };
}
