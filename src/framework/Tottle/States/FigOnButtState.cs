using Mobbi.Props;

namespace Mobbi.Tottle.States;

/// <summary>Sits on its bottom and throws up the arms that hold nothing.</summary>
public class FigOnButtState : AbstractTottleState
{
    const float Up = .8f;

    protected override void HandleEnter()
    {
        tottle.head.ResetNeckRotations();
        tottle.head.CanLookAround = false;
        animator.IsIdle = true;
        animator.IsSitting = true;
        LiftFreeArms(Up);
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit()
    {
        LiftFreeArms(0);
        animator.IsIdle = false;
        animator.IsSitting = false;
        tottle.head.ResetNeckRotations();
        tottle.head.CanLookAround = true;
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(tottle.NewDraggingState());

    protected override void HandleItemDraggedOn(PointerEvent? touchData, float eventValue)
    {
        // For what takes both hands the arms come down.
        if ((HoldPosition)(int)eventValue == HoldPosition.BothHands) LiftFreeArms(0);
        base.HandleItemDraggedOn(touchData, eventValue);
    }

    protected override void HandleItemDraggedOff(PointerEvent? touchData, float eventValue)
    {
        if (LiftArm(eventValue, Up)) return;
        animator.IsHoldingItem = false;
        LiftArm((float)HoldPosition.LeftHand, Up);
        LiftArm((float)HoldPosition.RightHand, Up);
    }

    void LiftFreeArms(float lift)
    {
        if (tottle.IsHoldingTwoHandedProp) return;
        if (!tottle.IsHoldingLeftHandProp) animator.SetLeftArmLiftAmount(lift);
        if (!tottle.IsHoldingRightHandProp) animator.SetRightArmLiftAmount(lift);
    }
}
