namespace Mobbi.Tottle.States;

/// <summary>Worries, with whatever it has in one hand.</summary>
public class FrettingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() =>
        Play(animator.IsSitting ? AnimationId.SittingFrettingState : AnimationId.FrettingState, animator.Fret);
}
