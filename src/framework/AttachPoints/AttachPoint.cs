using Mobbi.Props;

namespace Mobbi.AttachPoints;

/// <summary>
/// Attach point for a single item, such as a seat, a shelf or a hand. It can be reserved for an item that has not arrived yet.
/// </summary>
public class AttachPoint : Component
{
    /// <summary>Item that is attached when the scene starts, or null. For the current item, use <see cref="Attached"/>.</summary>
    public Component? attachedItem;

    /// <summary>Maximum distance at which a dragged item snaps to the attach point, as a fraction of the screen height.</summary>
    public float snapDistance = .085f;

    /// <summary>
    /// Whether dragged items do not snap to the attach point until the player releases them there. Set this if the point takes an item away
    /// at once, as a slide does, so that the player can drag items past.
    /// </summary>
    public bool isDropOnly;

    /// <summary>Height above the attach point at which a dragged item hovers before it snaps, in units.</summary>
    public float snapHeight = .15f;

    /// <summary>
    /// Speed at which items snap to the attach point, from 0 to 1. Only used if <see cref="shouldOverrideSnapSpeed"/> is true.
    /// </summary>
    public float snapSpeed = .9f;

    /// <summary>Whether figures sit down when they are attached to this point.</summary>
    public bool shouldTriggerSit;

    /// <summary>Whether items snap to the attach point at <see cref="snapSpeed"/> instead of their own speed.</summary>
    public bool shouldOverrideSnapSpeed;

    Transform? originalParent;

    // World scale of the item's original parent, which is used to restore the size of the item when it is detached. The scale of this point
    // cannot be used, because the breathing animation changes the size of characters.
    Vector3 originalParentScale = Vector3.One;
    IAttachable? reservedFor;

    public event Action<IAttachable, AttachPoint>? OnItemAttached;

    public event Action<IAttachable, AttachPoint>? OnItemDetached;

    public IAttachable? Attached
    {
        get => attachedItem.AliveOrNull() as IAttachable;
        private set => attachedItem = value as Component;
    }

    /// <summary>
    /// Maximum distance at which a dragged item snaps to the attach point. Returned in pixels, but set as a fraction of the screen height.
    /// </summary>
    public virtual float SnapDistance
    {
        get => CalculateScreenSnapDistance(snapDistance);
        set => snapDistance = value;
    }

    public AttachPointGroup? Group { get; set; }

    /// <summary>Temporary marker that <see cref="AttachPointLists.AddNew"/> uses to find duplicates.</summary>
    internal int LastVisitId { get; set; }

    /// <summary>Whether the attach point is free: neither occupied nor reserved.</summary>
    public virtual bool IsAvailable => Attached is null && !reservedFor.IsAlive();

    /// <summary>Execution order: attach points start before items, which need their attach point when they start.</summary>
    protected override int Order => -100;

    protected override void OnStarted()
    {
        // An item that was attached before the first frame may already refer to its point.
        if (Attached is { } item && item.AttachPoint != this) SetInitialAttachedItem();
    }

    /// <summary>Attaches the initial item, <see cref="attachedItem"/>. Does not raise <see cref="OnItemAttached"/>.</summary>
    protected virtual void SetInitialAttachedItem()
    {
        if (Attached is not { } item) return;
        var parent = item.transform.Parent;
        Hold(item, formerParent: parent == Transform ? null : parent);
        Group.AliveOrNull()?.SetReservedFor(item);
    }

    public virtual bool CanAttach(IAttachable item) => IsAvailable || IsOccupiedBy(item) || IsReservedFor(item);

    public bool IsOccupiedBy(IAttachable item) => item == Attached;

    public bool IsReservedFor(IAttachable item) => item == reservedFor;

    /// <summary>
    /// Reserves the attach point for an item and replaces any previous reservation. Returns false if it was already reserved for this item.
    /// </summary>
    public virtual bool ReserveFor(IAttachable item)
    {
        if (IsReservedFor(item)) return false;
        reservedFor = item;
        Group.AliveOrNull()?.SetReservedFor(item);
        ReportReserved(item);
        return true;
    }

    /// <summary>Sets or clears the reservation of the attach point without notifying its group.</summary>
    public virtual void SetReservedItem(IAttachable? item) => reservedFor = item;

    /// <summary>Cancels an item's reservation of the attach point. Returns false if the point is not reserved for this item.</summary>
    public virtual bool CancelReservationFor(IAttachable item)
    {
        if (!IsReservedFor(item)) return false;
        reservedFor = null;
        if (Attached is null) Group.AliveOrNull()?.CancelReservationFor(item);
        ReportUnreserved(item);
        return true;
    }

    /// <summary>
    /// Attaches an item, which must not be attached to another point. Returns false if the attach point does not accept the item or already
    /// holds it.
    /// </summary>
    public virtual bool Attach(IAttachable item)
    {
        if (!CanAttach(item) || IsOccupiedBy(item)) return false;
        Receive(item);
        ReportAttached(item);
        return true;
    }

    /// <summary>Attaches an item and notifies all listeners, without checking whether the attach point accepts the item.</summary>
    protected void Receive(IAttachable item)
    {
        Attached = item;
        Hold(item, formerParent: item.transform.Parent);
        InvokeItemAttachEvent(item);
        Group.AliveOrNull()?.SetReservedFor(item);
    }

    // Moves an item to the point. When the item is detached, it returns to its former parent.
    void Hold(IAttachable item, Transform? formerParent)
    {
        originalParent = formerParent;
        originalParentScale = GetParentScale(item.transform);
        var (position, rotation) = (item.transform.Position, item.transform.Rotation);
        item.transform.SetParent(Transform, keepWorld: false);
        item.transform.CopyPose(Transform);
        // Figures glide by themselves.
        if (item is BaseProp) item.transform.GlideFrom(position, rotation);
        item.HandleAttachedToPoint(this);
    }

    static Vector3 GetParentScale(Transform child)
    {
        var localScale = child.LocalScale;
        return HasNoZero(localScale) ? child.Scale / localScale : Vector3.One;
    }

    protected virtual void InvokeItemAttachEvent(IAttachable item) => OnItemAttached?.Invoke(item, this);

    /// <summary>Detaches an item, which stays where it is. Returns false if it is not attached to this point.</summary>
    public virtual bool Detach(IAttachable item)
    {
        if (!IsOccupiedBy(item)) return false;
        RestoreParentAndScale(item.transform);
        Attached = null;
        originalParent = null;
        reservedFor = null;
        item.HandleDetachedFromPoint(this);
        InvokeItemDetachEvent(item);
        Group.AliveOrNull()?.CancelReservationFor(item);
        ReportDetached(item);
        return true;
    }

    /// <summary>Called when <see cref="Attach"/> has attached an item, after all other listeners. Has no effect by default.</summary>
    private protected virtual void ReportAttached(IAttachable item) { }

    /// <summary>Called when an item has been detached, after all other listeners. Has no effect by default.</summary>
    private protected virtual void ReportDetached(IAttachable item) { }

    /// <summary>Called when the point has been reserved for an item. Has no effect by default.</summary>
    private protected virtual void ReportReserved(IAttachable item) { }

    /// <summary>Called when the reservation for an item has been cancelled. Has no effect by default.</summary>
    private protected virtual void ReportUnreserved(IAttachable item) { }

    /// <summary>Returns a detached item to its original parent and size, without changing its position.</summary>
    void RestoreParentAndScale(Transform item)
    {
        var originalScale = item.LocalScale * originalParentScale;
        item.Parent = originalParent.AliveOrNull();
        var currentScale = item.Scale;
        if (HasNoZero(currentScale)) item.LocalScale *= originalScale / currentScale;
    }

    static bool HasNoZero(Vector3 scale) => scale is { X: not 0, Y: not 0, Z: not 0 };

    protected virtual void InvokeItemDetachEvent(IAttachable item) => OnItemDetached?.Invoke(item, this);

    public static float CalculateScreenSnapDistance(float screenPercentage) => Screen.Height * screenPercentage;

    /// <summary>Returns the smoothing factor with which an item snaps to the attach point.</summary>
    /// <param name="itemSmoothing">The item's own smoothing factor. Used unless the attach point overrides it.</param>
    internal float GetSnapSmoothing(float itemSmoothing) => shouldOverrideSnapSpeed ? 1 - snapSpeed : itemSmoothing;
}
