namespace Mobbi.Tottle.States;

/// <summary>Stands or sits about with a balloon.</summary>
public class IdleWithBalloonState : IdleState
{
    BalloonHoldingBehavior? balloonHolder;
    bool isHoldingBalloon;

    protected override void HandleEnter()
    {
        balloonHolder = Balloons.HolderOf<BalloonHoldingBehavior>(tottle);
        base.HandleEnter();
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(balloonHolder.NewDraggingState());

    protected override void HandleItemDraggedOn(PointerEvent? touchData, float eventValue)
    {
        // The arm with the second balloon stays lower, so that the two have room beside each other.
        LiftArm(eventValue, isHoldingBalloon ? .5f : 1);
        isHoldingBalloon = true;
    }
}
