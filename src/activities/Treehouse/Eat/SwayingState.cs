namespace Mobbi.Treehouse;

/// <summary>Sways to the music until it is told otherwise. A tap makes it laugh, and it sways on.</summary>
public sealed class SwayingState : AbstractTottleState
{
    protected override void HandleEnter()
    {
        animator.SetBool(CampMoves.IsSwaying, true);
        tottle.CanLookAround = false;
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit()
    {
        animator.SetBool(CampMoves.IsSwaying, false);
        tottle.CanLookAround = true;
    }

    protected override void HandleTap(PointerEvent? touchData) => ExitWith(new LaughingState(new SwayingState()));

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());
}
