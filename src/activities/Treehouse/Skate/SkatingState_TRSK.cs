namespace Mobbi.Treehouse;

/// <summary>State of a skater who is riding in the half-pipe and losing speed.</summary>
public sealed class SkatingState_TRSK : AbstractTottleState
{
    Tottle_TRSK trskFig = null!;

    protected override void HandleEnter()
    {
        trskFig = (Tottle_TRSK)tottle;
        animator.IsIdle = false;
        animator.SetBool(SkaterAnimators.IsSkating, true);
        trskFig.CanLookAround = false;
    }

    protected override void HandleUpdate(float deltaTime)
    {
        trskFig.CurrentSpeedState = trskFig.CurrentSpeed > 0 ? Tottle_TRSK.SpeedState.Faster : Tottle_TRSK.SpeedState.Slower;
        trskFig.CurrentSpeed = MathF.Max(trskFig.CurrentSpeed - deltaTime, 0);
    }

    protected override void HandleExit()
    {
        animator.IsIdle = true;
        animator.SetBool(SkaterAnimators.IsSkating, false);
        trskFig.EndRide();
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());
}
