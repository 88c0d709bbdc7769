using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>
/// Figure: a small person or animal that the player can tap, drag, seat and feed. The figure is always in one <see cref="ITottleState"/>,
/// which determines what it does. Methods that request an action, such as <see cref="Laugh"/>, return whether the figure has started the
/// action.
/// </summary>
public partial class MobbiTottle : AbstractTouchable, IAttachable, IHoldTarget, IAttachTarget, IAttachPointCollection,
    IVisibilityChangeHandler, IHealthCheck, IRepositionable
{
    /// <summary>Rotation with which a figure faces the camera.</summary>
    public static readonly Quaternion FacingCamera = Angle.LookRotation(-Vector3.UnitZ);

    /// <summary>Height above the ground, in units, above which a figure counts as being in the air.</summary>
    internal const float MinAirHeight = .01f;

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

    readonly Queue<Action> whenIdleActions = [];
    Coroutine? waitingForIdle;
    ITottleState? currentState;
    FigureTask? task;
    bool isLeavingState;

    public event Action<MobbiTottle, bool>? OnVisibilityChanged;

    /// <summary>Current state of the figure. Null before the first frame.</summary>
    public ITottleState? CurrentState => currentState;

    public virtual bool IsIdle => currentState is IdleState;

    /// <summary>Whether the figure has a <see cref="FigureTask"/>, even if it stands idle between two steps.</summary>
    public bool IsBusy => task is { IsRunning: true };

    public virtual bool IsInAir => !IsAttached && Transform.Position.Y > groundLevel + MinAirHeight;

    public virtual bool IsSitting => animator.IsSitting;

    /// <summary>
    /// Whether the figure is visible to a camera. Also true if only its shadow is. See also <see cref="CameraEdges.IsInView"/>.
    /// </summary>
    public virtual bool IsVisible => visibilityRenderer.AliveOrNull() is { IsVisible: true };

    public Transform HeadTransform => head.HeadTransform;

    public bool CanLookAround
    {
        get => head.CanLookAround;
        set => head.CanLookAround = value;
    }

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

    IEnumerator<Wait> WaitForIdleness()
    {
        while (!IsIdle) yield return Wait.NextFrame;
        while (whenIdleActions.TryDequeue(out var action)) action();
    }
}
