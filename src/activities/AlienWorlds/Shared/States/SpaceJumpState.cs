namespace Mobbi.SpaceShuttle;

/// <summary>Hangs in the air like one who flies; somebody else lifts it.</summary>
public class SpaceJumpState : IdleState
{
    protected override bool RequiresGround => false;

    protected override void HandleEnter()
    {
        base.HandleEnter();
        animator.IsInAir = false;
        animator.SetBool(AstronautMoves.IsOrbiting, true);
    }

    protected override void HandleExit()
    {
        animator.SetBool(AstronautMoves.IsOrbiting, false);
        base.HandleExit();
    }
}
