namespace Mobbi.AmusementPark;

/// <summary>Sits with both arms up for as long as it slides.</summary>
sealed class SlidingState : AbstractTottleState
{
    protected override void HandleEnter()
    {
        animator.IsSitting = true;
        animator.IsIdle = true;
        animator.LiftArms(1);
    }

    protected override void HandleUpdate(float deltaTime) { }

    // An arm with a balloon stays up.
    protected override void HandleExit()
    {
        animator.IsSitting = false;
        if (!tottle.IsHoldingLeftHandProp) animator.SetLeftArmLiftAmount(0);
        if (!tottle.IsHoldingRightHandProp) animator.SetRightArmLiftAmount(0);
    }
}
