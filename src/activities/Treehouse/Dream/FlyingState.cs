namespace Mobbi.Treehouse;

/// <summary>State of a figure that is holding on to a flying object with one arm. Only code can end it.</summary>
public sealed class FlyingState : AbstractTottleState
{
    static readonly int flyingId = Animator.Hash("Flying");

    protected override void HandleEnter()
    {
        tottle.CanLookAround = false;
        animator.SetRightArmLiftAmount(1);
        animator.IsIdle = false;
        animator.SetTrigger(flyingId, autoReset: true);
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() => animator.SetRightArmLiftAmount(0);
}
