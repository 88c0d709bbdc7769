namespace Mobbi.Tottle.States;

/// <summary>State of a figure that falls slowly to the ground while holding a balloon.</summary>
public class FallingWithBalloonState : FallingState
{
    BalloonHoldingBehavior? balloonHolder;

    public FallingWithBalloonState(Quaternion targetRotation) : base(targetRotation) => g = -2;

    protected override void HandleEnter()
    {
        tottle.CanLookAround = false;
        balloonHolder = Balloons.RequireBalloonHolder<BalloonHoldingBehavior>(tottle);
    }

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(balloonHolder.NewDraggingState());

    protected override void HandleGroundHit() =>
        returnState = Camera.Main is { } camera ? new TurnToObjectWithBalloonState(camera.Transform) : new IdleWithBalloonState();
}
