namespace Mobbi;

/// <summary>Character that takes items from the player and holds them in its hands.</summary>
public interface ICanHoldItem
{
    /// <summary>This character as an <see cref="Mobbi.Animal"/>, or null if it is of another class.</summary>
    Animal? Animal { get; }

    /// <summary>
    /// Transform of the character's hands to which held items are attached, or null. If the transform has a child, the hands are full.
    /// </summary>
    Transform? ItemHoldParent { get; }

    /// <summary>Transform of the character from which the distance to items is measured.</summary>
    Transform SnapRefTransform { get; }

    /// <summary>
    /// Prepares the character to hold an item. Called when the item has snapped to the hands, but is still being dragged.
    /// </summary>
    void HandleItemDragAttachedToCharacter(DraggableItem item);

    /// <summary>Plays the animation in which the character holds an item.</summary>
    void HoldItem();

    /// <summary>Attaches an item to the character's hands.</summary>
    void AssignItem(IHoldable holdable);

    /// <summary>Ends the character's holding animation and releases the item.</summary>
    void ReleaseItem();
}
