namespace Mobbi;

/// <summary>Hands of the character that holds a dragged item. They are released when the item leaves them.</summary>
sealed class HoldingHands
{
    ICanHoldItem? holder;

    /// <summary>Sets the character that already holds the item when its drag begins, or null.</summary>
    public void Begin(ICanHoldItem? currentHolder) => holder = currentHolder;

    /// <summary>Moves the item to the hands of another character, or out of all hands if the character is null.</summary>
    public void ChangeHolder(ICanHoldItem? newHolder, DraggableItem item)
    {
        if (newHolder == holder) return;
        newHolder?.HoldItem();
        newHolder?.HandleItemDragAttachedToCharacter(item);
        Release(item);
        holder = newHolder;
    }

    // Releases the hands, unless another pointer has filled them in the meantime.
    void Release(DraggableItem item)
    {
        if (holder.AliveOrNull() is not { } character) return;
        var hands = character.ItemHoldParent.AliveOrNull();
        bool holdsOtherItem = hands is { Children.Count: > 0 } && !item.Transform.IsDescendantOf(hands);
        if (!holdsOtherItem) character.ReleaseItem();
    }
}
