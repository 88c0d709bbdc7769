namespace Mobbi.Treehouse;

/// <summary>State of a figure that is swaying to music with empty hands. When tapped, the figure laughs and then carries on.</summary>
public sealed class SwayingState : AbstractTottleState
{
    protected override bool RequiresGround => true;

    protected override void HandleEnter()
    {
        animator.SetBool(CampAnimators.IsSwaying, true);
        tottle.CanLookAround = false;
    }

    // Ends the state if the music has ended or the figure has received a prop.
    protected override void HandleUpdate(float deltaTime)
    {
        if (!SceneController_EATH.Instance.music.IsPlaying || tottle.IsHoldingProp) returnState = new IdleState();
    }

    protected override void HandleExit()
    {
        animator.SetBool(CampAnimators.IsSwaying, false);
        tottle.CanLookAround = true;
    }

    // Stops swaying first, because only an idle figure can laugh.
    protected override void HandleTap(PointerEvent? touchData)
    {
        ExitWith(new IdleState());
        tottle.WhenIdle(() => tottle.TrySetState(new LaughingState(new SwayingState())));
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());
}
