using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>
/// The small figure whom children tap, carry about, seat and feed. It always does one thing at a time, its state; whoever wants something
/// of it asks, and hears whether it does that.
/// </summary>
public partial class MobbiTottle : AbstractTouchable, IAttachable, IHoldTarget, IAttachTarget, IAttachPointCollection,
    IVisibilityChangeHandler, ICanAil, IMakesRoom
{
    /// <summary>How it stands when it looks out of the picture.</summary>
    public static readonly Quaternion TowardViewer = Angle.LookAlong(-Vector3.UnitZ);

    // How high above the ground it may stand without being in the air.
    const float Lifted = .01f;

    /// <summary>Belongs to the figure. If the scene names none, it is looked for, and made if there is none.</summary>
    public BaseTottleAnimator animator = null!;

    /// <inheritdoc cref="animator"/>
    public TottleHead? head;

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

    ITottleState? currentState;
    PropHoldPoint[] propHoldPoints = [];
    AttachPoint? pointBeforeDrag;
    bool isLeavingState;

    public event Action<MobbiTottle, bool>? OnVisibilityChanged;

    public event Action<MobbiTottle, IAttachable, AttachPoint>? OnPropHeld, OnPropReleased, OnPropAttached, OnPropDetached;

    public event Action<IAttachable, AttachPoint>? OnAttached, OnDetached;

    /// <summary>None before its first frame.</summary>
    public ITottleState? CurrentState => currentState;

    public virtual bool IsIdle => currentState is IdleState;

    public virtual bool IsInAir => !IsAttached && Transform.Position.Y > groundLevel + Lifted;

    public virtual bool IsSitting => animator.IsSitting;

    public virtual bool IsAttached => AttachPoint.IsAlive();

    public virtual bool IsVisible => visibilityRenderer.OrNone() is { IsVisible: true };

    bool IMakesRoom.StandsFree => IsRunning && IsIdle && !IsBusy && !IsAttached && !IsSitting && !IsInAir && !IsDragging;

    public virtual bool IsHoldingProp => propHolders.Count > 0;

    public virtual bool IsHoldingTwoHandedProp => propHolders.Contains(HoldPosition.BothHands);

    public virtual bool IsHoldingLeftHandProp => propHolders.Contains(HoldPosition.LeftHand);

    public virtual bool IsHoldingRightHandProp => propHolders.Contains(HoldPosition.RightHand);

    public virtual int NumPropsHeld => propHolders.Count;

    public virtual List<IAttachable> HeldProps => [.. propHoldPoints.Select(hand => hand.Attached).OfType<IAttachable>()];

    public virtual bool IsAvailableToHoldProp => IsIdle;

    /// <summary>Where it is, or none.</summary>
    public AttachPoint? AttachPoint { get; set; }

    public IReadOnlyList<AttachPoint> AttachPoints => attachPoints;

    /// <summary>Where fingers carry it; at first the upright plane that it was made in.</summary>
    public Plane DraggingPlane { get; set; }

    public float DragHangHeight => dragHengHeight;

    public float GroundLevel => groundLevel;

    public TottleHead Head => head!;

    public Transform HeadTransform => Head.HeadTransform;

    public bool CanLookAround
    {
        get => Head.CanLookAround;
        set => Head.CanLookAround = value;
    }

    /// <summary>To be set by whoever answers to a tap, so that the figure does not.</summary>
    public bool IsTapHandled { get; set; }

    Transform IAttachable.transform => Transform;

    string? ICanAil.Ailment => IsTouchable ? null : "cannot be touched";

    /// <summary>
    /// Lets it do something else, if it may; see <see cref="CanEnterState"/>. While one state ends, nobody can put another in place of the
    /// one that comes.
    /// </summary>
    public bool TrySetState(ITottleState state)
    {
        if (isLeavingState || !CanEnterState(state)) return false;
        isLeavingState = true;
        try { currentState?.Exit(); }
        catch (Exception error) { Log.Exception(error, this); }
        isLeavingState = false;
        currentState = state;
        state.Enter(this, touchInput, animator!);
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
        // A meal in the middle of a fall would leave it up there.
        EatingState or DrinkingState => IsIdle || !IsInAir,
        _ => true,
    };

    /// <summary>How fingers carry it when it comes out of the water, down from balloons and the like.</summary>
    public virtual ITottleState NewDraggingState() => new DraggingState();

    public void HandleVisibilityChanged(bool visible) => OnVisibilityChanged?.Invoke(this, visible);

    public void ResetNeck() => Head.ResetNeckRotations();

    public void SetTemporaryObjectOfInterest(Transform transform, float timeOut, bool overrideCurrent) =>
        Head.SetTemporaryObjectOfInterest(transform, timeOut, overrideCurrent);

    /// <param name="expression">See <see cref="HumanExpression"/>.</param>
    public void PushExpression(Vector3 expression, float duration, bool overwritePreviousExpressions) =>
        face.OrNone()?.PushExpression(expression, duration, overwritePreviousExpressions);

    public void PopExpression() => face.OrNone()?.PopExpression();

    public void ClearExpressions() => face.OrNone()?.ClearExpressions();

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
        if (point.OrNone() is not { } free || !free.CanAttach(this)) return;
        free.Attach(this);
        ResetNeck();
    }

    public virtual void Detach()
    {
        if (!IsAttached) return;
        AttachPoint!.Detach(this);
        ResetNeck();
    }

    /// <summary>Its finger has thrown it: no point holds it up.</summary>
    private protected virtual bool IsThrown => false;

    private protected override void LeaveForDrag() => pointBeforeDrag = AttachPoint;

    private protected override void SettleAfterDrag(PointerEvent finger)
    {
        if (IsAttached || IsThrown || CurrentState is not DraggingState drag) return;
        var held = drag.PlaceUnder(finger);
        if (attachPoints.FindBelow(this, held, finger, pointBeforeDrag, falls: Transform.Position.Y >= groundLevel + dragHengHeight,
            point => point.CanAttach(this)) is not { } point) return;
        point.Attach(this);
        (animator.IsInAir, animator.IsSitting) = (false, point.ShouldTriggerSit);
    }

    public virtual void HandleAttachedToPoint(AttachPoint point)
    {
        AttachPoint = point;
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

    protected override void OnCreated()
    {
        base.OnCreated();
        animator ??= this.GetBelow<BaseTottleAnimator>() ?? this.With<BaseTottleAnimator>();
        head ??= this.GetBelow<TottleHead>() ?? this.With<TottleHead>();
        DraggingPlane = CreateDraggingPlane();
        AddPropHolderComponents();
        propHoldPoints = [.. this.GetAllBelow<PropHoldPoint>()];
        visibilityRenderer ??= this.GetBelow<Renderer>();
        VisibilityChanger.Relay(visibilityRenderer, this);
        OnDragBegin -= DropErrand;
        OnDragBegin += DropErrand;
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
        float chance = IsSitting ? 1 : Chance.Share;
        if (chance <= .1f) Fart();
        else if (chance <= .5f) Laugh();
        else WaveAt(null);
    }
}
