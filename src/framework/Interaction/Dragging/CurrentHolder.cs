namespace Mobbi;

/// <summary>Tracks which character is holding a dragged item, and frees the character's hands when the item leaves them.</summary>
sealed class CurrentHolder
{
    ICanHoldItem? prevSnapToCharacter;

    /// <summary>Starts tracking a drag. The holder is the character from whose hands the item is dragged, or null.</summary>
    public void Begin(ICanHoldItem? initialHolder) => prevSnapToCharacter = initialHolder;

    /// <summary>Moves the dragged item to another character's hands, or out of all hands if the new holder is null.</summary>
    public void ChangeTo(ICanHoldItem? newHolder, DraggableItem item)
    {
        if (newHolder == prevSnapToCharacter) return;
        newHolder?.HoldItem();
        newHolder?.HandleItemDragAttachedToCharacter(item);
        ReleaseHands(item);
        prevSnapToCharacter = newHolder;
    }

    // Releases the hands that the item leaves, unless another pointer has already placed another item there.
    void ReleaseHands(DraggableItem item)
    {
        if (prevSnapToCharacter.AliveOrNull() is not { } previousHolder) return;
        var hands = previousHolder.ItemHoldParent.AliveOrNull();
        bool holdsOtherItem = hands is { Children.Count: > 0 } && !item.Transform.IsDescendantOf(hands);
        if (!holdsOtherItem) previousHolder.ReleaseItem();
    }
}
