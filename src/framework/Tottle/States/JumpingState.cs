namespace Mobbi.Tottle.States;

/// <summary>
/// Crouches, and then flies in an arc to where the target was when it made up its mind. In the step in which it takes off it leaves its
/// seat.
/// </summary>
/// <param name="duration">Seconds in the air.</param>
/// <param name="curve">The height above the straight way, from 0 to 1.</param>
/// <param name="doOnComplete">Only if it arrives.</param>
/// <param name="doAlways">However it ends.</param>
public class JumpingState(Transform target, float duration, KeyCurve curve, float curveMultiplier = 1, Action? doOnComplete = null,
    Action? doAlways = null) : AbstractTottleState
{
    // The share of the movement in which it crouches.
    const float CrouchFraction = .2f;

    readonly float duration = RequirePositive(duration);
    readonly Vector3 targetPosition = target.Position;
    Vector3? takeOff;
    float time;
    float startTime;
    bool didComplete;

    protected internal override bool IsUnderWay => takeOff is not null;

    /// <exception cref="ArgumentOutOfRangeException">The jump would take no time.</exception>
    internal static float RequirePositive(float duration) => duration <= 0
        ? throw new ArgumentOutOfRangeException(nameof(duration), "Duration cannot be less than or equal to zero") : duration;

    protected override void HandleEnter()
    {
        startTime = CrouchFraction * DurationOf(AnimationId.JumpState);
        tottle.head.CanLookAround = false;
        animator.IsSitting = false;
        animator.Jump();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        time += deltaTime;
        if (time < startTime) return;
        if (takeOff is not { } start)
        {
            tottle.Detach();
            takeOff = start = tottle.Transform.Position;
        }
        float flown = (time - startTime) / duration;
        if (flown < 1)
        {
            tottle.Transform.Position = Blend.Lerp(start, targetPosition, Easing.Quadratic.Out(flown))
                .Add(y: curve.Evaluate(flown) * curveMultiplier);
            return;
        }
        tottle.Transform.Position = targetPosition;
        didComplete = true;
        returnState = new IdleState();
    }

    protected override void HandleExit()
    {
        tottle.head.ResetNeckRotations();
        tottle.head.CanLookAround = true;
        if (didComplete) doOnComplete?.Invoke();
        doAlways?.Invoke();
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());
}
