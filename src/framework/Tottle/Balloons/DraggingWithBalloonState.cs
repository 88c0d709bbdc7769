using Mobbi.AttachPoints;

namespace Mobbi.Tottle.States;

/// <summary>Goes where a finger takes it, and is in no hurry to come down again.</summary>
public class DraggingWithBalloonState : DraggingState
{
    BalloonHoldingBehavior? balloonHolder;
    bool isInAir;

    protected override void HandleEnter()
    {
        balloonHolder = Balloons.HolderOf<BalloonHoldingBehavior>(tottle);
        base.HandleEnter();
    }

    protected override void UpdateInAir()
    {
        transformRotation = tottle.GetInAirDragRotation();
        (animator.WalkingSpeed, animator.IsIdle, isInAir) = (0, true, true);
        tottle.Head.CanLookAround = true;
    }

    protected override void UpdateOnGround()
    {
        base.UpdateOnGround();
        isInAir = false;
    }

    protected override void UpdateAnimatorWhileDraggingUnattached() =>
        (isInAir, animator.IsIdle, animator.IsSitting) = (true, false, false);

    protected override void UpdateAnimatorWhileDraggingAttached(AttachPoint attachedTo) =>
        (animator.IsIdle, isInAir, animator.IsSitting) = (true, false, attachedTo.ShouldTriggerSit);

    protected override void HandleDragEnd(PointerEvent? touchData)
    {
        int count = balloonHolder.Count();
        bool isAttached = tottle.IsAttached;
        if (count >= 2)
        {
            if (isAttached) tottle.AttachPoint!.Detach(tottle);
            else PutDown();
            returnState = new FloatWithBalloonState();
        }
        else if (isAttached) returnState = count == 0 ? new IdleState() : new IdleWithBalloonState();
        else
        {
            PutDown();
            returnState = count == 0
                ? isInAir ? new FallingState(MobbiTottle.TowardViewer) : TurnToCamera(whileHolding: false)
                : isInAir || !mainCam.IsAlive() ? new FallingWithBalloonState(MobbiTottle.TowardViewer)
                : new TurnToObjectWithBalloonState(mainCam.Transform);
        }
    }

    void PutDown()
    {
        if (!isInAir) dragPosition.Y = tottle.GroundLevel;
        tottle.Transform.Position = tottle.ModifyDragPositionAndRotation(dragPosition, Quaternion.Identity).Position;
    }
}
