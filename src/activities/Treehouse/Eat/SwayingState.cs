namespace Mobbi.Treehouse;

/// <summary>State of a figure that sways to music with empty hands. When it is tapped, it laughs and then continues.</summary>
public sealed class SwayingState : AbstractTottleState
{
    protected override bool RequiresGround => true;

    protected override void HandleEnter()
    {
        animator.SetBool(CampMoves.IsSwaying, true);
        tottle.CanLookAround = false;
    }

    // The music may have ended while the figure was laughing, or the figure may have received a prop.
    protected override void HandleUpdate(float deltaTime)
    {
        if (!SceneController_EATH.Instance.music.IsPlaying || tottle.IsHoldingProp) returnState = new IdleState();
    }

    protected override void HandleExit()
    {
        animator.SetBool(CampMoves.IsSwaying, false);
        tottle.CanLookAround = true;
    }

    // A figure can only laugh when it stands still.
    protected override void HandleTap(PointerEvent? touchData)
    {
        ExitWith(new IdleState());
        tottle.WhenIdle(() => tottle.TrySetState(new LaughingState(new SwayingState())));
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());
}
