namespace Mobbi.Tottle.States;

/// <summary>State in which a worried figure plays the matching animation, standing or sitting.</summary>
public class FrettingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() =>
        PlayAnimation(animator.IsSitting ? AnimationId.SittingFrettingState : AnimationId.FrettingState, animator.Fret);
}
