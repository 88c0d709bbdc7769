namespace Mobbi.Tottle.States;

/// <summary>Throws its arms about in a fright.</summary>
public class FreakingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => Play(AnimationId.FreakState, animator.Freak);
}
