using Mobbi.Tottle.States;

namespace Toybox.Toys.Household;

/// <summary>
/// State in which a figure loops the disco dance until another state begins. If taps are enabled, a tap triggers a random dance move in
/// between.
/// </summary>
public class DiscoDanceLoopState(bool answersTaps = true) : AbstractTottleState
{
    static readonly int isDancing = Animator.Hash("IsDancing");

    protected override bool RequiresGround => true;

    protected override void HandleEnter()
    {
        tottle.CanLookAround = false;
        animator.IsIdle = false;
        animator.SetBool(isDancing, true);
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() => animator.SetBool(isDancing, false);

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());

    protected override void HandleTap(PointerEvent? touchData)
    {
        if (answersTaps) ExitWith(DiscoMoveState.CreateRandom(new DiscoDanceLoopState()));
    }
}
