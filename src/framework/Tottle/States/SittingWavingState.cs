namespace Mobbi.Tottle.States;

/// <summary>State in which a seated figure waves.</summary>
public class SittingWavingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => PlayAnimation(AnimationId.SittingWavingState, animator.Wave);
}
