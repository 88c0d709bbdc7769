namespace Mobbi;

/// <summary>Character that can take items from the player and hold them.</summary>
public interface ICanHoldItem
{
    /// <summary>The character as an <see cref="Mobbi.Animal"/>, or null if it is of a different class.</summary>
    Animal? Animal { get; }

    /// <summary>Parent transform for items in the character's hands, or null. If it has a child, the hands are full.</summary>
    Transform? ItemHoldParent { get; }

    /// <summary>Reference point of the character for measuring its distance to items.</summary>
    Transform SnapRefTransform { get; }

    /// <summary>Called when a dragged item has snapped to the character's hands, but has not been released yet.</summary>
    void HandleItemDragAttachedToCharacter(DraggableItem item);

    /// <summary>Starts the character's holding animation.</summary>
    void HoldItem();

    /// <summary>Puts an item into the character's hands.</summary>
    void AssignItem(IHoldable holdable);

    /// <summary>Ends the character's holding animation and detaches the item from its hands.</summary>
    void ReleaseItem();
}
