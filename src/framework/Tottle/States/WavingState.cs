namespace Mobbi.Tottle.States;

/// <summary>Waves, and goes on looking at whom it waves to.</summary>
public class WavingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter()
    {
        duration = LengthOf(AnimationId.WaveState);
        animator.Wave();
    }
}
