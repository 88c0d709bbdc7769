namespace Mobbi.Tottle.States;

/// <summary>Laughs out loud.</summary>
public class LaughingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => Play(AnimationId.HappyState, animator.Laugh);
}
