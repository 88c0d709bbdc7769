namespace Mobbi.MarketFair;

/// <summary>State of a sitting figure waving with its right hand.</summary>
public sealed class RightHandSittingWavingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => PlayAnimation(AnimationId.SittingWavingState, animator.Wave);

    protected override void HandleExit() => tottle.head.CanLookAround = true;
}
