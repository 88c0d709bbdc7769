using static Quillmark.UI.Extensions.ZeltReorderableList;

namespace Quillmark.UI.Extensions;

/// <summary>
/// List item that makes room for the dragged item in a full list. It returns to its original position if the dragged item moves on.
/// </summary>
/// <param name="sourceList">List that the dragged item came from. The displaced item moves there if it can.</param>
sealed class DisplacedItem(UiRect item, ZeltReorderableList originalList, ZeltReorderableList sourceList)
{
    readonly int originalIndex = item.Transform.SiblingIndex;
    readonly Vector2 originalSize = item.Size;

    /// <summary>
    /// Removes the displaced item from its list. The item moves to the other list if that has room. Otherwise, it stays beside the lists if
    /// it can be dropped there, or else disappears.
    /// </summary>
    /// <param name="index">Index for the item in the other list.</param>
    /// <param name="draggedSize">Size for the item in the other list.</param>
    /// <param name="hasRoom">Whether the other list has room for another item.</param>
    public void MoveAway(int index, Vector2 draggedSize, bool hasRoom)
    {
        var eventData = CreateEvent(sourceList, index);
        var element = item.Object.Get<ZeltReorderableListElement>();
        if (hasRoom && element is { isTransferable: true }) MoveToSourceList(draggedSize, eventData);
        else if (element is { isDroppableInSpace: true }) DropIntoSpace(offset: draggedSize / 2);
        else Hide();
        originalList.RaiseDisplacedFrom(eventData);
        sourceList.RaiseRemoved(eventData);
    }

    void MoveToSourceList(Vector2 size, ZeltReorderableListEventStruct eventData)
    {
        item.Size = size;
        sourceList.Insert(item, eventData.ToIndex);
        Refresh();
        sourceList.RaiseDisplacedTo(eventData);
        sourceList.RaiseAdded(eventData);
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
        bool wasVisible = item.Transform.Parent is not null;
        item.Size = originalSize;
        originalList.Insert(item, originalIndex);
        item.Object.IsActive = true;
        Refresh();
        var eventData = CreateEvent(originalList, originalIndex);
        if (wasVisible)
        {
            sourceList.RaiseDisplacedToReturned(eventData);
            sourceList.RaiseRemoved(eventData);
        }
        originalList.RaiseDisplacedFromReturned(eventData);
        originalList.RaiseAdded(eventData);
    }

    /// <summary>
    /// Leaves the displaced item at its new position after the drop. Destroys an item for which no free position was found.
    /// </summary>
    public void Finish()
    {
        if (item.Transform.Parent is null) item.Object.Destroy();
    }

    void Refresh()
    {
        sourceList.Refresh();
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
