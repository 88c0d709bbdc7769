namespace Mobbi.Tottle.States;

/// <summary>State in which a figure laughs.</summary>
public class LaughingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => PlayAnimation(AnimationId.HappyState, animator.Laugh);
}
