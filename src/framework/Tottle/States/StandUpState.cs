namespace Mobbi.Tottle.States;

/// <summary>Gets up again, and then turns to its viewer.</summary>
public class StandUpState() : OneShotState(null)
{
    protected override void HandleEnter()
    {
        nextState = TurnToCamera(whileHolding: false);
        Play(AnimationId.StandUpState, animator.StandUp);
    }
}
