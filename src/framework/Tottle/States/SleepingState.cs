namespace Mobbi.Tottle.States;

/// <summary>State in which a figure sleeps until it is tapped or dragged.</summary>
public class SleepingState : AbstractTottleState
{
    static readonly int isSleepingId = Animator.Hash("IsSleeping");

    protected internal override bool RequiresGround => true;

    protected override void HandleEnter()
    {
        tottle.CanLookAround = false;
        animator.SetBool(isSleepingId, true);
        animator.IsIdle = false;
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() => animator.SetBool(isSleepingId, false);

    protected override void HandleTap(PointerEvent? pointer) => ExitWith(new WakingUpState());

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(new DraggingState());
}
