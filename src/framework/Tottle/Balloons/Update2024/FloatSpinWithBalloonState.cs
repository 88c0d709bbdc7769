namespace Mobbi.Tottle.States.Update2024;

/// <summary>State of a figure that spins around its vertical axis while floating with balloons, and gradually slows down.</summary>
public class FloatSpinWithBalloonState : AbstractPlayThroughState
{
    const float SpinTime = 2.6f;

    // Initial rotation speed of the spinning figure without its random part, in degrees per second.
    const float BaseSpinSpeed = 720;

    // Range of the random part of the initial rotation speed, in degrees per second.
    const float MinExtraSpinSpeed = 270;
    const float MaxExtraSpinSpeed = 360;

    BalloonDrift? drift;

    // Initial rotation speed of the spinning figure, in degrees per second.
    float baseRotationMultiplier;

    public FloatSpinWithBalloonState(ITottleState? nextState) => this.nextState = nextState;

    protected override void HandleEnter()
    {
        drift = BalloonDrift.TryBegin(tottle);
        if (drift is null)
        {
            returnState = Balloons.CreateStateWithoutBalloons(tottle);
            return;
        }
        duration = SpinTime;
        baseRotationMultiplier = BaseSpinSpeed + GameRandom.Range(MinExtraSpinSpeed, MaxExtraSpinSpeed);
        tottle.PushExpression(HumanExpression.Laughing2, duration: 2, overwritePreviousExpressions: true);
        tottle.CanLookAround = false;
        animator.IsSitting = true;
        animator.IsIdle = true;
    }

    protected override void HandleUpdate(float deltaTime)
    {
        float rotationMultiplier = baseRotationMultiplier * (1 - currentTime / duration);
        var rotation = Angle.Euler(tottle.Transform.EulerAngles.Add(y: rotationMultiplier * deltaTime));
        drift?.Move(rotation, currentTime);
        base.HandleUpdate(deltaTime);
    }

    protected override void HandleExit()
    {
        drift?.RestoreDepth();
        animator.IsSitting = false;
    }

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(tottle.NewDraggingState());
}
