using Mobbi.PrivateEvents;

namespace Mobbi;

/// <summary>A spot on which one thing can sit.</summary>
public class BaseSnapPeg : Component
{
    Component? attachedItem;
    bool isAvailable = true;

    /// <summary>Raised when a thing has been put here for good.</summary>
    public event SceneObjectEvent? onItemAssign;

    public ISnappable? AttachedItem
    {
        get => attachedItem.OrNone() as ISnappable;
        set => attachedItem = value as Component;
    }

    /// <summary>Whether it takes a thing at all.</summary>
    public virtual bool IsAvailable => isAvailable;

    public void SetAvailable(bool isAvailable) => this.isAvailable = isAvailable;

    public virtual void AssignSnappableItem(ISnappable item) => onItemAssign?.Invoke(item.transform.Object);
}
