namespace Mobbi.AttachPoints;

/// <summary>Base class for figures and props that the player can drag to attach points.</summary>
public abstract class AttachableObject : AbstractTouchable, IAttachable, IAttachPointCollection
{
    /// <summary>Attach points to which the player can drag the object.</summary>
    public List<AttachPoint> attachPoints = [];

    public event Action<IAttachable, AttachPoint>? OnAttached;

    public event Action<IAttachable, AttachPoint>? OnDetached;

    /// <summary>The object's current attach point, or null if it is not attached.</summary>
    public AttachPoint? AttachPoint { get; set; }

    public virtual bool IsAttached => AttachPoint.IsAlive();

    /// <summary>Plane in which the object is dragged.</summary>
    public Plane DraggingPlane { get; set; }

    Transform IAttachable.transform => Transform;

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

    /// <summary>
    /// Finds the attach point for an object that the player has released, or null.
    /// </summary>
    /// <param name="draggedPosition">Position to which the object is dragged. The object itself may lag behind.</param>
    /// <param name="pointBeforeDrag">The attach point from which the object was taken. Only returned if the object was released close to
    /// it, and not for a figure that was pulled down to the ground.</param>
    /// <param name="accepts">Returns whether an attach point accepts the object.</param>
    /// <param name="isOnGround">Whether the object is a figure that stands on the ground.</param>
    private protected AttachPoint? FindDropPoint(PointerEvent pointer, Vector3 draggedPosition, AttachPoint? pointBeforeDrag,
        Func<AttachPoint, bool> accepts, bool isOnGround = false)
    {
        if (attachPoints.Count == 0 || Camera.Main is not { } camera) return null;
        // A quick drag ends before the object has snapped to a point nearby.
        var nearest =
            DistanceUtils.GetNearestAttachPointByScreenDistance(draggedPosition, attachPoints, camera, checkSnapDistance: true, accepts);
        bool wasPulledDown = isOnGround && nearest == pointBeforeDrag;
        if (nearest is not null && !wasPulledDown) return nearest;
        return new DropArea(Object, camera, pointer, draggedPosition)
            .FindDropTarget(attachPoints, point => point.SnapDistance > 0 && accepts(point), pointBeforeDrag, isOnGround);
    }

    /// <summary>Attaches the object to an attach point. Has no effect if the point is null or does not accept the object.</summary>
    public virtual void AttachToPoint(AttachPoint? point) => point.AliveOrNull()?.Attach(this);

    public virtual void HandleAttachedToPoint(AttachPoint point)
    {
        AttachPoint = point;
        StopMoving();
        OnAttached?.Invoke(this, point);
    }

    /// <summary>
    /// Stops any movement of the object other than a drag. Called when the object has been attached, before listeners are notified.
    /// </summary>
    private protected virtual void StopMoving() { }

    public virtual void Detach() => AttachPoint.AliveOrNull()?.Detach(this);

    public virtual void HandleDetachedFromPoint(AttachPoint point)
    {
        AttachPoint = null;
        OnDetached?.Invoke(this, point);
    }
}
