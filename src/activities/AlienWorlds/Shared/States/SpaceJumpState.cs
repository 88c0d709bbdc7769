namespace Mobbi.SpaceShuttle;

/// <summary>State of a floating astronaut. A derived class or a tween controls the position.</summary>
public class SpaceJumpState : IdleState
{
    protected override bool RequiresGround => false;

    protected override void HandleEnter()
    {
        base.HandleEnter();
        animator.IsInAir = false;
        animator.SetBool(AstronautAnimators.IsOrbiting, true);
    }

    protected override void HandleExit()
    {
        animator.SetBool(AstronautAnimators.IsOrbiting, false);
        base.HandleExit();
    }
}
