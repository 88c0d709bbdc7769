namespace Mobbi.DoctorDoctor;

/// <summary>State in which a parent sleeps on a stool in the waiting room. A tap or a drag ends it.</summary>
sealed class WR_SleeingState : AbstractTottleState
{
    static readonly int isSleeping = Animator.Hash("IsSleeping");

    protected override bool RequiresGround => true;

    protected override void HandleEnter() => animator.SetBool(isSleeping, true);

    protected override void HandleUpdate(float deltaTime) { }
    protected override void HandleExit() => animator.SetBool(isSleeping, false);

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());
}
