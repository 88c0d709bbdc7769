namespace Mobbi.Tottle.States;

/// <summary>State in which a figure plays the celebration animation, standing or sitting.</summary>
public class CelebratingState(ITottleState? nextState) : OneShotState(nextState)
{
    internal override bool CanBegin(MobbiTottle tottle) => tottle.IsIdle && !tottle.IsDragging && !tottle.IsHoldingTwoHandedProp;

    protected override void HandleEnter() =>
        PlayAnimation(animator.IsSitting ? AnimationId.SittingCelebratingState : AnimationId.CelebratingState, animator.Celebrate);
}
