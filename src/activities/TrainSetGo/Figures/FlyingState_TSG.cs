using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Flies until it does something else.</summary>
public sealed class FlyingState_TSG : AbstractTottleState
{
    static readonly int FlyingId = Animator.Hash("Flying");

    protected override void HandleEnter()
    {
        tottle.Head.CanLookAround = false;
        animator.SetLeftArmLiftAmount(.5f);
        animator.SetTrigger(FlyingId, true, .15f);
        animator.IsIdle = false;
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() { }
}
