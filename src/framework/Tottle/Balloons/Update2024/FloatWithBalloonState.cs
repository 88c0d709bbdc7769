namespace Mobbi.Tottle.States.Update2024;

/// <summary>State of a figure that floats with two balloons until it is dragged or loses one of them.</summary>
public class FloatWithBalloonState : AbstractTottleState
{
    // Speed at which the floating figure turns to the camera, as the fraction of the remaining angle per second.
    const float TurnRate = .5f;

    BalloonDrift? drift;
    Quaternion targetRotation;

    // Time since the figure entered the state, in seconds.
    float currentTime;

    protected override void HandleEnter()
    {
        drift = BalloonDrift.TryBegin(tottle);
        if (drift is null)
        {
            returnState = Balloons.CreateStateWithoutBalloons(tottle);
            return;
        }
        targetRotation = Balloons.GetRotationToCamera(tottle);
        tottle.CanLookAround = true;
        Balloons.LookSurprisedAtCamera(tottle);
        animator.IsSitting = true;
        animator.IsIdle = true;
    }

    protected override void HandleUpdate(float deltaTime)
    {
        drift?.Move(Blend.Lerp(tottle.Transform.Rotation, targetRotation, deltaTime * TurnRate), currentTime);
        currentTime += deltaTime;
    }

    protected override void HandleExit()
    {
        drift?.RestoreDepth();
        animator.IsSitting = false;
    }

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(tottle.NewDraggingState());
}
