namespace Mobbi.Tottle.States.Update2024;

/// <summary>State of a figure that falls slowly to the ground while holding a balloon.</summary>
public class FallingWithBalloonState : FallingState
{
    public FallingWithBalloonState(Quaternion targetRotation) : base(targetRotation) => g = -2;

    protected override void HandleEnter()
    {
        base.HandleEnter();
        animator.IsIdle = true;
    }

    protected override void HandleGroundHit() => returnState = CreateTurnToCameraState(isHolding: false);
}
