using Mobbi.AttachPoints;

namespace Mobbi.Props;

/// <summary>
/// Base class for props: draggable objects, such as food, cups and tools. A prop snaps to attach points nearby, and jumps back to its
/// original position when dropped elsewhere.
/// </summary>
/// <example section="Touch reactions" seen="Treehouse/Eat">Set `attachPoints`, on which it can be dropped</example>
public class BaseProp : AttachableObject, ILooseItem, IFollowsPointer
{
    // Minimum distance between a dragged prop and the edges of the screen, in units. The prop stays within reach of the player.
    const float ScreenMargin = .3f;

    /// <summary>Whether the prop keeps its offset from the pointer during a drag. If false, its pivot follows the pointer.</summary>
    public bool useDragOffset = true;

    /// <summary>Minimum y coordinate of the prop during a drag, in world space.</summary>
    public float groundLevel;

    /// <summary>
    /// Any point in the vertical plane in which the prop is initially dragged. Only its z coordinate is used. To change the plane at
    /// runtime, set <see cref="AttachableObject.DraggingPlane"/>.
    /// </summary>
    public Vector3 draggingPlane;

    /// <summary>
    /// Initial setting for the rotation of the prop while it is dragged, as Euler angles in degrees. To change it at runtime, set
    /// <see cref="DragRotation"/>.
    /// </summary>
    public Vector3 dragRotation;

    /// <summary>Whether the prop jumps back to its original position when it is not dropped on an attach point.</summary>
    public bool returnToOrigin = true;

    /// <summary>Hands that can hold the prop.</summary>
    public HoldPosition holdPosition;

    /// <summary>Current velocity of the prop while it moves to an attach point, in world units per second.</summary>
    protected Vector3 positionVelocity;

    /// <summary>
    /// Position in the drag plane to which the pointer drags the prop, without snapping. Code that moves the prop can set it.
    /// </summary>
    protected Vector3 dragPosition;

    readonly PropOrigin origin;
    readonly PropSnapping snapping;
    GrabOffset grabOffset;
    long lastFollowFrame;

    // Jump to an attach point or back to the original position, or null. A new one replaces it.
    Tweener? jump;

    AttachPoint? pointBeforeDrag;

    public BaseProp()
    {
        origin = new(this);
        snapping = new(this);
    }

    /// <summary>
    /// Raised when the prop has jumped back to its original position. By then, it is attached to its original attach point again, unless
    /// another object is there.
    /// </summary>
    public event Action<IAttachable>? OnReturnedToOriginalPosition;

    public Quaternion DragRotation { get; set; }

    bool IFollowsPointer.FollowsPointer => IsDraggable;

    bool ILooseItem.IsDropped
    {
        get
        {
            bool isHeld = IsDragging || IsAttached;
            return !isHeld && MathF.Abs(Transform.Position.X - dragPosition.X) < ILooseItem.MaxSlideDistance;
        }
    }

    /// <summary>The prop's attach point that is nearest to it on the screen, at any distance, or null if it has none.</summary>
    public AttachPoint? NearestAttachPoint
    {
        get
        {
            if (Camera.Main is not { } camera) return null;
            return DistanceUtils.GetNearestAttachPointByScreenDistance(Transform.Position, attachPoints, camera, checkSnapDistance: false);
        }
    }

    /// <summary>Whether the player has thrown the prop. A thrown prop does not snap to attach points when released.</summary>
    private protected virtual bool IsThrown => false;

    public bool Contains(AttachPoint point) => attachPoints.Contains(point);

    public bool CanHoldInPosition(HoldPosition position) => (holdPosition & position) != 0;

    /// <summary>Detaches the prop, which jumps back to its original position. Has no effect while it is being dragged.</summary>
    public void Release()
    {
        if (IsDragging) return;
        Detach();
        ReturnToOriginalPosition();
    }

    /// <summary>Sets the original position and rotation that the prop jumps back to.</summary>
    /// <param name="rotation">Euler angles in degrees.</param>
    public void SetOrigin(Vector3 position, Vector3 rotation) => origin.SetPose(position, rotation);

    public void SetOriginPoint(AttachPoint? point) => origin.originalPoint = point;

    /// <summary>Makes the prop jump back to its original attach point or position. The player can catch it in mid-air.</summary>
    public virtual void ReturnToOriginalPosition() => origin.Return(onReturned: () =>
    {
        AttachToPoint(origin.originalPoint);
        OnReturnedToOriginalPosition?.Invoke(this);
    });

    /// <summary>
    /// Makes the prop jump to a target, which may be moving, and adopt its rotation. Ends any other jump. The player can catch the prop in
    /// mid-air.
    /// </summary>
    /// <param name="getTarget">Returns the position and rotation of the target in world space. Called once per frame.</param>
    internal Tweener Jump(Func<(Vector3 Position, Quaternion Rotation)> getTarget, float height, float seconds)
    {
        CancelJump();
        var start = Transform.Position;
        var startRotation = Transform.Rotation;
        jump = Tweening.OverTime(Transform, seconds, progress =>
        {
            var (position, rotation) = getTarget();
            Transform.SetPose(Curves.GetThrowPosition(start, position, height, progress), Blend.Lerp(startRotation, rotation, progress));
        });
        return jump.While(() => !IsDragging);
    }

    /// <summary>
    /// Stops the prop's jump to an attach point or back to its original position. Call this before you move the prop in response to a tap.
    /// </summary>
    protected void CancelJump() => jump?.Kill();

    protected override void OnCreated()
    {
        base.OnCreated();
        DraggingPlane = DragPlane.CreateThrough(draggingPlane);
        DragRotation = Angle.Euler(dragRotation);
    }

    protected override void OnStarted()
    {
        // The position is stored too, because the attach point may have been destroyed when the prop jumps back.
        origin.originalPoint = AttachPoint.AliveOrNull();
        SetOrigin(Transform.Position, Transform.EulerAngles);
    }

    /// <summary>Detaches the prop when it is destroyed, so that the owner of the attach point is notified.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (AttachPoint.IsAlive()) Detach();
    }

    private protected override void PrepareForDrag()
    {
        pointBeforeDrag = AttachPoint;
        CancelJump();
    }

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        grabOffset = useDragOffset ? new(pointer, Transform, Camera.Main, DragRotation) : default;
        dragPosition = Transform.Position;
        snapping.BeginDrag();
    }

    protected override void HandleDragUpdate(PointerEvent pointer) => FollowPointer(pointer);

    // The prop must continue to move to its attach point even while the pointer is at rest.
    protected override void OnUpdate()
    {
        bool hasFollowed = lastFollowFrame == Time.FrameCount;
        if (snapping.IsApproaching && IsDragging && !hasFollowed && touchInput.TouchData is { } pointer) FollowPointer(pointer);
    }

    void FollowPointer(PointerEvent pointer)
    {
        if (Camera.Main is not { } camera) return;
        lastFollowFrame = Time.FrameCount;
        UpdateDragPosition(pointer, camera);
        var nearest = FindAttachPointNear(dragPosition, camera);
        var snapTarget = nearest is { isDropOnly: false } && CanAttachTo(nearest) ? nearest : null;
        if (snapTarget is not null) snapping.SnapTo(snapTarget, ref positionVelocity);
        else
        {
            snapping.LeavePoint(refusingPoint: nearest);
            SetDragPose(dragPosition with { Y = MathF.Max(dragPosition.Y, groundLevel) }, DragRotation);
        }
    }

    // Updates the position to which the pointer drags the prop. If the pointer does not hit the plane, the prop stays where it is.
    void UpdateDragPosition(PointerEvent pointer, Camera camera)
    {
        if (DraggingPlane.GetPointUnder(pointer, camera) is { } point)
            dragPosition = camera.ClampToView(point + grabOffset.GetCurrent(pointer), ScreenMargin, groundLevel);
    }

    /// <summary>
    /// Returns the attach point that the prop snaps to when dragged to the given position, or null if none is near enough.
    /// </summary>
    protected virtual AttachPoint? FindAttachPointNear(Vector3 position, Camera camera) =>
        DistanceUtils.GetNearestAttachPointByScreenDistance(position, attachPoints, camera, checkSnapDistance: true);

    bool CanAttachTo(AttachPoint point) => point.CanAttach(this) && (point is not PropHoldPoint hand || hand.CanHoldProp(this));

    /// <summary>Moves the dragged prop to a position and rotation, which <see cref="ModifyDragPositionAndRotation"/> can modify.</summary>
    internal void SetDragPose(Vector3 position, Quaternion rotation)
    {
        (position, rotation) = ModifyDragPositionAndRotation(position, rotation);
        Transform.SetPose(position, rotation);
    }

    Vector3 IFollowsPointer.ClampDragPosition(Vector3 position) => position with { Y = MathF.Max(position.Y, groundLevel) };

    /// <summary>
    /// Modifies the position and rotation of the dragged prop. Override it to limit where the prop can be dragged. Changes nothing by
    /// default.
    /// </summary>
    protected virtual (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position, rotation);

    private protected override void SnapAfterDrag(PointerEvent pointer)
    {
        if (IsAttached || IsThrown) return;
        // The prop may not have caught up with the pointer yet.
        if (Camera.Main is { } camera) UpdateDragPosition(pointer, camera);
        FindDropPoint(pointer, dragPosition, pointBeforeDrag, CanAttachTo)?.Attach(this);
    }

    protected override void HandleDragEnd(PointerEvent pointer)
    {
        if (!IsAttached && returnToOrigin) ReturnToOriginalPosition();
    }

    private protected override void StopMoving() => CancelJump();
}
