using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>
/// The small figure whom children tap, carry about, seat and feed. It always does one thing at a time, its state; whoever wants something
/// of it asks, and hears whether it does that.
/// </summary>
public class MobbiTottle : AbstractTouchable, IAttachable, IHoldTarget, IAttachTarget, IAttachPointCollection,
    IVisibilityChangeHandler, IHealthCheck, IRepositionable
{
    /// <summary>How it stands when it looks out of the picture.</summary>
    public static readonly Quaternion FacingCamera = Angle.LookRotation(-Vector3.UnitZ);

    /// <summary>How long a jump takes, unless somebody says otherwise.</summary>
    public const float JumpSeconds = .5f;

    /// <summary>How high above the ground it may stand without being in the air.</summary>
    internal const float MinAirHeight = .01f;

    // From nearer than this, its place in a queue is not worth another step.
    const float QueueStep = .6f;

    // Seconds for which it looks at whom it waves to.
    const float WaveLookTime = 2;

    /// <summary>Belongs to the figure. If the scene names none, it is looked for, and made if there is none.</summary>
    public BaseTottleAnimator animator = null!;

    /// <inheritdoc cref="animator"/>
    public TottleHead head = null!;

    /// <summary>As long as a camera sees this, it sees the figure.</summary>
    public Renderer? visibilityRenderer;

    /// <summary>Animals have none.</summary>
    public TottleHumanFace? face;

    /// <summary>How high the floor is.</summary>
    public float groundLevel;

    /// <summary>Where it may be dropped.</summary>
    public List<AttachPoint> attachPoints = [];

    /// <summary>Let go no higher than this above the floor, it is put down and does not fall.</summary>
    public float dragHengHeight = .5f;

    /// <summary>What it can do with things; see <see cref="AddPropHolderComponents"/>.</summary>
    protected readonly PropHolderFactory propHolderFactory = new();

    /// <summary>What it does with those that it holds now.</summary>
    protected readonly PropHolderCollection propHolders = new();

    readonly Queue<Action> whenIdleActions = [];
    Coroutine? waitingForIdle;
    Coroutine? settling;
    ITottleState? currentState;
    FigureTask? task;
    PropHoldPoint[] propHoldPoints = [];
    AttachPoint? pointBeforeDrag;
    bool isLeavingState;

    public event Action<MobbiTottle, bool>? OnVisibilityChanged;

    public event Action<MobbiTottle, IAttachable, AttachPoint>? OnPropHeld, OnPropReleased, OnPropAttached, OnPropDetached;

    public event Action<IAttachable, AttachPoint>? OnAttached, OnDetached;

    /// <summary>What it is doing; none before its first frame.</summary>
    public ITottleState? CurrentState => currentState;

    public virtual bool IsIdle => currentState is IdleState;

    /// <summary>It is on an errand, also while it stands idle between two steps of that.</summary>
    public bool IsBusy => task is { IsRunning: true };

    public virtual bool IsInAir => !IsAttached && Transform.Position.Y > groundLevel + MinAirHeight;

    public virtual bool IsSitting => animator.IsSitting;

    public virtual bool IsAttached => AttachPoint.IsAlive();

    /// <summary>Something around it is in the picture, if only its shadow's edge: see also <see cref="Camera.IsInView"/>.</summary>
    public virtual bool IsVisible => visibilityRenderer.OrNull() is { IsVisible: true };

    bool IRepositionable.CanStepAside => IsIdle && IsOnFloor;

    bool IRepositionable.IsStationary => IsActiveAndEnabled && !IsDragging && !IsInAir && CurrentState is not WalkingState;

    /// <summary>Neither a seat, a finger nor an errand keeps it from making room for others.</summary>
    protected virtual bool IsOnFloor =>
        IsActiveAndEnabled && !IsBusy && !IsInQueue && !IsAttached && !IsSitting && !IsInAir && !IsDragging;

    Vector3 IRepositionable.ClampToBounds(Vector3 position) => ModifyDragPositionAndRotation(position, Transform.Rotation).Position;

    void IRepositionable.AnimateSteps(float speed)
    {
        IsMakingRoom = speed > 0;
        (CurrentState as IdleState)?.AnimateSteps(speed);
    }

    /// <summary>Its place in a <see cref="FigureQueue{T}"/>.</summary>
    internal Transform? QueuePlace { get; set; }

    /// <summary>It stands there. Whoever has been carried off makes room like anybody else until the queue moves up.</summary>
    internal bool IsInQueue => QueuePlace is { } target && (Transform.Position - target.Position).With(y: 0).Length() < QueueStep;

    /// <summary>It steps aside for others just now. Nobody has to flee from it.</summary>
    internal bool IsMakingRoom { get; private set; }

    public virtual bool IsHoldingProp => propHolders.Count > 0;

    public virtual bool IsHoldingTwoHandedProp => propHolders.Contains(HoldPosition.BothHands);

    public virtual bool IsHoldingLeftHandProp => propHolders.Contains(HoldPosition.LeftHand);

    public virtual bool IsHoldingRightHandProp => propHolders.Contains(HoldPosition.RightHand);

    public virtual int NumPropsHeld => propHolders.Count;

    public virtual List<IAttachable> HeldProps => [.. propHoldPoints.Select(hand => hand.Attached).OfType<IAttachable>()];

    public virtual bool IsAvailableToHoldProp => IsIdle;

    /// <summary>Where it is, or none.</summary>
    public AttachPoint? AttachPoint { get; set; }

    /// <summary>Where fingers carry it; at first the upright plane that it was made in.</summary>
    public Plane DraggingPlane { get; set; }

    public Transform HeadTransform => head.HeadTransform;

    public bool CanLookAround
    {
        get => head.CanLookAround;
        set => head.CanLookAround = value;
    }

    /// <summary>To be set by whoever answers to a tap, so that the figure does not.</summary>
    public bool IsTapHandled { get; set; }

    Transform IAttachable.transform => Transform;

    string? IHealthCheck.Problem => IsTouchable ? null : "cannot be touched";

    /// <summary>
    /// Lets it do something else, if it may; see <see cref="CanEnterState"/>. While one state ends, nobody can put another in place of the
    /// one that comes.
    /// </summary>
    public bool TrySetState(ITottleState state)
    {
        if (isLeavingState || currentState is AbstractTottleState now && !now.CanBeReplacedBy(state) || !CanEnterState(state)) return false;
        isLeavingState = true;
        try { currentState?.Exit(); }
        catch (Exception error) { Log.Exception(error, this); }
        isLeavingState = false;
        currentState = state;
        state.Enter(this, touchInput, animator);
        return true;
    }

    /// <summary>The first line that fits decides; what is not there is always allowed.</summary>
    public virtual bool CanEnterState(ITottleState? state) => state switch
    {
        JumpingState => !IsHoldingProp && !IsDragging && !IsInAir,
        DefaultSeekState or SeekState or WanderState or FleeState or TurnToObjectState =>
            !IsSitting && !IsAttached && !IsDragging && !IsInAir,
        FreakingState or FartingState or LaughingState or WavingState => IsIdle && !IsSitting && !IsHoldingProp && !IsDragging,
        SittingWavingState => IsIdle && IsSitting && !IsHoldingProp && !IsDragging,
        CelebratingState or FrettingState => IsIdle && !IsDragging && !IsHoldingTwoHandedProp,
        _ => true,
    };

    /// <summary>How fingers carry it when it comes out of the water, down from balloons and the like.</summary>
    public virtual ITottleState NewDraggingState() => new DraggingState();

    public virtual bool Laugh() => TrySetState(new LaughingState(new IdleState()));

    public virtual bool Freak() => TrySetState(new FreakingState(new IdleState()));

    public virtual bool Fart() => TrySetState(new FartingState(new IdleState()));

    public virtual bool Celebrate() => TrySetState(new CelebratingState(new IdleState()));

    public virtual bool Fret() => TrySetState(new FrettingState(new IdleState()));

    /// <summary>Waves at somebody, or at the viewer without a target. With no hand free, it only looks there.</summary>
    public virtual bool WaveAt(Transform? target)
    {
        if ((target.OrNull() ?? Camera.Main?.Transform) is { } friend) SetTemporaryObjectOfInterest(friend, WaveLookTime, true);
        return TrySetState(IsSitting ? new SittingWavingState(new IdleState()) : new WavingState(new IdleState()));
    }

    public virtual bool TurnTo(Transform target, Action? doOnComplete = null) => IsIdle && TrySetState(
        IsHoldingProp ? new TurnToObjectWhileHoldingState(target, doOnComplete) : new TurnToObjectState(target, doOnComplete));

    /// <inheritdoc cref="JumpingState"/>
    public virtual bool JumpTo(Transform target, float duration, KeyCurve curve, float curveMultiplier = 1, Action? doOnComplete = null,
        Action? doAlways = null) =>
        TrySetState(new JumpingState(target, duration, curve, curveMultiplier, doOnComplete, doAlways));

    /// <summary>Jumps onto a point, which is kept for it meanwhile.</summary>
    /// <inheritdoc cref="JumpTo"/>
    public virtual bool JumpToAttachPoint(AttachPoint point, float duration, KeyCurve curve, float curveMultiplier = 1,
        Action? doOnComplete = null, Action? doAlways = null)
    {
        // A wrong duration is found before the point is reserved.
        float seconds = JumpingState.RequirePositive(duration);
        return GoOnto(point, doOnComplete, doAlways,
            (arrive, end) => JumpTo(point.Transform, seconds, curve, curveMultiplier, arrive, end));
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
        if (!whenIdleActions.Contains(action)) whenIdleActions.Enqueue(action);
        Restart(ref waitingForIdle, WaitForIdleness());
    }

    public void ClearWhenIdleActions() => whenIdleActions.Clear();

    /// <summary>
    /// Sends it on an errand, in place of the one that it had. The first step begins within this call if the figure is idle.
    /// </summary>
    public FigureTask Do(Func<FigureTask, IEnumerator<Wait>> job)
    {
        StopAllTasks();
        var next = task = new(this);
        next.Start(job);
        return next;
    }

    /// <summary>The clean-up of its errand may begin another one, on which it goes then.</summary>
    public void StopTask() => task?.Stop();

    /// <summary>Also those that the clean-up of one begins.</summary>
    public void StopAllTasks()
    {
        while (IsBusy) StopTask();
    }

    /// <summary>
    /// Ends whatever it does and was about to do, and frees its seat. Whoever falls, jumps or hangs from a finger is down at once, and the
    /// finger has lost it.
    /// </summary>
    public void Rest()
    {
        CancelDrag();
        StopAllTasks();
        ClearWhenIdleActions();
        Detach();
        if (CurrentState is not AbstractTottleState last) return;
        if (last.IsUnderWay)
        {
            Transform.Position = Transform.Position with { Y = groundLevel };
            animator.IsInAir = false;
        }
        IdleState next = new();
        last.ExitWith(next);
        TrySetState(next);
    }

    /// <summary>One of its hands that a prop may go into, by chance; none if there is none.</summary>
    public PropHoldPoint? GetHoldPointFor(BaseProp? prop, bool onlyIfAvailable)
    {
        if (prop.IsAlive())
            return propHoldPoints.Where(hand => prop.Contains(hand) && (!onlyIfAvailable || hand.IsAvailable)).RandomElement();
        Log.Warning("[MobbiTottle::GetHoldPointFor] Attempting to get Hold Point for a NULL prop. Get right.");
        return null;
    }

    /// <summary>One thing for both hands, or one for each.</summary>
    public virtual bool CanHoldProp(BaseProp prop) => propHolders.CanHoldProp(prop);

    public bool IsFull(HoldPosition hand) => propHolders.Contains(hand);

    public virtual void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        OnPropHeld?.Invoke(this, prop, point);
        touchInput.TriggerItemDraggedOn((float)point.holdPosition);
        propHolders.Add(point.holdPosition, propHolderFactory.GetHolder(prop, this));
        propHolders.HandlePropHeld(point.holdPosition);
    }

    public virtual void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        OnPropReleased?.Invoke(this, prop, point);
        touchInput.TriggerItemDraggedOff((float)point.holdPosition);
        // What the scene has put into its hand has no holder: no event has told of it.
        if (!propHolders.Contains(point.holdPosition)) return;
        propHolders.HandlePropReleased(point.holdPosition);
        propHolders.Remove(point.holdPosition);
    }

    public virtual void HandlePropReservedForHold(IAttachable prop, PropHoldPoint point) { }

    public virtual void HandlePropUnreservedForHold(IAttachable prop, PropHoldPoint point) { }

    public virtual void HandlePropAttached(IAttachable prop, AttachPoint point) => OnPropAttached?.Invoke(this, prop, point);

    public virtual void HandlePropDetached(IAttachable prop, AttachPoint point) => OnPropDetached?.Invoke(this, prop, point);

    public virtual void HandlePropReserved(IAttachable prop, AttachPoint point) { }

    public virtual void HandlePropUnreserved(IAttachable prop, AttachPoint point) { }

    public void HandleVisibilityChanged(bool visible) => OnVisibilityChanged?.Invoke(this, visible);

    public void ResetNeck() => head.ResetNeckRotations();

    public void SetTemporaryObjectOfInterest(Transform transform, float timeOut, bool overrideCurrent) =>
        head.SetTemporaryObjectOfInterest(transform, timeOut, overrideCurrent);

    /// <param name="expression">See <see cref="HumanExpression"/>.</param>
    public void PushExpression(Vector3 expression, float duration, bool overwritePreviousExpressions) =>
        face.OrNull()?.PushExpression(expression, duration, overwritePreviousExpressions);

    public void PopExpression() => face.OrNull()?.PopExpression();

    public void ClearExpressions() => face.OrNull()?.ClearExpressions();

    public void AddAttachPoint(AttachPoint point)
    {
        if (!attachPoints.Contains(point)) attachPoints.Add(point);
    }

    public void RemoveAttachPoint(AttachPoint point) => attachPoints.Remove(point);

    public void AddAttachPoints<T>(IEnumerable<T> points) where T : AttachPoint => attachPoints.AddNew(points);

    public void RemoveAttachPoints<T>(IEnumerable<T> points) where T : AttachPoint
    {
        foreach (var point in points) RemoveAttachPoint(point);
    }

    public void ClearAttachPoints() => attachPoints.Clear();

    public virtual void AttachToPoint(AttachPoint? point)
    {
        if (point.OrNull() is not { } free || !free.CanAttach(this)) return;
        free.Attach(this);
        ResetNeck();
    }

    public virtual void Detach()
    {
        if (AttachPoint.OrNull() is not { } point) return;
        point.Detach(this);
        ResetNeck();
    }

    public virtual void HandleAttachedToPoint(AttachPoint point)
    {
        AttachPoint = point;
        // Whoever is seated on his way, or before he has got up from a fall, does not go on with that. Only a finger does.
        if (CurrentState is AbstractTottleState now and not DraggingState
            && (now.IsUnderWay || now is WalkingState or LandingState or StandUpState)) now.ExitWith(new IdleState());
        OnAttached?.Invoke(this, point);
    }

    public virtual void HandleDetachedFromPoint(AttachPoint point)
    {
        AttachPoint = null;
        OnDetached?.Invoke(this, point);
    }

    /// <summary>How it is turned while it hangs from a finger.</summary>
    public virtual Quaternion GetInAirDragRotation() => Transform.Rotation;

    /// <summary>The last word on where a finger takes it.</summary>
    public virtual (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position, rotation);

    /// <summary>A finger has thrown it, so it flies past all points.</summary>
    private protected virtual bool IsThrown => false;

    // Its state hears of the finger first: whoever hears it later cannot give the figure something else to do.
    private protected override void LeaveForDrag()
    {
        pointBeforeDrag = AttachPoint;
        (currentState as AbstractTottleState)?.HandleTouch(touchInput.TouchData, 0, MobbiTouchInputType.DragBegin);
    }

    private protected override void SettleAfterDrag(PointerEvent pointer)
    {
        Restart(ref settling, FreeSpaceSearch.Find(this));
        if (IsAttached || IsThrown || CurrentState is not DraggingState drag) return;
        var held = drag.PositionUnder(pointer);
        if (attachPoints.FindBelow(this, held, pointer, pointBeforeDrag, falls: Transform.Position.Y >= groundLevel + dragHengHeight,
            point => point.CanAttach(this)) is not { } point) return;
        point.Attach(this);
        animator.IsInAir = false;
        animator.IsSitting = point.shouldTriggerSit;
    }

    // It has not been carried anywhere, and has time to answer at once.
    private protected override void RecoverFromSlip()
    {
        if (IsInAir || currentState is not AbstractTottleState { IsDragState: true } now) return;
        IdleState next = new();
        now.ExitWith(next);
        TrySetState(next);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        animator ??= this.GetBelow<BaseTottleAnimator>() ?? this.Add<BaseTottleAnimator>();
        head ??= this.GetBelow<TottleHead>() ?? this.Add<TottleHead>();
        DraggingPlane = CreateDraggingPlane();
        AddPropHolderComponents();
        propHoldPoints = [.. this.GetAllBelow<PropHoldPoint>()];
        visibilityRenderer ??= this.GetBelow<Renderer>();
        VisibilityChanger.AddTo(visibilityRenderer, this);
        // The copy of one that was in play is connected already.
        OnDragBegin -= CancelTask;
        OnDragBegin += CancelTask;
    }

    protected override void OnStarted() => SetInitialState();

    protected override void OnUpdate()
    {
        if (currentState?.Update(Time.Delta) is { } next) TrySetState(next);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        propHolders.Clear();
    }

    protected virtual void SetInitialState() => TrySetState(new IdleState());

    protected virtual Plane CreateDraggingPlane() => DragPlane.Through(Transform.Position);

    /// <summary>Says what it can do with the things that it is given. Those who come first are asked first.</summary>
    protected virtual void AddPropHolderComponents()
    {
        propHolderFactory.AddPropHolderComponent(new DefaultFoodHolder());
        propHolderFactory.AddPropHolderComponent(new DefaultDrinkHolder());
        propHolderFactory.AddPropHolderComponent(new DefaultGuitarHolder());
    }

    /// <summary>First it uses what it holds. Those with empty hands wave from their seat, or laugh, wave or worse.</summary>
    protected override void HandleTap()
    {
        if (propHolders.DidPerformTapReaction() | IsTapHandled)
        {
            IsTapHandled = false;
            return;
        }
        float chance = IsSitting ? 1 : Chance.Value;
        if (chance <= .1f) Fart();
        else if (chance <= .5f) Laugh();
        else WaveAt(null);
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
            point.Attach(this);
            doOnComplete?.Invoke();
        }

        void End()
        {
            point.CancelReservationFor(this);
            doAlways?.Invoke();
        }
    }

    void CancelTask(ITouchable figure, PointerEvent pointer) => StopTask();

    IEnumerator<Wait> WaitForIdleness()
    {
        while (!IsIdle) yield return Wait.Frame;
        while (whenIdleActions.TryDequeue(out var action)) action();
    }
}
