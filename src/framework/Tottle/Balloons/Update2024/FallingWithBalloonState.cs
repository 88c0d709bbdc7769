namespace Mobbi.Tottle.States.Update2024;

/// <summary>Sinks to the ground under a balloon.</summary>
public class FallingWithBalloonState : FallingState
{
    public FallingWithBalloonState(Quaternion targetRotation) : base(targetRotation) => g = -2;

    protected override void HandleEnter()
    {
        base.HandleEnter();
        animator.IsIdle = true;
    }

    protected override void HandleGroundHit() => returnState = TurnToCamera(whileHolding: false);
}
