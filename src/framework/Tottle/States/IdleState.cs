using Mobbi.AttachPoints;

namespace Mobbi.Tottle.States;

/// <summary>State of an idle figure, standing or seated.</summary>
public class IdleState : AbstractTottleState
{
    protected internal override bool RequiresGround => true;

    /// <summary>Plays the walk animation at the given speed, so that an idle figure can step aside without leaving this state.</summary>
    /// <param name="speed">Speed of the figure, in units per second. 0 stops the animation.</param>
    internal void AnimateSteps(float speed) => animator.WalkingSpeed = WalkingState.AnimationSpeedAt(speed);

    protected override void HandleEnter()
    {
        animator.IsIdle = true;
        animator.IsSitting = tottle.AttachPoint.AliveOrNull() is { shouldTriggerSit: true };
        // The previous state may have left the animator in the air.
        if (!tottle.IsInAir) animator.IsInAir = false;
        tottle.CanLookAround = true;
        tottle.OnAttached += HandleTottleAttached;
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit()
    {
        animator.IsIdle = false;
        AnimateSteps(0);
        tottle.OnAttached -= HandleTottleAttached;
    }

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(new DraggingState());

    void HandleTottleAttached(IAttachable item, AttachPoint point)
    {
        animator.IsIdle = true;
        animator.IsSitting = point.shouldTriggerSit;
    }
}
