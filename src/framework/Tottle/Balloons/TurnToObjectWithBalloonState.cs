namespace Mobbi.Tottle.States;

/// <summary>Turns to something and keeps its balloon.</summary>
public class TurnToObjectWithBalloonState(Transform targetObject) : TurnToObjectState(targetObject)
{
    BalloonHoldingBehavior? balloonHolder;

    protected override void HandleEnter()
    {
        balloonHolder = Balloons.HolderOf<BalloonHoldingBehavior>(tottle);
        base.HandleEnter();
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(balloonHolder.NewDraggingState());

    // With two balloons it floats, and whoever counts them sees to that.
    protected override ITottleState? Successor() => balloonHolder.Count() switch
    {
        0 => new IdleState(),
        1 => new IdleWithBalloonState(),
        _ => null,
    };
}
