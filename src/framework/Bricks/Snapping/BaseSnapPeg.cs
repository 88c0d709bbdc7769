using Mobbi.PrivateEvents;

namespace Mobbi;

/// <summary>
/// Snap point for a single object or character. It is notified when something is dragged onto it, dragged off it or released on it.
/// Depending on the peg, people sit down or mount an animal there.
/// </summary>
public class BaseSnapPeg : Component
{
    /// <summary>
    /// Maximum distance in screen space between a hole and the peg for an object to snap, as a fraction of the screen height.
    /// </summary>
    internal const float SnapDistance = .085f;

    /// <summary>Whether people sit down on the peg.</summary>
    public bool IsSitPegForHuman;

    /// <summary>Whether people on the peg ride the animal that it belongs to.</summary>
    public bool IsMountPegForHuman;

    /// <summary>Height above the peg at which a dragged object hovers before it snaps on, in units.</summary>
    public float pegHeight = .15f;

    Component? attachedItem;

    /// <summary>Raised when an object has been placed on the peg.</summary>
    public event SceneObjectEvent? onItemAssign;

    /// <summary>Raised when an object has been placed on the peg.</summary>
    public event SceneObjectEvent? OnItemAssign { add => onItemAssign += value; remove => onItemAssign -= value; }

    /// <summary>Object that occupies or has reserved the peg, or null.</summary>
    public ISnappable? AttachedItem
    {
        get => attachedItem.AliveOrNull() as ISnappable;
        private set => attachedItem = value as Component;
    }

    public Animal? AttachedItemAsAnimal => attachedItem.AliveOrNull() as Animal;

    public Human? AttachedItemAsHuman => attachedItem.AliveOrNull() as Human;

    /// <summary>Whether the peg is enabled, as set by <see cref="SetAvailable"/>. Always false while its object is inactive.</summary>
    protected bool isAvailable
    {
        get => field && !Object.IsAsleep;
        private set;
    } = true;

    /// <summary>Whether the peg currently accepts objects, regardless of whether it is occupied.</summary>
    public virtual bool IsAvailable => isAvailable;

    public virtual bool IsAvailableAndUnoccupied => isAvailable && AttachedItem is null;

    public void SetAvailable(bool isAvailable) => this.isAvailable = isAvailable;

    /// <summary>
    /// Whether an object can be attached to the peg: the peg must be available, not occupied by another object, and not part of the object
    /// itself.
    /// </summary>
    public bool CanAttach(ISnappable item) =>
        (AttachedItem is null || AttachedItem == item) && !Transform.IsDescendantOf(item.transform) && IsAvailable;

    /// <summary>
    /// Whether a character can sit on the peg: the peg must be available, with no other character on it. An object on the peg does not
    /// matter, because the character displaces it.
    /// </summary>
    internal bool CanSeat(AbstractCharacter character) =>
        IsAvailable && (AttachedItemAsAnimal is null || AttachedItemAsAnimal == character);

    /// <summary>Reserves the peg for an object that is still on its way. Detaches any other object.</summary>
    public void ReserveFor(ISnappable item)
    {
        if (AttachedItem != item) Clear();
        AttachedItem = item;
    }

    /// <summary>Attaches an object to the peg. Detaches it from its previous peg.</summary>
    public void Attach(ISnappable item)
    {
        if (item.SnapHole.AliveOrNull() is { } hole && hole.AttachedPeg != this)
        {
            hole.AttachedPeg?.Detach(item);
            hole.AttachedPeg = this;
        }
        ReserveFor(item);
    }

    /// <summary>Called when an object has been dragged onto the peg, but not yet released.</summary>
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

    /// <summary>Detaches an object from the peg or cancels its reservation. Returns false if the object is not on the peg.</summary>
    public bool Detach(ISnappable item)
    {
        if (item.SnapHole.AliveOrNull() is { } hole && hole.AttachedPeg == this) hole.AttachedPeg = null;
        if (AttachedItem != item) return false;
        AttachedItem = null;
        return true;
    }

    /// <summary>Called when an object has been dragged off the peg.</summary>
    public virtual void AnimalDragDetached(ISnappable item) => (item as Human)?.GetUpFrom(this);

    /// <summary>Detaches whatever is on the peg, or cancels its reservation.</summary>
    public void Clear()
    {
        if (AttachedItem is { } item) Detach(item);
    }
}
