using Mobbi.AttachPoints;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

// Actions of the figure, such as waving, jumping and walking, and its reaction to taps.
public partial class MobbiTottle
{
    /// <summary>Default duration of a figure's jump, in seconds.</summary>
    public const float JumpSeconds = .5f;

    // Duration for which the waving figure looks at its target, in seconds.
    const float WaveLookSeconds = 2;

    /// <summary>
    /// Whether the current tap on the figure has already been handled. Listeners can set this to true, so that the figure does not wave,
    /// laugh or fart. It still uses its props.
    /// </summary>
    public bool IsTapHandled { get; set; }

    /// <summary>
    /// Makes the figure use its props. If no prop handles the tap, the figure waves, laughs or farts at random. A seated figure only waves.
    /// </summary>
    protected override void HandleTap()
    {
        bool isHandled = propHolders.DidPerformTapReaction() || IsTapHandled;
        IsTapHandled = false;
        if (!isHandled) Greet();
    }

    void Greet()
    {
        const float FartProbability = .1f;
        const float LaughProbability = .4f;
        if (IsSitting)
        {
            WaveAtCamera();
            return;
        }
        float random = GameRandom.NextValue;
        if (random <= FartProbability) Fart();
        else if (random <= FartProbability + LaughProbability) Laugh();
        else WaveAtCamera();
    }

    public virtual bool Laugh() => TrySetState(new LaughingState(new IdleState()));

    public virtual bool Freak() => TrySetState(new FreakingState(new IdleState()));

    public virtual bool Fart() => TrySetState(new FartingState(new IdleState()));

    public virtual bool Celebrate() => TrySetState(new CelebratingState(new IdleState()));

    public virtual bool Fret() => TrySetState(new FrettingState(new IdleState()));

    /// <summary>Makes the figure wave at the player. Returns false if it cannot wave; it then only looks at the camera.</summary>
    public bool WaveAtCamera() => WaveAt(target: null);

    /// <summary>
    /// Makes the figure wave at a target, or at the camera if the target is null. Returns false if it cannot wave; it then only looks at
    /// the target.
    /// </summary>
    public virtual bool WaveAt(Transform? target)
    {
        var lookTarget = target.AliveOrNull() ?? Camera.Main?.Transform;
        if (lookTarget is not null) SetTemporaryObjectOfInterest(lookTarget, WaveLookSeconds, overrideCurrent: true);
        return TrySetState(IsSitting ? new SittingWavingState(new IdleState()) : new WavingState(new IdleState()));
    }

    public virtual bool TurnTo(Transform target, Action? doOnComplete = null)
    {
        if (!IsIdle) return false;
        return TrySetState(IsHoldingProp
            ? new TurnToObjectWhileHoldingState(target, doOnComplete)
            : new TurnToObjectState(target, doOnComplete));
    }

    /// <inheritdoc cref="JumpingState"/>
    public virtual bool JumpTo(Transform target, float duration, KeyframeCurve curve, float curveMultiplier = 1,
        Action? doOnComplete = null, Action? doAlways = null) =>
        TrySetState(new JumpingState(target, duration, curve, curveMultiplier, doOnComplete, doAlways));

    /// <summary>Makes the figure jump to an attach point and attach to it. The point is reserved until the figure lands.</summary>
    /// <inheritdoc cref="JumpTo"/>
    public virtual bool JumpToAttachPoint(AttachPoint point, float duration, KeyframeCurve curve, float curveMultiplier = 1,
        Action? doOnComplete = null, Action? doAlways = null)
    {
        // Check the duration first, because an exception would leave the point reserved.
        float seconds = JumpingState.ValidateDuration(duration);
        return MoveToAttachPoint(point, doOnComplete, doAlways,
            (onArrival, onEnd) => JumpTo(point.Transform, seconds, curve, curveMultiplier, onArrival, onEnd));
    }

    /// <summary>Moves the figure to an attach point, and attaches it on arrival. The point is reserved until then.</summary>
    /// <param name="startMovement">Starts the movement. Receives a callback for the arrival, and one for the end of the movement in any
    /// case. Returns false if the figure cannot move.</param>
    protected bool MoveToAttachPoint(AttachPoint point, Action? doOnComplete, Action? doAlways, Func<Action, Action, bool> startMovement)
    {
        if (!point.IsAvailable) return false;
        point.ReserveFor(this);
        if (startMovement(Arrive, End)) return true;
        point.CancelReservationFor(this);
        return false;

        void Arrive()
        {
            point.Attach(this);
            doOnComplete?.Invoke();
        }

        void End()
        {
            point.CancelReservationFor(this);
            doAlways?.Invoke();
        }
    }

    /// <summary>
    /// Makes the figure walk to a target. With an <see cref="AiAgent"/>, it avoids obstacles, otherwise it walks in a straight line.
    /// </summary>
    /// <param name="cancelCondition">Checked every frame. The figure stops when it returns true.</param>
    /// <inheritdoc cref="WalkingState"/>
    public virtual bool Seek(Transform target, float stoppingDistance = 1, bool doRun = false, Action? doOnComplete = null,
        Action? doAlways = null, Func<bool>? cancelCondition = null) =>
        IsIdle && TrySetState(this.Get<AiAgent>() is { } agent
            ? new SeekState(target, agent, stoppingDistance, doRun, doOnComplete, doAlways, cancelCondition)
            : new DefaultSeekState(target, stoppingDistance, doRun, doOnComplete, doAlways, cancelCondition));

    /// <summary>Makes the figure walk to an attach point and attach to it. The point is reserved until the figure arrives.</summary>
    /// <inheritdoc cref="Seek"/>
    public virtual bool SeekAttachPoint(AttachPoint point, float stoppingDistance = 1, bool doRun = false, Action? doOnComplete = null,
        Action? doAlways = null, Func<bool>? cancelCondition = null) =>
        MoveToAttachPoint(point, doOnComplete, doAlways,
            (onArrival, onEnd) => Seek(point.Transform, stoppingDistance, doRun, onArrival, onEnd, cancelCondition));

    /// <summary>Makes the figure walk away from a target until it is at a safe distance. Requires an <see cref="AiAgent"/>.</summary>
    /// <inheritdoc cref="WalkingState"/>
    public virtual bool Flee(Transform target, float safeDistance = 1, bool doRun = false, Action? doOnComplete = null,
        Action? doAlways = null) =>
        IsIdle && this.Get<AiAgent>() is { } agent
        && TrySetState(new FleeState(target, agent, safeDistance, doRun, doOnComplete, doAlways));

    /// <summary>Makes the figure walk along the path of its <see cref="AiAgent"/>. Requires such an agent.</summary>
    /// <inheritdoc cref="WalkingState"/>
    public virtual bool FollowPath(bool loop, float stoppingDistance = 1, bool doRun = false, Action? doOnComplete = null,
        Action? doAlways = null) =>
        IsIdle && this.Get<AiAgent>() is { } agent
        && TrySetState(new FollowPathState(agent, stoppingDistance, loop, doRun, doOnComplete, doAlways));

    /// <summary>Makes the figure wander around for a limited time. Requires an <see cref="AiAgent"/>.</summary>
    /// <param name="duration">Duration in seconds.</param>
    /// <inheritdoc cref="WalkingState"/>
    public virtual bool Wander(float duration = 5, bool doRun = false, Action? doOnComplete = null, Action? doAlways = null) =>
        IsIdle && this.Get<AiAgent>() is { } agent && TrySetState(new WanderState(agent, duration, doRun, doOnComplete, doAlways));
}
