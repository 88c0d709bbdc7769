namespace Mobbi.Tottle.States;

/// <summary>State in which a sitting figure stands up and then turns to the camera.</summary>
public class StandUpState() : OneShotState(null)
{
    internal override bool StopsWhenAttached => true;

    protected override void HandleEnter()
    {
        nextState = CreateTurnToCameraState(isHolding: false);
        PlayAnimation(AnimationId.StandUpState, animator.StandUp);
    }
}
