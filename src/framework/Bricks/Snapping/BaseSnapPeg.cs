using Mobbi.PrivateEvents;

namespace Mobbi;

/// <summary>
/// A spot on which one thing can sit. The thing says when it is dragged onto the peg, off it and let go there; people then sit down or ride
/// the animal that carries the peg.
/// </summary>
public class BaseSnapPeg : Component
{
    /// <summary>How near the hole of a thing has to be, as a share of the screen's height.</summary>
    internal const float SnapDistance = .085f;

    /// <summary>Whether people sit on it, and whether they ride on it.⧉2</summary>
    public bool IsSitPegForHuman;
    public bool IsMountPegForHuman;

    /// <summary>How high above it a thing hovers before it clicks on.</summary>
    public float pegHeight = .15f;

    Component? attachedItem;

    /// <summary>Raised when a thing has been put here for good.</summary>
    public event SceneObjectEvent? onItemAssign;

    /// <inheritdoc cref="onItemAssign"/>
    public event SceneObjectEvent? OnItemAssign { add => onItemAssign += value; remove => onItemAssign -= value; }

    /// <summary>What sits here, or has it kept for when it comes.</summary>
    public ISnappable? AttachedItem
    {
        get => attachedItem.OrNull() as ISnappable;
        private set => attachedItem = value as Component;
    }

    public Animal? AttachedItemAsAnimal => attachedItem.OrNull() as Animal;

    public Human? AttachedItemAsHuman => attachedItem.OrNull() as Human;

    /// <summary>Whether it takes a thing, as far as others have said so. One that is switched off takes none.</summary>
    protected bool isAvailable
    {
        get => field && !Object.IsAsleep;
        private set;
    } = true;

    /// <summary>Whether it takes a thing at all.</summary>
    public virtual bool IsAvailable => isAvailable;

    public virtual bool IsAvailableAndUnoccupied => isAvailable && AttachedItem is null;

    public void SetAvailable(bool isAvailable) => this.isAvailable = isAvailable;

    /// <summary>It is open, and neither taken by anything else nor kept for that. Nobody sits on a peg of his own.</summary>
    public bool CanAttach(ISnappable item) =>
        (AttachedItem is not { } there || there == item) && !Transform.IsDescendantOf(item.transform) && IsAvailable;

    /// <summary>Keeps it for a thing that is on its way, wherever that sits until then.</summary>
    public void ReserveFor(ISnappable item)
    {
        if (AttachedItem != item) Clear();
        AttachedItem = item;
    }

    /// <summary>Takes a thing, which leaves the peg that it was on.</summary>
    public void Attach(ISnappable item)
    {
        if (item.SnapHole.OrNull() is { } hole && hole.AttachedPeg != this)
        {
            hole.AttachedPeg?.Detach(item);
            hole.AttachedPeg = this;
        }
        ReserveFor(item);
    }

    /// <summary>Lets a thing go, or waits for it no longer. False if it is somebody else's.</summary>
    public bool Detach(ISnappable item)
    {
        if (item.SnapHole.OrNull() is { } hole && hole.AttachedPeg == this) hole.AttachedPeg = null;
        if (AttachedItem != item) return false;
        AttachedItem = null;
        return true;
    }

    /// <summary>Lets go of whatever it has.</summary>
    public void Clear()
    {
        if (AttachedItem is { } item) Detach(item);
    }

    /// <summary>A finger has taken it off the peg.</summary>
    public virtual void AnimalDragDetached(ISnappable item)
    {
        (item as Human)?.GetUpFrom(this);
    }

    /// <summary>It has come onto the peg, but the finger still has it.</summary>
    public virtual void AnimalDragAttached(ISnappable item)
    {
        if (IsSitPegForHuman && item is Human human) human.SetSitPoseActive(true);
    }

    /// <summary>It was let go on the peg.</summary>
    public virtual void AnimalAttachedReleased(ISnappable item)
    {
        if (IsMountPegForHuman && item is Human human) human.MountAnimal(this.GetAbove<Animal>(), this);
    }

    /// <summary>It stands in its place.</summary>
    public virtual void AssignSnappableItem(ISnappable item) => HandleItemAssign(item.transform.Object);

    public virtual void HandleItemAssign(SceneObject item) => onItemAssign?.Invoke(item);
}
