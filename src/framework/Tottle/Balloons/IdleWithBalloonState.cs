namespace Mobbi.Tottle.States;

/// <summary>State of an idle figure, standing or sitting, that holds a balloon.</summary>
public class IdleWithBalloonState : IdleState
{
    BalloonHoldingBehavior? balloonHolder;
    bool isHoldingBalloon;

    protected override void HandleEnter()
    {
        balloonHolder = Balloons.RequireBalloonHolder<BalloonHoldingBehavior>(tottle);
        base.HandleEnter();
    }

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(balloonHolder.NewDraggingState());

    protected override void HandleItemDraggedOn(PointerEvent? pointer, float eventValue)
    {
        // The arm with the second balloon is raised less, so that the balloons do not overlap.
        LiftArm(GetHand(eventValue), isHoldingBalloon ? .5f : 1);
        isHoldingBalloon = true;
    }
}
