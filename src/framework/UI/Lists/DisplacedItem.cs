using static Quillmark.UI.Extensions.ZeltReorderableList;

namespace Quillmark.UI.Extensions;

/// <summary>
/// Item of a full list that makes room for the dragged item. Returns to its original position if the dragged item moves on.
/// </summary>
/// <param name="otherList">List that the dragged item came from. The displaced item moves there if possible.</param>
sealed class DisplacedItem(UiRect item, ZeltReorderableList originalList, ZeltReorderableList otherList)
{
    readonly int originalIndex = item.Transform.SiblingIndex;
    readonly Vector2 originalSize = item.Size;

    // Whether the item is hidden, because no free position was found for it inside or outside the lists.
    bool IsHidden => item.Transform.Parent is null;

    /// <summary>
    /// Moves the displaced item out of its list: to the other list if there is room, otherwise to the free area outside all lists. If it
    /// cannot be dropped there either, it is hidden.
    /// </summary>
    /// <param name="index">New index of the item in the other list.</param>
    /// <param name="draggedSize">New size of the item in the other list.</param>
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

    /// <summary>Returns the displaced item to its original position, because the dragged item has moved on.</summary>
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
    /// Completes the displacement when the dragged item is dropped. The displaced item keeps its new position, or is destroyed if it is
    /// hidden.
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
