using Mobbi.AttachPoints;

namespace Mobbi.Tottle.States;

/// <summary>Stands or sits about, and has time for whatever comes.</summary>
public class IdleState : AbstractTottleState
{
    protected override void HandleEnter()
    {
        animator.IsIdle = true;
        animator.IsSitting = tottle.AttachPoint.OrNone() is { ShouldTriggerSit: true };
        tottle.Head.CanLookAround = true;
        tottle.OnAttached += HandleTottleAttached;
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit()
    {
        animator.IsIdle = false;
        tottle.OnAttached -= HandleTottleAttached;
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());

    protected override void HandleItemDraggedOn(PointerEvent? touchData, float eventValue) => Hold(eventValue);

    protected override void HandleItemDraggedOff(PointerEvent? touchData, float eventValue) => LetGo(eventValue);

    void HandleTottleAttached(IAttachable item, AttachPoint point)
    {
        animator.IsIdle = true;
        animator.IsSitting = point.ShouldTriggerSit;
    }
}
