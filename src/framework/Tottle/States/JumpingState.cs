namespace Mobbi.Tottle.States;

/// <summary>
/// State in which a figure crouches and then jumps to a target in an arc. The target position is fixed when the state is created, unless
/// <see cref="FollowsTarget"/> is set. The figure leaves its seat when it takes off.
/// </summary>
/// <param name="duration">Time in the air in seconds, without the crouch.</param>
/// <param name="curve">Height above the straight line to the target, over normalised time (0 to 1).</param>
/// <param name="doOnComplete">Called when the figure has landed at the target.</param>
/// <param name="doAlways">Called when the state ends for any reason.</param>
public class JumpingState(Transform target, float duration, KeyframeCurve curve, float curveMultiplier = 1, Action? doOnComplete = null,
    Action? doAlways = null) : AbstractTottleState
{
    // Fraction of the jump animation in which the figure crouches.
    const float CrouchFraction = .2f;

    readonly float duration = ValidateDuration(duration);
    readonly Vector3 initialTargetPosition = target.Position;
    Vector3 takeOffPosition;
    bool hasTakenOff;
    float time;

    // Delay before the figure takes off, in seconds.
    float takeOffTime;
    bool didComplete;

    /// <summary>Whether the figure also reaches a target that moves during the jump, such as a seat on a turning carousel.</summary>
    public bool FollowsTarget { get; init; }

    protected internal override bool IsAirborne => hasTakenOff;

    Vector3 TargetPosition => FollowsTarget ? target.Position : initialTargetPosition;

    internal override bool CanBegin(MobbiTottle tottle) => !tottle.IsHoldingProp && !tottle.IsDragging && !tottle.IsInAir;

    /// <summary>Returns the given jump duration if it is valid, and throws otherwise.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The duration is not positive.</exception>
    internal static float ValidateDuration(float duration) => duration <= 0
        ? throw new ArgumentOutOfRangeException(nameof(duration), "Duration cannot be less than or equal to zero")
        : duration;

    protected override void HandleEnter()
    {
        takeOffTime = CrouchFraction * GetDuration(AnimationId.JumpState);
        tottle.CanLookAround = false;
        animator.IsSitting = false;
        animator.Jump();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        time += deltaTime;
        if (time < takeOffTime) return;
        if (!hasTakenOff) TakeOff();
        float progress = (time - takeOffTime) / duration;
        if (progress < 1) Fly(progress);
        else Land();
    }

    protected override void HandleExit()
    {
        tottle.ResetNeck();
        tottle.CanLookAround = true;
        if (didComplete) doOnComplete?.Invoke();
        doAlways?.Invoke();
    }

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(new DraggingState());

    // Detaches the figure from its seat, and starts its flight.
    void TakeOff()
    {
        tottle.Detach();
        takeOffPosition = tottle.Transform.Position;
        hasTakenOff = true;
    }

    void Fly(float progress) =>
        tottle.Transform.Position = Blend.Lerp(takeOffPosition, TargetPosition, Easing.Quadratic.Out(progress))
            .Add(y: curve.Evaluate(progress) * curveMultiplier);

    void Land()
    {
        tottle.Transform.Position = TargetPosition;
        didComplete = true;
        returnState = new IdleState();
    }
}
