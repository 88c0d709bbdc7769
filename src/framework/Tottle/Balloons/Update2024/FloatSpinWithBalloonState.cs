using Mobbi.Tottle.Update2024;

namespace Mobbi.Tottle.States.Update2024;

/// <summary>Spins round and round under two balloons, ever slower.</summary>
public class FloatSpinWithBalloonState : AbstractPlayThroughState
{
    const float SpinTime = 2.6f;

    Drift? drift;

    // Degrees a second at the beginning.
    float baseRotationMultiplier = 720;

    public FloatSpinWithBalloonState(ITottleState? nextState) => this.nextState = nextState;

    protected override void HandleEnter()
    {
        if (Balloons.HolderOf<BalloonHoldingBehaviorUpdate2024>(tottle) is not { } holder)
        {
            returnState = Balloons.GetDown(tottle);
            return;
        }
        drift = new(tottle, holder);
        duration = SpinTime;
        baseRotationMultiplier = 720 + Chance.Between(270, 360f);
        tottle.PushExpression(HumanExpression.Laughing2, 2, true);
        tottle.Head.CanLookAround = false;
        animator.IsSitting = true;
        animator.IsIdle = true;
    }

    protected override void HandleUpdate(float deltaTime)
    {
        var body = tottle.Transform;
        float rotationMultiplier = baseRotationMultiplier * (1 - currentTime / duration);
        var (position, rotation) = tottle.ModifyDragPositionAndRotation(drift!.Next(body.Position, currentTime),
            Angle.Turn(body.Angles.Add(y: rotationMultiplier * deltaTime)));
        body.SetPose(position, rotation);
        base.HandleUpdate(deltaTime);
    }

    protected override void HandleExit()
    {
        drift?.End(tottle);
        animator.IsSitting = false;
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(tottle.NewDraggingState());
}
