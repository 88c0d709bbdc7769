using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

// Dragging, and the attach points to which the figure can be dragged.
public partial class MobbiTottle
{
    /// <summary>Attach points to which the player can drag the figure.</summary>
    public List<AttachPoint> attachPoints = [];

    /// <summary>Height above the floor, in units, at or above which a released figure falls. Below it, the figure is put down.</summary>
    public float dragHengHeight = .5f;

    Coroutine? settling;
    AttachPoint? pointBeforeDrag;

    public event Action<IAttachable, AttachPoint>? OnAttached, OnDetached;

    public virtual bool IsAttached => AttachPoint.IsAlive();

    /// <summary>Attach point to which the figure is attached, or null.</summary>
    public AttachPoint? AttachPoint { get; set; }

    /// <summary>Plane in which the figure is dragged. By default, a vertical plane through its initial position.</summary>
    public Plane DraggingPlane { get; set; }

    /// <summary>
    /// Creates the state in which the figure is dragged. Override it for figures with a different state, for example when they are dragged
    /// out of the water.
    /// </summary>
    public virtual ITottleState NewDraggingState() => new DraggingState();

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

    protected virtual Plane CreateDraggingPlane() => DragPlane.CreateThrough(Transform.Position);

    void CancelTask(ITouchable figure, PointerEvent pointer) => StopTask();
}
