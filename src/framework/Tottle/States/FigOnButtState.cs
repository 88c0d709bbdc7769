using Mobbi.Props;

namespace Mobbi.Tottle.States;

/// <summary>State in which a figure sits on its bottom with its free arms raised, for example on a slide.</summary>
public class FigOnButtState : AbstractTottleState
{
    // Height of the figure's raised arms, from 0 (down) to 1 (up).
    const float RaisedArmHeight = .8f;

    protected override void HandleEnter()
    {
        tottle.ResetNeck();
        tottle.CanLookAround = false;
        animator.IsIdle = true;
        animator.IsSitting = true;
        LiftFreeArms(RaisedArmHeight);
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit()
    {
        LiftFreeArms(0);
        animator.IsIdle = false;
        animator.IsSitting = false;
        tottle.ResetNeck();
        tottle.CanLookAround = true;
    }

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(tottle.NewDraggingState());

    protected override void HandleItemDraggedOn(PointerEvent? pointer, float eventValue)
    {
        // Both arms are needed to hold a two-handed item.
        if (GetHand(eventValue) == HoldPosition.BothHands) animator.LiftArms(0);
        base.HandleItemDraggedOn(pointer, eventValue);
    }

    protected override void HandleItemDraggedOff(PointerEvent? pointer, float eventValue)
    {
        var hand = GetHand(eventValue);
        if (IsSingleHand(hand))
        {
            LiftArm(hand, RaisedArmHeight);
            return;
        }
        animator.IsHoldingItem = false;
        animator.LiftArms(RaisedArmHeight);
    }

    void LiftFreeArms(float lift)
    {
        if (tottle.IsHoldingTwoHandedProp) return;
        if (!tottle.IsHoldingLeftHandProp) animator.SetLeftArmLiftAmount(lift);
        if (!tottle.IsHoldingRightHandProp) animator.SetRightArmLiftAmount(lift);
    }
}
