using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>
/// Figure: a small person or animal that the player can tap, drag, seat and feed. The figure is always in one <see cref="ITottleState"/>,
/// which determines what it does. Methods that request an action, such as <see cref="Laugh"/>, return whether the figure has started the
/// action.
/// </summary>
public partial class MobbiTottle : AbstractFigure, IHoldTarget, IAttachTarget, IVisibilityChangeHandler, IHealthCheck, IRepositionable
{
    /// <summary>Rotation with which a figure faces the camera.</summary>
    public static readonly Quaternion FacingCamera = Angle.LookRotation(-Vector3.UnitZ);

    /// <summary>Height threshold above which a figure is considered in the air, in units above the ground.</summary>
    internal const float MinAirHeight = .01f;

    /// <summary>Distance tolerance for a figure at its waiting position in a queue, in units.</summary>
    const float QueuePlaceRadius = .6f;

    /// <summary>Y coordinate of the floor on which the figure stands, in world space.</summary>
    public float groundLevel;

    /// <summary>
    /// Minimum height above the floor from which a released figure falls, in units. Below it, the figure is placed on the floor.
    /// </summary>
    public float dragHengHeight = .5f;

    readonly FigureStateMachine stateMachine = new();
    Coroutine? freeSpaceMovement;
    AttachPoint? pointBeforeDrag;

    public event Action<MobbiTottle, bool>? OnVisibilityChanged;

    /// <summary>Current state of the figure. Null before the first frame.</summary>
    public ITottleState? CurrentState => stateMachine.Current;

    public virtual bool IsIdle => CurrentState is IdleState;

    public virtual bool IsInAir => !IsAttached && Transform.Position.Y > groundLevel + MinAirHeight;

    /// <summary>
    /// Whether the figure stands on the floor and is free to move aside: it has no seat and no task, and is not being dragged.
    /// </summary>
    protected virtual bool IsFreeOnFloor =>
        IsActiveAndEnabled && !IsBusy && !IsInQueue && IsOnFeet;

    /// <summary>Whether the figure stands on the ground: it is not seated, dragged or in the air.</summary>
    internal bool IsOnFeet => !IsSitting && !IsAttached && !IsDragging && !IsInAir;

    /// <summary>
    /// Y coordinate at or above which a released figure falls, in world space. Below it, the figure is placed on the floor.
    /// </summary>
    internal float MinFallY => groundLevel + dragHengHeight;

    /// <summary>Whether the figure is idle and has both hands free for a gesture.</summary>
    internal bool CanGesture => IsIdle && !IsHoldingProp && !IsDragging;

    /// <summary>Waiting position of the figure in a <see cref="FigureQueue{T}"/>, or null.</summary>
    internal Transform? QueuePlace { get; set; }

    /// <summary>Whether the figure stands at its waiting position in a queue.</summary>
    internal bool IsInQueue => QueuePlace is { } target && (Transform.Position - target.Position).With(y: 0).Length() < QueuePlaceRadius;

    /// <summary>Whether the figure is currently moving aside for other figures, which then do not avoid it.</summary>
    internal bool IsSteppingAside { get; private set; }

    /// <summary>Whether the player has thrown the figure. A thrown figure does not snap to attach points.</summary>
    private protected virtual bool IsThrown => false;

    // Current state of the figure, or null before the first frame. All states of the framework derive from this class.
    AbstractTottleState? ActiveState => CurrentState as AbstractTottleState;

    bool IRepositionable.CanStepAside => IsIdle && IsFreeOnFloor;

    bool IRepositionable.IsStationary => IsActiveAndEnabled && !IsDragging && !IsInAir && CurrentState is not WalkingState;

    string? IHealthCheck.Problem => IsTouchable ? null : "cannot be touched";

    protected override void OnCreated()
    {
        base.OnCreated();
        AddPropHolderComponents();
        propHoldPoints = [.. this.GetAllInChildren<PropHoldPoint>()];
        visibilityRenderer ??= this.GetInChildren<Renderer>();
        VisibilityChanger.AddTo(visibilityRenderer, this);
    }

    protected override void OnStarted() => SetInitialState();

    protected virtual void SetInitialState() => TrySetState(new IdleState());

    protected override void OnUpdate()
    {
        if (CurrentState?.Update(Time.Delta) is { } next) TrySetState(next);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        propHolders.Clear();
    }

    /// <inheritdoc cref="FigureStateMachine.TryEnter"/>
    public bool TrySetState(ITottleState state) => stateMachine.TryEnter(state, this, touchInput);

    /// <summary>
    /// Whether the figure may enter a state. By default, each state decides for itself: see <see cref="AbstractTottleState.CanBegin"/>.
    /// </summary>
    public virtual bool CanEnterState(ITottleState? state) => state is not AbstractTottleState figureState || figureState.CanBegin(this);

    public void HandleVisibilityChanged(bool visible) => OnVisibilityChanged?.Invoke(this, visible);

    /// <summary>
    /// Creates the state in which the figure is dragged. Override it for figures with a different state, for example when they are dragged
    /// out of the water.
    /// </summary>
    public virtual ITottleState NewDraggingState() => new DraggingState();

    Vector3 IRepositionable.ClampToBounds(Vector3 position) => ModifyDragPositionAndRotation(position, Transform.Rotation).Position;

    void IRepositionable.AnimateSteps(float speed)
    {
        IsSteppingAside = speed > 0;
        (CurrentState as IdleState)?.AnimateSteps(speed);
    }

    // Notifies the state and stops the task first, because a listener could otherwise change them.
    private protected override void PrepareForDrag()
    {
        pointBeforeDrag = AttachPoint;
        ActiveState?.HandleTouch(touchInput.TouchData, value: 0, MobbiTouchInputType.DragBegin);
        StopTask();
    }

    private protected override void SnapAfterDrag(PointerEvent pointer)
    {
        Restart(ref freeSpaceMovement, FreeSpaceSearch.MoveToFreeSpace(this));
        if (FindPointAfterDrag(pointer) is not { } point) return;
        point.Attach(this);
        animator.IsInAir = false;
        animator.IsSitting = point.shouldTriggerSit;
    }

    // Returns the attach point at which the player has released the figure, or null.
    AttachPoint? FindPointAfterDrag(PointerEvent pointer)
    {
        if (IsAttached || IsThrown || CurrentState is not DraggingState drag) return null;
        bool falls = Transform.Position.Y >= MinFallY;
        return FindDropPoint(pointer, drag.GetPositionUnder(pointer), pointBeforeDrag, falls, candidate => candidate.CanAttach(this));
    }

    // A short drag that counts as a tap has not moved the figure. Make it idle, so that it can react immediately.
    private protected override void RevertImpreciseTap()
    {
        if (!IsInAir && ActiveState is { IsDragState: true } current) ForceIdle(current);
    }

    // A figure that was moving, or getting up after a fall, stops when it is seated. Only a drag continues.
    private protected override void StopMoving()
    {
        if (ActiveState is { StopsWhenAttached: true } current) current.ExitWith(new IdleState());
    }
}
