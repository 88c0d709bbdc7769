using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>
/// Figure: a small toy person or animal that the player can tap, drag, seat and feed. What it does is determined by its current
/// <see cref="ITottleState"/>. Methods that request an action, such as <see cref="Laugh"/>, return false if the figure cannot start it.
/// </summary>
public partial class MobbiTottle : AbstractFigure, IHoldTarget, IAttachTarget, IVisibilityChangeHandler, IHealthCheck, IRepositionable,
    IFollowsPointer
{
    /// <summary>Rotation in which a figure faces the camera.</summary>
    public static readonly Quaternion FacingCamera = Angle.LookRotation(-Vector3.UnitZ);

    /// <summary>Minimum height above the ground for a figure to count as airborne, in world units.</summary>
    internal const float MinAirHeight = .01f;

    /// <summary>Maximum distance from its waiting position at which a figure counts as being in the queue, in world units.</summary>
    const float QueuePlaceRadius = .6f;

    /// <summary>Y coordinate of the ground that the figure stands on, in world space.</summary>
    public float groundLevel;

    /// <summary>
    /// Minimum height above the ground from which a released figure falls, in world units. Below it, the figure is put straight on the
    /// ground.
    /// </summary>
    public float dragHengHeight = .5f;

    readonly FigureStateMachine stateMachine = new();
    Coroutine? freeSpaceMovement;
    AttachPoint? pointBeforeDrag;

    public event Action<MobbiTottle, bool>? OnVisibilityChanged;

    /// <summary>Current state of the figure. Null before the first frame.</summary>
    public ITottleState? CurrentState => stateMachine.Current;

    public virtual bool IsIdle => CurrentState is IdleState;

    bool IFollowsPointer.FollowsPointer => IsDraggable;

    public virtual bool IsInAir => !IsAttached && Transform.Position.Y > groundLevel + MinAirHeight;

    /// <summary>
    /// Whether the figure stands on the ground and is free to move aside. False if it is seated, dragged, waiting in a queue or busy with a
    /// task.
    /// </summary>
    protected virtual bool IsFreeOnFloor =>
        IsActiveAndEnabled && !IsBusy && !IsInQueue && IsOnFeet;

    /// <summary>Whether the figure stands on the ground. False if it is seated, dragged or airborne.</summary>
    internal bool IsOnFeet => !IsSitting && !IsAttached && !IsDragging && !IsInAir;

    /// <summary>
    /// Minimum y coordinate from which a released figure falls, in world space. Below it, the figure is put straight on the ground.
    /// </summary>
    internal float MinFallY => groundLevel + dragHengHeight;

    /// <summary>Whether the figure is idle and has both hands free for a gesture.</summary>
    internal bool CanGesture => IsIdle && !IsHoldingProp && !IsDragging;

    /// <summary>The figure's waiting position in a <see cref="FigureQueue{T}"/>, or null if it is not in a queue.</summary>
    internal Transform? QueuePlace { get; set; }

    /// <summary>Whether the figure is at its waiting position in a queue.</summary>
    internal bool IsInQueue => QueuePlace is { } target && (Transform.Position - target.Position).With(y: 0).Length() < QueuePlaceRadius;

    /// <summary>Whether the figure is moving aside to make room for others, which then do not avoid it.</summary>
    internal bool IsSteppingAside { get; private set; }

    /// <summary>Whether the player has thrown the figure. A thrown figure does not snap to attach points when released.</summary>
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
    /// Whether the figure can enter a state. By default, this is up to the state: see <see cref="AbstractTottleState.CanBegin"/>.
    /// </summary>
    public virtual bool CanEnterState(ITottleState? state) => state is not AbstractTottleState figureState || figureState.CanBegin(this);

    public void HandleVisibilityChanged(bool visible) => OnVisibilityChanged?.Invoke(this, visible);

    /// <summary>
    /// Creates the state in which the figure is dragged. Override it for figures that behave differently, for example because they are
    /// dragged out of the water.
    /// </summary>
    public virtual ITottleState NewDraggingState() => new DraggingState();

    Vector3 IRepositionable.ClampToBounds(Vector3 position) => ModifyDragPositionAndRotation(position, Transform.Rotation).Position;

    // The dragged figure walks near the ground.
    Vector3 IFollowsPointer.ClampDragPosition(Vector3 position) =>
        ((IRepositionable)this).ClampToBounds(position.Y < MinFallY ? position with { Y = groundLevel } : position);

    // A floating figure does not walk back onto the screen: it floats to the nearest free place there.
    void IRepositionable.GetUp()
    {
        if (CurrentState is FloatWithBalloonState) TrySetState(new FloatWithBalloonState());
    }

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
        var position = drag.GetPositionUnder(pointer);
        bool isOnGround = position.Y < MinFallY;
        if (isOnGround) position.Y = groundLevel;
        return FindDropPoint(pointer, position, pointBeforeDrag, candidate => candidate.CanAttach(this), isOnGround);
    }

    // A figure that was moving, or getting up after a fall, stops when it is seated. Only a drag continues.
    private protected override void StopMoving()
    {
        if (ActiveState is { StopsWhenAttached: true } current) current.ExitWith(new IdleState());
    }
}
