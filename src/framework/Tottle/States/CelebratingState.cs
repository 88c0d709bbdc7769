namespace Mobbi.Tottle.States;

/// <summary>Cheers, with whatever it has in one hand.</summary>
public class CelebratingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() =>
        Play(animator.IsSitting ? AnimationId.SittingCelebratingState : AnimationId.CelebratingState, animator.Celebrate);
}
