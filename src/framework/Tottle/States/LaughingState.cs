namespace Mobbi.Tottle.States;

/// <summary>State that plays the laughing animation.</summary>
public class LaughingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => PlayAnimation(AnimationId.HappyState, animator.Laugh);
}
