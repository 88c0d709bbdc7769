using Mobbi.AttachPoints;

namespace Mobbi.Tottle.States;

/// <summary>Stands or sits about, and has time for whatever comes.</summary>
public class IdleState : AbstractTottleState
{
    protected internal override bool RequiresGround => true;

    /// <summary>Moves its feet as if it walked so fast, while it makes room for others.</summary>
    internal void AnimateSteps(float speed) => animator.WalkingSpeed = WalkingState.PaceAt(speed);

    protected override void HandleEnter()
    {
        animator.IsIdle = true;
        animator.IsSitting = tottle.AttachPoint.OrNull() is { shouldTriggerSit: true };
        // Whatever it has done in the air, it is down now.
        if (!tottle.IsInAir) animator.IsInAir = false;
        tottle.head.CanLookAround = true;
        tottle.OnAttached += HandleTottleAttached;
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit()
    {
        animator.IsIdle = false;
        AnimateSteps(0);
        tottle.OnAttached -= HandleTottleAttached;
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());

    void HandleTottleAttached(IAttachable item, AttachPoint point)
    {
        animator.IsIdle = true;
        animator.IsSitting = point.shouldTriggerSit;
    }
}
