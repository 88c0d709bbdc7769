namespace Mobbi.Tottle.States;

/// <summary>Waves from where it sits.</summary>
public class SittingWavingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => Play(AnimationId.SittingWavingState, animator.Wave);
}
