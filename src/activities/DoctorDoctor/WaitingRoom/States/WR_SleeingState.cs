namespace Mobbi.DoctorDoctor;

/// <summary>State of a parent who sleeps on a stool in the waiting room. The player can end it with a tap or a drag.</summary>
sealed class WR_SleeingState : AbstractTottleState
{
    static readonly int isSleeping = Animator.Hash("IsSleeping");

    protected override bool RequiresGround => true;

    protected override void HandleEnter() => animator.SetBool(isSleeping, true);

    protected override void HandleUpdate(float deltaTime) { }
    protected override void HandleExit() => animator.SetBool(isSleeping, false);

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());
}
