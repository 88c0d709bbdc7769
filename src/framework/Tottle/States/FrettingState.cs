namespace Mobbi.Tottle.States;

/// <summary>Worries, with whatever it has in one hand.</summary>
public class FrettingState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() =>
        Play(animator.IsSitting ? AnimationId.SittingFrettingState : AnimationId.FrettingState, animator.Fret);

    protected override void HandleItemDraggedOff(PointerEvent? touchData, float eventValue) => LiftArm(eventValue, 0);
}
