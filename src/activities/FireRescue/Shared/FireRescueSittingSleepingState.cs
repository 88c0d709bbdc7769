namespace Mobbi.FireRescue;

/// <summary>Sleeping state for seated figures. The figure cannot be dragged, and sleeps until another state begins.</summary>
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
