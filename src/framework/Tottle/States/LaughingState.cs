namespace Mobbi.Tottle.States;

/// <summary>State in which a figure laughs.</summary>
public class LaughingState(ITottleState? nextState) : OneShotState(nextState)
{
    internal override bool CanBegin(MobbiTottle tottle) => tottle.CanGesture && !tottle.IsSitting;

    protected override void HandleEnter() => PlayAnimation(AnimationId.HappyState, animator.Laugh);
}
