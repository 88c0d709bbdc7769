namespace Mobbi.Tottle.States;

/// <summary>State in which a seated figure waves.</summary>
public class SittingWavingState(ITottleState? nextState) : OneShotState(nextState)
{
    internal override bool CanBegin(MobbiTottle tottle) => tottle.CanGesture && tottle.IsSitting;

    protected override void HandleEnter() => PlayAnimation(AnimationId.SittingWavingState, animator.Wave);
}
