namespace Mobbi.Tottle.States;

/// <summary>State in which a standing figure waves. The figure can look around while waving.</summary>
public class WavingState(ITottleState? nextState) : OneShotState(nextState)
{
    internal override bool CanBegin(MobbiTottle tottle) => tottle.CanGesture && !tottle.IsSitting;

    protected override void HandleEnter()
    {
        duration = GetDuration(AnimationId.WaveState);
        animator.Wave();
    }
}
