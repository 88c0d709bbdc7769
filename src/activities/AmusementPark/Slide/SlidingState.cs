namespace Mobbi.AmusementPark;

/// <summary>State in which a figure slides while sitting with both arms raised.</summary>
sealed class SlidingState : AbstractTottleState
{
    protected override void HandleEnter()
    {
        animator.IsSitting = true;
        animator.IsIdle = true;
        animator.LiftArms(1);
    }

    protected override void HandleUpdate(float deltaTime) { }

    // Ends the sliding pose. An arm that holds a prop stays raised.
    protected override void HandleExit()
    {
        animator.IsSitting = false;
        if (!tottle.IsHoldingLeftHandProp) animator.SetLeftArmLiftAmount(0);
        if (!tottle.IsHoldingRightHandProp) animator.SetRightArmLiftAmount(0);
    }
}
