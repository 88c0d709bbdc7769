namespace Mobbi.Treehouse;

/// <summary>Sways for as long as there is music and nothing in its hands. A tap makes it laugh, and it sways on.</summary>
public sealed class SwayingState : AbstractTottleState
{
    protected override bool RequiresGround => true;

    protected override void HandleEnter()
    {
        animator.SetBool(CampMoves.IsSwaying, true);
        tottle.CanLookAround = false;
    }

    // The music may have ended while he laughed, and with something in hand he has better things to do.
    protected override void HandleUpdate(float deltaTime)
    {
        if (!SceneController_EATH.Instance.music.IsPlaying || tottle.IsHoldingProp) returnState = new IdleState();
    }

    protected override void HandleExit()
    {
        animator.SetBool(CampMoves.IsSwaying, false);
        tottle.CanLookAround = true;
    }

    // Nobody laughs before he stands still.
    protected override void HandleTap(PointerEvent? touchData)
    {
        ExitWith(new IdleState());
        tottle.WhenIdle(() => tottle.TrySetState(new LaughingState(new SwayingState())));
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());
}
