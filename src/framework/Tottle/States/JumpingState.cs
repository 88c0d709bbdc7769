namespace Mobbi.Tottle.States;

/// <summary>Crouches, and then flies in an arc to where the target was when it made up its mind.</summary>
public class JumpingState : AbstractTottleState
{
    // The share of the movement in which it crouches.
    const float Crouch = .2f;

    readonly float duration, curveMultiplier;
    readonly KeyCurve curve;
    readonly Action? doOnComplete, doAlways;
    readonly Vector3 targetPosition;
    Vector3 startPosition;
    float time, startTime;
    bool didComplete;

    /// <param name="duration">Seconds in the air.</param>
    /// <param name="curve">The height above the straight way, from 0 to 1.</param>
    /// <param name="doOnComplete">Only if it arrives.</param>
    /// <param name="doAlways">However it ends.</param>
    public JumpingState(Transform target, float duration, KeyCurve curve, float curveMultiplier = 1, Action? doOnComplete = null,
        Action? doAlways = null)
    {
        CheckDuration(duration);
        (this.duration, this.curve, this.curveMultiplier) = (duration, curve, curveMultiplier);
        (this.doOnComplete, this.doAlways, targetPosition) = (doOnComplete, doAlways, target.Position);
    }

    /// <summary>Throws for a jump that would take no time.</summary>
    internal static void CheckDuration(float duration)
    {
        if (duration <= 0) throw new ArgumentOutOfRangeException(nameof(duration), "Duration cannot be less than or equal to zero");
    }

    protected override void HandleEnter()
    {
        (startPosition, startTime) = (tottle.Transform.Position, Crouch * LengthOf(AnimationId.JumpState));
        tottle.Head.CanLookAround = false;
        animator.Jump();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        time += deltaTime;
        if (time < startTime) return;
        float flown = (time - startTime) / duration;
        if (flown < 1)
        {
            tottle.Transform.Position = Blend.Between(startPosition, targetPosition, Easing.Quadratic.Out(flown))
                .Add(y: curve.At(flown) * curveMultiplier);
            return;
        }
        tottle.Transform.Position = targetPosition;
        (didComplete, returnState) = (true, new IdleState());
    }

    protected override void HandleExit()
    {
        tottle.Head.ResetNeckRotations();
        tottle.Head.CanLookAround = true;
        if (didComplete) doOnComplete?.Invoke();
        doAlways?.Invoke();
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());
}
