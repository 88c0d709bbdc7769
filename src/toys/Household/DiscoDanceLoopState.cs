using Mobbi.Tottle.States;

namespace Toybox.Toys.Household;

/// <summary>
/// Dances for as long as nobody has anything better to do. A tap brings one figure of the dance, unless there is no room for it.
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
        if (answersTaps) ExitWith(DiscoFigureState.CreateRandom(new DiscoDanceLoopState()));
    }
}
