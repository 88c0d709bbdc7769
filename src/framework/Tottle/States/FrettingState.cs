namespace Mobbi.Tottle.States;

/// <summary>State in which a figure plays the fretting (worried) animation, standing or sitting.</summary>
public class FrettingState(ITottleState? nextState) : OneShotState(nextState)
{
    internal override bool CanBegin(MobbiTottle tottle) => tottle.IsIdle && !tottle.IsDragging && !tottle.IsHoldingTwoHandedProp;

    protected override void HandleEnter() =>
        PlayAnimation(animator.IsSitting ? AnimationId.SittingFrettingState : AnimationId.FrettingState, animator.Fret);
}
