namespace Mobbi.Tottle.States;

/// <summary>State in which a figure bends down and picks something up.</summary>
public class PickingUpState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => PlayAnimation(AnimationId.PickUpState, animator.PickUp);
}
