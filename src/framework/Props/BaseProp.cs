using Mobbi.AttachPoints;

namespace Mobbi.Props;

/// <summary>
/// A thing that children drag about: food, cups, tools, balloons. Near one of its points it is pulled in and stays there; dropped anywhere
/// else it hops back to where it came from.
/// </summary>
/// <example when="Taps and drags" seen="Treehouse/Eat">
/// `BaseProp`, with the `attachPoints` that it may be dropped on; derive from it for what else it does
/// </example>
public class BaseProp : AbstractTouchable, IAttachable, IAttachPointCollection, ILooseItem
{
    // Squared distance on the ground at which it has arrived at a point.
    const float Arrived = .02f;

    // How far from the edge of the picture it stays: let go beside it, it would be out of reach of all fingers.
    const float ScreenMargin = .3f;

    const float PullTime = .02f;
    const float ReturnTime = .25f;
    const float ReturnHeight = 1.5f;

    /// <summary>Off, its middle jumps under the finger.</summary>
    public bool useDragOffset = true;

    /// <summary>No finger drags it lower.</summary>
    public float groundLevel;

    /// <summary>
    /// A point of the plane in which it is dragged. Only its depth matters. The scene sets it; later on <see cref="DraggingPlane"/> counts.
    /// </summary>
    public Vector3 draggingPlane;

    /// <summary>How it is turned while it is dragged, in degrees. The scene sets it; later on <see cref="DragRotation"/> counts.</summary>
    public Vector3 dragRotation;

    /// <summary>Where it may be dropped.</summary>
    public List<AttachPoint> attachPoints = [];

    /// <summary>Dropped away from every point, it hops back.</summary>
    public bool returnToOrigin = true;

    /// <summary>The hands that it fits into.</summary>
    public HoldPosition holdPosition;

    /// <summary>How fast it is being pulled toward a point.</summary>
    protected Vector3 positionVelocity;

    Vector3 dragOffset;
    Vector3 dragTarget;
    Vector3 originalPosition;
    Vector3 originalRotation;
    float rotationVelocity;
    bool isPulledIn;
    long lastFollowFrame;
    AttachPoint? prevAttachPoint;
    AttachPoint? originalPoint;
    AttachPoint? pointBeforeDrag;
    TweenSequence? returnTween;

    public event Action<IAttachable, AttachPoint>? OnAttached;

    public event Action<IAttachable, AttachPoint>? OnDetached;

    /// <summary>It has hopped back, and lies where it came from unless somebody else is there by now.</summary>
    public event Action<IAttachable>? OnReturnedToOriginalPosition;

    public Plane DraggingPlane { get; set; }

    public Quaternion DragRotation { get; set; }

    public AttachPoint? AttachPoint { get; set; }

    public bool IsAttached => AttachPoint.IsAlive();

    bool ILooseItem.IsDropped => !IsDragging && !IsAttached && MathF.Abs(Transform.Position.X - dragTarget.X) < ILooseItem.MaxSlideDistance;

    /// <summary>The one nearest to where it is now, as seen on the screen.</summary>
    public AttachPoint? NearestAttachPoint => Camera.Main is { } camera
        ? DistanceUtils.GetNearestAttachPointByScreenDistance(Transform.Position, attachPoints, camera, checkSnapDistance: false)
        : null;

    /// <summary>Where the finger would have it, in the plane in which it is dragged; or where play has laid it down.</summary>
    protected Vector3 DragTarget
    {
        get => dragTarget;
        set => dragTarget = value;
    }

    Transform IAttachable.transform => Transform;

    public bool Contains(AttachPoint point) => attachPoints.Contains(point);

    public bool CanHoldInPosition(HoldPosition position) => (holdPosition & position) != 0;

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

    /// <summary>Asks a point to take it; none asks nobody.</summary>
    public virtual void AttachToPoint(AttachPoint? point) => point.OrNull()?.Attach(this);

    public virtual void Detach() => AttachPoint.OrNull()?.Detach(this);

    public virtual void HandleAttachedToPoint(AttachPoint point)
    {
        // It may have been on its way home.
        returnTween?.Kill();
        AttachPoint = point;
        OnAttached?.Invoke(this, point);
    }

    public virtual void HandleDetachedFromPoint(AttachPoint point)
    {
        AttachPoint = null;
        OnDetached?.Invoke(this, point);
    }

    /// <summary>Sends it home, unless a finger has it.</summary>
    public void Release()
    {
        if (IsDragging) return;
        Detach();
        ReturnToOriginalPosition();
    }

    /// <param name="rotation">In degrees.</param>
    public void SetOrigin(Vector3 position, Vector3 rotation) => (originalPosition, originalRotation) = (position, rotation);

    public void SetOriginPoint(AttachPoint? point) => originalPoint = point;

    /// <summary>Hops to where it came from. A finger may catch it on its way.</summary>
    public virtual void ReturnToOriginalPosition()
    {
        var (position, rotation) = originalPoint.OrNull() is { Transform: var home }
            ? (home.Position, home.Angles) : (originalPosition, originalRotation);
        returnTween?.Kill();
        returnTween = Tweening.Sequence(Transform);
        returnTween.Append(Transform.JumpTo(position, ReturnHeight, ReturnTime))
            .Join(Transform.RotateTo(rotation, ReturnTime))
            .While(() => !IsDragging)
            .WhenDone(() =>
            {
                AttachToPoint(originalPoint);
                OnReturnedToOriginalPosition?.Invoke(this);
            });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        DraggingPlane = DragPlane.Through(draggingPlane);
        DragRotation = Angle.Euler(dragRotation);
    }

    protected override void OnStarted()
    {
        // The point may be gone when it wants to come home.
        originalPoint = AttachPoint.OrNull();
        SetOrigin(Transform.Position, Transform.Angles);
    }

    /// <summary>Whoever holds it has to hear that there is nothing left to hold, unless both end together.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (AttachPoint.IsAlive()) Detach();
    }

    /// <summary>The one point that is asked to take it when a finger holds it there.</summary>
    protected virtual AttachPoint? FindPointNear(Vector3 position, Camera camera) =>
        DistanceUtils.GetNearestAttachPointByScreenDistance(position, attachPoints, camera, checkSnapDistance: true);

    /// <summary>Changes where a finger takes the prop, and how that is turned.</summary>
    protected virtual (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position, rotation);

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        returnTween?.Kill();
        var position = Transform.Position;
        var grip = useDragOffset ? DragPlane.GrabPoint(eventData, position, Camera.Main) : null;
        dragOffset = grip is { } point ? position - point : default;
        dragTarget = position;
        prevAttachPoint = AttachPoint;
        isPulledIn = false;
    }

    protected override void HandleDragUpdate(PointerEvent eventData) => Follow(eventData);

    // Near a point it comes all the way, also when the finger rests there.
    protected override void OnUpdate()
    {
        if (isPulledIn && IsDragging && lastFollowFrame != Time.Frame && touchInput.TouchData is { } pointer) Follow(pointer);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (!IsAttached && returnToOrigin) ReturnToOriginalPosition();
    }

    /// <summary>Its finger has thrown it: no point holds it up.</summary>
    private protected virtual bool IsThrown => false;

    private protected override void LeaveForDrag() => pointBeforeDrag = AttachPoint;

    private protected override void SettleAfterDrag(PointerEvent pointer)
    {
        if (!IsAttached && !IsThrown) attachPoints.FindBelow(this, dragTarget, pointer, pointBeforeDrag, falls: true,
            Accepts)?.Attach(this);
    }

    void Follow(PointerEvent pointer)
    {
        if (Camera.Main is not { } camera) return;
        lastFollowFrame = Time.Frame;
        isPulledIn = false;
        // A finger that points past the plane leaves it where it was.
        if (DraggingPlane.PointUnder(pointer, camera) is { } point) dragTarget =
            camera.ClampToView(point + dragOffset, ScreenMargin, groundLevel);
        var near = FindPointNear(dragTarget, camera);
        if (near is not null && Accepts(near))
        {
            if (prevAttachPoint != near) LeavePreviousPoint();
            PullTo(near);
        }
        else
        {
            LeavePreviousPoint();
            SetPose(dragTarget with { Y = MathF.Max(dragTarget.Y, groundLevel) }, DragRotation);
        }
        prevAttachPoint = near;
    }

    // It is pulled in until it is right above or below the point, and attached then.
    void PullTo(AttachPoint point)
    {
        var target = point.Transform;
        isPulledIn = (Transform.Position - target.Position).With(y: 0).LengthSquared() > Arrived;
        if (isPulledIn)
        {
            float seconds = point.shouldOverrideSnapSpeed ? 1 - point.snapSpeed : PullTime;
            SetPose(Smooth.Damp(Transform.Position, target.Position.Add(y: point.snapHeight), ref positionVelocity, seconds),
                GeometryClasses.SmoothDampRotation(Transform.Rotation, target.Rotation, ref rotationVelocity, seconds));
        }
        else if (!IsAttached)
        {
            point.Attach(this);
            positionVelocity = default;
            rotationVelocity = 0;
        }
    }

    void SetPose(Vector3 position, Quaternion rotation)
    {
        (position, rotation) = ModifyDragPositionAndRotation(position, rotation);
        Transform.SetPose(position, rotation);
    }

    bool Accepts(AttachPoint point) => point.CanAttach(this) && (point is not PropHoldPoint hand || hand.CanHoldProp(this));

    void LeavePreviousPoint()
    {
        if (prevAttachPoint.OrNull() is { } point && point.IsOccupiedBy(this)) point.Detach(this);
    }
}
