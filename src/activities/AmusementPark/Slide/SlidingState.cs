namespace Mobbi.AmusementPark;

/// <summary>State of a figure that sits with both arms raised while it slides.</summary>
sealed class SlidingState : AbstractTottleState
{
    protected override void HandleEnter()
    {
        animator.IsSitting = true;
        animator.IsIdle = true;
        animator.LiftArms(1);
    }

    protected override void HandleUpdate(float deltaTime) { }

    // Arms that hold a prop stay as they are.
    protected override void HandleExit()
    {
        animator.IsSitting = false;
        if (!tottle.IsHoldingLeftHandProp) animator.SetLeftArmLiftAmount(0);
        if (!tottle.IsHoldingRightHandProp) animator.SetRightArmLiftAmount(0);
    }
}
