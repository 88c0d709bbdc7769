namespace Mobbi.SummerAdventure;

/// <summary>State of a conga dancer that hangs on the vine and looks around.</summary>
sealed class AttachedVineState : AbstractTottleState
{
    static readonly int isOnVine = Animator.Hash("IsOnVine");
    static readonly int attachedTrigger = Animator.Hash("Attached");

    protected override void HandleEnter()
    {
        animator.WalkingSpeed = 0;
        animator.IsIdle = false;
        tottle.CanLookAround = true;
        animator.SetBool(isOnVine, true);
        animator.SetTrigger(attachedTrigger);
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() => animator.SetBool(isOnVine, false);

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(tottle.NewDraggingState());
}
