using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Figure that can be dragged, and attached to points such as seats.</summary>
public abstract class AttachableFigure : AbstractFigure, IAttachable, IAttachPointCollection
{
    /// <summary>Attach points to which the player can drag the figure.</summary>
    public List<AttachPoint> attachPoints = [];

    public event Action<IAttachable, AttachPoint>? OnAttached, OnDetached;

    public virtual bool IsAttached => AttachPoint.IsAlive();

    /// <summary>Attach point to which the figure is attached, or null.</summary>
    public AttachPoint? AttachPoint { get; set; }

    /// <summary>Plane in which the figure is dragged. By default, a vertical plane through its initial position.</summary>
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
        StopMoving();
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

    protected virtual Plane CreateDraggingPlane() => DragPlane.CreateThrough(Transform.Position);

    protected override void OnCreated()
    {
        base.OnCreated();
        DraggingPlane = CreateDraggingPlane();
    }

    /// <summary>Stops the current movement of the figure, except for a drag. Called when the figure has been attached to a point.</summary>
    private protected abstract void StopMoving();
}
