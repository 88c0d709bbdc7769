namespace Mobbi.Tottle.States;

/// <summary>Waves, and goes on looking at whom it waves to.</summary>
public class WavingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter()
    {
        duration = DurationOf(AnimationId.WaveState);
        animator.Wave();
    }
}
