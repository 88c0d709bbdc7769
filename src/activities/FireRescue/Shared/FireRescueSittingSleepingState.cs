namespace Mobbi.FireRescue;

/// <summary>State of a figure that sleeps on its seat until it enters another state. The figure cannot be dragged.</summary>
sealed class FireRescueSittingSleepingState : AbstractTottleState
{
    static readonly int isSleepingId = Animator.Hash("IsSleeping");

    protected override bool RequiresGround => true;

    protected override void HandleEnter()
    {
        animator.SetBool(isSleepingId, true);
        animator.IsSitting = true;
        animator.IsIdle = true;
        tottle.head.CanLookAround = false;
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() => animator.SetBool(isSleepingId, false);
}
