using Mobbi.PrivateEvents;

namespace Mobbi;

/// <summary>
/// Snap peg: a point to which a single object can be attached. Objects notify the peg when they are dragged onto it, dragged off it or
/// released on it. Depending on the peg, figures then sit down or mount an animal.
/// </summary>
public class BaseSnapPeg : Component
{
    /// <summary>Maximum distance between a snap hole and the peg at which an object snaps, as a fraction of the screen height.</summary>
    internal const float SnapDistance = .085f;

    /// <summary>Whether figures sit down when they are attached to the peg.</summary>
    public bool IsSitPegForHuman;

    /// <summary>Whether a person attached to the peg rides the animal to which the peg belongs.</summary>
    public bool IsMountPegForHuman;

    /// <summary>Height above the peg at which a dragged object hovers before it snaps, in units.</summary>
    public float pegHeight = .15f;

    Component? attachedItem;

    /// <summary>Raised when an object has been placed on the peg.</summary>
    public event SceneObjectEvent? onItemAssign;

    /// <summary>Raised when an object has been placed on the peg.</summary>
    public event SceneObjectEvent? OnItemAssign { add => onItemAssign += value; remove => onItemAssign -= value; }

    /// <summary>Object that is attached to the peg or has reserved it, or null.</summary>
    public ISnappable? AttachedItem
    {
        get => attachedItem.AliveOrNull() as ISnappable;
        private set => attachedItem = value as Component;
    }

    public Animal? AttachedItemAsAnimal => attachedItem.AliveOrNull() as Animal;

    public Human? AttachedItemAsHuman => attachedItem.AliveOrNull() as Human;

    /// <summary>Whether the peg is available according to <see cref="SetAvailable"/>. Always false while its object is inactive.</summary>
    protected bool isAvailable
    {
        get => field && !Object.IsAsleep;
        private set;
    } = true;

    /// <summary>Whether objects can currently be attached to the peg. Does not consider whether the peg is occupied.</summary>
    public virtual bool IsAvailable => isAvailable;

    public virtual bool IsAvailableAndUnoccupied => isAvailable && AttachedItem is null;

    public void SetAvailable(bool isAvailable) => this.isAvailable = isAvailable;

    /// <summary>
    /// Whether an object can be attached to the peg: the peg is available, not occupied by another object, and not part of the object
    /// itself.
    /// </summary>
    public bool CanAttach(ISnappable item) =>
        (AttachedItem is null || AttachedItem == item) && !Transform.IsDescendantOf(item.transform) && IsAvailable;

    /// <summary>
    /// Whether an animal can sit on the peg. True if the peg is available and no other animal sits there. An item on the peg is ignored,
    /// because the animal displaces it.
    /// </summary>
    internal bool CanSeat(AbstractCharacter character) =>
        IsAvailable && (AttachedItemAsAnimal is null || AttachedItemAsAnimal == character);

    /// <summary>Reserves the peg for an object that has not arrived yet.</summary>
    public void ReserveFor(ISnappable item)
    {
        if (AttachedItem != item) Clear();
        AttachedItem = item;
    }

    /// <summary>Attaches an object to the peg, and detaches it from its previous peg.</summary>
    public void Attach(ISnappable item)
    {
        if (item.SnapHole.AliveOrNull() is { } hole && hole.AttachedPeg != this)
        {
            hole.AttachedPeg?.Detach(item);
            hole.AttachedPeg = this;
        }
        ReserveFor(item);
    }

    /// <summary>Called when an object has been dragged onto the peg, but not released yet.</summary>
    public virtual void AnimalDragAttached(ISnappable item)
    {
        if (IsSitPegForHuman && item is Human human) human.SetSitPoseActive(true);
    }

    /// <summary>Called when an object has been released on the peg.</summary>
    public virtual void AnimalAttachedReleased(ISnappable item)
    {
        if (IsMountPegForHuman && item is Human human) human.MountAnimal(this.GetInParents<Animal>(), this);
    }

    /// <summary>Called when an object has been placed on the peg.</summary>
    public virtual void AssignSnappableItem(ISnappable item) => HandleItemAssign(item.transform.Object);

    public virtual void HandleItemAssign(SceneObject item) => onItemAssign?.Invoke(item);

    /// <summary>
    /// Detaches an object from the peg or cancels its reservation. Returns false if the peg is occupied by another object.
    /// </summary>
    public bool Detach(ISnappable item)
    {
        if (item.SnapHole.AliveOrNull() is { } hole && hole.AttachedPeg == this) hole.AttachedPeg = null;
        if (AttachedItem != item) return false;
        AttachedItem = null;
        return true;
    }

    /// <summary>Called when an object has been dragged off the peg.</summary>
    public virtual void AnimalDragDetached(ISnappable item) => (item as Human)?.GetUpFrom(this);

    /// <summary>Detaches the object that is attached to the peg, or cancels its reservation.</summary>
    public void Clear()
    {
        if (AttachedItem is { } item) Detach(item);
    }
}
