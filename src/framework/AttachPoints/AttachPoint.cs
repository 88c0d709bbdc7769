namespace Mobbi.AttachPoints;

/// <summary>
/// A spot with room for one thing: a seat, a shelf, a hand. It can be kept for somebody who is still on the way.
/// </summary>
public class AttachPoint : Component
{
    /// <summary>What is there from the beginning; see <see cref="Attached"/>.</summary>
    public Component? attachedItem;

    /// <summary>How near a dragged thing must come: a share of the screen's height.</summary>
    public float snapDistance = .085f;

    /// <summary>How high above the point a dragged thing hovers until it is there.</summary>
    public float snapHeight = .15f;

    /// <summary>From 0 to 1. It only counts together with <see cref="shouldOverrideSnapSpeed"/>.</summary>
    public float snapSpeed = .9f;

    /// <summary>Whoever is put here sits down.</summary>
    public bool shouldTriggerSit;

    /// <summary>Pulls things in at its own speed in place of theirs.</summary>
    public bool shouldOverrideSnapSpeed;

    Transform? originalParent;

    // The scale of the item's former parent, to be as large as before when it leaves. What it is scaled by here is no measure: figures
    // breathe, and whatever they hold swells with them.
    Vector3 initialUnit = Vector3.One;
    IAttachable? reserved;

    public event Action<IAttachable, AttachPoint>? OnItemAttached;

    public event Action<IAttachable, AttachPoint>? OnItemDetached;

    public IAttachable? Attached
    {
        get => attachedItem.OrNull() as IAttachable;
        private set => attachedItem = value as Component;
    }

    /// <summary>Told in pixels, but to be set as a share of the screen's height.</summary>
    public virtual float SnapDistance
    {
        get => CalculateScreenSnapDistance(snapDistance);
        set => snapDistance = value;
    }

    public AttachPointGroup? Group { get; set; }

    /// <summary>See <see cref="AttachPointLists.AddNew"/>.</summary>
    internal int ListMark { get; set; }

    /// <summary>It holds nothing and is kept for nobody.</summary>
    public virtual bool IsAvailable => Attached is null && !reserved.IsAlive();

    /// <summary>Attach points come first: what starts on one has to know it when it starts itself.</summary>
    protected override int Order => -100;

    public static float CalculateScreenSnapDistance(float screenPercentage) => Screen.Height * screenPercentage;

    public bool IsOccupiedBy(IAttachable item) => item == Attached;

    public bool IsReservedFor(IAttachable item) => item == reserved;

    public virtual bool CanAttach(IAttachable item) => IsAvailable || IsOccupiedBy(item) || IsReservedFor(item);

    /// <summary>Keeps the point, or not, and tells nobody.</summary>
    public virtual void SetReservedItem(IAttachable? item) => reserved = item;

    /// <summary>Keeps the point for somebody, whoever it was kept for before. False if that was the same.</summary>
    public virtual bool ReserveFor(IAttachable item)
    {
        if (IsReservedFor(item)) return false;
        reserved = item;
        Group.OrNull()?.SetReservedFor(item);
        return true;
    }

    /// <summary>False if it was not kept for that one.</summary>
    public virtual bool CancelReservationFor(IAttachable item)
    {
        if (!IsReservedFor(item)) return false;
        reserved = null;
        if (Attached is null) Group.OrNull()?.CancelReservationFor(item);
        return true;
    }

    /// <summary>Takes an item, which has to leave any other point first. False if it cannot, or is here already.</summary>
    public virtual bool Attach(IAttachable item)
    {
        if (!CanAttach(item) || IsOccupiedBy(item)) return false;
        Receive(item);
        return true;
    }

    /// <summary>Lets an item go where it is. False if it is not here.</summary>
    public virtual bool Detach(IAttachable item)
    {
        if (!IsOccupiedBy(item)) return false;
        var size = item.transform.LocalScale * initialUnit;
        item.transform.Parent = originalParent.OrNull();
        if (item.transform.Scale is { X: not 0, Y: not 0, Z: not 0 } now) item.transform.LocalScale *= size / now;
        Attached = null;
        originalParent = null;
        reserved = null;
        item.HandleDetachedFromPoint(this);
        InvokeItemDetachEvent(item);
        Group.OrNull()?.CancelReservationFor(item);
        return true;
    }

    protected override void OnStarted()
    {
        // What play has put here before the first frame knows its point already.
        if (Attached is { } item && item.AttachPoint != this) SetInitialAttachedItem();
    }

    /// <summary>Takes an item and tells so, whether it has room or not.</summary>
    protected void Receive(IAttachable item)
    {
        Attached = item;
        originalParent = item.transform.Parent;
        Take(item);
        item.HandleAttachedToPoint(this);
        InvokeItemAttachEvent(item);
        Group.OrNull()?.SetReservedFor(item);
    }

    protected virtual void InvokeItemAttachEvent(IAttachable item) => OnItemAttached?.Invoke(item, this);

    protected virtual void InvokeItemDetachEvent(IAttachable item) => OnItemDetached?.Invoke(item, this);

    /// <summary>For what the scene has put here. No event says so.</summary>
    protected virtual void SetInitialAttachedItem()
    {
        var item = Attached!;
        var parent = item.transform.Parent;
        originalParent = parent == Transform ? null : parent;
        Take(item);
        item.HandleAttachedToPoint(this);
        Group.OrNull()?.SetReservedFor(item);
    }

    void Take(IAttachable item)
    {
        initialUnit = item.transform.LocalScale is { X: not 0, Y: not 0, Z: not 0 } own ? item.transform.Scale / own : Vector3.One;
        item.transform.SetParent(Transform, keepWorld: false);
        item.transform.SetPose(Transform.Position, Transform.Rotation);
    }
}
