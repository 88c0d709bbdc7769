namespace Mobbi.Tottle.States;

/// <summary>State of a figure that turns to face an object while holding a balloon.</summary>
public class TurnToObjectWithBalloonState(Transform targetObject) : TurnToObjectState(targetObject)
{
    BalloonHoldingBehavior? balloonHolder;

    protected override void HandleEnter()
    {
        balloonHolder = Balloons.RequireBalloonHolder<BalloonHoldingBehavior>(tottle);
        base.HandleEnter();
    }

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(balloonHolder.NewDraggingState());

    // A figure with two balloons floats. <see cref="BalloonHoldingBehavior"/> sets that state.
    protected override ITottleState? CreateNextState() => balloonHolder.CountBalloons() switch
    {
        0 => new IdleState(),
        1 => new IdleWithBalloonState(),
        _ => null,
    };
}
