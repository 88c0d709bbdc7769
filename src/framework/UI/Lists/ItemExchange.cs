namespace Quillmark.UI.Extensions;

/// <summary>Displaces an item of a full list to make room for the dragged item. Reverted if the dragged item moves on.</summary>
sealed class ItemExchange(DraggedItem draggedItem, ZeltReorderableList sourceList, DropPlaceholder placeholder)
{
    DisplacedItem? displacedItem;

    /// <summary>Replaces the item at an index of a full list with the placeholder. Has no effect if the list is not full.</summary>
    public void MakeRoomAt(int index, ZeltReorderableList list)
    {
        bool isFull = list.Items.Count == list.maxItems;
        if (!isFull) return;
        var itemAtIndex = list.Items[index].Object.Require<UiRect>();
        if (itemAtIndex == placeholder.Rect) return;
        // The placeholder is still in the place of the previously displaced item, if any.
        if (displacedItem is null) placeholder.AddTo(list);
        else Revert();
        bool isOverfull = list.Items.Count > list.maxItems;
        if (isOverfull) Displace(itemAtIndex, list);
    }

    void Displace(UiRect itemAtIndex, ZeltReorderableList list)
    {
        displacedItem = new(itemAtIndex, list, sourceList);
        bool hasRoom = sourceList.IsDropable && placeholder.FitsInto(sourceList);
        displacedItem.MoveAway(draggedItem.OriginalIndex, draggedItem.OriginalSize, hasRoom);
    }

    /// <summary>Returns the displaced item to its original position, if there is one.</summary>
    public void Revert()
    {
        displacedItem?.PutBack();
        displacedItem = null;
    }

    /// <inheritdoc cref="DisplacedItem.Finish"/>
    public void Finish() => displacedItem?.Finish();
}
