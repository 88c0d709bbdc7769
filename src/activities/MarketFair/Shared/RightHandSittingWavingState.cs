namespace Mobbi.MarketFair;

/// <summary>State of a sitting figure waving with its right hand. The figure can look at the player in the meantime.</summary>
public sealed class RightHandSittingWavingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter()
    {
        duration = GetDuration(AnimationId.SittingWavingState);
        animator.Wave();
    }
}
