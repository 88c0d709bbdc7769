namespace Mobbi.DoctorDoctor;

/// <summary>Dances for as long as the radio plays. A tap brings one figure of the dance.</summary>
class WR_DiscoDanceLoopState : AbstractTottleState
{
    static readonly int isDancing = Animator.Hash("IsDancing");

    protected override void HandleEnter()
    {
        tottle.CanLookAround = false;
        animator.IsIdle = false;
        animator.SetBool(isDancing, true);
    }

    protected override void HandleUpdate(float deltaTime) { }
    protected override void HandleExit() => animator.SetBool(isDancing, false);
    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());

    protected override void HandleTap(PointerEvent? touchData) =>
        ExitWith(Chance.Happens(.5f) ? new WR_DiscoPosesState(new WR_DiscoDanceLoopState()) : new WR_GlitterstepDanceState(new WR_DiscoDanceLoopState()));
}
