using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>
/// Figure: a small person or animal that the player can tap, drag, seat and feed. The figure is always in one <see cref="ITottleState"/>,
/// which determines what it does. Methods that request an action, such as <see cref="Laugh"/>, return whether the figure has started the
/// action.
/// </summary>
public class MobbiTottle : AbstractTouchable, IAttachable, IHoldTarget, IAttachTarget, IAttachPointCollection,
    IVisibilityChangeHandler, IHealthCheck, IRepositionable
{
    /// <summary>Rotation with which a figure faces the camera.</summary>
    public static readonly Quaternion FacingCamera = Angle.LookRotation(-Vector3.UnitZ);

    /// <summary>Default duration of a figure's jump, in seconds.</summary>
    public const float JumpSeconds = .5f;

    /// <summary>Height above the ground, in units, above which a figure counts as being in the air.</summary>
    internal const float MinAirHeight = .01f;

    // Distance within which a figure counts as standing at its place in a queue, in units.
    const float QueueStep = .6f;

    // How long the waving figure looks at its target, in seconds.
    const float WaveLookSeconds = 2;

    /// <summary>
    /// Component that controls the figure's animations. By default, the one on the object or its children, which is added if necessary.
    /// </summary>
    public BaseTottleAnimator animator = null!;

    /// <summary>
    /// Component for the head of the figure. By default, the one on the object or its children, which is added if necessary.
    /// </summary>
    public TottleHead head = null!;

    /// <summary>Renderer that determines whether the figure is visible to a camera.</summary>
    public Renderer? visibilityRenderer;

    /// <summary>Face component with the figure's expressions. Null for animals.</summary>
    public TottleHumanFace? face;

    /// <summary>Y coordinate of the floor on which the figure stands, in world space.</summary>
    public float groundLevel;

    /// <summary>Attach points to which the player can drag the figure.</summary>
    public List<AttachPoint> attachPoints = [];

    /// <summary>Height above the floor, in units, at or above which a released figure falls. Below it, the figure is put down.</summary>
    public float dragHengHeight = .5f;

    /// <summary>
    /// Factory for the prop holders that determine what the figure does with props. See <see cref="AddPropHolderComponents"/>.
    /// </summary>
    protected readonly PropHolderFactory propHolderFactory = new();

    /// <summary>Holders, such as hands, that currently contain a prop of this figure.</summary>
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

    /// <summary>Current state of the figure. Null before the first frame.</summary>
    public ITottleState? CurrentState => currentState;

    public virtual bool IsIdle => currentState is IdleState;

    /// <summary>Whether the figure has a <see cref="FigureTask"/>, even if it stands idle between two steps.</summary>
    public bool IsBusy => task is { IsRunning: true };

    public virtual bool IsInAir => !IsAttached && Transform.Position.Y > groundLevel + MinAirHeight;

    public virtual bool IsSitting => animator.IsSitting;

    public virtual bool IsAttached => AttachPoint.IsAlive();

    /// <summary>
    /// Whether the figure is visible to a camera. Also true if only its shadow is. See also <see cref="Camera.IsInView"/>.
    /// </summary>
    public virtual bool IsVisible => visibilityRenderer.AliveOrNull() is { IsVisible: true };

    bool IRepositionable.CanStepAside => IsIdle && IsFreeOnFloor;

    bool IRepositionable.IsStationary => IsActiveAndEnabled && !IsDragging && !IsInAir && CurrentState is not WalkingState;

    /// <summary>
    /// Whether the figure stands on the floor and is free to move aside: it has no seat and no task, and is not being dragged.
    /// </summary>
    protected virtual bool IsFreeOnFloor =>
        IsActiveAndEnabled && !IsBusy && !IsInQueue && !IsAttached && !IsSitting && !IsInAir && !IsDragging;

    Vector3 IRepositionable.ClampToBounds(Vector3 position) => ModifyDragPositionAndRotation(position, Transform.Rotation).Position;

    void IRepositionable.AnimateSteps(float speed)
    {
        IsSteppingAside = speed > 0;
        (CurrentState as IdleState)?.AnimateSteps(speed);
    }

    /// <summary>Place of the figure in a <see cref="FigureQueue{T}"/>, or null.</summary>
    internal Transform? QueuePlace { get; set; }

    /// <summary>Whether the figure stands at its place in a queue.</summary>
    internal bool IsInQueue => QueuePlace is { } target && (Transform.Position - target.Position).With(y: 0).Length() < QueueStep;

    /// <summary>Whether the figure is currently moving aside for other figures, which then do not avoid it.</summary>
    internal bool IsSteppingAside { get; private set; }

    public virtual bool IsHoldingProp => propHolders.Count > 0;

    public virtual bool IsHoldingTwoHandedProp => propHolders.Contains(HoldPosition.BothHands);

    public virtual bool IsHoldingLeftHandProp => propHolders.Contains(HoldPosition.LeftHand);

    public virtual bool IsHoldingRightHandProp => propHolders.Contains(HoldPosition.RightHand);

    public virtual int NumPropsHeld => propHolders.Count;

    public virtual List<IAttachable> HeldProps => [.. propHoldPoints.Select(hand => hand.Attached).OfType<IAttachable>()];

    public virtual bool IsAvailableToHoldProp => IsIdle;

    /// <summary>Attach point to which the figure is attached, or null.</summary>
    public AttachPoint? AttachPoint { get; set; }

    /// <summary>Plane in which the figure is dragged. By default, a vertical plane through its initial position.</summary>
    public Plane DraggingPlane { get; set; }

    public Transform HeadTransform => head.HeadTransform;

    public bool CanLookAround
    {
        get => head.CanLookAround;
        set => head.CanLookAround = value;
    }

    /// <summary>
    /// Whether a listener has handled the current tap. If a listener sets this to true, the figure does not react to the tap.
    /// </summary>
    public bool IsTapHandled { get; set; }

    Transform IAttachable.transform => Transform;

    string? IHealthCheck.Problem => IsTouchable ? null : "cannot be touched";

    /// <summary>
    /// Changes the state of the figure if <see cref="CanEnterState"/> allows it, and returns whether it has changed. Fails while another
    /// state change is in progress.
    /// </summary>
    public bool TrySetState(ITottleState state)
    {
        if (isLeavingState) return false;
        if (currentState is AbstractTottleState current && !current.CanBeReplacedBy(state)) return false;
        if (!CanEnterState(state)) return false;
        isLeavingState = true;
        try { currentState?.Exit(); }
        catch (Exception error) { Log.Exception(error, this); }
        isLeavingState = false;
        currentState = state;
        state.Enter(this, touchInput, animator);
        return true;
    }

    /// <summary>Whether the figure may enter a state. States that are not listed are always allowed.</summary>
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

    /// <summary>
    /// Creates the state in which the figure is dragged. Override it for figures with a different state, for example when they are dragged
    /// out of the water.
    /// </summary>
    public virtual ITottleState NewDraggingState() => new DraggingState();

    public virtual bool Laugh() => TrySetState(new LaughingState(new IdleState()));

    public virtual bool Freak() => TrySetState(new FreakingState(new IdleState()));

    public virtual bool Fart() => TrySetState(new FartingState(new IdleState()));

    public virtual bool Celebrate() => TrySetState(new CelebratingState(new IdleState()));

    public virtual bool Fret() => TrySetState(new FrettingState(new IdleState()));

    /// <summary>
    /// Makes the figure wave at a target, or at the camera if the target is null. If the figure cannot wave, it only looks at the target.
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

    /// <summary>Makes the figure jump onto an attach point, which is reserved in the meantime.</summary>
    /// <inheritdoc cref="JumpTo"/>
    public virtual bool JumpToAttachPoint(AttachPoint point, float duration, KeyframeCurve curve, float curveMultiplier = 1,
        Action? doOnComplete = null, Action? doAlways = null)
    {
        // Check the duration first, because an exception would leave the point reserved.
        float seconds = JumpingState.ValidateDuration(duration);
        return MoveToAttachPoint(point, doOnComplete, doAlways,
            (onArrival, onEnd) => JumpTo(point.Transform, seconds, curve, curveMultiplier, onArrival, onEnd));
    }

    /// <summary>
    /// Makes the figure walk to a target: around obstacles if the figure has an <see cref="AiAgent"/>, otherwise in a straight line.
    /// </summary>
    /// <param name="cancelCondition">Checked every frame. Once it returns true, the figure stops.</param>
    /// <inheritdoc cref="WalkingState"/>
    public virtual bool Seek(Transform target, float stoppingDistance = 1, bool doRun = false, Action? doOnComplete = null,
        Action? doAlways = null, Func<bool>? cancelCondition = null) =>
        IsIdle && TrySetState(this.Get<AiAgent>() is { } agent
            ? new SeekState(target, agent, stoppingDistance, doRun, doOnComplete, doAlways, cancelCondition)
            : new DefaultSeekState(target, stoppingDistance, doRun, doOnComplete, doAlways, cancelCondition));

    /// <summary>Makes the figure walk to an attach point and attach to it. The point is reserved in the meantime.</summary>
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

    /// <summary>Makes the figure walk along the path of its <see cref="AiAgent"/>, which is required.</summary>
    /// <inheritdoc cref="WalkingState"/>
    public virtual bool FollowPath(bool loop, float stoppingDistance = 1, bool doRun = false, Action? doOnComplete = null,
        Action? doAlways = null) =>
        IsIdle && this.Get<AiAgent>() is { } agent
        && TrySetState(new FollowPathState(agent, stoppingDistance, loop, doRun, doOnComplete, doAlways));

    /// <summary>Makes the figure walk to random positions for a limited time. Requires an <see cref="AiAgent"/>.</summary>
    /// <param name="duration">Duration in seconds.</param>
    /// <inheritdoc cref="WalkingState"/>
    public virtual bool Wander(float duration = 5, bool doRun = false, Action? doOnComplete = null, Action? doAlways = null) =>
        IsIdle && this.Get<AiAgent>() is { } agent && TrySetState(new WanderState(agent, duration, doRun, doOnComplete, doAlways));

    /// <summary>
    /// Calls an action as soon as the figure is idle, or immediately if it already is. An action that is already waiting is not added
    /// again. All waiting actions are called together, even if the first one makes the figure busy.
    /// </summary>
    public void WhenIdle(Action action)
    {
        if (!whenIdleActions.Contains(action)) whenIdleActions.Enqueue(action);
        Restart(ref waitingForIdle, WaitForIdleness());
    }

    public void ClearWhenIdleActions() => whenIdleActions.Clear();

    /// <summary>
    /// Starts a task of the figure, which replaces the current one. The first step begins immediately if the figure is idle.
    /// </summary>
    public FigureTask Do(Func<FigureTask, IEnumerator<Wait>> job)
    {
        StopAllTasks();
        var newTask = new FigureTask(this);
        task = newTask;
        newTask.Start(job);
        return newTask;
    }

    /// <summary>Stops the current task of the figure. Its clean-up may start another one.</summary>
    public void StopTask() => task?.Stop();

    /// <summary>Stops the current task of the figure, and all tasks that its clean-up starts.</summary>
    public void StopAllTasks()
    {
        while (IsBusy) StopTask();
    }

    /// <summary>
    /// Resets the figure to idle: cancels its drag, tasks and waiting actions, detaches it from its seat, and moves it to the ground if it
    /// is in the air.
    /// </summary>
    public void Rest()
    {
        CancelDrag();
        StopAllTasks();
        ClearWhenIdleActions();
        Detach();
        if (CurrentState is not AbstractTottleState current) return;
        if (current.IsInProgress)
        {
            Transform.Position = Transform.Position with { Y = groundLevel };
            animator.IsInAir = false;
        }
        IdleState idle = new();
        current.ExitWith(idle);
        TrySetState(idle);
    }

    /// <summary>Returns a random hold point of the figure for a prop, or null if there is none.</summary>
    /// <param name="onlyIfAvailable">Whether to ignore hold points that are occupied or reserved.</param>
    public PropHoldPoint? GetHoldPointFor(BaseProp? prop, bool onlyIfAvailable)
    {
        if (!prop.IsAlive())
        {
            Log.Warning("[MobbiTottle::GetHoldPointFor] Attempting to get Hold Point for a NULL prop. Get right.");
            return null;
        }
        return propHoldPoints.Where(hand => prop.Contains(hand) && (!onlyIfAvailable || hand.IsAvailable)).RandomElement();
    }

    /// <summary>Whether the figure can hold a prop in addition to those that it already holds.</summary>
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
        // Props that were in the hand from the beginning have no holder, because no event was raised for them.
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

    /// <summary>Shows a facial expression of the figure for a duration in seconds. Has no effect on animals.</summary>
    /// <param name="expression">One of the values of <see cref="HumanExpression"/>.</param>
    public void PushExpression(Vector3 expression, float duration, bool overwritePreviousExpressions) =>
        face.AliveOrNull()?.PushExpression(expression, duration, overwritePreviousExpressions);

    public void PopExpression() => face.AliveOrNull()?.PopExpression();

    public void ClearExpressions() => face.AliveOrNull()?.ClearExpressions();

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
        if (point.AliveOrNull() is not { } free || !free.CanAttach(this)) return;
        free.Attach(this);
        ResetNeck();
    }

    public virtual void Detach()
    {
        if (AttachPoint.AliveOrNull() is not { } point) return;
        point.Detach(this);
        ResetNeck();
    }

    public virtual void HandleAttachedToPoint(AttachPoint point)
    {
        AttachPoint = point;
        // A figure that was moving, or getting up after a fall, stops when it is seated. Only a drag continues.
        if (CurrentState is AbstractTottleState current and not DraggingState)
        {
            bool isMoving = current.IsInProgress || current is WalkingState or LandingState or StandUpState;
            if (isMoving) current.ExitWith(new IdleState());
        }
        OnAttached?.Invoke(this, point);
    }

    public virtual void HandleDetachedFromPoint(AttachPoint point)
    {
        AttachPoint = null;
        OnDetached?.Invoke(this, point);
    }

    /// <summary>Returns the rotation of the figure while it is dragged through the air.</summary>
    public virtual Quaternion GetInAirDragRotation() => Transform.Rotation;

    /// <summary>Returns the position and rotation of the figure for a drag. Override it to limit where the figure can be dragged.</summary>
    public virtual (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position, rotation);

    /// <summary>Whether the player has thrown the figure. A thrown figure does not snap to attach points.</summary>
    private protected virtual bool IsThrown => false;

    // Notify the state before any listener, so that listeners cannot change it in the meantime.
    private protected override void PrepareForDrag()
    {
        pointBeforeDrag = AttachPoint;
        (currentState as AbstractTottleState)?.HandleTouch(touchInput.TouchData, 0, MobbiTouchInputType.DragBegin);
    }

    private protected override void SnapAfterDrag(PointerEvent pointer)
    {
        Restart(ref settling, FreeSpaceSearch.MoveToFreeSpace(this));
        if (IsAttached || IsThrown || CurrentState is not DraggingState drag) return;
        bool falls = Transform.Position.Y >= groundLevel + dragHengHeight;
        var point = attachPoints.FindDropPoint(this, drag.GetPositionUnder(pointer), pointer, pointBeforeDrag, falls,
            candidate => candidate.CanAttach(this));
        if (point is null) return;
        point.Attach(this);
        animator.IsInAir = false;
        animator.IsSitting = point.shouldTriggerSit;
    }

    // A short drag that counts as a tap has not moved the figure. Make it idle, so that it can react immediately.
    private protected override void RevertImpreciseTap()
    {
        if (IsInAir || currentState is not AbstractTottleState { IsDragState: true } current) return;
        IdleState next = new();
        current.ExitWith(next);
        TrySetState(next);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        animator ??= this.GetInChildren<BaseTottleAnimator>() ?? this.Add<BaseTottleAnimator>();
        head ??= this.GetInChildren<TottleHead>() ?? this.Add<TottleHead>();
        DraggingPlane = CreateDraggingPlane();
        AddPropHolderComponents();
        propHoldPoints = [.. this.GetAllInChildren<PropHoldPoint>()];
        visibilityRenderer ??= this.GetInChildren<Renderer>();
        VisibilityChanger.AddTo(visibilityRenderer, this);
        // Copies of a figure that was already created have this listener, too.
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

    protected virtual Plane CreateDraggingPlane() => DragPlane.CreateThrough(Transform.Position);

    /// <summary>
    /// Registers the prop holders that determine what the figure can do with props. If several accept a prop, the first one is used.
    /// </summary>
    protected virtual void AddPropHolderComponents()
    {
        propHolderFactory.AddPropHolderComponent(new DefaultFoodHolder());
        propHolderFactory.AddPropHolderComponent(new DefaultDrinkHolder());
        propHolderFactory.AddPropHolderComponent(new DefaultGuitarHolder());
    }

    /// <summary>Makes the figure use its props. Without a prop, it waves, laughs or farts, or only waves if it is seated.</summary>
    protected override void HandleTap()
    {
        const float FartProbability = .1f;
        const float LaughProbability = .4f;
        bool isHandledByProp = propHolders.DidPerformTapReaction();
        if (isHandledByProp || IsTapHandled)
        {
            IsTapHandled = false;
            return;
        }
        if (IsSitting)
        {
            WaveAt(null);
            return;
        }
        float random = GameRandom.NextValue;
        if (random <= FartProbability) Fart();
        else if (random <= FartProbability + LaughProbability) Laugh();
        else WaveAt(null);
    }

    /// <summary>Makes the figure move to an attach point and attach to it. The point is reserved in the meantime.</summary>
    /// <param name="startMovement">Starts the movement and returns whether the figure has accepted it. Receives a callback for the arrival
    /// and one for the end of the movement.</param>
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

    void CancelTask(ITouchable figure, PointerEvent pointer) => StopTask();

    IEnumerator<Wait> WaitForIdleness()
    {
        while (!IsIdle) yield return Wait.NextFrame;
        while (whenIdleActions.TryDequeue(out var action)) action();
    }
}
