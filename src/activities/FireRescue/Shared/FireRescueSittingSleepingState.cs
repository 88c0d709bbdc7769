namespace Mobbi.FireRescue;

/// <summary>Sleeps where it sits until it is given something else to do. No finger takes it away.</summary>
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
