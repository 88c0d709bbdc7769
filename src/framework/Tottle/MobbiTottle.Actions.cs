using Mobbi.AttachPoints;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

// What it can be asked for. False means that it does not.
public partial class MobbiTottle
{
    // How long it looks at whom it waves to.
    const float WaveLook = 2;

    readonly Queue<Action> whenIdleActions = [];
    Routine? whenIdleRoutine;

    public virtual bool Laugh() => TrySetState(new LaughingState(new IdleState()));

    public virtual bool Freak() => TrySetState(new FreakingState(new IdleState()));

    public virtual bool Fart() => TrySetState(new FartingState(new IdleState()));

    public virtual bool Celebrate() => TrySetState(new CelebratingState(new IdleState()));

    public virtual bool Fret() => TrySetState(new FrettingState(new IdleState()));

    /// <summary>Looks at somebody, also if it has no hand free to wave. None is the viewer.</summary>
    public virtual bool WaveAt(Transform? target)
    {
        if ((target.OrNone() ?? Camera.Main?.Transform) is { } friend) SetTemporaryObjectOfInterest(friend, WaveLook, true);
        return TrySetState(IsSitting ? new SittingWavingState(new IdleState()) : new WavingState(new IdleState()));
    }

    public virtual bool TurnTo(Transform target, Action? doOnComplete = null) => IsIdle && TrySetState(
        IsHoldingProp ? new TurnToObjectWhileHoldingState(target, doOnComplete) : new TurnToObjectState(target, doOnComplete));

    /// <inheritdoc cref="JumpingState(Transform, float, KeyCurve, float, Action, Action)"/>
    public virtual bool JumpTo(Transform target, float duration, KeyCurve curve, float curveMultiplier = 1, Action? doOnComplete = null,
        Action? doAlways = null) =>
        TrySetState(new JumpingState(target, duration, curve, curveMultiplier, doOnComplete, doAlways));

    /// <summary>Jumps onto a point, which is kept for it meanwhile.</summary>
    /// <inheritdoc cref="JumpTo"/>
    public virtual bool JumpToAttachPoint(AttachPoint point, float duration, KeyCurve curve, float curveMultiplier = 1,
        Action? doOnComplete = null, Action? doAlways = null)
    {
        JumpingState.CheckDuration(duration);
        return GoOnto(point, doOnComplete, doAlways,
            (arrive, end) => JumpTo(point.Transform, duration, curve, curveMultiplier, arrive, end));
    }

    /// <summary>Walks to something: around obstacles if it has an agent, else straight.</summary>
    /// <param name="cancelCondition">Once it holds, the figure gives up.</param>
    /// <inheritdoc cref="WalkingState"/>
    public virtual bool Seek(Transform target, float stoppingDistance = 1, bool doRun = false, Action? doOnComplete = null,
        Action? doAlways = null, Func<bool>? cancelCondition = null) =>
        IsIdle && TrySetState(this.Get<AiAgent>() is { } agent
            ? new SeekState(target, agent, stoppingDistance, doRun, doOnComplete, doAlways, cancelCondition)
            : new DefaultSeekState(target, stoppingDistance, doRun, doOnComplete, doAlways, cancelCondition));

    /// <summary>Walks to a point and takes it. It is kept for the figure meanwhile.</summary>
    /// <inheritdoc cref="Seek"/>
    public virtual bool SeekAttachPoint(AttachPoint point, float stoppingDistance = 1, bool doRun = false, Action? doOnComplete = null,
        Action? doAlways = null, Func<bool>? cancelCondition = null) =>
        GoOnto(point, doOnComplete, doAlways,
            (arrive, end) => Seek(point.Transform, stoppingDistance, doRun, arrive, end, cancelCondition));

    /// <summary>Needs an agent.</summary>
    /// <inheritdoc cref="WalkingState"/>
    public virtual bool Flee(Transform target, float safeDistance = 1, bool doRun = false, Action? doOnComplete = null,
        Action? doAlways = null) =>
        IsIdle && this.Get<AiAgent>() is { } agent
        && TrySetState(new FleeState(target, agent, safeDistance, doRun, doOnComplete, doAlways));

    /// <summary>Walks along the path of its agent, which it needs.</summary>
    /// <inheritdoc cref="WalkingState"/>
    public virtual bool FollowPath(bool loop, float stoppingDistance = 1, bool doRun = false, Action? doOnComplete = null,
        Action? doAlways = null) =>
        IsIdle && this.Get<AiAgent>() is { } agent
        && TrySetState(new FollowPathState(agent, stoppingDistance, loop, doRun, doOnComplete, doAlways));

    /// <summary>Needs an agent.</summary>
    /// <param name="duration">Seconds.</param>
    /// <inheritdoc cref="WalkingState"/>
    public virtual bool Wander(float duration = 5, bool doRun = false, Action? doOnComplete = null, Action? doAlways = null) =>
        IsIdle && this.Get<AiAgent>() is { } agent && TrySetState(new WanderState(agent, duration, doRun, doOnComplete, doAlways));

    /// <summary>
    /// Calls back as soon as the figure is idle, within this call if it is so now. Calls wait in line; the same one waits only once. All of
    /// them are made in one go, even if the first sends the figure off again.
    /// </summary>
    public void WhenIdle(Action action)
    {
        whenIdleRoutine.Stop(this);
        if (!whenIdleActions.Contains(action)) whenIdleActions.Enqueue(action);
        whenIdleRoutine = Run(WaitForIdleness());
    }

    public void ClearWhenIdleActions() => whenIdleActions.Clear();

    IEnumerator<Wait> WaitForIdleness()
    {
        while (!IsIdle) yield return Wait.Frame;
        while (whenIdleActions.TryDequeue(out var action)) action();
    }

    /// <summary>Goes to a point in whatever way, and takes it. It is kept for the figure meanwhile.</summary>
    /// <param name="go">Gets what to call on arrival and what to call at the end, and says whether the figure sets out.</param>
    protected bool GoOnto(AttachPoint point, Action? doOnComplete, Action? doAlways, Func<Action, Action, bool> go)
    {
        if (!point.IsAvailable) return false;
        point.ReserveFor(this);
        if (go(Arrive, End)) return true;
        point.CancelReservationFor(this);
        return false;

        void Arrive()
        {
            // It may have come from another seat, which is free now.
            if (AttachPoint != point) Detach();
            point.Attach(this);
            doOnComplete?.Invoke();
        }

        void End()
        {
            point.CancelReservationFor(this);
            doAlways?.Invoke();
        }
    }
}
