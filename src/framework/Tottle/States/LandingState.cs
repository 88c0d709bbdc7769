namespace Mobbi.Tottle.States;

/// <summary>State in which a figure lands on its bottom after a fall. It then stands up (<see cref="StandUpState"/>).</summary>
public class LandingState() : OneShotState(new StandUpState())
{
    internal override bool StopsWhenAttached => true;

    protected override void HandleEnter()
    {
        PlayAnimation(AnimationId.LandState, animator.Land);
        animator.IsIdle = false;
        animator.IsInAir = false;
    }
}
