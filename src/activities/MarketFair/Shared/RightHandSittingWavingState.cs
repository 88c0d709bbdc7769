namespace Mobbi.MarketFair;

/// <summary>Waves from the seat of a vehicle.</summary>
public sealed class RightHandSittingWavingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => Play(AnimationId.SittingWavingState, animator.Wave);

    protected override void HandleExit() => tottle.head.CanLookAround = true;
}
