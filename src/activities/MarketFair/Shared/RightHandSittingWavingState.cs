namespace Mobbi.MarketFair;

/// <summary>State in which a sitting figure waves with its right hand.</summary>
public sealed class RightHandSittingWavingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => PlayAnimation(AnimationId.SittingWavingState, animator.Wave);

    protected override void HandleExit() => tottle.head.CanLookAround = true;
}
