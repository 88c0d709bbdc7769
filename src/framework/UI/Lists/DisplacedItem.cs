using static Quillmark.UI.Extensions.ZeltReorderableList;

namespace Quillmark.UI.Extensions;

/// <summary>
/// List item that is displaced by the dragged item when the list is full. It returns to its original position if the dragged item moves on.
/// </summary>
/// <param name="otherList">List that the dragged item came from. The displaced item moves there if it can.</param>
sealed class DisplacedItem(UiRect item, ZeltReorderableList originalList, ZeltReorderableList otherList)
{
    readonly int originalIndex = item.Transform.SiblingIndex;
    readonly Vector2 originalSize = item.Size;

    // Whether the item is hidden, because no free position was found for it inside or outside the lists.
    bool IsHidden => item.Transform.Parent is null;

    /// <summary>
    /// Removes the displaced item from its list. The item moves to the other list if there is room. Otherwise, it moves to the free area
    /// outside the lists if it can be dropped there, or is hidden.
    /// </summary>
    /// <param name="index">Index for the item in the other list.</param>
    /// <param name="draggedSize">Size for the item in the other list.</param>
    /// <param name="hasRoom">Whether the other list has room for another item.</param>
    public void MoveAway(int index, Vector2 draggedSize, bool hasRoom)
    {
        var eventData = CreateEvent(otherList, index);
        var element = item.Object.Get<ZeltReorderableListElement>();
        if (hasRoom && element is { isTransferable: true }) MoveToOtherList(draggedSize, eventData);
        else if (element is { isDroppableInSpace: true }) DropIntoSpace(offset: draggedSize / 2);
        else Hide();
        originalList.RaiseDisplacedFrom(eventData);
        otherList.RaiseRemoved(eventData);
    }

    void MoveToOtherList(Vector2 size, ZeltReorderableListEventStruct eventData)
    {
        item.Size = size;
        otherList.Insert(item, eventData.ToIndex);
        Refresh();
        otherList.RaiseDisplacedTo(eventData);
        otherList.RaiseAdded(eventData);
    }

    void DropIntoSpace(Vector2 offset)
    {
        item.Transform.Parent = originalList.DraggableArea.Transform;
        originalList.Refresh();
        item.AnchoredPosition += offset;
    }

    void Hide()
    {
        item.Transform.Parent = null;
        originalList.Refresh();
        item.Object.IsActive = false;
    }

    /// <summary>Returns the displaced item to its original position. Called when the dragged item has moved on.</summary>
    public void PutBack()
    {
        bool wasHidden = IsHidden;
        item.Size = originalSize;
        originalList.Insert(item, originalIndex);
        item.Object.IsActive = true;
        Refresh();
        var eventData = CreateEvent(originalList, originalIndex);
        if (!wasHidden)
        {
            otherList.RaiseDisplacedToReturned(eventData);
            otherList.RaiseRemoved(eventData);
        }
        originalList.RaiseDisplacedFromReturned(eventData);
        originalList.RaiseAdded(eventData);
    }

    /// <summary>
    /// Leaves the displaced item at its new position after the drop. Destroys an item for which no free position was found.
    /// </summary>
    public void Finish()
    {
        if (IsHidden) item.Object.Destroy();
    }

    void Refresh()
    {
        otherList.Refresh();
        originalList.Refresh();
    }

    ZeltReorderableListEventStruct CreateEvent(ZeltReorderableList toList, int toIndex) => new()
    {
        DroppedObject = item.Object,
        SourceObject = item.Object,
        FromList = originalList,
        FromIndex = originalIndex,
        ToList = toList,
        ToIndex = toIndex,
    };
}
