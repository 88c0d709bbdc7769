namespace Mobbi.Tottle.States;

/// <summary>Lands on its bottom.</summary>
public class LandingState() : OneShotState(new StandUpState())
{
    protected override void HandleEnter()
    {
        Play(AnimationId.LandState, animator.Land);
        animator.IsIdle = false;
        animator.IsInAir = false;
    }
}
