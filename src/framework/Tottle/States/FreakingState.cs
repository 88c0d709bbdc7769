namespace Mobbi.Tottle.States;

/// <summary>State in which a frightened figure waves its arms.</summary>
public class FreakingState(ITottleState? nextState) : OneShotState(nextState)
{
    internal override bool CanBegin(MobbiTottle tottle) => tottle.CanGesture && !tottle.IsSitting;

    protected override void HandleEnter() => PlayAnimation(AnimationId.FreakState, animator.Freak);
}
